#pragma once

#include <optional>

#include "game/works/base/anim_class.h"
#include "game/works/base/gimmick.h"
#include "game/works/requests/big_speech_bubble.h"

namespace FldStg::Old::Maze {

// An owl offers in its bubble to fly the girl to the other one. A tap on the bubble asks whether she wants that.
class FSCW_GimickOwlCtrl final : public Common::Gimmick {
public:
    struct Setup {
        Common::ObjectID owl;
        Common::ObjectID body;
        Common::AnimID idleClip;
        Common::AnimID actClip;  // while its bubble is open
        Common::SoundID hoot;
        Common::PopupKind question;
        FloatingID area;
        eAreaPointID point;
        Common::Milestone when = {};
        Common::Milestone flown = {};
    };
    FSCW_GimickOwlCtrl(FldStgFloatingControl* area, const Setup& setup) : Gimmick(area), m_setup(setup) {}

private:
    Task<> LoadAsync() override;
    void InitializeSetting() override;
    void _LocalStartUpSetting() override { m_anim.Loop(m_setup.idleClip); }
    void ControlUpdate() override;
    void CleanUp() override;

    Task<> OfferAFlight();
    Task<bool> WaitForAnswer();
    Task<> Fly();
    void SetVisible(bool shown);

    Setup m_setup;
    engine::Ref<FldStgActionObject> m_targetObject;
    std::optional<Common::GimickBigSpeechBubble::GimickBigSpeechBubbleCtrl> m_bubble;
    Common::AnimClass m_anim;
};

}  // namespace FldStg::Old::Maze
