#include "tests/driver/mischief/monkey.h"

#include <random>

#include "engine/physics2d/collider2d.h"
#include "engine/ui/canvas.h"
#include "engine/ui/controls.h"
#include "game/field/objects/field_object_collider.h"
#include "game/system/input/game_input_manager.h"
#include "tests/driver/driver.h"
#include "tests/driver/stage/player.h"
#include "tests/driver/things.h"
#include "tests/driver/values.h"

namespace driver {

using namespace engine;

namespace {

constexpr int kMostInputsInVain = 1500;
constexpr int kStepsOfAPopup = 20;  // to come or to go

bool IsInStage() {
    return ReadValue("page") == "Stage Update";
}

bool IsBusyInStage() {
    namespace Input = Game::Common::GameInputManager;
    const bool is_in_lesson = Input::PriorityAt({0.01f, 0.5f}) == Input::ePRIORITY::BLACK_CURTAIN;
    return IsInStage() && (ControlNow() != Control::Field || is_in_lesson);
}

// In a stage only the field counts as a change: the hint book opens also over a close-up that never ends.
std::string Whereabouts() {
    return *ReadValue("page") + (IsInStage() ? "" : *ReadValue("popup"));
}

class Monkey {
public:
    Monkey(Driver& driver, std::uint64_t seed) : driver_(driver), chance_(seed) {}

    int Play(int inputs) {
        int made = 0;
        for (int in_vain = 0; made < inputs || IsBusyInStage(); ++made) {
            const std::string before = Whereabouts();
            Act();
            FailOnReportedErrors();
            in_vain = ControlNow() == Control::Field || Whereabouts() != before ? 0 : in_vain + 1;
            if (in_vain == kMostInputsInVain) {
                throw Failure("The game ignores the player. " + WhatIsThere());
            }
        }
        return made;
    }

private:
    int Below(std::size_t count) { return static_cast<int>(chance_() % count); }

    Vector2 Anywhere() {
        const Vector2 screen = ui::ScreenSize();
        return {static_cast<float>(Below(ToInt(screen.x))), static_cast<float>(Below(ToInt(screen.y)))};
    }

    // Things in the field and their icons, buttons, and the parts of a close-up.
    Vector2 SomethingToTouch() {
        const Control control = ControlNow();
        std::vector<Vector2> points;
        for (const SceneObject* object : AllObjects()) {
            if (!object->IsActiveInScene()) {
                continue;
            }
            const bool is_button = object->Get<ui::Button>() != nullptr;
            const bool is_flat = control != Control::Popup && object->Get<Collider2D>() != nullptr;
            const bool is_thing = control == Control::Field && object->Get<FieldObjectColliderTouch>() != nullptr;
            if ((is_button || is_flat || is_thing) && IsOnScreen(PointOnScreen(*object))) {
                const bool is_icon = object->name().starts_with("prf_03_00_icn_act");
                points.insert(points.end(), is_icon ? 20 : is_thing ? 3 : 1, PointOnScreen(*object));
            }
        }
        return points.empty() ? Anywhere() : points[Below(points.size())];
    }

    void Act() {
        if (ReadValue("popup") == "BACK_TO_HOME") {  // it has come to play
            driver_.Step(kStepsOfAPopup);
            if (ReadValue("popup") == "BACK_TO_HOME") {
                driver_.Obey("answer BACK_TO_HOME with prf_10_00_pup_btn_gry");
            }
        }
        const int dice = Below(10);
        if (dice < 7) {
            driver_.TapAt(SomethingToTouch());
        } else if (dice < 9) {
            const Vector2 from = SomethingToTouch();
            driver_.DragAlong({from, Below(2) == 0 ? SomethingToTouch() : Anywhere()}, 1 + Below(12));
        } else {
            driver_.TapAt(Anywhere());
        }
        // Mostly hasty; in the field often patient enough for her to arrive.
        driver_.Step(Below(ControlNow() == Control::Field || Below(4) == 0 ? 90 : 6));
    }

    Driver& driver_;
    std::mt19937_64 chance_;
};

}  // namespace

int LetMonkeyPlay(Driver& driver, std::uint64_t seed, int inputs) {
    return Monkey(driver, seed).Play(inputs);
}

}  // namespace driver
