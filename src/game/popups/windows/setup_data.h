#pragma once

#include "engine/base/callback.h"
#include "game/home/stamp_album/stamp_types.h"
#include "game/popups/popup_types.h"
#include "game/system/game_define.h"

// What some popups are told before they open: std::make_shared<GetMedalSetupData>(3).

namespace Popup {

// GET_CLOTH: whose picture is shown. Without it, or for the later costumes, any costume's.
struct GetClothSetupData final : PopupWindowManager::ISetupData {
    explicit GetClothSetupData(Game::Common::GameDefine::eCostumeID costume) : m_eCostumeID(costume) {}
    Game::Common::GameDefine::eCostumeID m_eCostumeID;
};

// GET_FOOD_RED_NUM and the like.
struct GetFadsSetupData final : PopupWindowManager::ISetupData {
    explicit GetFadsSetupData(int count) : m_FedNum(count) {}
    int m_FedNum;
};

// GETMEDAL.
struct GetMedalSetupData final : PopupWindowManager::ISetupData {
    explicit GetMedalSetupData(int count, engine::Callback<void()> on_close = nullptr)
        : m_MedalNum(count), m_CloseEvent(std::move(on_close)) {}
    int m_MedalNum;
    engine::Callback<void()> m_CloseEvent;
};

// GET_STAMP.
struct GetStampSetupData final : PopupWindowManager::ISetupData {
    explicit GetStampSetupData(Home::StampAlbum::StampData::eID stamp, engine::Callback<void()> on_close = nullptr)
        : m_StampID(stamp), m_CloseEvent(std::move(on_close)) {}
    Home::StampAlbum::StampData::eID m_StampID;
    engine::Callback<void()> m_CloseEvent;
};

// GACHA_ADS, GACHA_MEDAL and the like: what the player has before and after the next play.
struct GachaSetupData final : PopupWindowManager::ISetupData {
    GachaSetupData(int before, int after) : m_LeftNum(before), m_RightNum(after) {}
    int m_LeftNum;
    int m_RightNum;
};

}  // namespace Popup
