/*
 * Builds an animation clip from a layout. The clip first takes over another one, if the head names
 * it; then the lines add keys and events in the order they stand, the length is settled, and
 * curves written out by hand come last. These steps all work on the same clip, and a clip that is
 * made of another reads that one into itself by recursion. Lines become curves by way of
 * ChangesOf: each change is sampled into a row of keys that sets out from what the curve says so
 * far.
 */
#include "standin/events/clip_lines.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <stdexcept>

#include "standin/events/changes.h"

namespace standin {

using engine::Animated;
using engine::AnimationClip;
using engine::ClipCurve;
using engine::CurveKey;

namespace {

constexpr float kShortest = 0.2f;  // code may begin to wait for its end some frames late
constexpr float kWithoutLines = 0.5f;
constexpr float kKeysPerSecond = 30.0f;

// The place of a name here is cast to engine::Animated, so both lists must keep the same order.
constexpr std::array<std::string_view, engine::kAnimatedCount> kPropertyNames = {
    "PositionX", "PositionY", "PositionZ", "AngleX", "AngleY", "AngleZ", "ScaleX", "ScaleY",          "ScaleZ",
    "Active",    "Enabled",   "ColorR",    "ColorG", "ColorB", "ColorA", "Sprite", "ColliderEnabled", "FieldOfView",
    "ShiftX",    "ShiftY",    "ShiftZ",    "TurnX",  "TurnY",  "TurnZ",  "GrowX",  "GrowY",           "GrowZ"};

// Keeps the events sorted by time; among equal times the one added first stays first.
void AddEvent(AnimationClip& clip, float time, std::string_view text) {
    const auto later = std::ranges::upper_bound(clip.events, time, {}, &engine::ClipEvent::time);
    clip.events.insert(later, {time, "BrenikEvent", std::string(text)});
}

// --- Curves as they are written

struct CurveSettings {
    std::string path;
    std::string property;
    std::vector<engine::Vector2> keys;  // time and value

    void Fields(engine::FieldVisitor& visit) {
        visit("path", path);
        visit("property", property);
        visit("keys", keys);
    }
};
struct EventSettings {
    float time = 0.0f;
    std::string text;

    void Fields(engine::FieldVisitor& visit) {
        visit("time", time);
        visit("text", text);
    }
};

void AddWritten(AnimationClip& clip, const LayoutNode& line) {
    if (line.name == "Event") {
        const auto event = ReadSettings<EventSettings>(line);
        AddEvent(clip, event.time, event.text);
        return;
    }
    const auto curve = ReadSettings<CurveSettings>(line);
    const auto property = std::ranges::find(kPropertyNames, curve.property);
    if (line.name != "Curve" || property == kPropertyNames.end()) {
        throw std::runtime_error("a clip has curves, each with a property, and events");
    }
    // Path and keys are taken as written: PathOf isn't applied, and nothing sorts the keys.
    clip.curves.push_back({curve.path, static_cast<Animated>(property - kPropertyNames.begin()), {}});
    for (const engine::Vector2 key : curve.keys) {
        clip.curves.back().keys.push_back({key.x, key.y});
    }
}

// --- Curves from what happens

std::string PathOf(std::string_view who) {
    std::string path;
    for (const std::string_view step : SplitAt(who, '/')) {
        if (step != "it") {
            path.append(path.empty() ? "*" : "/*").append(step);
        }
    }
    return path;
}

// How a clip finds things that it is going to change.
float ValueBefore(const Change& change) {
    // Asked only when the change has no `from` and its curve doesn't exist yet.
    switch (change.property) {
        case Animated::PositionX:
        case Animated::PositionY:
            throw std::runtime_error("a clip can't know where things are: 'to' needs 'from'");
        case Animated::Active:
            // What is going to be shown was hidden until then, and the other way round. Changes of
            // Active come from Set, which gives them a `to`.
            return 1.0f - *change.to;
        case Animated::Sprite:
            return engine::kSpriteAsItIs;
        default:
            // Shifts and turns rest at 0, sizes and colours at 1. The comparison needs ShiftX to
            // TurnZ to stand together in the enum.
            return change.property >= Animated::ShiftX && change.property <= Animated::TurnZ ? 0.0f : 1.0f;
    }
}

void AddChange(AnimationClip& clip, const std::string& path, Change change) {
    auto curve = std::ranges::find_if(
        clip.curves, [&](const ClipCurve& each) { return each.path == path && each.property == change.property; });
    if (curve == clip.curves.end()) {
        // This value holds from time 0 until the change starts, so a `from` shows from the
        // beginning of the clip, not just from the start of its line.
        const float before = change.from ? *change.from : ValueBefore(change);
        // Inserting may move the curves, so the iterator has to be taken anew.
        curve = clip.curves.insert(curve, {path, change.property, {{0.0f, before}}});
    }
    if (change.sprite != nullptr) {
        // The curve of a picture holds places in clip.sprites, so the size is read before the
        // picture is added: the first one is 0, the next 1.
        change.to = static_cast<float>(clip.sprites.size());
        clip.sprites.push_back(change.sprite);
    }
    // Sampled before the later keys go, because the value at the start may lie on the way to one
    // of them. A change that starts at 0.5 while another lasts until 1 cuts that one short and
    // goes on from there.
    const float found = clip.Sample(*curve, change.start);
    std::erase_if(curve->keys, [&](const CurveKey& key) { return key.time > change.start; });
    // Keeps the old value up to the start; without this key the curve would drift from its last
    // key to the first new one.
    curve->keys.push_back({change.start, found});
    // A change of 0.5 s gets 15 steps and so 16 keys. One without length gets 0 steps: the loop
    // then adds a single key with share 1 and divides by nothing.
    const int steps = static_cast<int>(std::ceil(change.time * kKeysPerSecond));
    for (int step = 0; step <= steps; ++step) {
        const float share = step < steps ? static_cast<float>(step) / static_cast<float>(steps) : 1.0f;
        curve->keys.push_back({change.start + change.time * share, change.At(found, share)});
    }
}

void AddLine(AnimationClip& clip, EventLine& line) {
    if (line.verb() == "wait") {
        // Adds nothing to the clip but moves the end of the line: a wait of 0.5 that starts at 1
        // lets the next line begin at 1.5. At the end of a clip it counts towards the length.
        line.Lasts(NumbersOf(line.TakeLastWord("a time")).values[0]);
        return;
    }
    if (line.verb() == "send") {
        AddEvent(clip, line.start(), line.TakeLastWord("a text"));
        return;
    }
    // With the default habits, show and hide happen at once unless the line has a `time`.
    const std::vector<Change> changes = ChangesOf(line, {});
    if (changes.empty()) {
        throw std::runtime_error("a clip can't '" + std::string(line.verb()) + "' like this");
    }
    for (const std::string_view who : line.words().empty() ? std::vector<std::string_view>{"it"} : line.words()) {
        for (const Change& change : changes) {
            AddChange(clip, PathOf(who), change);
        }
    }
}

// --- Clips made of others

void Hold(AnimationClip& clip, bool is_at_end) {
    // Leaves one key at time 0 in each curve: of a door that turns from 0 to 100, `end_of` keeps
    // 100. The length stays that of the other clip.
    for (ClipCurve& curve : clip.curves) {
        if (!curve.keys.empty()) {
            curve.keys = {{0.0f, is_at_end ? curve.keys.back().value : curve.keys.front().value}};
        }
    }
    clip.events.clear();
    // Read takes this as the default for `loops`, so a held pose loops unless the head says
    // otherwise.
    clip.is_looping = true;
}

void Reverse(AnimationClip& clip) {
    for (ClipCurve& curve : clip.curves) {
        // Turning the order and mirroring the times belong together, to keep the times rising:
        // with a length of 2, keys at 0 and 0.5 come to stand at 1.5 and 2.
        std::ranges::reverse(curve.keys);
        for (CurveKey& key : curve.keys) {
            key.time = clip.length - key.time;
        }
    }
    clip.events.clear();
}

// False for a clip that is made of no other.
bool TakeOther(AnimationClip& clip, const PlanLine& head, int depth);

void Read(AnimationClip& clip, const Layout& layout, int depth) {
    const PlanLine head(layout.root);
    // What is thrown in here ends this block alone; the written curves below are still read.
    // Mistakes in single lines are caught earlier, so they don't cost the clip its length.
    ReportingAt(layout.file, layout.root, [&] {
        head.RefuseOthersThan(" length loops like start_of end_of reverse ");
        // Has to come first, as it sets the curves, the length and the looping from which the rest
        // starts.
        const bool is_of_other = TakeOther(clip, head, depth);
        const bool loops = head.Flag("loops", clip.is_looping);
        clip.is_looping = false;  // while it is sampled for its own making
        const float end = ReadEventLines(layout.file, layout.root, [&](EventLine& line) { AddLine(clip, line); });
        // Lines can make a clip taken from another longer, but not shorter: 1 s with lines up to
        // 0.4 stays 1 s.
        const float usual = is_of_other ? std::max(clip.length, end) : end > 0.0f ? end : kWithoutLines;
        // The shortest time holds for a length that nobody wrote: lines up to 0.1 give 0.2, while
        // `length = 0.1` is kept.
        clip.length = head.Has("length") ? std::max(head.Number("length", usual), 0.01f) : std::max(usual, kShortest);
        clip.is_looping = loops;
    });
    // The length is settled by now, so written keys don't stretch it.
    for (const LayoutNode& part : layout.root.parts) {
        if (part.is_component) {
            ReportingAt(layout.file, part, [&] { AddWritten(clip, part); });
        }
    }
}

bool TakeOther(AnimationClip& clip, const PlanLine& head, int depth) {
    constexpr int kDeepest = 8;  // clips that are made of each other end here
    // The first of these that the head has wins, in this order.
    for (const std::string_view way : {"like", "start_of", "end_of", "reverse"}) {
        if (!head.Has(way)) {
            continue;
        }
        // A clip that is `like` itself ends here at depth 8, with the message below.
        const Layout* other = depth < kDeepest ? FindLayout(head.Text(way)) : nullptr;
        if (other == nullptr) {
            throw std::runtime_error("no layout tells what '" + std::string(head.Text(way)) + "' does");
        }
        // Settles the length of the other clip too, which Reverse needs to mirror the times.
        Read(clip, *other, depth + 1);
        if (way == "reverse") {
            Reverse(clip);
        } else if (way != "like") {
            Hold(clip, way == "end_of");
        }
        return true;
    }
    return false;
}

}  // namespace

// The pointer isn't null after a mistake either; the clip then has what could be read.
std::shared_ptr<AnimationClip> ReadClip(std::string_view name, const Layout& layout) {
    auto clip = std::make_shared<AnimationClip>();
    clip->name = name;
    Read(*clip, layout, 0);
    return clip;
}

}  // namespace standin
