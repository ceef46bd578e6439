#pragma once

#include "game/field/map/lesson_progress.h"

namespace FldStg::Common {

// Which lesson the player is in. The lessons' gimmicks move it on; the stage's menu follows it.
class FldStgTutrialCtrl {
public:
    enum class TutrilaStep {
        _xx_None,
        _00_Start,
        _01_MoveSwipe,
        _02_MoveTap,
        _03_AIconPickup,
        _04_AIconPut,
        _05_AIconGetItem,
        _06_ZoomContent,
        _07_ItemWindow,
        _08_ZoomContent,
        _09_ZoomContentGetItem,
        _10_AdsBox,
        _11_FieldMap,
    };

    TutrilaStep _NowStep() const { return m_Step; }
    bool IsRunning() const { return m_Step != TutrilaStep::_xx_None; }

    void ReqStartTutrial(const ILessonProgress& progress) {
        m_Step = progress.IsFinishMapTutrial() ? TutrilaStep::_11_FieldMap : TutrilaStep::_00_Start;
    }
    // Nothing happens when that world is played again from the clock.
    void ReqStartStep(TutrilaStep step) {
        if (IsRunning()) {
            m_Step = step;
        }
    }

private:
    TutrilaStep m_Step = TutrilaStep::_xx_None;
};

}  // namespace FldStg::Common
