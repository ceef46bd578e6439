#include "enums/Popup.PopupWindowManager.eKIND.h"
#include "game/services/ads/ads_manager.h"

#include "catalogue/rsrc_wav.h"
#include "engine/device/recorded_services.h"
#include "engine/input/input.h"
#include "engine/ui/layout_rect.h"
#include "game/boot/components.h"
#include "game/menu/menu_tv_controller.h"
#include "game/popups/popup_service.h"
#include "game/save/home_sections.h"
#include "game/save/save_data_manager.h"
#include "game/system/input/game_input_manager.h"
#include "game/system/sound/sound_manager.h"
#include "middle/resource/resource_manager.h"
#include "standin/standin.h"
#include "tests/game/system/system_test.h"

namespace {

using Game::Common::InputCheckData;
using Menu::MenuTVController;
using enum Popup::PopupWindowManager::eKIND;
using kvatRsrc::RsrcWav::eID::snd0101bgmhome00;
using Outcome = engine::RecordedAds::Outcome;
namespace feed = engine::input::feed;
namespace GameInputManager = Game::Common::GameInputManager;
namespace SaveDataManager = SaveData::SaveDataManager;

constexpr std::string_view kYes = "prf_10_00_pup_btn_ora";
constexpr std::string_view kNo = "prf_10_00_pup_btn_gry";
constexpr std::string_view kVideo = "prf_10_00_pup_btn_cm";

// A page with music, something to touch, and the TV.
class AdsTest : public PageTest {
protected:
    AdsTest() {
        RegisterGameComponents();
        engine::assets::SetSource(standin::MakeStandinSource());
        BootTo(PageID::Agreement);
        kvatMiddle::ResourceManager::ReqLoadResource(snd0101bgmhome00, &PlayMusic);
        area_ = GameInputManager::RegistInputData(InputCheckData::ePRIORITY::HOME, {0.0f, 0.0f, 0.1f, 0.1f}, false);
        ScriptOf(PageID::Agreement).on_update = [this](TestPage&) {
            tv_->GameUpdate();
            is_touched_ |= GameInputManager::IsTrigger(area_.get());
        };
        StepUntil([] { return SoundManager::IsPlay(SoundManager::eGROUP::BGM); });
    }

    static void PlayMusic() { SoundManager::PlayBGM(snd0101bgmhome00); }

    void Click(engine::Vector2 pixel) {
        feed::MoveMouse(pixel);
        feed::SetMouseButton(engine::input::MouseButton::Left, true);
        Step(2);
        feed::SetMouseButton(engine::input::MouseButton::Left, false);
        Step();
    }
    void Answer(Popup::PopupWindowManager::eKIND popup, std::string_view button) {
        StepUntil([popup] { return Popup::PopupService::Get()->NowKind() == popup; });
        Step(20);
        Click(engine::ui::RectOf(*Popup::PopupService::Get()->object().FindBelow(button)).ScreenArea().Centre());
    }
    bool AnswersTouches() {
        is_touched_ = false;
        Click({10.0f, 10.0f});
        return is_touched_;
    }
    void ExpectThatTheGameGoesOn() {
        StepUntil([this] { return tv_->GetCtrlStatus() == MenuTVController::CtrlStatus::NotWork; });
        Step(20);
        EXPECT_TRUE(AnswersTouches());
        EXPECT_TRUE(SoundManager::IsPlay(SoundManager::eGROUP::BGM));
        EXPECT_FALSE(Ads::AdsManager::IsNowSoundMask());
    }

    engine::Owned<MenuTVController> tv_ = engine::Make<MenuTVController>();
    engine::Ref<InputCheckData> area_;
    bool is_touched_ = false;
};

TEST_F(AdsTest, HoweverTheAdEndsTheGameGoesOn) {
    engine::RecordedAds& service = engine::recorded_services::Ads();
    kvatMiddle::Ads::AdsManager::SetPersonalSetting(true, kvatMiddle::AgreementManager::eCOUNTRY_LIST::USA, 20);
    Step(5);
    struct Show {
        const char* name;
        Outcome outcome;
        std::string_view answer_to_error;
        Popup::PopupWindowManager::eKIND gift;
    };
    const Show shows[] = {
        {"watched", Outcome::Earned, "", GET_FOOD_RED_NUM},
        {"skipped", Outcome::Skipped, "", NONE},
        {"failed, then given up", Outcome::FailedToShow, kNo, NONE},
        {"failed, then watched", Outcome::FailedToShow, kYes, GETMEDAL},
    };
    for (const Show& show : shows) {
        SCOPED_TRACE(show.name);
        service.outcome = show.outcome;
        tv_->StartDrct();
        Answer(GET_FROM_TV, kVideo);
        StepUntil([] { return Ads::AdsManager::IsNowSoundMask(); });
        EXPECT_FALSE(SoundManager::IsPlay(SoundManager::eGROUP::BGM));
        EXPECT_FALSE(AnswersTouches());

        if (!show.answer_to_error.empty()) {
            service.outcome = Outcome::Earned;
            Answer(ERROR_NETWORK, show.answer_to_error);
        }
        if (show.answer_to_error == kNo) {
            Answer(REWARD_NOT_RECEIVE, kYes);
        }
        if (show.gift != NONE) {
            Answer(show.gift, kYes);
        }
        ExpectThatTheGameGoesOn();
    }
    const int fish_at_first = 1;
    EXPECT_EQ(SaveDataManager::GetBaitBowlData().GetFishNum(SaveData::BaitBowlData::eFISH::RED), fish_at_first + 3);
    EXPECT_EQ(SaveDataManager::GetMedalData().MedalCnt, 1);
}

TEST_F(AdsTest, WithoutTheServiceThePlayerTriesAgainAndGivesUp) {
    tv_->StartDrct();
    Answer(GET_FROM_TV, kVideo);
    Answer(ERROR_NETWORK, kYes);
    Answer(ERROR_NETWORK, kYes);
    Answer(ERROR_NETWORK, kNo);
    Answer(REWARD_NOT_RECEIVE, kYes);
    ExpectThatTheGameGoesOn();
}

}  // namespace
