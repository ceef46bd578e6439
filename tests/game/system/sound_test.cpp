/*
 * Plays a loaded sound through each group and through single objects, and checks which sources
 * sound and how loud. The constructor has to boot a page and load kSound first, since the tests
 * play it straight away. What is heard is read from the engine's list of sounding sources, not
 * from the manager.
 */
#include <fmt/format.h>

#include "catalogue/rsrc_wav.h"
#include "engine/audio/audio.h"
#include "game/system/sound/sound_manager.h"
#include "middle/resource/resource_manager.h"
#include "tests/game/system/system_test.h"

using kvatRsrc::RsrcWav::eID;

class GameSoundTest : public PageTest {
protected:
    GameSoundTest() {
        BootTo(PageID::Agreement);
        Start(kvatMiddle::ResourceManager::ReqLoadResource(kSound));
        Step();
    }

    // The loudness of each group's first player that sounds, by the order of the groups.
    static std::string Loudness() {
        std::string loudness;
        for (const char* group : {"BGM", "ENV", "SE", "VOICE", "MOVIE"}) {
            // The group's name is compared with the name of the object that bears the source, so
            // the bells of the second test would not be listed.
            for (const engine::AudioSource* source : engine::audio::SoundingSources()) {
                if (source->ObjectName() == group) {
                    loudness += fmt::format("{} {:.2f} ", group, source->volume);
                }
            }
        }
        return loudness;
    }

    static constexpr eID kSound = eID::snd0105sepstsel;
};

TEST_F(GameSoundTest, TheOptionsDriveTheirGroups) {
    using eGROUP = SoundManager::eGROUP;
    // If the sound had another volume of its own, the loudness expected below would be off by that
    // factor.
    ASSERT_EQ(kvatMiddle::SoundPlayer::GetLocalVolume(kSound), 1.0f);
    for (const eGROUP group : {eGROUP::BGM, eGROUP::ENV, eGROUP::SE, eGROUP::VOICE, eGROUP::MOVIE}) {
        SoundManager::Play(group, kSound, true);
    }
    EXPECT_EQ(Loudness(), "BGM 0.69 ENV 0.69 SE 0.69 VOICE 0.69 MOVIE 0.69 ");  // 0.8 each, from the start
    SoundManager::SetVolumeSE(0.5f);
    // Voices follow the SE option, while the other three groups wait for SetVolumeBGMs.
    EXPECT_EQ(Loudness(), "BGM 0.69 ENV 0.69 SE 0.32 VOICE 0.32 MOVIE 0.69 ");
    SoundManager::SetVolumeBGMs(0.25f, 0.1f);
    Step(4);
    EXPECT_EQ(Loudness(), "BGM 0.10 ENV 0.10 SE 0.32 VOICE 0.32 MOVIE 0.10 ");
}

TEST_F(GameSoundTest, ObjectsSoundByThemselves) {
    const auto make = [](const char* clip) {
        engine::SceneObject* object = engine::SceneObject::Create("bell");
        object->Add<engine::AudioSource>()->SetClip(std::make_shared<engine::SoundClip>(clip, 5.0f, nullptr));
        return object;
    };
    engine::SceneObject* first = make("snd_01_05_se_pst_sel");
    engine::SceneObject* second = make("snd_01_05_se_pst_sel");
    SoundManager::PlaySE(first);
    SoundManager::PlaySE(second);
    // No source is added for an object that has none, so the list below holds just the two bells.
    SoundManager::PlaySE(engine::SceneObject::Create("silent"));
    EXPECT_EQ(engine::audio::SoundingSources(),
              (std::vector{first->Get<engine::AudioSource>(), second->Get<engine::AudioSource>()}));
    // The second bell has a separate clip of the same name, and it falls silent too.
    SoundManager::StopSE(first);  // whatever object it sounds on
    EXPECT_TRUE(engine::audio::SoundingSources().empty());
    SoundManager::PlayVoice(first);
    engine::DestroyNow(first);
    EXPECT_FALSE(SoundManager::IsPlay(SoundManager::eGROUP::VOICE));
}
