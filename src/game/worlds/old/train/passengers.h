#pragma once

#include <array>

#include "game/works/base/anim_class.h"
#include "game/works/base/gimmick.h"
#include "game/worlds/old/old_progress.h"

namespace FldStg::Old::Train {

using State = FldStgProgressCtrl_Train::eState;

// Who sits in the carriage. Some get off at the park, and not all of them come back.
class FSCW_GimickCharaCtrl final : public Common::Gimmick {
public:
    using Gimmick::Gimmick;

    void ShowAsIn(State state);

private:
    Task<> LoadAsync() override;
    void InitializeSetting() override;
    void _LocalStartUpSetting() override;

    std::array<Common::AnimClass, 8> m_bodies;
    engine::Ref<scr_CharaBaseControl> m_blackCat;
};

}  // namespace FldStg::Old::Train
