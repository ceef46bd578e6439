/*
 * Gives the ship's areas their hum, arrival flash, hidden doors and aliens, and its basements a
 * swirling sound that lasts until a device drains the water. A flash is asked for with
 * ReqBoolTransferEff before the area starts; the effect work keeps the request and plays it at
 * start-up. A basement stores its Flood in AddFlood, and the later load and start-up steps read
 * the alien, his pose and the milestones from it.
 */
#include "game/worlds/blue/ship/ship_area.h"

#include "catalogue/rsrc_wav.h"
#include "engine/particles/particle_system.h"
#include "game/characters/cast/world_people.h"
#include "game/system/sound/sound_manager.h"
#include "game/worlds/blue/ship/transfer_machine.h"

namespace FldStg::Blue {

using namespace kvatRsrc::Names;

// The flash in which the girl arrives from another area.
class FSCW_GimickTransferEffect final : public Gimmick {
public:
    using Gimmick::Gimmick;

    void ReqBootEff(ObjectID effID) { _reqBoolTransEffID = effID; }

private:
    void _LocalStartUpSetting() override {
        if (_reqBoolTransEffID != kNoObject) {
            // Taking the request out of the field makes it good for one start; a later start
            // without a new request shows no flash.
            _objEff = StartFlash(std::exchange(_reqBoolTransEffID, kNoObject));
        }
    }
    void ControlUpdate() override {
        const auto* particles = _objEff ? _objEff->Get<engine::ParticleSystem>() : nullptr;
        if (particles != nullptr && particles->Time() >= particles->duration) {
            SetCloseEff();
        }
    }
    void LocalActiveReleaseOnFldCamMapFixed() override { SetCloseEff(); }
    void _ReqActiveRelease() override { SetCloseEff(); }

    // Called at the flash's end and from both release hooks. The field is emptied as it is read,
    // so a second call does nothing.
    void SetCloseEff() {
        if (_objEff) {
            std::exchange(_objEff, nullptr)->SetActive(false);
        }
    }

    ObjectID _reqBoolTransEffID = kNoObject;
    engine::Ref<engine::SceneObject> _objEff;
};

namespace {

constexpr SoundID kSwirl = snd0326sestereoswirl;

class FSCW_GimickSecretPassage final : public Gimmick {
public:
    FSCW_GimickSecretPassage(FldStgFloatingControl* area, ObjectID door, Milestone opened)
        : Gimmick(area), _door(door), _opened(std::move(opened)) {}

private:
    void _LocalStartUpSetting() override {
        // Looked at on start-up only, so reaching the milestone while she is in the area does not
        // make this work hide the door.
        if (_opened.IsReached()) {
            SetShown(_door, false);
        }
    }

    ObjectID _door;
    Milestone _opened;
};

class DrainDevice final : public GimickZoomCommonCtrl {
public:
    using GimickZoomCommonCtrl::GimickZoomCommonCtrl;

private:
    // A cast to a reference, so the device can serve only a basement; in another area it would
    // throw std::bad_cast.
    void ClearZoomEvent() override { dynamic_cast<FldStgFloatingCtrl_Basement&>(area()).BeginToDrain(); }
};

}  // namespace

// --- Any area of the ship

FldStgFloatingCtrl_UFO::FldStgFloatingCtrl_UFO(FldStgMapControl* map, const FloatingLIST_I& row)
    : FldStgFloatingCtrl_CommonBlue(map, row) {
    AddAmbience(snd0326envspaceship00);
}

void FldStgFloatingCtrl_UFO::_LocalSettingBeforeResourceLoad() {
    // ReqBoolTransferEff uses this work without a check, so it may be called only after this step.
    _ctrlWorkTransEff = AddWork<FSCW_GimickTransferEffect>();
    AddWorks();
}

void FldStgFloatingCtrl_UFO::ReqBoolTransferEff(ObjectID prefID) {
    _ctrlWorkTransEff->ReqBootEff(prefID);
}

void FldStgFloatingCtrl_UFO::AddSecretPassage(ObjectID door, Milestone opened) {
    AddWork<FSCW_GimickSecretPassage>(door, std::move(opened));
}

scr_CharaAlianControl* FldStgFloatingCtrl_UFO::AddAlien(ObjectID object, bool has_own_icon) {
    scr_CharaAlianControl* alien = scr_CharaAlianControl::HierTemplateInitSetting(object);
    RegistHumanControlTemplate(alien, has_own_icon);
    return alien;
}

// --- A basement

void FldStgFloatingCtrl_Basement::AddFlood(const Flood& flood) {
    // _LocalLoadedAfterSetting and _LocalStartUpSetting read _flood unchecked, so a basement's
    // AddWorks has to call AddFlood.
    _flood = flood;
    AddWork<DrainDevice>(
        {.targetObjID = flood.device, .zoomContentID = flood.closeUp, .clearTL = flood.drainTL, .done = flood.drained});
}

void FldStgFloatingCtrl_Basement::_LocalRegistCollectResources() {
    ReqAddLoadResource(kSwirl);
}

void FldStgFloatingCtrl_Basement::_LocalLoadedAfterSetting() {
    _ChrAliCtrl = AddAlien(_flood->alien);
}

void FldStgFloatingCtrl_Basement::_LocalStartUpSetting() {
    _flood->visited.Reach();
    // The visit counts either way, but the pose and the swirl belong to the flooded state.
    if (_flood->drained.IsReached()) {
        return;
    }
    _ChrAliCtrl->ReqOrderIdleMotion(_flood->pose, true);
    if (!SoundManager::IsPlay(kSwirl)) {  // it still does after the map view
        SoundManager::PlayListedSE(kSwirl, true);
    }
}

void FldStgFloatingCtrl_Basement::BeginToDrain() {
    _ChrAliCtrl->ClearOrderIdleMotion();
    SoundManager::StopSE(kSwirl);
}

void FldStgFloatingCtrl_Basement::_LocalActiveRelease() {
    SoundManager::StopSE(kSwirl);
}

}  // namespace FldStg::Blue
