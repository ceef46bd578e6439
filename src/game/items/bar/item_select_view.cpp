#include "game/items/bar/item_select_view.h"

#include <algorithm>
#include <cmath>

#include "catalogue/rsrc_template.h"
#include "catalogue/rsrc_wav.h"
#include "engine/base/lists.h"
#include "engine/base/log.h"
#include "engine/scene/scene.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/items/item_catalog.h"
#include "game/system/cameras/fld_stg_camera_view_control.h"
#include "game/system/input/game_input_manager.h"
#include "game/system/layers.h"
#include "game/system/sound/sound_manager.h"
#include "middle/resource/resource_manager.h"

namespace Item {

namespace {

using namespace Game::Common;
using engine::SceneObject;
using engine::Vector3;
using ItemCatalog::eItemPlaySE;
using ItemInventoryManager::eControlViewStatus;
using kvatRsrc::RsrcWav::eID::snd1000segetitem;
using kvatRsrc::RsrcWav::eID::snd1000seselitem;
using enum kvatRsrc::RsrcTemplate::eID;

const engine::EnumKey kResources[] = {prf1001itmbase,   prf1001itmboxbase,    prf1001Icnboxsel,
                                      prf1001itmeffuse, prf1001itmboxitemget, snd1000segetitem};

constexpr float kLeastSwipe = 0.0235f;   // units; shorter ways may still become a tap
constexpr float kGetDisplayTime = 0.5f;  // seconds before a tap counts

struct Place {
    Vector3 position;
    float scale;
};

// Where a slot is on the plate, or, on its way, between its own place and its neighbour's. Beyond the ends items shrink
// away or grow in.
Place PlaceOf(int slot, int neighbour, float way) {
    static constexpr Place kPlaces[] = {
        {{-1.19f, -0.052f, -0.1f}, 0.0f},   // beyond the left end
        {{-1.19f, -0.052f, -0.1f}, 0.32f},  // the selected item
        {{-0.455f, -0.053f, -0.2f}, 0.2f},  //
        {{0.114f, -0.053f, -0.2f}, 0.2f},   //
        {{0.678f, -0.053f, -0.2f}, 0.2f},   //
        {{1.246f, -0.053f, -0.2f}, 0.2f},   //
        {{1.246f, -0.053f, -0.1f}, 0.0f},   // beyond the right end
    };
    const Place& from = kPlaces[slot + 1];
    const Place& to = kPlaces[neighbour + 1];
    return {from.position + (to.position - from.position) * way, from.scale + (to.scale - from.scale) * way};
}

void ReportUnseen(ItemCatalog::eItemID item) {
    const bool has_row = ItemCatalog::GetItemParams(item).item_id == item;
    engine::ReportError(engine::EnumKey(item).ToString() +
                        (has_row ? " can't be seen: its picture isn't loaded. A stage loads the items that its world's "
                                   "profile names, and others by ReqAddItemResources"
                                 : " can't be seen: it has no row in src/game/items/item_catalog.cpp"));
}

bool HasPlayed(const engine::Animator* animator) {
    return animator == nullptr || !animator->object().IsActiveInScene() || animator->NormalizedTime() >= 1.0f;
}

}  // namespace

engine::Task<> ItemSelectView::SetupAsync() {
    for (const engine::EnumKey resource : kResources) {
        co_await kvatMiddle::ResourceManager::ReqLoadResourceAsync(resource);
    }
}

void ItemSelectView::Create() {
    myObjManager = HierarchyObject::HierarchyObjectGroup::CreateInstance("Item.ItemSelectView");

    objSelectorBase = CreateObject(prf1001itmbase);
    objSelectorBase->SetActive(false);
    inputAreaCollider = objSelectorBase->Add<engine::BoxCollider2D>();
    objMoreItems = objSelectorBase->FindChild("more");

    for (int i = 0; i < IconPlaceMax; ++i) {
        inputSelectItemBox[i] = CreateSlot(i, std::to_string(i));
        if (i > 0) {  // what is selected can't be tapped
            inputSelectItemBox[i].colliderBox2D = inputSelectItemBox[i].objBox->Add<engine::BoxCollider2D>();
        }
    }
    dispAppendItemBox = CreateSlot(0, "Append");
    PlaceBoxes();

    objItemUseEff = CreateObject(prf1001itmeffuse, objSelectorBase.get());
    objItemUseEff->SetActive(false);
    objItemUseEffAnimator = objItemUseEff->Get<engine::Animator>();

    dispGetItem = CreateBox(prf1001itmboxitemget, nullptr, -0.1f);
    dispGetItem.objBox->SetActive(false);
    dispGetItemAnimator = dispGetItem.objBox->Get<engine::Animator>();

    objItemSelEff = CreateObject(prf1001Icnboxsel, inputSelectItemBox[0].objBox.get());
    objItemSelEff->transform().SetLocalPosition({0.0f, 0.0f, -0.2f});
}

SceneObject* ItemSelectView::CreateObject(kvatRsrc::RsrcTemplate::eID id, SceneObject* parent) {
    SceneObject* object = myObjManager->CreateSceneObject(id, parent);
    object->SetLayerInTree(myLayer);
    return object;
}

ItemObject ItemSelectView::CreateBox(kvatRsrc::RsrcTemplate::eID id, SceneObject* parent, float depth) {
    ItemObject box;
    box.objBox = CreateObject(id, parent);
    SceneObject* picture = myObjManager->CreateSceneObject("item_spr", box.objBox.get());
    picture->transform().SetLocalPosition({0.0f, 0.0f, depth});
    picture->transform().SetLocalScale({1.0f, 1.0f, 1.0f});
    picture->SetLayer(myLayer);
    box.rendererItem = picture->Add<engine::SpriteRenderer>();
    return box;
}

ItemObject ItemSelectView::CreateSlot(int index, const std::string& name) {
    ItemObject slot = CreateBox(prf1001itmboxbase, objSelectorBase.get(), -0.15f);
    slot.index = index;
    slot.objBox->SetName(slot.objBox->name() + "_" + name);
    return slot;
}

void ItemSelectView::SetCamera2D() {
    if (const auto* field = engine::world::FindFirst<FldStgCameraViewControl>()) {
        myCamera = field->cam2D;
        myLayer = field->layer2D;
    } else if (const engine::Camera* main = engine::Camera::Main(); main != nullptr && !main->overlays.empty()) {
        myCamera = main->overlays.front();  // a test scene
        myLayer = Layer::k2D;
    }
}

bool ItemSelectView::IsVisible() const {
    return objSelectorBase && objSelectorBase->IsActiveSelf();
}

void ItemSelectView::ViewOn() {
    objSelectorBase->SetActive(true);
    objItemSelEff->SetActive(false);
    if (status_ == eViewControlStatus::Ready) {
        status_ = eViewControlStatus::Input;
    }
    GameInputManager::RemoveInputData(_inputCheckSwipeArea.get());
    _inputCheckSwipeArea =
        GameInputManager::RegistInputData2D(GameInputManager::ePRIORITY::ITEM_LIST, inputAreaCollider.get(), false);
    std::ranges::for_each(inputSelectItemBox, &ItemObject::RegistInput);
}

void ItemSelectView::ViewOff() {
    EndSequence();
    objSelectorBase->SetActive(false);
    status_ = eViewControlStatus::Ready;
    GameInputManager::RemoveInputData(_inputCheckSwipeArea.get());
    std::ranges::for_each(inputSelectItemBox, &ItemObject::RemoveInput);
}

void ItemSelectView::ClearSpriteItemAll() {
    for (ItemObject& slot : inputSelectItemBox) {
        slot.Show(eItemID::NONE);
    }
    dispAppendItemBox.Show(eItemID::NONE);
}

void ItemSelectView::SetSpriteLR(eItemID item_id_l, eItemID item_id_r) {
    dispAppendItemL = item_id_l;
    dispAppendItemR = item_id_r;
    if (objMoreItems) {
        const auto is_hidden = [this](eItemID item) {  // in a short ring the neighbours have slots, too
            return item != eItemID::NONE && !engine::Contains(inputSelectItemBox, item, &ItemObject::itemID);
        };
        objMoreItems->SetActive(is_hidden(item_id_l) || is_hidden(item_id_r));
    }
}

// A touch on a slot reaches the strip as well: it becomes a tap unless it has moved the strip.
ItemSelectView::stInputData ItemSelectView::InputCheck() {
    inputData = {};
    if (status_ != eViewControlStatus::Input) {
        return inputData;
    }
    inputData.swipeMove = SwipeMove();
    if (inputData.swipeMove != 0.0f) {
        inputData.status = eInputStatus::SWIPE;
    } else if (strip_.IconMove() == ItemStrip::eIconMove::SWIPE) {
        inputData.status = inputMoveSwipeCheck ? eInputStatus::SWIPE : eInputStatus::NONE;
    } else {
        const auto tapped = std::ranges::find_if(inputSelectItemBox, [](const ItemObject& slot) {
            return slot.itemID != eItemID::NONE && slot.inputCheck();
        });
        if (tapped != inputSelectItemBox.end()) {
            inputData.status = eInputStatus::TAP;
            inputData.place = tapped->index;
        }
    }
    return inputData;
}

float ItemSelectView::SwipeMove() {
    const std::vector<engine::Vector2> pressed = GameInputManager::GetPressPosition();
    if (!inputMoveSwipeCheck) {
        if (GameInputManager::IsTrigger(_inputCheckSwipeArea.get()) && !pressed.empty()) {
            inputMoveSwipeCheck = true;
            inputMoveSwipeValueStart = pressed.front().x;
            inputMoveSwipeValuePre = 0.0f;
        }
        return 0.0f;
    }
    if (GameInputManager::IsRelease() || !GameInputManager::IsPress()) {
        inputMoveSwipeCheck = false;
        return 0.0f;
    }
    const float way = pressed.empty() ? 0.0f : 0.5f * WorldWay(inputMoveSwipeValueStart, pressed.front().x);
    const float move = inputMoveSwipeValuePre - way;
    if (std::abs(move) < kLeastSwipe) {
        return 0.0f;
    }
    inputMoveSwipeValuePre = way;
    return move;
}

float ItemSelectView::WorldWay(float from, float to) const {
    const auto is_on_screen = [](float x) { return x >= 0.0f && x < 1.0f; };
    if (!myCamera || !is_on_screen(from) || !is_on_screen(to)) {
        return 0.0f;
    }
    return myCamera->ViewportToWorld({to, 0.0f, 0.0f}).x - myCamera->ViewportToWorld({from, 0.0f, 0.0f}).x;
}

void ItemSelectView::ViewUpdate() {
    IconShift = ItemStrip::eIconShift::NONE;
    sequence_trigger_ = eSequenceTrigger::None;
    bool marks_selected = false;
    switch (status_) {
        case eViewControlStatus::Ready:
            break;
        case eViewControlStatus::Input:
            marks_selected =
                strip_.IconMove() == ItemStrip::eIconMove::NONE && inputSelectItemBox[0].itemID != eItemID::NONE;
            UpdateStrip();
            break;
        case eViewControlStatus::GetSequence:
            UpdateStrip();
            UpdateGetSequence();
            break;
        case eViewControlStatus::UseSequence:
            UpdateAppendItem();
            UpdateUseSequence();
            break;
        case eViewControlStatus::SelSequence:
            UpdateStrip();
            UpdateSelSequence();
            break;
    }
    if (objItemSelEff->IsActiveSelf() != marks_selected) {
        objItemSelEff->SetActive(marks_selected);
    }
}

void ItemSelectView::UpdateStrip() {
    const ItemStrip::Passed passed = strip_.Step();
    IconShift = passed.shift;
    if (passed.clicks) {
        SoundManager::PlaySE(snd1000seselitem, false);
    }
    UpdateAppendItem();
    PlaceBoxes();
}

void ItemSelectView::PlaceBoxes() {
    const float way = strip_.MovePos();
    const int side = way < 0.0f ? -1 : way > 0.0f ? 1 : 0;
    const auto put = [&](const ItemObject& box, int slot) {
        const Place place = PlaceOf(slot, slot + side, std::min(std::abs(way), 1.0f));
        box.objBox->transform().SetLocalPosition(place.position);
        box.objBox->transform().SetLocalScale({place.scale, place.scale, place.scale});
    };
    for (const ItemObject& slot : inputSelectItemBox) {
        put(slot, slot.index);
    }
    put(dispAppendItemBox, side < 0 ? IconPlaceMax : -1);
}

void ItemSelectView::UpdateAppendItem() {
    const float way = strip_.MovePos();
    dispAppendItemBox.Show(way < 0.0f ? dispAppendItemR : way > 0.0f ? dispAppendItemL : eItemID::NONE);
}

void ItemSelectView::Kick(eViewControlStatus sequence) {
    EndSequence();
    status_ = sequence;
    sequence_step_ = eSequenceStep::Start;
}

void ItemSelectView::KickGetSequence(eItemID item_id) {
    Kick(eViewControlStatus::GetSequence);
    dispGetItem.Show(item_id);
    if (dispGetItem.rendererItem->sprite == nullptr) {
        ReportUnseen(item_id);
    }
    strip_.Stop();
    inputMoveSwipeCheck = false;  // whoever taps the display away may have let go of the strip
}

void ItemSelectView::KickUseSequence(eItemID item_id) {
    Kick(eViewControlStatus::UseSequence);
    requestUseItemID = item_id;
}

void ItemSelectView::KickSelSequence(eItemID item_id) {
    Kick(eViewControlStatus::SelSequence);
    requestSelItemID = item_id;
}

// Nothing of a display is left, however far it was.
void ItemSelectView::EndSequence() {
    GameInputManager::RemoveInputData(_inputCheckFrontmost.get());
    dispGetItem.objBox->SetActive(false);
    objItemUseEff->SetActive(false);
    sequence_status_ = eControlViewStatus::NotWork;
    status_ = IsVisible() ? eViewControlStatus::Input : eViewControlStatus::Ready;
}

// The new item is shown until the player taps, then it goes into the bar.
void ItemSelectView::UpdateGetSequence() {
    switch (sequence_step_) {
        case eSequenceStep::Start: {
            const eItemPlaySE sounds = ItemCatalog::GetItemParams(dispGetItem.itemID).se_get.play_se;
            if (sounds != eItemPlaySE::SELF) {
                SoundManager::PlaySE(snd1000segetitem, false);
            }
            if (sounds != eItemPlaySE::NONE) {
                ItemCatalog::PlayGetSE(dispGetItem.itemID);
            }
            dispGetItem.objBox->SetActive(true);
            sequence_timer_ = kGetDisplayTime;
            sequence_status_ = eControlViewStatus::ItemGetDisp;
            sequence_trigger_ = eSequenceTrigger::GetStart;
            sequence_step_ = eSequenceStep::Shown;
            break;
        }
        case eSequenceStep::Shown:
            sequence_timer_ -= ItemStrip::kStepTime;
            if (sequence_timer_ < 0.0f) {
                _inputCheckFrontmost = GameInputManager::RegistInputData(GameInputManager::ePRIORITY::ITEM_GET);
                sequence_step_ = eSequenceStep::WaitForTap;
            }
            break;
        case eSequenceStep::WaitForTap:
            if (GameInputManager::IsRelease(_inputCheckFrontmost.get())) {
                GameInputManager::RemoveInputData(_inputCheckFrontmost.get());
                if (dispGetItemAnimator) {
                    dispGetItemAnimator->SetBool("end", true);
                }
                sequence_status_ = eControlViewStatus::ItemGetInSelector;
                sequence_trigger_ = eSequenceTrigger::GetInSelector;
                sequence_step_ = eSequenceStep::Playing;
            }
            break;
        case eSequenceStep::Playing:
            if (HasPlayed(dispGetItemAnimator.get())) {
                sequence_status_ = eControlViewStatus::NotWork;
                sequence_trigger_ = eSequenceTrigger::GetEnd;
                sequence_step_ = eSequenceStep::End;
            }
            break;
        case eSequenceStep::End:
            EndSequence();
            break;
    }
}

void ItemSelectView::UpdateUseSequence() {
    switch (sequence_step_) {
        case eSequenceStep::Start:
            if (ItemCatalog::GetItemParams(requestUseItemID).se_use.play_se == eItemPlaySE::AUTO) {
                ItemCatalog::PlayUseSE(requestUseItemID);
            }
            objItemUseEff->SetActive(true);
            sequence_trigger_ = eSequenceTrigger::UseStart;
            sequence_step_ = eSequenceStep::Playing;
            break;
        case eSequenceStep::End:
            sequence_trigger_ = eSequenceTrigger::UseEnd;
            EndSequence();
            break;
        default:
            if (HasPlayed(objItemUseEffAnimator.get())) {
                sequence_step_ = eSequenceStep::End;
            }
            break;
    }
}

// One slot after the other, until the item is there or turns out not to be in the bar.
void ItemSelectView::UpdateSelSequence() {
    switch (sequence_step_) {
        case eSequenceStep::Start:
            strip_.SetMove(1.0f, ItemStrip::eMoveDir::LEFT);
            sequence_step_ = eSequenceStep::Playing;
            break;
        case eSequenceStep::End:
            if (requestSelItemID != eItemID::NONE && inputSelectItemBox[0].itemID != requestSelItemID) {
                sequence_step_ = eSequenceStep::Start;
            } else {
                requestSelItemID = eItemID::NONE;
                EndSequence();
            }
            break;
        default:
            if (strip_.IsArrived()) {
                sequence_trigger_ = eSequenceTrigger::SelMovEnd;
                sequence_step_ = eSequenceStep::End;
            }
            break;
    }
}

}  // namespace Item
