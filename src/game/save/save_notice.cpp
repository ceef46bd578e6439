#include "game/save/save_notice.h"

#include <utility>

#include "engine/base/run_static.h"
#include "engine/run/clock.h"
#include "engine/scene/scene_object.h"
#include "engine/ui/create.h"
#include "game/system/texts/localization_manager.h"

namespace {

constexpr float kSeconds = 15.0f;
constexpr int kInFrontOfAll = 20001;  // of fades, too

engine::RunStatic<bool> s_was_shown;

class SaveNotice final : public engine::Component {
public:
    void OnFrame() override {
        seconds_left_ -= engine::clock::FrameTime();
        if (seconds_left_ <= 0.0f) {
            DestroyLater(&object());
        }
    }

private:
    float seconds_left_ = kSeconds;
};

}  // namespace

void ShowSaveNotice() {
    if (std::exchange(*s_was_shown, true)) {
        return;
    }
    auto* notice = engine::SceneObject::Create("SaveNotice");
    notice->Add<SaveNotice>();
    engine::ui::MakeCanvas(*notice, kInFrontOfAll);
    engine::ui::Image* strip =
        engine::ui::CreateImage("strip", notice, {0.0f, 256.0f}, {980.0f, 44.0f}, {0.45f, 0.1f, 0.12f});
    strip->takes_pointer = false;
    engine::ui::Text* text = engine::ui::CreateText("text", notice, {0.0f, 256.0f}, {950.0f, 40.0f}, "", 22.0f);
    text->color = engine::Color::kWhite;
    text->best_fit = true;
    text->takes_pointer = false;
    Localization::LocalizationManager::SetLocalizeText(text, Localization::LocalizationDefine::StringCode::SaveFailed);
}
