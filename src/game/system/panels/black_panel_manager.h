#pragma once

#include "catalogue/ids.h"
#include "game/system/panels/black_panel_control.h"

namespace engine::ui {
class Canvas;
}

// Darkens what lies behind a popup, a menu or a lesson, and keeps the touches from it:
//
//     panel_ = BlackPanelManager::ReqShowBlackPanelMat(canvas, ePRIORITY::POPUP, FadeType::Imm);
//     ...
//     BlackPanelManager::ReqHideBlackPanel(panel_, FadeType::Fade);
//
// Eight panels can be asked for at once, and only the topmost is drawn. Requests answer an id, or -1 when there is none
// left; every operation takes -1 and does nothing.
namespace Game::Common::BlackPanel::BlackPanelManager {

using FadeStatus = BlackPanelControl::FadeStatus;
using ePRIORITY = InputCheckData::ePRIORITY;

void Initialize();
void RegistReqLoadResources();
void GameUpdate();

// Just behind an object of the scene, or just under a canvas. Nothing below the priority can be touched.
int ReqShowBlackPanelMat(const engine::SceneObject* object, ePRIORITY enableInputPriority, FadeType fadeType);
int ReqShowBlackPanelMat(const engine::ui::Canvas* canvas, ePRIORITY enableInputPriority, FadeType fadeType);
// Over nearly everything, for lessons.
int ReqShowBlackPanelScrnCurtain(FadeType fadeType);
void ReqHideBlackPanel(int id, FadeType fadeType);

// Cuts a hole into the panel: touches pass where the collider is, and a panel on a canvas takes the shape of the
// sprite. With a shape and no collider nothing is kept from being touched any more.
void ReqSetHollowOutMask(int id, engine::Collider2D* col, kvatRsrc::RsrcSprite::eID sprID);
void SetHollowOutSprite(int id, engine::SpritePtr spr);
void SetHollowOutInputCheck(int id, engine::Collider2D* col);

FadeStatus GetFadeStatus(int id);
int GetUISortOrder();  // just above the panel on a canvas; -1 while there is none

// Things on the panel, a pointing hand for instance. They go with it.
engine::SceneObject* ReqCreateChildObj(int id, kvatRsrc::RsrcTemplate::eID templateId);

}  // namespace Game::Common::BlackPanel::BlackPanelManager
