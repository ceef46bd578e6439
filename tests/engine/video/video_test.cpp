#include "engine/video/video_player.h"

#include "engine/audio/audio_source.h"
#include "engine/scene/scene.h"
#include "tests/support/run_test.h"

namespace engine {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;
using enum VideoPlayer::Notice;

struct VideoTest : RunTest {
    VideoTest() {
        world::OpenScene("scene");
        player_ = SceneObject::Create("screen")->Add<VideoPlayer>();
        player_->noticed.Add([this](VideoPlayer::Notice notice) { noticed_.push_back(notice); });
        clip_->name = "film";
        clip_->frame_count = 30;
        clip_->paint = [this](int frame) {
            painted_.push_back(frame);
            return Image(4, 4);
        };
        clip_->width = clip_->height = 4;
        player_->SetClip(clip_);
    }

    std::vector<VideoPlayer::Notice> Noticed(int steps) {
        EXPECT_THAT(noticed_, IsEmpty());  // never inside a call
        Step(steps);
        return std::exchange(noticed_, {});
    }

    VideoClipPtr clip_ = std::make_shared<VideoClip>();
    VideoPlayer* player_;
    std::vector<VideoPlayer::Notice> noticed_;
    std::vector<int> painted_;
};

TEST_F(VideoTest, EveryRequestEndsInANotice) {
    player_->Prepare();
    EXPECT_THAT(Noticed(5), ElementsAre(Prepared));
    const TexturePtr texture = player_->texture();
    player_->Play();
    EXPECT_THAT(Noticed(11), ElementsAre(Started));
    EXPECT_EQ(player_->Frame(), 10);
    EXPECT_THAT(painted_, IsEmpty());  // nobody has looked
    texture->Pixels();
    texture->Pixels();
    EXPECT_THAT(painted_, ElementsAre(10));

    player_->Pause();
    EXPECT_THAT(Noticed(10), IsEmpty());
    player_->Play();
    EXPECT_THAT(Noticed(20), ElementsAre(Started));
    EXPECT_THAT(Noticed(10), ElementsAre(LoopPoint));
    EXPECT_EQ(player_->Frame(), 29);
    texture->Pixels();
    EXPECT_THAT(painted_, ElementsAre(10, 29));

    player_->loops = true;
    player_->Play();
    EXPECT_THAT(Noticed(65), ElementsAre(Started, LoopPoint, LoopPoint));
    player_->loops = false;
    player_->Pause();
    player_->SetFrame(player_->FrameCount());
    EXPECT_THAT(Noticed(3), ElementsAre(LoopPoint));

    for (const VideoClipPtr& nothing : {VideoClipPtr(), std::make_shared<VideoClip>()}) {
        player_->SetClip(nothing);
        player_->Play();
        EXPECT_THAT(Noticed(3), ElementsAre(Error));
    }
}

TEST_F(VideoTest, ItsSoundLeavesAnotherAlone) {
    clip_->sound = std::make_shared<SoundClip>("film", 1.0f, nullptr);
    auto* output = SceneObject::Create("speaker")->Add<AudioSource>();
    player_->sound_output = output;
    player_->Play();
    Step(3);
    EXPECT_EQ(output->clip(), clip_->sound);
    EXPECT_TRUE(output->IsPlaying());
    player_->object().SetActive(false);
    EXPECT_FALSE(output->IsPlaying());
    player_->object().SetActive(true);
    EXPECT_TRUE(output->IsPlaying());
    EXPECT_EQ(output->Time(), player_->Time());
    player_->Stop();
    EXPECT_FALSE(output->IsPlaying());

    output->SetClip(std::make_shared<SoundClip>("music", 5.0f, nullptr));
    output->Play();
    player_->Play();
    Step(3);
    player_->Stop();
    EXPECT_TRUE(output->IsPlaying());
}

}  // namespace
}  // namespace engine
