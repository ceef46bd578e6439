#include "game/worlds/blue/central/core/core_puzzle.h"

#include "catalogue/rsrc_anim.h"
#include "catalogue/rsrc_sprite.h"
#include "engine/picture/sprite_renderer.h"
#include "engine/run/clock.h"
#include "game/zoom/puzzle.h"

namespace FldStg::Blue::Central {

namespace {

enum Part { Base, Cover, CharaAnim, ArrL, ArrR, CountBase, CountRed, Back, Count_L, Count_R, FirstWish };
// There are two views, so that one can slide in while the other leaves.
enum ViewPart { Board, CharaBase, PanelBase, Face, Sweat, Cheers, FirstPanel };

constexpr int Of(int view, int part) {
    return 100 * (view + 1) + part;
}

constexpr Slot kParts[] = {
    Slot(Base, prf0326quecorbase),
    Slot(Cover, prf0326quecorcov),
    Slot(CharaAnim, prf0326quecorani),
    Slot(ArrL, prf0326quecorarrL).Touched(),
    Slot(ArrR, prf0326quecorarrR).Touched(),
    Slot(CountBase, prf0326quecorcntbase),
    Slot(CountRed, prf0326quecorcntred),
    Slot(Back, prf0326quecorcntbac).Touched(),
    Slot(Count_L, prf0326quecorfntLL),  // a 1
    Slot(Count_R, prf0326quecorfntLR).Dial(Zoom::kDigits),
};

constexpr Zoom::PrefabID kPanels[] = {prf0326quecorpnl0, prf0326quecorpnl1, prf0326quecorpnl2,
                                      prf0326quecorpnl3, prf0326quecorpnl4, prf0326quecorpnl5,
                                      prf0326quecorpnl6, prf0326quecorpnl7, prf0326quecorpnl8};

// By eCharaKind.
constexpr struct Chara {
    Zoom::PrefabID wish;
    SpriteID usual, clear, miss;
    Zoom::AnimID wait, left, right;  // the clips are named for the way that the board leaves
} kCharas[] = {
    {prf0326quecorreqbht, spr0326quecorchrbhtdef, spr0326quecorchrbhtcle, spr0326quecorchrbhtmis,
     ani0326quecoranibhtidl, ani0326quecoranibhtR, ani0326quecoranibhtL},
    {prf0326quecorreqblu, spr0326quecorchrbludef, spr0326quecorchrblucle, spr0326quecorchrblumis,
     ani0326quecoranibluidl, ani0326quecoranibluR, ani0326quecoranibluL},
    {prf0326quecorreqcat, spr0326quecorchrcatdef, spr0326quecorchrcatcle, spr0326quecorchrcatmis,
     ani0326quecoranicatidl, ani0326quecoranicatR, ani0326quecoranicatL},
    {prf0326quecorreqali, spr0326quecorchralidef, spr0326quecorchralicle, spr0326quecorchralimis,
     ani0326quecoranialiidl, ani0326quecoranialiR, ani0326quecoranialiL},
};

constexpr float MOVE_TIME = 0.4f;
constexpr float kSlideWidth = 3.7f;
constexpr float kSuccessSeconds = 0.75f;
const ButtonLook kArrowLook{
    .tint = engine::Color::FromText("#C8C8C8"), .has_own_tint = true, .release_sound = snd0326secorpnlswitch};
constexpr ButtonLook kBackLook{.pictures = {spr0326quecorcntbacoff, spr0326quecorcntbacon},
                               .release_sound = snd1000secomback};

const Chara& LookOf(eCharaKind chara) {
    return kCharas[static_cast<int>(chara)];
}

int WishOf(eCharaKind chara) {
    return FirstWish + static_cast<int>(chara);
}

}  // namespace

ZoomContentCore::ZoomContentCore()
    : CloseUp(kParts,
              {spr0326quecorpnlred, spr0326quecorpnlblu, spr0326quecorcntbacon, ani0326quecorreqin, ani0326quecorcntred,
               snd0326secorpnlswitch, snd1000seemopop, snd0326secorpnltouch, snd1000secomback}) {
    for (int wish = FirstWish; const Chara& chara : kCharas) {
        AddSlot(Slot(wish++, chara.wish));
        Need({chara.usual, chara.clear, chara.miss, chara.wait, chara.left, chara.right});
    }
    for (const int view : {0, 1}) {
        const int board = Of(view, Board);
        AddSlot(Slot(board, view == 0 ? "panel_group" : "sub_panel_group").Group().AtDepth(kUsualDepth));
        AddSlot(Slot(Of(view, CharaBase), prf0326quecorchrbase).Under(board));
        AddSlot(Slot(Of(view, PanelBase), prf0326quecorpnlbase).Under(board));
        AddSlot(Slot(Of(view, Face), prf0326quecorchr).Under(board));
        AddSlot(Slot(Of(view, Sweat), prf0326quecorchremomis).Under(board));
        AddSlot(Slot(Of(view, Cheers), prf0326quecorchremoclear).Under(board));
        for (int part = FirstPanel; const Zoom::PrefabID panel : kPanels) {
            AddSlot(Slot(Of(view, part++), panel).Under(Of(view, PanelBase)).AtDepth(-0.1f).Tapped());
        }
    }
}

void ZoomContentCore::ContentInit() {
    m_defBckColor = The(Back).renderer().color;
    The(Back).SetPicture(kBackLook.pictures.rest);
    Draw();
}

// --- Playing

void ZoomContentCore::ContentRunning() {
    if (The(ArrL).ActAsButton(kArrowLook)) {
        Play(TurnTo(eMoveKind::Left));
    } else if (The(ArrR).ActAsButton(kArrowLook)) {
        Play(TurnTo(eMoveKind::Right));
    } else if (_boards.CanUndo() && The(Back).ActAsButton(kBackLook)) {
        Play(TakeBack());
    } else if (_boards.GetCount() > 0) {
        TouchPanel();
    }
}

void ZoomContentCore::TouchPanel() {
    for (int position = 0; position < CoreBoards::kPanelCount; ++position) {
        if (The(Of(m_nowPanel, FirstPanel + position)).IsTapped()) {
            _boards.Flip(m_nowChara, position);
            Sound(snd0326secorpnltouch);
            m_state = _boards.GetCount() == 0 ? eState::Judge : eState::Nazotoki;
            Draw();
        }
    }
}

Task<> ZoomContentCore::TurnTo(eMoveKind way) {
    co_await Slide(way);
    co_await PopUpWish();
}

Task<> ZoomContentCore::TakeBack() {
    const eCharaKind goal = _boards.BackChara();
    const bool is_elsewhere = goal != m_nowChara;
    const eMoveKind way = goal == Beside(m_nowChara, 1) ? eMoveKind::Left : eMoveKind::Right;
    while (m_nowChara != goal) {
        co_await Slide(way);
    }
    _boards.Undo();
    m_state = eState::Nazotoki;
    Draw();
    if (is_elsewhere) {
        co_await PopUpWish();
    }
}

void ZoomContentCore::PushRESET() {
    _boards = {};
    m_state = eState::Nazotoki;
    m_nowChara = eCharaKind::Black;
    The(CharaAnim).StartClip(LookOf(m_nowChara).wait);
    Draw();
}

eValidateResult ZoomContentCore::Validate() {
    if (m_state != eState::Judge) {
        return eValidateResult::None;
    }
    if (_boards.IsSolved()) {
        m_state = eState::Clear;
        return eValidateResult::Success;
    }
    m_state = eState::JudgeAfter;
    Draw();
    The(CountRed).LoopClip(ani0326quecorcntred);
    return eValidateResult::Failure;
}

void ZoomContentCore::SuccessActionStart() {
    _successSeconds = kSuccessSeconds;
}

void ZoomContentCore::SuccessActionRunning() {
    _successSeconds -= engine::clock::FrameTime();
}

// --- What is seen

Task<> ZoomContentCore::Slide(eMoveKind way) {
    const eCharaKind next = Beside(m_nowChara, static_cast<int>(way));
    const float travel = way == eMoveKind::Left ? kSlideWidth : -kSlideWidth;
    Prop& leaving = The(Of(m_nowPanel, Board));
    Prop& coming = The(Of(1 - m_nowPanel, Board));
    DrawBoard(1 - m_nowPanel, next);
    coming.Show();
    The(WishOf(m_nowChara)).Hide();
    The(CharaAnim).StartClip(way == eMoveKind::Left ? LookOf(m_nowChara).left : LookOf(m_nowChara).right);
    for (Tween slide(MOVE_TIME); !slide.IsOver() || !The(CharaAnim).IsClipOver(); slide.Step()) {
        const float gone = travel * slide.Rate();
        leaving.MoveTo(leaving.Home().x + gone, leaving.Home().y);
        coming.MoveTo(coming.Home().x + gone - travel, coming.Home().y);
        co_await engine::NextFrame();
    }
    coming.GoHome();
    leaving.Hide();
    m_nowPanel = 1 - m_nowPanel;
    m_nowChara = next;
}

Task<> ZoomContentCore::PopUpWish() {
    Sound(snd1000seemopop);
    Prop& wish = The(WishOf(m_nowChara));
    wish.Show();
    return wish.Animate(ani0326quecorreqin);
}

void ZoomContentCore::Draw() {
    DrawBoard(m_nowPanel, m_nowChara);
    The(Of(m_nowPanel, Board)).Show();
    The(Of(1 - m_nowPanel, Board)).Hide();
    for (int wish = FirstWish; wish < FirstWish + kCharaCount; ++wish) {
        The(wish).Show(wish == WishOf(m_nowChara));
    }
    The(Count_L).Show(_boards.GetCount() == CoreBoards::COUNT_MAX);
    The(Count_R).ShowFace(_boards.GetCount() % CoreBoards::COUNT_MAX);
    The(CountRed).Show(m_state == eState::JudgeAfter);
    The(Back).SetTint(_boards.CanUndo() ? m_defBckColor : engine::Color::FromText("#B3B3B3"));
}

void ZoomContentCore::DrawBoard(int view, eCharaKind chara) const {
    for (int position = 0; position < CoreBoards::kPanelCount; ++position) {
        The(Of(view, FirstPanel + position))
            .SetPicture(_boards.IsRed(chara, position) ? spr0326quecorpnlred : spr0326quecorpnlblu);
    }
    const bool has_failed = m_state == eState::JudgeAfter;
    const bool is_glad = !has_failed && _boards.IsBlue(chara);
    const Chara& look = LookOf(chara);
    The(Of(view, Face)).SetPicture(has_failed ? look.miss : is_glad ? look.clear : look.usual);
    The(Of(view, Sweat)).Show(has_failed);
    The(Of(view, Cheers)).Show(is_glad);
}

}  // namespace FldStg::Blue::Central
