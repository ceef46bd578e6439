#pragma once

#include <cstdint>
#include <memory>

#include "engine/base/enum_key.h"
#include "engine/base/task.h"
#include "engine/base/tracked.h"
#include "game/system/objects/hierarchy_object_group.h"
#include "game/system/pages/page_define.h"
#include "game/system/pages/page_setup_prm.h"

// A page is one screen of the game: consent, title, home, a stage. The page manager sets it up behind a covered
// screen, updates it while it is on top, and cleans it up when the next takes over:
//
//     class TitleController final : public Page::PageContorller {
//     public:
//         using PageContorller::PageContorller;
//         void SettingBeforeResourceLoad(PageID prevPage, const PageSetupPrmPtr& prm) override {
//             RegistCollectResource(kvatRsrc::RsrcTemplate::eID::prf...);
//         }
//         void GameUpdate(Status) override { ... ReqNextPage(PageID::Home, ChangeType::Fade); }
//         void CleanUp() override {}
//     };
//
// A page that is left stays on the stack, and the way back leads to the same object, with all its members as they
// were: set every member in the set-up. Each page class has a row in boot/page_table.cpp.

namespace Page {

class PageChangeMoviePrm;

class PageContorller : public engine::Tracked {
public:
    using PageID = PageDefine::Page;
    using Status = PageDefine::Status;
    using ChangeType = PageDefine::ChangeType;
    using PageSetupPrmPtr = ::Page::PageSetupPrmPtr;

    explicit PageContorller(PageID page) : my_page_(page) {}

    PageID MyPage() const { return my_page_; }
    Status NowStatus() const { return now_status_; }
    bool IsEnbaleFadeIn() const { return is_enable_fade_in_; }

    // What the page asks for; the page manager sees to it in the next frame. An id that names no page is
    // reported, and the asking page goes on.
    void ReqNextPage(PageID nextPage, ChangeType chgType, bool isCleanStack = false) {
        ReqNextPage(nextPage, nullptr, chgType, isCleanStack);
    }
    void ReqNextPage(PageID nextPage, PageSetupPrmPtr setupPrm, ChangeType chgType, bool isCleanStack = false);
    // Behind videos.
    void ReqNextPage(PageID nextPage, PageSetupPrmPtr setupPrm, std::shared_ptr<PageChangeMoviePrm> movPrm,
                     bool isCleanStack = false);
    void ReqPrevPage(ChangeType chgType) { ReqPrevPage(nullptr, chgType); }
    void ReqPrevPage(PageSetupPrmPtr setupPrm, ChangeType chgType);

protected:
    // Set-up, in this order. `prevPage` was on top before, None for the first page.
    virtual void SettingBeforeResourceLoad(PageID /*prevPage*/, const PageSetupPrmPtr& /*setUpPrm*/) {}
    virtual engine::Task<> SetupAsync(PageID /*prevPage*/, PageSetupPrmPtr /*setUpPrm*/) { return {}; }
    virtual void SettingAfterResourceLoad(PageID /*prevPage*/, const PageSetupPrmPtr& /*setUpPrm*/) {}

    virtual void CallOnFirstFrame() {}         // before the first update after each set-up
    virtual void CallOnLastFrame() {}          // before the next page is set up; more than once when that has to wait
    virtual void CallOnStartStatusUpdate() {}  // before the first update with the screen uncovered
    virtual void CallOnEndStatusUpdate() {}    // after an update in which the page has asked for another

    // Each frame while the page is Starting or in Update.
    virtual void GameEarlyUpdate(Status /*pageStatus*/) {}
    virtual void GameUpdate(Status /*pageStatus*/) {}
    virtual void AfterGameUpdate(Status /*pageStatus*/) {}
    virtual void GameLateUpdate(Status /*pageStatus*/) {}

    virtual engine::Task<> BeforeCleaUpAsync() { return {}; }
    virtual void CleanUp() = 0;

    // The resource is loaded before SetupAsync, and given back after the clean-up.
    void RegistCollectResource(engine::EnumKey id);
    void RegistCollectResources(std::initializer_list<engine::EnumKey> ids) {
        for (const engine::EnumKey id : ids) {
            RegistCollectResource(id);
        }
    }
    // False holds the fade-in back behind the covered screen until it is true again.
    void SetEnableFadeIn(bool is_enabled) { is_enable_fade_in_ = is_enabled; }
    // The main camera becomes a flat one, through which the page is seen and touched.
    static void SetUpFlatCamera();
    // Objects made through the group go with the page.
    HierarchyObject::HierarchyObjectGroup& HierObjGrp() const { return *hier_obj_grp_; }

    // The page's own state machine: any enum for the steps, and for what happens within a step.
    template <engine::Enum T>
    void ReqChangeStatus(T status) {
        ctrl_status_id_ = static_cast<int>(status);
        ctrl_prm_ = 0;
    }
    template <class T>
    void ReqChangeParam(T prm) {
        ctrl_prm_ = static_cast<int>(prm);
    }
    template <class T>
    T GetCtrlStatus() const {
        return static_cast<T>(ctrl_status_id_);
    }
    template <class T = int>
    T GetCtrlPrm() const {
        return static_cast<T>(ctrl_prm_);
    }

private:
    friend class PageStack;

    struct Request {
        PageDefine::ReqChange change = PageDefine::ReqChange::None;
        PageID next_page = PageID::None;
        PageSetupPrmPtr setup_prm;
        ChangeType change_type = ChangeType::Fade;
        bool clears_stack = false;
        std::shared_ptr<PageChangeMoviePrm> movies;
    };

    void Ask(Request request);
    bool IsUpdated() const { return now_status_ == Status::Starting || now_status_ == Status::Update; }
    void BeforeSetup();
    void AfterSetup();
    void AftCleanUp();
    void CallGameUpdate();

    PageID my_page_;
    Status now_status_ = Status::Init;
    Status bef_status_ = Status::Init;  // at the end of the last update
    bool is_enable_fade_in_ = false;
    std::uint64_t local_timer_ = 0;  // updates since the last set-up
    int ctrl_status_id_ = 0;
    int ctrl_prm_ = 0;
    Request request_;
    engine::Ref<HierarchyObject::HierarchyObjectGroup> hier_obj_grp_;
};

}  // namespace Page
