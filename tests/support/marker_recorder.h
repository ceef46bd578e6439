#pragma once

#include <fmt/format.h>

#include <string>
#include <vector>

#include "game/system/timeline/marker_services.h"

// Writes down what timeline markers ask of the stage and of the sound manager, in order.
class MarkerRecorder {
public:
    MarkerRecorder() {
        StageMarkerService::Set(&stage_);
        SoundMarkerService::Set(&sound_);
    }

    std::vector<std::string> heard;
    bool skips = false;  // the stage skips every timeline

private:
    struct Stage : StageMarkerService {
        explicit Stage(MarkerRecorder& to_) : to(to_) {}
        void ReceiveTouchControlMarker(TouchControl::TouchControlDefine::eTYPE type) override {
            to.heard.push_back(fmt::format("touch {}", static_cast<int>(type)));
        }
        void ReceiveColMarker(const EventControl::CheckColliderMarker& marker) override {
            to.heard.push_back(fmt::format("floor {} for {}", marker.isEnable, marker.typeList.size()));
        }
        void ReceiveKeepLastMotionMarker(const EventControl::KeepLastMotionMarker& marker) override {
            to.heard.push_back(fmt::format("keep {} for {}", marker.isEnable, marker.typeList.size()));
        }
        bool IsSkip(const engine::TimelineAsset&) override { return to.skips; }
        MarkerRecorder& to;
    };
    struct Sound : SoundMarkerService {
        explicit Sound(MarkerRecorder& to_) : to(to_) {}
        void PlaySE(const engine::SoundClip& clip) override { to.heard.push_back("play " + clip.name()); }
        void SetVolumeBGM(float volume, float time) override {
            to.heard.push_back(fmt::format("music to {} in {}", volume, time));
        }
        void SetVolumeENV(float volume, float time) override {
            to.heard.push_back(fmt::format("surroundings to {} in {}", volume, time));
        }
        MarkerRecorder& to;
    };

    Stage stage_{*this};
    Sound sound_{*this};
};
