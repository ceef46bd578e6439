#pragma once

#include <optional>
#include <string>

#include "engine/base/maths.h"
#include "enums/ids.h"
#include "tests/driver/driver.h"

namespace engine {
class SceneObject;
}
class FldStgActionObject;

namespace driver {

// She has tried, and the way or the thing is closed to her.
class Barred : public Failure {
public:
    using Failure::Failure;
};

// What the game is waiting for the player to do.
enum class Control { None, Field, CloseUp, Request, NewItem, Menu, Popup, NoStage };
Control ControlNow();
std::string NameOf(Control control);

// Does in a stage what a person would, by taps alone. It looks where things are, and changes nothing itself.
// All that can't be done throws a Failure.
class Player {
public:
    explicit Player(Driver& driver) : driver_(driver) {}

    // Lets events play to their end, and taps the display of a new item away.
    Control Wait();
    void WaitFor(Control control);

    void WalkTo(const engine::Vector3& goal);      // ends early when something happens on the way
    void Touch(const engine::SceneObject& thing);  // walks there, taps its icon, and waits until she has arrived
    void Select(Item::ItemCatalog::eItemID item);
    void TapRequest();  // the big speech bubble
    void TapOutside();  // closes a close-up or a request
    void GoHome();

private:
    enum class Progress { Walked, Interrupted, Stuck };

    Progress WalkTowards(const engine::Vector3& goal);
    Progress WalkBesideTheWay(const std::vector<engine::Vector3>& way, const engine::Vector3& goal);
    Progress TapAndWalk(engine::Vector2 pixel);
    void TapIcon(const FldStgActionObject& thing);

    Driver& driver_;
};

}  // namespace driver
