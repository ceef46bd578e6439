#pragma once

#include "game/works/cats/sonar_point.h"
#include "game/works/everyday/events.h"
#include "game/worlds/fnl/common/rope.h"

// The second emblem lies under a heap of paper at the foot of the terrace. The blue cat finds it from above, but the
// girl touches it only once she has let the rope down or climbed down it. After a climb up she refuses.

namespace FldStg::Fnl::Home {

class FSCW_GimickSonar final : public Common::Implement::FldStgSonarPoint2ndCommon {
public:
    explicit FSCW_GimickSonar(FldStgFloatingControl* area);

    void SetTl(bool isSuc);  // false: she refuses the heap

private:
    void InitializeSetting() override;
    bool GetIsContinueBlueIcon() override;
    bool Iyaiya();
};

// Lets the rope down.
class FSCW_GimickUseRopeCtrl final : public Common::Implement::FSCW_CommonPlayTimeline {
public:
    FSCW_GimickUseRopeCtrl(FldStgFloatingControl* area, FSCW_GimickSonar* sonar);

private:
    void SetClear() override;

    engine::Ref<FSCW_GimickSonar> m_sonar;
};

class FSCW_GimickRopeCtrl final : public FSCW_GimickRopeCommonCtrl {
public:
    FSCW_GimickRopeCtrl(FldStgFloatingControl* area, FSCW_GimickSonar* sonar);

private:
    Task<> RopeUp() override;
    Task<> RopeDown() override;

    engine::Ref<FSCW_GimickSonar> m_sonar;
};

}  // namespace FldStg::Fnl::Home
