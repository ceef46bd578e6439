#include <SDL.h>
#include <ifaddrs.h>
#include <net/if.h>
#include <spawn.h>
#include <sys/wait.h>
#include <unistd.h>

#include <string_view>

#include "engine/base/log.h"
#include "engine/device/device.h"

namespace engine::device {

namespace {

Language ReadLanguage() {
    SDL_Locale* const wanted = SDL_GetPreferredLocales();
    if (wanted == nullptr || wanted[0].language == nullptr) {
        SDL_free(wanted);
        return Language::English;
    }
    const std::string_view language = wanted[0].language;
    const std::string_view country = wanted[0].country != nullptr ? wanted[0].country : "";
    Language result = Language::Other;
    if (language == "en") {
        result = Language::English;
    } else if (language == "ja") {
        result = Language::Japanese;
    } else if (language == "pt") {
        result = Language::Portuguese;
    } else if (language == "ru") {
        result = Language::Russian;
    } else if (language == "ko") {
        result = Language::Korean;
    } else if (language == "id" || language == "in") {
        result = Language::Indonesian;
    } else if (language == "es") {
        result = Language::Spanish;
    } else if (language == "zh") {
        const bool traditional = country == "TW" || country == "HK" || country == "MO";
        result = traditional ? Language::ChineseTraditional : Language::ChineseSimplified;
    }
    SDL_free(wanted);
    return result;
}

Reachability ReadReachability() {
    ifaddrs* interfaces = nullptr;
    if (getifaddrs(&interfaces) != 0) {
        return Reachability::Other;
    }
    Reachability result = Reachability::None;
    for (const ifaddrs* entry = interfaces; entry != nullptr; entry = entry->ifa_next) {
        const bool has_address = entry->ifa_addr != nullptr &&
                                 (entry->ifa_addr->sa_family == AF_INET || entry->ifa_addr->sa_family == AF_INET6);
        if (has_address && (entry->ifa_flags & IFF_RUNNING) != 0 && (entry->ifa_flags & IFF_LOOPBACK) == 0) {
            result = Reachability::LocalNetwork;
        }
    }
    freeifaddrs(interfaces);
    return result;
}

// The player can then type it elsewhere. The box stays in front of the game, which waits for it.
void ShowAddress(const std::string& address) {
    ReportError("No browser opens " + address + " on this machine.");
    SDL_ShowSimpleMessageBox(SDL_MESSAGEBOX_INFORMATION, "Internet", address.c_str(), SDL_GetKeyboardFocus());
}

// The opener may live as long as its browser, and is killed with it when the player logs out. If it fails, it does so
// soon.
void WatchOpener(pid_t opener, const std::string& address) {
    int status = 0;
    if (::waitpid(opener, &status, WNOHANG) == 0) {
        AnswerLater([=] { WatchOpener(opener, address); });
    } else if (WIFEXITED(status) && WEXITSTATUS(status) != 0) {
        ShowAddress(address);
    }
}

void OpenInBrowser(const std::string& address) {
    std::string program = "xdg-open";
    std::string argument = address;
    char* const words[] = {program.data(), argument.data(), nullptr};
    pid_t opener = 0;
    if (::posix_spawnp(&opener, program.c_str(), nullptr, nullptr, words, environ) == 0) {
        WatchOpener(opener, address);
    } else {
        ShowAddress(address);
    }
}

}  // namespace

void UseThisMachine() {
    Device& device = Data();
    device.language = ReadLanguage();
    device.ask_reachability = &ReadReachability;
    device.open_address = &OpenInBrowser;
}

}  // namespace engine::device
