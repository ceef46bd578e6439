#include "game/worlds/yng/egypt/sphinx_panels.h"

#include "catalogue/rsrc_anim.h"
#include "catalogue/rsrc_sprite.h"
#include "game/zoom/puzzle.h"

namespace FldStg::Yng::Egypt {

namespace {

enum MarkID { Balance, Bastet, Thoth, Staff, Jar };
constexpr SpriteID kMarks[] = {spr0328quesphpnlbal, spr0328quesphpnlbas, spr0328quesphpnltho, spr0328quesphpnlstk,
                               spr0328quesphpnlpot};

// From the top: one, two, one, two.
constexpr Zoom::PrefabID kPanels[] = {prf0328quesphpnl1, prf0328quesphpnl2L, prf0328quesphpnl2R,
                                      prf0328quesphpnl3, prf0328quesphpnl4L, prf0328quesphpnl4R};

// A panel's parts are these plus its number.
enum Part { Base, Stone = 10, Mark = 20 };

// The answer. Clue: sphinx.svg. Hint: spr0328hntimgCans02, ST8_PIECE_C_1_11_ANSWER.
constexpr Wheel kWheels[] = {
    // part, starts as, must show
    {Mark + 0, Bastet, Thoth},     //
    {Mark + 1, Thoth, Jar},        //
    {Mark + 2, Jar, Bastet},       //
    {Mark + 3, Thoth, Staff},      //
    {Mark + 4, Balance, Balance},  //
    {Mark + 5, Staff, Thoth},
};

}  // namespace

ZoomSphinx::ZoomSphinx() : CloseUp({}, {ani0328quesphpnltrnact0, ani0328quesphpnltrnact1, snd0328sesphpnlrot}) {
    AddSlot(Slot(Base, prf0328quesphbase));
    for (int panel = 0; panel < std::ssize(kPanels); ++panel) {
        AddSlot(Slot(Stone + panel, kPanels[panel]).Animated().Touched());
        AddSlot(Slot(Mark + panel, "prf_03_28_que_sph_pnl_img").Under(Stone + panel).Dial(kMarks));
    }
}

void ZoomSphinx::ContentInit() {
    ShowStart(kWheels);
}

void ZoomSphinx::ContentRunning() {
    for (int panel = 0; panel < std::ssize(kPanels); ++panel) {
        if (The(Stone + panel).IsTapped()) {
            Play(TurnOver(panel));
        }
    }
}

Task<> ZoomSphinx::TurnOver(int panel) {
    Sound(snd0328sesphpnlrot);
    co_await The(Stone + panel).Animate(ani0328quesphpnltrnact0);
    The(Mark + panel).Turn();
    co_await The(Stone + panel).Animate(ani0328quesphpnltrnact1);
}

eValidateResult ZoomSphinx::Validate() {
    return ShowsAnswer(kWheels) ? eValidateResult::Success : eValidateResult::Failure;
}

}  // namespace FldStg::Yng::Egypt
