#include "tests/game/system/system_test.h"

namespace {

class UnplayableVideos final : public engine::CatalogueAssets {
public:
    engine::Object Make(const engine::AssetLocation& location) override {
        return location.kind == engine::AssetKind::VideoClip ? std::make_shared<engine::VideoClip>()
                                                             : CatalogueAssets::Make(location);
    }
};

}  // namespace

TEST_F(PageTest, CreditsThatFailLeadHome) {
    auto assets = std::make_shared<UnplayableVideos>();
    assets->fill = assets_->fill;
    engine::assets::SetSource(assets);
    BootTo(PageID::Agreement);
    for (const PageID page : {PageID::CompanyLogo, PageID::EndRoll}) {
        MainPage()->ReqNextPage(page, ChangeType::Fade);
        StepUntil([page] { return Page::PageManager::MainPage()->MyPage() == page; });
    }
    BootTo(PageID::Home);
}
