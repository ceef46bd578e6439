#include "game/worlds/tutorial/lessons/curtain.h"

#include <algorithm>

#include "catalogue/rsrc_sprite.h"
#include "engine/physics2d/collider2d.h"
#include "engine/ui/canvas.h"
#include "game/system/animation/object_animation_controller.h"
#include "game/system/cameras/overlay_camera_builder.h"
#include "game/system/design_screen.h"
#include "game/system/input/game_input_manager.h"
#include "game/system/objects/hierarchy_object_manager.h"
#include "game/system/panels/black_panel_manager.h"
#include "middle/resource/resource_manager.h"

namespace FldStg::Tutrial {

namespace GameInputManager = Game::Common::GameInputManager;
namespace Objects = HierarchyObject::HierarchyObjectManager;
namespace Panels = Game::Common::BlackPanel::BlackPanelManager;
using engine::SceneObject;
using engine::Vector2;

namespace {

constexpr float kPixelsPerUnit = 100.0f;
constexpr auto kLessons = GameInputManager::ePRIORITY::TUTRIAL;

// The same picture, with all that it shows moved by so many pixels of the design screen.
engine::SpritePtr Shifted(const engine::Sprite& sprite, Vector2 way) {
    engine::Rect area = sprite.area();
    area.x -= way.x * area.width / DesignScreen::kSize.x;
    area.y -= way.y * area.height / DesignScreen::kSize.y;
    return std::make_shared<engine::Sprite>(sprite.name(), sprite.texture(), area);
}

}  // namespace

std::vector<engine::EnumKey> Guide::Resources() const {
    std::vector<engine::EnumKey> list = {collider, kvatRsrc::FindAsset(GetGuid(hole)), pointer};
    if (clip) {
        list.emplace_back(*clip);
    }
    return list;
}

Vector2 OnDesignScreen(Vector2 point) {
    const Vector2 screen = engine::ui::ScreenSize();
    return Vector2{(point.x - 0.5f) * screen.x, (point.y - 0.5f) * screen.y} / DesignScreen::Scale();
}

// --- The curtain

// Lives on the guide's collider.
class Curtain::Hole final : public engine::Component {
public:
    void Draw(const Guide& guide, Aim aim) {
        m_guide = guide;
        m_aim = std::move(aim);
        m_home = object().Get<engine::Collider2D>()->WorldBounds().centre.xy();
        m_fromCentre = object().transform().Position().xy() - m_home;
        m_blkPnlID = Panels::ReqShowBlackPanelScrnCurtain(Panels::FadeType::Fade);
    }
    void Lift() { Panels::ReqHideBlackPanel(std::exchange(m_blkPnlID, -1), Panels::FadeType::Imm); }
    bool IsCut() const { return static_cast<bool>(m_pointer); }

    void OnLateFrame() override {
        if (Panels::GetFadeStatus(m_blkPnlID) != Panels::FadeStatus::FadeInHold) {
            return;
        }
        if (!IsCut()) {
            Cut();
        }
        if (m_aim) {
            MoveTo(m_aim());
        }
    }
    void OnDestroyed() override { Lift(); }

private:
    void Cut() {
        Panels::ReqSetHollowOutMask(m_blkPnlID, object().Get<engine::Collider2D>(), m_guide.hole);
        m_pointer = &engine::ui::RectOf(*Panels::ReqCreateChildObj(m_blkPnlID, m_guide.pointer));
        m_pointerHome = m_pointer->Position();
        if (m_guide.clip) {
            ObjectAnimationController::TakeOver(m_pointer->object())
                ->_ChangeSetAnimtion(*m_guide.clip, nullptr, ClipPackPlayer::eAnimPlayMODE::Loop, false);
        }
    }

    void MoveTo(Vector2 place) {
        object().transform().SetPosition({place + m_fromCentre, 0.0f});
        const Vector2 way = (place - m_home) * kPixelsPerUnit;
        Panels::SetHollowOutSprite(m_blkPnlID,
                                   Shifted(*kvatMiddle::ResourceManager::GetLoadedResource(m_guide.hole), way));
        m_pointer->SetPosition(m_pointerHome + way);
    }

    Guide m_guide{};
    Aim m_aim;
    Vector2 m_home;        // of the collider's centre
    Vector2 m_fromCentre;  // to the object
    int m_blkPnlID = -1;
    engine::Ref<engine::ui::LayoutRect> m_pointer;
    Vector2 m_pointerHome;
};

Curtain::Curtain(const Guide& guide, Aim aim) {
    SceneObject* collider = Objects::CreateSceneObject(guide.collider, Page::PageID::Stage);
    collider->SetLayer(OverlayCameraBuilder::GetTargetLayer(OverlayCameraBuilder::eTargetLayer::cam2D));
    m_hole = collider->Add<Hole>();
    m_hole->Draw(guide, std::move(aim));
}

Curtain::~Curtain() {
    if (m_hole) {
        m_hole->Lift();
        Objects::DestroySceneObject(&m_hole->object());
    }
}

bool Curtain::IsUp() const {
    return m_hole->IsCut();
}

engine::Collider2D* Curtain::HoleCollider() const {
    return m_hole->object().Get<engine::Collider2D>();
}

// --- Masks

InputMask::InputMask() : m_area(GameInputManager::RegistInputData(kLessons)) {}

InputMask::InputMask(const engine::Rect& range) : m_area(GameInputManager::RegistInputData(kLessons, range, false)) {}

InputMask::InputMask(engine::Collider2D* collider)
    : m_area(GameInputManager::RegistInputData2D(kLessons, collider, false)) {}

InputMask::~InputMask() {
    if (m_area) {
        GameInputManager::RemoveInputData(m_area.get());
    }
}

}  // namespace FldStg::Tutrial
