/*
 * Turns one line of a timeline or clip into a list of changes, and works out the value of a change
 * at a given share of its time. The reader picks a branch by the verb, refuses settings which that
 * branch doesn't know, and appends one change for each number of the object that is to alter.
 * Asking how long a change lasts also moves the end of the line, so reading it decides when later
 * lines begin. A verb that no branch takes leaves the list empty, which is how callers learn that
 * the line is of another kind. Mistakes in the settings are thrown.
 */
#include "standin/events/changes.h"

#include <algorithm>
#include <cmath>
#include <stdexcept>

#include "standin/art/pictures.h"

namespace standin {

using engine::Animated;
using engine::Vector3;

namespace {

constexpr float kTimeToMove = 0.8f;
constexpr float kTimeToPaint = 0.3f;
constexpr float kTiny = 0.02f;  // what grows begins so: nothing has no inside and outside
constexpr float kPixel = 0.01f;

// Counts on the enum listing the axes X, Y, Z and the colours R, G, B one after another: two steps
// from GrowX is GrowZ.
Animated Next(Animated first, int steps) {
    return static_cast<Animated>(static_cast<int>(first) + steps);
}

class ChangeReader {
public:
    ChangeReader(EventLine& line, const ChangeHabits& habits) : line_(line), habits_(habits) {}

    std::vector<Change> Read() {
        const std::string_view verb = line_.verb();
        if (verb == "show" || verb == "hide") {
            ShowOrHide(verb == "show");
        } else if (verb == "move" && !line_.Has("to")) {
            // With `to` a move leads to a place; it then passes by all branches and leaves the
            // list empty.
            Shift();
        } else if (verb == "slide") {
            Slide();
        } else if (verb == "turn" || verb == "tilt" || verb == "roll") {
            Rotate(verb == "turn" ? Animated::TurnY : verb == "tilt" ? Animated::TurnX : Animated::TurnZ, 1.0f);
        } else if (verb == "spin") {
            // The same axis as `roll`, the other way round: `to = 90` ends at -90.
            Rotate(Animated::TurnZ, -1.0f);
        } else if (verb == "scale") {
            Grow();
        } else if (verb == "hop") {
            Swing({Animated::ShiftY}, {.by = 0.3f, .count = 2.0f, .time_of_one = 0.3f});
        } else if (verb == "shake") {
            // Usually 3 swings of 0.2 s, so 0.6 s in all, each going 8 to one side and then 8 to
            // the other.
            Swing({Animated::TurnZ}, {.by = 8.0f, .count = 3.0f, .time_of_one = 0.2f, .goes_both_ways = true});
        } else if (verb == "pulse") {
            Swing({Animated::GrowX, Animated::GrowY, Animated::GrowZ},
                  {.by = 0.2f, .count = 2.0f, .time_of_one = 0.3f});
        } else if (verb == "paint") {
            Tint();
        } else if (verb == "fade") {
            line_.Allow("from to");
            Add(Animated::ColorA, kTimeToPaint, Optional("from"), NumberOf("to"));
        } else if (verb == "picture") {
            line_.Allow("to");
            // A picture has no steps in between, so it usually takes no time. `to` stays empty
            // here; a clip fills it in once the picture has a place in its list.
            Add(Animated::Sprite, 0.0f, {}, {}).sprite = NeededPicture(line_.Needed("to"));
        }
        // The list is moved out, so a reader can be read once.
        return std::move(changes_);
    }

private:
    struct Swinging {
        float by;
        float count;
        float time_of_one;
        bool goes_both_ways = false;
    };

    // The reference holds until the next change is added, as the vector may then move its
    // contents.
    Change& Add(Animated property, float usual_time, std::optional<float> from, std::optional<float> to) {
        return changes_.emplace_back(
            Change{property, line_.start(), line_.Lasts(usual_time), from, to, line_.Flag("even", false)});
    }
    // A `count` of 2 leaves the third axis alone, as a slide needs it.
    void AddAll(Animated first, float usual_time, std::optional<Vector3> from, const Vector3& to, int count = 3) {
        const auto part = [](const Vector3& all, int i) { return i == 0 ? all.x : i == 1 ? all.y : all.z; };
        for (int i = 0; i < count; ++i) {
            Add(Next(first, i), usual_time, from ? std::optional(part(*from, i)) : std::nullopt, part(to, i));
        }
    }
    // Goes around Lasts: a switch takes no time and doesn't move the end of the line.
    void Set(Animated property, float moment, float value) {
        changes_.push_back({.property = property, .start = moment, .to = value});
    }

    float NumberOf(std::string_view key) const {
        // Throws when the key is missing, so the 0 below doesn't stand in for a number that was
        // forgotten.
        line_.Needed(key);
        return line_.Number(key, 0.0f);
    }
    std::optional<float> Optional(std::string_view key, float factor = 1.0f) const {
        return line_.Has(key) ? std::optional(NumberOf(key) * factor) : std::nullopt;
    }
    // Three numbers that go from `from` to what `key` says, both as `read` makes them of their texts.
    template <class Read>
    void AddAllAsRead(Animated first, float usual_time, std::string_view key, Read read, int count = 3) {
        const auto from = line_.Has("from") ? std::optional<Vector3>(read(line_.Text("from"))) : std::nullopt;
        AddAll(first, usual_time, from, read(line_.Needed(key)), count);
    }

    void ShowOrHide(bool shows) {
        line_.Allow("");
        const float time = line_.Lasts(habits_.time_to_show);
        // What appears must be active before it grows, and what goes stays active until it has
        // shrunk: a hide that starts at 2 and takes 0.5 switches off at 2.5.
        Set(Animated::Active, shows ? line_.start() : line_.start() + time, shows ? 1.0f : 0.0f);
        if (time == 0.0f) {
            return;
        }
        if (shows) {
            AddAll(Animated::GrowX, time, Vector3::kOne * kTiny, Vector3::kOne);
            return;
        }
        AddAll(Animated::GrowX, time, std::nullopt, Vector3::kOne * kTiny);
        for (int axis = 0; axis < 3; ++axis) {  // as code expects it, should that show it again
            Set(Next(Animated::GrowX, axis), line_.start() + time, 1.0f);
        }
    }

    void Shift() {
        line_.Allow("from by arc even");
        AddAllAsRead(Animated::ShiftX, kTimeToMove, "by", [this](std::string_view text) {
            return habits_.own_from_written.TransformPoint(NumbersOf(text).Over());
        });
        // The second change is Y. Its single swing is added on top of the way: an arc of 0.5 lifts
        // by 0.5 at half the time and by nothing at either end.
        changes_[1].swing = line_.Number("arc", 0.0f);
    }

    void Slide() {
        line_.Allow("from by to arc even");
        const bool has_goal = line_.Has("to");
        const auto in_units = [](std::string_view text) {
            const Vector3 pixels = NumbersOf(text).AsWritten();
            // Written pixels count downwards, units upwards: `by = 50 20` becomes 0.5 and -0.2.
            return Vector3{pixels.x, -pixels.y, 0.0f} * kPixel;
        };
        AddAllAsRead(has_goal ? Animated::PositionX : Animated::ShiftX, kTimeToMove, has_goal ? "to" : "by", in_units,
                     2);
        // Not negated like the pixels above, so a positive arc goes up.
        changes_[1].swing = line_.Number("arc", 0.0f) * kPixel;
    }

    void Rotate(Animated axis, float sense) {
        line_.Allow("from to even");
        Add(axis, kTimeToMove, Optional("from", sense), NumberOf("to") * sense);
    }

    void Grow() {
        line_.Allow("from to even");
        AddAllAsRead(Animated::GrowX, kTimeToMove, "to", [](std::string_view text) {
            const Numbers numbers = NumbersOf(text);
            // One number serves for all axes, so 2 gives 2, 2, 2; with several, an axis left out
            // gets 1. Sizes of zero or below end up at 0.02.
            const Vector3 size = numbers.Over(Vector3::kOne * (numbers.count == 1 ? numbers.values[0] : 1.0f));
            return Vector3{std::max(size.x, kTiny), std::max(size.y, kTiny), std::max(size.z, kTiny)};
        });
    }

    void Swing(std::initializer_list<Animated> properties, const Swinging& usual) {
        line_.Allow("by count");
        // Whole swings end where they began, hence the rounding: 2.6 becomes 3, which makes a hop
        // of 0.9 s unless the line has a `time`.
        const float count = std::max(std::round(line_.Number("count", usual.count)), 1.0f);
        for (const Animated property : properties) {
            // With neither end given, the value rests at what is found, and the swing alone moves
            // it.
            Change& change = Add(property, count * usual.time_of_one, {}, {});
            change.swing = line_.Number("by", usual.by);
            change.swings = count;
            change.swings_both_ways = usual.goes_both_ways;
        }
    }

    void Tint() {
        line_.Allow("from to");
        // Alpha isn't touched; that is left to `fade`.
        AddAllAsRead(Animated::ColorR, kTimeToPaint, "to", [](std::string_view text) {
            const engine::Color color = ColorNamed(text);
            return Vector3{color.r, color.g, color.b};
        });
    }

    EventLine& line_;
    const ChangeHabits& habits_;
    std::vector<Change> changes_;
};

}  // namespace

// Flat at both ends and steepest in the middle: 0.25 gives about 0.156, 0.5 gives 0.5.
float Eased(float share) {
    return share * share * (3.0f - 2.0f * share);
}

// `found` is the value from which the change sets out; it counts where `from` is missing. Without
// `to` the change ends where it began.
float Change::At(float found, float share) const {
    const float first = from.value_or(found);
    const float last = to.value_or(first);
    // Answers the end exactly, without the small remainder that a sine would leave.
    if (share >= 1.0f) {
        return last;
    }
    // One swing is half a wave, or a whole one if it goes both ways. A hop of 2 swings is highest
    // at shares 1/4 and 3/4; a shake of 3 is first at one side at 1/12 and at the other at 1/4.
    const float angle = share * swings * engine::kPi;
    const float out = swings_both_ways ? std::sin(angle * 2.0f) : std::abs(std::sin(angle));
    return engine::Lerp(first, last, is_even ? share : Eased(share)) + out * swing;
}

std::vector<Change> ChangesOf(EventLine& line, const ChangeHabits& habits) {
    return ChangeReader(line, habits).Read();
}

engine::SpritePtr NeededPicture(std::string_view name) {
    engine::SpritePtr picture = PictureNamed(name);
    if (picture == nullptr) {
        // Null in a Change means that it isn't about a picture, so an unknown name has to stop
        // here.
        throw std::runtime_error("there is no picture '" + std::string(name) + "'");
    }
    return picture;
}

}  // namespace standin
