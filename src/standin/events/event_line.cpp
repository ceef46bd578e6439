/*
 * Places lines in time and hands them over one by one. ReadEventLines keeps the start of the
 * latest line and the end of all so far; a line that begins with `and` counts from the former,
 * others from the latter. The constructor adds `after`, and Lasts, called while the line is taken,
 * moves the line's end.
 */
#include "standin/events/event_line.h"

#include <fmt/format.h>

#include <algorithm>
#include <stdexcept>

#include "engine/base/log.h"

namespace standin {

namespace {

bool GoesWithLast(const LayoutNode& node) {
    return node.name == "and";
}

}  // namespace

// The verb is a view into the node, so the node has to outlive the line.
EventLine::EventLine(const LayoutNode& node, float start)
    : PlanLine(node),
      verb_(node.name),
      words_(SplitAt(Text(kBareWords), ' ')),
      start_(start + std::max(Number("after", 0.0f), 0.0f)),
      end_(start_) {
    if (GoesWithLast(node) && !words_.empty()) {
        // `and hop crow` becomes the verb `hop` with the word `crow`.
        verb_ = words_.front();
        words_.erase(words_.begin());
    }
}

std::string_view EventLine::TakeLastWord(std::string_view what) {
    if (words_.empty()) {
        throw std::runtime_error(fmt::format("'{}' needs {}", verb_, what));
    }
    const std::string_view word = words_.back();
    words_.pop_back();
    return word;
}

void EventLine::Allow(std::string_view keys) const {
    RefuseOthersThan(fmt::format(" {} time after {} ", kBareWords, keys));
}

std::string_view EventLine::Needed(std::string_view key) const {
    if (!Has(key)) {
        throw std::runtime_error(fmt::format("'{}' needs '{}'", verb_, key));
    }
    return Text(key);
}

float EventLine::Lasts(float usual) {
    const float time = std::max(Number("time", usual), 0.0f);
    // A line is asked once for each of its changes; the longest answer counts.
    end_ = std::max(end_, start_ + time);
    return time;
}

float ReadEventLines(const std::string& file, const LayoutNode& node, const std::function<void(EventLine&)>& take) {
    float start = 0.0f;
    float end = 0.0f;
    for (const LayoutNode& part : node.parts) {
        if (part.is_component) {
            continue;
        }
        ReportingAt(file, part, [&] {
            EventLine line(part, GoesWithLast(part) ? start : end);
            // Noted before the line is taken, so that an `and` after a line that throws still goes
            // with that line's start.
            start = line.start();
            take(line);
            // An `and` line of 0.3 s beside one of 0.8 s must not pull the end back.
            end = std::max(end, line.end());
        });
    }
    return end;
}

void ReportingAt(const std::string& file, const LayoutNode& line, const std::function<void()>& action) {
    try {
        action();
    } catch (const std::exception& error) {
        engine::ReportError(fmt::format("{}:{}: {}", file, line.line, error.what()));
    }
}

}  // namespace standin
