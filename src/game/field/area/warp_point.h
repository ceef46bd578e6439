#pragma once

#include <vector>

#include "game/field/approach/fld_stg_action_object.h"
#include "game/field/area/area_types.h"

namespace engine {
class Animator;
}

namespace FldStg::Common::Floating {

// A place that leads to another area when the girl steps on it. Its icon is crossed out while it leads nowhere.
class FldStgActionObjectAreqPoint final : public FldStgActionObject {
public:
    FldStgActionObjectAreqPoint(FldStgCtrlWork* _ParentCtrlWork, engine::SceneObject* object, eAreaPointID point);
    void Init();

    eAreaPointID point() const { return m_Point; }  // its own letter
    const AreqPointPARAMS& m_ApParams() const;
    bool IsOpen() const { return m_ApParams().m_WarpApPointId != eAreaPointID::NONE; }

    void _ReqStartUpSetting();  // shows the icon that is true now

private:
    const eAreaPointID m_Point;
    engine::Ref<engine::SceneObject> m_WarpIconObj;
    engine::Ref<engine::SceneObject> m_DisableWarpIconObj;
    std::vector<engine::Ref<engine::Animator>> m_Animators;
};

}  // namespace FldStg::Common::Floating
