#include "tests/driver/words.h"

#include <algorithm>
#include <charconv>
#include <cmath>
#include <filesystem>

#include "engine/base/lists.h"
#include "engine/input/input.h"
#include "engine/picture/picture.h"
#include "engine/scene/scene.h"
#include "game/popups/popup_window_manager.h"
#include "game/system/consent/agreement_manager.h"
#include "game/system/pages/page_controller.h"
#include "game/system/pages/page_manager.h"
#include "tests/driver/driver.h"
#include "tests/driver/things.h"

namespace driver {

using namespace engine;

namespace {

using Arguments = std::vector<std::string>;

std::optional<float> ToNumber(const std::string& text) {
    float number = 0.0f;
    const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
    return error == std::errc() && end == text.data() + text.size() ? std::optional(number) : std::nullopt;
}

int ToCount(const std::string& text) {
    const std::optional<float> number = ToNumber(text);
    if (!number || *number < 1.0f) {
        throw Failure("This is no number of steps: " + text);
    }
    return ToInt(*number);
}

// Takes "word VALUE" off the end of a line; the value is empty when the word isn't there.
std::string TakeOption(Arguments& arguments, std::string_view word) {
    if (arguments.size() < 2 || arguments[arguments.size() - 2] != word) {
        return "";
    }
    std::string value = arguments.back();
    arguments.resize(arguments.size() - 2);
    return value;
}

void Expect(const Arguments& arguments, std::size_t count, const char* form) {
    if (arguments.size() != count) {
        throw Failure(std::string("It is written like this: ") + form);
    }
}

// "X,Y" in pixels, or an object that is shown.
Vector2 ToPoint(const std::string& target) {
    const std::size_t comma = std::min(target.find(','), target.size() - 1);
    const std::optional<float> x = ToNumber(target.substr(0, comma));
    const std::optional<float> y = ToNumber(target.substr(comma + 1));
    if (x && y) {
        return {*x, *y};
    }
    const SceneObject* object = FindObject(target);
    if (object == nullptr || !object->IsActiveInScene()) {
        throw Failure("It isn't shown: " + target + "\n" + WhatIsThere());
    }
    const Vector2 point = PointOnScreen(*object);
    if (!Rect{0.0f, 0.0f, static_cast<float>(picture::ScreenWidth()), static_cast<float>(picture::ScreenHeight())}
             .Contains(point)) {
        throw Failure("It lies outside the screen: " + target);
    }
    return point;
}

bool Compare(const std::string& left, const std::string& sign, const std::string& right) {
    if (sign == "has") {
        return left.find(right) != std::string::npos;
    }
    const std::optional<float> a = ToNumber(left);
    const std::optional<float> b = ToNumber(right);
    const bool equal = a && b ? std::abs(*a - *b) < 0.001f : left == right;
    if (sign == "=" || sign == "!=") {
        return equal == (sign == "=");
    }
    if (!a || !b || (sign != "<" && sign != ">")) {
        throw Failure("These can't be compared: " + left + " " + sign + " " + right);
    }
    return !equal && (*a < *b) == (sign == "<");
}

// "OBJECT", "no OBJECT" or "VALUE = TEXT".
bool Holds(const Arguments& condition) {
    if (condition.size() == 3) {
        const std::optional<std::string> value = ReadValue(condition[0]);
        return value && Compare(*value, condition[1], condition[2]);
    }
    const bool negated = condition.size() == 2 && condition[0] == "no";
    Expect(condition, negated ? 2 : 1, "OBJECT, or: no OBJECT, or: VALUE = TEXT");
    const SceneObject* object = FindObject(condition.back());
    return (object != nullptr && object->IsActiveInScene()) != negated;
}

void Run(Driver& driver, const Arguments& arguments) {
    Expect(arguments, 1, "run STEPS");
    driver.Step(ToCount(arguments[0]));
}

void Until(Driver& driver, const Arguments& arguments) {
    Arguments condition = arguments;
    const std::string within = TakeOption(condition, "within");
    const int most = within.empty() ? 300 : ToCount(within);
    for (int i = 0; !Holds(condition); ++i) {
        if (i == most) {
            throw Failure("Not in " + std::to_string(most) + " steps. " + WhatIsThere());
        }
        driver.Step();
    }
}

void ExpectNow(Driver&, const Arguments& arguments) {
    if (!Holds(arguments)) {
        throw Failure("It isn't so. " + WhatIsThere());
    }
}

void Tap(Driver& driver, const Arguments& arguments) {
    Expect(arguments, 1, "tap TARGET");
    driver.PressAt(ToPoint(arguments[0]));
    driver.Step(2);
    driver.Release();
    driver.Step();
}

void Press(Driver& driver, const Arguments& arguments) {
    Expect(arguments, 1, "press TARGET");
    driver.PressAt(ToPoint(arguments[0]));
    driver.Step();
}

void Release(Driver& driver, const Arguments& arguments) {
    Expect(arguments, 0, "release");
    driver.Release();
    driver.Step();
}

void Drag(Driver& driver, const Arguments& arguments) {
    Arguments targets = arguments;
    const std::string in = TakeOption(targets, "in");
    Expect(targets, 3, "drag TARGET to TARGET [in STEPS]");
    const int steps = in.empty() ? 10 : ToCount(in);
    const Vector2 from = ToPoint(targets[0]);
    const Vector2 to = ToPoint(targets[2]);
    driver.PressAt(from);
    driver.Step();
    for (int i = 1; i <= steps; ++i) {
        driver.MoveTo(Lerp(from, to, static_cast<float>(i) / static_cast<float>(steps)));
        driver.Step();
    }
    driver.Release();
    driver.Step();
}

void PressKey(Driver& driver, const Arguments& arguments) {
    Arguments keys = arguments;
    const std::string held = TakeOption(keys, "for");
    Expect(keys, 1, "key NAME [for STEPS]");
    const std::optional<input::Key> key = ValueOf<input::Key>(keys[0]);
    if (!key) {
        throw Failure("There is no such key.");
    }
    input::feed::SetKey(*key, true);
    driver.Step(held.empty() ? 1 : ToCount(held));
    input::feed::SetKey(*key, false);
    driver.Step();
}

void Type(Driver& driver, const Arguments& arguments) {
    Expect(arguments, 1, "type TEXT");
    input::feed::TypeText(arguments[0]);
    driver.Step();
}

void Agree(Driver& driver, const Arguments& arguments) {
    Expect(arguments, 0, "agree");
    Until(driver, {"page", "!=", "none"});
    Agreement::AgreementManager::AgreeTermsOfUse();
    Agreement::AgreementManager::SetCountryAndAge({}, 0);
}

void OpenSmallField(Driver& driver, const Arguments& arguments) {
    Expect(arguments, 0, "field");
    driver.OpenSmallField();
}

void Suspend(Driver&, const Arguments&) {
    world::TellSuspended(true);
}
void Resume(Driver&, const Arguments&) {
    world::TellSuspended(false);
}

void Restart(Driver& driver, const Arguments&) {
    driver.Restart();
}

// For windows whose place in the game is far away, or not built yet.
void ShowPopup(Driver& driver, const Arguments& arguments) {
    Expect(arguments, 1, "popup KIND");
    const auto kind = ValueOf<Popup::PopupWindowManager::eKIND>(arguments[0]);
    if (!kind || Popup::PopupWindowManager::Show(*kind) == nullptr) {
        throw Failure("This popup can't be shown: " + arguments[0]);
    }
    driver.Step();
}

// For pages that no way leads to yet, or a long one.
void GoToPage(Driver& driver, const Arguments& arguments) {
    Expect(arguments, 1, "go PAGE");
    const auto page = ValueOf<Page::PageID>(arguments[0]);
    if (!page || Page::PageManager::MainPage() == nullptr) {
        throw Failure("The way to this page isn't open: " + arguments[0]);
    }
    Page::PageManager::MainPage()->ReqNextPage(*page, Page::PageDefine::ChangeType::Fade);
    driver.Step();
}

void TakePicture(Driver&, const Arguments& arguments) {
    Expect(arguments, 1, "picture NAME");
    const std::filesystem::path folder = "build/pictures";
    std::filesystem::create_directories(folder);
    const std::string file = folder / (arguments[0] + ".png");
    if (!picture::SavePicture(picture::TakePicture(), file)) {
        throw Failure("The picture can't be written: " + file);
    }
}

constexpr Word kWords[] = {
    {"run", Run},
    {"until", Until},
    {"expect", ExpectNow},
    {"tap", Tap},
    {"press", Press},
    {"release", Release},
    {"drag", Drag},
    {"key", PressKey},
    {"suspend", Suspend},
    {"resume", Resume},
    {"restart", Restart},
    {"picture", TakePicture},
    {"popup", ShowPopup},
    {"type", Type},
    {"agree", Agree},
    {"go", GoToPage},
    {"field", OpenSmallField},
};

}  // namespace

const Word* FindWord(std::string_view name) {
    return engine::FindIn(kWords, name, &Word::name);
}

}  // namespace driver
