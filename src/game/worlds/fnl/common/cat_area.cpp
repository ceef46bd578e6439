#include "game/worlds/fnl/common/cat_area.h"

#include "catalogue/rsrc_wav.h"
#include "game/characters/bubbles/scr_speech_bubble_manager.h"
#include "game/characters/scr_chara_base_control.h"
#include "game/works/cats/magic_circle.h"
#include "game/worlds/fnl/common/area.h"

namespace FldStg::Fnl {

CatArea::CatArea(FldStgMapControl* map, const FloatingLIST_I& row, Missed missed)
    : FldStgFloatingCtrl_CommonSecond(map, row) {
    m_SoundBgmID = snd0331bgm01photolayer;
    ChangeSpdIndex(missed);
}

void CatArea::AddMagicCircle(ObjectID circle, TimelineID flight) {
    AddWork<FSCW_CommonMagicCircle2nd>({.objId = circle, .tlId = flight, .catBusy = CatBusy()});
}

}  // namespace FldStg::Fnl
