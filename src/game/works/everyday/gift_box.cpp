#include "game/works/everyday/gift_box.h"

#include <fmt/format.h>

#include <stdexcept>

#include "catalogue/rsrc_anim.h"
#include "catalogue/rsrc_wav.h"
#include "enums/Popup.PopupWindowManager.eKIND.h"
#include "game/field/fld_stg_map_control.h"
#include "game/items/medal_manager.h"
#include "game/popups/windows/setup_data.h"
#include "game/save/stages/fld_stg_data.h"
#include "game/system/analytics/analytics_base.h"
#include "game/system/stage_id.h"

namespace FldStg::Common::AdsBox {

namespace {

constexpr AnimID kOpens = AnimID::ani0300actcmtboxopen;
constexpr AnimID kStandsOpen = AnimID::ani0300actcmtboxopenidl;
constexpr SoundID kOpeningSound = SoundID::snd1000seopnboxcm;

constexpr int NOR_GETNUM = 1;  // medals in the tutorial
constexpr int TRI_GETNUM = 3;  // everywhere else

}  // namespace

AdsBoxFldStgCtrlWork::AdsBoxFldStgCtrlWork(FldStgFloatingControl* area, eAdsBoxID box, ObjectID object)
    : Gimmick(area), m_boxId(box), m_objId(object) {
    if (StageRecord().GiftBoxes() == nullptr) {
        throw std::logic_error(std::string(engine::NameOf(map().GetStageID())) +
                               " has a gift box, and its record in src/game/save/stages/ has no GiftBoxes()");
    }
}

engine::Task<> AdsBoxFldStgCtrlWork::LoadAsync() {
    ReqAddLoadResource({kOpeningSound, kOpens, kStandsOpen});
    return {};
}

void AdsBoxFldStgCtrlWork::InitializeSetting() {
    m_box = AddActionObject(m_objId);
    m_box->m_ApproachMovePointType = FldStgActionObject::eMovePointTYPE::CtrlCharaLine;
    m_lid.SetObject(*m_box->m_AtachSceneObject);
    if (StageRecord().GiftBoxes()->GetIsOpen(static_cast<int>(m_boxId))) {
        m_box->_SetActionIconActive(false, false);
        m_lid.ShowEnd(kOpens);
    }
}

void AdsBoxFldStgCtrlWork::ControlUpdate() {
    if (m_CtrlStatus() == eCtrlSTATUS::Unsolved && m_box->_IsActionIconApproachCheck()) {
        Run(Open());
    }
}

engine::Task<> AdsBoxFldStgCtrlWork::Open() {
    _ReqFieldCtrlEventStart();
    m_isPlaying = true;
    PlaySound(kOpeningSound);
    m_box->_SetActionIconActive(false, false);
    co_await Play(&m_lid, kOpens);
    m_lid.ShowEnd(kStandsOpen);
    co_await GiveMedals();

    _ReqFieldCtrlEventFinsh();
    m_isPlaying = false;
    SendAnalytics();
    _ReqChangeCtrlStatus(eCtrlSTATUS::Solved);
}

// They are hers while the popup is still open, and in the same save the box is open: nobody gets them twice.
engine::Task<> AdsBoxFldStgCtrlWork::GiveMedals() {
    const int medals = map().GetStageID() == eStageID::Tutrial ? NOR_GETNUM : TRI_GETNUM;
    Game::Common::Medal::MedalManager::AddMedalCnt(medals, false);
    StageRecord().GiftBoxes()->SetIsOpen(static_cast<int>(m_boxId), true);
    map()._ReqActiveFloatingManualSave();
    return ShowPopup(PopupKind::GETMEDAL, std::make_shared<Popup::GetMedalSetupData>(medals));
}

void AdsBoxFldStgCtrlWork::SendAnalytics() const {
    using namespace Analytics::AnalyticsBase;
    const std::string word = fmt::format("ST{}_{}", StageNumber(map().GetStageID()), static_cast<int>(m_boxId) + 1);
    if (const auto box = engine::ValueOf<ParameterWordID>(word)) {  // the words are a fixed list
        AnalyticsEvent(AnalyticsID::open_box, ParameterID::box, *box);
    }
}

}  // namespace FldStg::Common::AdsBox
