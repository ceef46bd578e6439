#pragma once

#include <optional>
#include <vector>

#include "engine/animation/animation_clip.h"
#include "standin/events/event_line.h"

// What the lines for things mean, in timelines and clips alike: each changes a few numbers of its object.

namespace standin {

struct Change {
    engine::Animated property;
    float start = 0.0f;
    float time = 0.0f;
    std::optional<float> from = std::nullopt;  // none: as it is found
    std::optional<float> to = std::nullopt;    // none: back to where it began
    bool is_even = false;                      // else it speeds up and slows down
    // On its way it swings out and back, so many times.
    float swing = 0.0f;
    float swings = 1.0f;
    bool swings_both_ways = false;
    engine::SpritePtr sprite = nullptr;

    float At(float found, float share) const;
};

// How the lines are read for one object.
struct ChangeHabits {
    float time_to_show = 0.0f;             // or to hide
    engine::Matrix own_from_written = {};  // for the ways of `by`
};

// Empty for a line that isn't about a thing alone, like one that leads to a place.
std::vector<Change> ChangesOf(EventLine& line, const ChangeHabits& habits);

float Eased(float share);
engine::SpritePtr NeededPicture(std::string_view name);

}  // namespace standin
