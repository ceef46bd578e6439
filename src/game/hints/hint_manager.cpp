#include "game/hints/hint_manager.h"

#include <algorithm>
#include <string>

#include "engine/base/lists.h"
#include "engine/base/log.h"
#include "engine/base/run_static.h"
#include "game/hints/hint_data.h"

namespace FldStg::Hint::HintManager {

namespace {

// Before the first stage it serves none, which has no hints.
struct State {
    eStageID m_eStageID = eStageID::None;
    std::vector<const HintData*> m_StepList;
    std::vector<PageStateData> m_PageStateList;
    ePIECE m_eSelPiece = ePIECE::A;
};

engine::RunStatic<State> s_state;

bool IsReached(eHINT key) {
    return engine::Contains(s_state->m_StepList, key, &HintData::m_eHintID);
}

std::string NameOrNumber(eHINT key) {
    const std::string_view name = engine::NameOf(key);
    return name.empty() ? std::to_string(static_cast<int>(key)) : std::string(name);
}

}  // namespace

void Initialize(eStageID stage) {
    *s_state = {};
    s_state->m_eStageID = stage;
    for (const ePIECE piece : kPieces) {
        if (const auto steps = HintDataTbl::Steps(stage, piece); !steps.empty() && steps.front().m_MainStep == 0) {
            SetStep(steps.front().m_eHintID);
        }
    }
}

void SetSteps(std::initializer_list<std::pair<eHINT, bool>> steps) {
    for (const auto& [key, is_reached] : steps) {
        if (is_reached) {
            SetStep(key);
        }
    }
}

void SetStep(eHINT key) {
    engine::log::Write("ヒントステップ設定" + NameOrNumber(key));
    const HintData* step = GetHintData(key);
    if (step != nullptr && !IsReached(key)) {
        s_state->m_StepList.push_back(step);
    }
}

const std::vector<const HintData*>& GetStepList() {
    return s_state->m_StepList;
}

const HintData* GetHintData(eHINT key) {
    const auto index = static_cast<std::size_t>(key);
    if (index >= HintDataTbl::Steps().size()) {
        engine::log::Write("ヒントが見つかりません:" + NameOrNumber(key), engine::LogKind::Error);
        return nullptr;
    }
    return &HintDataTbl::Steps()[index];
}

// The first step that isn't reached, after the furthest main step that is. Within a group that is its first open
// member; and a plain step gives way to a later group that the player has already begun.
const HintData* GetHintData(ePIECE piece) {
    const HintData* candidate = nullptr;
    const HintData* pending = nullptr;  // the first open member of a group behind a plain candidate
    for (const HintData& row : HintDataTbl::Steps(s_state->m_eStageID, piece)) {
        const bool is_reached = IsReached(row.m_eHintID);
        if (candidate == nullptr) {
            candidate = is_reached ? nullptr : &row;
        } else if (is_reached) {
            const HintData* open = pending != nullptr ? pending : candidate;
            candidate = row.m_MainStep > open->m_MainStep ? nullptr : open;
            pending = nullptr;
        } else if (pending == nullptr && row.m_SubStep > 0 && candidate->m_SubStep == 0) {
            pending = &row;
        }
    }
    return candidate;
}

bool IsOpen(ePIECE piece) {
    for (const HintData::ConditionData& condition : HintDataTbl::Conditions()) {
        if (condition.m_eStageID == s_state->m_eStageID && condition.m_ePieceType == piece) {
            return std::ranges::all_of(condition.m_HintList, &IsReached);
        }
    }
    return true;
}

void SetPopupState(const PageStateData& state) {
    if (auto* kept = engine::FindIn(s_state->m_PageStateList, state.m_ePieceType, &PageStateData::m_ePieceType)) {
        *kept = state;
    } else {
        s_state->m_PageStateList.push_back(state);
    }
}

const PageStateData* GetPopupState(ePIECE piece) {
    return engine::FindIn(s_state->m_PageStateList, piece, &PageStateData::m_ePieceType);
}

void SetLastPiecePage(ePIECE piece) {
    s_state->m_eSelPiece = piece;
}

ePIECE GetLastPiecePage() {
    return s_state->m_eSelPiece;
}

}  // namespace FldStg::Hint::HintManager
