#pragma once

#include <optional>
#include <vector>

#include "game/gacha/gacha_machine.h"
#include "game/system/input/button_control.h"
#include "game/system/objects/hierarchy_object_group.h"

namespace Gacha {

// What the player sees and taps before a play: the machine of the chosen series, a banner for each series, and the
// two ways to pay.
class GachaFront final : public engine::Tracked {
public:
    static void RegistLoadResources(engine::EnumKey tag);

    explicit GachaFront(HierarchyObject::HierarchyObjectGroup& group);

    void RegistInput();
    void RemoveInput();
    void GameUpdate();
    void Show(HousingType series);  // with the funds and the stock as they are now

    bool IsBackTapped() const { return back_._IsRelease; }
    std::optional<HousingType> TappedSeries() const;
    std::optional<GachaMachine::Payment> TappedPayment() const;
    engine::Collider2D* MedalButtonArea() const;

private:
    using Button = engine::Owned<Game::Common::ButtonControl>;

    Game::Common::BackButtonControl back_;
    std::vector<Button> banners_;      // by series
    std::vector<Button> pay_buttons_;  // by payment
    engine::Ref<engine::SceneObject> machine_;
    engine::Ref<engine::SceneObject> selection_;  // round the chosen banner
};

}  // namespace Gacha
