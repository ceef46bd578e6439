#pragma once

#include "game/works/everyday/touch_gimmick.h"

// What lies about in an area and goes into the girl's bar.

namespace FldStg::Common::Implement {

// What she has taken stays away, though a restored timeline may have shown it again after the set-up.
class PickUp : public TouchGimmick {
protected:
    using TouchGimmick::TouchGimmick;

    void _LocalStartUpSetting() override;
};

class FSCW_CommonGetItem : public PickUp {
public:
    struct Setup {
        ObjectID objId;
        eItemID itemId;
        bool isGetDelete = true;  // else the object stays, without its icon
        eMovePointTYPE movePoint = eMovePointTYPE::CtrlCharaLine;
        Milestone when = {};
        Milestone done;  // noted as soon as she has it
        eCharaActionEventCODE vanishesAt = eCharaActionEventCODE::ItemGetRaisePoint;
    };
    FSCW_CommonGetItem(FldStgFloatingControl* area, const Setup& setup);

protected:
    void InitializeSetting() override;
    void ShowAsDone() override;
    Task<> Perform() override;

private:
    eItemID m_itemId;
    bool m_isGetDelete;
    eMovePointTYPE m_movePoint;
    eCharaActionEventCODE m_vanishesAt;
};

// A piece of the world's door: she holds it over her head.
class FSCW_CommonGetPiece : public PickUp {
public:
    struct Setup {
        ObjectID objId;
        eItemID itemId;
        ObjectID colliderId = kNoObject;  // goes with it
        Milestone when = {};
        Milestone done;
    };
    FSCW_CommonGetPiece(FldStgFloatingControl* area, const Setup& setup);

protected:
    void InitializeSetting() override;
    void ShowAsDone() override;
    Task<> Perform() override;

private:
    eItemID m_itemId;
    ObjectID m_colliderId;
};

// A cat's bell: a popup then tells which cat comes when it is rung.
class FSCW_GimickGetBellCommon : public PickUp {
public:
    struct Setup {
        ObjectID objId;
        eItemID itemId;
        PopupKind popup{};
        Milestone done;  // noted after the popup
    };
    FSCW_GimickGetBellCommon(FldStgFloatingControl* area, const Setup& setup);

protected:
    Task<> LoadAsync() override;
    void ShowAsDone() override;
    Task<> Perform() override;

private:
    eItemID m_itemId;
    PopupKind m_popup;
};

}  // namespace FldStg::Common::Implement
