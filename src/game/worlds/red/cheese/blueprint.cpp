#include "game/worlds/red/cheese/blueprint.h"

#include <algorithm>
#include <cmath>

#include "engine/base/lists.h"
#include "engine/run/clock.h"
#include "game/zoom/puzzle.h"

namespace FldStg::Red::Cheese {

using engine::Vector2;

namespace {

enum class Part { Base, Blue, Green, Red, White, Yellow };

}  // namespace

struct GimickMouseBluePrint::Block {
    Part part;
    char letter;
    int width, height;
    std::string_view cells;  // row by row from the top
};

namespace {

using Block = GimickMouseBluePrint::Block;

constexpr float kBlockDepth = 0.9f;

constexpr Slot kParts[] = {
    Slot(Part::Base, prf0302quechebase).At(0.0f, 0.0f, 1.0f),
    Slot(Part::Blue, prf0302quechebloblu).At(0.928f, 0.032f, kBlockDepth).Touched().Masked(),
    Slot(Part::Green, prf0302quecheblogre).At(0.722f, -1.034f, kBlockDepth).Touched().Masked(),
    Slot(Part::Red, prf0302quecheblored).At(1.987f, -0.19f, kBlockDepth).Touched().Masked(),
    Slot(Part::White, prf0302quecheblowhi).At(0.722f, 1.031f, kBlockDepth).Touched().Masked(),
    Slot(Part::Yellow, prf0302quechebloyel).At(2.013f, 1.028f, kBlockDepth).Touched().Masked(),
};

constexpr Block kBlocks[] = {
    {Part::Blue, 'B', 3, 2, "B..BBB"},  //
    {Part::Green, 'G', 2, 2, "GG.G"},   //
    {Part::Red, 'R', 1, 1, "R"},        //
    {Part::White, 'W', 2, 2, ".WWW"},   //
    {Part::Yellow, 'Y', 3, 2, "YY..YY"},
};

// The answer. Clue: the outline in blueprint.svg. Hint: spr0302hntimgBans00 and 01, ST1_PIECE_B_1_0_ANSWER.
constexpr std::string_view kAnswer[] = {
    "....R",  //
    "...GG",  //
    "..YYG",  //
    ".WBYY",  //
    "WWBBB",
};

constexpr char kFree = '.';
constexpr std::string_view kFreeRow = ".....";
constexpr int m_panelMax = 5;
constexpr float m_blockSize = 0.48f;
constexpr Vector2 m_panelPos{-1.2f, 0.0f};
constexpr float m_tapTime = 0.1f;  // a shorter drag places nothing
constexpr float kTrayScale = 0.9f;
constexpr float kLift = 0.1f;

// Where the middle of a block of so many cells comes to lie: in a cell's middle, or on an edge. None off the board.
std::optional<float> Snapped(float middle, int cells) {
    const float half = static_cast<float>(cells) / 2.0f;
    const float snapped = cells % 2 == 1 ? std::floor(middle) + 0.5f : std::nearbyint(middle);
    const auto fits = [](float at, float margin) { return at >= margin && at <= m_panelMax - margin; };
    return fits(middle, half - 0.5f) && fits(snapped, half) ? std::optional(snapped) : std::nullopt;
}

}  // namespace

GimickMouseBluePrint::GimickMouseBluePrint()
    : CloseUp(kParts, {snd1000secompzlgrab, snd1000secompzlset, snd0302sechepzlblkcancel}) {}

void GimickMouseBluePrint::ContentLocalStart() {
    CloseUp::ContentLocalStart();
    PushRESET();
}

bool GimickMouseBluePrint::IsEnableRESET() {
    return !isCompleted && std::ranges::any_of(m_panel, [](const std::string& row) { return row != kFreeRow; });
}

void GimickMouseBluePrint::PushRESET() {
    m_panel.fill(std::string(kFreeRow));
    m_moving = nullptr;
    for (const Block& block : kBlocks) {
        SendToTray(block);
    }
}

eValidateResult GimickMouseBluePrint::Validate() {
    if (isCompleted || !std::ranges::equal(m_panel, kAnswer)) {
        return eValidateResult::None;
    }
    isCompleted = true;
    return eValidateResult::Success;
}

void GimickMouseBluePrint::ContentRunning() {
    if (m_moving == nullptr && Noticed() != nullptr && Noticed()->IsTriggered()) {
        Grab();
    }
    if (m_moving == nullptr) {
        return;
    }
    if (IsFingerDown() && !IsFingerLifted()) {
        m_countTime += engine::clock::FrameTime();
        The(m_moving->part).CentreOn(Finger());
    } else {
        Drop(*std::exchange(m_moving, nullptr));
    }
}

// The boxes of blocks on the board overlap, so the cell under the finger decides first.
void GimickMouseBluePrint::Grab() {
    const Vector2 finger = InCells(Finger());
    const int column = engine::ToInt(std::floor(finger.x));
    const int row = engine::ToInt(std::floor(m_panelMax - finger.y));
    if (column >= 0 && column < m_panelMax && row >= 0 && row < m_panelMax) {
        m_moving = engine::FindIn(kBlocks, m_panel[row][column], &Block::letter);
    }
    if (m_moving == nullptr) {
        m_moving = engine::FindIn(kBlocks, static_cast<Part>(Noticed()->part().value), &Block::part);
    }
    for (std::string& cells : m_panel) {
        std::ranges::replace(cells, m_moving->letter, kFree);
    }
    Prop& prop = The(m_moving->part);
    prop.SetScale(1.0f);
    prop.MoveTo({prop.Place().xy(), kBlockDepth - kLift});
    m_countTime = 0.0f;
    Sound(snd1000secompzlgrab);
}

void GimickMouseBluePrint::Drop(const Block& block) {
    if (m_countTime >= m_tapTime && SetPanel(block)) {
        Sound(snd1000secompzlset);
    } else {
        SendToTray(block);
        Sound(snd0302sechepzlblkcancel);
    }
}

bool GimickMouseBluePrint::SetPanel(const Block& block) {
    Prop& prop = The(block.part);
    const Vector2 middle = InCells(prop.Centre());
    const std::optional<float> across = Snapped(middle.x, block.width);
    const std::optional<float> up = Snapped(middle.y, block.height);
    if (!across || !up) {
        return false;
    }
    const int left = engine::ToInt(*across - static_cast<float>(block.width) / 2.0f);
    const int top = engine::ToInt(m_panelMax - *up - static_cast<float>(block.height) / 2.0f);
    auto filled = m_panel;
    for (int i = 0; i < std::ssize(block.cells); ++i) {
        if (block.cells[i] != kFree &&
            std::exchange(filled[top + i / block.width][left + i % block.width], block.letter) != kFree) {
            return false;
        }
    }
    m_panel = filled;
    prop.GoHome();  // for its depth
    prop.CentreOn(Corner() + Vector2{*across, *up} * m_blockSize);
    return true;
}

void GimickMouseBluePrint::SendToTray(const Block& block) const {
    The(block.part).GoHome();
    The(block.part).SetScale(kTrayScale);
}

Vector2 GimickMouseBluePrint::Corner() const {
    constexpr float kHalf = m_panelMax * m_blockSize / 2.0f;
    return The(Part::Base).Centre() + m_panelPos - Vector2{kHalf, kHalf};
}

Vector2 GimickMouseBluePrint::InCells(Vector2 point) const {
    return (point - Corner()) / m_blockSize;
}

}  // namespace FldStg::Red::Cheese
