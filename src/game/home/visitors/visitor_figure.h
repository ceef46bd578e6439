#pragma once

#include <optional>

#include "engine/base/callback.h"
#include "engine/base/maths.h"
#include "game/home/bait_bowl/bait_bowl_data.h"

namespace engine {
class SceneObject;
}

namespace Home::VisitChara {

// Moves a visitor's model in the way of its kind: a cat, the alien, or an animal made of sprites. What it may do at
// each level stands in its recipe.
class VisitorFigure : public engine::Tracked {
public:
    static bool NeedsStand(const Popup::RecipeData& recipe);  // it is a solid figure in a flat room
    // `on_action_end` is called where the figure may be given something else to do.
    static engine::Owned<VisitorFigure> Create(const Popup::RecipeData& recipe, engine::SceneObject* model, ePOS spot,
                                               engine::Callback<void()> on_action_end);

    virtual void Rest(eANIM level) = 0;
    virtual eANIM Act(eANIM level) = 0;  // draws an action up to the level; answers the level of that
    virtual void Update() = 0;
    virtual std::optional<engine::Vector3> HeartPlace() const = 0;  // none: where the model has it

protected:
    explicit VisitorFigure(const Popup::RecipeData& recipe) : recipe_(recipe) {}

    const Popup::RecipeData& Recipe() const { return recipe_; }
    void EndAction() const { on_action_end_(); }

private:
    const Popup::RecipeData& recipe_;
    engine::Callback<void()> on_action_end_;
};

}  // namespace Home::VisitChara
