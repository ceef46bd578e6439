#include "game/field/fld_stg_map_control.h"

#include "engine/physics3d/physics3d.h"
#include "game/characters/scr_chara_base_control.h"
#include "game/field/fld_stg_camera_view_control.h"
#include "game/system/layers.h"
#include "game/system/pages/page_define.h"
#include "middle/resource/resource_manager.h"

FldStgMapControl::FldStgMapControl() {
    using engine::physics3d::SetLayersMeet;
    for (const int character : {Layer::kControlChara, Layer::kPartner, Layer::kTimelineChara}) {
        SetLayersMeet(character, Layer::kNotHitChara, false);
    }
    SetLayersMeet(Layer::kControlChara, Layer::kPartner, false);  // or the cat would stand in her way
    SetLayersMeet(Layer::kTimelineChara, Layer::kControlChara, false);
    SetLayersMeet(Layer::kTimelineChara, Layer::kPartner, false);
}

void FldStgMapControl::ReqAddLoadResource(engine::EnumKey id) {
    kvatMiddle::ResourceManager::RegistCollectResource(id, Page::PageID::Stage);
}

scr_CharaBaseControl* GirlOf(const FldStgMapControl* map_control) {
    return map_control != nullptr ? map_control->m_ControlTargetCharaCtrl.get() : nullptr;
}

const engine::Camera* CameraOf(const FldStgMapControl* map_control) {
    return map_control != nullptr && map_control->m_FldStgCamViewCtrl
               ? map_control->m_FldStgCamViewCtrl->m_AtachCamera.get()
               : nullptr;
}
