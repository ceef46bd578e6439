#pragma once

#include <optional>

#include "engine/base/tracked.h"

class FldStgMapControl;

namespace FldStg::Common {

// Keeps the menu bar, the stage's panel and the lessons' Skip in step with what the player may do. While the girl
// walks or an event runs they are gone; they go at once, and come back when two frames in a row want them.
class StageMenu final : public engine::Tracked {
public:
    enum class MenuViewType { None, Hide, ShowAll, ShowMapOnly, HideMapOnly };
    // How much of what is shown is switched off.
    enum class Level {
        Free,
        CloseUp,  // Menu, Map and Reset
        Busy,     // Hint and Memo too
    };
    // What one frame wants.
    struct Wish {
        MenuViewType view = MenuViewType::Hide;
        std::optional<Level> level = {};  // none while all is hidden
        bool shows_skip = false;
    };

    void UpdateStageMenu(FldStgMapControl& map);

    // She may go home: she stands in the field with nothing to do, and no lesson has locked the menu. A new player has
    // no menu before the end of the lessons, but is as free between them. Stays so while the map or the memo is open.
    bool IsFreeToLeave() const { return m_IsFreeToLeave; }

    int m_MainMenuFuncMask = 0;
    int m_StageMenuFuncMask = 0;

private:
    MenuViewType ViewFor(const Wish& wish) const;
    void SetMenuBar(Level level, bool has_hints) const;
    void SetStagePanel(Level level, bool is_banner_shown) const;
    void SetTutorialPanel(Level level, bool is_shown) const;

    Wish m_LastWish{MenuViewType::None};
    MenuViewType m_NowStageMenuViewType = MenuViewType::None;
    bool m_IsFreeToLeave = false;
};

}  // namespace FldStg::Common
