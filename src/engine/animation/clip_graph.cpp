/*
 * Plays clips whose times and weights the caller sets, and mixes them in layers into one pose.
 * Moving a node only notes the way; Evaluate adds the weighted nodes to the pose, has the
 * connected nodes hand over the events they passed, writes the pose and calls the events last. A
 * node takes part only while it is connected, and a new connection has weight 0 until SetWeight is
 * called.
 */
#include "engine/animation/clip_graph.h"

#include <utility>

namespace engine {

ClipNode::ClipNode(AnimationClipPtr clip) : clip_(std::move(clip)), end_(clip_->length) {}

void ClipNode::SetRange(float start, float length) {
    start_ = start;
    end_ = start + length;
}

void ClipNode::SetTime(float time) {
    time_ = time;
    passed_from_ = time;
    // At the start of the range an event right there hasn't fired yet, so the next move counts it.
    // This compares with start_, so SetRange comes before SetTime.
    includes_first_ = time <= start_;
    has_wrapped_ = false;
    sleeps_ = false;
}

void ClipNode::MoveTo(float time) {
    if (sleeps_) {  // what it would have passed without weight is lost
        SetTime(time);
        includes_first_ = false;
        return;
    }
    // Kept until the events are taken, so going from 0.9 to 0.1 and on to 0.3 still counts as
    // wrapped.
    has_wrapped_ |= time < time_;
    time_ = time;
}

void ClipNode::TakeEvents(bool has_weight, std::vector<ClipEvent>& events) {
    if (has_weight && (time_ != passed_from_ || has_wrapped_)) {
        const auto is_ahead = [this](const ClipEvent& event) {
            return includes_first_ ? event.time >= passed_from_ : event.time > passed_from_;
        };
        // In a range of 0 to 1, moving from 0.9 to 0.1 takes the events after 0.9 up to 1 here,
        // and those from 0 to 0.1 in the loop below. is_ahead parts the two, so none is taken
        // twice.
        for (const ClipEvent& event : clip_->events) {
            if (is_ahead(event) && event.time <= (has_wrapped_ ? end_ : time_)) {
                events.push_back(event);
            }
        }
        for (const ClipEvent& event : clip_->events) {
            if (has_wrapped_ && !is_ahead(event) && event.time >= start_ && event.time <= time_) {
                events.push_back(event);
            }
        }
        includes_first_ = false;
    }
    passed_from_ = time_;
    has_wrapped_ = false;
    sleeps_ = !has_weight;
}

ClipGraph::ClipGraph(SceneObject& object, int layers)
    : animator_(object.GetOrAdd<Animator>()), layers_(static_cast<std::size_t>(layers)) {}

ClipNode* ClipGraph::AddClip(AnimationClipPtr clip) {
    return nodes_.emplace_back(new ClipNode(std::move(clip))).get();
}

void ClipGraph::RemoveClip(ClipNode* node) {
    // Inputs hold plain pointers, so they are cleared before the node goes.
    for (auto& inputs : layers_) {
        for (Input& input : inputs) {
            if (input.node == node) {
                input = {};
            }
        }
    }
    std::erase_if(nodes_, [node](const Owned<ClipNode>& owned) { return owned == node; });
}

ClipGraph::Input& ClipGraph::At(int layer, int input) {
    return layers_.at(static_cast<std::size_t>(layer)).at(static_cast<std::size_t>(input));
}

void ClipGraph::Connect(int layer, int input, ClipNode* node) {
    At(layer, input) = {node, 0.0f};
    if (node != nullptr && animator_) {
        node->binding_ = pose_.Bind(animator_->object(), node->clip_);
    }
}

void ClipGraph::Disconnect(int layer, int input) {
    At(layer, input) = {};
}

void ClipGraph::SetWeight(int layer, int input, float weight) {
    At(layer, input).weight = weight;
}

void ClipGraph::Evaluate() {
    const bool is_shown = animator_ && animator_->IsActiveAndEnabled();
    const Pin pin(this);  // hooks and events may destroy the object
    std::vector<ClipEvent> events;
    pose_.Begin();
    for (const auto& inputs : layers_) {
        for (const Input& input : inputs) {
            if (input.node != nullptr) {
                const bool has_weight = is_shown && input.weight > 0.0f;
                if (has_weight) {
                    pose_.Add(input.node->binding_, input.node->time_, input.weight);
                }
                // Weightless nodes are asked too: this moves their mark on and puts them to sleep.
                input.node->TakeEvents(has_weight, events);
            }
        }
        pose_.NextLayer();
    }
    if (is_shown) {
        const Ref<SceneObject> object = &animator_->object();
        pose_.Write();
        CallClipEvents(object, events);
    }
}

}  // namespace engine
