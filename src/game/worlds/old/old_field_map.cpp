#include "game/worlds/old/old_field_map.h"

#include "catalogue/rsrc_hie_template.h"
#include "catalogue/rsrc_scene.h"
#include "engine/scene/scene_object.h"
#include "game/system/objects/show_part.h"
#include "game/worlds/old/old_map_control.h"

namespace FldStg::Old {

namespace {

using namespace kvatRsrc::Names;
using enum MapPattern;
using Place = kvatRsrc::RsrcHieTemplate::eID;

constexpr Place kPlacesOnMap[] = {
    Place{-1},  // the hall
    scn_03_30_old_map_prf_03_00_icn_map_dsk,
    scn_03_30_old_map_prf_03_00_icn_map_tra_0,
    scn_03_30_old_map_prf_03_00_icn_map_sds,
    scn_03_30_old_map_prf_03_00_icn_map_mas,
    scn_03_30_old_map_prf_03_00_icn_map_ma1,
    scn_03_30_old_map_prf_03_00_icn_map_ma2,
    scn_03_30_old_map_prf_03_00_icn_map_ma3,
    scn_03_30_old_map_prf_03_00_icn_map_ma4,
    scn_03_30_old_map_prf_03_00_icn_map_ma5,
    scn_03_30_old_map_prf_03_00_icn_map_ma6,
};

constexpr std::pair<std::string_view, MapPattern> kPictures[] = {
    {"spr_03_30_map_scn_dsk", A},

    {"spr_03_30_map_scn_tra_1", B},  {"spr_03_30_map_stp_trasds", B}, {"spr_03_30_map_scn_sds", B},

    {"spr_03_30_map_scn_tra_2", C},  {"spr_03_30_map_stp_tramas", C}, {"spr_03_30_map_scn_mas", C},
    {"spr_03_30_map_stp_masma1", C}, {"spr_03_30_map_scn_ma1", C},    {"spr_03_30_map_scn_ma2", C},
    {"spr_03_30_map_scn_ma3", C},    {"spr_03_30_map_scn_ma4", C},    {"spr_03_30_map_scn_ma5", C},
    {"spr_03_30_map_scn_ma6", C},

    {"spr_03_30_map_scn_tra_0", D},
};

constexpr std::pair<MapPattern, Place> kPlacesOfTrain[] = {
    {B, scn_03_30_old_map_prf_03_00_icn_map_tra_1},
    {C, scn_03_30_old_map_prf_03_00_icn_map_tra_2},
    {D, scn_03_30_old_map_prf_03_00_icn_map_tra_0},
};

}  // namespace

FldStgFieldMapControlOld::FldStgFieldMapControlOld(FldStgMapControl* map)
    : FldStgFieldMapControl(map, scn0330oldmap, scn_03_30_old_map_prf_03_30_old_map, kPlacesOnMap) {}

void FldStgFieldMapControlOld::UpdateMap(ePattern pattern) {
    ShowOnly(pattern);
    for (const auto& [stop, place] : kPlacesOfTrain) {
        if (stop == pattern) {
            SetIconPlace(eFloatingID::Train, place);
        }
    }
}

void FldStgFieldMapControlOld::ShowOnly(std::optional<ePattern> pattern) const {
    for (const auto& [name, belongs_to] : kPictures) {
        HierarchyObject::ShowPart(*root(), name, belongs_to == pattern);
    }
}

}  // namespace FldStg::Old
