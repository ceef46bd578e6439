#pragma once

#include "game/debug/frame/test_driver.h"

namespace Debug {

// A popup without the popup service: the cats' skill window on a canvas of its own, until its OK.
class testPupManager final : public TestDriver {
public:
    static void ShowPupWindow(engine::Callback<void()> action);
    static void CallBack();  // dismisses it, then runs the action

private:
    void Begin() override;
};

class testPupCatSkill final : public engine::Component {
public:
    void SetBtnCallBack(engine::Callback<void()> action) { m_BtnClickCallback = std::move(action); }
    void OnClick_Btn() { m_BtnClickCallback(); }
    void OnStart() override;

private:
    engine::Callback<void()> m_BtnClickCallback;
};

}  // namespace Debug
