/*
 * Begin appends a pass with a material to the renderer's list of features, and the button later
 * finds it there by the shared name and switches it on.
 */
#include "game/debug/screen/test_runtime_control_pipeline.h"

#include "engine/base/lists.h"
#include "engine/base/log.h"
#include "engine/picture/render_features.h"

namespace Debug {

using engine::picture::RenderFeature;
using engine::picture::RenderFeatures;

namespace {

constexpr const char* kFeature = "AddMaterialFeature";

void OnClick_Check() {
    // The lookup is done at the click, so no pointer into a list that can still change is kept.
    if (RenderFeature* feature = engine::FindIn(RenderFeatures(), kFeature, &RenderFeature::name)) {
        feature->is_on = true;
    } else {
        engine::log::Write("The renderer has no AddMaterialFeature.", engine::LogKind::Error);
    }
}

}  // namespace

void testRuntimeControlPipeline::Begin() {
    auto tint = std::make_shared<engine::Material>("PostEffect");
    tint->color = engine::Color::FromText("#FF408080");
    RenderFeatures().push_back({kFeature, std::move(tint)});
    AddButton("OnClick_Check", &OnClick_Check);
}

}  // namespace Debug
