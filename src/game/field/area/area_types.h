#pragma once

#include <string_view>

#include "catalogue/ids.h"
#include "engine/base/enum_key.h"
#include "engine/base/maths.h"
#include "engine/base/tracked.h"
#include "game/field/area_point_types.h"

// The rows of the tables in which a world and its areas describe themselves. An area is called a floating in names.

class FldStgFloatingControl;
class FldStgMapControl;

// Is a catalogue id other than NONE?
inline bool IsSomething(engine::EnumKey id) {
    return id.value() >= 0;
}

// An area's place in its world's list, from the world's own enum: `if (area == eFloatingID::Kitchen)`.
class FloatingID {
public:
    constexpr FloatingID() = default;  // none
    constexpr FloatingID(int index) : m_Index(index) {}
    template <engine::Enum E>
    constexpr FloatingID(E id) : m_Index(static_cast<int>(id)) {}

    constexpr int Index() const { return m_Index; }
    constexpr bool IsNone() const { return m_Index < 0; }
    friend constexpr bool operator==(FloatingID, FloatingID) = default;

private:
    int m_Index = -1;
};

// One area of a world. Rows stand in the order of their ids.
struct FloatingLIST_I {
    FloatingID m_FloatingId;
    engine::Owned<FldStgFloatingControl> (*m_ClassType)(FldStgMapControl*, const FloatingLIST_I&) = nullptr;
    std::string_view m_strRootObject;  // in the area's scene
    int no = -1;                       // on the banner; -1 for an area without one
};

// Names a class in such a row.
template <class T>
engine::Owned<FldStgFloatingControl> AreaClass(FldStgMapControl* map, const FloatingLIST_I& row) {
    return engine::Make<T>(map, row);
}

// Where the girl and her cat arrive in an area, and the warp beside it. Its place in the area's list is its letter.
struct AreqPointPARAMS {
    using eAreaPointID = ::eAreaPointID;

    kvatRsrc::RsrcHieTemplate::eID m_ApStartGirl{-1};
    kvatRsrc::RsrcHieTemplate::eID m_ApStartCat{-1};
    kvatRsrc::RsrcHieTemplate::eID m_ApWarp{-1};  // NONE: one only arrives here
    FloatingID m_WarpFloatingId = {};
    eAreaPointID m_WarpApPointId = eAreaPointID::NONE;  // NONE: the warp is crossed out
};

// A point at which the cat starts where the girl does.
constexpr AreqPointPARAMS Way(kvatRsrc::RsrcHieTemplate::eID start, kvatRsrc::RsrcHieTemplate::eID warp,
                              FloatingID leads_to, eAreaPointID arrives_at) {
    return {start, start, warp, leads_to, arrives_at};
}

// Something that drifts before the camera while the girl is in an area.
struct FldStgFloatingEffectPrm {
    kvatRsrc::RsrcTemplate::eID _PrefID;
    engine::Vector3 _LocalPos = {};
    engine::Vector3 _LocalRot = {};  // degrees
};

// The box that the camera stays in while the girl is in an area.
struct CameraLimit {
    FloatingID area;
    engine::Vector3 centre;
    engine::Vector3 size;
};

// How the close-up that was opened last stands. FldStgFloatingControl calls it its own.
enum class eZoomNazotokiCheckSTATUS {
    None,
    Execution,
    Cancel,
    Failure,
    Success,
    Suspend,
    Keep,  // it has ended, and the window stays open until ReqEndZoomNazotoki
};
