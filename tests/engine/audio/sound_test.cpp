#include <cstdlib>

#include "engine/audio/audio.h"
#include "engine/audio/audio_source.h"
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
