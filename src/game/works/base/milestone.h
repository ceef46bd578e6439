#pragma once

#include <concepts>

#include "engine/base/callback.h"
#include "engine/base/enum_key.h"
#include "game/save/saved_flags.h"

namespace FldStg::Common {

// A place in the world's record that tells whether something has happened. A work is given one, asks it, and notes it:
//
//     .done = Photo().isMoyaEat                              a flag
//     .done = {House().m_state, StageState::FirstEvent}      a state that has come at least this far
//     .seen = {House().fenceFlags, eKind::B}                 one bit of a set
//     .when = [] { return Egypt().isSphinx && Egypt().isPyramid; }      can only be asked
//     .done = {[] { return Maze().HasKey(Red); }, [] { Maze().SetKey(Red); }}
//
// It refers to the member that it is given, which has to be one of the stage's record.
class Milestone {
public:
    Milestone() = default;  // none: never reached, and nothing is noted
    Milestone(bool& flag) : is_reached_([&flag] { return flag; }), reach_([&flag] { flag = true; }) {}
    template <engine::Enum E>
    Milestone(E& state, E at_least)
        : is_reached_([&state, at_least] { return state >= at_least; }),
          reach_([&state, at_least] { state = at_least; }) {}
    template <engine::Enum E>
    Milestone(int& flags, E bit)
        : is_reached_([&flags, bit] { return (flags & SaveData::Bit(bit)) != 0; }),
          reach_([&flags, bit] { flags |= SaveData::Bit(bit); }) {}
    template <std::predicate F>
    Milestone(F is_reached, engine::Callback<void()> reach = nullptr)
        : is_reached_(std::move(is_reached)), reach_(std::move(reach)) {}

    bool IsNone() const { return !is_reached_; }
    bool IsReached() const { return is_reached_(); }
    bool Allows() const { return IsNone() || IsReached(); }  // as a condition, none stands in nobody's way

    // Never takes a state back.
    void Reach() const {
        if (!IsReached()) {
            reach_();
        }
    }

private:
    engine::Callback<bool()> is_reached_;
    engine::Callback<void()> reach_;
};

}  // namespace FldStg::Common
