#include "game/worlds/fnl/home/album.h"

#include <algorithm>

#include "catalogue/rsrc_anim.h"
#include "catalogue/rsrc_sprite.h"
#include "engine/base/lists.h"
#include "engine/scene/scene_object.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/zoom/puzzle.h"

namespace FldStg::Fnl::Home {

namespace {

using enum AlbumStatus;
using Page = AlbumPage;
using Frame = AlbumFrame;

// The loose photos are the parts 0 to 7; then come three runs of four, in the order of the frames.
constexpr int kLoose = 8;
constexpr int kFrames = 4;
constexpr int kFirstFrame = kLoose;
constexpr int kFirstPhoto = kFirstFrame + kFrames;
constexpr int kFirstPicture = kFirstPhoto + kFrames;
enum class Part {
    Base = kFirstPicture + kFrames,
    ArrowL,
    ArrowR,
    Page,
    Number,
    LastFrame,
    LastPhoto,
    LastPicture,
    Stack,
    Hand
};

constexpr float kScaleDefault = 0.3f;
constexpr float kScaleSelect = 0.4f;
constexpr float kScalePlace = 0.46f;
constexpr float WhiteOutSec = 0.6f;

constexpr SpriteID kPageNumbers[] = {spr1000fnt0, spr1000fnt1, spr1000fnt2, spr1000fnt3,
                                     spr1000fnt4, spr1000fnt5, spr1000fnt6, spr1000fnt7};
constexpr SpriteID kLastPicture[] = {spr02al2phopic25};
constexpr Slot kParts[] = {
    Slot(Part::Base, prf0331quealbbase),
    Slot(Part::ArrowL, prf0331quealbarrL).Touched(),
    Slot(Part::ArrowR, prf0331quealbarrR).Touched(),
    Slot(Part::Page, prf0331quealbpag),
    Slot(Part::Number, "prf_03_31_que_alb_num_L").Under(Part::Page).Dial(kPageNumbers),
    Slot(Part::LastFrame, prf0331quealbfrmver).Tapped(),
    Slot(Part::LastPhoto, "prf_03_31_que_alb_pho").Under(Part::LastFrame).Hidden(),
    Slot(Part::LastPicture, "photo").Under(Part::LastPhoto).Dial(kLastPicture),
    Slot(Part::Stack, prf0331quealbphostart).Animated().Tapped(),
    Slot(Part::Hand, "hint").Under(Part::Stack).Optional().Hidden(),
};

struct FrameRow {
    std::string_view name;
    engine::Vector2 place;
};
constexpr FrameRow kFrameRows[kFrames] = {
    {"frame_LT", {0.162f, 0.576f}},
    {"frame_LB", {0.162f, -0.563f}},
    {"frame_RT", {2.114f, 0.576f}},
    {"frame_RB", {2.114f, -0.563f}},
};

constexpr SpriteID kGap = SpriteID::NONE;
constexpr SpriteID FixPhotoPrms[][kFrames] = {
    // LT, LB, RT, RB
    {spr02al2phopic01, spr02al2phopic02, kGap, spr02al2phopic04},
    {spr02al2phopic05, kGap, kGap, spr02al2phopic08},
    {spr02al2phopic09, spr02al2phopic10, spr02al2phopic11, kGap},
    {kGap, kGap, spr02al2phopic15, spr02al2phopic16},
    {spr02al2phopic17, spr02al2phopic18, spr02al2phopic19, spr02al2phopic20},
    {spr02al2phopic21, kGap, kGap, spr02al2phopic24},
};

struct LoosePhoto {
    std::string_view name;
    PlaceFramePrm belongs;
};
// The answer. Clue: the numbers in album.svg. Hint: spr0331hntimgCans08 to 13, ST11_PIECE_C_12_0_ANSWER.
constexpr LoosePhoto CorrectPrms[kLoose] = {
    {"prf_03_31_que_alb_pho_L1", {Page::_01, Frame::RT}},  //
    {"prf_03_31_que_alb_pho_R1", {Page::_06, Frame::LB}},  //
    {"prf_03_31_que_alb_pho_L2", {Page::_04, Frame::LB}},  //
    {"prf_03_31_que_alb_pho_R2", {Page::_02, Frame::LB}},  //
    {"prf_03_31_que_alb_pho_L3", {Page::_02, Frame::RT}},  //
    {"prf_03_31_que_alb_pho_R3", {Page::_03, Frame::RB}},  //
    {"prf_03_31_que_alb_pho_L4", {Page::_06, Frame::RT}},  //
    {"prf_03_31_que_alb_pho_R4", {Page::_04, Frame::LT}},
};

const ButtonLook kArrowLook{.tint = engine::Color::FromText("#808080"), .release_sound = snd0306sembxscrsel};

constexpr engine::Vector3 kInFrame{0.0f, 0.0f, -0.02f};
constexpr float kCarriedDepth = 5.0f;

bool IsSame(PlaceFramePrm one, PlaceFramePrm other) {
    return one._PageNo == other._PageNo && one._FrameHoriPos == other._FrameHoriPos;
}

bool IsGap(PlaceFramePrm place) {
    return std::ranges::any_of(CorrectPrms, [place](const LoosePhoto& photo) { return IsSame(photo.belongs, place); });
}

}  // namespace

ZoomAlbum::ZoomAlbum()
    : AreaCloseUp(kParts, {ani0331quealbphostartact, snd0331sealbstart, snd1000secompzlgrab, snd0331sephoset,
                           snd0306sembxscrsel}),
      _drag(*this, {0, 1, 2, 3, 4, 5, 6, 7}, {.keeps_grip = false, .grab_sound = snd1000secompzlgrab}) {
    for (int frame = 0; frame < kFrames; ++frame) {
        const auto& [name, place] = kFrameRows[frame];
        AddSlot(Slot(kFirstFrame + frame, prf0331quealbfrmhor).Named(name).At(place.x, place.y, 5.6f));
        AddSlot(Slot(kFirstPhoto + frame, prf0331quealbpho).Under(kFirstFrame + frame).At(0.0f, 0.0f, -0.02f));
        AddSlot(Slot(kFirstPicture + frame, "photo").Under(kFirstPhoto + frame));
        for (const auto& page : FixPhotoPrms) {
            if (page[frame] != kGap) {
                Need({page[frame]});
            }
        }
    }
    for (int photo = 0; photo < kLoose; ++photo) {
        AddSlot(Slot(photo, CorrectPrms[photo].name).Under(Part::Stack).Touched().Hidden());
    }
}

// --- Opening

void ZoomAlbum::ContentInit() {
    for (int photo = 0; photo < kLoose; ++photo) {
        The(photo).SetTouchable(true);
    }
    for (int frame = 0; frame < kFrames; ++frame) {
        The(kFirstPhoto + frame).SetScale(kScalePlace);
    }
    The(Part::LastPhoto).SetScale(kScalePlace);
}

void ZoomAlbum::ContentLocalStart() {
    if (Status() == SolvedPhotos) {
        isCompleted = false;  // it goes on with the last photo
        Status() = SolvingUseLastPhoto;
    }
    for (int photo = 0; photo < kLoose; ++photo) {
        Place(photo, Status() >= SolvedPhotos ? CorrectPrms[photo].belongs : Places()[photo]);
    }
    ChooseFirstPage();
    ReqOpenPege();
    ShowLoosePhotos();
    ShowHowTheyMove();
}

// When the photos are there for the first time, it lies open where it was left.
void ZoomAlbum::ChooseFirstPage() {
    if (Record().isEvent14) {
        _page = Page::_07;
    } else if (_isSetFixPhotos) {
        _page = Page::_01;
    }
    _isSetFixPhotos = Record().isEvent13;
}

void ZoomAlbum::ContentRunning() {
    TurnPages();
    if (Status() == SolvingPlacePhotos) {
        DragPhotos();
    }
    ShowLoosePhotos();
}

// --- Pages

void ZoomAlbum::TurnPages() {
    for (const auto& [arrow, step] : {std::pair(Part::ArrowL, -1), std::pair(Part::ArrowR, 1)}) {
        if (The(arrow).ActAsButton(kArrowLook)) {
            _page = std::clamp(static_cast<Page>(static_cast<int>(_page) + step), Page::_01, Page::_07);
            ReqOpenPege();
        }
    }
}

void ZoomAlbum::ReqOpenPege() {
    const int page = static_cast<int>(_page);
    const bool is_last = _page == Page::_07;
    The(Part::ArrowL).Show(_page != Page::_01);
    The(Part::ArrowR).Show(!is_last);
    The(Part::Number).ShowFace(page + 1);
    The(Part::LastFrame).Show(is_last);
    for (int frame = 0; frame < kFrames; ++frame) {
        const SpriteID picture = _isSetFixPhotos && !is_last ? FixPhotoPrms[page][frame] : kGap;
        The(kFirstFrame + frame).Show(!is_last);
        The(kFirstPhoto + frame).Show(picture != kGap);
        if (picture != kGap) {
            The(kFirstPicture + frame).SetPicture(picture);
        }
    }
}

void ZoomAlbum::ShowLoosePhotos() {
    for (int photo = 0; photo < kLoose; ++photo) {
        const Page page = Places()[photo]._PageNo;
        The(photo).Show(Status() != BefSetMovablePhoto && (page == Page::None || page == _page));
    }
}

// --- The loose photos

void ZoomAlbum::DragPhotos() {
    switch (_drag.Update()) {
        case Zoom::Drag::Step::Grabbed:
            The(Part::Hand).Hide();
            TakeUp(_drag.Piece());
            break;
        case Zoom::Drag::Step::Dropped:
            Place(_drag.Piece().part().value, FreeFrameUnderFinger());
            Sound(snd0331sephoset);
            break;
        case Zoom::Drag::Step::Lost:
            Place(_drag.Piece().part().value, {});
            Sound(snd0331sephoset);
            break;
        default:
            break;
    }
}

// Out of its frame, and before everything else.
void ZoomAlbum::TakeUp(Prop& photo) {
    Place(photo.part().value, {});
    photo.SetScale(kScaleSelect);
    photo.object().transform().SetPosition({Finger(), kCarriedDepth});
}

PlaceFramePrm ZoomAlbum::FreeFrameUnderFinger() const {
    for (int frame = 0; frame < kFrames; ++frame) {
        const PlaceFramePrm place{_page, static_cast<Frame>(frame)};
        const bool is_free =
            std::ranges::none_of(Places(), [place](PlaceFramePrm each) { return IsSame(each, place); });
        if (IsGap(place) && is_free && The(kFirstFrame + frame).Covers(Finger())) {
            return place;
        }
    }
    return {};
}

void ZoomAlbum::Place(int photo, PlaceFramePrm place) {
    const bool is_in_frame = IsGap(place);
    Places()[photo] = is_in_frame ? place : PlaceFramePrm();
    The(photo).SetScale(is_in_frame ? kScalePlace : kScaleDefault);
    if (is_in_frame) {
        const Prop& frame = The(kFirstFrame + static_cast<int>(place._FrameHoriPos));
        The(photo).object().SetParent(&frame.object(), engine::Keep::Local);
        The(photo).MoveTo(kInFrame);
    } else {
        The(photo).GoHome();
    }
}

bool ZoomAlbum::IsEnableOK() {
    return std::ranges::any_of(Places(), IsGap);
}

void ZoomAlbum::PushRESET() {
    for (int photo = 0; photo < kLoose; ++photo) {
        Place(photo, {});
    }
    ShowLoosePhotos();
}

// --- Items, and the two answers

void ZoomAlbum::AcceptItems() {
    if (Status() == BefSetMovablePhoto && UseOn(Part::Stack, eItemID::Fnl_AlbumPhotos)) {
        Play(SpreadPhotos());
    } else if (Status() == SolvingUseLastPhoto && UseOn(Part::LastFrame, eItemID::Fnl_LastPhoto)) {
        The(Part::LastPhoto).Show();
        Sound(snd0331sephoset);
        Status() = UseLastPhoto;
    }
}

Task<> ZoomAlbum::SpreadPhotos() {
    Status() = SettingMovablePhoto;
    Sound(snd0331sealbstart);
    ShowLoosePhotos();
    co_await The(Part::Stack).Animate(ani0331quealbphostartact);
    The(Part::Stack).LetGoOfClip();  // it would go on moving the photos
    Status() = SolvingPlacePhotos;
    ShowHowTheyMove();
}

void ZoomAlbum::ShowHowTheyMove() {
    const bool has_begun = std::ranges::any_of(Places(), IsGap);
    The(Part::Hand).Show(Status() == SolvingPlacePhotos && !has_begun);
}

Zoom::eValidateMode ZoomAlbum::CheckValidateMode() {
    return Status() < SolvingUseLastPhoto ? Zoom::eValidateMode::Default : Zoom::eValidateMode::Custom;
}

eValidateResult ZoomAlbum::Validate() {
    if (Status() == UseLastPhoto) {
        Status() = SolvedUseLastPhoto;
    } else if (Status() <= SolvedPhotos &&
               std::ranges::equal(Places(), CorrectPrms, IsSame, {}, &LoosePhoto::belongs)) {
        Status() = SolvedPhotos;
    } else {
        return eValidateResult::Failure;
    }
    return eValidateResult::Success;
}

// The full album closes behind a white light.
void ZoomAlbum::ContentFinishAction() {
    if (Status() == SolvedUseLastPhoto) {
        _fadeScrnClient.SetFadeTime(WhiteOutSec);
        _fadeScrnClient.KickFadeOut(SystemFade::FadeScreenClient::eFadeColor::White);
        Status() = FadeOuting;
    } else if (Status() != FadeOuting) {
        SetZoomContentStatus(eZoomContentStatus::FinishWait);
    } else if (_fadeScrnClient.GetFadeStatus() == SystemFade::eFadeStatus::FadeOutHOLD) {
        _fadeScrnClient.KickFadeIn();
        Record().isClearAlbum = true;
        Status() = FadeOuted;
        SetZoomContentStatus(eZoomContentStatus::FinishWait);
    }
}

}  // namespace FldStg::Fnl::Home
