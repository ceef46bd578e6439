#include "standin/standin.h"

#include "catalogue/dev_scene.h"
#include "catalogue/rsrc_anim.h"
#include "catalogue/rsrc_fbx.h"
#include "catalogue/rsrc_png.h"
#include "catalogue/rsrc_scene.h"
#include "catalogue/rsrc_template.h"
#include "standin/clips.h"
#include "standin/pictures.h"
#include "standin/scenes/scenes.h"

namespace standin {

using engine::AssetKind;
using engine::AssetLocation;
using engine::EnumKey;
using engine::Object;

namespace {

class StandinSource final : public engine::AssetSource {
public:
    explicit StandinSource(std::filesystem::path layouts) : layouts_(std::move(layouts)) {}

    std::vector<AssetLocation> Locate(std::string_view address) override;
    Object Make(const AssetLocation& location) override;
    SceneContent MakeScene(const AssetLocation& location) override;

private:
    std::filesystem::path layouts_;
};

std::vector<AssetLocation> StandinSource::Locate(std::string_view address) {
    (void)address;
    return {};
}

Object StandinSource::Make(const AssetLocation& location) {
    (void)location;
    return nullptr;
}

engine::AssetSource::SceneContent StandinSource::MakeScene(const AssetLocation& location) {
    return MakeListedScene(*kvatRsrc::FindAsset(location.key).As<kvatRsrc::RsrcScene::eID>());
}

}  // namespace

std::shared_ptr<engine::AssetSource> MakeStandinSource(const std::filesystem::path& layouts) {
    return std::make_shared<StandinSource>(layouts);
}

}  // namespace standin
