#include "game/worlds/cld/photo/two_views.h"

#include "engine/scene/scene_object.h"

namespace FldStg::Cld::Photo {

using engine::Keep;
using engine::SceneObject;
using Zoom::Slot;

TwoViews::TwoViews(std::span<const Slot> main, std::span<const Slot> sub, Zoom::ResourceList resources,
                   float main_depth)
    : AreaCloseUp(main, std::move(resources), kAsInTemplate), _mainParts(main), _subParts(sub), _mainDepth(main_depth) {
    for (const Slot& slot : sub) {
        AddSlot(slot);
    }
}

void TwoViews::Create(SceneObject* parentObj) {
    AreaCloseUp::Create(parentObj);
    _main = SceneObject::Create("Main", objContentRoot.get(), Keep::Local);
    _sub = SceneObject::Create("Sub", objContentRoot.get(), Keep::Local);
    Gather(_mainParts, *_main, _mainDepth);
    Gather(_subParts, *_sub, kUsualDepth);
}

void TwoViews::AddToMainView(const Slot& slot) {
    AddPart(slot);
    Gather({&slot, 1}, *_main, _mainDepth);
}

void TwoViews::Gather(std::span<const Slot> slots, SceneObject& view, float depth) const {
    for (const Slot& slot : slots) {
        Zoom::Prop& part = The(slot.part);
        if (part.object().Parent() == objContentRoot.get()) {
            part.object().SetParent(&view, Keep::Local);
            part.MoveTo(part.Place() + engine::Vector3::kForward * (slot.z ? 0.0f : depth));
        }
    }
}

void TwoViews::ContentLocalStart() {
    AreaCloseUp::ContentLocalStart();
    PushRETURN();
}

void TwoViews::PushRETURN() {
    OnMainView();
    ShowView(false);
}

bool TwoViews::IsInSubView() const {
    return _sub->IsActiveSelf();
}

void TwoViews::ShowView(bool is_sub) {
    _main->SetActive(!is_sub);
    _sub->SetActive(is_sub);
}

}  // namespace FldStg::Cld::Photo
