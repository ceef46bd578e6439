#include "game/worlds/fnl/common/dolls.h"

#include <algorithm>

namespace FldStg::Fnl {

engine::Task<> FSCW_GimickCharaCtrl::LoadAsync() {
    for (const Doll& doll : m_stillHidden) {
        ReqAddLoadResource(doll.idle);
    }
    return {};
}

void FSCW_GimickCharaCtrl::ControlUpdate() {
    const auto seen =
        std::ranges::find_if(m_stillHidden, [](const Doll& doll) { return ObjectOf(doll.body).IsActiveInScene(); });
    if (seen != m_stillHidden.end()) {
        m_idling.emplace_back().SetObject(ObjectOf(seen->body));
        m_idling.back().Loop(seen->idle);
        m_stillHidden.erase(seen);
    }
}

}  // namespace FldStg::Fnl
