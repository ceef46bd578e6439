/*
 * Keeps the game's time and converts between ticks and calendar dates. Advance adds the frame time
 * to one running sum, and a calendar set by SetCalendar is read off that sum, so it stands still
 * between frames. Without a calendar, universal and local time come from the system's clock. Dates
 * are handled as 100 ns ticks counted from the first day of year 1.
 */
#include "engine/run/clock.h"

#include <chrono>
#include <cstdio>
#include <ctime>
#include <optional>

#include "engine/base/run_static.h"

namespace engine::clock {

namespace {

using Ticks = std::chrono::duration<std::int64_t, std::ratio<1, 10'000'000>>;

struct Calendar {
    std::int64_t start_ticks = 0;
    // The running sum at the moment the calendar was set; what has been added since is the
    // calendar's progress.
    double start_seconds = 0.0;
    int local_offset_minutes = 0;
};

struct State {
    float frame_time = 1.0f / kStepsPerSecond;
    // A double, since adding small frame times to a large float would lose more and more of them.
    double seconds = 0.0;
    std::int64_t frames = 0;
    std::optional<Calendar> calendar;
};

RunStatic<State> s_state;

constexpr std::chrono::sys_days kFirstDay = std::chrono::year{1} / 1 / 1;

}  // namespace

float FrameTime() {
    return s_state->frame_time;
}
void SetFrameTime(float seconds) {
    s_state->frame_time = seconds;
}
double SecondsSinceStart() {
    return s_state->seconds;
}
std::int64_t FrameCount() {
    return s_state->frames;
}

void Advance() {
    // Uses the frame time in force now; a later SetFrameTime leaves the sum so far alone.
    s_state->seconds += s_state->frame_time;
    ++s_state->frames;
}

std::int64_t UniversalTicks() {
    if (const auto& calendar = s_state->calendar) {
        // Set at 2.0 seconds and read at 3.5, the calendar has moved on by 1.5 * 1e7 = 15,000,000
        // ticks.
        return calendar->start_ticks + static_cast<std::int64_t>((s_state->seconds - calendar->start_seconds) * 1e7);
    }
    // In ticks before the subtraction: two thousand years of nanoseconds don't fit.
    const auto since_epoch = std::chrono::duration_cast<Ticks>(std::chrono::system_clock::now().time_since_epoch());
    // The first day lies before 1970, so its count is negative and subtracting it adds the years
    // between.
    return (since_epoch - kFirstDay.time_since_epoch()).count();
}

DateTime LocalNow() {
    if (const auto& calendar = s_state->calendar) {
        // The 64-bit factor comes first because an hour is already 36,000,000,000 ticks, too many
        // for a 32-bit int.
        return FromTicks(UniversalTicks() + std::int64_t{calendar->local_offset_minutes} * 60 * 10'000'000);
    }
    const std::time_t now = std::time(nullptr);
    std::tm local{};
    localtime_r(&now, &local);
    // The C library counts years from 1900 and months from 0.
    return {local.tm_year + 1900, local.tm_mon + 1, local.tm_mday, local.tm_hour, local.tm_min, local.tm_sec};
}

DateTime FromTicks(std::int64_t ticks) {
    // Parts of a second are dropped. 864,000,000,000 ticks are 86,400 seconds, one whole day, and
    // give 2 January of year 1 at 00:00:00.
    const auto since_first_day = std::chrono::duration_cast<std::chrono::seconds>(Ticks(ticks));
    // Rounds down, so the time of day left over isn't negative even for ticks below zero.
    const auto days = std::chrono::floor<std::chrono::days>(since_first_day);
    const std::chrono::year_month_day date{kFirstDay + days};
    const std::chrono::hh_mm_ss time{since_first_day - days};
    return {static_cast<int>(date.year()),
            static_cast<int>(static_cast<unsigned>(date.month())),
            static_cast<int>(static_cast<unsigned>(date.day())),
            static_cast<int>(time.hours().count()),
            static_cast<int>(time.minutes().count()),
            static_cast<int>(time.seconds().count())};
}

std::int64_t ToTicks(const DateTime& t) {
    const std::chrono::sys_days day = std::chrono::year{t.year} / t.month / t.day;
    const auto time = std::chrono::hours(t.hour) + std::chrono::minutes(t.minute) + std::chrono::seconds(t.second);
    // Undoes FromTicks for whole seconds.
    return std::chrono::duration_cast<Ticks>(day - kFirstDay + time).count();
}

void SetCalendar(std::int64_t universal_ticks, int local_offset_minutes) {
    s_state->calendar = Calendar{universal_ticks, s_state->seconds, local_offset_minutes};
}

std::string DateTime::ToText(const std::string& format) const {
    std::string text;
    for (std::size_t i = 0; i < format.size();) {
        const char letter = format[i];
        std::size_t end = i;
        // Takes a run of equal letters as one field, its length being the least number of digits:
        // month 3 is "3" for "M" and "03" for "MM". Longer numbers aren't cut to fit.
        while (end < format.size() && format[end] == letter) {
            ++end;
        }
        const int value = letter == 'y'   ? year
                          : letter == 'M' ? month
                          : letter == 'd' ? day
                          : letter == 'H' ? hour
                          : letter == 'm' ? minute
                          : letter == 's' ? second
                                          : -1;
        if (value < 0) {
            text.append(end - i, letter);
        } else {
            char digits[16];
            std::snprintf(digits, sizeof digits, "%0*d", static_cast<int>(end - i), value);
            text += digits;
        }
        i = end;
    }
    return text;
}

}  // namespace engine::clock
