#pragma once

#include "catalogue/ids.h"
#include "engine/base/tracked.h"

class FldStgActionObject;
class FldStgFloatingControl;
class scr_CharaHmnOldGfControl;

namespace FldStg::Fnl {

// The grandfather as he stands in an area, while the story is there. A member of that area.
class Grandfather {
public:
    enum class Icon { No, Yes };
    enum class Gravity { No, Yes };  // without it he stands exactly where the scene has him

    void SetUp(FldStgFloatingControl& area, kvatRsrc::RsrcHieTemplate::eID object, Icon icon,
               Gravity gravity = Gravity::No);
    void Show(bool is_shown) const;  // when the girl enters
    void StandIdle() const;
    void Release() const;  // when she leaves

    FldStgActionObject& ActionObject() const;  // with Icon::Yes

private:
    void HoldInPlace() const;

    engine::Ref<scr_CharaHmnOldGfControl> _ChrGfCtrl;
    Gravity m_gravity = Gravity::No;
};

}  // namespace FldStg::Fnl
