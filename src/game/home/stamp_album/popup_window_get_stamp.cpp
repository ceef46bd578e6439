#include "game/home/stamp_album/popup_window_get_stamp.h"

#include "engine/base/lists.h"
#include "game/home/stamp_album/stamp_table.h"
#include "game/popups/windows/setup_data.h"

namespace Popup {

void PopupWindowGetStamp::Initialize(engine::SceneObject* object, eKIND kind, Templates addTemplates) {
    PopupWindow::Initialize(object, kind, addTemplates);
    SetAnswer({"prf_10_00_pup_btn_ora", eRESULT::OK, &PlaySE_OK, StringCode::CommonOK});
    SetText("prf_10_00_pup_title", StringCode::BaitGetStamp);
    if (const auto* stamp = dynamic_cast<const GetStampSetupData*>(m_SetupData.get())) {
        m_CloseEvent = stamp->m_CloseEvent;
        const auto stamps = Home::StampAlbum::Stamps();
        if (const auto* found = engine::FindIn(stamps, stamp->m_StampID, &Home::StampAlbum::StampData::m_eID)) {
            SetSprite("pst", found->m_eSpriteID);
        }
    }
}

}  // namespace Popup
