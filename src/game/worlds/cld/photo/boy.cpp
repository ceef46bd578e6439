#include "game/worlds/cld/photo/boy.h"

#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/characters/cast/world_people.h"
#include "game/items/item_inventory_manager.h"
#include "game/worlds/cld/cld_works.h"
#include "game/worlds/cld/photo/photo.h"

namespace FldStg::Cld::Photo {

using engine::Task;

namespace {

enum Bubble { Cake, Flowers, Music, Camera, AsksForPhoto };
using Pose = scr_CharaHmnCldControl::eAcpHumanCldID;

bool IsPhotoTaken() {
    return Progress()._Photo.stageState > StageState::Event4End;
}

// The hint book goes by what he has shown.
Bubble NoteNextWish(FldStgProgressCtrl_Photo& photo) {
    if (!photo.isSetCake) {
        photo.isHintCake = true;
        return Cake;
    }
    if (photo.takePicState == TakePictureState::Default) {
        photo.isHintGramophone = true;
        return Music;
    }
    photo.isHintFlower = true;
    return Flowers;
}

}  // namespace

scr_CharaHmnCldControl& BoyOf(const FldStgCtrlWork& work_in_studio) {
    return dynamic_cast<FldStgFloating_Photo&>(work_in_studio.area()).boy();
}

// --- The camera

void FSCW_GimickCameraCtrl::InitializeSetting() {
    m_targetObj = AddActionObject(scn_03_27_cld_pho_prf_03_27_act_pho_cam);
    if (IsPhotoTaken()) {
        m_targetObj->_SetApproachCtrlMode(eApproachCtrlMODE::SensorOff);
    }
}

void FSCW_GimickCameraCtrl::ControlUpdate() {
    if (!m_targetObj->_IsActionIconApproachCheck()) {
        return;
    }
    const FldStgProgressCtrl_Photo& photo = Progress()._Photo;
    const bool is_ready = photo.isSetCake && photo.takePicState > TakePictureState::ChengeEye;
    m_targetObj->_SetApproachCtrlMode(eApproachCtrlMODE::SensorOff);
    RunEvent(is_ready ? &FSCW_GimickCameraCtrl::TakePhoto : &FSCW_GimickCameraCtrl::TellWhatIsMissing);
}

Task<> FSCW_GimickCameraCtrl::TellWhatIsMissing() {
    BoyOf(*this)._ActionCtrlReqChange(eHumanActionID::IyaIya, true);
    do {
        co_await NextUpdate();
    } while (BoyOf(*this)._IsCheckNowActionCtrlID(eHumanActionID::IyaIya));
    co_await Say(&BoyOf(*this).object(), NoteNextWish(Progress()._Photo));
    m_targetObj->_SetApproachCtrlMode(eApproachCtrlMODE::Active);
}

Task<> FSCW_GimickCameraCtrl::TakePhoto() {
    co_await Play(scn_03_27_cld_pho_tl_03_27_que_pho_06_01_shot);
    Item::ItemInventoryManager::RequestItemAdd(eItemID::Cld_PHOTO);
    co_await WaitForItemBar();
    _ReqControlCharaAction(eHumanActionID::Free);
    Progress()._Photo.stageState = StageState::Event6End;
}

// --- The boy

FSCW_GimickChildCtrl::FSCW_GimickChildCtrl(FldStgFloatingControl* area)
    : GimickRequest(area, {.eItemIDs = {eItemID::Cld_PHOTO},
                           .clearTlID = scn_03_27_cld_pho_tl_03_27_que_pho_07_01_give_0,
                           .bubble = AsksForPhoto,
                           .isRestored = false,
                           .done = {Progress()._Photo.stageState, StageState::Event7End}}) {}

FldStgActionObject* FSCW_GimickChildCtrl::Target() {
    return BoyOf(*this).m_FldStgActObject.get();
}

void FSCW_GimickChildCtrl::InitializeSetting() {
    GimickRequest::InitializeSetting();
    m_steps.m_clearAfterTlEvent = engine::Bind(this, &FSCW_GimickChildCtrl::HoldOutPiece);
}

void FSCW_GimickChildCtrl::ControlUpdate() {
    if (IsPhotoTaken()) {
        GimickRequest::ControlUpdate();
    } else if (m_targetObj()->_IsActionIconApproachCheck()) {
        RunEvent(&FSCW_GimickChildCtrl::Chat);
    }
}

Task<> FSCW_GimickChildCtrl::Chat() {
    Progress()._Photo.isFirstTalk = true;
    m_targetObj()->_SetApproachCtrlMode(eApproachCtrlMODE::SensorOff);
    co_await Say(&BoyOf(*this).object(), Camera);
    m_targetObj()->_SetApproachCtrlMode(eApproachCtrlMODE::Active);
}

void FSCW_GimickChildCtrl::HoldOutPiece() {
    BoyOf(*this).ReqOrderIdleMotion(Pose::Hands, true);
}

Task<> FSCW_GimickChildCtrl::Thank() {
    co_await TakePiece(eItemID::Cld_PIECE_A, &ObjectOf(scn_03_27_cld_pho_prf_03_27_obj_pce_A));
    _ReqControlCharaAction(eHumanActionID::Free);
    BoyOf(*this).ReqOrderIdleMotion(Pose::Smile, true);
    co_await PlayInPlace(scn_03_27_cld_pho_tl_03_27_que_pho_07_01_give_1);
}

}  // namespace FldStg::Cld::Photo
