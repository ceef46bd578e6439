#pragma once

#include <functional>
#include <string_view>
#include <vector>

#include "standin/scenes/plans/plan_line.h"

// The lines of timelines and clips: "and hop crow   count = 2". data/standin/EVENTS.md tells how to write them.

namespace standin {

// What, who, how; and when, by its place among the others.
class EventLine : public PlanLine {
public:
    EventLine(const LayoutNode& node, float start);

    std::string_view verb() const { return verb_; }
    const std::vector<std::string_view>& words() const { return words_; }  // between verb and settings
    std::string_view TakeLastWord(std::string_view what);                  // throws when there is none

    void Allow(std::string_view keys) const;  // beside those of every line; throws for others
    std::string_view Needed(std::string_view key) const;

    float start() const { return start_; }
    float end() const { return end_; }
    // Its `time`, or the usual one; what follows waits for the longest that was asked for.
    float Lasts(float usual);

private:
    std::string_view verb_;
    std::vector<std::string_view> words_;
    float start_;
    float end_;
};

// Hands over the lines below a node, but for its components, and answers when the last one ends. What `take` throws is
// reported with file and line.
float ReadEventLines(const std::string& file, const LayoutNode& node, const std::function<void(EventLine&)>& take);

// Runs `action`, and reports what it throws.
void ReportingAt(const std::string& file, const LayoutNode& line, const std::function<void()>& action);

}  // namespace standin
