/*
 * Drives the stage and map panels frame by frame and reads back the pushed buttons as a set of
 * bits. A frame goes from the engine's input through the game's input manager to the panel, whose
 * answer is read last. Both panels are shared instances held by reference. Buttons are looked up
 * by name in the scene and touched at their place on the screen, while pad buttons are fed in
 * directly.
 */
#include "engine/assets/assets.h"
#include "engine/input/input.h"
#include "engine/picture/camera.h"
#include "engine/scene/scene.h"
#include "game/menu/panels/stage_panels.h"
#include "game/system/cameras/fld_stg_camera_view_control.h"
#include "game/system/input/game_input_manager.h"
#include "game/system/objects/hierarchy_object_manager.h"
#include "middle/input/input_upper_master.h"
#include "middle/resource/resource_manager.h"
#include "standin/standin.h"
#include "tests/support/run_test.h"

namespace PanelUI {
namespace {

using engine::SceneObject;
using engine::Vector2;
using testing::ElementsAre;
namespace GameInputManager = Game::Common::GameInputManager;
namespace feed = engine::input::feed;

// Counts the resets it is given and lets a case set the two answers a panel asks for. Being
// Tracked, it can be destroyed while the panel still has it registered.
struct Gimmick : engine::Tracked, IPanelInputReset {
    bool is_active = true;
    bool is_enabled = true;
    int resets = 0;

    bool IsActive() override { return is_active; }
    bool IsEnable() override { return is_enabled; }
    void PushRESET() override { ++resets; }
};

class StagePanelTest : public engine::RunTest {
protected:
    // The asset source comes first, since what follows loads through it. One camera serves the
    // input manager, the view control and the helpers, so they agree on where a button is.
    StagePanelTest() {
        engine::assets::SetSource(standin::MakeStandinSource());
        kvatMiddle::ResourceManager::Initialize();
        kvatMiddle::Input::InputUpperMaster::Initialize();
        GameInputManager::Initialize();
        camera_ = SceneObject::Create("camera")->Add<engine::Camera>();
        camera_->orthographic = true;
        // Half the height of the view, which is 5.76 units from top to bottom.
        camera_->orthographic_size = 2.88f;
        camera_->object().transform().SetPosition({0.0f, 0.0f, -10.0f});
        GameInputManager::SetCamera2D(camera_);
        SceneObject::Create("view")->Add<FldStgCameraViewControl>()->cam2D = camera_;
        HierarchyObject::HierarchyObjectManager::Initialize(camera_->object().scene());
        Start(CreatePanelsAsync());
        Step(20);
    }

    // One frame of the panel's owner; answers the pushed buttons.
    std::uint32_t Frame(PanelControl2D& panel) {
        // The order matters: if the input manager ran after the panel, the panel would work with
        // the input of the frame before.
        Step();
        GameInputManager::PreUpdate();
        GameInputManager::Update();
        panel.GameUpdate();
        return panel.GetPanelInputData();
    }
    std::uint32_t Tap(PanelControl2D& panel, std::string_view button) {
        // A button that doesn't answer still has a place to be touched, and Tap then gives 0. The
        // name has to exist in the scene.
        const Vector2 place = camera_->WorldToPixel(Find(button)->transform().Position()).xy();
        feed::TouchDown(1, place);
        std::uint32_t pushed = Frame(panel);
        feed::TouchUp(1, place);
        pushed |= Frame(panel);
        // The bits of three frames are joined, so it doesn't matter whether the panel answers to
        // the press, to the release or one frame later.
        return pushed | Frame(panel);
    }
    int FramesUntil(PanelControl2D& panel, bool (PanelControl2D::*condition)() const) {
        int frames = 0;
        // The condition is asked before a frame is run, so one that already holds gives 0. At 100
        // frames the wait gives up.
        for (; !(panel.*condition)() && frames < 100; ++frames) {
            Frame(panel);
        }
        return frames;
    }
    // The shown one, as several panels have such a button.
    static SceneObject* Find(std::string_view name) {
        SceneObject* found = nullptr;
        for (SceneObject* root : engine::world::AllRoots()) {
            for (SceneObject* object : root->FindAllBelow(name)) {
                // The first match is kept until a shown one turns up, and among several shown ones
                // the last wins. With none shown the hidden first match is returned, which lets a
                // case check that a button is hidden.
                found = found == nullptr || object->IsActiveInScene() ? object : found;
            }
        }
        return found;
    }

    engine::Camera* camera_ = nullptr;
    PanelControl2D_Stage& stage_ = PanelControl2D_Stage::GetInstance();
    PanelControl2D_Map& map_ = PanelControl2D_Map::GetInstance();
};

TEST_F(StagePanelTest, APanelFadesInEightUpdatesAndTakesTapsAndThePad) {
    stage_.Open();
    EXPECT_EQ(FramesUntil(stage_, &PanelControl2D::IsPanelOperable), 8);
    Frame(stage_);
    EXPECT_EQ(Tap(stage_, "prf_10_01_act_btn_memo"), Bit(PanelControl2D_Stage::Memo));

    feed::ConnectPad(true);
    feed::SetPadButton(engine::input::PadButton::North, true);
    EXPECT_EQ(Frame(stage_), Bit(PanelControl2D_Stage::Map));
    // North is still held down here, but only the press itself counts: Map in one frame, nothing
    // in the next.
    EXPECT_EQ(Frame(stage_), 0u);
    feed::SetPadButton(engine::input::PadButton::North, false);
    Frame(stage_);

    // Behind a popup the pad does no more than a finger.
    auto* popup = GameInputManager::RegistInputData(GameInputManager::ePRIORITY::POPUP);
    feed::SetPadButton(engine::input::PadButton::North, true);
    // North was let go above, so this is a new press, which would give Map again without the
    // popup's input data.
    EXPECT_EQ(Frame(stage_), 0u);
    GameInputManager::RemoveInputData(popup);

    // Memo answered a tap earlier in this case; with this mask it gives 0.
    stage_.SetEnableMask(PanelControl2D_Stage::Memo);
    EXPECT_EQ(Tap(stage_, "prf_10_01_act_btn_memo"), 0u);

    stage_.Close();
    EXPECT_EQ(FramesUntil(stage_, &PanelControl2D::IsPanelClose), 8);
}

TEST_F(StagePanelTest, ResetIsThereForGimmicksThatWantIt) {
    // Opens without the fade, so the button can be checked before a frame has run.
    stage_.Open(PanelControl2D::eControlType::Immediate);
    const SceneObject* button = Find("prf_10_01_act_btn_reset");
    EXPECT_FALSE(button->IsActiveInScene());

    auto gimmick = engine::Make<Gimmick>();
    auto other = engine::Make<engine::Tracked>();
    // The first entry has no reset interface and is no reason to show the button; the panel has to
    // find the gimmick among the entries.
    stage_.RegistInterface({other.get(), gimmick.get()});
    Frame(stage_);
    EXPECT_TRUE(button->IsActiveInScene());
    EXPECT_EQ(Tap(stage_, "prf_10_01_act_btn_reset"), Bit(PanelControl2D_Stage::Reset));
    stage_.PushRESET();
    // One and not two: the tap above was reported as a bit and reset nothing by itself. PushRESET
    // is what reaches the gimmick.
    EXPECT_EQ(gimmick->resets, 1);

    gimmick->is_enabled = false;
    Frame(stage_);
    EXPECT_EQ(Tap(stage_, "prf_10_01_act_btn_reset"), 0u);
    // The gimmick is destroyed while still registered, so the panel has to notice that by itself.
    // The other entry is still alive and not enough to keep the button.
    gimmick = nullptr;  // its area has gone
    Frame(stage_);
    EXPECT_FALSE(button->IsActiveInScene());
}

TEST_F(StagePanelTest, TheMapShowsGiftBoxesAndItsInformation) {
    // One flag for each gift box, true if it has been found: three flags show boxes 1 to 3, the
    // first with its check mark, and box 4 stays hidden.
    map_.Open({true, false, false});
    FramesUntil(map_, &PanelControl2D::IsPanelOperable);
    Frame(map_);
    std::vector<bool> shown;
    std::vector<bool> found;
    for (const char* name : {"_1", "_2", "_3", "_4"}) {
        const SceneObject* box = Find(std::string("prf_10_01_act_img_box") + name);
        shown.push_back(box->IsActiveInScene());
        // Asks for the mark as seen in the scene, so inside a hidden box it counts as not shown,
        // whatever its own state.
        found.push_back(box->FindBelow("check")->IsActiveInScene());
    }
    EXPECT_THAT(shown, ElementsAre(true, true, true, false));
    EXPECT_THAT(found, ElementsAre(true, false, false, false));

    EXPECT_TRUE(map_.GetPanelInputStatus(PanelControl2D_Map::Info));
    EXPECT_EQ(Tap(map_, "prf_10_01_act_btn_num"), Bit(PanelControl2D_Map::Info));
    EXPECT_FALSE(map_.GetPanelInputStatus(PanelControl2D_Map::Info));

    feed::ConnectPad(true);
    feed::SetPadButton(engine::input::PadButton::West, true);
    EXPECT_EQ(Frame(map_), Bit(PanelControl2D_Map::Info));
    // The tap has turned the information off. The pad's press gives the same bit but must leave it
    // off; if it switched too, this would be true.
    EXPECT_FALSE(map_.GetPanelInputStatus(PanelControl2D_Map::Info)) << "only a touch turns it on and off";
}

}  // namespace
}  // namespace PanelUI
