#include "game/field/fld_stg_master_control.h"

#include "engine/base/log.h"
#include "game/field/display/area_banner.h"
#include "game/field/fld_stg_floating_control.h"
#include "game/field/fld_stg_map_control.h"
#include "game/field/map/map_states.h"
#include "game/field/timeline/fld_stg_playable_director.h"
#include "game/field/world_list.h"
#include "game/hints/hint_manager.h"
#include "game/system/input/game_input_manager.h"

namespace GameInputManager = Game::Common::GameInputManager;

FldStgMasterControl::FldStgMasterControl() = default;
FldStgMasterControl::~FldStgMasterControl() = default;

engine::Task<> FldStgMasterControl::_ReqLoadCreate(eStageID stgID, FldStg::Map::FldStgMapStartUpPrm startUpPrm,
                                                   engine::Callback<void(FldStg::Map::eEndFldStgCode)> onEnd) {
    m_Map = FldStg::WorldClassOf(stgID).make(startUpPrm);
    m_Map->ReqGetSaveData(stgID);
    m_Map->SettingBeforeResourceLoad();
    co_await m_Map->_ReqResourceLoad();

    m_FldStgPlaybleDirector = engine::Make<FldStgPlayableDirector>();
    FldStgPlayableDirector::SetMapControl(m_Map.get());
    m_Map->_LoadedAfterSetting();
    m_Map->RegistOnEndStgCallBack(std::move(onEnd));
    FldStg::Hint::HintManager::Initialize(stgID);
}

bool FldStgMasterControl::IsEnableStartPlay() const {
    return m_Map->states().status() != FldStg::Common::MapStates::eCtrlSTATUS::Setuping;
}

void FldStgMasterControl::EndStartFade() {
    m_Map->states().EndStartFade();
}

void FldStgMasterControl::ReqShowFloatingName() {
    m_Map->banner().ReqShow(FldStg::Common::FldStgFloatingNameCtrl::Type::Menu, m_Map->GetNowActiveFloatingID());
}

// While a tap on an icon is being followed up, nothing else is touched.
void FldStgMasterControl::_GameEarlyUpdate() {
    if (m_Map->m_NowActiveFloatingCtrl && m_Map->m_NowActiveFloatingCtrl->CheckActionObjectTouchTrigger()) {
        GameInputManager::SetInputData(GameInputManager::ePRIORITY::FIELD_INPUT_MASK);
    }
}

void FldStgMasterControl::_GameUpdate() {
    m_FldStgPlaybleDirector->_GameUpdate();
    m_Map->_GameUpdate();
}

void FldStgMasterControl::_AfterGameUpdate() {
    m_FldStgPlaybleDirector->_AfterGameUpdate();
    m_Map->_AfterGameUpdate();
}

void FldStgMasterControl::_LateUpdate() {
    m_FldStgPlaybleDirector->GameLateUpdate();
}

void FldStgMasterControl::_CleanUp() {
    engine::log::Write("FldStgMasterControl CleanUp Start");
    m_Map->CleanUp();
    engine::log::Write("FldStgMasterControl CleanUp End");
}
