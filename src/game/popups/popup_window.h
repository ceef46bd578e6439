#pragma once

#include <optional>
#include <span>
#include <string>
#include <string_view>

#include "catalogue/ids.h"
#include "engine/base/callback.h"
#include "engine/base/maths.h"
#include "engine/scene/scene_object.h"
#include "enums/Localization.LocalizationDefine.StringCode.h"
#include "game/popups/popup_types.h"
#include "game/system/input/input_check_data.h"

// A window of the popup service. The base darkens what lies behind, keeps touches from it, lets the window slide or
// grow into place and ends it. A window of its own kind fills its texts and says what its buttons answer:
//
//     void PopupWindowGetMedal::Initialize(SceneObject* object, eKIND kind, Templates templates) {
//         PopupWindow::Initialize(object, kind, templates);
//         SetText("prf_10_00_pup_title", StringCode::HomeGalleryGet);
//         SetAnswer({"prf_10_00_pup_btn_ora", eRESULT::OK, &PlaySE_OK, StringCode::CommonOK});
//     }
//
// Whatever a template lacks is left out.

namespace engine::ui {
class Button;
class CanvasGroup;
}  // namespace engine::ui

namespace Popup {

class PopupWindow : public engine::Tracked {
public:
    using eKIND = PopupWindowManager::eKIND;
    using eRESULT = PopupWindowManager::eRESULT;
    using ResultData = PopupWindowManager::ResultData;
    using ISetupData = PopupWindowManager::ISetupData;
    using SetupDataPtr = PopupWindowManager::SetupDataPtr;
    using StringCode = Localization::LocalizationDefine::StringCode;
    using Templates = std::span<const kvatRsrc::RsrcTemplate::eID>;

    PopupWindow() : PopupWindow(std::make_shared<ResultData>()) {}

    // Called by the service: once the window's object is there, then every frame while the window is on top.
    virtual void Initialize(engine::SceneObject* object, eKIND kind, Templates addTemplates);
    void Show();
    virtual void Update();

    // Somebody else wants the window gone.
    virtual void Close() {}

    eRESULT GetResult() const;  // EXEC until the window has closed
    const std::shared_ptr<ResultData>& GetResultData();

    engine::SceneObject* Object() const { return m_SceneObject.get(); }
    int BlackPanelID() const { return m_BlackPanelID; }

    eKIND m_eKind{};
    bool m_IsReqClose = false;  // Close was asked for before the window was there

    // Ends the window with this answer once it stands in its place.
    void Answer(eRESULT result);

    // A button that answers, as tables write it down. Without a label it keeps the template's.
    using Sound = void (*)();
    struct AnswerButton {
        std::string_view part;
        eRESULT result;
        Sound sound;
        std::optional<StringCode> label;
    };
    static void PlaySE_OK();
    static void PlaySE_Cancel();
    static void PlaySE_Back();
    static void PlaySE_Owl();  // with the sound of an agreement

protected:
    enum class eSTEP { NONE, START, START_POS_WAIT, START_SCALE_WAIT, MAIN, END };
    enum class eFADEIN { NONE, POS, SCALE };

    explicit PopupWindow(std::shared_ptr<ResultData> result) : m_ResultData(std::move(result)) {}

    // The window's parts, by name.
    engine::SceneObject* FindPart(std::string_view name) const { return m_SceneObject->FindBelow(name); }
    template <class T>
    T* FindPart(std::string_view name) const {
        engine::SceneObject* part = FindPart(name);
        return part != nullptr ? part->GetInTree<T>() : nullptr;
    }
    // One more, from a template that came with the window; it goes with the window.
    static engine::SceneObject* AddPart(kvatRsrc::RsrcTemplate::eID id, engine::SceneObject* parent);
    engine::ui::Button* SetButton(std::string_view name, engine::Callback<void()> action,
                                  std::optional<StringCode> label = std::nullopt);
    // Where a name is there twice: the part below this object.
    static engine::ui::Button* SetButton(const engine::SceneObject* object, std::string_view name,
                                         engine::Callback<void()> action,
                                         std::optional<StringCode> label = std::nullopt);
    static void SetText(const engine::SceneObject* object, std::string_view name, std::optional<StringCode> code);
    static void SetText(const engine::SceneObject* object, std::string_view name, std::string text);
    void SetAnswer(const AnswerButton& button);
    void SetText(std::string_view name, std::optional<StringCode> code);  // none: stays as it is
    void SetText(std::string_view name, std::string text);
    void SetSprite(std::string_view name, kvatRsrc::RsrcSprite::eID sprite);
    void SetNumber(std::string_view name, int number);  // the part shows the ones, images below it the tens and on

    eSTEP Step() const { return m_eStep; }

    Templates m_AddTemplateList;
    engine::Callback<void()> m_CloseEvent;  // called once, when the window has closed

private:
    void OnAnswer(eRESULT result, Sound sound);
    void BeginFadeIn();
    void FadeIn(float duration);
    void End();

    const std::shared_ptr<ResultData> m_ResultData;
    eRESULT m_eResult = eRESULT::EXEC;
    std::optional<eRESULT> m_AnswerOfNobody;  // when the player has left: no, if it has a button for that
    bool m_IsClose = false;
    eSTEP m_eStep = eSTEP::NONE;

    engine::Ref<engine::SceneObject> m_SceneObject;
    engine::Ref<engine::SceneObject> m_BaseObj;  // what moves in
    engine::Ref<engine::ui::CanvasGroup> m_CanvasGroup;
    eFADEIN m_eFadeIn = eFADEIN::NONE;
    float m_StartTime = 0.0f;  // seconds that are left of the way in
    engine::Vector3 m_BasePos;

    int m_BlackPanelID = -1;
    engine::Ref<Game::Common::InputCheckData> _inputCheckWin;
};

}  // namespace Popup
