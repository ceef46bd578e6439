#include "game/worldmap/flows/map_flow.h"

#include "game/menu/menu_button_manager.h"
#include "game/services/network/network_manager.h"
#include "game/system/sound/sound_manager.h"

namespace WorldMap {

namespace MenuButtonManager = Menu::MenuButtonManager;
namespace NetworkManager = Network::NetworkManager;

MapFlow::Outcome MapFlow::GameUpdate(Page::PageDefine::Status pageStatus) {
    Step(pageStatus);
    return _outcome;
}

void MapFlow::StopMusicAndSurroundings() {
    constexpr float kFadeSeconds = 0.3f;
    SoundManager::StopBGM(kFadeSeconds);
    SoundManager::StopENV(kFadeSeconds);
}

bool MapFlow::HasArrived(Page::PageDefine::Status pageStatus) {
    switch (_arrival) {
        case Arrival::PlayWaiting:
            if (pageStatus == Page::PageDefine::Status::Starting) {
                return false;
            }
            _arrival = Arrival::CheckConnect;
            return _map->state.IsTutorial();  // which needs no connection
        case Arrival::CheckConnect:
            NetworkManager::ReqCheckConnect();
            _arrival = Arrival::CheckingConnect;
            return false;
        case Arrival::CheckingConnect:
            return IsConnected();
    }
    return false;
}

bool MapFlow::IsConnected() {
    if (NetworkManager::GetCheckConnectStatus() != NetworkManager::CheckConnectStatus::NotWork) {
        return false;
    }
    if (NetworkManager::GetCheckConnectResult() != NetworkManager::ConnectError::None) {
        End(Outcome::Home);
        return false;
    }
    return true;
}

bool MapFlow::OpenTappedAlbum() {
    const Album::Type tapped = _map->album.ReqOpenType();
    if (tapped != Album::Type::None) {
        _map->album.ReqShowAlbum(tapped);
    }
    return tapped != Album::Type::None;
}

void MapFlow::WatchWayHome() {
    _map->to_home_bubble.GameUpdate();
    if (MenuButtonManager::IsTouch(MenuButtonManager::SubMenuType::Home) || _map->to_home_bubble.IsTouch()) {
        End(Outcome::Home);
    }
}

bool MapFlow::WatchGachaButton() {
    const bool is_touched = MenuButtonManager::IsTouch(MenuButtonManager::MainMenuType::Gacha);
    if (is_touched) {
        End(Outcome::Gacha);
    }
    return is_touched;
}

void MapFlow::ShowMenu() {
    MenuButtonManager::Show(Menu::ChangeDrawStatusType::Fade);
}

void MapFlow::HideMenu() {
    MenuButtonManager::Hide(Menu::ChangeDrawStatusType::Fade);
}

}  // namespace WorldMap
