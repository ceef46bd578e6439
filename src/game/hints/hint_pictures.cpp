#include "game/hints/hint_pictures.h"

#include "catalogue/rsrc_sprite.h"
#include "catalogue/rsrc_wav.h"
#include "engine/base/log.h"
#include "engine/scene/scene_object.h"
#include "engine/ui/text.h"
#include "game/system/number_font.h"
#include "game/system/sound/sound_manager.h"
#include "game/system/texts/localization_manager.h"
#include "middle/resource/resource_manager.h"

namespace Popup::HintPictures {

using engine::ui::Image;

namespace {

void ShowNumber(Image* place, int number) {
    NumberFont::LergeNumberObject digit(false);
    digit.SetRenderers(place);
    digit.SetNumber(number);
}

}  // namespace

void SetPicture(const engine::SceneObject& panel, kvatRsrc::RsrcSprite::eID picture) {
    auto* image = panel.GetBelow<Image>("img");
    image->sprite = kvatMiddle::ResourceManager::GetLoadedResource(picture);
    if (image->sprite == nullptr && picture != kvatRsrc::RsrcSprite::eID::NONE) {
        engine::ReportError(
            engine::EnumKey(picture).ToString() +
            " isn't loaded: its texture belongs into the row of HINT in src/game/popups/popup_table.cpp");
    }
}

void Show(const engine::SceneObject& panel, List pictures, int index) {
    panel.FindBelow("img")->SetActive(!pictures.empty());
    if (pictures.empty()) {
        return;
    }
    SetPicture(panel, pictures[static_cast<std::size_t>(index)]);
    if (auto* title = panel.GetBelow<engine::ui::Text>("txt")) {
        Localization::LocalizationManager::SetLocalizeText(title,
                                                           Localization::LocalizationDefine::StringCode::HintThumnail);
    }
    ShowNumber(panel.GetBelow<Image>("fnt_L"), index + 1);
    ShowNumber(panel.GetBelow<Image>("fnt_R"), static_cast<int>(pictures.size()));
}

int TurnPage(List pictures, int index, int step) {
    SoundManager::PlaySE(kvatRsrc::RsrcWav::eID::snd1000secomsendpage);
    const auto count = static_cast<int>(pictures.size());
    return count > 0 ? (index + step + count) % count : index;
}

}  // namespace Popup::HintPictures
