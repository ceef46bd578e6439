#pragma once

#include <filesystem>
#include <optional>
#include <stdexcept>
#include <string>

#include "engine/base/maths.h"
#include "engine/run/run.h"
#include "tests/support/temporary_folder.h"

// Plays the real game without a window: a fixed clock and seed, a save folder of its own, and a script of one
// command a line. README.md beside this file says what the words mean.

namespace driver {

// Ends a script: what it says is what the reader gets to see.
class Failure : public std::runtime_error {
public:
    using std::runtime_error::runtime_error;
};

class Driver {
public:
    Driver();  // the game is started, before its first step

    // To the script's end, and the game's. Throws a Failure that names the line.
    void Play(const std::filesystem::path& script);

    // For the words.
    void Step(int count = 1);
    void Restart();         // ends the game and starts it again on the same saves
    void OpenSmallField();  // the same, and the small field begins instead
    void PressAt(engine::Vector2 pixel);
    void MoveTo(engine::Vector2 pixel);
    void Release();
    long steps() const { return steps_; }

private:
    void Start(bool in_small_field = false);
    void TellPage();
    void Obey(const std::string& line);

    TemporaryFolder saves_;
    std::optional<engine::Run> run_;
    std::int64_t calendar_;  // where the next run's clock begins
    long steps_ = 0;
    std::string page_;
};

}  // namespace driver
