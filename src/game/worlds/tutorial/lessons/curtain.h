#pragma once

#include <optional>
#include <vector>

#include "catalogue/ids.h"
#include "engine/base/callback.h"
#include "engine/base/enum_key.h"
#include "game/system/input/input_check_data.h"

namespace FldStg::Tutrial {

// What a lesson points with. All three lie over the same place of the design screen, as the player shall see them.
struct Guide {
    kvatRsrc::RsrcTemplate::eID collider;  // where touches get through
    kvatRsrc::RsrcSprite::eID hole;        // as large as that screen
    kvatRsrc::RsrcTemplate::eID pointer;
    std::optional<kvatRsrc::RsrcAnim::eID> clip = {};  // that the pointer plays again and again

    std::vector<engine::EnumKey> Resources() const;
};

// Darkens the screen for as long as it lives. When it has faded in it has one hole, and a hand that points there.
//
// Where a thing of the field is seen depends on the camera and on the shape of the window, so a guide with an aim is
// moved onto it in every frame, from where its collider was made.
class Curtain {
public:
    using Aim = engine::Callback<engine::Vector2()>;  // a place on the 2D layer

    explicit Curtain(const Guide& guide, Aim aim = nullptr);
    Curtain(const Curtain&) = delete;
    ~Curtain();

    bool IsUp() const;  // with its hole
    engine::Collider2D* HoleCollider() const;

private:
    class Hole;

    engine::Ref<Hole> m_hole;
};

// Takes the touches on an area from all that lies below the lessons, for as long as it lives.
class InputMask {
public:
    InputMask();  // the whole screen
    explicit InputMask(const engine::Rect& range);
    explicit InputMask(engine::Collider2D* collider);
    InputMask(const InputMask&) = delete;
    ~InputMask();

    Game::Common::InputCheckData* area() const { return m_area.get(); }

private:
    engine::Ref<Game::Common::InputCheckData> m_area;
};

// A point of the screen, 0 to 1, on the design screen that lies whole in its middle: in pixels from that middle.
engine::Vector2 OnDesignScreen(engine::Vector2 point);

}  // namespace FldStg::Tutrial
