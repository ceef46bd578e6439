/*
 * Runs a colour lock whose progress is kept in the record's cameraState: the lens is fitted, the
 * right row is confirmed, the camera slides aside and the key is taken. Letting go of the dial
 * adds a sign to m_selectSignList, and the strip is drawn from that list. ContentLocalStart and
 * ShowCase rebuild the layout from the state, so a step changes the state first and the picture
 * after it.
 */
#include "game/worlds/mago/father/camera.h"

#include <algorithm>

#include "catalogue/rsrc_anim.h"
#include "catalogue/rsrc_sprite.h"
#include "engine/picture/camera.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/zoom/puzzle.h"

namespace FldStg::Mago::Father {

namespace {

using enum LensDial::eSign;

constexpr int MAX_ICON = 6;
// The icons and their signs are two blocks of MAX_ICON ids. With FirstIcon at 8, the icons are 8
// to 13 and the signs begin at 14, so a part added before them moves both along.
enum Part { Base, CameraBG, LensSdw, Lens, Camera, Tutorial, Drawer, Key, FirstIcon, FirstSign = FirstIcon + MAX_ICON };

constexpr Slot kParts[] = {
    Slot(Base, prf0306quecmrbase),
    Slot(CameraBG, prf0306quecmrcamerabg),
    Slot(LensSdw, prf0306quecmrlenssdw),
    Slot(Lens, prf0306quecmrlens).Touched(),
    Slot(Camera, prf0306quecmrcamera).Tapped(),
    Slot(Tutorial, prf0306quecmrtutorial).Animated().Hidden(),
    Slot(Drawer, prf0306quecmrdrawer),
    Slot(Key, prf0306quecmrkeywalB).Tapped(),
};
constexpr SpriteID kSigns[] = {spr0306quecmricnred, spr0306quecmricnwbl, spr0306quecmricngre, spr0306quecmricnyel};

// The answer. Clue: photo_desk.svg. Hint: spr0306hntimgBans01, ST5_PIECE_B_4_0_ANSWER.
constexpr LensDial::eSign kAnswer[] = {Blue, Green, Red, Green, Yellow};

constexpr float RIGHT_POSITION = 1.0845f;  // where an icon enters the strip
constexpr float DIFF_POSITION = 0.3615f;
constexpr float kStripY = 0.997f;
constexpr float LERP_TIME = 0.3f;
constexpr float kAside = 1.486f;
constexpr float kPauseSec = 0.75f;

}  // namespace

ZoomCameraCtrl::ZoomCameraCtrl()
    : AreaCloseUp(kParts,
                  {ani0306quecmrtutorial, snd1000setutmove, snd0306secmrtut, snd0306secmrselkey, snd0306secmropen}) {
    for (int i = 0; i < MAX_ICON; ++i) {
        AddSlot(Slot(FirstIcon + i, prf0306quecmricn).At(RIGHT_POSITION, kStripY, 5.7f));
        AddSlot(Slot(FirstSign + i, prf0306quecmricnimg).Under(FirstIcon + i).Dial(kSigns));
    }
}

void ZoomCameraCtrl::ContentInit() {
    m_dial.emplace(The(Lens));
    The(Lens).SetAngle(0.0f);
}

void ZoomCameraCtrl::ContentLocalStart() {
    Show({Lens, LensSdw}, State() >= CameraState::Lens);
    The(Camera).SetTouchable(State() < CameraState::Lens);
    // The picks live in this object, not in the record. Once the puzzle is solved the row is
    // filled from kAnswer, so the strip is right even when no pick was made since the start.
    if (State() >= CameraState::MoveCamera) {
        m_selectSignList.assign(std::begin(kAnswer), std::end(kAnswer));
    }
    ShowCase();
}

void ZoomCameraCtrl::AcceptItems() {
    if (State() == CameraState::SetItem && UseOn(Camera, eItemID::Mgo_Lens, Spend::No)) {
        // Moved on before the tutorial plays, so the lens counts as fitted even if the tutorial is
        // cut short.
        State() = CameraState::Lens;
        Play(FitLens());
    }
}

Task<> ZoomCameraCtrl::FitLens() {
    Show({Lens, LensSdw, Tutorial});
    The(Camera).SetTouchable(false);
    Sound(snd0306secmrtut);
    co_await The(Tutorial).Animate(ani0306quecmrtutorial);
    The(Tutorial).Hide();
}

void ZoomCameraCtrl::ContentRunning() {
    // The slide comes first: while an icon moves, the dial isn't read and the camera doesn't start
    // to slide aside.
    if (m_iconMove) {
        MoveStrip();
    } else if (State() == CameraState::Lens) {
        WorkTheLens();
    } else if (State() == CameraState::MoveCamera) {
        // Started by the state and not by Validate, so the slide still comes if the close-up
        // begins with the puzzle solved but the drawer covered.
        Play(SlideAside());
    }
}

// Follows one grip over many frames: a touch grabs the dial, the held finger turns it, and letting
// go may yield a sign. Without one the strip stays as it is.
void ZoomCameraCtrl::WorkTheLens() {
    if (!m_dial->IsHeld()) {
        if (The(Lens).IsTriggered()) {
            m_dial->Grab(Finger());
        }
    } else if (IsFingerDown()) {
        m_dial->Turn(Finger());
    } else if (const std::optional<LensDial::eSign> pick = m_dial->LetGo()) {
        m_selectSignList.push_back(*pick);
        m_iconMove.emplace(LERP_TIME);
        ShowStrip(0.0f);
        Sound(snd0306secmrselkey);
    }
}

void ZoomCameraCtrl::MoveStrip() {
    if (m_iconMove->Step()) {
        ShowStrip(m_iconMove->Rate());
        return;
    }
    m_iconMove.reset();
    // The list may hold six while the icons move. It is cut back here because Validate compares
    // the whole list, and six picks could never equal five.
    if (m_selectSignList.size() > std::size(kAnswer)) {
        m_selectSignList.erase(m_selectSignList.begin());
    }
    ShowStrip();
}

// The newest pick comes in from the right, and pushes the others along.
void ZoomCameraCtrl::ShowStrip(float slid) {
    const int picks = static_cast<int>(m_selectSignList.size());
    for (int age = 0; age < MAX_ICON; ++age) {
        Prop& icon = The(FirstIcon + age);
        icon.Show(age < picks);
        if (age < picks) {
            // At rest (slid 1) the newest icon stands at 1.0845 - 0.3615 = 0.723 and the fifth at
            // -0.723, so five lie evenly around the middle. At slid 0 the newest is still at
            // 1.0845, and a sixth ends at -1.0845.
            icon.MoveTo(Shift() + RIGHT_POSITION - DIFF_POSITION * (static_cast<float>(age) + slid), kStripY);
            // Age counts from the newest, the list from the oldest: with five picks, age 0 reads
            // index 4 and age 4 reads index 0.
            The(FirstSign + age).ShowFace(m_selectSignList[picks - 1 - age]);
        }
    }
}

void ZoomCameraCtrl::PushRESET() {
    m_selectSignList.clear();
    The(Lens).SetAngle(0.0f);
    ShowStrip();
}

eValidateResult ZoomCameraCtrl::Validate() {
    // The lengths are compared too, so a row of fewer than five picks is wrong.
    return SolveIf(std::ranges::equal(m_selectSignList, kAnswer), State(), CameraState::MoveCamera);
}

Task<> ZoomCameraCtrl::SlideAside() {
    co_await Seconds(kPauseSec);
    Sound(snd0306secmropen);
    // Must come before ShowCase, which reads the state for the drawer, the key and, through Shift,
    // the place of the camera.
    State() = CameraState::GetItem;
    ShowCase();
}

void ZoomCameraCtrl::ShowCase() {
    The(Drawer).Show(State() >= CameraState::GetItem);
    The(Key).Show(State() == CameraState::GetItem);
    for (const Part part : {CameraBG, Camera, LensSdw, Lens}) {
        // Placed from its home and not from where it stands, so repeated calls don't push the part
        // further.
        The(part).MoveTo(The(part).Home() + engine::Vector3{Shift(), 0.0f, 0.0f});
    }
    ShowStrip();
}

float ZoomCameraCtrl::Shift() const {
    return State() >= CameraState::GetItem ? kAside : 0.0f;
}

void ZoomCameraCtrl::OfferItems() {
    if (Take(Key, eItemID::Mgo_KEY_B)) {
        State() = CameraState::Finish;
    }
}

}  // namespace FldStg::Mago::Father
