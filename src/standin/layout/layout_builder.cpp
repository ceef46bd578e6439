#include "standin/layout/layout_builder.h"

#include <fmt/format.h>

#include <algorithm>
#include <stdexcept>

#include "engine/animation/animator.h"
#include "engine/audio/audio_source.h"
#include "engine/base/lists.h"
#include "engine/base/log.h"
#include "engine/picture/mesh_renderer.h"
#include "engine/picture/sprite_renderer.h"
#include "engine/scene/component_registry.h"
#include "engine/ui/graphic.h"
#include "engine/ui/layout_rect.h"
#include "standin/art/pictures.h"
#include "standin/events/timeline_lines.h"
#include "standin/figures/clips.h"
#include "standin/scenes/plans/plan_builder.h"
#include "standin/shapes.h"
#include "standin/sounds/sounds.h"
#include "standin/templates.h"

namespace standin {

using engine::Component;
using engine::SceneObject;
using engine::Vector2;
using engine::Vector3;

namespace {

// The settings of an object itself.
struct ObjectSettings {
    std::string from;
    Vector3 at;
    Vector3 turn;
    Vector3 scale{1.0f, 1.0f, 1.0f};
    Vector2 size;
    float fill = 0.0f;
    bool hidden = false;
    int layer = 0;

    void Fields(engine::FieldVisitor& visit) {
        visit("from", from);
        visit("at", at);
        visit("turn", turn);
        visit("scale", scale);
        visit("size", size);
        visit("fill", fill);
        visit("hidden", hidden);
        visit("layer", layer);
    }
};

// Pictures and other assets that components show, by name.
struct AssetSettings {
    std::string sprite;
    std::string material;
    Vector3 box;
    Vector2 cylinder;  // radius and height
    bool round_ends = false;
    Vector2 plane;
    engine::Color color;  // of a mesh; the others have a field of their own

    engine::MeshPtr Mesh() const {
        if (cylinder == Vector2{}) {
            return plane == Vector2{} ? BoxMesh(box) : PlaneMesh(plane);
        }
        auto mesh = std::make_shared<engine::Mesh>("cylinder");
        mesh->AddCylinder({}, cylinder.x, cylinder.y);
        if (round_ends) {
            mesh->AddSphere(Vector3::kUp * (cylinder.y / 2.0f), cylinder.x);
            mesh->AddSphere(Vector3::kUp * (-cylinder.y / 2.0f), cylinder.x);
        }
        return mesh;
    }

    void Fields(engine::FieldVisitor& visit) {
        visit("sprite", sprite);
        visit("material", material);
        visit("box", box);
        visit("cylinder", cylinder);
        visit("round_ends", round_ends);
        visit("plane", plane);
        visit("color", color);
    }
};

// Lines below an animator that describe its state machine.
struct StateSettings {
    std::string name;
    std::string clip;
    float length = 0.3f;
    bool loops = false;

    void Fields(engine::FieldVisitor& visit) {
        visit("name", name);
        visit("clip", clip);
        visit("length", length);
        visit("loops", loops);
    }
};
struct ParameterSettings {
    std::string name;
    std::string kind = "Bool";

    void Fields(engine::FieldVisitor& visit) {
        visit("name", name);
        visit("kind", kind);
    }
};
struct TransitionSettings {
    std::string from;
    std::string to;
    std::string when;  // a parameter that is set
    float after = -1.0f;
    float blend = 0.0f;

    void Fields(engine::FieldVisitor& visit) {
        visit("from", from);
        visit("to", to);
        visit("when", when);
        visit("after", after);
        visit("blend", blend);
    }
};

bool Has(const std::vector<Setting>& settings, std::string_view name) {
    return engine::Contains(settings, name, &Setting::name);
}

class Builder {
public:
    Builder(SceneObject& root, const Layout& layout) : root_(root), layout_(layout) {}

    void Build() {
        BuildObject(root_, layout_.root);
        // References may point anywhere in the tree, so it has to stand before values are written.
        for (const Part& part : parts_) {
            Try(part.node->line, [&] { WriteValues(part); });
        }
        for (const Part& part : timelines_) {
            AddTemplateTimeline(root_, *part.object, layout_.file, *part.node);
        }
    }

private:
    struct Part {
        SceneObject* object;
        Component* component;
        const LayoutNode* node;
    };

    template <class Action>
    void Try(int line, Action action) {
        try {
            action();
        } catch (const std::exception& error) {
            engine::ReportError(fmt::format("{}:{}: {}", layout_.file, line, error.what()));
        }
    }

    void BuildObject(SceneObject& object, const LayoutNode& node) {
        ObjectSettings values;
        Try(node.line, [&] { values = ReadSettings<ObjectSettings>(node); });
        if (!values.from.empty()) {
            DressTemplate(object, values.from);
        }
        std::vector<SceneObject*> children = object.Children();
        std::vector<Component*> components = object.Components();
        for (const LayoutNode& part : node.parts) {
            if (part.is_component) {
                Try(part.line, [&] { AddComponent(object, part, components); });
            }
        }
        Place(object, values, node.settings);
        for (const LayoutNode& part : node.parts) {
            if (IsTimeline(part)) {
                timelines_.push_back({&object, nullptr, &part});
            } else if (!part.is_component) {
                BuildObject(ChildFor(object, part.name, children), part);
            }
        }
    }

    // Only what a rule has made is taken again: a layout may have several children of one name.
    static SceneObject& ChildFor(SceneObject& parent, const std::string& name, std::vector<SceneObject*>& known) {
        const auto found = std::ranges::find(known, name, &SceneObject::name);
        if (found != known.end()) {
            SceneObject* child = *found;
            known.erase(found);
            return *child;
        }
        return *SceneObject::Create(name, &parent, engine::Keep::Local);
    }

    void AddComponent(SceneObject& object, const LayoutNode& node, std::vector<Component*>& known) {
        if (node.name == "Kit") {
            ShowKitThing(object, {layout_.file, node});
            return;
        }
        if (node.name == "State" || node.name == "Parameter" || node.name == "Transition") {
            parts_.push_back({&object, nullptr, &node});
            return;
        }
        const engine::ComponentClass* type = engine::FindComponentClass(node.name);
        if (type == nullptr) {
            throw std::runtime_error("there is no component '" + node.name + "'");
        }
        Component* component = type->find(object);
        if (std::erase(known, component) == 0) {
            component = type->add(object);
        }
        if (dynamic_cast<engine::ui::Graphic*>(component) != nullptr || node.name == "Canvas") {
            engine::ui::RectOf(object);
        }
        parts_.push_back({&object, component, &node});
    }

    static void Place(SceneObject& object, const ObjectSettings& values, const std::vector<Setting>& settings) {
        if (Has(settings, "size") || Has(settings, "fill")) {
            engine::ui::LayoutRect& rect = engine::ui::RectOf(object);
            Has(settings, "fill") ? rect.Fill(values.fill) : rect.SetSize(values.size);
        }
        if (Has(settings, "at")) {
            if (auto* rect = object.Get<engine::ui::LayoutRect>()) {
                rect->SetPosition(values.at.xy());
            } else {
                object.transform().SetLocalPosition(values.at);
            }
        }
        if (Has(settings, "turn")) {
            object.transform().SetLocalEulerAngles(values.turn);
        }
        if (Has(settings, "scale")) {
            object.transform().SetLocalScale(values.scale);
        }
        if (Has(settings, "hidden")) {
            object.SetActive(!values.hidden);
        }
        if (Has(settings, "layer")) {
            object.SetLayer(values.layer);
        }
    }

    void WriteValues(const Part& part) {
        if (part.component == nullptr) {
            AddToController(*part.object, *part.node);
            return;
        }
        std::vector<Setting> settings = part.node->settings;
        FieldWriter writer(settings, [this](std::string_view path) {
            SceneObject* found = root_.FindPath(path);
            return found != nullptr ? found : root_.FindBelow(path);
        });
        part.component->Fields(writer);
        ShowAssets(part, settings);
        if (auto* source = dynamic_cast<engine::AudioSource*>(part.component)) {
            GiveSound(*source, settings);
        }
        RefuseUnused(settings, part.node->name);
    }

    static void ShowAssets(const Part& part, std::vector<Setting>& settings) {
        const bool is_shown = std::ranges::any_of(settings, [](const Setting& s) { return !s.is_used; });
        auto* renderer = dynamic_cast<engine::Renderer*>(part.component);
        auto* graphic = dynamic_cast<engine::ui::Graphic*>(part.component);
        if (!is_shown || (renderer == nullptr && graphic == nullptr)) {
            return;
        }
        AssetSettings assets;
        FieldWriter writer(settings);
        assets.Fields(writer);
        if (!assets.material.empty()) {
            renderer != nullptr ? renderer->SetMaterial(MaterialNamed(assets.material))
                                : void(graphic->material = MaterialNamed(assets.material));
        }
        if (auto* mesh = dynamic_cast<engine::MeshRenderer*>(renderer)) {
            mesh->mesh = assets.Mesh();
            if (assets.material.empty()) {
                mesh->SetMaterial(PlainMaterial(assets.color));
            }
        }
        if (!assets.sprite.empty()) {
            ShowSprite(part, assets);
        }
    }

    static void ShowSprite(const Part& part, const AssetSettings& assets) {
        const engine::SpritePtr sprite = PictureNamed(assets.sprite);
        if (sprite == nullptr) {
            throw std::runtime_error("there is no sprite or drawing '" + assets.sprite + "'");
        }
        if (auto* image = dynamic_cast<engine::ui::Image*>(part.component)) {
            image->sprite = sprite;
        } else if (auto* renderer = dynamic_cast<engine::SpriteRenderer*>(part.component)) {
            renderer->sprite = assets.plane == Vector2{} ? sprite : FittedInto(assets.plane, *sprite);
        } else if (auto* mesh = dynamic_cast<engine::Renderer*>(part.component)) {  // or particles
            auto material = std::make_shared<engine::Material>(assets.sprite);
            material->main_texture = sprite->texture();
            material->color = assets.color;
            mesh->SetMaterial(std::move(material));
        }
    }

    static void GiveSound(engine::AudioSource& source, std::vector<Setting>& settings) {
        if (Setting* sound = engine::FindIn(settings, "sound", &Setting::name)) {
            source.SetClip(SoundNamed(sound->value));
            sound->is_used = true;
        }
    }

    // Each animator of a layout has a state machine of its own.
    static void AddToController(SceneObject& object, const LayoutNode& line) {
        auto* animator = object.GetOrAdd<engine::Animator>();
        auto controller = std::make_shared<engine::AnimatorController>();
        if (animator->controller() != nullptr) {
            *controller = *animator->controller();
        }
        if (line.name == "State") {
            const auto state = ReadSettings<StateSettings>(line);
            engine::AnimationClipPtr clip = state.clip.empty() ? nullptr : ClipNamed(state.clip);
            if (clip == nullptr) {
                auto rest = std::make_shared<engine::AnimationClip>();
                rest->name = state.name;
                rest->length = state.length;
                rest->is_looping = state.loops;
                clip = std::move(rest);
            }
            controller->states.push_back({state.name, std::move(clip)});
        } else if (line.name == "Parameter") {
            const auto parameter = ReadSettings<ParameterSettings>(line);
            const auto type = parameter.kind == "Int"       ? engine::ParameterKind::Int
                              : parameter.kind == "Trigger" ? engine::ParameterKind::Trigger
                                                            : engine::ParameterKind::Bool;
            controller->parameters.push_back({parameter.name, type});
        } else {
            const auto way = ReadSettings<TransitionSettings>(line);
            engine::AnimatorTransition transition{.from = way.from, .to = way.to};
            if (!way.when.empty()) {
                transition.conditions.push_back({way.when});
            }
            transition.exit_time = way.after;
            transition.blend = way.blend;
            controller->transitions.push_back(std::move(transition));
        }
        animator->SetController(std::move(controller));
    }

    SceneObject& root_;
    const Layout& layout_;
    std::vector<Part> parts_;
    std::vector<Part> timelines_;
};

}  // namespace

void BuildLayout(SceneObject& object, const Layout& layout) {
    Builder(object, layout).Build();
}

}  // namespace standin
