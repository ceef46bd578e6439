#pragma once

#include "middle/agreement_manager.h"

// What the player has agreed to. Every answer is saved at once.
namespace Agreement::AgreementManager {

using kvatMiddle::AgreementManager::eCOUNTRY_LIST;

bool IsAgreeTermsOfUse();
void AgreeTermsOfUse();
void GoTermsOfUsePage();  // in the browser

// Personal data may be used, for ads that fit the player for instance.
bool IsAgreeGDPR();
void AgreeGDPR();
void AgreeCookie();  // for who doesn't want that

// Players from countries that aren't listed agree to the use of their data by choosing that.
void SetCountryAndAge(eCOUNTRY_LIST country, int age);

void SetPersonalSettingToAds();

}  // namespace Agreement::AgreementManager
