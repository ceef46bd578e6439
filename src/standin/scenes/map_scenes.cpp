/*
 * Builds a world's map as a tree of scene objects from the scene's listed rows. MakeMap makes one
 * object per row, puts the root's direct children in a grid with a picture each, and gives the
 * places on them a label. AddSteps then puts the step sprites, which have no rows, between the
 * areas. It takes the root's children as areas and reads their positions, so it has to run after
 * the grid is laid.
 */
#include "standin/scenes/map_scenes.h"

#include <algorithm>
#include <cmath>
#include <vector>

#include "catalogue/rsrc_sprite.h"
#include "engine/picture/sprite_renderer.h"
#include "standin/art/pictures.h"
#include "standin/names.h"
#include "standin/scenes/areas/area_objects.h"
#include "standin/scenes/areas/things.h"

namespace standin {

using engine::Keep;
using engine::SceneObject;
using engine::Vector2;
using engine::Vector3;

namespace {

constexpr std::string_view kPlace = "prf_03_00_icn_map_";
constexpr std::string_view kLabel = "prf_03_00_icn_name_map";

// The part of the 2D view that the map's panel leaves free.
constexpr float kWidth = 8.8f;
constexpr float kHeight = 3.7f;
constexpr float kMiddle = -0.15f;

// Scales by the width or by 1.4 times the height, whichever is greater, so the height stays within
// width / 1.4. A sprite of 1 by 1 shown at 0.8 is scaled by 0.57.
void Show(SceneObject& object, const engine::SpritePtr& sprite, float width) {
    object.Add<engine::SpriteRenderer>()->sprite = sprite;
    const Vector3 size = sprite->bounds().Size();
    object.transform().SetLocalScale(Vector3::kOne * (width / std::max(size.x, size.y * 1.4f)));
}

// The place's name must begin with kPlace, as what follows that prefix picks the sign:
// "prf_03_00_icn_map_cm" asks for "icn_cm".
void ShowLabel(SceneObject& label, std::string_view place) {
    label.transform().SetLocalPosition({0.0f, -0.5f, -0.1f});
    Show(label, SignFor("icn_" + std::string(place.substr(kPlace.size()))), 0.8f);
}

std::string WithoutLines(std::string_view name) {
    std::string letters(name);
    std::erase(letters, '_');
    return letters;
}

// Steps between the areas that their names tell; they have no rows.
void AddSteps(SceneObject& root, std::string_view world) {  // "03_02"
    // A copy taken before the loop adds steps to the same root, so that no step is taken for an
    // area.
    const std::vector<SceneObject*> areas = root.Children();
    const std::string beginning = "spr_" + std::string(world) + "_map_stp_";
    std::vector<std::string_view> names;
    for (const std::string_view name : kvatRsrc::RsrcSprite::kClass.sub_assets) {
        if (name.starts_with(beginning)) {
            names.push_back(name);
        }
    }
    for (std::size_t i = 0; i < names.size(); ++i) {
        // Spreads the steps evenly about the middle: two of them get shares -0.25 and 0.25, which
        // is x -2.2 and 2.2.
        const float share = (static_cast<float>(i) + 0.5f) / static_cast<float>(names.size()) - 0.5f;
        const Vector3 row = {share * kWidth, kMiddle, 0.0f};
        Vector3 between;
        int ends = 0;
        for (const SceneObject* area : areas) {
            const std::string word = WithoutLines(area->name().substr(area->name().find("_scn_") + 5));
            if (Has(WithoutLines(names[i].substr(beginning.size())), word)) {
                between += area->transform().LocalPosition();
                ++ends;
            }
        }
        SceneObject* step = SceneObject::Create(std::string(names[i]), &root, Keep::Local);
        // Only a step whose name matches exactly two areas goes halfway between them. With none,
        // one or more than two, it keeps its place in the row.
        Vector3 place = ends == 2 ? between / 2.0f : row;
        // Compared before the shift in depth below, while place is still level with the areas. A
        // step within 0.3 of an area moves up by 0.6.
        const bool covers_area = std::ranges::any_of(areas, [&place](const SceneObject* area) {
            return engine::Distance(area->transform().LocalPosition(), place) < 0.3f;
        });
        place += {0.0f, covers_area ? 0.6f : 0.0f, -0.05f};
        step->transform().SetLocalPosition(place);
        Show(*step, SpriteNamed(names[i]), 0.4f);
    }
}

}  // namespace

engine::Owned<SceneObject> MakeMap(kvatRsrc::RsrcScene::eID scene) {
    const std::vector<PlannedObject> objects = ListedObjects(scene);
    engine::Owned<SceneObject> root = SceneObject::CreateTemplate(std::string(objects.front().name));
    const auto count = static_cast<int>(objects.front().children.size());
    // Seven areas give ceil(sqrt(12.6)) = 4 columns and 2 rows, so cells of 2.2 by 1.85. The limit
    // to count keeps a single area from getting a second, empty column.
    const int columns = std::min(count, engine::ToInt(std::ceil(std::sqrt(static_cast<float>(count) * 1.8f))));
    const int rows = (count + columns - 1) / columns;
    const Vector2 cell = {kWidth / static_cast<float>(columns), kHeight / static_cast<float>(rows)};

    // Runs parallel to objects, so that a row's parent index finds its object. This needs parents
    // to be listed before their children.
    std::vector<SceneObject*> made = {root.get()};
    int areas = 0;
    for (std::size_t i = 1; i < objects.size(); ++i) {
        const PlannedObject& object = objects[i];
        SceneObject* parent = made[object.parent];
        made.push_back(SceneObject::Create(std::string(object.name), parent, Keep::Local));
        SceneObject& here = *made.back();
        if (object.parent == 0) {
            // Fills the grid from left to right and from the top down. Of seven areas, number 5
            // (from 0) lands in column 1, row 1, at x -1.1 and y -1.075.
            const auto column = static_cast<float>(areas % columns);
            const auto row = static_cast<float>(areas / columns);
            here.transform().SetLocalPosition(
                {(column + 0.5f) * cell.x - kWidth * 0.5f, kMiddle + kHeight * 0.5f - (row + 0.5f) * cell.y, 0.0f});
            Show(here, PictureOf(object.name), std::min(cell.x * 0.9f, cell.y * 1.3f));
            ++areas;
        } else if (object.name == kLabel) {
            ShowLabel(here, parent->name());
        } else {
            // Of its own size on a picture that may be of any.
            const float scale = 1.0f / parent->transform().LocalScale().x;
            // The object is already a child of its parent here, so one is taken off to count only
            // the siblings before it.
            const auto others = static_cast<float>(parent->ChildCount() - 1);
            here.transform().SetLocalPosition({0.7f * others * scale, 0.0f, -0.1f});
            here.transform().SetLocalScale(Vector3::kOne * scale);
        }
    }
    // Waits until all rows are made: a label listed after its place would otherwise get a double.
    for (std::size_t i = 1; i < objects.size(); ++i) {
        if (objects[i].name.starts_with(kPlace) && made[i]->FindChild(kLabel) == nullptr) {
            ShowLabel(*SceneObject::Create(std::string(kLabel), made[i], Keep::Local), objects[i].name);
        }
    }
    AddSteps(*root, objects[1].name.substr(4, 5));
    return root;
}

}  // namespace standin
