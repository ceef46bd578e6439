#pragma once

#include "game/worlds/old/old_progress.h"
#include "game/zoom/kit/close_up.h"

namespace FldStg::Old::Star {

// A street lamp, only to look at. With power it shows one of the bench's four squares: its stars and its lines.
class ZoomStreetLamp final : public Zoom::CloseUp {
public:
    using Type = FldStgProgressCtrl_Star::eKind;

    explicit ZoomStreetLamp(Type type);

private:
    void ContentLocalStart() override;

    Type _type;
};

}  // namespace FldStg::Old::Star
