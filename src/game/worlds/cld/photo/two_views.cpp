#include "game/worlds/cld/photo/two_views.h"

#include "engine/scene/scene_object.h"

namespace FldStg::Cld::Photo {

using engine::Keep;
using engine::SceneObject;
using Zoom::Slot;

TwoViews::TwoViews(std::span<const Slot> main, std::span<const Slot> sub, Zoom::ResourceList resources)
    : AreaCloseUp(main, std::move(resources), 0.0f), _mainParts(main), _subParts(sub) {
    for (const Slot& slot : sub) {
        AddSlot(slot);
    }
}

void TwoViews::Create(SceneObject* parentObj) {
    AreaCloseUp::Create(parentObj);
    _main = SceneObject::Create("Main", objContentRoot.get(), Keep::Local);
    _sub = SceneObject::Create("Sub", objContentRoot.get(), Keep::Local);
    Gather(_mainParts, *_main);
    Gather(_subParts, *_sub);
}

void TwoViews::AddToMainView(const Slot& slot) {
    AddPart(slot);
    Gather({&slot, 1}, *_main);
}

void TwoViews::Gather(std::span<const Slot> slots, SceneObject& view) const {
    for (const Slot& slot : slots) {
        if (SceneObject& part = The(slot.part).object(); part.Parent() == objContentRoot.get()) {
            part.SetParent(&view, Keep::Local);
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
