#pragma once

#include "catalogue/rsrc_anim.h"
#include "catalogue/rsrc_wav.h"
#include "game/zoom/kit/close_up.h"

// What the close-ups on both ends of a connect have in common.

namespace FldStg::Mago {

// For a close-up's resources.
inline constexpr auto kFlashClip = Zoom::AnimID::ani0306quecomDC;
inline constexpr auto kFlashSound = Zoom::SoundID::snd0306sestereoDCfla2;

engine::Task<> Flash(Zoom::Prop* mirror);

// Its work goes on in the field, and closes the window when it likes.
void HandOverToField(Zoom::ZoomContentBase& close_up);

}  // namespace FldStg::Mago
