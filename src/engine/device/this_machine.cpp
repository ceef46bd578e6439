#include <SDL.h>
#include <ifaddrs.h>
#include <net/if.h>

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

void OpenInBrowser(const std::string& address) {
    if (SDL_OpenURL(address.c_str()) != 0) {
        ReportError("Cannot open " + address + " in a browser: " + SDL_GetError());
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
