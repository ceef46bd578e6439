#include "game/zoom/kit/grid_panel.h"

#include <algorithm>

#include "engine/base/lists.h"
#include "engine/scene/scene_object.h"

namespace Zoom {

using engine::Vector2;
using engine::Vector3;

ZoomContenGridPanel::ZoomContenGridPanel(GridIndex size, engine::SceneObject* centerObj, Vector2 gridSize, int defItem)
    : size_(size),
      m_grids(static_cast<std::size_t>(size.x * size.y), defItem),
      m_centerObj(centerObj),
      m_gridSize(gridSize) {}

engine::SceneObject* ZoomContenGridPanel::CenterObject() const {
    return m_centerObj.get();
}

std::vector<GridIndex> ZoomContenGridPanel::Indices() const {
    std::vector<GridIndex> indices;
    for (int x = 0; x < size_.x; ++x) {
        for (int y = 0; y < size_.y; ++y) {
            indices.push_back({x, y});
        }
    }
    return indices;
}

int ZoomContenGridPanel::GetItem(GridIndex idx) const {
    return CheckArea(idx) ? m_grids[CellOf(idx)] : ITEM_DISABLE;
}

void ZoomContenGridPanel::SetItem(GridIndex idx, int item) {
    if (CheckArea(idx)) {
        m_grids[CellOf(idx)] = item;
    }
}

void ZoomContenGridPanel::RemoveItemAll(int item) {
    std::ranges::replace(m_grids, item, ITEM_NONE);
}

Vector2 ZoomContenGridPanel::Middle() const {
    return Vector2{static_cast<float>(size_.x - 1), static_cast<float>(size_.y - 1)} / 2.0f;
}

Vector3 ZoomContenGridPanel::GetWorldPosition(GridIndex idx) const {
    const Vector2 cells{static_cast<float>(idx.x) - Middle().x, Middle().y - static_cast<float>(idx.y)};
    return m_centerObj->transform().LocalPosition() + Vector3{cells.x * m_gridSize.x, cells.y * m_gridSize.y};
}

GridIndex ZoomContenGridPanel::GetIndex(const Vector3& position) const {
    const Vector3 offset = position - m_centerObj->transform().LocalPosition();
    return {engine::RoundToInt(offset.x / m_gridSize.x + Middle().x),
            engine::RoundToInt(Middle().y - offset.y / m_gridSize.y)};
}

std::vector<Vector3> ZoomContenGridPanel::GetWorldPositionAll(int item) const {
    std::vector<Vector3> positions;
    for (const GridIndex idx : Indices()) {
        if (GetItem(idx) == item) {
            positions.push_back(GetWorldPosition(idx));
        }
    }
    return positions;
}

bool ZoomContenGridPanel::CheckContain(int item) const {
    return engine::Contains(m_grids, item);
}

bool ZoomContenGridPanel::CheckEmpty() const {
    return std::ranges::all_of(m_grids, [](int item) { return item == ITEM_NONE || item == ITEM_DISABLE; });
}

engine::Owned<ZoomContenGridPanel> ZoomContenGridPanel::CutPanel(std::vector<GridIndex>& idxs,
                                                                 engine::SceneObject* centerObj) {
    GridIndex low = idxs.at(0);
    GridIndex high = low;
    for (const GridIndex idx : idxs) {
        low = {std::min(low.x, idx.x), std::min(low.y, idx.y)};
        high = {std::max(high.x, idx.x), std::max(high.y, idx.y)};
    }
    const GridIndex size{high.x - low.x + 1, high.y - low.y + 1};
    auto piece = engine::Make<ZoomContenGridPanel>(size, centerObj, m_gridSize, ITEM_NONE);
    for (GridIndex& idx : idxs) {
        const int item = GetItem(idx);
        SetItem(idx, ITEM_NONE);
        idx = {idx.x - low.x, idx.y - low.y};
        piece->SetItem(idx, item);
    }
    return piece;
}

ZoomContenGridPanel* ZoomContentGridPanelCtrl::AddPanel(GridIndex size, engine::SceneObject* centerObj,
                                                        Vector2 gridSize, int defItem) {
    return size.x < 1 || size.y < 1 ? nullptr : AddPanel(engine::Make<Panel>(size, centerObj, gridSize, defItem));
}

ZoomContenGridPanel* ZoomContentGridPanelCtrl::AddPanel(engine::Owned<Panel> panel) {
    return m_panels.emplace_back(std::move(panel)).get();
}

void ZoomContentGridPanelCtrl::RemovePanel(const Panel* target) {
    std::erase(m_panels, target);
}

void ZoomContentGridPanelCtrl::SetItem(Panel* panel, GridIndex idx, int item) {
    if (engine::Contains(m_panels, panel, &engine::Owned<Panel>::get)) {
        panel->SetItem(idx, item);
    }
}

std::vector<Vector3> ZoomContentGridPanelCtrl::GetWorldPositionAll(int item, const Panel* notCheck) const {
    std::vector<Vector3> positions;
    for (const engine::Owned<Panel>& panel : m_panels) {
        if (panel != notCheck) {
            std::ranges::copy(panel->GetWorldPositionAll(item), std::back_inserter(positions));
        }
    }
    return positions;
}

bool ZoomContentGridPanelCtrl::CheckContainAll(int item, const Panel* notCheck) const {
    return std::ranges::any_of(
        m_panels, [&](const engine::Owned<Panel>& panel) { return panel != notCheck && panel->CheckContain(item); });
}

void ZoomContentGridPanelCtrl::RemoveItemAll(int item, const Panel* notRemove) {
    for (const engine::Owned<Panel>& panel : m_panels) {
        if (panel != notRemove) {
            panel->RemoveItemAll(item);
        }
    }
}

ZoomContenGridPanel* ZoomContentGridPanelCtrl::CutPanel(Panel& target, std::vector<GridIndex>& idxs,
                                                        engine::SceneObject* centerObj) {
    return AddPanel(target.CutPanel(idxs, centerObj));
}

bool ZoomContentGridPanelCtrl::BindPanel(Panel& target, const Panel& bindPanel) {
    const GridIndex corner = target.GetIndex(bindPanel.GetWorldPosition({0, 0}));
    const auto on_target = [corner](GridIndex idx) { return GridIndex{corner.x + idx.x, corner.y + idx.y}; };
    if (!target.CheckArea(corner) || !target.CheckArea(on_target({bindPanel.Size().x - 1, bindPanel.Size().y - 1}))) {
        return false;
    }
    std::vector<GridIndex> covered = bindPanel.Indices();
    std::erase_if(covered, [&](GridIndex idx) { return bindPanel.GetItem(idx) <= ITEM_NONE; });
    if (std::ranges::any_of(covered, [&](GridIndex idx) { return target.GetItem(on_target(idx)) != ITEM_NONE; })) {
        return false;
    }
    for (const GridIndex idx : covered) {
        target.SetItem(on_target(idx), bindPanel.GetItem(idx));
    }
    RemovePanel(&bindPanel);
    return true;
}

}  // namespace Zoom
