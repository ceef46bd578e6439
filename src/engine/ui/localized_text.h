#pragma once

#include <string>

#include "engine/scene/component.h"

namespace engine::ui {

// Writes the text of a key into the Text or TextMesh beside it: when the key is set, and when the locale changes.
// After its removal the text is code's again.
class LocalizedText final : public Component {
public:
    const std::string& Key() const { return key_; }
    void SetKey(std::string key);

    void OnCreated() override;
    void OnDestroyed() override;
    void Fields(FieldVisitor& visit) override;

private:
    void Write();

    std::string key_;
};

}  // namespace engine::ui
