#pragma once

#include "game/works/base/anim_class.h"
#include "game/worlds/tutorial/lessons/lesson.h"

namespace FldStg::Tutrial::_04 {

// The lamp with a piece in it. Without the broom in her hand she only reaches out; with it the close-up plays, and the
// piece falls to the floor.
class FSCW_GimmickLight final : public GimickZoomCommonCtrl {
public:
    explicit FSCW_GimmickLight(FldStgFloatingControl* area);

    int Tries() const { return m_tries; }  // how often she has come to it

private:
    Task<> LoadAsync() override;
    void Initialize() override;
    void OnRestored() override;
    bool CheckClear() override;
    bool CustomizeZoomStartFlag() override;
    void ClearZoomEvent() override;

    Task<> ReachOut();
    Task<> DropPiece();

    AnimClass m_piece;
    int m_tries = 0;
};

// Using an item in the field: once she has picked up the broom, it is taken in hand and used on the lamp.
class FSCW_GimmickBroom final : public Lesson {
public:
    FSCW_GimmickBroom(FldStgFloatingControl* area, TouchGimmick* broom, FSCW_GimmickLight* lamp);

private:
    bool IsLearnt() const override;
    Task<> Teach() override;
    Task<> TeachTakingInHand();
    Task<> HaveLampTried();

    engine::Ref<TouchGimmick> m_broom;
    engine::Ref<FSCW_GimmickLight> m_lamp;
};

}  // namespace FldStg::Tutrial::_04
