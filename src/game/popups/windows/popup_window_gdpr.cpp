#include "game/popups/windows/popup_window_gdpr.h"

#include <algorithm>
#include <charconv>
#include <string>
#include <utility>
#include <vector>

#include "engine/ui/controls.h"
#include "game/system/texts/localization_manager.h"

namespace Popup {

using engine::Bind;

namespace {

using enum PopupWindow::StringCode;
using enum PopupWindowGDPR::eCOUNTRY_LIST;

struct Country {
    PopupWindowGDPR::eCOUNTRY_LIST id;
    PopupWindow::StringCode name;
};

// In the order of the list.
constexpr Country kCountries[] = {
    {ETC, AgreeCountryETC},
    {USA, AgreeCountryUSA},
    {BRAZIL, AgreeCountryBRAZIL},
    {BELGIUM, AgreeCountryBELGIUM},
    {DENMARK, AgreeCountryDENMARK},
    {ESTONIA, AgreeCountryESTONIA},
    {FINLAND, AgreeCountryFINLAND},
    {IRELAND, AgreeCountryIRELAND},
    {LATVIA, AgreeCountryLATVIA},
    {POLAND, AgreeCountryPOLAND},
    {PORTUAL, AgreeCountryPORTUAL},
    {SPAIN, AgreeCountrySPAIN},
    {SWEDEN, AgreeCountrySWEDEN},
    {UK, AgreeCountryUK},
    {ICELAND, AgreeCountryICELAND},
    {NORWAY, AgreeCountryNORWAY},
    {AUSTRIA, AgreeCountryAUSTRIA},
    {BULGARIA, AgreeCountryBULGARIA},
    {CYPRUS, AgreeCountryCYPRUS},
    {ITALY, AgreeCountryITALY},
    {CZECH, AgreeCountryCZECH},
    {GREECE, AgreeCountryGREECE},
    {SLOVENIA, AgreeCountrySLOVENIA},
    {CROATIA, AgreeCountryCROATIA},
    {GERMANY, AgreeCountryGERMANY},
    {HUNGARY, AgreeCountryHUNGARY},
    {LITHUANIA, AgreeCountryLITHUANIA},
    {FRANCE, AgreeCountryFRANCE},
    {LUXEMBOURG, AgreeCountryLUXEMBOURG},
    {NETHERLANDS, AgreeCountryNETHERLANDS},
    {MALTA, AgreeCountryMALTA},
    {ROMANIA, AgreeCountryROMANIA},
    {SLOVAKIA, AgreeCountrySLOVAKIA},
    {LIECHTENSTEIN, AgreeCountryLIECHTENSTEIN},
    {SWITZERLAND, AgreeCountrySWITZERLAND},
};

bool NeedsAge(PopupWindowGDPR::eCOUNTRY_LIST country) {
    return std::ranges::find(kvatMiddle::AgreementManager::NotNeedAgeCountryList, country) ==
           kvatMiddle::AgreementManager::NotNeedAgeCountryList.end();
}

}  // namespace

void PopupWindowGDPR::Initialize(engine::SceneObject* object, eKIND kind, Templates addTemplates) {
    PopupWindow::Initialize(object, kind, addTemplates);
    SetButton("prf_10_00_pup_btn_ora", Bind(this, &PopupWindowGDPR::OnClick), CommonOK);

    std::vector<std::string> names;
    for (const Country& country : kCountries) {
        names.push_back(Localization::LocalizationManager::GetString(country.name));
    }
    m_InputObj = FindPart("prf_10_00_pup_inputfield");
    m_Dropdown = object->GetInTree<engine::ui::Dropdown>();
    m_Dropdown->SetOptions(std::move(names));
    m_Dropdown->SetIndex(0);
    m_Dropdown->changed.Add(Bind(this, &PopupWindowGDPR::DropdownValueChanged));
    DropdownValueChanged(0);
}

void PopupWindowGDPR::DropdownValueChanged(int index) {
    const bool needs_age = NeedsAge(kCountries[index].id);
    SetText("prf_10_00_pup_text", needs_age ? AgreeGDPRAgeCountryMsg : AgreeGDPRCountryMsg);
    if (m_InputObj) {
        m_InputObj->SetActive(needs_age);
    }
}

void PopupWindowGDPR::OnClick() {
    PlaySE_OK();
    auto& result = static_cast<ResultDataGDPR&>(*GetResultData());
    result.m_eCountry = kCountries[m_Dropdown->Index()].id;
    if (const auto* input = m_InputObj ? m_InputObj->GetInTree<engine::ui::InputField>() : nullptr) {
        const std::string& typed = input->Value();
        unsigned age = 0;
        const auto [end, error] = std::from_chars(typed.data(), typed.data() + typed.size(), age);
        if (error == std::errc() && end == typed.data() + typed.size() && std::in_range<int>(age)) {
            result.m_Age = static_cast<int>(age);
        }
    }
    Answer(eRESULT::OK);
}

}  // namespace Popup
