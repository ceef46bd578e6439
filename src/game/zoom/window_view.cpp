#include "game/zoom/window_view.h"

#include <algorithm>

#include "catalogue/rsrc_png.h"
#include "catalogue/rsrc_sprite.h"
#include "catalogue/rsrc_template.h"
#include "catalogue/rsrc_wav.h"
#include "engine/animation/animator.h"
#include "engine/physics2d/collider2d.h"
#include "engine/run/clock.h"
#include "game/system/input/game_input_manager.h"
#include "game/system/objects/hierarchy_object_manager.h"
#include "game/system/sound/sound_manager.h"
#include "middle/resource/resource_manager.h"

namespace Zoom {

namespace GameInputManager = Game::Common::GameInputManager;
namespace ResourceManager = kvatMiddle::ResourceManager;
using engine::SceneObject;
using GameInputManager::ePRIORITY;
using HierarchyObject::HierarchyObjectManager::CreateSceneObject;

namespace {

using Sprite = kvatRsrc::RsrcSprite::eID;
using Template = kvatRsrc::RsrcTemplate::eID;
using Wav = kvatRsrc::RsrcWav::eID;

constexpr ButtonObject::Look kReset{"prf_10_00_que_reset", Sprite::spr1000queresetoff, Sprite::spr1000quereseton};
constexpr ButtonObject::Look kOk{"prf_10_00_que_btn_ok", Sprite::spr1000quebtnokoff, Sprite::spr1000quebtnokon};
constexpr ButtonObject::Look kReturn{"prf_10_00_que_btn_back", Sprite::spr1000quebtnbackoff,
                                     Sprite::spr1000quebtnbackon, Wav::snd1000secomback};

constexpr engine::Color kGreyed{0.7f, 0.7f, 0.7f, 1.0f};
constexpr engine::Color kShut{0.5f, 0.5f, 0.5f, 0.4f};

}  // namespace

void ButtonObject::Setup(const SceneObject& window, const Look& look) {
    look_ = look;
    objBtn = window.FindBelow(look.name);
    if (objBtn) {
        renderer = objBtn->Get<engine::SpriteRenderer>();
        objBtn->GetOrAdd<engine::BoxCollider2D>();
        objBtn->SetActive(false);
    }
}

void ButtonObject::Watch() {
    if (objBtn) {
        inputCheckData =
            GameInputManager::RegistInputData2D(ePRIORITY::SCALE_WND, objBtn->Get<engine::Collider2D>(), false);
    }
}

void ButtonObject::StopWatching() {
    GameInputManager::RemoveInputData(inputCheckData.get());
}

void ButtonObject::SetStatus(eStatus status) {
    if (!renderer || status == status_) {
        return;
    }
    status_ = status;
    objBtn->SetActive(status != eStatus::NONE);
    renderer->color = status == eStatus::DISALBE ? kGreyed : engine::Color::kWhite;
    renderer->sprite = ResourceManager::GetLoadedResource(look_.idle);
}

void ButtonObject::Show(bool is_active, bool is_enabled) {
    SetStatus(!is_active ? eStatus::NONE : is_enabled ? eStatus::ENALBE : eStatus::DISALBE);
}

void ButtonObject::Grey() {
    Show(status_ != eStatus::NONE, false);
}

void ButtonObject::InputCheck() {
    if (status_ != eStatus::ENALBE) {
        return;
    }
    const bool is_pressed = GameInputManager::IsPress(inputCheckData.get());
    renderer->sprite = ResourceManager::GetLoadedResource(is_pressed ? look_.pressed : look_.idle);
    reactedBtn = GameInputManager::IsRelease(inputCheckData.get());
    if (reactedBtn && look_.sound != Wav::NONE) {
        SoundManager::PlaySE(look_.sound);
    }
}

void SequenceObject::Setup(SceneObject* object, Wav sound) {
    objAnim = object;
    animator = objAnim ? objAnim->Get<engine::Animator>() : nullptr;
    seID = sound;
    Show(false);
}

void SequenceObject::Show(bool is_shown) {
    if (objAnim) {
        objAnim->SetActive(is_shown);
    }
}

void SequenceObject::KickAnimation(float least_seconds) {
    Show(true);
    SoundManager::PlaySE(seID);
    waitEndTimer = least_seconds;
}

bool SequenceObject::IsEndAnimation() {
    waitEndTimer = std::max(0.0f, waitEndTimer - engine::clock::FrameTime());
    const bool has_played = !animator || animator->NormalizedTime() >= 1.0f;
    return has_played && waitEndTimer <= 0.0f;
}

engine::Task<> WindowView::LoadAsync() {
    using ResourceManager::ReqLoadResourceAsync;
    const engine::Task<kvatMiddle::LoadResponseParam> shared_with_others[] = {
        ReqLoadResourceAsync(kvatRsrc::RsrcPng::eID::spr1000com00),
        ReqLoadResourceAsync(Wav::snd1000sequetrue),
        ReqLoadResourceAsync(Wav::snd1000seusehourglass),
    };
    co_await ReqLoadResourceAsync(Template::prf1000quebase);
    co_await ReqLoadResourceAsync(Template::prf1000quebasemsk);
    co_await ReqLoadResourceAsync(Wav::snd1000sequecommiss);
    for (const auto& load : shared_with_others) {
        co_await load;
    }
}

WindowView::WindowView(int layer) : objBase(CreateSceneObject(Template::prf1000quebase, Page::PageID::None)) {
    baseCollider = objBase->Add<engine::BoxCollider2D>();
    btnReset.Setup(*objBase, kReset);
    btnOk.Setup(*objBase, kOk);
    btnReturn.Setup(*objBase, kReturn);
    seqSuccess.Setup(objBase->FindBelow("prf_10_00_que_eff_clear"), Wav::snd1000sequetrue);
    seqFailure.Setup(objBase->FindBelow("prf_10_00_que_eff_miss"), Wav::snd1000sequecommiss);
    if (const SceneObject* way_out = objBase->FindBelow("way_out")) {
        wayOut = way_out->Get<engine::SpriteRenderer>();
    }
    MakeCover();
    CreateSceneObject(Template::prf1000quebasemsk, Page::PageID::None, objBase.get());
    objBase->SetLayerInTree(layer);
    objBase->SetActive(false);
}

void WindowView::MakeCover() {
    objFade = SceneObject::Create("fade", objBase.get(), engine::Keep::Local);
    objFade->SetActive(false);
    engine::Vector3 place = objFade->transform().Position();
    place.z = (btnOk.object() != nullptr ? btnOk.object()->transform().Position().z : place.z) - 0.05f;
    objFade->transform().SetPosition(place);
    objFade->transform().SetLocalScale({15.0f, 15.0f, 1.0f});

    auto* cover = objFade->Add<engine::SpriteRenderer>();
    cover->sprite = ResourceManager::GetLoadedResource(Sprite::spr1000quebasemsk);
    cover->only_inside_masks = true;
    cover->color.a = 0.0f;
    myFadeCtrl.Setup(cover);
}

void WindowView::Open() {
    objBase->SetActive(true);
    _inputCheckWndIn = GameInputManager::RegistInputData2D(ePRIORITY::SCALE_WND_IN, baseCollider.get(), false);
    _inputCheckWndOut = GameInputManager::RegistInputData2D(ePRIORITY::SCALE_WND_OUT, baseCollider.get(), true);
    for (ButtonObject* button : Buttons()) {
        button->Watch();
    }
}

// Whatever a sequence has left goes, too: the window may be closed in the middle of one.
void WindowView::Close() {
    objBase->SetActive(false);
    GameInputManager::RemoveInputData(_inputCheckWndIn.get());
    GameInputManager::RemoveInputData(_inputCheckWndOut.get());
    for (ButtonObject* button : Buttons()) {
        button->StopWatching();
    }
    seqSuccess.Hide();
    seqFailure.Hide();
    RemoveCover();
}

bool WindowView::IsPressedInside() const {
    return GameInputManager::IsPress(_inputCheckWndIn.get());
}

bool WindowView::IsReleasedInside() const {
    return GameInputManager::IsRelease(_inputCheckWndIn.get());
}

bool WindowView::IsReleasedOutside() const {
    return GameInputManager::IsRelease(_inputCheckWndOut.get());
}

void WindowView::HideButtons() {
    for (ButtonObject* button : Buttons()) {
        button->SetStatus(ButtonObject::eStatus::NONE);
    }
}

void WindowView::GreyButtons() {
    for (ButtonObject* button : Buttons()) {
        button->Grey();
    }
}

void WindowView::ShowWayOut(bool is_open) {
    if (wayOut) {
        wayOut->color = is_open ? engine::Color::kWhite : kShut;
    }
}

void WindowView::CheckButtons() {
    for (ButtonObject* button : Buttons()) {
        button->InputCheck();
    }
}

void WindowView::ForgetReactions() {
    for (ButtonObject* button : Buttons()) {
        button->Forget();
    }
}

void WindowView::Cover() {
    objFade->SetActive(true);
    myFadeCtrl.KickFadeOut();
}

// The next fade begins from nothing, also where this one was cut short.
void WindowView::RemoveCover() {
    objFade->SetActive(false);
    objFade->Get<engine::SpriteRenderer>()->color.a = 0.0f;
    myFadeCtrl.InitParam();
}

}  // namespace Zoom
