#include "game/worlds/fnl/home/fence.h"

#include "catalogue/rsrc_anim.h"
#include "catalogue/rsrc_sprite.h"
#include "engine/picture/sprite_renderer.h"
#include "game/system/sound/sound_manager.h"
#include "game/zoom/puzzle.h"

namespace FldStg::Fnl::Home {

namespace {

using Cell = ZoomFence::Cell;

enum class Part { Base, Trolley, WallRed, WallGrn, Colour, Left, Right, Down };

constexpr Slot kParts[] = {
    Slot(Part::Base, prf0331quefncbase),
    Slot(Part::Trolley, prf0331quefnctrc).Animated(),
    Slot(Part::WallRed, prf0331quefncwalred),
    Slot(Part::WallGrn, prf0331quefncwalgre),
    Slot(Part::Colour, prf0331quefncbtncir).Touched(),
    Slot(Part::Left, prf0331quefncbtntri).Named("arrow_left").At(-0.5f, -1.501f, 5.2f).Touched(),
    Slot(Part::Right, prf0331quefncbtntri).Named("arrow_right").At(0.5f, -1.501f, 5.2f).Touched(),
    Slot(Part::Down, prf0331quefncbtntri).Named("arrow_down").At(1.48f, -1.49f, 5.2f).Touched(),
};

// The dots are the trolley's places. Between them: # always a wall, g and r one of that colour.
// The answer. Clue: the walls in fence.svg. Hint: spr0331hntimgCans07, ST11_PIECE_C_7_10_ANSWER.
constexpr std::string_view kMaze[] = {
    ".r.g. .r.g.r.",  //
    "  # r g # g  ",  //
    ".#.g.#. .r.g.",  //
    "    # # # # #",  //
    ".#.r.r.g. .#.",  //
    "r g g r g #  ",  //
    ". .r.g.#.r. .",
};
constexpr float PosXList[] = {-2.08f, -1.43f, -0.66f, 0.0f, 0.66f, 1.43f, 2.08f};
constexpr float PosYList[] = {1.415f, 0.747f, 0.019f, -0.662f};
constexpr Cell kGoal{6, 3};
constexpr float MoveCnt1Sec = 0.3f;

struct Arrow {
    Part part;
    float angle;
    Cell step;
};
constexpr Arrow kArrows[] = {{Part::Left, -90.0f, {-1, 0}}, {Part::Right, 90.0f, {1, 0}}, {Part::Down, 0.0f, {0, 1}}};

constexpr Zoom::SoundID kClick = snd0305sedevswiprs;
constexpr ButtonLook kArrowLook{.pictures = {spr0331quefncbtntri, spr0331quefncbtntrion}, .release_sound = kClick};
constexpr ButtonLook kGreenLook{.pictures = {spr0331quefncbtngre, spr0331quefncbtngreon}, .release_sound = kClick};
constexpr ButtonLook kRedLook{.pictures = {spr0331quefncbtnred, spr0331quefncbtnredon}, .release_sound = kClick};
constexpr Zoom::SoundID kRolling = snd0305selabkmamovlp;
constexpr float kRollingFades = 0.15f;

}  // namespace

ZoomFence::ZoomFence()
    : CloseUp(kParts, {spr0331quefncbtnred, spr0331quefncbtnredon, spr0331quefncbtngre, spr0331quefncbtngreon,
                       spr0331quefncbtntrion, spr0331quefnctrchor, spr0331quefnctrcver, ani0331quefnctrcidl,
                       ani0331quefnctrcact, kClick, kRolling}) {}

void ZoomFence::ContentInit() {
    for (const Arrow& arrow : kArrows) {
        The(arrow.part).SetAngle(arrow.angle);
    }
    ReqButtonEnable(true);
    PushRESET();
}

void ZoomFence::PushRESET() {
    ReqChangeColorMode(false);
    _trolley = {};
    The(Part::Trolley).MoveTo(PosXList[0], PosYList[0]);
}

void ZoomFence::ContentRunning() {
    if (_status == Status::Solving) {
        FollowButtons();
    } else if (!_move.IsMoving()) {
        StopSound(kRolling, kRollingFades);
        SetStatus(Status::Solving);
    }
    _move.Step();
}

// Closed on its way, it rolls on at the next opening; its noise must not go on meanwhile.
void ZoomFence::ContentLocalCloseEnd() {
    StopSound(kRolling, kRollingFades);
}

void ZoomFence::FollowButtons() {
    if (The(Part::Colour).ActAsButton(_isRed ? kRedLook : kGreenLook)) {
        ReqChangeColorMode(!_isRed);
    }
    for (const Arrow& arrow : kArrows) {
        if (The(arrow.part).ActAsButton(kArrowLook)) {
            ReqMoveTrolley(arrow.step);
        }
    }
}

void ZoomFence::ReqChangeColorMode(bool is_red) {
    _isRed = is_red;
    The(Part::Colour).SetPicture((is_red ? kRedLook : kGreenLook).pictures.rest);
    The(Part::WallRed).Show(is_red);
    The(Part::WallGrn).Show(!is_red);
}

void ZoomFence::ReqMoveTrolley(Cell step) {
    float seconds = 0.0f;
    for (; !IsBlocked(_trolley, step); seconds += MoveCnt1Sec) {
        _trolley = {_trolley.column + step.column, _trolley.row + step.row};
    }
    Prop& trolley = The(Part::Trolley);
    trolley.SetPicture(step.row == 0 ? spr0331quefnctrchor : spr0331quefnctrcver);
    trolley.renderer().flip_x = step.column < 0;
    _move.Start(trolley, {PosXList[_trolley.column], PosYList[_trolley.row]}, seconds);
    SoundManager::PlayListedSE(kRolling, true);
    SetStatus(Status::TrolleyMoving);
}

bool ZoomFence::IsBlocked(Cell from, Cell step) const {
    const int across = 2 * from.column + step.column;
    const int down = 2 * from.row + step.row;
    if (across < 0 || across >= std::ssize(kMaze[0]) || down >= std::ssize(kMaze)) {
        return true;
    }
    const char wall = kMaze[down][across];
    return wall == '#' || wall == (_isRed ? 'r' : 'g');
}

void ZoomFence::SetStatus(Status status) {
    _status = status;
    const bool is_moving = status == Status::TrolleyMoving;
    The(Part::Trolley).LoopClip(is_moving ? ani0331quefnctrcact : ani0331quefnctrcidl);
    ReqButtonEnable(!is_moving);
}

void ZoomFence::ReqButtonEnable(bool is_enabled) const {
    for (const Part button : {Part::Colour, Part::Left, Part::Right, Part::Down}) {
        The(button).SetTint(engine::Color::FromText(is_enabled ? "#FFFFFF" : "#CBAD9D"));
    }
}

eValidateResult ZoomFence::Validate() {
    return _status == Status::Solving && _trolley == kGoal ? eValidateResult::Success : eValidateResult::None;
}

}  // namespace FldStg::Fnl::Home
