#pragma once

#include <vector>

#include "engine/base/lists.h"
#include "engine/base/maths.h"
#include "engine/base/tracked.h"
#include "middle/input/input_code.h"

namespace engine {
class Camera;
class Collider;
class Collider2D;
}  // namespace engine

namespace Game::Common {

// An area that takes touches. Areas are made, fed and removed by GameInputManager.
class InputCheckData : public engine::Tracked {
public:
    // A touch goes to the areas of the highest priority that it hits.
    enum class ePRIORITY {
        NONE,
        TOP,
        FIELD_TOUCH = TOP,
        FIELD_AICON,
        WORLDMAP,
        WORLDMAP_SPCHBBL,
        WORLDMAP_BUTTON,
        WORLDMAP_ALBUMMASK,
        WORLDMAP_ALBUM,
        WORLDMAP_ALBUM_BUTTON,
        WORLDMAP_ALBUEXMMASK,
        WORLDMAP_ALBUM_BUTTON_BACK,
        WORLDMAP_ALBUMEX,
        HOME,
        GACHA_HOME_BTN,
        GACHA_SCRN,
        CLOCK_SCRN,
        CLOCK_BUTTON_PIECE,
        CLOCK_BUTTON,
        DOLLHOUSE,
        TRAVELBAG,
        GALLERY,
        GALLERY_MASK,
        GALLERY_EPCOMIC_BGBUTTON,
        GALLERY_BUTTON,
        STAMP_ALBUM,
        STAGECLEAR,
        COMAPNYLOGO,
        TITLE,
        TITLE_BTN,
        BIG_SPEECH_BUBBLE_IN,
        BIG_SPEECH_BUBBLE_OUT,
        SCALE_WND_IN,
        SCALE_WND_OUT,
        MENU_DISABLE,
        SCALE_WND,
        FIELD_UI,
        MEMO_BASE,
        MEMO,
        BANNER_BG,
        ITEM_LIST,
        ITEM_GET,
        FLDSTG_MOV_MASK,
        MOVIE_SKIP,
        MENU_MASK,
        MENU,
        TUTRIAL,
        POPUP,
        FIELD_INPUT_MASK,
        BLACK_CURTAIN,
        FADE_SCREEN,
        OFFSCREEN,
        FRONTMOST,
        MAX,
    };

    static constexpr int MOUSE_ID = -1;  // among the touches

    InputCheckData(ePRIORITY priority, bool isReverse) : m_ePriority(priority), m_IsReverse(isReverse) {}

    // Positions are parts of the screen, 0 to 1.
    virtual bool CheckArea(engine::Vector2 position) const = 0;

    ePRIORITY Priority() const { return m_ePriority; }

    // Presses and releases count only for touches that began here. Cleared, the area sees any touch over it.
    bool m_isPrioritizeTrigger = true;

    // For GameInputManager: what has come in this frame.

    struct Received {
        engine::Vector2 position;
        kvatMiddle::Input::Code::eKVATINPUTMODE mode;  // NONE: a pointer that does nothing here
    };

    void DataReset();
    // Whether the touch hits the area; what it does is then noted once for each position.
    bool InputCheck(int id, engine::Vector2 position);
    // Takes over a touch that began here before this area was made.
    void InheritTrigger(int id);

    const std::vector<int>& TriggerIds() const { return m_TriggerId; }
    bool HasTrigger(int id) const { return engine::Contains(m_TriggerId, id); }
    const std::vector<Received>& Data() const { return m_Data; }
    bool Has(kvatMiddle::Input::Code::eKVATINPUTMODE mode) const {
        return engine::Contains(m_Data, mode, &Received::mode);
    }

protected:
    bool IsReverse() const { return m_IsReverse; }

private:
    const ePRIORITY m_ePriority;
    const bool m_IsReverse;  // everything but the shape

    std::vector<Received> m_Data;
    std::vector<int> m_TriggerId;  // touches that began here and go on
};

// A rectangle: the whole screen, or a part of the design screen.
class InputCheckDataRect final : public InputCheckData {
public:
    explicit InputCheckDataRect(ePRIORITY priority) : InputCheckData(priority, false) {}  // the whole screen
    InputCheckDataRect(ePRIORITY priority, const engine::Rect& range, bool isReverse)
        : InputCheckData(priority, isReverse), m_Rect(range), m_IsOnDesignScreen(true) {}

    bool CheckArea(engine::Vector2 position) const override;

private:
    engine::Rect CheckRect() const;  // on the screen

    engine::Rect m_Rect{0.0f, 0.0f, 1.0f, 1.0f};
    bool m_IsOnDesignScreen = false;  // m_Rect is a part of that, else of the whole screen
};

// What the camera sees of a collider; other things don't hide it. Never hit without a camera.
class InputCheckDataCollider2D final : public InputCheckData {
public:
    InputCheckDataCollider2D(ePRIORITY priority, engine::Collider2D* collider, engine::Camera* camera, bool isReverse);

    bool CheckArea(engine::Vector2 position) const override;

private:
    engine::Ref<engine::Collider2D> m_Collider;
    engine::Ref<engine::Camera> m_Camera;
};

class InputCheckDataCollider3D final : public InputCheckData {
public:
    InputCheckDataCollider3D(ePRIORITY priority, engine::Collider* collider, engine::Camera* camera, bool isReverse);

    bool CheckArea(engine::Vector2 position) const override;

private:
    engine::Ref<engine::Collider> m_Collider;
    engine::Ref<engine::Camera> m_Camera;
};

}  // namespace Game::Common
