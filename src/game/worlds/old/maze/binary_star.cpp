/*
 * Runs a close-up of ten points that is solved in three rounds, each in its own colour. The saved
 * status drives it: at a round's starting value ContentRunning lights all points and moves the
 * status to the solving value, and from then on taps switch points between grey and the round's
 * colour. Validate compares what is lit with the round's answer and moves the status on, so the
 * next running step begins the next round. Once the status is Solved, the running step ends the
 * close-up with success.
 */
#include "game/worlds/old/maze/binary_star.h"

#include "catalogue/rsrc_sprite.h"
#include "engine/base/lists.h"
#include "game/zoom/puzzle.h"

namespace FldStg::Old::Maze {

namespace {

using enum BinaryStarStatus;

// The left star has a point at the top, the right one at the bottom. A point's frame is the part of its number, and
// the lamp in it follows from kFirstLamp on.
enum Point { LeftCT, LeftLT, LeftLB, LeftRT, LeftRB, RightLT, RightLB, RightRT, RightRB, RightCB };
constexpr int kPoints = 10;
// Slots 0 to 9 are the frames, 10 to 19 their lamps and 20 the base: RightCB is 9, so its lamp is
// slot 19.
constexpr int kFirstLamp = 10;
constexpr int kBase = 20;

enum Color { Gry, Grn, Blu, Red };
// Color is the index into both dials, so their order must be that of the enumerators.
constexpr SpriteID kFrames[] = {spr0330questrcovoff, spr0330questrcovgre, spr0330questrcovblu, spr0330questrcovred};
constexpr SpriteID kLamps[] = {spr0330questrbtnoff, spr0330questrbtngre, spr0330questrbtnblu, spr0330questrbtnred};

constexpr Slot kParts[] = {Slot(kBase, prf0330questrbase)};
// The rows follow the order of Point, as the constructor takes the index for the slot: LeftRB is 4
// and gets the fifth row.
constexpr std::pair<Zoom::PrefabID, std::string_view> kFramesAndLamps[kPoints] = {
    {prf0330questrcovLT, "prf_03_30_que_str_btn_T"},     {prf0330questrcovLLT, "prf_03_30_que_str_btn_L_LT"},
    {prf0330questrcovLLB, "prf_03_30_que_str_btn_L_LB"}, {prf0330questrcovLRT, "prf_03_30_que_str_btn_L_RT"},
    {prf0330questrcovLRB, "prf_03_30_que_str_btn_L_RB"}, {prf0330questrcovRLT, "prf_03_30_que_str_btn_R_LT"},
    {prf0330questrcovRLB, "prf_03_30_que_str_btn_R_LB"}, {prf0330questrcovRRT, "prf_03_30_que_str_btn_R_RT"},
    {prf0330questrcovRRB, "prf_03_30_que_str_btn_R_RB"}, {prf0330questrcovRB, "prf_03_30_que_str_btn_R_B"},
};

// The answer. Clue: binary_star.svg. Hint: spr0330hntimgDans06 to 08, ST10_PIECE_D_2_0_ANSWER.
constexpr struct Round {
    Color colour;
    BinaryStarStatus solving;
    BinaryStarStatus next;
    // All five must be given. A missing one would be zero, which is LeftCT, and would count as
    // part of the answer.
    Point stayLit[5];
} kRounds[] = {
    {Red, RedSolving, BluStart, {LeftLT, LeftRT, RightLT, RightLB, RightRB}},
    {Blu, BluSolving, GrnStart, {LeftLT, LeftLB, LeftRB, RightRT, RightCB}},
    {Grn, GrnSolving, Solved, {LeftLT, LeftLB, LeftRB, RightLB, RightCB}},
};

// Relies on the order of the status values. Whatever isn't below GrnStart gets the green round,
// Solved included, so LightAll tests for Solved itself.
const Round& RoundOf(BinaryStarStatus status) {
    return kRounds[status < BluStart ? 0 : status < GrnStart ? 1 : 2];
}

}  // namespace

ZoomBinaryStar::ZoomBinaryStar() : AreaCloseUp(kParts, {snd0302setmthkrswitch}) {
    for (int point = 0; point < kPoints; ++point) {
        AddSlot(Slot(point, kFramesAndLamps[point].first).Dial(kFrames));
        AddSlot(Slot(kFirstLamp + point, kFramesAndLamps[point].second).Under(point).Touched().Dial(kLamps));
    }
}

void ZoomBinaryStar::ContentRunning() {
    if (Status() >= Solved) {
        SetZoomContentStatus(eZoomContentStatus::FinishWait);
        ZoomContentResult = eZoomContentResult::Success;
    } else if (Status() != RoundOf(Status()).solving) {
        // With BluStart the round is the blue one and its solving value is BluSolving. They
        // differ, so the points are lit once here, and the next step goes on to the touches.
        LightAll();
        Status() = RoundOf(Status()).solving;
    } else {
        FollowTouches();
    }
}

void ZoomBinaryStar::LightAll() const {
    for (int point = 0; point < kPoints; ++point) {
        ShowColour(point, Status() >= Solved ? Gry : RoundOf(Status()).colour);
    }
}

void ZoomBinaryStar::FollowTouches() const {
    for (int point = 0; point < kPoints; ++point) {
        const Prop& lamp = The(kFirstLamp + point);
        if (lamp.IsTapped()) {
            ShowColour(point, lamp.Face() == Gry ? RoundOf(Status()).colour : Gry);
            Sound(snd0302setmthkrswitch);
        }
        The(point).SetScale(lamp.IsHeld() ? 0.9f : 1.0f);
    }
}

// Frame and lamp change together: FollowTouches reads the colour from the lamp, Validate from the
// frame.
void ZoomBinaryStar::ShowColour(int point, int colour) const {
    The(point).ShowFace(colour);
    The(kFirstLamp + point).ShowFace(colour);
}

eValidateResult ZoomBinaryStar::Validate() {
    const Round& round = RoundOf(Status());
    for (int point = 0; point < kPoints; ++point) {
        // A point must agree both ways. In the red round LeftCT fails when lit, just as LeftLT
        // does when grey. A failure leaves the lamps and the status as they are.
        if ((The(point).Face() != Gry) != engine::Contains(round.stayLit, static_cast<Point>(point))) {
            return eValidateResult::Failure;
        }
    }
    // The round refers to the constant table, so it stays the one just solved though the status
    // has moved on.
    Status() = round.next;
    return round.next == Solved ? eValidateResult::Success : eValidateResult::SuccessContinue;
}

}  // namespace FldStg::Old::Maze
