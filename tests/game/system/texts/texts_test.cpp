/*
 * Checks how localized texts are looked up, shown on a label and chosen by the device language.
 * Each test goes through SetUpIn, which sets the language and runs the setup before any text is
 * asked for. The last test repeats that cycle for each language in its table.
 */
#include "game/system/texts/localization_manager.h"

#include <set>

#include "engine/device/device.h"
#include "engine/device/texts.h"
#include "engine/scene/scene_object.h"
#include "engine/ui/text.h"
#include "tests/support/run_test.h"

using engine::device::Language;
using Localization::LocalizationDefine::StringCode;
namespace LocalizationManager = Localization::LocalizationManager;

namespace {

class TextsTest : public engine::RunTest {
protected:
    // The language has to be written before the setup starts, since the setup picks the locale
    // from it; the two frames let the asynchronous part finish.
    void SetUpIn(Language language) {
        engine::device::Data().language = language;
        Start(LocalizationManager::SetupAsync());
        Step(2);
    }
};

}  // namespace

TEST_F(TextsTest, UnknownKeysAreShownAsSuch) {
    SetUpIn(Language::English);
    EXPECT_EQ(LocalizationManager::GetString(StringCode::CommonOK), "OK");
    EXPECT_EQ(LocalizationManager::GetString("CommonOK"), "OK");
    EXPECT_EQ(LocalizationManager::GetString("commonok"), "nodata_commonok");
}

TEST_F(TextsTest, ATextFollowsItsKeyUntilItIsLetGo) {
    SetUpIn(Language::English);
    auto* label = engine::SceneObject::Create("label")->Add<engine::ui::Text>();
    LocalizationManager::SetLocalizeText(label, StringCode::CommonOK);
    // The second key replaces the first on the same label, so the later text is the one to show.
    LocalizationManager::SetLocalizeText(label, StringCode::CommonNo);
    EXPECT_EQ(label->text, "No");

    LocalizationManager::RemoveLocalizeText(label);
    label->text = "12";
    // A label still tied to a key would take the Japanese text here; this one must keep what was
    // written by hand.
    engine::texts::SelectLocale("ja");
    EXPECT_EQ(label->text, "12");
}

// The consent page tells countries by what they are called.
TEST_F(TextsTest, NineLanguagesNameEachCountryDifferently) {
    // Eleven values lead to nine locales: Chinese shares zh-Hans with ChineseSimplified, and Other
    // falls back to en.
    const struct {
        Language language;
        std::string_view locale;
    } kTable[] = {
        {Language::Japanese, "ja"},
        {Language::Portuguese, "pt"},
        {Language::Russian, "ru"},
        {Language::Korean, "ko"},
        {Language::Indonesian, "id"},
        {Language::Spanish, "es"},
        {Language::Chinese, "zh-Hans"},
        {Language::ChineseSimplified, "zh-Hans"},
        {Language::ChineseTraditional, "zh-Hant"},
        {Language::English, "en"},
        {Language::Other, "en"},
    };
    for (const auto& [language, locale] : kTable) {
        SetUpIn(language);
        EXPECT_EQ(engine::texts::SelectedLocale(), locale);
        // A set drops equal names, so two countries with one name would leave 34 here instead of
        // 35.
        std::set<std::string> countries;
        for (const engine::EnumName& key : engine::TypeOf<StringCode>().names) {
            if (key.name.starts_with("AgreeCountry")) {
                countries.insert(LocalizationManager::GetString(key.name));
            }
        }
        EXPECT_EQ(countries.size(), 35u) << locale;
    }
}
