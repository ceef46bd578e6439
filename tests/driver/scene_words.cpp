#include "tests/driver/scene_words.h"

#include <algorithm>

#include "engine/ui/controls.h"
#include "game/debug/test_scenes.h"
#include "game/zoom/zoom_content_base.h"
#include "game/zoom/zoom_content_catalog.h"
#include "tests/driver/driver.h"
#include "tests/driver/things.h"
#include "tests/driver/values.h"

namespace driver {

using namespace engine;

namespace {

void OpenScene(Driver& driver, const Arguments& arguments) {
    Expect(arguments, 1, "scene NAME");
    if (!Debug::IsTestScene(arguments[0])) {
        throw Failure("There is no such test scene.");
    }
    driver.Restart(eStageID::None, arguments[0]);
    driver.Step(30);
}

void TapEveryButton(Driver& driver, const Arguments& arguments) {
    std::vector<SceneObject*> buttons = FindObject("controls/buttons")->Children();
    if (arguments == Arguments{"backwards"}) {
        std::ranges::reverse(buttons);
    }
    if (buttons.empty()) {
        throw Failure("The scene has no buttons.");
    }
    for (const SceneObject* button : buttons) {
        driver.TapAt(PointOnScreen(*button));
        driver.Step(40);
    }
}

// Of those that a world has registered.
void OpenEveryCloseUp(Driver& driver, const Arguments& arguments) {
    Expect(arguments, 0, "open-every-close-up");
    auto& list = *FindObject("Dropdown_ContentList")->Get<ui::Dropdown>();
    for (int index = 0; index < std::ssize(list.Options()); ++index) {
        list.SetIndex(index);
        const std::string name = list.SelectedText();
        if (Zoom::ZoomContentCatalog::MakeContent(Zoom::ZoomContentCatalog::GetContentID(name))) {
            try {
                for (const std::string& line : Arguments{"tap OnClick_Open", "until zoom = " + name, "run 10",
                                                         "tap OnClick_Close", "until zoom = none"}) {
                    driver.Obey(line);
                }
            } catch (const Failure& failure) {
                throw Failure(name + ": " + failure.what());
            }
        }
    }
}

constexpr Word kWords[] = {
    {"scene", OpenScene},
    {"tap-every-button", TapEveryButton},
    {"open-every-close-up", OpenEveryCloseUp},
};

}  // namespace

std::span<const Word> SceneWords() {
    return kWords;
}

}  // namespace driver
