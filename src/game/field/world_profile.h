#pragma once

#include <optional>

#include "catalogue/ids.h"
#include "catalogue/speech_bubbles.h"
#include "game/items/item_catalog.h"
#include "game/popups/popup_types.h"

namespace StageClear {

// A video, or a timeline that stands for one.
struct MovPrm {
    enum class MovType { Movie, TimeLine };

    MovType _MovType;
    kvatRsrc::RsrcWebm::eID _MovID;  // in both cases the one that counts as watched
    kvatRsrc::RsrcTemplate::eID _MovPrefID;
    kvatRsrc::RsrcWav::eID _WavID;
};

// Comes before the picture.
struct EntMovPrm : MovPrm {
    bool IsNeedAlwaysSkipBtn;     // else it can be skipped once it has been seen
    bool IsNeedPlayOnSelectPlay;  // also when the stage was chosen on the clock
};

}  // namespace StageClear

namespace FldStg {

// What others need to know of a world, also while it isn't played. It stands beside the world's own tables, in the
// source file of its map control.
struct WorldProfile {
    Item::ItemCatalog::eItemUseStage items = Item::ItemCatalog::eItemUseStage::None;  // those of the world alone
    std::optional<SpeechBubble::SpeechBubbleData::eStageID> bubbles = {};

    // The picture of its piece on the clock at home, where it can be played again.
    std::optional<kvatRsrc::RsrcSprite::eID> clock_piece = {};

    // Its clear page shows the entry movie, the picture, and in the story the end movie; whatever of these there is.
    std::optional<StageClear::EntMovPrm> entry_movie = {};
    kvatRsrc::RsrcTemplate::eID clear_picture;  // NONE where there is none
    std::optional<StageClear::MovPrm> end_movie = {};
    std::optional<Popup::PopupWindowManager::eKIND> clear_notice = {};  // registered, but no page shows it
};

}  // namespace FldStg
