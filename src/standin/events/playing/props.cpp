#include "standin/events/playing/props.h"

#include <algorithm>

#include "engine/picture/camera.h"
#include "engine/picture/sprite_renderer.h"
#include "engine/timeline/timeline_player.h"
#include "engine/ui/graphic.h"
#include "standin/art/pictures.h"
#include "standin/events/playing/choreography.h"
#include "standin/name_rules.h"

namespace standin {

using engine::Keep;
using engine::SceneObject;

namespace {

constexpr const char* kCurtain = "prf_10_00_com_pnl_fade";
constexpr const char* kCurtainRail = "prf_10_00_com_pnl_cvs";

// Code may stop a timeline in the middle of a word.
class GoesWithTimeline final : public engine::Component {
public:
    void OnLateFrame() override {
        if (object().GetInParents<engine::TimelinePlayer>()->IsStopped()) {
            object().SetActive(false);
        }
    }
};

void AddPicture(SceneObject& parent, const engine::Sprite& picture, float size, const engine::Vector3& middle) {
    SceneObject* object = SceneObject::Create("bubble picture", &parent, Keep::Local);
    const engine::SpritePtr fitted = FittedInto({size, size}, picture);
    object->Add<engine::SpriteRenderer>()->sprite = fitted;
    object->transform().SetLocalPosition(middle - fitted->bounds().centre);
}

SceneObject& Dressed(SceneObject& parent, const char* name) {
    SceneObject* object = SceneObject::Create(name, &parent, Keep::Local);
    DressObject(*object, name);
    return *object;
}

}  // namespace

SceneObject& AddBubble(SceneObject& timeline, const engine::Sprite& picture) {
    SceneObject* bubble = SceneObject::Create("bubble of a line", &timeline, Keep::Local);
    bubble->SetActive(false);
    bubble->Add<GoesWithTimeline>();
    AddPicture(*bubble, *SpriteNamed("spr_10_00_emo_base_C_0"), 0.85f, {0.0f, 0.45f, 0.0f});
    AddPicture(*bubble, picture, 0.46f, {0.0f, 0.52f, -0.05f});
    return *bubble;
}

engine::SpritePtr InPlaceOf(const engine::Sprite& other, const engine::Sprite& picture) {
    const engine::Bounds& room = other.bounds();
    const engine::Rect& area = picture.area();
    const float per_unit = std::max(area.width / room.Size().x, area.height / room.Size().y);
    const engine::Vector2 pivot = {0.5f - room.centre.x * per_unit / area.width,
                                   0.5f - room.centre.y * per_unit / area.height};
    return std::make_shared<engine::Sprite>(picture.name(), picture.texture(), area, pivot, per_unit);
}

SceneObject& CurtainOf(SceneObject& root) {
    SceneObject* curtain = root.FindBelow(kCurtain);
    if (curtain == nullptr || curtain->Get<engine::ui::Image>() == nullptr) {
        curtain = &Dressed(Dressed(root, kCurtainRail), kCurtain);
    }
    return *curtain;
}

SceneObject& AddCamera(SceneObject& timeline) {
    SceneObject* object = SceneObject::Create("dmy_cam", &timeline, Keep::Local);
    auto* camera = object->Add<engine::Camera>();
    camera->field_of_view = kFieldOfView;
    camera->SetEnabled(false);
    auto* player = timeline.Get<engine::TimelinePlayer>();
    player->Bind(*player->asset->AddTrack("dmy_cam", engine::TrackKind::Animation), object->Add<engine::Animator>());
    return *object;
}

}  // namespace standin
