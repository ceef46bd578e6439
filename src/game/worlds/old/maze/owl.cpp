#include "game/worlds/old/maze/owl.h"

#include "game/characters/bubbles/scr_speech_bubble_manager.h"
#include "game/field/fld_stg_map_control.h"
#include "game/popups/popup_window_manager.h"

namespace FldStg::Old::Maze {

namespace {

using engine::Task;
namespace Popups = Popup::PopupWindowManager;

constexpr float kFadeSeconds = 0.3f;
constexpr float kFlightSeconds = 1.0f;

}  // namespace

Task<> FSCW_GimickOwlCtrl::LoadAsync() {
    ReqAddLoadResource({m_setup.idleClip, m_setup.actClip, m_setup.hoot});
    return {};
}

void FSCW_GimickOwlCtrl::InitializeSetting() {
    engine::SceneObject& owl = ObjectOf(m_setup.owl);
    m_targetObject = AddActionObject(&owl);
    m_bubble.emplace(map(), owl, *map().m_SpeechBubbleManager->GetOwnBubble(&owl), std::span<const Common::eItemID>());
    m_anim.SetObject(ObjectOf(m_setup.body));
}

void FSCW_GimickOwlCtrl::ControlUpdate() {
    m_targetObject->_SetActionIconActive(m_setup.when.Allows(), false);
    if (m_targetObject->_IsActionIconApproachCheck()) {
        RunEvent(&FSCW_GimickOwlCtrl::OfferAFlight);
    }
}

Task<> FSCW_GimickOwlCtrl::OfferAFlight() {
    SetVisible(true);
    PlaySound(m_setup.hoot);
    if (co_await WaitForAnswer()) {
        co_await Fly();
    }
    SetVisible(false);
}

// A no to the question leaves the bubble open; only a tap beside it ends the offer.
Task<bool> FSCW_GimickOwlCtrl::WaitForAnswer() {
    while (true) {
        co_await NextUpdate();
        if (m_bubble->IsTouchedOutside()) {
            co_return false;
        }
        if (m_bubble->IsTouchedInside()) {
            Popups::Show(m_setup.question);
            do {
                co_await NextUpdate();
            } while (Popups::GetResult(m_setup.question) == Popups::eRESULT::EXEC);
            if (Popups::GetResult(m_setup.question) == Popups::eRESULT::OK) {
                co_return true;
            }
        }
    }
}

// The change of area fades in again.
Task<> FSCW_GimickOwlCtrl::Fly() {
    co_await FadeOut(kFadeSeconds);
    co_await Wait(kFlightSeconds);
    m_setup.flown.Reach();
    LeaveFor({.area = m_setup.area, .point = m_setup.point, .is_dark_already = true});
}

void FSCW_GimickOwlCtrl::SetVisible(bool shown) {
    m_targetObject->_SetApproachCtrlMode(shown ? Common::eApproachCtrlMODE::SensorOff
                                               : Common::eApproachCtrlMODE::Active);
    m_anim.Loop(shown ? m_setup.actClip : m_setup.idleClip);
    m_bubble->SetVisible(shown);
}

void FSCW_GimickOwlCtrl::CleanUp() {
    Gimmick::CleanUp();
    m_bubble.reset();
}

}  // namespace FldStg::Old::Maze
