/*
 * Turns an element into a scene object: sprite, position, depth, collider and child objects.
 * BuildDrawn hands films to BuildFilm and everything else to Build, which calls itself for the
 * children that the drawing left out. Lengths are in the drawing's own measure, y downwards, until
 * InUnits or kPixelsPerUnit turns them into units. The helpers throw at a mistake, and BuildDrawn
 * catches and reports it.
 */
#include "standin/drawings/drawn_objects.h"

#include <algorithm>

#include "engine/base/log.h"
#include "engine/physics2d/collider2d.h"
#include "engine/picture/sprite_renderer.h"
#include "engine/scene/scene_object.h"
#include "standin/art/pictures.h"
#include "standin/drawings/drawing.h"
#include "standin/drawings/film.h"
#include "standin/drawings/shape.h"

namespace standin {

using engine::SceneObject;
using engine::Vector2;

namespace {

constexpr Vector2 kDepths = {0.9f, 0.1f};  // of a file's first and last part
constexpr float kChildStep = 0.001f;       // each child lies this much nearer than the one before
// With 0.001 / 16 = 0.0000625 between them, up to 15 children of a child fit before the next
// child's depth.
constexpr float kFinerSteps = 16.0f;       // and its own children between it and the next

bool IsSpriteName(std::string_view id) {
    return IsAssetName(id) && id.starts_with("spr");
}

// The sprite of the catalogue that the element is; empty when it is none.
std::string_view SpriteNameOf(const Element& element) {
    const std::vector<std::string_view> ids = element.Ids();
    const auto found = std::ranges::find_if(ids, IsSpriteName);
    return found != ids.end() ? *found : std::string_view();
}

// Spreads the file's sprites and templates evenly between two depths, in the file's order. Three
// parts get 0.9, 0.5 and 0.1. Elements that are no such part, or lie in defs, get 0.
float DepthInFile(const Element& element) {
    if (element.IsInDefs() || !element.IsAsset()) {
        return 0.0f;
    }
    const Element& root = element.Root();
    std::vector<const Element*> parts = root.Tree();
    std::erase_if(parts, [](const Element* part) { return part->IsInDefs() || !part->IsAsset(); });
    const Vector2 depths = root.Has("depth") ? PairOf(root["depth"]) : kDepths;
    const auto before = static_cast<float>(std::ranges::find(parts, &element) - parts.begin());
    // The divisor is at least 1, so a part that is alone in its file gets the first depth instead
    // of a division by zero.
    return engine::Lerp(depths.x, depths.y, before / static_cast<float>(std::max<std::size_t>(parts.size() - 1, 1)));
}

bool MayOverlap(const Element& element) {
    // The mark also holds for everything below the element that has it.
    return element["overlaps"] == "yes" || (element.parent != nullptr && MayOverlap(*element.parent));
}

void AddPolygon(SceneObject& object, std::vector<Vector2> corners) {
    if (corners.size() < 3) {
        throw std::runtime_error("a polygon to touch needs three corners");
    }
    std::ranges::transform(corners, corners.begin(), InUnits);
    object.Add<engine::PolygonCollider2D>()->SetPoints(std::move(corners));
}

// "box", "box 80 60", "box 80 60 0 -20", "circle 30", "circle 30 0 -20" ...
void AddCollider(SceneObject& object, std::string_view touch, const Drawing& drawing) {
    const std::string_view kind = touch.substr(0, touch.find(' '));
    // Begins with the blank after the kind, or is empty when the kind stands alone.
    const std::string_view rest = touch.substr(kind.size());
    if (kind == "polygon") {
        return AddPolygon(object, rest.empty() ? drawing.outline : ReadPoints(rest));
    }
    std::vector<float> n = ReadNumbers(rest);
    if (kind == "circle" && !n.empty()) {
        // A circle is written by its radius but goes on as a square box: "circle 30 0 -20" becomes
        // 60 60 0 -20, and further down a radius of 0.3 units and an offset of 0, 0.2.
        n.insert(n.begin(), n.front() *= 2.0f);
    }
    // Two numbers are a size round the origin, four a size and its centre. With none the area is
    // what the drawing's shapes cover, outlines not counted.
    const Extent area = n.size() == 2   ? Extent::Around({}, {n[0], n[1]})
                        : n.size() == 4 ? Extent::Around({n[2], n[3]}, {n[0], n[1]})
                        : n.empty()     ? drawing.Body()
                                        : Extent();
    if (area.IsEmpty() || (kind != "box" && kind != "capsule" && kind != "circle")) {
        throw std::runtime_error("touch=\"" + std::string(touch) + "\" is no shape, or has no size");
    }
    const Vector2 size = area.Size() / kPixelsPerUnit;
    if (kind == "box") {
        object.Add<engine::BoxCollider2D>()->SetSize(size);
    } else if (kind == "capsule") {
        object.Add<engine::CapsuleCollider2D>()->SetSize(size);
    } else {
        object.Add<engine::CircleCollider2D>()->SetRadius(std::max(size.x, size.y) * 0.5f);
    }
    object.Get<engine::Collider2D>()->SetOffset(InUnits(area.Centre()));
}

// Where an element only places a sprite of the catalogue, its object shows that very sprite: code may ask for its name.
std::string_view ShownSprite(const Element& element) {
    constexpr std::string_view kChanges[] = {"size",    "fill", "stroke", "stroke-width",
                                             "opacity", "show", "hide",   "box"};
    const auto is_set = [&element](std::string_view attribute) { return element.Has(attribute); };
    // An element that is a sprite itself keeps its own name. A use that changes the look needs a
    // picture of its own, so the used sprite's name is not taken.
    if (!SpriteNameOf(element).empty() || element.tag != "use" || std::ranges::any_of(kChanges, is_set)) {
        return SpriteNameOf(element);
    }
    // Without a '#', npos + 1 wraps round to 0 and the whole href is taken.
    const std::string_view used = element["href"].substr(element["href"].find('#') + 1);
    return IsSpriteName(used) ? used : std::string_view();
}

void Build(SceneObject& object, const Element& element, Placing placing, float depth, float child_step) {
    const bool is_sprite = !SpriteNameOf(element).empty();
    const Drawing drawing = is_sprite ? DrawPicture(element) : DrawObject(element);
    if (is_sprite) {  // its picture is turned and scaled already
        placing = Placing::Moved(placing.origin);
    }
    object.transform().SetLocalPosition({InUnits(placing.origin), element.Has("z") ? PairOf(element["z"]).x : depth});
    // Turned the other way, because y points down in the drawing and up in the scene.
    object.transform().SetLocalEulerAngles({0.0f, 0.0f, -placing.Turn()});
    object.transform().SetLocalScale({placing.Scale(), 1.0f});
    if (!drawing.IsEmpty()) {
        const std::string_view sprite = ShownSprite(element);
        object.GetOrAdd<engine::SpriteRenderer>()->sprite =
            sprite.empty() ? SpriteOf(drawing, object.name(), element.Where()) : PictureNamed(sprite);
    }
    if (element.Has("touch")) {
        AddCollider(object, element["touch"], drawing);
    }
    if (MayOverlap(element)) {
        object.Add<MeantToOverlap>();
    }
    float child_depth = 0.0f;
    for (const Drawing::Child& child : drawing.children) {
        // The child's depth counts from its parent, and each is lowered by one step, so later ones
        // lie nearer. The steps go on even past a child whose "z" sets its own depth.
        Build(*SceneObject::Create(std::string((*child.element)["name"]), &object, engine::Keep::Local), *child.element,
              child.placing, child_depth -= child_step, child_step / kFinerSteps);
    }
    if (element.IsHidden()) {
        object.SetActive(false);
    }
}

}  // namespace

void BuildDrawn(SceneObject& object, const Element& element) {
    // A film's object keeps the position it has: BuildFilm sets only its scale, and depth and
    // placing are not read.
    if (IsFilm(element)) {
        return BuildFilm(object, element);
    }
    try {
        Build(object, element, PlacingInFile(element), DepthInFile(element), kChildStep);
    } catch (const DrawingError& error) {
        engine::ReportError(error.what());
    } catch (const std::runtime_error& error) {
        engine::ReportError(DrawingError(element, error.what()).what());
    }
}

}  // namespace standin
