#pragma once

#include "game/save/stages/mago_stage_data.h"
#include "game/works/everyday/zoom_gimmick.h"

namespace FldStg::Mago::Living {

// The television, and the remote control that chooses its programme. The music is silent while most of them speak.
class FSCW_GimmickTvShow final : public Common::Implement::GimickZoomCommonCtrl {
public:
    using eCHANNEL = SaveData::FldStgMgoGimickLiving::eTV;

    explicit FSCW_GimmickTvShow(FldStgFloatingControl* area);

    eCHANNEL NowChannel() const { return m_nowChannel; }

private:
    Task<> LoadAsync() override;
    void Initialize() override;
    void CloseZoomEvent() override { Run(Change()); }
    void Update() override;
    void _ReqActiveRelease() override;

    Task<> Change();
    void ShowScreen() const;
    void PlayProgramme();
    void BringMusicBack(float seconds);

    eCHANNEL m_nowChannel = eCHANNEL::NONE;
    std::optional<float> m_nextReturn;  // seconds until the music comes back
};

}  // namespace FldStg::Mago::Living
