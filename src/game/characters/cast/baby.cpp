#include "game/characters/cast/baby.h"

#include "catalogue/rsrc_animclip.h"
#include "catalogue/rsrc_fbx.h"
#include "catalogue/rsrc_template.h"
#include "catalogue/rsrc_wav.h"
#include "game/system/layers.h"
#include "game/system/sound/sound_manager.h"
#include "middle/resource/resource_manager.h"

using Clip = kvatRsrc::RsrcAnimclip::eID;
using File = kvatRsrc::RsrcFbx::eID;
using Model = kvatRsrc::RsrcTemplate::eID;
using eMode = AnimClipPackSetInfo::eAnimPlayMODE;

namespace Character::Baby {

namespace {

constexpr float kBlend = 0.2f;
constexpr auto kRolling = kvatRsrc::RsrcWav::eID::snd0306sebbycarmov;

}  // namespace

void scr_CharaBabyControl::ReqAddResources(FldStgMapControl* mapCtrl) {
    static const engine::EnumKey list[] = {Model::prf1010chrbab, File::mot1010chrbabidlcry};
    AddResources(mapCtrl, list);
}

scr_CharaBabyControl* scr_CharaBabyControl::_Instantiate() {
    engine::SceneObject* object =
        engine::Instantiate(kvatMiddle::ResourceManager::GetLoadedResource(Model::prf1010chrbab));
    return object != nullptr ? _TemplateInitSetting(object) : nullptr;
}

scr_CharaBabyControl* scr_CharaBabyControl::_TemplateInitSetting(engine::SceneObject* object) {
    static const AnimClipPackSetInfo table[] = {
        {eAcpID::Idle, Clip::mot1010chrbabidlcry_chrbabidldef, eMode::Loop},
        {eAcpID::IdleCry, Clip::mot1010chrbabidlcry_chrbabidlcry, eMode::Loop},
    };
    scr_CharaBaseControl::_TemplateInitSetting(object, 0.2f, 0.2f);
    object->SetLayer(Layer::kPartner);
    return MakeCharacter<scr_CharaBabyControl>(object, table);
}

void scr_CharaBabyControl::_CharaMoveCtrlAnimUpdate() {
    if (!m_IsActionNow() && m_GetNowCharaMoveCtrlStatus() == eCharaMoveCtrlStatus::Idle) {
        SelectUnlessPlaying(_isCrying ? eAcpID::IdleCry : eAcpID::Idle, kBlend);
    }
}

void scr_CharaBabyCarControl::ReqAddResources(FldStgMapControl* mapCtrl) {
    static const engine::EnumKey list[] = {Model::prf1010chrcar, File::mot1010chrcaridldef, File::mot1010chrcaridlcry,
                                           File::mot1010chrcaractwalk, kRolling};
    AddResources(mapCtrl, list);
}

scr_CharaBabyCarControl* scr_CharaBabyCarControl::_Instantiate() {
    engine::SceneObject* object =
        engine::Instantiate(kvatMiddle::ResourceManager::GetLoadedResource(Model::prf1010chrcar));
    if (object == nullptr) {
        return nullptr;
    }
    if (scr_CharaBabyControl* baby = scr_CharaBabyControl::_Instantiate()) {
        engine::SceneObject* seat = object->FindBelow("loc_bab");
        baby->object().SetParent(seat != nullptr ? seat : object);
        baby->object().transform().SetLocalPosition({});
    }
    return _TemplateInitSetting(object);
}

scr_CharaBabyCarControl* scr_CharaBabyCarControl::_TemplateInitSetting(engine::SceneObject* object) {
    static const AnimClipPackSetInfo table[] = {
        {eAcpID::Idle, Clip::mot1010chrcaridldef_chrcaridldef, eMode::Loop},
        {eAcpID::IdleCry, Clip::mot1010chrcaridlcry_chrcaridlcry, eMode::Loop},
        {eAcpID::WalkRun, Clip::mot1010chrcaractwalk_chrcaractwalk, eMode::Loop},
    };
    scr_CharaBaseControl::_TemplateInitSetting(object, 1.0f, 0.25f);
    auto* car = MakeCharacter<scr_CharaBabyCarControl>(object, table);
    car->m_CharaFollowDistance = 3.5f;
    car->m_BabyCtrl = object->GetInTree<scr_CharaBabyControl>();
    if (car->m_BabyCtrl) {
        car->m_BabyCtrl->_SetExternalMode(eExternalMODE::ETC);
    }
    return car;
}

// It may still be rolling, and nobody else would stop the sound.
void scr_CharaBabyCarControl::OnDestroyed() {
    SoundManager::StopSE(kRolling);
}

void scr_CharaBabyCarControl::_CharaMoveCtrlAnimUpdate() {
    if (m_IsActionNow()) {
        return;
    }
    if (m_GetNowCharaMoveCtrlStatus() == eCharaMoveCtrlStatus::Forward) {
        if (m_NowSetAnimClipPackId != static_cast<int>(eAcpID::WalkRun)) {
            _ReqChangeAnimClipPack(eAcpID::WalkRun, kBlend);
            SoundManager::StopSE(kRolling);  // an event may have begun while it rolled
            SoundManager::PlaySE(kRolling, true);
        }
    } else if (m_GetNowCharaMoveCtrlStatus() == eCharaMoveCtrlStatus::Idle) {
        const AcpID idle = _isCrying ? eAcpID::IdleCry : eAcpID::Idle;
        if (m_NowSetAnimClipPackId != idle.Index()) {
            _ReqChangeAnimClipPack(idle, kBlend);
            SoundManager::Stop(kRolling, 0.3f);
        }
    }
}

}  // namespace Character::Baby
