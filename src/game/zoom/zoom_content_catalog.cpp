#include "game/zoom/zoom_content_catalog.h"

#include <algorithm>

#include "engine/base/lists.h"
#include "engine/base/run_static.h"
#include "game/zoom/zoom_content_base.h"

namespace Zoom::ZoomContentCatalog {

namespace {

using enum eZoomContentID;
using Stage = eZoomContentStage;

struct StageRows {
    Stage stage;
    eZoomContentID first;
    eZoomContentID last;
};
// In the order in which they are listed.
constexpr StageRows kStages[] = {
    {Stage::stTut, stTut_09, stTut_Door},         {Stage::stRed, stRed_6_1, stRed_Door},
    {Stage::stWbl, stWbl_2, stWbl_Door},          {Stage::stYel, stYel_1_1, stYel_Door},
    {Stage::stGrn, stGrn_3, stGrn_Door},          {Stage::stMgo, stMgo_2, stMgo_Door},
    {Stage::stBlue, stBlue_1_1, stBlue_Door},     {Stage::stCld, stCld_1, stCld_Door},
    {Stage::stYng, stYng_1, stYng_Door},          {Stage::stAdu, stAdu_1, stAdu_4_D},
    {Stage::stOld, stOld_1, stOldDoor},           {Stage::stFnl, stFnl_1_A, stFnlDoor},
    {Stage::stCmn, stCmn_EntDoor, stCmn_EntDoor},
};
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
    for (const StageRows& rows : kStages) {
        if (content_id >= rows.first && content_id <= rows.last && !engine::Contains(kNeverMade, content_id)) {
            return rows.stage;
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
    for (const StageRows& rows : kStages) {
        if (target != Stage::All && target != rows.stage) {
            continue;
        }
        for (auto value = static_cast<int>(rows.first); value <= static_cast<int>(rows.last); ++value) {
            if (const auto id = static_cast<eZoomContentID>(value); !engine::Contains(kNeverMade, id)) {
                ids.push_back(id);
            }
        }
    }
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
