#pragma once

#include <span>

#include "catalogue/ids.h"
#include "game/hints/hint_types.h"
#include "game/system/stage_id.h"

// The table of all hints: for each world and door piece a chain of steps. The keys of the steps and the texts of their
// pages lie in data/enums and data/texts, pictures and conditions in data/catalogue.

namespace FldStg::Hint {

// One step. A main step is either plain, with sub step 0, or a group of sub steps that may be reached in any order.
struct HintData {
    using ePIECE = Hint::ePIECE;
    using Pictures = std::span<const kvatRsrc::RsrcSprite::eID>;

    // The hints of a piece may be read once all these steps are reached.
    struct ConditionData {
        eStageID m_eStageID;
        ePIECE m_ePieceType;
        std::span<const eHINT> m_HintList;
    };

    eHINT m_eHintID;
    eStageID m_eStageID;
    ePIECE m_ePieceType;
    int m_MainStep;
    int m_SubStep;
    Pictures m_ePngIDHintList;
    Pictures m_ePngIDAnsList;
};

namespace HintDataTbl {

std::span<const HintData> Steps();                              // a key is its step's index
std::span<const HintData> Steps(eStageID stage, ePIECE piece);  // the start step first; empty where there are no hints
std::span<const HintData::ConditionData> Conditions();

}  // namespace HintDataTbl

}  // namespace FldStg::Hint
