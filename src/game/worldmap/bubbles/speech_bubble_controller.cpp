#include "game/worldmap/bubbles/speech_bubble_controller.h"

#include <array>
#include <string_view>

#include "catalogue/rsrc_template.h"
#include "engine/animation/animator.h"
#include "engine/physics2d/collider2d.h"
#include "game/system/input/game_input_manager.h"
#include "game/system/objects/hierarchy_object_group.h"
#include "middle/resource/resource_manager.h"

namespace WorldMap {

using Template = kvatRsrc::RsrcTemplate::eID;
namespace GameInputManager = Game::Common::GameInputManager;

namespace {

constexpr std::string_view kStandsStill = "ani_10_00_emo_blnT_lp";

// By SpeechBubbleDirType.
constexpr std::array kFrames = {Template::prf1000emoblnTL, Template::prf1000emoblnTC, Template::prf1000emoblnTR};

constexpr Template kExclamation = Template::prf1000emobikkuri;
constexpr Template kDots = Template::prf1000emosanten;
constexpr Template kFish = Template::prf1000emoniboshi;
constexpr Template kHouse = Template::prf1000emohom;

}  // namespace

void SpeechBubbleController::CreateFrame(Group& hierGrp, const IconController& icon, SpeechBubbleDirType shape) {
    _bblObj = hierGrp.CreateSceneObject(kFrames.at(static_cast<std::size_t>(shape)), icon.EmoObj());
    _animator = _bblObj->Get<engine::Animator>();
    _boxCol = _bblObj->Add<engine::BoxCollider2D>();
}

engine::SceneObject* SpeechBubbleController::CreatePicture(Group& hierGrp, Template picture) {
    engine::SceneObject* inside = _bblObj->FindBelow("in");
    engine::SceneObject* object = hierGrp.CreateSceneObject(picture, inside != nullptr ? inside : _bblObj.get());
    object->transform().SetLocalPosition({});
    return object;
}

void SpeechBubbleController::ReqShow() {
    if (!_isEnable) {
        return;
    }
    _bblObj->SetActive(true);
    if (!_inputCheck) {
        _inputCheck =
            GameInputManager::RegistInputData2D(GameInputManager::ePRIORITY::WORLDMAP_SPCHBBL, _boxCol.get(), false);
    }
}

void SpeechBubbleController::ReqHide() {
    _bblObj->SetActive(false);
    GameInputManager::RemoveInputData(_inputCheck.get());
    _inputCheck = nullptr;
}

void SpeechBubbleController::SetEnable(bool flag) {
    if (!flag) {
        ReqHide();
    }
    _isEnable = flag;
}

void SpeechBubbleController::GameUpdate() {
    _isTouch = _animator->StateName() == kStandsStill && GameInputManager::IsRelease(_inputCheck.get());
}

void ToHomeSpeechBubbleController::RegistLoadResources(engine::EnumKey tag) {
    kvatMiddle::ResourceManager::RegistCollectResource(kHouse, tag);
}

void ToHomeSpeechBubbleController::CreateObject(Group& hierGrp, const HomeIconController& parIconCtrl) {
    CreateFrame(hierGrp, parIconCtrl, SpeechBubbleDirType::R);
    CreatePicture(hierGrp, kHouse);
}

void EventSpeechBubbleController::RegistLoadResources(engine::EnumKey tag) {
    kvatMiddle::ResourceManager::RegistCollectResource(kFrames, tag);
    kvatMiddle::ResourceManager::RegistCollectResource(std::array{kExclamation, kDots, kFish}, tag);
}

EventSpeechBubbleController::EventSpeechBubbleController(Group& hierGrp, const EventIconController& icon,
                                                         const WorldMapSpeechBubblePrm& layout,
                                                         engine::EnumKey eventCode)
    : EventCode(eventCode), TargetIconCode(icon.IconCode) {
    CreateFrame(hierGrp, icon, layout.DirType);
    // An icon has one anchor: the last of its bubbles says where.
    icon.EmoObj()->transform().SetLocalPosition(layout.Offset + engine::Vector3{0.0f, 0.0f, -0.1f});
    if (eventCode.Is<NiboshiEventCode>()) {
        _beforeFish = CreatePicture(hierGrp, kDots);
        _fish = CreatePicture(hierGrp, kFish);
    } else {
        CreatePicture(hierGrp, eventCode.Is<RequireEventCode>() ? kExclamation : kDots);
    }
}

void EventSpeechBubbleController::ReqShow(bool isViewedNiboshiEntMov) {
    if (_fish) {
        _beforeFish->SetActive(!isViewedNiboshiEntMov);
        _fish->SetActive(isViewedNiboshiEntMov);
    }
    SpeechBubbleController::ReqShow();
}

}  // namespace WorldMap
