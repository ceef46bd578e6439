/*
 * Checks events against tables of what belongs together and sends the valid ones to the analytics
 * service by the names of their enum values. Every form of AnalyticsEvent ends in the one that
 * takes a list, which asks CheckEvent about each pair: the parameter has to belong to the event,
 * and the word to the parameter. Words for the worlds are not in a table but looked up among the
 * names of the hints, so renaming a value in one of these enums can change what is accepted.
 * Initialize turns collection off, and SetEnable turns it on once consent is known.
 */
#include "game/system/analytics/analytics_base.h"

#include <algorithm>
#include <string>

#include "engine/device/services.h"

namespace Analytics::AnalyticsBase {

using FldStg::Hint::HintDataTbl::eHINT;

namespace {

// A row covers all parameters from first to last in the order of the enum, both included. Whatever
// is put between two ends, say between firstplay_stage and totalplay_stage, is accepted for that
// event without being named here.
struct EventParameters {
    AnalyticsID event;
    ParameterID first;
    ParameterID last;
};
using enum ParameterID;
constexpr EventParameters kEventParameters[] = {
    {AnalyticsID::stageplay, firstplay_stage, totalplay_stage},
    {AnalyticsID::stageclear, firstclear_stage, totalclear_stage},
    {AnalyticsID::stageprog, stageprog_st_0, stageprog_st_11},
    {AnalyticsID::open_box, box, box},
    {AnalyticsID::friendship, chara1, chara2},
    {AnalyticsID::hit_item, costume, stamp},
    {AnalyticsID::view_hint, viewhint_st_1, viewhint_st_11},
    {AnalyticsID::view_answer, viewanswer_st_1, viewanswer_st_11},
    {AnalyticsID::view_hint_answer_total, hint, answer},
};

// The parameters of the worlds aren't here: their words are the steps of the world's hints.
struct ParameterWords {
    // A parameter may have several rows, and one that fits is enough. That leaves gaps: stamp
    // takes words up to No_42 and then No_46 and No_47, but nothing that lies between those two
    // rows.
    ParameterID parameter;
    ParameterWordID first;
    ParameterWordID last;
};
using Word = ParameterWordID;
constexpr ParameterWords kParameterWords[] = {
    {firstplay_stage, Word::ST0, Word::ST11},  {totalplay_stage, Word::ST0, Word::ST11},
    {firstclear_stage, Word::ST0, Word::ST11}, {firstclear_time, Word::ST0_0_20, Word::ST11_60_},
    {totalclear_stage, Word::ST0, Word::ST11}, {stageprog_st_0, Word::A, Word::A},
    {stageprog_st_0, Word::B, Word::B},        {stageprog_st_0, Word::C, Word::C},
    {stageprog_st_0, Word::D, Word::D},        {box, Word::ST0_1, Word::ST11_5},
    {chara1, Word::Red_1, Word::Pur_10},       {chara2, Word::Dog_1, Word::Mouse_10},
    {costume, Word::No_3, Word::No_22},        {stamp, Word::No_1, Word::No_42},
    {stamp, Word::No_46, Word::No_47},         {stamp, Word::No_51, Word::No_52},
    {hint, Word::ST1_Ads, Word::ST11_NonAds},  {answer, Word::ST1_Ads, Word::ST11_NonAds},
};

bool CheckParam(AnalyticsID eventId, ParameterID paramId) {
    return std::ranges::any_of(kEventParameters, [&](const EventParameters& row) {
        return row.event == eventId && row.first <= paramId && paramId <= row.last;
    });
}

// viewhint_st_3 takes A_3_7 because there is a hint ST3_PIECE_A_3_7.
bool IsStepOfWorld(ParameterID paramId, ParameterWordID wordId) {
    constexpr std::string_view kWorld = "_st_";
    const std::string_view name = engine::NameOf(paramId);
    // For viewhint_st_3 the mark is found at 8, so the world is what follows from 12 on, "3", and
    // the step begins as "ST3". firstplay_stage has no such mark and is left to the table.
    const std::size_t world = name.find(kWorld);
    if (world == std::string_view::npos) {
        return false;
    }
    std::string step = "ST";
    step += name.substr(world + kWorld.size());
    step += "_PIECE_";
    step += engine::NameOf(wordId);
    return engine::ValueOf<eHINT>(step).has_value();
}

bool CheckWord(ParameterID paramId, ParameterWordID wordId) {
    // Either source is enough, so a world's parameter can have rows in the table as well, as
    // stageprog_st_0 does for A to D.
    return IsStepOfWorld(paramId, wordId) || std::ranges::any_of(kParameterWords, [&](const ParameterWords& row) {
               return row.parameter == paramId && row.first <= wordId && wordId <= row.last;
           });
}

}  // namespace

engine::Task<> Initialize() {
    // If the service can't run on this device, its settings aren't touched.
    if (co_await engine::services::Analytics().CheckDependencies() == engine::DependencyStatus::Available) {
        engine::services::Analytics().SetCollectionEnabled(false);
    }
}

void SetEnable(bool enable, std::optional<bool> agrees_to_ads) {
    using enum engine::ConsentType;
    if (enable) {
        std::vector<std::pair<engine::ConsentType, bool>> consent = {{AnalyticsStorage, true}};
        // A refusal is sent as such for all three kinds. With no value they are left out of the
        // list, and only the storage for analytics is granted here.
        if (agrees_to_ads) {
            for (const engine::ConsentType type : {AdStorage, AdUserData, AdPersonalisation}) {
                consent.emplace_back(type, *agrees_to_ads);
            }
        }
        // Consent goes first, so that nothing is collected under an older setting once collection
        // is on.
        engine::services::Analytics().SetConsent(consent);
    }
    engine::services::Analytics().SetCollectionEnabled(enable);
}

void AnalyticsEvent(AnalyticsID id) {
    AnalyticsEvent(id, Parameters());
}

void AnalyticsEvent(AnalyticsID id, ParameterID paramId, ParameterWordID wordId) {
    AnalyticsEvent(id, Parameters{{paramId, wordId}});
}

void AnalyticsEvent(AnalyticsID id, const Parameters& paramIdSet) {
    std::vector<engine::AnalyticsService::Parameter> parameters;
    for (const auto& [parameter, word] : paramIdSet) {
        // One pair that doesn't fit drops the whole event, not just that pair. Nothing has been
        // sent by then, because logging waits until the loop is through.
        if (!CheckEvent(id, parameter, word)) {
            return;
        }
        parameters.emplace_back(engine::NameOf(parameter), engine::NameOf(word));
    }
    // An event without parameters skips the loop, so None has to be caught here.
    if (id != AnalyticsID::None) {
        engine::services::Analytics().LogEvent(engine::NameOf(id), parameters);
    }
}

bool CheckEvent(AnalyticsID eventId, ParameterID paramId, ParameterWordID wordId) {
    return CheckParam(eventId, paramId) && CheckWord(paramId, wordId);
}

// The reverse of IsStepOfWorld: ST3_PIECE_A_3_7 gives the word A_3_7. None comes back if the name
// has no "_PIECE_" in it, and also if no word is called like the rest.
std::optional<ParameterWordID> AnalyticsHintData(eHINT hint) {
    constexpr std::string_view kPiece = "_PIECE_";
    const std::string_view name = engine::NameOf(hint);
    const std::size_t piece = name.find(kPiece);
    return piece == std::string_view::npos ? std::nullopt
                                           : engine::ValueOf<ParameterWordID>(name.substr(piece + kPiece.size()));
}

}  // namespace Analytics::AnalyticsBase
