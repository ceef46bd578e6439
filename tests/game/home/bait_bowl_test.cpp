/*
 * Checks the recipe table: which visitor a set of fish calls, and which animations that visitor
 * has at each level. The recipe row is the link between them, found by fish or by visitor and then
 * asked for animations.
 */
#include "game/home/bait_bowl/bait_bowl_data.h"

#include <set>

#include "tests/support/run_test.h"

namespace Popup {
namespace {

using BaitBowlData::eCHARA;
using BaitBowlData::eFISH;
using enum eANIM;

class BaitBowlTest : public engine::RunTest {};

TEST_F(BaitBowlTest, EverySetOfColoursCallsAVisitorOfItsOwn) {
    std::set<eCHARA> visitors;
    // Each number is a set of colours with one bit for each: 5 is colours 0 and 2. Four colours
    // make 15 sets without the empty one, as many as there are visitors.
    for (int set = 1; set < 1 << static_cast<int>(eFISH::MAX); ++set) {
        std::vector<eFISH> fish;
        for (int colour = 0; colour < static_cast<int>(eFISH::MAX); ++colour) {
            if ((set & (1 << colour)) != 0) {
                // Put in front, so the colours come in falling order and the search can't rely on
                // a rising one.
                fish.insert(fish.begin(), static_cast<eFISH>(colour));
            }
        }
        const RecipeData* recipe = BaitBowlData::FindRecipe(fish);
        ASSERT_NE(recipe, nullptr) << set;
        visitors.insert(recipe->m_eChara);
        EXPECT_EQ(BaitBowlData::GetRecipeData(recipe->m_eChara), recipe);
    }
    EXPECT_EQ(visitors.size(), 15u);
    EXPECT_EQ(BaitBowlData::FindRecipe({eFISH::BLUE, eFISH::YELLOW})->m_eChara, eCHARA::CAT_GREEN);
    EXPECT_EQ(BaitBowlData::FindRecipe({}), nullptr);
    EXPECT_EQ(BaitBowlData::GetRecipeData(eCHARA::NONE), nullptr);
}

// However a cat rests at a level, there is something that it can do from there.
TEST_F(BaitBowlTest, VisitorsAlwaysHaveSomethingToDo) {
    const RecipeData* cat = BaitBowlData::GetRecipeData(eCHARA::CAT_RED);
    const RecipeData* alian = BaitBowlData::GetRecipeData(eCHARA::ALIAN);
    for (int level = 0; level < 4; ++level) {
        const auto idle = static_cast<eANIM>(level);
        const auto act = static_cast<eANIM>(level + 4);
        // Repeated because the choice may differ from call to call. An answer may be of a lower
        // level than asked for but not of a higher one, and the cat's action also depends on the
        // pose it rests in.
        for (int times = 0; times < 30; ++times) {
            const ActionAnimData* rest = cat->GetIdleAnimData(idle);
            ASSERT_NE(rest, nullptr);
            EXPECT_LE(rest->m_eLevelAnim, idle);
            const ActionAnimData* action = cat->GetCatActionAnimData(act, rest->m_eCatAnim);
            ASSERT_NE(action, nullptr);
            EXPECT_LE(action->m_eLevelAnim, act);
            EXPECT_GE(alian->GetActionAnimData(act)->m_eLevelAnim, ACT0);
        }
    }
    EXPECT_EQ(cat->GetIdleAnimData(ACT3)->m_eLevelAnim, IDLE0);
}

}  // namespace
}  // namespace Popup
