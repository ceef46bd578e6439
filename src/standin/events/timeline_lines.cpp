#include "standin/events/timeline_lines.h"

#include <fmt/format.h>

#include <algorithm>
#include <cmath>
#include <stdexcept>

#include "catalogue/rsrc_wav.h"
#include "engine/base/lists.h"
#include "engine/base/log.h"
#include "engine/picture/sprite_renderer.h"
#include "game/system/timeline/timeline_markers.h"
#include "standin/events/journeys.h"
#include "standin/events/names_in_lines.h"
#include "standin/events/playing/props.h"
#include "standin/figures/clips.h"
#include "standin/names.h"
#include "standin/shapes.h"
#include "standin/sounds/sounds.h"

namespace standin {

using engine::Animated;
using engine::Quaternion;
using engine::SceneObject;
using engine::Vector3;
using kvatRsrc::RsrcTimelineData::eTYPE;
using kvatRsrc::RsrcTimelineData::StartRow;

namespace {

// Seconds, where a line names none.
constexpr float kWithoutLines = 1.0f;
constexpr float kRestAtEnd = 0.2f;  // to see how things are left
constexpr float kTimeToShow = 0.25f;
constexpr float kTimeToFace = 0.25f;
constexpr float kTimeToDo = 1.0f;
constexpr float kTimeToSay = 1.2f;
constexpr float kTimeToLook = 0.8f;
constexpr float kTimeToDarken = 0.5f;

// Where no sound is written, the first of these that the scene has is heard with what is done.
constexpr std::pair<std::string_view, std::string_view> kUsualSounds[] = {
    {"say", "emopop"}, {"show", "pop"}, {"hide", "pop"}, {"hop", "jump"},
    {"jump", "jump"},  {"move", "mov"}, {"turn", "mov"}, {"slide", "mov"},
};

// Whatever waits for what such a timeline shows would wait for ever, and nobody would know why.
class WithoutLines final : public engine::Component, public engine::TimelineScript {
public:
    explicit WithoutLines(std::string file) : file_(std::move(file)) {}

    void Show(engine::TimelinePlayer& player, const Moment& moment) override {
        if (moment.is_first && !moment.is_jump) {
            engine::ReportError(fmt::format("{}: {} is played and has no lines: a 'timeline' of that name needs some",
                                            file_, player.object().name()));
        }
    }

private:
    const std::string file_;
};

class TimelineWriter {
public:
    TimelineWriter(SceneObject& root, engine::TimelinePlayer& player, const TimelineGround& ground)
        : root_(root),
          player_(player),
          ground_(ground),
          actors_(player, ground.rows),
          places_(root, actors_, ground.in_world) {
        if (engine::Contains(ground.rows, eTYPE::CAMERA, &StartRow::type)) {
            camera_ = {&AddCamera(player.object())};
        }
        Texts();  // whoever starts it listens, also when it has nothing to say
    }

    void Take(EventLine& line) {
        using Reader = void (TimelineWriter::*)(EventLine&);
        static constexpr std::pair<std::string_view, Reader> kVerbs[] = {
            {"start", &TimelineWriter::Start},     {"face", &TimelineWriter::Face},
            {"do", &TimelineWriter::Do},           {"say", &TimelineWriter::Say},
            {"play", &TimelineWriter::Play},       {"look", &TimelineWriter::Look},
            {"follow", &TimelineWriter::Look},     {"send", &TimelineWriter::Send},
            {"sound", &TimelineWriter::Sound},     {"darken", &TimelineWriter::Darken},
            {"brighten", &TimelineWriter::Darken}, {"wait", &TimelineWriter::Wait},
        };
        NoteUsualSound(line);
        const auto* verb = engine::FindIn(kVerbs, line.verb(), &std::pair<std::string_view, Reader>::first);
        (this->*(verb != nullptr ? verb->second : &TimelineWriter::Alter))(line);
    }

    StartPoses Finish(float length) {
        player_.asset->duration = length;
        if (camera_.IsSomebody() && !has_looked_) {
            LookAtWhatHappensFirst();
        }
        if (!has_sound_ && !usual_sound_.empty()) {
            AddSound(usual_moment_, usual_sound_);
        }
        actors_.WriteTracks();
        if (!cues_.empty()) {  // after the figures' own motions, which it adds to
            auto* track = player_.asset->AddTrack("lines", engine::TrackKind::Script);
            player_.Bind(*track, player_.object().Add<Choreography>(cues_));
        }
        return poses_;
    }

private:
    struct Subject {
        Who who;
        bool is_part;
    };

    std::vector<Subject> SubjectsOf(const EventLine& line) {
        std::vector<Subject> subjects;
        for (const std::string_view word : line.words()) {
            for (const Who& who : places_.Called(word)) {
                subjects.push_back({who, word.find('/') != word.npos});
                if (who.object && !first_seen_.IsSomebody() && HasLook(*who.object)) {
                    first_seen_ = places_.Called(word.substr(0, word.find('/'))).front();
                }
            }
        }
        if (subjects.empty()) {
            throw std::runtime_error(fmt::format("'{}' whom?", line.verb()));
        }
        return subjects;
    }

    // --- Things

    void Alter(EventLine& line) {
        std::vector<Who> travellers;
        for (const Subject& subject : SubjectsOf(line)) {
            const bool only_shifts = line.verb() == "move" && !line.Has("to") && !Actors::IsFigure(subject.who);
            if (Journeys::IsGait(line.verb()) && !only_shifts) {
                travellers.push_back(subject.who);
            } else {
                AddChanges(line, subject);
            }
        }
        if (!travellers.empty()) {
            journeys_.Travel(line, travellers, cues_);
            first_seen_ = first_seen_.IsSomebody() ? first_seen_ : travellers.front();
        }
    }

    void AddChanges(EventLine& line, const Subject& subject) {
        const Who& who = subject.who;
        ChangeHabits habits = {.time_to_show = who.lead || HasLook(*who.object) ? kTimeToShow : 0.0f};
        if (who.object) {
            habits.own_from_written = places_.OwnFromWritten(*who.object, subject.is_part);
        }
        std::vector<Change> changes = ChangesOf(line, habits);
        if (changes.empty()) {
            throw std::runtime_error(fmt::format("a timeline can't '{}'", line.verb()));
        }
        for (Change& change : changes) {
            if (change.sprite != nullptr && who.object) {
                change.sprite = InPlaceOfPicture(*who.object, line.Text("to"), change.sprite);
            }
            const bool is_of_body = change.property >= Animated::GrowX || change.swing != 0.0f;
            cues_.push_back({who, change.start, change.time, ChangeCue{change, is_of_body && Actors::IsFigure(who)}});
        }
    }

    // The drawings of a close-up are made to fit. In an area, or as an emoji, it takes the place of the one before.
    engine::SpritePtr InPlaceOfPicture(const SceneObject& object, std::string_view name,
                                       engine::SpritePtr sprite) const {
        const auto* shown = object.GetInTree<engine::SpriteRenderer>();
        const bool is_emoji = static_cast<unsigned char>(name.front()) >= 0x80;
        const bool fits = !is_emoji && ground_.in_world == nullptr;
        return fits || shown == nullptr || shown->sprite == nullptr ? sprite : InPlaceOf(*shown->sprite, *sprite);
    }

    void Play(EventLine& line) {
        line.Allow("");
        const engine::AnimationClipPtr clip = ClipNamed(line.TakeLastWord("a clip"));
        for (const Subject& subject : SubjectsOf(line)) {
            actors_.Play(subject.who, clip, line.start(), line.Lasts(clip->length));
        }
    }

    // --- People and cats

    void Start(EventLine& line) {
        line.Allow("at face");
        const std::vector<Subject> subjects = SubjectsOf(line);
        for (const auto& [who, is_part] : subjects) {
            const bool is_girl = actors_.IsGirl(who);
            if (!who.lead || !HasOpenPose(is_girl)) {
                throw std::runtime_error("this timeline has no open start pose for them: 'walk' or 'put' them");
            }
            (is_girl ? poses_.girl : poses_.partner) = journeys_.Start(line, who, !is_girl && subjects.size() > 1);
        }
    }

    bool HasOpenPose(bool is_for_girl) const {
        return std::ranges::any_of(ground_.rows, [is_for_girl](const StartRow& row) {
            const bool is_hers = row.type == eTYPE::GIRL || row.type == eTYPE::MAGO;
            return row.type != eTYPE::CAMERA && is_hers == is_for_girl && !row.is_fixed;
        });
    }

    void Face(EventLine& line) {
        line.Allow("to");
        for (const auto& [who, is_part] : SubjectsOf(line)) {
            cues_.push_back(
                {who, line.start(), line.Lasts(kTimeToFace), FaceCue{places_.Facing(who, line.Needed("to"))}});
            if (Actors::IsFigure(who)) {
                actors_.Hold(who);
            }
        }
    }

    void Do(EventLine& line) {
        line.Allow("keep");
        const std::string_view motion = line.TakeLastWord("somebody and what they do");
        for (const auto& [who, is_part] : SubjectsOf(line)) {
            if (!Actors::IsFigure(who)) {
                throw std::runtime_error(who.object->name() +
                                         " is neither a person nor a cat: it may 'hop' or 'shake'");
            }
            actors_.Do(who, motion, line.start(), line.Lasts(kTimeToDo), line.Flag("keep", false));
        }
    }

    void Say(EventLine& line) {
        line.Allow("");
        const engine::SpritePtr picture = NeededPicture(line.TakeLastWord("somebody and a picture"));
        for (const auto& [who, is_part] : SubjectsOf(line)) {
            const BubbleCue bubble = {{who, Vector3::kUp * (actors_.HeightOf(who) + 0.1f)}};
            cues_.push_back({{&AddBubble(player_.object(), *picture)}, line.start(), line.Lasts(kTimeToSay), bubble});
        }
    }

    // --- The camera

    void Look(EventLine& line) {
        line.Allow("at zoom");
        if (!camera_.IsSomebody()) {
            throw std::runtime_error("this timeline has no camera: the view stays with the girl");
        }
        const bool stands_still = ground_.view_angle > 0.0f;
        const float usual_angle = stands_still ? ground_.view_angle : kFieldOfView;
        LookCue look = {.places = {}, .angle = usual_angle / std::max(line.Number("zoom", 1.0f), 0.1f)};
        for (const std::string_view text : line.Has("at") ? line.List("at") : line.words()) {
            look.places.push_back(places_.At(text));
        }
        if (look.places.empty()) {
            line.Needed("at");
        }
        if (stands_still) {
            look.places.clear();
        }
        const bool is_there =
            !stands_still && !has_looked_ && line.start() == 0.0f && !line.Has("time") && StartLookingAt(look.places);
        has_looked_ = true;
        for (Cue& earlier : cues_) {
            earlier.goes_on_until = std::min(earlier.goes_on_until, line.start());
        }
        // What it is there for may have been moved since it was laid out.
        const float time = is_there ? kTimeToLook : line.Lasts(kTimeToLook);
        cues_.push_back({camera_, line.start(), time, look, line.verb() == "follow" ? HUGE_VALF : 0.0f});
    }

    void LookAtWhatHappensFirst() {
        if (ground_.view_angle > 0.0f) {
            return;
        }
        if (first_seen_.object) {
            StartLookingAt({{first_seen_}});
        } else if (first_seen_.lead) {
            cues_.push_back({camera_, 0.0f, kTimeToLook, LookCue{{{first_seen_}}, kFieldOfView}, HUGE_VALF});
        }
    }

    bool StartLookingAt(const std::vector<Place>& places) {
        Vector3 middle;
        for (const Place& place : places) {
            const std::optional<Vector3> found =
                place.anchor.lead ? journeys_.Whereabouts(place.anchor) : Places::AsLaidOut(place);
            if (!found) {
                return false;
            }
            middle += *found * (1.0f / static_cast<float>(places.size()));
        }
        poses_.camera = {CameraPlaceFor(middle), Quaternion::Euler(kFieldView)};
        return true;
    }

    void Darken(EventLine& line) {
        line.Allow("");
        const bool darkens = line.verb() == "darken";
        const Change change = {.property = Animated::ColorA,
                               .from = darkens ? std::nullopt : std::optional(1.0f),
                               .to = darkens ? 1.0f : 0.0f};
        cues_.push_back({.who = {&CurtainOf(root_)},
                         .start = line.start(),
                         .time = line.Lasts(kTimeToDarken),
                         .does = ChangeCue{change},
                         .is_only_played = true});
    }

    // --- Texts, sounds, time

    CallBackEventControl::CallBackEventTrack& Texts() {
        return MarkerTrackOf<CallBackEventControl::CallBackEventTrack>(player_, "CallBackEventMarkerReceiver");
    }

    void Send(EventLine& line) {
        line.Allow("");
        Texts().AddMarker<CallBackEventControl::CallBackEventMarker>(line.start())->stringPrm =
            line.TakeLastWord("a text");
    }

    void Sound(EventLine& line) {
        line.Allow("");
        const std::string name = kvatRsrc::IdNameOf(line.TakeLastWord("a name"));
        const auto listed =
            std::ranges::find_if(ground_.sounds, [&](auto id) { return engine::NameOf(id).ends_with(name); });
        if (listed != ground_.sounds.end()) {
            AddSound(line.start(), engine::NameOf(*listed));
        } else if (!ground_.sounds.empty()) {  // it wouldn't be loaded with the area
            throw std::runtime_error("the scene's list has no sound '" + name + "'");
        } else if (engine::ValueOf<kvatRsrc::RsrcWav::eID>(name)) {  // a template has no list
            AddSound(line.start(), name);
        } else {
            throw std::runtime_error("there is no sound '" + name + "'");
        }
    }

    void NoteUsualSound(const EventLine& line) {
        const auto* usual =
            engine::FindIn(kUsualSounds, line.verb(), &std::pair<std::string_view, std::string_view>::first);
        if (usual == nullptr || !usual_sound_.empty()) {
            return;
        }
        for (const kvatRsrc::RsrcWav::eID sound : ground_.sounds) {
            if (Has(engine::NameOf(sound), usual->second)) {
                usual_sound_ = engine::NameOf(sound);
                usual_moment_ = line.start();
                return;
            }
        }
    }

    void AddSound(float moment, std::string_view name) {
        auto& track = MarkerTrackOf<PlaySoundMerker::PlaySoundTrack>(player_, "PlaySoundMarkerReceiver");
        track.AddMarker<PlaySoundMarker::PlaySEMarker>(moment)->Clip = SoundNamed(name);
        has_sound_ = true;
    }

    void Wait(EventLine& line) {
        line.Allow("");
        line.Lasts(line.words().empty() ? kTimeToDo : NumbersOf(line.words().front()).values[0]);
    }

    SceneObject& root_;
    engine::TimelinePlayer& player_;
    const TimelineGround& ground_;
    Actors actors_;
    Places places_;
    Journeys journeys_{actors_, places_};

    std::vector<Cue> cues_;
    StartPoses poses_;
    Who camera_;      // nobody, when the timeline has none
    Who first_seen_;  // the first thing that a line names, or the girl or cat who sets out before
    bool has_looked_ = false;
    bool has_sound_ = false;
    std::string_view usual_sound_;
    float usual_moment_ = 0.0f;
};

}  // namespace

bool IsTimeline(const LayoutNode& node) {
    return !node.is_component && node.name == "timeline";
}

StartPoses WriteTimeline(SceneObject& root, SceneObject& object, const TimelineGround& ground, const std::string& file,
                         const LayoutNode& lines) {
    auto* player = object.GetOrAdd<engine::TimelinePlayer>();
    player->asset = std::make_shared<engine::TimelineAsset>(object.name());
    TimelineWriter writer(root, *player, ground);
    const float end = ReadEventLines(file, lines, [&writer](EventLine& line) { writer.Take(line); });
    float length = end + kRestAtEnd;
    if (lines.parts.empty()) {
        length = kWithoutLines;
        player->Bind(*player->asset->AddTrack("no lines", engine::TrackKind::Script), object.Add<WithoutLines>(file));
    }
    ReportingAt(file, lines, [&] {
        const PlanLine head(lines);
        head.RefuseOthersThan(fmt::format(" {} length ", kBareWords));
        length = std::max({head.Number("length", length), end, 0.01f});
    });
    return writer.Finish(length);
}

void AddTemplateTimeline(SceneObject& root, SceneObject& parent, const std::string& file, const LayoutNode& lines) {
    const std::string name(PlanLine(lines).Text(kBareWords));
    SceneObject* object = parent.FindPath(name);
    WriteTimeline(root, object != nullptr ? *object : *SceneObject::Create(name, &parent, engine::Keep::Local), {},
                  file, lines);
}

}  // namespace standin
