#include "game/home/stamp_card/stamp_card.h"

#include <string>

#include "engine/ui/graphic.h"
#include "game/home/bait_bowl/bait_bowl_data.h"
#include "game/system/objects/show_part.h"
#include "middle/resource/resource_manager.h"

namespace Popup {

namespace {

struct Trophy {
    int stamps;
    std::string_view name;
};
constexpr Trophy kTrophies[] = {
    {1, "prf_01_01_stp_img_trp_brz"},
    {5, "prf_01_01_stp_img_trp_sil"},
    {10, "prf_01_01_stp_img_trp_gld"},
};

constexpr std::string_view kClosedDoor = "prf_01_01_stp_dor_cls";
constexpr std::string_view kOpenDoor = "prf_01_01_stp_dor_opn";

}  // namespace

engine::SceneObject* StampCard::Stamp(int number) const {
    return card_->FindBelow((number < 10 ? "prf_01_01_stp_img_stamp_0" : "prf_01_01_stp_img_stamp_") +
                            std::to_string(number));
}

void StampCard::SetStamp(int pointNum) const {
    for (int number = 1; number <= BaitBowlData::STAMP_MAX; ++number) {
        Stamp(number)->SetActive(number <= pointNum);
    }
}

void StampCard::SetTrophy(int pointNum) const {
    for (const Trophy& trophy : kTrophies) {
        card_->FindBelow(trophy.name)->SetActive(pointNum >= trophy.stamps);
    }
}

void StampCard::SetIcon(BaitBowlData::eCHARA eChara) const {
    const RecipeData* recipe = BaitBowlData::GetRecipeData(eChara);
    HierarchyObject::ShowPart(*card_, kClosedDoor, recipe == nullptr);
    HierarchyObject::ShowPart(*card_, kOpenDoor, recipe != nullptr);
    const engine::SceneObject* door = card_->FindBelow(kOpenDoor);
    if (recipe != nullptr && door != nullptr) {
        door->GetBelow<engine::ui::Image>("icn")->sprite =
            kvatMiddle::ResourceManager::GetLoadedResource(recipe->m_eStampIconSprite);
    }
}

}  // namespace Popup
