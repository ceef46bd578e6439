#include "game/zoom/kit/close_up.h"

#include <fmt/format.h>

#include <algorithm>

#include "catalogue/rsrc_sprite.h"
#include "engine/base/log.h"
#include "engine/picture/camera.h"
#include "engine/picture/sprite_renderer.h"
#include "game/items/item_inventory_manager.h"
#include "game/system/input/game_input_manager.h"
#include "game/system/objects/create_object.h"
#include "game/system/sound/sound_manager.h"
#include "middle/resource/resource_manager.h"

namespace Zoom {

namespace GameInputManager = Game::Common::GameInputManager;
namespace Inventory = Item::ItemInventoryManager;
using engine::SceneObject;

CloseUp::CloseUp(std::span<const Slot> parts, ResourceList resources, float depth)
    : slots_(parts.begin(), parts.end()), resources_(std::move(resources)), depth_(depth) {}

// Parts.

void CloseUp::Need(const ResourceList& resources) {
    resources_.insert(resources_.end(), resources.begin(), resources.end());
}

ResourceList CloseUp::SetupResourceList() {
    ResourceList list;
    const auto add = [&list](engine::EnumKey id) {
        if (const std::optional<SpriteID> sprite = id.As<SpriteID>()) {
            id = kvatRsrc::FindAsset(GetGuid(*sprite));  // it comes with its texture
        }
        if (!engine::Contains(list, id)) {
            list.push_back(id);
        }
    };
    for (const Slot& slot : slots_) {
        if (slot.from) {
            add(*slot.from);
        }
        std::ranges::for_each(slot.faces, add);
    }
    std::ranges::for_each(resources_, add);
    return list;
}

void CloseUp::Create(SceneObject* parentObj) {
    objContentRoot = SceneObject::Create(std::string(engine::NameOf(myID)), parentObj, engine::Keep::Local);
    objContentRoot->SetActive(false);
    objContentRoot->SetLayer(myLayer);
    for (const Slot& slot : slots_) {
        AddPart(slot);
    }
}

Prop& CloseUp::AddPart(const Slot& slot) {
    if (engine::Contains(props_, slot.part, [](const engine::Owned<Prop>& each) { return each->part(); })) {
        throw std::logic_error(fmt::format("{} has two parts {}", engine::NameOf(myID), slot.part.value));
    }
    SceneObject* object = MakeObject(slot);
    if (object == nullptr) {
        const std::string what = slot.from ? engine::EnumKey(*slot.from).ToString() : std::string(slot.name);
        throw std::logic_error(fmt::format("{} lacks {}", engine::NameOf(myID), what));
    }
    const engine::Vector3 own = object->transform().LocalPosition();
    const float shift = slot.from && !slot.parent ? depth_ : 0.0f;
    object->transform().SetLocalPosition({slot.xy.value_or(own.xy()), slot.z.value_or(own.z + shift)});
    object->SetLayerInTree(myLayer);
    return *props_.emplace_back(engine::Make<Prop>(slot, *object));
}

SceneObject* CloseUp::MakeObject(const Slot& slot) const {
    SceneObject& parent = slot.parent ? The(*slot.parent).object() : *objContentRoot;
    if (slot.is_group) {
        return SceneObject::Create(std::string(slot.name), &parent, engine::Keep::Local);
    }
    SceneObject* object = nullptr;
    if (slot.from) {
        object = HierarchyObject::CopyTemplate(kvatMiddle::ResourceManager::GetLoadedResource(*slot.from), &parent);
        if (object != nullptr && !slot.name.empty()) {
            object->SetName(std::string(slot.name));
        }
    } else {
        object = parent.FindBelow(slot.name);
    }
    if (object == nullptr && slot.is_optional) {
        object = SceneObject::Create(std::string(slot.name), &parent, engine::Keep::Local);
        object->Add<engine::SpriteRenderer>();
        object->SetActive(false);
    }
    return object;
}

void CloseUp::Release() {
    aside_.Abandon();
    props_.clear();
    engine::DestroyNow(objContentRoot.get());
}

Prop& CloseUp::The(Code part) const {
    const auto* prop = engine::FindIn(props_, part, [](const engine::Owned<Prop>& each) { return each->part(); });
    if (prop == nullptr) {
        throw std::logic_error(fmt::format("{} has no part {}", engine::NameOf(myID), part.value));
    }
    return **prop;
}

void CloseUp::Show(std::initializer_list<Code> parts, bool is_shown) const {
    for (const Code part : parts) {
        The(part).Show(is_shown);
    }
}

// Touches.

void CloseUp::ContentUpdate() {
    items_moved_ = 0;
    if (ZoomContentStatus() != eZoomContentStatus::Running) {
        ClearTouchObject();  // no new touches come now, and the last one must not act again and again
    } else if (IsPlayingAside()) {
        aside_.Step();
    }
    ZoomContentBase::ContentUpdate();
    is_finger_down_ = is_finger_lifted_ = false;
}

void CloseUp::SetInputCamera(engine::Camera* camera) {
    camera_ = camera;
}

void CloseUp::TouchInWindow() {
    const std::vector<engine::Vector2> fingers =
        GameInputManager::GetPressPosition(GameInputManager::ePRIORITY::SCALE_WND_IN);
    is_finger_down_ = !fingers.empty();
    if (is_finger_down_) {
        finger_ = camera_->ViewportToWorld(fingers.front()).xy();
    }
}

void CloseUp::TapInWindow() {
    ZoomContentBase::TapInWindow();
    is_finger_lifted_ = true;
}

std::vector<InputTouchObject*> CloseUp::GetListTouchObject() {
    std::vector<InputTouchObject*> list;
    for (const engine::Owned<Prop>& prop : props_) {
        if (prop->touch() != nullptr) {
            list.push_back(prop->touch());
        }
    }
    return list;
}

void CloseUp::NoticeTouchObject(InputTouchObject* touch_obj) {
    noticed_ = nullptr;
    for (const engine::Owned<Prop>& prop : props_) {
        const bool is_noticed = touch_obj != nullptr && prop->touch() == touch_obj;
        prop->SetNoticed(is_noticed);
        if (is_noticed) {
            noticed_ = prop.get();
        }
    }
}

// Dials.

void CloseUp::ShowStart(std::span<const Wheel> wheels) const {
    for (const Wheel& wheel : wheels) {
        The(wheel.part).ShowFace(wheel.start);
    }
}

void CloseUp::ShowAnswer(std::span<const Wheel> wheels) const {
    for (const Wheel& wheel : wheels) {
        The(wheel.part).ShowFace(wheel.answer);
    }
}

bool CloseUp::ShowsStart(std::span<const Wheel> wheels) const {
    return std::ranges::all_of(wheels, [&](const Wheel& wheel) { return The(wheel.part).Face() == wheel.start; });
}

bool CloseUp::ShowsAnswer(std::span<const Wheel> wheels) const {
    return std::ranges::all_of(wheels, [&](const Wheel& wheel) { return The(wheel.part).Face() == wheel.answer; });
}

bool CloseUp::TurnTapped(std::span<const Wheel> wheels, const ButtonLook& look) const {
    bool has_turned = false;
    for (const Wheel& wheel : wheels) {
        if (Prop& dial = The(wheel.part); dial.ActAsButton(look)) {
            dial.Turn();
            has_turned = true;
        }
    }
    return has_turned;
}

// Items.

eItemResult CloseUp::Poll(void (CloseUp::*rule)()) {
    const int before = items_moved_;
    (this->*rule)();
    return items_moved_ > before ? eItemResult::SUCCESS : eItemResult::NONE;
}

eItemResult CloseUp::TryUseItem() {
    return Poll(&CloseUp::AcceptItems);
}

// One tap does one thing: it doesn't take back what it has just put there.
eItemResult CloseUp::TryGetItem() {
    return items_moved_ > 0 ? eItemResult::NONE : Poll(&CloseUp::OfferItems);
}

bool CloseUp::Use(eItemID item, Spend spend) {
    const bool is_used = Inventory::RequestItemUse(item, spend == Spend::Yes) == Inventory::eItemUseVerify::OK;
    items_moved_ += is_used ? 1 : 0;
    return is_used;
}

bool CloseUp::UseOn(Code part, eItemID item, Spend spend) {
    return The(part).IsTapped() && Use(item, spend);
}

engine::Task<> CloseUp::WaitForItemBar() {
    do {
        co_await engine::NextFrame();
    } while (Inventory::CheckControlStatus() != Inventory::eControlStatus::NotWork);
}

void CloseUp::Give(eItemID item) {
    Inventory::RequestItemAdd(item);
    ++items_moved_;
}

bool CloseUp::Take(Code part, eItemID item) {
    if (!The(part).IsTapped()) {
        return false;
    }
    The(part).Hide();
    Give(item);
    return true;
}

// Scenes.

void CloseUp::Play(engine::Task<> scene) {
    engine::Start(Follow(std::move(scene)));
}

// A scene that fails is reported, and doesn't lock the window.
engine::Task<> CloseUp::Follow(engine::Task<> scene) {
    ++scenes_playing_;
    try {
        co_await scene;
    } catch (const std::exception& error) {
        engine::ReportError(fmt::format("{}: {}", engine::NameOf(myID), error.what()));
    }
    --scenes_playing_;
}

// An item's sequence waits for the scene as well, and must not give way to an event.
eEventType CloseUp::CheckEventStart(eEventRun event_run) {
    const bool item_is_moving = event_run == eEventRun::Running && items_moved_ > 0;
    return IsPlaying() && !item_is_moving ? eEventType::Animation : eEventType::None;
}

void CloseUp::Sound(SoundID sound) {
    SoundManager::PlayListedSE(sound);
}

void CloseUp::StopSound(SoundID sound, float fade_seconds) {
    SoundManager::StopSE(sound, fade_seconds);
}

}  // namespace Zoom
