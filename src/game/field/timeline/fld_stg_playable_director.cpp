#include "game/field/timeline/fld_stg_playable_director.h"

#include <algorithm>
#include <utility>

#include "engine/base/log.h"
#include "engine/base/run_static.h"
#include "game/field/fld_stg_map_control.h"
#include "game/field/timeline/fld_stg_pd_data.h"
#include "middle/resource/resource_manager.h"

using engine::SceneObject;
using FldStg::eTimelineSTEP;
using FldStg::kNoTimeline;
using FldStg::Common::FldStgPDData;
using FldStg::Common::TimelineCast;
using eCamCtrlMODE = FldStgCameraViewControl::eCamCtrlMODE;

namespace {

using Records = std::vector<engine::Owned<FldStgPDData>>;

engine::RunStatic<engine::Ref<FldStgPlayableDirector>> s_instance;

FldStgPlayableDirector& Instance() {
    return **s_instance;
}

template <class Matches>
FldStgPDData* FirstOf(const Records& records, Matches matches) {
    const auto found = std::ranges::find_if(records, [&](const auto& record) { return matches(*record); });
    return found != records.end() ? found->get() : nullptr;
}

FldStgPDData* Find(const Records& records, FldStgPlayableDirector::TimelineID id) {
    return FirstOf(records, [id](const FldStgPDData& record) { return record.m_eTimelineID() == id; });
}

engine::TimelinePlayer* PlayerOf(const FldStg::TimelineSetup& setup) {
    const SceneObject* object =
        setup.timelineObj ? setup.timelineObj.get() : kvatMiddle::ResourceManager::GetLoadedResource(setup.eID);
    return object != nullptr ? object->Get<engine::TimelinePlayer>() : nullptr;
}

}  // namespace

FldStgPlayableDirector::FldStgPlayableDirector() {
    *s_instance = this;
    StageMarkerService::Set(this);
}

FldStgPlayableDirector::~FldStgPlayableDirector() = default;

void FldStgPlayableDirector::SetMapControl(FldStgMapControl* mapCtrl) {
    Instance().m_MapCtrl = mapCtrl;
}

void FldStgPlayableDirector::SetReplaceCharaObj(scr_CharaBaseControl* chara, scr_CharaBaseControl* cat) {
    Instance().m_CharaObj = chara;
    Instance().m_CatObj = cat;
}

// --- Starting

kvatPlayableDirector* FldStgPlayableDirector::Create(const SetupData& setupData) {
    return Instance()._Create(setupData);
}

kvatPlayableDirector* FldStgPlayableDirector::Create(SceneObject* timelineObj) {
    return Create({.timelineObj = timelineObj, .eType = eSTART_TYPE::NOT_MOVE, .isEndAdjustCamera = false});
}

void FldStgPlayableDirector::CreateOrderSkip(TimelineID eID, TimelineID ePrevID) {
    Create({.eID = eID, .isLastFrame = true, .isAttachChara = false, .isAttachCat = false, .ePrevID = ePrevID});
}

kvatPlayableDirector* FldStgPlayableDirector::_Create(const SetupData& setup) {
    if (setup.eTimeLineType == TimeLineType::Event && !setup.isLastFrame) {
        m_MapCtrl->ReqHideFloatingName();
    }
    const std::string name = engine::EnumKey(setup.eID).ToString();
    engine::log::Write("タイムライン再生：" + name);
    engine::TimelinePlayer* player = PlayerOf(setup);
    if (player == nullptr) {
        return nullptr;
    }
    TimelineCast cast(*player, {.girl = setup.isAttachChara ? m_CharaObj.get() : nullptr,
                                .cat = setup.isAttachCat ? m_CatObj.get() : nullptr});
    if (FirstOf(m_PdList,
                [&](Record& other) { return !other.HasTimelineEnded() && other.Cast().SharesLeadWith(cast); })) {
        engine::log::Write("他のタイムラインでバインドされているキャラをバインドしたので再生不可:" + name);
        return nullptr;
    }
    kvatPlayableDirector* entry = kvatPlayableDirectorManager::Create(player, false, true, setup.onEvent);
    if (entry == nullptr) {
        return nullptr;
    }
    cast.Bind();
    Records& list = setup.isLastFrame ? m_PdSkipList : m_PdList;
    Record& record =
        *list.emplace_back(engine::Make<Record>(*entry, setup, std::move(cast), m_MapCtrl->m_FldStgCamViewCtrl.get()));

    if (setup.isLastFrame) {
        // One with a predecessor waits for the next pass, when all that the set-up asks for is listed.
        if (setup.ePrevID == kNoTimeline) {
            record.SetSkip();
        }
        return entry;
    }
    m_eTargetTimeLineId = setup.eID;
    m_TargetTimeLineObject = setup.timelineObj;
    KeepMoveModes(record);
    KeepCameraMode(record, setup.isEndAdjustCamera);
    record.Start(m_CharaObj.get(), m_CatObj.get());
    m_eStep = eSTEP::START_WAIT;
    return entry;
}

// After a timeline that has ended but not let go of them yet, they go back to what they did before that one.
void FldStgPlayableDirector::KeepMoveModes(Record& record) const {
    const auto ended_with = [this](bool (TimelineCast::*holds)() const) {
        return FirstOf(m_PdList,
                       [holds](Record& other) { return other.HasTimelineEnded() && (other.Cast().*holds)(); });
    };
    if (record.Cast().HoldsGirl()) {
        const Record* before = ended_with(&TimelineCast::HoldsGirl);
        record.m_KeepMoveCtrlModeChara = before ? before->m_KeepMoveCtrlModeChara : m_CharaObj->ModeAfterApproach();
    }
    if (record.Cast().HoldsCat()) {
        const Record* before = ended_with(&TimelineCast::HoldsCat);
        record.m_KeepMoveCtrlModeCat = before ? before->m_KeepMoveCtrlModeCat : m_CatObj->ModeAfterApproach();
    }
}

void FldStgPlayableDirector::KeepCameraMode(Record& record, bool isEndAdjustCamera) {
    const eCamCtrlMODE mode = m_MapCtrl->m_FldStgCamViewCtrl->m_CamCtrlMode;
    if (mode != eCamCtrlMODE::PD_TimeLine) {
        record.m_KeepCamCtrlMode = mode;
        if (!isEndAdjustCamera) {
            m_KeepCamCtrlMode = mode;
        }
    } else if (isEndAdjustCamera) {
        record.m_KeepCamCtrlMode = m_KeepCamCtrlMode;
    }
}

// --- Asking and steering

bool FldStgPlayableDirector::IsPlayEnd(TimelineID eID) {
    return Find(Instance().m_PdList, eID) == nullptr;
}

bool FldStgPlayableDirector::IsPlayEnd(const SceneObject* obj) {
    const FldStgPlayableDirector& self = Instance();
    return self.m_TargetTimeLineObject != obj || self.m_eStep == eSTEP::NONE || self.m_eStep == eSTEP::END;
}

bool FldStgPlayableDirector::IsSkip(TimelineID eID) {
    return Find(Instance().m_PdSkipList, eID) != nullptr;
}

bool FldStgPlayableDirector::IsAllPlayEnd() {
    const FldStgPlayableDirector& self = Instance();
    return (self.m_eStep == eSTEP::NONE || self.m_eStep == eSTEP::END) && self.m_PdSkipList.empty();
}

eTimelineSTEP FldStgPlayableDirector::ReqCheckStep(TimelineID eID) {
    const Record* record = Find(Instance().m_PdList, eID);
    return record != nullptr ? record->Step() : eTimelineSTEP::NONE;
}

bool FldStgPlayableDirector::IsTLKickWait(TimelineID eID) {
    return eID == Instance().m_eTargetTimeLineId && ReqCheckStep(eID) == eTimelineSTEP::TIMELINE_KICK_WAIT;
}

void FldStgPlayableDirector::TLKickWaitToGo(TimelineID eID) {
    if (IsTLKickWait(eID)) {
        Find(Instance().m_PdList, eID)->TLKickWaitToGo();
    }
}

void FldStgPlayableDirector::ReqStop(TimelineID eID, bool isEndAdjustCamera) {
    if (Record* record = Find(Instance().m_PdList, eID)) {
        record->Stop(isEndAdjustCamera);
        if (!isEndAdjustCamera) {
            Instance().m_KeepCamCtrlMode = record->m_KeepCamCtrlMode;
        }
    }
}

// --- Markers

void FldStgPlayableDirector::ReceiveTouchControlMarker(TouchControl::TouchControlDefine::eTYPE type) {
    if (type == TouchControl::TouchControlDefine::eTYPE::MASK_START) {
        m_MapCtrl->NotTouchItemList();
    } else {
        m_MapCtrl->TouchItemList();
    }
}

void FldStgPlayableDirector::ReceiveColMarker(const EventControl::CheckColliderMarker& marker) {
    for (const auto& record : m_PdList) {
        for (const TimelineCast::eTYPE who : marker.typeList) {
            record->Cast().SetFloorFit(who, marker.isEnable);
        }
    }
}

void FldStgPlayableDirector::ReceiveKeepLastMotionMarker(const EventControl::KeepLastMotionMarker& marker) {
    for (const Records* list : {&m_PdSkipList, &m_PdList}) {
        for (const auto& record : *list) {
            for (const TimelineCast::eTYPE who : marker.typeList) {
                record->Cast().SetKeepsLastMotion(who, marker.isEnable);
            }
        }
    }
}

bool FldStgPlayableDirector::IsSkip(const engine::TimelineAsset& playableAsset) {
    return FirstOf(m_PdSkipList, [&](const Record& record) { return record.Plays(playableAsset); }) != nullptr;
}

// --- The frame

void FldStgPlayableDirector::_GameUpdate() {
    switch (m_eStep) {
        case eSTEP::START_WAIT:
            WaitForStartPoses();
            break;
        case eSTEP::TIMELINE_WAIT:
            WaitForTimelines();
            break;
        case eSTEP::END:
            m_MapCtrl->TouchItemList();
            m_eStep = eSTEP::NONE;
            break;
        case eSTEP::NONE:
            break;
    }
    UpdateSkips();
}

void FldStgPlayableDirector::WaitForStartPoses() {
    for (std::size_t i = m_PdList.size(); i-- > 0;) {
        m_PdList[i]->Update();
    }
    if (FirstOf(m_PdList, [](const Record& record) { return record.Step() == eTimelineSTEP::MOVE_START_POS; })) {
        return;
    }
    m_eStep = eSTEP::TIMELINE_WAIT;
    for (const auto& record : m_PdList) {
        record->Cast().SetTimeLineTarget(true);
    }
}

void FldStgPlayableDirector::WaitForTimelines() {
    for (std::size_t i = m_PdList.size(); i-- > 0;) {
        Record& record = *m_PdList[i];
        record.Update();
        if (record.Step() == eTimelineSTEP::END) {
            TimeLineCtrlFinish(record);
            m_PdList.erase(m_PdList.begin() + static_cast<std::ptrdiff_t>(i));
        } else {
            record.FollowClips();
        }
    }
    if (m_PdList.empty()) {
        m_eStep = eSTEP::END;
    }
}

void FldStgPlayableDirector::TimeLineCtrlFinish(Record& record) const {
    record.Cast().SetTimeLineTarget(false);
    if (record.Cast().HoldsGirl() && m_CharaObj) {
        m_CharaObj->SetMoveCtrlMode(record.m_KeepMoveCtrlModeChara);
    }
    if (record.Cast().HoldsCat() && m_CatObj) {
        m_CatObj->SetMoveCtrlMode(record.m_KeepMoveCtrlModeCat);
    }
}

void FldStgPlayableDirector::UpdateSkips() {
    for (std::size_t i = m_PdSkipList.size(); i-- > 0;) {
        Record& record = *m_PdSkipList[i];
        const TimelineID before = record.m_ePrevTimelineID();
        if (!record.HasTimelineEnded()) {
            if (before != kNoTimeline && !IsSkip(before)) {
                record.SetSkip();
            }
        } else if (record.SettleAfterSkip()) {
            m_PdSkipList.erase(m_PdSkipList.begin() + static_cast<std::ptrdiff_t>(i));
        }
    }
}

void FldStgPlayableDirector::_AfterGameUpdate() {
    for (std::size_t i = m_PdList.size(); i-- > 0;) {
        m_PdList[i]->AfterUpdate();
    }
}

void FldStgPlayableDirector::GameLateUpdate() {
    for (const Records* list : {&m_PdList, &m_PdSkipList}) {
        for (const auto& record : *list) {
            record->GameLateUpdate();
        }
    }
}
