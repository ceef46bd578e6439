/*
 * Feeds the string tables to the engine's texts, selects the locale that fits the device's
 * language, and looks texts up by key. A StringCode serves as key through its name. Text
 * components are bound by a LocalizedText on their object, which is given the key. SetupAsync has
 * to finish before texts are looked up, since it is what adds the tables.
 */
#include "game/system/texts/localization_manager.h"

#include "catalogue/string_tables.h"
#include "engine/base/log.h"
#include "engine/device/device.h"
#include "engine/device/texts.h"
#include "engine/scene/scene_object.h"
#include "engine/ui/localized_text.h"
#include "engine/ui/text.h"
#include "engine/ui/text_mesh.h"

namespace Localization::LocalizationManager {

namespace {

std::string_view LocaleOf(engine::device::Language language) {
    using enum engine::device::Language;
    switch (language) {
        case Japanese:
            return "ja";
        case Portuguese:
            return "pt";
        case Russian:
            return "ru";
        case Korean:
            return "ko";
        case Indonesian:
            return "id";
        case ChineseTraditional:
            return "zh-Hant";
        case ChineseSimplified:
        // Chinese without a named script is taken as Simplified.
        case Chinese:
            return "zh-Hans";
        case Spanish:
            return "es";
        case English:
        case Other:
            break;
    }
    return "en";
}

void BindTo(engine::SceneObject& object, StringCode code) {
    const std::string key(engine::NameOf(code));
    if (!engine::texts::Find(key)) {
        // Reported, but bound all the same.
        engine::ReportError(key + " is to be read, and has no text in data/texts/en.txt");
    }
    // An object that is bound already keeps its LocalizedText and gets the new key.
    object.GetOrAdd<engine::ui::LocalizedText>()->SetKey(key);
}

}  // namespace

engine::Task<> SetupAsync() {
    for (const StringTable& table : kStringTables) {
        engine::texts::AddTable(table.locale, table.texts);
    }
    // The tables are added before this step, and the locale is selected once it has finished.
    co_await engine::texts::Initialise();
    engine::texts::SelectLocale(LocaleOf(engine::device::Data().language));
}

std::string GetString(std::string_view key) {
    return engine::texts::Find(key).value_or("nodata_" + std::string(key));
}

std::string GetString(StringCode code) {
    return GetString(engine::NameOf(code));
}

void SetLocalizeText(engine::ui::Text* text, StringCode code) {
    BindTo(text->object(), code);
}

void SetLocalizeText(engine::ui::TextMesh* text, StringCode code) {
    BindTo(text->object(), code);
}

void RemoveLocalizeText(engine::ui::Text* text) {
    engine::DestroyNow(text->object().Get<engine::ui::LocalizedText>());
}

}  // namespace Localization::LocalizationManager
