/*
 * Loads groups of shared resources in the background, one group at a time, and tells pages whether
 * theirs are there. Ids are registered under a group's tag; CollectResourceLoadStart marks groups
 * as queued, GameUpdate starts the next queued one, and OnEndCollectResourceLoad runs its
 * callbacks and clears the way for another. IsLoadEndRegistResources reads the resulting flags.
 * They share s_state, which Initialize empties, so Initialize has to come before callbacks are
 * added or pages queued.
 */
#include "game/system/resources/resident_resource_manager.h"

#include <array>
#include <utility>
#include <vector>

#include "catalogue/rsrc_fbx.h"
#include "catalogue/rsrc_png.h"
#include "catalogue/rsrc_template.h"
#include "catalogue/rsrc_wav.h"
#include "engine/base/run_static.h"
#include "middle/resource/resource_manager.h"

namespace Resource::ResidentResouceManager {

using Page::PageID;

namespace {

// A group is loaded once a page from `start` on is there; pages from `end` on wait for it.
struct LoadPrm {
    Tag tag;
    PageID start;
    PageID end;
};
// The order of the rows decides which queued group loads first. GroupOf indexes by the tag's value
// into an array with one entry per row, so a new Tag needs a row here as well.
constexpr LoadPrm kLoadPrms[] = {
    {Tag::Boot, PageID::Agreement, PageID::Agreement},     {Tag::OP, PageID::CompanyLogo, PageID::Opening},
    {Tag::Title, PageID::CompanyLogo, PageID::Title},      {Tag::Home, PageID::CompanyLogo, PageID::Home},
    {Tag::FieldStage, PageID::CompanyLogo, PageID::Stage},
};

struct Group {
    bool is_queued = false;
    bool is_loaded = false;
    std::vector<engine::Callback<void()>> load_end_actions;
};

struct State {
    std::array<Group, std::size(kLoadPrms)> groups;
    bool is_loading = false;  // one group at a time
};

engine::RunStatic<State> s_state;

Group& GroupOf(Tag tag) {
    return s_state->groups[static_cast<std::size_t>(tag)];
}

void OnEndCollectResourceLoad(engine::EnumKey tag) {
    Group& group = GroupOf(*tag.As<Tag>());
    // The list is taken out before the loop, so an action may add to the same group without
    // disturbing the iteration; what it adds isn't run here.
    for (const engine::Callback<void()>& action : std::exchange(group.load_end_actions, {})) {
        action();
    }
    // The flags change after the actions, so a page that waits for this group goes on once they
    // have all run.
    s_state->is_loading = false;
    group.is_loaded = true;
}

}  // namespace

void Initialize() {
    *s_state = {};
}

void RegistReqLoadResources() {
    using Fbx = kvatRsrc::RsrcFbx::eID;
    using Png = kvatRsrc::RsrcPng::eID;
    using Template = kvatRsrc::RsrcTemplate::eID;
    using Wav = kvatRsrc::RsrcWav::eID;
    using List = std::initializer_list<engine::EnumKey>;
    using kvatMiddle::ResourceManager::RegistCollectResource;

    RegistCollectResource(
        List{Wav::snd1000secompup, Wav::snd1000secomok, Wav::snd1000secomcancel, Wav::snd1000secomback}, Tag::Boot);
    RegistCollectResource(List{Wav::snd1000seemopop, Wav::snd1000secomsendpage, Wav::snd0101setitstart}, Tag::Title);
    RegistCollectResource(Wav::snd0330sestereoreset, Tag::FieldStage);
    RegistCollectResource(
        List{
            Png::spr1000fnt00,
            Png::spr1000fntS00,
            Template::prf1000comicnnewobj,
            Png::spr1000com00,
            Png::spr1000pup00,
            Wav::snd0101bgmhome00,
            Wav::snd1000seselitem,
            Wav::snd1000secomswitching,
            Wav::snd1000secomselclo,
            Wav::snd1000sestagein,
            Wav::snd0101sehominclock,
            Template::prf1000pupbtpchead,
            Template::prf1000pupbtpccontent,
        },
        Tag::Home);
    // What idle cats do.
    RegistCollectResource(
        List{
            Fbx::mot1011catcomidldef,         Fbx::mot1011catcomidlbark,       Fbx::mot1011catcomidlnobi,
            Fbx::mot1011catcomidlaim,         Fbx::mot1011catcomidlcatch,      Fbx::mot1011catcomidldefonedari,
            Fbx::mot1011catcomidldeffumi,     Fbx::mot1011catcomidlegy,        Fbx::mot1011catcomidlegylkad,
            Fbx::mot1011catcomidlegygrm,      Fbx::mot1011catcomidlegyname,    Fbx::mot1011catcomidlegyshake,
            Fbx::mot1011catcomidlegylaway,    Fbx::mot1011catcomidlegybark,    Fbx::mot1011catcomidlkbk,
            Fbx::mot1011catcomidlkbklaway,    Fbx::mot1011catcomidlkbkuto,     Fbx::mot1011catcomidlkbktail,
            Fbx::mot1011catcomidlkbkkyoro,    Fbx::mot1011catcomidlkbksniff,   Fbx::mot1011catcomidlkbktatch,
            Fbx::mot1011catcomidldwnR,        Fbx::mot1011catcomidldwnRtail,   Fbx::mot1011catcomidldwnRlaway,
            Fbx::mot1011catcomidldwnRcatch,   Fbx::mot1011catcomidldwnRgrm,    Fbx::mot1011catcomidldwnRnobi,
            Fbx::mot1011catcomidldwnRjita,    Fbx::mot1011catcomidlsph,        Fbx::mot1011catcomidlsphnobi,
            Fbx::mot1011catcomidlsphtail,     Fbx::mot1011catcomidlsphname,    Fbx::mot1011catcomidlpgsphscrbod,
            Fbx::mot1011catcomidlpgsphscrrug, Fbx::mot1011catcomidlpgsphsleep,
        },
        Tag::Home);
}

void GameUpdate() {
    if (s_state->is_loading) {
        return;
    }
    for (const LoadPrm& prm : kLoadPrms) {
        if (GroupOf(prm.tag).is_queued && !GroupOf(prm.tag).is_loaded) {
            // Set before the call: if the end were reported from within it, setting the flag
            // afterwards would leave it true and block every later group.
            s_state->is_loading = true;
            kvatMiddle::ResourceManager::CollectResourceLoadStart(prm.tag, &OnEndCollectResourceLoad);
            return;
        }
    }
}

// Pages compare by their order in PageID. CompanyLogo, for example, meets the start of OP, Title,
// Home and FieldStage, so these four are queued at once and GameUpdate takes them in turn.
void CollectResourceLoadStart(PageID page) {
    if (page == PageID::BackEnd) {
        return;
    }
    for (const LoadPrm& prm : kLoadPrms) {
        GroupOf(prm.tag).is_queued |= prm.start <= page;
    }
}

// False while a group whose end is this page or an earlier one isn't loaded: the page Home waits
// for the Home group and for those that end before it. A group that was never queued never loads,
// so CollectResourceLoadStart has to be called first.
bool IsLoadEndRegistResources(PageID page) {
    for (const LoadPrm& prm : kLoadPrms) {
        if (prm.end <= page && !GroupOf(prm.tag).is_loaded) {
            return false;
        }
    }
    return true;
}

void AddLoadEndCallback(Tag tag, engine::Callback<void()> action) {
    GroupOf(tag).load_end_actions.push_back(std::move(action));
}

}  // namespace Resource::ResidentResouceManager
