#include "engine/assets/assets.h"

#include <gmock/gmock.h>

#include "engine/picture/texture.h"
#include "tests/support/memory_assets.h"
#include "tests/support/run_test.h"

namespace engine {
namespace {

using assets::LoadHandle;
using assets::LoadStatus;
using testing::ElementsAre;
using testing::IsEmpty;
using testing::SizeIs;

class AssetsTest : public RunTest {
protected:
    AssetsTest() {
        source_->Add("door", AssetKind::Texture, [] { return std::make_shared<Texture>("door", 8, 8); });
        source_->Add("broken", AssetKind::Texture, nullptr);
        source_->AddScene("room", "scn_room", [] {
            MemoryAssets::Roots roots;
            roots.push_back(SceneObject::CreateTemplate("root"));
            return roots;
        });
        assets::SetSource(source_);
    }

    static AssetLocation Only(std::string_view address) { return assets::Locate(address).at(0); }

    std::shared_ptr<MemoryAssets> source_ = std::make_shared<MemoryAssets>();
};

TEST_F(AssetsTest, LoadsAreSharedAndCounted) {
    LoadHandle first = assets::Load(Only("door"));
    EXPECT_FALSE(first.IsDone());
    Step();
    ASSERT_EQ(first.status(), LoadStatus::Succeeded);

    // A second load ends in the next frame too, though the texture is there.
    const LoadHandle second = assets::Load(Only("door"));
    EXPECT_FALSE(second.IsDone());
    Step();
    EXPECT_EQ(first.result(), second.result());
    EXPECT_EQ(source_->made, 1);

    // Both loads may be undone through one handle; who still uses the texture keeps it.
    const auto texture = first.Get<Texture>();
    first.Release();
    EXPECT_TRUE(second.IsValid());
    first.Release();
    EXPECT_FALSE(second.IsValid());
    EXPECT_EQ(second.result(), nullptr);
    first.Release();
    EXPECT_EQ(texture->name(), "door");
    EXPECT_EQ(texture.use_count(), 1);

    const LoadHandle again = assets::Load(Only("door"));
    Step();
    EXPECT_NE(again.Get<Texture>(), texture);
}

TEST_F(AssetsTest, FailureIsAStatus) {
    EXPECT_THAT(assets::Locate("unknown"), IsEmpty());
    EXPECT_THAT(assets::Locate("door", AssetKind::Mesh), IsEmpty());
    EXPECT_TRUE(LoadHandle().IsDone());

    LoadHandle broken = assets::Load(Only("broken"));
    LoadHandle released_early = assets::Load(Only("door"));
    released_early.Release();
    Step();
    EXPECT_EQ(broken.status(), LoadStatus::Failed);
    EXPECT_TRUE(released_early.IsDone());
    EXPECT_EQ(released_early.status(), LoadStatus::None);
    EXPECT_THAT(TakeReportedErrors(), SizeIs(1));
}

TEST_F(AssetsTest, ASceneOpensOnceAndClosesWithItsLastRelease) {
    LoadHandle first = assets::LoadScene(Only("room"));
    LoadHandle second = assets::LoadScene(Only("room"));
    Step();
    ASSERT_THAT(first.scene()->Roots(), SizeIs(1));
    EXPECT_EQ(first.scene(), second.scene());
    EXPECT_TRUE(first.scene()->FindRoot("root")->IsActiveInScene());

    first.Release();
    EXPECT_THAT(world::Scenes(), SizeIs(1));
    second.Release();
    EXPECT_THAT(world::Scenes(), IsEmpty());
}

TEST_F(AssetsTest, ASceneCanWaitForItsActivation) {
    LoadHandle load = assets::LoadScene(Only("room"), false);
    Step();
    EXPECT_THAT(load.scene()->Roots(), IsEmpty());
    const Task<> activated = load.ActivateScene();
    EXPECT_FALSE(activated.IsDone());
    Step();
    EXPECT_TRUE(activated.IsDone());
    EXPECT_THAT(load.scene()->Roots(), SizeIs(1));
}

TEST_F(AssetsTest, ARunMayEndWithEverythingStillLoaded) {
    const LoadHandle texture = assets::Load(Only("door"));
    const LoadHandle scene = assets::LoadScene(Only("room"), false);
    Step();
    const LoadHandle pending = assets::Load(Only("door"));
}

}  // namespace
}  // namespace engine
