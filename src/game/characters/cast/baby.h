#pragma once

#include "game/characters/cast/make_character.h"

// A baby and its car, which rolls after whoever is in charge. Both cry while they are told to.

namespace Character::Baby {

class scr_CharaBabyControl final : public scr_CharaBaseControl {
public:
    enum class eAcpID { Idle, IdleCry, END };

    static void ReqAddResources(FldStgMapControl* mapCtrl);
    static scr_CharaBabyControl* _Instantiate();
    static scr_CharaBabyControl* _TemplateInitSetting(engine::SceneObject* object);

    void SetCrying(bool flag) { _isCrying = flag; }

protected:
    void _CharaMoveCtrlAnimUpdate() override;

private:
    bool _isCrying = false;
};

class scr_CharaBabyCarControl final : public scr_CharaBaseControl {
public:
    enum class eAcpID { Idle, IdleCry, WalkRun, END };

    static void ReqAddResources(FldStgMapControl* mapCtrl);
    static scr_CharaBabyCarControl* _Instantiate();  // with a baby in it
    // The baby lies below the object and is set up already.
    static scr_CharaBabyCarControl* _TemplateInitSetting(engine::SceneObject* object);

    void SetCrying(bool flag) { _isCrying = flag; }
    scr_CharaBabyControl* GetBabyCtrl() const { return m_BabyCtrl.get(); }

    void OnDestroyed() override;

protected:
    void _CharaMoveCtrlAnimUpdate() override;

private:
    engine::Ref<scr_CharaBabyControl> m_BabyCtrl;
    bool _isCrying = false;
};

}  // namespace Character::Baby
