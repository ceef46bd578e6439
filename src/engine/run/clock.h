#pragma once

#include <cstdint>
#include <string>

// All time of the game comes from here, and tests set it: the frame time, the calendar and the stopwatch.

namespace engine::clock {

inline constexpr int kStepsPerSecond = 30;

// Seconds that this frame stands for: one value for everybody. A test may make a frame longer than a whole timer.
float FrameTime();
void SetFrameTime(float seconds);

double SecondsSinceStart();  // the sum of all frame times
std::int64_t FrameCount();

struct DateTime {
    int year = 1;
    int month = 1;
    int day = 1;
    int hour = 0;
    int minute = 0;
    int second = 0;

    friend auto operator<=>(const DateTime&, const DateTime&) = default;

    // Letters as in "yyyy/MM/dd HH:mm:ss"; everything else stands for itself.
    std::string ToText(const std::string& format) const;
};

DateTime LocalNow();
// Universal time in units of 100 ns since 0001-01-01 00:00.
std::int64_t UniversalTicks();
DateTime FromTicks(std::int64_t ticks);
std::int64_t ToTicks(const DateTime& time);

// From here on the calendar starts at this moment and moves on with the frames; local time is universal time
// plus `local_offset_minutes`. Without it the device's clock counts.
void SetCalendar(std::int64_t universal_ticks, int local_offset_minutes = 0);

void Advance();  // called by the frame

}  // namespace engine::clock
