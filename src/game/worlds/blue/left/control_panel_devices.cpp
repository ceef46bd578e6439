#include "game/worlds/blue/left/control_panel_devices.h"

#include <algorithm>
#include <cmath>

#include "catalogue/rsrc_sprite.h"
#include "engine/base/lists.h"
#include "engine/run/clock.h"
#include "game/system/sound/sound_manager.h"
#include "game/zoom/puzzle.h"

namespace FldStg::Blue::Left {

// --- Device B

namespace {

// The answer. Clue: the stars in control_panel.svg. Hint: spr0326hntimgCans00, ST6_PIECE_C_1_1_ANSWER.
constexpr struct Dial {
    Zoom::PrefabID display, button;
    int answer;
} kDials[] = {
    {prf0326quectrBmmrA, prf0326quectrBbtnA, 1},
    {prf0326quectrBmmrB, prf0326quectrBbtnB, 4},
    {prf0326quectrBmmrC, prf0326quectrBbtnC, 5},
    {prf0326quectrBmmrD, prf0326quectrBbtnD, 3},
};
constexpr Zoom::PrefabID kSegments[] = {prf0326quectrBmmr1, prf0326quectrBmmr2, prf0326quectrBmmr3,
                                        prf0326quectrBmmr4, prf0326quectrBmmr5, prf0326quectrBmmr6};
constexpr int kDialCount = std::ssize(kDials);
constexpr int MEMORY_NUM = std::ssize(kSegments);

}  // namespace

std::vector<Slot> ZoomControlPanelDeviceB::Parts() {
    std::vector<Slot> parts;
    for (int dial = 0; dial < kDialCount; ++dial) {
        parts.push_back(Slot(DialB + dial, kDials[dial].display).Under(ScreenB));
        parts.push_back(Slot(ButtonB + dial, kDials[dial].button).Under(ScreenB).Pressed());
        for (int number = 0; number < MEMORY_NUM; ++number) {
            parts.push_back(Slot(Segment + dial * MEMORY_NUM + number, kSegments[number]).Under(DialB + dial).Hidden());
        }
    }
    return parts;
}

void ZoomControlPanelDeviceB::Running(bool is_solved) {
    for (int dial = 0; dial < kDialCount; ++dial) {
        if (_panel.The(ButtonB + dial).ActAsButton({.scale = 0.9f, .press_sound = snd0326sectrbtnB}) && !is_solved) {
            m_MemoryNum[dial] = (m_MemoryNum[dial] + 1) % (MEMORY_NUM + 1);
            _isPlaying = true;
            DrawUpdate();
        }
    }
}

bool ZoomControlPanelDeviceB::ShowsAnswer() const {
    return std::ranges::equal(m_MemoryNum, kDials, {}, {}, &Dial::answer);
}

void ZoomControlPanelDeviceB::Reset() {
    m_MemoryNum = {};
    _isPlaying = false;
    DrawUpdate();
}

void ZoomControlPanelDeviceB::SetObjSuccess() {
    std::ranges::transform(kDials, m_MemoryNum.begin(), &Dial::answer);
    DrawUpdate();
}

void ZoomControlPanelDeviceB::DrawUpdate() const {
    for (int segment = 0; segment < kDialCount * MEMORY_NUM; ++segment) {
        _panel.The(Segment + segment).Show(segment % MEMORY_NUM < m_MemoryNum[segment / MEMORY_NUM]);
    }
}

// --- Device A

namespace {

constexpr struct {
    Zoom::PrefabID from;
    SpriteID lit;
} kButtons[] = {
    {prf0326quectrA1, spr0326quectrA01}, {prf0326quectrA2, spr0326quectrA02}, {prf0326quectrA3, spr0326quectrA03},
    {prf0326quectrA4, spr0326quectrA04}, {prf0326quectrA5, spr0326quectrA05}, {prf0326quectrA6, spr0326quectrA06},
};
// The answer. Clue: the line in control_panel.svg. Hint: spr0326hntimgCans01, ST6_PIECE_C_1_2_ANSWER.
constexpr int kOrder[] = {1, 5, 6, 4, 2, 3};
constexpr int INPUT_NUM = std::ssize(kOrder);
constexpr float PressScal = 0.95f;

}  // namespace

std::vector<Slot> ZoomControlPanelDeviceA::Parts() {
    std::vector<Slot> parts;
    for (int button = 0; button < INPUT_NUM; ++button) {
        parts.push_back(Slot(ButtonA + button, kButtons[button].from).Under(ScreenA).Touched());
    }
    return parts;
}

void ZoomControlPanelDeviceA::Light(bool is_lit) {
    _isLit = is_lit;
    for (int button = 0; button < INPUT_NUM; ++button) {
        _panel.The(ButtonA + button).SetPicture(is_lit ? kButtons[button].lit : spr0326quectrA00);
    }
}

void ZoomControlPanelDeviceA::Running() {
    for (int button = 0; button < INPUT_NUM; ++button) {
        if (_panel.The(ButtonA + button).IsTriggered() && !engine::Contains(m_InputBtnList, button + 1)) {
            SoundManager::PlayListedSE(snd0326sectrbtnA);
            if (_isLit) {
                m_InputBtnList.push_back(button + 1);
            }
        }
    }
    DrawUpdate();
}

void ZoomControlPanelDeviceA::DrawUpdate() const {
    for (int button = 0; button < INPUT_NUM; ++button) {
        Prop& prop = _panel.The(ButtonA + button);
        const bool is_down = _isLit ? engine::Contains(m_InputBtnList, button + 1) : prop.IsHeld();
        prop.SetScale(is_down ? PressScal : 1.0f);
        prop.SetTint(is_down ? engine::Color::FromBytes(153, 153, 153) : engine::Color::kWhite);
    }
}

bool ZoomControlPanelDeviceA::IsFull() const {
    return std::ssize(m_InputBtnList) == INPUT_NUM;
}

bool ZoomControlPanelDeviceA::ShowsAnswer() const {
    return std::ranges::equal(m_InputBtnList, kOrder);
}

void ZoomControlPanelDeviceA::SetObjSuccess() {
    m_InputBtnList.assign(std::begin(kOrder), std::end(kOrder));
    DrawUpdate();
}

// --- The monitor

namespace {

constexpr float kShipTravel = 2.03f;  // to each side
constexpr float kPictureTravel = 1.51f;
constexpr float kQuietestMove = 0.005f * 2.0f * kShipTravel;
constexpr float ActivationSec = 0.3f;

}  // namespace

void ZoomControlPanleMonitor::Running(bool may_move) {
    if (_isMoving && _panel.IsFingerDown()) {
        FollowFinger();
    }
    _isMoving = may_move && _panel.IsFingerDown() && (_isMoving || _panel.The(UFO).IsTriggered());
    _panel.The(UFO).SetPicture(_isMoving ? spr0326quectrufoclo : spr0326quectrufoopn);

    Prop& line = _panel.The(GuideLine);
    _lineSeconds += line.IsShown() ? engine::clock::FrameTime() : 0.0f;
    line.SetTint({1.0f, 1.0f, 1.0f, engine::Clamp01(_lineSeconds / ActivationSec)});
}

void ZoomControlPanleMonitor::FollowFinger() const {
    Prop& ship = _panel.The(UFO);
    Prop& picture = _panel.The(Monitor);
    const float x = std::clamp(_panel.Finger().x, -kShipTravel, kShipTravel);
    if (std::abs(x - ship.Centre().x) >= kQuietestMove) {
        SoundManager::PlayListedSE(snd0310setu4drwsliswitch);
    }
    ship.CentreOn({x, ship.Centre().y});
    picture.CentreOn({x / kShipTravel * kPictureTravel, picture.Centre().y});
}

}  // namespace FldStg::Blue::Left
