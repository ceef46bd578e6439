#pragma once

#include <span>
#include <string_view>
#include <vector>

#include "catalogue/ids.h"
#include "game/characters/cast/home_clip_packs.h"
#include "game/home/bait_bowl/bait_bowl_data_types.h"
#include "game/home/stamp_album/stamp_types.h"
#include "game/home/visitors/visit_chara_types.h"

// Fish of four colours call fifteen visitors: each set of colours its own.
namespace Popup {

using Home::VisitChara::eANIM;

// Something that a visitor does, from a level of friendship on.
struct ActionAnimData {
    eANIM m_eLevelAnim;
    // One of these, by the kind of visitor.
    std::string_view m_TargetName{};  // the part that moves; empty: all of it
    kvatRsrc::RsrcAnim::eID m_eAnim{-1};
    eAcpHomeCatBaseID m_eCatAnim{};
    eAcpHomeAlianBaseID m_eAlianAnim{};
};

struct CatActionAnimPrm {
    eAcpHomeCatBaseID m_BaseCatIdleAnim;  // how the cat rests before it
    ActionAnimData m_AnimData;
};

// One visitor's recipe, and what comes of the visits.
struct RecipeData {
    BaitBowlData::eCHARA m_eChara;
    std::vector<BaitBowlData::eFISH> m_FishList;  // one of each is spent
    Home::StampAlbum::StampData::eID m_eStampID;  // for the album
    kvatRsrc::RsrcSprite::eID m_eIconSprite;
    kvatRsrc::RsrcSprite::eID m_eStampIconSprite;
    kvatRsrc::RsrcTemplate::eID m_SpriteTemplate;  // the visitor
    std::span<const ActionAnimData> m_AnimList;
    std::span<const CatActionAnimPrm> m_CatActAnimPrm{};  // of cats only
    int m_MedalNum = 1;                                   // in the stamp card's first box

    // Draw one of those that the level allows; none when it allows none.
    const ActionAnimData* GetIdleAnimData(eANIM eLevelAnim) const;
    const ActionAnimData* GetCatActionAnimData(eANIM eLevelAnim, eAcpHomeCatBaseID baseCatIdleAnim) const;
    const ActionAnimData* GetActionAnimData(eANIM eLevelAnim) const;  // of those who are no cats
};

namespace BaitBowlData {

std::span<const RecipeData> Recipes();                  // in the order of the list that the player sees
const RecipeData* GetRecipeData(eCHARA eChara);         // none for nobody
const RecipeData* FindRecipe(std::vector<eFISH> fish);  // of exactly these colours; none without fish

}  // namespace BaitBowlData

}  // namespace Popup
