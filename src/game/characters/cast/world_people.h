#pragma once

#include "game/characters/cast/make_character.h"
#include "game/characters/scr_chara_human_control.h"

// The people that stand in the worlds' scenes. An area asks for their assets while it loads, and makes them characters
// when its scene is there:
//
//     scr_CharaHmnRedControl::ReqAddResources(map_control);
//     scr_CharaHmnRedControl* lady = scr_CharaHmnRedControl::HierTemplateInitSetting(id);

template <class T>
class WorldHuman : public scr_CharaHumanControl {
public:
    static void ReqAddResources(FldStgMapControl* mapCtrl) { AddResources(mapCtrl, T::Resources()); }
    static T* HierTemplateInitSetting(kvatRsrc::RsrcHieTemplate::eID id) {
        return MakeCharacter<T>(id, 1.7f, 0.3f, T::Animations());
    }
};

class scr_CharaHmnRedControl final : public WorldHuman<scr_CharaHmnRedControl> {
public:
    static CastAnimations Animations();
    static CastResources Resources();
};

class scr_CharaHmnWblControl final : public WorldHuman<scr_CharaHmnWblControl> {
public:
    static CastAnimations Animations();
    static CastResources Resources();
};

class scr_CharaHmnYelControl final : public WorldHuman<scr_CharaHmnYelControl> {
public:
    enum class eAcpHumanYellowID { IdleBirdCage = 6 };
    static CastAnimations Animations();
    static CastResources Resources();
};

class scr_CharaHmnGrnControl final : public WorldHuman<scr_CharaHmnGrnControl> {
public:
    enum class eAcpHumanGreenID { IdleLeverUp = 6 };
    static CastAnimations Animations();
    static CastResources Resources();
};

class scr_CharaHmnBluControl final : public WorldHuman<scr_CharaHmnBluControl> {
public:
    enum class eAcpHumanBlueID { IdleForest = 6, IdleCenterBef, IdleCenterAft, IdleForest2 };
    static CastAnimations Animations();
    static CastResources Resources();
};

class scr_CharaHmnCldControl final : public WorldHuman<scr_CharaHmnCldControl> {
public:
    enum class eAcpHumanCldID { Idle = 6, IyaIya, Smile, Hands };
    scr_CharaHmnCldControl() { m_AcpId_IyaIya_Def = eAcpHumanCldID::IyaIya; }
    static CastAnimations Animations();
    static CastResources Resources();
};

class scr_CharaHmnYngGfControl final : public WorldHuman<scr_CharaHmnYngGfControl> {
public:
    enum class eAcpHumanYngGfID { Idle = 6, Kmr };
    static CastAnimations Animations();
    static CastResources Resources();
};

class scr_CharaHmnYngGmControl final : public WorldHuman<scr_CharaHmnYngGmControl> {
public:
    enum class eAcpHumanYngGmID { Idle = 6 };
    static CastAnimations Animations();
    static CastResources Resources();
};

class scr_CharaHmnOldGfControl final : public WorldHuman<scr_CharaHmnOldGfControl> {
public:
    enum class eAcpHumanOldGfID { Idle = 6, Sit };
    static CastAnimations Animations();
    static CastResources Resources();
    // From his own template, to be played himself.
    static scr_CharaHmnOldGfControl* _Instantiate();
};

class scr_CharaHmnOldGmControl final : public WorldHuman<scr_CharaHmnOldGmControl> {
public:
    enum class eAcpHumanOldGmID { Idle = 6, Sit, Walk };
    static CastAnimations Animations();
    static CastResources Resources();
};

class scr_CharaAlianControl final : public WorldHuman<scr_CharaAlianControl> {
public:
    enum class eAcpAlianID { IdleDef = 6, IdleAtft, IdleAtftRot, IdleSad, IdleFnl };
    static CastAnimations Animations();
    static CastResources Resources();
};

// Another alien, who stands and never walks. No area has him.
class scr_CharaHmnAlianControl final : public scr_CharaBaseControl {
public:
    enum class eAcpHumanAlianID { FirstIdle, RotIdle };  // in the places of Idle and WalkRun
    static CastAnimations Animations();
    static CastResources Resources();
    static void ReqAddResources(FldStgMapControl* mapCtrl) { AddResources(mapCtrl, Resources()); }
    static scr_CharaHmnAlianControl* HierTemplateInitSetting(kvatRsrc::RsrcHieTemplate::eID id) {
        return MakeCharacter<scr_CharaHmnAlianControl>(id, 1.7f, 0.3f, Animations());
    }

private:
    void _CharaMoveCtrlAnimUpdate() override;
};

namespace Character::Human {

class scr_CharaHmnMotherControl final : public scr_CharaHumanControl {
public:
    static void ReqAddResources(FldStgMapControl* mapCtrl);
    static scr_CharaHmnMotherControl* _TemplateInitSetting(engine::SceneObject* object);
};

}  // namespace Character::Human
