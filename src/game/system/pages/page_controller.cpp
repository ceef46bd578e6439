/*
 * Carries a page through its states and holds the one change of page it has asked for. Requests go
 * through Ask, which checks and stores them and sets Ending; carrying them out is left to others.
 * The private steps are open to PageStack alone: BeforeSetup and AfterSetup frame the set-up,
 * CallGameUpdate runs the frame hooks, AftCleanUp ends the stay.
 */
#include "game/system/pages/page_controller.h"

#include <stdexcept>

#include "engine/base/log.h"
#include "game/system/cameras/ortho_camera_controller.h"
#include "game/system/input/game_input_manager.h"
#include "game/system/objects/hierarchy_object_manager.h"
#include "game/system/pages/page_table.h"
#include "middle/resource/resource_manager.h"

namespace Page {

using PageDefine::ReqChange;
namespace HierarchyObjectManager = HierarchyObject::HierarchyObjectManager;

void PageContorller::ReqNextPage(PageID nextPage, PageSetupPrmPtr setupPrm, ChangeType chgType, bool isCleanStack) {
    Ask({ReqChange::Next, nextPage, std::move(setupPrm), chgType, isCleanStack, nullptr});
}

void PageContorller::ReqNextPage(PageID nextPage, PageSetupPrmPtr setupPrm, std::shared_ptr<PageChangeMoviePrm> movPrm,
                                 bool isCleanStack) {
    Ask({ReqChange::Next, nextPage, std::move(setupPrm), ChangeType::Movie, isCleanStack, std::move(movPrm)});
}

void PageContorller::ReqPrevPage(PageSetupPrmPtr setupPrm, ChangeType chgType) {
    Ask({ReqChange::Prev, PageID::None, std::move(setupPrm), chgType, false, nullptr});
}

void PageContorller::Ask(Request request) {
    // Ending is let through as well, so a second valid request replaces the first while that is
    // still waiting.
    if (!IsUpdated() && now_status_ != Status::Ending) {
        return;  // the page has been left: the late answer to a popup of its own changes nothing any more
    }
    // Checked only for Next, because ReqPrevPage names no page and passes None.
    if (request.change == ReqChange::Next && FindPageClass(request.next_page) == nullptr) {
        engine::ReportError("There is no page " + engine::EnumKey(request.next_page).ToString() + ": " +
                            engine::EnumKey(my_page_).ToString() + " goes on");
        return;
    }
    if (request.change_type == ChangeType::Movie && request.movies == nullptr) {
        throw std::logic_error(engine::EnumKey(my_page_).ToString() + " asks for a change behind videos without any");
    }
    request_ = std::move(request);
    now_status_ = Status::Ending;
}

void PageContorller::RegistCollectResource(engine::EnumKey id) {
    kvatMiddle::ResourceManager::RegistCollectResource(id, my_page_);
}

void PageContorller::SetUpFlatCamera() {
    OrthoCamera::OrthoCameraController::SetUpCamera();
    Game::Common::GameInputManager::SetCamera2D(OrthoCamera::OrthoCameraController::Camera());
}

void PageContorller::BeforeSetup() {
    now_status_ = Status::Setup;
    request_ = {};
    // Set anew each time, since the same object comes back with whatever SetEnableFadeIn left last
    // time.
    is_enable_fade_in_ = true;
    hier_obj_grp_ = HierarchyObjectManager::CreateGroup(std::string(FindPageClass(my_page_)->full_name), my_page_);
}

void PageContorller::AfterSetup() {
    // Zero makes the next CallGameUpdate call CallOnFirstFrame again, also for a page that
    // returns.
    local_timer_ = 0;
    now_status_ = Status::Setuped;
}

void PageContorller::AftCleanUp() {
    now_status_ = Status::BackUpdate;
    request_ = {};
    HierarchyObjectManager::CleanUp(my_page_);
    hier_obj_grp_ = nullptr;
}

void PageContorller::CallGameUpdate() {
    // Taken before the hooks, which may ask for another page and so set Ending. GameUpdate still
    // gets the status with which the frame began.
    const Status status = now_status_;
    const bool is_first = local_timer_ == 0;
    if (is_first) {
        CallOnFirstFrame();
    }
    // A page that comes back and leaves again in its first frame hook isn't told.
    if (status == Status::Update && bef_status_ != Status::Update && !(is_first && bef_status_ == now_status_)) {
        CallOnStartStatusUpdate();
    }
    GameUpdate(status);
    // Takes the status after the update: if the page has just asked for another, Ending is kept,
    // and a later Update counts as a new start.
    bef_status_ = now_status_;
    ++local_timer_;
    // Met once per departure, as the next frame already begins with Ending. A page that asks while
    // Starting isn't told.
    if (status == Status::Update && now_status_ == Status::Ending) {
        CallOnEndStatusUpdate();
    }
}

}  // namespace Page
