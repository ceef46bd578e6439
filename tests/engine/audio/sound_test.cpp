#include <algorithm>
#include <array>
#include <cstdlib>

#include "engine/audio/audio.h"
#include "engine/audio/sound_mixer.h"
#include "engine/scene/scene.h"
#include "tests/support/run_test.h"

namespace engine {
namespace {

using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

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
    EXPECT_FALSE(Instantiate(&once->object())->Get<AudioSource>()->IsPlaying());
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

// The samples of these sounds are all alike, so what is heard is a level.
TEST_F(SoundTest, WhileTheGameStandsStillMusicGoesOn) {
    SceneObject::Create("ear")->Add<AudioListener>();
    SoundMixer mixer;
    std::array<float, 2 * std::size_t{kSamplesPerSecond}> heard;
    const auto listen = [&] {
        mixer.Follow(audio::SoundingSources());
        mixer.Mix(heard);
    };
    AudioSource* music = AddSource(0.1f);
    music->loops = true;
    music->Play();
    listen();
    const float level = heard.front();
    EXPECT_GT(level, 0.0f);
    EXPECT_EQ(std::ranges::count(heard, level), heard.size());

    AddSource(0.1f)->Play();
    listen();
    EXPECT_FLOAT_EQ(heard.front(), 2.0f * level);  // at once
    EXPECT_EQ(heard.back(), level);

    music->Stop();
    listen();
    EXPECT_EQ(heard.front(), level);  // no click
    EXPECT_TRUE(std::ranges::is_sorted(heard, std::greater()));
    EXPECT_EQ(heard.back(), 0.0f);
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

}  // namespace
}  // namespace engine
