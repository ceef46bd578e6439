#pragma once

#include <initializer_list>
#include <vector>

#include "catalogue/ids.h"
#include "engine/base/task.h"
#include "game/characters/chara_action_types.h"
#include "game/field/approach/fld_stg_action_object_bring.h"
#include "game/save/stages/stage_record.h"

class FldStgFloatingControl;
class FldStgMapControl;
class scr_CharaBaseControl;
class scr_CharaHumanControl;

// A work is one gimmick of an area: a door, a lever, somebody to talk to. Its area makes it, and calls the hooks below.
//
//     void Lever::InitializeSetting() {
//         _lever = AddActionObject(Object::scn_..._lever);
//         _status = Cellar().isLeverDown ? Status::Down : Status::Up;
//     }
//     void Lever::ControlUpdate() {
//         switch (_status) {
//             case Status::Up:     PullWhenTouched(); break;   // _ReqFieldCtrlEventStart(), then a timeline
//             case Status::Moving: WaitForTheGate();  break;   // notes it, then _ReqFieldCtrlEventFinsh()
//             case Status::Down:   break;
//         }
//     }
//
// What must last goes into the world's record (FldStg::ProgressOf); the stage saves that when the girl changes area
// or leaves.
class FldStgCtrlWork : public engine::Tracked {
public:
    explicit FldStgCtrlWork(FldStgFloatingControl* _ParentFloatingCtrl);
    ~FldStgCtrlWork() override;

    FldStgFloatingControl& area() const { return *m_ParentFloatingCtrl; }
    FldStgMapControl& map() const;
    scr_CharaHumanControl& girl() const;    // or whoever is played in her place
    scr_CharaBaseControl* partner() const;  // none in a world without a cat; it needn't have joined yet

    // Into what the area loads. For LoadAsync.
    void ReqAddLoadResource(engine::EnumKey id) const;
    void ReqAddLoadResource(std::initializer_list<engine::EnumKey> ids) const;

    // --- Things to touch

    // Makes T(this, object, more...) for an object of the area's scene, keeps it and updates it after ControlUpdate.
    template <class T = FldStgActionObject, class... More>
    T* AddActionObject(kvatRsrc::RsrcHieTemplate::eID id, More&&... more) {
        return AddActionObject<T>(&ObjectOf(id), std::forward<More>(more)...);
    }
    template <class T = FldStgActionObject, class... More>
    T* AddActionObject(engine::SceneObject* object, More&&... more) {
        engine::Owned<T> made = engine::Make<T>(this, object, std::forward<More>(more)...);
        T* added = made.get();
        m_OwnObjects.emplace_back(std::move(made));
        _ReqActionObjectAdd(added);
        return added;
    }
    // For one that somebody else keeps.
    void _ReqActionObjectAdd(FldStgActionObject* _ActObject);
    void _ReqActionObjectRemove(FldStgActionObject* _ActObject);
    const std::vector<engine::Ref<FldStgActionObject>>& m_ActionObjectList() const { return m_ActionObjects; }
    // An object of a loaded scene; throws when it isn't there.
    static engine::SceneObject& ObjectOf(kvatRsrc::RsrcHieTemplate::eID id);
    static void SetShown(kvatRsrc::RsrcHieTemplate::eID id, bool shown);  // NONE is passed over
    static void SetShownIfThere(kvatRsrc::RsrcHieTemplate::eID id, bool shown);  // for what only some scenes have

    // --- Events

    // Takes the field from the player. False while another event or the memo has it, and while the area is being
    // entered, unless that is what the event is for.
    bool _ReqFieldCtrlEventStart(bool b_IsStartUpReq = false);
    void _ReqFieldCtrlEventFinsh();

    // --- The girl and her cat. Nothing happens without them.

    void _ReqControlCharaAction(engine::EnumKey _ActionId, CharaActionEventHandler _ActionEventHandler);
    void _ReqControlCharaAction(engine::EnumKey _ActionId, bool b_SameCheck = false,
                                CharaActionEventHandler _ActionEventHandler = nullptr);
    void _ReqPartnerCatAction(engine::EnumKey _ActionId, CharaActionEventHandler _ActionEventHandler = nullptr);
    void Refuse();  // she shakes her head
    bool _IsControlCharaNowAction() const;
    // False when she can't do it now.
    bool _ReqControlCharaObjectPickUp(FldStgActionObjectBring* _ActObject, bool b_IsTargetHigh = false);
    bool _ReqControlCharaObjectHandOver(FldStgActionObjectPlace* _ActObject, bool b_IsHigh = false,
                                        eCatchLocationTYPE _CatchLocType = eCatchLocationTYPE::C);
    void _ReqFieldCtrlSetActive_CtrlChr(bool b_Value);
    void _ReqFieldCtrlSetActive_PtnrCat(bool b_Value);

    const engine::Ref<FldStgFloatingControl> m_ParentFloatingCtrl;

protected:
    // --- Its life, in this order

    virtual engine::Task<> LoadAsync() { return {}; }     // says what it needs; its scene isn't there yet
    virtual void InitializeSetting() {}                   // once, with the scene: finds its things, reads the record
    virtual void SetupUpdate() {}                         // behind the fade, each frame while m_IsLocalSetuping
    virtual void _LocalStartUpSetting() {}                // each time the girl enters, and after each map view
    virtual void ControlUpdate() {}                       // each frame, until she steps on a warp
    virtual void LocalActiveReleaseOnFldCamMapFixed() {}  // the map view opens
    virtual void _ReqActiveRelease() {}                   // she leaves, or the stage saves in between: write the record
    virtual void CleanUp() {}                             // the stage ends

    // For a base of many works, which has something to do around their ControlUpdate.
    virtual void UpdateWork() { ControlUpdate(); }

    // Set while a solved look is still being restored: the area isn't entered before it is cleared again.
    bool m_IsLocalSetuping = false;

    // A status with a step in it, in the work's own enums. A change counts at once, and begins with step 0.
    void _ReqChangeCtrlStatus(engine::EnumKey status, engine::EnumKey step = 0);
    void _ReqChangeCtrlParam(engine::EnumKey step) { m_iCtrlParam = step.value(); }
    template <class T = int>
    T GetCtrlStatus() const {
        return static_cast<T>(m_iCtrlStatusId);
    }
    template <class T = int>
    T GetCtrlPrm() const {
        return static_cast<T>(m_iCtrlParam);
    }

private:
    friend class FldStgFloatingControl;

    void SetupUpdateCall();
    void ControlUpdateCall();
    void ControlUpdateCall_AIconViewCtrl();
    void _ReqActiveRelease_AIconViewCtrl();
    bool CheckActionObjectTouchTrigger() const;
    void ForEachActionObject(void (FldStgActionObject::*call)());

    int m_iCtrlStatusId = 0;
    int m_iCtrlParam = 0;
    std::vector<engine::Ref<FldStgActionObject>> m_ActionObjects;  // in the order of adding
    std::vector<engine::Owned<FldStgActionObject>> m_OwnObjects;
};
