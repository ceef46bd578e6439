/*
 * Keeps up to three visitors at the spots of the home and runs the greeting of one of them. A Seat
 * ties a spot to an arrival time and a visitor, who may be missing; the constructor rebuilds the
 * seats from the saved game, and AddChara fills one and stores it. Start picks the visitor of a
 * spot, and then Update leads through the steps: act, wait for the heart to burst, give the stamp,
 * wait for its card, end.
 */
#include "game/home/visitors/visit_chara_controller.h"

#include <algorithm>

#include "engine/base/lists.h"
#include "engine/base/random.h"
#include "engine/physics2d/collider2d.h"
#include "enums/Popup.PopupWindowManager.eKIND.h"
#include "game/home/stamp_card/popup_window_stamp_card.h"
#include "game/home/visitors/visit_chara_data.h"
#include "game/home/visitors/visitor_analytics.h"
#include "game/popups/popup_window_manager.h"
#include "game/save/home_sections.h"
#include "game/save/save_data_manager.h"

namespace Home::VisitChara {

using Popup::PopupWindowManager::eKIND;
using Popup::PopupWindowManager::eRESULT;
namespace SaveDataManager = SaveData::SaveDataManager;

namespace {

constexpr ePOS kSpots[] = {ePOS::LEFT, ePOS::CENTER, ePOS::RIGHT};

constexpr std::int64_t kTicksPerMinute = 600'000'000;
constexpr std::int64_t kStay = 30 * kTicksPerMinute;

bool IsTimeLimit(std::int64_t arrival) {
    // An arrival of 0 has no limit. At exactly 30 minutes the stay is over.
    return arrival != 0 && engine::clock::UniversalTicks() - arrival >= kStay;
}

int StampsOf(Popup::BaitBowlData::eCHARA visitor) {
    return SaveDataManager::GetBaitBowlData().GetStampNum(visitor);
}

}  // namespace

void VisitCharaController::SetLoadResource() {
    VisitCharaData::SetLoadResource();
    Popup::PopupWindowStampCard::SetLoadResource();
}

// --- Who is there ---------------------------------------------------------------------------------------------------

VisitCharaController::VisitCharaController(HierarchyObject::HierarchyObjectGroup& group, const Spots& spots)
    : m_HieGroup(&group), m_PosList(spots.begin(), spots.end()) {
    SaveData::BaitBowlData data = SaveDataManager::GetBaitBowlData();
    for (const ePOS spot : kSpots) {
        // CreateChara turns it on again for a visitor who is shown.
        ColliderOf(spot).SetEnabled(false);
        const SaveData::VisitCharaData& saved = *data.GetVisitCharaData(spot);
        if (saved.eChara == eCHARA::NONE) {
            continue;
        }
        Seat& seat = m_CharaList.emplace_back(Seat{spot, saved.createTimeTick, nullptr});
        // Asked only here, so a visitor whose time runs out later isn't sent away before the
        // controller is made again. The seat is kept without a visitor, and its spot still counts
        // as taken.
        if (IsTimeLimit(seat.arrival)) {
            continue;
        }
        CreateChara(seat, saved.eChara);
        if (saved.isHaveHeart) {
            SetHeart(seat);
        }
    }
}

VisitCharaController::~VisitCharaController() = default;

void VisitCharaController::ChrCtrlUpdate() {
    for (const Seat& seat : m_CharaList) {
        if (seat.visitor) {
            seat.visitor->Update();
        }
    }
}

bool VisitCharaController::IsCheckChara(ePOS ePos) const {
    const Seat* seat = engine::FindIn(m_CharaList, ePos, &Seat::spot);
    return seat != nullptr && seat->visitor;
}

void VisitCharaController::AddChara(eCHARA eChara, ePOS pos) {
    // pos is only a wish: the seat may be elsewhere, so seat.spot is what gets saved.
    Seat& seat = CheckChara(eChara, pos);
    // Sets the arrival that is saved below. For a visitor who is already there, the 30 minutes
    // begin again.
    SetHeart(seat);

    SaveData::BaitBowlData data = SaveDataManager::GetBaitBowlData();
    data.SetVisitCharaData(seat.spot, {eChara, seat.arrival, true});
    SaveDataManager::SetBaitBowlData(data);
}

// Its own seat if it is there already, else a free one, else that of whoever came first.
VisitCharaController::Seat& VisitCharaController::CheckChara(eCHARA eChara, ePOS pos) {
    for (Seat& seat : m_CharaList) {
        if (seat.visitor && seat.visitor->Chara() == eChara) {
            return seat;
        }
    }
    const bool has_room = m_CharaList.size() < std::size(kSpots);
    // With arrivals 100, 50 and 70 the second seat is taken over. A new seat has arrival 0 until
    // AddChara calls SetHeart.
    Seat& seat = has_room ? m_CharaList.emplace_back(Seat{ChooseFreeSpot(pos), 0, nullptr})
                          : *std::ranges::min_element(m_CharaList, {}, &Seat::arrival);
    CreateChara(seat, eChara);
    return seat;
}

ePOS VisitCharaController::ChooseFreeSpot(ePOS wish) const {
    std::vector<ePOS> free(std::begin(kSpots), std::end(kSpots));
    for (const Seat& seat : m_CharaList) {
        std::erase(free, seat.spot);
    }
    // There is a free spot, as CheckChara asks only while fewer than three seats exist. With LEFT
    // and CENTER taken and LEFT wished for, RIGHT is what remains.
    return engine::Contains(free, wish) ? wish : free[engine::random::Range(0, static_cast<int>(free.size()))];
}

void VisitCharaController::ResetChara() {
    for (Seat& seat : m_CharaList) {
        if (seat.visitor) {
            // Read before CreateChara, which replaces the visitor that knows it.
            const bool had_heart = seat.visitor->HasHeart();
            CreateChara(seat, seat.visitor->Chara());
            if (had_heart) {
                // Not SetHeart, which would set the arrival to now and lengthen the stay.
                seat.visitor->ShowHeart();
            }
        }
    }
}

// In place of whoever sits there. Nobody is to be seen without a recipe.
void VisitCharaController::CreateChara(Seat& seat, eCHARA eChara) {
    if (seat.visitor) {
        seat.visitor->Destroy(*m_HieGroup);
    }
    const Popup::RecipeData* recipe = Popup::BaitBowlData::GetRecipeData(eChara);
    engine::Collider2D& collider = ColliderOf(seat.spot);
    // The collider follows the visitor: it is off where nobody is shown.
    collider.SetEnabled(recipe != nullptr);
    seat.visitor = recipe != nullptr ? engine::Make<VisitCharaData>(*recipe, StampsOf(eChara)) : nullptr;
    if (seat.visitor) {
        seat.visitor->CreateChara(*m_HieGroup, collider.object(), seat.spot);
    }
}

void VisitCharaController::SetHeart(Seat& seat) {
    seat.arrival = engine::clock::UniversalTicks();
    if (seat.visitor) {
        seat.visitor->ShowHeart();
    }
}

// --- A greeting -----------------------------------------------------------------------------------------------------

void VisitCharaController::Start(ePOS ePos) {
    const Seat* seat = engine::FindIn(m_CharaList, ePos, &Seat::spot);
    m_NowChara = seat != nullptr ? seat->visitor.get() : nullptr;
    now_spot_ = ePos;
    // Without a visitor, or with one who isn't in the idle animation, nothing is played and the
    // next Update finishes the greeting.
    m_eStep = m_NowChara && m_NowChara->IsIdleAnim() ? eSTEP::START : eSTEP::END;
}

void VisitCharaController::Update() {
    switch (m_eStep) {
        case eSTEP::START:
            Act();
            break;
        case eSTEP::HEART_WAIT:
            if (m_NowChara->HasHeartBurst()) {
                GiveStamp();
            }
            break;
        case eSTEP::POPUP_WAIT:
            if (Popup::PopupWindowManager::GetResult(eKIND::STAMP_CARD) == eRESULT::OK) {
                m_eStep = eSTEP::END;
            }
            break;
        // END lasts until the next Update, which makes it NONE. A greeting without a heart takes
        // two calls: START to END, then END to NONE.
        case eSTEP::END:
        case eSTEP::NONE:
            m_eStep = eSTEP::NONE;
            break;
    }
}

void VisitCharaController::Act() {
    m_NowChara->Act(StampsOf(m_NowChara->Chara()));
    ReportTouch(m_NowChara->Chara());
    if (m_NowChara->HasHeart()) {
        m_NowChara->BurstHeart();
        m_eStep = eSTEP::HEART_WAIT;
    } else {
        m_eStep = eSTEP::END;
    }
}

// Everything is saved before the card shows it. On a full card the heart brings nothing.
void VisitCharaController::GiveStamp() {
    const eCHARA visitor = m_NowChara->Chara();
    SaveData::BaitBowlData data = SaveDataManager::GetBaitBowlData();
    // This changes the local data and reaches the saved game with SetBaitBowlData below. The heart
    // is used up on a full card too.
    data.GetVisitCharaData(now_spot_)->isHaveHeart = false;
    // Asked before the stamp is added: a card one below STAMP_MAX still takes it, while at
    // STAMP_MAX no card is shown.
    const bool has_room = data.GetStampNum(visitor) < Popup::BaitBowlData::STAMP_MAX;
    if (has_room) {
        data.AddStampNum(visitor);
    }
    SaveDataManager::SetBaitBowlData(data);

    if (has_room) {
        const int stamps = data.GetStampNum(visitor);
        ReportFriendship(visitor, stamps);
        Popup::PopupWindowManager::Show(eKIND::STAMP_CARD,
                                        std::make_shared<Popup::PopupWindowStampCard::SetupData>(visitor, stamps));
        // Comes before Save, so that the stamp and its present are written together.
        SetPresentSaveData(stamps);
    }
    SaveDataManager::Save();
    m_eStep = has_room ? eSTEP::POPUP_WAIT : eSTEP::END;
}

void VisitCharaController::SetPresentSaveData(int pointNum) const {
    const Popup::RecipeData& recipe = m_NowChara->Recipe();
    // Equal, not at least: the present comes with the stamp that reaches the number, not again
    // with later ones.
    if (pointNum == Popup::BaitBowlData::kStampsForMedals) {
        SaveData::MedalData medals = SaveDataManager::GetMedalData();
        medals.MedalCnt += recipe.m_MedalNum;  // whatever the player has: the card has announced them
        SaveDataManager::SetMedalData(medals);
    } else if (pointNum == Popup::BaitBowlData::kStampsForAlbum) {
        SaveData::StampAlbumData album = SaveDataManager::GetStampAlbumData();
        album.SetStatus(recipe.m_eStampID, StampAlbum::StampData::eSTATE::NEW);
        SaveDataManager::SetStampAlbumData(album);
    }
}

}  // namespace Home::VisitChara
