#pragma once

#include "engine/base/enum_key.h"

// The ids of all screens, and how they follow one another.

namespace Page::PageDefine {

// The order counts: resident resources are needed from one page on.
enum class Page {
    None,
    BackEnd,
    Agreement,
    CompanyLogo,
    Opening,
    Title,
    Tutorial,
    Home,
    Clock,
    DollHouse,
    Gallery,
    TravelBag,
    StampAlbum,
    Gacha,
    WorldMap,
    Stage,
    StageClear,
    EndRoll,
};
const engine::EnumType& EnumTypeOf(Page);

// The life of one page.
enum class Status {
    Init,
    Setup,
    Setuped,     // not yet shown
    Starting,    // on top while the screen fades in; updated
    Update,      // on top; updated
    Ending,      // has asked for another page; no longer updated
    BackUpdate,  // cleaned up, waits below another page
};
const engine::EnumType& EnumTypeOf(Status);

enum class ReqChange { None, Next, Prev };

enum class ChangeType {
    Imme,  // at once
    Fade,
    WhiteOut,
    Loading,
    Movie,
};

}  // namespace Page::PageDefine

namespace Page {

using PageID = PageDefine::Page;

}  // namespace Page
