#include "game/works/requests/big_speech_bubble.h"

#include <algorithm>

#include "catalogue/rsrc_template.h"
#include "catalogue/rsrc_wav.h"
#include "engine/physics3d/collider.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/characters/bubbles/scr_speech_bubble_manager.h"
#include "game/field/fld_stg_map_control.h"
#include "game/items/item_inventory_manager.h"
#include "game/system/input/game_input_manager.h"
#include "game/system/sound/sound_manager.h"
#include "middle/resource/resource_manager.h"

namespace FldStg::Common::GimickBigSpeechBubble {

namespace {

using engine::SceneObject;
using Sound = kvatRsrc::RsrcWav::eID;
namespace Input = Game::Common::GameInputManager;
namespace Inventory = Item::ItemInventoryManager;

// Each item that is given sounds a little higher.
constexpr Sound kGiveSounds[] = {Sound::snd1000secomgive1, Sound::snd1000secomgive2, Sound::snd1000secomgive3,
                                 Sound::snd1000secomgive4};

// A bubble that is asked for again is the same object, and gets ticks of its own.
SceneObject* MakeTick(SceneObject& picture) {
    engine::DestroyNow(picture.FindChild("Check"));
    SceneObject* tick = engine::Instantiate(
        kvatMiddle::ResourceManager::GetLoadedResource(kvatRsrc::RsrcTemplate::eID::prf1000reqcheck), &picture);
    tick->SetName("Check");
    tick->transform().SetLocalScale({1.2f, 1.2f, 1.2f});
    tick->SetActive(false);
    return tick;
}

}  // namespace

GimickBigSpeechBubbleCtrl::GimickBigSpeechBubbleCtrl(FldStgMapControl& map, SceneObject& owner,
                                                     const SpeechBubble::SpeechBubbleClass& layout,
                                                     std::span<const eItemID> items)
    : m_fldStgMapControl(&map),
      m_owner(&owner),
      m_targetSpeechBubble(map.m_SpeechBubbleManager->CreateSpeechBubble(&owner, layout, {.isActive = false})) {
    // Only to be touched: nobody bumps into it.
    m_targetSpeechBubble->GetOrAdd<engine::BoxCollider>()->SetTrigger(true);
    if (items.empty()) {
        return;
    }
    const std::vector<SceneObject*> pictures =
        scr_SpeechBubbleManager::GetSpeechBubbleContent(m_targetSpeechBubble.get());
    if (pictures.size() > std::min(items.size(), std::size(kGiveSounds))) {
        throw std::logic_error("The bubble of " + owner.name() + " shows more than is wanted.");
    }
    for (std::size_t index = 0; index < pictures.size(); ++index) {
        m_items.push_back({items[index], pictures[index], MakeTick(*pictures[index])});
    }
}

GimickBigSpeechBubbleCtrl::~GimickBigSpeechBubbleCtrl() {
    EndTouches();
}

void GimickBigSpeechBubbleCtrl::SetVisible(bool shown) {
    EndTouches();
    if (shown) {
        auto* box = m_targetSpeechBubble->Get<engine::BoxCollider>();
        _inputCheckWndIn = Input::RegistInputData3D(Input::ePRIORITY::BIG_SPEECH_BUBBLE_IN, box, false);
        _inputCheckWndOut = Input::RegistInputData3D(Input::ePRIORITY::BIG_SPEECH_BUBBLE_OUT, box, true);
    }
    m_fldStgMapControl->m_SpeechBubbleManager->DisPlaySpeechBubble(m_owner.get(), shown, true);
    // That switches all that the owner has ever said, also the wishes that are fulfilled.
    for (SceneObject* frame : m_targetSpeechBubble->Parent()->Children()) {
        frame->SetActive(shown && frame == m_targetSpeechBubble.get());
    }
}

void GimickBigSpeechBubbleCtrl::EndTouches() {
    if (_inputCheckWndIn) {
        Input::RemoveInputData(_inputCheckWndIn.get());
        Input::RemoveInputData(_inputCheckWndOut.get());
    }
}

bool GimickBigSpeechBubbleCtrl::IsTouchedOutside() const {
    return Input::IsTrigger(_inputCheckWndOut.get());
}

bool GimickBigSpeechBubbleCtrl::IsTouchedInside() const {
    return !IsTouchedOutside() && Input::IsTrigger(_inputCheckWndIn.get());
}

GimickBigSpeechBubbleCtrl::eItemID GimickBigSpeechBubbleCtrl::OfferedItem() const {
    if (!IsTouchedInside()) {
        return eItemID::NONE;
    }
    const eItemID chosen = m_fldStgMapControl->RequestItemSelector_GetCurItemID();
    return Find(chosen) != nullptr ? chosen : eItemID::NONE;
}

void GimickBigSpeechBubbleCtrl::Take(eItemID item) {
    if (Inventory::RequestItemUse(item, false) == Inventory::eItemUseVerify::OK) {
        Tick(item);
        SoundManager::PlayListedSE(kGiveSounds[TickCount() - 1]);
    }
}

void GimickBigSpeechBubbleCtrl::Tick(eItemID item) {
    if (const BigSpeechBubbleItem* wanted = Find(item)) {
        wanted->checkObject->SetActive(true);
    }
}

bool GimickBigSpeechBubbleCtrl::IsTicked(eItemID item) const {
    const BigSpeechBubbleItem* wanted = Find(item);
    return wanted != nullptr && wanted->checkObject->IsActiveSelf();
}

const GimickBigSpeechBubbleCtrl::BigSpeechBubbleItem* GimickBigSpeechBubbleCtrl::Find(eItemID item) const {
    return engine::FindIn(m_items, item, &BigSpeechBubbleItem::id);
}

std::size_t GimickBigSpeechBubbleCtrl::TickCount() const {
    return static_cast<std::size_t>(
        std::ranges::count_if(m_items, [](const auto& item) { return item.checkObject->IsActiveSelf(); }));
}

}  // namespace FldStg::Common::GimickBigSpeechBubble
