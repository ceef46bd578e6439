/*
 * Works out how far the row of items stands from rest and when it has passed a slot. SetSwipe,
 * SetMove and SetMoveNeutral choose the kind of motion; Step then advances pos_, counted in slots
 * with plus to the right, and reports a shift when it reaches 1 either way. The owner moves its
 * items on that report, and the next Step starts from 0 again.
 */
#include "game/items/bar/item_strip.h"

#include <algorithm>
#include <cmath>

namespace Item {

namespace {

// Slots per second.
constexpr float kSlow = 3.75f;
constexpr float kFast = 7.5f;

// These three stay below 1, so that one step cannot pass two slots.
constexpr float kMostOfSwipe = 0.4f;
constexpr float kMostOfGlide = 0.75f;
constexpr float kMostOfTravel = 0.875f;

constexpr float kNearRest = 0.2f;
constexpr float kLeastGlide = 0.009f;  // a swipe that ends slower than that, near rest, goes back
constexpr float kFling = 0.15f;
constexpr float kGlide = 0.95f;
constexpr float kGlideGrowth = 1.001f;
constexpr float kPause = 0.05f;  // at each slot on the way

}  // namespace

void ItemStrip::SetSwipe(float move) {
    move_ = eIconMove::SWIPE;
    // A finger at rest gives 0 and keeps the last direction, which the release needs.
    if (move != 0.0f) {
        dir_ = move < 0.0f ? eMoveDir::RIGHT : eMoveDir::LEFT;
    }
    swipe_speed_ = move;
    distance_ = 2.0f;
    most_ = kMostOfSwipe;
}

void ItemStrip::SetMove(float distance, eMoveDir dir) {
    move_ = eIconMove::MOVING;
    dir_ = dir;
    distance_ = speed_factor_ = distance;
    most_ = kMostOfTravel;
}

void ItemStrip::SetMoveNeutral() {
    if (move_ == eIconMove::SWIPE) {
        if (pos_ == 0.0f) {
            move_ = eIconMove::NONE;
        } else if (std::abs(pos_) <= kNearRest && std::abs(swipe_speed_) < kLeastGlide) {
            move_ = eIconMove::SNAPING_CENTER;
            dir_ = pos_ < 0.0f ? eMoveDir::RIGHT : eMoveDir::LEFT;
        } else {
            move_ = eIconMove::SWIPE_RELEASE;
            most_ = kMostOfGlide;
            glide_ = kGlide;
            if (swipe_speed_ > kFling) {  // to the left only
                for (int i = 0; i < 5; ++i) {
                    swipe_speed_ *= kGlide;
                }
            }
        }
    } else if (move_ == eIconMove::SWIPE_RELEASE) {
        swipe_speed_ *= glide_;
        glide_ *= kGlideGrowth;
        // glide_ grows from 0.95 to 1 in about 52 updates, which bounds the glide even for a fast
        // swipe.
        if (glide_ >= 1.0f || std::abs(swipe_speed_) <= kSlow * kStepTime) {
            // At 0.3 and moving left the strip has not reached its slot yet and stops at 0; at
            // -0.3 it runs on to -1.
            const bool goes_back = dir_ == eMoveDir::RIGHT ? pos_ < 0.0f : pos_ > 0.0f;
            move_ = goes_back ? eIconMove::SNAPING_CENTER : eIconMove::SNAPING;
            distance_ = speed_factor_ = 1.0f;
        } else {
            // Refilled in each update, so that passing a slot does not end the glide.
            distance_ = 2.0f;
        }
    }
}

void ItemStrip::Stop() {
    move_ = eIconMove::NONE;
    pos_ = distance_ = speed_factor_ = 0.0f;
}

float ItemStrip::StepSize() const {
    switch (move_) {
        case eIconMove::NONE:
            return 0.0f;
        case eIconMove::SWIPE:
        case eIconMove::SWIPE_RELEASE:
            return std::min(std::abs(swipe_speed_), most_);
        case eIconMove::SNAPING:
            return kSlow * kStepTime;
        case eIconMove::SNAPING_CENTER:
            return kFast * kStepTime;
        case eIconMove::MOVING:
            return std::min(kFast * kStepTime * speed_factor_, most_);
    }
    return 0.0f;
}

ItemStrip::Passed ItemStrip::Step() {
    float step = StepSize();
    if (pause_ > 0.0f) {
        pause_ = std::max(pause_ - kStepTime, 0.0f);
        // Only the step is dropped: the reset below still runs, so the strip waits exactly at the
        // slot.
        step = 0.0f;
    }
    if (std::abs(pos_) >= 1.0f) {
        pos_ = 0.0f;  // the items have moved up since
    }
    if (dir_ == eMoveDir::LEFT) {
        step = -step;
    }
    const float before = pos_;
    pos_ += step;

    Passed passed;
    // True when 0 is reached or crossed: from 0.1 a step of -0.125 leads to -0.025, which
    // SNAPING_CENTER then sets to 0.
    if (step != 0.0f && step * pos_ >= 0.0f && step * before < 0.0f) {
        passed.clicks = true;
        if (move_ == eIconMove::SNAPING_CENTER) {
            move_ = eIconMove::NONE;
            pos_ = 0.0f;
        }
    }
    if (std::abs(pos_) >= 1.0f) {
        passed = {dir_ == eMoveDir::RIGHT ? eIconShift::RITGH : eIconShift::LEFT, true};
        distance_ -= 1.0f;
        if (distance_ <= 0.0f) {
            distance_ = speed_factor_ = 0.0f;
            move_ = eIconMove::NONE;
        } else if (move_ != eIconMove::SWIPE) {
            // A move of 3 slots pauses after the first and the second and ends at the third.
            pause_ = kPause;
        }
    }
    return passed;
}

}  // namespace Item
