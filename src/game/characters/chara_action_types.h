#pragma once

#include "engine/base/callback.h"
#include "engine/base/enum_key.h"

class scr_CharaBaseControl;

// What happens during a character's action.
enum class eCharaActionEventCODE {
    None,
    ActionEnd,
    ItemGetPickUpPoint,
    ItemGetRaisePoint,
    PeekPoint,
    ReachOutLPStartPoint,
    ReachOutLPEndPoint,
    CatPiggyBackUpTiming,
};

using CharaActionEventHandler = engine::Callback<void(scr_CharaBaseControl*, eCharaActionEventCODE)>;

// The number of a character's clip pack, from any of the enums that name them.
class CharaAcpID {
public:
    constexpr CharaAcpID() = default;  // none
    template <engine::Enum E>
    constexpr CharaAcpID(E id) : m_AcpId(static_cast<int>(id)) {}

    constexpr int Index() const { return m_AcpId; }
    constexpr bool IsNone() const { return m_AcpId < 0; }

private:
    int m_AcpId = -1;
};

// The actions of the girl and of all other people. scr_CharaHumanControl calls it its own.
enum class eHumanActionID {
    Free,
    IyaIya,
    ObjPickUp_Def,
    ObjPickUp_High,
    ObjPut_Def,
    ObjPut_High,
    GetItemAction,
    GetItemActionRar,
    Peek,
    PeekFail,
    PeekSurprise,
    ReachOut,
    ChangeCos,
    CatPiggyBack_ON,
    CatPiggyBack_OFF,
};
