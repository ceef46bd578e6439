/*
 * Turns an area's plan into scene objects below a given root. AreaBuilder walks the planned list
 * once, front to back: it takes over a child that is already there or creates a new one, sets its
 * pose and dresses it according to its kind. The pointers made so far are kept under the same
 * indices as the plan, which is how a child finds its parent. The ground is added after all
 * objects.
 */
#include "standin/scenes/guessed/guessed_area.h"

#include <algorithm>

#include "engine/animation/animator.h"
#include "engine/physics3d/collider.h"
#include "engine/picture/mesh_renderer.h"
#include "engine/picture/sprite_renderer.h"
#include "standin/art/pictures.h"
#include "standin/figures/figures.h"
#include "standin/layout/components.h"
#include "standin/names.h"
#include "standin/scenes/guessed/ground.h"
#include "standin/scenes/guessed/things.h"

namespace standin {

using engine::Keep;
using engine::Rect;
using engine::SceneObject;
using engine::Vector3;

namespace {

// Makes an area's objects as they are planned.
class AreaBuilder {
public:
    // One slot for each planned object, empty until Build gets there. The plan is held by
    // reference and has to outlive the builder.
    explicit AreaBuilder(const AreaPlan& plan) : plan_(plan), made_(plan.objects.size()) {}

    // The plan has to hold at least the root, whose slot is filled with the object passed in; it
    // is neither moved nor dressed here. Parents come before their children in the plan, so the
    // parent's slot is already filled when it is read.
    void Build(SceneObject& root) {
        made_.front() = &root;
        for (std::size_t i = 1; i < plan_.objects.size(); ++i) {
            const PlannedObject& object = plan_.objects[i];
            SceneObject* parent = made_[object.parent];
            made_[i] = MadeByRule(*parent, object);
            if (made_[i] == nullptr) {
                // The pose is set before Dress, because LowerMarkers works with positions in the
                // world. An object found by MadeByRule skips this whole block and keeps the pose
                // and parts it has, but its planned children are still built below it.
                made_[i] = SceneObject::Create(std::string(object.name), parent, Keep::Local);
                made_[i]->transform().SetLocalPosition(object.position);
                made_[i]->transform().SetLocalEulerAngles({0.0f, object.turn, 0.0f});
                Dress(*made_[i], object);
            }
        }
        // As the ground comes last, MadeByRule can't mistake it for a planned object of the same
        // name.
        ShowGround(root, plan_);
    }

private:
    // What a thing brings along, like the picture of a warp's icon, isn't made twice.
    static SceneObject* MadeByRule(SceneObject& parent, const PlannedObject& object) {
        // The parent was dressed before its children's turn came, so whatever that added can be
        // found here. Things of a known kind are always created anew.
        return object.thing == Thing::Other ? parent.FindChild(object.name) : nullptr;
    }

    void Dress(SceneObject& made, const PlannedObject& object) {
        std::vector<std::string_view> rows;
        for (const int child : object.children) {
            rows.push_back(plan_.objects[child].name);
        }
        Dressing dressing{.size = object.size, .rows_below = rows};
        // A listed picture gets its sprite and nothing else: the return also skips the markers and
        // the switching off of dummies further down.
        if (object.is_flat && object.is_listed) {
            made.Add<engine::SpriteRenderer>()->sprite = PictureOf(object.name);
            return;
        }
        switch (object.thing) {
            case Thing::Group:
                // A group has no look of its own. The one named "map" is switched off, yet its
                // children are still made.
                made.SetActive(object.name != "map");
                return;
            case Thing::Background:
                ShowScenery(made);
                return;
            case Thing::MapFloor:
                // The main floor gets colliders here and no mesh, since its look comes from
                // ShowGround. The other floors are drawn as patches.
                object.is_main ? AddFloor(made, object) : ShowPatch(made, object.size);
                break;
            case Thing::MapWallOut:
                made.Add<engine::MeshCollider>()->SetMesh(WallRing(object.size));
                break;
            case Thing::Act:
                dressing.can_act = object.name.starts_with("prf_");
                // Only a thing that stands on the floor itself and isn't walked on blocks the way;
                // one that lies on another thing doesn't.
                dressing.is_solid = object.is_placed && !IsWalkedOn(object.name);
                break;
            case Thing::Other:
                if (IsInCanvas(object)) {
                    ShowHiddenImage(made);
                }
                break;
            default:
                dressing.is_dummy = object.is_dummy;
                dressing.has_approach_point = object.is_placed;  // else it would lie in the one who holds it
                break;
        }
        // This has to come before the steps below, which look for the renderers, shadow, bones and
        // markers among what the object now has.
        DressObject(made, dressing);
        if (object.thing == Thing::Act) {
            DressThing(made, object);
        } else if (object.thing == Thing::Warp) {
            ShowWayOut(made);
        } else if (object.thing == Thing::Effect && Has(object.name, "eff_bg")) {
            made.Get<engine::SpriteRenderer>()->sprite = nullptr;  // the air of an area, not a thing in it
        }
        if (!object.is_placed) {
            LowerMarkers(made);
            if (SceneObject* shadow = made.FindChild(kShadow)) {
                shadow->SetActive(false);  // it would lie in the air
            }
            const bool is_held = object.thing == Thing::Person && !object.is_dummy;
            if (is_held && !Has(object.name, "bab")) {
                made.FindChild(kBones)->transform().SetLocalScale(Vector3::kOne * 0.4f);  // sits on somebody's arm
            }
        }
        // Comes last, so a dummy is fully dressed and only switched off.
        if (object.is_dummy) {
            made.SetActive(false);
        }
    }

    // Patches sound different. So that she doesn't touch the floor itself there, it lies deeper below them.
    void AddFloor(SceneObject& made, const PlannedObject& floor) const {
        // Rectangles lie in the floor's own plane, around its middle: their x is the floor's x,
        // their y its z.
        std::vector<Rect> beside = {{floor.size.x * -0.5f, floor.size.z * -0.5f, floor.size.x, floor.size.z}};
        const engine::Quaternion to_floor = engine::Quaternion::Euler(0.0f, -floor.turn, 0.0f);
        for (const PlannedObject& patch : plan_.objects) {
            // Rectangles can't be turned against each other, so only patches with exactly the
            // floor's turn are cut out. The difference of the two places is turned back by that
            // angle to get it along the floor's axes.
            if (patch.thing == Thing::MapFloor && !patch.is_main && patch.turn == floor.turn) {
                const Vector3 place = to_floor * (plan_.PlaceOf(patch) - plan_.PlaceOf(floor));
                beside = CutOut(
                    beside, {place.x - patch.size.x * 0.5f, place.z - patch.size.z * 0.5f, patch.size.x, patch.size.z});
            }
        }
        for (const Rect& piece : beside) {
            AddSlab(made, piece, 0.0f, floor.size.y);
        }
        // One slab under the whole floor, 0.1 lower, closes the holes that were cut for the
        // patches.
        AddSlab(made, {floor.size.x * -0.5f, floor.size.z * -0.5f, floor.size.x, floor.size.z}, -0.1f, floor.size.y);
    }

    // `top` is the height of the upper face, and the centre lies half a thickness below it: a top
    // of -0.1 with a thickness of 0.2 gives -0.2.
    static void AddSlab(SceneObject& floor, const Rect& area, float top, float thickness) {
        auto* slab = floor.Add<engine::BoxCollider>();
        slab->SetCentre({area.Centre().x, top - thickness * 0.5f, area.Centre().y});
        slab->SetSize({area.width, thickness, area.height});
    }

    // Splits each piece that the hole touches into up to four that don't overlap: full-height
    // strips to the left and right, and what remains below and above between them. A piece of 10
    // by 8 at (0, 0) with a hole of 3 by 3 at (4, 2) leaves 4 by 8, 3 by 8, 3 by 2 and 3 by 3,
    // together 71 of the 80.
    static std::vector<Rect> CutOut(const std::vector<Rect>& pieces, const Rect& hole) {
        std::vector<Rect> rest;
        for (const Rect& piece : pieces) {
            if (!piece.Overlaps(hole)) {
                rest.push_back(piece);
                continue;
            }
            const float left = std::max(piece.x, hole.x);
            const float right = std::min(piece.Right(), hole.Right());
            for (const Rect& part : {Rect{piece.x, piece.y, left - piece.x, piece.height},
                                     Rect{right, piece.y, piece.Right() - right, piece.height},
                                     Rect{left, piece.y, right - left, hole.y - piece.y},
                                     Rect{left, hole.Top(), right - left, piece.Top() - hole.Top()}}) {
                // Where the hole reaches to the edge of the piece or past it, the strip there has
                // no size or a negative one and is dropped.
                if (part.width > 0.0f && part.height > 0.0f) {
                    rest.push_back(part);
                }
            }
        }
        return rest;
    }

    void DressThing(SceneObject& made, const PlannedObject& object) const {
        // Many have pictures, or are shown by their animated child.
        if (made.Get<engine::MeshRenderer>() != nullptr) {
            const bool holds_things = std::ranges::any_of(
                object.children, [this](int child) { return plan_.objects[child].thing == Thing::Act; });
            ShowThing(made, object.size, holds_things);
        }
        made.GetOrAdd<engine::Animator>();  // for those whose clips code plays
        if (HasWord(object.name, "obj")) {
            AddNamed(made, "FieldObjectOffsetSettings");  // for those that can be carried
        }
    }

    // What lies on another thing is reached from the floor, too.
    void LowerMarkers(SceneObject& made) const {
        // The grid's middle is given from the root, so the root's height is added to get the
        // floor's height in the world. The markers keep their x and z.
        const float floor = plan_.objects.front().position.y + plan_.grid.middle.y;
        for (SceneObject* marker : made.Children()) {
            const Thing thing = ThingOf(marker->name());
            if (thing == Thing::ApproachPoint || thing == Thing::Sensor) {
                Vector3 place = marker->transform().Position();
                place.y = floor;
                marker->transform().SetPosition(place);
            }
        }
    }

    bool IsInCanvas(const PlannedObject& object) const {
        return plan_.objects[object.parent].thing == Thing::FadeCanvas;
    }

    const AreaPlan& plan_;
    std::vector<SceneObject*> made_;
};

}  // namespace

// The builder lives only for this statement; the objects it made stay in the scene below `root`.
void BuildGuessedArea(SceneObject& root, const AreaPlan& plan) {
    AreaBuilder(plan).Build(root);
}

}  // namespace standin
