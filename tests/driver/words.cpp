#include "tests/driver/words.h"

#include <algorithm>
#include <cstdio>

#include "engine/base/lists.h"
#include "engine/device/texts.h"
#include "engine/input/input.h"
#include "engine/run/clock.h"
#include "engine/scene/scene.h"
#include "game/popups/popup_service.h"
#include "game/popups/popup_window_manager.h"
#include "game/services/consent/agreement_manager.h"
#include "game/system/pages/page_controller.h"
#include "game/system/pages/page_manager.h"
#include "tests/driver/driver.h"
#include "tests/driver/mischief/mischief.h"
#include "tests/driver/scene_words.h"
#include "tests/driver/stage/stage_words.h"
#include "tests/driver/things.h"
#include "tests/driver/values.h"
#include "tests/driver/worldmap/map_words.h"

namespace driver {

using namespace engine;

namespace {

constexpr int kStepsOfAStroke = 10;
constexpr int kStepsOfAPopupsEntry = 12;

void Run(Driver& driver, const Arguments& arguments) {
    Expect(arguments, 1, "run STEPS");
    driver.Step(ToCount(arguments[0]));
}

void Until(Driver& driver, const Arguments& arguments) {
    Arguments condition = arguments;
    const std::string within = TakeOption(condition, "within");
    driver.StepUntil([&] { return Holds(condition); }, "It isn't so", within.empty() ? 300 : ToCount(within));
}

void ExpectNow(Driver&, const Arguments& arguments) {
    if (!Holds(arguments)) {
        const std::string value = arguments.size() == 3 ? ReadValue(arguments[0]).value_or("unknown") : "not so";
        throw Failure("It is " + value + ". " + WhatIsThere());
    }
}

void If(Driver& driver, const Arguments& arguments) {
    const auto then = std::ranges::find(arguments, "then");
    const Word* word = arguments.end() - then > 1 ? FindWord(then[1]) : nullptr;
    if (word == nullptr) {
        throw Failure("It is written like this: if CONDITION then LINE");
    }
    if (Holds({arguments.begin(), then})) {
        word->obey(driver, {then + 2, arguments.end()});
    }
}

void Show(Driver&, const Arguments& arguments) {
    Expect(arguments, 1, "show VALUE");
    for (const auto& [name, text] : ValuesBelow(arguments[0])) {
        std::printf("        %s = %s\n", name.c_str(), text.c_str());
    }
}

void Set(Driver& driver, const Arguments& arguments) {
    Expect(arguments, 2, "set saved.SECTION.MEMBER VALUE");
    Until(driver, {"page", "!=", "none"});  // the saved game has been read by then
    WriteSavedValue(arguments[0], arguments[1]);
}

void Tap(Driver& driver, const Arguments& arguments) {
    Arguments targets = arguments;
    const std::string times = TakeOption(targets, "times");
    const std::string pause = TakeOption(targets, "pause");
    for (const std::string& target : targets) {
        for (int i = times.empty() ? 1 : ToCount(times); i > 0; --i) {
            driver.TapAt(ToPoint(target));
            driver.Step(pause.empty() ? 0 : ToCount(pause));
        }
    }
}

void Move(Driver& driver, const Arguments& arguments) {
    Arguments target = arguments;
    const std::string in = TakeOption(target, "in");
    Expect(target, 1, "move TARGET [in STEPS]");
    driver.GlideTo(ToPoint(target[0]), in.empty() ? kStepsOfAStroke : ToCount(in));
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
    std::erase(targets, "to");
    if (targets.size() < 2) {
        throw Failure("It is written like this: drag TARGET to TARGET [to TARGET ...] [in STEPS]");
    }
    std::vector<Vector2> path;
    std::ranges::transform(targets, std::back_inserter(path), ToPoint);
    driver.DragAlong(path, in.empty() ? kStepsOfAStroke : ToCount(in));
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

void Suspend(Driver&, const Arguments&) {
    world::TellSuspended(true);
}
void Resume(Driver&, const Arguments&) {
    world::TellSuspended(false);
}

void Restart(Driver& driver, const Arguments&) {
    driver.Restart();
}
void Quit(Driver& driver, const Arguments&) {
    driver.Quit();
}

// For windows whose place in the game is far away.
void ShowPopup(Driver& driver, const Arguments& arguments) {
    Expect(arguments, 1, "popup KIND");
    const auto kind = ValueOf<Popup::PopupWindowManager::eKIND>(arguments[0]);
    if (!kind || Popup::PopupWindowManager::Show(*kind) == nullptr) {
        throw Failure("This popup can't be shown: " + arguments[0]);
    }
    driver.Step();
}

// For pages that no way leads to, or a long one.
void GoToPage(Driver& driver, const Arguments& arguments) {
    Expect(arguments, 1, "go PAGE");
    const auto page = ValueOf<Page::PageID>(arguments[0]);
    if (!page || Page::PageManager::MainPage() == nullptr) {
        throw Failure("The way to this page isn't open: " + arguments[0]);
    }
    Page::PageManager::MainPage()->ReqNextPage(*page, Page::PageDefine::ChangeType::Fade);
    driver.Step();
}

void Answer(Driver& driver, const Arguments& arguments) {
    Arguments kind = arguments;
    const std::string with = TakeOption(kind, "with");
    Expect(kind, 1, "answer KIND [with BUTTON]");
    Until(driver, {"popup", "=", kind[0], "within", "1800"});
    const std::string button = with.empty() ? "prf_10_00_pup_btn_ora" : with;
    Until(driver, {button});
    driver.Step(kStepsOfAPopupsEntry);
    const SceneObject* window = Popup::PopupService::Get()->TopObject();  // others may lie under it
    const SceneObject* on_top = window != nullptr ? window->FindBelow(button) : nullptr;
    driver.TapAt(on_top != nullptr ? PointOnScreen(*on_top) : ToPoint(button));
    Until(driver, {"popup", "!=", kind[0]});
}

void Include(Driver& driver, const Arguments& arguments) {
    Arguments script = arguments;
    const std::string to = TakeOption(script, "to");
    const std::string from = TakeOption(script, "from");
    Expect(script, 1, "include SCRIPT [from MARK] [to MARK]");
    driver.Include(script[0], from, to);
}

void Calendar(Driver&, const Arguments& arguments) {
    Expect(arguments, 2, "calendar YEAR-MONTH-DAY HOUR:MINUTE");
    clock::DateTime time;
    if (std::sscanf(arguments[0].c_str(), "%d-%d-%d", &time.year, &time.month, &time.day) != 3 ||
        std::sscanf(arguments[1].c_str(), "%d:%d", &time.hour, &time.minute) != 2) {
        throw Failure("This is no day and time.");
    }
    clock::SetCalendar(clock::ToTicks(time));
}

void Screen(Driver& driver, const Arguments& arguments) {
    Expect(arguments, 2, "screen WIDTH HEIGHT");
    driver.SetScreen(ToCount(arguments[0]), ToCount(arguments[1]));
}

void Language(Driver&, const Arguments& arguments) {
    Expect(arguments, 1, "language LOCALE");
    texts::SelectLocale(arguments[0]);
}

void TakePicture(Driver& driver, const Arguments& arguments) {
    Expect(arguments, 1, "picture NAME");
    if (driver.options().takes_pictures) {
        driver.SavePicture("build/pictures/" + arguments[0] + ".png");
    }
}

void Listen(Driver& driver, const Arguments& arguments) {
    Expect(arguments, 1, "listen NAME");
    driver.RecordTo("build/pictures/" + arguments[0] + ".wav");
}

constexpr Word kWords[] = {
    {"run", Run},         {"until", Until},   {"expect", ExpectNow}, {"show", Show},           {"set", Set},
    {"tap", Tap},         {"move", Move},     {"answer", Answer},    {"include", Include},     {"calendar", Calendar},
    {"screen", Screen},   {"press", Press},   {"release", Release},  {"drag", Drag},           {"key", PressKey},
    {"suspend", Suspend}, {"resume", Resume}, {"restart", Restart},  {"picture", TakePicture}, {"popup", ShowPopup},
    {"type", Type},       {"agree", Agree},   {"go", GoToPage},      {"visit", VisitBubble},   {"spoil", SpoilVideo},
    {"catch", CatchPage}, {"if", If},         {"monkey", Monkey},    {"damage", Damage},       {"language", Language},
    {"listen", Listen},   {"quit", Quit},
};

}  // namespace

const Word* FindWord(std::string_view name) {
    for (const std::span<const Word> words : {std::span<const Word>(kWords), StageWords(), SceneWords()}) {
        if (const Word* word = FindIn(words, name, &Word::name)) {
            return word;
        }
    }
    return nullptr;
}

}  // namespace driver
