#pragma once

#include <vector>

#include "engine/picture/texture.h"
#include "game/system/fades/fade_timer.h"
#include "game/system/input/input_check_data.h"

namespace engine {
class SceneObject;
}

namespace Game::Common::BlackPanel {

namespace BlackPanelManager {

enum class FadeType {
    Imm,  // at once
    Fade,
};

}  // namespace BlackPanelManager

// One of the panels that can be asked for: what it darkens, its fade and the touches that it keeps. The manager draws
// the topmost.
class BlackPanelControl final : public engine::Tracked {
public:
    enum class Type {
        None,  // free
        Def,   // a sprite in the scene
        Canvas,
    };
    // A panel that is shown at once is NotWork until it fades out.
    enum class FadeStatus { NotWork, FadeIn, FadeInHold, FadeOut };

    using ePRIORITY = InputCheckData::ePRIORITY;
    using FadeType = BlackPanelManager::FadeType;

    static constexpr float FadeSec = 0.2f;

    // What the dark layer leaves out. Touches pass where the collider is; with a shape and no collider they pass
    // everywhere.
    struct Hollow {
        engine::SpritePtr sprite;
        engine::Ref<engine::Collider2D> collider;
    };

    void ReqShow(float z, ePRIORITY enableInputPriority, int layer, FadeType fadeType);
    void ReqShow(int order, ePRIORITY enableInputPriority, FadeType fadeType);
    void ReqHide(FadeType fadeType);
    void GameUpdate();

    void SetHollowOutSprite(engine::SpritePtr spr) { hollow_.sprite = std::move(spr); }
    void SetHollowOutInputCheck(engine::Collider2D* col);

    void AddChildObj(engine::SceneObject* obj) { children_.emplace_back(obj); }

    Type PanelType() const { return type_; }
    FadeStatus Status() const { return status_; }
    float Alpha() const { return fade_.Alpha(); }
    const engine::Vector3& Position() const { return position_; }
    int Layer() const { return layer_; }
    int SortOrder() const { return sort_order_; }
    const Hollow& HollowOut() const { return hollow_; }

private:
    void ReqShowCommon(FadeType fadeType);
    void RegistInputCheck();
    void RemoveInputCheck();
    void DeleteChildObjs();

    Type type_ = Type::None;
    engine::Vector3 position_;  // of a panel in the scene
    int layer_ = 0;
    int sort_order_ = 0;  // of one on a canvas
    ePRIORITY input_priority_ = ePRIORITY::TOP;
    engine::Ref<InputCheckData> input_check_;
    FadeStatus status_ = FadeStatus::NotWork;
    SystemFade::FadeTimer fade_{FadeSec, true};
    std::vector<engine::Ref<engine::SceneObject>> children_;
    Hollow hollow_;
};

}  // namespace Game::Common::BlackPanel
