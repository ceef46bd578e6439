/*
 * Checks when scene objects end that were made through the manager or one of its groups. CleanUp
 * destroys the manager's own objects of a page at once, while a group's objects and those given to
 * DestroySceneObject last until the frame ends. A Ref turns false once its object is gone, and
 * TellsItsEnd writes down the order.
 */
#include "engine/scene/scene.h"
#include "game/system/objects/hierarchy_object_group.h"
#include "game/system/objects/hierarchy_object_manager.h"
#include "tests/support/run_test.h"

using engine::Ref;
using engine::SceneObject;
using Page::PageID;
namespace Manager = HierarchyObject::HierarchyObjectManager;

class SceneObjectsTest : public engine::RunTest {
protected:
    SceneObjectsTest() { Manager::Initialize(engine::world::ActiveScene()); }
};

namespace {

struct TellsItsEnd : engine::Component {
    // Shared by all copies of the component and not tied to one test, so a test has to clear it
    // first.
    static inline std::string ended;
    void OnDestroyed() override { ended += ObjectName() + " "; }
};

}  // namespace

TEST_F(SceneObjectsTest, ObjectsGoWithTheirPage) {
    TellsItsEnd::ended.clear();
    const auto original = SceneObject::CreateTemplate("prf_bell");
    original->transform().SetLocalPosition({1.0f, 2.0f, 3.0f});
    original->Add<TellsItsEnd>();

    SceneObject* elsewhere = SceneObject::Create("elsewhere");
    const Ref<SceneObject> first = Manager::CreateSceneObject(original.get(), PageID::Home, elsewhere);
    // PageID::None ties the object to no page that is cleaned up here, so it outlives Home.
    const Ref<SceneObject> kept = Manager::CreateSceneObject(original.get(), PageID::None);
    HierarchyObject::HierarchyObjectGroup* group = Manager::CreateGroup("group", PageID::Home);
    const Ref<SceneObject> grouped = group->CreateSceneObject(original.get(), elsewhere);
    Manager::CreateSceneObject("last", PageID::Home)->Add<TellsItsEnd>();
    EXPECT_EQ(first->name(), "prf_bell");
    EXPECT_EQ(first->transform().LocalPosition(), engine::Vector3(1.0f, 2.0f, 3.0f));

    Manager::DestroySceneObject(grouped.get());  // isn't the manager's
    Manager::CleanUp(PageID::Home);
    // The object made last ends first. The grouped copy bears the component too, but its end is
    // still to come.
    EXPECT_EQ(TellsItsEnd::ended, "last prf_bell ");
    EXPECT_TRUE(grouped);
    Step();  // the group lets go at the end of the frame
    EXPECT_FALSE(grouped);
    EXPECT_TRUE(kept);

    Manager::DestroySceneObject(kept.get());
    EXPECT_TRUE(kept);
    Step();
    EXPECT_FALSE(kept);
    // The cast chooses the overload that copies an object over the one that takes a name.
    EXPECT_EQ(Manager::CreateSceneObject(static_cast<SceneObject*>(nullptr), PageID::None), nullptr);
}
