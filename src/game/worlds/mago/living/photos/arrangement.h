#pragma once

#include <array>

#include "game/save/stages/mago_stage_data.h"

// Which photo hangs in which of the wall's five frames. It is kept twice: in the progress as it is now, for the wall in
// the room, and in the living room's section as it was last saved.

namespace FldStg::Mago::Living {

enum Frame { TopLeft, TopCentre, TopRight, BottomLeft, BottomRight };
inline constexpr Frame kFrames[] = {TopLeft, TopCentre, TopRight, BottomLeft, BottomRight};
inline constexpr PanelPhoto kPhotos[] = {PanelPhoto::A, PanelPhoto::B, PanelPhoto::C, PanelPhoto::D, PanelPhoto::G};

using Arrangement = std::array<PanelPhoto, std::size(kFrames)>;

// Over a wall with G in the middle. A photo that is named twice hangs in the later frame.
Arrangement SavedArrangement(const SaveData::FldStgMgoGimickLiving& section);
void Save(const Arrangement& wall, SaveData::FldStgMgoGimickLiving& section);

Arrangement LiveArrangement(const FldStgProgressCtrl_Living& living);
void Note(const Arrangement& wall, FldStgProgressCtrl_Living& living);

}  // namespace FldStg::Mago::Living
