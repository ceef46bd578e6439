/*
 * Shares a few planes among videos that callers name only by id. Each request looks up the work
 * that holds the id, and preparing or playing may also take a free one; the work then does the
 * rest. One shared state keeps the works, the skip button and what a suspend has paused. The
 * button reports back through a callback that pauses, resumes or marks its video. Intialize has to
 * run before a button is shown, and there are no works until the resources asked for in
 * RegistReqLoadResources have loaded.
 */
#include "game/screens/movie/movie_manager.h"

#include <utility>
#include <vector>

#include "catalogue/rsrc_template.h"
#include "catalogue/rsrc_webm.h"
#include "engine/base/lists.h"
#include "engine/base/run_static.h"
#include "game/screens/movie/movie_achivement_catalog.h"
#include "game/system/analytics/analytics_base.h"
#include "game/system/objects/hierarchy_object_group.h"
#include "game/system/objects/hierarchy_object_manager.h"
#include "game/system/resources/resident_resource_manager.h"
#include "game/unlocks/achievement_manager.h"
#include "middle/resource/resource_manager.h"

namespace Movie::MovieManager {

namespace Resident = Resource::ResidentResouceManager;
using Analytics::AnalyticsBase::AnalyticsID;
using engine::Owned;
using engine::Ref;
using engine::Task;
using kvatRsrc::RsrcTemplate::eID::prf0101homplane;
using kvatRsrc::RsrcTemplate::eID::prf1000combtnskipfull;
using kvatRsrc::RsrcTemplate::eID::prf1000combtnskippup;
using SkipEvent = MovieSkipContoroller::SkipEvent;

namespace {

constexpr int WorkCnt = 3;

struct State {
    Ref<HierarchyObject::HierarchyObjectGroup> group;  // of the planes and the skip button
    std::vector<Owned<MoviePlayWork>> works;           // none before the planes are loaded
    MovieSkipContoroller skip;
    // What CallOnSuspend has paused. A video that wasn't playing at that moment isn't listed, so
    // CallOnResume doesn't start it.
    std::vector<Ref<MoviePlayWork>> suspended;
};

engine::RunStatic<State> s_state;

// Pairs a video with the event sent when it is skipped. Skip sends nothing for a video without a
// row.
struct SkippedMovie {
    VideoID movie;
    AnalyticsID event;
};
constexpr SkippedMovie kSkippedMovies[] = {
    {VideoID::vid101303tut01, AnalyticsID::skipmovie_bef_st0},
    {VideoID::vid101303tut02, AnalyticsID::skipmovie_aft_st0},
    {VideoID::vid101302wldwAalbum, AnalyticsID::skipmovie_bef_st2},
    {VideoID::vid101303stgwBevening, AnalyticsID::skipmovie_aft_st2},
    {VideoID::vid101302wldgAcamera, AnalyticsID::skipmovie_bef_st4},
    {VideoID::vid101302wldmAphone, AnalyticsID::skipmovie_bef_st5_1},
    {VideoID::vid101303stginmgo, AnalyticsID::skipmovie_bef_st5_2},
};

MoviePlayWork* WorkOf(VideoID id) {
    for (const Owned<MoviePlayWork>& work : s_state->works) {
        // Free works hold kNoVideo, so without IsUse a lookup of that id would return one of them.
        if (work->IsUse() && work->MovID() == id) {
            return work.get();
        }
    }
    return nullptr;
}

MoviePlayWork* FreeWork() {
    for (const Owned<MoviePlayWork>& work : s_state->works) {
        if (!work->IsUse()) {
            return work.get();
        }
    }
    return nullptr;
}

// The work that already holds the video comes first, so playing a prepared video goes on in the
// same place instead of taking a second one.
MoviePlayWork* WorkOrFreeOne(VideoID id) {
    MoviePlayWork* work = WorkOf(id);
    return work != nullptr ? work : FreeWork();
}

// A story video that the player hasn't seen to its end.
bool IsStillLocked(VideoID id) {
    // Videos outside the catalogue count as not locked: their button asks for no confirmation, and
    // skipping them sends no event.
    return MovieAchivementCatalog::Find(id) && !Achievement::AchievementManager::IsUnlocked(id);
}

// Only marks the work. The video plays on or stays paused until its owner sees IsReqSkip and stops
// it.
void Skip(VideoID id) {
    if (MoviePlayWork* work = WorkOf(id)) {
        work->ReqSkip();
    }
    const auto* skipped = engine::FindIn(kSkippedMovies, id, &SkippedMovie::movie);
    // Skipping vid101303tut01 sends skipmovie_bef_st0 while that video is locked, and nothing once
    // it is unlocked.
    if (skipped != nullptr && IsStillLocked(id)) {
        Analytics::AnalyticsBase::AnalyticsEvent(skipped->event);
    }
    RemoveSkipButton();
}

void CallOnSkipEventCallBack(SkipEvent ev) {
    // Taken before the event is handled, because Skip ends by removing the button, and that resets
    // the controller's target to kNoVideo.
    const VideoID target = s_state->skip.Target();
    switch (ev) {
        case SkipEvent::PopupDraw:
            ReqPause(target);
            break;
        case SkipEvent::PopupCancel:
            ReqResume(target);
            break;
        case SkipEvent::PopupExec:
            Skip(target);
            break;
    }
}

void OnEndResourceLoaded() {
    s_state->group = HierarchyObject::HierarchyObjectManager::CreateGroup("MovieManager", Page::PageID::None);
    for (int i = 0; i < WorkCnt; ++i) {
        // A plane that can't be created is left out, which leaves fewer places but no work without
        // a plane.
        if (engine::SceneObject* plane = s_state->group->CreateSceneObject(prf0101homplane)) {
            s_state->works.push_back(engine::Make<MoviePlayWork>(plane));
        }
    }
}

}  // namespace

void Intialize() {
    // The controller calls this without checking that it is set.
    s_state->skip._onEventCallBack = &CallOnSkipEventCallBack;
}

void RegistReqLoadResources() {
    kvatMiddle::ResourceManager::RegistCollectResource(
        std::vector{prf0101homplane, prf1000combtnskipfull, prf1000combtnskippup}, Resident::Tag::OP);
    // Uses the same tag as the request above, so the planes are made only after their template has
    // loaded.
    Resident::AddLoadEndCallback(Resident::Tag::OP, &OnEndResourceLoaded);
}

void GameUpdate() {
    s_state->skip.GameUpdate();
}

void CallOnSuspend() {
    for (const Owned<MoviePlayWork>& work : s_state->works) {
        if (work->IsNowPlaying()) {
            s_state->suspended.emplace_back(work.get());
            work->ReqPause();
        }
    }
}

void CallOnResume() {
    // The list is emptied before the loop, so a second resume finds nothing to do. A video may
    // have been stopped in the meantime, hence the check of IsUse.
    for (const Ref<MoviePlayWork>& work : std::exchange(s_state->suspended, {})) {
        if (work && work->IsUse()) {
            work->ReqResume();
        }
    }
}

void ReqPrepare(VideoID movID, CBEvent cbEvent) {
    ReqPrepare(movID, kNoSound, std::move(cbEvent));
}

void ReqPrepare(VideoID movID, SoundID sndID, CBEvent cbEvent) {
    if (MoviePlayWork* work = WorkOrFreeOne(movID)) {
        work->ReqPrepare(movID, sndID, std::move(cbEvent));
    }
}

int GetPreparedStatus(VideoID id) {
    const MoviePlayWork* work = WorkOf(id);
    return work == nullptr ? -1 : work->IsPrepared() ? 1 : 0;
}

Task<> ReqPlay(MovieIDs ids, CBEvent cbEvent, LoopType loopType, bool needSkipBtn, int layer, float posz) {
    return ReqPlay(ids._MovID, ids._WavID, std::move(cbEvent), loopType, needSkipBtn, layer, posz);
}

Task<> ReqPlay(VideoID movID, CBEvent cbEvent, LoopType loopType, bool needSkipBtn, int layer, float posz) {
    return ReqPlay(movID, kNoSound, std::move(cbEvent), loopType, needSkipBtn, layer, posz);
}

Task<> ReqPlay(VideoID movID, SoundID sndID, CBEvent cbEvent, LoopType loopType, bool needSkipBtn, int layer,
               float posz) {
    MoviePlayWork* work = WorkOrFreeOne(movID);
    return work != nullptr ? work->ReqPlay(movID, sndID, std::move(cbEvent), loopType, needSkipBtn, layer, posz)
                           : Task<>();
}

bool IsPlayStart(VideoID id) {
    const MoviePlayWork* work = WorkOf(id);
    return work != nullptr && work->IsPlayStart();
}

void ReqPause(VideoID id) {
    if (MoviePlayWork* work = WorkOf(id)) {
        work->ReqPause();
    }
}

void ReqResume(VideoID id) {
    if (MoviePlayWork* work = WorkOf(id)) {
        work->ReqResume();
    }
}

void ReqSkipToEnd(VideoID id) {
    if (MoviePlayWork* work = WorkOf(id)) {
        work->ReqSkipToEnd();
    }
}

void ReqStop(VideoID id) {
    if (MoviePlayWork* work = WorkOf(id)) {
        work->ReqStop();
    }
}

void ReqSkipButton(VideoID id, SkipBtnType btnType) {
    if (const MoviePlayWork* work = WorkOf(id)) {
        // The last argument decides whether a tap opens the confirmation: a locked story video
        // asks first, others are skipped at once. SetLayer has to follow, because it works on the
        // object that ReqDraw creates.
        s_state->skip.ReqDraw(*s_state->group, id, btnType, IsStillLocked(id));
        s_state->skip.SetLayer(work->PlaneLayer());  // in a stage only the video's camera would see it
    }
}

void RemoveSkipButton() {
    s_state->skip.Remove();
}

bool HasSkipButton(VideoID id) {
    // Without a button the target is kNoVideo too, so the first check keeps a free place from
    // seeming to own one.
    return id != kNoVideo && s_state->skip.Target() == id;
}

// Stays true until ReqStop, which clears the mark and frees the work. Ask before stopping the
// video.
bool IsReqSkip(VideoID id) {
    const MoviePlayWork* work = WorkOf(id);
    return work != nullptr && work->IsReqSkip();
}

}  // namespace Movie::MovieManager
