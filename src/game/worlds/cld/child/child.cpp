/*
 * Builds the children's room and keeps its objects in step with what has been done in its three
 * close-ups. The Mirror functions read the progress and switch objects or their parts on and off;
 * each is handed to a MirroredZoom together with its close-up. The stacking toy goes further: its
 * towers come from the progress at load, and afterwards from the OutData that its close-up hands
 * back through the area.
 */
#include "game/worlds/cld/child/child.h"

#include "catalogue/rsrc_scene.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "enums/Popup.PopupWindowManager.eKIND.h"
#include "game/works/cats/moya.h"
#include "game/worlds/cld/child/hanoi.h"
#include "game/worlds/cld/cld_works.h"

namespace FldStg::Cld::Child {

namespace {

constexpr ObjectID kToyBox = scn_03_27_cld_cld_prf_03_27_act_cld_toy;
constexpr ObjectID kBear = scn_03_27_cld_cld_prf_03_27_act_cld_pencil;
constexpr ObjectID kBearsCandle = scn_03_27_cld_cld_prf_03_27_act_cld_candl;
constexpr ObjectID kPegs[] = {scn_03_27_cld_cld_prf_03_27_act_cld_han_rod_L,
                              scn_03_27_cld_cld_prf_03_27_act_cld_han_rod_C,
                              scn_03_27_cld_cld_prf_03_27_act_cld_han_rod_R};

void MirrorToyBox() {
    // States are compared by their order, so the door is shown before GetItem and gone from there
    // on; a new state has to be placed on the right side of it.
    ShowPart(kToyBox, "door", Progress()._Child.toyState < ToyState::GetItem);
}

void MirrorBear() {
    const FldStgProgressCtrl_Child& child = Progress()._Child;
    // Two thresholds act on the candle: from FallCdlGetWait it lies dropped instead of hanging in
    // the jaw, and from FallCdlGot it is hidden altogether.
    const bool has_dropped = child.pencilState >= PencilState::FallCdlGetWait;
    ShowPart(kBear, "bear", !has_dropped);
    ShowPart(kBear, "bear_in_order", has_dropped);
    ShowPart(kBearsCandle, "in_jaw", !has_dropped);
    ShowPart(kBearsCandle, "dropped", has_dropped);
    FldStgCtrlWork::SetShown(kBearsCandle, child.pencilState < PencilState::FallCdlGot);
    FldStgCtrlWork::SetShown(scn_03_27_cld_cld_prf_03_27_act_cld_mouse, !child.isGetCScrew);  // it holds the corkscrew
}

void MirrorSticks() {
    // The left peg has no flag here and stays as the scene has it.
    FldStgCtrlWork::SetShown(kPegs[Center], Progress()._Child.isPlaceStickCenter);
    FldStgCtrlWork::SetShown(kPegs[Right], Progress()._Child.isPlaceStickRight);
}

// The toy in the room, whose monkeys sit as she has left them in the close-up.
class FSCW_GimickZoomHanoiCtrl final : public MirroredZoom {
public:
    explicit FSCW_GimickZoomHanoiCtrl(FldStgFloatingControl* area)
        : MirroredZoom(area, {scn_03_27_cld_cld_prf_03_27_act_cld_hanoi, stCld_13, MirrorSticks}) {}

private:
    void Initialize() override {
        MirroredZoom::Initialize();
        ShowMonkeys(TowersAtLoad(Progress()._Child));
    }

    void Update() override {
        const auto handed_back = std::dynamic_pointer_cast<ZoomContentHanoi::OutData>(area().ReqGetParamZoomNazotoki());
        // The area's result may be null or of another type; the cast then yields null and the
        // monkeys stay as they are. Otherwise its pointer is compared with the last one, so a
        // result is shown once and not on each update.
        if (handed_back != nullptr && std::exchange(m_outData, handed_back) != handed_back) {
            ShowMonkeys(m_outData->towers);
        }
    }

    // Each peg has a monkey of every size for every level, the top level first.
    static void ShowMonkeys(const Towers& towers) {
        for (std::size_t peg = 0; peg < towers.size(); ++peg) {
            const std::vector<engine::SceneObject*> monkeys = ObjectOf(kPegs[peg]).FindAllBelowStartingWith("prf_");
            for (std::size_t i = 0; i < monkeys.size(); ++i) {
                // The index runs through the sizes of one level and then goes a level down, so
                // this relies on the order in which the objects are found. If there were 3 sizes,
                // index 4 would be level 3 - 1 - 4 / 3 = 1 and size 4 % 3 = 1.
                const std::size_t level = kMonkeyCount - 1 - i / kMonkeyCount;
                const auto size = static_cast<Monkey>(i % kMonkeyCount);
                // At most one size matches on a level. Levels above the tower's height show none,
                // and that check must come first, as the lookup would run past the tower's end.
                monkeys[i]->SetActive(level < towers[peg].size() && towers[peg][level] == size);
            }
        }
    }

    std::shared_ptr<ZoomContentHanoi::OutData> m_outData;
};

}  // namespace

FldStgFloating_Child::FldStgFloating_Child(FldStgMapControl* map, const FloatingLIST_I& row)
    : FldStgFloatingControl(map, row) {
    constexpr ObjectID kStart = scn_03_27_cld_cld_prf_03_27_ApStart_Girl_A;
    m_LoadScnID = scn0327cldcld;
    m_AreaPointParamsList = {
        {kStart, kStart, scn_03_27_cld_cld_prf_03_27_ApWarp_cld_A, eFloatingID::Ad1, eAreaPointID::B},
    };
    m_ZoomNazotokiList = {stCld_11, stCld_12, stCld_13};
}

void FldStgFloating_Child::_LocalSettingBeforeResourceLoad() {
    FldStgProgressCtrl_Child& child = Progress()._Child;
    AddWork<MirroredZoom>({kToyBox, stCld_11, MirrorToyBox});
    AddWork<CatAnnouncement>({.popup = PopupKind::CAT_GREEN, .when = child.isGetGreBell});
    AddWork<MirroredZoom>({kBear, stCld_12, MirrorBear});
    AddWork<FSCW_GimickZoomHanoiCtrl>();
    AddWork<GimickMoyaEatCtrl_2ndCommon>({.targetObjectId = scn_03_27_cld_cld_prf_03_27_obj_moy_cld,
                                          .moyaTl = scn_03_27_cld_cld_tl_03_27_que_cld_04_04_moya,
                                          .done = child.isMoyaEat});
    AddWork<FSCW_CommonGetItem>(
        {.objId = scn_03_27_cld_cld_prf_03_27_obj_stick, .itemId = eItemID::Cld_STICK_B, .done = child.isGetStickB});
}

}  // namespace FldStg::Cld::Child
