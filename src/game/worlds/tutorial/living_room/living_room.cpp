#include "game/worlds/tutorial/living_room/living_room.h"

#include <cmath>

#include "catalogue/rsrc_anim.h"
#include "catalogue/rsrc_hie_template.h"
#include "catalogue/rsrc_scene.h"
#include "catalogue/rsrc_sprite.h"
#include "catalogue/rsrc_template.h"
#include "catalogue/rsrc_wav.h"
#include "engine/physics3d/collider.h"
#include "enums/Popup.PopupWindowManager.eKIND.h"
#include "game/characters/scr_chara_human_control.h"
#include "game/popups/popup_window_manager.h"
#include "game/system/analytics/analytics_base.h"
#include "game/worlds/tutorial/living_room/carrying_lesson.h"

namespace FldStg::Tutrial::_01 {

namespace {

using namespace kvatRsrc::Names;
namespace Popups = Popup::PopupWindowManager;
using State = FldStgProgressCtrl_01::eSTATE;

// Taps don't move her until she has swiped her way to the mat. Before that, a new player may skip the whole world.
class FSCW_GimmickSlideMove final : public Lesson {
public:
    explicit FSCW_GimmickSlideMove(FldStgFloatingControl* area) : Lesson(area, {}) {}

private:
    bool IsLearnt() const override { return Progress()._01.IsPlantMove(); }

    void InitializeSetting() override {
        auto* mat = ObjectOf(scn_03_10_tut_tu1_prf_03_10_ApEvent_02_col).Get<engine::CapsuleCollider>();
        mat->SetTrigger(true);  // she walks onto it
    }

    Task<> Teach() override {
        co_await WaitForEvent();
        area().ReqSetTouchMoveLimit(FldStgApproachControl::eTouchMoveLimitMode::NotTouch);
        if (map().m_TutrialCtrl.IsRunning() && co_await WantsToSkip()) {
            co_await ShowPopup(PopupKind::STAGE_TUTO_AFT_SEL_SKIP);
            map()._SetMapClear();
            Analytics::AnalyticsBase::AnalyticsEvent(Analytics::AnalyticsBase::AnalyticsID::tutrial_skip);
            co_return;
        }
        co_await ShowPopup(PopupKind::STAGE_TUTO01);
        _ReqFieldCtrlEventFinsh();
        while (!IsOnTheMat()) {
            co_await NextUpdate();
        }
        co_await LeadTo(scn_03_10_tut_tu1_prf_03_10_ApEvent_02_trs);
        Progress()._01.m_state = State::SLIDE;
        Reach(Step::_01_MoveSwipe);
    }

    Task<bool> WantsToSkip() {
        const auto answer = [] { return Popups::GetResult(PopupKind::STAGE_TUTO_IS_START); };
        Popups::Show(PopupKind::STAGE_TUTO_IS_START);
        do {
            co_await NextUpdate();
        } while (answer() != Popups::eRESULT::OK && answer() != Popups::eRESULT::CANCEL);
        co_return answer() == Popups::eRESULT::CANCEL;
    }

    bool IsOnTheMat() const {
        const engine::Vector3 way =
            girl().GetPosition() - ObjectOf(scn_03_10_tut_tu1_prf_03_10_ApEvent_02_col).transform().Position();
        return std::abs(way.x) <= 1.0f && std::abs(way.z) <= 0.5f;
    }
};

class FSCW_GimmickTapMove final : public Lesson {
public:
    explicit FSCW_GimmickTapMove(FldStgFloatingControl* area) : Lesson(area, {kFloor}) {}

private:
    static constexpr Guide kFloor{prf0310coltut02tap, spr0310msk02tap, prf0310tut02tap};

    // Who has left before carrying a plant learns both ways of walking again.
    void InitializeSetting() override {
        if (!IsLearnt()) {
            Progress()._01.m_state = State::INIT;
        }
    }

    bool IsLearnt() const override { return Progress()._01.IsPlantMove(); }

    Task<> Teach() override {
        co_await Until({Progress()._01.m_state, State::SLIDE});
        _ReqFieldCtrlEventStart();
        area().ReqResetTouchMoveLimit();
        co_await ShowPopup(PopupKind::STAGE_TUTO02);
        co_await HaveFloorTapped(kFloor, scn_03_10_tut_tu1_prf_03_10_ApEvent_03_trs);
        Progress()._01.m_state = State::TAP;
        Reach(Step::_02_MoveTap);
    }
};

// Opens when the switch is down.
class FSCW_GimmickDoor final : public Gimmick {
public:
    using Gimmick::Gimmick;

private:
    Task<> LoadAsync() override {
        ReqAddLoadResource({ani0310acttu1dooropne, ani0310acttu1dooropneidl, snd1000secleardoor});
        return {};
    }

    void InitializeSetting() override {
        m_door.SetObject(ObjectOf(scn_03_10_tut_tu1_prf_03_10_act_tu1_door));
        m_isOpen = Progress()._01.IsSwitchOn();
        if (m_isOpen) {
            m_door.ShowEnd(ani0310acttu1dooropneidl);
        }
    }

    void ControlUpdate() override {
        if (Progress()._01.IsSwitchOn() && !std::exchange(m_isOpen, true)) {
            Run(Open());
        }
    }

    Task<> Open() {
        PlaySound(snd1000secleardoor);
        co_await Play(&m_door, ani0310acttu1dooropne);
        m_door.ShowEnd(ani0310acttu1dooropneidl);
    }

    AnimClass m_door;
    bool m_isOpen = false;
};

}  // namespace

FldStgFloatingCtrl_01::FldStgFloatingCtrl_01(FldStgMapControl* map, const FloatingLIST_I& row)
    : FldStgFloatingCtrl_CommonTut(map, row) {
    m_LoadScnID = scn0310tuttu1;
    m_MapStartPointObjID = scn_03_10_tut_tu1_prf_FieldObjectMapStartPoint;
    m_AreaPointParamsList = {
        {scn_03_10_tut_tu1_prf_03_10_ApStart_Girl_A, scn_03_10_tut_tu1_prf_03_10_ApStart_Girl_A,
         scn_03_10_tut_tu1_prf_03_10_ApWarp_tu1, eFloatingID::_02, eAreaPointID::A},
    };
}

void FldStgFloatingCtrl_01::_LocalSettingBeforeResourceLoad() {
    AddWork<FSCW_GimmickSlideMove>();
    AddWork<FSCW_GimmickTapMove>();
    AddWork<FSCW_GimmickSwitch>();
    AddWork<FSCW_GimmickDoor>();
}

}  // namespace FldStg::Tutrial::_01
