#pragma once

#include <string_view>
#include <vector>

#include "catalogue/ids.h"
#include "engine/base/maths.h"
#include "standin/name_rules.h"

namespace kvatRsrc {
struct Catalogue;
}

// The objects of a scene, as its lists name them.

namespace standin {

struct PlannedObject {
    std::string_view name;
    int parent = -1;
    bool is_listed = false;
    Thing thing = Thing::Other;
    bool is_dummy = false;   // a stand-in that timelines bind
    bool is_placed = false;  // a line of the plan, or what that brings along, has given it a place
    std::vector<int> children = {};

    engine::Vector3 position = {};  // seen from its parent
    float turn = 0.0f;
    engine::Vector3 size = {};
};

// The scene's rows in a list of objects or timelines. They may lie apart: what an area got later stands last.
std::vector<std::int32_t> RowsOf(const kvatRsrc::Catalogue& catalogue, kvatRsrc::RsrcScene::eID scene);

// The scene's objects by their paths alone, one for each step: nothing has a place yet.
std::vector<PlannedObject> ListedObjects(kvatRsrc::RsrcScene::eID scene);

// Where somebody arrives, and the letter of that way in and out: "A" of "prf_03_02_ApStart_Girl_A", or none.
bool IsStart(std::string_view name);
bool IsCompany(std::string_view start);  // not the girl's own
std::string_view LetterOf(std::string_view name);

}  // namespace standin
