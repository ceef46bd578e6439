#pragma once

#include "game/home/stamp_card/stamp_card.h"
#include "game/popups/popup_window.h"
#include "game/popups/touch_area.h"
#include "game/system/animation/object_animation_controller.h"
#include "game/system/countdown.h"

namespace Popup {

// A visitor's card slides in, gets its new stamp, and slides out. Some stamps bring a trophy, two a box that the player
// taps open. It only shows: stamp and presents are saved already.
class PopupWindowStampCard final : public PopupWindow {
public:
    struct SetupData final : ISetupData {
        SetupData(BaitBowlData::eCHARA eChara, int pointNum) : m_eChara(eChara), m_PointNum(pointNum) {}
        BaitBowlData::eCHARA m_eChara;
        int m_PointNum;  // with the new stamp: 1 to 10
    };

    static void SetLoadResource();  // what it needs of the home page

    explicit PopupWindowStampCard(const SetupDataPtr& setupData);

    void Initialize(engine::SceneObject* object, eKIND kind, Templates addTemplates) override;
    void Update() override;

private:
    enum class eSUBSTEP {
        NONE,
        START,
        SLIDEIN_WAIT,
        STAMP_WAIT,
        ANIM_WAIT,
        TROPHY_GET_WAIT,
        BOX_ANIM_WAIT,
        TOUCH_WAIT,
        BOX_OPEN_WAIT,
        POPUP_WAIT,
        POPUP_AFTER_WAIT,
        SLIDEOUT_WAIT,
    };

    void UpdateCard();
    void BeginSlideIn();
    void SlideIn();
    void PressStamp();
    void ShowReward();
    void WaitForTouch();
    void OpenBox();
    void ShowPresent();
    void PutBoxAway();
    void BeginSlideOut();
    void SlideOut();

    void Wait(float seconds, eSUBSTEP step);
    void MoveCardTo(float x) const;
    void PlayAnim(kvatRsrc::RsrcTemplate::eID templateId, kvatRsrc::RsrcAnim::eID animId);
    void PlayAndAwait(ObjectAnimationController* player, kvatRsrc::RsrcAnim::eID animId);
    void AnimEndCallback(engine::SceneObject* object, ObjectAnimationController::eLayerLIST,
                         ClipPackPlayer::eUpdateRES result, ClipPackPlayer::eTermINFO);
    void CloseEvent();
    eKIND PresentPopup() const;

    BaitBowlData::eCHARA m_eChara = BaitBowlData::eCHARA::CAT_RED;
    int m_PointNum = 0;

    StampCard m_Popup;
    eSUBSTEP m_eSubStep = eSUBSTEP::START;
    Countdown m_WaitTime;
    engine::Ref<ObjectAnimationController> awaited_;  // plays the new stamp, then the reward
    bool m_IsAnimEnd = false;
    TouchArea m_InputCheck;
};

}  // namespace Popup
