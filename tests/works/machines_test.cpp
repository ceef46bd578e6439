/*
 * Plays the machines' area: levers, buttons, doorways, the gate and the door at the end of the
 * stage. Scripts for Play do the girl's part, while record() is read for what was noted and also
 * written to, to set up a state without playing up to it. Many scripts come back to the area
 * midway, to show that what was done lasts.
 */
#include "catalogue/rsrc_template.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "tests/works/workshop.h"

namespace workshop {
namespace {

using Machines = WorkshopTest;

TEST_F(Machines, ALeverFreesAnItemThatOpensACrateAndAllStaysSo) {
    Enter(Area::Machines);
    Play("look works/machines");
    Play("cannot touch act_ire_kai_6");  // the shell has no icon yet
    // The crate is touched first without the shell and must stay shut. The lever then clears
    // col_ire_kai_8, after which the shell can be taken; using it on the crate uses it up.
    Play(R"(touch act_ire_kai_9
            check act_ire_kai_9
            touch prf_03_03_act_ire_swh_3
            check no col_ire_kai_8
            touch act_ire_kai_6
            check items = Wbl_SHELL_A
            use Wbl_SHELL_A on act_ire_kai_9
            check items = none)");
    EXPECT_TRUE(record().isLeverPulled && record().isShellTaken && record().isCrateOpen);
    // Nothing may return: neither shell nor crate, and the leaf must still be down.
    Play(R"(come-back
            check no act_ire_kai_6
            check no act_ire_kai_9
            check no col_ire_kai_8
            check prf_03_03_act_ire_kai_8/leaf.position.y < -1)");
    Play("cannot touch prf_03_03_act_ire_swh_3");
}

TEST_F(Machines, ABellIsNotedAfterItsPopupAndNeedsNone) {
    Enter(Area::Machines);
    Play("touch bell_wbl\ncheck popup = CAT_RED");
    // Has to be asked while the popup is open, since the bell may be noted only once it is
    // answered.
    EXPECT_FALSE(record().isRedBellTaken);
    // act_ire_kai_7 gives its bell with control still at field, so there is no popup to answer.
    Play(R"(answer CAT_RED
            touch act_ire_kai_7
            check control = field
            check items has Red_BELL
            check items has Yel_BELL)");
    EXPECT_TRUE(record().isRedBellTaken && record().isYellowBellTaken);
}

TEST_F(Machines, OneButtonStaysDownAndTheOtherComesUpAgain) {
    Enter(Area::Machines);
    // The load must stay up and the cap down after she comes back, which is why this button can't
    // be pressed again.
    Play(R"(touch prf_03_03_act_ire_swh_1
            check load.position.y > 0.9
            come-back
            check load.position.y > 0.9
            check prf_03_03_act_ire_swh_1/cap.position.y < -0.05)");
    Play("cannot touch prf_03_03_act_ire_swh_1");
    for (int round = 0; round < 2; ++round) {
        Play(R"(touch prf_03_03_act_ire_swh_2
                until prf_03_03_act_ire_swh_2/cap.position.y < -0.05)");
        // While the cap is down it carries her, so she sinks with it; once it is up again, the
        // ground must carry her.
        EXPECT_EQ(WhatCarriesGirl(), "cap");
        // Time passes between these lines: the load goes above 1.9 and has sunk below 0.1 by the
        // next check.
        Play(R"(until load.position.y > 1.9
                check load.position.y < 0.1
                check prf_03_03_act_ire_swh_2/cap.position.y > -0.01)");
        EXPECT_EQ(WhatCarriesGirl(), "root_03_03_bg_ire");
        EXPECT_GT(DistanceTo("prf_03_03_act_ire_swh_2"), 0.8f) << "she has stepped back";
        Play("touch prf_03_03_act_ire_swh_5\nwait");
    }
}

TEST_F(Machines, DoorwaysLeadToAnIslandAndBack) {
    Enter(Area::Machines);
    for (int round = 0; round < 2; ++round) {
        // Entering OUT_1 of one doorway must bring her to OUT_2 of the other. The second round
        // shows that arriving doesn't block the way back.
        Play("walk prf_03_03_act_ire_kai_10/OUT_1\nwait");
        EXPECT_LT(DistanceTo("prf_03_03_act_ire_kai_11/OUT_2"), 0.2f);
        Play("walk prf_03_03_act_ire_kai_11/OUT_1\nwait");
        EXPECT_LT(DistanceTo("prf_03_03_act_ire_kai_10/OUT_2"), 0.2f);
    }
}

TEST_F(Machines, TheGateOpensOnlyWithThreeLamps) {
    Enter(Area::Machines);
    // Without the lamps the key changes nothing, and the view has to be closed by hand.
    Play(R"(touch prf_03_03_act_ire_swh_4
            push prf0390qued11key
            look works/gate_shut
            check prf0390qued11lmpC
            check no prf0390qued11lmpR
            close
            check zoom = none)");
    EXPECT_FALSE(record().isGateOpen);
    // Set directly instead of lighting the lamps in play; coming back lets the area start from it.
    record().areLampsLit = true;
    // This time nothing closes the view: it must end by itself once the gate opens.
    Play(R"(come-back
            touch prf_03_03_act_ire_swh_4
            look works/gate_lit
            push prf0390qued11key
            until zoom = none
            wait)");
    EXPECT_TRUE(record().isGateOpen);
}

TEST_F(Machines, APictureLeadsIntoTheWorldAndAFrameBackToItsEnd) {
    Enter(Area::Machines);
    // Goes out through the picture into dou and back through the frame there; StageClear must
    // appear on arrival in ire.
    Play(R"(touch act_ire_ika_2
            until area = dou
            touch prf_03_03_act_dou_pil_red
            until area = ire
            until page has StageClear)");
}

TEST_F(Machines, FourPiecesOpenTheDoorThatEndsTheStage) {
    Enter(Area::Machines);
    // While the exit is held, touching the door must start nothing, so she still has control after
    // a few steps.
    record().isExitHeld = true;
    Play("touch act_ire_kai_5\nrun 5\nexpect control = field");
    record().isExitHeld = false;
    // The first piece is placed alone, and she comes back, to show that it stays in the door. The
    // other three then complete it, and the view closes by itself after the last.
    Play(R"(touch ika_1
            check items = Wbl_PIECE_A
            touch act_ire_kai_5
            use Wbl_PIECE_A on prf0303quedorpceC
            close
            come-back
            check no act_ire_ika_1
            check prf_03_03_act_ire_kai_1
            check no prf_03_03_act_ire_kai_2
            grant Wbl_PIECE_B Wbl_PIECE_C Wbl_PIECE_D
            touch act_ire_kai_5
            use Wbl_PIECE_B on prf0303quedorpceC
            use Wbl_PIECE_C on prf0303quedorpceC
            use Wbl_PIECE_D on prf0303quedorpceC
            until zoom = none
            check progress._Door._GimickDoorStatus = 2
            come-back
            look works/door_open)");
    // The hold must work on the open door too. Once it is lifted, the same touch ends the stage.
    record().isExitHeld = true;
    Play("touch act_ire_kai_5\nrun 5\nexpect control = field");
    record().isExitHeld = false;
    Play("touch act_ire_kai_5\nuntil stage = none");
}

}  // namespace
}  // namespace workshop
