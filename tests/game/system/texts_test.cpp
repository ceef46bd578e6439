/*
 * Checks text lookup by code and by name, and the tie between a label and its key. Both tests
 * start with SetUpIn, because the expected words are the English ones.
 */
#include "game/system/texts/localization_manager.h"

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
    void SetUpIn(Language language) {
        engine::device::Data().language = language;
        // Runs after the language is set, as the locale is chosen from it, and gets two frames to
        // finish.
        Start(LocalizationManager::SetupAsync());
        Step(2);
    }
};

}  // namespace

TEST_F(TextsTest, UnknownKeysAreShownAsSuch) {
    SetUpIn(Language::English);
    EXPECT_EQ(LocalizationManager::GetString(StringCode::CommonOK), "OK");
    EXPECT_EQ(LocalizationManager::GetString("CommonOK"), "OK");
    // Names are matched with their case, and an unknown one comes back behind a prefix instead of
    // as an empty text.
    EXPECT_EQ(LocalizationManager::GetString("commonok"), "nodata_commonok");
}

TEST_F(TextsTest, ATextFollowsItsKeyUntilItIsLetGo) {
    SetUpIn(Language::English);
    auto* label = engine::SceneObject::Create("label")->Add<engine::ui::Text>();
    LocalizationManager::SetLocalizeText(label, StringCode::CommonOK);
    LocalizationManager::SetLocalizeText(label, StringCode::CommonNo);
    EXPECT_EQ(label->text, "No");

    LocalizationManager::RemoveLocalizeText(label);
    label->text = "12";
    engine::texts::SelectLocale("ja");
    EXPECT_EQ(label->text, "12");
}
