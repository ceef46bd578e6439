#include "game/worlds/tutorial/door_room/door.h"

#include "catalogue/rsrc_hie_template.h"
#include "catalogue/rsrc_mat.h"
#include "catalogue/rsrc_sprite.h"
#include "engine/base/lists.h"
#include "engine/ui/create.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "enums/Popup.PopupWindowManager.eKIND.h"
#include "game/items/item_inventory_manager.h"
#include "game/popups/popup_window_manager.h"
#include "game/save/stages/tutorial_stage_data.h"
#include "game/system/objects/hierarchy_object_manager.h"
#include "game/system/panels/black_panel_manager.h"
#include "game/zoom/puzzle.h"

namespace FldStg::Tutrial::_02 {

namespace {

namespace Objects = HierarchyObject::HierarchyObjectManager;
namespace Popups = Popup::PopupWindowManager;
using Popups::eKIND;

constexpr Zoom::QueDoorData kDoor{
    .prfBase = prf0310quedorbase,
    .prfClear = prf0310quedorpceclear,
    .pieces = {{
        {eItemID::Tut_PIECE_A, prf0310quedorpceA, scn_03_10_tut_tu2_prf_03_10_que_piece_A},
        {eItemID::Tut_PIECE_B, prf0310quedorpceB, scn_03_10_tut_tu2_prf_03_10_que_piece_B},
        {eItemID::Tut_PIECE_C, prf0310quedorpceC, scn_03_10_tut_tu2_prf_03_10_que_piece_C},
        {eItemID::Tut_PIECE_D, prf0310quedorpceD, scn_03_10_tut_tu2_prf_03_10_que_piece_D},
    }},
    .mat = kvatRsrc::RsrcMat::eID::mtl0310quedorpce,
    .record = Zoom::DoorRecordIn<&SaveData::FldStgDataTutrial::_FldStgRedGimick02>,
};

constexpr Guide kHollow{prf0310coltut080quedor, spr0310msk080quedor, prf0310tut080quedor};
constexpr Guide kOutside{prf0310coltut081queclose, spr0310msk081queclose, prf0310tut081queclose};

constexpr int kBarPointerOrder = 1999;

bool HasFirstPiece() {
    return engine::Contains(Item::ItemInventoryManager::GetInventoryList(), eItemID::Tut_PIECE_A);
}

}  // namespace

ZoomContentTutDoor::ZoomContentTutDoor() : ZoomContentDoorCommon(&kDoor) {
    Need({spr0310msk070itmbox, prf0310efftut07itmbox});
    for (const Guide& guide : {ItemSwipe::kGuide, kHollow, kOutside}) {
        Need(guide.Resources());
    }
}

void ZoomContentTutDoor::ContentLocalStart() {
    ZoomContentDoorCommon::ContentLocalStart();
    m_step = Progress<FldStgMapProgressControlTut>()._02.IsDoorTutFinish() ? Step::Free : Step::Arriving;
}

void ZoomContentTutDoor::ContentRunning() {
    switch (m_step) {
        case Step::Arriving:
            return Explain(eKIND::STAGE_TUTO07, Step::ReadingOfTheHollow);
        case Step::ReadingOfTheBar:
        case Step::ReadingOfTheSwipe:
            ShowBarThroughPopup();
            [[fallthrough]];
        case Step::ReadingOfTheHollow:
        case Step::ReadingOfPlacing:
        case Step::ReadingOfClosing:
            if (Popups::GetResult(m_popup) == Popups::eRESULT::OK) {
                GoOnReading();
            }
            return;
        case Step::Swiping:
            if (m_swipe->Update()) {
                m_swipe.reset();
                Explain(eKIND::STAGE_TUTO10, Step::ReadingOfPlacing);
            }
            return;
        case Step::Placed:
            return Explain(eKIND::STAGE_TUTO11, Step::ReadingOfClosing);
        case Step::Placing:
        case Step::Closing:
        case Step::Free:
            return;
    }
}

void ZoomContentTutDoor::GoOnReading() {
    switch (m_step) {
        case Step::ReadingOfTheHollow:
            PointAtBar();
            return Explain(eKIND::STAGE_TUTO08, Step::ReadingOfTheBar);
        case Step::ReadingOfTheBar:
            return Explain(eKIND::STAGE_TUTO09, Step::ReadingOfTheSwipe);
        case Step::ReadingOfTheSwipe:
            Objects::DestroySceneObject(m_barPointer.get());
            m_swipe.emplace(eItemID::Tut_PIECE_A);
            m_step = Step::Swiping;
            return;
        case Step::ReadingOfPlacing:
            return Point(kHollow, Step::Placing);
        default:
            return Point(kOutside, Step::Closing);
    }
}

// A lesson that is repeated after a restart finds the piece in its hollow already, and goes on without it.
void ZoomContentTutDoor::AcceptItems() {
    ZoomContentDoorCommon::AcceptItems();
    if (m_step == Step::Placing && !HasFirstPiece()) {
        m_curtain.reset();
        m_fullMask.emplace();
        m_step = Step::Placed;
    }
}

void ZoomContentTutDoor::ContentLocalCloseEnd() {
    ZoomContentDoorCommon::ContentLocalCloseEnd();
    m_curtain.reset();
    m_swipe.reset();
    m_fullMask.reset();
    auto& lesson = Progress<FldStgMapProgressControlTut>()._02.m_doorState;
    lesson = std::max(lesson, FldStgProgressCtrl_02::eDOORTUTSTATE::FINISHOK);
}

void ZoomContentTutDoor::Explain(eKIND popup, Step reading) {
    m_fullMask.emplace();
    Popups::Show(popup);
    m_popup = popup;
    m_step = reading;
}

void ZoomContentTutDoor::ShowBarThroughPopup() const {
    Game::Common::BlackPanel::BlackPanelManager::ReqSetHollowOutMask(Popups::GetBlackPnlID(m_popup), nullptr,
                                                                     spr0310msk070itmbox);
}

// On a canvas of its own, since it outlasts a popup and its dark panel.
void ZoomContentTutDoor::PointAtBar() {
    m_barPointer = Objects::CreateSceneObject("canvas", Page::PageID::Stage);
    engine::ui::MakeCanvas(*m_barPointer, kBarPointerOrder);
    Objects::CreateSceneObject(prf0310efftut07itmbox, Page::PageID::Stage, m_barPointer.get());
}

void ZoomContentTutDoor::Point(const Guide& guide, Step doing) {
    m_curtain.emplace(guide);
    m_fullMask.reset();
    m_step = doing;
}

}  // namespace FldStg::Tutrial::_02
