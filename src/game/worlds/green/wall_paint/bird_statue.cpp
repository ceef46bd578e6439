#include "game/worlds/green/wall_paint/bird_statue.h"

#include "catalogue/rsrc_hie_template.h"
#include "catalogue/rsrc_sprite.h"
#include "engine/physics2d/collider2d.h"
#include "engine/picture/sprite_renderer.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/save/stages/green_stage_data.h"
#include "game/system/objects/show_part.h"
#include "game/zoom/puzzle.h"
#include "middle/resource/resource_manager.h"

namespace FldStg::Green::WallPaint {

namespace {

using Saved = SaveData::FldStgGrnGimickWallPaint;

enum class Part { Base, PedestalBottom, PawBtn, PedestalCover, PedestalCoverOpen };
constexpr int kPlaces = 5;
constexpr int kBird = 100, kPlate = 200, kButton = 300;  // one of each for every place, from the left

constexpr Slot kParts[] = {
    Slot(Part::Base, prf0305quebrdbase),
    Slot(Part::PedestalBottom, prf0305quebrdbtm),
    Slot(Part::PawBtn, prf0305quebrdobjpawD).Tapped().Hidden(),
    Slot(Part::PedestalCover, prf0305quebrdcov),
    Slot(Part::PedestalCoverOpen, prf0305quebrdcovopn).Hidden(),
};

enum eSign { A, B, C, D, E, F, G, H };
constexpr SpriteID kBirds[] = {spr0305quebrdbrdA, spr0305quebrdbrdB, spr0305quebrdbrdC, spr0305quebrdbrdD,
                               spr0305quebrdbrdE, spr0305quebrdbrdF, spr0305quebrdbrdG, spr0305quebrdbrdH};
constexpr SpriteID kPlates[] = {spr0305quebrdhntA, spr0305quebrdhntB, spr0305quebrdhntC, spr0305quebrdhntD,
                                spr0305quebrdhntE};

// The answer. Clue: the painted wall in birds.svg. Hint: spr0305hntimgBans04, ST4_PIECE_B_3_0_ANSWER.
constexpr Wheel kAnswer[] = {{kBird, H, B}, {kBird + 1, H, F}, {kBird + 2, H, A}, {kBird + 3, H, C}, {kBird + 4, H, E}};

constexpr struct {
    std::string_view bird, button;
    bool Saved::*isSet;  // none: its button is there from the start
} kRow[kPlaces] = {
    {"bird_1", "button_1", &Saved::leftBtn},      //
    {"bird_2", "button_2", nullptr},              //
    {"bird_3", "button_3", &Saved::middleBtn},    //
    {"bird_4", "button_4", &Saved::midRightBtn},  //
    {"bird_5", "button_5", nullptr},
};

constexpr eItemID kButtonItems[] = {eItemID::Grn_BIRDBTN_A, eItemID::Grn_BIRDBTN_B, eItemID::Grn_BIRDBTN_C};

constexpr float kLoweredY = 0.762f;
constexpr float kRaisedY = 1.22f;
// A raised bird is also touched on its plate.
constexpr engine::Vector2 kRaisedTouchOffset{0.0f, -0.2f};
constexpr engine::Vector2 kRaisedTouchGrowth{0.0f, 0.47f};

Saved& SavedIn(SaveData::FldStgData& stage) {
    return dynamic_cast<SaveData::FldStgDataGreen&>(stage)._FldStgGrnGimickWallPaint;
}

}  // namespace

ZoomBirdStatueCtrl::ZoomBirdStatueCtrl()
    : AreaCloseUp(kParts, {spr0305quebrdbtnon, snd0305sebrdbrdrot, snd0305sebrdhntup, snd0305sebrdhntdwn,
                           snd0302seaplcovmove}) {
    for (int place = 0; place < kPlaces; ++place) {
        AddSlot(Slot(kBird + place, prf0305quebrdbrd).Named(kRow[place].bird).Tapped().Dial(kBirds));
        AddSlot(Slot(kPlate + place, prf0305quebrdhnt).Under(kBird + place).Dial(kPlates));
    }
    for (int place = 0; place < kPlaces; ++place) {  // after all birds: a tap on a button is never a bird's
        AddSlot(Slot(kButton + place, prf0305quebrdbtn).Named(kRow[place].button).Touched());
    }
}

void ZoomBirdStatueCtrl::ContentInit() {
    for (int place = 0; place < kPlaces; ++place) {
        const auto k = static_cast<float>(place);
        Prop& button = The(kButton + place);
        button.MoveTo(0.75f * k - 1.5f, button.Place().y);
        button.SetDrawn(kRow[place].isSet == nullptr || SavedIn(*_SaveData).*kRow[place].isSet);
        The(kBird + place).MoveTo(0.665f * k - 1.33f, The(kBird + place).Place().y);
        The(kPlate + place).ShowFace(place);
    }
    ShowStart(kAnswer);
    if (State() >= BirdStatueState::GetItem) {
        ShowOpen();
    }
    ShowInTheLane();
}

void ZoomBirdStatueCtrl::ContentLocalCloseEnd() {
    AreaCloseUp::ContentLocalCloseEnd();
    ShowInTheLane();
}

void ZoomBirdStatueCtrl::ContentRunning() {
    if (State() == BirdStatueState::OpenCover) {
        Play(OpenCover());
    } else if (State() == BirdStatueState::Zoom) {
        for (int place = 0; place < kPlaces; ++place) {
            PressButton(place);
            if (Prop& bird = The(kBird + place); bird.IsTapped()) {
                RaiseOrLower(bird);
            }
        }
    }
}

void ZoomBirdStatueCtrl::PressButton(int place) {
    Prop& button = The(kButton + place);
    if (!button.ActAsButton({.pictures = {spr0305quebrdbtnoff, spr0305quebrdbtnon}})) {
        return;
    }
    m_isActive = true;
    if (button.IsDrawn()) {
        The(kBird + place).Turn();
        Sound(snd0305sebrdbrdrot);
    }
}

void ZoomBirdStatueCtrl::RaiseOrLower(Prop& bird) {
    const bool rises = bird.Place().y != kRaisedY;
    const float way = rises ? 1.0f : -1.0f;
    auto& box = dynamic_cast<engine::BoxCollider2D&>(bird.collider());
    bird.MoveTo(bird.Place().x, rises ? kRaisedY : kLoweredY);
    box.SetOffset(box.offset() + kRaisedTouchOffset * way);
    box.SetSize(box.size() + kRaisedTouchGrowth * way);
    Sound(rises ? snd0305sebrdhntup : snd0305sebrdhntdwn);
}

// Any of the three buttons fits any empty place.
void ZoomBirdStatueCtrl::AcceptItems() {
    for (int place = 0; place < kPlaces; ++place) {
        for (const eItemID item : kButtonItems) {
            if (!The(kButton + place).IsDrawn() && UseOn(kButton + place, item)) {
                SetButton(place);
            }
        }
    }
}

void ZoomBirdStatueCtrl::SetButton(int place) {
    Saved& saved = SavedIn(*_SaveData);
    The(kButton + place).SetDrawn(true);
    saved.*kRow[place].isSet = true;
    Record().useAllBirdBtn = saved.leftBtn && saved.middleBtn && saved.midRightBtn;
}

eValidateResult ZoomBirdStatueCtrl::Validate() {
    return SolveIf(ShowsAnswer(kAnswer), State(), BirdStatueState::OpenCover);
}

Task<> ZoomBirdStatueCtrl::OpenCover() {
    for (int place = 0; place < kPlaces; ++place) {
        The(kBird + place).MoveTo(The(kBird + place).Place().x, kLoweredY);
    }
    co_await Seconds(0.75f);
    State() = BirdStatueState::GetItem;
    Sound(snd0302seaplcovmove);
    ShowOpen();
}

void ZoomBirdStatueCtrl::ShowOpen() const {
    for (int place = 0; place < kPlaces; ++place) {
        Hide({kBird + place, kButton + place});
    }
    The(Part::PedestalCover).Hide();
    The(Part::PedestalCoverOpen).Show();
    The(Part::PawBtn).Show(State() != BirdStatueState::Finish);
}

// The statue itself shows its birds, its buttons and what it gives as they were left, where it has pictures of them.
void ZoomBirdStatueCtrl::ShowInTheLane() const {
    const engine::SceneObject* statue =
        kvatMiddle::ResourceManager::GetLoadedResource(scn_03_05_gre_hkg_prf_03_05_act_hkg_tri);
    if (statue == nullptr) {
        return;  // opened without its area, in a test scene
    }
    const auto outside = [](std::string_view part) { return std::string(part) + "_outside"; };
    for (int place = 0; place < kPlaces; ++place) {
        const Prop& bird = The(kBird + place);
        if (engine::SceneObject* picture = statue->FindBelow(outside(kRow[place].bird))) {
            picture->SetActive(bird.IsShown());
            picture->GetInTree<engine::SpriteRenderer>()->sprite = bird.renderer().sprite;
        }
        HierarchyObject::ShowPart(*statue, outside(kRow[place].button), The(kButton + place).IsDrawn());
    }
    HierarchyObject::ShowPart(*statue, outside("paw"), State() != BirdStatueState::Finish);
}

void ZoomBirdStatueCtrl::OfferItems() {
    if (Take(Part::PawBtn, eItemID::Grn_PAWBTN_D)) {
        State() = BirdStatueState::Finish;
    }
}

}  // namespace FldStg::Green::WallPaint
