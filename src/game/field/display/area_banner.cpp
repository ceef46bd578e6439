#include "game/field/display/area_banner.h"

#include "catalogue/rsrc_anim.h"
#include "catalogue/rsrc_sprite.h"
#include "catalogue/rsrc_template.h"
#include "engine/run/clock.h"
#include "engine/ui/canvas.h"
#include "engine/ui/graphic.h"
#include "game/field/fld_stg_map_control.h"
#include "game/system/objects/hierarchy_object_manager.h"
#include "game/system/panels/black_panel_manager.h"
#include "game/system/stage_id.h"
#include "middle/resource/resource_manager.h"

namespace FldStg::Common {

using engine::ui::Image;
using kvatRsrc::RsrcAnim::eID::ani0300mapfrmmovend;
using kvatRsrc::RsrcAnim::eID::ani0300mapfrmmovin;
using kvatRsrc::RsrcTemplate::eID::prf0300mapfrmmov;
using Sprite = kvatRsrc::RsrcSprite::eID;

namespace {

constexpr int InChageFloatingSortOrder = 21000;  // above the fade
constexpr float StartEndWaitTime = 3.0f;

// Each number up to 12 has a picture, and they follow each other in the catalogue.
constexpr int kNumbers = 13;
static_assert(static_cast<int>(Sprite::spr1000fntS12) - static_cast<int>(Sprite::spr1000fntS0) == kNumbers - 1);
static_assert(static_cast<int>(Sprite::spr1000fntSeff12) - static_cast<int>(Sprite::spr1000fntSeff0) == kNumbers - 1);

engine::SpritePtr PictureOf(int number, Sprite zero) {
    return kvatMiddle::ResourceManager::GetLoadedResource(
        static_cast<Sprite>(static_cast<int>(zero) + (number < kNumbers ? number : 0)));
}

}  // namespace

FldStgFloatingNameCtrl::FldStgFloatingNameCtrl(FldStgMapControl* map) : _parMapCtrl(map) {}

void FldStgFloatingNameCtrl::ResourceLoad() {
    _parMapCtrl->ReqAddLoadResource({prf0300mapfrmmov, ani0300mapfrmmovin, ani0300mapfrmmovend});
}

void FldStgFloatingNameCtrl::LoadedAfterSetting() {
    _objName = HierarchyObject::HierarchyObjectManager::CreateSceneObject(prf0300mapfrmmov, Page::PageID::Stage);
    _nameAnimCtrl = ObjectAnimationController::TakeOver(*_objName->FindBelow("bg"));
    Clear();
}

void FldStgFloatingNameCtrl::GameUpdate() {
    if (_ctrlStatus == CtrlStatus::WaitEnd) {
        _workTime -= engine::clock::FrameTime();
        if (_workTime <= 0.0f) {
            ReqHide();
        }
    }
    SetSortOrder();
}

void FldStgFloatingNameCtrl::ReqShow(Type type, FloatingID floatingID) {
    _type = type;
    const int number = _parMapCtrl->GetFloatingNo(floatingID);
    if (number < 0) {
        return;
    }
    if (!IsShow() || _ctrlStatus == CtrlStatus::End || number != _floatingNo) {
        Appear(number);
    } else if (type == Type::Menu && _ctrlStatus == CtrlStatus::WaitEnd) {
        _ctrlStatus = CtrlStatus::Idle;
    }
}

void FldStgFloatingNameCtrl::Appear(int floatingNo) {
    _ctrlStatus = CtrlStatus::In;
    _floatingNo = floatingNo;
    SetSortOrder();
    _objName->SetActive(true);
    SetNumber("stg", StageNumber(_parMapCtrl->GetStageID()));
    SetNumber("no", floatingNo);
    Play(ani0300mapfrmmovin);
}

void FldStgFloatingNameCtrl::ReqHide() {
    if (IsShow()) {
        _ctrlStatus = CtrlStatus::End;
        Play(ani0300mapfrmmovend);
    }
}

void FldStgFloatingNameCtrl::Play(kvatRsrc::RsrcAnim::eID animation) {
    _nameAnimCtrl->_ChangeSetAnimtion(animation, engine::Bind(this, &FldStgFloatingNameCtrl::OnAnimation),
                                      ClipPackPlayer::eAnimPlayMODE::TermEnd, false);
}

void FldStgFloatingNameCtrl::OnAnimation(engine::SceneObject* /*object*/,
                                         ObjectAnimationController::eLayerLIST /*layer*/,
                                         ClipPackPlayer::eUpdateRES result, ClipPackPlayer::eTermINFO /*term*/) {
    if (result != ClipPackPlayer::eUpdateRES::EXEC_END) {
        return;
    }
    if (_ctrlStatus == CtrlStatus::In) {
        _ctrlStatus = _type == Type::Menu ? CtrlStatus::Idle : CtrlStatus::WaitEnd;
        _workTime = StartEndWaitTime;
    } else if (_ctrlStatus == CtrlStatus::End) {
        Clear();
    }
}

// With its glow behind it.
void FldStgFloatingNameCtrl::SetNumber(std::string_view name, int number) {
    _objName->GetBelow<Image>(name)->sprite = PictureOf(number, Sprite::spr1000fntS0);
    _objName->GetBelow<Image>(std::string(name) + "_eff")->sprite = PictureOf(number, Sprite::spr1000fntSeff0);
}

// With the menu it lies just above the menu's dark panel, and so below the popups.
void FldStgFloatingNameCtrl::SetSortOrder() {
    const int above_panel = _type == Type::Menu ? Game::Common::BlackPanel::BlackPanelManager::GetUISortOrder() : -1;
    _objName->Get<engine::ui::Canvas>()->SetSortingOrder(above_panel >= 0 ? above_panel : InChageFloatingSortOrder);
}

void FldStgFloatingNameCtrl::Clear() {
    for (Image* image : _objName->GetAllInTree<Image>()) {
        image->color = {1.0f, 1.0f, 1.0f, 0.0f};
    }
    _objName->SetActive(false);
    _floatingNo = -1;
    _ctrlStatus = CtrlStatus::NotActive;
}

}  // namespace FldStg::Common
