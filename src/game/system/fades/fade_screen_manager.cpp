#include "game/system/fades/fade_screen_manager.h"

#include "catalogue/dev_template.h"
#include "catalogue/rsrc_template.h"
#include "engine/base/run_static.h"
#include "engine/device/device.h"
#include "engine/picture/camera.h"
#include "game/system/design_screen.h"
#include "game/system/input/game_input_manager.h"
#include "middle/resource/resource_manager.h"

namespace SystemFade {

using engine::SceneObject;
using engine::device::LoadingPriority;
using Game::Common::InputCheckData;
using kvatMiddle::ResourceManager::GetLoadedResource;
using kvatMiddle::ResourceManager::ReqLoadResourceAsync;
using kvatMiddle::ResourceManager::UnloadResource;
namespace GameInputManager = Game::Common::GameInputManager;
namespace ui = engine::ui;

namespace {

constexpr auto kLoadingScene = kvatRsrc::RsrcTemplate::eID::prf101330load;
constexpr auto kLoadingCamera = kvatRsrc::DevTemplate::eID::prfLoadingCamera;
constexpr int kInFrontOfAll = 20000;

engine::RunStatic<engine::Owned<FadeScreenManager>> s_instance;

template <class Element>
Element* AddElement(const char* name, SceneObject* canvas) {
    SceneObject* object = SceneObject::Create(name, canvas, engine::Keep::Local);
    ui::RectOf(*object).SetSizeDelta(DesignScreen::kSize);
    auto* element = object->Add<Element>();
    element->color = engine::Color::kClear;
    return element;
}

}  // namespace

FadeScreenManager& FadeScreenManager::GetInstance() {
    if (!*s_instance) {
        *s_instance = engine::Make<FadeScreenManager>();
    }
    return **s_instance;
}

engine::Task<> FadeScreenManager::SetupAsync() {
    co_await ReqLoadResourceAsync(kLoadingScene);
    co_await ReqLoadResourceAsync(kLoadingCamera);
    Setup();
}

void FadeScreenManager::Setup() {
    BuildCanvas();
    InitParam();
}

void FadeScreenManager::CleanUp() {
    End();  // nobody else would give the touches back
    engine::DestroyNow(root_.get());
    UnloadResource(kLoadingScene);
    UnloadResource(kLoadingCamera);
    s_instance->Reset();
}

void FadeScreenManager::BuildCanvas() {
    root_ = SceneObject::Create("FadeRoot");
    SceneObject* canvas = SceneObject::Create("Canvas_FadeScreen", root_.get());
    canvas->Add<ui::CanvasScaler>()->reference = DesignScreen::kSize;
    fade_canvas_ = canvas->Add<ui::Canvas>();
    fade_canvas_->SetSortingOrder(kInFrontOfAll);
    fade_canvas_->SetEnabled(false);
    fade_panel_ = AddElement<ui::Image>("fade_image", canvas);
    fade_movie_ = AddElement<ui::RawImage>("fade_movie", canvas);
    fade_obj3d_ = AddElement<ui::RawImage>("fade_obj3d", canvas);
    fade_obj3d_->object().SetActive(false);

    fade_render_texture_ = std::make_shared<engine::RenderTexture>(
        "fade_obj3d", static_cast<int>(DesignScreen::kSize.x), static_cast<int>(DesignScreen::kSize.y));
    fade_obj3d_->texture = fade_render_texture_;
    fade_obj_loading_ = engine::Instantiate(GetLoadedResource(kLoadingScene), root_.get());
    if (fade_obj_loading_) {
        const SceneObject* eye = engine::Instantiate(GetLoadedResource(kLoadingCamera), fade_obj_loading_.get());
        if (auto* camera = eye != nullptr ? eye->GetInTree<engine::Camera>() : nullptr) {
            camera->target = fade_render_texture_;
        }
        fade_obj_loading_->SetActive(false);
    }
}

void FadeScreenManager::InitParam() {
    value_ = FadeValue();
    SetFadeColor(eFadeColor::Black);
}

void FadeScreenManager::Kick(const FadeScreenBase* kicker, eFadeStatus status) {
    has_kicker_ = kicker != nullptr;
    value_.status = status;
    if (fade_canvas_) {
        fade_canvas_->SetEnabled(true);
    }
}

void FadeScreenManager::KickFadeOut(const FadeScreenBase* kicker) {
    Kick(kicker, eFadeStatus::FadeOutRUN);
    if (FadeType() == eFadeType::Obj3D) {
        ShowLoadingScene(true);
    }
    if (!input_mask_) {
        input_mask_ = GameInputManager::RegistInputData(InputCheckData::ePRIORITY::FADE_SCREEN);
    }
}

void FadeScreenManager::KickFadeIn(const FadeScreenBase* kicker) {
    const bool was_covered = value_.status == eFadeStatus::FadeOutHOLD;
    Kick(kicker, eFadeStatus::FadeInRUN);
    if (was_covered) {
        Report(eFadeEvent::FadeInST);
    }
}

void FadeScreenManager::ReadyFadeIn(const FadeScreenBase* kicker) {
    Kick(kicker, eFadeStatus::FadeOutHOLD);
}

void FadeScreenManager::FadeUpdate() {
    send_event_ = eFadeEvent::None;
    const eFadeStatus status = value_.status;
    value_.Step();
    if (status == eFadeStatus::FadeOutEND) {
        Report(eFadeEvent::FadeOutEND);
        if (FadeType() == eFadeType::Obj3D) {
            engine::device::Data().loading_priority = LoadingPriority::High;
        }
    } else if (status == eFadeStatus::FadeInRUN && FadeType() == eFadeType::Obj3D) {
        engine::device::Data().loading_priority = LoadingPriority::BelowNormal;
    } else if (status == eFadeStatus::FadeInEND) {
        End();
        Report(eFadeEvent::FadeInEND);  // whoever hears of it may begin the next fade
    }
    ViewUpdate();
}

void FadeScreenManager::Report(eFadeEvent event) {
    if (has_kicker_) {
        send_event_ = event;
    } else {
        callback_event_.Raise(event);
    }
}

void FadeScreenManager::End() {
    if (fade_canvas_) {
        fade_canvas_->SetEnabled(false);
    }
    ShowLoadingScene(false);
    if (fade_render_texture_) {
        fade_render_texture_->Release();
    }
    GameInputManager::RemoveInputData(input_mask_.get());
}

void FadeScreenManager::ShowLoadingScene(bool is_shown) {
    if (fade_obj3d_) {
        fade_obj3d_->object().SetActive(is_shown);
    }
    if (fade_obj_loading_) {
        fade_obj_loading_->SetActive(is_shown);
    }
}

void FadeScreenManager::MoviePlayCallBack(kvatMiddle::MoviePlayer* player, kvatMiddle::MoviePlayer::Event ev) {
    if (ev == kvatMiddle::MoviePlayer::Event::Prepared && fade_movie_) {
        fade_movie_->texture = player->GetTexture();
    }
}

// Pictures keep their own colours; only the plain panel takes the fade's. What an earlier kick has left on the others
// goes: a page may go dark by itself, then ask for the loading picture.
void FadeScreenManager::ViewUpdate() {
    const auto show = [this](eFadeType type, const engine::Ref<ui::Graphic>& element, const engine::Color& color) {
        if (element) {
            element->color = {color.r, color.g, color.b, FadeType() == type ? value_.Alpha() : 0.0f};
        }
    };
    show(eFadeType::Solid, fade_panel_, FadeColor());
    show(eFadeType::Movie, fade_movie_, engine::Color::kWhite);
    show(eFadeType::Obj3D, fade_obj3d_, engine::Color::kWhite);
}

}  // namespace SystemFade
