#include "game/screens/movie/timeline_movie.h"

#include "game/system/objects/hierarchy_object_group.h"
#include "game/system/sound/sound_manager.h"

namespace Movie {

using SkipEvent = MovieSkipContoroller::SkipEvent;

void TimelineMovie::Play(HierarchyObject::HierarchyObjectGroup& group, kvatRsrc::RsrcTemplate::eID movie,
                         const MovieIDs& ids, bool isNeedSkipBtn) {
    Stop(0.0f);
    group_ = &group;
    object_ = group.CreateSceneObject(movie);
    auto* player = object_ ? object_->GetInTree<engine::TimelinePlayer>() : nullptr;
    director_ = player != nullptr ? kvatPlayableDirectorManager::Create(player, true, false, nullptr) : nullptr;
    is_over_ = !director_;
    if (is_over_) {
        return;
    }
    director_->m_PlayEndEventHandler = engine::Bind(this, &TimelineMovie::OnEnd);
    SoundManager::PlayMovieBGM(ids._WavID);
    if (isNeedSkipBtn) {
        skip_button_._onEventCallBack = engine::Bind(this, &TimelineMovie::OnSkipButton);
        skip_button_.ReqDraw(group, ids._MovID, SkipBtnType::Full, true);
    }
}

void TimelineMovie::GameUpdate() {
    if (!is_over_) {
        skip_button_.GameUpdate();
    }
}

void TimelineMovie::OnSkipButton(SkipEvent ev) {
    switch (ev) {
        case SkipEvent::PopupDraw:
            director_->Pause(true);
            SoundManager::PauseMovieBGM();
            break;
        case SkipEvent::PopupCancel:
            director_->Pause(false);
            SoundManager::ResumeMovieBGM();
            break;
        case SkipEvent::PopupExec:
            is_over_ = true;
            break;
    }
}

void TimelineMovie::Stop(float music_fade_time) {
    if (director_) {
        director_->Stop();
        director_ = nullptr;
        SoundManager::StopMovieBGM(music_fade_time);
    }
    if (object_ && group_) {
        group_->DestroySceneObject(object_.get());
    }
    object_ = nullptr;
    skip_button_.Remove();
}

}  // namespace Movie
