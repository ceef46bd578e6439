#pragma once

#include <string_view>

#include "game/save/section.h"
#include "game/screens/end_roll/end_roll_types.h"
#include "game/system/stage_id.h"
#include "middle/agreement_manager.h"

// Sections of the pages around the game: consent, title, menu, options, end roll, stages in progress.

namespace SaveData {

// What the player has agreed to.
struct AgreementData {
    static constexpr std::string_view kKey = "SaveData.AgreementData";

    bool IsAgreeTerms = false;
    bool IsInputCountry = false;
    bool IsAgreeGDPR = false;
    bool IsAgreeCookie = false;
    kvatMiddle::AgreementManager::eCOUNTRY_LIST InputCountryCode{};  // as entered
    kvatMiddle::AgreementManager::eCOUNTRY_LIST CountryCode{};       // the one that the consent rules use
    int Age = 0;

    void StartUp() {
        *this = {};
        CountryCode = kvatMiddle::AgreementManager::eCOUNTRY_LIST::OVER16;
    }
    void Fields(engine::FieldVisitor& visit) {
        visit("IsAgreeTerms", IsAgreeTerms);
        visit("IsInputCountry", IsInputCountry);
        visit("IsAgreeGDPR", IsAgreeGDPR);
        visit("IsAgreeCookie", IsAgreeCookie);
        visit("InputCountryCode", InputCountryCode);
        visit("CountryCode", CountryCode);
        visit("Age", Age);
    }
};

struct TitleData {
    static constexpr std::string_view kKey = "SaveData.TitleData";

    bool IsShowDataTransferGuide = false;  // has been shown

    void StartUp() { *this = {}; }
    void Fields(engine::FieldVisitor& visit) { visit("IsShowDataTransferGuide", IsShowDataTransferGuide); }
};

struct TVData {
    static constexpr std::string_view kKey = "SaveData.TVData";

    int GiftIdx = 0;  // the next gift of the menu's TV

    void StartUp() { *this = {}; }
    void Fields(engine::FieldVisitor& visit) { visit("GiftIdx", GiftIdx); }
};

struct OptionData {
    static constexpr std::string_view kKey = "SaveData.OptionData";

    float BgmVol = 0.0f;  // 0 to 1
    float SEVol = 0.0f;

    void StartUp() { BgmVol = SEVol = 0.8f; }
    void Fields(engine::FieldVisitor& visit) {
        visit("BgmVol", BgmVol);
        visit("SEVol", SEVol);
    }
};

struct TutrialData {
    static constexpr std::string_view kKey = "SaveData.TutrialData";

    void StartUp() {}
    void Fields(engine::FieldVisitor&) {}
};

struct EndRollData {
    static constexpr std::string_view kKey = "SaveData.EndRollData";

    EndRoll::ReviewStatus ReviewStatus = EndRoll::ReviewStatus::Yet;

    void StartUp() { *this = {}; }
    void Fields(engine::FieldVisitor& visit) { visit("ReviewStatus", ReviewStatus); }
};

// The stages in progress, and those that were ever cleared.
struct FldStgMngData {
    static constexpr std::string_view kKey = "SaveData.FldStgMngData";

    int _ScnPlayStgID = 0;    // eStageID of the story's stage; -1 for none
    int _SelPlayStgID = 0;    // of the one chosen on the clock
    int _ClearedStgFlag = 0;  // bit 1 << eStageID

    void StartUp() {
        _ScnPlayStgID = -1;
        _SelPlayStgID = -1;
        _ClearedStgFlag = 0;
    }
    void LoadProc() {
        for (int* stage : {&_ScnPlayStgID, &_SelPlayStgID}) {
            if (*stage <= static_cast<int>(eStageID::None) || engine::NameOf(static_cast<eStageID>(*stage)).empty()) {
                *stage = -1;
            }
        }
    }
    void Fields(engine::FieldVisitor& visit) {
        visit("_ScnPlayStgID", _ScnPlayStgID);
        visit("_SelPlayStgID", _SelPlayStgID);
        visit("_ClearedStgFlag", _ClearedStgFlag);
    }
};

}  // namespace SaveData
