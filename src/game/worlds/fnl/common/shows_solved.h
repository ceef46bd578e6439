#pragma once

#include "game/works/everyday/zoom_gimmick.h"

namespace FldStg::Fnl {

// Something with a close-up that looks solved from outside, too: then its part `solved` is shown.
class ShowsSolved final : public Common::Implement::GimickZoomCommonCtrl {
public:
    struct Setup {
        Common::ObjectID targetObjID;
        Zoom::eZoomContentID zoomContentID;
        Common::Milestone solved;
        bool isRePlay = false;
    };
    ShowsSolved(FldStgFloatingControl* area, const Setup& setup)
        : GimickZoomCommonCtrl(
              area,
              {.targetObjID = setup.targetObjID, .zoomContentID = setup.zoomContentID, .isRePlay = setup.isRePlay}),
          m_solved(setup.solved) {}

private:
    void Initialize() override { m_part = ObjectOf(m_zoomClass.targetObjID).FindBelow("solved"); }
    void Update() override { m_part->SetActive(m_solved.IsReached()); }

    Common::Milestone m_solved;
    engine::Ref<engine::SceneObject> m_part;
};

}  // namespace FldStg::Fnl
