#include "game/field/fld_stg_map_control.h"

#include "engine/physics3d/physics3d.h"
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
