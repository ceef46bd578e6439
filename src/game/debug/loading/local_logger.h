#pragma once

#include <string_view>

#include "engine/scene/component.h"
#include "game/debug/frame/gui_window.h"
#include "game/system/logs/kvat_util_logger.h"

namespace Debug {

// Shows the game's log on the right half of the screen, and writes it to a file.
class localLogger final : public engine::Component {
public:
    void WriteLogFile(std::string_view filename);  // into the save folder, with the time added to the name

    void OnEnabled() override;
    void OnDisabled() override { m_DebugLogger = nullptr; }
    void OnLateFrame() override;

private:
    std::shared_ptr<kvatUtilLogger> m_DebugLogger;
    GuiWindow gui_;
};

}  // namespace Debug
