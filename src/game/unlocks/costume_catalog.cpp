/*
 * Turns a table with one row for each costume into the data that the getters hand out. Database
 * builds the list on its first call, deriving numbers, icon textures and notices from the rows,
 * and keeps it from then on. DataOf is the single way in: it answers the first costume for an id
 * without a row, and GetCostumeAchievementInfo turns that fallback into null.
 */
#include "game/unlocks/costume_catalog.h"

#include <vector>

#include "catalogue/rsrc_fbx.h"
#include "catalogue/rsrc_mat.h"
#include "catalogue/rsrc_png.h"
#include "catalogue/rsrc_sprite.h"
#include "catalogue/rsrc_template.h"
#include "enums/Popup.PopupWindowManager.eKIND.h"
#include "game/popups/windows/setup_data.h"

namespace Costume::CostumeCatalog {

namespace {

using Material = kvatRsrc::RsrcMat::eID;
using Model = kvatRsrc::RsrcFbx::eID;
using Sprite = kvatRsrc::RsrcSprite::eID;
using Template = kvatRsrc::RsrcTemplate::eID;
using enum Achievement::eUnlockCategory;

// Rows are filled by place, so one that gives a material has to write its category too. A row of
// three values is an Event costume with the material NONE.
struct Row {
    Template girl;
    Model model;
    Sprite icon;
    Achievement::eUnlockCategory category = Event;
    Material material = Material::NONE;
};

// By eCostumeID.
constexpr Row kCostumes[] = {
    {Template::prf1010chrbht, Model::mdl1010chrbht, Sprite::spr1000shpbagicnclo01def, Default, Material::mtl1010chrbht},
    {Template::prf1010chrbhtcosptp, Model::mdl1010chrbht, Sprite::spr1000shpbagicnclo02ptp, Default,
     Material::mtl1010chrbhtptp},
    {Template::prf1010chrbhtcoscal, Model::mdl1010chrbhtcal, Sprite::spr1000shpbagicnclo03cal},
    {Template::prf1010chrbhtcosgtc, Model::mdl1010chrbhtgtc, Sprite::spr1000shpbagicnclo04gtc},
    {Template::prf1010chrbhtcoskmn, Model::mdl1010chrbhtkmn, Sprite::spr1000shpbagicnclo05kmn},
    {Template::prf1010chrbhtcosshp, Model::mdl1010chrbhtshp, Sprite::spr1000shpbagicnclo06shp},
    {Template::prf1010chrbhtcosrkb, Model::mdl1010chrbhtshp, Sprite::spr1000shpbagicnclo07rkb},
    {Template::prf1010chrbhtcoscfo, Model::mdl1010chrbhtshp, Sprite::spr1000shpbagicnclo08cfo},
    {Template::prf1010chrbhtcositg, Model::mdl1010chrbhtshp, Sprite::spr1000shpbagicnclo09itg},
    {Template::prf1010chrbhtcosbst, Model::mdl1010chrbhtshp, Sprite::spr1000shpbagicnclo10bst},
    {Template::prf1010chrbhtcosskm, Model::mdl1010chrbhtshp, Sprite::spr1000shpbagicnclo11skm},
    {Template::prf1010chrbhtcoshng, Model::mdl1010chrbhtshp, Sprite::spr1000shpbagicnclo12hng},
    {Template::prf1010chrbhtcoskbr, Model::mdl1010chrbhtshp, Sprite::spr1000shpbagicnclo13kbr},
    {Template::prf1010chrbhtcosmnt, Model::mdl1010chrbhtshp, Sprite::spr1000shpbagicnclo14mnt},
    {Template::prf1010chrbhtcosaoz, Model::mdl1010chrbhtshp, Sprite::spr1000shpbagicnclo15aoz},
    {Template::prf1010chrbhtcosmkn, Model::mdl1010chrbhtshp, Sprite::spr1000shpbagicnclo16mkn},
    {Template::prf1010chrbhtcoswtr, Model::mdl1010chrbhtshp, Sprite::spr1000shpbagicnclo17wtr},
    {Template::prf1010chrbhtcosspk, Model::mdl1010chrbhtshp, Sprite::spr1000shpbagicnclo18spk},
    {Template::prf1010chrbhtcosred, Model::mdl1010chrbhtshp, Sprite::spr1000shpbagicnclo19red},
    {Template::prf1010chrbhtcosswe, Model::mdl1010chrbhtshp, Sprite::spr1000shpbagicnclo20swe},
    {Template::prf1010chrbhtcosgar, Model::mdl1010chrbhtshp, Sprite::spr1000shpbagicnclo21gar},
    {Template::prf1010chrbhtcoszri, Model::mdl1010chrbhtshp, Sprite::spr1000shpbagicnclo22zri},
    {Template::prf1010chrbhtcossai, Model::mdl1010chrbhtshp, Sprite::spr1000shpbagicnclo23sai, Default},
};
// Catches a missing or surplus row, but not two that are swapped: the place of a row is its id, so
// the order must follow eCostumeID.
static_assert(std::size(kCostumes) == Game::Common::GameDefine::CostumeMax);

struct CostumeData {
    CostumeInfo costumeInfo;
    CostumeModelData costumeModelData;
    CostumeIconData costumeIconData;
    AchievementInfo_Costume achievementInfo;
};

// A costume that comes with an event is announced on the page of the capsule toys.
AchievementInfo_Costume NoticeOf(eCostumeID id, Achievement::eUnlockCategory category) {
    // Only Default goes without a notice, and is therefore OPEN as soon as it is unlocked. Shop
    // and NotRelease would be announced just like Event.
    if (category == Default) {
        return {{}, category};
    }
    // Since a page is named, unlocking only makes the costume NEW; the popup is queued when the
    // notices for Gacha are requested. The named fields must keep the order in which
    // AchievementInfo declares them.
    return {{.useNotice = true,
             .noticeType = Achievement::AchievementCatalog::eNoticeType::Popup,
             .noticePage = Page::PageID::Gacha,
             .popupID = Popup::PopupWindowManager::eKIND::GET_CLOTH,
             .setupData = std::make_shared<Popup::GetClothSetupData>(id)},
            category};
}

const std::vector<CostumeData>& Database() {
    // Built once, even when several threads make the first call together. The list never changes
    // afterwards, so references and info pointers into it stay valid; the notice queue relies on
    // that, as it keeps such pointers over many frames.
    static const std::vector<CostumeData> database = [] {
        std::vector<CostumeData> list;
        for (const Row& row : kCostumes) {
            // The size before the push is the index of the row: the first row gets id 0 and listNo
            // 1, the fifth id 4 and listNo 5. This needs an eCostumeID that counts from 0 without
            // gaps.
            const auto id = static_cast<eCostumeID>(list.size());
            // The texture is looked up through the sprite's GUID, so the table doesn't name it. If
            // the key that is found isn't a RsrcPng one, pngIconID becomes NONE and the costume
            // stays in the list.
            const engine::EnumKey texture = kvatRsrc::FindAsset(kvatRsrc::RsrcSprite::GetGuid(row.icon));
            list.push_back({{static_cast<int>(list.size()) + 1, id},
                            {row.girl, row.model, row.material},
                            {texture.As<kvatRsrc::RsrcPng::eID>().value_or(kvatRsrc::RsrcPng::eID::NONE), row.icon},
                            NoticeOf(id, row.category)});
        }
        return list;
    }();
    return database;
}

const CostumeData& DataOf(eCostumeID id) {
    // A negative id turns into a huge unsigned number, so one comparison covers both ends. With 23
    // rows, -1 and 23 both lead to row 0, while 22 is the last one with data of its own.
    const auto index = static_cast<std::size_t>(id);
    return Database()[index < Database().size() ? index : 0];
}

}  // namespace

const CostumeInfo& GetCostumeInfo(eCostumeID costume_id) {
    return DataOf(costume_id).costumeInfo;
}

const CostumeModelData& GetCostumeModelData(eCostumeID costume_id) {
    return DataOf(costume_id).costumeModelData;
}

const CostumeIconData& GetCostumeIconData(eCostumeID costume_id) {
    return DataOf(costume_id).costumeIconData;
}

const AchievementInfo_Costume* GetCostumeAchievementInfo(eCostumeID costume_id) {
    const CostumeData& data = DataOf(costume_id);
    // DataOf always finds something, so the stored id shows whether it was the fallback: asked for
    // 23 it answers costume 0, the ids differ and the result is null. Without this test an unknown
    // id would pass for the first costume.
    return data.costumeInfo.costumeID == costume_id ? &data.achievementInfo : nullptr;
}

}  // namespace Costume::CostumeCatalog
