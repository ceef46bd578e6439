#include "engine/base/log.h"

#include <cstdio>
#include <utility>

#include "engine/base/run_static.h"

namespace engine {

namespace {

struct GameLog {
    bool enabled = true;
    log::Received received;
};

RunStatic<GameLog> s_game_log;

// Outlives the runs: what goes wrong while one ends must still be found.
std::vector<std::string> s_reported;

}  // namespace

namespace log {

void Write(std::string_view text, LogKind kind) {
    if (!s_game_log->enabled) {
        return;
    }
    std::fprintf(stdout, "%.*s\n", static_cast<int>(text.size()), text.data());
    s_game_log->received.Raise(std::string(text), std::string(), kind);
}

void SetEnabled(bool enabled) {
    s_game_log->enabled = enabled;
}

bool IsEnabled() {
    return s_game_log->enabled;
}

Received& OnReceived() {
    return s_game_log->received;
}

}  // namespace log

void ReportError(std::string_view text) {
    std::fprintf(stderr, "error: %.*s\n", static_cast<int>(text.size()), text.data());
    s_reported.emplace_back(text);
}

std::vector<std::string> TakeReportedErrors() {
    return std::exchange(s_reported, {});
}

}  // namespace engine
