#include "game/worlds/mago/living/photos/wall_picture_zoom.h"

#include "catalogue/rsrc_sprite.h"
#include "engine/base/lists.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/worlds/mago/common/mirror_flash.h"
#include "game/zoom/puzzle.h"

namespace FldStg::Mago::Living {

namespace {

using engine::Vector3;
using enum PanelPhoto;
using State = FldStgProgressCtrl_Living::StageState;

// The frames are the first five parts. Photos and their pictures are numbered on from theirs by PanelPhoto.
enum Part { BASE = std::size(kFrames), KEY_WAL, DC, FRM, COV, Photos = 10, Pictures = 20 };

constexpr int PartOf(PanelPhoto photo, Part first = Photos) {
    return first + static_cast<int>(photo);
}

constexpr Slot kParts[] = {
    Slot(BASE, prf0306quewpcbase).At(0.0f, 0.0f, 1.0f),
    Slot(KEY_WAL, prf0306quewpckeywal).At(0.443f, -1.035f, 1.4f).Tapped(),
    Slot(DC, prf0306quewpcDC).Animated().At(0.404f, -0.566f, 1.4f).Hidden(),
    Slot(FRM, prf0306quewpcfrm).At(-0.209f, -0.821f, 1.4f),
    Slot(COV, prf0306quewpccov).At(0.0f, -0.75f, 1.1f),
    Slot(TopLeft, prf0306quewpcfrmA).Named("frame_TL").At(-1.7f, 0.7f, 0.5f).Tapped(),
    Slot(TopCentre, prf0306quewpcfrmA).Named("frame_TC").At(0.0f, 0.7f, 0.5f).Tapped(),
    Slot(TopRight, prf0306quewpcfrmA).Named("frame_TR").At(1.7f, 0.7f, 0.5f).Tapped(),
    Slot(BottomLeft, prf0306quewpcfrmA).Named("frame_BL").At(-1.7f, -0.767f, 0.5f).Tapped(),
    Slot(BottomRight, prf0306quewpcfrmA).Named("frame_BR").At(1.7f, -0.767f, 0.5f).Tapped(),
};

constexpr struct {
    PanelPhoto photo;
    SpriteID picture;
    eItemID item;
} kAlbum[] = {
    {A, spr0306quewpcphoA, eItemID::Mgo_PHOTO_A}, {B, spr0306quewpcphoB, eItemID::Mgo_PHOTO_B},
    {C, spr0306quewpcphoC, eItemID::Mgo_PHOTO_C}, {D, spr0306quewpcphoD, eItemID::Mgo_PHOTO_D},
    {G, spr0306quewpcphoG, eItemID::NONE},
};

// The answer. Clue: wall_picture.svg. Hint: spr0306hntimgCans06 and 07, ST5_PIECE_C_3_0_ANSWER.
constexpr Arrangement m_clearSet = {B, C, G, A, D};

constexpr Vector3 m_covMovePos{-1.5f, -0.75f, 1.1f};
constexpr float m_moveTime = 0.3f;
constexpr float m_clearMoveTime = 1.0f;
constexpr float kPauseSec = 1.0f;
constexpr float kLiftedScale = 1.1f;

}  // namespace

Zoom_GimmickWallPicture::Zoom_GimmickWallPicture()
    : AreaCloseUp(kParts, {snd0306sedrwswitch, snd1000secompzlgrab, snd0306sewpccovopn, kFlashSound, kFlashClip}) {
    for (const auto& each : kAlbum) {
        AddSlot(Slot(PartOf(each.photo), prf0306quewpcfrmA));
        AddSlot(Slot(PartOf(each.photo, Pictures), prf0306quewpcpho)
                    .Under(PartOf(each.photo))
                    .AtDepth(0.01f)
                    .Dial({&each.picture, 1}));
    }
}

void Zoom_GimmickWallPicture::ContentInit() {
    for (const Frame frame : kFrames) {
        The(frame).SetDrawn(false);
    }
}

SaveData::FldStgMgoGimickLiving& Zoom_GimmickWallPicture::Section() const {
    return dynamic_cast<SaveData::FldStgDataMago&>(*_SaveData)._FldStgMgoGimickLiving;
}

void Zoom_GimmickWallPicture::AccessSaveData_Read() {
    m_panel = SavedArrangement(Section());
}

void Zoom_GimmickWallPicture::AccessSaveData_Write() {
    Save(m_panel, Section());
}

void Zoom_GimmickWallPicture::ContentLocalStart() {
    if (Record().IsFinishMagoEvent()) {
        SetObjSuccess();
    } else if (Record().IsStartMagoEvent()) {
        Record().stageState = State::PicClear;  // she is back from Mago's room
    }
    ShowPhotos();
}

void Zoom_GimmickWallPicture::SetObjSuccess() {
    m_panel = m_clearSet;
    m_state = eSTATE::CLEARFINISH;
    The(COV).MoveTo(m_covMovePos);
    The(DC).Show();
    The(DC).ShowEndOfClip(kFlashClip);
    The(KEY_WAL).Show(!Record().IsGetKey());
}

void Zoom_GimmickWallPicture::ContentRunning() {
    if (m_state == eSTATE::CLEARMOVE) {
        Play(Uncover());
    } else if (const std::optional<Frame> frame = TappedFrame(); frame && m_state == eSTATE::SELECT) {
        Pick(*frame);
    }
}

void Zoom_GimmickWallPicture::Pick(Frame frame) {
    if (m_panel[frame] != NONE) {
        Sound(snd1000secompzlgrab);
    }
    if (m_move) {
        Lift(frame, 0.2f);
        frame == *m_move ? DropPick() : Play(Swap(*m_move, frame));
    } else if (m_panel[frame] != NONE) {
        Lift(frame, 0.1f);
        m_move = frame;
    }
}

void Zoom_GimmickWallPicture::Lift(Frame frame, float nearer) const {
    if (Prop* photo = PhotoIn(frame)) {
        photo->SetScale(kLiftedScale);
        photo->MoveTo(The(frame).Place() - Vector3{0.0f, 0.0f, nearer});
    }
}

void Zoom_GimmickWallPicture::DropPick() {
    m_move.reset();
    ShowPhotos();
}

Task<> Zoom_GimmickWallPicture::Swap(Frame first, Frame second) {
    for (Tween move(m_moveTime); move.Step(); co_await engine::NextFrame()) {
        PhotoIn(first)->CentreOn(Lerp(The(first).Centre(), The(second).Centre(), move.Rate()));
        if (Prop* other = PhotoIn(second)) {
            other->CentreOn(Lerp(The(second).Centre(), The(first).Centre(), move.Rate()));
        }
    }
    std::swap(m_panel[first], m_panel[second]);
    NoteChange();
}

void Zoom_GimmickWallPicture::AcceptItems() {
    const std::optional<Frame> frame = TappedFrame();
    if (m_move || !frame || m_panel[*frame] != NONE) {
        return;
    }
    for (const auto& each : kAlbum) {
        if (each.item != eItemID::NONE && Use(each.item, Spend::No)) {
            m_panel[*frame] = each.photo;
            NoteChange();
            return;
        }
    }
}

void Zoom_GimmickWallPicture::NoteChange() {
    Sound(snd0306sedrwswitch);
    DropPick();
    Note(m_panel, Record());
    if (IsFull() && !Record().IsSetPhoto()) {
        Record().stageState = State::SetPhoto;
    }
}

void Zoom_GimmickWallPicture::ShowPhotos() {
    for (const PanelPhoto photo : kPhotos) {
        The(PartOf(photo)).Show(engine::Contains(m_panel, photo));
    }
    for (const Frame frame : kFrames) {
        if (Prop* photo = PhotoIn(frame)) {
            photo->MoveTo(The(frame).Place());
            photo->SetScale(1.0f);
        }
    }
    if (m_move) {
        Lift(*m_move, 0.1f);
    }
}

eValidateResult Zoom_GimmickWallPicture::Validate() {
    return SolveIf(m_panel == m_clearSet, m_state, eSTATE::CLEARMOVE);
}

Task<> Zoom_GimmickWallPicture::Uncover() {
    Sound(snd0306sewpccovopn);
    for (Tween slide(m_clearMoveTime); slide.Step(); co_await engine::NextFrame()) {
        The(COV).MoveTo(Lerp(The(COV).Home(), m_covMovePos, slide.Rate()));
    }
    co_await Seconds(kPauseSec);
    The(DC).Show();
    co_await Flash(&The(DC));
    Record().stageState = State::MagoConnect;
    m_state = eSTATE::CLEARFINISH;
    HandOverToField(*this);
}

void Zoom_GimmickWallPicture::OfferItems() {
    if (m_state == eSTATE::CLEARFINISH && Take(KEY_WAL, eItemID::Mgo_KEY_C)) {
        Record().stageState = State::GetKey;
    }
}

std::optional<Frame> Zoom_GimmickWallPicture::TappedFrame() const {
    for (const Frame frame : kFrames) {
        if (The(frame).IsTapped()) {
            return frame;
        }
    }
    return std::nullopt;
}

Prop* Zoom_GimmickWallPicture::PhotoIn(Frame frame) const {
    return m_panel[frame] != NONE ? &The(PartOf(m_panel[frame])) : nullptr;
}

bool Zoom_GimmickWallPicture::IsFull() const {
    return !engine::Contains(m_panel, NONE);
}

}  // namespace FldStg::Mago::Living
