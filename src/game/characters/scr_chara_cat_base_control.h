/*
 * Declares the controller that gives a cat its own speeds, clip packs and actions on top of the
 * shared character base. The protected overrides are the points where the base's control reaches
 * the cat; the private methods split their work into idling, lying and riding. The idle state is
 * spread over several fields: m_IdleMode says which idle is on, and m_LyingPart and m_LoopsLeft
 * belong to the lying ones. A change to one of them has to leave the others in step.
 */
#pragma once

#include "game/characters/scr_chara_base_control.h"

// The actions of cats. scr_CharaCatBaseControl calls it its own.
enum class eCatActionID { Free, MoyaEat, PiggyBackUp_Jmp, PiggyBackUp_Imm, PiggyBackDown };

// A cat: follows, stretches, hunts, lies down and gets up again while nobody needs it, and rides on the girl's back.
class scr_CharaCatBaseControl : public scr_CharaBaseControl {
public:
    using eActionID = eCatActionID;

    // Each lying pose has five packs in a row, in the order in, loop, two ends and one extra move.
    // Egy starts at 9, Kbk at 14, Sph at 19, DwnL at 24 and DwnR at 29. A pack put in between
    // shifts every number after it.
    enum class eAcpCatBaseID {
        Idle,
        WalkRun,
        Eat,
        PiggyBack_In,
        PiggyBack_Lp,
        PiggyBack_Ed,
        Idle_Nobi,
        Idle_Hunt,
        Idle_Aim,
        Idle_Egy_In,
        Idle_Egy_Lp,
        Idle_Egy_EndDef,
        Idle_Egy_EndFst,
        Idle_Egy_Grm,
        Idle_Kbk_In,
        Idle_Kbk_Lp,
        Idle_Kbk_EndDef,
        Idle_Kbk_EndFst,
        Idle_Kbk_Tail,
        Idle_Sph_In,
        Idle_Sph_Lp,
        Idle_Sph_EndDef,
        Idle_Sph_EndFst,
        Idle_Sph_Tail,
        Idle_DwnL_In,
        Idle_DwnL_Lp,
        Idle_DwnL_EndDef,
        Idle_DwnL_EndFst,
        Idle_DwnL_Tail,
        Idle_DwnR_In,
        Idle_DwnR_Lp,
        Idle_DwnR_EndDef,
        Idle_DwnR_EndFst,
        Idle_DwnR_Tail,
        END,
    };

    void SetCrySE(kvatRsrc::RsrcWav::eID id) { m_CrySEID = id; }
    void ReqCallCrySE() const;
    // Strictly above walking speed: at exactly 1.5 the cat still counts as walking.
    bool IsRuninig() const override { return m_MoveSpeedNow > m_ChrWalkSpeed; }

protected:
    void _CharaCtrlUpdate() override;
    void _CharaMoveCtrlAnimUpdate() override;
    void _ActionCtrlUpdate(ActionCtrlParams& ActCtrlParams) override;
    void _local_FreeRunIdleRandumAnimCtrlClear() override;

private:
    enum class eCatIdleMODE { StartUp = -1, Default, Nobi, Hunt, Aim, Egy, Kbk, Sph, DwnL, DwnR };
    // What a lying cat does next: lie on, move once, or get up.
    enum class eLyingPart { Idle, OneAction, Fin };

    void AnimateIdle();
    void _FreeRunIdleRandActAnimCtrlUpdate();
    void _FreeRunIdleRandumAnimCtrlRefresh();
    void StandAWhile();
    void OnShortIdle(SceneObject* character, eLayerLIST layer, ClipPackPlayer::eUpdateRES result,
                     ClipPackPlayer::eTermINFO term, bool _IsIntro);

    // Rests on the order of eCatIdleMODE: the lying modes stand last, from Egy on, so a new
    // standing mode must go before Egy.
    bool IsLying() const { return m_IdleMode >= eCatIdleMODE::Egy; }
    void BeginLyingPart(eLyingPart part, bool with_intro);
    void DrawLyingPart();
    void OnLying(SceneObject* character, eLayerLIST layer, ClipPackPlayer::eUpdateRES result,
                 ClipPackPlayer::eTermINFO term, bool _IsIntro);

    void JumpOnBack(ActionCtrlParams& params);
    void OnJump(SceneObject* character, eLayerLIST layer, ClipPackPlayer::eUpdateRES result,
                ClipPackPlayer::eTermINFO term, bool _IsIntro);
    void BePutOnBack(ActionCtrlParams& params);
    void GetDown(ActionCtrlParams& params);
    void _local_PiggyBackUp();

    float m_ChrWalkSpeed = 1.5f;
    float m_ChrRunSpeed = 5.0f;
    kvatRsrc::RsrcWav::eID m_CrySEID{-1};

    eCatIdleMODE m_IdleMode = eCatIdleMODE::StartUp;
    eCatIdleMODE m_LastIdleMode = eCatIdleMODE::Default;  // not shown again the next time
    bool m_HasIdleBegun = false;
    float m_ReadyTimer = 0.0f;  // seconds left in the usual idle
    eLyingPart m_LyingPart = eLyingPart::Idle;
    int m_LoopsLeft = 0;
};
