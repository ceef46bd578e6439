#pragma once

#include "catalogue/rsrc_hie_template.h"
#include "catalogue/rsrc_hie_timeline.h"
#include "enums/Zoom.ZoomContentCatalog.eZoomContentID.h"
#include "game/works/works.h"
#include "game/worlds/fnl/fnl_map_control.h"
#include "game/worlds/fnl/fnl_records.h"

// For the source file of an area or a work of this world: the short names, and what most of them are put together with.

namespace FldStg::Fnl {

using namespace kvatRsrc::Names;
using enum Zoom::eZoomContentID;
using engine::Task;
using Area = eFloatingID;
using Point = eAreaPointID;

// A work that also takes a barrier away, for good: AddWork<Opening<FSCW_CommonPlayTimeline, kWall>>({...}).
template <class Work, ObjectID kBarrier>
class Opening : public Work {
public:
    using Work::Work;

protected:
    void InitializeSetting() override {
        Work::InitializeSetting();
        if (this->CheckClear()) {
            Work::SetShown(kBarrier, false);
        }
    }
    void SetClear() override {
        Work::SetClear();
        Work::SetShown(kBarrier, false);
    }
};

}  // namespace FldStg::Fnl
