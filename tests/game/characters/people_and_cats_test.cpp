/*
 * Plays whole actions of a girl and a cat frame by frame and checks what they leave behind:
 * parents, positions, flags and clip ids. The fixture hands the girl a table of short clips, some
 * with an event at half their length. A test then asks for an action or sends her to a point, lets
 * frames pass with Frames and looks again. The numbers of frames matter: with too few, the clip or
 * the way isn't finished when the check comes.
 */
#include "game/characters/scr_chara_cat_base_control.h"
#include "game/characters/scr_chara_human_control.h"
#include "game/field/fld_stg_ctrl_work.h"
#include "tests/game/characters/character_test.h"

namespace {

using engine::AnimationClipPtr;
using engine::Make;
using engine::SceneObject;
using engine::Vector3;
using testing::ElementsAre;
using eBase = scr_CharaBaseControl::eAcpCharaBaseID;
using eCode = eCharaActionEventCODE;

struct Human final : scr_CharaHumanControl {
    using scr_CharaBaseControl::m_MoveSpeedNow;
};
struct Cat final : scr_CharaCatBaseControl {};

// The one event lies at half the length, at 0.25 in a clip of 0.5, so there is a stretch before it
// and one after it. With an empty name the clip has no event at all.
AnimationClipPtr Clip(float length, const std::string& event = "") {
    auto clip = std::make_shared<engine::AnimationClip>();
    clip->length = length;
    if (!event.empty()) {
        clip->events = {{length / 2, "BrenikEvent", event}};
    }
    return clip;
}

AnimClipPackSetInfo Row(engine::EnumKey id, const AnimationClipPtr& clip, bool loops) {
    using eMode = AnimClipPackSetInfo::eAnimPlayMODE;
    return {id, AnimClipPackSetInfo::ClipList{clip}, loops ? eMode::Loop : eMode::TermEnd};
}

struct Codes : engine::Tracked {
    std::vector<eCode> heard;
    void OnAction(scr_CharaBaseControl*, eCode code) { heard.push_back(code); }
};

class PeopleTest : public CharacterTest {
protected:
    // girl is declared below, but member initializers run before this body, so she already exists
    // here.
    PeopleTest() {
        map->m_ControlTargetCharaCtrl = girl;
        girl->m_AcpId_PickUp_Def = eAcpHumanBlackID::PickUp_Def;
        girl->m_AcpId_PickUp_Idle = eAcpHumanBlackID::PickUp_Idle;
        girl->m_AcpId_PickUp_Walk = eAcpHumanBlackID::PickUp_Walk;
        girl->m_AcpId_Put_Def = eAcpHumanBlackID::Put_Def;
        const AnimationClipPtr still = Clip(1.0f);
        const AnimClipPackSetInfo table[] = {
            Row(eBase::Idle, still, true),
            Row(eBase::WalkRun, still, true),
            Row(eAcpHumanBlackID::PickUp_Def, Clip(0.5f, "PickUpPoint"), false),
            Row(eAcpHumanBlackID::PickUp_Idle, still, true),
            Row(eAcpHumanBlackID::PickUp_Walk, still, true),
            Row(eAcpHumanBlackID::Put_Def, Clip(0.5f, "PutPoint"), false),
            Row(eAcpHumanBlackID::ReachOutIN, Clip(0.2f), false),
            Row(eAcpHumanBlackID::ReachOutLP, still, true),
        };
        girl->_SetAnimClipPackSetList(table);
    }
    Human* girl = AddCharacter<Human>({0, 0, 0}, eMode::UserFreeRun);
};

TEST_F(PeopleTest, ABoxIsPickedUpCarriedAndPutOnAPlace) {
    SceneObject* box = SceneObject::Create("box");
    box->transform().SetPosition({0, 0, 0.6f});
    SceneObject* body = SceneObject::Create("body", box, engine::Keep::Local);
    body->Add<engine::BoxCollider>()->SetSize({0.3f, 0.3f, 0.3f});
    body->Add<FieldObjectColliderPhysics>();
    SceneObject* shelf = SceneObject::Create("shelf");
    const auto work = Make<FldStgCtrlWork>(area.get());
    const auto thing = Make<FldStgActionObjectBring>(work.get(), box);
    const auto place = Make<FldStgActionObjectPlace>(work.get(), shelf);
    place->m_OffsetPostion = {0, 0.5f, 0};

    ASSERT_TRUE(girl->_ReqPickUpBringObject(thing.get(), false));
    EXPECT_FALSE(girl->_ReqPickUpBringObject(thing.get(), false));
    // Four frames end before the event in the middle of the clip, so the box has no parent yet; 30
    // more take in the whole clip.
    Frames(4);
    EXPECT_EQ(box->Parent(), nullptr);
    Frames(30);
    EXPECT_EQ(box->Parent(), &girl->object());
    EXPECT_FALSE(body->IsActiveSelf());
    // The action is over, but the state of carrying stays until the box is put down.
    EXPECT_FALSE(girl->m_IsActionNow());
    EXPECT_TRUE(girl->m_IsNowPickUp());

    Send(girl, {3, 0, 0});
    Frames(15);
    EXPECT_GT(girl->GetPosition().x, 0.5f);
    EXPECT_NEAR(box->transform().Position().x, girl->GetPosition().x, 0.01f);
    EXPECT_EQ(girl->m_NowSetAnimClipPackId, static_cast<int>(eAcpHumanBlackID::PickUp_Walk));
    Frames(60);
    ASSERT_TRUE(girl->_ReqHandOverPlaceObject(place.get(), false, eCatchLocationTYPE::C));
    Frames(30);
    EXPECT_EQ(box->Parent(), shelf);
    EXPECT_EQ(box->transform().LocalPosition(), place->m_OffsetPostion);
    EXPECT_TRUE(body->IsActiveSelf());
    EXPECT_FALSE(girl->m_IsNowPickUp());
    EXPECT_EQ(place->m_PassedActionObject, thing.get());

    // What she holds when the area is left goes back to where it lay.
    ASSERT_TRUE(girl->_ReqPickUpBringObject(thing.get(), false));
    Frames(30);
    // Works at once: no frame passes before the checks. The box was last taken from the shelf, so
    // that is its parent again.
    girl->_ReqCatchItemReturn();
    EXPECT_EQ(box->Parent(), shelf);
    EXPECT_FALSE(girl->m_IsNowPickUp());
}

TEST_F(PeopleTest, AnActionTellsItsStepsAndLosesWhatIsAskedForAtItsEnd) {
    Codes codes;
    // ReachOutIN runs once and ReachOutLP loops, yet the action ends by itself. The list must hold
    // the three codes once each and in this order.
    girl->_ActionCtrlReqChange(eHumanActionID::ReachOut, false, Bind(&codes, &Codes::OnAction));
    EXPECT_TRUE(girl->m_IsActionNow());
    Frames(60);
    EXPECT_THAT(codes.heard, ElementsAre(eCode::ReachOutLPStartPoint, eCode::ReachOutLPEndPoint, eCode::ActionEnd));
    EXPECT_FALSE(girl->m_IsActionNow());
}

TEST_F(PeopleTest, RunsToWhatIsFarAndWalksTheRest) {
    Send(girl, {6, 0, 0});
    float fastest = 0.0f;
    // Speed is sampled in each frame, as the top of 3.5 is reached on the way and not at its end.
    for (int i = 0; i < 120; ++i) {
        Frames(1);
        fastest = std::max(fastest, girl->m_MoveSpeedNow);
    }
    EXPECT_NEAR(fastest, 3.5f, 0.01f);
    EXPECT_NEAR(girl->GetPosition().x, 6.0f, 0.05f);
    // The way back is as long, 6 units, but with m_isWalk set she keeps to 1.5.
    girl->m_isWalk = true;
    Send(girl, {0, 0, 0});
    Frames(30);
    EXPECT_NEAR(girl->m_MoveSpeedNow, 1.5f, 0.01f);
}

TEST_F(PeopleTest, ACatLeftAloneDoesOneThingAfterAnother) {
    using eCat = scr_CharaCatBaseControl::eAcpCatBaseID;
    Cat* cat = AddCharacter<Cat>({-2, 0, 0}, eMode::ControlCharaFollow);
    std::vector<AnimClipPackSetInfo> table;
    for (int id = 0; id < static_cast<int>(eCat::END); ++id) {
        // No clip loops, so each comes to an end and the cat has to go on to something else.
        table.push_back(Row(static_cast<eCat>(id), Clip(0.5f), false));
    }
    cat->_SetAnimClipPackSetList(table);
    std::vector<int> idles;
    for (int i = 0; i < 3000; ++i) {
        Frames(1);
        // Only changes are noted: the ids 0, 0, 5, 5, 0 become 0, 5, 0. The count of 0 below is
        // therefore the number of returns and not of frames.
        if (idles.empty() || idles.back() != cat->m_NowSetAnimClipPackId) {
            idles.push_back(cat->m_NowSetAnimClipPackId);
        }
    }
    // It always comes back to standing, and does most of what it can.
    const std::set<int> different(idles.begin(), idles.end());
    EXPECT_GT(std::ranges::count(idles, 0), 10);
    EXPECT_GT(different.size(), 10u);

    // Called, it gets up and runs.
    girl->SetPostion({8, 0, 0}, true, true);
    Frames(20);
    EXPECT_EQ(cat->m_NowSetAnimClipPackId, static_cast<int>(eCat::WalkRun));
    EXPECT_TRUE(cat->IsRuninig());

    // The request names only the action, so the cat has to be set on the map as joined partner
    // beforehand.
    map->m_ControlTargetPartnerCtrl = cat;
    map->m_IsPartnerCat_Join = true;
    girl->_ActionCtrlReqChange(eHumanActionID::CatPiggyBack_ON);
    Frames(150);
    EXPECT_TRUE(cat->m_IsMoveChild);
    EXPECT_EQ(cat->object().Parent(), &girl->object());
    // Her action ends while the cat stays her child; getting down is asked of the cat and not of
    // her.
    EXPECT_FALSE(girl->m_IsActionNow());
    cat->_ActionCtrlReqChange(eCatActionID::PiggyBackDown);
    Frames(60);
    EXPECT_FALSE(cat->m_IsMoveChild);
    EXPECT_EQ(cat->object().Parent(), nullptr);
}

}  // namespace
