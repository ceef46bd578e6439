#include "game/worlds/old/maze_start/maze_start.h"

#include "catalogue/rsrc_hie_template.h"
#include "catalogue/rsrc_hie_timeline.h"
#include "catalogue/rsrc_scene.h"
#include "catalogue/rsrc_wav.h"
#include "enums/Zoom.ZoomContentCatalog.eZoomContentID.h"
#include "game/characters/cast/cats.h"
#include "game/characters/cast/world_people.h"
#include "game/system/sound/sound_manager.h"
#include "game/worlds/old/common/journey_works.h"

namespace FldStg::Old::MazeS {

namespace {

using namespace kvatRsrc::Names;
using BlackCat = Character::Cat::scr_CharaCatBlkControl;

constexpr ObjectID kGrandfather = scn_03_30_old_mas_prf_10_10_chr_gf3;
constexpr ObjectID kGrandmother = scn_03_30_old_mas_prf_10_10_chr_gm3;
constexpr ObjectID kBlackCat = scn_03_30_old_mas_prf_10_11_cat_fst;
constexpr ObjectID kWayToTrain = scn_03_30_old_mas_prf_03_30_ApWarp_mas_A;
constexpr ObjectID kWayToMaze = scn_03_30_old_mas_prf_03_30_ApWarp_mas_B;
constexpr int kLooksForHisWife = 0;  // the grandfather's bubble

FldStgProgressCtrl_MazeS& Platform() {
    return Progress()._MazeS;
}

bool IsTrainLeaving() {
    return Progress()._Train.state >= FldStgProgressCtrl_Train::eState::Event10_1;
}

// Who comes out without a piece has to go in again: the train never comes back here.
bool IsDoneWithMaze() {
    return Platform().isMazeClear && Progress()._Maze06.isGetPieceC && Progress()._Maze05.isGetPieceD;
}

// The grandmother waits in the fog. She will not come along, and the fog lifts.
class FSCW_GimickGrandMotherCtrl final : public Gimmick {
public:
    FSCW_GimickGrandMotherCtrl(FldStgFloatingControl* area, const engine::Ref<scr_CharaHumanControl>* grandmother)
        : Gimmick(area), m_grandmother(grandmother) {}

private:
    static constexpr TimelineID kDistance = scn_03_30_old_mas_tl_03_30_que_mas_09_01_distance;
    static constexpr float kDoorShut = 2.44f;
    static constexpr float kDoorOpen = 3.55f;

    FldStgActionObject& Target() const { return *(*m_grandmother)->m_FldStgActObject; }

    void InitializeSetting() override {
        ShowPersons();
        if (Platform().isFogClear) {
            Restore(kDistance);
        }
    }
    void _LocalStartUpSetting() override {
        if (!Platform().isFogClear) {
            ShowPersons();
        }
        ShowAsRecorded();
    }
    void ControlUpdate() override {
        if (Target()._IsActionIconApproachCheck()) {
            Run(TakeLeave());
        }
    }

    Task<> TakeLeave() {
        Target()._SetApproachCtrlMode(eApproachCtrlMODE::SensorOff);
        co_await Play(kDistance);
        Platform().isFogClear = true;
        ShowAsRecorded();
    }

    // Until kDistance, which says who stands there from then on.
    void ShowPersons() const {
        const bool is_back = Platform().isMazeClear;
        SetShown(kGrandfather, !is_back);
        SetShown(kGrandmother, is_back);
        SetShown(kBlackCat, is_back);
    }

    void ShowAsRecorded() const {
        const bool is_back = Platform().isMazeClear;
        const bool is_clear = Platform().isFogClear;
        SetShown(scn_03_30_old_mas_prf_03_30_eff_kiri_0, !is_back);
        SetShown(scn_03_30_old_mas_prf_03_30_eff_kiri_1, is_back && !is_clear);
        SetShown(scn_03_30_old_mas_prf_03_30_col_mas_wall_kiri, is_back && !is_clear);
        SetShown(kWayToMaze, !IsDoneWithMaze());
        SetShown(kWayToTrain, is_clear);
        Target()._SetActionIconActive(IsDoneWithMaze() && !is_clear, false);
        PlaceTrainDoor(is_clear ? kDoorOpen : kDoorShut);
        if (is_clear) {
            map().ReqAdsOnChangeFloating();  // no ad: only this keeps the banner from a change by warp
        }
    }

    static void PlaceTrainDoor(float x) {
        engine::Transform& door =
            ObjectOf(scn_03_30_old_mas_prf_03_30_act_mas_train).FindBelow("mas_train_door_1")->transform();
        door.SetLocalPosition({x, door.LocalPosition().y, door.LocalPosition().z});
    }

    const engine::Ref<scr_CharaHumanControl>* m_grandmother;  // the area's
};

// The train pulls out, seen from the platform.
class FSCW_GimickEvent10 final : public StoryEvent {
public:
    explicit FSCW_GimickEvent10(FldStgFloatingControl* area)
        : StoryEvent(area, scn_03_30_old_mas_prf_10_00_com_pnl_fade) {}

private:
    void ControlUpdate() override {
        if (IsTrainLeaving() && !m_hasPlayed && _ReqFieldCtrlEventStart(true)) {
            m_hasPlayed = true;
            Run(Farewell());
        }
    }
    Task<> Farewell() {
        co_await Play(WhereSheStands(scn_03_30_old_mas_tl_03_30_que_sds_10_02_follow_gm_2));
        Platform().isEvent10_2 = true;
        TravelTo(eFloatingID::Train);
    }

    bool m_hasPlayed = false;
};

}  // namespace

FldStgFloating_MazeS::FldStgFloating_MazeS(FldStgMapControl* map, const FloatingLIST_I& row)
    : FldStgFloatingControl(map, row) {
    m_LoadScnID = scn0330oldmas;
    m_AreaPointParamsList = {
        Way(scn_03_30_old_mas_prf_03_30_ApStart_Girl_A, kWayToTrain, eFloatingID::Train, eAreaPointID::A),
        Way(scn_03_30_old_mas_prf_03_30_ApStart_Girl_B, kWayToMaze, eFloatingID::Maze01, eAreaPointID::C),
        Way(scn_03_30_old_mas_prf_03_30_ApStart_Girl_C, kNoObject, eFloatingID::Maze01, eAreaPointID::C),
    };
    m_ZoomNazotokiList = {eZoomContentID::stOld_3_Maze};
    m_SoundBgmID = snd0330bgm01starmaze;
}

void FldStgFloating_MazeS::_LocalSettingBeforeResourceLoad() {
    AddWork<FSCW_GimickGrandFatherCtrl>({.grandfather = &_ChrGfCtrl, .bubble = kLooksForHisWife});
    AddWork<GimickZoomCommonCtrl>({.targetObjID = scn_03_30_old_mas_prf_03_30_act_mas_sign,
                                   .zoomContentID = eZoomContentID::stOld_3_Maze,
                                   .seen = Platform().isWatchBoard});
    AddWork<FSCW_GimickGrandMotherCtrl>(&_ChrGmCtrl);
    AddWork<FSCW_GimickEvent10>();
}

void FldStgFloating_MazeS::_LocalRegistCollectResources() {
    ReqAddLoadResource(snd0330bgm03apart);
}

void FldStgFloating_MazeS::_LocalLoadedAfterSetting() {
    _ChrGfCtrl = scr_CharaHmnOldGfControl::HierTemplateInitSetting(kGrandfather);
    _ChrGmCtrl = scr_CharaHmnOldGmControl::HierTemplateInitSetting(kGrandmother);
    _ChrCatBlkCtrl = BlackCat::HierTemplateInitSetting(kBlackCat);
    auto* in_the_train = scr_CharaHmnOldGfControl::HierTemplateInitSetting(scn_03_30_old_mas_prf_10_10_chr_gf3_tra);
    RegistHumanControlTemplate(_ChrGfCtrl.get(), true);
    RegistHumanControlTemplate(in_the_train, false);
    RegistHumanControlTemplate(_ChrGmCtrl.get(), true);
    map().m_CharaBaseControls.push_back(_ChrCatBlkCtrl);
}

void FldStgFloating_MazeS::_LocalStartUpSetting() {
    UpdateMap(map(), MapPattern::C);
    _ChrGfCtrl->ReqOrderIdleMotion(scr_CharaHmnOldGfControl::eAcpHumanOldGfID::Idle, false);
    _ChrGmCtrl->ReqOrderIdleMotion(scr_CharaHmnOldGmControl::eAcpHumanOldGmID::Idle, false);
    _ChrCatBlkCtrl->ReqOrderIdleMotion(BlackCat::eAcpCatBlkID::EgyIdle, false);
    _ChrGfCtrl->SetDisableGravity();
    _ChrGmCtrl->SetDisableGravity();
    if (m_StartInApPointId() == eAreaPointID::C) {  // the maze's way out
        Platform().isMazeClear = true;
    }
    if (IsTrainLeaving()) {
        m_SoundBgmID = snd0330bgm03apart;
    }
}

void FldStgFloating_MazeS::_LocalStartUpSettingBottom() {
    if (Platform().isMazeClear && !IsTrainLeaving()) {
        SoundManager::StopBGM();
    }
}

void FldStgFloating_MazeS::_LocalActiveRelease() {
    _ChrGfCtrl->SetEnableGravity();
    _ChrGmCtrl->SetEnableGravity();
}

}  // namespace FldStg::Old::MazeS
