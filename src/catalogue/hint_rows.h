#pragma once

#include <span>

#include "catalogue/ids.h"
#include "enums/FldStg.Hint.HintDataTbl.eHINT.h"

// What the hint table knows beyond the names of its steps, as data/catalogue/Hint*.tsv list it.
namespace FldStg::Hint::HintDataTbl {

struct PictureRow {
    eHINT step;
    std::span<const kvatRsrc::RsrcSprite::eID> hint;
    std::span<const kvatRsrc::RsrcSprite::eID> answer;
};

struct ConditionRow {
    eHINT start;  // of the piece that it opens
    std::span<const eHINT> needs;
};

extern const std::span<const PictureRow> kPictureRows;  // steps without pictures have none
extern const std::span<const ConditionRow> kConditionRows;

}  // namespace FldStg::Hint::HintDataTbl
