#include "game/worlds/mago/mago_room/mirror.h"

#include "engine/scene/scene_object.h"
#include "game/field/fld_stg_map_control.h"
#include "game/field/timeline/fld_stg_playable_director.h"
#include "game/worlds/mago/common/mirror_flash.h"
#include "game/worlds/mago/common/music.h"
#include "game/zoom/puzzle.h"

namespace FldStg::Mago::MagoRoom {

namespace {

using enum Zoom_GimmickConnect::TemplateID;

constexpr Slot kParts[] = {
    Slot(Base, prf0306quedmgbase),
    Slot(MotherTlObj, prf0306quedmgdcmom).Hidden(),
    Slot(FatherTlObj, prf0306quedmgdcfat).Hidden(),
    Slot(LivingTlObj, prf0306quedmgdclvn).Hidden(),
    Slot(LivingAftObj, prf0306quedmgdclvn2).Hidden(),
};

constexpr struct {
    Zoom_GimmickConnect::TemplateID memory;
    std::string_view timeline;  // inside it
} kTimelines[] = {
    {MotherTlObj, "tl_03_06_que_mgo_03_01_dcA_4_que"},
    {FatherTlObj, "tl_03_06_que_mgo_10_01_dcB_3_que"},
    {LivingTlObj, "tl_03_06_que_mgo_27_01_dcC_3_que"},
};

}  // namespace

Zoom_GimmickConnect::Zoom_GimmickConnect()
    : CloseUp(kParts, {snd0305sestereomoypicture, snd1000secombhtwhand, snd0306secatreflect, snd0306sestereoDCfla2,
                       snd0306sestereoDCflamir}) {}

Zoom_GimmickConnect::TemplateID Zoom_GimmickConnect::Memory() const {
    const auto* param = dynamic_cast<const ConnectParam*>(paramBase.get());
    return param != nullptr ? param->templateID : Base;
}

void Zoom_GimmickConnect::ContentLocalStart() {
    The(Memory()).Show();
    for (const auto& [memory, timeline] : kTimelines) {
        if (memory == Memory() && std::exchange(m_lastTemplate, memory) != memory) {
            Play(PlayMemory(The(memory).object().FindBelow(timeline)));
        }
    }
}

Task<> Zoom_GimmickConnect::PlayMemory(engine::Ref<engine::SceneObject> timeline) {
    timeline->SetActive(true);     // a hidden one would never end
    co_await engine::NextFrame();  // the window is open
    FldStgPlayableDirector::Create({.timelineObj = timeline,
                                    .isEndAdjustCamera = false,
                                    .isAttachChara = false,
                                    .isAttachCat = false,
                                    .onEvent = FollowMusicCue});
    while (timeline && !FldStgPlayableDirector::IsPlayEnd(timeline.get())) {  // none once the stage has ended
        co_await engine::NextFrame();
    }
    HandOverToField(*this);
}

void Zoom_GimmickConnect::ContentLocalCloseEnd() {
    The(Memory()).Show(Memory() == Base);
}

}  // namespace FldStg::Mago::MagoRoom
