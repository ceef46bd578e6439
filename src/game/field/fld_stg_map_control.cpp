#include "game/field/fld_stg_map_control.h"

#include "game/system/pages/page_define.h"
#include "middle/resource/resource_manager.h"

void FldStgMapControl::ReqAddLoadResource(engine::EnumKey id) {
    kvatMiddle::ResourceManager::RegistCollectResource(id, Page::PageID::Stage);
}
