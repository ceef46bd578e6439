#pragma once

#include <vector>

#include "engine/picture/sprite_renderer.h"
#include "engine/scene/scene_object.h"
#include "game/system/input/input_check_data.h"
#include "game/system/stage_id.h"

namespace Home::Clock {

// One stage on the clock's strip: large and bright in the middle, small and pale beside it.
class StagePieceControl {
public:
    enum class MoveType { Imm, Lerp };

    StagePieceControl(engine::SceneObject& object, eStageID stage);

    eStageID StageID() const { return _stgID; }
    float X() const { return _nowPrms._pos.x; }
    void SetX(float x) { _nowPrms._pos.x = x; }

    void ReqMoveTo(const engine::Vector3& position, bool isActive, MoveType moveType);
    bool IsMoving() const { return _lerpSec < LerpSec; }
    void GameUpdate(bool isButton);  // an arrow moves the pieces more slowly than a finger

    void SetNewIcon(bool isShown) { _newIcon->SetActive(isShown); }
    bool GetNewIconState() const { return _newIcon->IsActiveSelf(); }

    void RegistInput();
    void RemoveInput();
    bool IsTrigger() const;
    bool IsRelease() const;

private:
    static constexpr float LerpSec_Button = 0.3f;
    static constexpr float LerpSec_Swipe = 0.12f;

    struct Prms {
        engine::Vector3 _pos;
        engine::Vector3 _scale;
        engine::Color _color;
    };

    engine::Ref<engine::SceneObject> _obj;
    engine::Ref<engine::SceneObject> _newIcon;
    std::vector<engine::Ref<engine::SpriteRenderer>> _sprRens;  // picture, frame and new mark
    engine::Ref<Game::Common::InputCheckData> _InputCheck;
    eStageID _stgID;
    Prms _nowPrms;
    Prms _befLerpPrms;
    Prms _aftLerpPrms;
    float LerpSec = LerpSec_Button;
    float _lerpSec = LerpSec_Button;  // into the blend
};

}  // namespace Home::Clock
