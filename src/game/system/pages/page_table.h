#pragma once

#include <string_view>

#include "engine/base/tracked.h"
#include "game/system/pages/page_controller.h"

namespace Page {

// A page and its class.
struct PageClass {
    PageID page;
    std::string_view full_name;
    engine::Owned<PageContorller> (*make)(PageID page);
};

template <class T>
engine::Owned<PageContorller> MakePage(PageID page) {
    return engine::Make<T>(page);
}

const PageClass* FindPageClass(PageID page);  // none for a page that isn't built

// Another class for a page, for the rest of the run: tests put pages of their own into the real order.
void ReplacePageClass(const PageClass& page_class);

}  // namespace Page
