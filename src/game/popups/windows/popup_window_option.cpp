#include "game/popups/windows/popup_window_option.h"

#include "catalogue/rsrc_wav.h"
#include "engine/base/log.h"
#include "engine/device/device.h"
#include "engine/device/services.h"
#include "engine/ui/controls.h"
#include "engine/ui/text.h"
#include "game/save/save_data_manager.h"
#include "game/save/system_sections.h"
#include "game/system/analytics/analytics_base.h"
#include "game/system/input/slider_helper.h"
#include "game/system/sound/sound_manager.h"
#include "game/system/texts/localization_manager.h"
#include "game/system/web_pages.h"

namespace Popup {

using engine::Bind;
using engine::SceneObject;
using engine::ui::Slider;

namespace {

using enum PopupWindow::StringCode;
using Analytics::AnalyticsBase::AnalyticsEvent;
using Analytics::AnalyticsBase::AnalyticsID;

void SetMusicVolume(float volume) {
    SoundManager::SetVolumeBGM(volume);
    SoundManager::SetVolumeENV(volume);
    SoundManager::SetVolumeMovieBGM(volume);
}

void SetEffectsVolume(float volume) {
    SoundManager::SetVolumeSE(volume);
}
void LetHearVolume(const engine::ui::PointerEvent&) {
    SoundManager::PlaySE(kvatRsrc::RsrcWav::eID::snd1000seemopop);
}

void OnClickQandA() {
    engine::device::OpenAddress(WebPages::kQuestionsAndAnswers);
    AnalyticsEvent(AnalyticsID::tap_qanda);
}
void OnClickSocial() {
    engine::device::OpenAddress(WebPages::kSocialNetwork);
}
void OnClickPolicy() {
    engine::device::OpenAddress(WebPages::kPrivacyPolicy);
}
void OnClickOtherApp() {
    engine::device::OpenAddress(WebPages::kOtherGames);
    AnalyticsEvent(AnalyticsID::tap_seriesapp);
}
void OnClickContact() {
    engine::device::OpenAddress(WebPages::kContact);
}

void OnPrivacyOptionsClosed(const engine::ServiceError& error) {
    engine::log::Write("ShowPrivacyOptionsForm");
    if (error) {
        engine::log::Write("Error showing privacy options form with error: " + *error, engine::LogKind::Error);
    }
}
void OnClickRevoke() {
    engine::services::Consent().ShowPrivacyOptionsForm(&OnPrivacyOptionsClosed);
}

}  // namespace

void PopupWindowOption::Initialize(SceneObject* object, eKIND kind, Templates addTemplates) {
    PopupWindow::Initialize(object, kind, addTemplates);
    if (auto* version = FindPart<engine::ui::Text>("prf_10_00_pup_b_opt_ver")) {
        version->text = "Ver. " + engine::device::Data().application_version;
    }
    SetUpVolumes();
    SetUpButtons();
}

void PopupWindowOption::SetUpVolumes() {
    const auto label = [](const SceneObject* row, StringCode code) {
        if (auto* text = row != nullptr ? row->GetBelow<engine::ui::Text>("txt") : nullptr) {
            Localization::LocalizationManager::SetLocalizeText(text, code);
        }
    };
    label(FindPart("prf_10_00_pup_b_opt_snd_BGM"), OptionBGM);
    label(FindPart("prf_10_00_pup_b_opt_snd_SE"), OptionSE);

    const SaveData::OptionData option = SaveData::SaveDataManager::GetOptionData();
    _bgmVolSider = FindPart<Slider>("prf_10_00_pup_b_opt_snd_BGM");
    if (_bgmVolSider) {
        _bgmVolSider->changed.Add(&SetMusicVolume);
        _bgmVolSider->SetValue(option.BgmVol);
    }
    _seVolSider = FindPart<Slider>("prf_10_00_pup_b_opt_snd_SE");
    if (_seVolSider) {
        _seVolSider->changed.Add(&SetEffectsVolume);
        _seVolSider->SetValue(option.SEVol);
        _seVolSider->object().Add<Game::Common::Util::SliderHelper>()->_OnPointerUp = &LetHearVolume;
    }
}

void PopupWindowOption::SetUpButtons() {
    SetButton("prf_10_00_pup_b_btn_cls", Bind(this, &PopupWindowOption::OnClickClose));
    SetButton("prf_10_00_pup_b_opt_btn_help", &OnClickQandA, OptionQA);
    SetButton("prf_10_00_pup_b_opt_btn_social", &OnClickSocial, OptionSocial);
    SetButton("prf_10_00_pup_b_opt_btn_policy", &OnClickPolicy, OptionPolicy);
    SetButton("prf_10_00_pup_b_opt_btn_other", &OnClickOtherApp, OptionAnotherApp);
    SetButton("prf_10_00_pup_b_opt_btn_contact", &OnClickContact, OptionContact);
    SetButton("prf_10_00_pup_b_opt_btn_Transfer", Bind(this, &PopupWindowOption::OnClickTransferInput), OptionTransfer);
    if (engine::services::Consent().PrivacyOptions() == engine::PrivacyOptionsStatus::Required) {
        SetButton("prf_10_00_pup_b_opt_btn_revoke", &OnClickRevoke, OptionRevoke);
    } else if (SceneObject* revoke = FindPart("prf_10_00_pup_b_opt_btn_revoke")) {
        revoke->SetActive(false);
    }
}

void PopupWindowOption::OnClickClose() {
    PlaySE_Cancel();
    SaveVolumes();
    Answer(eRESULT::OK);
}

void PopupWindowOption::OnClickTransferInput() {
    SaveVolumes();
    Answer(eRESULT::TRANSFER_INPUT);
}

void PopupWindowOption::SaveVolumes() {
    SaveData::OptionData option = SaveData::SaveDataManager::GetOptionData();
    if (_bgmVolSider) {
        option.BgmVol = _bgmVolSider->Value();
    }
    if (_seVolSider) {
        option.SEVol = _seVolSider->Value();
    }
    SaveData::SaveDataManager::SetOptionData(option);
    SaveData::SaveDataManager::Save();
}

}  // namespace Popup
