/*
 * Ties each door of the maze to the moons that open it. A moon's row names the saved field for its
 * key, the object to touch and the two keys that can be shown on it; a gate's row names the door,
 * the colour it wants, its moons and, for some, a flag for having closed. The gates only hold
 * spans over the moon arrays, which is sound because those are constants that last as long as the
 * program.
 */
#include "game/worlds/old/maze/maze_gates.h"

#include "catalogue/rsrc_hie_template.h"

namespace FldStg::Old::Maze {

namespace {

using namespace kvatRsrc::Names;
using enum eKeyKind;
using enum MazeRecord::eGateKind;

// The wanted colour belongs to the gate and not to the moon. A key of the wrong colour can lie in
// a moon too, so each row needs both key objects.
constexpr Moon kMoons2B[] = {
    {&MazeRecord::YGSwitch2_B, scn_03_30_old_ma2_prf_03_30_act_maz_moon_yel0_B,
     scn_03_30_old_ma2_prf_03_30_act_maz_moon_yel_key_B, scn_03_30_old_ma2_prf_03_30_act_maz_moon_gre_key_B},
};
// Both moons must hold a yellow key. With Old_KeyA in one and Old_KeyE in the other, kGate2C stays
// locked, since Old_KeyE is green.
constexpr Moon kMoons2C[] = {
    {&MazeRecord::YGSwitch2_C_0, scn_03_30_old_ma2_prf_03_30_act_maz_moon_yel0_C,
     scn_03_30_old_ma2_prf_03_30_act_maz_moon_yel0_key_C, scn_03_30_old_ma2_prf_03_30_act_maz_moon_gre0_key_C},
    {&MazeRecord::YGSwitch2_C_1, scn_03_30_old_ma2_prf_03_30_act_maz_moon_yel1_C,
     scn_03_30_old_ma2_prf_03_30_act_maz_moon_yel1_key_C, scn_03_30_old_ma2_prf_03_30_act_maz_moon_gre1_key_C},
};
constexpr Moon kMoons3B[] = {
    {&MazeRecord::YGSwitch3_B, scn_03_30_old_ma3_prf_03_30_act_maz_moon_yel0_B,
     scn_03_30_old_ma3_prf_03_30_act_maz_moon_yel_key_B, scn_03_30_old_ma3_prf_03_30_act_maz_moon_gre_key_B},
};
constexpr Moon kMoons3D[] = {
    {&MazeRecord::YGSwitch3_D, scn_03_30_old_ma3_prf_03_30_act_maz_moon_yel0_D,
     scn_03_30_old_ma3_prf_03_30_act_maz_moon_yel_key_D, scn_03_30_old_ma3_prf_03_30_act_maz_moon_gre_key_D},
};
constexpr Moon kMoons4D[] = {
    {&MazeRecord::YGSwitch4, scn_03_30_old_ma4_prf_03_30_act_maz_moon_gre1_D,
     scn_03_30_old_ma4_prf_03_30_act_maz_moon_yel_key, scn_03_30_old_ma4_prf_03_30_act_maz_moon_gre_key},
};
constexpr Moon kMoons5B[] = {
    {&MazeRecord::YGSwitch5_B_0, scn_03_30_old_ma5_prf_03_30_act_maz_moon_yel0_B,
     scn_03_30_old_ma5_prf_03_30_act_maz_moon_yel0_key_B, scn_03_30_old_ma5_prf_03_30_act_maz_moon_gre0_key_B},
    {&MazeRecord::YGSwitch5_B_1, scn_03_30_old_ma5_prf_03_30_act_maz_moon_yel1_B,
     scn_03_30_old_ma5_prf_03_30_act_maz_moon_yel1_key_B, scn_03_30_old_ma5_prf_03_30_act_maz_moon_gre1_key_B},
};
// The order of the rows doesn't matter for the lock, but MoonGate pairs its touch objects with
// them by index.
constexpr Moon kMoons5E[] = {
    {&MazeRecord::YGSwitch5_E_0, scn_03_30_old_ma5_prf_03_30_act_maz_moon_gre0_E,
     scn_03_30_old_ma5_prf_03_30_act_maz_moon_yel0_key_E, scn_03_30_old_ma5_prf_03_30_act_maz_moon_gre0_key_E},
    {&MazeRecord::YGSwitch5_E_1, scn_03_30_old_ma5_prf_03_30_act_maz_moon_gre1_E,
     scn_03_30_old_ma5_prf_03_30_act_maz_moon_yel1_key_E, scn_03_30_old_ma5_prf_03_30_act_maz_moon_gre1_key_E},
};
constexpr Moon kMoons6A[] = {
    {&MazeRecord::YGSwitch6_A, scn_03_30_old_ma6_prf_03_30_act_maz_moon_gre0_A,
     scn_03_30_old_ma6_prf_03_30_act_maz_moon_yel_key_A, scn_03_30_old_ma6_prf_03_30_act_maz_moon_gre_key_A},
};
constexpr Moon kMoons6B[] = {
    {&MazeRecord::YGSwitch6_B, scn_03_30_old_ma6_prf_03_30_act_maz_moon_yel1_B,
     scn_03_30_old_ma6_prf_03_30_act_maz_moon_yel_key_B, scn_03_30_old_ma6_prf_03_30_act_maz_moon_gre_key_B},
};
constexpr Moon kMoons6C[] = {
    {&MazeRecord::YGSwitch6_C, scn_03_30_old_ma6_prf_03_30_act_maz_moon_gre1_C,
     scn_03_30_old_ma6_prf_03_30_act_maz_moon_yel_key_C, scn_03_30_old_ma6_prf_03_30_act_maz_moon_gre_key_C},
};

}  // namespace

// The extern declaration in the header gives these constants external linkage. Without it
// constexpr would make them local to this file, and the rooms couldn't refer to them.
constexpr Gate kGate2B{scn_03_30_old_ma2_prf_03_30_act_maz_gate_door_yel_B, Yellow, kMoons2B, Maze2_A};
constexpr Gate kGate2C{scn_03_30_old_ma2_prf_03_30_act_maz_gate_door_yel_C, Yellow, kMoons2C, Maze2_B};
constexpr Gate kGate3B{scn_03_30_old_ma3_prf_03_30_act_maz_gate_door_yel_B, Yellow, kMoons3B, Maze3_A};
constexpr Gate kGate3D{scn_03_30_old_ma3_prf_03_30_act_maz_gate_door_yel_D, Yellow, kMoons3D, Maze3_B};
// Without a flag, WasClosedBehindHer can't be asked, as value() throws on an empty optional. Such
// a gate must not stand in a room's m_resumptions; the same goes for kGate5B and kGate5E.
constexpr Gate kGate4D{scn_03_30_old_ma4_prf_03_30_act_maz_gate_door_gre_D, Green, kMoons4D};
constexpr Gate kGate5B{scn_03_30_old_ma5_prf_03_30_act_maz_gate_door_yel_B, Yellow, kMoons5B};
constexpr Gate kGate5E{scn_03_30_old_ma5_prf_03_30_act_maz_gate_door_gre_E, Green, kMoons5E};
// Each flag belongs to one gate. If two shared one, opening the first would wipe out the note that
// the second had closed.
constexpr Gate kGate6A{scn_03_30_old_ma6_prf_03_30_act_maz_gate_door_gre_A, Green, kMoons6A, Maze6_A};
constexpr Gate kGate6B{scn_03_30_old_ma6_prf_03_30_act_maz_gate_door_yel_B, Yellow, kMoons6B, Maze6_B};
constexpr Gate kGate6C{scn_03_30_old_ma6_prf_03_30_act_maz_gate_door_gre_C, Green, kMoons6C, Maze6_C};

}  // namespace FldStg::Old::Maze
