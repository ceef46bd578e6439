/*
 * Looks up the text for a key and copies it into the label or mesh on the same object. SetKey,
 * creation and each change of locale all end in Write.
 */
#include "engine/ui/localized_text.h"

#include "engine/device/texts.h"
#include "engine/scene/scene_object.h"
#include "engine/ui/text.h"
#include "engine/ui/text_mesh.h"

namespace engine::ui {

void LocalizedText::SetKey(std::string key) {
    key_ = std::move(key);
    Write();
}

void LocalizedText::OnCreated() {
    texts::OnLocaleChanged().Add(Bind(this, &LocalizedText::Write));
    Write();
}

void LocalizedText::OnDestroyed() {
    // Must bind the same method as OnCreated, to name the listener added there.
    texts::OnLocaleChanged().Remove(Bind(this, &LocalizedText::Write));
}

void LocalizedText::Write() {
    // Without a key the existing text stays. An unknown key is shown itself.
    if (key_.empty()) {
        return;
    }
    const std::string text = texts::Find(key_).value_or(key_);
    if (auto* label = object().Get<Text>()) {
        label->text = text;
    }
    if (auto* mesh = object().Get<TextMesh>()) {
        mesh->text = text;
    }
}

void LocalizedText::Fields(FieldVisitor& visit) {
    visit("key", key_);
}

}  // namespace engine::ui
