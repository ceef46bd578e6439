#include "game/works/cats/sonar_objects.h"

#include "catalogue/rsrc_anim.h"
#include "catalogue/rsrc_mat.h"
#include "game/characters/scr_chara_human_control.h"
#include "game/field/approach/action_icon_manager.h"
#include "game/field/fld_stg_floating_control.h"
#include "game/field/timeline/fld_stg_playable_director.h"
#include "middle/resource/resource_manager.h"

namespace FldStg::Common::Implement {

// --- A hidden spot

void FldStgBlueIconObject2ndCommon::Init() {
    FldStgActionObject::Init();
    m_defMaterial = m_ActionIconData->Renderer().SharedMaterial();
    SetIcon(eIconKind::BlueIcon);
}

void FldStgBlueIconObject2ndCommon::SetIcon(eIconKind kind) {
    engine::Renderer& icon = m_ActionIconData->Renderer();
    switch (kind) {
        case eIconKind::BlueIcon:
            icon.SetMaterial(kvatMiddle::ResourceManager::GetLoadedResource(kvatRsrc::RsrcMat::eID::mtl0300icnactblu));
            break;
        case eIconKind::Default:
            icon.SetMaterial(m_defMaterial);
            break;
        case eIconKind::End:
            _SetActionIconActive(false, false);
            break;
    }
    m_iconKind = kind;
}

// A blue icon is seen from afar.
void FldStgBlueIconObject2ndCommon::_ActionIconViewControlUpdate() {
    if (m_iconKind != eIconKind::BlueIcon) {
        FldStgActionObject::_ActionIconViewControlUpdate();
        return;
    }
    const scr_CharaBaseControl& girl = m_ParentCtrlWork->girl();
    const bool is_free = !girl.m_IsActionNow() && m_ParentCtrlWork->area().m_IsActionIconEnable() &&
                         girl.m_MoveCtrlMode() == scr_CharaBaseControl::eMoveCtrlMode::UserFreeRun;
    m_ActionIconData->SetVisible(m_isVisible && is_free && !m_LinkSensorBuoy->m_IsActionIconApprochTriger());
    m_ActionIconData->SetPosition(_GetAIconPostsion());
    m_ActionIconCancelOrder_1frm = false;
}

// --- The panel

FldStgSonarPanelObject2ndCommon::FldStgSonarPanelObject2ndCommon(FldStgCtrlWork* work, engine::SceneObject* object,
                                                                 const SonarPanelData& data)
    : FldStgActionObject(work, object), m_data(data) {
    if (engine::SceneObject* waves = kvatMiddle::ResourceManager::GetLoadedResource(m_data.m_animObjId)) {
        m_waves.SetObject(*waves);
    }
    ShowWaves(false);
}

void FldStgSonarPanelObject2ndCommon::Update() {
    switch (m_CtrlStatus) {
        case eCtrlSTATUS::Off:
            break;
        case eCtrlSTATUS::GetOn:
            FldStgPlayableDirector::Create(m_data.m_sonarStartTlId);
            m_CtrlStatus = eCtrlSTATUS::GettingOn;
            break;
        case eCtrlSTATUS::GettingOn:
            BeginSearch();
            break;
        case eCtrlSTATUS::On:
            m_CtrlStatus = _IsActionIconApproachCheck() ? eCtrlSTATUS::Leave : eCtrlSTATUS::On;
            break;
        case eCtrlSTATUS::Leave:
            BeginToLeave();
            break;
        case eCtrlSTATUS::Leaving:
            EndLeaving();
            break;
        case eCtrlSTATUS::Finish:
            _SetActionIconActive(!m_isEnd, false);
            m_CtrlStatus = eCtrlSTATUS::Off;
            break;
    }
}

void FldStgSonarPanelObject2ndCommon::CatGetOn() {
    _SetActionIconActive(false, false);
    m_ParentCtrlWork->_ReqFieldCtrlEventStart();
    m_CtrlStatus = eCtrlSTATUS::GetOn;
}

void FldStgSonarPanelObject2ndCommon::BeginSearch() {
    if (FldStgPlayableDirector::IsPlayEnd(m_data.m_sonarStartTlId)) {
        m_ParentCtrlWork->_ReqFieldCtrlEventFinsh();
        _SetActionIconActive(true, false);
        ShowWaves(true);
        m_waves.Loop(AnimID::ani0326effsonarlp);
        m_CtrlStatus = eCtrlSTATUS::On;
    }
}

void FldStgSonarPanelObject2ndCommon::CatLeave(bool isEnd) {
    ShowWaves(false);
    m_isEnd = isEnd;
    m_CtrlStatus = eCtrlSTATUS::Leave;
}

void FldStgSonarPanelObject2ndCommon::BeginToLeave() {
    _SetActionIconActive(false, false);
    m_ParentCtrlWork->_ReqFieldCtrlEventStart();
    FldStgPlayableDirector::Create(m_data.m_sonarFinishTlId);
    m_CtrlStatus = eCtrlSTATUS::Leaving;
}

void FldStgSonarPanelObject2ndCommon::EndLeaving() {
    if (FldStgPlayableDirector::IsPlayEnd(m_data.m_sonarFinishTlId)) {
        m_ParentCtrlWork->_ReqFieldCtrlEventFinsh();
        ShowWaves(false);
        m_CtrlStatus = eCtrlSTATUS::Finish;
    }
}

void FldStgSonarPanelObject2ndCommon::ShowWaves(bool shown) {
    FldStgCtrlWork::SetShownIfThere(m_data.m_animObjId, shown);
}

}  // namespace FldStg::Common::Implement
