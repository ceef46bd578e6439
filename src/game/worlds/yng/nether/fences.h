#pragma once

#include "game/works/machines/floor_button.h"

// Either the red fences stand or the blue ones. Every button has the colour of those that stand, and swaps them.

namespace FldStg::Yng::Nether {

// Shows them as they were left.
class FSCW_GimickFence final : public Common::Gimmick {
public:
    using Gimmick::Gimmick;

private:
    void InitializeSetting() override;
};

// She rides down on the cap of one colour, and up on that of the other.
class FSCW_GimickFenceButton final : public Common::Implement::FSCW_GimickButtonTLCommonCtrl {
public:
    FSCW_GimickFenceButton(FldStgFloatingControl* area, Common::ObjectID button, Common::ObjectID collider);

private:
    void InitializeSetting() override;
    void TouchTiming() override;
    void ReleaseAction() override;
    void FinishTiming() override;

    engine::SceneObject* Cap(std::string_view name) const;

    Common::ObjectID m_collider;  // would keep her off the button, and is hidden for good
};

}  // namespace FldStg::Yng::Nether
