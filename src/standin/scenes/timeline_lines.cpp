#include "standin/scenes/timeline_lines.h"

#include <fmt/format.h>

#include <stdexcept>

#include "engine/animation/animator.h"
#include "engine/base/log.h"
#include "engine/scene/component_registry.h"
#include "engine/timeline/timeline_player.h"
#include "game/system/timeline/timeline_markers.h"
#include "standin/figures/clips.h"
#include "standin/sounds.h"

namespace standin {

using engine::SceneObject;
using engine::TimelineAsset;
using engine::TimelinePlayer;

namespace {

struct TimelineSettings {
    float length = 1.0f;

    void Fields(engine::FieldVisitor& visit) { visit("length", length); }
};
struct ClipSettings {
    std::string on;
    std::string clip;
    float start = 0.0f;

    void Fields(engine::FieldVisitor& visit) {
        visit("on", on);
        visit("clip", clip);
        visit("start", start);
    }
};
struct SoundSettings {
    float time = 0.0f;
    std::string name;

    void Fields(engine::FieldVisitor& visit) {
        visit("time", time);
        visit("name", name);
    }
};

void AddClip(SceneObject& root, TimelinePlayer& player, const ClipSettings& settings) {
    SceneObject* target = root.FindPath(settings.on);
    target = target != nullptr ? target : root.FindBelow(settings.on);
    if (target == nullptr) {
        throw std::runtime_error("the scene has no '" + settings.on + "'");
    }
    auto* animator = target->GetOrAdd<engine::Animator>();
    TimelineAsset& timeline = *player.asset;
    const engine::AnimationClipPtr clip = ClipNamed(settings.clip);
    const engine::TimelineClip shown = {.start = settings.start, .length = clip->length, .animation = clip};
    for (const auto& track : timeline.tracks) {
        if (player.Bound(*track) == animator) {
            track->clips.push_back(shown);
            return;
        }
    }
    auto* track = timeline.AddTrack(target->name(), engine::TrackKind::Animation);
    track->clips = {shown};
    player.Bind(*track, animator);
}

// The track of a kind of marker; the object that plays the timeline hears of them.
template <class Track>
Track& TrackOf(TimelinePlayer& player, const char* name, const char* receiver) {
    for (const auto& track : player.asset->tracks) {
        if (auto* found = dynamic_cast<Track*>(track.get())) {
            return *found;
        }
    }
    if (const engine::ComponentClass* type = engine::FindComponentClass(receiver);
        type != nullptr && type->find(player.object()) == nullptr) {
        type->add(player.object());
    }
    Track& track = *player.asset->AddTrack<Track>(name);
    player.Bind(track, &player.object());
    return track;
}

// False for a line that isn't about the timeline.
bool TakeLine(SceneObject& root, TimelinePlayer& player, const LayoutNode& line) {
    if (line.name == "Timeline") {
        player.asset->duration = ReadSettings<TimelineSettings>(line).length;
    } else if (line.name == "Clip") {
        AddClip(root, player, ReadSettings<ClipSettings>(line));
    } else if (line.name == "Event") {
        const auto event = ReadSettings<EventSettings>(line);
        auto& track = TrackOf<CallBackEventControl::CallBackEventTrack>(player, "event", "CallBackEventMarkerReceiver");
        track.AddMarker<CallBackEventControl::CallBackEventMarker>(event.time)->stringPrm = event.text;
    } else if (line.name == "Sound") {
        const auto sound = ReadSettings<SoundSettings>(line);
        auto& track = TrackOf<PlaySoundMerker::PlaySoundTrack>(player, "sound", "PlaySoundMarkerReceiver");
        track.AddMarker<PlaySoundMarker::PlaySEMarker>(sound.time)->Clip = SoundNamed(sound.name);
    } else {
        return false;
    }
    return true;
}

}  // namespace

void TakeTimelineLines(SceneObject& root, SceneObject& object, const std::string& file, LayoutNode& node) {
    if (auto* player = object.Get<TimelinePlayer>()) {
        std::erase_if(node.parts, [&](const LayoutNode& line) {
            try {
                return line.is_component && TakeLine(root, *player, line);
            } catch (const std::exception& error) {
                engine::ReportError(fmt::format("{}:{}: {}", file, line.line, error.what()));
                return true;
            }
        });
    }
    for (LayoutNode& part : node.parts) {
        SceneObject* child = part.is_component ? nullptr : object.FindChild(part.name);
        if (child != nullptr) {
            TakeTimelineLines(root, *child, file, part);
        }
    }
}

}  // namespace standin
