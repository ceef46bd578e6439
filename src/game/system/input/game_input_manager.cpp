#include "game/system/input/game_input_manager.h"

#include <cmath>

#include "engine/base/lists.h"
#include "engine/base/run_static.h"
#include "engine/physics2d/collider2d.h"
#include "engine/physics3d/collider.h"
#include "engine/picture/camera.h"
#include "engine/ui/canvas.h"
#include "engine/ui/layout_rect.h"
#include "game/system/design_screen.h"
#include "middle/input/input_upper_master.h"
#include "middle/input/lower/input_lower_master.h"
#include "middle/input/middle/input_middle_master.h"

namespace Game::Common::GameInputManager {

using engine::Owned;
using engine::Rect;
using engine::Vector2;
using engine::ui::LayoutRect;
using enum kvatMiddle::Input::Code::eKVATINPUTMODE;
using kvatMiddle::Input::Middle::MouseOrTouchAllInfo;
namespace InputMiddleMaster = kvatMiddle::Input::Middle::InputMiddleMaster;
namespace InputLowerMaster = kvatMiddle::Input::Low::InputLowerMaster;

namespace {

constexpr Vector2 kCanvas = DesignScreen::kSize;

using Areas = std::vector<Owned<InputCheckData>>;

struct Input {
    int id;
    Vector2 position;
};

struct OwnedTouch {
    int id;
    ePRIORITY priority;
};

struct State {
    Areas m_CheckList;
    Areas m_InstantCheckList;
    engine::Ref<engine::Camera> m_Camera2D;
    engine::Ref<engine::Camera> m_Camera3D;
    std::vector<Input> m_AllInput;       // of this frame
    std::vector<OwnedTouch> m_BefInput;  // what the instant areas of the last frame had
    int m_minPriority = 0;               // this and lower ones aren't tested
    bool m_hasPlayerLeft = false;
};

engine::RunStatic<State> s_state;

InputCheckData* Regist(Owned<InputCheckData> area) {
    return s_state->m_CheckList.emplace_back(std::move(area)).get();
}

// An area that is made again in every frame goes on with the touches that it had.
InputCheckData* SetForFrame(Owned<InputCheckData> area) {
    for (const OwnedTouch& touch : s_state->m_BefInput) {
        if (touch.priority == area->Priority()) {
            area->InheritTrigger(touch.id);
        }
    }
    return s_state->m_InstantCheckList.emplace_back(std::move(area)).get();
}

Owned<InputCheckData> WholeScreen(ePRIORITY priority) {
    return engine::Make<InputCheckDataRect>(priority);
}
Owned<InputCheckData> OnCanvas(ePRIORITY priority, const Rect& range, bool isReverse) {
    return engine::Make<InputCheckDataRect>(priority, range, isReverse);
}
Owned<InputCheckData> SeenBy(engine::Camera* camera, ePRIORITY priority, engine::Collider2D* collider, bool isReverse) {
    return engine::Make<InputCheckDataCollider2D>(priority, collider, camera, isReverse);
}
Owned<InputCheckData> SeenBy(engine::Camera* camera, ePRIORITY priority, engine::Collider* collider, bool isReverse) {
    return engine::Make<InputCheckDataCollider3D>(priority, collider, camera, isReverse);
}

// The element as a part of the canvas. `margin`: what the screen has on the left of the canvas and below it.
Rect RangeOf(const LayoutRect& form, Vector2 margin) {
    const Vector2 draw = DesignScreen::SizeOnScreen();
    const Vector2 from = form.OffsetMin();
    const Vector2 to = form.OffsetMax();
    const Vector2 size = {
        (to.x + kCanvas.x * form.AnchorMax().x) / kCanvas.x - (from.x + kCanvas.x * form.AnchorMin().x) / kCanvas.x,
        (to.y + kCanvas.y * form.AnchorMax().y) / kCanvas.y - (from.y + kCanvas.y * form.AnchorMin().y) / kCanvas.y};
    const Vector2 pivot = form.ScreenPosition() - margin;
    return {pivot.x / draw.x - size.x / 2.0f, pivot.y / draw.y - size.y / 2.0f, size.x, size.y};
}

// What touches the screen now. A pointer beside it touches nothing.
std::vector<Input> Pointers() {
    std::vector<MouseOrTouchAllInfo> all;
    InputMiddleMaster::GetMouseOrTouchAllInfo(all);
    std::vector<Input> pointers;
    for (const MouseOrTouchAllInfo& pointer : all) {
        if (pointer.x >= 0.0f && pointer.y >= 0.0f) {
            pointers.push_back({pointer.id, {pointer.x, pointer.y}});
        }
    }
    return pointers;
}

void HandOut(const Input& input) {
    for (int p = static_cast<int>(ePRIORITY::FRONTMOST); p > s_state->m_minPriority; --p) {
        bool is_taken = false;
        for (const Areas* areas : {&s_state->m_InstantCheckList, &s_state->m_CheckList}) {
            for (const Owned<InputCheckData>& area : *areas) {
                if (static_cast<int>(area->Priority()) == p && area->InputCheck(input.id, input.position)) {
                    is_taken = true;
                }
            }
        }
        if (is_taken) {
            return;
        }
    }
}

// An area that wants its own touches answers for no others, but for its own also when somebody else got them.
bool PassesGate(InputCheckData& area) {
    return !area.m_isPrioritizeTrigger || CheckInstant(area);
}

// At the edge of the picture, where neither close-ups nor bubbles reach, unless something lies over them. Beside it are
// the bars of a wide window, which keep their touches.
bool IsTappedByNobody(const InputCheckData& area) {
    constexpr ePRIORITY kWaysOut[] = {ePRIORITY::SCALE_WND_OUT, ePRIORITY::BIG_SPEECH_BUBBLE_OUT, ePRIORITY::ITEM_GET};
    if (!s_state->m_hasPlayerLeft || !engine::Contains(kWaysOut, area.Priority())) {
        return false;
    }
    const float edge = DesignScreen::Margin().x / engine::ui::ScreenSize().x + 0.01f;
    return PriorityAt({edge, 0.5f}) == area.Priority() || PriorityAt({1.0f - edge, 0.5f}) == area.Priority();
}

}  // namespace

void Initialize() {
    InputMiddleMaster::SetMultiTouchEnable(false);
    kvatMiddle::Input::InputUpperMaster::CreateEventSystem();
}

void PreUpdate() {
    std::vector<OwnedTouch>& before = s_state->m_BefInput;
    before.clear();
    for (const Owned<InputCheckData>& area : s_state->m_InstantCheckList) {
        if (!area->m_isPrioritizeTrigger) {
            continue;
        }
        for (const int id : area->TriggerIds()) {
            if (!engine::Contains(before, id, &OwnedTouch::id)) {
                before.push_back({id, area->Priority()});
            }
        }
    }
    s_state->m_InstantCheckList.clear();
}

void Update() {
    kvatMiddle::Input::InputUpperMaster::InputUpdate();
    for (const Owned<InputCheckData>& area : s_state->m_CheckList) {
        area->DataReset();
    }
    s_state->m_AllInput = Pointers();
    for (const Input& input : s_state->m_AllInput) {
        HandOut(input);
    }
}

void LateUpdate() {}

ePRIORITY PriorityAt(Vector2 position) {
    ePRIORITY top = ePRIORITY::NONE;
    for (const Areas* areas : {&s_state->m_InstantCheckList, &s_state->m_CheckList}) {
        for (const Owned<InputCheckData>& area : *areas) {
            if (area->Priority() > top && area->CheckArea(position)) {
                top = area->Priority();
            }
        }
    }
    return static_cast<int>(top) > s_state->m_minPriority ? top : ePRIORITY::NONE;
}

void SetCamera2D(engine::Camera* camera) {
    s_state->m_Camera2D = camera;
}
void SetCamera3D(engine::Camera* camera) {
    s_state->m_Camera3D = camera;
}

void SetMinPriority(ePRIORITY priority) {
    s_state->m_minPriority = std::max(static_cast<int>(priority) - 1, 0);
}
void ResetMinPriority() {
    s_state->m_minPriority = 0;
}

void RefreshTouch() {
    for (const int id : InputLowerMaster::GetTouchId()) {
        InputLowerMaster::AddDisableTouchId(id);
    }
}

InputCheckData* RegistInputData(ePRIORITY priority) {
    return Regist(WholeScreen(priority));
}
InputCheckData* RegistInputData(ePRIORITY priority, const Rect& range, bool isReverse) {
    return Regist(OnCanvas(priority, range, isReverse));
}
InputCheckData* RegistInputData2D(ePRIORITY priority, engine::Collider2D* collider, bool isReverse) {
    return Regist(SeenBy(s_state->m_Camera2D.get(), priority, collider, isReverse));
}
InputCheckData* RegistInputData2D(ePRIORITY priority, engine::Collider* collider, bool isReverse) {
    return Regist(SeenBy(s_state->m_Camera2D.get(), priority, collider, isReverse));
}
InputCheckData* RegistInputData3D(ePRIORITY priority, engine::Collider* collider, bool isReverse) {
    return Regist(SeenBy(s_state->m_Camera3D.get(), priority, collider, isReverse));
}

InputCheckData* RegistInputDataUI(ePRIORITY ePrio, const LayoutRect& form, bool isReverse) {
    const Vector2 margin = DesignScreen::Margin();
    return RegistInputData(ePrio, RangeOf(form, {std::floor(margin.x), std::floor(margin.y)}), isReverse);
}

InputCheckData* RegistInputDataOffScreen(ePRIORITY ePrio, const LayoutRect& form, bool isReverse) {
    const Vector2 from = form.OffsetMin();
    const Vector2 to = form.OffsetMax();
    const Vector2 position{(kCanvas.x / 2.0f + from.x) / kCanvas.x, (kCanvas.y / 2.0f + from.y) / kCanvas.y};
    return RegistInputData(ePrio,
                           {position.x, position.y, (kCanvas.x / 2.0f + to.x) / kCanvas.x - position.x,
                            (kCanvas.y / 2.0f + to.y) / kCanvas.y - position.y},
                           isReverse);
}

std::size_t AreaCount() {
    return s_state->m_CheckList.size();
}

void RemoveInputData(InputCheckData* area) {
    if (area != nullptr) {
        std::erase_if(s_state->m_CheckList, [area](const auto& registered) { return registered == area; });
    }
}

InputCheckData* SetInputData(ePRIORITY priority) {
    return SetForFrame(WholeScreen(priority));
}
InputCheckData* SetInputData(ePRIORITY priority, const Rect& range, bool isReverse) {
    return SetForFrame(OnCanvas(priority, range, isReverse));
}
InputCheckData* SetInputData2D(ePRIORITY priority, engine::Collider2D* collider, bool isReverse) {
    return SetForFrame(SeenBy(s_state->m_Camera2D.get(), priority, collider, isReverse));
}
InputCheckData* SetInputDataUI(ePRIORITY ePrio, const LayoutRect& form, bool isReverse) {
    return SetInputData(ePrio, RangeOf(form, DesignScreen::Margin()), isReverse);
}

bool IsTrigger(const InputCheckData* area) {
    return area != nullptr && (area->Has(TRIGGER) || IsTappedByNobody(*area));
}
bool IsPress(InputCheckData* area) {
    return area != nullptr && PassesGate(*area) && (area->Has(PRESS) || area->Has(TRIGGER));
}
bool IsRelease(InputCheckData* area) {
    return area != nullptr && ((PassesGate(*area) && area->Has(RELEASE)) || IsTappedByNobody(*area));
}

std::vector<Vector2> GetPressPosition(InputCheckData* area) {
    std::vector<Vector2> positions;
    if (area != nullptr && PassesGate(*area)) {
        for (const auto& [position, mode] : area->Data()) {
            if (mode == TRIGGER || mode == PRESS) {
                positions.push_back(position);
            }
        }
    }
    return positions;
}
std::vector<Vector2> GetPressPosition(ePRIORITY priority) {
    std::vector<Vector2> positions;
    for (const Areas* areas : {&s_state->m_CheckList, &s_state->m_InstantCheckList}) {
        for (const Owned<InputCheckData>& area : *areas) {
            if (area->Priority() == priority) {
                std::ranges::transform(area->Data(), std::back_inserter(positions),
                                       &InputCheckData::Received::position);
            }
        }
    }
    return positions;
}

bool CheckInstant(InputCheckData& area) {
    bool has_own_touch = false;
    for (const Input& input : s_state->m_AllInput) {
        if (area.HasTrigger(input.id)) {
            area.InputCheck(input.id, input.position);
            has_own_touch = true;
        }
    }
    return has_own_touch;
}

void NoteThatPlayerLeft() {
    s_state->m_hasPlayerLeft = true;
}
bool HasPlayerLeft() {
    return s_state->m_hasPlayerLeft;
}

bool IsTrigger() {
    return InputMiddleMaster::GetMouseOrTouch(TRIGGER);
}
bool IsPress() {
    return InputMiddleMaster::GetMouseOrTouch(PRESS);
}
bool IsRelease() {
    return InputMiddleMaster::GetMouseOrTouch(RELEASE);
}

std::vector<Vector2> GetPressPosition() {
    std::vector<Vector2> positions;
    std::ranges::transform(Pointers(), std::back_inserter(positions), &Input::position);
    return positions;
}

}  // namespace Game::Common::GameInputManager
