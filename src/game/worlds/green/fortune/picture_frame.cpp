#include "game/worlds/green/fortune/picture_frame.h"

#include <algorithm>

#include "catalogue/rsrc_anim.h"
#include "catalogue/rsrc_sprite.h"
#include "engine/run/clock.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/system/sound/sound_manager.h"
#include "game/zoom/puzzle.h"

namespace FldStg::Green::Fortune {

namespace {

using Saved = FldStgProgressCtrl_Fortune;

// clang-format off
enum Part {
    WholeBase, TornPicture, MendedPicture, Cover, CoverShadow, Lock, CornerLT, CornerLB, CornerRT, CornerRB,
    CloseBase, PanelL, PanelR, Piece, UnitedPanels, OpenCover, OpenShadow, ShutCover, ClipTL, ClipTR, ClipL, ClipR,
    Fade,
};
// clang-format on

constexpr SpriteID kCovers[] = {spr0305quefrmpnrcovcls, spr0305quefrmpnrcovopn};
constexpr SpriteID kLocks[] = {spr0305quefrmpnrclplock, spr0305quefrmpnrclpunlock};

constexpr Slot kParts[] = {
    Slot(WholeBase, prf0305quefrmpnrbase),
    Slot(TornPicture, prf0305quefrmpnrprfbase),
    Slot(MendedPicture, prf0305quefrmpnrprfaft).Hidden(),
    Slot(Cover, prf0305quefrmpnrcov).Tapped().Dial(kCovers),
    Slot(CoverShadow, prf0305quefrmpnrcovsdw),
    Slot(Lock, prf0305quefrmpnrclp).Dial(kLocks),
    Slot(CornerLT, prf0305quefrmpnrprtornTL).Tapped(),
    Slot(CornerLB, prf0305quefrmpnrprtornBL).Tapped(),
    Slot(CornerRT, prf0305quefrmpnrprtornTR).Tapped(),
    Slot(CornerRB, prf0305quefrmpnrprtornBR).Tapped(),
    Slot(CloseBase, prf0305quefrmiptbase),
    Slot(PanelL, prf0305quefrmiptpnl01L).Touched(),
    Slot(PanelR, prf0305quefrmiptpnl01R).Touched(),
    Slot(Piece, prf0305quefrmiptitm).Tapped(),
    Slot(UnitedPanels, prf0305quefrmiptpnl02).Hidden(),
    Slot(OpenCover, prf0305quefrmiptpnlopn),
    Slot(OpenShadow, prf0305quefrmiptpnlsdw),
    Slot(ShutCover, prf0305quefrmiptpnlcls),
    Slot(ClipTL, prf0305quefrmiptclp).At(-1.3f, 0.674f, 5.5f),
    Slot(ClipTR, prf0305quefrmiptclp).At(1.3f, 0.674f, 5.5f),
    Slot(ClipL, prf0305quefrmiptclp).At(-2.6f, 0.0f, 5.5f),
    Slot(ClipR, prf0305quefrmiptclp).At(2.6f, 0.0f, 5.5f),
    Slot(Fade, prf0305quefrmcomfade).Hidden(),
};

constexpr struct {
    Part part;
    eItemID item;
    bool Saved::*isSet;
} kCorners[] = {
    {CornerLB, eItemID::Grn_FRAME_LB, &Saved::isSetFrame_lb},
    {CornerLT, eItemID::Grn_FRAME_LT, &Saved::isSetFrame_lt},
    {CornerRB, eItemID::Grn_FRAME_RB, &Saved::isSetFrame_rb},
    {CornerRT, eItemID::Grn_FRAME_RT, &Saved::isSetFrame_rt},
};

// Where a panel stops. Both at the last of these is the answer.
constexpr struct {
    Part part;
    float outside, atThePiece, together;
} kPanels[] = {
    {PanelL, -1.585f, -1.28f, -0.687f},
    {PanelR, 1.585f, 1.26f, 0.658f},
};

constexpr float kRestSeconds = 0.2f;
constexpr float kLookSeconds = 1.5f;

}  // namespace

ZoomFrameCtrl::ZoomFrameCtrl()
    : AreaCloseUp(kParts, {ani0305quefrmiptpnl02, ani0305quefrmcomfadeBO, ani0305quefrmcomfadeBI,
                           ani0305quefrmpnrprfaft, snd0304seusescrap, snd0305sefrmunlock, snd0305sefrmopn,
                           snd0305sefrmslide, snd0305sefrmmatch, snd0305sefrmchange, snd0305sefrmshine}) {}

void ZoomFrameCtrl::ContentLocalStart() {
    The(ClipTL).SetAngle(0.0f);
    The(ClipTR).SetAngle(0.0f);
    The(ClipL).SetAngle(90.0f);
    The(ClipR).SetAngle(-90.0f);
    m_isLocked = !Record().IsSetAllFrame();
    ChangeZoom(false);
}

// Shows one of the two views, as the record has it.
void ZoomFrameCtrl::ChangeZoom(bool is_close) {
    m_isZoom = is_close;
    const bool is_open = Record().isOpenPanel;
    Show({WholeBase, TornPicture, Cover, Lock}, !is_close);
    The(CoverShadow).Show(!is_close && is_open);
    The(Cover).ShowFace(is_open ? 1 : 0);
    The(Lock).ShowFace(m_isLocked ? 0 : 1);
    for (const auto& corner : kCorners) {
        The(corner.part).Show(!is_close);
        The(corner.part).SetDrawn(Record().*corner.isSet);
    }

    The(CloseBase).Show(is_close);
    Show({OpenCover, OpenShadow, PanelL, PanelR}, is_close && is_open);
    The(Piece).Show(is_close && is_open && !Record().isGetPieceD);
    The(ShutCover).Show(is_close && !is_open);
    Show({ClipTL, ClipTR, ClipL, ClipR}, is_close && m_isLocked);
}

void ZoomFrameCtrl::AcceptItems() {
    for (const auto& corner : kCorners) {
        if (UseOn(corner.part, corner.item)) {
            Record().*corner.isSet = true;
            The(corner.part).SetDrawn(true);
            Sound(snd0304seusescrap);
        }
    }
    if (m_isLocked && Record().IsSetAllFrame()) {
        Play(Unlock());
    }
}

Task<> ZoomFrameCtrl::Unlock() {
    co_await WaitForItemBar();
    co_await Seconds(0.75f);
    m_isLocked = false;
    Sound(snd0305sefrmunlock);
    ChangeZoom(false);
}

void ZoomFrameCtrl::ContentRunning() {
    if (The(Cover).IsTapped()) {
        ChangeZoom(true);
    } else if (m_isZoom && !m_isLocked && !Record().isOpenPanel && IsFingerLifted()) {
        Record().isOpenPanel = true;
        Sound(snd0305sefrmopn);
        ChangeZoom(true);
    } else {
        PushPanels();
    }
}

void ZoomFrameCtrl::OfferItems() {
    if (Take(Piece, eItemID::Grn_PIECE_D)) {
        Record().isGetPieceD = true;
    }
}

// The first frame of a finger on a panel only tells where it is, also when it has slid there from elsewhere.
void ZoomFrameCtrl::PushPanels() {
    const auto* held = std::ranges::find_if(kPanels, [this](const auto& each) { return The(each.part).IsHeld(); });
    if (held == std::end(kPanels)) {
        m_push.reset();
        return;
    }
    Prop& panel = The(held->part);
    if (!m_push || m_push->panel != &panel) {
        m_push = Push{&panel, Finger().x};
        return;
    }
    const float way = Finger().x - std::exchange(m_push->fingerX, Finger().x);
    const float inside = Record().isGetPieceD ? held->together : held->atThePiece;
    const float x = std::clamp(panel.Place().x + way, std::min(held->outside, inside), std::max(held->outside, inside));
    HearSlide(way, x != panel.Place().x);
    panel.MoveTo(x, panel.Place().y);
}

// Once when it sets out after a rest, and whenever the finger turns round.
void ZoomFrameCtrl::HearSlide(float finger_way, bool has_moved) {
    Push& push = *m_push;
    if (has_moved) {
        push.isAtRest |= std::exchange(push.stillSeconds, 0.0f) >= kRestSeconds;
    } else {
        push.stillSeconds += engine::clock::FrameTime();
    }
    const bool sets_out = has_moved && push.isAtRest && !SoundManager::IsPlay(snd0305sefrmslide);
    if (sets_out || finger_way * push.way < 0.0f) {
        Sound(snd0305sefrmslide);
        push.isAtRest = false;
    }
    if (finger_way != 0.0f) {
        push.way = finger_way;
    }
}

eValidateResult ZoomFrameCtrl::Validate() {
    if (!std::ranges::all_of(kPanels, [this](const auto& each) { return The(each.part).Place().x == each.together; })) {
        return eValidateResult::None;
    }
    Sound(snd0305sefrmmatch);
    m_isZoom = false;  // there is no way back any more
    return eValidateResult::SuccessSilent;
}

void ZoomFrameCtrl::ContentFinishAction() {
    if (!IsPlaying()) {
        Play(Unite());
    }
}

// The field closes the window, once it has swapped its own picture.
Task<> ZoomFrameCtrl::Unite() {
    Sound(snd0305sefrmchange);
    The(UnitedPanels).Show();
    co_await The(UnitedPanels).Animate(ani0305quefrmiptpnl02);
    Hide({PanelL, PanelR});
    co_await Seconds(kLookSeconds);

    The(Fade).Show();
    co_await The(Fade).Animate(ani0305quefrmcomfadeBO);
    The(UnitedPanels).Hide();
    ChangeZoom(false);
    co_await The(Fade).Animate(ani0305quefrmcomfadeBI);

    Sound(snd0305sefrmshine);
    The(MendedPicture).Show();
    co_await The(MendedPicture).Animate(ani0305quefrmpnrprfaft);
    Record().stageState = Saved::StageState::SucZoomFrame;
    co_await Seconds(kLookSeconds);
    SetZoomContentStatus(eZoomContentStatus::FinishWait);
    ZoomContentResult = eZoomContentResult::Keep;
}

}  // namespace FldStg::Green::Fortune
