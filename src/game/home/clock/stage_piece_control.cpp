/*
 * Shows one stage's piece and blends it between two states of position, scale and colour.
 * ReqMoveTo sets the goal, and GameUpdate brings the current state nearer to it and writes that
 * state to the scene object. SetX changes the current state alone, so it shows at the next
 * GameUpdate.
 */
#include "game/home/clock/stage_piece_control.h"

#include <algorithm>

#include "engine/base/enum_key.h"
#include "engine/base/log.h"
#include "engine/physics2d/collider2d.h"
#include "engine/run/clock.h"
#include "game/field/world_list.h"
#include "game/field/world_profile.h"
#include "game/system/input/game_input_manager.h"
#include "middle/resource/resource_manager.h"

namespace Home::Clock {

using engine::SpriteRenderer;
namespace GameInputManager = Game::Common::GameInputManager;

namespace {

constexpr float NotActiveScale = 0.7f;
constexpr float NotActiveAlpha = 0.5f;

}  // namespace

StagePieceControl::StagePieceControl(engine::SceneObject& object, eStageID stage)
    : _obj(&object), _newIcon(object.FindBelow("prf_10_00_com_icn_new_obj")), _stgID(stage) {
    auto* picture = object.Get<SpriteRenderer>();
    // The stage must have a clock picture, as value() throws without one; StageStrip checks this
    // before it makes a piece.
    const kvatRsrc::RsrcSprite::eID piece = FldStg::ProfileOf(stage).clock_piece.value();
    picture->sprite = kvatMiddle::ResourceManager::GetLoadedResource(piece);
    // A missing picture is reported, but the piece is still built and can be moved and tapped.
    if (picture->sprite == nullptr) {
        engine::ReportError(engine::EnumKey(piece).ToString() + " isn't loaded: it has to lie in spr1000que200");
    }
    _sprRens = {picture, object.FindBelow("prf_01_04_clo_waku")->GetInTree<SpriteRenderer>(),
                _newIcon->GetInTree<SpriteRenderer>()};
    _nowPrms = {object.transform().Position(), object.transform().LocalScale(), picture->color};
}

void StagePieceControl::ReqMoveTo(const engine::Vector3& position, bool isActive, MoveType moveType) {
    // Starting from the current state keeps what a move doesn't set: the depth scale and the red,
    // green and blue of the colour.
    Prms goal = _nowPrms;
    goal._pos = position;
    goal._scale.x = goal._scale.y = isActive ? 1.0f : NotActiveScale;
    goal._color.a = isActive ? 1.0f : NotActiveAlpha;
    // The timer needs no change here: both ends of the blend become the same goal, so a blend that
    // is still running stays there.
    if (moveType == MoveType::Imm) {
        _nowPrms = goal;
    } else {
        _lerpSec = 0.0f;
    }
    _befLerpPrms = _nowPrms;
    _aftLerpPrms = goal;
}

void StagePieceControl::GameUpdate(bool isButton) {
    // Set before IsMoving(), which compares the elapsed time with this length.
    LerpSec = isButton ? LerpSec_Button : LerpSec_Swipe;
    if (IsMoving()) {
        // Capped so that the share ends at exactly 1 and IsMoving() turns false. After 0.15 of 0.3
        // seconds the share is 0.5: a piece on its way to the middle has scale 0.85 and alpha
        // 0.75.
        _lerpSec = std::min(_lerpSec + engine::clock::FrameTime(), LerpSec);
        const float share = _lerpSec / LerpSec;
        _nowPrms._pos = Lerp(_befLerpPrms._pos, _aftLerpPrms._pos, share);
        _nowPrms._scale = Lerp(_befLerpPrms._scale, _aftLerpPrms._scale, share);
        _nowPrms._color = Lerp(_befLerpPrms._color, _aftLerpPrms._color, share);
    }
    // Written at rest, too, or an immediate move would never reach the screen.
    _obj->transform().SetPosition(_nowPrms._pos);
    _obj->transform().SetLocalScale(_nowPrms._scale);
    for (const auto& renderer : _sprRens) {
        renderer->color = _nowPrms._color;
    }
}

void StagePieceControl::RegistInput() {
    _InputCheck = GameInputManager::RegistInputData2D(GameInputManager::ePRIORITY::CLOCK_BUTTON_PIECE,
                                                      _obj->Get<engine::Collider2D>(), false);
}

void StagePieceControl::RemoveInput() {
    GameInputManager::RemoveInputData(_InputCheck.get());
}

bool StagePieceControl::IsTrigger() const {
    return GameInputManager::IsTrigger(_InputCheck.get());
}

bool StagePieceControl::IsRelease() const {
    return GameInputManager::IsRelease(_InputCheck.get());
}

}  // namespace Home::Clock
