#include "game/zoom/zoom_content_catalog.h"

#include <algorithm>

#include "engine/base/lists.h"
#include "engine/base/run_static.h"
#include "enums/Zoom.ZoomContentCatalog.eZoomContentID.h"
#include "game/zoom/zoom_content_base.h"

namespace Zoom::ZoomContentCatalog {

namespace {

using enum eZoomContentID;
using Stage = eZoomContentStage;

// By eZoomContentStage. A close-up's name begins with that of its world.
constexpr std::string_view kStageNames[] = {"",      "stCmn",  "stTut", "stRed", "stWbl", "stYel", "stGrn",
                                            "stMgo", "stBlue", "stCld", "stYng", "stAdu", "stOld", "stFnl"};
static_assert(std::size(kStageNames) == static_cast<std::size_t>(Stage::All));

constexpr eZoomContentID kNeverMade[] = {stWbl_15_4, stCld_5};

engine::RunStatic<std::vector<ZoomContentParam>> s_registered;

}  // namespace

void Register(std::span<const ZoomContentParam> contents) {
    for (const ZoomContentParam& content : contents) {
        std::erase_if(*s_registered, [&](const ZoomContentParam& known) { return known.myID == content.myID; });
        s_registered->push_back(content);
    }
}

engine::Owned<ZoomContentBase> MakeContent(eZoomContentID content_id) {
    const ZoomContentParam* row = engine::FindIn(*s_registered, content_id, &ZoomContentParam::myID);
    if (row == nullptr || UseStage(content_id) == Stage::None) {
        return nullptr;
    }
    engine::Owned<ZoomContentBase> content = row->classType();
    content->myID = content_id;
    return content;
}

eZoomContentStage UseStage(eZoomContentID content_id) {
    const std::string_view name = engine::NameOf(content_id);
    if (!engine::Contains(kNeverMade, content_id)) {
        for (int stage = 1; stage < static_cast<int>(Stage::All); ++stage) {
            if (name.starts_with(kStageNames[stage])) {
                return static_cast<Stage>(stage);
            }
        }
    }
    return Stage::None;
}

eZoomContentID GetContentID(std::string_view name) {
    const eZoomContentID id = engine::ValueOf<eZoomContentID>(name).value_or(None);
    return UseStage(id) != Stage::None ? id : None;
}

std::vector<eZoomContentID> GetListContentID(eZoomContentStage target) {
    std::vector<eZoomContentID> ids;
    std::vector<eZoomContentID> shared;  // stand last
    for (const engine::EnumName& row : engine::TypeOf<eZoomContentID>().names) {
        const auto id = static_cast<eZoomContentID>(row.value);
        const Stage stage = UseStage(id);
        if (stage != Stage::None && (target == stage || target == Stage::All)) {
            (stage == Stage::stCmn ? shared : ids).push_back(id);
        }
    }
    ids.insert(ids.end(), shared.begin(), shared.end());
    return ids;
}

std::vector<std::string_view> GetListContentName(eZoomContentStage target) {
    std::vector<std::string_view> names;
    for (const eZoomContentID id : GetListContentID(target)) {
        names.push_back(engine::NameOf(id));
    }
    return names;
}

}  // namespace Zoom::ZoomContentCatalog
