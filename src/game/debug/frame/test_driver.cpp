/*
 * Gives the drivers of the test scenes their common start and their helpers for buttons, sound,
 * input, frame rate and numbers typed as text. OnStart makes the driver's scene active and splits
 * the layers between the main and the 2D camera, then hands over to the driver's own Begin, which
 * calls the helpers it needs. SetUpInput has to run before the first UpdateInput.
 */
#include "game/debug/frame/test_driver.h"

#include <charconv>

#include "engine/device/device.h"
#include "engine/picture/camera.h"
#include "engine/ui/create.h"
#include "engine/ui/text.h"
#include "game/system/input/game_input_manager.h"
#include "game/system/layers.h"
#include "game/system/sound/sound_manager.h"
#include "middle/input/middle/input_middle_master.h"

namespace Debug {

using namespace engine;
namespace GameInputManager = Game::Common::GameInputManager;

namespace {

template <class T>
std::optional<T> Parse(const std::string& text) {
    // The whole text has to be the number: "12" gives 12, while "", " 12", "+12", "12a" and a
    // value too large for T give nothing.
    T number{};
    const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
    return error == std::errc() && end == text.data() + text.size() ? std::optional(number) : std::nullopt;
}

// Fades work their step out from it, so nothing below 1 is taken.
void OnEndEdit_SystemFPS(const std::string& text) {
    // An empty optional compares as less than 1, so text that isn't a number fails this test too,
    // and the rate stays as it was.
    if (const std::optional<int> rate = WholeNumber(text); rate >= 1) {
        device::Data().target_frame_rate = *rate;
    }
}

}  // namespace

std::optional<int> WholeNumber(const std::string& text) {
    return Parse<int>(text);
}

std::optional<float> Number(const std::string& text) {
    return Parse<float>(text);
}

void TestDriver::OnStart() {
    world::SetActiveScene(object().scene());
    // A main camera that already has overlays is left alone. Otherwise the 2D layer moves from the
    // main camera to the flat one, so that both don't draw it.
    if (Camera* flat = Camera2D(); flat != nullptr && Camera::Main()->overlays.empty()) {
        flat->layers = LayerBit(Layer::k2D);
        Camera::Main()->layers &= ~flat->layers;
        Camera::Main()->overlays.emplace_back(flat);
    }
    Begin();
}

void TestDriver::AddButton(std::string_view name, Callback<void()> action) {
    auto& grid = Control<ui::GridLayout>("buttons");
    // "OnClick_LoadScene" becomes "LoadScene". Without an underscore find gives npos, and adding 1
    // wraps it to 0, which keeps the whole name.
    const std::string label(name.substr(name.find('_') + 1));
    ui::Button* button =
        ui::CreateButton(std::string(name), &grid.object(), {}, grid.cell_size, label, Color::FromText("#F4E4C4"));
    ui::Text& text = *button->object().GetInTree<ui::Text>();
    text.style.size = 13.0f;
    text.wraps = false;
    text.best_fit = true;
    text.smallest = 6.0f;
    button->clicked.Add(std::move(action));
}

void TestDriver::SetUpSound() {
    object().Add<SoundManager>()->Initialize();
    SoundManager::SetAudioListener(&object());
}

Camera* TestDriver::Camera2D() {
    const std::vector<Camera*> cameras = world::FindAll<Camera>();
    const auto found = std::ranges::find(cameras, "OverlayCamera_2D", &Camera::ObjectName);
    return found != cameras.end() ? *found : nullptr;
}

void TestDriver::SetUpInput() {
    kvatMiddle::Input::Middle::InputMiddleMaster::Initialize();
    GameInputManager::SetCamera2D(Camera2D());
}

void TestDriver::UpdateInput() {
    GameInputManager::PreUpdate();
    kvatMiddle::Input::Middle::InputMiddleMaster::InputMiddleUpdate();
    GameInputManager::Update();
}

void TestDriver::SetUpFrameRate() {
    // Set directly, because the field gets its text before OnEndEdit_SystemFPS listens to it.
    device::Data().target_frame_rate = 30;
    auto& field = Control<ui::InputField>("InputField_SystemFPS");
    field.SetValue("30");
    field.ended.Add(&OnEndEdit_SystemFPS);
}

}  // namespace Debug
