#include <algorithm>

#include "standin/names.h"
#include "standin/sounds/track.h"

// What is heard for as long as one is there: surroundings, and things that code plays in a loop.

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

// --- Things that go on for as long as code plays them

void Fire(Track& track) {
    Blow(track, 200.0f, 0.1f);
    for (float at = 0.0f; at < track.seconds(); at += track.Between(0.02f, 0.3f)) {
        track.Burst(at, track.Between(0.01f, 0.05f), track.Between(1500.0f, 5000.0f), track.Between(0.1f, 0.5f));
    }
}

void Snore(Track& track) {
    track.Swell(0.0f, 1.4f, 500.0f, 0.5f);
    for (float at = 0.2f; at < 1.2f; at += 0.045f) {  // it rattles
        track.Burst(at, 0.04f, 300.0f, 0.4f);
    }
    track.Swell(1.7f, 1.2f, 1100.0f, 0.25f);
}

void Whirl(Track& track) {
    Blow(track, 900.0f, 0.3f);
    Call(track, 0.15f, 1, 350.0f, 1.8f, 0.07f);
}

void Roll(Track& track) {
    Blow(track, 250.0f, 0.3f);
    for (float at = 0.0f; at < track.seconds(); at += 0.125f) {
        track.Burst(at, 0.05f, 900.0f, 0.15f);
    }
}

void Peck(Track& track) {
    for (float at = 0.0f; at < track.seconds(); at += track.Between(0.15f, 0.6f)) {
        track.Burst(at, 0.03f, track.Between(2000.0f, 3000.0f), 0.4f);
    }
}

void Fret(Track& track) {
    for (float at = 0.0f; at < track.seconds(); at += track.Between(0.25f, 0.9f)) {
        track.Note(kWhistle, at, 0.16f, track.Between(560.0f, 680.0f), 0.2f, 0.8f);
    }
}

constexpr struct Place {
    std::string_view word;
    void (*play)(Track&);
    float seconds = 12.0f;
} kPlaces[] = {
    {"envbird", Birds},       {"envprs", Birds},         {"envned", Birds},       {"envnight", Crickets},
    {"envdsk", Crickets},     {"envven", Water},         {"envitk", Water},       {"envire", Water},
    {"envudw", Deep, 5.0f},   {"envdou", Deep, 5.0f},    {"envspace", Engines},   {"envtra", Rails},
    {"envfield00", Birds},    {"envfield01", Crickets},  {"envwind", Wind, 6.0f}, {"env", Wind},
    {"bonfire", Fire},        {"zzz", Snore, 3.6f},      {"swirl", Whirl, 4.0f},  {"carmov", Roll, 1.0f},
    {"kmamovlp", Roll, 1.0f}, {"uplp", Roll, 1.0f},      {"trnmove", Roll, 1.0f}, {"motdash", Roll, 0.5f},
    {"birdeat", Peck, 6.0f},  {"penmomact", Fret, 6.0f},
};

const Place* PlaceOf(std::string_view name) {
    const auto* found = std::ranges::find_if(kPlaces, [name](const Place& place) { return Has(name, place.word); });
    return found != std::end(kPlaces) ? found : nullptr;
}

}  // namespace

float LengthOfSurroundings(std::string_view name) {
    const Place* place = PlaceOf(name);
    return place != nullptr ? place->seconds : 0.0f;
}

void PlaySurroundings(Track& track, std::string_view name) {
    PlaceOf(name)->play(track);
}

}  // namespace standin
