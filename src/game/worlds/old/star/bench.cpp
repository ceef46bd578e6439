#include "game/worlds/old/star/bench.h"

#include "game/zoom/puzzle.h"

namespace FldStg::Old::Star {

namespace {

// Lines lie (H) or stand (V); then their row and their column.
enum Part { Base, BlueBell, Cover, H_TL, H_TR, H_CL, H_CR, H_BL, H_BR, V_TL, V_TC, V_TR, V_BL, V_BC, V_BR };
enum Light { OFF, ON };
constexpr SpriteID kLights[] = {spr0330quedevbtnoff, spr0330quedevbtnon};

constexpr Slot Line(Part part, std::string_view name) {
    return Slot(part, name).Under(Cover).Touched().Dial(kLights);
}

constexpr Slot kParts[] = {
    Slot(Base, prf0330quedevbase),
    Slot(BlueBell, prf0330quedevbell).Tapped().Hidden(),
    Slot(Cover, prf0330quedevcov),
    Line(H_TL, "prf_03_30_que_dev_btn_H_TL"),
    Line(H_TR, "prf_03_30_que_dev_btn_H_TR"),
    Line(H_CL, "prf_03_30_que_dev_btn_H_CL"),
    Line(H_CR, "prf_03_30_que_dev_btn_H_CR"),
    Line(H_BL, "prf_03_30_que_dev_btn_H_BL"),
    Line(H_BR, "prf_03_30_que_dev_btn_H_BR"),
    Line(V_TL, "prf_03_30_que_dev_btn_V_TL"),
    Line(V_TC, "prf_03_30_que_dev_btn_V_TC"),
    Line(V_TR, "prf_03_30_que_dev_btn_V_TR"),
    Line(V_BL, "prf_03_30_que_dev_btn_V_BL"),
    Line(V_BC, "prf_03_30_que_dev_btn_V_BC"),
    Line(V_BR, "prf_03_30_que_dev_btn_V_BR"),
};

constexpr Wheel kLines[] = {
    // part, starts as, must show
    {H_TL, OFF, OFF}, {H_TR, OFF, OFF},                    //
    {H_CL, OFF, ON},  {H_CR, OFF, OFF},                    //
    {H_BL, OFF, ON},  {H_BR, OFF, ON},                     //
    {V_TL, OFF, ON},  {V_TC, OFF, ON},  {V_TR, OFF, OFF},  //
    {V_BL, OFF, ON},  {V_BC, OFF, OFF}, {V_BR, OFF, ON},
};

}  // namespace

ZoomBench::ZoomBench() : AreaCloseUp(kParts, {snd0305sehornum, snd0303sezokbrdpnlset}) {}

void ZoomBench::ContentLocalStart() {
    AreaCloseUp::ContentLocalStart();
    ShowAsRecorded();
}

void ZoomBench::ShowAsRecorded() {
    The(Cover).Show(Status() == BenchStatus::Soloving);
    The(BlueBell).Show(Status() == BenchStatus::Solved || Status() == BenchStatus::Opened);
}

void ZoomBench::ContentRunning() {
    switch (Status()) {
        case BenchStatus::Soloving:
            TurnTapped(kLines, {.release_sound = snd0305sehornum});
            break;
        case BenchStatus::Solved:
            Sound(snd0303sezokbrdpnlset);
            Status() = BenchStatus::Opened;
            ShowAsRecorded();
            break;
        case BenchStatus::BellGet:  // the window has waited for the item bar
            Status() = BenchStatus::BellGetted;
            break;
        default:
            break;
    }
}

eValidateResult ZoomBench::Validate() {
    return SolveIf(ShowsAnswer(kLines), Status(), BenchStatus::Solved);
}

void ZoomBench::OfferItems() {
    if (Status() == BenchStatus::Opened && Take(BlueBell, eItemID::Blu_BELL)) {
        Status() = BenchStatus::BellGet;
    }
}

}  // namespace FldStg::Old::Star
