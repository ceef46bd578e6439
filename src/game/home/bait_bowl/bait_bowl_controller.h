#pragma once

#include "game/home/bait_bowl/bait_bowl_data_types.h"
#include "game/system/countdown.h"
#include "game/system/fades/fade_screen_client.h"
#include "game/system/objects/hierarchy_object_group.h"

namespace Home::VisitChara {
class VisitCharaController;
}

namespace Home::BaitBowl {

// Feeding: the player chooses fish in the bowl's window, they lie in the bowl for a moment, and behind a black screen
// they turn into a visitor. Start it, then Update every frame until it has ended.
class BaitBowlController final : public engine::Tracked {
public:
    static void SetLoadResource();
    static bool IsExistRecipeNew();

    BaitBowlController(HierarchyObject::HierarchyObjectGroup& group, VisitChara::VisitCharaController* visitors);

    void Start(bool isTutrial);
    void Update();
    bool IsEnd() const { return m_eStep == eSTEP::NONE; }

private:
    enum class eSTEP { NONE, POPUP, SHOW_BAIT, BAIT_WAIT, FADE_WAIT, STAMP_START, END };

    void WaitForChoice();
    void ShowFood();
    void WaitForDarkness();
    void WaitForLight();
    void SaveAfterAMoment();
    void SpendFish() const;

    const engine::Ref<VisitChara::VisitCharaController> m_VisitCharaController;
    const engine::Ref<engine::SceneObject> m_Feed;
    SystemFade::FadeScreenClient m_FadeScreen;
    Countdown m_WaitTime;
    Popup::BaitBowlData::eCHARA m_eVisitChara = Popup::BaitBowlData::eCHARA::NONE;
    eSTEP m_eStep = eSTEP::NONE;
    bool m_isTutrial = false;
};

}  // namespace Home::BaitBowl
