#pragma once

#include <deque>

#include "game/works/base/anim_class.h"
#include "game/works/base/gimmick.h"

namespace FldStg::Fnl {

// The dolls and animals of an area. Each idles from when it is first seen.
class FSCW_GimickCharaCtrl final : public Common::Gimmick {
public:
    struct Doll {
        Common::ObjectID body;
        Common::AnimID idle;
    };
    using Setup = std::vector<Doll>;

    FSCW_GimickCharaCtrl(FldStgFloatingControl* area, const Setup& dolls) : Gimmick(area), m_stillHidden(dolls) {}

private:
    Task<> LoadAsync() override;
    void ControlUpdate() override;

    std::vector<Doll> m_stillHidden;
    std::deque<Common::AnimClass> m_idling;
};

}  // namespace FldStg::Fnl
