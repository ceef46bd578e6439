#include "game/worlds/yellow/yellow_map_control.h"

#include "catalogue/rsrc_hie_template.h"
#include "catalogue/rsrc_template.h"
#include "catalogue/rsrc_wav.h"
#include "game/characters/cast/cats.h"
#include "game/characters/foot_se_control.h"
#include "game/field/fld_stg_floating_control.h"
#include "game/field/map/field_map.h"
#include "game/works/open_door.h"

namespace FldStg::Yellow {

using Cat = Character::Cat::scr_CharaCatYelControl;
using Object = kvatRsrc::RsrcHieTemplate::eID;
using Scene = kvatRsrc::RsrcScene::eID;
using Sound = kvatRsrc::RsrcWav::eID;
using Template = kvatRsrc::RsrcTemplate::eID;

namespace {

class Square final : public FldStgFloatingControl {
public:
    Square(FldStgMapControl* map, const FloatingLIST_I& row) : FldStgFloatingControl(map, row) {
        m_LoadScnID = Scene::scn0304yelcnt;
        m_AreaPointParamsList = {
            {Object::scn_03_04_yel_cnt_prf_03_04_ApStart_Girl_A, Object::scn_03_04_yel_cnt_prf_03_04_ApStart_Cat_A}};
    }

private:
    void _LocalSettingBeforeResourceLoad() override {
        AddWork<Common::OpenDoor>(Object::scn_03_04_yel_cnt_prf_03_04_act_dor_door);
    }
};

constexpr FloatingLIST_I kAreas[] = {{0, AreaClass<Square>, "root_03_04_bg_cnt", 1}};
constexpr Object kPlacesOnMap[] = {Object::scn_03_04_yel_map_prf_03_00_icn_map_cnt};

constexpr Sound kSteps[] = {Sound::snd1000sefotpave01a, Sound::snd1000sefotpave01b, Sound::snd1000sefotpave01c,
                            Sound::snd1000sefotpave01d};
constexpr Character::FootSE::CharaHmnFooSEparam kFloors[] = {{kSteps, "prf_FieldObjectColliderMapFloor_def"}};

}  // namespace

FldStgMapControlYellow::FldStgMapControlYellow(const FldStgMapStartUpPrm& startUpPrm)
    : FldStgMapControl(kAreas, startUpPrm) {
    m_FieldMapCtrl = engine::Make<Common::FieldMap::FldStgFieldMapControl>(
        this, Scene::scn0304yelmap, Object::scn_03_04_yel_map_prf_03_04_yel_map, kPlacesOnMap);
    m_PrefBGID = Template::prf0304bgfield;
    m_ScrnEffPrefID = Template::prf0300bgeffyel;
    m_ScreenEffectType = Game::Common::ScreenEffectManager::eTYPE::STAGE3;
    m_SoundBgmLpID = Sound::snd0304bgm00street;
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
