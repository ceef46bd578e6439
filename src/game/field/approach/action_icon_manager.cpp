#include "game/field/approach/action_icon_manager.h"

#include <algorithm>
#include <cmath>

#include "catalogue/rsrc_sprite.h"
#include "catalogue/rsrc_template.h"
#include "engine/base/log.h"
#include "game/field/objects/field_object_collider.h"
#include "game/system/input/game_input_manager.h"
#include "game/system/objects/hierarchy_object_manager.h"
#include "middle/resource/resource_manager.h"

using engine::SceneObject;
using engine::Vector3;
namespace RsrcSprite = kvatRsrc::RsrcSprite;
namespace RsrcTemplate = kvatRsrc::RsrcTemplate;
namespace GameInputManager = Game::Common::GameInputManager;

namespace {

// The picture of each placement, and the middle of what taps hit.
struct Placement {
    RsrcSprite::eID sprite;
    Vector3 centre;
};
constexpr Placement kPlacements[] = {
    {RsrcSprite::eID::spr0300icnactT, {0.0f, 0.38f}},     {RsrcSprite::eID::spr0300icnactB, {0.0f, -0.38f}},
    {RsrcSprite::eID::spr0300icnactL, {-0.38f, 0.0f}},    {RsrcSprite::eID::spr0300icnactR, {0.38f, 0.0f}},
    {RsrcSprite::eID::spr0300icnactTL, {-0.38f, 0.38f}},  {RsrcSprite::eID::spr0300icnactTR, {0.38f, 0.38f}},
    {RsrcSprite::eID::spr0300icnactBL, {-0.38f, -0.38f}}, {RsrcSprite::eID::spr0300icnactBR, {0.38f, -0.38f}},
};

constexpr float kAside = 0.2f;      // how far an icon makes way
constexpr float kNeighbour = 0.5f;  // nearer than this two icons may cover each other

bool Holds(const engine::Bounds& box, float x, float y) {
    return std::abs(x - box.centre.x) <= box.extents.x && std::abs(y - box.centre.y) <= box.extents.y;
}

// On which side of an icon another one covers it, as the way that it has to make: 0 for none. The last corner counts.
float SideToMake(const engine::Bounds& box, const engine::Bounds& neighbour) {
    const Vector3 low = neighbour.Min();
    const Vector3 high = neighbour.Max();
    float way = 0.0f;
    for (const float y : {high.y, low.y}) {
        way = Holds(box, low.x, y) ? kAside : way;
        way = Holds(box, high.x, y) ? -kAside : way;
    }
    return way;
}

}  // namespace

ActiionIconData::ActiionIconData(SceneObject* icon, eActionIconTYPE eType, int layer)
    : m_TopSceneObject(icon->Parent()),
      m_PrfSceneObject(icon),
      m_Sprite(icon->GetInTree<engine::SpriteRenderer>()),
      m_DefType(eType),
      m_Position(icon->transform().Position()) {
    if (m_Sprite) {
        m_Sprite->object().SetLayer(layer);
        m_TemplateSprite = m_Sprite->sprite;
    }
    if (auto* collider = icon->GetInTree<FieldObjectCollider>()) {
        collider->_InitializeSetUp();
        m_PrfCollider = collider->object().Get<engine::BoxCollider>();
    }
    if (m_PrfCollider) {
        m_ColiderCenter = m_PrfCollider->centre();
        m_InputCheck =
            GameInputManager::RegistInputData2D(GameInputManager::ePRIORITY::FIELD_AICON, m_PrfCollider.get(), false);
    } else {
        engine::log::Write("ActiionIconData FieldObjectCollider not found!!:" + icon->name());
    }
    SetType(eType);
    m_TopSceneObject->SetActive(false);
}

ActiionIconData::~ActiionIconData() {
    GameInputManager::RemoveInputData(m_InputCheck.get());
}

void ActiionIconData::SetType(eActionIconTYPE eType) {
    m_Type = eType;
    if (eType == eActionIconTYPE::PUT) {
        SetLook(m_TemplateSprite, m_ColiderCenter);
        return;
    }
    const Placement& placement = kPlacements[static_cast<std::size_t>(eType)];
    SetLook(kvatMiddle::ResourceManager::GetLoadedResource(placement.sprite), placement.centre);
}

void ActiionIconData::SetLook(const engine::SpritePtr& sprite, const Vector3& touch_centre) {
    if (m_Sprite) {
        m_Sprite->sprite = sprite;
    }
    if (m_PrfCollider) {
        m_PrfCollider->SetCentre(touch_centre);
    }
}

engine::Vector2 ActiionIconData::TouchOffset() const {
    return (m_PrfCollider ? m_AdjustPosition + m_PrfCollider->centre() : m_AdjustPosition).xy();
}

void ActiionIconData::SetVisible(bool visible) {
    m_IsReqVisible = visible;
    if (!visible && m_TopSceneObject) {
        m_TopSceneObject->SetActive(false);
    }
}

bool ActiionIconData::IsRelease() const {
    return GameInputManager::IsRelease(m_InputCheck.get());
}

void ActiionIconData::UpdatePosition(const Vector3& position) {
    if (!m_TopSceneObject) {
        return;
    }
    if (std::exchange(m_IsReqVisible, false)) {
        m_TopSceneObject->SetActive(true);
    }
    if (m_TopSceneObject->IsActiveSelf()) {
        m_TopSceneObject->transform().SetPosition(position);
        m_PrfSceneObject->transform().SetLocalPosition(m_AdjustPosition);
    }
}

engine::Bounds ActiionIconData::Box() const {
    const Vector3 size = m_PrfCollider ? m_PrfCollider->size() : Vector3{};
    return {m_TopSceneObject->transform().Position(), size * 0.5f};
}

void ActiionIconData::MoveAside(float way, eActionIconTYPE eType) {
    m_AdjustPosition = {way, 0.0f, 0.0f};
    SetType(eType);
}

void ActiionIconData::MoveBack() {
    m_AdjustPosition = {};
    if (m_Type != m_DefType) {
        SetType(m_DefType);
    }
}

void ActionIconManager::Initialize(engine::Camera* camera3D, engine::Camera* camera2D, int layer2D) {
    AllRemove();
    m_Camera3D = camera3D;
    m_Camera2D = camera2D;
    m_Layer2D = layer2D;
    m_Index = 0;
    if (!m_HieObjGroup) {
        m_HieObjGroup = HierarchyObject::HierarchyObjectManager::CreateGroup("ActionIconManager", Page::PageID::Stage);
    }
}

ActiionIconData* ActionIconManager::Create(const Vector3& pos, eActionIconTYPE eType) {
    if (!m_HieObjGroup) {
        return nullptr;
    }
    SceneObject* top = m_HieObjGroup->CreateSceneObject("act" + std::to_string(m_Index++));
    SceneObject* icon = m_HieObjGroup->CreateSceneObject(
        eType == eActionIconTYPE::PUT ? RsrcTemplate::eID::prf0300icnactput : RsrcTemplate::eID::prf0300icnactT, top);
    if (icon == nullptr) {
        return nullptr;
    }
    m_IconList.push_back(engine::Make<ActiionIconData>(icon, eType, m_Layer2D));
    m_IconList.back()->SetPosition(pos);
    return m_IconList.back().get();
}

void ActionIconManager::Remove(ActiionIconData* icon) {
    std::erase_if(m_IconList, [icon](const auto& owned) { return owned == icon; });
}

void ActionIconManager::SetAllEnable(bool isEnable) {
    if (m_HieObjGroup) {
        m_HieObjGroup->object().SetActive(isEnable);
    }
}

void ActionIconManager::Update() {
    if (!m_Camera3D || !m_Camera2D) {
        return;
    }
    CheckColider();
    for (const engine::Owned<ActiionIconData>& icon : m_IconList) {
        icon->UpdatePosition(m_Camera2D->PixelToWorld(m_Camera3D->WorldToPixel(icon->m_Position)));
    }
}

// Two icons that cover each other: the later one makes way. Three or more: the first and the third from the left do.
void ActionIconManager::CheckColider() {
    std::vector<ActiionIconData*> shown;
    for (const engine::Owned<ActiionIconData>& icon : m_IconList) {
        icon->MoveBack();  // a hidden one, too, or it would come back pointing aside
        if (icon->IsShown()) {
            shown.push_back(icon.get());
        }
    }
    std::vector<float> ways(shown.size(), 0.0f);
    if (shown.size() >= 3) {
        std::ranges::sort(shown, {},
                          [](const ActiionIconData* icon) { return icon->m_TopSceneObject->transform().Position().x; });
        ways[0] = -kAside;
        ways[2] = kAside;
    } else if (shown.size() == 2) {
        const auto touched = [](const ActiionIconData* icon) {
            const engine::Bounds box = icon->Box();
            return engine::Bounds{box.centre + icon->m_ColiderCenter, box.extents};
        };
        const engine::Bounds first = touched(shown[0]);
        const engine::Bounds second = touched(shown[1]);
        if ((first.centre - second.centre).xy().Length() < kNeighbour) {
            ways[1] = SideToMake(first, shown[1]->Box());
            ways[0] = ways[1] == 0.0f ? SideToMake(second, shown[0]->Box()) : 0.0f;
        }
    }
    for (std::size_t i = 0; i < shown.size(); ++i) {
        if (ways[i] != 0.0f) {
            shown[i]->MoveAside(ways[i], ways[i] > 0.0f ? eActionIconTYPE::TOP_RIGHT : eActionIconTYPE::TOP_LEFT);
        }
    }
}
