#pragma once

#include <algorithm>
#include <cstdlib>
#include <ranges>
#include <string_view>
#include <vector>

namespace FldStg::Blue::Central {

enum class eCharaKind { Black, Blue, Cat, Alien };  // a ring; Black is the girl
inline constexpr int kCharaCount = 4;

constexpr eCharaKind Beside(eCharaKind chara, int steps) {
    return static_cast<eCharaKind>((static_cast<int>(chara) + steps + kCharaCount) % kCharaCount);
}

// The core's four boards of three by three panels, counted row by row from the top. A touch flips a panel and those
// beside, above and below it. All have to be blue, and ten touches are just enough.
class CoreBoards {
public:
    static constexpr int COUNT_MAX = 10;
    static constexpr int kSide = 3;
    static constexpr int kPanelCount = kSide * kSide;

    bool IsRed(eCharaKind chara, int position) const {
        const bool starts_red = kStart[static_cast<int>(chara)][position] == 'R';
        const auto flips = std::ranges::count_if(
            m_memory, [&](const Touch& touch) { return touch.chara == chara && Reaches(touch.position, position); });
        return starts_red != (flips % 2 == 1);
    }
    bool IsBlue(eCharaKind chara) const {
        return std::ranges::none_of(std::views::iota(0, kPanelCount), [&](int each) { return IsRed(chara, each); });
    }
    bool IsSolved() const {
        using enum eCharaKind;
        return IsBlue(Black) && IsBlue(Blue) && IsBlue(Cat) && IsBlue(Alien);
    }

    int GetCount() const { return COUNT_MAX - static_cast<int>(m_memory.size()); }  // touches left
    bool CanUndo() const { return !m_memory.empty(); }
    eCharaKind BackChara() const { return m_memory.back().chara; }  // whose board was touched last

    void Flip(eCharaKind chara, int position) { m_memory.push_back({chara, position}); }
    void Undo() { m_memory.pop_back(); }

private:
    struct Touch {
        eCharaKind chara;
        int position;
    };

    // The answer. Clue: none. Hint: spr0326hntimgCans10 to 12, ST6_PIECE_C_4_0_ANSWER.
    // clang-format off
    static constexpr std::string_view kStart[kCharaCount] = {
        "RRR" "BRB" "BRB",  // Black
        "BRB" "BRB" "BRR",  // Blue
        "RRR" "BBB" "RRR",  // Cat
        "BRB" "RRR" "BRB",  // Alien
    };
    // clang-format on

    static bool Reaches(int touched, int other) {
        return std::abs(touched % kSide - other % kSide) + std::abs(touched / kSide - other / kSide) <= 1;
    }

    std::vector<Touch> m_memory;
};

}  // namespace FldStg::Blue::Central
