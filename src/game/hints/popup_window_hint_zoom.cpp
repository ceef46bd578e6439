#include "game/hints/popup_window_hint_zoom.h"

#include "engine/ui/layout_rect.h"
#include "game/system/input/game_input_manager.h"

namespace Popup {

namespace GameInputManager = Game::Common::GameInputManager;
using HintPictures::kLeftArrow;
using HintPictures::kRightArrow;

PopupWindowHintZoom::PopupWindowHintZoom(const SetupDataPtr& setupData)
    : PopupWindow(std::make_shared<HintZoomResultData>()) {
    if (const auto* setup = dynamic_cast<const SetupData*>(setupData.get())) {
        pictures_ = setup->m_eSpriteIDList;
        m_NowIndex = pictures_.empty() ? 0 : setup->m_ThumbIndex;
        m_CloseEvent = setup->m_CloseEvent;
    }
}

void PopupWindowHintZoom::Initialize(engine::SceneObject* object, eKIND kind, Templates addTemplates) {
    PopupWindow::Initialize(object, kind, addTemplates);
    for (const std::string_view arrow : {kLeftArrow, kRightArrow}) {
        object->FindBelow(arrow)->SetActive(pictures_.size() > 1);
    }
    HintPictures::Show(*object, pictures_, m_NowIndex);
}

void PopupWindowHintZoom::Update() {
    if (Step() == eSTEP::START && pictures_.size() > 1) {
        m_InputCheckL = WatchArrow(kLeftArrow);
        m_InputCheckR = WatchArrow(kRightArrow);
    } else if (Step() == eSTEP::MAIN) {
        TakeTouch();
    }
    PopupWindow::Update();
}

Game::Common::InputCheckData* PopupWindowHintZoom::WatchArrow(std::string_view name) const {
    return GameInputManager::RegistInputDataUI(GameInputManager::ePRIORITY::POPUP,
                                               *FindPart<engine::ui::LayoutRect>(name), false);
}

void PopupWindowHintZoom::TakeTouch() {
    if (GameInputManager::IsRelease(m_InputCheckL.get())) {
        ChangeSprite(-1);
    } else if (GameInputManager::IsRelease(m_InputCheckR.get())) {
        ChangeSprite(+1);
    } else if (GameInputManager::IsRelease()) {
        static_cast<HintZoomResultData&>(*GetResultData()).m_ThumbIndex = m_NowIndex;
        GameInputManager::RemoveInputData(m_InputCheckL.get());
        GameInputManager::RemoveInputData(m_InputCheckR.get());
        Answer(eRESULT::OK);
    }
}

void PopupWindowHintZoom::ChangeSprite(int step) {
    m_NowIndex = HintPictures::TurnPage(pictures_, m_NowIndex, step);
    HintPictures::Show(*Object(), pictures_, m_NowIndex);
}

}  // namespace Popup
