#pragma once

#include "game/characters/cast/make_character.h"
#include "game/characters/scr_chara_cat_base_control.h"

// The cats: a partner for each world, made from its template, and the black cat, which sits in some scenes.

namespace Character::Cat {

inline constexpr float kCatHeight = 1.0f;
// Ways are made for this width: a stouter cat would stay behind between two things.
inline constexpr float kCatRadius = engine::navigation::kAgentRadius;

// What one partner cat has for itself.
struct PartnerCat {
    kvatRsrc::RsrcTemplate::eID model;
    kvatRsrc::RsrcWav::eID cry;
};

template <class T>
class PartnerCatControl : public scr_CharaCatBaseControl {
public:
    static void ReqAddResources(FldStgMapControl* mapCtrl) {
        const engine::EnumKey list[] = {T::Own().model, T::Own().cry};
        AddResources(mapCtrl, list);
        AddClipFiles(mapCtrl, T::Animations());
    }
    // None when its template isn't loaded.
    static T* _Instantiate() {
        T* cat = MakeCharacter<T>(T::Own().model, kCatHeight, kCatRadius, T::Animations());
        if (cat != nullptr) {
            cat->SetCrySE(T::Own().cry);
        }
        return cat;
    }
};

class scr_CharaCatBluControl final : public PartnerCatControl<scr_CharaCatBluControl> {
public:
    enum class eAcpCatBluID { FisrtEventIdle = 34, EgyIdle };
    static PartnerCat Own();
    static CastAnimations Animations();
};

class scr_CharaCatGreControl final : public PartnerCatControl<scr_CharaCatGreControl> {
public:
    enum class eAcpCatGreID { FisrtEventIdle = 34, EgyIdle };
    static PartnerCat Own();
    static CastAnimations Animations();
};

class scr_CharaCatRedControl final : public PartnerCatControl<scr_CharaCatRedControl> {
public:
    enum class eAcpCatRedID { FisrtEventIdle = 34 };
    static PartnerCat Own();
    static CastAnimations Animations();
};

class scr_CharaCatWblControl final : public PartnerCatControl<scr_CharaCatWblControl> {
public:
    enum class eAcpCatWblID { FisrtEventIdle = 34 };
    static PartnerCat Own();
    static CastAnimations Animations();
};

class scr_CharaCatYelControl final : public PartnerCatControl<scr_CharaCatYelControl> {
public:
    enum class eAcpCatYelID { FisrtEventIdle = 34, EgyIdle };
    static PartnerCat Own();
    static CastAnimations Animations();
};

// Never walks: whoever makes it orders its only idle at once.
class scr_CharaCatBlkControl final : public scr_CharaCatBaseControl {
public:
    enum class eAcpCatBlkID { EgyIdle = 34 };
    static void ReqAddResources(FldStgMapControl* mapCtrl);
    static scr_CharaCatBlkControl* HierTemplateInitSetting(kvatRsrc::RsrcHieTemplate::eID id);
};

}  // namespace Character::Cat
