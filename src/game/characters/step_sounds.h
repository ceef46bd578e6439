/*
 * Holds constant tables of sound ids, one table for each kind of floor, with four variants of a
 * step in each. There is no logic here: code that sets up footsteps takes a whole table and links
 * it to a floor. Since the tables are inline constants at namespace scope, every source that
 * includes them shares one copy, and a span over a table stays valid for the whole run.
 */
#pragma once

#include "catalogue/rsrc_wav.h"
#include "game/characters/foot_se_control.h"

// The girl's steps on each kind of floor. A world pairs them with the names of its floors.

namespace Character::FootSE {

using StepSound = kvatRsrc::RsrcWav::eID;

// The length comes from the list, so a fifth variant changes the type from four elements to five.
// A span takes up the new length by itself; a count written out elsewhere would not.
inline constexpr StepSound kStepsOnGround[] = {StepSound::snd1000sefotdefst101a, StepSound::snd1000sefotdefst101b,
                                               StepSound::snd1000sefotdefst101c, StepSound::snd1000sefotdefst101d};
inline constexpr StepSound kStepsOnBoards[] = {StepSound::snd1000sefotboardwod01a, StepSound::snd1000sefotboardwod01b,
                                               StepSound::snd1000sefotboardwod01c, StepSound::snd1000sefotboardwod01d};
// Boards, bridge and wooden floor each have ids of their own, and no id appears in two tables, so
// changing one floor leaves the others as they are.
inline constexpr StepSound kStepsOnBridge[] = {StepSound::snd1000sefotbridgewod01a, StepSound::snd1000sefotbridgewod01b,
                                               StepSound::snd1000sefotbridgewod01c,
                                               StepSound::snd1000sefotbridgewod01d};
inline constexpr StepSound kStepsOnDirt[] = {StepSound::snd1000sefotdirt01a, StepSound::snd1000sefotdirt01b,
                                             StepSound::snd1000sefotdirt01c, StepSound::snd1000sefotdirt01d};
inline constexpr StepSound kStepsOnLawn[] = {StepSound::snd1000sefotlawn01a, StepSound::snd1000sefotlawn01b,
                                             StepSound::snd1000sefotlawn01c, StepSound::snd1000sefotlawn01d};
inline constexpr StepSound kStepsOnMetal[] = {StepSound::snd1000sefotmetal01a, StepSound::snd1000sefotmetal01b,
                                              StepSound::snd1000sefotmetal01c, StepSound::snd1000sefotmetal01d};
inline constexpr StepSound kStepsOnPavement[] = {StepSound::snd1000sefotpave01a, StepSound::snd1000sefotpave01b,
                                                 StepSound::snd1000sefotpave01c, StepSound::snd1000sefotpave01d};
inline constexpr StepSound kStepsOnPrairie[] = {StepSound::snd1000sefotprairie01a, StepSound::snd1000sefotprairie01b,
                                                StepSound::snd1000sefotprairie01c, StepSound::snd1000sefotprairie01d};
inline constexpr StepSound kStepsOnRug[] = {StepSound::snd1000sefotrug01a, StepSound::snd1000sefotrug01b,
                                            StepSound::snd1000sefotrug01c, StepSound::snd1000sefotrug01d};
inline constexpr StepSound kStepsOnWetConcrete[] = {
    StepSound::snd1000sefotconcwet01a, StepSound::snd1000sefotconcwet01b, StepSound::snd1000sefotconcwet01c,
    StepSound::snd1000sefotconcwet01d};
inline constexpr StepSound kStepsOnWoodenFloor[] = {
    StepSound::snd1000sefotfloorwod01a, StepSound::snd1000sefotfloorwod01b, StepSound::snd1000sefotfloorwod01c,
    StepSound::snd1000sefotfloorwod01d};

}  // namespace Character::FootSE
