#pragma once

#include <optional>
#include <span>
#include <string_view>

#include "catalogue/ids.h"
#include "engine/base/enum_key.h"
#include "engine/base/maths.h"

namespace Zoom {

using AnimID = kvatRsrc::RsrcAnim::eID;
using PrefabID = kvatRsrc::RsrcTemplate::eID;
using SoundID = kvatRsrc::RsrcWav::eID;
using SpriteID = kvatRsrc::RsrcSprite::eID;

// A value of one of a close-up's own enums, or a number: which part, which face of a dial.
struct Code {
    constexpr Code(int number) : value(number) {}
    template <engine::Enum E>
    constexpr Code(E name) : value(static_cast<int>(name)) {}
    friend constexpr bool operator==(Code, Code) = default;

    int value;
};

// A row in the table of a close-up's parts: what the part is made from, and what is special about it.
//
//     Slot(Part::Lid, prf0329quepstcovcls),
//     Slot(Part::Key, prf0306queswgkeyswg).Under(Part::Lid).Hidden(),
//     Slot(Part::Knob, "prf_03_31_que_bel_rot").Under(Part::Lid).Touched(),   // found inside the lid
class Slot {
    template <class Member, class Value>
    constexpr Slot With(Member Slot::*member, Value value) const {
        Slot changed = *this;
        changed.*member = Member(value);
        return changed;
    }

public:
    enum class Touch { Never, Release, Always, OnePress };

    // A copy of a template, called like it.
    constexpr Slot(Code part_, PrefabID from_) : part(part_), from(from_) {}
    // An object that an earlier part has brought along: the one named with Under, else any.
    constexpr Slot(Code part_, std::string_view name_) : part(part_), name(name_) {}

    // Without a place a part lies where its template does: the close-up's depth further back, unless it is under
    // another.
    constexpr Slot Under(Code other) const { return With(&Slot::parent, other); }
    constexpr Slot At(float x, float y) const { return With(&Slot::xy, engine::Vector2{x, y}); }
    constexpr Slot At(float x, float y, float z_) const { return At(x, y).AtDepth(z_); }
    constexpr Slot AtDepth(float z_) const { return With(&Slot::z, z_); }

    // Touches are taken on the object's own collider; one without gets a box of its picture's size. Where several parts
    // lie under the finger, the last in the table is the one that is noticed.
    constexpr Slot Touched() const { return With(&Slot::touch, Touch::Always); }  // noticed from press to release
    constexpr Slot Tapped() const { return With(&Slot::touch, Touch::Release); }  // noticed at the release alone
    constexpr Slot Outlined() const { return With(&Slot::is_outlined, true); }    // on its picture's outline instead
    // As Touched, but a button whose press is over once the finger slides off: coming back doesn't press it again.
    constexpr Slot Pressed() const { return With(&Slot::touch, Touch::OnePress); }

    // For what only some assets have: an empty object stands in for one that isn't there.
    constexpr Slot Optional() const { return With(&Slot::is_optional, true); }
    // An empty object that the close-up makes itself, to hold others.
    constexpr Slot Group() const { return With(&Slot::is_group, true); }
    // What is made from a template is shown else, however that is saved.
    constexpr Slot Hidden() const { return With(&Slot::is_hidden, true); }
    // Code plays clips on it. Its template's own animator lets go of it, so that it lies where code puts it.
    constexpr Slot Animated() const { return With(&Slot::is_animated, true); }
    // Cut off at the edges of the window, or of another mask, however its template is saved.
    constexpr Slot Masked() const { return With(&Slot::is_masked, true); }
    constexpr Slot Named(std::string_view name_) const { return With(&Slot::name, name_); }  // one of several copies
    // It shows one of these pictures at a time, from the first on. They are loaded with it.
    constexpr Slot Dial(std::span<const SpriteID> faces_) const { return With(&Slot::faces, faces_); }

    Code part;
    std::optional<PrefabID> from;
    std::string_view name;
    std::optional<Code> parent;
    std::optional<engine::Vector2> xy;
    std::optional<float> z;
    Touch touch = Touch::Never;
    bool is_outlined = false;
    bool is_hidden = false;
    bool is_optional = false;
    bool is_group = false;
    bool is_animated = false;
    bool is_masked = false;
    std::span<const SpriteID> faces;
};

// A row in the answer of a puzzle of dials.
struct Wheel {
    Code part;
    Code start;   // the face that it starts with
    Code answer;  // the face that it must show
};

}  // namespace Zoom
