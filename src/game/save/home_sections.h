#pragma once

#include <cstdint>
#include <span>
#include <string>
#include <string_view>
#include <vector>

#include "engine/run/clock.h"
#include "game/gacha/gacha_types.h"
#include "game/home/bait_bowl/bait_bowl_data_types.h"
#include "game/home/stamp_album/stamp_types.h"
#include "game/home/visitors/visit_chara_types.h"
#include "game/save/section.h"

// Sections of the home room and the gacha: clock, medals, stamps, visitors, capsule toys.

namespace SaveData {

struct ClockData {
    static constexpr std::string_view kKey = "SaveData.ClockData";

    bool isAnounced = false;
    int LastRefStgIdx = 0;  // the stage that the clock showed last

    void StartUp() { *this = {}; }
    void Fields(engine::FieldVisitor& visit) {
        visit("isAnounced", isAnounced);
        visit("LastRefStgIdx", LastRefStgIdx);
    }
};

struct MedalData {
    static constexpr std::string_view kKey = "SaveData.MedalData";

    int MedalCnt = 0;

    void StartUp() { *this = {}; }
    void LoadProc();
    void Fields(engine::FieldVisitor& visit) { visit("MedalCnt", MedalCnt); }
};

struct StampAlbumData {
    static constexpr std::string_view kKey = "SaveData.StampAlbumData";
    using StampData = Home::StampAlbum::StampData;

    std::vector<StampData::eSTATE> statusAry;  // by StampData::eID

    void SetStatus(StampData::eID eID, StampData::eSTATE eState);
    StampData::eSTATE GetStatus(StampData::eID eID) const;  // NONE for an unknown stamp

    void StartUp();
    void LoadProc();
    void Fields(engine::FieldVisitor& visit) { visit("statusAry", statusAry); }
};

// Who sits at one of the three spots.
struct VisitCharaData {
    Popup::BaitBowlData::eCHARA eChara = Popup::BaitBowlData::eCHARA::NONE;
    std::int64_t createTimeTick = 0;  // of the arrival: universal time in 100 ns
    bool isHaveHeart = false;

    void Fields(engine::FieldVisitor& visit) {
        visit("eChara", eChara);
        visit("createTimeTick", createTimeTick);
        visit("isHaveHeart", isHaveHeart);
    }
};

// Fish, recipes and visitors. Ids outside a list are ignored when written and read as 0 or none.
struct BaitBowlData {
    static constexpr std::string_view kKey = "SaveData.BaitBowlData";
    using eFISH = Popup::BaitBowlData::eFISH;
    using eCHARA = Popup::BaitBowlData::eCHARA;
    using eRECIPE_STATUS = Popup::BaitBowlData::eRECIPE_STATUS;
    using ePOS = Home::VisitChara::ePOS;

    std::vector<int> fishNumAry;                  // by eFISH
    std::vector<eRECIPE_STATUS> recipeStatusAry;  // by eCHARA
    std::vector<int> stampNumAry;                 // by eCHARA
    std::vector<VisitCharaData> visitCharaAry;    // by ePOS

    void SetFishNum(eFISH eKind, int num);
    void AddFishNum(eFISH eKind, int num);  // FishNumMax at most
    int GetFishNum(eFISH eKind) const;
    std::span<eRECIPE_STATUS> KnownRecipes();  // without those that only a newer version has
    void SetRecipeStatus(eCHARA eChara, eRECIPE_STATUS eStatus);
    eRECIPE_STATUS GetRecipeStatus(eCHARA eChara) const;
    void SetStampNum(eCHARA eChara, int num);
    void AddStampNum(eCHARA eChara);
    int GetStampNum(eCHARA eChara) const;
    void SetVisitCharaData(ePOS ePos, const VisitCharaData& visitCharaData);
    VisitCharaData* GetVisitCharaData(ePOS ePos);  // the record itself, not a copy

    void StartUp();
    void LoadProc();
    void Fields(engine::FieldVisitor& visit);
};

struct GachaData {
    static constexpr std::string_view kKey = "SaveData.GachaData";
    using GiftCode = Gacha::GiftDefine::GiftCode;

    int PlayCMCnt = 0;               // draws by rewarded video that are left
    std::string LastPlayCMDateTime;  // local time of the last of them, as "yyyyMMddHHmmss"
    std::vector<bool> IsGetGiftFlags = std::vector<bool>(Gacha::GiftDefine::kGiftCount);
    Gacha::HousingType LastHousingType{};
    int PlayCnt = 0;
    int BackAdsCheckCnt = 0;

    void SetLastPlayCMDateTime(const engine::clock::DateTime& dateTime);
    engine::clock::DateTime GetLastPlayCMDateTime() const;  // the earliest date when the text is none
    void SetGiftGetted(GiftCode code);
    bool IsGiftGetted(GiftCode code) const;

    void StartUp();
    void LoadProc();
    void Fields(engine::FieldVisitor& visit);
};

}  // namespace SaveData
