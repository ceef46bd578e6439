#pragma once

#include "game/works/cats/electric_panel.h"
#include "game/works/everyday/touch_gimmick.h"
#include "game/works/machines/floor_button.h"

// The yard's machine. Containers B and C show S; the magnets A and D show N or S as the lever has it, and pull or push
// while the yellow cat sits on their box. C at the upper left presses a switch that slides a fence across its track;
// with the fence locked there (pole.h), C is pushed no farther than the middle, where the key is. While B is away from
// the lower left, D hangs raised on its crane and can do nothing.

namespace FldStg::Fnl::Container {

class FSCW_GimickElectricCtrl final : public Common::Electric::FSCW_GimickElectricCommonCtrl {
public:
    using FSCW_GimickElectricCommonCtrl::FSCW_GimickElectricCommonCtrl;

    engine::Callback<void()> onPower;

private:
    void ActionUsePanel() override { onPower(); }
};

struct PowerBoxes {
    engine::Ref<FSCW_GimickElectricCtrl> forD;
    engine::Ref<FSCW_GimickElectricCtrl> forRaisedD;  // the same box, with other timelines
    engine::Ref<FSCW_GimickElectricCtrl> forA;
};

// The switch under her own weight: the fence comes, and goes again when she steps off.
class FSCW_GimickButtonCtrl final : public Common::Implement::FSCW_GimickButtonTLCommonCtrl {
public:
    explicit FSCW_GimickButtonCtrl(FldStgFloatingControl* area);

private:
    void PushAction() override;
};

// The crane's own button lowers the raised magnet, but only for a moment.
class FSCW_GimickWallButtonCtrl final : public Common::Implement::TouchGimmick {
public:
    explicit FSCW_GimickWallButtonCtrl(FldStgFloatingControl* area);

private:
    Task<> LoadAsync() override;
    void InitializeSetting() override;
    Task<> Perform() override;

    Common::AnimClass m_button;
};

class FSCW_GimickContainerCtrl final : public Common::Gimmick {
public:
    FSCW_GimickContainerCtrl(FldStgFloatingControl* area, const PowerBoxes& boxes, FSCW_GimickButtonCtrl* ground_switch,
                             FSCW_GimickWallButtonCtrl* wall_button)
        : Gimmick(area), m_boxes(boxes), m_groundSwitch(ground_switch), m_wallButton(wall_button) {}

    bool HasPower() const;
    void ShowWhatCanBeUsed() const;  // icons, floors and walls, by where the containers stand

private:
    void InitializeSetting() override;
    void ControlUpdate() override;

    void RestoreContainers();
    void OnPower();
    Task<> PullLever();
    Task<> MoveContainers();
    std::vector<Common::TimelineID> ApplyMagnets() const;
    Task<> PlayTogether(std::vector<Common::TimelineID> timelines);

    PowerBoxes m_boxes;
    engine::Ref<FSCW_GimickButtonCtrl> m_groundSwitch;
    engine::Ref<FSCW_GimickWallButtonCtrl> m_wallButton;
    std::array<engine::Ref<FldStgActionObject>, 2> m_levers;
};

}  // namespace FldStg::Fnl::Container
