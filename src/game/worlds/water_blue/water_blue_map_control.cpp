#include "game/worlds/water_blue/water_blue_map_control.h"

#include "catalogue/rsrc_hie_template.h"
#include "catalogue/rsrc_template.h"
#include "catalogue/rsrc_wav.h"
#include "game/characters/cast/cats.h"
#include "game/characters/foot_se_control.h"
#include "game/field/fld_stg_floating_control.h"
#include "game/field/map/field_map.h"
#include "game/works/open_door.h"

namespace FldStg::WaterBlue {

using Cat = Character::Cat::scr_CharaCatWblControl;
using Object = kvatRsrc::RsrcHieTemplate::eID;
using Scene = kvatRsrc::RsrcScene::eID;
using Sound = kvatRsrc::RsrcWav::eID;
using Template = kvatRsrc::RsrcTemplate::eID;

namespace {

class Raft final : public FldStgFloatingControl {
public:
    Raft(FldStgMapControl* map, const FloatingLIST_I& row) : FldStgFloatingControl(map, row) {
        m_LoadScnID = Scene::scn0303wblikd;
        m_AreaPointParamsList = {
            {Object::scn_03_03_wbl_ikd_prf_03_03_ApStart_Girl_A, Object::scn_03_03_wbl_ikd_prf_03_03_ApStart_Cat_A}};
    }

private:
    void _LocalSettingBeforeResourceLoad() override {
        AddWork<Common::OpenDoor>(Object::scn_03_03_wbl_ikd_prf_03_03_act_dor_door);
    }
};

constexpr FloatingLIST_I kAreas[] = {{0, AreaClass<Raft>, "root_03_03_bg_ikd", 1}};
constexpr Object kPlacesOnMap[] = {Object::scn_03_03_wbl_map_prf_03_00_icn_map_ikd};

constexpr Sound kSteps[] = {Sound::snd1000sefotboardwod01a, Sound::snd1000sefotboardwod01b,
                            Sound::snd1000sefotboardwod01c, Sound::snd1000sefotboardwod01d};
constexpr Character::FootSE::CharaHmnFooSEparam kFloors[] = {{kSteps, "prf_FieldObjectColliderMapFloor_def"}};

}  // namespace

FldStgMapControlWaterBlue::FldStgMapControlWaterBlue(const FldStgMapStartUpPrm& startUpPrm)
    : FldStgMapControl(kAreas, startUpPrm) {
    m_FieldMapCtrl = engine::Make<Common::FieldMap::FldStgFieldMapControl>(
        this, Scene::scn0303wblmap, Object::scn_03_03_wbl_map_prf_03_03_wbl_map, kPlacesOnMap);
    m_PrefBGID = Template::prf0303bgfield;
    m_ScrnEffPrefID = Template::prf0300bgeffwbl;
    m_ScreenEffectType = Game::Common::ScreenEffectManager::eTYPE::STAGE2;
    m_SoundBgmLpID = Sound::snd0303bgm00sea;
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
