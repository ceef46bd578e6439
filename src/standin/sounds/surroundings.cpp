#include "standin/names.h"
#include "standin/sounds/track.h"

namespace standin {

namespace {

constexpr Voice kWhistle{.attack = 0.01f, .decay = 1.5f};

// Gusts that overlap, so that it never is quite still.
void Blow(Track& track, float hertz, float loudness) {
    const float apart = track.seconds() / 4.0f;
    for (int gust = 0; gust < 4; ++gust) {
        track.Swell(static_cast<float>(gust) * apart, 2.0f * apart, hertz * track.Between(0.7f, 1.4f),
                    loudness * track.Between(0.6f, 1.0f));
    }
}

// Calls of a few quick notes each, here and there.
void Call(Track& track, float apart, int notes, float hertz, float glide, float loudness) {
    for (float at = track.Between(0.0f, apart); at < track.seconds(); at += apart * track.Between(0.5f, 1.5f)) {
        const float pitch = hertz * track.Between(0.8f, 1.25f);
        for (int note = 0; note < notes; ++note) {
            track.Note(kWhistle, at + 0.09f * static_cast<float>(note), 0.06f, pitch, loudness, glide);
        }
    }
}

void Wind(Track& track) {
    Blow(track, 400.0f, 0.2f);
}

void Birds(Track& track) {
    Blow(track, 600.0f, 0.07f);
    Call(track, 2.0f, 3, 2800.0f, 1.3f, 0.08f);
}

void Crickets(Track& track) {
    Blow(track, 250.0f, 0.08f);
    Call(track, 0.9f, 4, 4200.0f, 1.0f, 0.03f);
}

void Water(Track& track) {
    Blow(track, 1500.0f, 0.09f);
    Call(track, 0.35f, 1, 600.0f, 1.8f, 0.06f);
}

void Deep(Track& track) {
    Blow(track, 120.0f, 0.3f);
    Call(track, 0.8f, 2, 320.0f, 2.0f, 0.12f);
}

void Engines(Track& track) {
    Blow(track, 70.0f, 0.4f);
}

void Rails(Track& track) {
    Blow(track, 150.0f, 0.2f);
    for (float at = 0.0f; at < track.seconds(); at += 1.0f) {
        track.Burst(at, 0.1f, 500.0f, 0.4f);
        track.Burst(at + 0.18f, 0.1f, 400.0f, 0.3f);
    }
}

constexpr struct {
    std::string_view word;
    void (*play)(Track&);
} kPlaces[] = {
    {"envbird", Birds},   {"envprs", Birds}, {"envned", Birds},     {"envnight", Crickets},
    {"envdsk", Crickets}, {"envven", Water}, {"envitk", Water},     {"envire", Water},
    {"envudw", Deep},     {"envdou", Deep},  {"envspace", Engines}, {"envtra", Rails},
};

}  // namespace

void PlaySurroundings(Track& track, std::string_view name) {
    for (const auto& [word, play] : kPlaces) {
        if (Has(name, word)) {
            return play(track);
        }
    }
    Wind(track);
}

}  // namespace standin
