#pragma once

#include <string>
#include <string_view>

#include "engine/base/task.h"
#include "enums/Localization.LocalizationDefine.StringCode.h"

namespace engine::ui {
class Text;
class TextMesh;
}  // namespace engine::ui

// The game's texts in the player's language. They lie in data/texts, one file a language; what a language lacks is
// shown in English.
namespace Localization::LocalizationManager {

using LocalizationDefine::StringCode;

// Chooses the language by the device's, once for the whole run.
engine::Task<> SetupAsync();

std::string GetString(std::string_view key);  // "nodata_" and the key for what there is no text for
std::string GetString(StringCode code);

// The text follows the key from now on, until the binding is removed.
void SetLocalizeText(engine::ui::Text* text, StringCode code);
void SetLocalizeText(engine::ui::TextMesh* text, StringCode code);
void RemoveLocalizeText(engine::ui::Text* text);

}  // namespace Localization::LocalizationManager
