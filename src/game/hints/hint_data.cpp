#include "game/hints/hint_data.h"

#include <algorithm>
#include <cstdio>
#include <stdexcept>
#include <string>
#include <tuple>
#include <vector>

#include "catalogue/hint_rows.h"

namespace FldStg::Hint::HintDataTbl {

namespace {

// The name tells it all: ST1_PIECE_D_1_12. The tutorial has no hints, so the worlds count from the one after it.
HintData StepNamed(eHINT key) {
    const std::string name(engine::NameOf(key));
    int world = 0;
    char piece = 'A';
    HintData step{};
    if (std::sscanf(name.c_str(), "ST%d_PIECE_%c_%d_%d", &world, &piece, &step.m_MainStep, &step.m_SubStep) != 4) {
        throw std::logic_error(name + " is no name for a hint step");
    }
    step.m_eHintID = key;
    step.m_eStageID = static_cast<eStageID>(static_cast<int>(eStageID::Tutrial) + world);
    step.m_ePieceType = static_cast<ePIECE>(piece - 'A');
    return step;
}

std::vector<HintData> BuildSteps() {
    std::vector<HintData> steps;
    for (const engine::EnumName& key : engine::TypeOf<eHINT>().names) {
        if (key.value >= 0) {
            steps.push_back(StepNamed(static_cast<eHINT>(key.value)));
        }
    }
    for (const PictureRow& row : kPictureRows) {
        HintData& step = steps.at(static_cast<std::size_t>(row.step));
        step.m_ePngIDHintList = row.hint;
        step.m_ePngIDAnsList = row.answer;
    }
    return steps;
}

// A step that was added later has a later key, wherever it stands in its chain.
std::vector<HintData> BuildChains() {
    std::vector<HintData> steps(Steps().begin(), Steps().end());
    std::ranges::sort(steps, {}, [](const HintData& step) {
        return std::tuple(step.m_eStageID, step.m_ePieceType, step.m_MainStep, step.m_SubStep);
    });
    return steps;
}

std::vector<HintData::ConditionData> BuildConditions() {
    std::vector<HintData::ConditionData> conditions;
    for (const ConditionRow& row : kConditionRows) {
        const HintData& start = Steps()[static_cast<std::size_t>(row.start)];
        conditions.push_back({start.m_eStageID, start.m_ePieceType, row.needs});
    }
    return conditions;
}

}  // namespace

std::span<const HintData> Steps() {
    static const std::vector<HintData> kSteps = BuildSteps();
    return kSteps;
}

std::span<const HintData> Steps(eStageID stage, ePIECE piece) {
    static const std::vector<HintData> kByChain = BuildChains();
    const auto chain_of = [](const HintData& step) { return std::pair(step.m_eStageID, step.m_ePieceType); };
    return std::ranges::equal_range(kByChain, std::pair(stage, piece), {}, chain_of);
}

std::span<const HintData::ConditionData> Conditions() {
    static const std::vector<HintData::ConditionData> kConditions = BuildConditions();
    return kConditions;
}

}  // namespace FldStg::Hint::HintDataTbl
