#pragma once

#include "engine/scene/component.h"

namespace engine::ui {
class Text;
}

// Tells the player, in his language, what is wrong with his save: a strip over everything. That nothing can be stored
// stands there for as long as it is so; where a damaged one was put aside, for a minute. Nothing waits for it.
class SaveNotice final : public engine::Component {
public:
    static void Create();  // once the texts are there

    void OnFrame() override;

private:
    std::string Message();

    engine::Ref<engine::SceneObject> strip_;
    engine::Ref<engine::ui::Text> text_;
    float seconds_for_kept_files_ = 0.0f;  // that have passed
};
