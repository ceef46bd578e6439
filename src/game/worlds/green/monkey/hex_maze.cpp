#include "game/worlds/green/monkey/hex_maze.h"

#include <cmath>

#include "catalogue/rsrc_sprite.h"
#include "engine/base/lists.h"
#include "engine/picture/sprite_renderer.h"
#include "engine/run/clock.h"
#include "game/system/sound/sound_manager.h"
#include "game/zoom/puzzle.h"

namespace FldStg::Green::Monkey {

namespace {

using engine::Vector2, engine::Vector3;

// clang-format off
enum Part {
    Base, ShadowTop, ShadowBottom, Pedestal, Cover, ArrowTL, ArrowTR, ArrowBL, ArrowBR, CoverPin, Piece, DrumL, DrumR,
    In1, In3, In5, Out1, Out3, Out5, HollowLA, HollowLB, HollowRA, HollowRB,
};
// clang-format on

constexpr float kDepth = Zoom::CloseUp::kUsualDepth;
constexpr float kPieceDepth = kDepth + 0.266f;

constexpr Slot kParts[] = {
    Slot(Base, prf0305quelabbase).At(0.0f, 0.0f, kDepth + 1.0f),
    Slot(ShadowTop, prf0305quelabpdssdwT).At(0.0f, 1.34f, kDepth + 0.35f),
    Slot(ShadowBottom, prf0305quelabpdssdwB).At(0.0f, -1.31f, kDepth + 0.35f),
    Slot(Pedestal, prf0305quelabpds).At(0.0f, 0.0f, kDepth + 0.3f),
    Slot(Cover, prf0305quelabcov).At(2.588f, -0.77f, kDepth + 0.2f),
    Slot(ArrowTL, prf0305quelabarr).At(-0.9f, 1.644f, kDepth + 0.2f).Named("left_up").Touched(),
    Slot(ArrowTR, prf0305quelabarr).At(0.9f, 1.644f, kDepth + 0.2f).Named("right_up").Touched(),
    Slot(ArrowBL, prf0305quelabarr).At(-0.9f, -1.64f, kDepth + 0.2f).Named("left_down").Touched(),
    Slot(ArrowBR, prf0305quelabarr).At(0.9f, -1.64f, kDepth + 0.2f).Named("right_down").Touched(),
    Slot(CoverPin, prf0305quelabcovpin).At(2.34f, -0.77f, kDepth + 0.1f),
    Slot(Piece, prf0305quelabkma).AtDepth(kPieceDepth),
    Slot(DrumL, prf0305quelabhexL).At(-0.89f, 0.0f, kDepth + 2.0f),
    Slot(DrumR, prf0305quelabhexR).At(0.89f, 0.0f, kDepth + 2.0f),
    // Where the piece can be sent: unseen copies of it.
    Slot(In1, prf0305quelabkma).Named("in_top").Tapped(),
    Slot(In3, prf0305quelabkma).Named("in_middle").Tapped(),
    Slot(In5, prf0305quelabkma).Named("in_bottom").Tapped(),
    Slot(Out1, prf0305quelabkma).Named("out_top").Tapped(),
    Slot(Out3, prf0305quelabkma).Named("out_middle").Tapped(),
    Slot(Out5, prf0305quelabkma).Named("out_bottom").Tapped(),
    Slot(HollowLA, prf0305quelabkma).Named("left_first").Tapped(),
    Slot(HollowLB, prf0305quelabkma).Named("left_second").Tapped(),
    Slot(HollowRA, prf0305quelabkma).Named("right_first").Tapped(),
    Slot(HollowRB, prf0305quelabkma).Named("right_second").Tapped(),
};

constexpr MazePoint kSwitch{8, 0};
constexpr MazePoint kGoal{8, 4};

constexpr struct {
    Part part;
    MazePoint point;
} kEdgePoints[] = {{In1, {0, 0}}, {In3, {0, 2}}, {In5, {0, 4}}, {Out1, kSwitch}, {Out3, {8, 2}}, {Out5, kGoal}};

constexpr struct {
    Part part;
    eHEXTYPE drum;
    int which;
} kHollows[] = {{HollowLA, LeftDrum, 0}, {HollowLB, LeftDrum, 1}, {HollowRA, RightDrum, 0}, {HollowRB, RightDrum, 1}};

constexpr struct {
    Part part;
    eHEXTYPE drum;
    int way;
} kArrows[] = {{ArrowTL, LeftDrum, 1}, {ArrowTR, RightDrum, 1}, {ArrowBL, LeftDrum, -1}, {ArrowBR, RightDrum, -1}};
constexpr ButtonLook kArrowLook{.pictures = {spr0305quelabarroff, spr0305quelabarron},
                                .release_sound = snd0305selabarrtap};

constexpr float m_mapPointX[] = {-2.33f, -1.28f, -0.9f, -0.5f, 0.0f, 0.5f, 0.9f, 1.28f, 2.33f};
constexpr float m_mapPointY[] = {0.77f, 0.39f, 0.0f, -0.39f, -0.77f};

constexpr float kTurnSeconds = 0.5f;
constexpr float kSlideSpeed = 3.0f;
constexpr float kRockSeconds = 0.3f;
constexpr float kRockDegrees = 15.0f;
constexpr float kPressSeconds = 1.0f / 3.0f;
constexpr float kPressedScale = 0.7f;
constexpr float kPause = 0.5f;
constexpr float kPieceThickness = 0.5f;

Vector3 PlaceOf(MazePoint point) {
    return {m_mapPointX[point.x], m_mapPointY[point.y], kPieceDepth};
}

Part PartOf(eHEXTYPE drum) {
    return drum == LeftDrum ? DrumL : DrumR;
}

void SetThickness(Prop& piece, float thickness) {
    engine::Transform& transform = piece.object().transform();
    transform.SetLocalScale({transform.LocalScale().xy(), thickness});
}

void ShowFace(Prop& drum, float face) {
    drum.object().transform().SetLocalEulerAngles({-60.0f * face, 180.0f, 0.0f});
}

// From 0 to 1 and back, as `t` goes from 0 to 1.
float ThereAndBack(float t) {
    return 1.0f - std::abs(2.0f * t - 1.0f);
}

}  // namespace

Zoom_GimmickMaze::Zoom_GimmickMaze()
    : CloseUp(kParts,
              {spr0305quelabarron, spr0305quelabcovpinopn, snd0305selabkmamovlp, snd0305selabkmamiss,
               snd0305selabkmastop, snd0305selabarrtap, snd0305selabhexrot, snd0305selabkmafit, snd0302seaplcovmove}) {}

void Zoom_GimmickMaze::ContentInit() {
    The(ArrowBL).renderer().flip_y = true;
    The(ArrowBR).renderer().flip_y = true;
    The(Piece).MoveTo(PlaceOf(m_nowPos));
    SetThickness(The(Piece), kPieceThickness);
    for (const auto& [part, point] : kEdgePoints) {
        The(part).SetDrawn(false);
        The(part).MoveTo(PlaceOf(point));
    }
    for (const eHEXTYPE drum : {LeftDrum, RightDrum}) {
        ShowFace(The(PartOf(drum)), 0.0f);
        ShowHollows(drum);
    }
}

void Zoom_GimmickMaze::ContentRunning() {
    for (const auto& [part, drum, way] : kArrows) {
        if (The(part).ActAsButton(kArrowLook)) {
            Play(TurnDrum(drum, way));
        }
    }
    for (const auto& [part, point] : kEdgePoints) {
        if (The(part).IsTapped()) {
            SendPieceTo(point);
        }
    }
    for (const auto& [part, drum, which] : kHollows) {
        if (The(part).IsTapped()) {
            SendPieceTo(HollowOf(drum, m_hexFace[drum], which).value());
        }
    }
}

eValidateResult Zoom_GimmickMaze::Validate() {
    return m_isSolved ? eValidateResult::Success : eValidateResult::None;
}

void Zoom_GimmickMaze::ShowHollows(eHEXTYPE drum) const {
    for (const auto& hollow : kHollows) {
        if (hollow.drum == drum) {
            const std::optional<MazePoint> point = HollowOf(drum, m_hexFace[drum], hollow.which);
            The(hollow.part).SetDrawn(false);
            The(hollow.part).Show(point.has_value());
            The(hollow.part).MoveTo(PlaceOf(point.value_or(MazePoint{})));
        }
    }
}

Task<> Zoom_GimmickMaze::TurnDrum(eHEXTYPE drum, int way) {
    Sound(snd0305selabhexrot);
    Prop& prop = The(PartOf(drum));
    int& face = m_hexFace[drum];
    for (Tween turn(kTurnSeconds); !turn.IsOver(); turn.Step()) {
        ShowFace(prop, static_cast<float>(face) + static_cast<float>(way) * turn.Rate());
        co_await engine::NextFrame();
    }
    face = (face + way + kDrumFaces) % kDrumFaces;
    ShowFace(prop, static_cast<float>(face));
    ShowHollows(drum);
}

// A piece that has been turned away with its drum stays there, until either drum shows that face again.
void Zoom_GimmickMaze::SendPieceTo(MazePoint target) {
    if (target == m_nowPos || (m_kmaFace && !engine::Contains(m_hexFace, *m_kmaFace))) {
        return;
    }
    const bool is_covered = target == kGoal && !m_isGoalOpen;
    const std::vector<MazePoint> way = is_covered ? std::vector<MazePoint>() : FindWay(m_hexFace, m_nowPos, target);
    Play(way.empty() ? Rock() : Slide(way));
}

Task<> Zoom_GimmickMaze::Slide(std::vector<MazePoint> way) {
    Prop& piece = The(Piece);
    piece.object().SetParent(objContentRoot.get());
    piece.TurnFromHome(0.0f);
    piece.MoveTo(PlaceOf(m_nowPos));
    SetThickness(piece, kPieceThickness);
    SoundManager::PlayListedSE(snd0305selabkmamovlp, true);
    for (const MazePoint point : way) {
        for (float left; (left = Distance(piece.Place(), PlaceOf(point))) >= 0.00001f;) {
            const float share = engine::Clamp01(kSlideSpeed * engine::clock::FrameTime() / left);
            piece.MoveTo(Lerp(piece.Place(), PlaceOf(point), share));
            co_await engine::NextFrame();
        }
    }
    SoundManager::StopSE();

    m_nowPos = way.back();
    m_kmaFace.reset();
    if (m_nowPos.IsOnADrum()) {
        const eHEXTYPE drum = m_nowPos.x > 4 ? RightDrum : LeftDrum;
        piece.object().SetParent(&The(PartOf(drum)).object(), engine::Keep::World);
        SetThickness(piece, kPieceThickness / 2.0f);
        m_kmaFace = m_hexFace[drum];
    }
    if (m_nowPos == kGoal) {
        co_await Press();
        m_isSolved = true;
    } else if (m_nowPos == kSwitch && !m_isGoalOpen) {
        co_await Press();
        OpenCover();
        co_await Seconds(kPause);
    } else {
        Sound(snd0305selabkmastop);
    }
}

Task<> Zoom_GimmickMaze::Rock() {
    Sound(snd0305selabkmamiss);
    engine::Transform& piece = The(Piece).object().transform();
    const engine::Quaternion upright = piece.LocalRotation();
    for (Tween rock(kRockSeconds); !rock.IsOver(); rock.Step()) {
        const float swings = 2.0f * rock.Rate();
        const float angle = kRockDegrees * (swings < 1.0f ? ThereAndBack(swings) : -ThereAndBack(swings - 1.0f));
        piece.SetLocalRotation(upright * engine::Quaternion::Euler(0.0f, 0.0f, angle));
        co_await engine::NextFrame();
    }
    piece.SetLocalRotation(upright);
}

Task<> Zoom_GimmickMaze::Press() {
    Sound(snd0305selabkmafit);
    engine::Transform& piece = The(Piece).object().transform();
    const Vector3 rest = piece.LocalScale();
    for (Tween press(kPressSeconds); !press.IsOver(); press.Step()) {
        piece.SetLocalScale(rest * engine::Lerp(1.0f, kPressedScale, ThereAndBack(press.Rate())));
        co_await engine::NextFrame();
    }
    piece.SetLocalScale(rest);
    co_await Seconds(kPause);
}

void Zoom_GimmickMaze::OpenCover() {
    The(Cover).renderer().flip_x = true;
    The(CoverPin).SetPicture(spr0305quelabcovpinopn);
    Sound(snd0302seaplcovmove);
    m_isGoalOpen = true;
}

}  // namespace FldStg::Green::Monkey
