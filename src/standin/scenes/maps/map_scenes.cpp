/*
 * Builds a world's map with MapMaker, which makes the listed objects and keeps the root's children
 * as items by short name. Items get cells from the layout's lines or, without a layout, in rows.
 * The ways without a line are added next, then the cells are scaled to the free part of the view,
 * and last each item is drawn as an area or as a dotted way. Drawing relies on the positions and
 * the step that the scaling leaves behind, so the order in Make matters.
 */
#include "standin/scenes/maps/map_scenes.h"

#include <fmt/format.h>

#include <algorithm>
#include <cmath>
#include <map>
#include <stdexcept>

#include "catalogue/rsrc_scene.h"
#include "catalogue/rsrc_sprite.h"
#include "engine/base/lists.h"
#include "engine/base/log.h"
#include "engine/picture/sprite_renderer.h"
#include "standin/art/pictures.h"
#include "standin/names.h"
#include "standin/scenes/area_plan.h"
#include "standin/scenes/maps/miniature.h"

namespace standin {

using engine::SceneObject;
using engine::Vector2;
using engine::Vector3;
using Scene = kvatRsrc::RsrcScene::eID;

namespace {

constexpr std::string_view kLabel = "prf_03_00_icn_name_map";

// The part of the 2D view that the map's panel leaves free.
constexpr Vector2 kRoom = {8.8f, 4.3f};
constexpr Vector2 kMiddle = {0.0f, -0.1f};

SceneObject& AddChild(SceneObject& parent, std::string_view name, const Vector3& place = {}) {
    SceneObject* child = SceneObject::Create(std::string(name), &parent, engine::Keep::Local);
    child->transform().SetLocalPosition(place);
    return *child;
}

// Throws when there is no such picture. The calls all come from within Try, so a wrong name costs
// the rest of one item and not the map.
void Show(SceneObject& object, std::string_view picture, Vector2 size) {
    const engine::SpritePtr sprite = PictureNamed(picture);
    if (sprite == nullptr) {
        throw std::runtime_error(fmt::format("there is no picture '{}'", picture));
    }
    object.Add<engine::SpriteRenderer>()->sprite = FittedInto(size, *sprite);
}

// "bgr" of "spr_03_02_map_scn_bgr", "stp_L" of "spr_03_26_map_stp_L".
std::string ShortName(std::string_view name) {
    name.remove_prefix(name.find("_map_") + 5);
    return std::string(name.substr(name.starts_with("scn_") ? 4 : 0));
}

// Something on the map with a place of its own.
struct Item {
    // Belongs to the tree under the map's root; the item only points to it.
    SceneObject* object;
    // Null for an item that no line of the layout speaks of.
    const LayoutNode* line = nullptr;
    // In steps of the grid, with y upwards. An item without a cell is left out when the map is
    // fitted, gets no miniature of its own and can't be the end of a way.
    std::optional<Vector2> cell = {};
};

class MapMaker {
public:
    explicit MapMaker(Scene scene) : scene_(engine::NameOf(scene)), layout_(FindLayout(scene_)) {
        const std::vector<PlannedObject> objects = ListedObjects(scene);
        root_ = SceneObject::CreateTemplate(std::string(objects.front().name));
        std::vector<SceneObject*> made = {root_.get()};
        for (const PlannedObject& object : std::span(objects).subspan(1)) {
            // Keeps made parallel to objects, so that a parent's index finds its object; parents
            // have to come first.
            made.push_back(&AddChild(*made[object.parent], object.name));
            if (object.parent == 0) {
                // The first object with a short name becomes the item. A later one of the same
                // name stays in the tree only.
                items_.emplace(ShortName(object.name), Item{made.back()});
            }
        }
    }

    engine::Owned<SceneObject> Make() {
        // Cells must be known before they are fitted, and all items must be fitted before any is
        // shown, as a way reads the positions of its ends.
        layout_ != nullptr ? ReadLines() : PutInRows();
        AddWays();
        FitIntoRoom();
        for (const auto& [name, item] : items_) {
            // Each item has a Try of its own, so that one that fails leaves the others to be
            // shown.
            Try(item.line, [&] { name.starts_with("stp_") ? ShowWay(name, item) : ShowArea(name, item); });
        }
        // Gives the tree away, so Make can be called once only.
        return std::move(root_);
    }

private:
    // Reports an error and goes on. An error from a line names the layout's file and the line,
    // others name the scene. A line comes out of layout_, so layout_ is not null where there is
    // one.
    template <class Action>
    void Try(const LayoutNode* line, Action action) {
        try {
            action();
        } catch (const std::exception& error) {
            engine::ReportError(line != nullptr ? fmt::format("{}:{}: {}", layout_->file, line->line, error.what())
                                                : fmt::format("{}: {}", scene_, error.what()));
        }
    }

    void PutInRows() {
        // Eight items give ceil(sqrt(10.4)) = 4 columns, and number 5 (from 0) gets cell (1, -1):
        // rows go down, so their y is negative. Items follow the order of their short names. With
        // no items columns is 0, but then the loop that divides by it doesn't run.
        const int columns = engine::ToInt(std::ceil(std::sqrt(static_cast<float>(items_.size()) * 1.3f)));
        int number = 0;
        for (auto& [name, item] : items_) {
            item.cell = Vector2{static_cast<float>(number % columns), static_cast<float>(-(number / columns))};
            ++number;
        }
    }

    // Code may look for what no row of the scene names: any of the map's sprites.
    Item* Provide(const std::string& name) {
        // The pointer stays good while more items are added, since a std::map doesn't move its
        // entries.
        if (const auto known = items_.find(name); known != items_.end()) {
            return &known->second;
        }
        // The first child's name tells which world's sprites to search: "spr_03_02_map_scn_bgr"
        // leaves the beginning "spr_03_02_map_".
        const std::string_view like = root_->Child(0)->name();
        for (const std::string_view sprite : kvatRsrc::RsrcSprite::kClass.sub_assets) {
            if (sprite.starts_with(like.substr(0, like.find("_map_") + 5)) && ShortName(sprite) == name) {
                return &items_.emplace(name, Item{&AddChild(*root_, sprite)}).first->second;
            }
        }
        return nullptr;
    }

    void ReadLines() {
        for (const LayoutNode& node : layout_->root.parts) {
            Try(&node, [&] {
                const PlanLine line(node);
                line.RefuseOthersThan(" at shows picture scale joins ");
                const std::string own_name = fmt::format("stp_{}", node.line);
                Item* item = node.name == "way"
                                 ? &items_.emplace(own_name, Item{&AddChild(*root_, "way")}).first->second
                                 : Provide(node.name);
                if (item == nullptr) {
                    throw std::runtime_error("nothing on this map is called '" + node.name + "'");
                }
                item->line = &node;
                // A line without "at" clears the cell; the item then keeps the position it was
                // made with.
                item->cell = line.Has("at") ? std::optional(line.Values("at").AsWritten().xy()) : std::nullopt;
            });
        }
    }

    void AddWays() {
        for (const std::string_view sprite : kvatRsrc::RsrcSprite::kClass.sub_assets) {
            if (Has(sprite, "_map_stp_") && WorldOf(sprite) == WorldOf(root_->Child(0)->name())) {
                // Provide leaves known items as they are. Ways made here have neither line nor
                // cell, so their own names must tell what they join.
                Provide(ShortName(sprite));
            }
        }
    }

    void FitIntoRoom() {
        std::optional<engine::Bounds> cells;
        for (const auto& [name, item] : items_) {
            if (item.cell) {
                // Starts from the first cell, as bounds that began at the origin would take in a
                // point where there may be no cell.
                cells = cells.value_or(engine::Bounds{*item.cell, {}});
                cells->Include(Vector3(*item.cell));
            }
        }
        const engine::Bounds all = cells.value_or(engine::Bounds());
        // Cells are counted by their middles, so one is added for the halves at both edges. Cells
        // 4 across and 2 down span 3 by 1, which gives steps of 2.2 by 2.15.
        step_ = {kRoom.x / (all.Size().x + 1.0f), kRoom.y / (all.Size().y + 1.0f)};
        // Keeps a cell from being more than twice as wide as high: a single one would be 8.8 by
        // 4.3 and becomes 8.6 by 4.3.
        step_.x = std::min(step_.x, step_.y * 2.0f);
        for (const auto& [name, item] : items_) {
            if (item.cell) {
                const Vector2 cell = *item.cell - all.centre.xy();
                // Lower rows get a slightly smaller z, so that pictures of two rows that overlap
                // don't share a depth.
                item.object->transform().SetLocalPosition(
                    {kMiddle + Vector2{cell.x * step_.x, cell.y * step_.y}, cell.y * 0.01f});
            }
        }
    }

    void ShowArea(const std::string& name, const Item& item) {
        const LayoutNode none;
        // Without a line an empty node is read, so the lookups fall back to the item's own name
        // and a scale of 1.
        const PlanLine line(item.line != nullptr ? *item.line : none);
        const std::optional<Scene> area = AreaNamed(line.Text("shows", name), WorldOf(scene_));
        const Vector2 size = step_ * (0.88f * line.Number("scale", 1.0f));
        // Only an area that the line asks for must exist. An item's own name may match none, as
        // when it stands for two.
        if (line.Has("shows") && !area) {
            throw std::runtime_error(fmt::format("there is no area '{}'", line.Text("shows")));
        }
        // A picture named in the line goes before the miniature, and is shown even without a cell.
        if (line.Has("picture")) {
            Show(*item.object, line.Text("picture"), size);
        } else if (area && item.cell) {
            item.object->Add<engine::SpriteRenderer>()->sprite =
                FittedInto(size, *MiniatureOf(*area, item.object->name()));
        }
        // Some items stand for two areas. Where none is shown for both, they lie side by side.
        const auto places = static_cast<float>(item.object->ChildCount());
        for (SceneObject* place : item.object->Children()) {
            // Two places get shares -0.25 and 0.25, the middles of the item's left and right
            // halves.
            const float share = (static_cast<float>(place->SiblingIndex()) + 0.5f) / places - 0.5f;
            place->transform().SetLocalPosition({share * size.x, 0.1f, -0.5f});
            // A single place stands for the item's area; several are each looked up by their own
            // name.
            const std::optional<Scene> own =
                places > 1.0f ? AreaNamed(ShortName(place->name()), WorldOf(scene_)) : area;
            if (own && !area && !line.Has("picture")) {
                // The offset takes back the place's own 0.1 and -0.5, so the miniature lies level
                // with the item while the place stays in front. It hangs on the place, which
                // leaves the item's children as they were counted.
                AddChild(*place, "area", {0.0f, -0.1f, 0.5f}).Add<engine::SpriteRenderer>()->sprite =
                    FittedInto({size.x / places, size.y}, *MiniatureOf(*own, place->name()));
            }
            AddSign(*place, own, size / places);
        }
    }

    static void AddSign(SceneObject& place, std::optional<Scene> area, Vector2 size) {
        SceneObject& label = place.FindChild(kLabel) != nullptr ? *place.FindChild(kLabel) : AddChild(place, kLabel);
        // Towards the lower left corner. Miniatures are 3 to 2, so in a wider box the height
        // decides how far left that corner is. The last 0.1 of y makes up for the place's lift.
        label.transform().SetLocalPosition({std::min(size.x, size.y * 1.5f) * -0.4f, size.y * -0.35f - 0.1f, 0.1f});
        const Layout* layout = area ? FindLayout(engine::NameOf(*area)) : nullptr;
        // Without a sign in the area's layout the label is still there and in position, but has no
        // picture.
        if (layout != nullptr && PlanLine(layout->root).Has("sign")) {
            Show(label, "map_sign", {0.52f, 0.52f});
            Show(AddChild(label, "sign", {0.0f, 0.0f, -0.01f}), PlanLine(layout->root).Text("sign"), {0.32f, 0.32f});
        }
    }

    // Those that a pair in its line names, else those that its own name has in it.
    std::vector<Vector3> EndsOf(const std::string& name, const Item& way, std::string_view pair) const {
        const std::vector<std::string_view> named = SplitAt(pair, ' ');
        std::vector<Vector3> ends;
        for (const auto& [other, item] : items_) {
            // Names in a pair must be an item's whole short name. Without a line it is enough that
            // the way's name has the other's in it.
            const bool is_end = way.line != nullptr ? engine::Contains(named, other)
                                                    : Has(kvatRsrc::IdNameOf(name), kvatRsrc::IdNameOf(other));
            // The cell also keeps a way made by AddWays from being its own end, since its name
            // matches itself.
            if (is_end && item.cell) {
                ends.push_back(item.object->transform().LocalPosition());
            }
        }
        // Only a written pair is an error. A way known by its name alone that lacks two ends just
        // gets no dots.
        if (way.line != nullptr && ends.size() != 2 && !named.empty()) {
            throw std::runtime_error("a way joins two areas that have a place");
        }
        return ends;
    }

    void ShowWay(const std::string& name, const Item& way) {
        if (way.line == nullptr) {
            return AddDots(way, EndsOf(name, way, {}));
        }
        for (const std::string_view pair : PlanLine(*way.line).List("joins")) {
            AddDots(way, EndsOf(name, way, pair));
        }
    }

    static void AddDots(const Item& way, const std::vector<Vector3>& ends) {
        constexpr float kDotSpacing = 0.17f;
        // Rounds the number of gaps so that the dots are evenly spaced. Ends 2.2 apart give 13
        // gaps and 12 dots, as the loop leaves out both ends.
        const int dots = ends.size() == 2 ? engine::RoundToInt(Distance(ends[0], ends[1]) / kDotSpacing) : 0;
        for (int dot = 1; dot < dots; ++dot) {
            const Vector3 place = Lerp(ends[0], ends[1], static_cast<float>(dot) / static_cast<float>(dots));
            // A z of its own, in place of that of the ends, puts the dots behind the areas'
            // pictures.
            Show(AddChild(*way.object, "dot", {place.xy(), 0.3f}), "map_dot", {0.11f, 0.11f});
        }
    }

    // Must stay declared before layout_, whose initializer reads it.
    std::string_view scene_;
    const Layout* layout_;
    engine::Owned<SceneObject> root_;
    std::map<std::string, Item> items_;  // by their short names
    // Set by FitIntoRoom and read by ShowArea for the size of the pictures.
    Vector2 step_;                       // from cell to cell
};

}  // namespace

engine::Owned<SceneObject> MakeMap(Scene scene) {
    return MapMaker(scene).Make();
}

}  // namespace standin
