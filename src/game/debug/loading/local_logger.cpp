/*
 * Collects log lines from the moment the component is enabled, draws them in each late frame and
 * writes them to a file on request. OnLateFrame relies on the logger made by OnEnabled, while
 * WriteLogFile may also be called without one and then does nothing.
 */
#include "game/debug/loading/local_logger.h"

#include <fmt/format.h>

#include "engine/run/clock.h"
#include "engine/storage/store.h"
#include "engine/ui/canvas.h"

namespace Debug {

namespace {

constexpr int kLines = 1024;
constexpr float kTop = 10.0f;
constexpr float kContentWidth = 1000.0f;

}  // namespace

void localLogger::OnEnabled() {
    m_DebugLogger = std::make_shared<kvatUtilLogger>(kLines);
    m_DebugLogger->AttachLogger();
}

void localLogger::OnLateFrame() {
    gui_.BeginPass();
    if (const std::vector<std::string> lines = m_DebugLogger->GetLogList(); !lines.empty()) {
        const engine::Vector2 screen = engine::ui::ScreenSize();
        // Rounded down to whole pixels: a width of 1125 gives a view 562 wide that starts at 562.
        const float half = std::floor(screen.x / 2.0f);
        gui_.ScrollView({half, kTop, half, screen.y - kTop}, kContentWidth, lines);
    }
}

void localLogger::WriteLogFile(std::string_view filename) {
    if (m_DebugLogger != nullptr && !engine::storage::Folder().empty()) {
        // The time goes down to the second, so two writes under one name within a second get the
        // same file name.
        const std::string now = engine::clock::LocalNow().ToText("yyyyMMdd_HHmmss");
        m_DebugLogger->WriteFile(engine::storage::Folder() / fmt::format("{}_{}.log", filename, now));
    }
}

}  // namespace Debug
