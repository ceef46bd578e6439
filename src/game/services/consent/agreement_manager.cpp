/*
 * Keeps the player's agreements in the save data and passes them on to the ads. The questions read
 * the saved record directly, so an answer counts from the moment it is given. Each change goes
 * through ChangeAndSave, and none of them sets an agreement back to false.
 */
#include "game/services/consent/agreement_manager.h"

#include "engine/device/device.h"
#include "game/save/save_data_manager.h"
#include "game/save/system_sections.h"
#include "game/system/web_pages.h"
#include "middle/ads/ads_manager.h"

namespace Agreement::AgreementManager {

namespace SaveDataManager = SaveData::SaveDataManager;

namespace {

// Changes a copy of the whole record and writes it back, so the fields that `change` leaves alone
// keep their values.
template <class Change>
void ChangeAndSave(Change change) {
    SaveData::AgreementData data = SaveDataManager::GetAgreementData();
    change(data);
    SaveDataManager::SetAgreementData(data);
    SaveDataManager::Save();
}

}  // namespace

bool IsAgreeTermsOfUse() {
    return SaveDataManager::GetAgreementData().IsAgreeTerms;
}

void AgreeTermsOfUse() {
    ChangeAndSave([](SaveData::AgreementData& data) { data.IsAgreeTerms = true; });
}

void GoTermsOfUsePage() {
    engine::device::OpenAddress(WebPages::kTermsOfUse);
}

bool IsAgreeGDPR() {
    return SaveDataManager::GetAgreementData().IsAgreeGDPR;
}

void AgreeGDPR() {
    ChangeAndSave([](SaveData::AgreementData& data) { data.IsAgreeGDPR = true; });
}

void AgreeCookie() {
    ChangeAndSave([](SaveData::AgreementData& data) { data.IsAgreeCookie = true; });
}

void SetCountryAndAge(eCOUNTRY_LIST country, int age) {
    ChangeAndSave([&](SaveData::AgreementData& data) {
        // InputCountryCode keeps what the player chose, while CountryCode is what the ads get. For
        // ETC the first stays ETC and the second becomes OVER16, with age 16 whatever was entered.
        data.InputCountryCode = data.CountryCode = country;
        data.Age = age;
        data.IsInputCountry = true;
        if (country == eCOUNTRY_LIST::ETC) {
            data.CountryCode = eCOUNTRY_LIST::OVER16;
            data.Age = 16;
            data.IsAgreeGDPR = true;
        }
    });
}

void SetPersonalSettingToAds() {
    const SaveData::AgreementData data = SaveDataManager::GetAgreementData();
    kvatMiddle::Ads::AdsManager::SetPersonalSetting(data.IsAgreeGDPR, data.CountryCode, data.Age);
}

}  // namespace Agreement::AgreementManager
