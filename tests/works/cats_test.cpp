/*
 * Plays the puzzles of the cats' area as scripts: lines for Play act for the girl and check what
 * the stage then shows, and record() tells what the scripts can't see. Each test enters its area
 * afresh. Several play the same script twice, so that something left over from the first round
 * spoils the second.
 */
#include "catalogue/rsrc_template.h"
#include "catalogue/rsrc_wav.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "tests/works/workshop.h"

namespace workshop {
namespace {

using Cats = WorkshopTest;

TEST_F(Cats, TheYellowCatPowersThePanelAndKeepsTheGirlInTheArea) {
    Enter(Area::Cats);
    // The first touch comes before the bells are granted, to show that it sets no flag by itself.
    Play("look works/cats\ntouch prf_03_03_act_dou_dai_1\ncheck no flag\ngrant Yel_BELL Red_BELL");
    for (int round = 1; round <= 2; ++round) {
        // While act_dou_can_1 is there, walking to the warp must leave her in dou. The second
        // touch sends it away, and the warp after the loop then has to work.
        Play(R"(use Yel_BELL on prf_03_03_act_dou_dai_1
                check flag
                check act_dou_can_1
                look works/panel
                use Red_BELL on act_dou_block
                check act_dou_block
                walk ApWarp_dou_A
                check area = dou
                touch prf_03_03_act_dou_dai_1
                check no flag
                check no act_dou_can_1)");
        // Only switching on counts: each round also switches off, yet adds one.
        EXPECT_EQ(record().timesPowered, round);
    }
    Play("warp A");
}

TEST_F(Cats, ABatteryComesBeforeTheBellAndIsTakenBack) {
    Enter(Area::Cats);
    // With the bell selected as well, the next touch could bring either; it must be act_dou_can_2.
    // The second round works without touching dou_ball again, so the battery did come back to her.
    Play("grant Yel_BELL\nselect Yel_BELL\ntouch dou_ball");
    for (int round = 1; round <= 2; ++round) {
        Play(R"(touch prf_03_03_act_dou_dai_1
                check flag
                check act_dou_can_2
                check no act_dou_can_1
                look works/battery
                touch prf_03_03_act_dou_dai_1
                check no flag
                check no act_dou_can_2)");
        EXPECT_EQ(record().timesPowered, round);
    }
}

TEST_F(Cats, TheSonarShowsSpotsWhileTheGirlIsNear) {
    Enter(Area::Cats);
    Play("grant Blu_BELL");
    Play("cannot touch pil_pur");  // nothing shows it yet
    // pil_pur answers only while act_dou_can_3 is there, and once found it stays raised. Walking
    // off to dou_ball ends the search before the second spot is found.
    Play(R"(use Blu_BELL on prf_03_03_act_dou_dai_2
            look works/sonar
            check act_dou_can_3
            touch prf_03_03_act_dou_dai_2
            check no act_dou_can_3
            use Blu_BELL on prf_03_03_act_dou_dai_2
            touch pil_pur
            check prf_03_03_act_dou_pil_pur.position.y > 0.9
            walk dou_ball
            check no act_dou_can_3)");
    Play("cannot touch pil_wbl");  // the cat has left
    EXPECT_FALSE(record().isAllFound);
    // The second spot completes the search: the cat goes by itself, and from then on dai_2 can't
    // be touched, not even after coming back.
    Play("use Blu_BELL on prf_03_03_act_dou_dai_2\ntouch pil_wbl\ncheck no act_dou_can_3");
    EXPECT_TRUE(record().isAllFound);
    Play("cannot touch prf_03_03_act_dou_dai_2");
    Play("come-back\ncheck prf_03_03_act_dou_pil_pur.position.y > 0.9");
    Play("cannot touch prf_03_03_act_dou_dai_2");
}

TEST_F(Cats, AnEatenMoyaLightsTheMagicCircle) {
    Enter(Area::Cats);
    Play("grant Red_BELL Grn_BELL");
    Play("cannot touch prf_03_03_act_dou_dai_3");  // it has no power
    // The green bell must leave the block standing and the red one remove it. Only then is the red
    // bell used on dai_3, which gives the circle its power.
    Play(R"(use Grn_BELL on act_dou_block
            check act_dou_block
            use Red_BELL on act_dou_block
            check no act_dou_block
            use Red_BELL on prf_03_03_act_dou_dai_3
            look works/circle)");
    EXPECT_LT(DistanceTo("prf_03_03_act_dou_dai_3"), 1.0f);
    // No red bell is used in here, so the second round also shows that the power lasts and the
    // block stays away after she comes back.
    for (int round = 0; round < 2; ++round) {
        Play("use Grn_BELL on prf_03_03_act_dou_dai_3\nwait");
        EXPECT_GT(DistanceTo("prf_03_03_act_dou_dai_3"), 3.0f);
        Play("come-back\ncheck no act_dou_block");
    }
}

TEST_F(Cats, TheWaterBlueCatDivesWithHerAndComesUpAgain) {
    Enter(Area::Cats);
    Play("touch uki\ncheck area = dou\ngrant Wbl_BELL");
    for (int round = 0; round < 2; ++round) {
        // The effect and the cat must follow each other and never be seen together: each "expect
        // no" looks for the other one at the moment its partner appears.
        Play(R"(use Wbl_BELL on uki
                until prf0300effcatsmn
                run 10
                picture works/summon
                expect no prf0303actbbl
                until prf0303actbbl
                expect no prf0300effcatsmn
                until area = dou_udw
                look works/under_water
                check prf0303actbbl)");
        // She carries the cat under water only, so this is asked once down there and once after
        // rising.
        EXPECT_TRUE(IsCatOnHerBack());
        Play(R"(touch udw_ika_1
                until area = dou
                look works/risen
                check no prf0303actbbl)");
        EXPECT_FALSE(IsCatOnHerBack());
    }
}

TEST_F(Cats, ANewCompanionIsAnnouncedOnce) {
    Enter(Area::Cats);
    // The first touch waits for the sound and answers the popup; the same touch again must open
    // none.
    Play(R"(touch obj_frgB
            until sounds has snd1000mepupnakama
            answer CAT_GREEN
            touch obj_frgB
            check popup = none)");
}

TEST_F(Cats, AGiftBoxIsSavedOpenTogetherWithItsThreeMedals) {
    Enter(Area::UnderWater);
    // Both saved values are expected before GETMEDAL is answered, so saving only after the popup
    // would fail here.
    Play(R"(touch cm_tbox
            look works/medals
            expect saved.MedalData.MedalCnt = 3
            expect saved.FldStgDataWaterBlue._FldStgWblGimickAdsBox.m_isOpen.3 = true
            answer GETMEDAL
            come-back
            look works/gift_box)");
    Play("cannot touch cm_tbox");
}

}  // namespace
}  // namespace workshop
