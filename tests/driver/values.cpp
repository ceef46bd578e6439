#include "tests/driver/values.h"

#include <fmt/format.h>

#include "engine/audio/audio.h"
#include "engine/audio/audio_source.h"
#include "engine/base/lists.h"
#include "engine/device/recorded_services.h"
#include "engine/scene/scene.h"
#include "game/popups/popup_service.h"
#include "game/save/save_data_info.h"
#include "game/save/save_data_manager.h"
#include "game/system/pages/page_controller.h"
#include "game/system/pages/page_manager.h"
#include "tests/driver/driver.h"
#include "tests/driver/field_list.h"
#include "tests/driver/stage/stage_words.h"
#include "tests/driver/things.h"
#include "tests/driver/worldmap/map_words.h"

namespace driver {

using namespace engine;

namespace {

std::string SceneNames() {
    std::string names;
    for (const Owned<Scene>& scene : world::Scenes()) {
        names += (names.empty() ? "" : " ") + scene->name();
    }
    return names;
}

// "Home Update": the page on top, and how far it is.
std::string PageName() {
    const Page::PageContorller* page = Page::PageManager::MainPage();
    return page == nullptr ? "none"
                           : std::string(NameOf(page->MyPage())) + " " + std::string(NameOf(page->NowStatus()));
}

// The kind of the popup on top, from its first step to its last.
std::string PopupName() {
    const Popup::PopupService* service = Popup::PopupService::Get();
    return service != nullptr && service->IsExec() ? std::string(NameOf(service->NowKind())) : "none";
}

// What can be heard now, in the order in which it began.
std::string SoundNames() {
    std::string names;
    for (const AudioSource* source : audio::SoundingSources()) {
        names += (names.empty() ? "" : " ") + source->clip()->name();
    }
    return names;
}

// All that analytics has been told, in order: "open_album stageplay(ST7)".
std::string AnalyticsEvents() {
    std::string events;
    for (const RecordedAnalytics::LoggedEvent& event : recorded_services::Analytics().events) {
        events += (events.empty() ? "" : " ") + event.name;
        for (const auto& [name, value] : event.parameters) {
            events += "(" + value + ")";
        }
    }
    return events;
}

constexpr GameValue kGameValues[] = {
    {"page", PageName},       {"popup", PopupName},   {"scenes", SceneNames},         {"sounds", SoundNames},
    {"video", VideosInSight}, {"handed", HandedOver}, {"analytics", AnalyticsEvents},
};

std::vector<GameValue> GameValues() {
    std::vector<GameValue> values(std::begin(kGameValues), std::end(kGameValues));
    values.insert(values.end(), StageValues().begin(), StageValues().end());
    return values;
}

// "saved.MedalData.MedalCnt". The visitor gets the sections of a copy.
SaveData::SaveDataInfo VisitSavedGame(FieldVisitor& visit) {
    SaveData::SaveDataInfo saved = SaveData::SaveDataManager::Sections();
    saved.ForEachSection([&visit]<class Section>(Section& section) {
        visit("saved." + std::string(Section::kKey.substr(Section::kKey.find('.') + 1)), section);
    });
    return saved;
}

void VisitObject(FieldVisitor& visit, SceneObject& object) {
    bool shown = object.IsActiveInScene();
    Vector3 position = object.transform().Position();
    Vector3 angles = object.transform().EulerAngles();
    visit("shown", shown);
    visit("position", position);
    visit("angles", angles);
    for (Component* component : object.Components()) {
        component->Fields(visit);
    }
}

// All values of the record or object that the name begins with.
Values MembersOfOwner(const std::string& name) {
    const std::string owner = name.substr(0, name.find('.'));
    FieldList list;
    static const std::vector<GameValue> s_values = GameValues();
    if (const GameValue* value = FindIn(s_values, owner, &GameValue::name)) {
        list.values.emplace_back(owner, value->read());
    } else if (owner == "saved") {
        VisitSavedGame(list);
    } else if (owner == "record") {
        VisitStageRecord(list);
    } else if (owner == "progress") {
        constexpr std::string_view kInRecord = "record._ProgressData";
        for (const auto& [member, text] : ValuesBelow(std::string(kInRecord))) {
            list.values.emplace_back(owner + member.substr(kInRecord.size()), text);
        }
    } else if (SceneObject* object = FindObject(owner)) {
        VisitObject(list, *object);
        for (auto& [member, text] : list.values) {
            member = owner + "." + member;
        }
    }
    return std::move(list.values);
}

}  // namespace

std::optional<std::string> ReadValue(const std::string& name) {
    const Values values = MembersOfOwner(name);
    const auto* value = FindIn(values, name, &Values::value_type::first);
    return value != nullptr ? std::optional(value->second) : std::nullopt;
}

Values ValuesBelow(const std::string& name) {
    Values values = MembersOfOwner(name);
    std::erase_if(values, [&name](const auto& value) { return !value.first.starts_with(name); });
    return values;
}

void WriteSavedValue(const std::string& name, const std::string& text) {
    FieldList list(name, text);
    SaveData::SaveDataInfo saved = VisitSavedGame(list);
    if (FindIn(list.values, name, &Values::value_type::first) == nullptr) {
        throw Failure("Nothing of this name is saved. `show saved` lists what is.");
    }
    saved.Save();
    SaveData::SaveDataManager::Load();
    SaveData::SaveDataManager::Save();
}

std::string WhatIsThere() {
    std::string text = "There is now:";
    for (const GameValue& value : GameValues()) {
        text += fmt::format("\n  {} = {}", value.name, value.read());
    }
    return text;
}

}  // namespace driver
