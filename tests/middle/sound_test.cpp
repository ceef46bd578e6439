/*
 * Plays sounds through the static functions of SoundManagerBase and checks what reaches the audio
 * engine. For each test the fixture loads four clips, opens a scene and initializes a manager in
 * it. The tests then step the game and look either at the sounding sources, whose volume has
 * already gone through the loudness curve, or at the manager's own IsPlay. The expected values
 * rest on a step of a thirtieth of a second, so a fade of 0.1 takes three steps.
 */
#include <fmt/format.h>

#include "catalogue/rsrc_wav.h"
#include "engine/audio/audio.h"
#include "engine/scene/scene.h"
#include "middle/resource/resource_manager.h"
#include "middle/sound/sound_manager_base.h"
#include "tests/support/catalogue_assets.h"
#include "tests/support/run_test.h"

namespace kvatMiddle {
namespace {

using eGROUP = SoundManagerBase::eGROUP;
using kvatRsrc::RsrcWav::eID;
using testing::ElementsAre;

constexpr eID kHome = eID::snd0101bgmhome00;
constexpr eID kField = eID::snd02bgmfield00;
constexpr eID kOther = eID::snd02bgmfield01;
constexpr eID kStep = eID::snd0101setitstart;

class SoundTest : public engine::RunTest {
protected:
    SoundTest() {
        // The source is set before anything is requested from it, and the clips are requested
        // before the manager is made. An id missing from this list counts as not loaded, which
        // ABusyGroupDropsRequests relies on.
        engine::assets::SetSource(std::make_shared<engine::CatalogueAssets>());
        ResourceManager::Initialize();
        for (const eID id : {kHome, kField, kOther, kStep}) {
            Start(ResourceManager::ReqLoadResource(id));
        }
        engine::world::OpenScene("scene");
        Step();
        manager_ = engine::SceneObject::Create("sounds")->Add<SoundManagerBase>();
        manager_->Initialize();
    }

    // What sounds, and how loud.
    static std::string Heard() {
        // Stays empty in silence. Two sources give, for example, "snd0101bgmhome00 0.352,
        // snd02bgmfield00 0.035", in the order the engine lists them.
        std::string heard;
        for (const engine::AudioSource* source : engine::audio::SoundingSources()) {
            heard += fmt::format("{}{} {:.3f}", heard.empty() ? "" : ", ", source->clip()->name(), source->volume);
        }
        return heard;
    }
    std::vector<std::string> Record(int steps) {
        std::vector<std::string> frames;
        for (int i = 0; i < steps; ++i) {
            Step();
            frames.push_back(Heard());
        }
        return frames;
    }

    SoundManagerBase* manager_;
};

TEST_F(SoundTest, LoudnessFollowsItsCurve) {
    struct Case {
        float volume, loudness;
    };
    // Halving the volume divides the loudness by about 3.16, which is 10 dB: 0.5 gives 0.3162 and
    // 0.25 gives 0.1. Volumes outside 0 to 1 are clamped. Only the first entry names Case, and
    // that fixes the type of the others.
    for (const auto& [volume, loudness] : {Case{-1.0f, 0.0f},
                                           {0.0f, 0.0f},
                                           {0.1f, 0.0218f},
                                           {0.25f, 0.1f},
                                           {0.5f, 0.3162f},
                                           {0.8f, 0.6903f},
                                           {1.0f, 1.0f},
                                           {1.5f, 1.0f}}) {
        EXPECT_NEAR(SoundPlayer::CalcGetVolume(volume), loudness, 0.0001f) << volume;
    }
}

TEST_F(SoundTest, MusicCrossesOver) {
    SoundManagerBase::SetVolume(eGROUP::BGM, 0.8f);
    SoundManagerBase::Play(eGROUP::BGM, kHome, true);
    const float own = SoundPlayer::GetLocalVolume(kHome);
    const float next = SoundPlayer::GetLocalVolume(kField);
    // Builds the text Heard() should give. The clip's own volume is multiplied in before the
    // curve, not after, and a source faded to zero is no longer listed at all.
    const auto line = [&](float out, float in) {
        const auto loudness = [](float volume) { return SoundPlayer::CalcGetVolume(volume); };
        return (out > 0.0f ? fmt::format("snd0101bgmhome00 {:.3f}, ", loudness(own * out)) : "") +
               fmt::format("snd02bgmfield00 {:.3f}", loudness(next * in));
    };
    SoundManagerBase::StartCrossFade(kField, true, "", 0.1f, 0.2f);
    // Fading out over 0.1 takes three steps and fading in over 0.2 takes six, both moving from the
    // first step on. With a local volume of 1, step one has 0.533 going out and 0.133 coming in,
    // heard as 0.352 and 0.035. The seventh step shows that the new music stays at the group's
    // 0.8.
    EXPECT_THAT(Record(7),
                ElementsAre(line(0.8f * 2 / 3, 0.8f / 6), line(0.8f / 3, 0.8f * 2 / 6), line(0.0f, 0.8f * 3 / 6),
                            line(0.0f, 0.8f * 4 / 6), line(0.0f, 0.8f * 5 / 6), line(0.0f, 0.8f), line(0.0f, 0.8f)));
}

TEST_F(SoundTest, ABusyGroupDropsRequests) {
    SoundManagerBase::Play(eGROUP::BGM, kHome, true);
    SoundManagerBase::Play(eGROUP::BGM, kField, true);
    SoundManagerBase::Stop(kHome, 1.0f);
    SoundManagerBase::Play(eGROUP::BGM, kOther, true);  // both players are busy, one of them fading
    SoundManagerBase::StartCrossFade(kOther, true, "", 0.0f, 0.0f);
    // The fade of one second lasts 30 steps, so kHome still counts as playing after 20 and is gone
    // after 31. Its player stays taken until then, which is why both requests for kOther are
    // dropped.
    Step(20);
    EXPECT_TRUE(SoundManagerBase::IsPlay(kHome));
    EXPECT_FALSE(SoundManagerBase::IsPlay(kOther));
    Step(11);
    EXPECT_FALSE(SoundManagerBase::IsPlay(kHome));
    SoundManagerBase::SetPlayDisable(true);
    SoundManagerBase::Play(eGROUP::BGM, kOther, true);
    SoundManagerBase::SetPlayDisable(false);
    SoundManagerBase::Play(eGROUP::VOICE, kOther, true);              // without players
    SoundManagerBase::Play(eGROUP::BGM, eID::snd0101sehomfox, true);  // not loaded
    // Only kField is left; none of the refused requests was kept for later.
    EXPECT_EQ(engine::audio::SoundingSources().size(), 1u);
}

TEST_F(SoundTest, PlayersAreChosenBySoundAndAttribute) {
    const auto play = [](eID id, const char* attribute) {
        SoundManagerBase::Play(eGROUP::SE, id, true, attribute, nullptr);
    };
    play(kStep, "left");
    play(kStep, "right");
    play(kHome, "left");
    // Both the id and the attribute must match: the same sound on the right and the other sound on
    // the left go on. Given the attribute alone, Stop takes whatever sound carries it.
    SoundManagerBase::Stop(kStep, "left");
    EXPECT_EQ(engine::audio::SoundingSources().size(), 2u);
    SoundManagerBase::Stop("left");
    EXPECT_TRUE(SoundManagerBase::IsPlay(kStep));
    EXPECT_FALSE(SoundManagerBase::IsPlay(kHome));
    SoundManagerBase::AllStop();
    EXPECT_FALSE(SoundManagerBase::IsPlay(eGROUP::SE));
}

// An intro is followed by a loop, and that may be told to follow by another: nobody loses an end event.
TEST_F(SoundTest, TheEndComesOnceByTheGamesTime) {
    // The callbacks hold shares of the list and the counter, so both stay valid for as long as the
    // manager keeps a callback.
    auto ends = std::make_shared<std::vector<int>>();
    auto frame = std::make_shared<int>(0);
    const auto on_end = [ends, frame] { ends->push_back(*frame); };
    SoundManagerBase::Play(eGROUP::SE, kStep, false, [on_end] {
        on_end();
        SoundManagerBase::Play(eGROUP::SE, kStep, false, on_end);
    });
    SoundManagerBase::Play(eGROUP::BGM, kHome, true, on_end);   // loops
    SoundManagerBase::Play(eGROUP::ENV, kHome, false, on_end);  // is stopped
    // The counter moves before Step(), so an end is noted under the number of the step in which it
    // comes.
    for (*frame = 1; *frame < 100; ++*frame) {
        if (*frame == 10) {
            SoundManagerBase::Pause(eGROUP::SE);
            SoundManagerBase::Stop(eGROUP::ENV);
        }
        if (*frame == 20) {
            SoundManagerBase::Resume(eGROUP::SE);
        }
        Step();
    }
    // The looping music and the stopped ENV sound report no end, leaving the first kStep and the
    // one its callback starts. They end about 30 steps apart, although the first was paused from
    // 10 to 20: a pause doesn't put off the end.
    ASSERT_EQ(ends->size(), 2u);
    EXPECT_NEAR(ends->front(), 30, 1);
    EXPECT_NEAR(ends->back(), 60, 2);
}

TEST_F(SoundTest, AClipsNameIsItsId) {
    const auto id_of = [](const char* name) {
        return SoundManagerBase::GetEnum(engine::SoundClip(name, 1.0f, nullptr));
    };
    // Underscores and spaces are dropped before the name is compared, but case counts, and so does
    // a suffix such as "(1)".
    EXPECT_EQ(id_of("snd_01_01_bgm_home 00"), kHome);
    EXPECT_EQ(id_of("Snd_01_01_bgm_home_00"), eID::NONE);
    EXPECT_EQ(id_of("snd_01_01_bgm_home_00 (1)"), eID::NONE);
    EXPECT_NE(SoundManagerBase::GetMovieAudioSource(0), nullptr);
    EXPECT_EQ(SoundManagerBase::GetMovieAudioSource(1), nullptr);
}

}  // namespace
}  // namespace kvatMiddle
