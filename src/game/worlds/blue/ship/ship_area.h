#pragma once

#include "game/works/works.h"
#include "game/worlds/blue/common/blue_area.h"

class scr_CharaAlianControl;

namespace FldStg::Blue {

class FSCW_GimickTransferEffect;

// An area inside the spaceship: the engines hum, and who arrives by teleporter does so in a flash.
class FldStgFloatingCtrl_UFO : public FldStgFloatingCtrl_CommonBlue {
public:
    FldStgFloatingCtrl_UFO(FldStgMapControl* map, const FloatingLIST_I& row);

    void ReqBoolTransferEff(ObjectID prefID);  // for its next start

protected:
    virtual void AddWorks() = 0;

    void AddSecretPassage(ObjectID door, Milestone opened);  // the door is gone whenever she comes after that
    scr_CharaAlianControl* AddAlien(ObjectID object, bool has_own_icon = false);  // when the scene is there

private:
    void _LocalSettingBeforeResourceLoad() final;

    engine::Ref<FSCW_GimickTransferEffect> _ctrlWorkTransEff;
};

// Below each wing: water swirls round an alien, until a device lets it out.
class FldStgFloatingCtrl_Basement : public FldStgFloatingCtrl_UFO {
public:
    struct Flood {
        ObjectID alien;
        CharaAcpID pose;  // his, until then
        ObjectID device;
        eZoomContentID closeUp;
        TimelineID drainTL;
        Milestone drained;
        Milestone visited;
    };

    using FldStgFloatingCtrl_UFO::FldStgFloatingCtrl_UFO;

    virtual void BeginToDrain();

protected:
    void AddFlood(const Flood& flood);  // from AddWorks, in the device's place among the works

private:
    void _LocalRegistCollectResources() override;
    void _LocalLoadedAfterSetting() override;
    void _LocalStartUpSetting() override;
    void _LocalActiveRelease() override;

    std::optional<Flood> _flood;
    engine::Ref<scr_CharaAlianControl> _ChrAliCtrl;
};

}  // namespace FldStg::Blue
