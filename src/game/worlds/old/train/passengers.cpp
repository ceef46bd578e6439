#include "game/worlds/old/train/passengers.h"

#include "catalogue/rsrc_anim.h"
#include "catalogue/rsrc_hie_template.h"
#include "game/characters/cast/cats.h"
#include "game/worlds/old/old_map_control.h"

namespace FldStg::Old::Train {

namespace {

using namespace kvatRsrc::Names;
using BlackCat = Character::Cat::scr_CharaCatBlkControl;

enum class Journey { StaysAboard, VisitsThePark, EndsAtThePark, EndsAfterThePark };
using enum Journey;

constexpr struct Passenger {
    Common::ObjectID object;
    Common::ObjectID body;
    Common::AnimID idle;
    Journey journey;
} kPassengers[] = {
    {scn_03_30_old_tra_prf_03_30_obj_mou_pap, scn_03_30_old_tra_prf_03_28_obj_mou_pap_ani, ani0330objmoupapsadidl,
     VisitsThePark},
    {scn_03_30_old_tra_prf_03_30_obj_mou_mom, scn_03_30_old_tra_prf_03_28_obj_mou_mom_ani, ani0330objmoumomsadidl,
     VisitsThePark},
    {scn_03_30_old_tra_prf_03_30_obj_mou_gmo, scn_03_30_old_tra_prf_03_30_obj_mou_gmo_ani, ani0330objmougmodefidl,
     EndsAtThePark},
    {scn_03_30_old_tra_prf_03_30_obj_mou_kid, scn_03_30_old_tra_prf_03_28_obj_mou_kid_ani, ani0330objmoukiddefidl,
     VisitsThePark},
    {scn_03_30_old_tra_prf_03_30_obj_pen_mom, scn_03_30_old_tra_prf_03_30_obj_pen_mom_ani, ani0330objpenmomsitidl,
     StaysAboard},
    {scn_03_30_old_tra_prf_03_30_obj_pen_kid, scn_03_30_old_tra_prf_03_30_obj_pen_kid_ani, ani0330objpenkidsitidl,
     StaysAboard},
    {scn_03_30_old_tra_prf_03_30_obj_chr_pur, scn_03_30_old_tra_prf_03_30_obj_chr_pur_ani, ani0330objchrpuridl,
     StaysAboard},
    {scn_03_30_old_tra_prf_03_30_obj_cat_whi, scn_03_30_old_tra_prf_03_30_obj_cat_whi_ani, ani0330objcatwhiidl,
     EndsAfterThePark},
};

bool IsAboard(Journey journey, State state) {
    switch (journey) {
        case VisitsThePark:
            return state != State::Event4;
        case EndsAtThePark:
            return state < State::Event4;
        case EndsAfterThePark:
            return state <= State::Event4;
        case StaysAboard:
            break;
    }
    return true;
}

}  // namespace

engine::Task<> FSCW_GimickCharaCtrl::LoadAsync() {
    for (const Passenger& passenger : kPassengers) {
        ReqAddLoadResource(passenger.idle);
    }
    return {};
}

void FSCW_GimickCharaCtrl::InitializeSetting() {
    for (std::size_t i = 0; i < m_bodies.size(); ++i) {
        m_bodies[i].SetObject(ObjectOf(kPassengers[i].body));
    }
    m_blackCat = BlackCat::HierTemplateInitSetting(scn_03_30_old_tra_prf_10_11_cat_fst);
    map().m_CharaBaseControls.push_back(m_blackCat);
    m_blackCat->ReqOrderIdleMotion(BlackCat::eAcpCatBlkID::EgyIdle, false);
}

// Between the two halves of an event everybody stays as he is.
void FSCW_GimickCharaCtrl::_LocalStartUpSetting() {
    if (const State state = Progress()._Train.state; state != State::AD && state != State::Event10_1) {
        ShowAsIn(state);
    }
}

void FSCW_GimickCharaCtrl::ShowAsIn(State state) {
    for (std::size_t i = 0; i < m_bodies.size(); ++i) {
        SetShown(kPassengers[i].object, IsAboard(kPassengers[i].journey, state));
        m_bodies[i].Loop(kPassengers[i].idle);
    }
    if (state == State::Event10_3) {
        m_blackCat->object().SetActive(false);
    }
}

}  // namespace FldStg::Old::Train
