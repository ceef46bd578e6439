#include "game/worlds/mago/father/journal.h"

#include "catalogue/rsrc_sprite.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/worlds/mago/common/mirror_flash.h"
#include "game/zoom/puzzle.h"

namespace FldStg::Mago::Father {

namespace {

enum class Part {
    Base,
    ZoomBook,
    ZoomBase,
    CloseBook,
    OpenBook,
    OpenBelt,
    DmmFla,
    First,
    Second,
    Third,
    Fourth,
    Lens,
    CloseBelt
};
enum SignID { A, D, E, I, K, M, N, Z };
constexpr SpriteID kLetters[] = {spr1000fntLA, spr1000fntLD, spr1000fntLE, spr1000fntLI,
                                 spr1000fntLK, spr1000fntLM, spr1000fntLN, spr1000fntLZ};

constexpr Slot Letter(Part part, std::string_view name, float x) {
    return Slot(part, prf0306quebokbltfntL).Named(name).Under(Part::ZoomBase).At(x, -0.21f).Touched().Dial(kLetters);
}

constexpr Slot kParts[] = {
    Slot(Part::Base, prf0306quebokbase),
    Slot(Part::ZoomBook, "zoomObj").Group().AtDepth(4.0f),  // before the rest
    Slot(Part::ZoomBase, prf0306quebokiptbase).Under(Part::ZoomBook),
    Slot(Part::CloseBook, prf0306quebokclo),
    Slot(Part::OpenBook, prf0306quebokopn),
    Slot(Part::OpenBelt, prf0306quebokbltopn),
    Slot(Part::DmmFla, prf0306quebokDCfla).Under(Part::OpenBook).Animated(),
    Letter(Part::First, "letter_1", -1.14f),
    Letter(Part::Second, "letter_2", -0.385f),
    Letter(Part::Third, "letter_3", 0.37f),
    Letter(Part::Fourth, "letter_4", 1.125f),
    Slot(Part::Lens, prf0306queboklens).Tapped(),
    Slot(Part::CloseBelt, prf0306quebokbltclo).Tapped(),
};

// The answer. Clue: photo_desk.svg. Hint: spr0306hntimgBans00, ST5_PIECE_B_2_1_ANSWER.
constexpr Wheel kWord[] = {{Part::First, A, K}, {Part::Second, A, I}, {Part::Third, A, N}, {Part::Fourth, A, D}};

constexpr float kPauseSec = 1.0f;

}  // namespace

ZoomBookCtrl::ZoomBookCtrl()
    : AreaCloseUp(kParts, {snd0306seswgswitch, snd0306seswgopen, snd0304sebokopen, kFlashSound, kFlashClip}) {}

void ZoomBookCtrl::ContentLocalStart() {
    Become(State() == BookState::Zoom ? BookState::Closed : State());
}

void ZoomBookCtrl::ContentLocalCloseEnd() {
    if (State() == BookState::Zoom) {
        State() = BookState::Closed;
    }
}

void ZoomBookCtrl::Become(BookState state) {
    State() = state;
    ShowAs(state);
}

void ZoomBookCtrl::ShowAs(BookState state) {
    const bool is_unbuckled = state >= BookState::OpenBook;
    const bool is_open = state >= BookState::WaitingBefFlash;
    The(Part::ZoomBook).Show(state == BookState::Zoom);
    The(Part::CloseBook).Show(state != BookState::Zoom && !is_open);
    The(Part::CloseBelt).Show(state != BookState::Zoom && !is_unbuckled);
    The(Part::OpenBelt).Show(is_unbuckled);
    The(Part::OpenBook).Show(is_open);
    The(Part::Lens).Show(is_open && state < BookState::Finish);
    The(Part::DmmFla).Show(state < BookState::GetItem);
}

void ZoomBookCtrl::ContentRunning() {
    if (State() == BookState::Closed) {
        if (The(Part::CloseBelt).IsTapped()) {
            Become(BookState::Zoom);
        }
    } else if (State() == BookState::Zoom) {
        m_isActive |= TurnTapped(kWord, {.release_sound = snd0306seswgswitch});
    } else if (State() < BookState::GetItem) {
        Play(OpenBook());
    }
}

eValidateResult ZoomBookCtrl::Validate() {
    return SolveIf(ShowsAnswer(kWord), State(), BookState::Clear);
}

// Its steps aren't noted: a play that is stopped in between sees it again.
Task<> ZoomBookCtrl::OpenBook() {
    Sound(snd0306seswgopen);
    ShowAs(BookState::OpenBook);
    co_await Seconds(kPauseSec);
    Sound(snd0304sebokopen);
    ShowAs(BookState::WaitingBefFlash);
    co_await Seconds(kPauseSec);
    co_await Flash(&The(Part::DmmFla));
    Record().stageState = FldStgProgressCtrl_Father::StageState::MagoConnect;
    State() = BookState::GetItem;
    HandOverToField(*this);
}

void ZoomBookCtrl::OfferItems() {
    if (Take(Part::Lens, eItemID::Mgo_Lens)) {
        State() = BookState::Finish;
    }
}

}  // namespace FldStg::Mago::Father
