#pragma once

namespace Home::VisitChara {

// The visitors' spots in the home room. VisitCharaController calls it its own.
enum class ePOS { NONE = -1, LEFT, CENTER, RIGHT, MAX };

}  // namespace Home::VisitChara
