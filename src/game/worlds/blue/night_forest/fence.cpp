#include "game/worlds/blue/night_forest/fence.h"

#include <algorithm>

#include "catalogue/rsrc_sprite.h"
#include "engine/physics2d/collider2d.h"
#include "engine/picture/sprite_renderer.h"
#include "game/zoom/puzzle.h"

namespace FldStg::Blue::NightForest {

namespace {

enum class Part { Base, Button, Bar, LeftKey, CenterKey, RightKey };
enum eSignKind { AntiClockwise, Vertical, Horizontal, Diagonal_UpRight, Clockwise, Diagonal_UpLeft };

constexpr SpriteID kRot = spr0326quefenimgrot;
constexpr SpriteID kArrow = spr0326quefenimgarr;
constexpr SpriteID kSigns[] = {kRot, kArrow, kArrow, kArrow, kRot, kArrow};
constexpr float kSignAngles[] = {0.0f, 0.0f, 90.0f, -45.0f, 0.0f, 45.0f};

constexpr Slot kParts[] = {
    Slot(Part::Base, prf0326quefenbase),
    Slot(Part::Button, prf0326quefenblt),
    Slot(Part::Bar, prf0326quefenbar),
    Slot(Part::LeftKey, prf0326quefenimgL).Touched().Dial(kSigns),
    Slot(Part::CenterKey, prf0326quefenimgC).Touched().Dial(kSigns),
    Slot(Part::RightKey, prf0326quefenimgR).Touched().Dial(kSigns),
};
// The answer. Clue: the dreams in fence.svg. Hint: spr0326hntimgAans00, ST6_PIECE_A_1_3_ANSWER.
constexpr Wheel kKeys[] = {
    // part, starts as, must show
    {Part::LeftKey, AntiClockwise, Vertical},
    {Part::CenterKey, AntiClockwise, Clockwise},
    {Part::RightKey, AntiClockwise, Horizontal},
};

constexpr float WAIT_TIME = 0.7f;
constexpr float kOpenBarX = 2.4f;

void SetSignSprite(Prop& key) {
    key.SetAngle(kSignAngles[key.Face()]);
    key.renderer().flip_x = key.Face() == AntiClockwise;
}

}  // namespace

ZoomFenceCtrl::ZoomFenceCtrl() : CloseUp(kParts, {snd0306seswgswitch, snd0302sebrdbtnpushfinish}) {}

void ZoomFenceCtrl::ContentInit() {
    ShowStart(kKeys);
    // A sign is touched on its plate of the lock. The plates are saved in no certain order.
    std::vector<engine::BoxCollider2D*> plates = The(Part::Button).object().GetAllInTree<engine::BoxCollider2D>();
    std::ranges::sort(plates, {}, [](const auto* plate) { return plate->WorldBounds().centre.x; });
    for (std::size_t key = 0; key < std::size(kKeys); ++key) {
        Prop& sign = The(kKeys[key].part);
        SetSignSprite(sign);
        sign.touch()->_collider = plates.at(key);
    }
}

void ZoomFenceCtrl::ContentRunning() {
    switch (m_eState) {
        case eState::Play:
            TurnTouchedKey();
            break;
        case eState::SlideBar:
            Play(SlideBar());
            break;
        case eState::Finish:
            break;
    }
}

void ZoomFenceCtrl::TurnTouchedKey() {
    if (Prop* key = Noticed(); key != nullptr && key->IsTriggered()) {
        key->Turn();
        SetSignSprite(*key);
        Sound(snd0306seswgswitch);
        m_IsActiveOK = true;
    }
}

eValidateResult ZoomFenceCtrl::Validate() {
    return SolveIf(ShowsAnswer(kKeys), m_eState, eState::SlideBar);
}

Task<> ZoomFenceCtrl::SlideBar() {
    m_eState = eState::Finish;
    co_await Seconds(WAIT_TIME);
    The(Part::Bar).CentreOn({kOpenBarX, The(Part::Bar).Centre().y});
    Sound(snd0302sebrdbtnpushfinish);
    co_await Seconds(WAIT_TIME);
    ContentFinish(eZoomContentResult::Success);
    SetZoomContentStatus(eZoomContentStatus::FinishWait);
}

}  // namespace FldStg::Blue::NightForest
