#include "game/save/home_sections.h"

#include <algorithm>
#include <charconv>

#include "game/items/medal_types.h"

namespace SaveData {

namespace {

constexpr auto kVisitors = static_cast<std::size_t>(BaitBowlData::eCHARA::MAX);
constexpr int kFreshFish[] = {1, 0, 0, 0};  // by eFISH: a fresh game has one red fish
constexpr const char* kDateFormat = "yyyyMMddHHmmss";

// The element of an id, or none outside the list.
template <class List, class Id>
auto* At(List& list, Id id) {
    const auto index = static_cast<std::size_t>(id);  // negative ids become too large
    return index < list.size() ? &list[index] : nullptr;
}

template <class T, class Id>
T ValueAt(const std::vector<T>& list, Id id) {
    const T* value = At(list, id);
    return value != nullptr ? *value : T{};
}

template <class T, class Id>
void SetAt(std::vector<T>& list, Id id, const T& value) {
    if (T* element = At(list, id)) {
        *element = value;
    }
}

int ReadDigits(const std::string& text, std::size_t start, std::size_t length) {
    int number = -1;
    const char* const end = text.data() + start + length;
    const auto [stop, error] = std::from_chars(text.data() + start, end, number);
    return error == std::errc() && stop == end ? number : -1;
}

}  // namespace

void StampAlbumData::SetStatus(StampData::eID eID, StampData::eSTATE eState) {
    SetAt(statusAry, eID, eState);
}

StampAlbumData::StampData::eSTATE StampAlbumData::GetStatus(StampData::eID eID) const {
    return ValueAt(statusAry, eID);
}

void StampAlbumData::StartUp() {
    *this = {};
    LoadProc();
}

void StampAlbumData::LoadProc() {
    FillUpTo(statusAry, StampData::kCount, [](int) { return StampData::eSTATE::CLOSE; });
}

// The stamp cards give theirs also to who has the most: one for each visitor.
void MedalData::LoadProc() {
    MedalCnt = std::clamp(MedalCnt, 0, Game::Common::Medal::MedalManager::MedalCntMax + static_cast<int>(kVisitors));
}

void BaitBowlData::SetFishNum(eFISH eKind, int num) {
    SetAt(fishNumAry, eKind, num);
}

void BaitBowlData::AddFishNum(eFISH eKind, int num) {
    SetFishNum(eKind, std::min(GetFishNum(eKind) + num, Home::BaitBowl::FishNumMax));
}

int BaitBowlData::GetFishNum(eFISH eKind) const {
    return ValueAt(fishNumAry, eKind);
}

std::span<BaitBowlData::eRECIPE_STATUS> BaitBowlData::KnownRecipes() {
    return std::span(recipeStatusAry).first(kVisitors);
}

void BaitBowlData::SetRecipeStatus(eCHARA eChara, eRECIPE_STATUS eStatus) {
    SetAt(recipeStatusAry, eChara, eStatus);
}

BaitBowlData::eRECIPE_STATUS BaitBowlData::GetRecipeStatus(eCHARA eChara) const {
    return ValueAt(recipeStatusAry, eChara);
}

void BaitBowlData::SetStampNum(eCHARA eChara, int num) {
    SetAt(stampNumAry, eChara, num);
}

void BaitBowlData::AddStampNum(eCHARA eChara) {
    SetStampNum(eChara, GetStampNum(eChara) + 1);
}

int BaitBowlData::GetStampNum(eCHARA eChara) const {
    return ValueAt(stampNumAry, eChara);
}

void BaitBowlData::SetVisitCharaData(ePOS ePos, const VisitCharaData& visitCharaData) {
    SetAt(visitCharaAry, ePos, visitCharaData);
}

VisitCharaData* BaitBowlData::GetVisitCharaData(ePOS ePos) {
    return At(visitCharaAry, ePos);
}

void BaitBowlData::StartUp() {
    *this = {};
    LoadProc();
}

void BaitBowlData::LoadProc() {
    FillUpTo(fishNumAry, std::size(kFreshFish), [](int fish) { return kFreshFish[fish]; });
    for (int& count : fishNumAry) {
        count = std::clamp(count, 0, Home::BaitBowl::FishNumMax);
    }
    FillUpTo(recipeStatusAry, kVisitors, [](int) { return eRECIPE_STATUS::CLOSE; });
    FillUpTo(stampNumAry, kVisitors, [](int) { return 0; });
    FillUpTo(visitCharaAry, static_cast<std::size_t>(ePOS::MAX), [](int) { return VisitCharaData(); });
    for (int& stamps : stampNumAry) {
        stamps = std::max(stamps, 0);
    }
    for (VisitCharaData& spot : visitCharaAry) {
        if (spot.eChara < eCHARA::NONE || spot.eChara >= eCHARA::MAX) {
            spot = {};
        }
    }
}

void BaitBowlData::Fields(engine::FieldVisitor& visit) {
    visit("fishNumAry", fishNumAry);
    visit("recipeStatusAry", recipeStatusAry);
    visit("stampNumAry", stampNumAry);
    visit("visitCharaAry", visitCharaAry);
}

void GachaData::SetLastPlayCMDateTime(const engine::clock::DateTime& dateTime) {
    LastPlayCMDateTime = dateTime.ToText(kDateFormat);
}

engine::clock::DateTime GachaData::GetLastPlayCMDateTime() const {
    const std::string& text = LastPlayCMDateTime;
    if (text.size() != std::string_view(kDateFormat).size()) {
        return {};
    }
    const engine::clock::DateTime date{ReadDigits(text, 0, 4), ReadDigits(text, 4, 2),  ReadDigits(text, 6, 2),
                                       ReadDigits(text, 8, 2), ReadDigits(text, 10, 2), ReadDigits(text, 12, 2)};
    // Days that the calendar doesn't have come back as others.
    const bool is_date = date.year >= 1 && date.month >= 1 && date.month <= 12 &&
                         engine::clock::FromTicks(engine::clock::ToTicks(date)) == date;
    return is_date ? date : engine::clock::DateTime();
}

void GachaData::SetGiftGetted(GiftCode code) {
    IsGetGiftFlags.at(static_cast<std::size_t>(code)) = true;
}

bool GachaData::IsGiftGetted(GiftCode code) const {
    return IsGetGiftFlags.at(static_cast<std::size_t>(code));
}

void GachaData::StartUp() {
    *this = {};
    PlayCMCnt = 9;
    SetLastPlayCMDateTime({});
    LastHousingType = Gacha::HousingType::Vol3;
    BackAdsCheckCnt = 3;
}

void GachaData::LoadProc() {
    FillUpTo(IsGetGiftFlags, Gacha::GiftDefine::kGiftCount, [](int) { return false; });
}

void GachaData::Fields(engine::FieldVisitor& visit) {
    visit("PlayCMCnt", PlayCMCnt);
    visit("LastPlayCMDateTime", LastPlayCMDateTime);
    visit("IsGetGiftFlags", IsGetGiftFlags);
    visit("LastHousingType", LastHousingType);
    visit("PlayCnt", PlayCnt);
    visit("BackAdsCheckCnt", BackAdsCheckCnt);
}

}  // namespace SaveData
