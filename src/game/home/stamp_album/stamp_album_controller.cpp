#include "game/home/stamp_album/stamp_album_controller.h"

#include <ranges>

#include "catalogue/rsrc_template.h"
#include "catalogue/rsrc_wav.h"
#include "game/home/stamp_album/stamp_album_detail.h"
#include "game/home/stamp_album/stamp_album_top.h"
#include "game/save/save_data_manager.h"
#include "game/system/analytics/analytics_base.h"
#include "game/system/sound/sound_manager.h"

namespace Home::StampAlbum {

using engine::Make;
using Template = kvatRsrc::RsrcTemplate::eID;
namespace SaveDataManager = SaveData::SaveDataManager;

namespace {

constexpr auto kOpeningSound = kvatRsrc::RsrcWav::eID::snd1000secomopnbook;

}  // namespace

bool StampAlbumController::IsExistNewStamp() {
    const SaveData::StampAlbumData album = SaveDataManager::GetStampAlbumData();
    return engine::Contains(album.statusAry | std::views::take(StampData::kCount), StampData::eSTATE::NEW);
}

StampAlbumController::StampAlbumController(PageID page) : PageContorller(page) {}
StampAlbumController::~StampAlbumController() = default;

void StampAlbumController::SettingBeforeResourceLoad(PageID /*prevPage*/, const PageSetupPrmPtr& /*setUpPrm*/) {
    RegistCollectResource(Template::prf0103combtnback);
    RegistCollectResource(Template::prf0105pstbase);
    RegistCollectResource(kOpeningSound);
    StampAlbumTop::SettingBeforeResourceLoad(MyPage());
    StampAlbumDetail::SettingBeforeResourceLoad(MyPage());
}

void StampAlbumController::SettingAfterResourceLoad(PageID /*prevPage*/, const PageSetupPrmPtr& /*setUpPrm*/) {
    _backBtnCtrl = Make<Game::Common::BackButtonControl>(Game::Common::InputCheckData::ePRIORITY::STAMP_ALBUM);
    _backBtnCtrl->SetObject(HierObjGrp().CreateSceneObject(Template::prf0103combtnback));
    HierObjGrp().CreateSceneObject(Template::prf0105pstbase);
    SetUpFlatCamera();

    const SaveData::StampAlbumData album = SaveDataManager::GetStampAlbumData();
    m_AlbumTop = Make<StampAlbumTop>(HierObjGrp(), album);
    m_AlbumDetail = Make<StampAlbumDetail>(HierObjGrp(), album);
    ChangeMode(eMODE::TOP);
    Analytics::AnalyticsBase::AnalyticsEvent(Analytics::AnalyticsBase::AnalyticsID::open_stamp);
}

void StampAlbumController::CallOnStartStatusUpdate() {
    _backBtnCtrl->RegistInputCheck();
    m_AlbumTop->RegistInput();
    m_AlbumDetail->RegistInput();
}

void StampAlbumController::CallOnLastFrame() {
    _backBtnCtrl->RemoveInputCheck();
    m_AlbumTop->RemoveInput();
    m_AlbumDetail->RemoveInput();
    SaveDataManager::SetStampAlbumData(m_AlbumDetail->States());
    SaveDataManager::Save();
}

void StampAlbumController::GameUpdate(Status /*pageStatus*/) {
    _backBtnCtrl->GameUpdate(true);
    const bool goes_back = _backBtnCtrl->_IsRelease;
    switch (m_eNowMode) {
        case eMODE::TOP:
            if (goes_back) {
                ReqNextPage(PageID::Home, ChangeType::Loading);
            } else if (m_AlbumTop->IsRelease()) {
                SoundManager::PlaySE(kOpeningSound);
                ChangeMode(eMODE::DETAIL);
            }
            break;
        case eMODE::DETAIL:
            if (goes_back) {
                ChangeMode(eMODE::TOP);
            } else {
                m_AlbumDetail->GameUpdate();
            }
            break;
    }
}

void StampAlbumController::ChangeMode(eMODE mode) {
    m_eNowMode = mode;
    m_AlbumTop->SetVisible(mode == eMODE::TOP);
    m_AlbumDetail->SetVisible(mode == eMODE::DETAIL);
}

}  // namespace Home::StampAlbum
