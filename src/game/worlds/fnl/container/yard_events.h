#pragma once

#include "game/works/base/gimmick.h"
#include "game/works/everyday/events.h"
#include "game/works/requests/request.h"
#include "game/worlds/fnl/common/grandfather.h"
#include "game/worlds/fnl/common/rope.h"

// What else happens in the yard, beside the machine.

namespace FldStg::Fnl::Container {

class FSCW_GimickContainerCtrl;

// The yellow container before the lower power box. When she has tried it alone, the grandfather can be asked to help.
class FSCW_GimickMoveContainer final : public Common::Gimmick {
public:
    FSCW_GimickMoveContainer(FldStgFloatingControl* area, const Grandfather& grandfather,
                             FSCW_GimickContainerCtrl* machine);

private:
    void InitializeSetting() override;
    void ControlUpdate() override;

    Task<> PushAlone();
    Task<> PushTogether();
    void ShowIcons() const;

    const Grandfather& m_grandfather;
    engine::Ref<FSCW_GimickContainerCtrl> m_machine;
    engine::Ref<FldStgActionObject> m_containerObject;
};

// Pulls the rope down from container C.
class FSCW_GimickRopeOnCtrl final : public Common::Implement::FSCW_CommonPlayTimeline {
public:
    explicit FSCW_GimickRopeOnCtrl(FldStgFloatingControl* area);

private:
    void InitializeSetting() override;
};

// That rope moves with its container, so she climbs it in the dark.
class FSCW_GimickRopeCtrl final : public FSCW_GimickRopeCommonCtrl {
public:
    explicit FSCW_GimickRopeCtrl(FldStgFloatingControl* area);

private:
    Task<> LoadAsync() override;
    void InitializeSetting() override;
    void OnHung() override;
    Task<> RopeUp() override { return Climb(true); }
    Task<> RopeDown() override { return Climb(false); }

    Task<> Climb(bool up);
    void OfferWayDown(bool is_on_top) const;
};

// She digs up the blue doll with its bell.
class FSCW_GimickEvent20Ctrl final : public Common::Implement::FSCW_CommonPlayTimeline {
public:
    explicit FSCW_GimickEvent20Ctrl(FldStgFloatingControl* area);

private:
    Task<> Perform() override;
};

// The angler wants a lure, and pulls scissors out of the water with it.
class FSCW_GimickEvent23Ctrl final : public Common::GimickBigSpeechBubble::GimickRequest {
public:
    explicit FSCW_GimickEvent23Ctrl(FldStgFloatingControl* area);

private:
    Task<> LoadAsync() override;
    void InitializeSetting() override;
    void _LocalStartUpSetting() override { Idle(CheckClear()); }
    Task<> Thank() override;

    void Idle(bool is_fishing);

    Common::AnimClass m_angler;
};

}  // namespace FldStg::Fnl::Container
