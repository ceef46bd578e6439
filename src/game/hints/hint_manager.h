#pragma once

#include <initializer_list>
#include <utility>
#include <vector>

#include "game/hints/hint_types.h"
#include "game/system/stage_id.h"

// Knows which hint steps the player has reached in the running stage, and from that the next hint of each door piece.
// Nothing of it is saved: the world tells all that holds, again and again.
//
//     HintManager::SetSteps({
//         {ST9_PIECE_A_3_0, house.m_state >= StageState::CrowMoved},
//         {ST9_PIECE_A_4_0, house._BoxStatus >= BoxStatus::Solved},
//     });

namespace FldStg::Hint {

struct HintData;

namespace HintManager {

void Initialize(eStageID stage);  // forgets the stage before; the start steps are reached
void SetStep(eHINT key);
void SetSteps(std::initializer_list<std::pair<eHINT, bool>> steps);  // those that are true
const std::vector<const HintData*>& GetStepList();                   // in the order in which they were reached

const HintData* GetHintData(eHINT key);     // none for a key that isn't in the table
const HintData* GetHintData(ePIECE piece);  // the next hint; none when the piece is done
bool IsOpen(ePIECE piece);                  // its hints may be read

// Where the hint book was left.
void SetPopupState(const PageStateData& state);
const PageStateData* GetPopupState(ePIECE piece);  // none before it was first closed
void SetLastPiecePage(ePIECE piece);
ePIECE GetLastPiecePage();

}  // namespace HintManager

}  // namespace FldStg::Hint
