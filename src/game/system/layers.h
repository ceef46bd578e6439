#pragma once

// The layers that objects lie on, for drawing and collision alike.
namespace Layer {

inline constexpr int kDefault = 0;
inline constexpr int kUI = 5;
inline constexpr int kStencil = 10;  // the girl inside the picture through which she leaves
inline constexpr int kFieldFloor = 16;
inline constexpr int kNotHitChara = 19;  // a figure that characters walk through
inline constexpr int kControlChara = 20;
inline constexpr int kPartner = 21;        // and the baby
inline constexpr int kTimelineChara = 22;  // stands on the floor, but bumps into nobody
inline constexpr int kFlatBackdrop = 29;   // behind flat screens, and not behind the field
inline constexpr int k2D = 30;             // drawn over the field

}  // namespace Layer
