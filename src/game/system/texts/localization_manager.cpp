#include "game/system/texts/localization_manager.h"

#include "engine/device/texts.h"
#include "engine/scene/scene_object.h"
#include "engine/ui/localized_text.h"
#include "engine/ui/text.h"
#include "engine/ui/text_mesh.h"

namespace Localization::LocalizationManager {

namespace {

void BindTo(engine::SceneObject& object, StringCode code) {
    object.GetOrAdd<engine::ui::LocalizedText>()->SetKey(std::string(engine::NameOf(code)));
}

}  // namespace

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
