#pragma once

#include "game/works/requests/request.h"
#include "game/worlds/cld/cld_progress.h"

// The boy who wants a photo, and the camera that takes it.

class scr_CharaHmnCldControl;

namespace FldStg::Cld::Photo {

using StageState = FldStgProgressCtrl_Photo::StageState;

scr_CharaHmnCldControl& BoyOf(const FldStgCtrlWork& work_in_studio);

// Takes one photo, when the set is ready. Before that the boy shakes his head, and thinks of what is missing.
class FSCW_GimickCameraCtrl final : public Common::Gimmick {
public:
    using Gimmick::Gimmick;

private:
    void InitializeSetting() override;
    void ControlUpdate() override;

    Task<> TellWhatIsMissing();
    Task<> TakePhoto();

    engine::Ref<FldStgActionObject> m_targetObj;
};

// He thinks of the camera until there is a photo. Then he asks for it, and gives a piece in return.
class FSCW_GimickChildCtrl final : public Common::GimickBigSpeechBubble::GimickRequest {
public:
    explicit FSCW_GimickChildCtrl(FldStgFloatingControl* area);

private:
    FldStgActionObject* Target() override;
    void InitializeSetting() override;
    void ControlUpdate() override;
    Task<> Thank() override;

    Task<> Chat();
    void HoldOutPiece();
};

}  // namespace FldStg::Cld::Photo
