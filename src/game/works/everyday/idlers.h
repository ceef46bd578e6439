#pragma once

#include <deque>

#include "game/works/base/anim_class.h"
#include "game/works/base/gimmick.h"

namespace FldStg::Common {

// The dolls and animals of an area that do nothing but move a little. Each idles from when it is first seen.
class Idlers final : public Gimmick {
public:
    struct Idler {
        ObjectID body;
        AnimID idle;
    };
    using Setup = std::vector<Idler>;

    Idlers(FldStgFloatingControl* area, const Setup& idlers) : Gimmick(area), m_stillHidden(idlers) {}

private:
    Task<> LoadAsync() override;
    void ControlUpdate() override;

    std::vector<Idler> m_stillHidden;
    std::deque<AnimClass> m_idling;
};

}  // namespace FldStg::Common
