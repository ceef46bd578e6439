/*
 * Sets up one costume's icon in the bag and keeps the two images that change later, the cover and
 * the badge. The constructor finds the images by their order in the tree, fills in the number and,
 * for an owned costume, the picture, and has clicks passed on to the page. The badge's visibility
 * is itself the record of whether the costume is new: SetSelected hides it and IsNew reads it.
 */
#include "game/home/travel_bag/costume_icon_object.h"

#include "catalogue/rsrc_sprite.h"
#include "engine/base/lists.h"
#include "engine/ui/pointer.h"
#include "game/system/number_font.h"
#include "game/unlocks/achievement_manager.h"
#include "game/unlocks/costume_catalog.h"
#include "middle/resource/resource_manager.h"

namespace Home::TravelBag {

using engine::ui::Image;
using kvatMiddle::ResourceManager::GetLoadedResource;
using enum kvatRsrc::RsrcSprite::eID;
namespace AchievementManager = Achievement::AchievementManager;
namespace CostumeCatalog = Costume::CostumeCatalog;

namespace {

// The images of an icon, in the order of its tree.
enum Part { kFrame, kCostume, kCover, kTens, kOnes, kUnused, kNewBadge };

constexpr NumberFont::Digits kBagDigits = {spr0103kbnfnt0, spr0103kbnfnt1, spr0103kbnfnt2, spr0103kbnfnt3,
                                           spr0103kbnfnt4, spr0103kbnfnt5, spr0103kbnfnt6, spr0103kbnfnt7,
                                           spr0103kbnfnt8, spr0103kbnfnt9};

// Tells the page of a click on its icon.
class TouchObject final : public engine::Component, public engine::ui::PointerClickHandler {
public:
    TouchObject(eCostumeID costume, engine::Callback<void(eCostumeID)> event)
        : idx(costume), touchEvent(std::move(event)) {}

    // Called for costumes that aren't owned too; the receiver decides what to do with them.
    void OnPointerClick(const engine::ui::PointerEvent&) override { touchEvent(idx); }

private:
    eCostumeID idx;
    engine::Callback<void(eCostumeID)> touchEvent;
};

}  // namespace

CostumeIconObject::CostumeIconObject(engine::SceneObject& object, eCostumeID costume,
                                     engine::Callback<void(eCostumeID)> touchEvent)
    : idx(costume), unlock(AchievementManager::IsUnlocked(costume)) {
    object.Add<TouchObject>(costume, std::move(touchEvent));
    const std::vector<Image*> images = object.GetAllInTree<Image>();
    curImage = images.at(kCover);
    // The highest index in use, so once at() has passed here, the unchecked accesses below are in
    // range.
    newImage = images.at(kNewBadge);

    NumberFont::NumberObject number(kBagDigits, true);
    // The ones come first here, though the tree has the tens first.
    number.SetRenderers(std::array{images[kOnes], images[kTens]});
    number.SetNumber(CostumeCatalog::GetCostumeInfo(costume).listNo);
    if (unlock) {
        images[kCostume]->sprite = GetLoadedResource(CostumeCatalog::GetCostumeIconData(costume).sprIconID);
    }
    images[kUnused]->object().SetActive(false);
    newImage->object().SetActive(engine::Contains(*AchievementManager::GetNewArrival<eCostumeID>(), costume));
    SetSelected(false);
}

void CostumeIconObject::SetSelected(bool is_selected) {
    curImage->sprite = GetLoadedResource(spr0103bagicncovgld);
    curImage->SetEnabled(is_selected);
    // Taking the selection away later doesn't bring the badge back.
    if (is_selected) {
        newImage->object().SetActive(false);
    }
}

}  // namespace Home::TravelBag
