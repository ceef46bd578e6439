#include "game/works/everyday/idlers.h"

#include <algorithm>

namespace FldStg::Common {

engine::Task<> Idlers::LoadAsync() {
    for (const Idler& idler : m_stillHidden) {
        ReqAddLoadResource(idler.idle);
    }
    return {};
}

void Idlers::ControlUpdate() {
    const auto seen =
        std::ranges::find_if(m_stillHidden, [](const Idler& idler) { return ObjectOf(idler.body).IsActiveInScene(); });
    if (seen != m_stillHidden.end()) {
        m_idling.emplace_back().SetObject(ObjectOf(seen->body));
        m_idling.back().Loop(seen->idle);
        m_stillHidden.erase(seen);
    }
}

}  // namespace FldStg::Common
