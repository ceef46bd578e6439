/*
 * Loads assets one after another, as a list of requests or as a pack, and measures how long that
 * takes; further buttons register assets under tags and load or unload them by tag. A timed load
 * restarts the stopwatch and ends in ShowTime, which puts the time on the screen, into the log
 * and, with a localLogger on the same object, into a file. The timed loads share one stopwatch, so
 * starting a second before the first has ended also shortens the time shown for the first. The
 * loads by tag end in GetResourcesAndUse instead, which plays and shows what they brought.
 */
#include "game/debug/loading/perfomance_check_load.h"

#include <fmt/format.h>

#include "catalogue/rsrc_fbx.h"
#include "catalogue/rsrc_png.h"
#include "catalogue/rsrc_template.h"
#include "catalogue/rsrc_wav.h"
#include "engine/base/fields.h"
#include "engine/base/log.h"
#include "engine/ui/text.h"
#include "game/debug/loading/local_logger.h"
#include "game/system/game_define.h"
#include "game/system/pages/page_define.h"
#include "game/system/sound/sound_manager.h"
#include "game/system/stage_id.h"

namespace Debug {

using namespace kvatMiddle::ResourceManager;
using namespace kvatRsrc::Names;
using engine::EnumKey;
using engine::log::Write;
using eTag = perfomanceCheckLoad::eTag;
using eStartID = perfomanceCheckLoad::eStartID;

namespace {

constexpr Page::PageID kStagePage = Page::PageID::Stage;

// The numbers repeat the values of eTag by hand, and the next table those of eStartID. A change to
// either enum has to be made here as well.
constexpr engine::EnumName kTagNames[] = {{"Stage", 0}, {"Red", 1}};
constexpr engine::EnumName kStartNames[] = {{"Start00", 0}, {"Start01", 1}};
constexpr engine::EnumType kTagType{"perfomanceCheckLoad+eTag", kTagNames};
constexpr engine::EnumType kStartType{"perfomanceCheckLoad+eStartID", kStartNames};

void Regist(std::initializer_list<EnumKey> ids, EnumKey tag) {
    RegistCollectResource(ids, tag);
}

void GetResourcesAndUse() {
    // The music that is playing is stopped only when there is a new one to put in its place.
    if (GetLoadedResource(snd0101bgmhome00) != nullptr) {
        SoundManager::StopBGM();
        SoundManager::PlayBGM(snd0101bgmhome00);
    }
    for (const auto id : {prf0101hombg, prf0101homplane, prf0101objchair, prf0102dolbtnarrL, prf0102dolbtnarrR}) {
        engine::Instantiate(GetLoadedResource(id));
    }
}

// Tags of different enums stay apart, also where their values or names are the same.
void OnClick_CollectLoadTest() {
    // The same asset goes under five tags, and twice into this first list. eTag::Red and
    // eStageID::Red share a name, which is what makes them worth trying together.
    Regist({prf0101hombg, prf0101hombg, prf0101homtable, snd0101bgmhome00}, kStagePage);
    Regist({prf0101hombg}, Game::Common::GameDefine::eCostumeID::_02_Ptp);
    Regist({prf0101hombg}, eTag::Stage);
    Regist({prf0101hombg}, eStageID::Red);
    Regist({prf0101hombg, prf0101objchair}, eTag::Red);
}

void OnClick_CollectLoadStart() {
    Write("CollectLoad Start " + EnumKey(kStagePage).ToString());
    // Start01 isn't used for the choice of assets here; it comes back to the callback with the
    // tag, which tells one start from another in the log.
    CollectResourceLoadStart(kStagePage, eStartID::Start01, [](EnumKey tag, EnumKey start_id) {
        Write(fmt::format("CollectLoad Complete {}  start_id {}", tag.ToString(), start_id.ToString()));
        GetResourcesAndUse();
    });
}

void OnClick_CollectLoadStartAll() {
    Write("CollectLoad All Start");
    CollectResourceLoadStart([] {
        Write("CollectLoad All Complete");
        GetResourcesAndUse();
    });
}

// Both parameters are taken by value, so that the coroutine owns them: the button's lambda has
// returned long before the load ends.
Task<> UseAfter(Task<> load, std::string line) {
    co_await load;
    Write(line);
    GetResourcesAndUse();
}

}  // namespace

// Only the type of the argument counts: it picks the table that belongs to the enum.
const engine::EnumType& EnumTypeOf(eTag) {
    return kTagType;
}
const engine::EnumType& EnumTypeOf(eStartID) {
    return kStartType;
}

void perfomanceCheckLoad::PackResourceFormat::Fields(engine::FieldVisitor& visit) {
    visit("id", id);
    visit("type", type);
}

// globalStopWatch isn't visited, as a point of the steady clock means nothing in another run.
void perfomanceCheckLoad::Fields(engine::FieldVisitor& visit) {
    visit("listPackResource", listPackResource);
    visit("_AnimFbxList", _AnimFbxList);
    visit("_TemplateList", _TemplateList);
    visit("_WavList", _WavList);
    visit("_SceneList", _SceneList);
    visit("_AnimList", _AnimList);
    visit("registCount", registCount);
}

void perfomanceCheckLoad::Begin() {
    using Self = perfomanceCheckLoad;
    // Comes before the buttons, since GetResourcesAndUse plays its music through the SoundManager.
    SetUpSound();
    AddButton("OnClick_LoadStartAsync", &Self::OnClick_LoadStartAsync);
    AddButton("OnClick_LoadStartAsyncListWait", &Self::OnClick_LoadStartAsyncListWait);
    AddButton("OnClick_LoadStartParallel", &Self::OnClick_LoadStartParallel);
    AddButton("OnClick_LoadStartMultiThread", &Self::OnClick_LoadStartMultiThread);
    AddButton("OnClick_ReleaseAll", &Self::OnClick_ReleaseAll);
    AddButton("OnClick_CollectLoadTest", &OnClick_CollectLoadTest);
    AddButton("OnClick_CollectRegist", &Self::OnClick_CollectRegist);
    AddButton("OnClick_CollectLoadStart", &OnClick_CollectLoadStart);
    AddButton("OnClick_CollectLoadStartAsync",
              [] { Start(UseAfter(CollectResourceLoadStartAsync(kStagePage), "CollectLoadAsync Complete")); });
    AddButton("OnClick_CollectLoadStartAll", &OnClick_CollectLoadStartAll);
    AddButton("OnClick_CollectLoadStartAsyncAll",
              [] { Start(UseAfter(CollectResourceLoadStartAsync(), "CollectLoadAsync All Complete")); });
    AddButton("OnClick_CollectUnload", [] { CollectResourceUnload(kStagePage); });
    AddButton("OnClick_CollectUnloadAll", [] { CollectResourceUnload(); });
}

// Waits for each asset before it asks for the next, so the time shown is that of all the loads in
// a row.
Task<> perfomanceCheckLoad::OnClick_LoadStartAsync() {
    RestartStopWatch();
    Write("Motion Load Stat.");
    for (const auto id : _AnimFbxList) {
        Write(fmt::format(" req -> {}", engine::NameOf(id)));
        co_await ReqLoadResourceAsync(id);
    }
    Write("Motion Load End.");
    using List = kvatMiddle::ResourceHandles;
    // The lists hold ids of different enums. Turned into handles, they can go through one loop, in
    // the order templates, sounds, scenes, animations.
    for (const List& list : std::vector<List>{List(_TemplateList), List(_WavList), List(_SceneList), List(_AnimList)}) {
        for (const kvatMiddle::ResourceHandle& id : list) {
            co_await ReqLoadResourceAsync(id);
        }
    }
    ShowTime("Log_LineWait");
}

Task<> perfomanceCheckLoad::OnClick_LoadStartAsyncListWait() {
    RestartStopWatch();
    Write("Anim Load Stat.");
    // The tasks are collected first and awaited afterwards in the order of the list. A line "Await
    // Time" therefore tells when the waiting got past that entry, counted from the start, and not
    // how long this one asset took. Only _AnimFbxList is loaded, so the result can't be compared
    // directly with OnClick_LoadStartAsync, which goes on to four more lists.
    std::vector<Task<kvatMiddle::LoadResponseParam>> loads;
    for (const auto id : _AnimFbxList) {
        Write(fmt::format(" req -> {}", engine::NameOf(id)));
        loads.push_back(ReqLoadResourceAsync(id));
    }
    for (auto& load : loads) {
        co_await load;
        Write("Await Time = " + Elapsed());
    }
    ShowTime("Log_ListWait");
}

void perfomanceCheckLoad::OnClick_LoadStartParallel() {
    // The pack is put together before the stopwatch starts, so that only the loading is timed.
    // OnPackLoaded gets the log's name from Bind and shows the time.
    const kvatMiddle::PackLoadRequest pack = MakePack();
    RestartStopWatch();
    ReqLoadResource(pack, engine::Bind(this, &perfomanceCheckLoad::OnPackLoaded, "Log_Parallel"));
}

void perfomanceCheckLoad::OnClick_LoadStartMultiThread() {
    const kvatMiddle::PackLoadRequest pack = MakePack();
    RestartStopWatch();
    ReqLoadResourceMultiThread(pack, engine::Bind(this, &perfomanceCheckLoad::OnPackLoaded, "Log_MultiThread"));
}

// Models and videos are listed, but not loaded.
kvatMiddle::PackLoadRequest perfomanceCheckLoad::MakePack() const {
    using Type = kvatMiddle::eSupportedResourceType;
    // An entry's id is a bare number, and the catalogue beside the type says which enum it belongs
    // to.
    const std::pair<Type, const engine::EnumType&> groups[] = {
        {Type::Audio, engine::TypeOf<kvatRsrc::RsrcWav::eID>()},
        {Type::Motion, engine::TypeOf<kvatRsrc::RsrcFbx::eID>()},
        {Type::Template, engine::TypeOf<kvatRsrc::RsrcTemplate::eID>()},
        {Type::Texture, engine::TypeOf<kvatRsrc::RsrcPng::eID>()},
        {Type::Scene, engine::TypeOf<kvatRsrc::RsrcScene::eID>()},
    };
    kvatMiddle::PackLoadRequest pack;
    // Adds one list for each group, also when it is empty, in the order of the groups and not of
    // the entries. Entries of the types Motion, Audio, Motion give a list of one sound, a list of
    // two motions and three empty lists.
    for (const auto& [type, catalogue] : groups) {
        std::vector<kvatMiddle::LoadRequest> requests;
        for (const PackResourceFormat& entry : listPackResource) {
            if (entry.type == static_cast<int>(type)) {
                requests.emplace_back(entry.id, catalogue);
            }
        }
        pack.AddRequestList(std::move(requests));
    }
    return pack;
}

void perfomanceCheckLoad::OnClick_ReleaseAll() {
    Write("Release Stat.");
    // Goes through the same list that OnClick_LoadStartAsyncListWait loads.
    for (const auto id : _AnimFbxList) {
        UnloadResource(id);
    }
    Write("Release End.");
}

// "00:00:01.2500000", and "2." before it after two days.
std::string perfomanceCheckLoad::Elapsed() const {
    using Ticks = std::chrono::duration<long, std::ratio<1, 10'000'000>>;
    // A tick is 100 nanoseconds. After 1.25 seconds there are 12500000: one whole second, and a
    // fraction of 2500000 that fills the seven digits.
    const long ticks = std::chrono::duration_cast<Ticks>(std::chrono::steady_clock::now() - globalStopWatch).count();
    const long seconds = ticks / Ticks::period::den;
    const long days = seconds / 86400;
    const long fraction = ticks % Ticks::period::den;
    // Days and fraction are left out when they are 0. Exactly 200000 seconds give 2 days, 55 % 24
    // = 7 hours, 3333 % 60 = 33 minutes and 20 seconds: "2.07:33:20".
    return fmt::format("{}{:02}:{:02}:{:02}{}", days > 0 ? fmt::format("{}.", days) : "", seconds / 3600 % 24,
                       seconds / 60 % 60, seconds % 60, fraction > 0 ? fmt::format(".{:07}", fraction) : "");
}

void perfomanceCheckLoad::ShowTime(std::string_view log_name) {
    // Taken first, so that finding the text and writing the file don't add to the time.
    const std::string line = "Load Time = " + Elapsed();
    Control<engine::ui::Text>("Text_LoadTime").text = line;
    // Written before the file is made, so that the file can hold this line too.
    Write(line);
    if (auto* logger = object().Get<localLogger>()) {
        logger->WriteLogFile(log_name);
    }
}

// Each press registers something else, also while the last is being loaded.
void perfomanceCheckLoad::OnClick_CollectRegist() {
    // The count is raised before it is compared, so a count of 0 leads to the first case. From the
    // fourth press on nothing more is registered, and unloading doesn't set the count back.
    switch (++registCount) {
        case 1:
            Regist({prf0101hombg, prf0101hombg, prf0101homtable, snd0101bgmhome00}, kStagePage);
            // These two are under another tag, so a start for kStagePage alone doesn't ask for
            // them.
            Regist({prf0102dolbtnarrL, prf0102dolbtnarrR}, eTag::Red);
            break;
        case 2:
            // prf0101homtable is under this tag since the first press; only prf0101homplane is
            // new.
            Regist({prf0101homtable, prf0101homplane}, kStagePage);
            break;
        case 3:
            Regist({prf0101objhomabm, prf0101objchair}, kStagePage);
            break;
        default:
            break;
    }
}

}  // namespace Debug
