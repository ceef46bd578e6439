#pragma once

#include "game/field/fld_stg_floating_control.h"
#include "game/worlds/fnl/common/grandfather.h"

// Four rooms in a row, each closed towards the next by a locked album. The grandfather waits at the one whose key the
// girl has found.

namespace FldStg::Fnl::Album {

class AlbumRoom : public FldStgFloatingControl {
public:
    AlbumRoom(FldStgMapControl* map, const FloatingLIST_I& row, kvatRsrc::RsrcHieTemplate::eID grandfather)
        : FldStgFloatingControl(map, row), m_grandfatherID(grandfather) {}

protected:
    Grandfather m_grandfather;

private:
    void _LocalLoadedAfterSetting() override { m_grandfather.SetUp(*this, m_grandfatherID, Grandfather::Icon::No); }
    void _LocalActiveRelease() override { m_grandfather.Release(); }

    kvatRsrc::RsrcHieTemplate::eID m_grandfatherID;
};

// The world begins here. Its key is in the diorama by the rails.
class FldStgFloating_AlbumA final : public AlbumRoom {
public:
    FldStgFloating_AlbumA(FldStgMapControl* map, const FloatingLIST_I& row);

private:
    void _LocalSettingBeforeResourceLoad() override;
    void _LocalStartUpSetting() override;
};

// Its key is in the container yard.
class FldStgFloating_AlbumB final : public AlbumRoom {
public:
    FldStgFloating_AlbumB(FldStgMapControl* map, const FloatingLIST_I& row);

private:
    void _LocalSettingBeforeResourceLoad() override;
    void _LocalStartUpSetting() override;
};

// Its key comes out of the album at the house.
class FldStgFloating_AlbumC final : public AlbumRoom {
public:
    FldStgFloating_AlbumC(FldStgMapControl* map, const FloatingLIST_I& row);

    void ChangeBGM();

private:
    void _LocalSettingBeforeResourceLoad() override;
    void _LocalRegistCollectResources() override;
    void _LocalStartUpSetting() override;
};

// Its key is the grandfather's own.
class FldStgFloating_AlbumD final : public AlbumRoom {
public:
    FldStgFloating_AlbumD(FldStgMapControl* map, const FloatingLIST_I& row);

private:
    void _LocalSettingBeforeResourceLoad() override;
    void _LocalStartUpSetting() override;
};

}  // namespace FldStg::Fnl::Album
