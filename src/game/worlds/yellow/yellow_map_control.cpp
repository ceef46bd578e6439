#include "game/worlds/yellow/yellow_map_control.h"

#include "catalogue/rsrc_hie_template.h"
#include "catalogue/rsrc_scene.h"
#include "catalogue/rsrc_template.h"
#include "catalogue/rsrc_wav.h"
#include "game/characters/cast/cats.h"
#include "game/characters/step_sounds.h"
#include "game/field/fld_stg_floating_control.h"
#include "game/field/map/field_map.h"
#include "game/field/world_profile.h"
#include "game/system/stage_id.h"
#include "game/works/exits/open_door.h"

namespace FldStg::Yellow {

using Cat = Character::Cat::scr_CharaCatYelControl;
using namespace Character::FootSE;
using namespace kvatRsrc::Names;

namespace {

class Square final : public FldStgFloatingControl {
public:
    Square(FldStgMapControl* map, const FloatingLIST_I& row) : FldStgFloatingControl(map, row) {
        m_LoadScnID = scn0304yelcnt;
        m_AreaPointParamsList = {
            {scn_03_04_yel_cnt_prf_03_04_ApStart_Girl_A, scn_03_04_yel_cnt_prf_03_04_ApStart_Cat_A}};
    }

private:
    void _LocalSettingBeforeResourceLoad() override {
        AddWork<Common::OpenDoor>(scn_03_04_yel_cnt_prf_03_04_act_dor_door);
    }
};

constexpr FloatingLIST_I kAreas[] = {{0, AreaClass<Square>, "root_03_04_bg_cnt", 1}};
constexpr kvatRsrc::RsrcHieTemplate::eID kPlacesOnMap[] = {scn_03_04_yel_map_prf_03_00_icn_map_cnt};

constexpr CharaHmnFooSEparam kFloors[] = {{kStepsOnPavement, "prf_FieldObjectColliderMapFloor_def"}};

}  // namespace

constinit const WorldProfile FldStgMapControlYellow::kProfile{
    .items = Item::ItemCatalog::eItemUseStage::stYel,
    .bubbles = SpeechBubble::SpeechBubbleData::eStageID::ST3,
    .clear_picture = prf1013cleyel0,
};

FldStgMapControlYellow::FldStgMapControlYellow(const FldStgMapStartUpPrm& startUpPrm)
    : FldStgMapControl(kAreas, startUpPrm) {
    m_FieldMapCtrl = engine::Make<Common::FieldMap::FldStgFieldMapControl>(
        this, scn0304yelmap, scn_03_04_yel_map_prf_03_04_yel_map, kPlacesOnMap);
    m_PrefBGID = prf0304bgfield;
    m_ScrnEffPrefID = prf0300bgeffyel;
    m_ScreenEffectType = Game::Common::ScreenEffectManager::eTYPE::STAGE3;
    m_SoundBgmLpID = snd0304bgm00street;
    m_CharFootSEPrms = kFloors;
}

void FldStgMapControlYellow::_LocalRegistCollectResources() {
    Cat::ReqAddResources(this);
}

void FldStgMapControlYellow::_LocalLoadedAfterSetting() {
    CreateGirl();
    SetUpPartner(Cat::_Instantiate());
    _ReqSetJoinPartnerCatActive(true);
}

}  // namespace FldStg::Yellow
