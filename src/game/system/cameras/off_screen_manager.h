#pragma once

// Bars over the margins of screens that are wider or higher than the design screen. They swallow touches there.
namespace Game::Common::OffScreen::OffScreenManager {

void RegistReqLoadResources();

}  // namespace Game::Common::OffScreen::OffScreenManager
