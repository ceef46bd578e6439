#include "game/menu/menu_tv_controller.h"

#include <iterator>

#include "enums/Popup.PopupWindowManager.eKIND.h"
#include "game/items/medal_manager.h"
#include "game/popups/popup_window_manager.h"
#include "game/popups/windows/setup_data.h"
#include "game/save/home_sections.h"
#include "game/save/save_data_manager.h"
#include "game/save/system_sections.h"
#include "game/services/ads/ads_manager.h"
#include "game/system/analytics/analytics_base.h"

namespace Menu {

using Popup::PopupWindowManager::eRESULT;
using Popup::PopupWindowManager::GetResult;
using Popup::PopupWindowManager::Show;
using SaveData::BaitBowlData;
namespace SaveDataManager = SaveData::SaveDataManager;

namespace {

enum class GiftType { Medal, FoodRed, FoodBlue, FoodYellow };

struct GiftPrm {
    GiftType _GiftType;
    int _Num;
};

constexpr GiftPrm kGifts[] = {
    {GiftType::FoodRed, 3},     // 0
    {GiftType::Medal, 1},       // 1
    {GiftType::FoodBlue, 3},    // 2
    {GiftType::Medal, 2},       // 3
    {GiftType::FoodYellow, 3},  // 4
    {GiftType::Medal, 3},       // 5
    {GiftType::FoodRed, 3},     // 6
    {GiftType::FoodRed, 3},     // 7
    {GiftType::Medal, 1},       // 8
    {GiftType::FoodYellow, 3},  // 9
    {GiftType::FoodBlue, 3},    // 10
    {GiftType::FoodYellow, 3},  // 11
    {GiftType::Medal, 2},       // 12
    {GiftType::Medal, 1},       // 13
    {GiftType::FoodBlue, 3},    // 14
    {GiftType::FoodRed, 3},     // 15
    {GiftType::FoodRed, 3},     // 16
    {GiftType::Medal, 3},       // 17
    {GiftType::Medal, 1},       // 18
    {GiftType::FoodYellow, 3},  // 19
    {GiftType::Medal, 1},       // 20
    {GiftType::FoodBlue, 3},    // 21
    {GiftType::Medal, 1},       // 22
    {GiftType::FoodYellow, 3},  // 23
    {GiftType::FoodYellow, 3},  // 24
    {GiftType::FoodBlue, 3},    // 25
    {GiftType::FoodBlue, 3},    // 26
    {GiftType::Medal, 2},       // 27
    {GiftType::FoodRed, 3},     // 28
    {GiftType::Medal, 3},       // 29
};

struct Food {
    BaitBowlData::eFISH fish;
    Popup::PopupWindowManager::eKIND popup;
};

Food FoodOf(GiftType type) {
    using enum Popup::PopupWindowManager::eKIND;
    switch (type) {
        case GiftType::FoodBlue:
            return {BaitBowlData::eFISH::BLUE, GET_FOOD_BLUE_NUM};
        case GiftType::FoodYellow:
            return {BaitBowlData::eFISH::YELLOW, GET_FOOD_YERROW_NUM};
        default:
            return {BaitBowlData::eFISH::RED, GET_FOOD_RED_NUM};
    }
}

}  // namespace

void MenuTVController::StartDrct() {
    _getGiftPopupKind = eKIND::NONE;
    Show(eKIND::GET_FROM_TV);
    _ctrlStatus = CtrlStatus::AnouncePopupShowing;
}

void MenuTVController::GameUpdate() {
    switch (_ctrlStatus) {
        case CtrlStatus::NotWork:
            break;
        case CtrlStatus::AnouncePopupShowing:
            if (GetResult(eKIND::GET_FROM_TV) == eRESULT::CANCEL) {
                _ctrlStatus = CtrlStatus::NotWork;
            } else if (GetResult(eKIND::GET_FROM_TV) == eRESULT::OK) {
                Ads::AdsManager::ShowReward(true);
                _ctrlStatus = CtrlStatus::PlayAds;
            }
            break;
        case CtrlStatus::PlayAds:
            if (Ads::AdsManager::GetRewardAdsStatus() != Ads::AdsManager::RewardStatus::Notwork) {
                break;
            }
            if (Ads::AdsManager::GetRewardAdsResult() == kvatMiddle::Ads::AdsManager::eREWARD_RESULT::SHOW) {
                GiveGift();
            } else {
                _ctrlStatus = CtrlStatus::NotWork;
            }
            break;
        case CtrlStatus::GetGiftPopupShowing:
            if (GetResult(_getGiftPopupKind) == eRESULT::OK) {
                _getGiftPopupKind = eKIND::NONE;
                _ctrlStatus = CtrlStatus::NotWork;
            }
            break;
    }
}

void MenuTVController::GiveGift() {
    constexpr int kCount = std::size(kGifts);
    SaveData::TVData tv = SaveDataManager::GetTVData();
    const int index = tv.GiftIdx >= 0 && tv.GiftIdx < kCount ? tv.GiftIdx : 0;
    const GiftPrm& gift = kGifts[index];
    if (gift._GiftType == GiftType::Medal) {
        Game::Common::Medal::MedalManager::AddMedalCnt(gift._Num);
        _getGiftPopupKind = eKIND::GETMEDAL;
        Show(_getGiftPopupKind, std::make_shared<Popup::GetMedalSetupData>(gift._Num));
    } else {
        const Food food = FoodOf(gift._GiftType);
        BaitBowlData bowl = SaveDataManager::GetBaitBowlData();
        bowl.AddFishNum(food.fish, gift._Num);
        SaveDataManager::SetBaitBowlData(bowl);
        _getGiftPopupKind = food.popup;
        Show(_getGiftPopupKind, std::make_shared<Popup::GetFadsSetupData>(gift._Num));
    }
    tv.GiftIdx = (index + 1) % kCount;
    SaveDataManager::SetTVData(tv);
    SaveDataManager::Save();
    _ctrlStatus = CtrlStatus::GetGiftPopupShowing;
    Analytics::AnalyticsBase::AnalyticsEvent(Analytics::AnalyticsBase::AnalyticsID::view_ads_tv);
}

}  // namespace Menu
