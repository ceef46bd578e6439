#include <array>

#include "standin/names.h"
#include "standin/sounds/track.h"

// Effects come in families that the ear tells apart; within one, the name chooses the pitch.

namespace standin {

namespace {

// All music has these tones.
constexpr std::array kScale = {0, 2, 4, 7, 9, 12};

int AnyTone(Track& track) {
    return kScale[track.Below(kScale.size())];
}

// Notes one after the other, each ringing to the end.
void Run(Track& track, const Voice& voice, std::initializer_list<int> half_tones, float loudness = 0.4f) {
    const float apart = track.seconds() / static_cast<float>(half_tones.size() + 3);
    float at = 0.0f;
    for (const int half_tone : half_tones) {
        track.Note(voice, at, track.seconds() - at, Hertz(half_tone), loudness);
        at += apart;
    }
}

// Steps: a sole, and what it stands on.
void Tread(Track& track) {
    track.Burst(0.0f, 0.09f, track.Between(350.0f, 450.0f), 0.8f);
}

void TreadSoftly(Track& track) {
    track.Swell(0.0f, 0.11f, track.Between(500.0f, 800.0f), 0.5f);
}

void TreadWood(Track& track) {
    track.Note(kPluck, 0.0f, 0.08f, track.Between(150.0f, 190.0f), 0.35f, 0.7f);
    track.Burst(0.0f, 0.05f, 700.0f, 0.5f);
}

void TreadMetal(Track& track) {
    track.Note(kBell, 0.0f, 0.15f, track.Between(900.0f, 1000.0f), 0.07f);
    track.Burst(0.0f, 0.06f, 900.0f, 0.9f);
}

void Right(Track& track) {
    track.Below(2) == 0 ? Run(track, kBell, {12, 16, 19, 24}) : Run(track, kBell, {7, 12, 16, 19});
}

void Wrong(Track& track) {
    track.Note(kPluck, 0.0f, 0.2f, Hertz(-5), 0.5f);
    track.Note(kPluck, 0.16f, 0.34f, Hertz(-12), 0.5f);
}

void Take(Track& track) {
    const int tone = std::array{14, 19, 21}[track.Below(3)];
    Run(track, kBell, {tone, tone + 5});
}

void Open(Track& track) {
    track.Burst(0.0f, 0.05f, 2500.0f, 0.5f);
    track.Note(kBuzzer, 0.06f, 0.3f, track.Between(90.0f, 140.0f), 0.2f, 1.8f);
}

void Slide(Track& track) {
    track.Swell(0.0f, track.seconds(), track.Between(500.0f, 900.0f), 0.6f);
}

// Heard over and over, for as long as a finger draws.
void Rub(Track& track) {
    track.Swell(0.0f, track.seconds(), 1500.0f, 0.2f);
}

void Splash(Track& track) {
    track.Burst(0.0f, track.seconds(), 3000.0f, 0.5f);
    track.Note(kFlute, 0.03f, 0.1f, 400.0f, 0.3f, 2.0f);
}

void Thud(Track& track) {
    track.Note(kPluck, 0.0f, 0.15f, track.Between(110.0f, 170.0f), 0.8f, 0.6f);
    track.Burst(0.0f, 0.05f, 1200.0f, 0.4f);
}

void Hop(Track& track) {
    track.Note(kFlute, 0.0f, 0.16f, track.Between(280.0f, 420.0f), 0.4f, 2.2f);
}

void Cry(Track& track) {
    const float pitch = track.Between(520.0f, 800.0f);
    track.Note({0.5f, 0.3f, 0.03f, 0.2f}, 0.0f, 0.12f, pitch, 0.2f, 1.3f);
    track.Note({0.5f, 0.3f, 0.01f, 1.5f}, 0.11f, 0.28f, pitch * 1.3f, 0.2f, 0.65f);
}

// A baby that nobody comforts: it wails, and now and then gets its breath back.
void Weep(Track& track) {
    constexpr Voice kThroat{0.6f, 0.4f, 0.03f, 0.6f};
    for (float at = 0.0f; at < track.seconds() - 1.0f;) {
        const float pitch = track.Between(420.0f, 520.0f);
        const float length = track.Between(0.4f, 0.9f);
        track.Note(kThroat, at, length, pitch, 0.12f, 0.8f);
        track.Note(kThroat, at, length, pitch + 7.0f, 0.06f, 0.8f);  // the voice trembles
        track.Note(kThroat, at, length, pitch * 2.0f, 0.06f, 0.8f);  // and is shrill
        at += length + 0.1f;
        if (track.Below(3) == 0) {
            track.Swell(at, 0.3f, 2500.0f, 0.12f);
            at += 0.5f;
        }
    }
}

void Phrase(Track& track) {
    const auto any = [&] { return 12 + AnyTone(track); };
    Run(track, kBell, {any(), any(), any(), any(), any(), any()}, 0.3f);
}

// Beside a film, over the music.
void Story(Track& track) {
    const auto any = [&] { return 12 + AnyTone(track); };
    Run(track, kBell, {any(), any(), any(), any(), any(), any(), any(), any()}, 0.12f);
}

// What a finger does: short, so that ten in a row don't tire.
void Click(Track& track) {
    track.Note(kPluck, 0.0f, 0.1f, Hertz(12 + AnyTone(track)), 0.5f);
}

void Tone(Track& track) {
    track.Note(kBell, 0.0f, track.seconds(), Hertz(12 + AnyTone(track)), 0.4f);
}

struct Family {
    void (*play)(Track&);
    float seconds;
    std::vector<std::string_view> words;
};

// What it is the sound of: "doropn" of "snd0326sestereodoropn".
std::string_view ThingOf(std::string_view name) {
    const std::string_view thing = name.substr(name.find("se") + 2);
    return thing.starts_with("stereo") ? thing.substr(6) : thing;
}

// The first that has a word of the name.
const Family& FamilyOf(std::string_view name) {
    static const Family kFamilies[] = {
        {Phrase, 1.5f, {"mbxscore"}},  // the music box plays one at a time
        {TreadWood, 0.2f, {"wod"}},
        {TreadMetal, 0.2f, {"fotmetal"}},
        {TreadSoftly, 0.2f, {"fotlawn", "fotprairie", "fotrug", "fotdirt", "fotcat", "blulawn", "grerug"}},
        {Tread, 0.2f, {"fot"}},
        {Wrong, 0.5f, {"miss", "buzzer", "batu", "notopen", "levlock"}},
        {Right, 0.8f, {"true", "clear", "maru", "finish", "match", "kira", "titstart", "stagein"}},
        {Take, 0.4f, {"get", "give", "piece"}},
        {Open, 0.4f, {"open", "opn", "unlock"}},
        {Weep, 7.0f, {"babcry"}},
        {Cry, 0.4f, {"cry",  "kitbl", "kitgre", "kitpur", "kitred", "kitwbl", "kityel",
                     "meow", "call",  "crw",    "bark",   "croak",  "hello",  "owl",
                     "mky",  "dog",   "hombea", "homfox", "homali", "pgn",    "chick"}},
        {Splash, 0.4f, {"water", "splash", "wtr"}},
        {Hop, 0.2f, {"jump", "jmp", "pop"}},
        {Rub, 0.15f, {"drwsliswitch"}},
        {Click, 0.1f, {"sel", "btn", "swi", "push", "tap", "grab", "hornum", "comok", "cancel", "back", "pzlset"}},
        {Slide, 0.3f, {"mov", "sli", "roll", "rot", "dash", "page", "brditk", "brdned", "brdven"}},
        {Thud, 0.2f, {"set", "put", "fall", "drop", "land", "hit", "down", "dwn"}},
    };
    static const Family kOthers{Tone, 0.4f, {}};
    static const Family kFilm{Story, 5.0f, {}};
    if (name.starts_with("snd1013")) {
        return kFilm;
    }
    const std::string_view thing = ThingOf(name);
    for (const Family& family : kFamilies) {
        if (HasAny(thing, family.words)) {
            return family;
        }
    }
    return kOthers;
}

}  // namespace

float LengthOfEffect(std::string_view name) {
    return FamilyOf(name).seconds;
}

void PlayEffect(Track& track, std::string_view name) {
    FamilyOf(name).play(track);
}

}  // namespace standin
