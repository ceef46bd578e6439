#include "tests/driver/driver.h"

#include <cstdio>
#include <fstream>
#include <iomanip>
#include <sstream>

#include "app/game.h"
#include "engine/base/log.h"
#include "engine/input/input.h"
#include "engine/run/clock.h"
#include "tests/driver/things.h"
#include "tests/driver/words.h"

namespace driver {

using namespace engine;

namespace {

constexpr clock::DateTime kFirstDay{2024, 5, 1, 12, 0, 0};

// The transfer codes in scripts are made with these.
constexpr const char* kOrderKey = "order-of-tests";
constexpr const char* kTagKey = "tests-only!";

// Words are parted by blanks; "quotes" keep a name with blanks together. The rest after # is a comment.
std::vector<std::string> Split(const std::string& line) {
    std::vector<std::string> words;
    std::istringstream rest(line);
    std::string word;
    while (rest >> std::quoted(word) && !word.starts_with('#')) {
        words.push_back(word);
    }
    return words;
}

void FailOnReportedErrors() {
    std::string errors;
    for (const std::string& error : TakeReportedErrors()) {
        errors += "\n  " + error;
    }
    if (!errors.empty()) {
        throw Failure("The engine has reported errors:" + errors);
    }
}

}  // namespace

Driver::Driver() : calendar_(clock::ToTicks(kFirstDay)) {
    Start();
}

void Driver::Start(bool in_small_field) {
    run_.emplace();
    clock::SetCalendar(calendar_);
    app::StartGame(
        {.saves = saves_.path(), .seed = 1, .transfer_keys = {kOrderKey, kTagKey}, .is_small_field = in_small_field});
}

void Driver::Restart() {
    calendar_ = clock::UniversalTicks();
    run_.reset();
    Start();
}

void Driver::OpenSmallField() {
    run_.reset();
    Start(true);
}

void Driver::Step(int count) {
    for (int i = 0; i < count; ++i) {
        run_->Step();
        ++steps_;
        TellPage();
    }
}

// The way through the pages, for whoever reads how a script went.
void Driver::TellPage() {
    const std::string page = ReadValue("page").value();
    if (page != page_) {
        std::printf("%6ld  %s\n", steps_, page.c_str());
        page_ = page;
    }
}

void Driver::PressAt(Vector2 pixel) {
    MoveTo(pixel);
    input::feed::SetMouseButton(input::MouseButton::Left, true);
}
void Driver::MoveTo(Vector2 pixel) {
    input::feed::MoveMouse(pixel);
}
void Driver::Release() {
    input::feed::SetMouseButton(input::MouseButton::Left, false);
}

void Driver::Obey(const std::string& line) {
    std::vector<std::string> words = Split(line);
    if (words.empty()) {
        return;
    }
    const Word* word = FindWord(words.front());
    if (word == nullptr) {
        throw Failure("This word is unknown.");
    }
    words.erase(words.begin());
    word->obey(*this, words);
    FailOnReportedErrors();
}

void Driver::Play(const std::filesystem::path& script) {
    std::ifstream file(script);
    if (!file) {
        throw Failure(script.string() + " can't be read.");
    }
    std::string line;
    for (int number = 1; std::getline(file, line); ++number) {
        try {
            Obey(line);
        } catch (const std::exception& error) {
            throw Failure(script.string() + ":" + std::to_string(number) + ": " + line + "\n" + error.what());
        }
    }
    run_.reset();
    FailOnReportedErrors();  // of the game's end
}

}  // namespace driver
