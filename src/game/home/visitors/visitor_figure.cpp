#include "game/home/visitors/visitor_figure.h"

#include <map>
#include <utility>

#include "engine/base/lists.h"
#include "game/characters/cast/home_characters.h"
#include "game/system/animation/object_animation_controller.h"

namespace Home::VisitChara {

using engine::Bind;
using engine::SceneObject;
using engine::Vector3;
using Popup::ActionAnimData;
using Popup::RecipeData;
using Popup::BaitBowlData::eCHARA;

namespace {

constexpr float kBlendTime = 0.2f;

// A character that plays clip packs.
class SolidFigure : public VisitorFigure {
public:
    SolidFigure(const RecipeData& recipe, scr_CharaBaseControl* character)
        : VisitorFigure(recipe), character_(character) {}

    void Update() override { character_->m_MdlMtnCtrl->_MotionUpdate(); }

protected:
    scr_CharaBaseControl& Character() const { return *character_; }
    void PlayAction(CharaAcpID pack) {
        character_->_ReqChangeAnimClipPack(pack, kBlendTime, {}, kBlendTime, Bind(this, &SolidFigure::OnMotion));
    }

private:
    void OnMotion(SceneObject*, scr_ModelMotionController::eLayerLIST, ClipPackPlayer::eUpdateRES result,
                  ClipPackPlayer::eTermINFO, bool) {
        if (IsTermOver(result)) {
            EndAction();
        }
    }

    const engine::Ref<scr_CharaBaseControl> character_;
};

struct CatPose {
    eAcpHomeCatBaseID pack;
    float turn[3];  // degrees, by spot
    Vector3 heart;
};
// clang-format off
constexpr CatPose kCatPoses[] = {
    //                                 left centre right   heart
    {eAcpHomeCatBaseID::DEF_IDLE,     { 60,  -18,  64},   { 0.0f, 0.70f, 0.0f}},
    {eAcpHomeCatBaseID::EGYPT_IDLE,   { 25,  -30,  36},   { 0.0f, 0.75f, 0.0f}},
    {eAcpHomeCatBaseID::KOUBAKO_IDLE, {-36,   17,  38},   { 0.0f, 0.50f, 0.0f}},
    {eAcpHomeCatBaseID::SPHINX_IDLE,  { 46,  -29,  35},   { 0.0f, 0.50f, 0.0f}},
    {eAcpHomeCatBaseID::ROT_R_IDLE,   {  9,   25,  78},   {-0.2f, 0.50f, 0.0f}},
};
// clang-format on

// Keeps the pose that it drew when it came.
class CatFigure final : public SolidFigure {
public:
    CatFigure(const RecipeData& recipe, SceneObject* model, ePOS spot)
        : SolidFigure(recipe, HomeCatBaseControl::_TemplateInitSetting(model)), spot_(spot) {}

    void Rest(eANIM level) override {
        if (pose_ == nullptr) {
            pose_ = engine::FindIn(kCatPoses, Recipe().GetIdleAnimData(level)->m_eCatAnim, &CatPose::pack);
        }
        Character()._ReqChangeAnimClipPack(pose_->pack, kBlendTime);
        const Vector3 turn{0.0f, pose_->turn[static_cast<int>(spot_)], 0.0f};
        Character().SetRotattion(turn);
        Character().object().transform().SetLocalEulerAngles(turn);
    }

    eANIM Act(eANIM level) override {
        const ActionAnimData& action = *Recipe().GetCatActionAnimData(level, pose_->pack);
        PlayAction(action.m_eCatAnim);
        return action.m_eLevelAnim;
    }

    std::optional<Vector3> HeartPlace() const override { return pose_->heart; }

private:
    const ePOS spot_;
    const CatPose* pose_ = nullptr;
};

class AlianFigure final : public SolidFigure {
public:
    AlianFigure(const RecipeData& recipe, SceneObject* model)
        : SolidFigure(recipe, HomeCharaAlianControl::_TemplateInitSetting(model)) {}

    void Rest(eANIM level) override {
        Character()._ReqChangeAnimClipPack(Recipe().GetIdleAnimData(level)->m_eAlianAnim, 0.0f);
    }

    eANIM Act(eANIM level) override {
        const ActionAnimData& action = *Recipe().GetActionAnimData(level);
        PlayAction(action.m_eAlianAnim);
        return action.m_eLevelAnim;
    }

    std::optional<Vector3> HeartPlace() const override { return Vector3{0.0f, 1.15f, 0.0f}; }
};

// One animal, or the three rats: all parts that have a clip of a level play it together.
class SpriteFigure final : public VisitorFigure {
public:
    SpriteFigure(const RecipeData& recipe, SceneObject* model) : VisitorFigure(recipe) {
        for (const ActionAnimData& anim : recipe.m_AnimList) {
            SceneObject* part = anim.m_TargetName.empty() ? model : model->FindBelow(anim.m_TargetName);
            if (anim.m_eLevelAnim == eANIM::IDLE0 && part != nullptr) {
                m_AnimCtrlDict[anim.m_TargetName] = ObjectAnimationController::TakeOver(*part);
            }
        }
    }

    void Rest(eANIM level) override { Play(level, ClipPackPlayer::eAnimPlayMODE::Loop, nullptr); }

    eANIM Act(eANIM level) override {
        const eANIM drawn = Recipe().GetActionAnimData(level)->m_eLevelAnim;
        Play(drawn, ClipPackPlayer::eAnimPlayMODE::TermEnd, Bind(this, &SpriteFigure::OnMotion));
        return drawn;
    }

    // The parts report their ends one by one, so the figure goes back to rest from here.
    void Update() override {
        if (std::exchange(has_action_ended_, false)) {
            EndAction();
        }
    }

    std::optional<Vector3> HeartPlace() const override { return std::nullopt; }

private:
    void Play(eANIM level, ClipPackPlayer::eAnimPlayMODE mode,
              const ObjectAnimationController::AnimClipExecEventHandler& handler) {
        for (const ActionAnimData& anim : Recipe().m_AnimList) {
            if (anim.m_eLevelAnim == level) {
                m_AnimCtrlDict[anim.m_TargetName]->_ChangeSetAnimtion(anim.m_eAnim, handler, mode, false);
            }
        }
    }

    void OnMotion(SceneObject*, ObjectAnimationController::eLayerLIST, ClipPackPlayer::eUpdateRES result,
                  ClipPackPlayer::eTermINFO) {
        has_action_ended_ |= result == ClipPackPlayer::eUpdateRES::EXEC_END;
    }

    std::map<std::string_view, engine::Ref<ObjectAnimationController>> m_AnimCtrlDict;
    bool has_action_ended_ = false;
};

bool IsCat(const RecipeData& recipe) {
    return !recipe.m_CatActAnimPrm.empty();
}

}  // namespace

bool VisitorFigure::NeedsStand(const RecipeData& recipe) {
    return IsCat(recipe) || recipe.m_eChara == eCHARA::ALIAN;
}

engine::Owned<VisitorFigure> VisitorFigure::Create(const RecipeData& recipe, SceneObject* model, ePOS spot,
                                                   engine::Callback<void()> on_action_end) {
    engine::Owned<VisitorFigure> figure;
    if (IsCat(recipe)) {
        figure = engine::Make<CatFigure>(recipe, model, spot);
    } else if (recipe.m_eChara == eCHARA::ALIAN) {
        figure = engine::Make<AlianFigure>(recipe, model);
    } else {
        figure = engine::Make<SpriteFigure>(recipe, model);
    }
    figure->on_action_end_ = std::move(on_action_end);
    return figure;
}

}  // namespace Home::VisitChara
