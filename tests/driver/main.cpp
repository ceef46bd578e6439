#include <iostream>
#include <string_view>

#include "tests/driver/driver.h"

namespace {

constexpr std::string_view kUsage =
    "driver [OPTION ...] SCRIPT ...\n"
    "  --saves DIR        plays on the saved game in DIR, and leaves it there\n"
    "  --seed N           of the game's chance\n"
    "  --no-pictures      passes `picture` over\n"
    "  --guessed          lists the pictures that lack a drawing, instead of failing at the first\n"
    "  --return-at-marks  leaves the stage at each mark, restarts the game and comes back\n"
    "  --quit-on-arrival  ends the game whenever she has just entered an area, and starts it again\n"
    "  --monkey SEED      goes on from each mark with random input, beside the script; no pictures\n"
    "  --inputs N         how many taps and drags the monkey makes from each mark\n"
    "  --damage SEED      resumes the stage from each mark with a damaged record, beside the script; no pictures\n"
    "  --rounds N         with how many different ones\n";

void Play(const driver::Options& options, const std::string& script) {
    driver::Driver driver(options);
    driver.Play(script);
    std::cout << script << ": played in " << driver.steps() << " steps\n";
}

}  // namespace

// Plays the scripts that are named. Stops at the first line that fails.
int main(int count, char** words) try {
    driver::Options options;
    for (int i = 1; i < count; ++i) {
        const std::string word = words[i];
        const bool has_value = i + 1 < count;
        if (word == "--saves" && has_value) {
            options.saves = words[++i];
        } else if (word == "--seed" && has_value) {
            options.seed = std::stoull(words[++i]);
        } else if (word == "--no-pictures") {
            options.takes_pictures = false;
        } else if (word == "--guessed") {
            options.tells_guessed = true;
        } else if (word == "--return-at-marks") {
            options.returns_at_marks = true;
        } else if (word == "--quit-on-arrival") {
            options.quits_on_arrival = true;
        } else if (word == "--monkey" && has_value) {
            options.monkey_seed = std::stoull(words[++i]);
            options.takes_pictures = false;  // what has drawn can't draw in a copy of the process
        } else if (word == "--inputs" && has_value) {
            options.monkey_inputs = std::stoi(words[++i]);
        } else if (word == "--damage" && has_value) {
            options.damage_seed = std::stoull(words[++i]);
            options.takes_pictures = false;
        } else if (word == "--rounds" && has_value) {
            options.damage_rounds = std::stoi(words[++i]);
        } else if (word.starts_with("--")) {
            throw driver::Failure(std::string(kUsage));
        } else {
            Play(options, word);
        }
    }
    return 0;
} catch (const std::exception& error) {
    std::cout.flush();
    std::cerr << error.what() << "\n";
    return 1;
}
