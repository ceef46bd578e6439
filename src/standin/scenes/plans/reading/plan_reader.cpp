/*
 * Fills an area's plan from the lines of its layout, and from those of a plan shared between
 * areas. A line's word leads to a floor, a plain shape or a layout of the kit, and its name may
 * lead to an object that the plan lists already. ReadLine works downwards: a thing gets its
 * object, body and look, then the lines of its kit and those nested in it are read with a copied
 * Context that hands on footing, paint and owner. Start points and the final places in the tree
 * come after all lines. A line that throws is reported, and reading goes on with the next.
 */
#include "standin/scenes/plans/reading/plan_reader.h"

#include <fmt/format.h>

#include <algorithm>
#include <stdexcept>

#include "engine/base/log.h"
#include "standin/art/shades.h"
#include "standin/names.h"
#include "standin/scenes/plans/reading/action_points.h"
#include "standin/scenes/plans/reading/placing.h"

namespace standin {

using engine::Color;
using engine::Vector3;

namespace {

constexpr std::string_view kThingKeys =
    " is name rename hidden at to count within world local turn world_turn tilt roll size scale color trim picture top "
    "who body wall shadow stand touch reach icon partner place bars ";
// `tiles` and `varies` are missing from the keys of things, so the kit alone can set them and an
// area's line that tries is refused.
constexpr std::string_view kKitKeys =
    " size color trim picture body wall shadow stand touch reach icon place bars tiles varies ";
constexpr std::string_view kFloorKeys =
    " is name hidden at to count within world local turn world_turn size round look color side kind thick edge ";

constexpr float kLeastBody = 0.6f;  // she would step onto a lower one
constexpr int kDeepest = 12;        // things in things
constexpr float kHighWall = 1.5f;
constexpr float kDusk = 0.25f;  // of a high wall, at its upper edge

// What the lines below a thing, and those of its layout in the kit, take over from it.
struct Context {
    // Copied from line to line, so a change reaches what is nested but no neighbour. `thing`
    // points at an Entry on the stack of ReadLine, so no Context may be kept after its line is
    // read.
    const Layout* layout;
    Footing footing;
    int owner = 0;  // the object that they add to
    Paint paint = {};
    std::string_view picture = {};
    std::string_view body_name = kBodyName;  // empty: its blocks are left out
    const PlanLine* thing = nullptr;         // the area's line, while its thing of the kit is read
    int thing_object = 0;                    // that line's object, if its parts are objects too
    bool is_outlined = false;
    bool is_scenery = true;  // neither a listed object nor a part of one
    bool is_wall = false;
    int depth = 0;

    bool IsInKit() const { return thing != nullptr; }
};

bool IsTimelineLine(const LayoutNode& node) {
    return node.name == "timeline";
}

// The word "desk" would lead to the layout "kit_desk".
const Layout* FindKit(std::string_view word) {
    return word.empty() ? nullptr : FindLayout("kit_" + std::string(word));
}

// What several areas have in common.
const Layout* SharedPlanOf(const Layout& layout) {
    // An unknown name is reported and the area is then read alone. A `from` in the shared plan
    // itself isn't followed.
    const std::string name(PlanLine(layout.root).Text("from"));
    const Layout* shared = name.empty() ? nullptr : FindLayout(name);
    if (shared == nullptr && !name.empty()) {
        engine::ReportError(fmt::format("{}:{}: there is no plan '{}'", layout.file, layout.root.line, name));
    }
    return shared;
}

// These words are tried before the kit, so a layout of the kit with such a name is never reached
// by it.
bool IsPlainWord(std::string_view word) {
    return word == "group" || word == "picture" || word == "block" || word == "figure" || word == kLandingName ||
           ShapeNamed(word) || FloorUseNamed(word);
}

bool IsFigure(Thing thing) {
    return thing == Thing::Person || thing == Thing::Cat;
}

// These look the way that they are turned; all other things show their front against it.
bool LooksAhead(Thing thing) {
    return IsFigure(thing) || thing == Thing::Point || thing == Thing::StartVolume || thing == Thing::ApproachPoint;
}

bool IsBarrier(Thing thing) {
    return thing == Thing::Barrier || thing == Thing::MapWall || thing == Thing::MapWallOut;
}

// What a listed object is when its line doesn't say.
std::string_view UsualWord(const PlannedObject& object) {
    // Has to come before the test for barriers below, or a barrier with "floor" in its name would
    // become a block.
    if (object.thing == Thing::MapFloor || (object.thing == Thing::Barrier && Has(object.name, "floor"))) {
        return "floor";
    }
    if (object.thing == Thing::Act && Has(object.name, "_cm_tbox")) {
        return "gift_box";
    }
    return IsBarrier(object.thing) ? "block" : object.thing == Thing::Warp ? "warp_pad" : "group";
}

Vector3 UsualSize(std::string_view word, Thing thing) {
    if (word == "block") {
        return {1.0f, 1.2f, 0.3f};
    }
    if (IsFigure(thing) || word == "figure") {
        // The kind of the listed object decides first; a figure that no list knows gets the size
        // of a person.
        return thing == Thing::Cat ? Vector3{0.5f, 0.6f, 0.5f} : Vector3{0.55f, 1.6f, 0.55f};
    }
    return Vector3::kOne * (word == "group" ? 0.8f : 1.0f);
}

class PlanReader {
public:
    explicit PlanReader(AreaPlan& plan) : draft_(plan) {}

    // The ground first, so that things find it wherever they are written.
    void Read(const Layout& layout) {
        const Layout* shared = SharedPlanOf(layout);
        // In both passes the shared plan goes first, so its floors stand before the area's own in
        // the plan's list.
        for (const bool is_ground : {true, false}) {
            if (shared != nullptr) {
                ReadAreaLines(*shared, is_ground);
            }
            ReadAreaLines(layout, is_ground);
        }
        // Waits until every line has placed its warps, and comes before Finish so that the start
        // points get their places in the tree too.
        PlaceStarts(draft_);
        draft_.Finish();
    }

private:
    // One line while it is read.
    struct Entry {
        PlanLine line;
        std::string_view word;
        const Layout* kit;
        // Empty for scenery and for parts that are merely named.
        std::optional<int> listed;
    };

    // Just the word at the start of the line counts. A listed object that is a floor by its `is`
    // or by its usual word is therefore read with the things.
    static bool IsGround(const LayoutNode& node) { return FloorUseNamed(node.name) && !PlanLine(node).Has("is"); }

    void ReadAreaLines(const Layout& layout, bool is_ground) {
        // Lines at the top count from the plan's base, add to the root, and drop to the floor when
        // they give no height.
        const Context area{&layout, {draft_.plan().Base(), true}};
        for (const LayoutNode& node : layout.root.parts) {
            if (!IsTimelineLine(node) && IsGround(node) == is_ground) {
                TryLine(node, area);
            }
        }
    }

    // Nested lines pass through here as well, so a bad one costs its own nested lines but not its
    // neighbours or the thing around it. Whatever it had added before it threw stays in the plan.
    void TryLine(const LayoutNode& node, const Context& context) {
        try {
            ReadLine(node, context);
        } catch (const std::exception& error) {
            engine::ReportError(fmt::format("{}:{}: {}", context.layout->file, node.line, error.what()));
        }
    }

    void ReadLines(const LayoutNode& parent, const Context& context) {
        // A layout of the kit that names itself would never come to an end. ReadLine adds 1 for
        // each line, so the thirteenth in a nest throws here before its parts are read.
        if (context.depth > kDeepest) {
            throw std::runtime_error("'" + parent.name + "' holds itself");
        }
        for (const LayoutNode& node : parent.parts) {
            TryLine(node, context);
        }
    }

    void ReadLine(const LayoutNode& node, Context context) {
        if (node.is_component) {
            // Kept as written for the object that the enclosing line adds to.
            draft_.furnishing(context.owner).component_lines.push_back({context.layout->file, node});
            return;
        }
        const Entry entry = EntryOf(node, context);
        if (entry.listed) {
            context.is_scenery = false;
            // `local` counts from the object's parent in the scene's tree, which needn't be the
            // thing that its line is nested in.
            context.footing.parent = draft_.PoseOf(draft_.object(*entry.listed).parent);
        } else if (entry.line.Flag("hidden", false) && !IsObject(entry, context)) {
            return;  // nothing could show it
        }
        ++context.depth;
        FloorUseNamed(entry.word) ? ReadFloor(entry, context) : ReadThing(entry, context);
    }

    Entry EntryOf(const LayoutNode& node, const Context& context) {
        const PlanLine own(node);
        std::string_view word = own.Text("is", node.name);
        std::optional<int> listed;
        // A listed object whose name is also a plain word or a word of the kit needs an `is`, or
        // its line is taken for new scenery.
        if (own.Has("is") || (!IsPlainWord(word) && FindKit(word) == nullptr)) {
            listed = draft_.plan().Find(node.name, context.owner);
            word = own.Text("is", UsualWord(draft_.object(*listed)));
            // The mark is set before the test, so the first line keeps the object and a second
            // throws, also when one is in the shared plan and the other in the area.
            if (std::exchange(draft_.furnishing(*listed).has_line, true)) {
                throw std::runtime_error("'" + node.name + "' has a line already");
            }
        }
        const Layout* kit = IsPlainWord(word) ? nullptr : FindKit(word);
        if (kit == nullptr && !IsPlainWord(word)) {
            throw std::runtime_error(fmt::format("the kit has no '{}'", word));
        }
        // Checked after the word is settled, since a listed object may prove to be a floor, which
        // takes other keys.
        own.RefuseOthersThan(FloorUseNamed(word) ? kFloorKeys : kThingKeys);
        if (kit != nullptr) {
            PlanLine(kit->root).RefuseOthersThan(kKitKeys);
        }
        // With the kit's root behind it, the line falls back on the kit for keys that it doesn't
        // give; Own asks for the line's alone.
        return {PlanLine(node, kit != nullptr ? &kit->root : nullptr), word, kit, listed};
    }

    // ---- Which object a line adds to

    // The parts of mere scenery never move.
    static bool IsObject(const Entry& entry, const Context& context) {
        return entry.listed || (entry.line.Has("name") && (!context.IsInKit() || context.thing_object != 0));
    }

    // Tells where a line's looks and bodies go. A block right in the area gets a scenery object of
    // its own, while the same block nested in a thing joins that thing's object, and so does an
    // unnamed group or floor. Getting the owner back means that there is no new object to put. It
    // is called once for a line, so all copies from `count` share one object.
    int ObjectFor(const Entry& entry, const Context& context) {
        if (!IsObject(entry, context)) {
            const bool is_scenery = context.owner == 0 && entry.word != "group" && !FloorUseNamed(entry.word);
            return is_scenery ? draft_.Add(0, entry.word == kLandingName ? kLandingName : kSceneryName) : context.owner;
        }
        const int object = entry.listed ? *entry.listed : PartNamed(entry.line.Text("name"), context);
        Furnishing& furnishing = draft_.furnishing(object);
        furnishing.source = fmt::format("{}:{}", context.layout->file, entry.line.node().line);
        if (entry.line.Has("hidden")) {
            furnishing.is_hidden = entry.line.Flag("hidden", false);
        }
        return object;
    }

    // A part of the kit is the listed object of its name, if its thing has one.
    int PartNamed(std::string_view name, const Context& context) {
        if (!context.IsInKit()) {
            return draft_.Add(context.owner, name);
        }
        // The pairs work one after another on the result so far: "a b" followed by "b c" makes
        // part a into c.
        for (const std::string_view pair : context.thing->List("rename")) {
            const std::vector<std::string_view> names = SplitAt(pair, ' ');
            if (names.size() != 2) {
                throw std::runtime_error("'rename' takes pairs of names");
            }
            name = names[0] == name ? names[1] : name;
        }
        for (const int found : draft_.plan().FindAll(name, context.thing_object)) {
            // Objects with a place are passed over, so when a part is read again for another copy
            // or tile it takes the next free one of that name, and after the last a new one is
            // added.
            if (draft_.object(found).is_listed && !draft_.object(found).is_placed) {
                return found;
            }
        }
        return draft_.Add(context.owner, name);
    }

    // Clips move a thing's animated child, so that is what one sees of it.
    int BearerOfLook(int object) {
        for (const int child : draft_.object(object).children) {
            if (IsAnimatedChild(draft_.object(child).name) && !draft_.object(child).is_placed) {
                // The child is put exactly where its parent stands, so looks made for the parent
                // fit it unchanged. Bodies stay with the parent, as AddBody goes by the owner.
                draft_.Put(child, draft_.PoseOf(object));
                return child;
            }
        }
        return object;
    }

    // ---- Floors

    void ReadFloor(const Entry& entry, Context context) {
        // Comes before ObjectFor, so numbers that throw leave no new object behind.
        std::vector<Floor> floors =
            FloorsOf(entry.line, *FloorUseNamed(entry.word), context.footing, context.paint, draft_);
        const int object = ObjectFor(entry, context);
        if (object != context.owner) {
            // With several floors the object stands at the first; its height is 0.
            draft_.Put(object, floors.front().frame, {floors.front().size.x, 0.0f, floors.front().size.y});
        }
        context.owner = object;
        // Read before the loop moves the floors away. Nested lines count from the first floor, and
        // without a height they are level with it.
        context.footing = {floors.front().frame};
        for (Floor& floor : floors) {
            floor.owner = object;
            // Floors of the root keep a thickness of 0. For others 0 is the same as giving none.
            floor.thick = floor.thick == 0.0f && object != 0 ? 0.15f : floor.thick;
            draft_.plan().floors.push_back(std::move(floor));
        }
        ReadLines(entry.line.node(), context);
    }

    // ---- Things

    void ReadThing(const Entry& entry, const Context& outer) {
        const Thing thing = entry.listed ? draft_.object(*entry.listed).thing : Thing::Other;
        const Vector3 usual = entry.kit != nullptr ? KitSize(entry) : UsualSize(entry.word, thing);

        // May throw, so it runs before ObjectFor adds anything.
        const std::vector<Placement> placements = PlacementsOf(entry.line, outer.footing, usual, draft_);

        Context context = outer;
        context.owner = ObjectFor(entry, outer);
        if (context.owner != outer.owner) {
            // The first placement alone gives the object its pose and action points; further
            // copies add their bodies and looks to the same object.
            PutObject(entry, context, placements.front());
        }
        // Parts of the kit keep what the area's line decided, so their blocks become walls, plain
        // bodies or nothing along with the whole thing.
        if (!outer.IsInKit()) {
            context.body_name = BodyNameOf(entry, thing);
            context.is_wall = entry.line.Flag("wall", false);
        }
        // A group has no look of its own to hang on the animated child, so it leaves that child
        // unplaced.
        const int bearer = entry.listed && entry.word != "group" ? BearerOfLook(context.owner) : context.owner;
        draft_.furnishing(bearer).is_outlined = context.is_outlined;
        for (std::size_t number = 0; number < placements.size(); ++number) {
            const Placement& placement = placements[number];
            // Done anew for each copy, as a line may list colours that the copies take in turn,
            // and before AddLook, which uses them.
            TakePaint(entry.line, outer, number, context);
            AddBody(entry, context, placement, outer.owner == 0);
            AddLook(entry, context, bearer, placement);

            Context inside = context;
            // Nested lines are read once for each copy: three tables with one lamp line get three
            // lamps. Places without a height drop to the floor only while the owner is still the
            // root, as in a plain group; on a thing they are level with it.
            inside.footing = {placement.frame, context.owner == 0};
            ReadLines(entry.line.node(), inside);
        }
    }

    static Vector3 KitSize(const Entry& entry) {
        const Vector3 size = PlanLine(entry.kit->root).Values("size").Over(Vector3::kOne);
        // FootprintOf and AddKit divide by this size.
        if (std::min({size.x, size.y, size.z}) <= 0.0f) {
            throw std::runtime_error("its size in the kit isn't more than 0");
        }
        return size;
    }

    void PutObject(const Entry& entry, Context& context, const Placement& placement) {
        const int object = context.owner;
        const Thing thing = draft_.object(object).thing;
        // The pose is put upright and without stretch, so the stretch has to go into the size.
        const Vector3 size = Scale(placement.frame.Size(), placement.size);
        const Frame front = Frame::Upright(placement.frame.origin, placement.frame.turn);
        // With `turn`, a person and a cupboard given the same number face the same side, which for
        // the person means half a turn more. A `world_turn` is the object's real turn and stays as
        // written.
        const bool turns_round = (LooksAhead(thing) || entry.word == "figure") && !entry.line.Has("world_turn");
        draft_.Put(object, turns_round ? front.Turned({0.0f, 180.0f, 0.0f}) : front, size);
        // Parts of the kit stop here, so action points, warps and bars belong to the area's own
        // lines.
        if (context.IsInKit()) {
            return;
        }
        if (entry.listed && CanBeActedOn(entry)) {
            // AddActionPoints wants the front against "away". That holds for `front` unless the
            // object looks ahead and kept its `world_turn`, so then it is turned here.
            const bool is_reversed = LooksAhead(thing) && !turns_round;
            AddActionPoints(draft_, object, entry.line, is_reversed ? front.Turned({0.0f, 180.0f, 0.0f}) : front, size);
            // Changes the caller's Context: ReadThing outlines the bearer by it, and nested lines
            // and parts inherit it.
            context.is_outlined = true;
        }
        if (thing == Thing::Warp) {
            AddWarpPoints(draft_, object);
        }
        // Barriers with "wall" in their name have bars until the line says no; others have none
        // until it asks.
        const bool is_wall = IsBarrier(thing) && Has(draft_.object(object).name, "wall");
        const std::string_view bars = entry.line.Text("bars", is_wall ? "yes" : "no");
        if (bars != "no" && IsObject(entry, context)) {
            draft_.furnishing(object).bars = bars == "yes" ? "" : bars;
        }
    }

    bool CanBeActedOn(const Entry& entry) {
        const PlannedObject& object = draft_.object(*entry.listed);
        const bool is_usual =
            IsFigure(object.thing) ||
            (object.thing == Thing::Act && object.name.starts_with("prf_") && !IsAnimatedChild(object.name));
        // A "no" wins, whether from the line or from its kit. Otherwise a `touch` in the area's
        // own line opens any listed thing, while one that stands in the kit alone opens nothing
        // beyond the usual.
        return entry.line.Own().Has("touch") || is_usual ? !entry.line.Says("touch", "no") : false;
    }

    static void TakePaint(const PlanLine& line, const Context& outer, std::size_t number, Context& context) {
        // A shape has the colours of the thing that it is in; a thing that names none has its own.
        if (const std::string_view color = line.InTurn("color", number); !color.empty()) {
            context.paint.main = ColorNamed(color, outer.paint);
        }
        if (const std::string_view trim = line.InTurn("trim", number); !trim.empty()) {
            context.paint.trim = ColorNamed(trim, line.Own().Has("trim") ? outer.paint : context.paint);
        }
        if (const std::string_view picture = line.InTurn("picture", number); !picture.empty()) {
            context.picture = picture == "same" ? outer.picture : picture;
        }
    }

    // ---- Bodies

    static std::string_view BodyNameOf(const Entry& entry, Thing thing) {
        // A "no" in the area's line empties the name, which drops the kit's blocks too. A "no" in
        // the kit's root spares the blocks and merely keeps the whole thing from being a body, see
        // HasBody.
        if (entry.line.Own().Says("body", "no")) {
            return {};
        }
        if (thing == Thing::MapWall || thing == Thing::MapWallOut) {
            return thing == Thing::MapWall ? kWallName : kOuterWallName;
        }
        return entry.line.Flag("wall", false) ? kWallName : kBodyName;
    }

    // Inside the kit only blocks are bodies; in an area whatever stands on the floor and is worth walking round.
    bool HasBody(const Entry& entry, const Context& context, const Placement& placement, bool is_on_ground) {
        if (entry.word == "block" || context.IsInKit()) {
            return entry.word == "block";
        }
        if (entry.line.Has("body")) {
            return !entry.line.Says("body", "no");
        }
        const bool is_figure = entry.word == "figure" || (entry.listed && IsFigure(draft_.object(*entry.listed).thing));
        // So a low slab is walked over, and a shape nested in a thing is left to the body of that
        // thing.
        const bool is_shape = ShapeNamed(entry.word) && placement.size.y >= 0.3f && is_on_ground;
        return entry.kit != nullptr || is_figure || is_shape;
    }

    // The kit's numbers grow with the thing.
    static Vector3 FootprintOf(const Entry& entry, const Placement& placement) {
        Vector3 size = placement.size;
        if (const std::string_view body = entry.line.Text("body", "yes"); body != "yes" && body != "no") {
            // A `body` that isn't the line's own comes from the kit, so there is a kit to measure.
            // If the kit is 2 wide with a body of 1, a thing 4 wide gets a body of 2; numbers in
            // the line itself are taken as they are.
            const bool is_own = entry.line.Own().Has("body");
            const Vector3 whole = is_own ? size : KitSize(entry);
            size = Scale(NumbersOf(body).Over(whole), {size.x / whole.x, size.y / whole.y, size.z / whole.z});
        }
        return Scale(size, placement.frame.Size());
    }

    void AddBody(const Entry& entry, const Context& context, const Placement& placement, bool is_on_ground) {
        if (!context.body_name.empty() && HasBody(entry, context, placement, is_on_ground)) {
            const Vector3 size = FootprintOf(entry, placement);
            // Takes a listed child of that name that has no place yet before adding one. Put keeps
            // the marker upright, so the body of a tilted thing doesn't tilt.
            draft_.AddMarker(context.owner, context.body_name, placement.frame,
                             {size.x, std::max(size.y, kLeastBody), size.z});
        }
    }

    // ---- Looks

    void AddLook(const Entry& entry, const Context& context, int bearer, const Placement& placement) {
        // Its axes are as long as the thing is wide, high and deep, so a shape of size 1 fills it.
        // The height tested for dusk below includes the stretch.
        const Frame filled = placement.frame.Stretched(placement.size);
        if (const std::optional<Shape> shape = ShapeNamed(entry.word)) {
            const bool is_dusky = context.is_wall && filled.y.Length() > kHighWall;
            const Color color = context.is_scenery ? Quieter(context.paint.main) : context.paint.main;
            draft_.furnishing(bearer).solids.push_back(
                {*shape, filled, color, entry.line.Number("top", 1.0f), is_dusky ? kDusk : 0.0f});
        } else if (entry.word == "picture") {
            AddPoster(entry, context, bearer, placement);
        } else if (entry.word == "figure") {
            // A figure is an object of its own below the bearer, turned round because figures look
            // ahead.
            const int figure = draft_.Add(bearer, "figure");
            draft_.Put(figure, placement.frame.Turned({0.0f, 180.0f, 0.0f}), placement.frame.Size());
            draft_.furnishing(figure).figure = entry.line.Text("who", "chr_mom");
        } else if (entry.kit != nullptr) {
            AddKit(entry, context, bearer, placement);
        }
    }

    // Flat, so two numbers are its width and height.
    void AddPoster(const Entry& entry, const Context& context, int bearer, const Placement& placement) {
        const Vector3& size = placement.size;
        // Two numbers are read as width and depth, so the height of a picture "2 1" is found in z;
        // with three it is in y.
        const float height = entry.line.Values("size").count == 2 ? size.z : size.y;
        if (!context.picture.empty()) {
            Furnishing& furnishing = draft_.furnishing(bearer);
            furnishing.posters.push_back(
                {std::string(context.picture), placement.frame.Stretched({size.x, height, 1.0f}), context.is_scenery});
            // Objects had theirs from ObjectFor, so this serves scenery, which keeps that of its
            // first picture.
            if (furnishing.source.empty()) {
                furnishing.source = fmt::format("{}:{}", context.layout->file, entry.line.node().line);
            }
        }
    }

    void AddKit(const Entry& entry, const Context& context, int bearer, const Placement& placement) {
        Context inside = context;
        inside.layout = entry.kit;
        inside.owner = bearer;
        // Just for the outermost kit. Kits within it go on using the area's line for names and
        // renames, and cast no shadows of their own.
        if (!context.IsInKit()) {
            inside.thing = &entry.line;
            inside.thing_object = IsObject(entry, context) ? context.owner : 0;
            AddShadow(entry, bearer, placement);
        }
        const Vector3 own = KitSize(entry);
        const Vector3& size = placement.size;
        // Tiles are stretched a little to fill the width exactly. A wall 8.4 wide from a kit 2
        // wide has 4 tiles of 2.1, the first with its middle at -3.15.
        const int tiles = entry.line.Flag("tiles", false) ? std::clamp(engine::RoundToInt(size.x / own.x), 1, 200) : 1;
        const float width = size.x / static_cast<float>(tiles);
        for (int tile = 0; tile < tiles; ++tile) {
            const Frame place =
                placement.frame.Moved({(static_cast<float>(tile) + 0.5f) * width - size.x * 0.5f, 0.0f, 0.0f});
            // Lets the kit's lines keep the numbers of its own size, whatever size the thing has.
            // Its places without a height are level with the thing's foot.
            inside.footing = {place.Stretched({width / own.x, size.y / own.y, size.z / own.z})};
            ReadLines(entry.kit->root, inside);
        }
    }

    // Along both sides of a wall, as far as there is a floor.
    void AddDuskyFloors(int bearer, const Placement& placement) {
        constexpr float kReach = 0.9f;
        const Frame& place = placement.frame;
        const Vector3 size = Scale(placement.size, place.Size());
        // Cut into pieces about 1 wide, so the dusk can stop where the floor does: 3.4 gives 3
        // pieces.
        const int pieces = std::clamp(engine::RoundToInt(size.x), 1, 100);
        const float width = size.x / static_cast<float>(pieces);
        for (const float side : {-1.0f, 1.0f}) {
            for (int piece = 0; piece < pieces; ++piece) {
                const float along = (static_cast<float>(piece) + 0.5f) * width - size.x * 0.5f;
                // Stands on the wall's face. The upright frame has lost the stretch, which is why
                // `size` was scaled first.
                const Frame foot = Frame::Upright(place.origin, place.turn).Moved({along, 0.0f, side * size.z * 0.5f});
                // Looks 0.45 out from the face. A floor more than 0.05 above or below the wall's
                // foot gets no dusk.
                const Floor* floor = FloorAt(draft_.plan().floors, foot.At({0.0f, 0.0f, side * kReach * 0.5f}));
                if (floor != nullptr && std::abs(floor->frame.origin.y - place.origin.y) < 0.05f) {
                    draft_.furnishing(bearer).dusky_floors.push_back(foot.Stretched({width, 1.0f, side * kReach}));
                }
            }
        }
    }

    void AddShadow(const Entry& entry, int bearer, const Placement& placement) {
        if (entry.line.Flag("wall", false) && entry.line.Flag("tiles", false)) {  // no mere doorway or house
            AddDuskyFloors(bearer, placement);
        }
        constexpr float kFlat = 0.1f;  // a mat lies in its own shadow
        if (entry.line.Flag("shadow", true) && placement.size.y > kFlat) {
            draft_.furnishing(bearer).shadows.push_back(placement.frame.Stretched(placement.size));
        }
    }

    Draft draft_;
};

}  // namespace

// The plan must hold its listed objects already, with the root as number 0, since lines look them
// up by name.
void ReadPlan(AreaPlan& plan, const Layout& layout) {
    PlanReader(plan).Read(layout);
}

}  // namespace standin
