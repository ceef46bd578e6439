#include "game/home/bait_bowl/bait_bowl_data.h"

#include <algorithm>
#include <array>
#include <iterator>

#include "catalogue/rsrc_anim.h"
#include "catalogue/rsrc_sprite.h"
#include "catalogue/rsrc_template.h"
#include "engine/base/lists.h"
#include "engine/base/random.h"

namespace Popup {

namespace {

using BaitBowlData::eCHARA;
using Clip = kvatRsrc::RsrcAnim::eID;
using Sprite = kvatRsrc::RsrcSprite::eID;
using StampID = Home::StampAlbum::StampData::eID;
using Template = kvatRsrc::RsrcTemplate::eID;
using enum BaitBowlData::eFISH;
using enum eAcpHomeCatBaseID;
using enum eANIM;

// --- Cats: ways to rest, and what they do from there --------------------------------------------------------------

constexpr ActionAnimData Cat(eANIM level, eAcpHomeCatBaseID clip) {
    return {.m_eLevelAnim = level, .m_eCatAnim = clip};
}

constexpr ActionAnimData kCatIdles[] = {
    Cat(IDLE0, DEF_IDLE),    Cat(IDLE1, EGYPT_IDLE), Cat(IDLE2, KOUBAKO_IDLE),
    Cat(IDLE2, SPHINX_IDLE), Cat(IDLE3, ROT_R_IDLE),
};

constexpr CatActionAnimPrm kCatActions[] = {
    {DEF_IDLE, Cat(ACT0, DEF_BARK)},
    {DEF_IDLE, Cat(ACT0, DEF_NOBI)},
    {DEF_IDLE, Cat(ACT0, DEF_AIM)},
    {DEF_IDLE, Cat(ACT1, DEF_CATCH)},
    {DEF_IDLE, Cat(ACT3, DEF_ONEDARI)},
    {DEF_IDLE, Cat(ACT3, DEF_FUMI)},
    {EGYPT_IDLE, Cat(ACT1, EGYPT_LICK)},
    {EGYPT_IDLE, Cat(ACT1, EGYPT_LOOK)},
    {EGYPT_IDLE, Cat(ACT1, EGYPT_MEOW)},
    {EGYPT_IDLE, Cat(ACT1, EGYPT_GROOMING)},
    {EGYPT_IDLE, Cat(ACT2, EGYPT_SWING)},
    {EGYPT_IDLE, Cat(ACT2, EGYPT_LOOK_AWAY)},
    {KOUBAKO_IDLE, Cat(ACT2, KOUBAKO_LOOK_AWAY)},
    {KOUBAKO_IDLE, Cat(ACT2, KOUBAKO_UTOUTO)},
    {KOUBAKO_IDLE, Cat(ACT3, KOUBAKO_TAIL)},
    {KOUBAKO_IDLE, Cat(ACT3, KOUBAKO_KYORO)},
    {KOUBAKO_IDLE, Cat(ACT3, KOUBAKO_SNIFF)},
    {KOUBAKO_IDLE, Cat(ACT3, KOUBAKO_CATCH)},
    {ROT_R_IDLE, Cat(ACT3, ROT_R_TAIL)},
    {ROT_R_IDLE, Cat(ACT3, ROT_R_FACEUP)},
    {ROT_R_IDLE, Cat(ACT3, ROT_R_CATCH)},
    {ROT_R_IDLE, Cat(ACT3, ROT_R_GROOMING)},
    {ROT_R_IDLE, Cat(ACT3, ROT_R_NOBI)},
    {ROT_R_IDLE, Cat(ACT3, ROT_R_JITA)},
    {SPHINX_IDLE, Cat(ACT2, SPHINX_STRECH)},
    {SPHINX_IDLE, Cat(ACT3, SPHINX_TAIL)},
    {SPHINX_IDLE, Cat(ACT3, SPHINX_NAME)},
    {SPHINX_IDLE, Cat(ACT3, SPHINX_SCRBOD)},
    {SPHINX_IDLE, Cat(ACT3, SPHINX_SCRRUG)},
    {SPHINX_IDLE, Cat(ACT3, SPHINX_SLEEP)},
};

// --- The others ---------------------------------------------------------------------------------------------------

constexpr ActionAnimData Part(eANIM level, std::string_view target, Clip clip) {
    return {.m_eLevelAnim = level, .m_TargetName = target, .m_eAnim = clip};
}

// Rests always alike, and does something else at each level.
constexpr std::array<ActionAnimData, 8> Animal(std::string_view target, Clip idle, Clip act0, Clip act1, Clip act2,
                                               Clip act3) {
    return {Part(IDLE0, target, idle), Part(IDLE1, target, idle), Part(IDLE2, target, idle), Part(IDLE3, target, idle),
            Part(ACT0, target, act0),  Part(ACT1, target, act1),  Part(ACT2, target, act2),  Part(ACT3, target, act3)};
}

constexpr auto kDog = Animal("spr_01_01_hom_dog", Clip::ani0101homdogdef, Clip::ani0101homdogbrk,
                             Clip::ani0101homdogsmi, Clip::ani0101homdogjmp, Clip::ani0101homdogrot);
constexpr auto kBear = Animal("prf_03_06_obj_bea_ani", Clip::ani0101homobjbeaidl, Clip::ani0101homobjbeaase,
                              Clip::ani0101homobjbeaapl, Clip::ani0101homobjbeahny, Clip::ani0101homobjbeabgr);
constexpr auto kFox = Animal("prf_03_31_obj_fox_ani", Clip::ani0101homobjfoxidl, Clip::ani0101homobjfoxsta,
                             Clip::ani0101homobjfoxwiener, Clip::ani0101homobjfoxfan, Clip::ani0101homobjfoxbgr);
constexpr auto kSquirrel = Animal("", Clip::ani0101homobjsquidl, Clip::ani0101homobjsqucall, Clip::ani0101homobjsqujump,
                                  Clip::ani0101homobjsqueat, Clip::ani0101homobjsqudance);
constexpr auto kOwl = Animal("", Clip::ani0101homobjowlidl, Clip::ani0101homobjowlwup, Clip::ani0101homobjowlkid1,
                             Clip::ani0101homobjowlkid2, Clip::ani0101homobjowlkid3);
constexpr auto kFrog = Animal("", Clip::ani0101homobjfrgidl, Clip::ani0101homobjfrgbac, Clip::ani0101homobjfrgtlk,
                              Clip::ani0101homobjfrgact, Clip::ani0101homobjfrgaori);

constexpr std::string_view kKid = "spr_10_00_obj_mou_kid";
constexpr std::string_view kMom = "spr_10_00_obj_mou_mom";
constexpr std::string_view kPap = "spr_10_00_obj_mou_pap";
constexpr ActionAnimData kRats[] = {
    Part(IDLE0, kKid, Clip::ani0101objmoukiddef), Part(IDLE0, kMom, Clip::ani0101objmoumomdef),
    Part(IDLE0, kPap, Clip::ani0101objmoupapdef), Part(IDLE1, kKid, Clip::ani0101objmoukiddef),
    Part(IDLE1, kMom, Clip::ani0101objmoumomdef), Part(IDLE1, kPap, Clip::ani0101objmoupapdef),
    Part(IDLE2, kKid, Clip::ani0101objmoukiddef), Part(IDLE2, kMom, Clip::ani0101objmoumomdef),
    Part(IDLE2, kPap, Clip::ani0101objmoupapdef), Part(IDLE3, kKid, Clip::ani0101objmoukiddef),
    Part(IDLE3, kMom, Clip::ani0101objmoumomdef), Part(IDLE3, kPap, Clip::ani0101objmoupapdef),
    Part(ACT0, kKid, Clip::ani0101objmoukidcry),  Part(ACT1, kKid, Clip::ani0101objmoukidsid),
    Part(ACT2, kKid, Clip::ani0101objmoukidsmi),  Part(ACT2, kMom, Clip::ani0101objmoumomsmi),
    Part(ACT3, kKid, Clip::ani0101objmoukidjmp),  Part(ACT3, kMom, Clip::ani0101objmoumomjmp),
    Part(ACT3, kPap, Clip::ani0101objmoupapjmp),
};

constexpr ActionAnimData Alian(eANIM level, eAcpHomeAlianBaseID clip) {
    return {.m_eLevelAnim = level, .m_eAlianAnim = clip};
}
constexpr ActionAnimData kAlian[] = {
    Alian(IDLE0, eAcpHomeAlianBaseID::Idle), Alian(IDLE1, eAcpHomeAlianBaseID::Idle),
    Alian(IDLE2, eAcpHomeAlianBaseID::Idle), Alian(IDLE3, eAcpHomeAlianBaseID::Idle),
    Alian(ACT0, eAcpHomeAlianBaseID::Sad),   Alian(ACT1, eAcpHomeAlianBaseID::Surprise),
    Alian(ACT2, eAcpHomeAlianBaseID::Smile), Alian(ACT3, eAcpHomeAlianBaseID::Glad),
};

// --- The recipes --------------------------------------------------------------------------------------------------

using Fish = std::vector<BaitBowlData::eFISH>;

RecipeData Calls(eCHARA visitor, Fish fish, StampID stamp, Sprite icon, Sprite stamp_icon, Template model,
                 std::span<const ActionAnimData> anims, std::span<const CatActionAnimPrm> cat_actions = {}) {
    return {visitor, std::move(fish), stamp, icon, stamp_icon, model, anims, cat_actions};
}
RecipeData CallsCat(eCHARA visitor, Fish fish, StampID stamp, Sprite icon, Sprite stamp_icon, Template model) {
    return Calls(visitor, std::move(fish), stamp, icon, stamp_icon, model, kCatIdles, kCatActions);
}

const RecipeData kRecipes[] = {
    CallsCat(eCHARA::CAT_RED, {RED}, StampID::N17, Sprite::spr0101fedrcpicncatred, Sprite::spr0101stpicncatred,
             Template::prf1011catred),
    CallsCat(eCHARA::CAT_YERROW, {YELLOW}, StampID::R03, Sprite::spr0101fedrcpicncatyel, Sprite::spr0101stpicncatyel,
             Template::prf1011catyel),
    CallsCat(eCHARA::CAT_BLUE, {BLUE}, StampID::N18, Sprite::spr0101fedrcpicncatblu, Sprite::spr0101stpicncatblu,
             Template::prf1011catblu),
    Calls(eCHARA::DOG, {RED, YELLOW}, StampID::SR04, Sprite::spr0101fedrcpicndog, Sprite::spr0101stpicndog,
          Template::prf0101homobjdog, kDog),
    CallsCat(eCHARA::CAT_PURPLE, {RED, BLUE}, StampID::R05, Sprite::spr0101fedrcpicncatpur, Sprite::spr0101stpicncatpur,
             Template::prf1011catpur),
    CallsCat(eCHARA::CAT_GREEN, {BLUE, YELLOW}, StampID::R04, Sprite::spr0101fedrcpicncatgre,
             Sprite::spr0101stpicncatgre, Template::prf1011catgre),
    Calls(eCHARA::RAT, {RED, BLUE, YELLOW}, StampID::SR03, Sprite::spr0101fedrcpicnmouse, Sprite::spr0101stpicnmouse,
          Template::prf0101homobjmou, kRats),
    CallsCat(eCHARA::CAT_WHITE, {WHITE}, StampID::SR08, Sprite::spr0101fedrcpicncatwhi, Sprite::spr0101stpicncatwhi,
             Template::prf1011catwhi),
    Calls(eCHARA::BEAR, {RED, WHITE}, StampID::N36, Sprite::spr0101fedrcpicnbear, Sprite::spr0101stpicnbear,
          Template::prf0101homobjbea, kBear),
    Calls(eCHARA::FOX, {YELLOW, WHITE}, StampID::R09, Sprite::spr0101fedrcpicnfox, Sprite::spr0101stpicnfox,
          Template::prf0101homobjfox, kFox),
    CallsCat(eCHARA::CAT_WATERBLUE, {BLUE, WHITE}, StampID::R08, Sprite::spr0101fedrcpicncatwbl,
             Sprite::spr0101stpicncatwbl, Template::prf1011catwbl),
    Calls(eCHARA::SQUIRREL, {RED, YELLOW, WHITE}, StampID::N35, Sprite::spr0101fedrcpicnsqu, Sprite::spr0101stpicnsqu,
          Template::prf0101homobjsqu, kSquirrel),
    Calls(eCHARA::OWL, {RED, BLUE, WHITE}, StampID::R10, Sprite::spr0101fedrcpicnowl, Sprite::spr0101stpicnowl,
          Template::prf0101homobjowl, kOwl),
    Calls(eCHARA::FROG, {YELLOW, BLUE, WHITE}, StampID::N34, Sprite::spr0101fedrcpicnfrog, Sprite::spr0101stpicnfrog,
          Template::prf0101homobjfrg, kFrog),
    Calls(eCHARA::ALIAN, {RED, BLUE, YELLOW, WHITE}, StampID::SR07, Sprite::spr0101fedrcpicnali,
          Sprite::spr0101stpicnali, Template::prf1010chrali, kAlian),
};

const ActionAnimData* DrawOne(const std::vector<const ActionAnimData*>& choice) {
    return choice.empty() ? nullptr : choice[engine::random::Range(0, static_cast<int>(choice.size()))];
}

// A level of another kind counts as the lowest one.
eANIM IdleLevel(eANIM level) {
    return level <= IDLE3 ? level : IDLE0;
}
eANIM ActLevel(eANIM level) {
    return level >= ACT0 ? level : ACT0;
}

}  // namespace

const ActionAnimData* RecipeData::GetIdleAnimData(eANIM eLevelAnim) const {
    std::vector<const ActionAnimData*> choice;
    for (const ActionAnimData& anim : m_AnimList) {
        if (anim.m_eLevelAnim <= IdleLevel(eLevelAnim)) {
            choice.push_back(&anim);
        }
    }
    return DrawOne(choice);
}

const ActionAnimData* RecipeData::GetCatActionAnimData(eANIM eLevelAnim, eAcpHomeCatBaseID baseCatIdleAnim) const {
    std::vector<const ActionAnimData*> choice;
    for (const auto& [base, anim] : m_CatActAnimPrm) {
        if (base == baseCatIdleAnim && anim.m_eLevelAnim <= ActLevel(eLevelAnim)) {
            choice.push_back(&anim);
        }
    }
    return DrawOne(choice);
}

const ActionAnimData* RecipeData::GetActionAnimData(eANIM eLevelAnim) const {
    std::vector<const ActionAnimData*> choice;
    for (const ActionAnimData& anim : m_AnimList) {
        if (anim.m_eLevelAnim >= ACT0 && anim.m_eLevelAnim <= ActLevel(eLevelAnim)) {
            choice.push_back(&anim);
        }
    }
    return DrawOne(choice);
}

namespace BaitBowlData {

std::span<const RecipeData> Recipes() {
    return kRecipes;
}

const RecipeData* GetRecipeData(eCHARA eChara) {
    return engine::FindIn(kRecipes, eChara, &RecipeData::m_eChara);
}

const RecipeData* FindRecipe(std::vector<eFISH> fish) {
    std::ranges::sort(fish);
    const auto* recipe = std::ranges::find_if(kRecipes, [&](const RecipeData& each) {
        std::vector<eFISH> wanted = each.m_FishList;
        std::ranges::sort(wanted);
        return wanted == fish;
    });
    return recipe != std::end(kRecipes) ? recipe : nullptr;
}

}  // namespace BaitBowlData

}  // namespace Popup
