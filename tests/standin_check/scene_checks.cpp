#include "tests/standin_check/scene_checks.h"

#include <fmt/format.h>

#include <algorithm>
#include <optional>
#include <set>

#include "catalogue/rsrc_hie_template.h"
#include "catalogue/rsrc_hie_timeline.h"
#include "catalogue/rsrc_scene.h"
#include "catalogue/timeline_data.h"
#include "catalogue/timeline_sounds.h"
#include "engine/assets/assets.h"
#include "engine/navigation/navigation.h"
#include "engine/physics3d/character_body.h"
#include "engine/physics3d/physics3d.h"
#include "engine/physics3d/trigger_volume.h"
#include "engine/picture/camera.h"
#include "engine/picture/picture.h"
#include "engine/run/run.h"
#include "engine/scene/scene.h"
#include "engine/timeline/timeline_player.h"
#include "game/boot/components.h"
#include "game/system/timeline/timeline_markers.h"
#include "middle/resource/resource_manager.h"
#include "standin/names.h"
#include "standin/shapes.h"
#include "standin/standin.h"

namespace standin_check {
namespace {

using engine::SceneObject;
using engine::Vector3;
using kvatMiddle::ResourceManager::GetLoadedResource;
using SceneID = kvatRsrc::RsrcScene::eID;
using ObjectID = kvatRsrc::RsrcHieTemplate::eID;
using TimelineID = kvatRsrc::RsrcHieTimeline::eID;
namespace world = engine::world;

template <class ID>
std::vector<ID> IdsOf(const kvatRsrc::Catalogue& catalogue, SceneID scene) {
    std::vector<ID> ids;
    for (std::size_t i = 0; i < catalogue.scenes.size(); ++i) {
        if (catalogue.scenes[i] == static_cast<std::int32_t>(scene)) {
            ids.push_back(static_cast<ID>(i));
        }
    }
    return ids;
}

class SceneCheck {
public:
    SceneCheck(engine::Run& run, SceneID scene) : run_(run), scene_(scene) {}

    int Check() {
        Load();
        CheckObjects(IdsOf<ObjectID>(kvatRsrc::RsrcHieTemplate::kClass, scene_));
        CheckObjects(IdsOf<TimelineID>(kvatRsrc::RsrcHieTimeline::kClass, scene_));
        CheckTimelines();
        if (!engine::world::FindAll<engine::NavSurface>().empty()) {
            CheckGround();
        }
        kvatMiddle::ResourceManager::UnloadResource(scene_);
        return problems_;
    }

private:
    template <class... Args>
    void Report(fmt::format_string<Args...> text, Args&&... args) {
        ++problems_;
        fmt::print("{}: {}\n", engine::NameOf(scene_), fmt::format(text, std::forward<Args>(args)...));
    }

    void Load() {
        auto load = kvatMiddle::ResourceManager::ReqLoadResourceAsync(scene_);
        while (!load.IsDone()) {
            run_.Step(engine::Run::Drawing::Off);
        }
    }

    template <class ID>
    void CheckObjects(const std::vector<ID>& ids) {
        const SceneObject* before = nullptr;
        std::set<const SceneObject*> seen;
        for (const ID id : ids) {
            const std::string_view path = GetPath(id);
            const SceneObject* object = GetLoadedResource(id);
            if (object == nullptr) {
                Report("{} isn't there", path);
                continue;
            }
            if (!seen.insert(object).second) {
                Report("{} is another row's object, too", path);
            }
            if (before != nullptr && before->Parent() == object->Parent() && object->Parent() != nullptr &&
                before->SiblingIndex() > object->SiblingIndex()) {
                Report("{} stands before {}", path, before->name());
            }
            before = object;
        }
        const auto other =
            static_cast<ID>(ids.empty() || static_cast<int>(ids.front()) > 0 ? 0 : static_cast<int>(ids.back()) + 1);
        if (GetLoadedResource(other) != nullptr) {
            Report("answers for another scene's object");
        }
    }

    // Whom a timeline poses it also holds, and nobody else.
    void CheckTimelines() {
        const auto* sounds = kvatRsrc::RsrcHieTimelineSE::GetSEList(scene_);
        for (const TimelineID id : IdsOf<TimelineID>(kvatRsrc::RsrcHieTimeline::kClass, scene_)) {
            SceneObject* object = GetLoadedResource(id);
            auto* player = object != nullptr ? object->Get<engine::TimelinePlayer>() : nullptr;
            if (player == nullptr || player->Duration() < 0.5) {
                Report("{} doesn't play", GetPath(id));
                continue;
            }
            std::size_t actors = 0;
            for (const auto& track : player->asset->tracks) {
                actors += track->name.starts_with("dmy_") ? 1 : 0;
                if (track->name.starts_with("dmy_") && player->Bound(*track) == nullptr) {
                    Report("{} moves nothing with {}", GetPath(id), track->name);
                }
                for (const auto& marker : track->markers) {
                    const auto* sound = dynamic_cast<const PlaySoundMarker::PlaySEMarker*>(marker.get());
                    if (sound != nullptr && (sounds == nullptr || std::ranges::none_of(*sounds, [&](auto listed) {
                                                 return sound->Clip->name() == engine::NameOf(listed);
                                             }))) {
                        Report("{} plays {}, which isn't in the scene's list", GetPath(id), sound->Clip->name());
                    }
                }
            }
            std::set<int> roles;
            if (const auto* rows = kvatRsrc::RsrcTimelineData::GetStartData(id)) {
                for (const auto& row : *rows) {
                    roles.insert(static_cast<int>(row.m_eType));
                }
            }
            if (roles.size() != actors && !(roles.empty() && actors == 1)) {
                Report("{} has {} actors for {} rows", GetPath(id), actors, roles.size());
            }
        }
    }

    // ---- The ground

    void CheckGround() {
        std::vector<std::pair<std::string, Vector3>> points;
        std::vector<SceneObject*> starts;
        std::vector<Vector3> ways_out;
        SceneObject* root = world::AllRoots().back();
        for (SceneObject* object : root->AllBelow()) {
            const std::string& name = object->name();
            const bool is_start = standin::Has(name, "ApStart") || name.starts_with("prf_FieldObjectMapStartPoint");
            if (is_start) {
                starts.push_back(object);
            }
            if (standin::Has(name, "_ApWarp") && !name.starts_with("prf_10_00")) {
                const Vector3 place = object->transform().Position();
                if (std::ranges::any_of(ways_out,
                                        [&](const auto& other) { return engine::Distance(place, other) < 1.5f; })) {
                    Report("{} lies on another way out", name);
                }
                ways_out.push_back(place);
            }
            if ((is_start || standin::Has(name, "_ApWarp") || standin::Has(name, "ApproachPoint") ||
                 standin::Has(name, "MoveSet") || IsFloorButton(*object)) &&
                !name.starts_with("prf_10_00") && object->IsActiveInScene()) {
                points.emplace_back(object->Parent()->name() + "/" + name, object->transform().Position());
            }
        }
        CheckPatches(*root);
        AddPoses(points);
        CheckPoints(points);
        CheckStarts(starts);
        if (!starts.empty()) {
            CheckEdges(starts.front()->transform().Position());
            CheckOuterWall(starts.front()->transform().Position());
        }
    }

    // On a carpet she touches the carpet alone, or her steps would sound as they do beside it.
    void CheckPatches(const SceneObject& root) {
        const SceneObject* floor = nullptr;
        for (const SceneObject* object : root.FindAllBelowStartingWith("prf_FieldObjectColliderMapFloor")) {
            if (!object->IsActiveInScene() || object->Parent()->Get<engine::NavSurface>() == nullptr) {
                continue;
            }
            floor = floor == nullptr ? object : floor;  // the first is the area's
            const Vector3 feet = object->transform().Position() + Vector3::kUp * 0.25f;
            for (const engine::RayHit& hit : engine::physics3d::SphereCastAll(feet, 0.3f, Vector3::kUp, 0.1f)) {
                if (object != floor && &hit.collider->object() == floor) {
                    Report("{} lies under {}", floor->name(), object->name());
                    break;
                }
            }
        }
    }

    static bool IsFloorButton(const SceneObject& object) {
        const std::string& name = object.name();
        return standin::Has(name, "_act_") && (standin::Has(name, "btn") || standin::Has(name, "swh")) &&
               !standin::Has(object.Parent()->name(), "_act_");
    }

    // Where actors stand when a timeline begins, and where it leaves those that it moves.
    void AddPoses(std::vector<std::pair<std::string, Vector3>>& points) {
        for (const TimelineID id : IdsOf<TimelineID>(kvatRsrc::RsrcHieTimeline::kClass, scene_)) {
            const auto* player = GetLoadedResource(id)->Get<engine::TimelinePlayer>();
            for (const auto& track : player->asset->tracks) {
                if (!track->clips.empty() && track->name.starts_with("dmy_")) {
                    AddEnd(points, fmt::format("the end of {} for {}", GetPath(id), track->name),
                           *track->clips.back().animation);
                }
            }
            if (const auto* rows = kvatRsrc::RsrcTimelineData::GetStartData(id)) {
                for (const auto& row : *rows) {
                    const bool is_away = row.m_Position.x > 9000.0f;
                    if (row.m_eType != kvatRsrc::RsrcTimelineData::eTYPE::CAMERA && !is_away) {
                        points.emplace_back(fmt::format("pose {} of {}", static_cast<int>(row.m_eType), GetPath(id)),
                                            row.m_Position);
                    }
                }
            }
        }
    }

    static void AddEnd(std::vector<std::pair<std::string, Vector3>>& points, const std::string& name,
                       const engine::AnimationClip& clip) {
        const auto end_of = [&clip](engine::Animated axis) -> std::optional<float> {
            for (const engine::ClipCurve& curve : clip.curves) {
                if (curve.path.empty() && curve.property == axis) {
                    return curve.keys.back().value;
                }
            }
            return std::nullopt;
        };
        using enum engine::Animated;
        if (end_of(PositionX)) {
            const Vector3 end = {*end_of(PositionX), *end_of(PositionY), *end_of(PositionZ)};
            points.emplace_back(name, world::AllRoots().back()->transform().TransformPoint(end));
        }
    }

    void CheckPoints(const std::vector<std::pair<std::string, Vector3>>& points) {
        SceneObject* walker = SceneObject::Create("walker");
        auto* agent = walker->Add<engine::NavAgent>();
        std::optional<Vector3> first;
        for (const auto& [name, point] : points) {
            const auto ground = engine::navigation::NearestGround(point, 0.6f);
            if (!ground || engine::Distance(engine::Vector2{ground->x, ground->z}, {point.x, point.z}) > 0.25f) {
                Report("{} is off the ground at {:.1f} {:.1f} {:.1f}", name, point.x, point.y, point.z);
                continue;
            }
            if (!first) {
                first = ground;
                walker->transform().SetPosition(*ground);
            }
            if (!agent->RequestPath(*ground) || engine::Distance(agent->Corners().back(), *ground) > 0.3f) {
                Report("{} can't be reached", name);
            }
        }
        engine::DestroyNow(walker);
    }

    // Where she arrives, she touches no way out and nothing to act on.
    void CheckStarts(const std::vector<SceneObject*>& starts) {
        std::vector<SceneObject*> finders;
        for (const SceneObject* start : starts) {
            SceneObject* finder = SceneObject::Create("finder of " + start->name());
            finder->transform().SetPosition(start->transform().Position());
            auto* body = finder->Add<engine::CapsuleCollider>();
            body->SetCentre({0.0f, 0.88f, 0.0f});
            body->SetRadius(0.44f);
            body->SetHeight(1.76f);
            body->SetTrigger(true);
            finder->Add<engine::TriggerVolume>();
            finders.push_back(finder);
        }
        run_.Step(engine::Run::Drawing::Off);
        for (SceneObject* finder : finders) {
            for (const auto& collider : finder->Get<engine::TriggerVolume>()->Inside()) {
                const std::string& name = collider->ObjectName();
                if (standin::Has(name, "ColliderApWarp") || standin::Has(name, "ColliderSensor")) {
                    Report("{} touches {} of {}", finder->name(), name, collider->object().Parent()->name());
                }
            }
        }
        for (SceneObject* finder : finders) {
            engine::DestroyNow(finder);
        }
    }

    // The outer wall faces the area: it is met from inside on every side, and no tap on the floor stops at it.
    void CheckOuterWall(const Vector3& start) {
        const auto meets_wall = [](const engine::Ray& ray, float length) {
            const auto hits = engine::physics3d::RaycastAll(ray, length);
            return std::ranges::any_of(hits, [](const engine::RayHit& hit) {
                return hit.collider->ObjectName().starts_with("prf_FieldObjectColliderMapWallOut");
            });
        };
        for (int turn = 0; turn < 360; turn += 90) {
            const Vector3 way = engine::Quaternion::Euler(0.0f, static_cast<float>(turn), 0.0f) * Vector3::kForward;
            if (!meets_wall({start + Vector3{0.0f, 0.3f, 0.0f}, way}, 100.0f)) {
                Report("there is no outer wall towards {}", turn);
            }
        }
        const Vector3 view = engine::Quaternion::Euler(standin::kFieldView) * Vector3::kForward;
        if (meets_wall({start - view * 48.0f, view}, 47.9f)) {
            Report("the outer wall takes taps on the floor");
        }
    }

    // Steering moves the body without the walkable surface: the edges hold her all the same.
    void CheckEdges(const Vector3& start) {
        SceneObject* walker = SceneObject::Create("body");
        auto* body = walker->Add<engine::CharacterBody>();
        body->SetRadius(0.25f);
        body->SetHeight(1.6f);
        body->SetCentre({0.0f, 0.88f, 0.0f});
        for (int turn = 0; turn < 360; turn += 90) {
            body->SetEnabled(false);
            walker->transform().SetPosition(start + Vector3{0.0f, 0.1f, 0.0f});
            body->SetEnabled(true);
            const Vector3 way = engine::Quaternion::Euler(0.0f, static_cast<float>(turn), 0.0f) * Vector3::kForward;
            for (int step = 0; step < 120; ++step) {
                body->MoveAtSpeed(way * 9.0f);
            }
            const Vector3 end = walker->transform().Position();
            if (!engine::navigation::NearestGround(end, 0.6f)) {
                Report("she gets out at {:.1f} {:.1f} {:.1f}, walking towards {}", end.x, end.y, end.z, turn);
            }
        }
        engine::DestroyNow(walker);
    }

    engine::Run& run_;
    SceneID scene_;
    int problems_ = 0;
};

void Begin() {
    RegisterGameComponents();
    engine::assets::SetSource(standin::MakeStandinSource());
    kvatMiddle::ResourceManager::Initialize();
    world::OpenScene("check");
}

}  // namespace

int CheckScenes() {
    engine::Run run;
    Begin();
    int problems = 0;
    for (int scene = 0; scene < static_cast<int>(SceneID::MAX); ++scene) {
        problems += SceneCheck(run, static_cast<SceneID>(scene)).Check();
    }
    return problems;
}

bool TakeScenePicture(const std::vector<std::string>& request) {
    engine::Run run;
    Begin();
    const auto& names = kvatRsrc::RsrcScene::kClass.ids.names;
    const auto scene = std::ranges::find(names, request[0], &engine::EnumName::name);
    if (scene == names.end()) {
        fmt::print("There is no scene {}\n", request[0]);
        return false;
    }
    auto load = kvatMiddle::ResourceManager::ReqLoadResourceAsync(static_cast<SceneID>(scene->value));
    while (!load.IsDone()) {
        run.Step(engine::Run::Drawing::Off);
    }
    SceneObject* eye = SceneObject::Create("eye");
    auto* camera = eye->Add<engine::Camera>();
    camera->background = engine::Color::FromBytes(214, 232, 244);
    if (const SceneObject* ground = world::FindActiveObject("ground")) {
        const float right = request.size() > 2 ? std::stof(request[2]) : 0.0f;
        const float near = request.size() > 3 ? std::stof(request[3]) : 0.0f;
        const Vector3 target = ground->transform().TransformPoint({right, 1.0f, -near});
        eye->transform().SetEulerAngles(standin::kFieldView);
        eye->transform().SetPosition(target - eye->transform().Forward() * 48.0f);
        camera->field_of_view = 8.0f;
    } else {  // a map, in the 2D view
        eye->transform().SetPosition({0.0f, 0.0f, -10.0f});
        camera->orthographic = true;
        camera->orthographic_size = 2.88f;
    }
    run.Step(engine::Run::Drawing::Off);
    return engine::picture::SavePicture(engine::picture::TakePicture(), request[1]);
}

}  // namespace standin_check
