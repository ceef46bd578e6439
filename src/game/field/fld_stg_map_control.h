#pragma once

#include <initializer_list>
#include <span>
#include <vector>

#include "engine/base/callback.h"
#include "engine/base/task.h"
#include "enums/ids.h"
#include "game/field/map/map_types.h"
#include "game/field/map/tutorial_steps.h"
#include "game/save/stages/stage_record.h"
#include "game/system/effects/screen_effect_manager.h"
#include "game/system/game_define.h"

namespace engine {
class Camera;
}
namespace Character::FootSE {
struct CharaHmnFooSEparam;
}
namespace Game::Common {
class InputCheckData;
}
namespace Zoom {
struct ZoomContentParam;
}
namespace FldStg::Common {
class FldStgFloatingNameCtrl;
class FldStgSubFloatingControl;
class MapStates;
class ProgressAnalytics;
class StageBackdrop;
class StageMenu;
class StageZoom;
namespace FieldMap {
class FldStgFieldMapControl;
}
namespace Memo {
class FldStgMemoControl;
}
}  // namespace FldStg::Common

enum class eStageID;
const engine::EnumType& EnumTypeOf(eStageID);

class ActionIconManager;
class FldStgApproachTargetEffControl;
class FldStgCameraViewControl;
class FldStgVirtualPad;
class scr_CharaBaseControl;
class scr_CharaHumanControl;
class scr_SpeechBubbleManager;

// A running stage: its areas, characters, camera and record. Each world derives its own, which is little more than
// tables, and has a row in boot/world_list.cpp:
//
//     constexpr FloatingLIST_I kAreas[] = {
//         // id                   class                 root of its scene    number
//         {eFloatingID::Hall,    AreaClass<Hall>,    "root_03_99_bg_hal", 1},
//         {eFloatingID::Kitchen, AreaClass<Kitchen>, "root_03_99_bg_kit", 2},
//     };
//     FldStgMapControlInn::FldStgMapControlInn(const FldStgMapStartUpPrm& prm) : FldStgMapControl(kAreas, prm) {
//         m_FieldMapCtrl = engine::Make<FldStgFieldMapControl>(this, Scene::scn...map, Object::..._map, kPlacesOnMap);
//         m_PrefBGID = Template::prf...bgfield;
//         m_SoundBgmLpID = Sound::snd...;
//         m_CharFootSEPrms = kFootSteps;
//         m_CloseUps = kCloseUps;
//     }
//     void FldStgMapControlInn::_LocalRegistCollectResources() { InnCat::ReqAddResources(this); }
//     void FldStgMapControlInn::_LocalLoadedAfterSetting() {
//         CreateGirl();
//         SetUpPartner(InnCat::_Instantiate());
//     }
//
// The girl's files, the world's items and speech bubbles, and everything named in the constructor are loaded without
// being asked for; the map view finds the world's gift boxes by itself.
class FldStgMapControl : public engine::Tracked {
public:
    using FldStgMapStartUpPrm = FldStg::Map::FldStgMapStartUpPrm;
    using eEndFldStgCode = FldStg::Map::eEndFldStgCode;
    using MapViewEvent = FldStg::Map::MapViewEvent;
    using eCostumeID = Game::Common::GameDefine::eCostumeID;

    // The list is a constant table.
    FldStgMapControl(std::span<const FloatingLIST_I> FloatingList, const FldStgMapStartUpPrm& startUpPrm);
    ~FldStgMapControl() override;

    static FldStgMapControl* MyInstance();  // none outside a stage
    eStageID GetStageID() const { return m_StageID; }
    eCostumeID startCostume() const { return _startCostume; }

    // Into what the stage loads before it starts; NONE is passed over.
    void ReqAddLoadResource(engine::EnumKey id);
    void ReqAddLoadResource(std::initializer_list<engine::EnumKey> ids);
    template <std::ranges::input_range List>
    void ReqAddLoadResource(const List& ids) {
        for (const engine::EnumKey id : ids) {
            ReqAddLoadResource(id);
        }
    }
    void ReqAddItemResources(Item::ItemCatalog::eItemID item);  // of another world's item

    // --- Areas

    FloatingID GetNowActiveFloatingID() const;                                // none before the first
    FldStgFloatingControl* _ReqGetFloatingCtrl(FloatingID floatingID) const;  // none outside the list
    template <class T>
    T& AreaAs(FloatingID floatingID) const {
        return dynamic_cast<T&>(GetFldStgFloatingControl(floatingID));
    }
    FldStgFloatingControl& GetFldStgFloatingControl(FloatingID floatingID) const;
    int GetFloatingNo(FloatingID floatingID) const;

    // Behind a fade the girl goes there, and the stage saves: ReqChangeFloating({eFloatingID::Hall, eAreaPointID::B}).
    void ReqChangeFloating(const FldStg::Map::FloatingChange& change);
    void ReqAdsOnChangeFloating();  // the next change, also by a warp, shows no banner
    // Where she is going, until that area has started. The point stays after that; it is NONE before the first change.
    FloatingID m_ChgReqFloatingId() const;
    eAreaPointID m_ChgReqApPointId() const;
    // From the step on a warp until that area has started: not for a resumed play, nor after the map view.
    bool IsArrivingAt(FloatingID area, eAreaPointID point) const;
    void ReSettingWarpPointPrm(FloatingID fromFloatingID, eAreaPointID fromWarpPointID, FloatingID toFloatingID,
                               eAreaPointID toWarpPointID);
    // Shows another area instead of hers, and lets its works run, until it is cleared. The caller aims the camera.
    void ReqSubFloating(FloatingID subFloatingID);
    void ReqClearSubFloating();

    // --- Characters

    void _ReqSetControlTargetChara(scr_CharaBaseControl* chara);
    void _ReqSetControlTargetPartner(scr_CharaBaseControl* chara);
    void _ReqDeleteControlTargetChara();  // destroys it at once
    void _ReqDeleteControlTargetPartner();
    void _ReqSetJoinPartnerCatActive(bool b_Active);
    bool m_IsPartnerCat_Following() const;  // it has joined, and has nothing else to do
    void SetFootSEDefTargetPrmIdx(int idx);

    // --- Menus and the item bar

    // Locks buttons until it is undone; the bits stand in map/map_types.h.
    void SetMainMenuFunctionMask(int mask);
    void ReSetMainMenuFunctionMask() { SetMainMenuFunctionMask(0); }
    void SetStageMenuFunctionMask(int mask);
    void ReSetStageMenuFunctionMask() { SetStageMenuFunctionMask(0); }
    void ReqSetOnMapViewEvent(engine::Callback<void(MapViewEvent)> callback);  // of the next map view
    void ReqOpenFieldMap(engine::Callback<void(MapViewEvent)> onMapViewEvent, bool enableMenu);
    void ReqCloseFieldMap();
    void NotTouchItemList();  // nor the field, until TouchItemList
    void TouchItemList();
    void SetItemSelectorVisible(bool visible);
    Item::ItemCatalog::eItemID RequestItemSelector_GetCurItemID() const;  // NONE while the bar is busy

    // --- What is seen and heard. NONE stands for the world's own.

    void ReqHideFloatingName();
    void SetFloatingBGControl(kvatRsrc::RsrcTemplate::eID bgID);
    void SetFloatingScrnEffect(kvatRsrc::RsrcTemplate::eID effID, Game::Common::ScreenEffectManager::eTYPE type);
    virtual void PlayBGM();  // and the ambience

    // --- Saving and the end

    void _ReqActiveFloatingManualSave();
    void _SetMapClear();
    // Tells the hint book how far the player is. After the works have written the record.
    virtual void UpdateHintStep() {}

    std::vector<engine::Ref<scr_CharaBaseControl>> m_CharaBaseControls;  // all that the stage steps
    engine::Ref<scr_CharaBaseControl> m_ControlTargetCharaCtrl;          // the girl
    engine::Ref<scr_CharaBaseControl> m_ControlTargetPartnerCtrl;        // her cat
    bool m_IsPartnerCat_Join = false;
    engine::Ref<FldStgFloatingControl> m_NowActiveFloatingCtrl;
    engine::Ref<FldStgCameraViewControl> m_FldStgCamViewCtrl;
    engine::Owned<scr_SpeechBubbleManager> m_SpeechBubbleManager;
    FldStg::Common::FldStgTutrialCtrl m_TutrialCtrl;

protected:
    // --- What it is: for the constructor

    engine::Owned<FldStg::Common::FieldMap::FldStgFieldMapControl> m_FieldMapCtrl;
    kvatRsrc::RsrcTemplate::eID m_PrefBGID{-1};
    kvatRsrc::RsrcTemplate::eID m_ScrnEffPrefID{-1};
    Game::Common::ScreenEffectManager::eTYPE m_ScreenEffectType = Game::Common::ScreenEffectManager::eTYPE::NONE;
    kvatRsrc::RsrcWav::eID m_SoundBgmIntroID{-1};
    kvatRsrc::RsrcWav::eID m_SoundBgmLpID{-1};
    kvatRsrc::RsrcWav::eID m_SoundEnvID{-1};
    std::span<const Character::FootSE::CharaHmnFooSEparam> m_CharFootSEPrms;
    std::span<const CameraLimit> m_CameraLimits;         // areas that aren't listed have none
    std::span<const Zoom::ZoomContentParam> m_CloseUps;  // all of the world; each area names its own
    FldStgMapStartUpPrm m_StartUpPrm;

    // --- For _LocalLoadedAfterSetting

    void CreateGirl();                                 // in her costume, with SetUpPlayer
    void SetUpPlayer(scr_CharaHumanControl* human);    // the player steers this one, and the camera follows
    void SetUpPartner(scr_CharaBaseControl* partner);  // hidden until it joins

    // --- Its life, in this order. All are empty here.

    virtual void _LocalSettingBeforeResourceLoad() {}  // has the record; may choose another area to start in
    virtual void _LocalRegistCollectResources() {}     // what the whole world needs
    virtual void _LocalLoadedAfterSetting() {}         // makes the girl and her cat
    virtual void _FloatingStartUpSettingPreCall() {}   // each time, before an area starts

public:
    // ------------------------------------------------------------------------------------------------------------
    // For the stage itself, its areas and its touches. No world needs what follows.

    void ReqGetSaveData(eStageID stgID);
    void SettingBeforeResourceLoad();
    engine::Task<> _ReqResourceLoad();
    void _LoadedAfterSetting();
    void RegistOnEndStgCallBack(engine::Callback<void(eEndFldStgCode)> callback);
    void StartPlaying();
    void ReqStartTutrial();
    void _GameUpdate();
    void _AfterGameUpdate();
    // For a window that closes in the middle of the game.
    bool IsFreeToLeave() const;  // she is free in the field, or was when the map or the memo was opened
    bool IsAllStored() const;    // she has done nothing since she entered the area
    void _SetMapRetire();
    void CleanUp();

    virtual std::vector<bool> _LocalGetAdsBoxStates() const;      // which gift boxes are open, as the record says
    bool _ReqControlTargetGirlChangeCostume(eCostumeID costume);  // false when somebody else is played
    void CrossFadeBGM(kvatRsrc::RsrcWav::eID to);                 // from the world's music to an area's
    void EndAreaBGM(kvatRsrc::RsrcWav::eID own, kvatRsrc::RsrcWav::eID next);

    std::span<const Zoom::ZoomContentParam> CloseUps() const { return m_CloseUps; }
    SaveData::FldStgData& m_SaveData() const { return *m_Record; }
    FldStg::Common::MapStates& states() const { return *m_States; }
    FldStg::Common::StageZoom& zoom() const { return *m_Zoom; }
    FldStg::Common::FldStgFloatingNameCtrl& banner() const { return *m_FloatingNameCtrl; }
    FldStg::Common::FieldMap::FldStgFieldMapControl& fieldMap() const { return *m_FieldMapCtrl; }
    FldStgFloatingControl* ShownArea() const;  // the sub-area while there is one, else the girl's

    engine::Ref<FldStgVirtualPad> m_FldStgVirtualPad;
    engine::Owned<ActionIconManager> m_ActionIconManager;
    engine::Ref<Game::Common::InputCheckData> m_FieldTouchInputCheck;  // touches on the field
    engine::Owned<FldStgApproachTargetEffControl> m_EffCtrl;           // marks where a tap sends the girl

private:
    friend class FldStg::Common::MapStates;

    void CreateView();
    void TakeStageInterface();
    void CheckStartUpPrm();
    FldStgFloatingControl& StartArea() const;
    std::vector<FloatingID> CalcLoadFloatingOrder() const;
    void RegistStageResources();
    engine::Task<> StartNextFloatingsUpdate();
    void RestoreInventory();

    void UpdateAreas();
    void _ReqChangeActiveFloatingTarget(FloatingID floatingID, eAreaPointID _StartApIdx, bool isMapStartUp);
    void ActiveReleaseNowActiveFloating(kvatRsrc::RsrcWav::eID nextFloatingBGMID);
    void SetCameraLimit();
    void SaveCharaPlayingBaseInfo(bool isMapStartUp);
    void SaveCharaCostume();
    void CopyInventoryToRecord();
    void SaveRecord();
    void SaveAtEnd();
    void CountSteps();
    void DestroyView();

    void CreateGirl(eCostumeID costume);
    void SetControlTarget(engine::Ref<scr_CharaBaseControl>& target, scr_CharaBaseControl* chara, int layer);
    void DeleteControlTarget(engine::Ref<scr_CharaBaseControl>& target);
    void PlayWorldBGM(float fadetime);
    void OnEndPlayBGMIntro();

    const std::span<const FloatingLIST_I> m_FloatingList;
    std::vector<engine::Owned<FldStgFloatingControl>> m_FloatingControls;
    eStageID m_StageID{};
    engine::Owned<SaveData::FldStgData> m_Record;  // a copy: only the save points write it back
    eCostumeID _startCostume = eCostumeID::_01_Def;
    engine::Callback<void(eEndFldStgCode)> _onEndStgCallBack;
    bool m_IsCleanedUp = false;
    int m_FreeSteps = 0;    // that she has been free without a break
    int m_PlayedSteps = 0;  // that the player has had the field since she entered the area
    engine::Ref<Game::Common::InputCheckData> m_InputMovMask;

    engine::Owned<FldStg::Common::Memo::FldStgMemoControl> m_memoCtrl;
    engine::Owned<FldStg::Common::MapStates> m_States;
    engine::Owned<FldStg::Common::StageMenu> m_Menu;
    engine::Owned<FldStg::Common::StageZoom> m_Zoom;
    engine::Owned<FldStg::Common::StageBackdrop> m_Backdrop;
    engine::Owned<FldStg::Common::FldStgSubFloatingControl> m_SubFloatingCtrl;
    engine::Owned<FldStg::Common::FldStgFloatingNameCtrl> m_FloatingNameCtrl;
    engine::Owned<FldStg::Common::ProgressAnalytics> m_Analytics;
};

// None outside of a stage, and before the stage has them.
scr_CharaBaseControl* GirlOf(const FldStgMapControl* map_control);
const engine::Camera* CameraOf(const FldStgMapControl* map_control);
