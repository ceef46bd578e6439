#pragma once

#include "enums/FldStg.Hint.HintDataTbl.eHINT.h"

namespace FldStg::Hint {

using HintDataTbl::eHINT;

enum class ePIECE { A, B, C, D };
inline constexpr ePIECE kPieces[] = {ePIECE::A, ePIECE::B, ePIECE::C, ePIECE::D};

// How far the player has read a tab of the hint book.
enum class eSTATUS {
    CLOSE,  // locked: the piece's turn hasn't come
    OPEN,   // nothing is shown yet
    HINT,
    ANSWER,
    HINT_ANS,  // the hint again, after the answer
    END,       // the piece is done
};

// A tab as it was left.
struct PageStateData {
    ePIECE m_ePieceType = ePIECE::A;
    eHINT m_eHintID = eHINT::NONE;
    eSTATUS m_eStatus = eSTATUS::CLOSE;
    int m_ThumbIndex = 0;
};

}  // namespace FldStg::Hint
