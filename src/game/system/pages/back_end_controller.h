#pragma once

#include "game/system/pages/page_controller.h"

namespace Page::BackEnd {

// Stays at the bottom when the stack is cleared.
class BackEndController final : public PageContorller {
public:
    using PageContorller::PageContorller;

protected:
    void CleanUp() override {}
};

}  // namespace Page::BackEnd
