#pragma once

#include "game/works/base/anim_class.h"
#include "game/works/base/gimmick.h"

namespace FldStg::Mago::Living {

class FSCW_GimmickTvShow;

// The bear at the table, who hides his apple from the girl. He loves the bears' programme, and flees from the bees'.
class FSCW_GimmickBear final : public Common::Gimmick {
public:
    FSCW_GimmickBear(FldStgFloatingControl* area, const FSCW_GimmickTvShow* television);

private:
    enum class eANIM { IDLE, EAT, VIEW, HIDE };

    Task<> LoadAsync() override;
    void InitializeSetting() override;
    void ControlUpdate() override;

    void Begin(eANIM doing);
    void ShowHeart(bool is_shown);
    Task<> Flee();
    void OnClipEvent(const engine::ClipEvent& event, const std::string& text);

    engine::Ref<const FSCW_GimmickTvShow> m_television;
    engine::Ref<FldStgActionObject> m_obj;
    Common::AnimClass m_animCtrl;
    Common::AnimClass m_animCtrl_emo;
    eANIM m_nowPlay = eANIM::IDLE;
};

}  // namespace FldStg::Mago::Living
