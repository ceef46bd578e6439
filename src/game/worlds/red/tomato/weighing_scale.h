#pragma once

#include "game/worlds/red/tomato/carriage.h"

namespace FldStg::Red::Tomato {

// Four tomatoes stand on the wrong stands. The scale shows a number for each, and the stands bear these numbers. When
// all are right the inner fence opens.
class FSCW_GimickWeighingCtrl final : public CarriageWork, public IFldStgCtrlWorkInput {
public:
    using CarriageWork::CarriageWork;

private:
    void InitializeSetting() override;
    void _LocalStartUpSetting() override;
    void _ReqActiveRelease() override;
    void ControlUpdate() override;
    eValidateResult Validate() override;

    void ResetObject() const;
    bool IsForWeighing(Fruit fruit) const;
    void ShowEmptyWhenTaken();
    Task<> Weigh(Fruit fruit);
    Task<> OpenFence();
    void LockStands() const;
    Stand& scale() const { return carriage().At(Place::Scale); }

    std::optional<Fruit> m_weighed;  // whose weight the scale shows
};

}  // namespace FldStg::Red::Tomato
