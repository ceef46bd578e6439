#pragma once

#include <vector>

#include "engine/base/stepped_task.h"
#include "engine/scene/scene_object.h"
#include "enums/ids.h"
#include "game/field/area/join_buddy.h"
#include "game/field/fld_stg_ctrl_work.h"
#include "game/field/map/map_types.h"
#include "game/field/timeline/timeline_types.h"
#include "game/popups/popup_types.h"
#include "game/system/fades/fade_screen_client.h"
#include "game/works/base/milestone.h"

namespace FldStg::Common {

class AnimClass;

using ObjectID = kvatRsrc::RsrcHieTemplate::eID;
using TimelineID = kvatRsrc::RsrcHieTimeline::eID;
using AnimID = kvatRsrc::RsrcAnim::eID;
using SoundID = kvatRsrc::RsrcWav::eID;
using Item::ItemCatalog::eItemID;
using PopupKind = Popup::PopupWindowManager::eKIND;
using eApproachCtrlMODE = FldStgActionObject::eApproachCtrlMODE;
using eMovePointTYPE = FldStgActionObject::eMovePointTYPE;

inline constexpr ObjectID kNoObject{-1};
inline constexpr AnimID kNoAnim{-1};
inline constexpr SoundID kNoSound{-1};

// A work with the verbs that gimmicks have in common. What happens one after the other can be written so, as a script:
//
//     void Raft::InitializeSetting() {
//         _bell = AddActionObject(kBell);
//         if (Home().isRaftGone) Restore(kRaftLeaves);
//     }
//     void Raft::ControlUpdate() {
//         if (_bell->_IsActionIconApproachCheck()) RunEvent(&Raft::Sail);
//     }
//     Task<> Raft::Sail() {
//         co_await TakeItem(eItemID::Wbl_BELL, &ObjectOf(kBell));
//         co_await PlayInPlace(kRaftLeaves);
//         Home().isRaftGone = true;
//     }
//
// While a script waits, it is stepped instead of ControlUpdate. It waits only for the tasks of this class.
class Gimmick : public FldStgCtrlWork {
public:
    using FldStgCtrlWork::FldStgCtrlWork;

protected:
    template <class T = void>
    using Task = engine::Task<T>;

    // --- What was done before, for InitializeSetting

    // Shows the timeline's last frame, after that of `after`. The area is entered only when all are there.
    void Restore(TimelineID timeline, TimelineID after = kNoTimeline);
    void Restore(TimelineSetup timeline);          // puts girl and cat where it leaves them, if they are attached
    void Restore(AnimClass* object, AnimID clip);  // of an object that is shown
    bool IsRestoring() const;
    virtual void OnRestored() {}
    void SetupUpdate() override;

    // --- At once. NONE is passed over.

    static void PlaySound(SoundID sound);
    void RefuseForBusyCat();                          // she shakes her head and says why, in an area that knows
    bool UseItem(eItemID item, bool remove = false);  // if it is the chosen one; else she refuses
    void LetCatCry();
    static void LetWaysLeadClose(const FldStgActionObject& object);  // its obstacle is half its size
    static void ClearFadePanel(ObjectID panel);                      // a timeline that ends in the dark leaves it so
    void LeaveFor(const Map::FloatingChange& change);                // she stays as a timeline has left her
    // For a timeline that leads out of an area or into one: the banner stays, and the view jumps to her.
    static TimelineSetup AreaMove(TimelineID timeline, eSTART_TYPE start = eSTART_TYPE::NORMAL);

    // --- Scripts

    void Run(Task<> script) { m_script.Run(std::move(script)); }
    // The same inside a field event, which is asked for and not waited for.
    template <class Self, class... Args>
    void RunEvent(Task<> (Self::*script)(Args...), std::type_identity_t<Args>... args) {
        _ReqFieldCtrlEventStart();
        Run(ThenFinishEvent((static_cast<Self*>(this)->*script)(args...)));
    }
    bool IsInScript() const { return m_script.IsWaiting(); }

    Task<> NextUpdate() { return m_script.NextStep(); }  // while (!IsThere()) co_await NextUpdate();
    Task<> Wait(float seconds);
    Task<> WaitForEvent(bool b_IsStartUpReq = false);  // until this work has the field

    // The whole screen; 0 seconds are the usual time. A change of area fades in by itself.
    Task<> FadeOut(float seconds = 0.0f);
    Task<> FadeIn();  // until it is bright
    void KickFadeIn(float seconds = 0.0f);
    Task<> WaitForFadeIn();

    Task<> Play(TimelineID timeline);         // girl, cat and camera first go to their places
    Task<> PlayInPlace(TimelineID timeline);  // at once
    Task<> Play(TimelineSetup timeline);
    Task<> WaitFor(TimelineID timeline);
    Task<> Play(AnimClass* object, AnimID clip);

    Task<> Act(eHumanActionID action, eCharaActionEventCODE until = eCharaActionEventCODE::ActionEnd);
    Task<> WalkTo(engine::Vector3 position, engine::Quaternion rotation);            // then she is as free as before
    Task<> Say(engine::SceneObject* speaker, int bubble = 0, float seconds = 2.0f);  // one of the speaker's own
    Task<> ShowPopup(PopupKind kind, Popup::PopupWindowManager::SetupDataPtr setup = nullptr);  // until its OK
    Task<> Announce(JoinBuddy::JoinBuddyType buddy);  // of a work that also is an IFldStgCtrlWorkJoinBuddy

    // She reaches for it, the object vanishes, and the item flies into her bar.
    Task<> TakeItem(eItemID item, engine::SceneObject* object = nullptr);
    // The first half: she keeps her pose. Some objects vanish as soon as she touches them, at ItemGetPickUpPoint.
    Task<> RaiseItem(eItemID item, engine::SceneObject* object,
                     eCharaActionEventCODE vanishes_at = eCharaActionEventCODE::ItemGetRaisePoint);
    Task<> WaitForItemBar();
    Task<> TakePiece(eItemID item, engine::SceneObject* object = nullptr);  // she holds it over her head

    // For an approach of the girl that WalkTo can't ask for: hand her NoteArrival(), then wait.
    engine::Callback<void(scr_CharaBaseControl*)> NoteArrival();
    Task<> WaitForArrival();

    void CleanUp() override { m_script.Abandon(); }

private:
    void UpdateWork() final;
    Task<> ThenFinishEvent(Task<> script);
    Task<> ActUntilNoted(eHumanActionID action, CharaActionEventHandler handler);
    void OnAction(eCharaActionEventCODE awaited, scr_CharaBaseControl* character, eCharaActionEventCODE code);
    void OnTaking(engine::Ref<engine::SceneObject> object, eCharaActionEventCODE vanishes_at,
                  scr_CharaBaseControl* character, eCharaActionEventCODE code);
    void OnArrival(scr_CharaBaseControl* character);

    SystemFade::FadeScreenClient m_fade;
    std::vector<TimelineID> m_restored;
    std::vector<engine::Ref<AnimClass>> m_restoredObjects;
    engine::SteppedTask m_script;
    bool m_hasActed = false;
    bool m_hasArrived = false;
};

}  // namespace FldStg::Common
