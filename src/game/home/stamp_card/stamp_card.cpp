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
    HierarchyObject::ShowPart(*card_, "prf_01_01_stp_dor_opn", recipe != nullptr);
    HierarchyObject::ShowPart(*card_, "prf_01_01_stp_dor_cls", recipe == nullptr);
    const engine::SceneObject* open_door = card_->FindBelow("prf_01_01_stp_dor_opn");
    if (recipe != nullptr && open_door != nullptr) {
        open_door->GetBelow<engine::ui::Image>("icn")->sprite =
            kvatMiddle::ResourceManager::GetLoadedResource(recipe->m_eStampIconSprite);
    }
}

}  // namespace Popup
