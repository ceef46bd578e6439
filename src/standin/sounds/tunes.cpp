#include <algorithm>
#include <array>

#include "standin/names.h"
#include "standin/sounds/track.h"

// A tune is four lines of four bars: a theme, the theme with a close, another theme higher up, and the second again.

namespace standin {

namespace {

constexpr int kBars = 16;
constexpr int kEighths = 8;  // of a bar

using Scale = std::array<int, 7>;
constexpr Scale kMajor = {0, 2, 4, 5, 7, 9, 11};
constexpr Scale kMinor = {0, 2, 3, 5, 7, 8, 10};
constexpr std::string_view kDarkWords[] = {"night", "maze", "space", "fortune", "bye", "part", "hospital", "battle"};

// Chords by the step of the scale that they stand on.
using Line = std::array<int, 4>;
constexpr Line kThemes[] = {{0, 4, 5, 3}, {0, 5, 3, 4}, {0, 3, 0, 4}, {0, 2, 3, 4}};
constexpr Line kChanges[] = {{3, 4, 2, 5}, {5, 3, 0, 4}, {3, 0, 3, 4}};

// An x begins a note, which lasts until the next.
constexpr std::string_view kRhythms[] = {"x-x-x-x-", "x--xx-x-", "x-xxx---", "xxx-x-x-", "x---x-xx", "x-x-xxx-"};
constexpr std::string_view kLongNotes = "x-x-x---";
constexpr std::string_view kLastNote = "x-------";

// An opening and the loop after it share their key and pace.
unsigned SeedOf(std::string_view name) {
    const bool is_paired = name.ends_with("in") || name.ends_with("lp");
    return HashOf(is_paired ? name.substr(std::min<std::size_t>(12, name.size() - 2), 5) : name);
}

float SecondsOfABar(std::string_view name) {
    return 2.0f + 0.1f * static_cast<float>(SeedOf(name) % 6);
}

class Tune {
public:
    Tune(Track& track, std::string_view name)
        : track_(track),
          scale_(HasAny(name, kDarkWords) ? kMinor : kMajor),
          key_(static_cast<int>(SeedOf(name) / 8 % 9) - 4),
          eighth_(SecondsOfABar(name) / kEighths),
          lead_(std::array{kBell, kFlute, kPluck}[SeedOf(name) / 128 % 3]) {}

    void Play() {
        const Line theme = kThemes[track_.Below(std::size(kThemes))];
        const Line closing = {theme[0], theme[1], 4, 0};
        const Line change = kChanges[track_.Below(std::size(kChanges))];
        const Melody first = MakeMelody(theme, 7, kLongNotes);
        Melody second = MakeMelody(closing, 7, kLastNote);
        std::copy_n(first.begin(), 2, second.begin());
        second.back().front().step = 7;  // home

        PlayLine(0, theme, first, false);
        PlayLine(4, closing, second, true);
        PlayLine(8, change, MakeMelody(change, 10, kLongNotes), true);
        PlayLine(12, closing, second, true);
    }

private:
    struct Tone {
        int start;  // eighths
        int length;
        int step;  // of the scale
    };
    using Melody = std::array<std::vector<Tone>, 4>;

    float Pitch(int step) const { return Hertz(key_ + scale_[step % 7] + 12 * (step / 7)); }

    // Small steps round a middle, and on the strong beats a tone of the chord.
    Melody MakeMelody(const Line& chords, int middle, std::string_view last_rhythm) {
        const std::string_view rhythms[] = {kRhythms[track_.Below(std::size(kRhythms))],
                                            kRhythms[track_.Below(std::size(kRhythms))]};
        Melody melody;
        int step = middle;
        for (std::size_t bar = 0; bar < melody.size(); ++bar) {
            const std::string_view rhythm = bar == 3 ? last_rhythm : rhythms[bar % 2];
            for (std::size_t at = 0; at < kEighths; at = rhythm.find('x', at + 1)) {
                const int way = step > middle + 2 ? -1 : step < middle - 2 ? 1 : 2 * track_.Below(2) - 1;
                do {
                    step += way;
                } while (at % 4 == 0 && !IsInChord(step, chords[bar]));
                const std::size_t end = std::min<std::size_t>(rhythm.find('x', at + 1), kEighths);
                melody[bar].push_back({static_cast<int>(at), static_cast<int>(end - at), step});
            }
        }
        return melody;
    }

    static bool IsInChord(int step, int chord) {
        const int above = (step + 7 - chord) % 7;
        return above == 0 || above == 2 || above == 4;
    }

    void PlayLine(int first_bar, const Line& chords, const Melody& melody, bool is_accompanied) {
        for (int bar = 0; bar < 4; ++bar) {
            const int start = (first_bar + bar) * kEighths;
            for (const Tone& tone : melody[bar]) {
                Sound(lead_, start + tone.start, tone.length, Pitch(tone.step), 0.4f);
            }
            Sound(kBass, start, 4, Pitch(chords[bar]) / 4.0f, 0.4f);
            Sound(kBass, start + 4, 4, Pitch(chords[bar] + 4) / 4.0f, 0.3f);
            for (int beat = 0; is_accompanied && beat < 4; ++beat) {
                Sound(kPluck, start + 2 * beat + 1, 1, Pitch(chords[bar] + 2 * (1 + beat % 2)) / 2.0f, 0.15f);
            }
        }
    }

    void Sound(const Voice& voice, int start, int length, float hertz, float loudness) {
        const float from = static_cast<float>(start) * eighth_;
        const float seconds = std::min(static_cast<float>(length) * eighth_, track_.seconds() - from);
        if (seconds > 0.05f) {
            track_.Note(voice, from, seconds, hertz, loudness);
        }
    }

    Track& track_;
    Scale scale_;
    int key_;
    float eighth_;
    Voice lead_;
};

}  // namespace

float LengthOfTune(std::string_view name) {
    return kBars * SecondsOfABar(name);
}

void PlayTune(Track& track, std::string_view name) {
    Tune(track, name).Play();
}

}  // namespace standin
