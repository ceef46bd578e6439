/*
 * Carries out the verbs from which gimmick scripts are made. Most waits are coroutines that test a
 * condition once per update: timelines, fades, popups and the item bar are polled, while actions
 * and arrivals of the girl come in through callbacks that set m_hasActed or m_hasArrived.
 * UpdateWork steps the script as long as there is one and otherwise calls ControlUpdate. The
 * Restore methods collect what has to reach its final state, and SetupUpdate ends the setup once
 * all of it is there.
 */
#include "game/works/base/gimmick.h"

#include <algorithm>

#include "engine/run/clock.h"
#include "engine/ui/graphic.h"
#include "game/characters/bubbles/scr_speech_bubble_manager.h"
#include "game/characters/scr_chara_cat_base_control.h"
#include "game/characters/scr_chara_human_control.h"
#include "game/field/area/common_second.h"
#include "game/field/fld_stg_map_control.h"
#include "game/field/timeline/fld_stg_playable_director.h"
#include "game/items/item_inventory_manager.h"
#include "game/popups/popup_window_manager.h"
#include "game/system/sound/sound_manager.h"
#include "game/works/base/anim_class.h"
#include "middle/resource/resource_manager.h"

namespace FldStg::Common {

using engine::SceneObject;
using engine::Task;
namespace Inventory = Item::ItemInventoryManager;
namespace Popups = Popup::PopupWindowManager;

// --- What was done before

void Gimmick::Restore(TimelineID timeline, TimelineID after) {
    if (timeline != kNoTimeline) {
        FldStgPlayableDirector::CreateOrderSkip(timeline, after);
        m_restored.push_back(timeline);
    }
    // Set even without a timeline: SetupUpdate then has nothing to wait for on its account, and
    // OnRestored is still called.
    m_IsLocalSetuping = true;
}

void Gimmick::Restore(TimelineSetup timeline) {
    // Overrides whatever the caller has set, as restoring never plays a timeline through.
    timeline.isLastFrame = true;
    FldStgPlayableDirector::Create(timeline);
    m_restored.push_back(timeline.eID);
    m_IsLocalSetuping = true;
}

void Gimmick::Restore(AnimClass* object, AnimID clip) {
    // The clip counts as not ended until its callback comes, and that is what IsRestoring waits
    // for.
    object->ShowEnd(clip);
    m_restoredObjects.emplace_back(object);
    m_IsLocalSetuping = true;
}

// True while one timeline is still being skipped or one object hasn't reached its end. With both
// lists empty it is false at once.
bool Gimmick::IsRestoring() const {
    return std::ranges::any_of(m_restored, [](TimelineID each) { return FldStgPlayableDirector::IsSkip(each); }) ||
           !std::ranges::all_of(m_restoredObjects, [](const auto& each) { return each->HasEnded(); });
}

void Gimmick::SetupUpdate() {
    if (!IsRestoring()) {
        // Cleared before OnRestored, so that a Restore called from there can set it again and
        // prolong the setup.
        m_IsLocalSetuping = false;
        OnRestored();
    }
}

// --- At once

void Gimmick::PlaySound(SoundID sound) {
    if (sound != kNoSound) {
        SoundManager::PlayListedSE(sound);
    }
}

void Gimmick::RefuseForBusyCat() {
    if (auto* knowing = dynamic_cast<Floating::FldStgFloatingCtrl_CommonSecond*>(&area())) {
        knowing->IyaIyaPlay();
    } else {
        Refuse();
    }
}

// On failure she has already refused, so the caller only has to stop.
bool Gimmick::UseItem(eItemID item, bool remove) {
    const bool is_used = Inventory::RequestItemUse(item, remove) == Inventory::eItemUseVerify::OK;
    if (!is_used) {
        Refuse();
    }
    return is_used;
}

void Gimmick::LetCatCry() {
    // No partner, or one that isn't a cat, gives null and no cry.
    if (const auto* cat = dynamic_cast<scr_CharaCatBaseControl*>(partner())) {
        cat->ReqCallCrySE();
    }
}

void Gimmick::LetWaysLeadClose(const FldStgActionObject& object) {
    if (auto* body =
            dynamic_cast<FieldObjectColliderPhysics*>(object.Collider(FldStgActionObject::eColliderTYPE::Physics))) {
        body->_SetNavMeshObstacleSize(0.5f);
    }
}

void Gimmick::ClearFadePanel(ObjectID panel) {
    const SceneObject* object = kvatMiddle::ResourceManager::GetLoadedResource(panel);
    if (auto* image = object != nullptr ? object->Get<engine::ui::Image>() : nullptr) {
        image->color = {0.0f, 0.0f, 0.0f, 0.0f};
    }
}

void Gimmick::LeaveFor(const Map::FloatingChange& change) {
    girl()._SetExternalMode(scr_CharaBaseControl::eExternalMODE::ETC);
    map().ReqChangeFloating(change);
}

TimelineSetup Gimmick::AreaMove(TimelineID timeline, eSTART_TYPE start) {
    return {.eID = timeline,
            .eType = start,
            .eTimeLineType = TimeLineType::FloatingMove,
            .b_isFldStgTargetQV_HoseiFitReset = true};
}

// --- How scripts run

Task<> Gimmick::ThenFinishEvent(Task<> script) {
    // The event ends only after the last step of the script, including all the tasks it awaits.
    co_await script;
    _ReqFieldCtrlEventFinsh();
}

void Gimmick::UpdateWork() {
    // In the update in which the script ends, ControlUpdate isn't called; its turn comes with the
    // next one.
    if (IsInScript()) {
        m_script.Step();
    } else {
        ControlUpdate();
    }
}

// --- What scripts wait for

Task<> Gimmick::Wait(float seconds) {
    // The time of a frame is taken off after the wait. With 0.05 seconds and frames of 0.02, it
    // goes 0.03, 0.01, -0.01 and ends after three updates. Zero or less doesn't wait at all.
    for (; seconds > 0.0f; seconds -= engine::clock::FrameTime()) {
        co_await NextUpdate();
    }
}

Task<> Gimmick::FadeOut(float seconds) {
    m_fade.SetFadeTime(seconds);
    m_fade.KickFadeOut(SystemFade::FadeScreenClient::eFadeColor::Black);
    // Ends with the screen held black; it takes a fade in to make it bright again.
    while (m_fade.GetFadeStatus() != SystemFade::eFadeStatus::FadeOutHOLD) {
        co_await NextUpdate();
    }
}

Task<> Gimmick::FadeIn() {
    KickFadeIn();
    // WaitForFadeIn returns at once for any status but FadeInRUN, so the fade gets one update to
    // start running.
    co_await NextUpdate();
    co_await WaitForFadeIn();
}

void Gimmick::KickFadeIn(float seconds) {
    m_fade.SetFadeTime(seconds);
    m_fade.KickFadeIn();
}

Task<> Gimmick::WaitForFadeIn() {
    while (m_fade.GetFadeStatus() == SystemFade::eFadeStatus::FadeInRUN) {
        co_await NextUpdate();
    }
}

Task<> Gimmick::WaitForEvent(bool b_IsStartUpReq) {
    // The question is also the request, and it is repeated in each update until it is granted.
    while (!_ReqFieldCtrlEventStart(b_IsStartUpReq)) {
        co_await NextUpdate();
    }
}

Task<> Gimmick::Play(TimelineID timeline) {
    return Play(TimelineSetup{.eID = timeline});
}

Task<> Gimmick::PlayInPlace(TimelineID timeline) {
    return Play(TimelineSetup{.eID = timeline, .eType = eSTART_TYPE::NOT_MOVE});
}

// The setup is taken by value, because the temporaries of the overloads above are gone while this
// still waits.
Task<> Gimmick::Play(TimelineSetup timeline) {
    if (timeline.eID != kNoTimeline) {
        FldStgPlayableDirector::Create(timeline);
        co_await WaitFor(timeline.eID);
    }
}

Task<> Gimmick::WaitFor(TimelineID timeline) {
    while (!FldStgPlayableDirector::IsPlayEnd(timeline)) {
        co_await NextUpdate();
    }
}

Task<> Gimmick::Play(AnimClass* object, AnimID clip) {
    object->Play(clip);
    // For NONE nothing is started, and HasEnded would still speak of an earlier clip, perhaps one
    // that loops.
    while (clip != kNoAnim && !object->HasEnded()) {
        co_await NextUpdate();
    }
}

Task<> Gimmick::Act(eHumanActionID action, eCharaActionEventCODE until) {
    return ActUntilNoted(action, engine::Bind(this, &Gimmick::OnAction, until));
}

Task<> Gimmick::ActUntilNoted(eHumanActionID action, CharaActionEventHandler handler) {
    // Cleared before the request, so an event that comes during it counts. There is one flag for
    // all actions, so only one can be awaited at a time.
    m_hasActed = false;
    _ReqControlCharaAction(action, handler);
    while (!m_hasActed) {
        co_await NextUpdate();
    }
}

void Gimmick::OnAction(eCharaActionEventCODE awaited, scr_CharaBaseControl*, eCharaActionEventCODE code) {
    // Later events with other codes don't take it back.
    m_hasActed = m_hasActed || code == awaited;
}

Task<> Gimmick::WalkTo(engine::Vector3 position, engine::Quaternion rotation) {
    // This is no coroutine: she sets out when WalkTo is called, not when its task is awaited.
    // NoteArrival clears the flag before the request is made.
    girl().ReqMoveCtrlModeObjApproachPoint(position, rotation, NoteArrival());
    return WaitForArrival();
}

engine::Callback<void(scr_CharaBaseControl*)> Gimmick::NoteArrival() {
    m_hasArrived = false;
    return engine::Bind(this, &Gimmick::OnArrival);
}

void Gimmick::OnArrival(scr_CharaBaseControl*) {
    m_hasArrived = true;
}

Task<> Gimmick::WaitForArrival() {
    while (!m_hasArrived) {
        co_await NextUpdate();
    }
}

Task<> Gimmick::Say(SceneObject* speaker, int bubble, float seconds) {
    scr_SpeechBubbleManager& bubbles = *map().m_SpeechBubbleManager;
    bubbles.ShowOwnBubble(speaker, bubble);
    // The wait follows this one bubble through its info, not whatever the speaker shows later.
    const engine::Ref<scr_SpeechBubbleManager::SpeechBubbleInfo> shown = bubbles.SetDeleteCount(speaker, seconds);
    while (bubbles.GetDeleteCount(shown.get()) > 0.0f) {
        co_await NextUpdate();
    }
}

Task<> Gimmick::ShowPopup(PopupKind kind, Popups::SetupDataPtr setup) {
    Popups::Show(kind, std::move(setup));
    // The result is first read one update after the popup was asked for, never in the same one.
    do {
        co_await NextUpdate();
    } while (Popups::GetResult(kind) != Popups::eRESULT::OK);
}

Task<> Gimmick::Announce(JoinBuddy::JoinBuddyType buddy) {
    using WorkStatus = JoinBuddy::FldStgCtrlWorkJoinBuddyControl::WorkStatus;
    // Throws std::bad_cast if the work isn't an IFldStgCtrlWorkJoinBuddy. The same pointer
    // identifies it in the request and in the question for its status.
    const auto* marked = &dynamic_cast<JoinBuddy::IFldStgCtrlWorkJoinBuddy&>(*this);
    area().ReqJoinBuddy(marked, buddy);
    while (area().ReqCheckCtrlWorkJoinBuddyWorkStatus(marked) != WorkStatus::NotWork) {
        co_await NextUpdate();
    }
}

Task<> Gimmick::TakeItem(eItemID item, SceneObject* object) {
    co_await RaiseItem(item, object);
    co_await WaitForItemBar();
    // Ends the pose that RaiseItem has left her in, so it has to come last.
    _ReqControlCharaAction(eHumanActionID::Free);
}

Task<> Gimmick::RaiseItem(eItemID item, SceneObject* object, eCharaActionEventCODE vanishes_at) {
    // The wait ends at ItemGetRaisePoint whatever vanishes_at is; that code only decides when the
    // object is hidden.
    co_await ActUntilNoted(eHumanActionID::GetItemAction,
                           engine::Bind(this, &Gimmick::OnTaking, engine::Ref<SceneObject>(object), vanishes_at));
    // Added only now, so the inventory doesn't have the item before she holds it up.
    Inventory::RequestItemAdd(item);
}

void Gimmick::OnTaking(engine::Ref<SceneObject> object, eCharaActionEventCODE vanishes_at,
                       scr_CharaBaseControl* character, eCharaActionEventCODE code) {
    // There may be no object, as TakeItem passes null by default.
    if (object && code == vanishes_at) {
        object->SetActive(false);
    }
    OnAction(eCharaActionEventCODE::ItemGetRaisePoint, character, code);
}

Task<> Gimmick::WaitForItemBar() {
    // One update passes before the first question, since the bar may not have begun its work right
    // after the item was added.
    do {
        co_await NextUpdate();
    } while (Inventory::CheckControlStatus() != Inventory::eControlStatus::NotWork);
}

Task<> Gimmick::TakePiece(eItemID item, SceneObject* object) {
    // The area may turn the request down, so it is repeated until accepted; only then is there an
    // end to wait for.
    while (!area()._ReqPieceGetAction(item, object)) {
        co_await NextUpdate();
    }
    while (!area()._IsCheckPieceGetActionEnd()) {
        co_await NextUpdate();
    }
}

}  // namespace FldStg::Common
