#pragma once

#include "engine/scene/scene_object.h"
#include "game/home/bait_bowl/bait_bowl_data_types.h"

namespace Popup {

// The face of a visitor's card: ten places for stamps, three trophies, and a door in which the visitor is seen.
class StampCard {
public:
    StampCard() = default;
    explicit StampCard(engine::SceneObject* card) : card_(card) {}

    void SetStamp(int pointNum) const;
    void SetTrophy(int pointNum) const;               // those that so many stamps have won
    void SetIcon(BaitBowlData::eCHARA eChara) const;  // NONE closes the door

    engine::SceneObject* Stamp(int number) const;  // from 1; none beyond the card
    engine::SceneObject& Object() const { return *card_; }

private:
    engine::Ref<engine::SceneObject> card_;
};

}  // namespace Popup
