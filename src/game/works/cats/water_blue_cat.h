#pragma once

#include "engine/scene/scene_object.h"
#include "game/field/fld_stg_map_control.h"

namespace FldStg::Common {

// The bubble round the girl under water.
class BubbleEffectControl final : public engine::Component {
public:
    void _ReqStart(bool b_Imm);  // else it is blown up, with its sound
    void _ReqEnd();              // it bursts, and then hides itself

    void OnClipEvent(const engine::ClipEvent& event) override;
};

// The base of a world in which the water-blue cat carries the girl under water. The cat is her partner, hidden until a
// rope calls it. A world's own two hooks begin with these.
class FldStgWaterBluCat : public FldStgMapControl {
public:
    using FldStgMapControl::FldStgMapControl;

    void _ReqBubbleEffectON(bool b_Imm);
    void _ReqBubbleEffectOFF(bool b_Imm);
    void _ReqCatPiggyBack();  // bubble and cat at once: for the start of an area under water

    // The puff in which the cat appears.
    void ShowSummonEffect(bool shown) { m_SummonEffect->SetActive(shown); }
    bool IsSummonEffectPlaying() const;

protected:
    void _LocalRegistCollectResources() override;
    void _LocalLoadedAfterSetting() override;  // makes the cat, not the girl
    void _FloatingStartUpSettingPreCall() override { _ReqBubbleEffectOFF(true); }

private:
    engine::Ref<BubbleEffectControl> m_BubbleEffectCtrl;
    engine::Ref<engine::SceneObject> m_SummonEffect;
};

}  // namespace FldStg::Common
