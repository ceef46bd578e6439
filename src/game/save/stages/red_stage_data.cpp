#include "game/save/stages/red_stage_data.h"

#include "catalogue/rsrc_hie_template.h"
#include "engine/base/lists.h"
#include "enums/Item.ItemCatalog.eItemID.h"

namespace SaveData {

namespace {

using Object = FldStgRedGimickTomato::Object;
using eBRINGID = FldStgRedGimickTomato::eBRINGID;
using FldStg::Red::eCtrlBLOCKID;
using FldStg::Red::eCtrlMOUSEID;
using Item::ItemCatalog::eItemID;

struct Brought {
    Object object;
    eBRINGID id;
};

constexpr Brought kBroughtToTomato[] = {
    {Object::scn_03_02_red_tmt_prf_03_02_act_tmt_tmringo, eBRINGID::RNG},
    {Object::scn_03_02_red_tmt_prf_03_02_act_tmt_tmye, eBRINGID::TMT_YE},
    {Object::scn_03_02_red_tmt_prf_03_02_act_tmt_tmgr, eBRINGID::TMT_GR},
    {Object::scn_03_02_red_tmt_prf_03_02_act_tmt_tmred_0, eBRINGID::TMT_RE0},
    {Object::scn_03_02_red_tmt_prf_03_02_act_tmt_tmor, eBRINGID::TMT_OR},
    {Object::scn_03_02_red_tmt_prf_03_02_act_tmt_tmred_1, eBRINGID::TMT_RE1},
};

struct Place {
    Object object;
    eBRINGID FldStgRedGimickTomato::*brought;
};

constexpr Place kTomatoPlaces[] = {
    {Object::scn_03_02_red_tmt_prf_03_02_act_tmt_hakari, &FldStgRedGimickTomato::_HkrBringId},
    {Object::scn_03_02_red_tmt_prf_03_02_act_tmt_sdn_1, &FldStgRedGimickTomato::_Sdn1BringId},
    {Object::scn_03_02_red_tmt_prf_03_02_act_tmt_sdn_2, &FldStgRedGimickTomato::_Sdn2BringId},
    {Object::scn_03_02_red_tmt_prf_03_02_act_tmt_sdn_3, &FldStgRedGimickTomato::_Sdn3BringId},
    {Object::scn_03_02_red_tmt_prf_03_02_act_tmt_sdn_4, &FldStgRedGimickTomato::_Sdn4BringId},
    {Object::scn_03_02_red_tmt_prf_03_02_act_tmt_sdn_5, &FldStgRedGimickTomato::_SdnEntranceBringId},
};

struct Block {
    eCtrlBLOCKID block;
    FldStgRedGimickCheese::eBRINGID id;
};

constexpr Block kBlocks[] = {
    {eCtrlBLOCKID::Red, FldStgRedGimickCheese::eBRINGID::RED},
    {eCtrlBLOCKID::Blu, FldStgRedGimickCheese::eBRINGID::BLU},
    {eCtrlBLOCKID::Gre, FldStgRedGimickCheese::eBRINGID::GRE},
    {eCtrlBLOCKID::Wht, FldStgRedGimickCheese::eBRINGID::WHT},
    {eCtrlBLOCKID::Yel, FldStgRedGimickCheese::eBRINGID::YEL},
};

}  // namespace

void FldStgRedGimickBurger::SetId(eItemID itemID) {
    const auto give = [&](eIngredientsID place) { giveItemIDs[static_cast<std::size_t>(place)] = itemID; };
    switch (itemID) {
        case eItemID::Red_TOMATO:
            return give(eIngredientsID::TOMATO);
        case eItemID::Red_LETTUCE:
            return give(eIngredientsID::LETTUCE);
        case eItemID::Red_CHEESE:
            return give(eIngredientsID::CHEESE);
        case eItemID::Red_BUN:
            return give(eIngredientsID::BUN);
        default:
            return;
    }
}

void FldStgRedGimickTomato::SetId(Object placeId, Object bringId) {
    const auto* brought = engine::FindIn(kBroughtToTomato, bringId, &Brought::object);
    const eBRINGID id = brought != nullptr ? brought->id : eBRINGID::NONE;
    for (const Place& place : kTomatoPlaces) {
        if (place.object == placeId) {
            this->*place.brought = id;
        }
    }
}

FldStgRedGimickTomato::Object FldStgRedGimickTomato::GetId(Object placeId) const {
    const auto* place = engine::FindIn(kTomatoPlaces, placeId, &Place::object);
    if (place == nullptr) {
        return Object::NONE;
    }
    const auto* brought = engine::FindIn(kBroughtToTomato, this->*place->brought, &Brought::id);
    return brought != nullptr ? brought->object : Object::NONE;
}

void FldStgRedGimickCheese::SetId(eCtrlMOUSEID placeId) {
    _mouseBringId.at(static_cast<std::size_t>(placeId)) = eBRINGID::NONE;
}

void FldStgRedGimickCheese::SetId(eCtrlMOUSEID placeId, eCtrlBLOCKID bringId) {
    const auto* block = engine::FindIn(kBlocks, bringId, &Block::block);
    _mouseBringId.at(static_cast<std::size_t>(placeId)) = block != nullptr ? block->id : eBRINGID::NONE;
}

std::optional<eCtrlBLOCKID> FldStgRedGimickCheese::GetId(eCtrlMOUSEID placeId) const {
    const auto* block = engine::FindIn(kBlocks, _mouseBringId.at(static_cast<std::size_t>(placeId)), &Block::id);
    return block != nullptr ? std::optional(block->block) : std::nullopt;
}

}  // namespace SaveData
