#pragma once

#include <span>
#include <string_view>
#include <vector>

#include "engine/base/tracked.h"
#include "game/zoom/zoom_types.h"

// Knows every close-up of the game by its id, and how to make those that a world has registered:
//
//     constexpr Zoom::ZoomContentParam kCloseUps[] = {
//         Zoom::Content<ZoomPost>(eZoomContentID::stAdu_3),
//         Zoom::Content<ZoomFence, ZoomFence::Type::A>(eZoomContentID::stAdu_4_A),   // with an argument
//     };
//     Zoom::ZoomContentCatalog::Register(kCloseUps);   // before the areas ask for their resources

namespace Zoom {

class ZoomContentBase;

struct ZoomContentParam {
    eZoomContentID myID;
    engine::Owned<ZoomContentBase> (*classType)();
};

template <class T, auto... Arguments>
constexpr ZoomContentParam Content(eZoomContentID id) {
    return {id, []() -> engine::Owned<ZoomContentBase> { return engine::Make<T>(Arguments...); }};
}

namespace ZoomContentCatalog {

enum class eZoomContentStage {
    None,
    stCmn,  // shared by several worlds
    stTut,
    stRed,
    stWbl,
    stYel,
    stGrn,
    stMgo,
    stBlue,
    stCld,
    stYng,
    stAdu,
    stOld,
    stFnl,
    All,  // only to ask with
};

void Register(std::span<const ZoomContentParam> contents);  // for the rest of the run; again does no harm
// None for an id that isn't catalogued, or that nobody has registered.
engine::Owned<ZoomContentBase> MakeContent(eZoomContentID content_id);

eZoomContentStage UseStage(eZoomContentID content_id);
eZoomContentID GetContentID(std::string_view name);
std::vector<eZoomContentID> GetListContentID(eZoomContentStage target);
std::vector<std::string_view> GetListContentName(eZoomContentStage target);

}  // namespace ZoomContentCatalog

}  // namespace Zoom
