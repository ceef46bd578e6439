#include "tests/stage/practice_world.h"

#include "catalogue/rsrc_hie_template.h"
#include "catalogue/rsrc_scene.h"
#include "catalogue/rsrc_template.h"
#include "catalogue/rsrc_wav.h"
#include "engine/base/run_static.h"
#include "engine/scene/scene_object.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/characters/cast/cats.h"
#include "game/characters/cast/girl.h"
#include "game/characters/step_sounds.h"
#include "game/field/area/common_second.h"
#include "game/field/map/field_map.h"
#include "game/field/world_list.h"
#include "game/menu/panels/stage_panels.h"
#include "game/save/stages/yellow_stage_data.h"

namespace practice {

using Cat = Character::Cat::scr_CharaCatYelControl;
using namespace Character::FootSE;
using namespace kvatRsrc::Names;
using enum eAreaPointID;

namespace {

// Notes the calls that every work gets, and takes three frames to be set up.
class Witness final : public FldStgCtrlWork {
public:
    Witness(FldStgFloatingControl* area, std::string name) : FldStgCtrlWork(area), name_(std::move(name)) {}

private:
    void Note(const char* call) const { TheBench().calls.push_back(name_ + " " + call); }

    engine::Task<> LoadAsync() override {
        if (area().id() == Area::Fountain && TheBench().failing_loads-- > 0) {
            throw std::runtime_error("the disk is away");
        }
        co_return;
    }
    void InitializeSetting() override { m_IsLocalSetuping = true; }
    void SetupUpdate() override {
        if (++frames_ == 3) {
            Note("set-up");
            m_IsLocalSetuping = false;
        }
    }
    void _LocalStartUpSetting() override { Note("start-up"); }
    void _ReqActiveRelease() override { Note("release"); }

    const std::string name_;
    int frames_ = 0;
};

class BoxAndPlate final : public FldStgCtrlWork {
public:
    using FldStgCtrlWork::FldStgCtrlWork;

private:
    void InitializeSetting() override {
        box_ = AddActionObject<FldStgActionObjectBring>(scn_03_04_yel_cm_3_prf_03_00_act_cm_tbox);
        plate_ = AddActionObject<FldStgActionObjectPlace>(scn_03_04_yel_cm_3_prf_03_04_bg_gai_floatrocklite);
    }
    void ControlUpdate() override {
        if (box_->_IsActionIconApproachCheck()) {
            _ReqControlCharaObjectPickUp(box_.get());
        }
        if (plate_->_IsCheckAIconTouchApproach(girl().m_IsNowPickUp())) {
            _ReqControlCharaObjectHandOver(plate_.get());
        }
    }

    engine::Ref<FldStgActionObjectBring> box_;
    engine::Ref<FldStgActionObjectPlace> plate_;
};

// Keeps its state to itself until it is released, as many works do.
class Piece final : public FldStgCtrlWork {
public:
    using FldStgCtrlWork::FldStgCtrlWork;

private:
    enum class Status { Lying, Lifted, Taken };

    static bool& IsTaken() {
        return FldStg::RecordOf<SaveData::FldStgDataYellow>()
            ._FldStgYelGimickCentral._DoorZoomContentWork._StatusPieces[0];
    }
    void InitializeSetting() override {
        piece_ = AddActionObject(scn_03_04_yel_cm_2_prf_03_00_act_cm_tbox);
        piece_->m_AtachSceneObject->SetActive(!IsTaken());
        _ReqChangeCtrlStatus(IsTaken() ? Status::Taken : Status::Lying);
    }
    void ControlUpdate() override {
        const auto status = GetCtrlStatus<Status>();
        if (status == Status::Lying && piece_->_IsActionIconApproachCheck() && _ReqFieldCtrlEventStart()) {
            area()._ReqPieceGetAction(Item::ItemCatalog::eItemID::Yel_PIECE_A, piece_.get());
            _ReqChangeCtrlStatus(Status::Lifted);
        } else if (status == Status::Lifted && area()._IsCheckPieceGetActionEnd()) {
            _ReqFieldCtrlEventFinsh();
            _ReqChangeCtrlStatus(Status::Taken);
        }
    }
    void _ReqActiveRelease() override { IsTaken() = GetCtrlStatus<Status>() == Status::Taken; }

    engine::Ref<FldStgActionObject> piece_;
};

class Lever final : public FldStgCtrlWork, public IFldStgCtrlWorkInput, public PanelUI::IPanelInputReset {
public:
    using FldStgCtrlWork::FldStgCtrlWork;

private:
    void InitializeSetting() override { lever_ = AddActionObject(scn_03_04_yel_cm_2_prf_03_04_act_cm_2_post); }
    void ControlUpdate() override {
        if (lever_->_IsActionIconApproachCheck()) {
            Set(true);
            area().ReqCheckCtrlWorkInputStatus(this);
        }
    }
    eValidateResult Validate() override { return is_pulled_ ? eValidateResult::Success : eValidateResult::None; }
    bool IsActive() override { return true; }
    bool IsEnable() override { return is_pulled_; }
    void PushRESET() override { Set(false); }

    void Set(bool is_pulled) {
        is_pulled_ = is_pulled;
        map().ReSettingWarpPointPrm(Area::Yard, B, {}, is_pulled ? A : NONE);
    }

    engine::Ref<FldStgActionObject> lever_;
    bool is_pulled_ = false;
};

class Yard final : public FldStgFloatingControl {
public:
    Yard(FldStgMapControl* map, const FloatingLIST_I& row) : FldStgFloatingControl(map, row) {
        m_LoadScnID = scn0304yelcm3;
        m_AreaPointParamsList = {
            {scn_03_04_yel_cm_3_prf_03_04_ApStart_Girl_A, scn_03_04_yel_cm_3_prf_03_04_ApStart_Cat_A,
             scn_03_04_yel_cm_3_prf_03_04_ApWarp_cm3_A, Area::Meadow, A},
            {scn_03_04_yel_cm_3_prf_03_04_ApStart_Girl_B, scn_03_04_yel_cm_3_prf_03_04_ApStart_Cat_B,
             scn_03_04_yel_cm_3_prf_03_04_ApWarp_cm3_B, Area::Fountain, NONE},
        };
        m_NextFloatingIDs = {Area::Fountain, Area::Meadow};
    }

private:
    void _LocalSettingBeforeResourceLoad() override {
        AddWork<Witness>("Yard");
        AddWork<BoxAndPlate>();
    }
};

class Meadow final : public FldStg::Common::Floating::FldStgFloatingCtrl_CommonSecond {
public:
    Meadow(FldStgMapControl* map, const FloatingLIST_I& row) : FldStgFloatingCtrl_CommonSecond(map, row) {
        m_LoadScnID = scn0304yelcm2;
        m_AreaPointParamsList = {
            {scn_03_04_yel_cm_2_prf_03_04_ApStart_Girl_A, scn_03_04_yel_cm_2_prf_03_04_ApStart_Cat_A,
             scn_03_04_yel_cm_2_prf_03_04_ApWarp_cm2_A, Area::Yard, A},
        };
        m_SoundBgmID = snd0303bgm00sea;
        m_bgPrefID = prf0302bgfield;
        m_EffectPrms = {{prf0302effsparkle, {0.0f, 0.0f, 30.0f}}};
        AddAmbience(snd0304envwind00);
    }

private:
    bool GetIsUseCat() override { return TheBench().is_cat_needed; }
    void _LocalSettingBeforeResourceLoad() override {
        AddWork<Witness>("Meadow");
        AddWork<Piece>();
        AddWork<Lever>();
    }
};

constexpr kvatRsrc::RsrcWav::eID kDrops[] = {snd0303envdou001, snd0303envdou002};

class Fountain final : public FldStgFloatingControl {
public:
    Fountain(FldStgMapControl* map, const FloatingLIST_I& row) : FldStgFloatingControl(map, row) {
        m_LoadScnID = scn0304yelcm1;
        m_AreaPointParamsList = {
            {scn_03_04_yel_cm_1_prf_03_04_ApStart_Girl_A, scn_03_04_yel_cm_1_prf_03_04_ApStart_Cat_A,
             scn_03_04_yel_cm_1_prf_03_04_ApWarp_cm1_A, Area::Yard, B},
            {scn_03_04_yel_cm_1_prf_03_04_ApStart_Girl_B, scn_03_04_yel_cm_1_prf_03_04_ApStart_Cat_B,
             scn_03_04_yel_cm_1_prf_03_04_ApWarp_cm1_B, Area::Meadow, A},
        };
        m_SoundBgmID = snd0303bgm02battle;
        AddAmbience(kDrops, 0.5f, 1.0f);
    }

private:
    void _LocalSettingBeforeResourceLoad() override { AddWork<Witness>("Fountain"); }
};

constexpr FloatingLIST_I kAreas[] = {
    {Area::Yard, AreaClass<Yard>, "root_03_04_bg_cm_3", 1},
    {Area::Meadow, AreaClass<Meadow>, "root_03_04_bg_cm_2", 2},
    {Area::Fountain, AreaClass<Fountain>, "root_03_04_bg_cm_1", 12},
};
constexpr kvatRsrc::RsrcHieTemplate::eID kPlacesOnMap[] = {scn_03_04_yel_map_prf_03_00_icn_map_cm3,
                                                           scn_03_04_yel_map_prf_03_00_icn_map_cm2,
                                                           kvatRsrc::RsrcHieTemplate::eID::NONE};

constexpr CharaHmnFooSEparam kFloors[] = {{kStepsOnGround, "prf_FieldObjectColliderMapFloor_def"},
                                          {kStepsOnRug, "prf_FieldObjectColliderMapFloor_dlv"}};

class World final : public FldStgMapControl {
public:
    explicit World(const FldStgMapStartUpPrm& prm) : FldStgMapControl(kAreas, prm) {
        m_FieldMapCtrl = engine::Make<FldStg::Common::FieldMap::FldStgFieldMapControl>(
            this, scn0304yelmap, scn_03_04_yel_map_prf_03_04_yel_map, kPlacesOnMap);
        m_PrefBGID = prf0304bgfield;
        m_SoundBgmLpID = snd0304bgm00street;
        m_CharFootSEPrms = kFloors;
    }

private:
    void _LocalRegistCollectResources() override {
        Cat::ReqAddResources(this);
        scr_CharaHmnBlackControl::ReqAddResources(this, kOtherCostume);
    }
    void _LocalLoadedAfterSetting() override {
        CreateGirl();
        SetUpPartner(Cat::_Instantiate());
        _ReqSetJoinPartnerCatActive(true);
        m_ControlTargetCharaCtrl->object().SetName("girl");
        m_ControlTargetPartnerCtrl->object().SetName("cat");
    }
};

}  // namespace

void ReplaceWorlds() {
    FldStg::ReplaceWorldClass({eStageID::Tutrial, &FldStg::MakeWorld<World>});
    FldStg::ReplaceWorldClass({eStageID::Yellow, &FldStg::MakeWorld<World>});
}

Bench& TheBench() {
    static engine::RunStatic<Bench> s_bench;
    return *s_bench;
}

}  // namespace practice
