#include "game/worlds/water_blue/water_blue_map_control.h"

#include "catalogue/rsrc_hie_template.h"
#include "catalogue/rsrc_scene.h"
#include "catalogue/rsrc_template.h"
#include "catalogue/rsrc_wav.h"
#include "catalogue/rsrc_webm.h"
#include "game/characters/cast/cats.h"
#include "game/characters/step_sounds.h"
#include "game/field/fld_stg_floating_control.h"
#include "game/field/map/field_map.h"
#include "game/field/world_profile.h"
#include "game/works/exits/open_door.h"

namespace FldStg::WaterBlue {

using Cat = Character::Cat::scr_CharaCatWblControl;
using namespace Character::FootSE;
using namespace kvatRsrc::Names;

namespace {

class Raft final : public FldStgFloatingControl {
public:
    Raft(FldStgMapControl* map, const FloatingLIST_I& row) : FldStgFloatingControl(map, row) {
        m_LoadScnID = scn0303wblikd;
        m_AreaPointParamsList = {
            {scn_03_03_wbl_ikd_prf_03_03_ApStart_Girl_A, scn_03_03_wbl_ikd_prf_03_03_ApStart_Cat_A}};
    }

private:
    void _LocalSettingBeforeResourceLoad() override {
        AddWork<Common::OpenDoor>(scn_03_03_wbl_ikd_prf_03_03_act_dor_door);
    }
};

constexpr FloatingLIST_I kAreas[] = {{0, AreaClass<Raft>, "root_03_03_bg_ikd", 1}};
constexpr kvatRsrc::RsrcHieTemplate::eID kPlacesOnMap[] = {scn_03_03_wbl_map_prf_03_00_icn_map_ikd};

constexpr CharaHmnFooSEparam kFloors[] = {{kStepsOnBoards, "prf_FieldObjectColliderMapFloor_def"}};

}  // namespace

constinit const WorldProfile FldStgMapControlWaterBlue::kProfile{
    .items = Item::ItemCatalog::eItemUseStage::stWbl,
    .clear_picture = prf1013clewbl0,
    .end_movie =
        StageClear::MovPrm{StageClear::MovPrm::MovType::TimeLine, kvatRsrc::RsrcWebm::eID::vid101303stgwBevening,
                           prf101303stgwB01evening, snd1013bgm03stgwBevening},
};

FldStgMapControlWaterBlue::FldStgMapControlWaterBlue(const FldStgMapStartUpPrm& startUpPrm)
    : FldStgMapControl(kAreas, startUpPrm) {
    m_FieldMapCtrl = engine::Make<Common::FieldMap::FldStgFieldMapControl>(
        this, scn0303wblmap, scn_03_03_wbl_map_prf_03_03_wbl_map, kPlacesOnMap);
    m_PrefBGID = prf0303bgfield;
    m_ScrnEffPrefID = prf0300bgeffwbl;
    m_ScreenEffectType = Game::Common::ScreenEffectManager::eTYPE::STAGE2;
    m_SoundBgmLpID = snd0303bgm00sea;
    m_CharFootSEPrms = kFloors;
}

void FldStgMapControlWaterBlue::_LocalRegistCollectResources() {
    Cat::ReqAddResources(this);
}

void FldStgMapControlWaterBlue::_LocalLoadedAfterSetting() {
    CreateGirl();
    SetUpPartner(Cat::_Instantiate());
    _ReqSetJoinPartnerCatActive(true);
}

}  // namespace FldStg::WaterBlue
