/*
 * Tests which events a video reports from its request to its end, with four players for five
 * loaded videos. Requests go to MovieManager, Hear() supplies a callback that notes player and
 * event, and EventsAfter() runs some steps and hands back what has come since it was last called.
 * Events that a request raises by itself are read with EventsAfter(0).
 */
#include <set>

#include "catalogue/rsrc_webm.h"
#include "engine/scene/scene.h"
#include "middle/movie/movie_manager.h"
#include "middle/resource/resource_manager.h"
#include "tests/support/catalogue_assets.h"
#include "tests/support/run_test.h"

namespace kvatMiddle {
namespace {

using LoopType = MoviePlayer::LoopType;
using testing::ElementsAre;
using testing::IsEmpty;
using enum MoviePlayer::Event;
using enum kvatRsrc::RsrcWebm::eID;

constexpr kvatRsrc::RsrcWebm::eID kMovies[] = {vid101303stginblu, vid101303stgingre, vid101303stginmgo, vid101303tut01,
                                               vid101303tut02};

// Videos last a second.
class MovieServiceTest : public engine::RunTest {
protected:
    MovieServiceTest() {
        engine::assets::SetSource(std::make_shared<engine::CatalogueAssets>());
        ResourceManager::Initialize();
        for (const auto id : kMovies) {
            Start(ResourceManager::ReqLoadResource(id));
        }
        engine::world::OpenScene("scene");
        // The requested loads get a step to finish before the players are set up.
        Step();
        MovieManager::InitializeForEngine();
        MovieManager::CreatePlayers(4);
    }

    MovieManager::CBEvent Hear() {
        return [this](MoviePlayer* player, MoviePlayer::Event ev) {
            players_.push_back(player);
            events_.push_back(ev);
        };
    }
    std::vector<MoviePlayer::Event> EventsAfter(int steps) {
        Step(steps);
        // The exchange empties the list, so each check sees just the events since the one before.
        return std::exchange(events_, {});
    }

    std::vector<MoviePlayer*> players_;
    std::vector<MoviePlayer::Event> events_;
};

TEST_F(MovieServiceTest, FourPlayAtATime) {
    for (int i = 0; i < 4; ++i) {
        EXPECT_TRUE(MovieManager::ReqPlay(kMovies[i], nullptr, LoopType::None));
    }
    // With the four players taken, a refused ReqPrepare just returns false, while a refused
    // ReqPlay also reports an error, with null for the player.
    EXPECT_FALSE(MovieManager::ReqPrepare(kMovies[4], Hear()));
    EXPECT_FALSE(MovieManager::ReqPlay(kMovies[4], Hear(), LoopType::None));
    EXPECT_THAT(EventsAfter(0), ElementsAre(ErrorReceived));
    EXPECT_THAT(players_, ElementsAre(nullptr));
    Step(40);  // they have come to their end
    EXPECT_TRUE(MovieManager::ReqPlay(kMovies[4], Hear(), LoopType::None));
    MovieManager::ReqStop(kMovies[4]);
    EXPECT_THAT(EventsAfter(0), ElementsAre(Stop));
}

TEST_F(MovieServiceTest, APreparedVideoGoesOnWithItsPlayer) {
    EXPECT_TRUE(MovieManager::ReqPrepare(kMovies[0], Hear()));
    EXPECT_EQ(MovieManager::GetMovieTexture(kMovies[0]), nullptr);
    EXPECT_THAT(EventsAfter(10), ElementsAre(Prepared));
    EXPECT_NE(MovieManager::GetMovieTexture(kMovies[0]), nullptr);
    // The video is prepared already, so no second Prepared comes, and it doesn't change its
    // player.
    EXPECT_TRUE(MovieManager::ReqPlay(kMovies[0], Hear(), LoopType::None));
    EXPECT_THAT(EventsAfter(10), ElementsAre(StartPlay));
    MovieManager::ReqPause(kMovies[0]);
    // 40 steps would be past the end, but a paused video stands still.
    EXPECT_THAT(EventsAfter(40), ElementsAre(Pause));
    MovieManager::ReqResume(kMovies[0]);
    EXPECT_THAT(EventsAfter(40), ElementsAre(ResumePlay, ReachLoopPoint, Stop));
    EXPECT_EQ(std::set(players_.begin(), players_.end()).size(), 1u);
}

TEST_F(MovieServiceTest, ALoopTypeDecidesAboutTheEnd) {
    MovieManager::ReqPlay(kMovies[0], Hear(), LoopType::Loop);
    // 70 steps hold two full turns, and a looping video ends neither of them with a Stop.
    EXPECT_THAT(EventsAfter(70), ElementsAre(Prepared, StartPlay, ReachLoopPoint, ReachLoopPoint));
    MovieManager::ReqStop(kMovies[0]);
    EXPECT_THAT(EventsAfter(0), ElementsAre(Stop));

    MovieManager::ReqPlay(kMovies[0], Hear(), LoopType::EndLoop);
    Step(5);
    MovieManager::ReqSkipToEnd(kMovies[0]);
    // EndLoop reports its end once, without Stop, and the video still counts as playing while it
    // stands on its last picture.
    EXPECT_THAT(EventsAfter(40), ElementsAre(Prepared, StartPlay, ReachLoopPoint));
    EXPECT_TRUE(MovieManager::IsNowPlaying(kMovies[0]));
    MovieManager::ReqPause(kMovies[0]);
    MovieManager::ReqResume(kMovies[0]);  // it stays on its last picture
    EXPECT_THAT(EventsAfter(40), ElementsAre(Pause));

    // Paused on the last picture, but before the end: whoever waits for that still hears of it.
    MovieManager::ReqPlay(kMovies[1], Hear(), LoopType::EndLoop);
    // 31 steps bring the video to its last picture, just short of the report of its end.
    EXPECT_THAT(EventsAfter(31), ElementsAre(Prepared, StartPlay));
    MovieManager::ReqPause(kMovies[1]);
    MovieManager::ReqResume(kMovies[1]);
    EXPECT_THAT(EventsAfter(5), ElementsAre(Pause, ResumePlay, ReachLoopPoint));
}

}  // namespace
}  // namespace kvatMiddle
