#pragma once

#include "engine/physics3d/shape.h"
#include "game/menu/panels/stage_panels.h"
#include "game/works/base/gimmick.h"
#include "game/works/cats/moya.h"
#include "game/worlds/fnl/rail_car/track_rules.h"

// The track: five moyas, three walls and the car. The red cat eats moyas in the order that the player chooses, and the
// car then runs as far as it gets. The stage's Reset puts all back. track_rules.h has the rules.

namespace FldStg::Fnl::RailCar {

class FSCW_GimickMoyaEat final : public Common::MoyaEat::GimickMoyaEatCtrl_2ndCommon {
public:
    FSCW_GimickMoyaEat(FldStgFloatingControl* area, Moya kind, Common::Milestone catBusy);

    void Reset();

    engine::Callback<void(Moya)> onEaten;  // who hears it gives the field back

private:
    void FinishEvent() override;

    Moya m_kind;
};

class FSCW_GimickWallCtrl final : public Common::Gimmick {
public:
    FSCW_GimickWallCtrl(FldStgFloatingControl* area, std::vector<engine::Ref<FSCW_GimickMoyaEat>> moyas)
        : Gimmick(area), m_moyas(std::move(moyas)) {}

    void Reset();  // and the moyas

private:
    void InitializeSetting() override;
    void OnEaten(Moya kind);
    Task<> FollowEating(Moya kind);
    void ShoveGirl();  // a wall that slides takes her along, and leaves her free to go
    void ShoveGirlOutOf(const engine::physics3d::Box& wall);

    std::vector<engine::Ref<FSCW_GimickMoyaEat>> m_moyas;
    std::array<engine::Vector3, 3> m_initPositions;
};

class FSCW_GimickRailCarCtrl final : public Common::Gimmick, public PanelUI::IPanelInputReset {
public:
    FSCW_GimickRailCarCtrl(FldStgFloatingControl* area, FSCW_GimickWallCtrl* walls) : Gimmick(area), m_walls(walls) {}

    bool IsActive() override;
    bool IsEnable() override { return IsActive(); }
    void PushRESET() override;

private:
    Task<> LoadAsync() override;
    void InitializeSetting() override;
    void ControlUpdate() override;

    Task<> Drive();
    Task<> PutAllBack();
    void OnEventCallBack(Common::SoundID crash, const std::string& text);

    engine::Ref<FSCW_GimickWallCtrl> m_walls;
    engine::Ref<FldStgActionObject> m_railCarObject;
};

}  // namespace FldStg::Fnl::RailCar
