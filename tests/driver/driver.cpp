#include "tests/driver/driver.h"

#include <cstdio>
#include <fstream>
#include <iomanip>
#include <span>
#include <sstream>

#include "app/game.h"
#include "engine/audio/audio.h"
#include "engine/base/log.h"
#include "engine/device/device.h"
#include "engine/input/input.h"
#include "engine/picture/picture.h"
#include "engine/run/clock.h"
#include "engine/storage/store.h"
#include "tests/driver/values.h"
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

}  // namespace

void FailOnReportedErrors() {
    std::string errors;
    for (const std::string& error : TakeReportedErrors()) {
        errors += "\n  " + error;
    }
    if (!errors.empty()) {
        throw Failure("The engine has reported errors:" + errors);
    }
}

Driver::Driver(Options options) : options_(std::move(options)), calendar_(clock::ToTicks(kFirstDay)) {
    Start();
}

void Driver::Start(eStageID stage, const std::string& test_scene) {
    run_.emplace();
    clock::SetCalendar(calendar_);
    SetScreen(screen_width_, screen_height_);
    app::StartGame({.saves = options_.saves.empty() ? own_saves_.path() : options_.saves,
                    .seed = options_.seed,
                    .transfer_keys = {kOrderKey, kTagKey},
                    .stage = stage,
                    .test_scene = test_scene});
    ListenIfRecording();
    if (options_.at_each_start != nullptr) {
        options_.at_each_start();
    }
}

void Driver::Restart(eStageID stage, const std::string& test_scene) {
    calendar_ = clock::UniversalTicks();
    run_.reset();
    Start(stage, test_scene);
}

void Driver::Quit() {
    app::EndGame(*run_);
    Restart();
}

void Driver::CopySavesTo(const std::filesystem::path& folder) {
    std::filesystem::copy(storage::Folder(), folder, std::filesystem::copy_options::recursive);
    storage::SetFolder(folder);
    options_.saves = folder;
}

void Driver::SetScreen(int width, int height) {
    device::Data().screen_width = screen_width_ = width;
    device::Data().screen_height = screen_height_ = height;
}

void Driver::RecordTo(const std::filesystem::path& file) {
    recording_.emplace(file);
    ListenIfRecording();
}

void Driver::SavePicture(const std::filesystem::path& file) {
    std::filesystem::create_directories(file.parent_path());
    has_drawn_ = true;
    if (!picture::SavePicture(picture::TakePicture(), file)) {
        throw Failure("The picture can't be written: " + file.string());
    }
}

void Driver::ListenIfRecording() {
    if (recording_) {
        audio::Record([this](std::span<const float> heard) { recording_->Add(heard); });
    }
}

void Driver::Step(int count) {
    for (int i = 0; i < count; ++i) {
        ++steps_;
        if (options_.step) {
            options_.step(*run_);
            continue;
        }
        run_->Step();
        TellPage();
        looks_.CheckCloseUp();
        looks_.CheckPictures(options_.tells_guessed);
        Looks::CheckLoops();
    }
}

void Driver::StepUntil(const std::function<bool()>& is_so, const std::string& failure, int most_steps) {
    for (int i = 0; !is_so(); ++i) {
        FailOnReportedErrors();
        if (i == most_steps) {
            throw Failure(failure + " after " + std::to_string(most_steps) + " steps. " + WhatIsThere());
        }
        Step();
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
    finger_ = pixel;
    input::feed::MoveMouse(pixel);
    input::feed::SetMouseButton(input::MouseButton::Left, true);
}

void Driver::Release() {
    input::feed::SetMouseButton(input::MouseButton::Left, false);
    input::feed::MoveMouse(finger_ + Vector2{40.0f, 25.0f});  // a hand goes on at once
}

void Driver::GlideTo(Vector2 pixel, int steps) {
    for (int i = 1; i <= steps; ++i) {
        input::feed::MoveMouse(Lerp(finger_, pixel, static_cast<float>(i) / static_cast<float>(steps)));
        Step();
    }
    finger_ = pixel;
}

void Driver::TapAt(Vector2 pixel) {
    PressAt(pixel);
    Step(2);
    Release();
    Step();
}

void Driver::DragAlong(const std::vector<Vector2>& path, int steps_of_a_stroke) {
    PressAt(path.front());
    Step();
    for (const Vector2 point : std::span(path).subspan(1)) {
        GlideTo(point, steps_of_a_stroke);
    }
    Release();
    Step();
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

void Driver::Include(const std::filesystem::path& script, const std::string& from_mark, const std::string& to_mark) {
    const std::filesystem::path path = (folder_ / script).lexically_normal();
    std::ifstream file(path);
    if (!file) {
        throw Failure(path.string() + " can't be read.");
    }
    const std::filesystem::path outer_folder = std::exchange(folder_, path.parent_path());
    bool has_begun = from_mark.empty();
    bool has_ended = false;
    std::string line;
    for (int number = 1; !has_ended && std::getline(file, line); ++number) {
        try {
            if (has_begun) {
                Obey(line);
            }
        } catch (const std::exception& error) {
            throw Failure(path.string() + ":" + std::to_string(number) + ": " + line + "\n" + error.what());
        }
        has_begun = has_begun || Split(line) == Arguments{"mark", from_mark};
        has_ended = Split(line) == Arguments{"mark", to_mark};
    }
    if (!has_begun || (!to_mark.empty() && !has_ended)) {
        throw Failure(path.string() + " has no such mark.");
    }
    folder_ = outer_folder;
}

void Driver::Play(const std::filesystem::path& script) {
    Include(script, "", "");
    run_.reset();
    FailOnReportedErrors();  // of the game's end
}

}  // namespace driver
