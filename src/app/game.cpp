#include "app/game.h"

#include "engine/assets/assets.h"
#include "engine/base/random.h"
#include "engine/device/texts.h"
#include "engine/input/input.h"
#include "engine/run/run.h"
#include "engine/scene/scene.h"
#include "engine/storage/store.h"
#include "game/boot/components.h"
#include "game/boot/game_master.h"
#include "game/boot/system_boot.h"
#include "game/debug/test_scenes.h"
#include "game/home/transfer/data_migrate_manager.h"
#include "game/system/input/game_input_manager.h"
#include "game/system/texts/localization_manager.h"
#include "standin/standin.h"

namespace app {

using Localization::LocalizationDefine::StringCode;
using Localization::LocalizationManager::GetString;

namespace {

constexpr int kLongestEvent = 3600;  // steps; without drawing, that is less than a second

// The program is built somewhere below the project's root, and may be started from anywhere.
std::filesystem::path FindStandinData() {
    std::error_code ignored;
    const std::filesystem::path program = std::filesystem::read_symlink("/proc/self/exe", ignored);
    for (auto folder = program.parent_path(); folder.has_relative_path(); folder = folder.parent_path()) {
        if (std::filesystem::is_directory(folder / "data/standin", ignored)) {
            return folder / "data/standin";
        }
    }
    throw std::runtime_error("The game's data are missing: no folder above " + program.string() + " has data/standin.");
}

// In the player's language and in English: the system's message box may lack letters.
std::string LastWords(StringCode code) {
    const std::string text = GetString(code);
    engine::texts::SelectLocale("en");
    const std::string english = GetString(code);
    return text == english ? text : text + "\n\n" + english;
}

void OpenSaves(const std::filesystem::path& folder) {
    engine::storage::SetFolder(folder);
    if (!engine::storage::LockFolder()) {
        throw std::runtime_error("Another game is being played on " + folder.string() + ". End that one first.");
    }
}

}  // namespace

void StartGame(const Settings& settings) {
    engine::random::Seed(settings.seed);
    if (!settings.saves.empty()) {
        OpenSaves(settings.saves);
    }
    Game::Common::DataMigrate::DataMigrateManager::SetKeys(settings.transfer_keys);
    RegisterGameComponents();
    engine::assets::SetSource(standin::MakeStandinSource(FindStandinData()));
    GameMaster::StartInStage(settings.stage);
    settings.test_scene.empty() ? OpenStartScene() : Debug::OpenTestScene(settings.test_scene);
}

void EndGame(engine::Run& run) {
    engine::world::TellSuspended(false);  // in the background some things don't go on
    engine::input::feed::LetGoOfAll();
    Game::Common::GameInputManager::NoteThatPlayerLeft();
    for (int step = 0; !GameMaster::StoreStageInPlay() && step < kLongestEvent; ++step) {
        run.Step(engine::Run::Drawing::Off);
    }
    engine::storage::FlushWhatFailed();
    if (engine::storage::TroubleNow() != engine::storage::Trouble::None) {
        throw std::runtime_error(LastWords(StringCode::SaveLost));
    }
    if (const std::filesystem::path& second = engine::storage::SecondFile(); !second.empty()) {
        throw std::runtime_error(LastWords(StringCode::SaveSecond) + "\n\n" + second.string());
    }
}

}  // namespace app
