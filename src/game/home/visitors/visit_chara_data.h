#pragma once

#include <vector>

#include "game/home/visitors/visitor_figure.h"
#include "game/system/animation/object_animation_controller.h"
#include "game/system/objects/hierarchy_object_group.h"

namespace Home::VisitChara {

// A visitor as it is seen and heard on its spot: its figure, the heart over its head, and its cry. The more stamps it
// has given, the more it has to show.
class VisitCharaData final : public engine::Tracked {
public:
    using eCHARA = Popup::BaitBowlData::eCHARA;

    static void SetLoadResource();

    VisitCharaData(const Popup::RecipeData& recipe, int stamps);

    void CreateChara(HierarchyObject::HierarchyObjectGroup& group, engine::SceneObject& spot_object, ePOS spot);
    void Destroy(HierarchyObject::HierarchyObjectGroup& group);
    void Update() { figure_->Update(); }

    eCHARA Chara() const { return recipe_.m_eChara; }
    const Popup::RecipeData& Recipe() const { return recipe_; }

    bool IsIdleAnim() const { return m_eNowAnim <= eANIM::IDLE3; }
    void Act(int stamps);  // with its cry; afterwards it rests as if it had one stamp more

    bool HasHeart() const { return m_IsHaveHeart; }
    void ShowHeart();
    void BurstHeart();
    bool HasHeartBurst() const { return m_IsAnimEnd; }

private:
    engine::SceneObject* FindHeartHolder(HierarchyObject::HierarchyObjectGroup& group, engine::SceneObject& spot_object,
                                         const engine::SceneObject& model);
    engine::SceneObject* Keep(engine::SceneObject* object);
    void Rest();
    void ReqCry(eANIM level) const;
    void AnimEndCallback(engine::SceneObject*, ObjectAnimationController::eLayerLIST, ClipPackPlayer::eUpdateRES result,
                         ClipPackPlayer::eTermINFO);

    const Popup::RecipeData& recipe_;
    int m_StampNum;
    eANIM m_eNowAnim = eANIM::IDLE0;
    engine::Owned<VisitorFigure> figure_;
    std::vector<engine::Ref<engine::SceneObject>> m_CreateObjList;

    engine::Ref<engine::SceneObject> m_EmoObj;  // carries the heart
    engine::Ref<ObjectAnimationController> m_AnimCtrl;
    bool m_IsHaveHeart = false;
    bool m_IsAnimEnd = false;
};

}  // namespace Home::VisitChara
