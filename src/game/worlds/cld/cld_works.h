#pragma once

#include "catalogue/rsrc_hie_template.h"
#include "catalogue/rsrc_hie_timeline.h"
#include "enums/Zoom.ZoomContentCatalog.eZoomContentID.h"
#include "game/system/objects/show_part.h"
#include "game/works/works.h"
#include "game/worlds/cld/cld_map_control.h"

// For the source files of this world's areas: the short names, and the works that several of them have.

namespace FldStg::Cld {

using namespace kvatRsrc::Names;
using enum Zoom::eZoomContentID;

inline void ShowPart(ObjectID object, std::string_view part, bool is_shown) {
    HierarchyObject::ShowPart(FldStgCtrlWork::ObjectOf(object), part, is_shown);
}

// A close-up that is never over, and whose thing in the area shows what has been done in it.
class MirroredZoom : public GimickZoomCommonCtrl {
public:
    struct Setup {
        ObjectID targetObjID;
        Zoom::eZoomContentID zoomContentID;
        void (*mirror)();  // at set-up, and after each visit
    };
    MirroredZoom(FldStgFloatingControl* area, const Setup& setup)
        : GimickZoomCommonCtrl(area, {setup.targetObjID, setup.zoomContentID}), _mirror(setup.mirror) {}

protected:
    void Initialize() override { _mirror(); }
    void CloseZoomEvent() override { _mirror(); }

private:
    void (*_mirror)();
};

// Tells of the cat whose bell she has found in a close-up, as soon as that is closed.
class CatAnnouncement final : public Gimmick {
public:
    struct Setup {
        PopupKind popup;
        Milestone when;
    };
    CatAnnouncement(FldStgFloatingControl* area, const Setup& setup) : Gimmick(area), _setup(setup) {}

private:
    void InitializeSetting() override { _isTold = _setup.when.IsReached(); }
    void ControlUpdate() override;

    Task<> Announce();

    Setup _setup;
    bool _isTold = false;
};

// Turns one item into another, once: the tap fills the can, and the grill lights the candle.
class ItemChanger final : public TouchGimmick {
public:
    enum class Otherwise { ShakesHead, Peeks };
    struct Setup {
        ObjectID objId;
        eItemID takes;
        eItemID gives;
        SoundID sound;
        Otherwise otherwise;
        Milestone done;
    };
    ItemChanger(FldStgFloatingControl* area, const Setup& setup)
        : TouchGimmick(area, {.objId = setup.objId, .done = setup.done}), _setup(setup) {}

private:
    Task<> LoadAsync() override;
    eTriggerCheckResult TriggerCheck() override;
    Task<> Perform() override;

    Task<> PeekInVain() { return Act(eHumanActionID::PeekFail); }

    Setup _setup;
};

}  // namespace FldStg::Cld
