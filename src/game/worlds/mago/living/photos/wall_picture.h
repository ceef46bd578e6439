#pragma once

#include <array>

#include "game/worlds/mago/common/connecting.h"

namespace FldStg::Mago::Living {

// The five frames on the wall of the room. They show what hangs in their close-up, and begin the last connect.
class FSCW_GimmickWallPicture final : public ConnectingGimmick {
public:
    using ConnectingGimmick::ConnectingGimmick;

private:
    void InitializeSetting() override;
    void ControlUpdate() override;

    Task<> Connect();
    void SetPhoto() const;

    engine::Ref<FldStgActionObject> m_obj;
    std::array<engine::Vector3, 5> m_photoPosition;  // by frame
    bool m_isZoom = false;
};

}  // namespace FldStg::Mago::Living
