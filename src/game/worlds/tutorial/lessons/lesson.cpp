#include "game/worlds/tutorial/lessons/lesson.h"

#include "game/characters/scr_chara_human_control.h"
#include "game/field/fld_stg_map_control.h"
#include "game/system/cameras/fld_stg_camera_view_control.h"

namespace FldStg::Tutrial {

using engine::Task;

namespace {

constexpr float kLeastMove = 1e-5f;

}  // namespace

Task<> Lesson::LoadAsync() {
    for (const Guide& guide : m_guides) {
        area().ReqAddLoadResource(guide.Resources());
    }
    return {};
}

void Lesson::ControlUpdate() {
    if (!std::exchange(m_hasBegun, true) && !IsLearnt()) {
        Run(Teach());
    }
}

void Lesson::Reach(Step step) const {
    map().m_TutrialCtrl.ReqStartStep(step);
}

Task<> Lesson::Until(Milestone condition) {
    while (!condition.IsReached()) {
        co_await NextUpdate();
    }
}

Task<> Lesson::LeadTo(ObjectID spot) {
    const engine::Transform& place = ObjectOf(spot).transform();
    girl().ReqMoveCtrlModeObjApproachPoint(place.Position(), place.Rotation(), NoteArrival(),
                                           scr_CharaBaseControl::eMoveCtrlMode::UserFreeRun);
    return WaitForArrival();
}

Task<> Lesson::HaveFloorTapped(Guide guide, ObjectID spot) {
    co_await PointAt(guide, engine::Bind(map().m_FldStgCamViewCtrl.get(), &FldStgCameraViewControl::On2DLayer,
                                         ObjectOf(spot).transform().Position()));
    const engine::Vector3 start = girl().GetPosition();
    while ((girl().GetPosition() - start).Flat().Length() < kLeastMove) {
        co_await NextUpdate();
    }
    EndGuide();
}

Task<> Lesson::HaveIconTapped(Guide guide, FldStgActionObject* thing) {
    co_await PointAtIcon(guide, thing);
    co_await Until(thing->m_IsTouchActionIconTrigger);
    EndGuide();
}

Task<> Lesson::PointAt(Guide guide, Curtain::Aim aim) {
    LockMenus();
    m_curtain.emplace(guide, std::move(aim));
    while (!m_curtain->IsUp()) {
        co_await NextUpdate();
    }
    _ReqFieldCtrlEventFinsh();
}

Task<> Lesson::PointAtIcon(Guide guide, FldStgActionObject* thing) {
    co_await PointAt(guide, engine::Bind(thing, &FldStgActionObject::PlaceOfIcon));
    HoldGirl(true);
}

void Lesson::EndGuide() {
    m_curtain.reset();
    FreeMenus();
    HoldGirl(false);
}

void Lesson::HoldGirl(bool is_held) const {
    using enum scr_CharaBaseControl::eExternalMODE;
    girl()._SetExternalMode(is_held ? ETC : NONE);
}

void Lesson::LockMenus() const {
    map().SetMainMenuFunctionMask(Map::kWholeMenu);
    map().SetStageMenuFunctionMask(Map::kWholeMenu);
}

void Lesson::FreeMenus() const {
    map().ReSetMainMenuFunctionMask();
    map().ReSetStageMenuFunctionMask();
}

}  // namespace FldStg::Tutrial
