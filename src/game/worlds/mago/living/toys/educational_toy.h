#pragma once

#include <array>
#include <optional>
#include <vector>

#include "game/system/tween.h"
#include "game/worlds/mago/mago_progress.h"
#include "game/zoom/kit/close_up.h"
#include "game/zoom/kit/grid_panel.h"

namespace engine {
class LineRenderer;
}

namespace FldStg::Mago::Living {

// The toy: bear, duck and squirrel are dragged over a board of three by three cells, and leave trails. Each must walk
// the way that its small picture beside the board shows, and they stand in each other's. Under the board is a photo.
class Zoom_GimmickEducationalToy final : public Zoom::AreaCloseUp<&FldStgMapProgressControlMago::_Living>,
                                         public Zoom::IZoomContentInput,
                                         public Zoom::IZoomContentInputOK,
                                         public Zoom::IZoomContentInputReset,
                                         public Zoom::IZoomContentValidateSuccessCustomizable {
public:
    Zoom_GimmickEducationalToy();

private:
    using Cell = Zoom::GridIndex;
    struct PanelInfo {
        int m_code = 0;
        std::vector<Cell> m_moved;  // from its start to where it is
        engine::Ref<engine::LineRenderer> m_renderer;
        int m_priority = 0;  // 0: its trail lies over the others
    };
    // Which trail is being drawn again after the right answer, and how far it has got.
    struct Redraw {
        std::size_t turn = 0;
        std::size_t cells = 1;
        Tween step;
    };

    void ContentInit() override;
    void ContentLocalStart() override;
    void ContentRunning() override;
    void SetObjInit() override;
    void SetObjSuccess() override;
    void OfferItems() override;

    bool IsActiveOK() override { return !Record().IsEduToyClear(); }
    bool IsEnableOK() override;
    bool IsActiveRESET() override { return IsActiveOK(); }
    bool IsEnableRESET() override { return IsEnableOK(); }
    void PushRESET() override { SetObjInit(); }
    Zoom::eValidateResult Validate() override;
    Zoom::eReadyStep SuccessActionReady() override;
    bool IsEndActionSuccess() override;

    void Grab(PanelInfo& panel);
    bool Drag(PanelInfo& panel);
    void LetGo(PanelInfo& panel);
    bool MoveCheck(Cell cell) const;
    void DrawLine();
    void DrawTrail(const PanelInfo& panel, std::size_t cells, engine::Vector2 end, float behind);

    std::array<PanelInfo, 3> m_info;
    PanelInfo* m_nowTouch = nullptr;
    Cell m_startPos;
    std::optional<Redraw> m_redraw;
};

}  // namespace FldStg::Mago::Living
