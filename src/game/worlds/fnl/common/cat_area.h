#pragma once

#include "game/field/area/common_second.h"
#include "game/works/base/milestone.h"

namespace FldStg::Fnl {

// One of the four memories in which the bells call cats. Each says for itself when a cat is busy.
class CatArea : public Common::Floating::FldStgFloatingCtrl_CommonSecond {
public:
    CatArea(FldStgMapControl* map, const FloatingLIST_I& row, Missed missed);

    Common::Milestone CatBusy() { return engine::Bind(this, &CatArea::GetIsUseCat); }

protected:
    void AddMagicCircle(kvatRsrc::RsrcHieTemplate::eID circle, kvatRsrc::RsrcHieTimeline::eID flight);
};

}  // namespace FldStg::Fnl
