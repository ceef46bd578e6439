#include "game/worlds/mago/living/television/remote_control.h"

#include "catalogue/rsrc_sprite.h"
#include "game/zoom/puzzle.h"

namespace FldStg::Mago::Living {

namespace {

// Numbered by their digits: the keys, those that take their places while they are held, and the faces of both. The
// display's places count from the right.
enum Part { FirstKey = 0, FirstHeldKey = 10, FirstKeyFace = 20, FirstHeldFace = 30, FirstPlace = 40, Base = 43 };
constexpr int kPlaces = 3;

constexpr Slot kParts[] = {
    Slot(Base, prf0306quetblbase).At(0.0f, 0.0f, 1.0f),
    Slot(FirstPlace, prf0306quetblfntD).At(1.752f, 0.795f, 0.5f).Dial(Zoom::kDisplayDigits),
    Slot(FirstPlace + 1, prf0306quetblfntD).At(1.369f, 0.795f, 0.5f).Dial(Zoom::kDisplayDigits),
    Slot(FirstPlace + 2, prf0306quetblfntD).At(0.982f, 0.795f, 0.5f).Dial(Zoom::kDisplayDigits),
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

constexpr float kInFront = 0.5f;  // of the remote control
constexpr float kBehind = 1.5f;

constexpr Slot FaceOf(int key, int part) {
    return Slot(part, "prf_03_06_que_tbl_btn_fnt").Under(key).Dial(Zoom::kDigits);
}

}  // namespace

Zoom_GimmickTvControler::Zoom_GimmickTvControler() : CloseUp(kParts, {snd1000secomtvb1}) {
    for (const auto& [digit, name, x, y] : kKeys) {
        AddSlot(Slot(FirstKey + digit, prf0306quetblbtnoff).Named(name).At(x, y, kInFront).Touched());
        AddSlot(Slot(FirstHeldKey + digit, prf0306quetblbtnon).At(x, y, kBehind));
        AddSlot(FaceOf(FirstKey + digit, FirstKeyFace + digit));
        AddSlot(FaceOf(FirstHeldKey + digit, FirstHeldFace + digit));
    }
}

void Zoom_GimmickTvControler::ContentInit() {
    for (const auto& key : kKeys) {
        The(FirstKeyFace + key.digit).ShowFace(key.digit);
        The(FirstHeldFace + key.digit).ShowFace(key.digit);
    }
    ShowDisplay();
}

void Zoom_GimmickTvControler::ContentRunning() {
    for (const auto& [digit, name, x, y] : kKeys) {
        Prop& key = The(FirstKey + digit);
        if (key.ActAsButton({.release_sound = snd1000secomtvb1})) {
            m_number.insert(m_number.begin(), digit);
            m_number.resize(std::min<std::size_t>(m_number.size(), kPlaces));
            ShowDisplay();
        }
        key.MoveTo({x, y, key.IsHeld() ? kBehind : kInFront});
        The(FirstHeldKey + digit).MoveTo({x, y, key.IsHeld() ? kInFront : kBehind});
    }
}

void Zoom_GimmickTvControler::ShowDisplay() {
    for (int place = 0; place < kPlaces; ++place) {
        const bool is_typed = place < std::ssize(m_number);
        The(FirstPlace + place).SetDrawn(is_typed);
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
