#pragma once

namespace Home::VisitChara {

// The visitors' spots in the home room. VisitCharaController calls it its own.
enum class ePOS { NONE = -1, LEFT, CENTER, RIGHT, MAX };

// What a visitor does; the higher, the more often it has come.
enum class eANIM { IDLE0, IDLE1, IDLE2, IDLE3, ACT0, ACT1, ACT2, ACT3 };

}  // namespace Home::VisitChara
