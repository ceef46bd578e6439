#pragma once

#include <string>

#include "engine/base/callback.h"

// What the game can ask about the device it runs on. The app fills it in, tests write what they need.

namespace engine::device {

enum class Language {
    English,
    Japanese,
    Portuguese,
    Russian,
    Korean,
    Indonesian,
    Chinese,  // no variant given
    ChineseSimplified,
    ChineseTraditional,
    Spanish,
    Other,
};

enum class Reachability { None, CarrierNetwork, LocalNetwork, Other };

enum class LoadingPriority { Low, BelowNormal, Normal, High };

struct Device {
    int screen_width = 1024;  // pixels; may change while the game runs
    int screen_height = 576;
    float dots_per_inch = 160.0f;
    Language language = Language::English;
    std::string application_version = "1.1.0";

    // Wishes of the game that nothing depends on: it steps 30 times a second whatever they say.
    int vertical_sync_count = 1;
    int target_frame_rate = -1;
    bool landscape_left = false;
    LoadingPriority loading_priority = LoadingPriority::BelowNormal;

    Callback<Reachability()> ask_reachability;  // a local network when empty
    Callback<void(const std::string&)> open_address;
    std::string opened_address;  // the last one
};

Device& Data();

Reachability NetworkReachability();
void OpenAddress(const std::string& address);  // in the browser

// Language, network and browser of the machine that this runs on.
void UseThisMachine();

// Services answer here, never inside the call that asks them.
void AnswerLater(Callback<void()> answer);
void DeliverAnswers();  // called by the frame

}  // namespace engine::device
