/*
 * Two components turn pointer events into log lines that carry the name of their object. The click
 * component does nothing more than log. The drag component also hands drag and end-of-drag events
 * on to callbacks that another object can set.
 */
#pragma once

#include "engine/base/log.h"
#include "engine/ui/pointer.h"

// Elements that tell the log what the pointer does to them.

namespace Debug {

class testClickObject2D final : public engine::Component,
                                public engine::ui::PointerDownHandler,
                                public engine::ui::PointerUpHandler {
public:
    void OnPointerDown(const engine::ui::PointerEvent&) override {
        engine::log::Write("OnPointerDown " + ObjectName());
    }
    void OnPointerUp(const engine::ui::PointerEvent&) override { engine::log::Write("OnPointerUp " + ObjectName()); }
};

class testDragObject2D final : public engine::Component,
                               public engine::ui::DragHandler,
                               public engine::ui::DropHandler {
public:
    // Both callbacks run after the log line and get the event unchanged. A drop is logged too, but
    // has no callback.
    engine::Callback<void(const engine::ui::PointerEvent&)> CallbackEventDrag;
    engine::Callback<void(const engine::ui::PointerEvent&)> CallbackEventEndDrag;

    void OnDrag(const engine::ui::PointerEvent& event) override {
        engine::log::Write("OnDrag " + ObjectName());
        CallbackEventDrag(event);
    }
    void OnDrop(const engine::ui::PointerEvent&) override { engine::log::Write("OnDrop " + ObjectName()); }
    void OnEndDrag(const engine::ui::PointerEvent& event) override {
        engine::log::Write("OnEndDrag " + ObjectName());
        CallbackEventEndDrag(event);
    }
};

}  // namespace Debug
