#pragma once

#include "game/characters/cast/make_character.h"
#include "game/characters/scr_chara_human_control.h"
#include "game/system/game_define.h"

// The girl. Left standing for a while, she looks about, waves, stretches or sings.
class scr_CharaHmnBlackControl final : public scr_CharaHumanControl {
public:
    using eAcpHumanBlackID = ::eAcpHumanBlackID;
    using eCostumeID = Game::Common::GameDefine::eCostumeID;

    static void ReqAddResources(FldStgMapControl* mapCtrl, eCostumeID _CostumeId);
    static scr_CharaHmnBlackControl* _Instantiate(eCostumeID _CostumeId);  // none when the costume isn't loaded

    void _ChangeCostume(eCostumeID _CostumeId) { m_NowCostume = _CostumeId; }  // a note only

    eCostumeID m_NowCostume = eCostumeID::_01_Def;

protected:
    AcpID _FreeRunIdleRandumAnimCtrlUpdate(float& f_Blend, AcpID& _IntroAcpId) override;
    void _local_FreeRunIdleRandumAnimCtrlClear() override { m_IdleStep = eIdleStep::None; }

private:
    enum class eIdleStep { None, Wait, Play };

    void ChooseIdle(int index);
    void DrawIdle();

    eIdleStep m_IdleStep = eIdleStep::None;
    float m_f_FreeRunIdleRandumReadyTimer = 0.0f;
    int m_i_FreeRunIdleRandumAnimIndex = 0;
    int m_i_FreeRunIdleRandumAnimLastIndex = 0;  // drawn last, and not drawn again at once
    int m_i_FreeRunIdleRandumAnimLoopNum = 0;
};

namespace Character::Human {

// Played instead of the girl in one world.
class scr_CharaHmnMagoControl final : public scr_CharaHumanControl {
public:
    static void ReqAddResources(FldStgMapControl* mapCtrl);
    static scr_CharaHmnMagoControl* _Instantiate();
};

}  // namespace Character::Human
