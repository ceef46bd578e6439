// A stage's frame, and what areas and works ask of it. Its loading and its saving lie in map/.

#include "game/field/fld_stg_map_control.h"

#include "engine/base/lists.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/characters/bubbles/scr_speech_bubble_manager.h"
#include "game/characters/cast/girl.h"
#include "game/field/approach/action_icon_manager.h"
#include "game/field/display/area_banner.h"
#include "game/field/display/stage_backdrop.h"
#include "game/field/display/stage_menu.h"
#include "game/field/fld_stg_floating_control.h"
#include "game/field/map/map_states.h"
#include "game/field/map/stage_zoom.h"
#include "game/field/map/sub_floating_control.h"
#include "game/field/timeline/fld_stg_playable_director.h"
#include "game/items/bar/item_selector.h"
#include "game/save/stages/fld_stg_data.h"
#include "game/system/cameras/fld_stg_camera_view_control.h"
#include "game/system/input/game_input_manager.h"
#include "game/system/layers.h"
#include "game/system/sound/sound_manager.h"

using engine::Ref;
using ActiveStatus = FldStgFloatingControl::ActiveStatus;
using Girl = scr_CharaHmnBlackControl;
using WavID = kvatRsrc::RsrcWav::eID;
namespace GameInputManager = Game::Common::GameInputManager;

namespace {

constexpr float kMusicFadeSec = 0.3f;

// Characters may come and go meanwhile.
void ForEach(const std::vector<Ref<scr_CharaBaseControl>>& characters, void (scr_CharaBaseControl::*call)()) {
    for (std::size_t i = 0; i < characters.size(); ++i) {
        if (scr_CharaBaseControl* character = characters[i].get()) {
            (character->*call)();
        }
    }
}

bool IsHeard(WavID music) {
    return IsSomething(music) && SoundManager::IsPlay(music);
}

}  // namespace

// --- The frame

void FldStgMapControl::_GameUpdate() {
    if (m_ControlTargetCharaCtrl) {
        SoundManager::SetPosAudioListener(m_ControlTargetCharaCtrl->GetPosition());
    }
    m_ActionIconManager->Update();
    m_States->Update();
    m_SubFloatingCtrl->GameUpdateBeforeFloatingUpdate();
    UpdateAreas();
    m_Zoom->ZoomWindowUpdate();
    ForEach(m_CharaBaseControls, &scr_CharaBaseControl::_GameUpdate);
    m_FldStgCamViewCtrl->GameUpdate();
    m_Backdrop->GameUpdate();
    m_FloatingNameCtrl->GameUpdate();
    m_SpeechBubbleManager->GameUpdate();
}

void FldStgMapControl::UpdateAreas() {
    const auto activity = [this](const FldStgFloatingControl& area) {
        if (m_NowActiveFloatingCtrl == &area) {
            return ShownArea() == &area ? ActiveStatus::MainActive : ActiveStatus::MainBackActive;
        }
        if (area.id() == m_ChgReqFloatingId() && !area.IsSetUped()) {
            return ActiveStatus::NextActive;
        }
        if (area.id() == m_SubFloatingCtrl->GetNowActiceSubFloatingID()) {
            return ActiveStatus::SubActive;
        }
        if (area.id() == m_SubFloatingCtrl->GetNextActiceSubFloatingID() && !area.IsSetUped()) {
            return ActiveStatus::NextSubActive;
        }
        return ActiveStatus::NotActive;
    };
    for (const engine::Owned<FldStgFloatingControl>& area : m_FloatingControls) {
        if (area->IsSetUpStart()) {
            area->_GameUpdate(activity(*area));
        }
    }
}

void FldStgMapControl::_AfterGameUpdate() {
    if (FldStgFloatingControl* area = ShownArea()) {
        area->_AfterUpdate();
    }
    ForEach(m_CharaBaseControls, &scr_CharaBaseControl::_AfterGameUpdate);
    if (m_States->HasMenu()) {
        m_Menu->UpdateStageMenu(*this);
    }
    CountSteps();
}

// --- Areas

FloatingID FldStgMapControl::GetNowActiveFloatingID() const {
    return m_NowActiveFloatingCtrl ? m_NowActiveFloatingCtrl->id() : FloatingID();
}

FldStgFloatingControl* FldStgMapControl::_ReqGetFloatingCtrl(FloatingID floatingID) const {
    const auto index = static_cast<std::size_t>(floatingID.Index());
    return index < m_FloatingControls.size() ? m_FloatingControls[index].get() : nullptr;
}

FldStgFloatingControl& FldStgMapControl::GetFldStgFloatingControl(FloatingID floatingID) const {
    FldStgFloatingControl* area = _ReqGetFloatingCtrl(floatingID);
    if (area == nullptr) {
        throw std::logic_error("This world has no area " + std::to_string(floatingID.Index()));
    }
    return *area;
}

FldStgFloatingControl* FldStgMapControl::ShownArea() const {
    FldStgFloatingControl* sub_area = _ReqGetFloatingCtrl(m_SubFloatingCtrl->GetNowActiceSubFloatingID());
    return sub_area != nullptr ? sub_area : m_NowActiveFloatingCtrl.get();
}

int FldStgMapControl::GetFloatingNo(FloatingID floatingID) const {
    return _ReqGetFloatingCtrl(floatingID) != nullptr ? m_FloatingList[floatingID.Index()].no : -1;
}

void FldStgMapControl::ReqChangeFloating(const FldStg::Map::FloatingChange& change) {
    m_States->ReqChangeFloating(change);
}

void FldStgMapControl::ReqAdsOnChangeFloating() {
    m_States->ReqAdsOnChangeFloating();
}

FloatingID FldStgMapControl::m_ChgReqFloatingId() const {
    return m_States->Change().area;
}

eAreaPointID FldStgMapControl::m_ChgReqApPointId() const {
    return m_States->Change().point;
}

bool FldStgMapControl::IsArrivingAt(FloatingID area, eAreaPointID point) const {
    return m_ChgReqFloatingId() == area && m_ChgReqApPointId() == point;
}

void FldStgMapControl::ReSettingWarpPointPrm(FloatingID fromFloatingID, eAreaPointID fromWarpPointID,
                                             FloatingID toFloatingID, eAreaPointID toWarpPointID) {
    if (FldStgFloatingControl* area = _ReqGetFloatingCtrl(fromFloatingID)) {
        area->ReSettingWarpPointPrm(fromWarpPointID, toFloatingID, toWarpPointID);
    }
}

void FldStgMapControl::ReqSubFloating(FloatingID subFloatingID) {
    m_SubFloatingCtrl->ReqSubFloating(subFloatingID);
}

void FldStgMapControl::ReqClearSubFloating() {
    m_SubFloatingCtrl->ReqClearSubFloating();
}

void FldStgMapControl::SetCameraLimit() {
    const CameraLimit* listed = engine::FindIn(m_CameraLimits, GetNowActiveFloatingID(), &CameraLimit::area);
    const CameraLimit limit = listed != nullptr ? *listed : CameraLimit();
    m_FldStgCamViewCtrl->SetLimit(limit.centre, limit.size);
}

// --- Characters

void FldStgMapControl::CreateGirl() {
    CreateGirl(_startCostume);
}

void FldStgMapControl::CreateGirl(eCostumeID costume) {
    Girl* girl = Girl::_Instantiate(costume);
    if (girl == nullptr) {
        throw std::logic_error("The girl's costume isn't loaded");
    }
    girl->_ChangeCostume(costume);
    SetUpPlayer(girl);
}

void FldStgMapControl::SetUpPlayer(scr_CharaHumanControl* human) {
    human->_SetCreateFldStgControls(this, eActionIconTYPE::PUT);
    human->RegistFootSEPrms(m_CharFootSEPrms);
    _ReqSetControlTargetChara(human);
    m_FldStgCamViewCtrl->SetFldStgNormalTarget(&human->object());
    FldStgPlayableDirector::SetReplaceCharaObj(human, m_ControlTargetPartnerCtrl.get());
}

void FldStgMapControl::SetUpPartner(scr_CharaBaseControl* partner) {
    partner->_SetCreateFldStgControls(this);
    _ReqSetControlTargetPartner(partner);
}

bool FldStgMapControl::_ReqControlTargetGirlChangeCostume(eCostumeID costume) {
    if (dynamic_cast<Girl*>(m_ControlTargetCharaCtrl.get()) == nullptr) {
        return false;
    }
    _ReqDeleteControlTargetChara();
    CreateGirl(costume);
    return true;
}

void FldStgMapControl::_ReqSetControlTargetChara(scr_CharaBaseControl* chara) {
    SetControlTarget(m_ControlTargetCharaCtrl, chara, Layer::kControlChara);
}

void FldStgMapControl::_ReqSetControlTargetPartner(scr_CharaBaseControl* chara) {
    SetControlTarget(m_ControlTargetPartnerCtrl, chara, Layer::kPartner);
}

void FldStgMapControl::_ReqDeleteControlTargetChara() {
    DeleteControlTarget(m_ControlTargetCharaCtrl);
}

void FldStgMapControl::_ReqDeleteControlTargetPartner() {
    DeleteControlTarget(m_ControlTargetPartnerCtrl);
}

void FldStgMapControl::SetControlTarget(Ref<scr_CharaBaseControl>& target, scr_CharaBaseControl* chara, int layer) {
    if (std::exchange(target, chara) == chara || chara == nullptr) {
        return;
    }
    chara->object().SetLayer(layer);
    if (!engine::Contains(m_CharaBaseControls, chara)) {
        m_CharaBaseControls.emplace_back(chara);
    }
}

void FldStgMapControl::DeleteControlTarget(Ref<scr_CharaBaseControl>& target) {
    if (scr_CharaBaseControl* chara = std::exchange(target, nullptr).get()) {
        if (m_NowActiveFloatingCtrl) {
            m_NowActiveFloatingCtrl->LetGo(*chara);
        }
        std::erase(m_CharaBaseControls, chara);
        engine::DestroyNow(&chara->object());
    }
}

void FldStgMapControl::_ReqSetJoinPartnerCatActive(bool b_Active) {
    m_IsPartnerCat_Join = b_Active;
    if (b_Active && m_ControlTargetPartnerCtrl) {
        m_ControlTargetPartnerCtrl->m_FldStgActObject->_SetActionIconActive(false, true);  // it invited to join
    }
}

bool FldStgMapControl::m_IsPartnerCat_Following() const {
    const scr_CharaBaseControl* cat = m_ControlTargetPartnerCtrl.get();
    return m_IsPartnerCat_Join && cat != nullptr &&
           cat->m_MoveCtrlMode() == scr_CharaBaseControl::eMoveCtrlMode::ControlCharaFollow && !cat->m_IsActionNow() &&
           cat->_IsCheckMoveEnable();
}

void FldStgMapControl::SetFootSEDefTargetPrmIdx(int idx) {
    if (auto* human = dynamic_cast<scr_CharaHumanControl*>(m_ControlTargetCharaCtrl.get())) {
        human->SetFootSEDefTargetPrmIdx(idx);
    }
}

// --- Menus and the item bar

void FldStgMapControl::SetMainMenuFunctionMask(int mask) {
    m_Menu->m_MainMenuFuncMask = mask;
}

void FldStgMapControl::SetStageMenuFunctionMask(int mask) {
    m_Menu->m_StageMenuFuncMask = mask;
}

void FldStgMapControl::ReqSetOnMapViewEvent(engine::Callback<void(MapViewEvent)> callback) {
    m_States->ReqSetOnMapViewEvent(std::move(callback));
}

void FldStgMapControl::ReqOpenFieldMap(engine::Callback<void(MapViewEvent)> onMapViewEvent, bool enableMenu) {
    m_States->ReqOpenFieldMap(std::move(onMapViewEvent), enableMenu);
}

void FldStgMapControl::ReqCloseFieldMap() {
    m_States->ReqCloseFieldMap();
}

std::vector<bool> FldStgMapControl::_LocalGetAdsBoxStates() const {
    const FldStg::Common::AdsBox::AdsBoxSaveData* boxes = m_Record->GiftBoxes();
    return boxes != nullptr ? boxes->GetBoxState() : std::vector<bool>();
}

void FldStgMapControl::ReqStartTutrial() {
    m_TutrialCtrl.ReqStartTutrial(FldStg::ProgressOf<FldStg::Common::ILessonProgress>());
}

void FldStgMapControl::NotTouchItemList() {
    if (!m_InputMovMask) {
        m_InputMovMask = GameInputManager::RegistInputData(GameInputManager::ePRIORITY::FLDSTG_MOV_MASK);
    }
}

void FldStgMapControl::TouchItemList() {
    if (m_InputMovMask) {
        GameInputManager::RemoveInputData(m_InputMovMask.get());
    }
}

void FldStgMapControl::SetItemSelectorVisible(bool visible) {
    Item::ItemSelector::GetInstance().SetVisible(visible);
}

Item::ItemCatalog::eItemID FldStgMapControl::RequestItemSelector_GetCurItemID() const {
    const Item::ItemSelector& bar = Item::ItemSelector::GetInstance();
    return bar.IsOperable() ? bar.CurItemID() : Item::ItemCatalog::eItemID::NONE;
}

// --- What is seen and heard

void FldStgMapControl::ReqHideFloatingName() {
    m_FloatingNameCtrl->ReqHide();
}

void FldStgMapControl::SetFloatingBGControl(kvatRsrc::RsrcTemplate::eID bgID) {
    m_Backdrop->SetBG(bgID);
}

void FldStgMapControl::SetFloatingScrnEffect(kvatRsrc::RsrcTemplate::eID effID,
                                             Game::Common::ScreenEffectManager::eTYPE type) {
    m_Backdrop->SetEffect(effID);
    m_Backdrop->ChangeScrnEffect(type);
}

void FldStgMapControl::PlayBGM() {
    PlayWorldBGM(0.0f);
    if (IsSomething(m_SoundEnvID)) {
        SoundManager::PlayENV(m_SoundEnvID);
    }
}

void FldStgMapControl::PlayWorldBGM(float fadetime) {
    if (IsSomething(m_SoundBgmIntroID)) {
        SoundManager::PlayBGM(m_SoundBgmIntroID, false, engine::Bind(this, &FldStgMapControl::OnEndPlayBGMIntro),
                              fadetime);
    } else if (IsSomething(m_SoundBgmLpID)) {
        SoundManager::PlayBGM(m_SoundBgmLpID, true, nullptr, fadetime);
    }
}

void FldStgMapControl::OnEndPlayBGMIntro() {
    if (IsSomething(m_SoundBgmLpID)) {
        SoundManager::PlayBGM(m_SoundBgmLpID);
    }
}

void FldStgMapControl::CrossFadeBGM(WavID to) {
    SoundManager::StartCrossFade(IsHeard(m_SoundBgmIntroID) ? m_SoundBgmIntroID : m_SoundBgmLpID, to, true, "",
                                 kMusicFadeSec, kMusicFadeSec);
}

// There are two players of music: with the world's in between, the next area's own would find none.
void FldStgMapControl::EndAreaBGM(WavID own, WavID next) {
    if (!IsSomething(own) || own == next || IsHeard(m_SoundBgmLpID)) {
        return;
    }
    if (!IsSomething(next)) {
        PlayWorldBGM(kMusicFadeSec);
    }
    SoundManager::Stop(SoundManager::eGROUP::BGM, own, kMusicFadeSec);
}

scr_CharaBaseControl* GirlOf(const FldStgMapControl* map_control) {
    return map_control != nullptr ? map_control->m_ControlTargetCharaCtrl.get() : nullptr;
}

const engine::Camera* CameraOf(const FldStgMapControl* map_control) {
    return map_control != nullptr && map_control->m_FldStgCamViewCtrl
               ? map_control->m_FldStgCamViewCtrl->m_AtachCamera.get()
               : nullptr;
}
