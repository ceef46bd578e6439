#pragma once

#include "game/works/requests/big_speech_bubble_steps.h"
#include "game/works/works.h"

namespace FldStg::Red::Burger {

// The aunt's two orders: bun, cheese, lettuce and tomato, and then an apple. What she has been given stays ticked.
class FSCW_GimickRedAuntCtrl final : public Gimmick {
public:
    using Gimmick::Gimmick;

private:
    enum class Order { None, Ingredients, Apple };

    void InitializeSetting() override;
    void _LocalStartUpSetting() override;
    void ControlUpdate() override;

    void OrderIngredients();
    void TakeIngredients();
    void OrderApple();
    void TakeApple();
    bool IsExplanationDue() const;
    Task<> ExplainBubble();
    FldStgActionObject& aunt() const;

    engine::Ref<scr_CharaHumanControl> m_RedObaCtrl;
    GimickBigSpeechBubbleStepCtrl m_steps{this};
    Order m_order = Order::None;  // that the bubble shows
};

}  // namespace FldStg::Red::Burger
