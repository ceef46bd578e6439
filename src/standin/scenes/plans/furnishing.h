#pragma once

#include <optional>
#include <string>
#include <vector>

#include "standin/layout/layout.h"
#include "standin/scenes/plans/frame.h"
#include "standin/scenes/plans/solids.h"

namespace standin {

// A drawing that fits into one unit across and up of its frame.
struct Poster {
    std::string picture;
    Frame frame;
    bool is_scenery;
};

// What a plan gives to one object. All of it is seen from the area's root.
struct Furnishing {
    std::string source;         // file and line, for reports
    std::optional<Frame> pose;  // none: it is where its parent is
    bool has_line = false;
    std::optional<bool> is_hidden;
    bool is_outlined = false;
    std::vector<Solid> solids;
    std::vector<Poster> posters;
    std::vector<Frame> shadows;
    std::vector<Frame> dusky_floors;  // along a wall, from its foot to where the floor is as bright as elsewhere
    std::string figure;               // a person or cat that it looks like
    std::optional<std::string> bars;  // a barrier, with the name of what lies behind it if that is told
    std::vector<Layout> component_lines;

    bool HasLook() const { return !solids.empty() || !posters.empty(); }
};

}  // namespace standin
