/*
 * Shows an overlay whose texture depends on the current type, and swaps that texture when the type
 * changes. Initialize and ChangeType ask for a load, the load's callback sets a flag, and
 * GameUpdate acts on the flag according to the current step. After the first load it makes the
 * overlay and leaves it hidden; after a later one it puts in the new texture and shows it.
 * GameUpdate therefore has to keep running, or IsReadyEnd stays false.
 */
#include "game/system/effects/screen_effect_manager.h"

#include "catalogue/dev_template.h"
#include "catalogue/rsrc_png.h"
#include "catalogue/rsrc_sprite.h"
#include "engine/base/lists.h"
#include "engine/base/log.h"
#include "engine/base/run_static.h"
#include "engine/ui/graphic.h"
#include "game/system/objects/hierarchy_object_manager.h"
#include "middle/resource/resource_manager.h"

namespace Game::Common::ScreenEffectManager {

namespace ResourceManager = kvatMiddle::ResourceManager;
namespace Png = kvatRsrc::RsrcPng;
namespace Sprite = kvatRsrc::RsrcSprite;
using kvatMiddle::LoadResponses;
using kvatRsrc::DevTemplate::eID::prfZaraEffect;

namespace {

// The png is what gets requested and unloaded; the sprite is what is fetched once that load has
// ended.
struct EffectData {
    eTYPE type;
    Sprite::eID sprite;
    Png::eID png;
};

constexpr EffectData kEffects[] = {
    {eTYPE::COMMON, Sprite::eID::spr1000bgtexcom, Png::eID::spr1000bgtexcom},
    {eTYPE::STAGE1, Sprite::eID::spr1000bgtexred, Png::eID::spr1000bgtexred},
    {eTYPE::STAGE2, Sprite::eID::spr1000bgtexwbl, Png::eID::spr1000bgtexwbl},
    {eTYPE::STAGE2_WATER, Sprite::eID::spr1000bgtexwbludw, Png::eID::spr1000bgtexwbludw},
    {eTYPE::STAGE3, Sprite::eID::spr1000bgtexyel, Png::eID::spr1000bgtexyel},
    {eTYPE::STAGE4, Sprite::eID::spr1000bgtexgre, Png::eID::spr1000bgtexgre},
    {eTYPE::STAGE4_SHADOW, Sprite::eID::spr1000bgtexgresdo, Png::eID::spr1000bgtexgresdo},
    {eTYPE::STAGE5, Sprite::eID::spr1000bgtexmgo, Png::eID::spr1000bgtexmgo},
    {eTYPE::STAGE8, Sprite::eID::spr1000bgtexyng, Png::eID::spr1000bgtexyng},
    {eTYPE::ENTRANCE, Sprite::eID::spr1000bgtexent, Png::eID::spr1000bgtexent},
};

const EffectData* DataOf(eTYPE type) {
    return engine::FindIn(kEffects, type, &EffectData::type);
}

enum class eSTEP { NONE, LOAD_WAIT, UPDATE, LOADTEX_WAIT };

struct State {
    eSTEP step = eSTEP::NONE;
    // The callbacks do no more than set this, so the overlay and its material are touched from
    // GameUpdate and not in the middle of a load.
    bool is_load_end = false;
    eTYPE type = eTYPE::COMMON;
    engine::Ref<engine::SceneObject> overlay;
    engine::MaterialPtr material;
};

engine::RunStatic<State> s_state;

void InitLoadEndCallback(const LoadResponses&) {
    engine::log::Write("StageEffect Init Load End!!!!");
    s_state->is_load_end = true;
}

void LoadEndCallback(const LoadResponses&) {
    engine::log::Write("StageEffect Load End!!!!");
    s_state->is_load_end = true;
}

void SetTexture() {
    const EffectData* data = DataOf(s_state->type);
    const engine::SpritePtr sprite = data != nullptr ? ResourceManager::GetLoadedResource(data->sprite) : nullptr;
    // If the material or the sprite is missing, the texture that was there stays.
    if (s_state->material != nullptr && sprite != nullptr) {
        s_state->material->textures[engine::kSoftLightTexture] = sprite->texture();
    }
}

void CreateOverlay() {
    s_state->overlay = HierarchyObject::HierarchyObjectManager::CreateSceneObject(prfZaraEffect, Page::PageID::None);
    if (s_state->overlay) {
        if (const auto* image = s_state->overlay->GetInTree<engine::ui::Image>()) {
            // Kept so that later textures can be put in without searching the overlay again.
            // SetTexture below needs it, so it has to be found first.
            s_state->material = image->material;
        }
    }
    SetTexture();
    SetVisible(false);
}

}  // namespace

void Initialize() {
    s_state->step = eSTEP::LOAD_WAIT;
    // A run starts with COMMON, which has a row in the table, so the lookup gives a row here.
    const std::vector<engine::EnumKey> needed = {prfZaraEffect, DataOf(s_state->type)->png};
    ResourceManager::ReqLoadResource(needed, &InitLoadEndCallback);
}

void GameUpdate() {
    if (!s_state->is_load_end) {
        return;
    }
    // Once the step is UPDATE neither branch applies, although the flag is still set, so the work
    // after a load is done once.
    if (s_state->step == eSTEP::LOAD_WAIT) {
        CreateOverlay();
        s_state->step = eSTEP::UPDATE;
    } else if (s_state->step == eSTEP::LOADTEX_WAIT) {
        SetTexture();
        SetVisible(true);
        s_state->step = eSTEP::UPDATE;
    }
}

bool IsReadyEnd() {
    return s_state->step == eSTEP::UPDATE;
}

void ChangeType(eTYPE eType) {
    // A change that comes before the first load or during another one is dropped, not queued.
    // Callers that need it have to wait for IsReadyEnd.
    if (!IsReadyEnd()) {
        return;
    }
    if (const EffectData* data = DataOf(s_state->type)) {
        ResourceManager::UnloadResource(data->png);
    }
    // Hidden until GameUpdate has put the new texture in. A type without a row in the table loads
    // nothing: the overlay stays hidden, and the step stays UPDATE, so the next change is
    // accepted.
    SetVisible(false);
    s_state->type = eType;
    if (const EffectData* data = DataOf(eType)) {
        s_state->is_load_end = false;  // before the request, which may end at once
        s_state->step = eSTEP::LOADTEX_WAIT;
        ResourceManager::ReqLoadResource(std::vector<engine::EnumKey>{data->png}, &LoadEndCallback);
    }
}

void SetVisible(bool isVisible) {
    // Before the overlay is made, or if making it failed, the call does nothing and isn't
    // remembered.
    if (s_state->overlay) {
        s_state->overlay->SetActive(isVisible);
    }
}

}  // namespace Game::Common::ScreenEffectManager
