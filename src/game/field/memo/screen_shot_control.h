#pragma once

#include "engine/base/callback.h"
#include "engine/base/task.h"
#include "engine/scene/component.h"

namespace engine {
class SpriteRenderer;
namespace ui {
class Image;
}
}  // namespace engine

namespace FldStg::Common::Memo {

// The memo's camera: copies what the screen shows into a sprite, with a white flash.
class ScreenShotControl final : public engine::Component {
public:
    void OnCreated() override;

    // The picture is taken at the end of this frame; `finishAct` is called when the flash has faded.
    void ScreenShot(engine::SpriteRenderer* output, engine::Callback<void()> finishAct, int fadeFrame);

private:
    engine::Task<> Capture(engine::Ref<engine::SpriteRenderer> output, engine::Callback<void()> finishAct,
                           int fadeFrame);

    engine::Ref<engine::ui::Image> m_image;  // the flash
};

}  // namespace FldStg::Common::Memo
