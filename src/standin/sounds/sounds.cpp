#include "standin/sounds/sounds.h"

#include <cctype>

#include "standin/drawings/drawing_files.h"
#include "standin/drawings/film.h"
#include "standin/drawings/shape.h"
#include "standin/names.h"
#include "standin/sounds/track.h"

namespace standin {

namespace {

// What the game waits for stays short.
constexpr float kOpening = 2.0f;  // of a piece of music, before its loop
constexpr float kJingle = 1.5f;
constexpr float kPassingNoise = 2.0f;  // one of a numbered list
constexpr float kSurroundings = 8.0f;

struct Recipe {
    void (*play)(Track&, std::string_view name);
    float seconds;
};

// The music of "vid101303tut01" is "snd1013bgm03tut01".
float LengthOfItsFilm(std::string_view title) {
    for (const char* kind : {"vid1013", "prf1013"}) {
        if (const Element* film = FindDrawing(kind + std::string(title)); film != nullptr && IsFilm(*film)) {
            return NumberOf(*film, "seconds", kOpening);
        }
    }
    return kOpening;
}

Recipe RecipeOf(std::string_view name) {
    // "snd0302seaplroll21": the kind stands behind the area's four digits.
    const std::string_view rest = name.size() > 7 ? name.substr(7) : name;
    if (name.starts_with("snd1013bgm")) {
        return {PlayTune, LengthOfItsFilm(rest.substr(3))};
    }
    if (rest.starts_with("bgm")) {
        const bool is_opening = name.ends_with("in") || name.ends_with("start");
        return {PlayTune, is_opening ? kOpening : LengthOfTune(name)};
    }
    if (rest.starts_with("env")) {
        const bool is_listed = std::isdigit(static_cast<unsigned char>(name[name.size() - 3])) != 0;
        return {PlaySurroundings, is_listed ? kPassingNoise : kSurroundings};
    }
    return rest.starts_with("me") ? Recipe{PlayTune, kJingle} : Recipe{PlayEffect, LengthOfEffect(name)};
}

}  // namespace

engine::SoundClipPtr SoundNamed(std::string_view name) {
    const Recipe recipe = RecipeOf(name);
    return std::make_shared<engine::SoundClip>(std::string(name), recipe.seconds, [name = std::string(name), recipe] {
        Track track(name, recipe.seconds);
        recipe.play(track, name);
        return track.Samples();
    });
}

}  // namespace standin
