#include "catalogue/rsrc_template.h"
#include "catalogue/rsrc_wav.h"
#include "catalogue/rsrc_webm.h"
#include "engine/input/input.h"
#include "engine/physics2d/collider2d.h"
#include "engine/picture/mesh_renderer.h"
#include "engine/ui/graphic.h"
#include "game/screens/movie/movie_manager.h"
#include "game/system/cameras/ortho_camera_controller.h"
#include "game/system/input/game_input_manager.h"
#include "game/system/pages/page_change_movie_prm.h"
#include "game/system/resources/resident_resource_manager.h"
#include "game/system/sound/sound_manager.h"
#include "middle/movie/movie_manager.h"
#include "middle/resource/resource_manager.h"
#include "tests/game/system/system_test.h"

using Movie::MoviePlayer;
using Movie::MoviePlayWork;
using Movie::SoundID;
using Movie::VideoID;
using testing::ElementsAre;
using enum MoviePlayer::Event;
namespace MovieManager = Movie::MovieManager;

class MovieTest : public PageTest {
protected:
    static constexpr VideoID kFirst = VideoID::vid101303stginblu;
    static constexpr VideoID kSecond = VideoID::vid101303stgingre;
    static constexpr VideoID kThird = VideoID::vid101303stginmgo;
    static constexpr VideoID kFourth = VideoID::vid101303tut01;
    static constexpr VideoID kMissing = VideoID::vid101303tut02;  // not loaded
    static constexpr SoundID kSound = SoundID::snd02bgmfield00;

    MovieTest() {
        assets_->fill[kvatRsrc::RsrcTemplate::eID::prf0101homplane] = [](engine::SceneObject& object) {
            object.Add<engine::MeshRenderer>();
        };
        assets_->fill[kvatRsrc::RsrcTemplate::eID::prf1000complanefullUI] = [](engine::SceneObject& object) {
            object.Add<engine::ui::RawImage>();
        };
        assets_->fill[kvatRsrc::RsrcTemplate::eID::prf1000combtnskipfull] = [](engine::SceneObject& object) {
            object.Add<engine::BoxCollider2D>();
        };
        BootTo(PageID::Agreement);
        Resource::ResidentResouceManager::CollectResourceLoadStart(PageID::Opening);
        StepUntil([] { return Resource::ResidentResouceManager::IsLoadEndRegistResources(PageID::Opening); });
        for (const VideoID id : {kFirst, kSecond, kThird, kFourth}) {
            Start(kvatMiddle::ResourceManager::ReqLoadResource(id));
        }
        Start(kvatMiddle::ResourceManager::ReqLoadResource(kSound));
        Step();
    }

    MovieManager::CBEvent Record() {
        return [this](MoviePlayer*, MoviePlayer::Event ev, MoviePlayWork*) { events_.push_back(ev); };
    }
    static int ShownPlanes() {
        int shown = 0;
        for (const auto* plane : engine::world::FindAll<engine::MeshRenderer>()) {
            shown += plane->object().IsActiveInScene() && plane->SharedMaterial()->main_texture != nullptr ? 1 : 0;
        }
        return shown;
    }

    std::vector<MoviePlayer::Event> events_;
};

TEST_F(MovieTest, AVideoPlaysWithItsSound) {
    MovieManager::ReqPrepare(kFirst);
    EXPECT_EQ(MovieManager::GetPreparedStatus(kFirst), 0);
    Step(2);
    EXPECT_EQ(MovieManager::GetPreparedStatus(kFirst), 1);
    EXPECT_EQ(ShownPlanes(), 0);

    // Who prepares it again hears the same, and it takes no second place.
    for (int again = 0; again < 3; ++again) {
        MovieManager::ReqPrepare(kFirst, Record());
    }
    EXPECT_THAT(std::exchange(events_, {}), ElementsAre(Prepared, Prepared, Prepared));
    MovieManager::ReqPrepare(kSecond);
    MovieManager::ReqPrepare(kThird);
    Step(2);
    EXPECT_EQ(MovieManager::GetPreparedStatus(kThird), 1);

    const engine::Task<> start = MovieManager::ReqPlay(kFirst, kSound, Record(), MovieManager::LoopType::EndLoop);
    EXPECT_FALSE(start.IsDone());
    Step(2);
    EXPECT_TRUE(start.IsDone());
    EXPECT_EQ(ShownPlanes(), 1);
    EXPECT_TRUE(SoundManager::IsPlay(kSound));

    engine::world::TellSuspended(true);
    Step(60);
    EXPECT_FALSE(SoundManager::IsPlay(kSound));
    engine::world::TellSuspended(false);
    Step(10);
    EXPECT_TRUE(SoundManager::IsPlay(kSound));
    MovieManager::ReqSkipToEnd(kFirst);
    Step(2);
    EXPECT_FALSE(SoundManager::IsPlay(kSound));
    EXPECT_EQ(ShownPlanes(), 1);  // on its last picture
    MovieManager::ReqStop(kFirst);
    EXPECT_EQ(ShownPlanes(), 0);
    EXPECT_THAT(events_, ElementsAre(StartPlay, Pause, ResumePlay, ReachLoopPoint, Stop));
}

TEST_F(MovieTest, EveryRequestComesToAnEnd) {
    const engine::Task<> missing = MovieManager::ReqPlay(kMissing, Record());
    EXPECT_TRUE(missing.IsDone());
    MovieManager::ReqPrepare(kMissing, Record());
    EXPECT_EQ(MovieManager::GetPreparedStatus(kMissing), -1);
    EXPECT_THAT(std::exchange(events_, {}), ElementsAre(ErrorReceived, ErrorReceived));

    const engine::Task<> stopped = MovieManager::ReqPlay(kFirst);
    MovieManager::ReqStop(kFirst);
    Step(2);
    EXPECT_TRUE(stopped.IsDone());

    Start(MovieManager::ReqPlay(kFourth));
    kvatMiddle::ResourceManager::UnloadResource(kFourth);
    Step(3);
    MovieManager::ReqStop(kFourth);
    EXPECT_FALSE(kvatMiddle::MovieManager::IsNowPlaying(kFourth));

    for (const VideoID id : {kFirst, kSecond, kThird}) {
        Start(MovieManager::ReqPlay(id, nullptr, MovieManager::LoopType::Loop));
    }
    const engine::Task<> fourth = MovieManager::ReqPlay(kFourth);
    EXPECT_TRUE(fourth.IsDone());  // there is no place for it
    Step(40);
    EXPECT_EQ(ShownPlanes(), 3);
    engine::world::TellSuspended(true);
    engine::world::TellSuspended(false);
    Step(2);
    for (const VideoID id : {kFirst, kSecond, kThird}) {
        EXPECT_TRUE(kvatMiddle::MovieManager::IsNowPlaying(id));
    }

    EXPECT_TRUE(MovieManager::ReqPlay(kFirst).IsDone());  // it plays already
    MovieManager::ReqPause(kFirst);
    const engine::Task<> paused = MovieManager::ReqPlay(kFirst);
    Step(2);
    EXPECT_TRUE(paused.IsDone());
}

TEST_F(MovieTest, TheSkipButtonBelongsToItsVideo) {
    OrthoCamera::OrthoCameraController::SetUpCamera(engine::Camera::Main());
    Game::Common::GameInputManager::SetCamera2D(engine::Camera::Main());
    engine::Camera::Main()->object().transform().SetPosition({0.0f, 0.0f, -10.0f});
    Start(MovieManager::ReqPlay(kFirst, nullptr, MovieManager::LoopType::Loop, true));
    Start(MovieManager::ReqPlay(kSecond, nullptr, MovieManager::LoopType::Loop, true));
    Step(4);
    MovieManager::ReqStop(kFirst);
    EXPECT_TRUE(MovieManager::HasSkipButton(kSecond));
    engine::input::feed::TouchDown(1, {512.0f, 288.0f});
    Step();
    engine::input::feed::TouchUp(1, {512.0f, 288.0f});
    Step();
    EXPECT_TRUE(MovieManager::IsReqSkip(kSecond));  // nobody asks: it is no video of the story
    EXPECT_FALSE(MovieManager::HasSkipButton(kSecond));
    MovieManager::ReqStop(kSecond);
    EXPECT_FALSE(MovieManager::IsReqSkip(kSecond));
}

// The page changes while the video in the loop runs; each way through the videos ends, also when one of them fails.
TEST_F(MovieTest, APageChangesBehindVideos) {
    struct Case {
        VideoID in, loop, out, end;
    };
    PageID next = PageID::CompanyLogo;
    for (const auto& [in, loop, out, end] : {Case{VideoID::NONE, kFirst, VideoID::NONE, VideoID::NONE},
                                             {kFirst, kSecond, kThird, kFourth},
                                             {kFirst, kSecond, kThird, VideoID::NONE}}) {
        SCOPED_TRACE(static_cast<int>(out));
        auto movies = std::make_shared<Page::PageChangeMoviePrm>();
        movies->_MovInID = in;
        movies->_MovLoopID = loop;
        movies->_MovOutID = out;
        movies->_MovEndID = end;
        Start(movies->RegistCollectResources());
        Step(3);
        MainPage()->ReqNextPage(next, nullptr, movies);
        StepUntil([&] { return IsIn(next, Status::Starting); });
        StepUntil([&] { return IsIn(next); });
        Step(2);
        EXPECT_EQ(engine::world::FindFirst<engine::ui::RawImage>()->object().name(), "fade_movie");
        EXPECT_EQ(MovieManager::GetPreparedStatus(loop), -1);
        next = next == PageID::CompanyLogo ? PageID::Title : PageID::CompanyLogo;
    }
    auto movies = std::make_shared<Page::PageChangeMoviePrm>();
    movies->_MovLoopID = kMissing;
    MainPage()->ReqNextPage(next, nullptr, movies);
    StepUntil([&] { return IsIn(next); });
}
