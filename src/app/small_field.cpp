/*
 * Runs a playable patch of field on the game's own controls. OpenSmallField adds one SmallField,
 * whose OnStart brings up the managers and starts OpenAsync; that loads the resources, builds
 * ground, view and things, places the characters and then sets is_open_. Until then a frame only
 * feeds the input; afterwards it also updates icons, area, characters and camera. SmallField owns
 * the controls and joins them by raw pointers, mostly through map_, so they have to live as long
 * as it does.
 */
#include "app/small_field.h"

#include "catalogue/rsrc_png.h"
#include "catalogue/rsrc_template.h"
#include "catalogue/rsrc_wav.h"
#include "engine/scene/scene.h"
#include "game/characters/cast/cats.h"
#include "game/characters/cast/girl.h"
#include "game/field/approach/action_icon_manager.h"
#include "game/field/approach/fld_stg_approach_target_eff_control.h"
#include "game/field/fld_stg_camera_view_control.h"
#include "game/field/fld_stg_ctrl_work.h"
#include "game/field/fld_stg_floating_control.h"
#include "game/field/fld_stg_map_control.h"
#include "game/field/fld_stg_virtual_pad.h"
#include "game/system/input/game_input_manager.h"
#include "game/system/layers.h"
#include "game/system/objects/hierarchy_object_manager.h"
#include "game/system/sound/sound_manager.h"
#include "middle/input/input_upper_master.h"
#include "middle/resource/resource_manager.h"
#include "standin/shapes.h"
#include "standin/templates.h"

namespace app {

namespace {

using engine::SceneObject;
using engine::Vector3;
using kvatMiddle::ResourceManager::CollectResourceLoadStartAsync;
using RsrcTemplate = kvatRsrc::RsrcTemplate::eID;
using RsrcWav = kvatRsrc::RsrcWav::eID;
using Girl = scr_CharaHmnBlackControl;
using Cat = Character::Cat::scr_CharaCatRedControl;
using eMoveMode = scr_CharaBaseControl::eMoveCtrlMode;
namespace GameInputManager = Game::Common::GameInputManager;

constexpr auto kCostume = Girl::eCostumeID::_01_Def;
// Both starts are relative to the map's root; Place turns them into world positions.
constexpr Vector3 kGirlStart{-1.5f, 0.0f, -2.0f};
constexpr Vector3 kCatStart{-2.4f, 0.0f, -1.6f};

constexpr RsrcWav kStepsOnBoards[] = {RsrcWav::snd1000sefotdefst101a, RsrcWav::snd1000sefotdefst101b,
                                      RsrcWav::snd1000sefotdefst101c, RsrcWav::snd1000sefotdefst101d};
constexpr RsrcWav kStepsOnRug[] = {RsrcWav::snd1000sefotrug01a, RsrcWav::snd1000sefotrug01b,
                                   RsrcWav::snd1000sefotrug01c, RsrcWav::snd1000sefotrug01d};
// ReqLoadResources and the girl's registration both read this table, so a floor added here gets
// its sounds loaded as well as played.
constexpr Character::FootSE::CharaHmnFooSEparam kSteps[] = {{kStepsOnBoards, "prf_FieldObjectColliderMapFloor_def"},
                                                            {kStepsOnRug, "prf_FieldObjectColliderMapFloor_rug"}};

class SmallField final : public engine::Component {
public:
    void OnCreated() override { engine::world::SetFrameDriver(this); }
    void OnStart() override;
    void OnFrame() override;
    // Runs while the field is still loading too, as do the input updates in OnFrame.
    void OnLateFrame() override { GameInputManager::LateUpdate(); }

private:
    engine::Task<> OpenAsync();
    void ReqLoadResources();
    void BuildGround();
    void BuildView();
    void BuildThings();
    void Place(scr_CharaBaseControl* character, const Vector3& position, eMoveMode mode, int layer);

    void UpdateArea();
    void UpdateBox();

    // The order of these members matters: area_ is made from map_, work_ from area_ and marks_
    // from map_. Destruction runs the other way round, so each goes before what it was made from.
    engine::Owned<FldStgMapControl> map_ = engine::Make<FldStgMapControl>();
    engine::Owned<FldStgFloatingControl> area_ = engine::Make<FldStgFloatingControl>(map_.get());
    engine::Owned<FldStgCtrlWork> work_ = engine::Make<FldStgCtrlWork>(area_.get());
    engine::Owned<ActionIconManager> icons_ = engine::Make<ActionIconManager>();
    engine::Owned<FldStgApproachTargetEffControl> marks_ = engine::Make<FldStgApproachTargetEffControl>(map_.get());
    // Box and plate stay empty until BuildThings, as they need objects from the ground.
    engine::Owned<FldStgActionObjectBring> box_;
    engine::Owned<FldStgActionObjectPlace> plate_;
    engine::Ref<Girl> girl_;
    bool is_open_ = false;
};

void SmallField::OnStart() {
    kvatMiddle::Input::InputUpperMaster::Initialize();
    kvatMiddle::ResourceManager::Initialize();
    HierarchyObject::HierarchyObjectManager::Initialize(object().scene());
    SoundManager::CreateSoundManagerObj();
    GameInputManager::Initialize();
    Start(OpenAsync());
}

// A coroutine that waits twice, first for the camera's resources and then for the field's. The
// frames that pass meanwhile find is_open_ false and leave the half-built field alone.
engine::Task<> SmallField::OpenAsync() {
    GameCamera::CameraManager::Initialize();
    co_await GameCamera::CameraManager::ReqLoadResourcesAsync();
    GameCamera::CameraManager::SetupAfterResouceLoaded();
    // All requests have to be made before the wait that follows, because the builders and
    // characters below rely on what it loads.
    ReqLoadResources();
    co_await CollectResourceLoadStartAsync(Page::PageID::Stage);

    // The ground comes first: BuildThings looks for its objects below the map's root, and Place
    // makes the characters children of it.
    BuildGround();
    BuildView();
    BuildThings();
    girl_ = Girl::_Instantiate(kCostume);
    girl_->RegistFootSEPrms(kSteps);
    // Has to come before the next line and Place, which both reach through m_FldStgActObject.
    girl_->_SetCreateFldStgControls(map_.get(), eActionIconTYPE::PUT);
    girl_->m_FldStgActObject->m_ActionIconEmergeType = FldStgActionObject::eActionIconEmergeTYPE::Unconditional;
    map_->m_ControlTargetCharaCtrl = girl_.get();
    girl_->object().SetName("girl");
    // Placed before the cat, the girl also stands before it in m_CharaBaseControls. She is
    // therefore updated first in each frame, and the cat, which follows her, comes after.
    Place(girl_.get(), kGirlStart, eMoveMode::UserFreeRun, Layer::kControlChara);

    Cat* cat = Cat::_Instantiate();
    cat->_SetCreateFldStgControls(map_.get());
    map_->m_ControlTargetPartnerCtrl = cat;
    map_->m_IsPartnerCat_Join = true;
    cat->object().SetName("cat");
    Place(cat, kCatStart, eMoveMode::ControlCharaFollow, Layer::kPartner);

    map_->m_FldStgCamViewCtrl->SetFldStgNormalTarget(&girl_->object());
    map_->m_FldStgCamViewCtrl->ReqChangeCamCtrlMode(FldStgCameraViewControl::eCamCtrlMODE::FldStgTargetQV);
    map_->m_FldStgCamViewCtrl->m_IsFldStgTargetQV_HoseiFitReset = true;
    area_->m_FieldCtrlMode = FldStgFloatingControl::eFieldCtrlMODE::FreeRun;
    // Set last, since from the next frame on OnFrame uses the view, the box, the plate and the
    // girl without checking them.
    is_open_ = true;
}

void SmallField::ReqLoadResources() {
    // The costume must be the one that OpenAsync instantiates.
    Girl::ReqAddResources(map_.get(), kCostume);
    Cat::ReqAddResources(map_.get());
    FldStgApproachTargetEffControl::ReqAddResources(map_.get());
    for (const RsrcTemplate icon : {RsrcTemplate::prf0300icnactT, RsrcTemplate::prf0300icnactput}) {
        map_->ReqAddLoadResource(icon);
    }
    map_->ReqAddLoadResource(kvatRsrc::RsrcPng::eID::spr0300icn00);  // their pictures
    // Two floors with four sounds each make eight requests.
    for (const Character::FootSE::CharaHmnFooSEparam& floor : kSteps) {
        for (const RsrcWav step : floor._wavIDs) {
            map_->ReqAddLoadResource(step);
        }
    }
}

void SmallField::BuildGround() {
    // This template lasts only for the call; the area keeps the instance made from it.
    const engine::Owned<SceneObject> ground = standin::MakeTemplate("small_field");
    area_->m_MapRootObject = engine::Instantiate(ground.get());
    area_->_ColliderMapAdd(area_->m_MapRootObject.get());
    map_->m_NowActiveFloatingCtrl = area_.get();
}

void SmallField::BuildView() {
    FldStgCameraViewControl* view = FldStgCameraViewControl::ReqCreateCameraViewControl();
    view->m_AtachCamera->background = engine::Color::FromBytes(196, 226, 240);
    map_->m_FldStgCamViewCtrl = view;
    map_->m_FldStgVirtualPad = FldStgVirtualPad::ReqCreate();
    map_->m_FieldTouchInputCheck = GameInputManager::RegistInputData(GameInputManager::ePRIORITY::FIELD_TOUCH);
    // Input and icons get the same 2D camera, so touches and the icons they hit are measured in
    // one view.
    GameInputManager::SetCamera2D(view->cam2D.get());
    icons_->Initialize(view->m_AtachCamera.get(), view->cam2D.get(), view->layer2D);
    map_->m_ActionIconManager = icons_.get();
    marks_->LoadedAfterSetting();
    map_->m_EffCtrl = marks_.get();
}

void SmallField::BuildThings() {
    const SceneObject& ground = *area_->m_MapRootObject;
    // The names must match those of the ground's children. Adding both things to work_ puts them
    // in the list that UpdateArea walks.
    box_ = engine::Make<FldStgActionObjectBring>(work_.get(), ground.FindChild("box"));
    plate_ = engine::Make<FldStgActionObjectPlace>(work_.get(), ground.FindChild("plate"));
    work_->_ReqActionObjectAdd(box_.get());
    work_->_ReqActionObjectAdd(plate_.get());
}

void SmallField::Place(scr_CharaBaseControl* character, const Vector3& position, eMoveMode mode, int layer) {
    work_->_ReqActionObjectAdd(character->m_FldStgActObject.get());
    area_->_ReqSensorBuoyAdd(character->m_FldStgAppSenBuoy.get());
    character->m_FldStgActObject->_SetActionIconActive(false, true);
    character->object().SetParent(area_->m_MapRootObject.get());
    character->object().SetLayer(layer);
    // Takes a position local to the map's root: with an unturned, unscaled root at (10, 0, 0), the
    // girl's (-1.5, 0, -2) becomes (8.5, 0, -2) in the world.
    character->SetPostion(area_->m_MapRootObject->transform().TransformPoint(position), true, true);
    character->SetRotattion(Vector3{0.0f, standin::kTurnToCamera, 0.0f});
    character->m_MoveNaviController = area_->m_CharaPostionMoveNavigator._CreateNaviController(&character->object());
    character->SetMoveCtrlMode(mode);
    // Enters the character in the list that OnFrame updates.
    map_->m_CharaBaseControls.emplace_back(character);
}

// In the order of a stage's frame.
void SmallField::OnFrame() {
    GameInputManager::PreUpdate();
    GameInputManager::Update();
    if (!is_open_) {
        return;
    }
    icons_->Update();
    UpdateArea();
    // All characters move before the camera does, so it aims at where they stand in this frame;
    // their after-update then runs with the camera settled.
    for (const auto& character : map_->m_CharaBaseControls) {
        character->_GameUpdate();
    }
    map_->m_FldStgCamViewCtrl->GameUpdate();
    for (const auto& character : map_->m_CharaBaseControls) {
        character->_AfterGameUpdate();
    }
}

// Clears the sensors' results, moves the navigator on and senses anew before the approach control
// uses them. UpdateBox then acts on touched icons before the things update themselves.
void SmallField::UpdateArea() {
    area_->ApproachingSensorBuoyFreamTopReset();
    area_->m_CharaPostionMoveNavigator.Update();
    area_->ApproachingSensorBuoyUpdate();
    area_->m_FldStgApproachControl.Update();
    UpdateBox();
    for (const auto& thing : work_->m_ActionObjectList()) {
        thing->_BaseControlUpdate();
    }
    // A second pass, so that each icon is shown by the state that all things have reached, not
    // just those earlier in the list.
    for (const auto& thing : work_->m_ActionObjectList()) {
        thing->_ActionIconViewControlUpdate();
    }
}

void SmallField::UpdateBox() {
    // Read before a pick-up can clear it. In the frame in which the box is lifted the plate's icon
    // thus stays off, and it comes on in the next one.
    const bool is_on_plate = plate_->m_PassedActionObject == box_.get();
    // The girl is asked only if the box's icon was touched, and the plate forgets the box only if
    // she agrees to take it.
    if (box_->_IsCheckAIconTouchApproach(true) && girl_->_ReqPickUpBringObject(box_.get(), false)) {
        plate_->m_PassedActionObject = nullptr;
    }
    if (plate_->_IsCheckAIconTouchApproach(girl_->m_IsNowPickUp())) {
        girl_->_ReqHandOverPlaceObject(plate_.get(), false, box_->m_CatchLocationType);
    }
    plate_->_SetActionIconActive(!is_on_plate, true);
}

}  // namespace

void OpenSmallField() {
    engine::world::OpenScene("small field");
    SceneObject::Create("small field")->Add<SmallField>();
}

}  // namespace app
