#include "game/worlds/old/train/train.h"

#include "catalogue/rsrc_anim.h"
#include "catalogue/rsrc_hie_template.h"
#include "catalogue/rsrc_hie_timeline.h"
#include "catalogue/rsrc_scene.h"
#include "catalogue/rsrc_wav.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "enums/Zoom.ZoomContentCatalog.eZoomContentID.h"
#include "game/characters/cast/world_people.h"
#include "game/system/sound/sound_manager.h"
#include "game/works/exits/exit_door.h"
#include "game/worlds/old/train/train_story.h"

namespace FldStg::Old::Train {

namespace {

using namespace kvatRsrc::Names;
using enum Zoom::eZoomContentID;

constexpr ObjectID kPictureFrame = scn_03_30_old_tra_prf_03_30_act_tra_dor_pcegrp;
constexpr int kRidesOnAlone = 1;  // the grandfather's bubble

bool IsRolling() {
    switch (Story()) {
        case State::None:
            return Progress()._Evening.isGetPieceA;
        case State::Event4:
            return Progress()._Star.isGetPieceB;
        case State::AD:
        case State::Event7_8:
            return false;
        case State::Event10_1:
        case State::Event10_3:
            break;
    }
    return true;
}

}  // namespace

FldStgFloating_Train::FldStgFloating_Train(FldStgMapControl* map, const FloatingLIST_I& row)
    : FldStgFloatingControl(map, row) {
    m_LoadScnID = scn0330oldtra;
    m_AreaPointParamsList = {Way(scn_03_30_old_tra_prf_03_30_ApStart_Girl_A, scn_03_30_old_tra_prf_03_30_ApWarp_tra_A,
                                 eFloatingID::Star, eAreaPointID::A)};
    m_NextFloatingIDs = {eFloatingID::Star, eFloatingID::MazeS, eFloatingID::Entrance};
    m_ZoomNazotokiList = {stOld_10, stOldDoor};
}

void FldStgFloating_Train::_LocalSettingBeforeResourceLoad() {
    FldStgProgressCtrl_Train& train = Progress()._Train;
    auto* passengers = AddWork<FSCW_GimickCharaCtrl>();
    AddWork<FSCW_GimickFirstInEvent>(passengers);
    AddWork<PuzzleDoor>({.object = scn_03_30_old_tra_prf_03_30_act_tra_door,
                         .closeUp = stOld_10,
                         .openClip = ani0330acttradooropenidl,
                         .sound = snd0330setraindorclo,
                         .done = train.isClearDoor});
    AddWork<FSCW_CommonGetItem>({.objId = scn_03_30_old_tra_prf_03_30_obj_stick_part,
                                 .itemId = eItemID::Old_StickParts,
                                 .when = train.isClearDoor,
                                 .done = train.isGetStickParts});
    AddWork<FSCW_GimickEvent7_8>(passengers);
    AddWork<FSCW_GimickEvent10>(passengers);
    AddWork<FSCW_EventExitPicFrameCommonCtrl>({.prfDoor = kPictureFrame,
                                               .tlExitDoor = scn_03_30_old_tra_tl_03_30_que_tra_12_01_warp,
                                               .progress = &Progress()._Door,
                                               .done = train.isEscape});
    AddWork<FSCW_GimickPicFrameCommonCtrl>({.prfDoor = kPictureFrame,
                                            .zoomContentDoor = stOldDoor,
                                            .tlDoorOpen = scn_03_30_old_tra_tl_03_30_que_tra_11_01_dooropen,
                                            .progress = &Progress()._Door});
    AddWork<FSCW_GimickGrandFatherCtrl>(
        {.grandfather = &_ChrGfCtrl, .bubble = kRidesOnAlone, .when = {train.state, State::Event10_3}});
}

void FldStgFloating_Train::_LocalRegistCollectResources() {
    ReqAddLoadResource({snd0330bgm03apart, snd0330envtra00});
}

void FldStgFloating_Train::_LocalLoadedAfterSetting() {
    _ChrGfCtrl = scr_CharaHmnOldGfControl::HierTemplateInitSetting(scn_03_30_old_tra_prf_10_10_chr_gf3);
    _ChrGmCtrl = scr_CharaHmnOldGmControl::HierTemplateInitSetting(scn_03_30_old_tra_prf_10_10_chr_gm3);
    RegistHumanControlTemplate(_ChrGfCtrl.get(), true);
    RegistHumanControlTemplate(_ChrGmCtrl.get(), false);
    _playEnvCtrl.SetWavID(snd0330envtra00);
}

void FldStgFloating_Train::_LocalStartUpSetting() {
    if (Story() < State::Event10_1) {
        StandAtStop();
        _ChrGmCtrl->ReqOrderIdleMotion(scr_CharaHmnOldGmControl::eAcpHumanOldGmID::Sit, false);
    } else {
        _ChrGfCtrl->object().SetActive(true);
    }
    if (Story() == State::Event10_3) {
        UpdateMap(map(), MapPattern::D);
        _ChrGmCtrl->object().SetActive(false);
    }
    if (IsRolling()) {
        _playEnvCtrl.StartUpSetting();
    }
    _ChrGfCtrl->ReqOrderIdleMotion(scr_CharaHmnOldGfControl::eAcpHumanOldGfID::Sit, true);
}

void FldStgFloating_Train::StandAtStop() {
    if (Progress()._Star.isGetPieceB) {
        ReSettingWarpPointPrm(eAreaPointID::A, eFloatingID::MazeS, eAreaPointID::A);
        UpdateMap(map(), MapPattern::C);
    } else if (Progress()._Evening.isGetPieceA) {
        UpdateMap(map(), MapPattern::B);
    }
}

// The parting begins in silence, and brings its own music.
void FldStgFloating_Train::_LocalStartUpSettingBottom() {
    if (Progress()._MazeS.isFogClear && Story() < State::Event10_1) {
        SoundManager::SetVolumeBGM(0.0f);
        SoundManager::StopBGM();
    }
}

void FldStgFloating_Train::_LocalActiveRelease() {
    SoundManager::SetVolumeENV(SoundManager::GetDefBgmVol(), 0.3f);
    _playEnvCtrl.ActiveRelease();
}

}  // namespace FldStg::Old::Train
