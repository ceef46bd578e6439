#pragma once

#include <string>
#include <vector>

#include "engine/base/log.h"
#include "engine/base/tracked.h"
#include "game/system/logs/kvat_util_ring_buffer.h"

// Keeps the last lines of the game's log while it listens, to be shown or written to a file:
//
//     kvatUtilLogger logger(1024);
//     logger.AttachLogger();
class kvatUtilLogger final : public engine::Tracked {
public:
    explicit kvatUtilLogger(int logSize) : lines_(logSize) {}

    void AttachLogger();
    void DetachLogger();

    std::string GetLastLog() const { return lines_.CurrentItem(); }
    std::vector<std::string> GetLogList();        // numbered, oldest first
    void WriteFile(const std::string& filepath);  // the same list; throws when it can't be written

private:
    void Logger(const std::string& logString, const std::string& stackTrace, engine::LogKind type);

    kvatUtilRingBuffer<std::string> lines_;
};
