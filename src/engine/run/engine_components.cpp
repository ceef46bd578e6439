/*
 * Hands the engine's own component classes to the component registry, each with the name it goes
 * by. The classes stand in one constant table, and RegisterEngineComponents passes it on whole.
 * Nothing registers itself, so these classes are announced when that function is called and not at
 * program start.
 */
#include "engine/run/engine_components.h"

#include "engine/animation/animator.h"
#include "engine/audio/audio_source.h"
#include "engine/navigation/navigation.h"
#include "engine/particles/particle_system.h"
#include "engine/physics2d/collider2d.h"
#include "engine/physics3d/character_body.h"
#include "engine/physics3d/collider.h"
#include "engine/physics3d/trigger_volume.h"
#include "engine/picture/camera.h"
#include "engine/picture/line_renderer.h"
#include "engine/picture/mesh_renderer.h"
#include "engine/picture/sprite_renderer.h"
#include "engine/scene/component_registry.h"
#include "engine/timeline/timeline_player.h"
#include "engine/ui/canvas.h"
#include "engine/ui/controls.h"
#include "engine/ui/graphic.h"
#include "engine/ui/localized_text.h"
#include "engine/ui/pointer.h"
#include "engine/ui/scroll_view.h"
#include "engine/ui/text.h"
#include "engine/ui/text_mesh.h"

namespace engine {

namespace {

// Each row ties a C++ type to a text, and the two are independent: renaming a class leaves its
// text as it was. The ui classes are listed without their namespace, so "Image" means the
// component ui::Image and not the pixel data of engine::Image. Names must stay distinct across all
// groups, which is why flat colliders carry "2D" beside their solid namesakes. Renderer has no
// row, being abstract; the concrete classes derived from it do. A new class needs its header above
// and a row here.
constexpr ComponentClass kEngineClasses[] = {
    ComponentNamed<Animator>("Animator"),
    ComponentNamed<TimelinePlayer>("TimelinePlayer"),

    ComponentNamed<AudioListener>("AudioListener"),
    ComponentNamed<AudioSource>("AudioSource"),

    ComponentNamed<Camera>("Camera"),
    ComponentNamed<SpriteRenderer>("SpriteRenderer"),
    ComponentNamed<MeshRenderer>("MeshRenderer"),
    ComponentNamed<LineRenderer>("LineRenderer"),
    ComponentNamed<ParticleSystem>("ParticleSystem"),

    ComponentNamed<BoxCollider>("BoxCollider"),
    ComponentNamed<SphereCollider>("SphereCollider"),
    ComponentNamed<CapsuleCollider>("CapsuleCollider"),
    ComponentNamed<MeshCollider>("MeshCollider"),
    ComponentNamed<TriggerVolume>("TriggerVolume"),
    ComponentNamed<CharacterBody>("CharacterBody"),
    ComponentNamed<BoxCollider2D>("BoxCollider2D"),
    ComponentNamed<CircleCollider2D>("CircleCollider2D"),
    ComponentNamed<CapsuleCollider2D>("CapsuleCollider2D"),
    ComponentNamed<PolygonCollider2D>("PolygonCollider2D"),

    ComponentNamed<NavSurface>("NavSurface"),
    ComponentNamed<NavObstacle>("NavObstacle"),
    ComponentNamed<NavAgent>("NavAgent"),

    ComponentNamed<ui::Canvas>("Canvas"),
    ComponentNamed<ui::CanvasScaler>("CanvasScaler"),
    ComponentNamed<ui::CanvasGroup>("CanvasGroup"),
    ComponentNamed<ui::LayoutRect>("LayoutRect"),
    ComponentNamed<ui::Image>("Image"),
    ComponentNamed<ui::RawImage>("RawImage"),
    ComponentNamed<ui::Text>("Text"),
    ComponentNamed<ui::TextMesh>("TextMesh"),
    ComponentNamed<ui::LocalizedText>("LocalizedText"),
    ComponentNamed<ui::Button>("Button"),
    ComponentNamed<ui::Toggle>("Toggle"),
    ComponentNamed<ui::Slider>("Slider"),
    ComponentNamed<ui::Dropdown>("Dropdown"),
    ComponentNamed<ui::InputField>("InputField"),
    ComponentNamed<ui::ScrollView>("ScrollView"),
    ComponentNamed<ui::ScrollBar>("ScrollBar"),
    ComponentNamed<ui::GridLayout>("GridLayout"),
    ComponentNamed<ui::PointerCaster>("PointerCaster"),
    ComponentNamed<ui::InputModule>("InputModule"),
};

}  // namespace

void RegisterEngineComponents() {
    // The table is constant and lasts as long as the program, so a reference to its rows stays
    // valid after this call.
    RegisterComponents(kEngineClasses);
}

}  // namespace engine
