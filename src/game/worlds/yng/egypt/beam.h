#pragma once

#include <array>
#include <vector>

// The way of the sphinx's beam over eight mirrors. Seen from above, with north at the top:
//
//         C ... H             pyramid
//         :     :                :
//   F ... D ... A -> A           :
//   :           :                :
//   :  sphinx > E                :
//   G ..................... B -> B

namespace FldStg::Yng::Egypt {

enum class Pillar { A, B, C, D, E, F, G, H };
inline constexpr std::size_t kPillarCount = 8;

enum class eDirection { None, North, South, West, East };  // in which the beam travels
enum class eLength { Short, Long };

// How the pillars stand.
struct Mirrors {
    std::array<int, kPillarCount> quarters{};  // clockwise; with 0 the bright side looks north-west
    bool isAMoved = false;
    bool isBMoved = false;
};

struct Beam {
    struct Stop {
        Pillar pillar;
        eDirection onward;  // None: it meets the mirror's back
        eLength length;
    };
    std::vector<Stop> stops;
    bool hitsPyramid = false;
};

Beam TraceBeam(const Mirrors& mirrors);

}  // namespace FldStg::Yng::Egypt
