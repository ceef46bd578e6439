#pragma once

#include "catalogue/ids.h"

namespace Home::StampAlbum {

// One stamp of the album.
struct StampData {
    enum class eID {
        N01,
        N02,
        N03,
        N04,
        N05,
        N06,
        N07,
        N08,
        N09,
        N10,
        N11,
        N12,
        N13,
        N14,
        N15,
        N16,
        N17,
        N18,
        R01,
        R02,
        R03,
        R04,
        R05,
        SR01,
        SR02,
        SR03,
        SR04,
        N19,
        N20,
        N21,
        N22,
        N23,
        N24,
        N25,
        N26,
        N27,
        N28,
        N29,
        N30,
        N31,
        N32,
        N33,
        N34,
        N35,
        N36,
        R06,
        R07,
        R08,
        R09,
        R10,
        SR05,
        SR06,
        SR07,
        SR08,
    };
    static constexpr int kCount = 54;

    enum class eRANK { NORMAL, RARE, SRARE, MAX };

    enum class eSTATE {
        NONE,   // the saved list doesn't reach this stamp
        CLOSE,  // not collected
        OPEN,
        NEW,  // collected, but not yet looked at
    };
    static constexpr bool IsCollected(eSTATE state) { return state == eSTATE::OPEN || state == eSTATE::NEW; }

    eID m_eID;
    eRANK m_eRank;
    kvatRsrc::RsrcSprite::eID m_eSpriteID;
};

}  // namespace Home::StampAlbum
