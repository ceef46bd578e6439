#pragma once

#include "game/system/fades/fade_screen_client.h"
#include "game/worlds/fnl/fnl_progress.h"
#include "game/zoom/kit/drag.h"

namespace FldStg::Fnl::Home {

// The grandfather's album: six pages of four photos with eight gaps, and a seventh for the last photo. The loose photos
// are dragged into the gaps. They tell one life in order, and each has its number in a corner.
class ZoomAlbum final : public Zoom::AreaCloseUp<&FldStgMapProgressControlFnl::_Home>,
                        public Zoom::IZoomContentInput,
                        public Zoom::IZoomContentInputOK,
                        public Zoom::IZoomContentInputReset,
                        public Zoom::IZoomContentValidateControlable {
public:
    ZoomAlbum();

private:
    void ContentInit() override;
    void ContentLocalStart() override;
    void ContentRunning() override;
    void ContentFinishAction() override;
    void AcceptItems() override;

    bool IsActiveOK() override { return Status() == AlbumStatus::SolvingPlacePhotos; }
    bool IsEnableOK() override;
    bool IsActiveRESET() override { return IsActiveOK(); }
    bool IsEnableRESET() override { return IsEnableOK(); }
    void PushRESET() override;
    Zoom::eValidateMode CheckValidateMode() override;
    bool IsValidatable() override { return Status() == AlbumStatus::UseLastPhoto; }
    Zoom::eValidateResult Validate() override;

    void ChooseFirstPage();
    void TurnPages();
    void ReqOpenPege();
    void ShowLoosePhotos();
    engine::Task<> SpreadPhotos();
    void ShowHowTheyMove();  // a hand, until the first of them lies in the album

    void DragPhotos();
    void TakeUp(Zoom::Prop& photo);
    PlaceFramePrm FreeFrameUnderFinger() const;  // none, if there is none
    void Place(int photo, PlaceFramePrm place);  // none: back on the stack

    AlbumStatus& Status() const { return Record().zoomAlbumStatus; }
    std::array<PlaceFramePrm, 8>& Places() const { return Record().zoomAlbumMovPhotoPlacePrms; }

    AlbumPage _page = AlbumPage::_01;
    bool _isSetFixPhotos = false;
    Zoom::Drag _drag;
    SystemFade::FadeScreenClient _fadeScrnClient;
};

}  // namespace FldStg::Fnl::Home
