#pragma once

#include <array>

#include "game/works/requests/request.h"

namespace FldStg::Old::Star {

// The mice have come to see their grandmother off, and the father has lost the coin for her journey. For that he gives
// the second piece; then they say farewell, and the train goes on.
class FSCW_GimickMouseCtrl final : public Common::GimickBigSpeechBubble::GimickRequest {
public:
    explicit FSCW_GimickMouseCtrl(FldStgFloatingControl* area);

private:
    bool CheckClear() override;
    Task<> LoadAsync() override;
    void InitializeSetting() override;
    void _LocalStartUpSetting() override;
    Task<> Thank() override;
    void OnEventCallBack(const std::string& text);

    std::array<Common::AnimClass, 4> m_bodies;
};

}  // namespace FldStg::Old::Star
