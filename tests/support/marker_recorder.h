/*
 * Writes each call it receives as one line of text in heard, so a test can compare the whole
 * sequence of calls with a list of strings.
 */
#pragma once

#include <fmt/format.h>

#include <string>
#include <vector>

#include "game/system/timeline/stage_marker_service.h"

// Stands in for the stage's timeline player and writes down what markers ask of it, in order.
class MarkerRecorder final : public StageMarkerService {
public:
    MarkerRecorder() { Set(this); }

    std::vector<std::string> heard;
    bool skips = false;  // every timeline

    void ReceiveTouchControlMarker(TouchControl::TouchControlDefine::eTYPE type) override {
        heard.push_back(fmt::format("touch {}", static_cast<int>(type)));
    }
    void ReceiveColMarker(const EventControl::CheckColliderMarker& marker) override {
        // Only the number of types is kept, not which they are: a list of three ends in "for 3".
        heard.push_back(fmt::format("floor {} for {}", marker.isEnable, marker.typeList.size()));
    }
    void ReceiveKeepLastMotionMarker(const EventControl::KeepLastMotionMarker& marker) override {
        heard.push_back(fmt::format("keep {} for {}", marker.isEnable, marker.typeList.size()));
    }
    // The question is noted before it is answered, whatever skips says.
    bool IsSkip(const engine::TimelineAsset& playableAsset) override {
        heard.push_back("silent? " + playableAsset.name);
        return skips;
    }
};
