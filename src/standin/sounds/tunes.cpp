#include <algorithm>
#include <array>
#include <cmath>

#include "standin/names.h"
#include "standin/sounds/track.h"

// A tune has two rounds of four lines of four bars: a theme, the theme with a close, another theme higher up, and the
// second again. What has less time ends as the first round's second line does.

namespace standin {

namespace {

constexpr int kBars = 32;
constexpr int kEighths = 8;  // of a bar

// What the music is for. All keys share the tones C D E G A, of which effects are made: so they fit everywhere.
enum class Key { C = 0, G = -5, F = -7, AMinor = -3, DMinor = 2 };  // half tones from the middle C
struct Mood {
    std::string_view word;
    Key key;
    float bar;  // seconds
    const Voice& lead;
    const Voice& answer;  // leads the second round
};
constexpr Mood kMoods[] = {
    {"home", Key::F, 2.8f, kPluck, kBell},
    {"field01", Key::F, 3.1f, kBell, kFlute},
    {"field", Key::C, 2.4f, kFlute, kPluck},
    {"contest", Key::G, 2.0f, kPluck, kFlute},
    {"sea", Key::F, 2.9f, kFlute, kBell},
    {"battle", Key::DMinor, 1.9f, kPluck, kFlute},
    {"street", Key::G, 2.2f, kPluck, kBell},
    {"fortune", Key::DMinor, 2.6f, kBell, kFlute},
    {"sshow", Key::AMinor, 2.3f, kPluck, kBell},
    {"ideal", Key::C, 2.8f, kBell, kFlute},
    {"tothedoor", Key::G, 2.6f, kFlute, kBell},
    {"nightforest", Key::AMinor, 3.2f, kFlute, kBell},
    {"space", Key::DMinor, 2.6f, kBell, kPluck},
    {"celebrate", Key::C, 2.1f, kBell, kPluck},
    {"travel", Key::G, 2.2f, kPluck, kFlute},
    {"family", Key::F, 2.7f, kFlute, kPluck},
    {"starrail", Key::AMinor, 3.0f, kBell, kFlute},
    {"maze", Key::DMinor, 2.8f, kBell, kFlute},
    {"bye", Key::DMinor, 3.3f, kFlute, kBell},
    {"part", Key::AMinor, 3.4f, kFlute, kBell},
    {"album", Key::F, 3.0f, kBell, kFlute},
    {"photolayer", Key::C, 2.9f, kPluck, kFlute},
    {"evepicture", Key::F, 3.2f, kBell, kFlute},
    {"entrance", Key::G, 2.7f, kBell, kFlute},
    {"gacya", Key::G, 1.9f, kPluck, kBell},
    {"hospital", Key::DMinor, 2.8f, kFlute, kBell},
    {"mestageclear", Key::C, 1.25f, kBell, kBell},
    {"mepup", Key::C, 1.25f, kPluck, kBell},
    {"", Key::C, 2.4f, kPluck, kFlute},
};

const Mood& MoodOf(std::string_view name) {
    return *std::ranges::find_if(kMoods, [name](const Mood& mood) { return Has(name, mood.word); });
}

using Scale = std::array<int, 7>;
constexpr Scale kMajor = {0, 2, 4, 5, 7, 9, 11};
constexpr Scale kMinor = {0, 2, 3, 5, 7, 8, 10};

constexpr Voice kPad{0.3f, 0.1f, 0.4f, 2.5f};

// Chords by the step of the scale that they stand on.
using Line = std::array<int, 4>;
constexpr Line kThemes[] = {{0, 4, 5, 3}, {0, 5, 3, 4}, {0, 3, 0, 4}, {0, 2, 3, 4}};
constexpr Line kChanges[] = {{3, 4, 2, 5}, {5, 3, 0, 4}, {3, 0, 3, 4}};

// An x begins a note, which lasts until the next.
constexpr std::string_view kRhythms[] = {"x-x-x-x-", "x--xx-x-", "x-xxx---", "xxx-x-x-", "x---x-xx", "x-x-xxx-"};
constexpr std::string_view kLongNotes = "x-x-x---";
constexpr std::string_view kLastNote = "x-------";

class Tune {
public:
    Tune(Track& track, std::string_view name)
        : track_(track),
          mood_(MoodOf(name)),
          scale_(mood_.key == Key::AMinor || mood_.key == Key::DMinor ? kMinor : kMajor),
          bars_(std::max(1, static_cast<int>(std::lround(track.seconds() / mood_.bar)))),
          eighth_(track.seconds() / static_cast<float>(bars_ * kEighths)) {}

    void Play() {
        if (bars_ < kBars) {
            return PlayRound(std::min(0, bars_ - 8));
        }
        PlayRound(0);
        lead_ = &mood_.answer;
        PlayRound(16);
    }

private:
    struct Tone {
        int start;  // eighths
        int length;
        int step;  // of the scale
    };
    using Melody = std::array<std::vector<Tone>, 4>;

    void PlayRound(int bar) {
        const Line theme = kThemes[track_.Below(std::size(kThemes))];
        const Line closing = {theme[0], theme[1], 4, 0};
        const Line change = kChanges[track_.Below(std::size(kChanges))];
        const Melody first = MakeMelody(theme, 7, kLongNotes);
        Melody second = MakeMelody(closing, 7, kLastNote);
        std::copy_n(first.begin(), 2, second.begin());
        second.back().front().step = 7;  // home

        PlayLine(bar, theme, first, bar > 0);
        PlayLine(bar + 4, closing, second, true);
        PlayLine(bar + 8, change, MakeMelody(change, 9, kLongNotes), true);
        PlayLine(bar + 12, closing, second, true);
    }

    float Pitch(int step) const { return Hertz(static_cast<int>(mood_.key) + scale_[step % 7] + 12 * (step / 7)); }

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
                const float loudness = tone.start % 4 == 0 ? 0.4f : 0.3f;
                Sound(*lead_, start + tone.start, tone.length + 1, Pitch(tone.step), loudness);
                Sound(*lead_, start + tone.start + 3, tone.length, Pitch(tone.step), 0.25f * loudness);  // an echo
            }
            float low = Pitch(chords[bar]) / 2.0f;
            low /= low > 150.0f ? 2.0f : 1.0f;
            Sound(kBass, start, 5, low, 0.25f);
            Sound(kBass, start + 4, 4, low * 1.5f, 0.15f);
            Sound(kPad, start, 10, Pitch(chords[bar] + 2), 0.08f);
            for (int beat = 0; is_accompanied && beat < 4; ++beat) {
                Sound(kPluck, start + 2 * beat + 1, 2, Pitch(chords[bar] + 2 * (1 + beat % 2)), 0.1f);
            }
        }
    }

    void Sound(const Voice& voice, int start, int length, float hertz, float loudness) {
        if (start >= 0 && start < bars_ * kEighths) {
            const float from = static_cast<float>(start) * eighth_;
            const float seconds = static_cast<float>(length) * eighth_;
            track_.Note(voice, from, bars_ < kBars ? std::min(seconds, track_.seconds() - from) : seconds, hertz,
                        loudness);
        }
    }

    Track& track_;
    const Mood& mood_;
    const Scale& scale_;
    int bars_;
    float eighth_;
    const Voice* lead_ = &mood_.lead;
};

}  // namespace

float SecondsOfABar(std::string_view name) {
    return MoodOf(name).bar;
}

float LengthOfTune(std::string_view name) {
    return kBars * SecondsOfABar(name);
}

void PlayTune(Track& track, std::string_view name) {
    Tune(track, name).Play();
}

}  // namespace standin
