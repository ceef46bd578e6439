/*
 * Lays out the objects of an area on a grid of floor cells and gives them positions, turns and
 * sizes. Sort first divides them into ways in or out and standing things, then PlaceOnGrid is
 * tried on an ever larger grid until both groups find free cells. Only then does PlaceRest go once
 * through the list and place what is left, relative to the grid, to a parent or to the thing
 * listed before. The order of plan.objects therefore matters, and its first entry is the root,
 * which is not moved.
 */
#include "standin/scenes/guessed/planner.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <map>
#include <vector>

#include "engine/base/lists.h"
#include "standin/names.h"
#include "standin/shapes.h"

namespace standin {

using engine::Quaternion;
using engine::Vector3;

namespace {

// The kind decides before the name, so a person with a door word in the name is still 1.6 high.
// Sort later takes 1.5 as the limit for tall: a door of 1.9 is tall, a gate of 1.3 is not.
Vector3 SizeOf(std::string_view name, Thing thing) {
    if (thing == Thing::Person) {
        return {0.6f, 1.6f, 0.6f};
    }
    if (thing == Thing::Cat) {
        return {0.4f, 0.6f, 0.7f};
    }
    if (Has(name, "dor_door") || Has(name, "dor_wall")) {
        return {1.4f, 1.9f, 0.5f};
    }
    if (Has(name, "gate")) {
        return {1.1f, 1.3f, 0.4f};
    }
    return {0.8f, 0.8f, 0.8f};
}

// How much two names have in common, apart from what all names of the scene share.
int Likeness(std::string_view a, std::string_view b, std::string_view scene) {
    const auto is_telling = [scene](std::string_view word) {
        static constexpr std::array<std::string_view, 14> kCommon = {
            "prf", "act", "obj", "que", "col", "com", "mdl", "bg", "tl", "chr", "cat", "grp", "event", "clear"};
        // Single characters, two-character words that begin with a digit, such as "01", and words
        // found in the scene's name tell nothing, as many names can share them.
        return word.size() > 1 && !engine::Contains(kCommon, word) && !Has(scene, word) &&
               !(word.size() == 2 && word[0] >= '0' && word[0] <= '9');
    };
    int likeness = 0;
    const std::vector<std::string_view> others = WordsOf(b);
    // Each telling word of the first name scores at most once, with the first word of the other
    // that fits: 8 for the same word, 5 for a partial fit. One equal word plus the same last
    // character gives 9. Without a fitting word the result stays 0, whatever the last characters
    // are.
    for (const std::string_view word : WordsOf(a)) {
        if (!is_telling(word)) {
            continue;
        }
        for (const std::string_view other : others) {
            if (word == other) {
                likeness += 8;
                break;
            }
            // Short words of two letters have to be equal, since they would begin or end too many
            // others by chance.
            if (is_telling(other) && word.size() > 2 && other.size() > 2 &&
                (word.starts_with(other) || other.starts_with(word) || word.ends_with(other))) {
                likeness += 5;
                break;
            }
        }
    }
    // A last number or letter decides between things of a kind.
    return likeness > 0 && a.back() == b.back() ? likeness + 1 : likeness;
}

// The placed thing whose name has most in common with another name; none when nothing has.
const PlannedObject* FindThingLike(const AreaPlan& plan, std::string_view name) {
    const PlannedObject* best = nullptr;
    int most = 0;
    for (const PlannedObject& object : plan.objects) {
        const bool is_thing = object.thing == Thing::Act || object.thing == Thing::Person ||
                              object.thing == Thing::Cat || object.thing == Thing::Other;
        if (is_thing && object.is_placed) {
            const int likeness = Likeness(name, object.name, plan.scene);
            // Strictly more, so among equals the first listed wins, and a likeness of 0 never
            // does. The pointer goes into plan.objects and holds only while that list keeps its
            // storage.
            if (likeness > most) {
                most = likeness;
                best = &object;
            }
        }
    }
    return best;
}

// Works on one plan and is used for a single run: the counters at its end start at zero and are
// not set back.
class Planner {
public:
    explicit Planner(AreaPlan& plan) : plan_(plan) {
        for (const Vector3& stand : plan.stands) {
            // The cells are compared in the root's frame, so the root's position is taken off each
            // stand. The plan needs at least its root, as front() is read here.
            kept_.push_back(stand - plan.objects.front().position);
        }
    }

    void Plan() {
        Sort();
        // Each failed try adds one column or one row. At a width of 6 and a depth of 8 a column is
        // added, since 7.5 is not more than 8; at a width of 7 it is a row.
        while (!PlaceOnGrid()) {
            // Rather deep than wide: a picture shows less to the sides.
            plan_.grid.Width() + 1.5f <= plan_.grid.Depth() ? ++plan_.grid.columns : ++plan_.grid.rows;
        }
        // List order counts here: markers without a thing of their own go to the last thing
        // passed, and the counters hand out places in turn. The grid must not change any more,
        // because rings, lanes and edge places are computed from its size.
        for (std::size_t i = 1; i < plan_.objects.size(); ++i) {
            PlaceRest(plan_.objects[i]);
        }
        plan_.scenery_rings = scenery_ > 0 ? RingOf(scenery_ - 1) + 1 : 0;
    }

private:
    // All that arrives at one way in or out.
    struct Way {
        // Stays -1 for a way that has starts but no warp; PlaceWays then looks for a single cell
        // with PlaceStarts.
        int warp = -1;
        std::vector<int> starts = {};
    };
    struct Cell {
        int column;
        int row;
    };

    PlannedObject& At(int index) { return plan_.objects[index]; }
    PlannedObject* ParentOf(const PlannedObject& object) { return object.parent < 0 ? nullptr : &At(object.parent); }

    // Below something that has a place of its own.
    bool IsOnThing(const PlannedObject& object) {
        // Groups and surfaces are passed over on the way up. An object in a group on a cat is on a
        // thing; one in a group that lies directly on the surface is not.
        for (PlannedObject* at = ParentOf(object); at != nullptr; at = ParentOf(*at)) {
            if (at->thing != Thing::Group && at->thing != Thing::NavSurface) {
                return true;
            }
        }
        return false;
    }

    // Sizes are set for all objects but the root, and before anything is placed, because the order
    // of the standing things and the places of parts and markers are read from them.
    void Sort() {
        for (int i = 1; i < std::ssize(plan_.objects); ++i) {
            PlannedObject& object = At(i);
            object.size = SizeOf(object.name, object.thing);
            // These keep the size just set but get no cell; the flat and listed ones are laid out
            // in PlaceRest.
            if (object.is_dummy || object.is_flat || object.thing == Thing::Group) {
                continue;
            }
            if (object.thing == Thing::Warp) {
                // Some letters lead to two places.
                const std::string_view letter = LetterOf(object.name);
                // The first warp of a letter takes the letter as its key, a further one its whole
                // name. So both get an edge cell, while the starts of that letter arrive at the
                // first.
                ways_[ways_[letter].warp < 0 ? letter : object.name].warp = i;
            } else if (object.thing == Thing::StartVolume || HasWord(object.name, "ApStart")) {
                ways_[LetterOf(object.name)].starts.push_back(i);
            } else if (object.name.starts_with("prf_FieldObjectMapStartPoint")) {
                ways_[HasWord(object.name, "B") ? "map B" : "map"].starts.push_back(i);
            } else if ((object.thing == Thing::Act || object.thing == Thing::Person || object.thing == Thing::Cat ||
                        object.thing == Thing::Other) &&
                       !IsOnThing(object)) {
                // Collected by index in list order. The sort below puts heights of 1.5 and more
                // first, and PlaceStanding deals out cells from row 0, the far side, onwards.
                standing_.push_back(i);
            }
        }
        // What is tall stands behind the rest.
        std::ranges::sort(standing_, {}, [this](int i) { return std::pair(At(i).size.y < 1.5f, i); });
        // Of several floors and walls the first on the surface itself is the area's.
        for (const Thing kind : {Thing::MapFloor, Thing::MapWall, Thing::MapWallOut}) {
            // Only a floor or wall directly under the surface can be the main one, so one inside a
            // group is passed over. The parent is read without a test: floors and walls must have
            // one.
            const auto main = std::ranges::find_if(plan_.objects, [this, kind](const PlannedObject& object) {
                return object.thing == kind && ParentOf(object)->thing == Thing::NavSurface;
            });
            if (main != plan_.objects.end()) {
                main->is_main = true;
            }
        }
    }

    // Cells outside the grid count as not free, so callers may ask about any column or row. The
    // range has to be tested before taken_ is read.
    bool IsFree(Cell cell) const {
        return cell.column >= 0 && cell.row >= 0 && cell.column < plan_.grid.columns && cell.row < plan_.grid.rows &&
               !taken_[cell.row * plan_.grid.columns + cell.column];
    }
    void Take(Cell cell) { taken_[cell.row * plan_.grid.columns + cell.column] = true; }
    Vector3 PlaceOfCell(Cell cell) const {
        return plan_.grid.At(static_cast<float>(cell.column), static_cast<float>(cell.row));
    }

    bool PlaceOnGrid() {
        const AreaGrid& grid = plan_.grid;
        // Every try starts with an empty grid. Places put down by a failed try need no undoing,
        // since the try that succeeds puts the same objects again.
        taken_.assign(static_cast<std::size_t>(grid.columns * grid.rows), false);
        for (const Vector3& point : kept_) {
            if (!IsWellInside(point)) {
                return false;
            }
            for (int row = 0; row < grid.rows; ++row) {
                for (int column = 0; column < grid.columns; ++column) {
                    // Keeps cells free round a stand: one whose middle is less than 1.4 away is
                    // taken before ways and things are dealt out.
                    if (engine::Distance(PlaceOfCell({column, row}), point) < 1.4f) {
                        Take({column, row});
                    }
                }
            }
        }
        return PlaceWays() && PlaceStanding();
    }

    bool IsWellInside(const Vector3& point) const {
        // A kept point must be more than 0.8 from each side. On a grid 8 wide it may lie less than
        // 3.2 to the right or left of the middle, otherwise the grid has to grow.
        const Vector3 off = point - plan_.grid.middle;
        return std::abs(engine::Dot(off, AreaGrid::kRight)) < plan_.grid.Width() * 0.5f - 0.8f &&
               std::abs(engine::Dot(off, AreaGrid::kNear)) < plan_.grid.Depth() * 0.5f - 0.8f;
    }

    bool PlaceWays() {
        for (auto& [letter, way] : ways_) {
            // Ways come before standing things because they need particular cells, while things
            // make do with what is left.
            if (way.warp < 0 ? !PlaceStarts(way) : !PlaceWarp(way)) {
                return false;
            }
        }
        return true;
    }

    // At the edge, with the cell before it free for who arrives.
    bool PlaceWarp(const Way& way) {
        const int columns = plan_.grid.columns;
        const int rows = plan_.grid.rows;
        // The middles of the two sides and of the far row are tried first, then the whole far row
        // and the sides row by row. With 4 columns and 5 rows that starts with {0, 2}, {3, 2} and
        // {2, 0}. On a very narrow grid the inner cell can fall outside, and IsFree turns it down.
        std::vector<std::array<Cell, 2>> places = {{{{0, rows / 2}, {1, rows / 2}}},
                                                   {{{columns - 1, rows / 2}, {columns - 2, rows / 2}}},
                                                   {{{columns / 2, 0}, {columns / 2, 1}}}};
        for (int column = 0; column < columns; ++column) {
            places.push_back({{{column, 0}, {column, 1}}});
        }
        for (int row = 1; row < rows; ++row) {
            places.push_back({{{0, row}, {1, row}}});
            places.push_back({{{columns - 1, row}, {columns - 2, row}}});
        }
        for (const auto& [edge, inside] : places) {
            if (IsFree(edge) && IsFree(inside)) {
                Take(edge);
                Take(inside);
                Put(way.warp, PlaceOfCell(edge), 0.0f);
                // Whoever arrives looks from the edge into the area. A turn of 0 looks along +z,
                // so a step along +x gives 90 degrees.
                const Vector3 look = PlaceOfCell(inside) - PlaceOfCell(edge);
                PutStarts(way, PlaceOfCell(inside), std::atan2(look.x, look.z) * engine::kRadiansToDegrees);
                return true;
            }
        }
        return false;
    }

    // Nearest to the middle of the side towards the camera.
    bool PlaceStarts(const Way& way) {
        for (int row = plan_.grid.rows - 1; row >= 0; --row) {
            for (int i = 0; i < plan_.grid.columns; ++i) {
                // Swings out from the middle: with 5 columns the order is 2, 3, 1, 4, 0. With 4 it
                // is 2, 3, 1, 4, 0 as well, where 4 lies outside and is refused by IsFree, but 0
                // is still reached.
                const int column = plan_.grid.columns / 2 + (i % 2 == 0 ? -i / 2 : (i + 1) / 2);
                if (IsFree({column, row})) {
                    Take({column, row});
                    PutStarts(way, PlaceOfCell({column, row}), kTurnToCamera);
                    return true;
                }
            }
        }
        return false;
    }

    // The girl in the middle, who comes along beside her.
    void PutStarts(const Way& way, const Vector3& place, float turn) {
        for (const int start : way.starts) {
            const std::string_view name = At(start).name;
            const bool is_cat = HasWord(name, "Cat") || HasWord(name, "Partner");
            // Starts of one way share a cell, so companions are set one unit to either side. The
            // shift follows the grid's right, not the turn of the start.
            const float beside = is_cat ? 1.0f : HasWord(name, "Baby") ? -1.0f : 0.0f;
            Put(start, place + AreaGrid::kRight * beside, turn);
        }
    }

    bool PlaceStanding() {
        std::vector<Cell> free;
        for (int row = 0; row < plan_.grid.rows; ++row) {
            for (int column = 0; column < plan_.grid.columns; ++column) {
                if (IsFree({column, row})) {
                    free.push_back({column, row});
                }
            }
        }
        // Too few cells is the sign for Plan to enlarge the grid. With nothing to stand the test
        // passes and the loop below does not run, so there is no division by zero.
        if (free.size() < standing_.size()) {
            return false;
        }
        for (std::size_t i = 0; i < standing_.size(); ++i) {
            // Spreads the things evenly over the free cells. With 10 cells and 4 things the picks
            // are 0, 2, 5 and 7; as there are at least as many cells as things, no cell is picked
            // twice.
            const Cell cell = free[i * free.size() / standing_.size()];
            const bool is_alive = At(standing_[i]).thing == Thing::Person || At(standing_[i]).thing == Thing::Cat;
            Put(standing_[i], PlaceOfCell(cell), is_alive ? kTurnToCamera : kTurnAway);
        }
        return true;
    }

    void Put(int index, const Vector3& place, float turn) {
        At(index).position = place;
        At(index).turn = turn;
        At(index).is_placed = true;
    }

    void PlaceRest(PlannedObject& object) {
        if (object.is_placed) {
            const bool is_thing = object.thing != Thing::Warp && object.thing != Thing::Point;
            // Remembered for marks and markers further down the list. Warps and points are left
            // out, so what follows them still belongs to the thing before.
            last_thing_ = is_thing ? object.position : last_thing_;
            return;
        }
        // Rows of four, 1.6 apart and one unit below each other. Number 5 lands at x -0.8 and y 0.
        // The small step in z keeps two of them from lying at the same depth.
        if (object.is_flat && object.is_listed) {
            const auto number = static_cast<float>(flat_things_++);
            object.position = {std::fmod(number, 4.0f) * 1.6f - 2.4f, 1.0f - std::floor(number / 4.0f),
                               -0.01f * number};
            return;
        }
        const bool is_on_thing = IsOnThing(object);
        const PlannedObject* parent = ParentOf(object);
        switch (object.thing) {
            case Thing::MapFloor:
            case Thing::MapWall:
            case Thing::MapWallOut:
                // Below a thing the place is relative to the parent; otherwise it comes from the
                // grid.
                is_on_thing ? PlaceOwnFloor(object, *parent) : PlaceEdge(object);
                break;
            case Thing::Background:
                if (!is_on_thing) {
                    PlaceScenery(object);
                } else {
                    PlaceOnThing(object, *parent);
                }
                break;
            case Thing::Act:
            case Thing::Other:
            case Thing::Person:
            case Thing::Cat:
                // One that is not on a thing and got no cell, such as a dummy, stays where it is.
                if (is_on_thing) {
                    PlaceOnThing(object, *parent);
                }
                break;
            case Thing::Barrier:
                if (!is_on_thing) {
                    // Only things with a cell are found here, so the result does not depend on
                    // where the barrier is in the list. Without a match, or when the match is
                    // walked on, it goes to the far edge.
                    const PlannedObject* thing = FindThingLike(plan_, object.name);
                    const bool has_room = thing != nullptr && !IsWalkedOn(thing->name);
                    object.position = has_room ? thing->position : EdgePlace();
                }
                object.turn = is_on_thing ? 0.0f : kTurnAway;
                object.size = {0.6f, 1.0f, 0.5f};
                break;
            case Thing::Point:
                if (!is_on_thing) {
                    object.position = LanePlace();
                    object.turn = kTurnToCamera;
                }
                break;
            case Thing::Mark:
                // A mark on a mark lies just before it, one on a thing floats 0.5 above it, and a
                // loose one 2 above the last thing. The parent is read first, so a mark must have
                // one.
                object.position = parent->thing == Thing::Mark ? Vector3{0.0f, 0.0f, -0.02f}
                                  : is_on_thing                ? Vector3{0.0f, parent->size.y + 0.5f, 0.0f}
                                                               : last_thing_ + Vector3{0.0f, 2.0f, 0.0f};
                break;
            case Thing::Effect:  // the area's own float over the scenery
                object.position = is_on_thing ? Vector3{0.0f, 0.4f, 0.0f} : EdgePlace() + Vector3{0.0f, 1.5f, 0.0f};
                object.turn = is_on_thing ? 0.0f : kTurnAway;
                break;
            case Thing::Physics:
            case Thing::Touch:
            case Thing::Sensor:
            case Thing::NoPut:
            case Thing::ApproachPoint:
            case Thing::IconOrder:
                PlaceMarker(object, is_on_thing ? parent : nullptr);
                break;
            case Thing::MapShielding:
                object.position = EdgePlace();
                object.size = {0.4f, 0.4f, 0.2f};
                break;
            default:
                break;
        }
    }

    // The area's own serve all of it; the others are patches of the floor, and pieces of the far edge.
    void PlaceEdge(PlannedObject& object) {
        const AreaGrid& grid = plan_.grid;
        const bool is_first = object.is_main;
        const float far = -grid.Depth() * 0.5f;
        object.turn = kTurnAway;
        if (object.thing != Thing::MapFloor) {
            // The outer wall runs all round, the other one along the far side.
            const bool is_outer = object.thing == Thing::MapWallOut;
            // EdgePlace moves on to its next place with each call, and the main walls do not call
            // it, so they use none up.
            object.position = !is_first ? EdgePlace() : is_outer ? grid.middle : grid.Off(0.0f, far + 0.1f);
            object.size = {is_first ? grid.Width() : 0.6f, 2.0f, is_first && is_outer ? grid.Depth() : 0.2f};
        } else if (is_first) {
            object.position = grid.middle;
            object.size = {grid.Width(), 0.4f, grid.Depth()};
        } else {
            // Fills the four quarters in turn: near with both sides, then far with both sides. At
            // a width of 10 a patch is 3.6 wide with its middle 2.2 from the centre. The fifth
            // comes back to the first quarter.
            const float side = patches_ % 2 == 0 ? 1.0f : -1.0f;
            const float near = patches_ / 2 % 2 == 0 ? 1.0f : -1.0f;
            object.position = grid.Off(side * grid.Width() * 0.22f, near * grid.Depth() * 0.22f);
            // Each patch lies 0.01 higher than the one before, so overlapping ones do not share a
            // surface.
            object.position.y += 0.01f * static_cast<float>(++patches_);
            object.size = {grid.Width() * 0.36f, 0.2f, grid.Depth() * 0.36f};
        }
    }

    // Under a thing that can be walked on.
    static void PlaceOwnFloor(PlannedObject& object, const PlannedObject& parent) {
        object.position = {0.0f, 0.02f, 0.0f};
        object.size = {parent.size.x, 0.2f, parent.size.z};
    }

    // Side by side on top of what it belongs to, smaller.
    void PlaceOnThing(PlannedObject& object, const PlannedObject& parent) {
        if (HasWord(object.name, "ani") || HasWord(object.name, "var")) {
            object.size = parent.size;  // it is what one sees of its parent
            return;
        }
        int number = 0;
        int count = 0;
        // The count reached at the object itself is its number in the row. Only acts, others and
        // backgrounds take up room; markers and marks among the children do not.
        for (const int sibling : parent.children) {
            number = &At(sibling) == &object ? count : number;
            const Thing thing = At(sibling).thing;
            count += thing == Thing::Act || thing == Thing::Other || thing == Thing::Background ? 1 : 0;
        }
        const PlannedObject* thing = &parent;
        // Finds what carries the group. Callers have checked IsOnThing, so the climb meets
        // something other than a group before the parents run out.
        while (thing->thing == Thing::Group) {
            thing = ParentOf(*thing);
        }
        // At least two to a row, so a lone part is not as wide as its parent. On a parent 0.8
        // wide, two parts have a step of 0.4 and stand at -0.2 and 0.2, each 0.36 in size; a
        // fourth part starts a second row.
        const auto in_row = static_cast<float>(std::clamp(count, 2, 3));
        const float step = std::max(parent.size.x, 0.1f) / in_row;
        object.size = Vector3::kOne * (step * 0.9f);
        object.position = {
            step * (static_cast<float>(number % 3) - (static_cast<float>(std::min(count, 3)) - 1.0f) * 0.5f),
            parent.size.y + step * static_cast<float>(number / 3), 0.0f};
        if (thing != &parent) {  // hangs on its front
            object.position.y = thing->size.y * 0.4f;
            object.position.z = -thing->size.z * 0.5f - 0.05f;
        } else if (parent.thing == Thing::Person || parent.thing == Thing::Cat) {
            // Beside a person or cat at half height, not on the head: for a person of 1.6 the
            // first row is at 0.8.
            object.position += {0.45f, -parent.size.y * 0.5f, 0.0f};
        }
    }

    void PlaceMarker(PlannedObject& object, const PlannedObject* thing) {
        const Vector3 size = thing != nullptr ? thing->size : Vector3::kOne * 0.8f;
        const float half = std::max(size.x, size.z) * 0.5f;
        // Things show their backs to where they look, people their faces.
        const bool is_alive = thing != nullptr && (thing->thing == Thing::Person || thing->thing == Thing::Cat);
        const float near = is_alive ? 1.0f : -1.0f;
        switch (object.thing) {
            case Thing::Physics:
                object.size = {size.x * 0.75f, size.y, size.z * 0.75f};
                break;
            case Thing::Sensor:
                // The box reaches from the thing's middle to 0.6 beyond its front. For a thing of
                // 0.8 it is 1.0 deep and centred 0.5 out.
                object.position = {0.0f, 0.0f, near * (half + 0.6f) * 0.5f};
                object.size = {std::max(size.x, 0.8f), 1.0f, half + 0.6f};
                break;
            case Thing::ApproachPoint:
                // Never nearer than 0.7: a thing 0.8 wide gives 0.7, a door 1.4 wide gives 1.0.
                // The turn below makes whoever stands there look at the thing.
                object.position = {0.0f, 0.0f, near * std::max(0.7f, half + 0.3f)};
                object.turn = is_alive ? 180.0f : 0.0f;
                break;
            case Thing::IconOrder:
                object.position = {0.0f, std::max(size.y, 1.0f), 0.0f};
                break;
            default:
                object.size = {std::max(size.x, 0.8f), std::max(size.y, 0.8f), std::max(size.z, 0.8f)};
                break;
        }
        if (thing == nullptr) {  // it belongs to what was listed before it
            // Without a parent nothing carries the offset along, so it is turned by hand as if the
            // last thing, facing away, were the parent.
            object.position = last_thing_ + Quaternion::Euler(0.0f, kTurnAway, 0.0f) * object.position;
            object.turn = kTurnAway;
        }
    }

    // Beyond the fence, where it hides nothing: along the far side first, then left and right.
    void PlaceScenery(PlannedObject& object) {
        // Hands out places in list order, ring by ring. At a width of 10 the first ring has 9
        // places on the far side, from -6 to 6; the tenth piece starts the sides, 1.5 nearer than
        // the far line, and the eleventh stands opposite.
        const int number = scenery_++;
        int place = number;
        const int ring = RingOf(number, &place);
        const float out = 1.0f + 1.2f * static_cast<float>(ring);
        const int on_far = FarPlaces(ring);
        const float half_width = plan_.grid.Width() * 0.5f + out;
        const float far = -plan_.grid.Depth() * 0.5f - out;
        object.size = Vector3::kOne;
        object.turn = kTurnAway;
        if (place < on_far) {  // from the middle outwards
            const int step = place % 2 == 0 ? -place / 2 : (place + 1) / 2;
            object.position = plan_.grid.Off(kSceneryStep * static_cast<float>(step), far);
        } else {
            const int along = (place - on_far) / 2;
            const float side = (place - on_far) % 2 == 0 ? -half_width : half_width;
            object.position = plan_.grid.Off(side, far + kSceneryStep * static_cast<float>(along + 1));
        }
    }
    // Made odd with | 1, so that one piece is in the middle and as many to its left as to its
    // right. A ring lies 1.2 further out than the last on both sides, hence 2.4 more width.
    int FarPlaces(int ring) const { return ToCount(plan_.grid.Width() + 2.0f + 2.4f * static_cast<float>(ring)) | 1; }
    int SidePlaces(int ring) const { return ToCount(plan_.grid.Depth() + 1.2f * static_cast<float>(ring)); }
    static int ToCount(float length) { return engine::ToInt(length / kSceneryStep); }
    int RingOf(int number, int* place = nullptr) const {
        int ring = 0;
        // Takes off the places of each full ring until the number falls within one; the rest is
        // the place there. FarPlaces is at least 1, so the loop ends.
        while (number >= FarPlaces(ring) + 2 * SidePlaces(ring)) {
            number -= FarPlaces(ring) + 2 * SidePlaces(ring);
            ++ring;
        }
        if (place != nullptr) {
            *place = number;
        }
        return ring;
    }

    // Between two columns, where nothing stands.
    Vector3 LanePlace() {
        // Needs at least two columns, as it divides by the lanes between them.
        const int lanes = plan_.grid.columns - 1;
        const int number = points_++;
        // Fills rows from the near side. With 4 columns and 5 rows, point 4 goes to lane 1.5 in
        // row 3. Point 15 begins a second round at lane 0.5, a fifth of a row nearer than point 0.
        const int row = number / lanes % plan_.grid.rows;
        return plan_.grid.At(static_cast<float>(number % lanes) + 0.5f,
                             static_cast<float>(plan_.grid.rows - 1 - row) +
                                 static_cast<float>(number / lanes / plan_.grid.rows) * 0.2f);
    }

    // In the wall of the far side, out of everybody's way.
    Vector3 EdgePlace() {
        // Twelve places 0.7 apart, beginning 0.5 from the side. At a width of 10 they run from
        // -4.5 to 3.2, and the thirteenth piece shares the place of the first.
        const float right = -plan_.grid.Width() * 0.5f + 0.5f + 0.7f * static_cast<float>(edge_pieces_++ % 12);
        return plan_.grid.Off(right, -plan_.grid.Depth() * 0.5f + 0.1f);
    }

    static constexpr float kSceneryStep = 1.5f;

    AreaPlan& plan_;
    std::vector<Vector3> kept_;  // to stay free, seen from the root
    // The keys are only views, mostly into object names, so those names must stay unchanged while
    // the planner lives.
    std::map<std::string_view, Way> ways_;
    std::vector<int> standing_;
    // Row after row, for the grid size of the current try.
    std::vector<bool> taken_;
    Vector3 last_thing_;
    // This and the counters below are used only after the grid is settled, so failed tries do not
    // use up numbers.
    int scenery_ = 0;
    int points_ = 0;
    int patches_ = 0;
    int edge_pieces_ = 0;
    int flat_things_ = 0;
};

}  // namespace

void PlaceObjects(AreaPlan& plan) {
    Planner(plan).Plan();
}

}  // namespace standin
