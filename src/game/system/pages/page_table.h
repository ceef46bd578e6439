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

// None for an id that names no page. The table knows every page, so it lies in boot/page_table.cpp.
const PageClass* FindPageClass(PageID page);

// Another class for a page, for the rest of the run: tests put pages of their own into the real order.
void ReplacePageClass(const PageClass& page_class);

}  // namespace Page
