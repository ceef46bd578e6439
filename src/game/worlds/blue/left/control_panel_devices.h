#pragma once

#include <array>
#include <vector>

#include "game/zoom/kit/close_up.h"

// The control panel's parts, and the three things on it that have rules of their own.

namespace FldStg::Blue::Left {

// Where there are several of a kind, the name is the first.
enum PanelPart {
    Backing,
    Monitor,
    GuideLine,
    Frame,
    UFO,
    DrumCentre,
    DrumTop,
    DrumBottom,
    Lever,  // one picture for each screen
    ScreenB = Lever + 3,
    ScreenA,
    CodeScreen,
    Cover,
    LampLeft,
    LampRight,
    OpenCover,
    CodeCard,
    HintPicture,
    BaseB,
    BaseA,
    BaseOfCode,
    ButtonA,
    ButtonB = ButtonA + 6,
    DialB = ButtonB + 4,
    Segment = DialB + 4,
};

// Four buttons, each of which lights up to six segments of its dial. The monitor has as many stars in their colours.
class ZoomControlPanelDeviceB {
public:
    static std::vector<Zoom::Slot> Parts();
    explicit ZoomControlPanelDeviceB(const Zoom::CloseUp& panel) : _panel(panel) {}

    void Running(bool is_solved);
    bool IsPlaying() const { return _isPlaying; }
    bool ShowsAnswer() const;
    void Reset();
    void SetObjSuccess();

private:
    void DrawUpdate() const;

    const Zoom::CloseUp& _panel;
    std::array<int, 4> m_MemoryNum{};
    bool _isPlaying = false;
};

// Six buttons that stay down once they are lit. The line on the monitor joins their signs in the right order.
class ZoomControlPanelDeviceA {
public:
    static std::vector<Zoom::Slot> Parts();
    explicit ZoomControlPanelDeviceA(const Zoom::CloseUp& panel) : _panel(panel) {}

    void Light(bool is_lit);
    void Running();
    bool IsPlaying() const { return !m_InputBtnList.empty(); }
    bool IsFull() const;
    bool ShowsAnswer() const;
    void Reset() { m_InputBtnList.clear(); }
    void SetObjSuccess();
    void DrawUpdate() const;

private:
    const Zoom::CloseUp& _panel;
    std::vector<int> m_InputBtnList;  // counted from 1
    bool _isLit = false;
};

// A picture that is wider than its window, and a little ship that is dragged to move it.
class ZoomControlPanleMonitor {
public:
    explicit ZoomControlPanleMonitor(const Zoom::CloseUp& panel) : _panel(panel) {}

    void Running(bool may_move);
    void ShowLine() const { _panel.The(GuideLine).Show(); }  // it fades in

private:
    void FollowFinger() const;

    const Zoom::CloseUp& _panel;
    bool _isMoving = false;
    float _lineSeconds = 0.0f;
};

}  // namespace FldStg::Blue::Left
