/*
 * Takes a picture of the screen and hides the moment behind a flash. ScreenShot starts Capture as
 * a task, which waits for the end of the frame, hands the sprite to the output, fades the white
 * image out and then calls back.
 */
#include "game/field/memo/screen_shot_control.h"

#include "engine/picture/picture.h"
#include "engine/picture/sprite_renderer.h"
#include "engine/run/wait.h"
#include "engine/ui/create.h"
#include "game/field/memo/memo_drawing.h"

namespace FldStg::Common::Memo {

namespace {

using namespace engine;

constexpr Pixel kSnapshotSize{732, 426};
constexpr Vector2 kFlashSize{4096.0f, 4096.0f};  // covers a screen of any shape
constexpr int kFlashOrder = 2;                   // over the drawing

// Cuts to the design screen first, so that margins around it don't get into the picture, and then
// resizes to the fixed size.
SpritePtr TakeSnapshot() {
    const Letterbox box = Letterbox::OfScreen();
    const Image screen = picture::Cut(picture::TakePicture(), box.offset.x, box.offset.y, box.size.x, box.size.y);
    auto texture = std::make_shared<Texture>("snapshot", kSnapshotSize.x, kSnapshotSize.y);
    texture->SetPixels(picture::Resize(screen, kSnapshotSize.x, kSnapshotSize.y));
    texture->Apply();
    return std::make_shared<Sprite>("snapshot", std::move(texture), Rect{0.0f, 0.0f, kSnapshotSize.x, kSnapshotSize.y});
}

}  // namespace

void ScreenShotControl::OnCreated() {
    ui::MakeCanvas(object(), kFlashOrder);
    m_image = ui::CreateImage("Image", &object(), {}, kFlashSize, {1.0f, 1.0f, 1.0f, 0.0f});
    // The image stays in front even when it is transparent, and would otherwise take the touches
    // meant for what lies below.
    m_image->takes_pointer = false;
}

void ScreenShotControl::ScreenShot(SpriteRenderer* output, Callback<void()> finishAct, int fadeFrame) {
    Start(Capture(output, std::move(finishAct), fadeFrame));
}

Task<> ScreenShotControl::Capture(Ref<SpriteRenderer> output, Callback<void()> finishAct, int fadeFrame) {
    co_await EndOfFrame();
    output->sprite = TakeSnapshot();
    output->object().transform().SetLocalScale({1.0f, 1.0f, 1.0f});
    // Begins after the picture is taken, so the flash isn't in it. A fadeFrame of 20 takes 0.05
    // off each frame.
    for (m_image->color.a = 1.0f; m_image->color.a > 0.0f; m_image->color.a -= 1.0f / static_cast<float>(fadeFrame)) {
        co_await NextFrame();
    }
    // The last subtraction can end a little below zero.
    m_image->color.a = 0.0f;
    finishAct();
}

}  // namespace FldStg::Common::Memo
