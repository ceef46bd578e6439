#pragma once

#include "game/worlds/blue/central/core/core_boards.h"
#include "game/zoom/kit/close_up.h"

namespace FldStg::Blue::Central {

// The core's boards, one at a time under the face that it belongs to. Arrows slide to the next; a button takes the last
// touch back, wherever it was made. The tenth touch is judged. There is no clue but the wish in each face's bubble.
class ZoomContentCore final : public Zoom::CloseUp,
                              public Zoom::IZoomContentInput,
                              public Zoom::IZoomContentInputReset,
                              public Zoom::IZoomContentValidateSuccessCustomizable {
public:
    ZoomContentCore();

private:
    enum class eState { Nazotoki, Judge, JudgeAfter, Clear };
    enum class eMoveKind { Left = +1, Right = -1 };  // by the arrow; steps along the ring of faces

    void ContentInit() override;
    void ContentRunning() override;
    void PushRESET() override;
    Zoom::eValidateResult Validate() override;
    void SuccessActionStart() override;
    void SuccessActionRunning() override;
    bool IsEndActionSuccess() override { return _successSeconds <= 0.0f; }

    void TouchPanel();
    engine::Task<> TurnTo(eMoveKind way);
    engine::Task<> TakeBack();
    engine::Task<> Slide(eMoveKind way);
    engine::Task<> PopUpWish();

    void Draw();
    void DrawBoard(int view, eCharaKind chara) const;

    CoreBoards _boards;
    eState m_state = eState::Nazotoki;
    eCharaKind m_nowChara = eCharaKind::Black;
    int m_nowPanel = 0;  // which of the two views is shown
    engine::Color m_defBckColor;
    float _successSeconds = 0.0f;
};

}  // namespace FldStg::Blue::Central
