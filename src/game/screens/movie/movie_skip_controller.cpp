/*
 * Drives the skip button through three states: nothing shown, the button waiting for a tap, and a
 * popup asking for confirmation. GameUpdate watches whichever is up and reports through
 * _onEventCallBack; the video itself is left to the receiver. After PopupExec the receiver is the
 * one to call Remove, since the state doesn't change here.
 */
#include "game/screens/movie/movie_skip_controller.h"

#include "catalogue/rsrc_template.h"
#include "enums/Popup.PopupWindowManager.eKIND.h"
#include "game/popups/popup_window_manager.h"
#include "game/system/objects/hierarchy_object_group.h"

namespace Movie {

using kvatRsrc::RsrcTemplate::eID::prf1000combtnskipfull;
using kvatRsrc::RsrcTemplate::eID::prf1000combtnskippup;
namespace PopupWindowManager = Popup::PopupWindowManager;
using PopupWindowManager::eKIND;
using PopupWindowManager::eRESULT;

void MovieSkipContoroller::ReqDraw(HierarchyObject::HierarchyObjectGroup& group, VideoID target, SkipBtnType btnType,
                                   bool needConfirmPopup) {
    // There is one button at a time. Removing the old one first also means that a failed creation
    // leaves no target behind.
    Remove();
    engine::SceneObject* object =
        group.CreateSceneObject(btnType == SkipBtnType::Full ? prf1000combtnskipfull : prf1000combtnskippup);
    if (object == nullptr) {
        return;
    }
    group_ = &group;
    target_ = target;
    type_ = btnType;
    needs_confirmation_ = needConfirmPopup;
    button_.SetObject(object);
    button_.SetActive(true);
    // Needs type_ and the button's object, so both are set above.
    KeepHeight();
    button_.RegistInputCheck();
    status_ = CtrlStatus::IconDraw;
}

void MovieSkipContoroller::SetLayer(int layer) {
    if (button_._Obj) {
        button_._Obj->SetLayerInTree(layer);
    }
}

// With no button shown this only resets the fields.
void MovieSkipContoroller::Remove() {
    if (button_._Obj && group_) {
        button_.RemoveInputCheck();
        group_->DestroySceneObject(button_._Obj.get());
    }
    button_.CleanUp();
    status_ = CtrlStatus::None;
    target_ = kNoVideo;
}

void MovieSkipContoroller::GameUpdate() {
    if (status_ == CtrlStatus::IconDraw) {
        WatchButton();
    } else if (status_ == CtrlStatus::PopupDraw) {
        WatchPopup();
    }
}

void MovieSkipContoroller::WatchButton() {
    button_.GameUpdate(true);
    // Follows the button's own update, so the height holds even if that moves it.
    KeepHeight();
    if (!button_._IsRelease) {
        return;
    }
    // Hidden while the popup is up; a cancel brings it back.
    button_.SetActive(false);
    if (needs_confirmation_) {
        status_ = CtrlStatus::PopupDraw;
        PopupWindowManager::Show(eKIND::MOVIE_SKIP);
        _onEventCallBack(SkipEvent::PopupDraw);
    } else {
        _onEventCallBack(SkipEvent::PopupExec);
    }
}

void MovieSkipContoroller::WatchPopup() {
    switch (PopupWindowManager::GetResult(eKIND::MOVIE_SKIP)) {
        case eRESULT::OK:
            _onEventCallBack(SkipEvent::PopupExec);
            break;
        case eRESULT::CANCEL:
            button_.SetActive(true);
            status_ = CtrlStatus::IconDraw;
            // The target is kept while the popup is open, so the receiver can still ask which
            // video to resume.
            _onEventCallBack(SkipEvent::PopupCancel);
            break;
        default:
            break;
    }
}

// Inside the window the button stays where the window is.
void MovieSkipContoroller::KeepHeight() {
    if (type_ == SkipBtnType::Popup) {
        engine::Vector3 place = button_._Obj->transform().Position();
        place.y = 1.4f;
        button_.SetPosition(place);
    }
}

}  // namespace Movie
