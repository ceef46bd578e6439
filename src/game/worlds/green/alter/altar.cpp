#include "game/worlds/green/alter/altar.h"

#include <algorithm>

#include "catalogue/rsrc_sprite.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/zoom/puzzle.h"

namespace FldStg::Green::Alter {

namespace {

enum class Part { Base, Drawer, DrawerCov, BtnPaw };
// Each of these has a part for every cell of the board, or for every cell that is a button.
constexpr int kSign = 100, kButton = 200, kShadow = 300, kFrame = 400, kTouchArea = 500;

enum eSign { A, B, C, D, E, Blank };
constexpr SpriteID kSigns[] = {spr0305quealtimgA, spr0305quealtimgB, spr0305quealtimgC,
                               spr0305quealtimgD, spr0305quealtimgE, spr0305quealtimgH};

constexpr int kColumns = 3;
constexpr int kCells = 12;
constexpr float kRowY[] = {1.24f, 0.41f, -0.41f, -1.24f};
constexpr float kSignDepth = Zoom::CloseUp::kUsualDepth + 0.8f;
constexpr std::string_view kButtonNames[] = {"top_button", "middle_button", "bottom_button"};

}  // namespace

struct ZoomAltar::Board {
    float columnX[kColumns];
    bool isMirrored;
    int buttons[3];  // cells, row by row from the top left
    eItemID reward;
    Zoom::PrefabID base, drawer, cover, paw;
    float openCoverX;
    AltarSteps FldStgProgressCtrl_Alter::*steps;
};

namespace {

// clang-format off
// The left altar's board. The right one is its mirror image, and neither has its buttons where the other has them.
// The answer. Clue: the other altar, altars.svg. Hint: spr0305hntimgAans00 and 01, ST4_PIECE_A_3_1_ANSWER.
constexpr eSign kPattern[kCells] = {
    A, A, B,
    C, C, D,
    E, E, A,
    B, B, D,
};

constexpr ZoomAltar::Board kBoards[] = {
    {.columnX = {0.12f, 0.95f, 1.78f},
     .isMirrored = false,
     .buttons = {0, 3, 7},
     .reward = eItemID::Grn_PAWBTN_C,
     .base = prf0305quealtbaseL, .drawer = prf0305quealtdrwL,
     .cover = prf0305quealtdrwcovL, .paw = prf0305quealtobjpawC,
     .openCoverX = -3.2f,
     .steps = &FldStgProgressCtrl_Alter::altarLeftSteps},
    {.columnX = {-1.78f, -0.95f, -0.12f},
     .isMirrored = true,
     .buttons = {1, 3, 9},
     .reward = eItemID::Grn_PAWBTN_A,
     .base = prf0305quealtbaseR, .drawer = prf0305quealtdrwR,
     .cover = prf0305quealtdrwcovR, .paw = prf0305quealtobjpawA,
     .openCoverX = 3.2f,
     .steps = &FldStgProgressCtrl_Alter::altarRightSteps},
};
// clang-format on

void MoveToDepth(Prop& part, float depth) {
    part.MoveTo({part.Place().xy(), depth});
}

eSign SignIn(int cell, const ZoomAltar::Board& board) {
    const int column = cell % kColumns;
    return kPattern[board.isMirrored ? cell - column + (kColumns - 1 - column) : cell];
}

}  // namespace

ZoomAltar::ZoomAltar(Side side)
    : AreaCloseUp({}, {snd0305sepnlselstn, snd0303seireshlswitch}), m_board(kBoards[static_cast<int>(side)]) {
    AddSlot(Slot(Part::Base, m_board.base));
    AddSlot(Slot(Part::Drawer, m_board.drawer));
    AddSlot(Slot(Part::DrawerCov, m_board.cover));
    AddSlot(Slot(Part::BtnPaw, m_board.paw).Tapped().Hidden());

    const auto in_cell = [this](int first, int cell, Zoom::PrefabID from) {
        return Slot(first + cell, from).At(m_board.columnX[cell % kColumns], kRowY[cell / kColumns]);
    };
    for (int cell = 0; cell < kCells; ++cell) {
        AddSlot(in_cell(kSign, cell, prf0305quealtimg).AtDepth(kSignDepth).Dial(kSigns));
    }
    for (std::size_t i = 0; i < std::size(kButtonNames); ++i) {
        const int cell = m_board.buttons[i];
        AddSlot(in_cell(kButton, cell, prf0305quealtbtn));
        AddSlot(Slot(kShadow + cell, prf0305quealtbtnsdw).Under(kButton + cell));
        AddSlot(in_cell(kFrame, cell, prf0305quealtbtnfrm));
        AddSlot(in_cell(kTouchArea, cell, prf0305quealtbtncol).Named(kButtonNames[i]).Touched());
    }
}

void ZoomAltar::ContentInit() {
    for (int cell = 0; cell < kCells; ++cell) {
        The(kSign + cell).ShowFace(SignIn(cell, m_board));
    }
    for (const int cell : m_board.buttons) {
        MoveToDepth(The(kShadow + cell), The(kShadow + cell).Place().z + kUsualDepth);
        MoveToDepth(The(kTouchArea + cell), The(kFrame + cell).Place().z + kUsualDepth);  // behind all that is seen
    }
    if (Steps() != AltarSteps::Zoom) {
        OpenCover();
        return;
    }
    for (const int cell : m_board.buttons) {
        The(kSign + cell).ShowFace(Blank);
    }
}

void ZoomAltar::ContentRunning() {
    if (Steps() == AltarSteps::Zoom) {
        PressButtons();
    } else if (!m_isCoverOpen) {
        OpenCover();
        Sound(snd0303seireshlswitch);
    }
}

void ZoomAltar::PressButtons() {
    for (const int cell : m_board.buttons) {
        Prop& area = The(kTouchArea + cell);
        if (area.ActAsButton({.press_sound = snd0305sepnlselstn})) {
            The(kSign + cell).Turn();
            m_isActive = true;
        }
        const float scale = area.IsHeld() ? 0.85f : 1.0f;
        The(kSign + cell).SetScale(scale);
        The(kButton + cell).SetScale(scale);
    }
}

eValidateResult ZoomAltar::Validate() {
    const auto is_right = [this](int cell) { return The(kSign + cell).Face<eSign>() == SignIn(cell, m_board); };
    return SolveIf(std::ranges::all_of(m_board.buttons, is_right), Steps(), AltarSteps::GetItem);
}

void ZoomAltar::OpenCover() {
    m_isCoverOpen = true;
    The(Part::BtnPaw).Show(Steps() != AltarSteps::Finish);
    The(Part::DrawerCov).MoveTo(m_board.openCoverX, The(Part::DrawerCov).Place().y);
}

void ZoomAltar::OfferItems() {
    if (Take(Part::BtnPaw, m_board.reward)) {
        Steps() = AltarSteps::Finish;
    }
}

AltarSteps& ZoomAltar::Steps() const {
    return Record().*m_board.steps;
}

}  // namespace FldStg::Green::Alter
