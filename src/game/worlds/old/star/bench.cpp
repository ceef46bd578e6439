#include "game/worlds/old/star/bench.h"

#include "catalogue/rsrc_sprite.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/worlds/old/star/bench_lines.h"
#include "game/zoom/puzzle.h"

namespace FldStg::Old::Star {

namespace {

enum Part { Base = kLineCount, BlueBell, Cover };
constexpr SpriteID kLights[] = {spr0330quedevbtnoff, spr0330quedevbtnon};

constexpr Slot Button(Line part, std::string_view name) {
    return Slot(part, name).Under(Cover).Touched().Dial(kLights);
}

constexpr Slot kParts[] = {
    Slot(Base, prf0330quedevbase),
    Slot(BlueBell, prf0330quedevbell).Tapped().Hidden(),
    Slot(Cover, prf0330quedevcov),
    Button(H_TL, "prf_03_30_que_dev_btn_H_TL"),
    Button(H_TR, "prf_03_30_que_dev_btn_H_TR"),
    Button(H_CL, "prf_03_30_que_dev_btn_H_CL"),
    Button(H_CR, "prf_03_30_que_dev_btn_H_CR"),
    Button(H_BL, "prf_03_30_que_dev_btn_H_BL"),
    Button(H_BR, "prf_03_30_que_dev_btn_H_BR"),
    Button(V_TL, "prf_03_30_que_dev_btn_V_TL"),
    Button(V_TC, "prf_03_30_que_dev_btn_V_TC"),
    Button(V_TR, "prf_03_30_que_dev_btn_V_TR"),
    Button(V_BL, "prf_03_30_que_dev_btn_V_BL"),
    Button(V_BC, "prf_03_30_que_dev_btn_V_BC"),
    Button(V_BR, "prf_03_30_que_dev_btn_V_BR"),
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
