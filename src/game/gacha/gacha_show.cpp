#include "game/gacha/gacha_show.h"

#include "catalogue/rsrc_png.h"
#include "catalogue/rsrc_sprite.h"
#include "catalogue/rsrc_template.h"
#include "catalogue/rsrc_wav.h"
#include "engine/picture/sprite_renderer.h"
#include "engine/ui/text_mesh.h"
#include "game/home/gallery/doll.h"
#include "game/home/stamp_album/stamp_table.h"
#include "game/system/input/game_input_manager.h"
#include "game/system/sound/sound_manager.h"
#include "game/system/texts/localization_manager.h"
#include "game/system/timeline/playable_director.h"
#include "game/unlocks/costume_catalog.h"
#include "middle/resource/resource_manager.h"

namespace Gacha {

using engine::SceneObject;
using Localization::LocalizationDefine::StringCode;
using Png = kvatRsrc::RsrcPng::eID;
using Sprite = kvatRsrc::RsrcSprite::eID;
using Template = kvatRsrc::RsrcTemplate::eID;
using Wav = kvatRsrc::RsrcWav::eID;
namespace GameInputManager = Game::Common::GameInputManager;
namespace ResourceManager = kvatMiddle::ResourceManager;

namespace {

struct Act {
    std::string_view timeline;
    Wav sound;
};
constexpr Act kActs[] = {
    {"tl_10_02_gcy_ply_in", Wav::snd1002sestereoin},
    {"tl_10_02_gcy_ply_out_com", Wav::snd1002sestereooutred},
    {"tl_10_02_gcy_ply_end_com", Wav::snd1002sestereoenddefred},
};

// By eFISH.
constexpr Sprite kFishSprites[] = {Sprite::spr1000objfedred, Sprite::spr1000objfedblu, Sprite::spr1000objfedyel,
                                   Sprite::spr1000objfedwhi};
constexpr engine::Vector2 kFishSpacing{1.45f, 0.82f};

// Lays a prize out below `place`, and answers what is said about it.
struct PrizeLayer {
    StringCode operator()(GiftDefine::eCostumeID costume) const {
        Lay(Template::prf1002gcyplyenditmclo, Costume::CostumeCatalog::GetCostumeIconData(costume).sprIconID);
        return StringCode::GachaResultCostume;
    }
    StringCode operator()(GiftDefine::StampID stamp) const {
        Lay(Template::prf1002gcyplyenditmpst, Home::StampAlbum::Stamps()[static_cast<std::size_t>(stamp)].m_eSpriteID);
        return StringCode::GachaResultStamp;
    }
    StringCode operator()(GiftDefine::DollID doll) const {
        Lay(Template::prf1002gcyplyenditmdol, Home::Gallery::Doll::GetDollRsrc(doll)._IconSprID);
        return StringCode::GachaResultDoll;
    }
    // A row for each colour.
    StringCode operator()(const GiftDefine::Fish& fish) const {
        const auto from_middle = [](int index, int count) { return static_cast<float>(2 * index + 1 - count) / 2.0f; };
        const int rows = static_cast<int>(fish.colors.size());
        for (int row = 0; row < rows; ++row) {
            for (int column = 0; column < fish.count; ++column) {
                Lay(Template::prf1002gcyplyenditmfed3, kFishSprites[static_cast<std::size_t>(fish.colors[row])])
                    .SetLocalPosition(
                        {kFishSpacing.x * from_middle(column, fish.count), -kFishSpacing.y * from_middle(row, rows)});
            }
        }
        return StringCode::GachaResultEsa;
    }

    engine::Transform& Lay(Template holder, Sprite picture) const {
        SceneObject* object = group.CreateSceneObject(holder, place);
        object->Get<engine::SpriteRenderer>()->sprite = ResourceManager::GetLoadedResource(picture);
        return object->transform();
    }

    HierarchyObject::HierarchyObjectGroup& group;
    SceneObject* place;
};

}  // namespace

void GachaShow::RegistLoadResources(engine::EnumKey tag) {
    // clang-format off
    const engine::EnumKey resources[] = {
        Template::prf1002gcyply,
        Template::prf1002gcyplyenditmclo,  Png::spr1000shp00, Png::spr1000shp200,
        Template::prf1002gcyplyenditmpst,  Png::spr1000imgpstA00, Png::spr1000imgpstB00, Png::spr1000imgpstC00,
                                           Png::spr1000imgpstD00,
        Template::prf1002gcyplyenditmdol,  Png::spr1000icndol00, Png::spr1000icndol200,
        Template::prf1002gcyplyenditmfed3, Png::spr1000obj00,
    };
    // clang-format on
    ResourceManager::RegistCollectResource(resources, tag);
    for (const Act& act : kActs) {
        ResourceManager::RegistCollectResource(act.sound, tag);
    }
}

GachaShow::GachaShow(HierarchyObject::HierarchyObjectGroup& group, const GiftDefine::Prize& prize)
    : group_(&group),
      root_(group.CreateSceneObject(Template::prf1002gcyply)),
      screen_(GameInputManager::RegistInputData(GameInputManager::ePRIORITY::GACHA_SCRN)) {
    const StringCode words = std::visit(PrizeLayer{group, root_->FindBelow("prize")}, prize);
    Localization::LocalizationManager::SetLocalizeText(root_->GetInTree<engine::ui::TextMesh>(), words);
}

bool GachaShow::GameUpdate() {
    if (is_acting_) {
        return false;
    }
    if (next_act_ < std::size(kActs)) {
        PlayNextAct();
        return false;
    }
    if (!GameInputManager::IsRelease(screen_.get())) {
        return false;
    }
    GameInputManager::RemoveInputData(screen_.get());
    group_->DestroySceneObject(root_.get());
    return true;
}

void GachaShow::PlayNextAct() {
    const Act& act = kActs[next_act_];
    auto* timeline = root_->GetBelow<engine::TimelinePlayer>(act.timeline);
    if (kvatPlayableDirector* director = kvatPlayableDirectorManager::Create(timeline, true, true, nullptr)) {
        director->m_PlayEndEventHandler = engine::Bind(this, &GachaShow::OnActEnd);
        SoundManager::PlaySE(act.sound);
        is_acting_ = true;
        ++next_act_;
    }
}

void GachaShow::OnActEnd(kvatPlayableDirector* /*director*/) {
    is_acting_ = false;
}

}  // namespace Gacha
