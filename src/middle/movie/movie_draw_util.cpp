/*
 * Puts videos on a canvas of their own by wrapping MovieManager. Initialize() must run first,
 * because each ReqPlay() hangs a new image under s_canvas. The image stays hidden until the
 * Prepared event brings its texture, and every event is passed on to the caller's callback.
 */
#include "middle/movie/movie_draw_util.h"

#include <utility>

#include "engine/base/run_static.h"
#include "engine/ui/canvas.h"
#include "engine/ui/graphic.h"

namespace kvatMiddle::MovieDrawUtil {

namespace ui = engine::ui;

namespace {

engine::RunStatic<engine::Ref<ui::Canvas>> s_canvas;

}  // namespace

void Initialize(engine::SceneObject* parentObj) {
    *s_canvas = engine::SceneObject::Create("MovieManageCanvas", parentObj)->Add<ui::Canvas>();
}

void ReqPlay(const MovieClip& movie, engine::Vector2 pos, MovieManager::CBEvent cbEvent,
             MovieManager::LoopType loopType) {
    engine::SceneObject* object = engine::SceneObject::Create("movie", &(*s_canvas)->object(), engine::Keep::Local);
    object->SetActive(false);
    auto* image = object->Add<ui::RawImage>();
    ui::LayoutRect& rect = image->rect();
    rect.SetAnchors({0.0f, 1.0f}, {0.0f, 1.0f});
    rect.SetPivot({0.0f, 1.0f});
    // Canvas y grows upwards, so a pos of (10, 20) becomes (10, -20) from the upper left anchor.
    rect.SetPosition({pos.x, -pos.y});

    const auto on_event = [shown = engine::Ref<ui::RawImage>(image), cbEvent = std::move(cbEvent)](
                              MoviePlayer* player, MoviePlayer::Event ev) {
        // The image may be gone by now, hence the test of shown. player can be null with
        // ErrorReceived, so only this branch uses it.
        if (ev == MoviePlayer::Event::Prepared && shown) {
            shown->object().SetActive(true);
            shown->texture = player->GetTexture();
            shown->SetNativeSize();
        }
        cbEvent(player, ev);
    };
    MovieManager::ReqPlay(movie, on_event, loopType);
}

}  // namespace kvatMiddle::MovieDrawUtil
