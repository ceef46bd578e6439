/*
 * Makes the timelines of a scene: AddTimelines finds their range of ids and, for each, has a
 * TimelineBuilder fill the object that already stands under root with a player, its tracks and
 * perhaps a sound. Who takes part comes mostly from the start rows, but the poses are worked out
 * from the area plan: StageOf finds a place, StartPoseOf puts the actors by it and EndPlaceOf says
 * where they get to. AddActor uses both for timelines that carry actors, so the movement begins at
 * the pose that callers are given.
 */
#include "standin/scenes/scene_timelines.h"

#include <algorithm>
#include <array>
#include <set>

#include "catalogue/rsrc_hie_timeline.h"
#include "catalogue/rsrc_scene.h"
#include "catalogue/timeline_sounds.h"
#include "catalogue/timeline_start_rows.h"
#include "engine/animation/animator.h"
#include "engine/picture/camera.h"
#include "engine/timeline/timeline_player.h"
#include "game/system/timeline/timeline_markers.h"
#include "standin/figures/clips.h"
#include "standin/layout/components.h"
#include "standin/names.h"
#include "standin/scenes/areas/area_plan.h"
#include "standin/shapes.h"
#include "standin/sounds.h"

namespace standin {

using engine::Keep;
using engine::Quaternion;
using engine::SceneObject;
using engine::TimelineAsset;
using engine::TrackKind;
using engine::Vector3;
using kvatRsrc::RsrcTimelineData::eTYPE;
using kvatRsrc::RsrcTimelineData::StartPose;
using kvatRsrc::RsrcTimelineData::StartRow;
using Timeline = kvatRsrc::RsrcHieTimeline::eID;

namespace {

struct Actor {
    eTYPE type;
    std::string_view track;
    std::string_view figure;  // its stand-in below "dummy"
};
constexpr std::array kActors = {Actor{eTYPE::GIRL, "dmy_chr_bht", "prf_10_10_chr_bht"},
                                Actor{eTYPE::MAGO, "dmy_chr_mgo", "prf_10_10_chr_mgo"},
                                Actor{eTYPE::BABYCAR, "dmy_chr_car", "prf_10_10_chr_car"},
                                Actor{eTYPE::CAT_RED, "dmy_cat_red", "prf_10_11_cat_red"},
                                Actor{eTYPE::CAT_WATERBLUE, "dmy_cat_wbl", "prf_10_11_cat_wbl"},
                                Actor{eTYPE::CAT_GREEN, "dmy_cat_gre", "prf_10_11_cat_gre"},
                                Actor{eTYPE::CAT_BLUE, "dmy_cat_blu", "prf_10_11_cat_blu"},
                                Actor{eTYPE::CAT_YELLOW, "dmy_cat_yel", "prf_10_11_cat_yel"},
                                Actor{eTYPE::CAT_PURPLE, "dmy_cat_pur", "prf_10_11_cat_pur"},
                                Actor{eTYPE::CAT_BLACK, "dmy_cat_blk", "prf_10_11_cat_blk"}};

// The type must be in the table. CAMERA isn't, so Build sends it to AddCamera instead.
const Actor& ActorOf(eTYPE type) {
    return *std::ranges::find(kActors, type, &Actor::type);
}

bool IsPartner(eTYPE type) {
    return type != eTYPE::CAMERA && type != eTYPE::GIRL && type != eTYPE::MAGO;
}

std::span<const StartRow> RowsOf(Timeline timeline) {
    // Works only while the table is sorted by timeline. A timeline without rows gives an empty
    // span, which Build asks about.
    const auto rows =
        std::ranges::equal_range(kvatRsrc::RsrcTimelineData::kStartRows, timeline, {}, &StartRow::timeline);
    return {rows.begin(), rows.end()};
}

// Down a rope, over a bridge of grass, through the water: these end where the actors are then. The last two begin with
// everybody sent away, and bring them back.
bool CarriesActors(std::string_view name) {
    static constexpr std::array<std::string_view, 14> kWords = {
        "rop_",  "_mag_", "_grs_",  "mov_go", "ika_",         "_raft",         "gogate",
        "train", "warp",  "_kai_d", "_kai_r", "02_01_bridge", "20_02_redmove", "17_03_bye"};
    // Two of the words are too wide alone: a name with rop_ counts only if it ends in down or
    // clim, so rop_H_userope doesn't, and one with _grs_ only if it has _go as well.
    const bool is_way = !Has(name, "rop_") || name.ends_with("down") || name.ends_with("clim");
    const bool is_walk = !Has(name, "_grs_") || Has(name, "_go");
    return is_way && is_walk && HasAny(name, kWords);
}

// Where a timeline takes place: before the thing that it is about, on the camera's side.
struct Stage {
    Vector3 place;
    Vector3 to_middle;  // along the picture, where there is room for others
};

Stage StageOf(Timeline timeline) {
    const AreaPlan& plan = PlanOf(GetSceneID(timeline));
    const std::string_view path = GetPath(timeline);
    const PlannedObject* thing = plan.FindThingLike(path.substr(path.rfind('/') + 1));
    const Vector3 place = thing != nullptr ? plan.PlaceOf(*thing) + AreaGrid::kNear * 0.85f : plan.OpenPlace();
    const Vector3 middle = plan.objects.front().position + plan.grid.middle;
    // Only the side counts, not the distance: a place right of the middle gets -kRight, so others
    // are put towards the middle.
    return {place, engine::Dot(middle - place, AreaGrid::kRight) < 0.0f ? -AreaGrid::kRight : AreaGrid::kRight};
}

// Between two columns, where nothing stands; the partner behind her.
Vector3 EndPlaceOf(Timeline timeline, eTYPE type) {
    const Stage stage = StageOf(timeline);
    return stage.place + stage.to_middle * (AreaGrid::kColumn * 0.5f) -
           AreaGrid::kNear * (IsPartner(type) ? 1.0f : 0.0f);
}

class TimelineBuilder {
public:
    TimelineBuilder(SceneObject& root, SceneObject& object, Timeline timeline)
        : root_(root), object_(object), timeline_(timeline) {}

    void Build(engine::SoundClipPtr sound) {
        const std::string& name = object_.name();
        auto asset = std::make_shared<TimelineAsset>(name, name.ends_with("event") ? 2.0 : 1.0);
        // The methods below bind their tracks through player_, so it must be there first.
        player_ = object_.Add<engine::TimelinePlayer>(asset);
        AddNamed(object_, "CallBackEventMarkerReceiver");  // whoever starts it listens there
        std::set<eTYPE> posed;                             // some more than once
        for (const StartRow& row : RowsOf(timeline_)) {
            // Only the type of a row is used here, and insert tells whether it is new, so each
            // actor gets one track however many rows it has.
            if (posed.insert(row.type).second) {
                row.type == eTYPE::CAMERA ? AddCamera(*asset) : AddActor(*asset, row.type);
            }
        }
        // She takes part in these, though the table has no poses for them.
        if (RowsOf(timeline_).empty() && (name.ends_with("ire_udw_05_01_kai_div") || name.ends_with("kai_rise") ||
                                          name.ends_with("rop_H_userope"))) {
            AddActor(*asset, eTYPE::GIRL);
        }
        AddBlink(*asset);
        if (sound != nullptr) {
            AddNamed(object_, "PlaySoundMarkerReceiver");
            auto* track = asset->AddTrack<PlaySoundMerker::PlaySoundTrack>("sound");
            track->AddMarker<PlaySoundMarker::PlaySEMarker>(0.1)->Clip = std::move(sound);
            player_->Bind(*track, &object_);
        }
    }

private:
    void AddCamera(TimelineAsset& asset) {
        SceneObject* camera = SceneObject::Create("dmy_cam", &object_, Keep::Local);
        auto* lens = camera->Add<engine::Camera>();
        lens->field_of_view = 8.0f;
        lens->SetEnabled(false);
        // The track stays without clips here: it only ties the camera's animator to the player.
        auto* track = asset.AddTrack("dmy_cam", TrackKind::Animation);
        player_->Bind(*track, camera->Add<engine::Animator>());
    }

    // Something is seen to happen: the thing that it is about blinks, and looks as before in the end.
    void AddBlink(TimelineAsset& asset) {
        const PlannedObject* thing = PlanOf(GetSceneID(timeline_)).FindThingLike(object_.name());
        // Only a thing of the kind Act blinks; a name that matches nothing in the plan is passed
        // over as well.
        if (thing == nullptr || thing->thing != Thing::Act) {
            return;
        }
        auto clip = std::make_shared<engine::AnimationClip>();
        clip->name = "blink";
        clip->length = 0.5f;
        for (const engine::Animated part :
             {engine::Animated::ColorR, engine::Animated::ColorG, engine::Animated::ColorB}) {
            // The first and last keys are both 1, so the colours end where they began, after two
            // dips to 0.5.
            clip->curves.push_back(
                {"", part, {{0.0f, 1.0f}, {0.1f, 0.5f}, {0.25f, 1.0f}, {0.35f, 0.5f}, {0.5f, 1.0f}}});
        }
        auto* track = asset.AddTrack(std::string(thing->name), TrackKind::Animation);
        track->clips = {{.length = clip->length, .animation = std::move(clip)}};
        player_->Bind(*track, root_.FindBelow(thing->name)->GetOrAdd<engine::Animator>());
    }

    void AddActor(TimelineAsset& asset, eTYPE type) {
        const Actor& actor = ActorOf(type);
        const std::string clip_name = IsPartner(type) && type != eTYPE::BABYCAR ? "cat_com_idl" : "chr_com_idl";
        engine::AnimationClipPtr clip = ClipNamed(clip_name);
        if (CarriesActors(object_.name())) {
            // Works on a copy, so that the length and curves set below don't reach the clip that
            // ClipNamed gave.
            clip = std::make_shared<engine::AnimationClip>(*clip);
            // Must be set before the curves are added, because their last key is put at this
            // length: with 2 seconds they run from 0 to 2.
            clip->length = static_cast<float>(asset.duration);
            clip->is_looping = false;
            // Stage places are given in the scene, while the curves move a figure below root, so
            // root's position is taken off: 12 with root at 10 gives 2.
            const Vector3 begin = StartPoseOf(timeline_, type).position - root_.transform().LocalPosition();
            const Vector3 end = EndPlaceOf(timeline_, type) - root_.transform().LocalPosition();
            const auto add = [&clip](engine::Animated axis, float from, float to) {
                clip->curves.push_back({"", axis, {{0.0f, from}, {clip->length, to}}});
            };
            add(engine::Animated::PositionX, begin.x, end.x);
            add(engine::Animated::PositionY, begin.y, end.y);
            add(engine::Animated::PositionZ, begin.z, end.z);
        }
        auto* track = asset.AddTrack(std::string(actor.track), TrackKind::Animation);
        track->clips = {{.length = asset.duration, .animation = std::move(clip)}};
        player_->Bind(*track, FigureOf(actor)->GetOrAdd<engine::Animator>());
    }

    // Finds or makes the figure, so timelines under one root that share an actor bind the same
    // object. One made here starts inactive; one found is left as it is.
    SceneObject* FigureOf(const Actor& actor) {
        SceneObject* dummies = root_.FindChild("dummy");
        if (dummies == nullptr) {
            dummies = SceneObject::Create("dummy", &root_, Keep::Local);
        }
        SceneObject* figure = dummies->FindChild(actor.figure);
        if (figure == nullptr) {
            figure = SceneObject::Create(std::string(actor.figure), dummies, Keep::Local);
            figure->SetActive(false);
        }
        return figure;
    }

    SceneObject& root_;
    SceneObject& object_;
    Timeline timeline_;
    engine::TimelinePlayer* player_ = nullptr;
};

}  // namespace

void AddTimelines(SceneObject& root, kvatRsrc::RsrcScene::eID scene) {
    const kvatRsrc::Catalogue& timelines = kvatRsrc::RsrcHieTimeline::kClass;
    // Needs scenes to be sorted, and an id is a position in it: with 3 3 5 5 5, scene 5 has the
    // ids 2 to 4, so begin is 2 and end is 5.
    const auto [first, last] = std::ranges::equal_range(timelines.scenes, static_cast<std::int32_t>(scene));
    const auto begin = static_cast<std::int32_t>(first - timelines.scenes.begin());
    const auto end = static_cast<std::int32_t>(last - timelines.scenes.begin());
    const kvatRsrc::RsrcHieTimelineSE::SEList* sounds = kvatRsrc::RsrcHieTimelineSE::GetSEList(scene);
    for (std::int32_t id = begin; id < end; ++id) {
        const std::string_view path = timelines.GetPath(id);
        // The path's first part is dropped, and the rest is looked up below root, where the object
        // must already be.
        SceneObject* object = root.FindPath(path.substr(path.find('/') + 1));
        engine::SoundClipPtr sound;
        if (sounds != nullptr) {
            // Sounds are dealt out in turn and start over when they run out: with two of them, the
            // third timeline gets the first again.
            const auto index = static_cast<std::size_t>(id - begin) % sounds->size();
            sound = SoundNamed(engine::NameOf((*sounds)[index]));
        }
        TimelineBuilder(root, *object, static_cast<Timeline>(id)).Build(std::move(sound));
    }
}

StartPose StartPoseOf(Timeline timeline, eTYPE type) {
    const Stage stage = StageOf(timeline);
    if (type == eTYPE::CAMERA) {
        // The offset has a length of about 1, so the camera is 51 units away and 25.5 higher. The
        // rotation looks back along the same line, so the two must change together.
        return {stage.place + Vector3{0.628f, 0.5f, -0.596f} * 51.0f,
                {0.2378007f, -0.3812933f, 0.1021672f, 0.8874841f}};
    }
    // GIRL and MAGO start on the place itself, a cat 1 unit and the babycar 3.3 units towards the
    // middle.
    const float beside = !IsPartner(type) ? 0.0f : type == eTYPE::BABYCAR ? 3.3f : 1.0f;
    return {stage.place + stage.to_middle * beside, Quaternion::Euler(0.0f, kTurnAway, 0.0f)};
}

}  // namespace standin
