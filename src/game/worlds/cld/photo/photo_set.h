#pragma once

#include "game/worlds/cld/photo/two_views.h"

namespace FldStg::Cld::Photo {

// What stands in the six vases, from the left.
inline constexpr Zoom::eItemID FldStgProgressCtrl_Photo::*kFlowerPlaces[] = {
    &FldStgProgressCtrl_Photo::flower1, &FldStgProgressCtrl_Photo::flower2, &FldStgProgressCtrl_Photo::flower3,
    &FldStgProgressCtrl_Photo::flower4, &FldStgProgressCtrl_Photo::flower5, &FldStgProgressCtrl_Photo::flower6,
};

// The set for the photo. It is ready with the cake, music, and six flowers as the leaflet in the studio shows them.
// The gramophone has a view of its own: with handle, horn and record it plays, and its drawer gives a piece.
class ZoomContentTakePicture final : public TwoViews,
                                     public Zoom::IZoomContentInput,
                                     public Zoom::IZoomContentInputOK,
                                     public Zoom::IZoomContentValidateControlable {
public:
    ZoomContentTakePicture();

private:
    enum class Due { Nothing, OpenDrawer, ChengeEye };  // after the clear mark

    void ContentInit() override;
    void ContentLocalStart() override;
    void OnMainView() override;
    void ContentRunning() override;
    void AcceptItems() override;
    void OfferItems() override;
    bool IsActiveOK() override { return !IsInSubView() && !IsReady() && _due == Due::Nothing; }
    bool IsEnableOK() override { return m_isActionPic; }
    Zoom::eValidateMode CheckValidateMode() override;
    bool IsValidatable() override;
    Zoom::eValidateResult Validate() override;

    void AcceptInSet();
    void AcceptInGramophone();
    void ShowFlowers();
    void ShowDrawerOpen();
    engine::Task<> OpenDrawer();
    engine::Task<> Smile();
    bool IsReady() const { return Record().takePicState > TakePictureState::ChengeEye; }
    bool PlaysMusic() const { return Record().gramophoneState > GramophoneState::Default; }

    Due _due = Due::Nothing;
    bool m_isActionPic = false;  // she has put or taken something
};

}  // namespace FldStg::Cld::Photo
