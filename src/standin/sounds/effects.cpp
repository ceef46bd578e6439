#include <array>

#include "standin/names.h"
#include "standin/sounds/track.h"

// Effects come in families that the ear tells apart; within one, the name chooses the pitch.

namespace standin {

namespace {

// Notes one after the other, each ringing to the end.
void Run(Track& track, const Voice& voice, int key, std::initializer_list<int> half_tones) {
    const float apart = track.seconds() / static_cast<float>(half_tones.size() + 2);
    float at = 0.0f;
    for (const int half_tone : half_tones) {
        track.Note(voice, at, track.seconds() - at, Hertz(key + half_tone), 0.45f);
        at += apart;
    }
}

void Step(Track& track) {
    track.Burst(0.0f, 0.08f, track.Between(250.0f, 600.0f), 0.3f);
}

void Right(Track& track) {
    Run(track, kBell, 12 + track.Below(3), {0, 4, 7, 12});
}

void Wrong(Track& track) {
    track.Note(kBuzzer, 0.0f, 0.13f, Hertz(-13), 0.4f);
    track.Note(kBuzzer, 0.17f, 0.22f, Hertz(-17), 0.4f);
}

void Take(Track& track) {
    Run(track, kBell, 19 + track.Below(4), {0, 5});
}

void Open(Track& track) {
    track.Burst(0.0f, 0.05f, 2500.0f, 0.6f);
    track.Note(kBuzzer, 0.06f, 0.3f, track.Between(90.0f, 140.0f), 0.25f, 1.8f);
}

void Slide(Track& track) {
    track.Swell(0.0f, track.seconds(), track.Between(300.0f, 900.0f), 0.5f);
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
    track.Note(kFlute, 0.0f, 0.16f, track.Between(280.0f, 420.0f), 0.5f, 2.2f);
}

void Cry(Track& track) {
    const float pitch = track.Between(520.0f, 800.0f);
    track.Note({0.5f, 0.3f, 0.03f, 0.2f}, 0.0f, 0.12f, pitch, 0.3f, 1.3f);
    track.Note({0.5f, 0.3f, 0.01f, 1.5f}, 0.11f, 0.28f, pitch * 1.3f, 0.3f, 0.65f);
}

void Phrase(Track& track) {
    constexpr std::array kScale = {0, 2, 4, 7, 9, 12};
    const auto any = [&] { return kScale[track.Below(kScale.size())]; };
    Run(track, kBell, 12, {any(), any(), any(), any(), any(), any()});
}

void Tone(Track& track) {
    track.Note(kBell, 0.0f, track.seconds(), Hertz(4 + track.Below(16)), 0.7f);
}

struct Family {
    void (*play)(Track&);
    float seconds;
    std::vector<std::string_view> words;
};

// The first that has a word of the name.
const Family& FamilyOf(std::string_view name) {
    static const Family kFamilies[] = {
        {Step, 0.2f, {"sefot"}},
        {Phrase, 1.5f, {"mbx"}},  // the music box plays one at a time
        {Wrong, 0.4f, {"miss", "buzzer", "batu", "notopen", "levlock"}},
        {Right, 0.5f, {"true", "clear", "maru", "finish", "match", "kira"}},
        {Take, 0.3f, {"get", "give", "piece"}},
        {Open, 0.4f, {"open", "opn", "unlock"}},
        {Cry, 0.4f, {"cry", "sekit", "meow", "call", "secrw", "bark", "croak", "hello"}},
        {Splash, 0.4f, {"water", "splash", "wtr"}},
        {Hop, 0.2f, {"jump", "jmp", "pop"}},
        {Slide, 0.2f, {"mov", "sli", "roll", "rot", "dash", "page"}},
        {Thud, 0.2f, {"set", "put", "fall", "drop", "land", "hit", "down", "dwn"}},
    };
    static const Family kOthers{Tone, 0.2f, {}};
    for (const Family& family : kFamilies) {
        if (HasAny(name, family.words)) {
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
