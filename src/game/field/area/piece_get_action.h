#pragma once

#include "engine/base/tracked.h"
#include "enums/ids.h"
#include "game/characters/chara_action_types.h"

namespace engine {
class SceneObject;
}
class FldStgActionObject;

namespace FldStg::Common::Floating {

// The girl holds a door piece up, and it flies into her item bar. An area shows one at a time.
class PieceGetAction final : public engine::Tracked {
public:
    // `touched` is the action object of `object`; both may be none.
    bool Start(Item::ItemCatalog::eItemID item, engine::SceneObject* object, FldStgActionObject* touched);
    bool IsEnd() const { return m_PieceGetStatus == ePieceGetSTATUS::None; }
    void Update(scr_CharaBaseControl* girl);

private:
    enum class ePieceGetSTATUS { None, GetStart, GetWait, GetNow, EndWait };

    void Lift(scr_CharaBaseControl& girl);
    void OnAction(scr_CharaBaseControl* girl, eCharaActionEventCODE code);
    void LetGoOnArrival(scr_CharaBaseControl& girl);

    ePieceGetSTATUS m_PieceGetStatus = ePieceGetSTATUS::None;
    Item::ItemCatalog::eItemID m_PieceGetItemId{};
    engine::Ref<engine::SceneObject> m_PieceGetItemObject;
    engine::Ref<FldStgActionObject> m_Touched;
};

}  // namespace FldStg::Common::Floating
