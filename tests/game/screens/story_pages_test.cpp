#include "catalogue/rsrc_webm.h"
#include "game/unlocks/achievement_manager.h"
#include "tests/game/system/system_test.h"

using kvatRsrc::RsrcWebm::eID;

namespace {

class UnplayableVideos final : public engine::CatalogueAssets {
public:
    engine::Object Make(const engine::AssetLocation& location) override {
        return location.kind == engine::AssetKind::VideoClip ? std::make_shared<engine::VideoClip>()
                                                             : CatalogueAssets::Make(location);
    }
};

}  // namespace

// Credits whose video fails, and an introduction without a timeline: they count as seen, and the game goes on.
TEST_F(PageTest, AStoryThatCantBePlayedEnds) {
    auto assets = std::make_shared<UnplayableVideos>();
    assets->fill = assets_->fill;
    engine::assets::SetSource(assets);
    Page::ReplacePageClass({PageID::WorldMap, "Test.TestPage", &Page::MakePage<TestPage>});
    const auto go_to = [this](PageID page) {
        MainPage()->ReqNextPage(page, ChangeType::Fade);
        StepUntil([page] { return Page::PageManager::MainPage()->MyPage() == page; });
    };
    BootTo(PageID::Agreement);
    go_to(PageID::CompanyLogo);
    go_to(PageID::Tutorial);
    BootTo(PageID::WorldMap);
    go_to(PageID::EndRoll);
    BootTo(PageID::Home);
    EXPECT_THAT(Achievement::AchievementManager::GetUnlock<eID>(),
                testing::ElementsAre(eID::vid101303tut01, eID::vid101303stgmBhospital, eID::vid101303stg11Cend));
}
