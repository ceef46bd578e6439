#pragma once

#include "game/field/area/common_second.h"
#include "game/works/base/milestone.h"

namespace FldStg::Fnl {

// One of the four memories in which the bells call cats. Each says for itself when a cat is busy.
class CatArea : public Common::Floating::FldStgFloatingCtrl_CommonSecond {
public:
    enum class Missed { YellowCat, BlueCat };  // whom she thinks of when she refuses, as her bubbles are listed

    CatArea(FldStgMapControl* map, const FloatingLIST_I& row, Missed missed);

    void ChangeSpdIndex(Missed missed) { m_useSpdIndex = static_cast<int>(missed); }
    Common::Milestone CatBusy() { return engine::Bind(this, &CatArea::GetIsUseCat); }

protected:
    void AddMagicCircle(kvatRsrc::RsrcHieTemplate::eID circle, kvatRsrc::RsrcHieTimeline::eID flight);

private:
    void SetData() override;
};

}  // namespace FldStg::Fnl
