#pragma once

#include <filesystem>
#include <functional>
#include <optional>
#include <stdexcept>
#include <string>
#include <vector>

#include "engine/base/maths.h"
#include "engine/run/run.h"
#include "game/system/stage_id.h"
#include "tests/driver/looks.h"
#include "tests/driver/recording.h"
#include "tests/support/temporary_folder.h"

// Plays the real game without a window: a fixed clock and seed, a save folder of its own, and a script of one
// command a line. README.md beside this file says what the words mean.

namespace driver {

// Ends a script: what it says is what the reader gets to see.
class Failure : public std::runtime_error {
public:
    using std::runtime_error::runtime_error;
};

void FailOnReportedErrors();

struct Options {
    std::filesystem::path saves = {};  // empty: a folder that goes with the driver
    std::uint64_t seed = 1;
    bool takes_pictures = true;
    void (*at_each_start)() = nullptr;  // before the first step
    bool tells_guessed = false;
    bool returns_at_marks = false;
    bool quits_on_arrival = false;
    std::optional<std::uint64_t> monkey_seed = {};
    int monkey_inputs = 150;  // from each mark
    std::optional<std::uint64_t> damage_seed = {};
    int damage_rounds = 1;                        // at each mark
    std::function<void(engine::Run&)> step = {};  // for who measures: makes each step, and nothing is printed
};

class Driver {
public:
    explicit Driver(Options options = {});  // the game is started, before its first step

    // To the script's end, and the game's. Throws a Failure that names the line.
    void Play(const std::filesystem::path& script);

    // For the words.
    const Options& options() const { return options_; }
    void Obey(const std::string& line);
    // Another script, seen from the one being played; between two of its marks where they are named.
    void Include(const std::filesystem::path& script, const std::string& from_mark, const std::string& to_mark);

    void Step(int count = 1);
    void StepUntil(const std::function<bool()>& is_so, const std::string& failure, int most_steps);
    long steps() const { return steps_; }

    // Ends the game and starts it again on the same saves, perhaps in a stage or a test scene.
    void Restart(eStageID stage = eStageID::None, const std::string& test_scene = "");
    void Quit();  // as the player does by closing the window; then it starts again
    void CopySavesTo(const std::filesystem::path& folder);  // and plays on there
    void SetScreen(int width, int height);
    void RecordTo(const std::filesystem::path& file);  // what is heard from now on, restarts included
    void SavePicture(const std::filesystem::path& file);
    bool has_drawn() const { return has_drawn_; }

    // The player's finger. Pressing and releasing take no time, the others do.
    void PressAt(engine::Vector2 pixel);
    void Release();
    void GlideTo(engine::Vector2 pixel, int steps);
    void TapAt(engine::Vector2 pixel);
    void DragAlong(const std::vector<engine::Vector2>& path, int steps_of_a_stroke);

private:
    void Start(eStageID stage = eStageID::None, const std::string& test_scene = "");
    void ListenIfRecording();
    void TellPage();

    Options options_;
    TemporaryFolder own_saves_;
    std::optional<Recording> recording_;
    std::optional<engine::Run> run_;
    std::int64_t calendar_;  // where the next run's clock begins
    int screen_width_ = 1024;
    int screen_height_ = 576;
    engine::Vector2 finger_;
    std::filesystem::path folder_;  // of the script that is being played
    Looks looks_;
    long steps_ = 0;
    std::string page_;
    bool has_drawn_ = false;
};

}  // namespace driver
