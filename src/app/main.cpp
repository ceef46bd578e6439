#include <pthread.h>

#include <chrono>
#include <csignal>
#include <cstdlib>
#include <iostream>
#include <limits>
#include <random>
#include <string_view>
#include <thread>

#include "app/game.h"
#include "engine/audio/audio.h"
#include "engine/device/device.h"
#include "engine/picture/device/window.h"
#include "engine/run/clock.h"
#include "engine/run/run.h"
#include "engine/ui/font.h"
#include "game/debug/test_scenes.h"
#include "game/field/world_list.h"
#include "standin/standin.h"

namespace {

constexpr const char* kTitle = "A Girl and Her Cats";

constexpr std::string_view kUsage =
    "cats [--saves DIR] [--stage NAME] [--scene NAME] [--headless] [--steps N]\n"
    "  --saves DIR   keeps the saved game in DIR instead of the user's data folder\n"
    "  --stage NAME  opens a world at once, where it was left: Tutorial, Red, WaterBlue, Yellow, Green, Mago, Blue,\n"
    "                Cld, Yng, Adu, Old or Final\n"
    "  --scene NAME  opens one of the developers' test scenes, such as scnDebugZoomWindow; it saves only with --saves\n"
    "  --headless    plays without a window, as fast as it can\n"
    "  --steps N     ends after N steps; there are 30 in a second\n";

struct Options {
    app::Settings settings;
    bool wants_help = false;
    bool headless = false;
    long steps = std::numeric_limits<long>::max();
};

std::filesystem::path DataFolder() {
    if (const char* data = std::getenv("XDG_DATA_HOME"); data != nullptr && data[0] == '/') {
        return std::filesystem::path(data) / "cats";
    }
    if (const char* home = std::getenv("HOME"); home != nullptr && home[0] == '/') {
        return std::filesystem::path(home) / ".local/share/cats";
    }
    throw std::runtime_error("There is no home folder to keep the saved game in: name one with --saves.");
}

// Secrets come this way, since everybody on the machine can read the words of a command.
std::string Secret(const char* name) {
    const char* value = std::getenv(name);
    return value != nullptr ? value : "";
}

eStageID StageCalled(std::string_view name) {
    const auto stage = engine::ValueOf<eStageID>(name == "Tutorial" ? "Tutrial" : name == "Final" ? "Fnl" : name);
    if (!stage || *stage == eStageID::None) {
        throw std::runtime_error("There is no world " + std::string(name) + ".\n" + std::string(kUsage));
    }
    return FldStg::WorldClassOf(*stage).stage;
}

Options Parse(int count, char** words) {
    Options options;
    for (int i = 1; i < count; ++i) {
        const std::string_view word = words[i];
        const char* value = i + 1 < count ? words[i + 1] : nullptr;
        if (word == "--help") {
            options.wants_help = true;
            return options;
        } else if (word == "--headless") {
            options.headless = true;
        } else if (word == "--stage" && value != nullptr) {
            options.settings.stage = StageCalled(words[++i]);
        } else if (word == "--scene" && value != nullptr && Debug::IsTestScene(value)) {
            options.settings.test_scene = words[++i];
        } else if (word == "--saves" && value != nullptr) {
            options.settings.saves = words[++i];
        } else if (word == "--steps" && value != nullptr && std::atol(value) > 0) {
            options.steps = std::atol(words[++i]);
        } else {
            throw std::runtime_error("This can't be understood: " + std::string(word) + "\n" + std::string(kUsage));
        }
    }
    options.settings.transfer_keys = {Secret("CATS_TRANSFER_ORDER_KEY"), Secret("CATS_TRANSFER_TAG_KEY")};
    std::random_device chance;
    options.settings.seed = (std::uint64_t{chance()} << 32) | chance();
    return options;
}

// 30 steps a second, whatever the display does. Where drawing is slow, every other step goes unseen; where that
// isn't enough, the game slows down.
void PlayInWindow(engine::Run& run, long steps) {
    using Clock = std::chrono::steady_clock;
    constexpr auto kStep =
        std::chrono::duration_cast<Clock::duration>(std::chrono::seconds(1)) / engine::clock::kStepsPerSecond;
    Clock::time_point due = Clock::now();
    while (steps > 0) {
        std::this_thread::sleep_until(due);
        if (!engine::window::HandleEvents()) {
            return;
        }
        if (Clock::now() - due > kStep && steps > 1) {
            run.Step(engine::Run::Drawing::Off);
            due += kStep;
            --steps;
        }
        run.Step();
        due = std::max(due + kStep, Clock::now() - kStep);
        --steps;
    }
}

// As the player logs out, the display may go before the game does. Its library then ends the program by std::exit, from
// within the call that has failed. What she has done is stored even so.
class StoredAtExit {
public:
    explicit StoredAtExit(engine::Run& run) {
        s_end.run = &run;
        // What is written to that display would end the program at once. A browser would inherit SIG_IGN.
        std::signal(SIGPIPE, [](int) {});
        pthread_atfork(nullptr, nullptr, &BeMessageBox);
    }
    StoredAtExit(const StoredAtExit&) = delete;
    StoredAtExit& operator=(const StoredAtExit&) = delete;
    ~StoredAtExit() { s_end.run = nullptr; }

private:
    // The library shows a message in a copy of the process, and the game waits for that. The copy has nothing to store,
    // and ends at the first signal that tells it to. SIGHUP comes to it as SIGTERM.
    static void BeMessageBox() {
        s_end.run = nullptr;
        std::signal(SIGINT, SIG_DFL);
        std::signal(SIGTERM, SIG_DFL);
    }

    struct End {
        engine::Run* run;

        ~End() {
            if (run != nullptr) {
                try {
                    app::EndGame(*run);
                } catch (const std::exception& error) {
                    std::cerr << error.what() << "\n";
                }
            }
        }
    };
    // What belongs to the thread goes first. The game may have to play on until she is free, and needs its statics.
    static inline thread_local End s_end{};
};

void Play(Options options) {
    engine::Run run;
    const StoredAtExit even_then(run);
    engine::device::UseThisMachine();
    if (options.settings.saves.empty() && options.settings.test_scene.empty()) {
        options.settings.saves = DataFolder();
    }
    if (options.headless) {
        app::StartGame(options.settings);
        for (long step = 0; step < options.steps; ++step) {
            run.Step();
        }
    } else {
        engine::ui::CheckFont();
        engine::window::Open(kTitle);
        app::StartGame(options.settings);
        engine::window::SetIcon(standin::ProgramIcon());
        engine::audio::OpenDevice();
        PlayInWindow(run, options.steps);
    }
    engine::window::Hide();
    app::EndGame(run);
}

}  // namespace

int main(int count, char** words) {
    bool has_player = false;
    try {
        const Options options = Parse(count, words);
        has_player = !options.headless;
        options.wants_help ? void(std::cout << kUsage) : Play(options);
        return 0;
    } catch (const std::exception& error) {
        std::cerr << error.what() << "\n";
        if (has_player) {
            engine::window::ShowMessage(kTitle, error.what());
        }
        return 1;
    }
}
