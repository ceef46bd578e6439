/*
 * Mixes the curves of several clips into one value per property and object, and writes the result
 * to transforms and components. Bind resolves each curve's path to an index into a list of parts;
 * Begin forgets the last values, Add folds in one weighted clip, and Write puts out what was
 * driven. The parts list only grows, so the indices in older bindings stay valid while new clips
 * are bound. Driven properties are kept as bits in the order of the Animated enumeration, and
 * several steps rely on that order.
 */
#include "engine/animation/pose.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include "engine/animation/displacement.h"
#include "engine/physics2d/collider2d.h"
#include "engine/physics3d/collider.h"
#include "engine/picture/camera.h"
#include "engine/picture/sprite_renderer.h"
#include "engine/ui/graphic.h"

namespace engine {

namespace {

constexpr unsigned BitOf(Animated property) {
    return 1u << static_cast<int>(property);
}

bool IsAngle(Animated property) {
    return property >= Animated::AngleX && property <= Animated::AngleZ;
}

// A leading * searches everything below for a name that ends with the text after it. "*lid/hinge"
// splits into the step "*lid" and the rest "hinge", which is looked up from the first match; if it
// isn't found there, no other match is tried.
SceneObject* Find(SceneObject& root, std::string_view path) {
    if (!path.starts_with('*')) {
        return root.FindPath(path);
    }
    const std::string_view step = path.substr(0, path.find('/'));
    const std::string_view rest = path.substr(std::min(step.size() + 1, path.size()));
    for (SceneObject* object : root.AllBelow()) {
        if (object->name().ends_with(step.substr(1))) {
            return Find(*object, rest);
        }
    }
    return nullptr;
}

}  // namespace

int Pose::PartAt(SceneObject& root, std::string_view path) {
    auto part = std::ranges::find(parts_, path, &Part::path);
    if (part == parts_.end()) {
        part = parts_.emplace(part);
        part->path = path;
    }
    // Looked up again for a known path too, which also updates the earlier bindings that share the
    // part.
    part->object = Find(root, path);
    return static_cast<int>(part - parts_.begin());
}

ClipBinding Pose::Bind(SceneObject& root, AnimationClipPtr clip) {
    ClipBinding binding;
    if (clip != nullptr) {
        for (std::size_t i = 0; i < clip->curves.size(); ++i) {
            const bool is_same_object = i > 0 && clip->curves[i].path == clip->curves[i - 1].path;
            binding.parts.push_back(is_same_object ? binding.parts.back() : PartAt(root, clip->curves[i].path));
        }
        binding.clip = std::move(clip);
    }
    return binding;
}

void Pose::Begin() {
    layer_ = 0;
    for (Part& part : parts_) {
        // Clearing the bits is enough: a mix without its bit is treated as new and overwritten.
        part.driven = 0;
    }
}

void Pose::Add(const ClipBinding& binding, double time, float weight) {
    if (binding.clip == nullptr || weight <= 0.0f) {
        return;
    }
    for (std::size_t i = 0; i < binding.parts.size(); ++i) {
        const ClipCurve& curve = binding.clip->curves[i];
        Part& part = parts_[static_cast<std::size_t>(binding.parts[i])];
        Mix& mix = part.mixes[static_cast<std::size_t>(curve.property)];
        const float value = binding.clip->Sample(curve, time);
        // A value from a lower layer counts as absent, so a higher layer replaces it whole,
        // whatever its weight.
        const bool is_first = (part.driven & BitOf(curve.property)) == 0 || mix.layer != layer_;
        if (curve.property == Animated::Sprite) {
            if (value == kSpriteAsItIs) {
                continue;
            }
            if (is_first || weight > mix.weight) {  // sprites don't blend: the heaviest shows
                mix = {value, weight, layer_};
                const auto& sprites = binding.clip->sprites;
                const int index = ToInt(value);
                part.sprite = index >= 0 && std::cmp_less(index, sprites.size()) ? sprites[index] : nullptr;
            }
        } else if (is_first) {
            mix = {value, weight, layer_};
        } else {
            float difference = value - mix.value;
            if (IsAngle(curve.property)) {
                // From 350 to 10 the plain difference is -340 and the remainder 20; at equal
                // weights that mixes to 360 instead of 180.
                difference = std::remainder(difference, 360.0f);  // the short way round
            }
            mix.weight += weight;
            // A running average, so the weights needn't add up to 1: 10 at weight 0.2, then 20 at
            // weight 0.6, gives 10 + 10 * 0.75 = 17.5.
            mix.value += difference * (weight / mix.weight);
        }
        part.driven |= BitOf(curve.property);
    }
}

void Pose::Write() {
    // Activity is switched last and from a local list: the hooks may destroy the animated object
    // and this pose with it, so parts_ isn't touched once switching has begun.
    std::vector<std::pair<Ref<SceneObject>, bool>> switched;
    for (Part& part : parts_) {
        if (part.driven == 0 || !part.object) {
            continue;
        }
        // The place comes first: a position written by a clip becomes the new home, and the shift
        // is then added to it. The other way round the position would overwrite the shift.
        WritePlace(part);
        WriteDisplacement(part);
        WriteLook(part);
        if ((part.driven & BitOf(Animated::Active)) != 0) {
            const bool active = part.mixes[static_cast<std::size_t>(Animated::Active)].value >= 0.5f;
            if (active != part.object->IsActiveSelf()) {
                switched.emplace_back(part.object, active);
            }
        }
    }
    for (const auto& [object, active] : switched) {
        if (object) {
            object->SetActive(active);
        }
    }
}

bool Pose::Take(const Part& part, Animated first, std::initializer_list<float*> values) {
    bool has_changed = false;
    // The pointers stand for consecutive properties, so callers list them in the enumeration's
    // order; the target of an undriven one is left alone.
    int property = static_cast<int>(first);
    for (float* value : values) {
        if ((part.driven & (1u << property)) != 0) {
            const float mixed = part.mixes[static_cast<std::size_t>(property)].value;
            has_changed |= mixed != *value;
            *value = mixed;
        }
        ++property;
    }
    return has_changed;
}

void Pose::WritePlace(const Part& part) {
    Transform& transform = part.object->transform();
    Vector3 position = transform.LocalPosition();
    if (Take(part, Animated::PositionX, {&position.x, &position.y, &position.z})) {
        transform.SetLocalPosition(position);
    }
    Vector3 angles = transform.LocalEulerAngles();
    if (Take(part, Animated::AngleX, {&angles.x, &angles.y, &angles.z})) {
        transform.SetLocalEulerAngles(angles);
    }
    Vector3 scale = transform.LocalScale();
    if (Take(part, Animated::ScaleX, {&scale.x, &scale.y, &scale.z})) {
        transform.SetLocalScale(scale);
    }
}

void Pose::WriteDisplacement(const Part& part) {
    // A mask below this bit has no bit from ShiftX up. Leaving here matters, as Of adds the
    // component to an object that lacks it.
    if (part.driven < BitOf(Animated::ShiftX)) {
        return;
    }
    Displacement& from_home = Displacement::Of(*part.object);
    const auto taken = [&part](Animated first, Vector3 value) {
        Take(part, first, {&value.x, &value.y, &value.z});
        return value;
    };
    from_home.SetShift(taken(Animated::ShiftX, from_home.Shift()));
    from_home.SetTurn(taken(Animated::TurnX, from_home.Turn()));
    from_home.SetGrowth(taken(Animated::GrowX, from_home.Growth()));
}

void Pose::WriteLook(const Part& part) {
    if (part.driven < BitOf(Animated::Enabled)) {  // only the place, and whether it's active
        return;
    }
    const auto switch_component = [&part](Component* component, Animated property) {
        if ((part.driven & BitOf(property)) != 0) {
            component->SetEnabled(part.mixes[static_cast<std::size_t>(property)].value >= 0.5f);
        }
    };
    const auto paint = [&part](Color& color) {
        return Take(part, Animated::ColorR, {&color.r, &color.g, &color.b, &color.a});
    };
    const bool has_sprite = (part.driven & BitOf(Animated::Sprite)) != 0;

    for (Component* component : part.object->Components()) {
        if (auto* renderer = dynamic_cast<Renderer*>(component)) {
            switch_component(renderer, Animated::Enabled);
            if (auto* flat = dynamic_cast<SpriteRenderer*>(renderer)) {
                paint(flat->color);
                // The bit decides, not the pointer: a driven sprite may be null, when the clip's
                // index lies outside its list.
                flat->sprite = has_sprite ? part.sprite : flat->sprite;
            } else if (const MaterialPtr& material = renderer->SharedMaterial()) {
                // Mixes into a copy, and asks for the renderer's own material only when the colour
                // really changes.
                Color color = material->color;
                if (paint(color)) {
                    renderer->OwnMaterial()->color = color;
                }
            }
        } else if (auto* graphic = dynamic_cast<ui::Graphic*>(component)) {
            switch_component(graphic, Animated::Enabled);
            paint(graphic->color);
            if (auto* image = dynamic_cast<ui::Image*>(graphic); image != nullptr && has_sprite) {
                image->sprite = part.sprite;
            }
        } else if (dynamic_cast<Collider*>(component) != nullptr || dynamic_cast<Collider2D*>(component) != nullptr) {
            switch_component(component, Animated::ColliderEnabled);
        } else if (auto* camera = dynamic_cast<Camera*>(component)) {
            Take(part, Animated::FieldOfView, {&camera->field_of_view});
        }
    }
}

}  // namespace engine
