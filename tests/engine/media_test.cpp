#include <cstdlib>

#include "engine/audio/audio.h"
#include "engine/scene/scene.h"
#include "engine/video/video_player.h"
#include "tests/support/run_test.h"

namespace engine {
namespace {

using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;
using enum VideoPlayer::Notice;

SoundClipPtr MakeSound(const std::string& name, float length) {
    return std::make_shared<SoundClip>(
        name, length, [length] { return std::vector<std::int16_t>(static_cast<std::size_t>(length * 48000.0f), 100); });
}

struct SoundTest : RunTest {
    SoundTest() { world::OpenScene("scene"); }

    AudioSource* AddSource(float length) {
        auto* source = SceneObject::Create("source")->Add<AudioSource>();
        source->SetClip(MakeSound("bell", length));
        return source;
    }
};

TEST_F(SoundTest, ASoundLastsItsLengthOfGameTime) {
    AudioSource* once = AddSource(0.5f);
    AudioSource* loop = AddSource(0.5f);
    loop->loops = true;
    once->Play();
    loop->Play();
    EXPECT_TRUE(once->IsPlaying());
    Step(10);
    once->Pause();
    EXPECT_FALSE(once->IsPlaying());
    Step(10);
    once->Resume();
    Step(4);
    EXPECT_THAT(audio::SoundingSources(), ElementsAre(once, loop));
    Step();
    EXPECT_THAT(audio::SoundingSources(), ElementsAre(loop));
    EXPECT_NEAR(loop->Time(), 10.0f / 30.0f, 0.001f);
    loop->object().SetActive(false);
    EXPECT_THAT(audio::SoundingSources(), IsEmpty());
}

TEST_F(SoundTest, TheDeviceOnlyFollows) {
    const auto play = [this] {
        audio::OpenDevice();
        SceneObject::Create("ear")->Add<AudioListener>();
        AudioSource* source = AddSource(0.1f);
        source->Play();
        Step(2);
        EXPECT_TRUE(source->IsPlaying());
        Step();
        EXPECT_FALSE(source->IsPlaying());
    };
    setenv("SDL_AUDIODRIVER", "none such", 1);
    play();
    EXPECT_THAT(TakeReportedErrors(), ElementsAre(HasSubstr("silent")));
    setenv("SDL_AUDIODRIVER", "dummy", 1);
    play();
    unsetenv("SDL_AUDIODRIVER");
}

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
    clip_->sound = MakeSound("film", 1.0f);
    auto* output = SceneObject::Create("speaker")->Add<AudioSource>();
    player_->sound_output = output;
    player_->Play();
    Step(3);
    EXPECT_EQ(output->clip(), clip_->sound);
    EXPECT_TRUE(output->IsPlaying());
    player_->Stop();
    EXPECT_FALSE(output->IsPlaying());

    output->SetClip(MakeSound("music", 5.0f));
    output->Play();
    player_->Play();
    Step(3);
    player_->Stop();
    EXPECT_TRUE(output->IsPlaying());
}

}  // namespace
}  // namespace engine
