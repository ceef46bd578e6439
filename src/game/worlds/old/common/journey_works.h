#pragma once

#include "game/works/works.h"
#include "game/worlds/old/old_map_control.h"

// The works that several stops of the journey have in common.

namespace FldStg::Old {

// How the story takes her to another area: its timeline has darkened the screen already.
constexpr Map::FloatingChange InTheDarkTo(eFloatingID area) {
    return {.area = area, .is_without_banner = true, .is_dark_already = true};
}

// A scene of the story that begins by itself. It may end in the dark, which is lifted again when she has left.
class StoryEvent : public Gimmick {
public:
    StoryEvent(FldStgFloatingControl* area, ObjectID curtain) : Gimmick(area), m_curtain(curtain) {}

protected:
    static TimelineSetup WhereSheStands(TimelineID timeline);
    // Begins behind the fade-in, before the field can be had; ends inside a field event.
    Task<> PlayOnArrival(TimelineSetup timeline);
    void TravelTo(eFloatingID area);  // and ends the field event

    void OnRestored() override { LiftCurtain(); }
    void _ReqActiveRelease() override { LiftCurtain(); }

private:
    void LiftCurtain() const;

    ObjectID m_curtain;
};

// A lid or a door with a puzzle on it. It springs open a moment after the close-up has gone.
class PuzzleDoor final : public GimickZoomCommonCtrl {
public:
    struct Setup {
        ObjectID object;
        Zoom::eZoomContentID closeUp;
        AnimID openClip;
        SoundID sound;
        bool isRePlay = false;  // there is more to see in the close-up
        Milestone done;
    };
    PuzzleDoor(FldStgFloatingControl* area, const Setup& setup);

private:
    Task<> LoadAsync() override;
    void Initialize() override { m_body.SetObject(ObjectOf(m_zoomClass.targetObjID)); }
    void SetClearObject() override { m_body.Loop(m_openClip); }
    void ClearZoomEvent() override;
    void FinishEvent() override;

    AnimID m_openClip;
    SoundID m_sound;
    AnimClass m_body;
};

// Something whose close-up looks different while the yellow cat sits on its panel.
class PoweredThing : public GimickZoomCommonCtrl {
public:
    PoweredThing(FldStgFloatingControl* area, const Setup& setup, engine::Callback<bool()> hasPower)
        : GimickZoomCommonCtrl(area, setup), m_hasPower(std::move(hasPower)) {}

private:
    void ActionTouchPoint() override;

    engine::Callback<bool()> m_hasPower;
};

// The grandfather answers every touch with the same bubble.
class FSCW_GimickGrandFatherCtrl final : public Gimmick {
public:
    struct Setup {
        const engine::Ref<scr_CharaHumanControl>* grandfather;  // the area's, which has him once it is loaded
        int bubble;
        Milestone when = {};
    };
    FSCW_GimickGrandFatherCtrl(FldStgFloatingControl* area, const Setup& setup) : Gimmick(area), m_setup(setup) {}

private:
    void ControlUpdate() override;
    Task<> Talk();
    FldStgActionObject& Target() const;

    Setup m_setup;
};

}  // namespace FldStg::Old
