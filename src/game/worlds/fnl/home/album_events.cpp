#include "game/worlds/fnl/home/album_events.h"

#include "engine/animation/animator.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/items/item_inventory_manager.h"
#include "game/worlds/fnl/common/area.h"

namespace FldStg::Fnl::Home {

namespace {

constexpr TimelineID kHeComesOut = scn_03_31_fnl_hom_tl_03_31_que_hom_13_01_album;
constexpr TimelineID kLastPhoto = scn_03_31_fnl_hom_tl_03_31_que_hom_14_01_last_photo;
constexpr TimelineID kAlbumIsFull = scn_03_31_fnl_hom_tl_03_31_que_hom_15_01_album_finish;

}  // namespace

void FSCW_GimickAlbum::InitializeSetting() {
    const FldStgProgressCtrl_Home& home = Progress()._Home;
    m_targetObj = AddActionObject(scn_03_31_fnl_hom_prf_03_31_act_hom_abm);
    if (auto* animator = m_targetObj->m_AtachSceneObject->Get<engine::Animator>()) {
        animator->SetController(nullptr);  // only timelines move it
    }
    if (home.isEvent15A) {
        Restore(kAlbumIsFull, kLastPhoto);
        m_targetObj->_SetApproachCtrlMode(eApproachCtrlMODE::SensorOff);
    }
    if (home.isEvent14) {
        Restore(kLastPhoto, kHeComesOut);
    }
    if (home.isEvent13) {
        Restore(kHeComesOut, scn_03_31_fnl_hom_tl_03_31_que_hom_12_01_raft_0);
    }
}

void FSCW_GimickAlbum::ControlUpdate() {
    if (!m_targetObj->_IsActionIconApproachCheck()) {
        return;
    }
    if (Progress()._Home.isClearCatBell && !Progress()._Home.isEvent13) {
        RunEvent(&FSCW_GimickAlbum::MeetGrandfather);
    } else {
        Run(LookInside());
    }
}

Task<> FSCW_GimickAlbum::MeetGrandfather() {
    co_await Play(kHeComesOut);
    m_grandfather.StandIdle();
    Progress()._Home.isEvent13 = true;
}

Task<> FSCW_GimickAlbum::LookInside() {
    using enum eZoomNazotokiCheckSTATUS;
    m_targetObj->_SetApproachCtrlMode(eApproachCtrlMODE::SensorOff);
    area().ReqStartZoomNazotoki(stFnl_9);
    eZoomNazotokiCheckSTATUS result = Execution;
    while (result != Cancel && result != Failure && result != Success) {
        co_await NextUpdate();
        result = area().ReqCheckZoomNazotokiStatus();
    }
    if (result == Success) {
        _ReqFieldCtrlEventStart();
        co_await (Progress()._Home.isClearAlbum ? Finish() : GetLastPhoto());
        _ReqFieldCtrlEventFinsh();
    }
    if (!Progress()._Home.isEvent15A) {
        m_targetObj->_SetApproachCtrlMode(eApproachCtrlMODE::Active);
    }
}

Task<> FSCW_GimickAlbum::GetLastPhoto() {
    co_await PlayInPlace(kLastPhoto);
    Item::ItemInventoryManager::RequestItemAdd(eItemID::Fnl_LastPhoto);
    co_await WaitForItemBar();
    Progress()._Home.isEvent14 = true;
    _ReqControlCharaAction(eHumanActionID::Free);
}

Task<> FSCW_GimickAlbum::Finish() {
    co_await PlayInPlace(kAlbumIsFull);
    Progress()._Home.isEvent15A = true;
}

}  // namespace FldStg::Fnl::Home
