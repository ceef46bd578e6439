#pragma once

#include <array>

#include "catalogue/ids.h"
#include "engine/base/task.h"
#include "game/system/fades/fade_control.h"
#include "game/system/input/input_check_data.h"

namespace engine {
class Animator;
class SceneObject;
}  // namespace engine

namespace Zoom {

// One of the three buttons on the window's frame. Without an object that has a picture it is never shown.
class ButtonObject {
public:
    enum class eStatus { NONE, ENALBE, DISALBE };  // hidden, shown, shown but greyed

    struct Look {
        const char* name;
        kvatRsrc::RsrcSprite::eID idle;
        kvatRsrc::RsrcSprite::eID pressed;
        kvatRsrc::RsrcWav::eID sound{-1};
    };

    void Setup(const engine::SceneObject& window, const Look& look);
    void Watch();
    void StopWatching();

    void SetStatus(eStatus status);
    void Show(bool is_active, bool is_enabled);
    void Grey();  // a hidden one stays hidden

    void InputCheck();
    bool IsReacted() const { return reactedBtn; }  // released on it in this frame
    void Forget() { reactedBtn = false; }          // when the frame is over

    engine::SceneObject* object() const { return objBtn.get(); }

private:
    Look look_{};
    eStatus status_ = eStatus::NONE;
    bool reactedBtn = false;
    engine::Ref<engine::SceneObject> objBtn;
    engine::Ref<engine::SpriteRenderer> renderer;
    engine::Ref<Game::Common::InputCheckData> inputCheckData;
};

// The clear mark or the miss mark. A window without it only waits, and plays the sound.
class SequenceObject {
public:
    void Setup(engine::SceneObject* object, kvatRsrc::RsrcWav::eID sound);

    void KickAnimation(float least_seconds);
    void Prolong(float seconds) { waitEndTimer += seconds; }
    bool IsEndAnimation();  // counts the frame: ask once in each
    void Hide() { Show(false); }

private:
    void Show(bool is_shown);

    engine::Ref<engine::SceneObject> objAnim;
    engine::Ref<engine::Animator> animator;
    kvatRsrc::RsrcWav::eID seID{-1};
    float waitEndTimer = 0.0f;
};

// What is seen and touched of the zoom window itself: its frame, buttons and marks, and the cover that fades over it.
class WindowView final : public engine::Tracked {
public:
    static engine::Task<> LoadAsync();
    explicit WindowView(int layer);

    engine::SceneObject& Base() const { return *objBase; }
    void Open();  // shown, and watching for touches
    void Close();

    bool IsPressedInside() const;
    bool IsReleasedInside() const;
    bool IsReleasedOutside() const;

    void HideButtons();
    void GreyButtons();
    void CheckButtons();
    void ForgetReactions();

    void ShowWayOut(bool is_open);  // the cross beside the window: grey while a tap there does nothing

    void Cover();  // begins to fade out
    void RemoveCover();

    ButtonObject btnReset;
    ButtonObject btnOk;
    ButtonObject btnReturn;
    SequenceObject seqSuccess;
    SequenceObject seqFailure;
    SystemFade::FadeControl myFadeCtrl;

private:
    std::array<ButtonObject*, 3> Buttons() { return {&btnReset, &btnOk, &btnReturn}; }
    void MakeCover();

    engine::Ref<engine::SceneObject> objBase;
    engine::Ref<engine::SceneObject> objFade;
    engine::Ref<engine::SpriteRenderer> wayOut;
    engine::Ref<engine::Collider2D> baseCollider;
    engine::Ref<Game::Common::InputCheckData> _inputCheckWndIn;
    engine::Ref<Game::Common::InputCheckData> _inputCheckWndOut;
};

}  // namespace Zoom
