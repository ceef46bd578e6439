#pragma once

#include <string>
#include <vector>

#include "engine/base/maths.h"
#include "engine/base/tracked.h"

namespace engine {
class SceneObject;
}

namespace Debug {

// Texts over everything else, for a driver that says in every frame anew what is to be seen. Places are pixels from the
// upper left corner; what a pass doesn't name again is gone.
class GuiWindow {
public:
    void BeginPass();
    void Box(engine::Vector2 corner, const std::string& text);  // a label on a dark box of its size
    void ScrollView(const engine::Rect& area, float content_width, const std::vector<std::string>& lines);

private:
    engine::SceneObject* NextElement();  // the one that had this turn in the last pass; none the first time

    engine::Ref<engine::SceneObject> canvas_;
    std::vector<engine::Ref<engine::SceneObject>> elements_;
    std::size_t used_ = 0;
};

}  // namespace Debug
