#pragma once

#include <array>
#include <cstdint>
#include <vector>

#include "game/home/bait_bowl/bait_bowl_data_types.h"
#include "game/home/visitors/visit_chara_types.h"
#include "game/system/objects/hierarchy_object_group.h"

namespace engine {
class Collider2D;
}

namespace Home::VisitChara {

class VisitCharaData;

// Who sits on the room's three spots, and what comes of greeting them. A visitor arrives with a heart; the first tap
// turns that into a stamp on its card. Half an hour after its arrival it is gone, but only when the player isn't
// looking: the time is checked when the room is built.
class VisitCharaController final : public engine::Tracked {
public:
    using ePOS = VisitChara::ePOS;
    using eCHARA = Popup::BaitBowlData::eCHARA;
    using Spots = std::array<engine::Collider2D*, static_cast<std::size_t>(ePOS::MAX)>;

    static void SetLoadResource();

    // Brings back the saved visitors. A spot's collider is on while somebody sits there.
    VisitCharaController(HierarchyObject::HierarchyObjectGroup& group, const Spots& spots);
    ~VisitCharaController() override;

    void ChrCtrlUpdate();  // every frame

    // With a heart, on the spot that is asked for if that is free. The caller saves.
    void AddChara(eCHARA eChara, ePOS pos);
    void ResetChara();  // builds everybody anew: cats draw another pose
    bool IsCheckChara(ePOS ePos) const;

    // A greeting: Update every frame until it has ended.
    void Start(ePOS ePos);
    void Update();
    bool IsEnd() const { return m_eStep == eSTEP::NONE; }

private:
    enum class eSTEP { NONE, START, HEART_WAIT, POPUP_WAIT, END };

    // A spot that is taken.
    struct Seat {
        ePOS spot;
        std::int64_t arrival = 0;               // in universal ticks
        engine::Owned<VisitCharaData> visitor;  // none: it has left, and the spot is the last to be given away
    };

    Seat& CheckChara(eCHARA eChara, ePOS pos);
    ePOS ChooseFreeSpot(ePOS wish) const;
    void CreateChara(Seat& seat, eCHARA eChara);
    static void SetHeart(Seat& seat);
    engine::Collider2D& ColliderOf(ePOS spot) const { return *m_PosList[static_cast<std::size_t>(spot)]; }

    void Act();
    void GiveStamp();
    void SetPresentSaveData(int pointNum) const;

    const engine::Ref<HierarchyObject::HierarchyObjectGroup> m_HieGroup;
    const std::vector<engine::Ref<engine::Collider2D>> m_PosList;
    std::vector<Seat> m_CharaList;  // in the order in which they were taken

    engine::Ref<VisitCharaData> m_NowChara;  // is greeted
    ePOS now_spot_ = ePOS::NONE;
    eSTEP m_eStep = eSTEP::NONE;
};

}  // namespace Home::VisitChara
