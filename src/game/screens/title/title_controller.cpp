/*
 * Runs the title page in two phases: GuideDataTransfer, a chain of popups, and WaitForTouch, which
 * reacts to the start button and the two store icons. The saved title data decides which comes
 * first, and EndGuide leads from the one to the other. The guide keeps its place in a
 * DataTransferPrm, polling the current popup's result each frame until it can move on. Touch areas
 * are registered when the status update starts and removed when it ends, so WaitForTouch depends
 * on that pair of callbacks.
 */
#include "game/screens/title/title_controller.h"

#include "catalogue/rsrc_template.h"
#include "catalogue/rsrc_wav.h"
#include "engine/device/device.h"
#include "engine/physics2d/collider2d.h"
#include "enums/Popup.PopupWindowManager.eKIND.h"
#include "game/menu/menu_manager.h"
#include "game/popups/popup_window_manager.h"
#include "game/save/save_data_manager.h"
#include "game/save/system_sections.h"
#include "game/screens/title/stage_interface.h"
#include "game/system/analytics/analytics_base.h"
#include "game/system/cameras/ortho_camera_controller.h"
#include "game/system/input/game_input_manager.h"
#include "game/system/sound/sound_manager.h"
#include "game/system/web_pages.h"

namespace Title {

using Analytics::AnalyticsBase::AnalyticsID;
using kvatRsrc::RsrcTemplate::eID;
using Popup::PopupWindowManager::eRESULT;
using Popup::PopupWindowManager::GetResult;
namespace SaveDataManager = SaveData::SaveDataManager;
namespace GameInputManager = Game::Common::GameInputManager;
namespace RsrcWav = kvatRsrc::RsrcWav;

void TitleController::SettingBeforeResourceLoad(PageID /*prevPage*/, const PageSetupPrmPtr& /*setUpPrm*/) {
    for (const eID id : {eID::prf0101titlogo, eID::prf0101titstart, eID::prf0101hombgvid, eID::prf0101titicnnew,
                         eID::prf0101titicnother}) {
        RegistCollectResource(id);
    }
}

engine::Task<> TitleController::SetupAsync(PageID /*prevPage*/, PageSetupPrmPtr /*setUpPrm*/) {
    return CreateStageInterfaceAsync();
}

void TitleController::SettingAfterResourceLoad(PageID /*prevPage*/, const PageSetupPrmPtr& /*setUpPrm*/) {
    HierObjGrp().CreateSceneObject(eID::prf0101titlogo);
    HierObjGrp().CreateSceneObject(eID::prf0101hombgvid);
    // The colliders are kept because CallOnStartStatusUpdate needs them to register the touch
    // areas.
    _colStartBtn = HierObjGrp().CreateSceneObject(eID::prf0101titstart)->Get<engine::Collider2D>();
    _colIconNew = HierObjGrp().CreateSceneObject(eID::prf0101titicnnew)->Get<engine::Collider2D>();
    _colIconOther = HierObjGrp().CreateSceneObject(eID::prf0101titicnother)->Get<engine::Collider2D>();

    SetUpFlatCamera();
    Menu::MenuManager::SetUpForPage(PageID::Title, nullptr);

    _transgerResPopupID = eKIND::NONE;
    // True in IsShowDataTransferGuide means the guide is done with, for EndGuide sets it; false
    // starts the page with the guide.
    ReqChangeStatus(SaveDataManager::GetTitleData().IsShowDataTransferGuide ? CtrlStatus::Default
                                                                            : CtrlStatus::DataTransfer);
}

void TitleController::CallOnFirstFrame() {
    SoundManager::PlayBGM(RsrcWav::eID::snd0101bgmhome00);
}

void TitleController::CallOnStartStatusUpdate() {
    using enum GameInputManager::ePRIORITY;
    // The store icons go under TITLE_BTN and the start button under TITLE, so the input manager
    // can rank them apart.
    _inputCheckStartBtn = GameInputManager::RegistInputData2D(TITLE, _colStartBtn.get(), false);
    _inputCheckIconNew = GameInputManager::RegistInputData2D(TITLE_BTN, _colIconNew.get(), false);
    _inputCheckIconOther = GameInputManager::RegistInputData2D(TITLE_BTN, _colIconOther.get(), false);
}

void TitleController::CallOnEndStatusUpdate() {
    // Each handle from CallOnStartStatusUpdate is given back here; a new registration there would
    // need its removal here too.
    GameInputManager::RemoveInputData(_inputCheckStartBtn.get());
    GameInputManager::RemoveInputData(_inputCheckIconNew.get());
    GameInputManager::RemoveInputData(_inputCheckIconOther.get());
}

void TitleController::GameUpdate(Status /*pageStatus*/) {
    switch (GetCtrlStatus<CtrlStatus>()) {
        case CtrlStatus::DataTransfer:
            return GuideDataTransfer();
        case CtrlStatus::Default:
            return WaitForTouch();
        case CtrlStatus::Exit:
            return;
    }
}

void TitleController::WaitForTouch() {
    // While the menu is busy, a release must not also count for the title.
    if (!Menu::MenuManager::IsIdle()) {
        return;
    }
    // One release is handled per frame, the start button first. Only this branch leaves the page;
    // after a store icon the status stays Default and the page goes on waiting.
    if (GameInputManager::IsRelease(_inputCheckStartBtn.get())) {
        ReqNextPage(PageID::Home, ChangeType::Loading);
        SoundManager::PlaySE(RsrcWav::eID::snd0101setitstart);
        // Exit stops further touches from requesting the page again.
        ReqChangeStatus(CtrlStatus::Exit);
    } else if (GameInputManager::IsRelease(_inputCheckIconNew.get())) {
        engine::device::OpenAddress(WebPages::kThisGameInStore);
        Analytics::AnalyticsBase::AnalyticsEvent(AnalyticsID::jump_store_r);
    } else if (GameInputManager::IsRelease(_inputCheckIconOther.get())) {
        engine::device::OpenAddress(WebPages::kOtherGameInStore);
        Analytics::AnalyticsBase::AnalyticsEvent(AnalyticsID::jump_store_l);
    }
}

void TitleController::GuideDataTransfer() {
    switch (GetCtrlPrm<DataTransferPrm>()) {
        case DataTransferPrm::ShowPopup:
            ShowPopup(eKIND::GUIDE_DATA_TRANSFER, DataTransferPrm::WaitResult);
            break;
        case DataTransferPrm::WaitResult:
            // OK goes on to the code input and CANCEL to the information popup; with another
            // result the guide looks again next frame.
            if (GetResult(eKIND::GUIDE_DATA_TRANSFER) == eRESULT::OK) {
                ShowPopup(eKIND::TRANSFER_INPUT, DataTransferPrm::WaitInputCode);
            } else if (GetResult(eKIND::GUIDE_DATA_TRANSFER) == eRESULT::CANCEL) {
                ShowPopup(eKIND::DATA_TRANSFER_INFOMATION, DataTransferPrm::WaitInfomation);
            }
            break;
        case DataTransferPrm::WaitInputCode:
            WaitInputCode();
            break;
        case DataTransferPrm::WaitInfomation:
            if (GetResult(eKIND::DATA_TRANSFER_INFOMATION) == eRESULT::OK) {
                EndGuide();
            }
            break;
        case DataTransferPrm::WaitDataTransferResult:
            // _transgerResPopupID holds whichever result popup WaitInputCode chose, so success and
            // failure share this step.
            if (GetResult(_transgerResPopupID) == eRESULT::OK) {
                _transgerResPopupID = eKIND::NONE;
                EndGuide();
            }
            break;
    }
}

void TitleController::ShowPopup(eKIND kind, DataTransferPrm next) {
    Popup::PopupWindowManager::Show(kind);
    // Moving on at once keeps the popup from being shown again in the next frame.
    ReqChangeParam(next);
}

void TitleController::WaitInputCode() {
    switch (GetResult(eKIND::TRANSFER_INPUT)) {
        // On EXEC the parameter stays as it is and the next frame asks again. A success or a miss
        // picks its popup, and any other result ends the guide.
        case eRESULT::EXEC:
            return;
        case eRESULT::TRANSFER_RESUT_SUCC:
            _transgerResPopupID = eKIND::TRANSFER_RESULT_SUCC;
            break;
        case eRESULT::TRANSFER_RESUT_MISS:
            _transgerResPopupID = eKIND::TRANSFER_RESULT_MISS;
            break;
        default:
            return EndGuide();
    }
    ShowPopup(_transgerResPopupID, DataTransferPrm::WaitDataTransferResult);
}

// However it ended, it doesn't come back.
void TitleController::EndGuide() {
    // Read now and not earlier, so that the other fields are written back with their current
    // values.
    SaveData::TitleData data = SaveDataManager::GetTitleData();
    data.IsShowDataTransferGuide = true;
    SaveDataManager::SetTitleData(data);
    SaveDataManager::Save();
    ReqChangeStatus(CtrlStatus::Default);
}

void TitleController::CleanUp() {
    OrthoCamera::OrthoCameraController::Release();
    Menu::MenuManager::CleanUp();
}

}  // namespace Title
