#pragma once

#include "game/worlds/fnl/fnl_progress.h"
#include "game/zoom/kit/close_up.h"

namespace FldStg::Fnl::Home {

// A look through the window: the grandfather rummages for his photos, until he has come out. Nothing is to be solved.
class ZoomGrandFathersHouse final : public Zoom::AreaCloseUp<&FldStgMapProgressControlFnl::_Home> {
public:
    ZoomGrandFathersHouse();

private:
    void ContentLocalStart() override;
    void ContentRunning() override;

    bool _isAboutToRummage = false;
};

}  // namespace FldStg::Fnl::Home
