#pragma once

#include "enums/ids.h"
#include "game/worlds/tutorial/lessons/curtain.h"

namespace FldStg::Tutrial {

// Teaches taking an item in hand. A curtain leaves only the item bar free, and a hand shows the swipe from the small
// slots into the large one. The bar itself gets no touches meanwhile: the right swipe chooses the item, and no other.
class ItemSwipe {
public:
    static const Guide kGuide;

    explicit ItemSwipe(Item::ItemCatalog::eItemID item) : m_item(item), m_curtain(kGuide) {}

    bool IsUp() const { return m_curtain.IsUp(); }
    bool Update();  // in every frame; true once the item is in her hand and the bar is at rest

private:
    bool IsSwipedOut();

    Item::ItemCatalog::eItemID m_item;
    Curtain m_curtain;
    std::optional<InputMask> m_slideMask;
    std::optional<float> m_triggerPosX;
    bool m_isChosen = false;
};

}  // namespace FldStg::Tutrial
