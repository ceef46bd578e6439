#pragma once

#include <array>
#include <optional>
#include <string_view>

#include "catalogue/ids.h"
#include "enums/ids.h"
#include "game/save/stages/fld_stg_data.h"
#include "game/worlds/red/red_progress.h"
#include "game/worlds/red/red_types.h"

namespace SaveData {

// What the judge has been given.
struct FldStgRedGimickBurger {
    enum class eIngredientsID { NONE = -1, TOMATO, LETTUCE, CHEESE, BUN };

    std::array<Item::ItemCatalog::eItemID, 4> giveItemIDs{};  // by eIngredientsID

    void SetId(Item::ItemCatalog::eItemID itemID);  // other items are ignored

    void Fields(engine::FieldVisitor& visit) { visit("giveItemIDs", giveItemIDs); }
};

struct FldStgRedGimickBread : NoProgress {};

// What lies on the stands and the scale of the tomato area.
struct FldStgRedGimickTomato {
    enum class eBRINGID { NONE, TMT_OR, TMT_GR, TMT_RE1, TMT_YE, TMT_RE0, RNG };

    eBRINGID _SdnEntranceBringId = eBRINGID::RNG;
    eBRINGID _Sdn1BringId = eBRINGID::TMT_YE;
    eBRINGID _Sdn2BringId = eBRINGID::TMT_RE1;
    eBRINGID _Sdn3BringId = eBRINGID::TMT_GR;
    eBRINGID _Sdn4BringId = eBRINGID::TMT_OR;
    eBRINGID _HkrBringId = eBRINGID::NONE;  // on the scale

    using Object = kvatRsrc::RsrcHieTemplate::eID;

    void SetId(Object placeId, Object bringId);
    Object GetId(Object placeId) const;  // NONE for nothing there, or no such place

    void Fields(engine::FieldVisitor& visit) {
        visit("_SdnEntranceBringId", _SdnEntranceBringId);
        visit("_Sdn1BringId", _Sdn1BringId);
        visit("_Sdn2BringId", _Sdn2BringId);
        visit("_Sdn3BringId", _Sdn3BringId);
        visit("_Sdn4BringId", _Sdn4BringId);
        visit("_HkrBringId", _HkrBringId);
    }
};

// The cheese that each mouse brings.
struct FldStgRedGimickCheese {
    enum class eBRINGID { NONE, BLU, GRE, RED, WHT, YEL };

    std::array<eBRINGID, 6> _mouseBringId{};  // by eCtrlMOUSEID; the last is never used

    void SetId(FldStg::Red::eCtrlMOUSEID placeId);
    void SetId(FldStg::Red::eCtrlMOUSEID placeId, FldStg::Red::eCtrlBLOCKID bringId);
    std::optional<FldStg::Red::eCtrlBLOCKID> GetId(FldStg::Red::eCtrlMOUSEID placeId) const;

    void Fields(engine::FieldVisitor& visit) { visit("_mouseBringId", _mouseBringId); }
};

// The colours of the leaves, A to J.
struct FldStgRedGimickLettuce {
    std::array<int, 10> _LeafAttachCubeIDList = {-1, -1, -1, -1, -1, -1, -1, -1, -1, -1};
    std::array<FldStg::Red::ColorCode, 10> _LeafColors = FldStg::Red::kLeafColors;
    FldStg::Red::ColorCode _BaseColor = FldStg::Red::kBaseColor;

    void Fields(engine::FieldVisitor& visit) {
        visit("_LeafAttachCubeIDList", _LeafAttachCubeIDList);
        visit("_LeafColors", _LeafColors);
        visit("_BaseColor", _BaseColor);
    }
};

struct FldStgRedGimickDoor : DoorRecord {};

struct FldStgDataRed : FldStgData {
    static constexpr std::string_view kKey = "SaveData.FldStgDataRed";

    FldStg::Red::FldStgMapProgressControlRed _ProgressData;
    FldStgRedGimickBurger _FldStgRedGimickBurger;
    FldStgRedGimickBread _FldStgRedGimickBread;
    FldStgRedGimickTomato _FldStgRedGimickTomato;
    FldStgRedGimickCheese _FldStgRedGimickCheese;
    FldStgRedGimickLettuce _FldStgRedGimickLettuce;
    FldStgRedGimickDoor _FldStgRedGimickDoor;
    FldStg::Common::AdsBox::AdsBoxSaveData _FldStgRedGimickAdsBox{2};

    FldStg::Common::FldStgMapProgressControl* GetProgressData() override { return &_ProgressData; }
    FldStg::Common::AdsBox::AdsBoxSaveData* GiftBoxes() override { return &_FldStgRedGimickAdsBox; }
    void Fields(engine::FieldVisitor& visit) override {
        FldStgData::Fields(visit);
        visit("_ProgressData", _ProgressData);
        visit("_FldStgRedGimickBurger", _FldStgRedGimickBurger);
        visit("_FldStgRedGimickBread", _FldStgRedGimickBread);
        visit("_FldStgRedGimickTomato", _FldStgRedGimickTomato);
        visit("_FldStgRedGimickCheese", _FldStgRedGimickCheese);
        visit("_FldStgRedGimickLettuce", _FldStgRedGimickLettuce);
        visit("_FldStgRedGimickDoor", _FldStgRedGimickDoor);
        visit("_FldStgRedGimickAdsBox", _FldStgRedGimickAdsBox);
    }
};

}  // namespace SaveData
