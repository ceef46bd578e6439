/*
 * Pins down, number by number, how the strip moves and how the ring of items is ordered. The strip
 * deals in positions and holds no items: a move or a swipe is set, Step advances it, and a shift
 * tells when the next item has come. The ring is checked apart from it, by inserting, selecting
 * and deleting.
 */
#include "game/items/bar/item_strip.h"
#include "enums/Item.ItemCatalog.eItemID.h"

#include <gmock/gmock.h>

#include <cmath>
#include <string>

#include "game/items/bar/item_select_control.h"

namespace Item {
namespace {

using testing::ElementsAre;
using enum ItemCatalog::eItemID;

// Where the strip is after each step, in hundredths of a slot; with "!" it clicks, with "<" or ">" the next item has
// come.
std::string Steps(ItemStrip& strip, int count) {
    std::string text;
    for (int i = 0; i < count; ++i) {
        // No finger moves the strip in this step, so what is written down is its own motion.
        strip.SetMoveNeutral();
        const ItemStrip::Passed passed = strip.Step();
        text += (i > 0 ? " " : "") + std::to_string(std::lround(strip.MovePos() * 100.0f));
        // The shift is looked at first, so a click in the same step isn't shown.
        text += passed.shift == ItemStrip::eIconShift::LEFT    ? "<"
                : passed.shift == ItemStrip::eIconShift::RITGH ? ">"
                : passed.clicks                                ? "!"
                                                               : "";
    }
    return text;
}

TEST(ItemStripTest, TravelsToATappedItemAndPausesOnTheWay) {
    ItemStrip strip;
    // The speed is a quarter of the whole way per step: 75 hundredths for three slots, 25 for the
    // single slot below. At -150 the next item has come, the half slot too much is dropped, and
    // two steps at 0 make the pause. Three rounds of four steps bring three items.
    strip.SetMove(3.0f, ItemStrip::eMoveDir::LEFT);
    EXPECT_EQ(Steps(strip, 12), "-75 -150< 0 0 -75 -150< 0 0 -75 -150< 0 0");
    EXPECT_EQ(strip.IconMove(), ItemStrip::eIconMove::NONE);
    strip.SetMove(1.0f, ItemStrip::eMoveDir::LEFT);
    EXPECT_EQ(Steps(strip, 5), "-25 -50 -75 -100< 0");
}

TEST(ItemStripTest, LetGoItGoesBackOrGlidesOn) {
    struct Case {
        const char* what;
        float swipe;  // the finger's last two steps, to the left is plus
        float last;
        const char* steps;
    };
    // The swipes add up, so a fling starts from 60 on either side. To the right it goes on by the
    // full 30, to 90; to the left by about 23, to -83. Let go slowly at -30, the strip creeps on
    // by 12.5 a step: -42.5, -55, -67.5, written rounded.
    for (const Case& c : {
             Case{"near rest and slow: back, with a click", 0.1f, 0.0f, "0! 0"},
             Case{"far and slow: on to the next slot", 0.3f, 0.0f, "-30 -43 -55 -68 -80 -93 -105< 0"},
             Case{"a fling to the right keeps its speed", -0.3f, -0.3f, "90 119> 0 0 25"},
             Case{"a fling to the left is slower", 0.3f, 0.3f, "-83 -105< 0 0 -19"},
         }) {
        SCOPED_TRACE(c.what);
        ItemStrip strip;
        strip.SetSwipe(c.swipe);
        strip.Step();
        strip.SetSwipe(c.last);
        strip.Step();
        // Positions are parted by spaces, so one more than the spaces is the number of steps to
        // run: two for the first case.
        EXPECT_EQ(Steps(strip, 1 + static_cast<int>(std::ranges::count(std::string(c.steps), ' '))), c.steps);
    }
}

TEST(ItemStripTest, AGlideComesToAnEnd) {
    ItemStrip strip;
    strip.SetSwipe(-5.0f);
    strip.Step();
    int steps = 0;
    // The limit of 1000 keeps a glide without an end from hanging the run; the check for 70 then
    // fails.
    for (; strip.IconMove() != ItemStrip::eIconMove::NONE && steps < 1000; ++steps) {
        strip.SetMoveNeutral();
        strip.Step();
    }
    EXPECT_LT(steps, 70);
    // No fraction is left, so the strip has stopped on a slot and not between two.
    EXPECT_EQ(std::fmod(strip.MovePos(), 1.0f), 0.0f);
}

TEST(ItemSelectControlTest, TheRingKeepsTheSelectedItemFirst) {
    ItemSelectControl ring(5);
    for (const auto item : {Red_APPLE, Red_BUN, Red_CHEESE}) {
        ring.InsItem(item);
    }
    // A new item goes in right behind the selected place and pushes the earlier ones on.
    EXPECT_THAT(ring.GetItemList(), ElementsAre(NONE, Red_CHEESE, Red_BUN, Red_APPLE, NONE));

    ring.SelItem(Red_BUN);
    ring.InsItem(Red_CHEESE);  // is there, but the ring turns
    // Turning alone would read bun, apple, NONE, NONE, cheese; the empty places have to end up
    // behind the items.
    EXPECT_THAT(ring.GetItemList(), ElementsAre(Red_BUN, Red_APPLE, Red_CHEESE, NONE, NONE));
    ring.InsItem(Red_TOMATO);
    ring.InsItem(Red_LETTUCE);
    ring.InsItem(Red_BTN_PAD);
    // Six items in a ring made for five: it grows and drops none.
    EXPECT_THAT(ring.GetItemList(), ElementsAre(Red_BUN, Red_BTN_PAD, Red_LETTUCE, Red_TOMATO, Red_APPLE, Red_CHEESE));

    // Indexes wrap around the six places: -1 is place 5, the cheese, and 8 is place 2, the
    // lettuce.
    ring.SelItemIndex(-1);
    EXPECT_EQ(ring.SelectedItemID(), Red_CHEESE);
    ring.SelItemIndex(8);
    EXPECT_EQ(ring.SelectedItemID(), Red_LETTUCE);
    ring.DelSelectedItem();
    // The hole stays in the ring and stays selected, so there are still six places.
    EXPECT_THAT(ring.GetItemList(), ElementsAre(NONE, Red_TOMATO, Red_APPLE, Red_CHEESE, Red_BUN, Red_BTN_PAD));
    ring.SelItemIndex(2);
    ring.SelItem(Tut_BROOM);  // isn't there
    // Asking for a missing item is not without effect: the selection goes from 2 to 1.
    EXPECT_EQ(ring.SelectedItemIndex(), 1);
}

}  // namespace
}  // namespace Item
