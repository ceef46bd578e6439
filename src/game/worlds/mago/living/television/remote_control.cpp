#include "game/worlds/mago/living/television/remote_control.h"

#include "catalogue/rsrc_sprite.h"
#include "game/zoom/puzzle.h"

namespace FldStg::Mago::Living {

namespace {

// Keys and their faces are numbered by their digits, the display's places from the right.
enum Part { FirstKey = 0, FirstKeyFace = 10, FirstPlace = 20, Base = 23 };
constexpr int kPlaces = 3;

constexpr SpriteID kDisplayDigits[] = {spr1000fntD0, spr1000fntD1, spr1000fntD2, spr1000fntD3, spr1000fntD4,
                                       spr1000fntD5, spr1000fntD6, spr1000fntD7, spr1000fntD8, spr1000fntD9};

constexpr Slot kParts[] = {
    Slot(Base, prf0306quetblbase).At(0.0f, 0.0f, 1.0f),
    Slot(FirstPlace, prf0306quetblfntD).At(1.752f, 0.795f, 0.5f).Dial(kDisplayDigits),
    Slot(FirstPlace + 1, prf0306quetblfntD).At(1.369f, 0.795f, 0.5f).Dial(kDisplayDigits),
    Slot(FirstPlace + 2, prf0306quetblfntD).At(0.982f, 0.795f, 0.5f).Dial(kDisplayDigits),
};

// clang-format off
constexpr struct {
    int digit;
    std::string_view name;
    float x, y;
} kKeys[] = {
    {1, "key_1", 0.644f,  0.133f}, {2, "key_2", 1.374f,  0.133f}, {3, "key_3", 2.089f,  0.133f},
    {4, "key_4", 0.644f, -0.381f}, {5, "key_5", 1.374f, -0.381f}, {6, "key_6", 2.089f, -0.381f},
    {7, "key_7", 0.644f, -0.901f}, {8, "key_8", 1.374f, -0.901f}, {9, "key_9", 2.089f, -0.901f},
                                   {0, "key_0", 1.374f, -1.41f},
};
// clang-format on

constexpr ButtonLook kKeyLook{.picture = spr0306quetblbtnon, .release_sound = snd1000secomtvb1};

}  // namespace

Zoom_GimmickTvControler::Zoom_GimmickTvControler() : CloseUp(kParts, {spr0306quetblbtnon, snd1000secomtvb1}) {
    for (const auto& [digit, name, x, y] : kKeys) {
        AddSlot(Slot(FirstKey + digit, prf0306quetblbtnoff).Named(name).At(x, y, 0.5f).Touched());
        AddSlot(Slot(FirstKeyFace + digit, "prf_03_06_que_tbl_btn_fnt").Under(FirstKey + digit).Dial(Zoom::kDigits));
    }
}

void Zoom_GimmickTvControler::ContentInit() {
    for (const auto& key : kKeys) {
        The(FirstKeyFace + key.digit).ShowFace(key.digit);
    }
    ShowDisplay();
}

void Zoom_GimmickTvControler::ContentRunning() {
    for (const auto& key : kKeys) {
        if (The(FirstKey + key.digit).ActAsButton(kKeyLook)) {
            m_number.insert(m_number.begin(), key.digit);
            m_number.resize(std::min<std::size_t>(m_number.size(), kPlaces));
            ShowDisplay();
        }
    }
}

void Zoom_GimmickTvControler::ShowDisplay() {
    for (int place = 0; place < kPlaces; ++place) {
        const bool is_typed = place < std::ssize(m_number);
        The(FirstPlace + place).Show(is_typed);
        if (is_typed) {
            The(FirstPlace + place).ShowFace(m_number[place]);
        }
    }
}

bool Zoom_GimmickTvControler::IsEnableOK() {
    return m_number.size() == kPlaces;
}

void Zoom_GimmickTvControler::PushOK() {
    paramBase = std::make_shared<OutData>(m_number[2] * 100 + m_number[1] * 10 + m_number[0]);
    ContentFinish(eZoomContentResult::Cancel);
}

void Zoom_GimmickTvControler::PushRESET() {
    m_number.clear();
    ShowDisplay();
}

}  // namespace FldStg::Mago::Living
