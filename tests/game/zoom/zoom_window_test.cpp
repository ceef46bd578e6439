#include "catalogue/rsrc_hie_template.h"
#include "catalogue/rsrc_mat.h"
#include "catalogue/rsrc_scene.h"
#include "catalogue/rsrc_template.h"
#include "engine/input/input.h"
#include "engine/picture/mesh_renderer.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "enums/Zoom.ZoomContentCatalog.eZoomContentID.h"
#include "game/items/bar/item_selector.h"
#include "game/items/item_catalog.h"
#include "game/items/item_inventory_manager.h"
#include "game/save/stages/red_stage_data.h"
#include "game/system/cameras/fld_stg_camera_view_control.h"
#include "game/system/input/game_input_manager.h"
#include "game/system/layers.h"
#include "game/zoom/kit/drag.h"
#include "game/zoom/zoom_content_catalog.h"
#include "game/zoom/zoom_content_door.h"
#include "game/zoom/zoom_window_control.h"
#include "middle/resource/resource_manager.h"
#include "tests/game/system/system_test.h"

namespace Zoom {
namespace {

using engine::Vector2;
using enum PrefabID;
using enum eZoomWindowStatus;
using Result = eZoomContentResult;
using InField = kvatRsrc::RsrcHieTemplate::eID;
namespace Inventory = Item::ItemInventoryManager;
namespace ResourceManager = kvatMiddle::ResourceManager;
namespace feed = engine::input::feed;

// Door pieces stand for everything here: they are about 1.5 across.
constexpr Vector2 kLeft{-1.8f, 1.0f};
constexpr Vector2 kRight{1.8f, 1.0f};
constexpr Vector2 kLowLeft{-1.8f, -1.0f};
constexpr Vector2 kLowRight{1.8f, -1.0f};
constexpr Vector2 kOutside{4.6f, 0.0f};

enum class Part { Left, Right, LowLeft, LowRight, Lamp };
constexpr Slot At(Part part, Vector2 place) {
    return Slot(part, prf0302quedorpceA).At(place.x, place.y);
}

// Two digits guard a bun; a hole beside it takes the bun back and ends the close-up.
class Lock final : public CloseUp, public IZoomContentInput, public IZoomContentInputOK, public IZoomContentInputReset {
public:
    static constexpr Slot kParts[] = {
        At(Part::Left, kLeft).Touched().Dial(kDigits),         At(Part::Right, kRight).Touched().Dial(kDigits),
        At(Part::LowLeft, kLowLeft).Tapped().Hidden(),         At(Part::LowRight, kLowRight).Tapped(),
        Slot(Part::Lamp, "lamp").Under(Part::Left).Optional(),  // these pieces have none
    };
    static constexpr Wheel kWheels[] = {{Part::Left, 0, 2}, {Part::Right, 9, 0}};

    Lock() : CloseUp(kParts) {}
    eValidateResult when_right = eValidateResult::SuccessContinue;
    enum class State { Shut, Solved, Open } state = State::Shut;

private:
    void ContentInit() override { ShowStart(kWheels); }
    void PushRESET() override { ShowStart(kWheels); }
    bool IsEnableOK() override { return !ShowsStart(kWheels); }
    eValidateResult Validate() override {
        state = ShowsAnswer(kWheels) ? State::Solved : State::Shut;
        return state == State::Solved ? when_right : eValidateResult::Failure;
    }
    void ContentRunning() override {
        if (state == State::Shut) {
            TurnTapped(kWheels, {.scale = 0.9f});
        } else if (state == State::Solved) {
            The(Part::Lamp).SetTint(engine::Color::kWhite);
            Play(OpenUp());
        }
    }
    engine::Task<> OpenUp() {
        co_await engine::Seconds(1.0f);
        The(Part::LowLeft).Show();
        state = State::Open;
    }
    void OfferItems() override { Take(Part::LowLeft, eItemID::Red_BUN); }
    void AcceptItems() override {
        if (UseOn(Part::LowRight, eItemID::Red_BUN)) {
            ContentFinish(Result::Success);
        }
    }
};

// Two pieces below, two sockets above.
class Board final : public CloseUp {
public:
    static constexpr Slot kParts[] = {
        At(Part::Left, kLeft).Tapped(),
        At(Part::Right, kRight).Tapped(),
        At(Part::LowLeft, kLowLeft).Touched(),
        At(Part::LowRight, kLowRight).Touched(),
    };

    explicit Board(float reach)
        : CloseUp(kParts), board(*this, {Part::LowLeft, Part::LowRight}, {Part::Left, Part::Right}, {.reach = reach}) {}
    SocketBoard board;

private:
    void ContentRunning() override { board.Update(); }
};

// Goes back a page under a fade, and hands the screen to the field when its picture is tapped.
class Book final : public CloseUp, public IZoomContentInputReturn, public IZoomContentSuspendable {
public:
    static constexpr Slot kParts[] = {At(Part::Left, kLeft).Tapped()};

    Book() : CloseUp(kParts) {}
    std::string told;

private:
    eReturnAction ReturnActionStart() override { return eReturnAction::Fade; }
    void PushRETURN() override { told += "back "; }
    eSuspendType CheckSuspendStart() override { return Noticed() ? eSuspendType::Suspend : eSuspendType::None; }
    void SuspendStart() override { told += "start "; }
    void SuspendDispOff() override { told += "off "; }
    void SuspendDispOn() override { told += "on "; }
    void SuspendEnd() override { told += "end "; }
};

constexpr QueDoorData kDoor{
    .prfBase = prf0302quedorbase,
    .prfClear = prf0302quedorpceclear,
    .pieces = {{
        {eItemID::Red_PIECE_A, prf0302quedorpceA, InField::scn_03_02_red_dor_prf_03_02_que_pce_T},
        {eItemID::Red_PIECE_B, prf0302quedorpceB, InField::scn_03_02_red_dor_prf_03_02_que_pce_R},
        {eItemID::Red_PIECE_C, prf0302quedorpceC, InField::scn_03_02_red_dor_prf_03_02_que_pce_L},
        {eItemID::Red_PIECE_D, prf0302quedorpceD, InField::scn_03_02_red_dor_prf_03_02_que_pce_B},
    }},
    .mat = kvatRsrc::RsrcMat::eID::mtl0302quedorpce,
    .record = DoorRecordIn<&SaveData::FldStgDataRed::_FldStgRedGimickDoor>,
};

// Under ids of a world that has no close-ups of its own.
constexpr eZoomContentID kLock = eZoomContentID::stWbl_2;
constexpr eZoomContentID kBoard = eZoomContentID::stWbl_3_1;
constexpr eZoomContentID kFingerBoard = eZoomContentID::stWbl_3_2;
constexpr eZoomContentID kBook = eZoomContentID::stWbl_3_3;
constexpr eZoomContentID kClue = eZoomContentID::stWbl_5;
constexpr eZoomContentID kExit = eZoomContentID::stWbl_Door;
constexpr eZoomContentID kWithoutClass = eZoomContentID::stWbl_11;
constexpr eZoomContentID kListed[] = {kLock, kBoard, kFingerBoard, kBook, kClue, kExit, kWithoutClass, kLock};
constexpr ZoomContentParam kContents[] = {
    Content<Lock>(kLock),
    Content<Board, 0.5f>(kBoard),
    Content<Board, 0.0f>(kFingerBoard),
    Content<Book>(kBook),
    Content<Clue, prf0302quedorbase>(kClue),
    Content<ZoomContentDoorCommon, &kDoor>(kExit),
};

// A page that does for the window what a field stage does.
class ZoomWindowTest : public RealAssetsTest {
protected:
    ZoomWindowTest() {
        Await(SetUpAsync());
        engine::Camera* camera = FldStgCameraViewControl::ReqCreateCameraViewControl()->cam2D.get();
        Game::Common::GameInputManager::SetCamera2D(camera);
        Window().SetZoomCamera(camera);
        Inventory::Initialize();
        Bar().SetCamera();
        Inventory::RegistItemControlUI(&Bar());
        Bar().Open({});
        Await(LoadContentsAsync());
        Script().on_update = [this](TestPage&) {
            Inventory::CallUpdate();
            Bar().CallUpdate();
            Window().ZoomUpdate();
            if (Window().CheckStatusCurrentContent() == eZoomContentStatus::FinishWait) {
                result_ = Window().CheckResultCurrentContent();
                Window().Close();
            }
        };
    }

    static ZoomWindowControl& Window() { return ZoomWindowControl::GetInstance(); }
    static Item::ItemSelector& Bar() { return Item::ItemSelector::GetInstance(); }
    static eZoomWindowStatus Status() { return Window().ZoomWindowStatus(); }

    void Await(const engine::Task<>& task) {
        StepUntil([&] { return task.IsDone(); });
    }
    static engine::Task<> SetUpAsync() {
        co_await Bar().SetupAsync();
        Bar().Create(Layer::k2D);
        co_await Item::ItemCatalog::ResourceLoadAsync(Item::ItemCatalog::eItemUseStage::stRed);
        co_await Window().SetupAsync();
        Window().Create(Layer::k2D);
        co_await ResourceManager::ReqLoadResourceAsync(kvatRsrc::RsrcScene::eID::scn0302reddor);
    }
    engine::Task<> LoadContentsAsync() {
        ZoomContentCatalog::Register(kContents);
        for (const engine::EnumKey id : Window().SetupResourceList(kListed)) {
            co_await ResourceManager::ReqLoadResourceAsync(id);
        }
        Window().SetSaveDataContent(kListed, &saved_);
        Window().CreateContent(kListed);
        Window().AccessSaveDataContent_Init(kListed);
    }

    template <class T = CloseUp>
    T& Open(eZoomContentID id) {
        result_ = Result::None;
        Window().Open(id);
        Step(2);
        return dynamic_cast<T&>(*Window().CurrentContent());
    }
    void Until(eZoomWindowStatus status) {
        StepUntil([&] { return Status() == status; });
    }

    static Vector2 Pixel(Vector2 place) { return Vector2{512.0f, 288.0f} + place * 100.0f; }
    void Drag(Vector2 from, Vector2 to) {
        feed::TouchDown(1, Pixel(from));
        Step(2);
        feed::TouchMove(1, Pixel(to));
        Step(2);
        feed::TouchUp(1, Pixel(to));
        Step();
    }
    void Tap(Vector2 place) { Drag(place, place); }

    static engine::SceneObject& OnFrame(std::string_view name) {
        return *dynamic_cast<CloseUp&>(*Window().CurrentContent()).The(0).object().Parent()->Parent()->FindChild(name);
    }
    static engine::SceneObject& Ok() { return OnFrame("prf_10_00_que_btn_ok"); }
    void Tap(const engine::SceneObject& button) { Tap(button.transform().Position().xy()); }

    void SetTheAnswer() {
        Tap(kLeft);
        Tap(kLeft);
        Tap(kRight);
    }
    void Choose(eItemID item) {
        Inventory::RequestItemSel(item);
        StepUntil([] { return Inventory::CheckControlStatus() == Inventory::eControlStatus::NotWork; });
    }

    SaveData::FldStgDataRed saved_;
    Result result_ = Result::None;
};

TEST_F(ZoomWindowTest, AReleaseOutsideCancelsButNotTheOneThatOpened) {
    Window().Open(kWithoutClass);
    Step();
    EXPECT_EQ(Status(), Closed);

    feed::TouchDown(1, Pixel(kOutside));
    Step();
    feed::TouchUp(1, Pixel(kOutside));
    Open(kClue);
    Drag(kLeft, kOutside);
    EXPECT_EQ(Status(), Opened);
    EXPECT_FALSE(Ok().IsActiveSelf());

    Tap(kOutside);
    Step(2);
    EXPECT_EQ(Status(), Closed);
    EXPECT_EQ(result_, Result::Cancel);
}

TEST_F(ZoomWindowTest, AReleaseOutsideDoesNotCutOffTheSceneThatBeginsInItsFrame) {
    Lock& lock = Open<Lock>(kLock);
    feed::TouchDown(1, Pixel(kOutside));
    Step(2);
    lock.state = Lock::State::Solved;
    feed::TouchUp(1, Pixel(kOutside));
    Step(4);
    EXPECT_EQ(result_, Result::None);
    EXPECT_NE(Status(), Closed);
}

TEST_F(ZoomWindowTest, ALockIsMissedResetSolvedAndEmptied) {
    Lock& lock = Open<Lock>(kLock);
    Tap(Ok());  // greyed
    EXPECT_EQ(Status(), Opened);
    Drag(kLeft, kLowLeft);  // sliding off turns nothing
    EXPECT_EQ(lock.The(Part::Left).Face(), 0);
    EXPECT_EQ(lock.The(Part::Left).object().transform().LocalScale().x, 1.0f);

    Tap(kLeft);
    Tap(Ok());
    EXPECT_EQ(Status(), FailureSequence);
    Until(Opened);
    EXPECT_EQ(lock.The(Part::Left).Face(), 1);

    Tap(OnFrame("prf_10_00_que_reset"));
    Step(20);
    EXPECT_EQ(Status(), ResetSequence);
    feed::TouchDown(1, Pixel({1.1f, -1.18f}));  // the question's right button
    Step(2);
    feed::TouchUp(1, Pixel({1.1f, -1.18f}));
    Until(Opened);
    EXPECT_EQ(lock.The(Part::Left).Face(), 0);

    SetTheAnswer();
    Tap(Ok());
    EXPECT_EQ(Status(), SuccessSequence);
    EXPECT_FALSE(Ok().IsActiveSelf());
    Until(EventSequence);
    Tap(kOutside);  // not while it opens
    Until(Opened);
    EXPECT_EQ(lock.state, Lock::State::Open);

    Tap(kLowRight);  // with nothing in her hand
    Tap(kLowLeft);
    EXPECT_EQ(Status(), GetItemSequence);
    Step(30);
    EXPECT_EQ(Status(), GetItemSequence);  // the bun is shown until it is tapped away
    Tap(kOutside);
    Until(Opened);
    EXPECT_FALSE(lock.The(Part::LowLeft).IsShown());

    Choose(eItemID::Red_BUN);
    Tap(kLowRight);
    EXPECT_EQ(Status(), UseItemSequence);
    Until(Closed);
    EXPECT_EQ(result_, Result::Success);
    EXPECT_THAT(Inventory::GetInventoryList(), testing::IsEmpty());
}

TEST_F(ZoomWindowTest, EachKindOfSuccessTakesItsTimeAndLeavesOnlyALook) {
    struct Row {
        eValidateResult kind;
        int steps;
    };
    // 1.5 s to finish; half a second more with the mark.
    for (const Row row : {Row{eValidateResult::SuccessImmidiate, 48}, Row{eValidateResult::SuccessSilent, 51},
                          Row{eValidateResult::Success, 66}}) {
        Window().CleanUpContent();
        Await(LoadContentsAsync());
        Open<Lock>(kLock).when_right = row.kind;
        SetTheAnswer();
        Tap(Ok());
        int steps = 0;
        StepUntil([&] { return ++steps, Window().IsClose(); });
        EXPECT_NEAR(steps, row.steps, 2);
        EXPECT_EQ(result_, Result::Success);
    }

    Lock& lock = Open<Lock>(kLock);
    Tap(kLeft);
    EXPECT_EQ(lock.ZoomContentStatus(), eZoomContentStatus::Completed);
    EXPECT_EQ(lock.The(Part::Left).Face(), 2);
    EXPECT_FALSE(Ok().IsActiveSelf());
    Tap(kOutside);
    Until(Closed);
    EXPECT_EQ(result_, Result::Cancel);
}

TEST_F(ZoomWindowTest, PiecesGoIntoSocketsOrHome) {
    Board& plain = Open<Board>(kBoard);
    const Prop& first = plain.The(Part::LowLeft);
    Drag(kLowLeft + Vector2{0.4f, 0.0f}, kRight + Vector2{0.7f, 0.0f});  // it is the piece that must be near
    EXPECT_EQ(first.Place(), engine::Vector3(kRight, first.Home().z));
    Drag(kLowRight, kRight);  // taken
    EXPECT_EQ(plain.The(Part::LowRight).Centre(), kLowRight);
    Drag(kRight, kOutside);  // it falls where the finger left the window, which was at its socket
    EXPECT_EQ(first.Centre(), kRight);
    Drag(kRight, {});
    EXPECT_EQ(first.Place(), first.Home());
    EXPECT_TRUE(plain.board.IsEmpty());
    Tap(kOutside);
    Until(Closed);

    Board& by_finger = Open<Board>(kFingerBoard);
    Drag(kLowLeft, kRight);
    Drag(kLowRight, kLeft);
    const Fit crossed[] = {{Part::Left, Part::LowRight}, {Part::Right, Part::LowLeft}};
    EXPECT_TRUE(by_finger.board.Shows(crossed));
    Drag(kLeft, kRight);  // taken
    EXPECT_EQ(by_finger.The(Part::LowRight).Centre(), kLowRight);
    Drag(kRight, kOutside);
    EXPECT_EQ(by_finger.The(Part::LowLeft).Centre(), kLowLeft);
}

TEST_F(ZoomWindowTest, AContentStepsBackAndIsSuspended) {
    Book& book = Open<Book>(kBook);
    Tap(OnFrame("prf_10_00_que_btn_back"));
    Step(3);
    EXPECT_EQ(book.told, "");  // not before it is covered
    Until(Opened);

    const engine::Transform& picture = book.The(Part::Left).object().transform();
    const float depth = picture.Position().z;
    Tap(kLeft);
    Tap(kOutside);
    Window().SuspendControl(eZoomWindowSuspendControl::DispOff);
    Step(2);
    EXPECT_FLOAT_EQ(picture.Position().z, depth - 20.0f);
    Window().SuspendControl(eZoomWindowSuspendControl::DispOn);
    Step(2);
    EXPECT_TRUE(Window().IsSuspend());
    Window().SuspendControl(eZoomWindowSuspendControl::Resume);
    Until(Opened);
    EXPECT_EQ(picture.Position().z, depth);
    EXPECT_EQ(book.told, "back start off on end ");
}

TEST_F(ZoomWindowTest, AContentThatGoesInTheMiddleOfASequenceIsLeftAlone) {
    Open<Book>(kBook);
    Tap(OnFrame("prf_10_00_que_btn_back"));
    Step(3);
    Window().CleanUpContent();
    Await(LoadContentsAsync());
    Book& book = Open<Book>(kBook);
    Step(30);
    EXPECT_EQ(Status(), Opened);
    EXPECT_EQ(book.told, "");
}

TEST_F(ZoomWindowTest, TheDoorTakesEachPieceInItsOwnHollowAndKeepsThem) {
    const Vector2 hollow_of_a{-0.7f, 0.7f};
    const auto in_field = [](int idx) { return ResourceManager::GetLoadedResource(kDoor.pieces[idx].in_field); };
    const auto set = [&](int idx) {
        Inventory::ItemAdd(kDoor.pieces[idx].item);
        Bar().Open(Inventory::GetInventoryList());
        Choose(kDoor.pieces[idx].item);
        Tap(hollow_of_a);
        EXPECT_EQ(Status(), UseItemSequence);
        Until(Opened);
    };
    Open(kExit);
    Tap(hollow_of_a);
    EXPECT_EQ(Status(), Opened);
    set(3);
    set(1);

    Window().AccessSaveDataContent_Write();
    Window().CleanUpContent();
    EXPECT_THAT(saved_._FldStgRedGimickDoor._DoorZoomContentWork._StatusPieces,
                testing::ElementsAre(false, true, false, true));
    Await(LoadContentsAsync());
    EXPECT_TRUE(Open(kExit).The(3).IsDrawn());
    EXPECT_TRUE(in_field(3)->IsActiveSelf());
    EXPECT_FALSE(in_field(0)->IsActiveSelf());

    set(0);
    set(2);
    Until(SuccessSequence);
    Until(Closed);
    EXPECT_EQ(result_, Result::Success);
    EXPECT_EQ(in_field(0)->Get<engine::MeshRenderer>()->SharedMaterial(),
              ResourceManager::GetLoadedResource(kDoor.mat));
}

}  // namespace
}  // namespace Zoom
