/*
 * Takes scenes and templates of the development catalogue through loading, looking up, creating
 * and unloading, and logs what came of it. Each load moves an index on by one, and the other
 * buttons work on the entry where that index stands, so they follow the load pressed last. Scenes
 * and templates have an index of their own and don't affect each other.
 */
#include "game/debug/loading/test_scene_use_dev_resource_id.h"

#include <fmt/format.h>

#include "catalogue/dev_hie_template.h"
#include "catalogue/dev_hie_timeline.h"
#include "catalogue/dev_scene.h"
#include "catalogue/dev_template.h"
#include "engine/base/log.h"
#include "middle/resource/resource_manager.h"

namespace Debug {

using namespace kvatMiddle::ResourceManager;

namespace {

using SceneID = kvatRsrc::DevScene::eID;
using TemplateID = kvatRsrc::DevTemplate::eID;
using ObjectID = kvatRsrc::DevHieTemplate::eID;
using TimelineID = kvatRsrc::DevHieTimeline::eID;

constexpr SceneID sceneList[] = {SceneID::scnDevScene000, SceneID::scnDevScene001};
constexpr TemplateID templateList[] = {TemplateID::prfSphere, TemplateID::prfCapsule, TemplateID::prfCylinder};

void Tell(std::string_view what, std::string_view name) {
    engine::log::Write(fmt::format("{} : {}", what, name));
}

// An id for which nothing comes back is passed over without a line, so the log shows just the
// objects that are there.
template <class ID>
void TellFound(std::string_view what, std::initializer_list<ID> ids) {
    for (const ID id : ids) {
        if (const SceneObject* object = GetLoadedResource(id)) {
            Tell(what, object->name());
        }
    }
}

// Moves the index on and returns the entry it then points at. With three entries it goes from none
// to 0, then 1, 2 and back to 0. The length comes from the array's type, so a longer list needs no
// change here.
template <class ID, std::size_t N>
ID Next(const ID (&list)[N], std::optional<std::size_t>& index) {
    index = index ? (*index + 1) % N : 0;
    return list[*index];
}

}  // namespace

void testSceneUseDevResourceID::Begin() {
    using Self = testSceneUseDevResourceID;
    AddButton("OnClick_LoadScene", &Self::OnClick_LoadScene);
    AddButton("OnClick_GetScene", &Self::OnClick_GetScene);
    AddButton("OnClick_GetHieTemplate", [] {
        // The ids are fixed, one object from each of the two scenes, and don't depend on
        // currentSceneIdx.
        TellFound("[HIE TEMPLATE] get", {ObjectID::scn_DevScene000_prfCapsule, ObjectID::scn_DevScene001_prfCylinder});
    });
    AddButton("OnClick_GetHieTimeline", [] {
        TellFound("[HIE TIMELINE] get", {TimelineID::scn_DevScene000_tl_test, TimelineID::scn_DevScene001_tl_test});
    });
    AddButton("OnClick_UnloadScene", &Self::OnClick_UnloadScene);
    AddButton("OnClick_LoadTemplate", &Self::OnClick_LoadTemplate);
    AddButton("OnClick_CreateTemplate", &Self::OnClick_CreateTemplate);
    AddButton("OnClick_UnloadTemplate", &Self::OnClick_UnloadTemplate);
}

Task<> testSceneUseDevResourceID::OnClick_LoadScene() {
    // The index moves before the wait, so another press during the load already takes the next
    // scene. The local copy keeps the right name for the line below.
    const SceneID scene = Next(sceneList, currentSceneIdx);
    co_await ReqLoadResourceAsync(scene);
    Tell("[SCENE] loaded", engine::NameOf(scene));
}

void testSceneUseDevResourceID::OnClick_GetScene() {
    if (currentSceneIdx) {
        Tell("[SCENE] get", GetLoadedResource(sceneList[*currentSceneIdx])->name());
    }
}

void testSceneUseDevResourceID::OnClick_UnloadScene() {
    // Unloading leaves the index where it is: after scene 0 has been unloaded, the next load takes
    // scene 1.
    if (currentSceneIdx) {
        UnloadResource(sceneList[*currentSceneIdx]);
        Tell("[SCENE] unload", engine::NameOf(sceneList[*currentSceneIdx]));
    }
}

Task<> testSceneUseDevResourceID::OnClick_LoadTemplate() {
    const TemplateID id = Next(templateList, currentTemplateIdx);
    co_await ReqLoadResourceAsync(id);
    Tell("[TEMPLATE] loaded", engine::NameOf(id));
}

void testSceneUseDevResourceID::OnClick_CreateTemplate() {
    // Before the first load there is no index, and so nothing to copy.
    if (SceneObject* made =
            currentTemplateIdx ? Instantiate(GetLoadedResource(templateList[*currentTemplateIdx])) : nullptr) {
        // The index is also the place: template 0 stands at the origin and template 2 at (2, 2,
        // 2), so that different templates don't cover each other.
        made->transform().SetPosition(engine::Vector3::kOne * static_cast<float>(*currentTemplateIdx));
        Tell("[TEMPLATE] create", made->name());
    }
}

void testSceneUseDevResourceID::OnClick_UnloadTemplate() {
    if (currentTemplateIdx) {
        // Gives up the loaded template; copies made of it earlier aren't destroyed here.
        UnloadResource(templateList[*currentTemplateIdx]);
        Tell("[TEMPLATE] unload", engine::NameOf(templateList[*currentTemplateIdx]));
    }
}

}  // namespace Debug
