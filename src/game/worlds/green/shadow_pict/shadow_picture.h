#pragma once

#include "game/worlds/green/green_progress.h"
#include "game/zoom/kit/close_up.h"

namespace FldStg::Green::ShadowPict {

// A snake, a bird and a camel, one after the other. Beside the screen hangs the shadow that is wanted; the player
// chooses those of eight panels whose shapes make it up, and OK throws them on the screen.
class ZoomShadowPictureCtrl final : public Zoom::AreaCloseUp<&FldStgMapProgressControlGreen::_ShadowPict>,
                                    public Zoom::IZoomContentInput,
                                    public Zoom::IZoomContentInputOK,
                                    public Zoom::IZoomContentValidateSuccessCustomizable,
                                    public Zoom::IZoomContentValidateFailureCustomizable {
public:
    struct Figure;

    ZoomShadowPictureCtrl();

private:
    enum class State { IntroAnim, Zoom, MissAnim, SucAnim };

    void ContentInit() override;
    void ContentRunning() override;
    void ContentLocalCloseEnd() override { Record().shadowPicturSdwKind = m_nowSdwKind; }
    bool HoldWindow() override { return m_state != State::Zoom; }
    bool IsActiveOK() override { return !isCompleted; }
    bool IsEnableOK() override { return m_isActive; }
    void PushOK() override;
    Zoom::eValidateResult Validate() override;
    Zoom::eReadyStep SuccessActionReady() override { return LetThemLook(); }
    Zoom::eReadyStep FailureActionReady() override { return LetThemLook(); }

    void ChangePictureKind(ShadowKind kind);
    void ChoosePanels();
    void Select(int panel, bool is_selected) const;
    bool IsSelected(int panel) const;
    Zoom::eReadyStep LetThemLook();
    engine::Task<> Introduce();
    engine::Task<> Miss();
    engine::Task<> Cheer();
    void BeginAnew();
    const Figure& figure() const;
    Zoom::Prop& Of(int part) const;  // of the present figure

    ShadowKind m_nowSdwKind = ShadowKind::Snake;
    State m_state = State::IntroAnim;
    bool m_isActive = false;  // a panel has been touched since the last OK
    float m_secondsToLook = 0.0f;
};

}  // namespace FldStg::Green::ShadowPict
