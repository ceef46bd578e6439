#include "standin/sounds/sounds.h"

#include <algorithm>
#include <cctype>
#include <cmath>

#include "catalogue/rsrc_wav.h"
#include "engine/base/enum_key.h"
#include "standin/drawings/drawing_files.h"
#include "standin/drawings/film.h"
#include "standin/drawings/shape.h"
#include "standin/names.h"
#include "standin/sounds/track.h"

namespace standin {

namespace {

constexpr float kJingle = 5.0f;         // the picture of a cleared world stands as long
constexpr float kNewFriend = 2.5f;      // the music is lowered as long
constexpr float kWayIntoAWorld = 3.3f;  // films whose music is called otherwise
constexpr float kOtherFilm = 6.5f;

// What is heard of music and surroundings, whatever the catalogue's volume makes of a recording.
constexpr float kMusic = 0.15f;
constexpr float kSurroundings = 0.035f;
constexpr float kThings = 0.06f;  // what code plays in a loop

struct Recipe {
    void (*play)(Track&, std::string_view name);
    float seconds;
    float loudness = 0.0f;  // 0: as it is written
    bool passes = false;    // it comes and goes; all else closes to a loop
};

// The music of "vid101303tut01" is "snd1013bgm03tut01".
float LengthOfItsFilm(std::string_view title) {
    for (const char* kind : {"vid1013", "prf1013"}) {
        if (const Element* film = FindDrawing(kind + std::string(title)); film != nullptr && IsFilm(*film)) {
            return NumberOf(*film, "seconds", kOtherFilm);
        }
    }
    return title.starts_with("03stgin") ? kWayIntoAWorld : kOtherFilm;
}

Recipe RecipeOf(std::string_view name) {
    // "snd0302seaplroll21", "snd02bgmfield00": the kind stands behind the area's digits.
    const std::string_view rest = name.substr(std::min(name.find_first_not_of("0123456789", 3), name.size()));
    if (name.starts_with("snd1013bgm")) {
        return {PlayTune, LengthOfItsFilm(rest.substr(3)), kMusic};
    }
    if (rest.starts_with("bgm")) {
        const bool is_opening = name.ends_with("in") || name.ends_with("start");
        return {PlayTune, is_opening ? SecondsOfABar(name) : LengthOfTune(name), kMusic};
    }
    if (rest.starts_with("me")) {
        return {PlayTune, Has(name, "clear") ? kJingle : kNewFriend, kMusic};
    }
    if (const float seconds = LengthOfSurroundings(name); seconds > 0.0f) {
        const bool is_env = rest.starts_with("env");
        // Areas play "snd0303envudw001" to "005" by turns, with pauses; "00" alone goes on and on.
        const bool is_listed = std::isdigit(static_cast<unsigned char>(name[name.size() - 3])) != 0;
        return {PlaySurroundings, seconds, is_env ? kSurroundings : kThings,
                is_env && (is_listed || Has(name, "wind"))};
    }
    return {PlayEffect, LengthOfEffect(name)};
}

// What the loudness curve leaves of the sound's own volume: half is 10 decibels less.
float ShareHeard(std::string_view name) {
    const auto id = engine::ValueOf<kvatRsrc::RsrcWav::eID>(name);
    return id ? std::pow(kvatRsrc::RsrcWav::GetVol(*id), 1.66f) : 1.0f;
}

}  // namespace

engine::SoundClipPtr SoundNamed(std::string_view name) {
    const Recipe recipe = RecipeOf(name);
    return std::make_shared<engine::SoundClip>(std::string(name), recipe.seconds, [name = std::string(name), recipe] {
        Track track(name, recipe.seconds);
        recipe.play(track, name);
        if (recipe.loudness > 0.0f) {
            track.Level(recipe.loudness / ShareHeard(name));
        }
        if (recipe.passes) {
            track.FadeEnds(1.0f);
        }
        return track.Samples();
    });
}

}  // namespace standin
