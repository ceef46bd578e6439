#include "game/save/save_notice.h"

#include "engine/run/clock.h"
#include "engine/scene/scene_object.h"
#include "engine/storage/store.h"
#include "engine/ui/create.h"
#include "game/system/texts/localization_manager.h"

using engine::storage::Trouble;
using Localization::LocalizationDefine::StringCode;
using Localization::LocalizationManager::GetString;

namespace {

constexpr int kInFrontOfAll = 20001;  // of fades, too
constexpr float kSecondsForEachFile = 60.0f;

}  // namespace

// It lies between the buttons at the sides, as it may stay for hours.
void SaveNotice::Create() {
    auto* object = engine::SceneObject::Create("SaveNotice");
    engine::ui::MakeCanvas(*object, kInFrontOfAll);
    engine::ui::Image* strip =
        engine::ui::CreateImage("strip", object, {0.0f, 262.0f}, {480.0f, 52.0f}, {0.45f, 0.1f, 0.12f});
    strip->takes_pointer = false;
    strip->object().SetActive(false);
    engine::ui::Text* text = engine::ui::CreateText("text", &strip->object(), {}, {464.0f, 48.0f}, "", 22.0f);
    text->color = engine::Color::kWhite;
    text->best_fit = true;
    text->takes_pointer = false;

    auto* notice = object->Add<SaveNotice>();
    notice->strip_ = &strip->object();
    notice->text_ = text;
}

void SaveNotice::OnFrame() {
    text_->text = Message();
    strip_->SetActive(!text_->text.empty());
}

std::string SaveNotice::Message() {
    switch (engine::storage::TroubleNow()) {
        case Trouble::DiskFull:
            return GetString(StringCode::SaveDiskFull);
        case Trouble::CannotWrite:
            return GetString(StringCode::SaveFailed) + " (" + engine::storage::WhyNotWritten() + ")";
        case Trouble::CannotRead:
            return GetString(StringCode::SaveUnreadable);
        case Trouble::None:
            break;
    }
    if (const std::filesystem::path& second = engine::storage::SecondFile(); !second.empty()) {
        return GetString(StringCode::SaveSecond) + " " + second.string();
    }
    const std::vector<std::filesystem::path>& files = engine::storage::KeptFiles();
    const auto turn = static_cast<std::size_t>(seconds_for_kept_files_ / kSecondsForEachFile);
    if (turn >= files.size()) {
        return "";
    }
    seconds_for_kept_files_ += engine::clock::FrameTime();
    return GetString(StringCode::SaveDamaged) + " " + files[turn].string();
}
