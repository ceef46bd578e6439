#pragma once

#include "game/worlds/cld/cld_progress.h"
#include "game/zoom/kit/close_up.h"

namespace FldStg::Cld::Photo {

// A close-up of the studio with a second view, of one thing in it. The back button leads out of that. The parts lie as
// far back as in other close-ups; those of the main view may differ.
class TwoViews : public Zoom::AreaCloseUp<&FldStgMapProgressControlCld::_Photo>, public Zoom::IZoomContentInputReturn {
protected:
    TwoViews(std::span<const Zoom::Slot> main, std::span<const Zoom::Slot> sub, Zoom::ResourceList resources,
             float main_depth = kUsualDepth);

    void Create(engine::SceneObject* parentObj) override;
    void ContentLocalStart() override;  // always in the main view
    bool IsActiveRETURN() override { return IsInSubView(); }
    void PushRETURN() override;

    bool IsInSubView() const;
    void EnterSubView() { ShowView(true); }
    void AddToMainView(const Zoom::Slot& slot);
    virtual void OnMainView() = 0;  // it is about to be seen

private:
    void ShowView(bool is_sub);
    void Gather(std::span<const Zoom::Slot> slots, engine::SceneObject& view, float depth) const;

    std::span<const Zoom::Slot> _mainParts;
    std::span<const Zoom::Slot> _subParts;
    float _mainDepth;
    engine::Ref<engine::SceneObject> _main;
    engine::Ref<engine::SceneObject> _sub;
};

}  // namespace FldStg::Cld::Photo
