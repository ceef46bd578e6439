#include "game/worlds/blue/left/control_panel.h"

#include "catalogue/rsrc_png.h"
#include "catalogue/rsrc_sprite.h"
#include "engine/scene/scene_object.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/zoom/puzzle.h"

namespace FldStg::Blue::Left {

namespace {

using enum ControlPanelState;

constexpr Slot kParts[] = {
    Slot(Backing, prf0326quectrbac),
    Slot(Monitor, prf0326quectrmnt),
    Slot(GuideLine, "prf_03_26_que_ctr_mnt_line").Under(Monitor).Hidden(),
    Slot(Frame, prf0326quectrbase),
    Slot(UFO, prf0326quectrufo).Touched(),
    Slot(DrumCentre, prf0326quectrlocC),
    Slot(DrumTop, prf0326quectrlocT),
    Slot(DrumBottom, prf0326quectrlocB),
    Slot(Lever, prf0326quectrlevt).Tapped(),
    Slot(Lever + 1, prf0326quectrlevc).Tapped(),
    Slot(Lever + 2, prf0326quectrlevb).Tapped(),
    Slot(ScreenB, "device_B").Under(DrumCentre).Group().AtDepth(Zoom::CloseUp::kUsualDepth),
    Slot(ScreenA, "device_A").Under(DrumCentre).Group().AtDepth(Zoom::CloseUp::kUsualDepth),
    Slot(CodeScreen, "code_screen").Under(DrumCentre).Group().AtDepth(Zoom::CloseUp::kUsualDepth),
    Slot(BaseB, prf0326quectrBbase).Under(ScreenB),
    Slot(BaseA, prf0326quectrAbase).Under(ScreenA),
    Slot(BaseOfCode, prf0326quectrcovbase).Under(CodeScreen),
    Slot(Cover, prf0326quectrcov).Under(CodeScreen).Tapped(),
    Slot(LampLeft, prf0326quectrbtnL).Under(CodeScreen),
    Slot(LampRight, prf0326quectrbtnR).Under(CodeScreen),
    Slot(OpenCover, prf0326quectropn).Under(CodeScreen).Tapped(),
    Slot(CodeCard, prf0326quectrcode).Under(CodeScreen).Tapped(),
    Slot(HintPicture, prf0326quectrhnt).Under(CodeScreen).Hidden(),
};

constexpr float ScalingSecond = 0.3f;
constexpr float ChgStatusWaitSec = 0.3f;

}  // namespace

ZoomControlPanel::ZoomControlPanel()
    : AreaCloseUp(kParts, {kvatRsrc::RsrcPng::eID::spr0326quelef00, snd0310setu4drwsliswitch, snd0302sebrdbtnset,
                           snd0326sectrdevrot, snd0305setrnopn, snd0326sectrbtnA, snd0326sectrbtnB,
                           snd0302sebrdbtnlampfinish}) {
    for (const std::vector<Slot>& parts : {ZoomControlPanelDeviceB::Parts(), ZoomControlPanelDeviceA::Parts()}) {
        for (const Slot& part : parts) {
            AddSlot(part);
        }
    }
}

void ZoomControlPanel::ContentInit() {
    HangOn(DrumCentre, m_NowLevPos);
    UpdateContentsActive();
    ShowState();
}

void ZoomControlPanel::ShowState() {
    m_BefState = State();
    _deviceA.Light(State() >= DeviceBClear);
    if (State() >= DeviceBClear) {
        m_MonitorCtrl.ShowLine();
        _deviceB.SetObjSuccess();
        The(LampLeft).SetPicture(spr0326quectrbtngre);
    }
    if (State() >= DeviceAClear) {
        _deviceA.SetObjSuccess();
        The(LampRight).SetPicture(spr0326quectrbtngre);
    }
    Show({Cover, LampLeft, LampRight}, State() < CoverOpened);
    The(OpenCover).Show(State() >= CoverOpened);
    The(CodeCard).Show(State() == CoverOpened);
}

void ZoomControlPanel::ContentRunning() {
    m_MonitorCtrl.Running(!The(HintPicture).IsShown());
    if (IsPlayingAside()) {
        return;  // the drum turns
    }
    if (State() != m_BefState) {
        PlayAside(LightNextLamp());
    } else if (The(Lever + m_NowLevPos).IsTapped() && State() < CoverOpened) {
        ReqSendLever();
    } else if (m_NowLevPos == Top) {
        _deviceB.Running(State() >= DeviceBClear);
    } else if (m_NowLevPos == Center) {
        _deviceA.Running();
    } else {
        UseCodeScreen();
    }
}

// --- The two puzzles

bool ZoomControlPanel::IsAtPuzzle() const {
    return (m_NowLevPos == Top && State() < DeviceBClear) || (m_NowLevPos == Center && State() < DeviceAClear);
}

Zoom::eValidateMode ZoomControlPanel::CheckValidateMode() {
    using enum Zoom::eValidateMode;
    return IsPlayingAside() || !IsAtPuzzle() ? Invalid : m_NowLevPos == Top ? Default : Custom;
}

eValidateResult ZoomControlPanel::Validate() {
    if (m_NowLevPos == Top) {
        return SolveIf(_deviceB.ShowsAnswer(), State(), DeviceBClear);
    }
    if (!_deviceA.ShowsAnswer()) {
        _deviceA.Reset();
    }
    return SolveIf(_deviceA.ShowsAnswer(), State(), DeviceAClear);
}

void ZoomControlPanel::PushRESET() {
    m_NowLevPos == Top ? _deviceB.Reset() : _deviceA.Reset();
    _deviceA.DrawUpdate();
}

Task<> ZoomControlPanel::LightNextLamp() {
    while (m_NowLevPos != Bottom) {
        co_await Pause();
        co_await TurnDrum(+1);
    }
    co_await Pause();
    ShowState();
    Sound(snd0302sebrdbtnlampfinish);
}

Task<> ZoomControlPanel::Pause() {
    for (Tween pause(ChgStatusWaitSec); pause.Step();) {
        co_await NextFrameAside();
    }
}

// --- The code

void ZoomControlPanel::UseCodeScreen() {
    if (State() == DeviceAClear && The(Cover).IsTapped()) {
        Sound(snd0305setrnopn);
        State() = CoverOpened;
        ShowState();
    } else if (State() == ItemGetted && The(OpenCover).IsTapped()) {
        The(HintPicture).Show();
    }
}

void ZoomControlPanel::OfferItems() {
    if (Take(CodeCard, eItemID::Blu_CODE)) {
        State() = ItemGetted;
        ShowState();
    }
}

// --- The drum

// It swings to and fro between its ends.
void ZoomControlPanel::ReqSendLever() {
    Sound(snd0302sebrdbtnset);
    ReqLeverMove(m_NowLevPos + (m_NowLevPos == Top ? +1 : m_NowLevPos == Bottom ? -1 : m_LeverDirection));
}

// Two steps are too far: the drum stays, and only its direction changes.
void ZoomControlPanel::ReqLeverMove(int position) {
    const int steps = position - m_NowLevPos;
    if (steps != 0) {
        m_LeverDirection = steps < 0 ? -1 : +1;
    }
    if (steps == m_LeverDirection) {
        PlayAside(TurnDrum(m_LeverDirection));
    }
}

Task<> ZoomControlPanel::TurnDrum(int direction) {
    const int leaving = std::exchange(m_NowLevPos, m_NowLevPos + direction);
    m_LeverDirection = direction;
    UpdateContentsActive();
    The(ScreenB + leaving).Show();
    Sound(snd0326sectrdevrot);
    const PanelPart growing = direction < 0 ? DrumTop : DrumBottom;
    const PanelPart shrinking = direction < 0 ? DrumBottom : DrumTop;
    HangOn(growing, m_NowLevPos);
    HangOn(shrinking, leaving);
    for (Tween turn(ScalingSecond); !turn.IsOver(); turn.Step()) {
        The(growing).object().transform().SetLocalScale({1.0f, turn.Rate(), 1.0f});
        The(shrinking).object().transform().SetLocalScale({1.0f, 1.0f - turn.Rate(), 1.0f});
        co_await NextFrameAside();
    }
    HangOn(DrumCentre, m_NowLevPos);
    UpdateContentsActive();
}

// A screen is seen in the same place and size on each holder, and is squeezed towards the holder's own place.
void ZoomControlPanel::HangOn(PanelPart holder, int position) const {
    Prop& screen = The(ScreenB + position);
    screen.object().SetParent(&The(holder).object(), engine::Keep::Local);
    The(holder).SetScale(1.0f);
    screen.MoveTo(0.0f, -The(holder).Place().y);
}

void ZoomControlPanel::UpdateContentsActive() const {
    for (int position = Top; position <= Bottom; ++position) {
        Show({Lever + position, ScreenB + position}, position == m_NowLevPos);
    }
}

}  // namespace FldStg::Blue::Left
