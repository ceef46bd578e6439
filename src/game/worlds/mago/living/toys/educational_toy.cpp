#include "game/worlds/mago/living/toys/educational_toy.h"

#include <algorithm>
#include <cmath>

#include "catalogue/dev_mat.h"
#include "engine/base/lists.h"
#include "engine/picture/line_renderer.h"
#include "engine/scene/scene_object.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/system/input/game_input_manager.h"
#include "game/zoom/puzzle.h"
#include "middle/resource/resource_manager.h"

namespace FldStg::Mago::Living {

namespace {

using engine::Vector2;
using Zoom::GridIndex;
using Puzzle = FldStgProgressCtrl_Living::GimmickState;

enum Part { PNL_BEA, PNL_DUC, PNL_SQU, BASE, PHO_C, COV };

constexpr Slot kParts[] = {
    Slot(BASE, prf0306quetoybase).At(0.0f, 0.0f, 1.0f),
    Slot(PHO_C, prf0306quetoyphoC).At(0.013f, -0.066f, 0.8f).Tapped().Hidden(),
    Slot(COV, prf0306quetoycov).At(0.0f, 0.0f, 0.7f),
    Slot(PNL_BEA, prf0306quetoypnlbea).AtDepth(0.3f).Touched(),
    Slot(PNL_DUC, prf0306quetoypnlduc).AtDepth(0.3f).Touched(),
    Slot(PNL_SQU, prf0306quetoypnlsqu).AtDepth(0.3f).Touched(),
};

// By panel. Cells are column and row, from the top left.
// The answer. Clue: the ways in educational_toy.svg. Hint: spr0306hntimgCans04 and 05, ST5_PIECE_C_1_9_ANSWER.
constexpr struct {
    engine::Color colour;
    GridIndex route[9];
} kAnimals[] = {
    {{1.0f, 0.0f, 0.0f, 1.0f}, {{1, 1}, {2, 1}, {2, 2}, {1, 2}, {0, 2}, {0, 1}, {0, 0}, {1, 0}, {2, 0}}},
    {{0.0f, 1.0f, 1.0f, 1.0f}, {{2, 0}, {1, 0}, {0, 0}, {0, 1}, {1, 1}, {2, 1}, {2, 2}, {1, 2}, {0, 2}}},
    {{0.0f, 1.0f, 0.0f, 1.0f}, {{0, 2}, {1, 2}, {2, 2}, {2, 1}, {2, 0}, {1, 0}, {0, 0}, {0, 1}, {1, 1}}},
};

constexpr struct {
    Part panel;
    Zoom::SoundID sound;
    float behind;  // its panel
} kRedraws[] = {
    {PNL_DUC, snd0306setoylinblu, -0.01f},
    {PNL_BEA, snd0306setoylinred, -0.02f},
    {PNL_SQU, snd0306setoylingre, -0.03f},
};

constexpr int kSide = 3;
constexpr float kTrailWidth = 0.05f;
constexpr float kTrailRaise = 0.05f;
constexpr float kTrailGap = 0.1f;   // in depth
constexpr float m_moveTime = 0.3f;  // of a cell, when they are drawn again
constexpr auto m_mat = kvatRsrc::DevMat::eID::matSpriteUnlitDefault;

Vector2 CentreOf(GridIndex cell) {
    return {static_cast<float>(cell.x) - 1.0f, 0.95f - static_cast<float>(cell.y)};
}

// The neighbour that the finger pulls towards; perhaps beyond the edge.
GridIndex Towards(GridIndex cell, Vector2 finger) {
    const Vector2 pull = finger - CentreOf(cell);
    if (std::abs(pull.x) >= std::abs(pull.y)) {
        return {cell.x + (pull.x > 0.0f ? 1 : -1), cell.y};
    }
    return {cell.x, cell.y + (pull.y > 0.0f ? -1 : 1)};
}

}  // namespace

Zoom_GimmickEducationalToy::Zoom_GimmickEducationalToy()
    : AreaCloseUp(kParts, {snd1000secompzlgrab, snd1000secompzlselcancel, snd0306setoyput, snd0306setoylinblu,
                           snd0306setoylinred, snd0306setoylingre, snd0306setoyopncov, m_mat}) {}

void Zoom_GimmickEducationalToy::ContentInit() {
    for (const Part part : {PNL_BEA, PNL_DUC, PNL_SQU}) {
        auto* line = The(part).object().Add<engine::LineRenderer>();
        line->SetMaterial(kvatMiddle::ResourceManager::GetLoadedResource(m_mat));
        line->start_width = line->end_width = kTrailWidth;
        line->start_color = line->end_color = kAnimals[part].colour;
        m_info[part] = {part, {}, line, part};
    }
    SetObjInit();
}

void Zoom_GimmickEducationalToy::ContentLocalStart() {
    if (Record().IsEduToyClear()) {
        SetObjSuccess();
    }
}

void Zoom_GimmickEducationalToy::SetObjInit() {
    for (PanelInfo& panel : m_info) {
        panel.m_moved = {kAnimals[panel.m_code].route[0]};
        The(panel.m_code).CentreOn(CentreOf(panel.m_moved.back()));
    }
    DrawLine();
}

void Zoom_GimmickEducationalToy::SetObjSuccess() {
    Hide({COV, PNL_BEA, PNL_DUC, PNL_SQU});
    The(PHO_C).Show(!Record().IsGetPhotoC());
}

void Zoom_GimmickEducationalToy::ContentRunning() {
    for (PanelInfo& panel : m_info) {
        if (The(panel.m_code).IsTriggered()) {
            Grab(panel);
        }
    }
    if (m_nowTouch == nullptr) {
        return;
    }
    const bool is_held = IsFingerDown() || Game::Common::GameInputManager::IsPress();  // perhaps beside the window
    if (!is_held || !Drag(*m_nowTouch)) {
        LetGo(*std::exchange(m_nowTouch, nullptr));
    }
    DrawLine();
}

// Its trail comes to the top.
void Zoom_GimmickEducationalToy::Grab(PanelInfo& panel) {
    m_nowTouch = &panel;
    m_startPos = panel.m_moved.back();
    Sound(snd1000secompzlgrab);
    for (PanelInfo& each : m_info) {
        if (&each == &panel) {
            each.m_priority = 0;
        } else if (each.m_priority == 0 ||
                   (each.m_priority == 1 && !engine::Contains(m_info, 2, &PanelInfo::m_priority))) {
            ++each.m_priority;
        }
    }
}

// Past half way it steps on, or back along its trail. False when it was pulled onto an older cell of that.
bool Zoom_GimmickEducationalToy::Drag(PanelInfo& panel) {
    std::vector<Cell>& trail = panel.m_moved;
    const Vector2 centre = CentreOf(trail.back());
    const Cell next = Towards(trail.back(), Finger());
    const Vector2 way = CentreOf(next) - centre;
    const float along = MoveCheck(next) ? std::min(Dot(Finger() - centre, way), 1.0f) : 0.0f;
    The(panel.m_code).CentreOn(centre + way * along);
    if (along <= 0.5f) {
        return true;
    }
    if (trail.size() >= 2 && next == trail[trail.size() - 2]) {
        trail.pop_back();
    } else if (!engine::Contains(trail, next)) {
        trail.push_back(next);
    } else {
        return along < 1.0f;
    }
    return true;
}

bool Zoom_GimmickEducationalToy::MoveCheck(Cell cell) const {
    const bool is_on_board = cell.x >= 0 && cell.x < kSide && cell.y >= 0 && cell.y < kSide;
    return is_on_board &&
           std::ranges::none_of(m_info, [cell](const PanelInfo& each) { return each.m_moved.back() == cell; });
}

void Zoom_GimmickEducationalToy::LetGo(PanelInfo& panel) {
    The(panel.m_code).CentreOn(CentreOf(panel.m_moved.back()));
    Sound(panel.m_moved.back() == m_startPos ? snd1000secompzlselcancel : snd0306setoyput);
}

void Zoom_GimmickEducationalToy::DrawLine() {
    for (const PanelInfo& panel : m_info) {
        DrawTrail(panel, panel.m_moved.size(), The(panel.m_code).Centre(),
                  kTrailGap * static_cast<float>(panel.m_priority + 1));
    }
}

// Through its first cells, and on to `end`.
void Zoom_GimmickEducationalToy::DrawTrail(const PanelInfo& panel, std::size_t cells, Vector2 end, float behind) {
    const float depth = The(panel.m_code).object().transform().Position().z + behind;
    std::vector<engine::Vector3>& points = panel.m_renderer->points;
    const auto add = [&](Vector2 place) { points.push_back({place.x, place.y + kTrailRaise, depth}); };
    points.clear();
    for (const Cell cell : std::span(panel.m_moved).first(cells)) {
        add(CentreOf(cell));
    }
    add(end);
}

bool Zoom_GimmickEducationalToy::IsEnableOK() {
    return std::ranges::any_of(m_info, [](const PanelInfo& panel) { return panel.m_moved.size() > 1; });
}

eValidateResult Zoom_GimmickEducationalToy::Validate() {
    const auto has_walked = [](const PanelInfo& panel) {
        return std::ranges::equal(panel.m_moved, kAnimals[panel.m_code].route);
    };
    return std::ranges::all_of(m_info, has_walked) ? eValidateResult::SuccessContinue : eValidateResult::Failure;
}

// A frame of drawing the trails again, one after the other.
Zoom::eReadyStep Zoom_GimmickEducationalToy::SuccessActionReady() {
    if (!m_redraw) {
        for (const PanelInfo& panel : m_info) {
            panel.m_renderer->points.clear();
        }
        m_redraw = {.step = Tween(m_moveTime)};
        Sound(kRedraws[0].sound);
    }
    auto& [turn, cells, step] = *m_redraw;
    const PanelInfo& panel = m_info[kRedraws[turn].panel];
    step.Step();
    DrawTrail(panel, cells, Lerp(CentreOf(panel.m_moved[cells - 1]), CentreOf(panel.m_moved[cells]), step.Rate()),
              kRedraws[turn].behind);
    if (!step.IsOver()) {
        return Zoom::eReadyStep::ReadyUp;
    }
    step = Tween(m_moveTime);
    if (++cells == panel.m_moved.size()) {
        if (++turn == std::size(kRedraws)) {
            return Zoom::eReadyStep::ReadyOn;
        }
        cells = 1;
        Sound(kRedraws[turn].sound);
    }
    return Zoom::eReadyStep::ReadyUp;
}

bool Zoom_GimmickEducationalToy::IsEndActionSuccess() {
    Record().eduToyState = Puzzle::Clear;
    SetObjSuccess();
    Sound(snd0306setoyopncov);
    return true;
}

void Zoom_GimmickEducationalToy::OfferItems() {
    if (Take(PHO_C, eItemID::Mgo_PHOTO_C)) {
        Record().eduToyState = Puzzle::GetPhoto;
    }
}

}  // namespace FldStg::Mago::Living
