#pragma once

#include "game/worlds/mago/common/connecting.h"
#include "game/worlds/mago/mago_room/mirror.h"

// What Mago sees when a mirror has flashed in one of the other rooms. Each runs once, while her room is shown as the
// sub-area, and then hands the view back; the other room waits for her record (common/connecting.h).

namespace FldStg::Mago::MagoRoom {

class FSCW_GimmickConnectBase : public ConnectingGimmick {
public:
    FSCW_GimmickConnectBase(FldStgFloatingControl* area, Common::Milestone asked,
                            FldStgProgressCtrl_Mago::StageState done);

protected:
    virtual Task<> Remember() = 0;

    Task<> Arrive(Common::TimelineID timeline);  // her theme begins after it
    Task<> Show(Common::TimelineID timeline);
    Task<> Depart(Common::TimelineID timeline);  // the house's theme begins with it
    void OpenMirror(Zoom_GimmickConnect::TemplateID memory);
    Task<> WatchMirror(Zoom_GimmickConnect::TemplateID memory);  // it stays open
    void CloseMirror();

private:
    void ControlUpdate() override;
    Task<> RememberAndHandBack();

    Common::Milestone m_asked;
    Common::Milestone m_done;
};

class FSCW_GimmickMotherConnect final : public FSCW_GimmickConnectBase {
public:
    explicit FSCW_GimmickMotherConnect(FldStgFloatingControl* area);

private:
    Task<> Remember() override;
};

class FSCW_GimmickFatherConnect final : public FSCW_GimmickConnectBase {
public:
    explicit FSCW_GimmickFatherConnect(FldStgFloatingControl* area);

private:
    Task<> Remember() override;
};

class FSCW_GimmickLivingConnect final : public FSCW_GimmickConnectBase {
public:
    explicit FSCW_GimmickLivingConnect(FldStgFloatingControl* area);

private:
    Task<> Remember() override;
};

}  // namespace FldStg::Mago::MagoRoom
