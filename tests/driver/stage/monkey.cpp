#include "tests/driver/stage/monkey.h"

#include <sys/wait.h>
#include <unistd.h>

#include <cstdio>
#include <random>

#include "engine/physics2d/collider2d.h"
#include "engine/storage/store.h"
#include "engine/ui/canvas.h"
#include "engine/ui/controls.h"
#include "game/field/objects/field_object_collider.h"
#include "tests/driver/driver.h"
#include "tests/driver/stage/player.h"
#include "tests/driver/things.h"
#include "tests/driver/values.h"

namespace driver {

using namespace engine;

namespace {

constexpr int kMostInputsWithoutTheField = 1500;
constexpr int kStepsOfAPopup = 20;  // to come or to go

class Monkey {
public:
    Monkey(Driver& driver, std::uint64_t seed) : driver_(driver), chance_(seed) {}

    // Until it has made its inputs and has the field again, or has left the stage.
    void Play(int inputs) {
        for (int made = 0, without_field = 0; made < inputs || without_field > 0; ++made) {
            Act();
            FailOnReportedErrors();
            const Control control = ControlNow();
            if (control == Control::NoStage) {
                return;
            }
            without_field = control == Control::Field ? 0 : without_field + 1;
            if (without_field == kMostInputsWithoutTheField) {
                throw Failure("The player doesn't get the field back. " + WhatIsThere());
            }
        }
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

[[noreturn]] void PlayAndEnd(Driver& driver, std::uint64_t seed, int inputs) {
    int result = 0;
    try {
        storage::SetFolder({});  // the saved game is the script's
        Monkey(driver, seed).Play(inputs);
    } catch (const std::exception& error) {
        std::printf("%s\n", error.what());
        result = 1;
    }
    std::fflush(nullptr);
    ::_exit(result);
}

}  // namespace

void LetMonkeyPlay(Driver& driver, std::uint64_t seed, int inputs) {
    std::fflush(nullptr);
    const pid_t copy = ::fork();
    if (copy == 0) {
        PlayAndEnd(driver, seed, inputs);
    }
    int status = -1;
    if (copy < 0 || ::waitpid(copy, &status, 0) != copy || status != 0) {
        throw Failure(WIFSIGNALED(status) ? "The game has crashed under the monkey." : "The monkey has found a fault.");
    }
}

}  // namespace driver
