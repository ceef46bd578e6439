#include "game/worlds/cld/photo/photo_set.h"

#include <algorithm>

#include "catalogue/rsrc_sprite.h"
#include "engine/base/lists.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/zoom/puzzle.h"

namespace FldStg::Cld::Photo {

namespace {

using PhotoRecord = FldStgProgressCtrl_Photo;

// clang-format off
enum class Part {
    Set, Cake, Flower1, Flower2, Flower3, Flower4, Flower5, Flower6, Eye, FarHandle, FarHorn, FarRecord, FarPin,
    Gramophone, Piece, Drawer, Handle, Horn, Pin, Record,
};
// clang-format on

constexpr Slot kSet[] = {
    Slot(Part::Set, prf0327quesptbase).Tapped(),  // on its gramophone
    Slot(Part::Cake, prf0327quesptcake).Tapped(),    Slot(Part::Flower1, prf0327quesptflo1).Tapped(),
    Slot(Part::Flower2, prf0327quesptflo2).Tapped(), Slot(Part::Flower3, prf0327quesptflo3).Tapped(),
    Slot(Part::Flower4, prf0327quesptflo4).Tapped(), Slot(Part::Flower5, prf0327quesptflo5).Tapped(),
    Slot(Part::Flower6, prf0327quesptflo6).Tapped(), Slot(Part::Eye, prf0327quespteye),
    Slot(Part::FarHandle, prf0327quesptgphhdl),      Slot(Part::FarHorn, prf0327quesptgphhrn),
    Slot(Part::FarRecord, prf0327quesptrecord),      Slot(Part::FarPin, prf0327quesptgphpin),
};
constexpr Slot kGramophone[] = {
    Slot(Part::Gramophone, prf0327quegphbase),     Slot(Part::Piece, prf0327quegphitmpceC).Tapped().Hidden(),
    Slot(Part::Drawer, prf0327quegphdrw),          Slot(Part::Handle, prf0327quegphhdl).Tapped(),
    Slot(Part::Horn, prf0327quegphhrn).Tapped(),   Slot(Part::Pin, prf0327quegphpin),
    Slot(Part::Record, prf0327quegphrcd).Tapped(),
};

struct Flower {
    eItemID item;
    SpriteID picture;
};
constexpr Flower kFlowers[] = {
    {eItemID::Cld_FLOWER_RED, spr0327itmflored}, {eItemID::Cld_FLOWER_ORA, spr0327itmfloora},
    {eItemID::Cld_FLOWER_BLU, spr0327itmfloblu}, {eItemID::Cld_FLOWER_WHI, spr0327itmflowhi},
    {eItemID::Cld_FLOWER_GRE, spr0327itmflogre}, {eItemID::Cld_FLOWER_PUR, spr0327itmflopur},
};

struct Vase {
    Part part;
    eItemID PhotoRecord::*holds;
    eItemID answer;
};
// The answer. Clue: the leaflet in photo_set.svg. Hint: spr0327hntimgAans09 and 10, ST7_PIECE_A_2_50_ANSWER.
constexpr Vase kVases[] = {
    {Part::Flower1, kFlowerPlaces[0], eItemID::Cld_FLOWER_WHI},
    {Part::Flower2, kFlowerPlaces[1], eItemID::Cld_FLOWER_ORA},
    {Part::Flower3, kFlowerPlaces[2], eItemID::Cld_FLOWER_PUR},
    {Part::Flower4, kFlowerPlaces[3], eItemID::Cld_FLOWER_BLU},
    {Part::Flower5, kFlowerPlaces[4], eItemID::Cld_FLOWER_GRE},
    {Part::Flower6, kFlowerPlaces[5], eItemID::Cld_FLOWER_RED},
};

struct Fitting {
    Part part;
    Part in_set;
    eItemID item;
    bool PhotoRecord::*is_set;
};
constexpr Fitting kFittings[] = {
    {Part::Handle, Part::FarHandle, eItemID::Cld_HANDLE, &PhotoRecord::isSetHandle},
    {Part::Horn, Part::FarHorn, eItemID::Cld_GPH_PRT, &PhotoRecord::isSetParts},
    {Part::Record, Part::FarRecord, eItemID::Cld_RECORD, &PhotoRecord::isSetRecord},
};

constexpr engine::Vector3 kDrawerOpenPos{-0.005f, -1.44f, 0.5f};
constexpr float kPauseSec = 0.75f;

}  // namespace

ZoomContentTakePicture::ZoomContentTakePicture()
    : TwoViews(kSet, kGramophone,
               {spr0327quespteyesmi, spr0327quesptgphpindwn, spr0327quegphpindwn, snd0306seopnstand}) {
    for (const Flower& flower : kFlowers) {
        Need({flower.picture});
    }
}

void ZoomContentTakePicture::ContentInit() {
    m_isActionPic = Record().isPicNoFirstOpen;
    if (!Record().isPicNoFirstOpen) {
        Record().flower2 = eItemID::Cld_FLOWER_PUR;
        Record().flower6 = eItemID::Cld_FLOWER_GRE;
    }
    ShowFlowers();
    The(Part::Cake).SetDrawn(Record().isSetCake);
    for (const Fitting& fitting : kFittings) {
        The(fitting.part).SetDrawn(Record().*fitting.is_set);
    }
    if (PlaysMusic()) {
        ShowDrawerOpen();
    }
    if (IsReady()) {
        The(Part::Eye).SetPicture(spr0327quespteyesmi);
    }
}

void ZoomContentTakePicture::ContentLocalStart() {
    Record().isPicNoFirstOpen = true;
    TwoViews::ContentLocalStart();
}

void ZoomContentTakePicture::OnMainView() {
    for (const Fitting& fitting : kFittings) {
        The(fitting.in_set).Show(Record().*fitting.is_set);
    }
    if (PlaysMusic()) {
        The(Part::FarPin).SetPicture(spr0327quesptgphpindwn);
    }
}

// A vase for which a damaged record names something else than a flower is empty.
void ZoomContentTakePicture::ShowFlowers() {
    for (const Vase& vase : kVases) {
        const Flower* flower = engine::FindIn(kFlowers, Record().*vase.holds, &Flower::item);
        The(vase.part).SetDrawn(flower != nullptr);
        if (flower != nullptr) {
            The(vase.part).SetPicture(flower->picture);
        }
    }
}

void ZoomContentTakePicture::ContentRunning() {
    if (_due != Due::Nothing) {
        Play(_due == Due::OpenDrawer ? OpenDrawer() : Smile());
    } else if (The(Part::Set).IsTapped()) {
        EnterSubView();
    }
}

// --- Items

void ZoomContentTakePicture::AcceptItems() {
    if (!IsReady()) {
        IsInSubView() ? AcceptInGramophone() : AcceptInSet();
    }
}

void ZoomContentTakePicture::AcceptInSet() {
    for (const Vase& vase : kVases) {
        for (const Flower& flower : kFlowers) {
            if (!The(vase.part).IsDrawn() && UseOn(vase.part, flower.item)) {
                Record().*vase.holds = flower.item;
                ShowFlowers();
                m_isActionPic = true;
            }
        }
    }
    if (UseOn(Part::Cake, eItemID::Cld_CAKE)) {
        The(Part::Cake).SetDrawn(true);
        Record().isSetCake = true;
        m_isActionPic = true;
    }
}

void ZoomContentTakePicture::AcceptInGramophone() {
    for (const Fitting& fitting : kFittings) {
        if (UseOn(fitting.part, fitting.item)) {
            The(fitting.part).SetDrawn(true);
            Record().*fitting.is_set = true;
        }
    }
}

void ZoomContentTakePicture::OfferItems() {
    if (Record().gramophoneState == GramophoneState::GetItem && Take(Part::Piece, eItemID::Cld_PIECE_C)) {
        Record().gramophoneState = GramophoneState::Finish;
    }
    for (const Vase& vase : kVases) {
        if (!IsReady() && The(vase.part).IsTapped() && The(vase.part).IsDrawn()) {
            Give(std::exchange(Record().*vase.holds, eItemID::NONE));
            ShowFlowers();
            m_isActionPic = true;
        }
    }
}

// --- The two answers: the set waits for OK, the gramophone doesn't.

Zoom::eValidateMode ZoomContentTakePicture::CheckValidateMode() {
    return IsInSubView() ? Zoom::eValidateMode::Custom : Zoom::eValidateMode::Default;
}

bool ZoomContentTakePicture::IsValidatable() {
    return !PlaysMusic() && _due == Due::Nothing &&
           std::ranges::all_of(kFittings, [&](const Fitting& fitting) { return Record().*fitting.is_set; });
}

eValidateResult ZoomContentTakePicture::Validate() {
    if (IsInSubView()) {
        _due = Due::OpenDrawer;
        Record().takePicState = TakePictureState::OpenDrawer;
        return eValidateResult::SuccessContinueInput;
    }
    const bool has_flowers =
        std::ranges::all_of(kVases, [&](const Vase& vase) { return Record().*vase.holds == vase.answer; });
    return SolveIf(has_flowers && PlaysMusic() && Record().isSetCake, _due, Due::ChengeEye);
}

Task<> ZoomContentTakePicture::OpenDrawer() {
    co_await Seconds(kPauseSec);
    Sound(snd0306seopnstand);
    Record().gramophoneState = GramophoneState::GetItem;
    ShowDrawerOpen();
    _due = Due::Nothing;
}

void ZoomContentTakePicture::ShowDrawerOpen() {
    The(Part::Pin).SetPicture(spr0327quegphpindwn);
    The(Part::Drawer).MoveTo(kDrawerOpenPos);
    The(Part::Piece).Show(Record().gramophoneState == GramophoneState::GetItem);
}

Task<> ZoomContentTakePicture::Smile() {
    co_await Seconds(kPauseSec);
    The(Part::Eye).SetPicture(spr0327quespteyesmi);
    Record().takePicState = TakePictureState::Clear;
    _due = Due::Nothing;
}

}  // namespace FldStg::Cld::Photo
