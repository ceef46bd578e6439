#include "game/worlds/blue/central/console.h"

#include <algorithm>

#include "catalogue/rsrc_anim.h"
#include "catalogue/rsrc_sprite.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/zoom/puzzle.h"

namespace FldStg::Blue::Central {

namespace {

constexpr int kSlotCount = 4;
enum Part {
    Base,
    ArrowAll,
    Waku,
    Cover = Waku + kSlotCount,
    CardKey = Cover + kSlotCount,
    FirstLight = CardKey + kSlotCount
};

constexpr Slot kParts[] = {
    Slot(Base, prf0326quecnsbase),
    Slot(ArrowAll, prf0326quecnsarrset).Animated(),
};

constexpr struct {
    Zoom::PrefabID frame;
    Zoom::AnimID lights;
} kSlots[kSlotCount] = {
    {prf0326quecnscol1, ani0326quecnsarrset1act},
    {prf0326quecnscol2, ani0326quecnsarrset2act},
    {prf0326quecnscol3, ani0326quecnsarrset3act},
    {prf0326quecnscol4, ani0326quecnsarrset4act},
};

// What lights up on the plan, and with how many keys.
constexpr struct Light {
    int keys;
    std::string_view name;

    bool IsArrow() const { return name.find("_arr_") != name.npos; }
} kLights[] = {
    {1, "prf_03_26_que_cns_arr_L1FB"}, {1, "prf_03_26_que_cns_arr_LB1T"}, {1, "prf_03_26_que_cns_ene_C_1L"},
    {1, "prf_03_26_que_cns_arr_R1FB"}, {1, "prf_03_26_que_cns_arr_RB1T"}, {1, "prf_03_26_que_cns_ene_C_1R"},
    {2, "prf_03_26_que_cns_arr_R3FB"}, {2, "prf_03_26_que_cns_arr_R2FT"}, {2, "prf_03_26_que_cns_ene_F_2"},
    {2, "prf_03_26_que_cns_arr_R2FB"}, {2, "prf_03_26_que_cns_arr_R1FT"},  //
    {3, "prf_03_26_que_cns_arr_L3FB"}, {3, "prf_03_26_que_cns_arr_L2FT"}, {3, "prf_03_26_que_cns_ene_F_3"},
    {3, "prf_03_26_que_cns_arr_L2FB"}, {3, "prf_03_26_que_cns_arr_L1FT"},  //
    {4, "prf_03_26_que_cns_arr_C2FB"}, {4, "prf_03_26_que_cns_arr_C1FT"}, {4, "prf_03_26_que_cns_ene_I_4"},
};

constexpr eItemID kKeys[] = {eItemID::Blu_CARD_KEY_A, eItemID::Blu_CARD_KEY_B, eItemID::Blu_CARD_KEY_C,
                             eItemID::Blu_CARD_KEY_D};
constexpr float kClosingSeconds = 0.75f;

}  // namespace

ZoomContentConsole::ZoomContentConsole()
    : AreaCloseUp(kParts, {spr0326quecnsarron, spr0326quecnsarroff, ani0326quecnscardkeyin, ani0326quecnscovopn,
                           snd0302sebrdbtnpushfinish, snd0326secnskeyset, snd0326secnslump}) {
    for (int slot = 0; slot < kSlotCount; ++slot) {
        AddSlot(Slot(Waku + slot, kSlots[slot].frame).Tapped());
        AddSlot(Slot(Cover + slot, prf0326quecnscov).Under(Waku + slot).Animated().At(0.0f, 0.0f, 0.0f));
        AddSlot(Slot(CardKey + slot, prf0326quecnscardkey).Under(Waku + slot).Animated().At(0.0f, 0.12f, 0.0f));
        Need({kSlots[slot].lights});
    }
    for (int part = FirstLight; const Light& light : kLights) {
        AddSlot(Slot(part++, light.name).Under(ArrowAll));
    }
}

void ZoomContentConsole::ContentLocalStart() {
    KeyCount() = std::clamp(KeyCount(), 0, kSlotCount);  // a record may be damaged
    UpdateSlots();
    UpdateConsole();
}

void ZoomContentConsole::UpdateSlots() const {
    for (int slot = 0; slot < kSlotCount; ++slot) {
        The(CardKey + slot).Show(slot < KeyCount());
        The(Waku + slot).SetTouchable(slot == KeyCount());
        The(Cover + slot).Show(slot > KeyCount());
    }
}

void ZoomContentConsole::UpdateConsole() const {
    for (int part = FirstLight; const Light& light : kLights) {
        Prop& prop = The(part++);
        const bool is_lit = light.keys <= KeyCount();
        light.IsArrow() ? prop.SetPicture(is_lit ? spr0326quecnsarron : spr0326quecnsarroff) : prop.SetDrawn(is_lit);
    }
}

void ZoomContentConsole::AcceptItems() {
    for (int slot = 0; slot < kSlotCount; ++slot) {
        if (std::ranges::any_of(kKeys, [&](eItemID key) { return UseOn(Waku + slot, key); })) {
            Play(InsertKey(slot));
        }
    }
}

Task<> ZoomContentConsole::InsertKey(int slot) {
    KeyCount() = slot + 1;
    const bool is_last = KeyCount() == kSlotCount;
    The(CardKey + slot).Show();
    Sound(snd0326secnskeyset);
    co_await The(CardKey + slot).Animate(ani0326quecnscardkeyin);
    if (!is_last) {
        Sound(snd0302sebrdbtnpushfinish);
        co_await The(Cover + slot + 1).Animate(ani0326quecnscovopn);
    }
    UpdateSlots();
    UpdateConsole();
    Sound(snd0326secnslump);
    co_await The(ArrowAll).Animate(kSlots[slot].lights);
    if (is_last) {
        co_await Seconds(kClosingSeconds);
        SetZoomContentStatus(eZoomContentStatus::FinishWait);
        ZoomContentResult = eZoomContentResult::Success;
    }
}

}  // namespace FldStg::Blue::Central
