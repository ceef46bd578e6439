/*
 * Loads the scenes of the catalogue one after the other and holds each against the lists of its
 * objects and timelines and against its ground. CheckScenes prepares the engine, the asset source
 * and the resource manager, which all scenes share; a SceneCheck then takes one scene from loading
 * to unloading and answers with its number of problems. A problem is printed at once and doesn't
 * stop the rest.
 */
#include "tests/standin_check/scene_checks.h"

#include <fmt/format.h>

#include <algorithm>
#include <set>

#include "catalogue/rsrc_hie_template.h"
#include "catalogue/rsrc_hie_timeline.h"
#include "catalogue/rsrc_scene.h"
#include "engine/assets/assets.h"
#include "engine/run/run.h"
#include "engine/scene/scene.h"
#include "engine/timeline/timeline_player.h"
#include "game/boot/components.h"
#include "middle/resource/resource_manager.h"
#include "standin/standin.h"
#include "tests/standin_check/ground_checks.h"

namespace standin_check {
namespace {

using engine::SceneObject;
using kvatMiddle::ResourceManager::GetLoadedResource;
using SceneID = kvatRsrc::RsrcScene::eID;
using ObjectID = kvatRsrc::RsrcHieTemplate::eID;
using TimelineID = kvatRsrc::RsrcHieTimeline::eID;
namespace world = engine::world;

// The position in the catalogue's scenes is the id, so the ids come out in rising order.
// CheckObjects counts on that when it takes the first and the last.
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

    // Loading has to come first, since the checks look up loaded objects, and unloading last, so
    // that the next scene doesn't meet this one's.
    int Check() {
        Load();
        CheckObjects(IdsOf<ObjectID>(kvatRsrc::RsrcHieTemplate::kClass, scene_));
        CheckObjects(IdsOf<TimelineID>(kvatRsrc::RsrcHieTimeline::kClass, scene_));
        CheckTimelines();
        if (!engine::NameOf(scene_).ends_with("map")) {
            CheckArea();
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
        // The load is waited for by stepping the engine, frame by frame; a loop that only asked
        // would give it no chance to go on.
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
            // Rows that follow each other under one parent must keep the order of the siblings:
            // index 2 and then index 1 is reported. Objects without a parent and rows under
            // different parents aren't compared.
            if (before != nullptr && before->Parent() == object->Parent() && object->Parent() != nullptr &&
                before->SiblingIndex() > object->SiblingIndex()) {
                Report("{} stands before {}", path, before->name());
            }
            before = object;
        }
        // Picks an id that surely isn't of this scene: for ids 5 to 9 it is 0, for 0 to 4 it is 5,
        // for none it is 0. The lookup must answer null for it while only this scene is loaded.
        const auto other =
            static_cast<ID>(ids.empty() || static_cast<int>(ids.front()) > 0 ? 0 : static_cast<int>(ids.back()) + 1);
        if (GetLoadedResource(other) != nullptr) {
            Report("answers for another scene's object");
        }
    }

    void CheckTimelines() {
        for (const TimelineID id : IdsOf<TimelineID>(kvatRsrc::RsrcHieTimeline::kClass, scene_)) {
            const SceneObject* object = GetLoadedResource(id);
            // A timeline that is missing altogether is reported here a second time, after
            // CheckObjects.
            if (object == nullptr || object->Get<engine::TimelinePlayer>() == nullptr) {
                Report("{} doesn't play", GetPath(id));
            }
        }
    }

    void CheckArea() {
        // The first root of the scene has to be the one that the plan begins with. CheckGround
        // leaves the barriers open, so this check comes after the others.
        LoadedArea area(*GetLoadedResource(scene_)->Roots().front(), standin::PlanOf(scene_));
        for (const std::string& problem : CheckGround(area)) {
            Report("{}", problem);
        }
    }

    engine::Run& run_;
    SceneID scene_;
    int problems_ = 0;
};

}  // namespace

// The source is in place before the manager starts and before anything is loaded through it.
int CheckScenes() {
    engine::Run run;
    RegisterGameComponents();
    engine::assets::SetSource(standin::MakeStandinSource());
    kvatMiddle::ResourceManager::Initialize();
    world::OpenScene("check");
    int problems = 0;
    for (int scene = 0; scene < static_cast<int>(SceneID::MAX); ++scene) {
        problems += SceneCheck(run, static_cast<SceneID>(scene)).Check();
    }
    return problems;
}

}  // namespace standin_check
