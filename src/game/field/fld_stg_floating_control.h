#pragma once

#include <initializer_list>
#include <span>
#include <string>
#include <vector>

#include "game/characters/chara_postion_move_navigator.h"
#include "game/field/approach/fld_stg_approach_control.h"
#include "game/field/area/area_types.h"
#include "game/field/area/input_puzzles.h"
#include "game/field/area/join_buddy.h"
#include "game/field/fld_stg_ctrl_work.h"
#include "game/system/effects/screen_effect_manager.h"
#include "game/system/game_define.h"
#include "game/zoom/zoom_types.h"

namespace FldStg::Common::Floating {
class AreaScenery;
class FldStgActionObjectAreqPoint;
class PieceGetAction;
}  // namespace FldStg::Common::Floating

// One area of a stage: a room or a place outdoors, with a scene of its own. An area says in its constructor what it is,
// and then makes its works; most need nothing more:
//
//     Kitchen::Kitchen(FldStgMapControl* map, const FloatingLIST_I& row) : FldStgFloatingControl(map, row) {
//         m_LoadScnID = Scene::scn...kit;
//         m_AreaPointParamsList = {
//             // the girl starts at   her cat at        the warp          leads to
//             {Object::..._Girl_A, Object::..._Cat_A, Object::..._Warp_A, eFloatingID::Hall, eAreaPointID::B},
//         };
//         m_ZoomNazotokiList = {CloseUp::st..._1};
//     }
//     void Kitchen::_LocalSettingBeforeResourceLoad() {
//         AddWork<FirstVisit>();          // they are updated in this order
//         _stove = AddWork<Stove>();
//     }
//
// Its resources are loaded while the girl is elsewhere, its scene when she first comes; both stay until the stage ends.
class FldStgFloatingControl : public engine::Tracked {
public:
    // Who has the field. Only in FreeRun the player moves the girl, sees icons and takes warps.
    enum class eFieldCtrlMODE {
        FreeRun,
        ExecZoomContent,
        NowEvent_Default,  // a work, a warp or the map view
        NowEvent_StartUp,  // a work, while the area is being entered
        StartUp,           // until the fade-in has ended
        Memo,
    };
    using eZoomNazotokiCheckSTATUS = ::eZoomNazotokiCheckSTATUS;
    using eZoomContentID = Zoom::ZoomContentCatalog::eZoomContentID;
    using eItemID = Item::ItemCatalog::eItemID;
    using FldStgActionObjectAreqPoint = FldStg::Common::Floating::FldStgActionObjectAreqPoint;
    using IFldStgCtrlWorkJoinBuddy = FldStg::Common::JoinBuddy::IFldStgCtrlWorkJoinBuddy;
    using JoinBuddyManger = FldStg::Common::JoinBuddy::FldStgCtrlWorkJoinBuddyManger;

    FldStgFloatingControl(FldStgMapControl* _ParentMapCtrl, const FloatingLIST_I& _FloatingListI);
    ~FldStgFloatingControl() override;

    FldStgMapControl& map() const { return *m_ParentMapCtrl; }
    FloatingID id() const { return m_FloatingListI.m_FloatingId; }
    engine::SceneObject* m_MapRootObject() const { return m_Root.get(); }  // everything it shows is below this
    eAreaPointID m_StartInApPointId() const { return m_StartPoint; }       // where the girl came in
    // True for the start-up hooks that run again after the map view.
    bool m_reqResettingOnBackFromMapView() const { return m_IsBackFromMapView; }

    // Into what the area loads; NONE is passed over. A scene becomes the area's own.
    void ReqAddLoadResource(engine::EnumKey id);
    void ReqAddLoadResource(std::initializer_list<engine::EnumKey> ids);
    template <std::ranges::input_range List>
    void ReqAddLoadResource(const List& ids) {
        for (const engine::EnumKey id : ids) {
            ReqAddLoadResource(id);
        }
    }

    // --- The field

    eFieldCtrlMODE m_FieldCtrlMode() const { return m_Mode; }
    bool m_IsActionIconEnable() const { return m_Mode == eFieldCtrlMODE::FreeRun; }
    bool IsInEvent() const;
    bool _ReqFieldCtrlEventStart(bool b_IsStartUpReq = false);  // works use their own
    void _ReqFieldCtrlEventFinish();
    void ReqSetTouchMoveLimit(FldStgApproachControl::eTouchMoveLimitMode mode);
    void ReqResetTouchMoveLimit();
    void _ColliderMapAdd(const engine::SceneObject* object);  // floors and walls that were made later

    // Lets a warp lead elsewhere, or with point NONE nowhere. Without an area it keeps the one it has.
    void ReSettingWarpPointPrm(eAreaPointID from, FloatingID toFloatingID, eAreaPointID toWarpPointID);
    const AreqPointPARAMS& AreaPoint(eAreaPointID point) const;

    // --- Close-ups. Open one, then ask every frame: the first answer after its end gives the field back.

    // False while the window isn't closed yet, which it is one frame after a result.
    bool ReqStartZoomNazotoki(eZoomContentID i_ZoomNazotokiId);
    eZoomNazotokiCheckSTATUS ReqCheckZoomNazotokiStatus();
    bool ReqEndZoomNazotoki();
    bool ReqZoomNazotokiSuspendControl(Zoom::eZoomWindowSuspendControl suspend_control);
    void ReqSetParamZoomNazotoki(Zoom::ContentParameterPtr param);
    Zoom::ContentParameterPtr ReqGetParamZoomNazotoki() const;

    // --- Puzzles on the field, pieces and new friends

    FldStgCtrlWorkInputManger::Status ReqCheckCtrlWorkInputStatus(const IFldStgCtrlWorkInput* ctrlWork);
    FldStgCtrlWorkInputManger::WorkStatus ReqCheckCtrlWorkInputWorkStatus(const IFldStgCtrlWorkInput* ctrlWork) const;

    // The girl lifts the object, and the item flies into her bar. False while she is doing that already.
    bool _ReqPieceGetAction(eItemID _PieceItemId, FldStgActionObject* _PieceObject);
    bool _ReqPieceGetAction(eItemID _PieceItemId, engine::SceneObject* _PieceObject = nullptr);
    bool _IsCheckPieceGetActionEnd() const;

    void ReqJoinBuddy(const IFldStgCtrlWorkJoinBuddy* ctrlWork, JoinBuddyManger::JoinBuddyType buddyType);
    JoinBuddyManger::WorkStatus ReqCheckCtrlWorkJoinBuddyWorkStatus(const IFldStgCtrlWorkJoinBuddy* ctrlWork) const;

    // --- Characters

    // Somebody who stands in the area's scene. With an icon, the girl can talk to his m_FldStgActObject.
    void RegistHumanControlTemplate(scr_CharaHumanControl* hmnCtrl, bool isEnableActionIcon);
    void ResetCharPosToStartPos();  // the girl and her cat, to where they came in
    void _ReqControlTargetGirlChangeCostume(Game::Common::GameDefine::eCostumeID costume);

    const engine::Ref<FldStgMapControl> m_ParentMapCtrl;

protected:
    // --- What it is: for the constructor

    kvatRsrc::RsrcScene::eID m_LoadScnID{-1};
    std::vector<AreqPointPARAMS> m_AreaPointParamsList;  // A, B, C ...; without any, she starts at the origin
    std::vector<FloatingID> m_NextFloatingIDs;           // loaded after it, if not simply where its points lead
    std::vector<eZoomContentID> m_ZoomNazotokiList;      // its close-ups
    // Where they stand when the stage starts here, if not at point A.
    kvatRsrc::RsrcHieTemplate::eID m_MapStartPointObjID{-1};
    kvatRsrc::RsrcHieTemplate::eID m_MapPartnerStartPointObjID{-1};
    // Instead of the world's.
    kvatRsrc::RsrcWav::eID m_SoundBgmID{-1};
    kvatRsrc::RsrcTemplate::eID m_bgPrefID{-1};
    kvatRsrc::RsrcTemplate::eID m_ScrnEffPrefID{-1};
    Game::Common::ScreenEffectManager::eTYPE m_ScrnEffType = Game::Common::ScreenEffectManager::eTYPE::NONE;
    std::vector<FldStgFloatingEffectPrm> m_EffectPrms;
    bool m_IsOnFieldMap = true;  // the entrance and the very last area aren't: they have no Map button

    // Loaded, started and stopped with the area: a loop, or a constant table played in turn with pauses between.
    void AddAmbience(kvatRsrc::RsrcWav::eID loop);
    void AddAmbience(std::span<const kvatRsrc::RsrcWav::eID> sounds, float shortest_pause, float longest_pause);

    // Makes T(this, more...) and registers it. A work that needs its area's own class gets it again among the more.
    template <class T, class... More>
    T* AddWork(More&&... more) {
        engine::Owned<T> made = engine::Make<T>(this, std::forward<More>(more)...);
        T* added = made.get();
        ReqControlWorkSetting(std::move(made));
        return added;
    }
    // For a work that is described by a row: AddWork<T>({.objId = ...}).
    template <class T>
    T* AddWork(const typename T::Setup& setup) {
        return AddWork<T, const typename T::Setup&>(setup);
    }
    void ReqControlWorkSetting(engine::Owned<FldStgCtrlWork> CtrlWork);

    // --- Its life, in this order. All are empty here.

    virtual void _LocalSettingBeforeResourceLoad() {}  // makes its works
    virtual void _LocalRegistCollectResources() {}     // what it needs besides the above
    virtual void _LocalLoadedAfterSetting() {}         // once, with its scene, before the works' InitializeSetting
    // Each time the girl enters:
    virtual void _LocalStartUpSettingTop() {}     // before she is placed
    virtual void _LocalBaseStartUpSetting() {}    // for a base of several areas; again after each map view
    virtual void _LocalStartUpSetting() {}        // before the works' own; again after each map view
    virtual void _LocalStartUpSettingBottom() {}  // when all else is done
    // Each frame:
    virtual void _LocalGameUpdate() {}  // before the works
    virtual void _LocalAfterUpdate() {}
    // She stands on an open warp, maybe in an event. May she go?
    virtual bool _LocalIsEnableWarpNextFloating(const FldStgActionObjectAreqPoint& /*warp*/) { return true; }
    virtual void _LocalCallOnChageFloating() {}  // the fade-out begins
    virtual void _LocalActiveRelease() {}        // she has left; before the works' own

public:
    // ------------------------------------------------------------------------------------------------------------
    // For the stage itself, its characters and its touches. No world needs what follows.

    enum class ActiveStatus {
        NotActive,
        MainActive,
        MainBackActive,  // the girl is here, and the camera looks at a sub-area
        NextActive,      // being set up for her
        SubActive,
        NextSubActive,
    };

    void SettingBeforeResourceLoad() { _LocalSettingBeforeResourceLoad(); }
    engine::Task<> _ReqResourceLoad();
    engine::Task<> _ReqSceneLoad();
    void _LoadedAfterSetting();
    bool IsRsrcLoadStart() const { return m_LoadStatus != LoadStatus::None; }
    bool IsSetUpStart() const { return m_LoadStatus >= LoadStatus::SetUping; }
    bool IsSetUped() const;
    bool PrepareStep();                          // one step towards being set up; true when it is
    std::vector<FloatingID> Neighbours() const;  // any other area is loaded when she goes there
    bool HasAreaPoint(eAreaPointID point) const;
    kvatRsrc::RsrcWav::eID Music() const { return m_SoundBgmID; }
    bool IsOnFieldMap() const { return m_IsOnFieldMap; }

    void _ReqStartUpSetting(eAreaPointID _StartApIdx, bool isMapStartUp);
    void _ReqStartUpSettingForSub();
    void _StartUpFadeInEnd();
    void LetGo(scr_CharaBaseControl& character);
    void TakeInCamera();  // it is hidden with the area
    void _GameUpdate(ActiveStatus activeStatus);
    void _AfterUpdate() { _LocalAfterUpdate(); }
    bool CheckActionObjectTouchTrigger() const;
    bool _ReqFieldCtrlMemoStart();
    void _ReqFieldCtrlMemoFinish();
    void ReqActiveReleaseOnFldCamMapFixed();
    void ReqResettingOnBackFromMapView() { m_IsBackFromMapView = true; }
    void _ReqManualSave();
    void CallOnChageFloating();
    void _ReqActiveRelease(bool b_SubFlating, kvatRsrc::RsrcWav::eID nextFloatingBGMID);
    void CleanUp();

    void _ReqSensorBuoyAdd(FldStgAppSenBuoy* _buoy) { m_FldStgSppSenBuoyList.emplace_back(_buoy); }
    // The buoys' part of a frame: first they are cleared, then marked where the girl's finder touches.
    void ApproachingSensorBuoyFreamTopReset();
    void ApproachingSensorBuoyUpdate();

    // What taps on the map are tested against.
    std::vector<engine::Ref<FieldObjectCollider>> m_ColliderMapFloors;
    std::vector<engine::Ref<FieldObjectCollider>> m_ColliderMapWalls;
    std::vector<engine::Ref<FieldObjectCollider>> m_ColliderMapWallOuts;
    std::vector<engine::Ref<FieldObjectCollider>> m_ColliderMapShieldings;
    FldStgApproachControl m_FldStgApproachControl;
    CharaPostionMoveNavigator m_CharaPostionMoveNavigator;
    std::vector<engine::Ref<FldStgAppSenBuoy>> m_FldStgSppSenBuoyList;
    bool m_IsFreeRunCancel = false;  // nobody walks or idles by itself
    bool m_IsAnySensorOn = false;    // the girl has something in reach that she can act on
    // She has got to what was tapped, in this frame.
    enum : int { kArrived = 1, kWithoutWalking = 2 };
    int m_i_MoveObjAppPointEndTriger = 0;

private:
    enum class LoadStatus { None, RsrcLoading, RsrcLoaded, ScnLoading, ScnLoaded, SetUping, SetUped };
    struct Pose {
        engine::Vector3 position;
        engine::Quaternion rotation;
    };

    engine::Task<> CollectResources();
    void CollectMapColliders();
    void FindRoot();
    void MakeWarps();

    void RunStartUpHooks();
    static Pose StartPose(kvatRsrc::RsrcHieTemplate::eID start);
    static void PutAt(scr_CharaBaseControl& character, const Pose& pose);
    void TakeInGirl(const Pose& pose);
    void TakeInPartner(const Pose& pose);
    void TakeIn(scr_CharaBaseControl& character, const Pose& pose);
    void AddBodyOf(scr_CharaBaseControl& character);
    void ShowRoot(ActiveStatus status);
    void CheckWarps();
    void ForEachWork(void (FldStgCtrlWork::*call)());

    void _ReqChangeFieldCtrlMode(eFieldCtrlMODE mode, bool b_ModeOnley);
    void _ReqFieldCtrlZoomContentStart();

    const FloatingLIST_I m_FloatingListI;
    LoadStatus m_LoadStatus = LoadStatus::None;
    engine::Ref<engine::SceneObject> m_Root;
    eFieldCtrlMODE m_Mode = eFieldCtrlMODE::StartUp;
    eFieldCtrlMODE m_BefFieldCtrlMode = eFieldCtrlMODE::StartUp;
    bool m_IsBackFromMapView = false;
    bool m_IsWarping = false;  // from the step on a warp until she enters again
    eAreaPointID m_StartPoint = eAreaPointID::A;
    Pose m_GirlStart;
    Pose m_PartnerStart;

    std::vector<engine::Owned<FldStgCtrlWork>> m_FldStgCtrlWorkList;
    engine::Ref<FldStgCtrlWork> m_RootCtrlWork;  // the first: holds the characters' action objects and the warps
    std::vector<engine::Ref<FldStgActionObjectAreqPoint>> m_ApWarpObjects;
    FldStgCtrlWorkInputManger m_FldStgCtrlWorkInputMngr;
    JoinBuddyManger m_FldStgCtrlWorkJoinBdyMngr;
    engine::Owned<FldStg::Common::Floating::PieceGetAction> m_PieceGet;
    engine::Owned<FldStg::Common::Floating::AreaScenery> m_Scenery;
};
