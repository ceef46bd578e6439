#pragma once

#include "game/works/everyday/gift_box.h"
#include "game/worlds/green/common/outdoor.h"

namespace FldStg::Green::Market {

// The two markets are built alike. A magic circle leads to a roof with an ornament of the elephants and a lever, which
// opens the cage of a door piece and a fence at the great gate; an awning is the way down. They differ in the cacti
// that have to be moved before the circle works.
class FldStgFloatingCtrl_Market : public FldStgFloatingCtrl_Outdoor {
public:
    struct Things;

    using FldStgFloatingCtrl_Outdoor::FldStgFloatingCtrl_Outdoor;

    // A gift box saves the game as if the girl were leaving.
    bool IsAdsBoxPlaying() const { return m_adsBox->IsAdsBoxPlaying(); }

protected:
    template <class State>
    void AddWorksAfterTheCircle(const Things& things, State& state);

private:
    engine::Ref<Common::AdsBox::AdsBoxFldStgCtrlWork> m_adsBox;
};

class FldStgFloatingCtrl_MarketL final : public FldStgFloatingCtrl_Market {
public:
    FldStgFloatingCtrl_MarketL(FldStgMapControl* map, const FloatingLIST_I& row);

private:
    void _LocalSettingBeforeResourceLoad() override;
};

class FldStgFloatingCtrl_MarketR final : public FldStgFloatingCtrl_Market {
public:
    FldStgFloatingCtrl_MarketR(FldStgMapControl* map, const FloatingLIST_I& row);

private:
    void _LocalSettingBeforeResourceLoad() override;
};

}  // namespace FldStg::Green::Market
