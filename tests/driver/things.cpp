#include "tests/driver/things.h"

#include <fmt/format.h>

#include <algorithm>
#include <ranges>

#include "catalogue/rsrc_hie_template.h"
#include "catalogue/rsrc_hie_timeline.h"
#include "catalogue/rsrc_template.h"
#include "engine/audio/audio.h"
#include "engine/audio/audio_source.h"
#include "engine/base/fields.h"
#include "engine/base/lists.h"
#include "engine/physics2d/collider2d.h"
#include "engine/physics3d/collider.h"
#include "engine/picture/camera.h"
#include "engine/picture/renderer.h"
#include "engine/scene/scene.h"
#include "engine/ui/layout_rect.h"
#include "game/popups/popup_service.h"
#include "game/system/pages/page_controller.h"
#include "game/system/pages/page_manager.h"

namespace driver {

using namespace engine;

namespace {

// Values that belong to no object.
struct GameValue {
    std::string_view name;
    std::string (*read)();
};

std::string SceneNames() {
    std::string names;
    for (const Owned<Scene>& scene : world::Scenes()) {
        names += (names.empty() ? "" : " ") + scene->name();
    }
    return names;
}

// "Home Update": the page on top, and how far it is.
std::string PageName() {
    const Page::PageContorller* page = Page::PageManager::MainPage();
    return page == nullptr ? "none"
                           : std::string(NameOf(page->MyPage())) + " " + std::string(NameOf(page->NowStatus()));
}

// The kind of the popup on top, from its first step to its last.
std::string PopupName() {
    const Popup::PopupService* service = Popup::PopupService::Get();
    return service != nullptr && service->IsExec() ? std::string(NameOf(service->NowKind())) : "none";
}

// What can be heard now, in the order in which it began.
std::string SoundNames() {
    std::string names;
    for (const AudioSource* source : audio::SoundingSources()) {
        names += (names.empty() ? "" : " ") + source->clip()->name();
    }
    return names;
}

constexpr GameValue kGameValues[] = {
    {"page", PageName},
    {"popup", PopupName},
    {"scenes", SceneNames},
    {"sounds", SoundNames},
};

std::vector<SceneObject*> AllObjects() {
    std::vector<SceneObject*> all;
    for (SceneObject* root : world::AllRoots()) {
        all.push_back(root);
        std::ranges::copy(root->AllBelow(), std::back_inserter(all));
    }
    return all;
}

// An object or timeline that belongs to a scene, by its id there: "scn_03_02_red_apl_prf_03_02_apl_daiza".
template <class ID>
SceneObject* FindInItsScene(const std::string& name) {
    const std::optional<ID> id = ValueOf<ID>(name);
    for (const Owned<Scene>& scene : world::Scenes()) {
        if (id && kvatRsrc::IdNameOf(scene->name()) == NameOf(GetSceneID(*id))) {
            return scene->FindPath(GetPath(*id));
        }
    }
    return nullptr;
}

// An object made from a template, by the template's id: "prf0305quedevpawA" is called "prf_03_05_que_dev_paw_A".
SceneObject* FindMadeFrom(const std::string& name) {
    if (!ValueOf<kvatRsrc::RsrcTemplate::eID>(name)) {
        return nullptr;
    }
    const std::vector<SceneObject*> all = AllObjects();
    const auto found = std::ranges::find_if(all, [&name](const SceneObject* object) {
        return object->IsActiveInScene() && kvatRsrc::IdNameOf(object->name()) == name;
    });
    return found != all.end() ? *found : nullptr;
}

// Ways from a name to an object, asked in this order before the names of the objects themselves.
using Finder = SceneObject* (*)(const std::string& name);
constexpr Finder kFinders[] = {
    FindInItsScene<kvatRsrc::RsrcHieTemplate::eID>,
    FindInItsScene<kvatRsrc::RsrcHieTimeline::eID>,
    FindMadeFrom,
};

// Writes down all fields as "member.part" and text.
class FieldList final : public FieldVisitor {
public:
    std::vector<std::pair<std::string, std::string>> fields;

protected:
    bool EnterMember(std::string_view name) override {
        path_.emplace_back(name);
        return true;
    }
    void LeaveMember() override { path_.pop_back(); }

    void OnBool(bool& value) override { Add(value ? "true" : "false"); }
    void OnInteger(std::int64_t& value) override { Add(fmt::to_string(value)); }
    void OnFloat(float& value) override { Add(fmt::to_string(value)); }
    void OnDouble(double& value) override { Add(fmt::to_string(value)); }
    void OnText(std::string& value) override { Add(value); }
    void OnEnum(const EnumType& type, std::int32_t& value) override {
        const std::string_view name = type.NameOf(value);
        Add(name.empty() ? fmt::to_string(value) : std::string(name));
    }
    void OnObject(Ref<SceneObject>& value) override { Add(value ? value->name() : "none"); }
    void EnterRecord() override {}
    void LeaveRecord() override {}
    std::size_t EnterList(std::size_t size) override {
        path_.emplace_back();
        return size;
    }
    void EnterElement(std::size_t index) override { path_.back() = fmt::to_string(index); }
    void LeaveList() override { path_.pop_back(); }

private:
    void Add(std::string text) { fields.emplace_back(fmt::format("{}", fmt::join(path_, ".")), std::move(text)); }

    std::vector<std::string> path_;
};

std::vector<std::pair<std::string, std::string>> FieldsOf(SceneObject& object) {
    FieldList list;
    bool shown = object.IsActiveInScene();
    Vector3 position = object.transform().Position();
    Vector3 angles = object.transform().EulerAngles();
    list("shown", shown);
    list("position", position);
    list("angles", angles);
    for (Component* component : object.Components()) {
        component->Fields(list);
    }
    return list.fields;
}

// The camera that draws the object's layer last.
const Camera& CameraOf(const SceneObject& object) {
    const Camera* main = Camera::Main();
    if (main == nullptr) {
        throw std::runtime_error("No camera is on.");
    }
    for (const Ref<Camera>& overlay : std::views::reverse(main->overlays)) {
        if (overlay && overlay->IsActiveAndEnabled() && (overlay->layers & LayerBit(object.layer())) != 0) {
            return *overlay;
        }
    }
    return *main;
}

Vector3 MiddleOf(const SceneObject& object) {
    if (const auto* flat = object.GetInTree<Collider2D>()) {
        return flat->WorldBounds().centre;
    }
    if (const auto* solid = object.GetInTree<Collider>()) {
        return solid->WorldBounds().centre;
    }
    if (const auto* renderer = object.GetInTree<Renderer>()) {
        return renderer->WorldBounds().centre;
    }
    return object.transform().Position();
}

}  // namespace

SceneObject* FindObject(const std::string& name) {
    for (const Finder finder : kFinders) {
        if (SceneObject* found = finder(name)) {
            return found;
        }
    }
    const std::size_t slash = std::min(name.find('/'), name.size());
    const std::string below = name.substr(std::min(slash + 1, name.size()));
    SceneObject* hidden = nullptr;
    for (const SceneObject* start : AllObjects()) {
        if (start->name().compare(0, std::string::npos, name, 0, slash) == 0) {
            SceneObject* found = start->FindPath(below);
            if (found != nullptr && found->IsActiveInScene()) {
                return found;
            }
            hidden = hidden != nullptr ? hidden : found;
        }
    }
    return hidden;
}

Vector2 PointOnScreen(const SceneObject& object) {
    if (const auto* element = object.Get<ui::LayoutRect>()) {
        return element->ScreenArea().Centre();
    }
    return CameraOf(object).WorldToPixel(MiddleOf(object)).xy();
}

std::optional<std::string> ReadValue(const std::string& name) {
    if (const auto* value = engine::FindIn(kGameValues, name, &GameValue::name)) {
        return value->read();
    }
    const std::size_t dot = name.find('.');
    SceneObject* object = dot != std::string::npos ? FindObject(name.substr(0, dot)) : nullptr;
    if (object == nullptr) {
        return std::nullopt;
    }
    for (const auto& [member, text] : FieldsOf(*object)) {
        if (member == name.substr(dot + 1)) {
            return text;
        }
    }
    return std::nullopt;
}

std::string WhatIsThere() {
    std::string text = "There is now:";
    for (const GameValue& value : kGameValues) {
        text += fmt::format("\n  {} = {}", value.name, value.read());
    }
    constexpr int kMostObjects = 200;
    int count = 0;
    for (SceneObject* object : AllObjects()) {
        if (!object->IsActiveInScene() || object->Components().empty() || ++count > kMostObjects) {
            continue;
        }
        text += "\n  " + object->name() + ":";
        for (const auto& [member, value] : FieldsOf(*object)) {
            if (member != "shown") {
                text += fmt::format(" {}={}", member, value);
            }
        }
    }
    if (count > kMostObjects) {
        text += fmt::format("\n  and {} more objects", count - kMostObjects);
    }
    return text;
}

}  // namespace driver
