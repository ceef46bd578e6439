#pragma once

#include "engine/base/callback.h"
#include "game/field/map/map_types.h"
#include "game/system/fades/fade_screen_client.h"

namespace Game::Common {
class InputCheckData;
}

// The two things that take the field's place for a while, each between two fades.

namespace FldStg::Common {

namespace Memo {
class FldStgMemoControl;
}

class StageView {
public:
    virtual ~StageView() = default;
    bool Update();  // every frame from the opening on; true when the field is back

protected:
    explicit StageView(FldStgMapControl* map);

    virtual void EachFrame() = 0;
    virtual void TakeField() = 0;
    virtual void ShowView() = 0;  // in the dark
    virtual void OnViewSeen() = 0;
    virtual bool Browse() = 0;     // true when the player has had enough
    virtual void ShowField() = 0;  // in the dark
    virtual void GiveFieldBack() = 0;

    void Begin();
    void SetFieldInterfaceVisible(bool is_visible) const;  // icons and item bar
    FldStgMapControl& map() const { return *map_; }

    SystemFade::FadeScreenClient fade_;

private:
    enum class Step { Start, FadingOut, FadingIn, Browsing, FadingOutAgain, FadingInAgain };

    const engine::Ref<FldStgMapControl> map_;
    Step step_ = Step::Start;
};

// The world's overview.
class MapView final : public StageView {
public:
    using Listener = engine::Callback<void(Map::MapViewEvent)>;

    explicit MapView(FldStgMapControl* map) : StageView(map) {}

    void Open(Listener onMapViewEvent, bool enableMenu);
    void ReqClose() { m_IsReqCloseFieldMap = true; }

private:
    void EachFrame() override;
    void TakeField() override;
    void ShowView() override;
    void OnViewSeen() override { m_OnMapViewEvent(Map::MapViewEvent::OnEndToViewFadeIn); }
    bool Browse() override;
    void ShowField() override;
    void GiveFieldBack() override;

    void ShowMenu() const;

    Listener m_OnMapViewEvent;
    bool m_IsEnableMapMenu = true;
    bool m_IsReqCloseFieldMap = false;
    bool m_WasGirlShown = false;
    bool m_WasPartnerShown = false;
};

// The notepad. Nothing can be touched during its fades.
class MemoView final : public StageView {
public:
    MemoView(FldStgMapControl* map, Memo::FldStgMemoControl* memo);

    void Open();
    void Unmask();

private:
    void EachFrame() override;
    void TakeField() override;
    void ShowView() override;
    void OnViewSeen() override { Unmask(); }
    bool Browse() override;
    void ShowField() override;
    void GiveFieldBack() override;

    void Mask();

    const engine::Ref<Memo::FldStgMemoControl> m_memoCtrl;
    engine::Ref<Game::Common::InputCheckData> m_fullMask;
};

}  // namespace FldStg::Common
