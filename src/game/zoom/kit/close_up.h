#pragma once

#include <initializer_list>
#include <optional>
#include <span>
#include <vector>

#include "engine/base/stepped_task.h"
#include "engine/run/wait.h"
#include "enums/ids.h"
#include "game/save/stages/stage_record.h"
#include "game/zoom/kit/prop.h"
#include "game/zoom/zoom_content_base.h"
#include "game/zoom/zoom_content_interfaces.h"

namespace Zoom {

using Item::ItemCatalog::eItemID;

// What every close-up has in common: parts made from a table, touches, items that are used and taken, scenes that are
// played, the world's progress. A puzzle adds its rules, and the interfaces of its buttons. ../README.md shows how.
class CloseUp : public ZoomContentBase,
                public IZoomContentInputTouch,
                public IZoomContentInputDirect,
                public IZoomContentUseItem,
                public IZoomContentGetItem,
                public IZoomContentEventControlable,
                public IZoomContentMapProgress {
public:
    static constexpr float kUsualDepth = 5.0f;
    static constexpr float kAsInTemplate = 0.0f;

    // The templates and dial faces of the parts are loaded by themselves. `resources` is the rest: sounds, clips,
    // pictures, templates for AddPart. `depth` is how far behind their templates' places the parts lie.
    explicit CloseUp(std::span<const Slot> parts, ResourceList resources = {}, float depth = kUsualDepth);

    ResourceList SetupResourceList() override;
    void Create(engine::SceneObject* parentObj) override;
    void Release() override;
    void ContentUpdate() override;

    // The parts are there from ContentInit on. Asking for one that isn't throws.
    Prop& The(Code part) const;

    // The finger, in the frame's ContentRunning.
    bool IsFingerDown() const { return is_finger_down_; }      // inside the window
    bool IsFingerLifted() const { return is_finger_lifted_; }  // inside the window, in this frame
    engine::Vector2 Finger() const { return finger_; }         // in the world; where it was last, once it is gone

    // The window's side. Override one only where a puzzle needs its very frame.
    bool HoldWindow() override { return IsPlaying(); }
    void TouchInWindow() override;
    void TapInWindow() override;
    void SetInputCamera(engine::Camera* camera) override;
    std::vector<InputTouchObject*> GetListTouchObject() override;
    void ClearTouchObject() override { NoticeTouchObject(nullptr); }
    void NoticeTouchObject(InputTouchObject* touch_obj) override;
    eItemResult TryUseItem() override;
    bool IsEndActionUseItem() override { return !IsPlaying(); }
    eItemResult TryGetItem() override;
    bool IsEndActionGetItem() override { return !IsPlaying(); }
    eEventType CheckEventStart(eEventRun event_run) override;
    bool IsEndEvent(eEventRun) override { return !IsPlaying(); }

protected:
    // Parts.
    void AddSlot(const Slot& slot) { slots_.push_back(slot); }  // in a constructor: one more row
    void Need(const ResourceList& resources);                   // the same for resources
    Prop& AddPart(const Slot& slot);                            // in ContentInit: made at once, from what is loaded
    void Show(std::initializer_list<Code> parts, bool is_shown = true) const;
    void Hide(std::initializer_list<Code> parts) const { Show(parts, false); }
    Prop* Noticed() const { return noticed_.get(); }  // the part that is touched in this frame, if any

    // Dials with a fixed answer.
    void ShowStart(std::span<const Wheel> wheels) const;
    void ShowAnswer(std::span<const Wheel> wheels) const;
    bool ShowsStart(std::span<const Wheel> wheels) const;
    bool ShowsAnswer(std::span<const Wheel> wheels) const;
    bool TurnTapped(std::span<const Wheel> wheels, const ButtonLook& look) const;  // answers whether one has turned

    // For Validate, where the window stays open: the right answer brings `state` to `solved`, a wrong one fails.
    template <class State>
    static eValidateResult SolveIf(bool is_right, State& state, State solved) {
        if (!is_right) {
            return eValidateResult::Failure;
        }
        state = solved;
        return eValidateResult::SuccessContinue;
    }

    // Items. These two are polled. When they have used or given one, the window waits for the item bar, and for what
    // they have begun to Play.
    virtual void AcceptItems() {}
    virtual void OfferItems() {}
    enum class Spend { No, Yes };                                   // No: it loses one of its uses, if they are counted
    bool Use(eItemID item, Spend spend = Spend::Yes);               // if it is the chosen one
    bool UseOn(Code part, eItemID item, Spend spend = Spend::Yes);  // and the part is tapped
    void Give(eItemID item);
    bool Take(Code part, eItemID item);  // if the part is tapped: it is hidden and the item is hers
    // In a scene: ends when the item that was just used or given has been shown.
    static engine::Task<> WaitForItemBar();

    // A scene: it begins at once, and the window takes no input and doesn't update the content until it has ended.
    // Begun in ContentLocalStart it is the intro.
    void Play(engine::Task<> scene);
    bool IsPlaying() const { return scenes_playing_ > 0; }
    // A scene that leaves the window free: a tap outside closes it in the middle, and the rest follows when it opens
    // again. ContentRunning is called meanwhile. The scene waits with NextFrameAside alone.
    void PlayAside(engine::Task<> scene) { aside_.Run(std::move(scene)); }
    bool IsPlayingAside() const { return aside_.IsWaiting(); }
    engine::Task<> NextFrameAside() { return aside_.NextStep(); }
    static void Sound(SoundID sound);
    static void StopSound(SoundID sound, float fade_seconds);

    // Throws when the stage is of another world.
    template <class World>
    World& Progress() const {
        return dynamic_cast<World&>(*_ProgressCtrl);
    }

private:
    engine::SceneObject* MakeObject(const Slot& slot) const;
    engine::Task<> Follow(engine::Task<> scene);
    eItemResult Poll(void (CloseUp::*rule)());

    std::vector<Slot> slots_;
    ResourceList resources_;
    float depth_;
    std::vector<engine::Owned<Prop>> props_;
    engine::Ref<Prop> noticed_;

    engine::Ref<engine::Camera> camera_;
    engine::Vector2 finger_;
    bool is_finger_down_ = false;
    bool is_finger_lifted_ = false;

    int items_moved_ = 0;  // in this frame
    int scenes_playing_ = 0;
    engine::SteppedTask aside_;
};

// A close-up that keeps its state in one area's record: `AreaCloseUp<&FldStgMapProgressControlAdu::_House>`.
template <auto Area>
class AreaCloseUp;

template <class World, class AreaRecord, AreaRecord World::*Area>
class AreaCloseUp<Area> : public CloseUp {
public:
    using CloseUp::CloseUp;

protected:
    AreaRecord& Record() const { return Progress<World>().*Area; }
};

// A close-up that is only looked at needs no class: `Content<Clue, prf..., prf...>(id)`. A single picture lies at the
// usual depth, whatever its template's; several keep their distances.
class Clue final : public CloseUp {
public:
    explicit Clue(std::same_as<PrefabID> auto... templates) : CloseUp({}) {
        int part = 0;
        const auto add = [&](Slot slot) { AddSlot(sizeof...(templates) == 1 ? slot.AtDepth(kUsualDepth) : slot); };
        (add(Slot(part++, templates)), ...);
    }
};

}  // namespace Zoom
