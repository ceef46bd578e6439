#include "catalogue/rsrc_anim.h"
#include "engine/assets/assets.h"
#include "engine/run/clock.h"
#include "game/characters/cast/world_people.h"
#include "game/system/animation/clip_pack_table.h"
#include "game/system/animation/model_motion_controller.h"
#include "game/system/animation/object_animation_controller.h"
#include "middle/resource/resource_manager.h"
#include "tests/support/memory_assets.h"
#include "tests/support/run_test.h"

namespace {

using engine::AnimationClipPtr;
using engine::Bind;
using engine::SceneObject;
using testing::ElementsAre;
using testing::IsEmpty;
using Pack = AnimatiionClipPack;
using ePlay = Pack::eAnimPlayMODE;
using eSync = Pack::eSyncTimeMode;

// Moves the object's x (or another property) from `from` to `to` and says so at its middle and its end.
AnimationClipPtr Slide(float length, float from, float to, engine::Animated property = engine::Animated::PositionX) {
    auto clip = std::make_shared<engine::AnimationClip>();
    clip->length = length;
    clip->curves = {{"", property, {{0.0f, from}, {length, to}}}};
    clip->events = {{length / 2, "BrenikEvent", "middle"}, {length, "BrenikEvent", "end"}};
    return clip;
}

struct Reports : engine::Tracked {
    std::vector<std::string> heard;
    std::vector<std::string> events;

    void Add(int layer, Pack::eUpdateRES result, ClipPackPlayer::eTermINFO term, bool is_intro) {
        static constexpr const char* kResults[] = {"NONE", "EXEC", "END", "LOOP"};
        static constexpr const char* kTerms[] = {"", " main", " intro"};
        heard.push_back(std::string(kResults[static_cast<int>(result)]) + kTerms[static_cast<int>(term)] +
                        (is_intro ? " waiting" : "") + (layer != 0 ? " on " + std::to_string(layer) : ""));
    }
    void OnCharacter(SceneObject*, scr_ModelMotionController::eLayerLIST layer, Pack::eUpdateRES result,
                     ClipPackPlayer::eTermINFO term, bool is_intro) {
        Add(static_cast<int>(layer), result, term, is_intro);
    }
    void OnObject(SceneObject*, ObjectAnimationController::eLayerLIST layer, Pack::eUpdateRES result,
                  ClipPackPlayer::eTermINFO term) {
        Add(static_cast<int>(layer), result, term, false);
    }
    void OnEvent(const engine::ClipEvent&, const std::string& text) { events.push_back(text); }
    std::vector<std::string> Take() { return std::exchange(heard, {}); }
};

// Frames of a quarter of a second.
class ClipPackTest : public engine::RunTest {
protected:
    using eLayer = scr_ModelMotionController::eLayerLIST;

    ClipPackTest() { engine::clock::SetFrameTime(0.25f); }

    Pack* Make(AnimationClipPtr clip, ePlay mode) {
        const Pack::ClipSetting setting(std::move(clip));
        return player_->_CreateAnimClipPack({&setting, 1}, mode, eSync::Blend);
    }
    void Play(Pack* pack, float blend = 0.0f, Pack* connect = nullptr, float connect_blend = 0.0f) {
        player_->_ChangeSetAnimClipPack(eLayer::MainAnim, pack, blend, connect, connect_blend,
                                        Bind(&reports_, &Reports::OnCharacter), 1.0f);
    }
    float XAfterFrame() {
        player_->_MotionUpdate();
        return object_->transform().LocalPosition().x;
    }

    SceneObject* object_ = SceneObject::Create("girl");
    scr_ModelMotionController* player_ = object_->Add<scr_ModelMotionController>();
    Reports reports_;
};

TEST_F(ClipPackTest, EndsOnceReachedAndReportedEveryFrame) {
    Play(Make(Slide(1, 0, 4), ePlay::TermEnd));
    EXPECT_EQ(XAfterFrame(), 2.0f);  // the change has moved it on by a frame
    EXPECT_EQ(XAfterFrame(), 3.0f);
    EXPECT_EQ(XAfterFrame(), 4.0f);
    EXPECT_EQ(XAfterFrame(), 4.0f);
    EXPECT_THAT(reports_.Take(), ElementsAre("EXEC", "EXEC", "END main", "END main"));

    Play(Make(Slide(1, 0, 4), ePlay::Loop));
    player_->_ReqSetStartOffsetTime(eLayer::MainAnim, 0.5f);
    EXPECT_EQ(XAfterFrame(), 3.0f);
    EXPECT_EQ(XAfterFrame(), 0.0f);
    EXPECT_EQ(XAfterFrame(), 1.0f);
    EXPECT_THAT(reports_.Take(), ElementsAre("EXEC", "LOOP main", "EXEC"));

    // A layer without a pack keeps the last pose and reports nothing.
    Play(nullptr);
    EXPECT_EQ(XAfterFrame(), 1.0f);
    EXPECT_THAT(reports_.Take(), IsEmpty());
}

TEST_F(ClipPackTest, FollowUpGoesOnFromTheIntrosEndPlusOneFrame) {
    Pack* intro = Make(Slide(0.5f, 100, 200), ePlay::TermEnd);
    Pack* main = Make(Slide(2, 0, 8), ePlay::Loop);
    Play(intro, 0.0f, main);
    EXPECT_FALSE(player_->m_IsPlayingMainAcp());
    EXPECT_EQ(XAfterFrame(), 3.0f);
    EXPECT_EQ(main->m_NowAnimTimer(), 0.75f);
    EXPECT_TRUE(player_->m_IsPlayingMainAcp());
    EXPECT_EQ(XAfterFrame(), 4.0f);
    EXPECT_THAT(reports_.Take(), ElementsAre("END intro waiting", "EXEC"));
}

TEST_F(ClipPackTest, NewPackFadesTheOldOneOut) {
    Pack* a = Make(Slide(8, 0, 0), ePlay::Loop);
    Pack* b = Make(Slide(8, 8, 8), ePlay::Loop);
    Play(a);
    EXPECT_EQ(XAfterFrame(), 0.0f);
    Play(b, 1.0f);
    EXPECT_EQ(XAfterFrame(), 4.0f);
    EXPECT_EQ(XAfterFrame(), 6.0f);

    // Back to the pack that fades out: it fades in again...
    Play(a, 1.0f);
    EXPECT_EQ(XAfterFrame(), 4.0f);
    EXPECT_EQ(XAfterFrame(), 2.0f);
    EXPECT_EQ(XAfterFrame(), 0.0f);
    // ...and without a fade it is simply there, and not released with the other.
    Play(b, 1.0f);
    XAfterFrame();
    Play(a, 0.0f);
    object_->transform().SetLocalPosition({5, 0, 0});
    EXPECT_EQ(XAfterFrame(), 0.0f);
    // The pack that plays already starts again without a fade.
    Play(a, 1.0f);
    EXPECT_EQ(a->m_NowAnimTimer(), 0.25f);
}

TEST_F(ClipPackTest, ClipsOfAPackShareOneTimer) {
    const struct {
        eSync mode;
        float length;
    } cases[] = {{eSync::Blend, 0.25f * 1 + 0.75f * 3}, {eSync::Max, 3}, {eSync::Min, 1}};
    for (const auto& [mode, length] : cases) {
        std::vector<Pack::ClipSetting> clips = {Slide(1, 0, 4), Slide(3, 0, 4)};
        Pack* pack = player_->_CreateAnimClipPack(clips, ePlay::TermEnd, mode);
        pack->_SetBlendValue(std::array{1.0f, 3.0f, 99.0f});
        EXPECT_THAT(pack->_GetBlendValue(), ElementsAre(1.0f, 3.0f));
        Play(pack);
        player_->_ReqSetStartOffsetTime(eLayer::MainAnim, 100.0f);
        EXPECT_EQ(XAfterFrame(), 4.0f);
        EXPECT_EQ(pack->m_NowAnimTimer(), length);
    }

    // Parts of clips, and a clip that runs half a cycle ahead. Frames count at 30 a second.
    const struct {
        float first, last;
        Pack::ClipWork::eTimerOffset offset;
        float length, x;
    } parts[] = {
        {15, 45, Pack::ClipWork::eTimerOffset::None, 1.0f, 0.5f + 0.5f},
        {45, 15, Pack::ClipWork::eTimerOffset::None, 2.0f, 1.5f + 0.5f},
        {-1, -1, Pack::ClipWork::eTimerOffset::Half, 2.0f, 1.0f + 0.5f},
        {-1, -1, Pack::ClipWork::eTimerOffset::None, 2.0f, 0.5f},
    };
    for (const auto& part : parts) {
        Pack::ClipSetting clip(Slide(2, 0, 2));
        clip.m_FrameOrder_ST = part.first;
        clip.m_FrameOrder_ED = part.last;
        clip.m_eTimerOffset = part.offset;
        Pack* pack = player_->_CreateAnimClipPack({&clip, 1}, ePlay::TermEnd, eSync::Blend);
        Play(pack);
        EXPECT_FLOAT_EQ(XAfterFrame(), part.x);
        player_->_ReqSetStartOffsetTime(eLayer::MainAnim, 100.0f);
        XAfterFrame();
        EXPECT_FLOAT_EQ(pack->m_NowAnimTimer(), part.length);
    }
}

TEST_F(ClipPackTest, ALayerHoldsSixteenClips) {
    const std::vector<Pack::ClipSetting> clips(17, Slide(1, 0, 4));
    Pack* many = player_->_CreateAnimClipPack(clips, ePlay::Loop, eSync::Blend);
    many->_SetBlendValue(std::vector<float>(17, 1.0f));
    Play(many);
    EXPECT_EQ(XAfterFrame(), 2.0f);

    // The old pack gives its ports back after the new one has looked for some.
    Pack* late = Make(Slide(1, 8, 8), ePlay::Loop);
    Play(late);
    EXPECT_EQ(XAfterFrame(), 2.0f);
    Play(late);
    EXPECT_EQ(XAfterFrame(), 8.0f);
}

TEST_F(ClipPackTest, HandlerOfTheBodyMayChangeTheFace) {
    struct Face : engine::Tracked {
        scr_ModelMotionController* player;
        Pack* smile;
        void OnBody(SceneObject*, eLayer, Pack::eUpdateRES, ClipPackPlayer::eTermINFO, bool) {
            player->_ChangeSetAnimClipPack(eLayer::FaceAnim, smile, 0.0f, nullptr, 0.0f, nullptr, 1.0f);
        }
    } face;
    face.player = player_;
    face.smile = Make(Slide(8, 0, 8, engine::Animated::PositionY), ePlay::Loop);
    player_->_ChangeSetAnimClipPack(eLayer::MainAnim, Make(Slide(8, 0, 8), ePlay::Loop), 0.0f, nullptr, 0.0f,
                                    Bind(&face, &Face::OnBody), 1.0f);
    XAfterFrame();
    EXPECT_EQ(face.smile->m_NowAnimTimer(), 0.5f);  // once by the change, once more by the same step
    EXPECT_EQ(object_->transform().LocalPosition(), engine::Vector3(0.5f, 0.5f, 0));
}

TEST_F(ClipPackTest, LaterRowsOfATableReplaceEarlierOnes) {
    enum class eAcp { Idle, Walk };
    const std::vector<AnimClipPackSetInfo> table = {
        {eAcp::Walk, {Slide(1, 0, 1)}},
        {eAcp::Idle, {Slide(1, 0, 1), Slide(1, 0, 1)}, ePlay::Loop, eSync::Max},
        {1, {Slide(1, 0, 1)}, ePlay::Loop},
    };
    ClipPackSlots body;
    ClipPackSlots face;
    CreateClipPacks(*player_, table, body, face);
    EXPECT_EQ(body[0]->m_SyncTimeMode, eSync::Max);
    EXPECT_EQ(body[0]->_GetBlendValue().size(), 2u);
    EXPECT_EQ(body[1]->m_AnimPlayMode, ePlay::Loop);
    EXPECT_FALSE(body[2]);
    EXPECT_FALSE(face[0]);
}

class ObjectAnimationTest : public ClipPackTest {
protected:
    static constexpr auto kOpen = kvatRsrc::RsrcAnim::eID::ani0101homdogbrk;
    static constexpr auto kIdle = kvatRsrc::RsrcAnim::eID::ani0101homdogdef;

    ObjectAnimationTest() {
        const auto files = std::make_shared<engine::MemoryAssets>();
        for (const auto& [id, clip] : {std::pair(kOpen, Slide(1, 0, 4)), std::pair(kIdle, Slide(0.5f, 0, 8))}) {
            files->Add(std::string(GetGuid(id)), engine::AssetKind::AnimationClip, [clip] { return clip; });
        }
        engine::assets::SetSource(files);
        kvatMiddle::ResourceManager::Initialize();
        engine::Start(kvatMiddle::ResourceManager::ReqLoadResource(kOpen));
        engine::Start(kvatMiddle::ResourceManager::ReqLoadResource(kIdle));
        Step();
        door_->SetOnAnimEvent(Bind(&reports_, &Reports::OnEvent));
    }
    void Play(kvatRsrc::RsrcAnim::eID id, ePlay mode, bool at_end = false) {
        door_->_ChangeSetAnimtion(id, Bind(&reports_, &Reports::OnObject), mode, at_end);
    }
    float X() const { return door_->object().transform().LocalPosition().x; }

    ObjectAnimationController* door_ = SceneObject::Create("door")->Add<ObjectAnimationController>();
};

TEST_F(ObjectAnimationTest, RunsByItselfFromTheNextFrame) {
    Play(kIdle, ePlay::Loop);
    Play(kOpen, ePlay::TermEnd);  // the first one never shows
    EXPECT_THAT(reports_.Take(), IsEmpty());
    Step();
    EXPECT_EQ(X(), 1.0f);
    Step(4);
    EXPECT_EQ(X(), 4.0f);
    EXPECT_THAT(reports_.Take(), ElementsAre("EXEC", "EXEC", "EXEC", "END main", "END main"));
    EXPECT_THAT(reports_.events, ElementsAre("middle", "end"));

    door_->m_AcpExecEventHandler = nullptr;
    reports_.events.clear();
    auto* copy = Instantiate(&door_->object(), nullptr)->Get<ObjectAnimationController>();
    copy->_ChangeSetAnimtion(kOpen, nullptr, ePlay::TermEnd, false);
    Step(5);
    EXPECT_THAT(reports_.Take(), IsEmpty());
    EXPECT_THAT(reports_.events, IsEmpty());  // nobody listens to a copy yet
}

TEST_F(ObjectAnimationTest, TheOtherAlienStandsInsteadOfWalking) {
    ClipPackSlots body;
    ClipPackSlots face;
    CreateClipPacks(*player_, scr_CharaHmnAlianControl::Animations(), body, face);
    EXPECT_EQ(body[1]->_GetBlendValue().size(), 1u);
    EXPECT_FALSE(face[0]);
}

TEST_F(ObjectAnimationTest, StartsAtTheEndWithoutEvents) {
    Play(kOpen, ePlay::TermEnd, true);
    EXPECT_THAT(reports_.Take(), IsEmpty());
    Step(2);
    EXPECT_EQ(X(), 4.0f);
    EXPECT_THAT(reports_.Take(), ElementsAre("END main", "END main"));
    EXPECT_THAT(reports_.events, IsEmpty());

    Play(kOpen, ePlay::Loop, true);
    Step();
    EXPECT_EQ(X(), 1.0f);
    EXPECT_THAT(reports_.Take(), ElementsAre("LOOP main"));
}

TEST_F(ObjectAnimationTest, ReplacedAnimationsLeaveNothingBehind) {
    Play(kOpen, ePlay::TermEnd);
    const engine::Ref<Pack> first = door_->m_NowMainAnimClipPack();
    EXPECT_EQ(first->m_NowMainAnimId(), kOpen);
    Pack* idle = door_->_CreateAnimClipPack(kIdle, ePlay::Loop);
    door_->_ChangeSetAnimClipPack(idle, 0.5f, nullptr, 0.0f, nullptr);
    Step();
    EXPECT_TRUE(first);  // fades out
    Step();
    EXPECT_FALSE(first);

    // An animation that isn't loaded shows nothing and ends nothing.
    Play(kvatRsrc::RsrcAnim::eID::ani30sysbusy, ePlay::TermEnd);
    Step(3);
    EXPECT_THAT(reports_.Take(), ElementsAre("EXEC", "EXEC", "EXEC"));
    EXPECT_THAT(engine::TakeReportedErrors(), ElementsAre(testing::HasSubstr("ani30sysbusy")));
    EXPECT_TRUE(engine::Ref<Pack>(idle));
}

TEST_F(ObjectAnimationTest, SmileHandsOverToIdleWithAFade) {
    Pack* smile = door_->_CreateAnimClipPack(kIdle, ePlay::Loop);
    Pack* idle = door_->_CreateAnimClipPack(kOpen, ePlay::Loop);
    door_->_ChangeSetAnimClipPack(smile, 0.0f, idle, 1.0f, Bind(&reports_, &Reports::OnObject));
    Step(2);
    EXPECT_THAT(reports_.Take(), ElementsAre("EXEC", "LOOP intro"));
    EXPECT_EQ(door_->m_NowMainAnimClipPack(), idle);
    EXPECT_EQ(X(), 0.25f * 1 + 0.75f * 4);  // idle at a quarter, the smile going on below
}

TEST_F(ObjectAnimationTest, AHandlerMayEndItsObject) {
    struct Ender : engine::Tracked {
        void End(SceneObject* object, ObjectAnimationController::eLayerLIST, Pack::eUpdateRES,
                 ClipPackPlayer::eTermINFO) {
            DestroyNow(object);
        }
    } ender;
    const engine::Ref<ObjectAnimationController> door = door_;
    door_->_ChangeSetAnimtion(kOpen, Bind(&ender, &Ender::End), ePlay::TermEnd, false);
    Step();
    EXPECT_FALSE(door);
}

}  // namespace
