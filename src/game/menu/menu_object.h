#pragma once

#include <vector>

#include "engine/base/enum_key.h"
#include "engine/base/maths.h"
#include "engine/picture/sprite_renderer.h"
#include "engine/scene/scene_object.h"
#include "game/system/fades/fade_timer.h"
#include "game/system/input/input_check_data.h"
#include "game/system/number_font.h"

namespace engine {
class BoxCollider2D;
}

namespace Menu {

enum class ChangeDrawStatusType { Fade, Imm };

// Whether something of the menu bar is shown, and the ways between.
class DrawFade {
public:
    // Shown, but with its timer at the end or at the start: from there the first way out is over at once.
    DrawFade(float seconds, bool is_timer_full) : timer_(seconds, is_timer_full) {}

    void Show(ChangeDrawStatusType type);
    void Hide(ChangeDrawStatusType type);
    float Step();  // once a frame; answers the alpha
    bool IsIdle() const { return status_ == DrawStatus::Idle; }

private:
    enum class DrawStatus {
        Idle,  // shown
        FadeOut,
        FadeOutHold,  // hidden
        FadeIn,
    };

    DrawStatus status_ = DrawStatus::Idle;
    SystemFade::FadeTimer timer_;
};

// An element of the menu bar. It fades by itself, and never shows more than the whole bar does.
class MenuObject : public engine::Tracked {
public:
    explicit MenuObject(engine::SceneObject* object);

    virtual void Show(ChangeDrawStatusType type) { _fade.Show(type); }
    void Hide(ChangeDrawStatusType type) { _fade.Hide(type); }
    void SetRootAlpha(float alpha) { _rootAlpha = alpha; }
    void DrawUpdate();

    engine::SceneObject* Obj() const { return _obj.get(); }
    bool IsIdle() const { return _fade.IsIdle(); }

protected:
    bool IsFullyShown() const { return IsIdle() && _fadeAlpha == 1.0f; }
    const std::vector<engine::Ref<engine::SpriteRenderer>>& Renderers() const { return _SpriteRendrers; }

private:
    const engine::Ref<engine::SceneObject> _obj;
    std::vector<engine::Ref<engine::SpriteRenderer>> _SpriteRendrers;
    DrawFade _fade{0.2f, false};
    float _fadeAlpha = 1.0f;
    float _rootAlpha = 1.0f;
};

// One button. The branch and the lines that it hangs on fade with it, but stay white.
class MenuButtonController final : public MenuObject {
public:
    // `newIconName`: the mark below the object that tells of something new; empty for none.
    MenuButtonController(engine::SceneObject* object, engine::SpriteRenderer* branch, engine::EnumKey type,
                         std::string_view newIconName);

    void GameEarlyUpdate();
    void GameUpdate();
    void SetNewIconActive(bool active);
    void SetFunctionMask(bool isMasked, bool colorMask);

    const engine::EnumKey Type;  // MainMenuType or SubMenuType
    bool IsTouch = false;        // in this frame

private:
    const engine::Ref<engine::BoxCollider2D> _col;
    const engine::Ref<engine::SpriteRenderer> _sprBranch;
    engine::Ref<engine::SceneObject> _objNewIcon;
    std::vector<engine::Ref<engine::SpriteRenderer>> _sprLines;
    engine::Ref<Game::Common::InputCheckData> _inputCheck;  // of this frame
    bool _functionMask = false;                             // takes touches and does nothing
    bool _colorMask = false;                                // and is grey while it is so
};

// How many medals there are.
class MenuMedalControl final : public MenuObject {
public:
    explicit MenuMedalControl(engine::SceneObject* object);

    void Show(ChangeDrawStatusType type) override;

private:
    NumberFont::LergeNumberObject _numObjMedalCnt{false};
};

}  // namespace Menu
