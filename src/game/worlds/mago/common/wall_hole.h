#pragma once

#include "game/zoom/kit/close_up.h"

namespace FldStg::Mago {

struct WallHoleInfo {
    Zoom::SpriteID spriteID;  // the wall
    Zoom::PrefabID pceTemplateID;
    Zoom::eItemID keyItemID;
};

// The keyhole in the wall of three rooms. The room's key turns in it, and a door piece comes into view.
class ZoomWallHoleCommonCtrl final : public Zoom::CloseUp {
public:
    explicit ZoomWallHoleCommonCtrl(const WallHoleInfo* info);

private:
    void ContentInit() override;
    void AcceptItems() override;

    engine::Task<> Unlock();

    WallHoleInfo m_wallHoleInfo;
};

}  // namespace FldStg::Mago
