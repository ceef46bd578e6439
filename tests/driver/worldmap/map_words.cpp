#include "tests/driver/worldmap/map_words.h"

#include <fmt/format.h>

#include <algorithm>

#include "catalogue/rsrc_webm.h"
#include "engine/animation/animator.h"
#include "engine/picture/mesh_renderer.h"
#include "engine/picture/picture.h"
#include "engine/run/clock.h"
#include "engine/video/video_clip.h"
#include "game/gacha/gacha_set_up_prm.h"
#include "game/screens/stage/stage_set_up_prm.h"
#include "game/system/pages/page_manager.h"
#include "game/system/pages/page_table.h"
#include "middle/resource/resource_manager.h"
#include "tests/driver/driver.h"
#include "tests/driver/things.h"

namespace driver {

using namespace engine;

namespace {

constexpr int kStepsOfAVisit = 6;  // the map moves there, and the bubbles go

// The frame of the bubble that hangs on this icon or shows this picture, once it can be tapped.
const SceneObject* RestingBubbleOf(const std::string& name) {
    const SceneObject* named = FindObject(name);
    if (named == nullptr || !named->IsActiveInScene()) {
        return nullptr;
    }
    const SceneObject* anchor = named;
    while (anchor != nullptr && anchor->FindChild("emo") == nullptr) {
        anchor = anchor->Parent();
    }
    for (const Animator* frame :
         anchor != nullptr ? anchor->GetAllInActiveTree<Animator>() : std::vector<Animator*>()) {
        if (frame->StateName() == "ani_10_00_emo_blnT_lp") {
            return &frame->object();
        }
    }
    return nullptr;
}

// Does nothing but remember what it was given.
class CaughtPage final : public Page::PageContorller {
public:
    using PageContorller::PageContorller;

    std::string handed = "nothing";

private:
    void SettingBeforeResourceLoad(PageID /*prevPage*/, const PageSetupPrmPtr& setUpPrm) override {
        if (const auto* stage = dynamic_cast<const Stage::StageSetUpPrm*>(setUpPrm.get())) {
            handed =
                fmt::format("stage {} {}", static_cast<int>(stage->StageID), stage->IsResumePlay ? "resumed" : "new");
        } else if (const auto* gacha = dynamic_cast<const Gacha::GachaSetUpPrm*>(setUpPrm.get())) {
            handed = gacha->_IsTutrial ? "gacha tutorial" : "gacha";
        }
    }
    void CleanUp() override {}
};

}  // namespace

void VisitBubble(Driver& driver, const Arguments& arguments) {
    Expect(arguments, 1, "visit ICON, or visit PICTURE of a bubble");
    const std::string& name = arguments[0];
    driver.StepUntil([&] { return RestingBubbleOf(name) != nullptr; }, "There is no such bubble", 600);
    const Ref<const SceneObject> bubble = RestingBubbleOf(name);
    // Towards the middle, clear of the buttons along the edges.
    const Vector2 middle =
        Vector2{static_cast<float>(picture::ScreenWidth()), static_cast<float>(picture::ScreenHeight())} * 0.5f;
    const Vector2 grip = {middle.x, 2.0f};
    for (int strokes = 0; strokes < 4; ++strokes) {
        const Vector2 off = middle - PointOnScreen(*bubble);
        if (std::abs(off.x) < middle.x * 0.6f && std::abs(off.y) < middle.y * 0.6f) {
            break;
        }
        const Vector2 from = off.y > 0.0f ? grip : Vector2{grip.x, middle.y * 2.0f - grip.y};
        const Vector2 stroke = {std::clamp(off.x, -middle.x * 0.9f, middle.x * 0.9f),
                                std::clamp(off.y, -middle.y, middle.y)};
        driver.DragAlong({from, from + stroke}, 5);
    }
    driver.TapAt(PointOnScreen(*bubble));
    driver.Step(kStepsOfAVisit);
}

void SpoilVideo(Driver&, const Arguments& arguments) {
    Arguments video = arguments;
    const std::string pictures = TakeOption(video, "to");
    Expect(video, 1, "spoil VIDEO [to PICTURES]");
    const auto id = ValueOf<kvatRsrc::RsrcWebm::eID>(video[0]);
    const VideoClipPtr clip = id ? kvatMiddle::ResourceManager::GetLoadedResource(*id) : nullptr;
    if (clip == nullptr) {
        throw Failure("No such video is loaded.");
    }
    clip->frame_count = pictures.empty() ? 0 : ToCount(pictures);
    clip->length = static_cast<float>(clip->frame_count) / clock::kStepsPerSecond;
}

void CatchPage(Driver&, const Arguments& arguments) {
    Expect(arguments, 1, "catch PAGE");
    const auto page = ValueOf<Page::PageID>(arguments[0]);
    if (!page) {
        throw Failure("There is no such page.");
    }
    Page::ReplacePageClass({*page, "driver.CaughtPage", &Page::MakePage<CaughtPage>});
}

std::string HandedOver() {
    const auto* page = dynamic_cast<const CaughtPage*>(Page::PageManager::MainPage());
    return page != nullptr ? page->handed : "none";
}

std::string VideosInSight() {
    std::string names;
    for (const SceneObject* object : AllObjects()) {
        const auto* plane = object->IsActiveInScene() ? object->Get<MeshRenderer>() : nullptr;
        const Material* material = plane != nullptr ? plane->SharedMaterial().get() : nullptr;
        if (material != nullptr && material->main_texture != nullptr &&
            material->main_texture->name().starts_with("vid")) {
            names += (names.empty() ? "" : " ") + material->main_texture->name();
        }
    }
    return names.empty() ? "none" : names;
}

}  // namespace driver
