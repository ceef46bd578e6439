#pragma once

#include <vector>

#include "engine/base/tracked.h"
#include "game/characters/chara_action_types.h"

class FldStgActionObject;
class FldStgFloatingControl;

// The controller of one gimmick inside an area.
class FldStgCtrlWork : public engine::Tracked {
public:
    explicit FldStgCtrlWork(FldStgFloatingControl* _ParentFloatingCtrl);
    ~FldStgCtrlWork() override;

    void _ReqActionObjectAdd(FldStgActionObject* _ActObject);
    void _ReqActionObjectRemove(FldStgActionObject* _ActObject);
    const std::vector<engine::Ref<FldStgActionObject>>& m_ActionObjectList() const { return m_ActionObjects; }

    // Asks the girl for an action; nothing happens without an area or a girl.
    void _ReqControlCharaAction(engine::EnumKey _ActionId, bool b_SameCheck = false,
                                CharaActionEventHandler _ActionEventHandler = nullptr);

    engine::Ref<FldStgFloatingControl> m_ParentFloatingCtrl;

private:
    std::vector<engine::Ref<FldStgActionObject>> m_ActionObjects;  // in the order of adding
};
