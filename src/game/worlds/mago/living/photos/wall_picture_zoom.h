#pragma once

#include <optional>

#include "game/worlds/mago/living/photos/arrangement.h"
#include "game/zoom/kit/close_up.h"

namespace FldStg::Mago::Living {

// Five frames for photos of Mago growing up, along a garland from the youngest to the oldest. A photo from the bar goes
// into an empty frame; two frames tapped in turn change theirs. Then a cover slides off a mirror and the wall's key.
class Zoom_GimmickWallPicture final : public Zoom::AreaCloseUp<&FldStgMapProgressControlMago::_Living>,
                                      public Zoom::IZoomContentInput,
                                      public Zoom::IZoomContentInputOK,
                                      public Zoom::IZoomContentSaveData {
public:
    Zoom_GimmickWallPicture();

private:
    enum class eSTATE { SELECT, CLEARMOVE, CLEARFINISH };

    void ContentInit() override;
    void AccessSaveData_Init() override { AccessSaveData_Read(); }
    void AccessSaveData_Read() override;
    void AccessSaveData_Write() override;
    void ContentLocalStart() override;
    void ContentRunning() override;
    bool IsActiveOK() override { return m_state == eSTATE::SELECT; }
    bool IsEnableOK() override { return IsFull(); }
    void PushOK() override { DropPick(); }
    Zoom::eValidateResult Validate() override;
    void AcceptItems() override;
    void OfferItems() override;

    void SetObjSuccess() override;
    void Pick(Frame frame);
    void Lift(Frame frame, float nearer) const;
    void DropPick();
    engine::Task<> Swap(Frame first, Frame second);
    engine::Task<> Uncover();
    void ShowPhotos();
    void NoteChange();

    std::optional<Frame> TappedFrame() const;
    Zoom::Prop* PhotoIn(Frame frame) const;
    bool IsFull() const;
    SaveData::FldStgMgoGimickLiving& Section() const;

    eSTATE m_state = eSTATE::SELECT;
    Arrangement m_panel = SavedArrangement({});
    std::optional<Frame> m_move;  // the first of two to be swapped; it stays so while the window is closed
};

}  // namespace FldStg::Mago::Living
