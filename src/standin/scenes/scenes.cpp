#include "standin/scenes/scenes.h"

#include "catalogue/rsrc_scene.h"
#include "standin/events/scene_timelines.h"
#include "standin/scenes/maps/map_scenes.h"
#include "standin/scenes/plans/plan_builder.h"

namespace standin {

using engine::SceneObject;

engine::Owned<SceneObject> MakeArea(kvatRsrc::RsrcScene::eID scene) {
    const AreaPlan& plan = PlanOf(scene);
    engine::Owned<SceneObject> root = SceneObject::CreateTemplate(std::string(plan.objects.front().name));
    root->transform().SetLocalPosition(plan.objects.front().position);
    BuildPlan(*root, plan);
    return root;
}

engine::AssetSource::SceneContent MakeListedScene(kvatRsrc::RsrcScene::eID scene) {
    const std::string_view name = engine::NameOf(scene);
    engine::Owned<SceneObject> root;
    if (name.ends_with("map")) {
        root = MakeMap(scene);
    } else {
        root = MakeArea(scene);
        AddTimelines(*root, scene);
    }
    engine::AssetSource::SceneContent content{std::string(name), {}};
    content.roots.push_back(std::move(root));
    return content;
}

}  // namespace standin
