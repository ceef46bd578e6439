#pragma once

#include <vector>

#include "engine/base/maths.h"
#include "engine/base/tracked.h"

namespace engine {
class SceneObject;
}

// Boards of square cells, for puzzles whose pieces cover several. A loose piece is a small panel of its own. Nothing is
// drawn here: the close-up moves its pictures to the positions that it is told. Today's close-ups only take the cells'
// indices.

namespace Zoom {

struct GridIndex {
    int x = 0;  // the column
    int y = 0;  // the row, from the top

    friend bool operator==(GridIndex, GridIndex) = default;
};

// Each cell holds the number of what lies there, from 1. Positions are within the parent of the centre object.
class ZoomContenGridPanel final : public engine::Tracked {
public:
    static constexpr int ITEM_NONE = 0;
    static constexpr int ITEM_DISABLE = -1;

    ZoomContenGridPanel(GridIndex size, engine::SceneObject* centerObj, engine::Vector2 gridSize, int defItem);

    GridIndex Size() const { return size_; }
    engine::SceneObject* CenterObject() const;
    std::vector<GridIndex> Indices() const;  // column by column
    bool CheckArea(GridIndex idx) const { return idx.x >= 0 && idx.x < size_.x && idx.y >= 0 && idx.y < size_.y; }

    int GetItem(GridIndex idx) const;  // ITEM_DISABLE outside
    int GetItemAt(const engine::Vector3& position) const { return GetItem(GetIndex(position)); }
    void SetItem(GridIndex idx, int item);  // nothing outside
    void RemoveItemAll(int item);

    engine::Vector3 GetWorldPosition(GridIndex idx) const;
    GridIndex GetIndex(const engine::Vector3& position) const;  // may lie outside
    std::vector<engine::Vector3> GetWorldPositionAll(int item) const;

    bool CheckContain(int item) const;
    bool CheckFill() const { return !CheckContain(ITEM_NONE); }
    bool CheckEmpty() const;

    // Moves these cells, which all lie inside, into a panel that just holds them. The list then names them there.
    engine::Owned<ZoomContenGridPanel> CutPanel(std::vector<GridIndex>& idxs, engine::SceneObject* centerObj);

private:
    std::size_t CellOf(GridIndex idx) const { return static_cast<std::size_t>(idx.x * size_.y + idx.y); }
    engine::Vector2 Middle() const;  // as an index

    GridIndex size_;
    std::vector<int> m_grids;
    engine::Ref<engine::SceneObject> m_centerObj;
    engine::Vector2 m_gridSize;
};

// All panels of one close-up: its boards and its loose pieces.
class ZoomContentGridPanelCtrl {
public:
    using Panel = ZoomContenGridPanel;
    static constexpr int ITEM_NONE = Panel::ITEM_NONE;
    static constexpr int ITEM_DISABLE = Panel::ITEM_DISABLE;

    // None for a size without cells.
    Panel* AddPanel(GridIndex size, engine::SceneObject* centerObj, engine::Vector2 gridSize, int defItem = ITEM_NONE);
    Panel* AddPanel(engine::Owned<Panel> panel);
    void RemovePanel(const Panel* target);
    void SetItem(Panel* panel, GridIndex idx, int item);  // only in one of its own

    std::vector<engine::Vector3> GetWorldPositionAll(int item, const Panel* notCheck = nullptr) const;
    bool CheckContainAll(int item, const Panel* notCheck = nullptr) const;
    void RemoveItemAll(int item, const Panel* notRemove = nullptr);

    Panel* CutPanel(Panel& target, std::vector<GridIndex>& idxs, engine::SceneObject* centerObj);
    // Drops a piece onto a board where it lies now. If it fits there, it is part of the board and gone as a panel.
    bool BindPanel(Panel& target, const Panel& bindPanel);

private:
    std::vector<engine::Owned<Panel>> m_panels;
};

}  // namespace Zoom
