#include "game/worlds/mago/mago_room/mago_room.h"

#include "catalogue/rsrc_hie_template.h"
#include "catalogue/rsrc_hie_timeline.h"
#include "catalogue/rsrc_scene.h"
#include "catalogue/rsrc_wav.h"
#include "engine/ui/graphic.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "enums/Zoom.ZoomContentCatalog.eZoomContentID.h"
#include "game/characters/cast/baby.h"
#include "game/characters/cast/world_people.h"
#include "game/field/timeline/fld_stg_playable_director.h"
#include "game/items/item_inventory_manager.h"
#include "game/system/sound/sound_manager.h"
#include "game/works/exits/exit_door.h"
#include "game/works/works.h"
#include "game/worlds/mago/common/lock.h"
#include "game/worlds/mago/common/music.h"
#include "game/worlds/mago/mago_map_control.h"
#include "game/worlds/mago/mago_room/connects.h"

namespace FldStg::Mago::MagoRoom {

namespace {

using namespace Character::Baby;
using namespace Common::GimickDoor;
using namespace kvatRsrc::Names;
using enum Zoom::eZoomContentID;
using State = FldStgProgressCtrl_Mago::StageState;

constexpr TimelineID kBabyComes = scn_03_06_mgo_mgo_tl_03_06_que_mgo_32_03_rouopen;
constexpr ObjectID kExitDoor = scn_03_06_mgo_mgo_prf_03_06_act_dor_door;

// The opening: Mago alone with her album. Then the girl arrives in the mother's room.
class GimickFirstInEventCtrl final : public Gimmick {
public:
    using Gimmick::Gimmick;

private:
    void InitializeSetting() override { m_isFinish = !MotherRecord().IsInit() && MagoRecord().IsFinishFirstEvent(); }

    void ControlUpdate() override {
        if (!std::exchange(m_isFinish, true)) {
            Run(Open());
        }
    }

    Task<> Open() {
        constexpr TimelineID kAlone = scn_03_06_mgo_mgo_tl_03_06_que_mgo_01_01_event_0;
        SoundManager::PlayBGM(kMagoTheme);
        SoundManager::Stop(kHouseTheme);
        girl().object().SetActive(false);
        FldStgPlayableDirector::Create({.eID = kAlone, .eType = eSTART_TYPE::NOT_MOVE});
        co_await WaitForEvent();
        co_await WaitFor(kAlone);
        ChangeBGM(eBGMID::MagoOut);
        co_await PlayInPlace(scn_03_06_mgo_mgo_tl_03_06_que_mgo_01_01_event_1_map);
        LeaveFor({.area = eFloatingID::Mother, .is_without_banner = true, .is_dark_already = true});
        MagoRecord().stageState = State::FirstEvent;
        girl().object().SetActive(true);
    }

    bool m_isFinish = false;
};

// Mago hears somebody at her door, and gets up.
class FSCW_GimmickFromRokaEvent final : public FSCW_CommonFirstInEvent {
public:
    explicit FSCW_GimmickFromRokaEvent(FldStgFloatingControl* area)
        : FSCW_CommonFirstInEvent(area, {.tlId = scn_03_06_mgo_mgo_tl_03_06_que_mgo_32_01_change,
                                         .when = {MagoRecord().stageState, State::MagoStart},
                                         .done = {MagoRecord().stageState, State::MagoOpen}}) {}

private:
    Task<> Perform() override {
        ChangeBGM(eBGMID::MagoIn);
        FldStgPlayableDirector::Create(
            {.eID = m_tlId(), .eType = eSTART_TYPE::NOT_MOVE, ._MoveAppMoceChr = eControlTargetMoveAppMODE::ToEnd});
        co_await WaitForEvent();
        co_await WaitFor(m_tlId());
    }
};

// Her mother strokes her head, as often as she likes.
class FSCW_GimmickAccessMother final : public Gimmick {
public:
    using Gimmick::Gimmick;

private:
    void InitializeSetting() override {
        _MomCtrl = Character::Human::scr_CharaHmnMotherControl::_TemplateInitSetting(
            &ObjectOf(scn_03_06_mgo_mgo_prf_10_10_chr_mom));
        area().RegistHumanControlTemplate(_MomCtrl.get(), true);
    }

    void ControlUpdate() override {
        if (_MomCtrl->m_FldStgActObject->_IsActionIconApproachCheck()) {
            RunEvent(&FSCW_GimmickAccessMother::Stroke);
        }
    }

    Task<> Stroke() { return Play(scn_03_06_mgo_mgo_tl_03_06_que_mgo_32_02_nade); }

    engine::Ref<scr_CharaHumanControl> _MomCtrl;
};

// It has kept three pieces, and drops them once Mago has the baby's. At any other time it only mews.
class FSCW_GimmickAccessBlackCat final : public Gimmick {
public:
    using Gimmick::Gimmick;

private:
    Task<> LoadAsync() override {
        ReqAddLoadResource(snd1000sekitblk00);
        return {};
    }
    void InitializeSetting() override {
        _objApproach = AddActionObject(scn_03_06_mgo_mgo_prf_10_11_cat_blk);
        LetWaysLeadClose(*_objApproach);
    }

    void ControlUpdate() override {
        if (!_objApproach->_IsActionIconApproachCheck()) {
            return;
        }
        if (MagoRecord().stageState == State::PieceDGet) {
            RunEvent(&FSCW_GimmickAccessBlackCat::DropPieces);
        } else {
            Run(Mew());
        }
    }

    Task<> Mew() {
        PlaySound(snd1000sekitblk00);
        _objApproach->_SetActionIconActive(false, false);
        while (SoundManager::IsPlay(snd1000sekitblk00)) {
            co_await NextUpdate();
        }
        _objApproach->_SetActionIconActive(true, false);
    }

    Task<> DropPieces() {
        static constexpr eItemID kPieces[] = {eItemID::Mgo_PIECE_A, eItemID::Mgo_PIECE_B, eItemID::Mgo_PIECE_C};
        co_await Play(scn_03_06_mgo_mgo_tl_03_06_que_mgo_34_01_droppiece);
        for (const eItemID piece : kPieces) {
            Item::ItemInventoryManager::RequestItemAdd(piece);
            co_await WaitForItemBar();
        }
        SetShown(scn_03_06_mgo_mgo_prf_03_06_obj_pce_ABC, false);
        MagoRecord().stageState = State::PieceABCGet;
    }

    engine::Ref<FldStgActionObject> _objApproach;
};

// The baby cries until Mago comes to it, and gives her the last piece. It is still from then on, until the door opens.
class FSCW_GimmickAccessBaby final : public TouchGimmick {
public:
    explicit FSCW_GimmickAccessBaby(FldStgFloatingControl* area)
        : TouchGimmick(area, {.objId = scn_03_06_mgo_mgo_prf_10_10_chr_car,
                              .done = {MagoRecord().stageState, State::PieceDGet}}) {}

private:
    static constexpr TimelineID m_tl = scn_03_06_mgo_mgo_tl_03_06_que_mgo_33_01_baby;
    static constexpr ObjectID kPiece = scn_03_06_mgo_mgo_prf_03_06_obj_pce_D;

    void InitializeSetting() override {
        TouchGimmick::InitializeSetting();
        object().SetActive(true);
        _babyCtrl = scr_CharaBabyControl::_TemplateInitSetting(&ObjectOf(scn_03_06_mgo_mgo_prf_10_10_chr_bab));
        _babyCarCtrl = scr_CharaBabyCarControl::_TemplateInitSetting(&object());
        _babyCtrl->_SetNavMeshObstacleActive(true);
        _babyCarCtrl->_SetNavMeshObstacleActive(true);
        object().SetActive(MagoRecord().IsBabyCome());
        map().m_CharaBaseControls.emplace_back(_babyCtrl.get());
        map().m_CharaBaseControls.emplace_back(_babyCarCtrl.get());
        SetCrying(!m_isFinish());
    }

    void ShowAsDone() override {
        Restore(m_tl, kBabyComes);
        if (!ExitDoorRecord().IsOpenedDoor()) {
            Hush(0.0f);
        }
    }
    void OnRestored() override { SetShown(kPiece, false); }

    Task<> Perform() override {
        SetCrying(false);
        Hush(1.0f);
        co_await Play(m_tl);
        co_await TakeItem(eItemID::Mgo_PIECE_D, &ObjectOf(kPiece));
    }

    void SetCrying(bool is_crying) {
        _babyCtrl->SetCrying(is_crying);
        _babyCarCtrl->SetCrying(is_crying);
    }
    static void Hush(float seconds) {
        SoundManager::SetVolumeBGM(0.0f, seconds);
        SoundManager::SetVolumeENV(0.0f, seconds);
    }

    engine::Ref<scr_CharaBabyControl> _babyCtrl;
    engine::Ref<scr_CharaBabyCarControl> _babyCarCtrl;
};

// The world's door, which has music of its own when it is open.
class FSCW_GimickDoorMgoCtrl final : public FSCW_GimickDoorCommonCtrl {
public:
    explicit FSCW_GimickDoorMgoCtrl(FldStgFloatingControl* area)
        : FSCW_GimickDoorCommonCtrl(area, {.prfDoor = kExitDoor,
                                           .zoomContentDoor = stMgo_Door,
                                           .tlDoorOpen = scn_03_06_mgo_mgo_tl_03_06_que_mgo_35_01_dooropen,
                                           .progress = &ExitDoorRecord()}) {}

private:
    Task<> LoadAsync() override {
        ReqAddLoadResource(snd0306bgm01tothedoor);
        return {};
    }

    void InitializeSetting() override {
        FSCW_GimickDoorCommonCtrl::InitializeSetting();
        if (ExitDoorRecord().IsOpenedDoor()) {
            SoundManager::PlayBGM(snd0306bgm01tothedoor);
        }
    }

    void ControlUpdate() override {
        const bool was_open = ExitDoorRecord().IsOpenedDoor();
        FSCW_GimickDoorCommonCtrl::ControlUpdate();
        if (!was_open && ExitDoorRecord().IsOpenedDoor()) {
            SoundManager::StopBGM();
            SoundManager::SetDefVolumeBGMs();
            SoundManager::PlayBGM(snd0306bgm01tothedoor);
        }
    }
};

}  // namespace

FldStgFloatingCtrl_Mago::FldStgFloatingCtrl_Mago(FldStgMapControl* map, const FloatingLIST_I& row)
    : FldStgFloatingCtrl_CommonMgo(map, row) {
    m_LoadScnID = scn0306mgomgo;
    m_NextFloatingIDs = {eFloatingID::Rouka02};
    m_ZoomNazotokiList = {stMgo_27, stMgo_32, stMgo_Door};
}

void FldStgFloatingCtrl_Mago::_LocalSettingBeforeResourceLoad() {
    AddWork<GimickFirstInEventCtrl>();
    AddWork<FSCW_GimmickLivingConnect>();
    AddWork<FSCW_GimmickMotherConnect>();
    AddWork<FSCW_GimmickFatherConnect>();
    AddWork<FSCW_GimmickFromRokaEvent>();
    AddWork<FSCW_GimmickAccessMother>();
    AddWork<GimickLockCtrl>({.targetObjID = scn_03_06_mgo_mgo_prf_03_06_act_mgo_door,
                             .zoomContentID = stMgo_32,
                             .clearTL = kBabyComes,
                             .clearTL_StartType = eSTART_TYPE::NORMAL,
                             .done = {MagoRecord().stageState, State::BabyCome}});
    AddWork<FSCW_GimmickAccessBlackCat>();
    AddWork<FSCW_GimmickAccessBaby>();
    AddWork<FSCW_GimickDoorMgoCtrl>();
    AddWork<FSCW_EventExitDoorCommonCtrl>({.prfDoor = kExitDoor,
                                           .tlExitDoor = scn_03_06_mgo_mgo_tl_03_06_que_mgo_35_02_allclear,
                                           .progress = &ExitDoorRecord()});
}

void FldStgFloatingCtrl_Mago::_LocalRegistCollectResources() {
    ReqAddLoadResource(kMagoTheme);
}

// Mago begins with empty hands; what she is given from the baby on, she keeps.
void FldStgFloatingCtrl_Mago::_LocalStartUpSettingTop() {
    const State state = MagoRecord().stageState;
    if (state < State::MagoStart) {
        return;
    }
    auto& house = dynamic_cast<FldStgMapControlMgo&>(map());
    house.ReqChangeControlTargetCharaMago();
    if (state <= State::BabyCome) {
        house.RequestItemSelector_ReOpen();
    }
    if (state == State::MagoOpen || state == State::BabyCome) {
        m_SoundBgmID = kMagoTheme;
    }
}

// The opening and the connects end in the dark, with a figure of Mago that is only theirs.
void FldStgFloatingCtrl_Mago::_LocalActiveRelease() {
    FldStgCtrlWork::ObjectOf(scn_03_06_mgo_mgo_prf_10_00_com_pnl_fade).Get<engine::ui::Image>()->color = {0.0f, 0.0f,
                                                                                                          0.0f, 0.0f};
    FldStgCtrlWork::SetShown(scn_03_06_mgo_mgo_prf_10_10_chr_mgo, false);
}

}  // namespace FldStg::Mago::MagoRoom
