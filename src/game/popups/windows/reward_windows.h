#pragma once

#include <initializer_list>

#include "game/popups/popup_window.h"

// Windows that show what the player has got, or is about to spend.

namespace Popup {

// Medals.
class PopupWindowGetMedal final : public PopupWindow {
public:
    explicit PopupWindowGetMedal(const SetupDataPtr& setupData);
    void Initialize(engine::SceneObject* object, eKIND kind, Templates addTemplates) override;

private:
    int _medalCnt = 0;
};

// A play of the capsule machine: medals or free plays, before and after.
class PopupWindowGacha final : public PopupWindow {
public:
    explicit PopupWindowGacha(const SetupDataPtr& setupData);
    void Initialize(engine::SceneObject* object, eKIND kind, Templates addTemplates) override;

private:
    void SetNumber(std::initializer_list<std::string_view> names, int number);  // images of the digits, ones first
    void HideCancel();

    int m_LeftNum = 0;
    int m_RightNum = 0;
};

}  // namespace Popup
