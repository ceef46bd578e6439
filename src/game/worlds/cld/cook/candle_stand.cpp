#include "game/worlds/cld/cook/candle_stand.h"

#include "engine/scene/scene_object.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/field/timeline/own_timeline.h"
#include "game/zoom/puzzle.h"

namespace FldStg::Cld::Cook {

namespace {

// clang-format off
enum class Part {
    Base, Stand, Bell, Cap, Stick, Candles, Cup,
    Left, Centre, Right, LeftFlame, CentreFlame, RightFlame,
    LeftStub, CentreStub, RightStub, LeftStubFlame, CentreStubFlame, RightStubFlame,
};
// clang-format on

constexpr std::string_view kFlame = "prf_03_27_que_cdl_fire";
constexpr Slot kParts[] = {
    Slot(Part::Base, prf0327quecdlbase),
    Slot(Part::Stand, prf0327quecdlstn),
    Slot(Part::Bell, prf0327quecdlitmbellyel).Tapped(),
    Slot(Part::Cap, prf0327quecdlcap),
    Slot(Part::Stick, prf0327quecdlstick).Tapped(),
    Slot(Part::Candles, prf0327quecdltl),
    Slot(Part::Cup, "prf_03_27_que_cdl_parts").Tapped(),
    Slot(Part::Left, "prf_03_27_que_cdl_cdl_L_0").Animated().Tapped(),
    Slot(Part::Centre, "prf_03_27_que_cdl_cdl_C_0").Animated().Tapped(),
    Slot(Part::Right, "prf_03_27_que_cdl_cdl_R_0").Animated().Tapped(),
    Slot(Part::LeftFlame, kFlame).Under(Part::Left),
    Slot(Part::CentreFlame, kFlame).Under(Part::Centre),
    Slot(Part::RightFlame, kFlame).Under(Part::Right),
    Slot(Part::LeftStub, "prf_03_27_que_cdl_cdl_L_1").Animated(),
    Slot(Part::CentreStub, "prf_03_27_que_cdl_cdl_C_1").Animated(),
    Slot(Part::RightStub, "prf_03_27_que_cdl_cdl_R_1").Animated(),
    Slot(Part::LeftStubFlame, kFlame).Under(Part::LeftStub),
    Slot(Part::CentreStubFlame, kFlame).Under(Part::CentreStub),
    Slot(Part::RightStubFlame, kFlame).Under(Part::RightStub),
};

constexpr struct {
    Part candle;
    bool FldStgProgressCtrl_Cook::*is_lit;
} kSides[] = {
    {Part::Left, &FldStgProgressCtrl_Cook::isSetFire_L},
    {Part::Right, &FldStgProgressCtrl_Cook::isSetFire_R},
};

constexpr float kCapWaitSec = 0.75f;

}  // namespace

ZoomCandleStick::ZoomCandleStick()
    : AreaCloseUp(kParts,
                  {snd0327secdlsetlight, snd0327secapopn, snd0327secdluselight, snd0327secdlmelts, snd0306seswgsetbox},
                  kAsInTemplate) {}

void ZoomCandleStick::ContentInit() {
    for (const Part part :
         {Part::Cup, Part::Left, Part::Centre, Part::Right, Part::LeftStub, Part::CentreStub, Part::RightStub}) {
        The(part).object().SetParent(&The(Part::Candles).object(), engine::Keep::Local);
    }
    ShowState();
    if (State() == CandleState::Finish) {  // until then the stubs are the timeline's
        for (const Part stub : {Part::LeftStub, Part::CentreStub, Part::RightStub}) {
            The(stub).Show();
            The(stub).SetDrawn(true);
        }
    }
    The(Part::Cap).Show(State() <= CandleState::CandleSet);
    The(Part::Bell).Show(!Record().isGetYelBell);
}

// An empty place isn't drawn, but can be touched.
void ZoomCandleStick::ShowState() {
    const bool has_burnt_down = State() == CandleState::Finish;
    The(Part::Stick).Show(State() == CandleState::GetStick);
    The(Part::Cup).Show(State() >= CandleState::PutParts);
    The(Part::Cup).SetDrawn(State() >= CandleState::CandleSet);
    for (const Part side : {Part::Left, Part::Right}) {
        The(side).Show(!has_burnt_down);
        The(side).SetDrawn(true);
    }
    The(Part::Centre).Show(State() >= CandleState::CandleSet && !has_burnt_down);
    The(Part::Centre).SetDrawn(State() >= CandleState::AllCandleSet);
    The(Part::LeftFlame).Show(Record().isSetFire_L);
    The(Part::CentreFlame).Show(Record().isSetFire_C);
    The(Part::RightFlame).Show(Record().isSetFire_R);
    Show({Part::LeftStubFlame, Part::CentreStubFlame, Part::RightStubFlame}, has_burnt_down);
}

void ZoomCandleStick::ContentRunning() {
    if (State() != CandleState::Finish && Record().isSetFire_L && Record().isSetFire_C && Record().isSetFire_R) {
        State() = CandleState::AllIgnition;
        Play(BurnDown());
    }
}

void ZoomCandleStick::AcceptItems() {
    if (State() == CandleState::PutParts && UseOn(Part::Cup, eItemID::Cld_CDL_PRT)) {
        State() = CandleState::CandleSet;
        ShowState();
    } else if (State() == CandleState::CandleSet && The(Part::Centre).IsTapped()) {
        AcceptCandle();
    }
    for (const auto& [candle, is_lit] : kSides) {
        if (!(Record().*is_lit) && UseOn(candle, eItemID::Cld_CDL_FIR, Spend::No)) {
            Sound(snd0327secdluselight);
            Record().*is_lit = true;
            ShowState();
        }
    }
}

void ZoomCandleStick::AcceptCandle() {
    if (Use(eItemID::Cld_CDL_OFF)) {
        Sound(snd0306seswgsetbox);
    } else if (Use(eItemID::Cld_CDL_FIR)) {
        Sound(snd0327secdlsetlight);
        Record().isSetFire_C = true;
    } else {
        return;
    }
    State() = CandleState::AllCandleSet;
    ShowState();
    Play(OpenCap());
}

void ZoomCandleStick::OfferItems() {
    if (Take(Part::Stick, eItemID::Cld_STICK_A)) {
        State() = CandleState::PutParts;
        ShowState();
    } else if (State() > CandleState::CandleSet && Take(Part::Bell, eItemID::Yel_BELL)) {
        Record().isGetYelBell = true;
    } else if (State() == CandleState::AllCandleSet && The(Part::Centre).IsTapped()) {
        Give(std::exchange(Record().isSetFire_C, false) ? eItemID::Cld_CDL_FIR : eItemID::Cld_CDL_OFF);
        State() = CandleState::CandleSet;
        ShowState();
        Play(CloseCap());
    }
}

Task<> ZoomCandleStick::OpenCap() {
    co_await Seconds(kCapWaitSec);
    Sound(snd0327secapopn);
    The(Part::Cap).Hide();
}

Task<> ZoomCandleStick::CloseCap() {
    co_await WaitForItemBar();
    Sound(snd0327secapopn);
    The(Part::Cap).Show();
}

Task<> ZoomCandleStick::BurnDown() {
    co_await Zoom::PlayOwnTimeline(The(Part::Candles), "tl_03_27_que_cdl");
    State() = CandleState::Finish;
}

}  // namespace FldStg::Cld::Cook
