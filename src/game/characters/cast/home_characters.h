#pragma once

#include "game/characters/cast/home_clip_packs.h"
#include "game/characters/scr_chara_cat_base_control.h"
#include "game/characters/scr_chara_human_control.h"
#include "game/system/game_define.h"

// The characters of the home's screens. They never move by themselves: a screen makes the model, sets it up here,
// chooses its clip packs and steps its player.
//
//     auto* cat = HomeCatBaseControl::_TemplateInitSetting(model);
//     cat->_ReqChangeAnimClipPack(eAcpHomeCatBaseID::EGYPT_IDLE, 0.2f);
//     cat->m_MdlMtnCtrl->_MotionUpdate();   // once per frame

// The girl on her chair, and beside her travel bag.
class HomeCharaHmnBlackControl final : public scr_CharaHumanControl {
public:
    using eCostumeID = Game::Common::GameDefine::eCostumeID;

    enum class eAcpHomeHmnBlackID {
        Chair_Idle = 6,
        Chair_TurnPage,
        Chair_SleepA,
        Chair_SleepB,
        Chair_BatabataIN,
        Chair_BatabataLP,
        Chair_LookAlbum,
        Travel_Idle,
    };

    static HomeCharaHmnBlackControl* _TemplateInitSetting(SceneObject* model);

    void _ReqChangeCostume(eCostumeID _CostumeId) { m_NowCostume = _CostumeId; }  // a note only: the model is the look

    eCostumeID m_NowCostume = eCostumeID::_23_Sai;

protected:
    bool HasActionObject() const override { return false; }
};

// A visiting cat of any colour.
class HomeCatBaseControl final : public scr_CharaCatBaseControl {
public:
    using eAcpHomeCatBaseID = ::eAcpHomeCatBaseID;

    static HomeCatBaseControl* _TemplateInitSetting(SceneObject* model);
};

// The visiting alien.
class HomeCharaAlianControl final : public scr_CharaHumanControl {
public:
    using eAcpHomeAlianBaseID = ::eAcpHomeAlianBaseID;

    static HomeCharaAlianControl* _TemplateInitSetting(SceneObject* model);
};
