#include "game/gacha/gacha_controller.h"

#include <algorithm>

#include "catalogue/rsrc_png.h"
#include "catalogue/rsrc_sprite.h"
#include "catalogue/rsrc_template.h"
#include "catalogue/rsrc_wav.h"
#include "enums/Popup.PopupWindowManager.eKIND.h"
#include "game/gacha/gacha_front.h"
#include "game/gacha/gacha_set_up_prm.h"
#include "game/gacha/gacha_show.h"
#include "game/home/home_content_catalog_types.h"
#include "game/items/medal_manager.h"
#include "game/popups/popup_window_manager.h"
#include "game/popups/windows/setup_data.h"
#include "game/save/home_sections.h"
#include "game/save/save_data_manager.h"
#include "game/system/analytics/analytics_base.h"
#include "game/system/panels/black_panel_manager.h"
#include "game/system/sound/sound_manager.h"
#include "game/unlocks/achievement_manager.h"

namespace Gacha {

using Analytics::AnalyticsBase::AnalyticsEvent;
using Analytics::AnalyticsBase::AnalyticsID;
using GachaMachine::Funds;
using GachaMachine::Payment;
using Popup::PopupWindowManager::eKIND;
using Popup::PopupWindowManager::eRESULT;
using Wav = kvatRsrc::RsrcWav::eID;
namespace BlackPanelManager = Game::Common::BlackPanel::BlackPanelManager;
namespace PopupWindowManager = Popup::PopupWindowManager;
namespace SaveDataManager = SaveData::SaveDataManager;

namespace {

constexpr Wav kMusic = Wav::snd1002bgm00gacyalp;
constexpr float kMusicFadeTime = 0.3f;
constexpr auto kHand = kvatRsrc::RsrcTemplate::eID::prf1002gcyhomtuticon;

// By HousingType.
constexpr AnalyticsID kPlayEvents[] = {AnalyticsID::gachaplay_vol1, AnalyticsID::gachaplay_vol2,
                                       AnalyticsID::gachaplay_vol3, AnalyticsID::gachaplay_food,
                                       AnalyticsID::gachaplay_foodwht};

}  // namespace

bool GachaController::IsEnablePlayGacha() {
    return Funds(Payment::Medal) > 0 || Funds(Payment::FreePlay) > 0;
}

GachaController::GachaController(PageID page) : PageContorller(page) {}
GachaController::~GachaController() = default;

// --- Coming and going -----------------------------------------------------------------------------------------------

void GachaController::SettingBeforeResourceLoad(PageID /*prevPage*/, const PageSetupPrmPtr& setUpPrm) {
    const auto* prm = dynamic_cast<const GachaSetUpPrm*>(setUpPrm.get());
    _IsTutrial = prm != nullptr && prm->_IsTutrial;
    RegistCollectResources({kMusic, kHand, kvatRsrc::RsrcPng::eID::spr1002gcyhomtutmsk00});
    GachaFront::RegistLoadResources(MyPage());
    GachaShow::RegistLoadResources(MyPage());
}

void GachaController::SettingAfterResourceLoad(PageID /*prevPage*/, const PageSetupPrmPtr& /*setUpPrm*/) {
    series_ = std::clamp(SaveDataManager::GetGachaData().LastHousingType, HousingType::Vol1, HousingType::EsaVol2);
    if (_IsTutrial) {
        PrepareTutorial();
    }
    front_ = engine::Make<GachaFront>(HierObjGrp());
    front_->Show(series_);
    SetUpFlatCamera();
    ReqChangeStatus(_IsTutrial ? CtrlStatus::Explain : CtrlStatus::Choose);
}

void GachaController::CallOnFirstFrame() {
    SoundManager::PlayBGM(kMusic);
}

void GachaController::CallOnStartStatusUpdate() {
    front_->RegistInput();
}

void GachaController::CallOnEndStatusUpdate() {
    front_->RemoveInput();
    SoundManager::StopBGM(kMusicFadeTime);
}

void GachaController::CallOnLastFrame() {
    SaveData::GachaData saved = SaveDataManager::GetGachaData();
    saved.LastHousingType = series_;
    SaveDataManager::SetGachaData(saved);
    SaveDataManager::Save();
}

void GachaController::CleanUp() {
    front_ = nullptr;
}

void GachaController::GameUpdate(Status pageStatus) {
    if (pageStatus != Status::Update) {
        return;
    }
    front_->GameUpdate();
    switch (GetCtrlStatus<CtrlStatus>()) {
        case CtrlStatus::Explain:
            return Explain();
        case CtrlStatus::Explaining:
            return DrawCurtain();
        case CtrlStatus::PointAtMedal:
            return WaitForMedalButton();
        case CtrlStatus::Choose:
            return Choose();
        case CtrlStatus::Asking:
            return WaitForAnswer();
        case CtrlStatus::Showing:
            return WaitForShow();
    }
}

// --- The lesson -----------------------------------------------------------------------------------------------------

void GachaController::PrepareTutorial() {
    if (Funds(Payment::Medal) == 0) {
        Game::Common::Medal::MedalManager::AddMedalCnt(1);
    }
    if (GachaMachine::IsSoldOut(series_)) {
        series_ = HousingType::EsaVol1;
    }
}

void GachaController::Explain() {
    AnalyticsEvent(AnalyticsID::tutrial_gachaplay_start);
    PopupWindowManager::Show(eKIND::GACHA_DETAIL_TUTO);
    ReqChangeStatus(CtrlStatus::Explaining);
}

void GachaController::DrawCurtain() {
    if (PopupWindowManager::GetResult(eKIND::GACHA_DETAIL_TUTO) != eRESULT::OK) {
        return;
    }
    curtain_ = BlackPanelManager::ReqShowBlackPanelScrnCurtain(BlackPanelManager::FadeType::Fade);
    BlackPanelManager::ReqSetHollowOutMask(curtain_, front_->MedalButtonArea(),
                                           kvatRsrc::RsrcSprite::eID::spr1002gcyhomtutmsk);
    BlackPanelManager::ReqCreateChildObj(curtain_, kHand);
    ReqChangeStatus(CtrlStatus::PointAtMedal);
}

void GachaController::WaitForMedalButton() {
    if (front_->TappedPayment() == Payment::Medal) {
        BlackPanelManager::ReqHideBlackPanel(curtain_, BlackPanelManager::FadeType::Imm);
        payment_ = Payment::Medal;
        Ask(eKIND::GACHA_MEDAL_TUTO);
    }
}

// --- Playing --------------------------------------------------------------------------------------------------------

void GachaController::Choose() {
    if (front_->IsBackTapped()) {
        ReqNextPage(PageID::Home, ChangeType::Loading);
    } else if (const std::optional<HousingType> series = front_->TappedSeries()) {
        SoundManager::PlaySE(Wav::snd1000secomswitching);
        series_ = *series;
    } else if (const std::optional<Payment> payment = front_->TappedPayment()) {
        Pay(*payment);
    }
    front_->Show(series_);  // a new day may have begun
}

void GachaController::Pay(Payment payment) {
    payment_ = payment;
    if (CanPlay()) {
        Ask(payment == Payment::Medal ? eKIND::GACHA_MEDAL : eKIND::GACHA_ADS);
    } else if (payment == Payment::Medal && Funds(payment) == 0) {
        PopupWindowManager::Show(eKIND::GACHA_MEDAL_NONE);
    } else {
        SoundManager::PlaySE(Wav::snd1000secomcancel);
    }
}

bool GachaController::CanPlay() const {
    return Funds(payment_) > 0 && !GachaMachine::IsSoldOut(series_);
}

void GachaController::Ask(eKIND question) {
    question_ = question;
    PopupWindowManager::Show(question, std::make_shared<Popup::GachaSetupData>(Funds(payment_), Funds(payment_) - 1));
    ReqChangeStatus(CtrlStatus::Asking);
}

void GachaController::WaitForAnswer() {
    const eRESULT answer = PopupWindowManager::GetResult(question_);
    if (answer == eRESULT::OK && CanPlay()) {
        Play();
    } else if (answer != eRESULT::EXEC) {
        ReqChangeStatus(CtrlStatus::Choose);
    }
}

void GachaController::Play() {
    if (_IsTutrial) {  // saved with the gift
        Achievement::AchievementManager::SetOpenStatus(Home::HomeContentCatalog::eHomeContentID::Gacha,
                                                       Achievement::eOpenStatus::OPEN);
    }
    show_ = engine::Make<GachaShow>(HierObjGrp(), GachaMachine::Play(series_, payment_).prize);
    front_->Show(series_);
    AnalyticsEvent(kPlayEvents[static_cast<std::size_t>(series_)]);
    ReqChangeStatus(CtrlStatus::Showing);
}

void GachaController::WaitForShow() {
    if (!show_->GameUpdate()) {
        return;
    }
    show_ = nullptr;
    ReqChangeStatus(CtrlStatus::Choose);
    if (std::exchange(_IsTutrial, false)) {
        AnalyticsEvent(AnalyticsID::tutrial_gachaplay_end);
    } else if (CanPlay()) {
        Ask(payment_ == Payment::Medal ? eKIND::GACHA_MEDAL_NEXT : eKIND::GACHA_ADS_NEXT);
    }
}

}  // namespace Gacha
