#include "game/worlds/blue/left_b1/memory.h"

#include <algorithm>

#include "catalogue/rsrc_png.h"
#include "catalogue/rsrc_sprite.h"
#include "game/zoom/puzzle.h"

namespace FldStg::Blue::LeftB1 {

namespace {

enum Part { Top, Right, Bottom, Left, Base, FirstDot };

constexpr Slot kParts[] = {
    Slot(Base, prf0326quemmrbase),
    Slot(Top, prf0326quemmrbtnR).Touched(),  // the templates' names are turned by a quarter
    Slot(Right, prf0326quemmrbtnB).Touched(),
    Slot(Bottom, prf0326quemmrbtnL).Touched(),
    Slot(Left, prf0326quemmrbtnT).Touched(),
};

// The answer. Clue: memory.svg. Hint: spr0326hntimgCans08 and 09, ST6_PIECE_C_1_16_ANSWER.
constexpr struct Row {
    int answer;
    engine::Vector2 first_dot, direction;
    SpriteID on, off;
} kRows[] = {
    {4, {0.0f, 0.31f}, {0.0f, 1.0f}, spr0326quemmrbtnTon, spr0326quemmrbtnToff},
    {2, {0.34f, -0.03f}, {1.0f, 0.0f}, spr0326quemmrbtnRon, spr0326quemmrbtnRoff},
    {3, {0.0f, -0.37f}, {0.0f, -1.0f}, spr0326quemmrbtnBon, spr0326quemmrbtnBoff},
    {3, {-0.34f, -0.03f}, {-1.0f, 0.0f}, spr0326quemmrbtnLon, spr0326quemmrbtnLoff},
};

constexpr float POINT_DISTANCE = 0.2f;
constexpr int POINT_MAX_NUM = 4;
constexpr float kDotDepth = 0.5f;

constexpr int Dot(int button, int number) {
    return FirstDot + button * POINT_MAX_NUM + number;
}

}  // namespace

ZoomMemory::ZoomMemory()
    : CloseUp(kParts, {prf0326quemmrpnt, kvatRsrc::RsrcPng::eID::spr0326queleb00, snd1000secompzlsel}) {}

void ZoomMemory::ContentInit() {
    for (int button = Top; button <= Left; ++button) {
        const Row& row = kRows[button];
        The(button).SetPicture(row.off);
        for (int number = 0; number < POINT_MAX_NUM; ++number) {
            const engine::Vector2 place = row.first_dot + row.direction * (POINT_DISTANCE * static_cast<float>(number));
            AddPart(Slot(Dot(button, number), prf0326quemmrpnt).At(place.x, place.y, kDotDepth).Hidden());
        }
    }
}

void ZoomMemory::ContentRunning() {
    for (int button = Top; button <= Left; ++button) {
        if (!The(button).ActAsButton(
                {.pictures = {kRows[button].off, kRows[button].on}, .press_sound = snd1000secompzlsel})) {
            continue;
        }
        m_PointNum[button] = (m_PointNum[button] + 1) % (POINT_MAX_NUM + 1);
        _isPlaying = true;
        for (int number = 0; number < POINT_MAX_NUM; ++number) {
            The(Dot(button, number)).Show(number < m_PointNum[button]);
        }
    }
}

eValidateResult ZoomMemory::Validate() {
    return std::ranges::equal(m_PointNum, kRows, {}, {}, &Row::answer) ? eValidateResult::Success
                                                                       : eValidateResult::Failure;
}

}  // namespace FldStg::Blue::LeftB1
