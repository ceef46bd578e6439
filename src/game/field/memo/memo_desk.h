#pragma once

#include <array>
#include <vector>

#include "engine/base/enum_key.h"
#include "engine/picture/sprite_renderer.h"
#include "game/system/input/input_check_data.h"

namespace HierarchyObject {
class HierarchyObjectGroup;
}

namespace FldStg::Common::Memo {

enum class eDrawMode { PEN, DEL };
enum class eWidth { BOLD, SHARP };  // of the pen and of the eraser
enum class ePenColor { BLACK, RED, BLUE, YELLOW, GREEN };
enum class eFilmMode {
    NONE,  // no snapshot was taken yet
    OFF,   // there is one, but the paper is shown
    ON,
};

// What the player has chosen.
struct MemoInfo {
    eDrawMode m_eDrawMode = eDrawMode::PEN;
    eWidth m_ePenType = eWidth::BOLD;
    ePenColor m_ePenColor = ePenColor::BLACK;
    eWidth m_eDelType = eWidth::BOLD;
    eFilmMode m_eFilmMode = eFilmMode::NONE;
};

engine::Color ColorOf(ePenColor color);
ePenColor Next(ePenColor color);
eWidth Next(eWidth width);

enum class eCtrlItem {
    BASE,
    PENTAB,
    COLTAB,
    DELTAB,
    ALLDEL,
    CAMERA,
    MEMO,
    SCREEN,
    CLOSE,
    CANVAS_IN,
    CANVAS_OUT,
    FILM_OFF,
    FILM_ON,
    SS_FREAM,
    SS_SHOT,
    SS_BACK,
    END,
};

// All that is seen and touched of the memo: sheet, tabs, buttons and the camera's finder. It decides nothing.
class MemoDesk {
public:
    static std::vector<engine::EnumKey> Resources();

    explicit MemoDesk(HierarchyObject::HierarchyObjectGroup& group);
    MemoDesk(const MemoDesk&) = delete;
    ~MemoDesk();

    engine::SceneObject& Object(eCtrlItem item) const { return *Of(item).object; }
    engine::SpriteRenderer& Film() const { return *m_filmRenderer; }  // shows the snapshot

    bool IsReleased(eCtrlItem item) const;
    std::optional<engine::Vector2> PressPosition(eCtrlItem item) const;  // in parts of the screen

    void ShowSheet();
    void ShowFinder();  // the field is seen through
    void ShowFinderParts(bool shown);
    void ShowChoices(const MemoInfo& info);
    void ShowPresses();
    bool SlideTabs(eDrawMode mode);  // a step; true when they have arrived

private:
    struct Item {
        engine::Ref<engine::SceneObject> object;
        engine::Ref<Game::Common::InputCheckData> input;
        engine::Ref<engine::SceneObject> highlight;       // shown while it is pressed
        engine::Ref<engine::SpriteRenderer> choice;       // of a tab: what is chosen
        engine::Ref<engine::SpriteRenderer> next_choice;  // and what a tap would choose
    };

    const Item& Of(eCtrlItem item) const { return m_objData[static_cast<std::size_t>(item)]; }
    void PlaceTabs(eDrawMode mode);

    std::array<Item, static_cast<std::size_t>(eCtrlItem::END)> m_objData;
    engine::Ref<engine::SpriteRenderer> m_filmRenderer;
};

}  // namespace FldStg::Common::Memo
