/*
 * Checks how loud the groups sound under the options, how objects with a source of their own play
 * and stop, and what a timeline does to the music. The fixture's constructor boots a page and
 * loads kSound, so a test can play it from its first line. Loudness finds the sounding sources by
 * the name of their object, while the last test lists them by the name of their clip. Fades move
 * with the frames, so a test has to step before it reads a faded value.
 */
#include <fmt/format.h>
#include <fmt/ranges.h>

#include "catalogue/rsrc_wav.h"
#include "engine/audio/audio.h"
#include "game/system/sound/sound_manager.h"
#include "game/system/timeline/playable_director.h"
#include "middle/resource/resource_manager.h"
#include "tests/game/system/system_test.h"
#include "tests/support/marker_recorder.h"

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
            // Sources on objects of other names are passed over, and a silent group leaves no
            // entry.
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
    // With 1.0 as the sound's own volume, the numbers below come from the options alone.
    ASSERT_EQ(kvatMiddle::SoundPlayer::GetLocalVolume(kSound), 1.0f);
    for (const eGROUP group : {eGROUP::BGM, eGROUP::ENV, eGROUP::SE, eGROUP::VOICE, eGROUP::MOVIE}) {
        SoundManager::Play(group, kSound, true);
    }
    EXPECT_EQ(Loudness(), "BGM 0.69 ENV 0.69 SE 0.69 VOICE 0.69 MOVIE 0.69 ");  // 0.8 each, from the start
    SoundManager::SetVolumeSE(0.5f);
    // The SE option drives the voices as well. Loudness falls faster than the option: 0.8 sounds
    // at 0.69, 0.5 at 0.32 and 0.25 at 0.10.
    EXPECT_EQ(Loudness(), "BGM 0.69 ENV 0.69 SE 0.32 VOICE 0.32 MOVIE 0.69 ");
    // BGM, ENV and MOVIE follow this one option, and the four steps give the change of 0.1 seconds
    // time to finish.
    SoundManager::SetVolumeBGMs(0.25f, 0.1f);
    Step(4);
    EXPECT_EQ(Loudness(), "BGM 0.10 ENV 0.10 SE 0.32 VOICE 0.32 MOVIE 0.10 ");
}

TEST_F(GameSoundTest, ObjectsSoundByThemselves) {
    const auto make = [](const char* clip) {
        engine::SceneObject* object = engine::SceneObject::Create("bell");
        // Each object gets a SoundClip of its own, so first and second share the name of a clip
        // but not the clip itself.
        object->Add<engine::AudioSource>()->SetClip(std::make_shared<engine::SoundClip>(clip, 5.0f, nullptr));
        return object;
    };
    engine::SceneObject* first = make("snd_01_05_se_pst_sel");
    engine::SceneObject* second = make("snd_01_05_se_pst_sel");
    SoundManager::PlaySE(first);
    SoundManager::PlaySE(second);
    // An object without an AudioSource is accepted and adds nothing to the sounding sources.
    SoundManager::PlaySE(engine::SceneObject::Create("silent"));
    EXPECT_EQ(engine::audio::SoundingSources(),
              (std::vector{first->Get<engine::AudioSource>(), second->Get<engine::AudioSource>()}));
    SoundManager::StopSE(first);  // whatever object it sounds on
    EXPECT_TRUE(engine::audio::SoundingSources().empty());
    SoundManager::PlayVoice(first);
    // The object goes while its voice sounds, and IsPlay must then answer false instead of relying
    // on a source that is gone.
    engine::DestroyNow(first);
    EXPECT_FALSE(SoundManager::IsPlay(SoundManager::eGROUP::VOICE));
}

// Music gives way to other music; then a timeline locks the touches, sounds, fades the music and calls back.
TEST_F(GameSoundTest, ASceneCanBeHeardFrameByFrame) {
    using namespace CallBackEventControl;
    constexpr eID kHome = eID::snd0101bgmhome00;
    constexpr eID kField = eID::snd02bgmfield00;
    Start(kvatMiddle::ResourceManager::ReqLoadResource(kHome));
    Start(kvatMiddle::ResourceManager::ReqLoadResource(kField));
    Step();

    auto timeline = std::make_shared<engine::TimelineAsset>("scene", 0.4);
    auto* player = engine::SceneObject::Create("scene")->Add<engine::TimelinePlayer>(timeline);
    // The receivers sit on the player's object, and the loop below binds the tracks to that same
    // object, so their markers arrive here.
    player->object().Add<TouchControl::TouchControlReceiver>();
    player->object().Add<PlaySoundMarker::PlaySoundMarkerReceiver>();
    player->object().Add<BgmControlMerker::BgmControlMarkerReceiver>();
    player->object().Add<CallBackEventMarkerReceiver>();
    timeline->AddTrack<TouchControl::TouchControlTrack>("touch")
        ->AddMarker<TouchControl::TouchControlMarker>(0.0)
        ->typeList = {TouchControl::TouchControlDefine::eTYPE::MASK_START};
    // The record lists this sound as snd0105sepstsel, the name of the loaded kSound, and not under
    // the name given here. It also sounds on to the last recorded frame, well past the 0.1 of this
    // clip.
    timeline->AddTrack<PlaySoundMerker::PlaySoundTrack>("sound")->AddMarker<PlaySoundMarker::PlaySEMarker>(0.15)->Clip =
        std::make_shared<engine::SoundClip>("snd_01_05_se_pst_sel", 0.1f, nullptr);
    timeline->AddTrack<BgmControlMerker::BgmControlTrack>("music")
        ->AddMarker<BgmControlMerker::BgmFadeOutMarker>(0.15)
        ->time = 0.1f;
    timeline->AddTrack<CallBackEventTrack>("call")->AddMarker<CallBackEventMarker>(0.25)->stringPrm = "go on";
    for (const auto& track : timeline->tracks) {
        player->Bind(*track, &player->object());
    }

    MarkerRecorder recorder;
    const auto record = [this, &recorder](int steps) {
        std::string frames;
        for (int i = 0; i < steps; ++i) {
            Step();
            std::vector<std::string> heard;
            for (const engine::AudioSource* source : engine::audio::SoundingSources()) {
                heard.push_back(fmt::format("{} {:.2f}", source->clip()->name(), source->volume));
            }
            // The exchange empties the recorder, so a marker is written in its own frame alone,
            // behind the sounds of that frame.
            std::ranges::move(std::exchange(recorder.heard, {}), std::back_inserter(heard));
            frames += fmt::format("{}\n", fmt::join(heard, ", "));
        }
        return frames;
    };
    SoundManager::PlayBGM(kHome);
    SoundManager::StartCrossFade(kField, true, "", 0.1f, 0.1f);
    // One piece falls while the other rises. In the third frame the first has stopped and the
    // second has reached 0.30, the level from which the timeline later fades it out.
    EXPECT_EQ(record(4),
              "snd0101bgmhome00 0.17, snd02bgmfield00 0.05\n"
              "snd0101bgmhome00 0.05, snd02bgmfield00 0.15\n"
              "snd02bgmfield00 0.30\n"
              "snd02bgmfield00 0.30\n");
    kvatPlayableDirectorManager::Create(player, true, true,
                                        [&recorder](const std::string& text) { recorder.heard.push_back(text); });
    // A marker fires in the first frame that has reached its time: 0.0 in the first, 0.15 in the
    // sixth and 0.25 in the ninth. The music still has its 0.30 in the sixth frame and is down to
    // 0.00 three frames later.
    EXPECT_EQ(record(10),
              "snd02bgmfield00 0.30, touch 0\n"
              "snd02bgmfield00 0.30\n"
              "snd02bgmfield00 0.30\n"
              "snd02bgmfield00 0.30\n"
              "snd02bgmfield00 0.30\n"
              "snd02bgmfield00 0.30, snd0105sepstsel 0.69, silent? scene, silent? scene\n"
              "snd02bgmfield00 0.15, snd0105sepstsel 0.69\n"
              "snd02bgmfield00 0.05, snd0105sepstsel 0.69\n"
              "snd02bgmfield00 0.00, snd0105sepstsel 0.69, go on\n"
              "snd02bgmfield00 0.00, snd0105sepstsel 0.69\n");
    // Five more frames take the timeline past its length of 0.4.
    Step(5);
    EXPECT_TRUE(player->IsStopped());  // over, it holds nobody's pose any more
}
