#include "game/works/everyday/pick_ups.h"

#include "catalogue/rsrc_wav.h"
#include "enums/Popup.PopupWindowManager.eKIND.h"

namespace FldStg::Common::Implement {

using engine::Task;

namespace {

constexpr SoundID kNewFriendJingle = SoundID::snd1000mepupnakama;

}  // namespace

void PickUp::_LocalStartUpSetting() {
    if (m_isFinish()) {
        ShowAsDone();
    }
}

// --- An item

FSCW_CommonGetItem::FSCW_CommonGetItem(FldStgFloatingControl* area, const Setup& setup)
    : PickUp(area, {.objId = setup.objId, .when = setup.when, .done = setup.done}),
      m_itemId(setup.itemId),
      m_isGetDelete(setup.isGetDelete),
      m_movePoint(setup.movePoint),
      m_vanishesAt(setup.vanishesAt) {}

void FSCW_CommonGetItem::InitializeSetting() {
    PickUp::InitializeSetting();
    m_obj()->m_ApproachMovePointType = m_movePoint;
}

void FSCW_CommonGetItem::ShowAsDone() {
    if (m_isGetDelete) {
        object().SetActive(false);
    }
}

Task<> FSCW_CommonGetItem::Perform() {
    co_await RaiseItem(m_itemId, m_isGetDelete ? &object() : nullptr, m_vanishesAt);
    NoteAsDone();
    co_await WaitForItemBar();
    _ReqControlCharaAction(eHumanActionID::Free);
}

// --- A piece

FSCW_CommonGetPiece::FSCW_CommonGetPiece(FldStgFloatingControl* area, const Setup& setup)
    : PickUp(area, {.objId = setup.objId, .when = setup.when, .done = setup.done}),
      m_itemId(setup.itemId),
      m_colliderId(setup.colliderId) {}

void FSCW_CommonGetPiece::InitializeSetting() {
    PickUp::InitializeSetting();
    m_obj()->m_ApproachMovePointType = FldStgActionObject::eMovePointTYPE::CtrlCharaLine;
}

void FSCW_CommonGetPiece::ShowAsDone() {
    object().SetActive(false);
    SetShown(m_colliderId, false);
}

Task<> FSCW_CommonGetPiece::Perform() {
    m_obj()->ReqSetColliderActive(FldStgActionObject::eColliderTYPE::Physics, false);  // it would push her about
    co_await TakePiece(m_itemId, &object());
    SetShown(m_colliderId, false);
}

// --- A bell

FSCW_GimickGetBellCommon::FSCW_GimickGetBellCommon(FldStgFloatingControl* area, const Setup& setup)
    : PickUp(area, {.objId = setup.objId, .done = setup.done}), m_itemId(setup.itemId), m_popup(setup.popup) {}

Task<> FSCW_GimickGetBellCommon::LoadAsync() {
    ReqAddLoadResource(kNewFriendJingle);
    return {};
}

void FSCW_GimickGetBellCommon::ShowAsDone() {
    object().SetActive(false);
}

Task<> FSCW_GimickGetBellCommon::Perform() {
    co_await RaiseItem(m_itemId, &object());
    co_await WaitForItemBar();
    if (m_popup != PopupKind::NONE) {
        PlaySound(kNewFriendJingle);
        co_await ShowPopup(m_popup);
    }
    _ReqControlCharaAction(eHumanActionID::Free);
}

}  // namespace FldStg::Common::Implement
