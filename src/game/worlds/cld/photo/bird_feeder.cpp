#include "game/worlds/cld/photo/bird_feeder.h"

#include <algorithm>

#include "catalogue/rsrc_anim.h"
#include "catalogue/rsrc_sprite.h"
#include "engine/scene/scene_object.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/field/timeline/own_timeline.h"
#include "game/system/objects/show_part.h"
#include "game/system/sound/sound_manager.h"
#include "game/zoom/puzzle.h"

namespace FldStg::Cld::Photo {

namespace {

// clang-format off
enum class Part {
    Base, SndL, Stand, SndR, LocL, LocC, LocR, FtrL, FtrC, FtrR, Bird, Hunger, Hand, Feeder, Horn, Dish,
    Board, ButtonL, ButtonC, ButtonR, ColumnL, ColumnC, ColumnR,
};
// clang-format on

constexpr Slot kWhole[] = {
    Slot(Part::Base, prf0327quefedbase),
    Slot(Part::SndL, prf0327quefedsndL),
    Slot(Part::Stand, prf0327quefedsndC).Tapped(),
    Slot(Part::SndR, prf0327quefedsndR),
    Slot(Part::LocL, "loc_L").Under(Part::Stand),
    Slot(Part::LocC, "loc_C").Under(Part::Stand),
    Slot(Part::LocR, "loc_R").Under(Part::Stand),
    Slot(Part::FtrL, prf0327queftrftrL).Under(Part::LocL).At(0.0f, 0.0f, 0.0f),
    Slot(Part::FtrC, prf0327queftrftrC).Under(Part::LocC).At(0.0f, 0.0f, 0.0f),
    Slot(Part::FtrR, prf0327queftrftrR).Under(Part::LocR).At(0.0f, 0.0f, 0.0f),
    Slot(Part::Bird, prf0327quefedbrd).Animated().At(1.415f, -0.295f, 0.75f).Hidden(),
    Slot(Part::Hunger, prf0327quefedemofed).Animated().Hidden(),
    Slot(Part::Hand, prf0327quefedhnd).Animated().Hidden(),
};
constexpr Slot kStand[] = {
    Slot(Part::Board, prf0327queftrbase),
    Slot(Part::ButtonL, prf0327queftrftrL),
    Slot(Part::ButtonC, prf0327queftrftrC),
    Slot(Part::ButtonR, prf0327queftrftrR),
    Slot(Part::ColumnL, prf0327queftrcolL).Tapped(),
    Slot(Part::ColumnC, prf0327queftrcolC).Tapped(),
    Slot(Part::ColumnR, prf0327queftrcolR).Tapped(),
};

enum Height { Upper, Center, Lower };
constexpr Height kRound[] = {Center, Upper, Center, Lower};  // by the number of taps
constexpr float kButtonY[] = {-0.28f, -0.84f, -1.4f};
constexpr float kFarY[] = {0.17f, 0.0f, -0.17f};
constexpr float kFarScale = 0.3f;

constexpr std::string_view kOpens = "tl_03_27_que_fed_00_open";
constexpr std::string_view kStartles = "tl_03_27_que_fed_01_bikkuri";
constexpr std::string_view kSinks = "tl_03_27_que_fed_02_down";

struct Feather {
    Part column, button, from_afar;
    Height answer;
};
// The answer. Clue: feathers.svg. Hint: ST7_PIECE_A_2_19_ANSWER. In the studio: cld_board_solved.
constexpr Feather kFeathers[] = {
    {Part::ColumnL, Part::ButtonL, Part::FtrL, Center},
    {Part::ColumnC, Part::ButtonC, Part::FtrC, Lower},
    {Part::ColumnR, Part::ButtonR, Part::FtrR, Upper},
};

}  // namespace

ZoomContentBird::ZoomContentBird()
    : TwoViews(kWhole, kStand,
               {prf0327quefedfed00, prf0327quefedfed01, spr0327queftrftrC, spr0327queftrftrbase, ani0327quefedbrdfed,
                ani0327quefedbrdon, ani0327quefedbrdeatidl, ani0327quefedhnd, ani0327quefedemolp, snd0327seftrclear,
                snd1000seemobikkuri, snd1000seemopop, snd0327seftrbirdfly, snd0327seftrfdrdwn, snd0327seftrbirdeat,
                snd0306seswgsetbox, snd0306seswgswitch, snd0328secmrmiss},
               kAsInTemplate) {}

void ZoomContentBird::ContentInit() {
    m_mainState = Record().birdState;
    const bool has_eaten = m_mainState >= BirdState::GetItem;
    AddToMainView(Slot(Part::Feeder, has_eaten ? prf0327quefedfed01 : prf0327quefedfed00));
    AddPart(Slot(Part::Horn, "prf_03_27_que_fed_prt_gph").Under(Part::Feeder).Tapped());
    AddPart(Slot(Part::Dish, "prf_03_27_que_fed_fdr").Under(Part::Feeder));
    The(Part::Horn).Show(m_mainState != BirdState::Finish);
    The(Part::Hand).SetTint({1.0f, 1.0f, 1.0f, 0.0f});  // its clip fades it in
    for (std::size_t i = 0; i < _taps.size(); ++i) {
        The(kFeathers[i].from_afar).SetScale(kFarScale);
        _taps[i] = has_eaten ? static_cast<int>(std::ranges::find(kRound, kFeathers[i].answer) - kRound) : 0;
    }
}

bool ZoomContentBird::HasBirdCome() const {
    return Progress<FldStgMapProgressControlCld>()._Flower.isEndEvent3;
}

void ZoomContentBird::ContentLocalStart() {
    TwoViews::ContentLocalStart();
    if (!HasBirdCome()) {
        return;
    }
    if (m_mainState >= BirdState::FeedMove) {
        ShowBirdEating();
        return;
    }
    Show({Part::Bird, Part::Hunger});
    The(Part::Hunger).LoopClip(ani0327quefedemolp);
    if (m_mainState == BirdState::BirdWait) {
        m_mainState = BirdState::Bikkuri;
    }
}

void ZoomContentBird::ContentLocalCloseEnd() {
    TwoViews::ContentLocalCloseEnd();
    StopSound(snd0327seftrbirdeat, 0.0f);
}

void ZoomContentBird::ContentRunning() {
    if (IsInSubView()) {
        MoveTappedFeather();
    } else if (IsLidDue()) {
        Play(OpenLid());
    } else if (m_mainState == BirdState::Bikkuri) {
        Play(FeedBird());
    } else if (m_mainState <= BirdState::BirdWait && The(Part::Stand).IsTapped()) {
        EnterSubView();
    } else if (m_mainState <= BirdState::FeedMove && The(Part::Horn).IsTapped()) {
        Play(ReachInVain());
    }
}

// --- The feathers

void ZoomContentBird::OnMainView() {
    ShowFeathers();
}

void ZoomContentBird::ShowFeathers() {
    for (std::size_t i = 0; i < _taps.size(); ++i) {
        const Height height = kRound[_taps[i]];
        Prop& button = The(kFeathers[i].button);
        button.MoveTo(button.Place().x, kButtonY[height]);
        The(kFeathers[i].from_afar).MoveTo(0.0f, kFarY[height]);
    }
    for (const Part middle : {Part::ButtonC, Part::FtrC}) {
        The(middle).SetPicture(Record().isSetButton ? spr0327queftrftrC : spr0327queftrftrbase);
    }
}

void ZoomContentBird::MoveTappedFeather() {
    for (std::size_t i = 0; i < _taps.size(); ++i) {
        if (_areFeathersRight || !The(kFeathers[i].column).IsTapped()) {
            continue;
        }
        Sound(snd0306seswgswitch);
        if (kFeathers[i].column != Part::ColumnC || Record().isSetButton) {
            _taps[i] = (_taps[i] + 1) % static_cast<int>(std::size(kRound));
            ShowFeathers();
        }
    }
}

void ZoomContentBird::AcceptItems() {
    if (!Record().isSetButton && UseOn(Part::ColumnC, eItemID::Cld_BIRD_BTN)) {
        Sound(snd0306seswgsetbox);
        Record().isSetButton = true;
        ShowFeathers();
    }
}

eValidateResult ZoomContentBird::Validate() {
    const auto is_right = [](int taps, const Feather& feather) { return kRound[taps] == feather.answer; };
    return SolveIf(std::ranges::equal(_taps, kFeathers, is_right), _areFeathersRight, true);
}

Zoom::eSelfReturn ZoomContentBird::CheckSelfReturn() {
    return IsInSubView() && IsLidDue() ? Zoom::eSelfReturn::Exec : Zoom::eSelfReturn::None;
}

Zoom::eReturnAction ZoomContentBird::ReturnActionStart() {
    return _areFeathersRight ? Zoom::eReturnAction::Fade : Zoom::eReturnAction::Immediate;
}

// --- The feeder

Task<> ZoomContentBird::ReachInVain() {
    The(Part::Hand).Show();
    Sound(snd0328secmrmiss);
    co_await The(Part::Hand).Animate(ani0327quefedhnd);
    The(Part::Hand).Hide();
    m_mainState = _areFeathersRight ? BirdState::BirdWait : BirdState::Init;
}

Task<> ZoomContentBird::OpenLid() {
    co_await PlayFeeder(kOpens);
    The(Part::Stand).SetTouchable(false);
    if (HasBirdCome()) {
        co_await FeedBird();
    } else {
        Record().birdState = m_mainState = BirdState::BirdWait;
    }
}

Task<> ZoomContentBird::FeedBird() {
    Prop& bird = The(Part::Bird);
    The(Part::Hunger).Hide();
    HierarchyObject::ShowPart(The(Part::Feeder).object(), kOpens, false);
    co_await PlayFeeder(kStartles);
    Sound(snd0327seftrbirdfly);
    co_await bird.Animate(ani0327quefedbrdfed);

    bird.StartClip(ani0327quefedbrdon);
    bird.object().SetParent(&The(Part::Dish).object());
    bird.MoveTo({});
    HierarchyObject::ShowPart(The(Part::Feeder).object(), kStartles, false);
    co_await PlayFeeder(kSinks);
    ShowBirdEating();
    Record().birdState = m_mainState = BirdState::GetItem;
}

Task<> ZoomContentBird::PlayFeeder(std::string_view timeline) {
    return Zoom::PlayOwnTimeline(The(Part::Feeder), timeline);
}

// On a later visit of the stage the bird is part of the feeder's picture.
void ZoomContentBird::ShowBirdEating() {
    if (The(Part::Bird).IsShown()) {
        The(Part::Bird).LoopClip(ani0327quefedbrdeatidl);
    }
    SoundManager::PlayListedSE(snd0327seftrbirdeat, true);
}

void ZoomContentBird::OfferItems() {
    if (m_mainState == BirdState::GetItem && Take(Part::Horn, eItemID::Cld_GPH_PRT)) {
        Record().birdState = m_mainState = BirdState::Finish;
    }
}

}  // namespace FldStg::Cld::Photo
