#pragma once

#include "game/characters/foot_se_control.h"
#include "game/characters/scr_chara_base_control.h"

// Points of a human model to which things are attached.
class scr_CharaHumanSettings : public engine::Component {
public:
    engine::Ref<engine::SceneObject> m_Atach_loc_c;    // holds what is carried
    engine::Ref<engine::SceneObject> m_Atach_loc_rot;  // the same, turning it too
    engine::Ref<engine::SceneObject> m_Atach_loc_CatPiggyBack;
    engine::Ref<engine::SceneObject> m_Atach_MdlRoot;
    engine::Ref<engine::SceneObject> m_Atach_RigRoot;
    engine::Ref<engine::SceneObject> m_Atach_BoneRoot;
    engine::Ref<engine::SceneObject> m_Atach_PtpHane;

    engine::SceneObject* CatchLocation(eCatchLocationTYPE type) const {
        return type == eCatchLocationTYPE::ROT ? m_Atach_loc_rot.get() : m_Atach_loc_c.get();
    }
    void Fields(engine::FieldVisitor& visit) override;
};

class scr_CharaHumanGirlSettings final : public scr_CharaHumanSettings {};  // the girl's model

// The clip packs of the girl. scr_CharaHmnBlackControl calls it its own.
enum class eAcpHumanBlackID {
    PickUp_Def = 6,
    PickUp_High,
    PickUp_Idle,
    PickUp_Walk,
    Put_Def,
    Put_High,
    IyaIya_Def,
    IyaIya_Pick,
    GetItemActionIN_def,
    GetItemActionIN_pce,
    GetItemActionLP_pce,
    PeekIN,
    PeekLP,
    PeekENDFail,
    PeekENDSurprised,
    ReachOutIN,
    ReachOutLP,
    ChangeConstume,
    KyoroKyoro,
    LookAround,
    WaveHhandsIN,
    WaveHhandsLP,
    Stretching,
    Sing,
    DecisivePose,
};

// A person: walks and runs, carries things, and has the actions of eHumanActionID.
class scr_CharaHumanControl : public scr_CharaBaseControl {
public:
    using eActionID = eHumanActionID;
    using eCatchLocationTYPE = ::eCatchLocationTYPE;

    // False, and nothing happens, while the human is in the air, busy, or carries something.
    bool _ReqPickUpBringObject(FldStgActionObjectBring* _ActObject, bool b_iTargetHigh);
    // False, and nothing happens, while the human is in the air, busy, or carries nothing.
    bool _ReqHandOverPlaceObject(FldStgActionObjectPlace* _ActObject, bool b_IsHigh, eCatchLocationTYPE _CatchLocType);

    void RegistFootSEPrms(std::span<const Character::FootSE::CharaHmnFooSEparam> prms) { m_FootSeCtrl.SetPrms(prms); }
    void SetFootSEDefTargetPrmIdx(int idx) { m_FootSeCtrl.SetDefTargetPrmIdx(idx); }
    bool IsRuninig() const override { return m_MoveSpeedNow > m_ChrWalkSpeed; }

    bool m_isWalk = false;  // never runs
    engine::Ref<scr_CharaHumanSettings> m_CharaHumanSettings;

    // The packs of the actions, as far as the concrete class has them.
    AcpID m_AcpId_PickUp_Def;
    AcpID m_AcpId_PickUp_High;
    AcpID m_AcpId_PickUp_Idle;
    AcpID m_AcpId_PickUp_Walk;
    AcpID m_AcpId_Put_Def;
    AcpID m_AcpId_Put_High;
    AcpID m_AcpId_IyaIya_Def;
    AcpID m_AcpId_IyaIya_Pick;
    AcpID m_AcpId_ChangeCos;

protected:
    void _LocalAwake() override;
    void _LocalNowBringReset() override;
    void _CharaCtrlUpdate() override;
    void _CharaMoveCtrlAnimUpdate() override;
    void _ActionCtrlUpdate(ActionCtrlParams& ActCtrlParams) override;
    void AnimClipEvent(const engine::ClipEvent& event, const std::string& EventName) override;

private:
    float ChooseSpeed() const;
    float SpeedByPad() const;
    float SpeedByDistance() const;
    void CheckPutIcon();
    bool IsBlockedAhead() const;

    void AnimateIdle();
    void AnimateWalk();

    // One action each.
    void PickUp(ActionCtrlParams& params);
    void PutDown(ActionCtrlParams& params);
    void GetItem(ActionCtrlParams& params);
    void Peek(ActionCtrlParams& params);
    void ReachOut(ActionCtrlParams& params);
    void TakeCatOnBack(ActionCtrlParams& params);
    void OnCatBehind(scr_CharaBaseControl* cat);
    void OnCatAction(scr_CharaBaseControl* cat, ActionCBEventCODE code);

    void PlayAction(AcpID main, AcpID intro);
    void EndAndRunFree();
    void ShowOwnIcon(bool shown);

    void TakeIntoHand();
    void LetGo();
    void TurnToCamera();

    float m_ChrWalkSpeed = 1.5f;
    float m_ChrRunSpeed = 3.5f;
    Character::FootSE::CharaHmnFooSEControl m_FootSeCtrl;
};
