#include "game/home/stamp_card/popup_window_stamp_card.h"

#include "catalogue/rsrc_anim.h"
#include "catalogue/rsrc_png.h"
#include "catalogue/rsrc_template.h"
#include "catalogue/rsrc_wav.h"
#include "enums/Popup.PopupWindowManager.eKIND.h"
#include "game/home/bait_bowl/bait_bowl_data.h"
#include "game/home/home_resources.h"
#include "game/popups/popup_window_manager.h"
#include "game/popups/windows/setup_data.h"
#include "game/system/sound/sound_manager.h"

namespace Popup {

using engine::Bind;
using engine::SceneObject;
using Anim = kvatRsrc::RsrcAnim::eID;
using Template = kvatRsrc::RsrcTemplate::eID;
using Wav = kvatRsrc::RsrcWav::eID;

namespace {

constexpr float START_POS_X = -688.0f;
constexpr float END_POS_X = 688.0f;

// Seconds.
constexpr float MOVE_TIME = 0.3f;
constexpr float kBeforeStamp = 1.0f;
constexpr float kAfterStamp = 1.0f;
constexpr float kAfterPresent = 0.5f;

constexpr auto kOnce = ClipPackPlayer::eAnimPlayMODE::TermEnd;
constexpr Template kBox = Template::prf0101stpgetrwdbox;

struct Reward {
    int stamps;
    Template look;
    Wav sound;
};
constexpr Reward kRewards[] = {
    {1, Template::prf0101stpgetrwdtrpbrz, Wav::snd0101sestpgetrwdtrpbrz},
    {BaitBowlData::kStampsForMedals, kBox, Wav::snd0101sestpgetrwdbox},
    {5, Template::prf0101stpgetrwdtrpsil, Wav::snd0101sestpgetrwdtrpsil},
    {BaitBowlData::kStampsForAlbum, kBox, Wav::snd0101sestpgetrwdbox},
    {10, Template::prf0101stpgetrwdtrpgld, Wav::snd0101sestpgetrwdtrpgld},
};

}  // namespace

void PopupWindowStampCard::SetLoadResource() {
    using Png = kvatRsrc::RsrcPng::eID;
    Home::LoadWithHome({Png::spr1000imgpstA00, Png::spr1000imgpstB00, Png::spr1000imgpstC00, Png::spr1000imgpstD00,
                        Wav::snd0101sestpbasemove, Wav::snd0101sestpgetstamp, Wav::snd0101sestpgetrwdboxopn});
    for (const Reward& reward : kRewards) {
        Home::LoadWithHome({reward.sound});
    }
}

PopupWindowStampCard::PopupWindowStampCard(const SetupDataPtr& setupData) {
    if (const auto* setup = dynamic_cast<const SetupData*>(setupData.get())) {
        m_eChara = setup->m_eChara;
        m_PointNum = setup->m_PointNum;
    }
}

// The card comes as it was before the new stamp.
void PopupWindowStampCard::Initialize(SceneObject* object, eKIND kind, Templates addTemplates) {
    PopupWindow::Initialize(object, kind, addTemplates);
    m_Popup = StampCard(AddPart(Template::prf0101stpbase, object));
    m_Popup.SetIcon(m_eChara);
    m_Popup.SetStamp(m_PointNum - 1);
    m_Popup.SetTrophy(m_PointNum - 1);
    MoveCardTo(START_POS_X);
}

void PopupWindowStampCard::Update() {
    PopupWindow::Update();
    if (Step() == eSTEP::MAIN) {
        UpdateCard();
    }
}

void PopupWindowStampCard::UpdateCard() {
    // clang-format off
    switch (m_eSubStep) {
        case eSUBSTEP::START:            BeginSlideIn(); break;
        case eSUBSTEP::SLIDEIN_WAIT:     SlideIn(); break;
        case eSUBSTEP::STAMP_WAIT:       if (m_WaitTime.RunsOut()) { PressStamp(); } break;
        case eSUBSTEP::ANIM_WAIT:        if (m_IsAnimEnd && m_WaitTime.RunsOut()) { ShowReward(); } break;
        case eSUBSTEP::TROPHY_GET_WAIT:  if (m_IsAnimEnd) { BeginSlideOut(); } break;
        case eSUBSTEP::BOX_ANIM_WAIT:    if (m_IsAnimEnd) { WaitForTouch(); } break;
        case eSUBSTEP::TOUCH_WAIT:       if (m_InputCheck.IsRelease()) { OpenBox(); } break;
        case eSUBSTEP::BOX_OPEN_WAIT:    if (m_IsAnimEnd) { ShowPresent(); } break;
        case eSUBSTEP::POPUP_WAIT:       PutBoxAway(); break;
        case eSUBSTEP::POPUP_AFTER_WAIT: if (m_WaitTime.RunsOut()) { BeginSlideOut(); } break;
        case eSUBSTEP::SLIDEOUT_WAIT:    SlideOut(); break;
        case eSUBSTEP::NONE:             break;
    }
    // clang-format on
}

void PopupWindowStampCard::BeginSlideIn() {
    SoundManager::PlaySE(Wav::snd0101sestpbasemove);
    Wait(MOVE_TIME, eSUBSTEP::SLIDEIN_WAIT);
}

void PopupWindowStampCard::SlideIn() {
    const bool has_arrived = m_WaitTime.RunsOut();
    MoveCardTo(START_POS_X * (1.0f - m_WaitTime.Progress()));
    if (has_arrived) {
        Wait(kBeforeStamp, eSUBSTEP::STAMP_WAIT);
    }
}

void PopupWindowStampCard::PressStamp() {
    if (SceneObject* stamp = m_Popup.Stamp(m_PointNum)) {
        stamp->SetActive(true);
        PlayAndAwait(ObjectAnimationController::TakeOver(*stamp), Anim::ani0101stpimgstamp);
    } else {
        m_IsAnimEnd = true;
    }
    SoundManager::PlaySE(Wav::snd0101sestpgetstamp);
    Wait(kAfterStamp, eSUBSTEP::ANIM_WAIT);
}

void PopupWindowStampCard::ShowReward() {
    const Reward* reward = engine::FindIn(kRewards, m_PointNum, &Reward::stamps);
    if (reward == nullptr) {
        return BeginSlideOut();
    }
    if (reward->look == kBox) {
        PlayAnim(kBox, Anim::ani0101stpgetrwdboxpop);
        m_eSubStep = eSUBSTEP::BOX_ANIM_WAIT;
    } else {
        PlayAnim(reward->look, Anim::ani0101stpgetrwdtrpbrz);  // for all three
        m_Popup.SetTrophy(m_PointNum);
        m_eSubStep = eSUBSTEP::TROPHY_GET_WAIT;
    }
    SoundManager::PlaySE(reward->sound);
}

void PopupWindowStampCard::WaitForTouch() {
    m_InputCheck.Regist(m_Popup.Object());
    m_eSubStep = eSUBSTEP::TOUCH_WAIT;
}

void PopupWindowStampCard::OpenBox() {
    SoundManager::PlaySE(Wav::snd0101sestpgetrwdboxopn);
    m_InputCheck.Remove();
    PlayAndAwait(awaited_.get(), Anim::ani0101stpgetrwdboxopn);
    m_eSubStep = eSUBSTEP::BOX_OPEN_WAIT;
}

PopupWindow::eKIND PopupWindowStampCard::PresentPopup() const {
    return m_PointNum == BaitBowlData::kStampsForAlbum ? eKIND::GET_STAMP : eKIND::GETMEDAL;
}

void PopupWindowStampCard::ShowPresent() {
    const RecipeData* recipe = BaitBowlData::GetRecipeData(m_eChara);
    const auto on_close = Bind(this, &PopupWindowStampCard::CloseEvent);
    if (recipe == nullptr) {
        PopupWindowManager::Show(PresentPopup());
    } else if (PresentPopup() == eKIND::GET_STAMP) {
        PopupWindowManager::Show(eKIND::GET_STAMP, std::make_shared<GetStampSetupData>(recipe->m_eStampID, on_close));
    } else {
        PopupWindowManager::Show(eKIND::GETMEDAL, std::make_shared<GetMedalSetupData>(recipe->m_MedalNum, on_close));
    }
    m_eSubStep = eSUBSTEP::POPUP_WAIT;
}

// The card is frozen until the present's window has gone; the box goes in the same picture as that.
void PopupWindowStampCard::CloseEvent() {
    awaited_->object().SetActive(false);
}

void PopupWindowStampCard::PutBoxAway() {
    if (PopupWindowManager::GetResult(PresentPopup()) == eRESULT::OK) {
        CloseEvent();
        Wait(kAfterPresent, eSUBSTEP::POPUP_AFTER_WAIT);
    }
}

void PopupWindowStampCard::BeginSlideOut() {
    Wait(MOVE_TIME, eSUBSTEP::SLIDEOUT_WAIT);
}

void PopupWindowStampCard::SlideOut() {
    if (m_WaitTime.RunsOut()) {
        Answer(eRESULT::OK);
        m_eSubStep = eSUBSTEP::NONE;
    }
    MoveCardTo(END_POS_X * m_WaitTime.Progress());
}

void PopupWindowStampCard::Wait(float seconds, eSUBSTEP step) {
    m_WaitTime.Start(seconds);
    m_eSubStep = step;
}

void PopupWindowStampCard::MoveCardTo(float x) const {
    engine::Transform& card = m_Popup.Object().transform();
    card.SetLocalPosition({x, card.LocalPosition().y, 0.0f});
}

// A reward appears over the card, in a glitter.
void PopupWindowStampCard::PlayAnim(Template templateId, Anim animId) {
    SceneObject* stage = AddPart(Template::prf0101stpgetrwd, &m_Popup.Object());
    SceneObject* reward = AddPart(templateId, stage->FindBelow("rwd_img"));
    stage->SetActive(true);
    reward->SetActive(true);
    ObjectAnimationController::TakeOver(*stage->FindBelow("prf_10_00_eff_get"))
        ->_ChangeSetAnimtion(Anim::ani1000effget, nullptr, kOnce, false);
    PlayAndAwait(ObjectAnimationController::TakeOver(*reward), animId);
}

void PopupWindowStampCard::PlayAndAwait(ObjectAnimationController* player, Anim animId) {
    awaited_ = player;
    m_IsAnimEnd = false;
    player->_ChangeSetAnimtion(animId, Bind(this, &PopupWindowStampCard::AnimEndCallback), kOnce, false);
}

// The stamp goes on telling of its end while the reward plays.
void PopupWindowStampCard::AnimEndCallback(SceneObject* object, ObjectAnimationController::eLayerLIST,
                                           ClipPackPlayer::eUpdateRES result, ClipPackPlayer::eTermINFO) {
    m_IsAnimEnd |= object == &awaited_->object() && result == ClipPackPlayer::eUpdateRES::EXEC_END;
}

}  // namespace Popup
