/*
 * Tests how resources are found, loaded, counted and given back. An id leads to an address,
 * ResourceManager loads what the MemoryAssets source holds there, and GetLoadedResource finds it
 * again by id, also for sprites, clips and objects that live inside another file. A load that
 * finds its asset ends in a later Step(), so the tests ask, step and then look. Loads of the same
 * id are counted, and each wants its own unload.
 */
#include "middle/resource/resource_manager.h"

#include "catalogue/dev_hie_template/scn_DevScene000.h"
#include "catalogue/dev_hie_timeline.h"
#include "catalogue/dev_png.h"
#include "catalogue/dev_scene.h"
#include "catalogue/rsrc_animclip.h"
#include "catalogue/rsrc_asset.h"
#include "catalogue/rsrc_fbx.h"
#include "catalogue/rsrc_hie_template.h"
#include "catalogue/rsrc_mat.h"
#include "catalogue/rsrc_png.h"
#include "catalogue/rsrc_scene.h"
#include "catalogue/rsrc_sprite.h"
#include "catalogue/rsrc_template.h"
#include "catalogue/rsrc_wav.h"
#include "engine/animation/animation_clip.h"
#include "engine/audio/sound_clip.h"
#include "engine/picture/material.h"
#include "middle/resource/asset_access.h"
#include "tests/support/memory_assets.h"
#include "tests/support/run_test.h"

namespace kvatMiddle {
namespace {

using namespace kvatRsrc;
using engine::AssetKind;
using engine::MemoryAssets;
using engine::SceneObject;
using testing::ElementsAre;
using testing::IsEmpty;
using testing::SizeIs;

constexpr auto kTemplate = RsrcTemplate::eID::prf0101fedcombase;
constexpr auto kSound = RsrcWav::eID::snd0101bgmhome00;
constexpr auto kTexture = RsrcPng::eID::spr0101fed00;
// The sprite has no address of its own: it comes with kTexture, which is the one to load and
// unload.
constexpr auto kSprite = RsrcSprite::eID::spr0101fedcombase;
constexpr auto kMaterial = RsrcMat::eID::mtl0101bg;
// Its id has an address, but no asset is added there, so each load of it fails.
constexpr auto kMissing = RsrcMat::eID::mtl0101hombgvideff;
constexpr auto kScene = RsrcScene::eID::scn0302redmap;

class ResourceManagerTest : public engine::RunTest {
protected:
    ResourceManagerTest() {
        AddTemplate(GetGuid(kTemplate), "prf_01_01_fed_com_base");
        assets_->Add(GetGuid(kSound), AssetKind::SoundClip,
                     [] { return std::make_shared<engine::SoundClip>("snd", 1.0f, nullptr); });
        assets_->Add(GetGuid(kMaterial), AssetKind::Material, [] { return std::make_shared<engine::Material>("mtl"); });

        // One address, two kinds: the sprite is cut from the same texture object that the
        // texture's factory hands out.
        const auto texture = std::make_shared<engine::Texture>("spr0101fed00", 8, 8);
        assets_->Add(GetGuid(kTexture), AssetKind::Texture, [texture] { return texture; });
        assets_->Add(GetGuid(kTexture), AssetKind::Sprite, [texture] {
            auto list = std::make_shared<engine::SpriteList>();
            list->sprites.push_back(
                std::make_shared<engine::Sprite>("spr_01_01_fed_com_base", texture, engine::Rect{0, 0, 8, 8}));
            return list;
        });

        AddScene(GetGuid(kScene), {"prf_03_02_red_map/spr_03_02_map_scn_che/prf_03_00_icn_map_che"});
        engine::assets::SetSource(assets_);
        ResourceManager::Initialize();
    }

    void AddTemplate(std::string_view address, std::string name) {
        // The factory runs when the asset is loaded, after this call has ended, so it keeps its
        // own copy of the name.
        assets_->Add(address, AssetKind::SceneObject, [name] { return Share(SceneObject::CreateTemplate(name)); });
    }

    void AddMotion(RsrcFbx::eID id, std::string clip_name) {
        // The object entry needs no factory: a motion file is loaded through its clip, and the
        // object isn't asked for.
        assets_->Add(GetGuid(id), AssetKind::SceneObject, nullptr);
        assets_->Add(GetGuid(id), AssetKind::AnimationClip, [clip_name] {
            auto list = std::make_shared<engine::AnimationClipList>();
            list->clips.push_back(std::make_shared<engine::AnimationClip>());
            list->clips.back()->name = clip_name;
            return list;
        });
    }

    // One root for each path, with everything on the way.
    void AddScene(std::string_view address, std::vector<std::string> paths) {
        // For "a/b/c" the root a is made first; then each turn cuts the front part off and puts
        // the next one below the last, b under a and c under b. A path without a slash is a root
        // alone. Paths with the same first part still make roots of their own, and one test relies
        // on that.
        assets_->AddScene(address, "scn", [paths] {
            MemoryAssets::Roots roots;
            for (std::string_view path : paths) {
                roots.push_back(SceneObject::CreateTemplate(std::string(path.substr(0, path.find('/')))));
                SceneObject* parent = roots.back().get();
                while (path.find('/') != std::string_view::npos) {
                    path.remove_prefix(path.find('/') + 1);
                    parent = SceneObject::Create(std::string(path.substr(0, path.find('/'))), parent);
                }
            }
            return roots;
        });
    }

    void Load(ResourceHandle id) {
        const engine::Task<> load = ResourceManager::ReqLoadResource(id);
        Step();
        EXPECT_TRUE(load.IsDoneWithoutError());
    }

    std::shared_ptr<MemoryAssets> assets_ = std::make_shared<MemoryAssets>();
};

TEST_F(ResourceManagerTest, AnIdLeadsToItsAddress) {
    // Two kinds of nothing: none has no value at all, for ids such as sprites and clips that are
    // found inside another file, while nowhere has a value, for ids whose kind does use addresses.
    // The two don't compare equal.
    const std::optional<std::string_view> none;
    const std::optional<std::string_view> nowhere = "";
    const struct {
        ResourceHandle handle;
        std::optional<std::string_view> address;
        AssetKind kind;
    } cases[] = {
        {kTexture, GetGuid(kTexture), AssetKind::None},
        {RsrcPng::eID::NONE, nowhere, AssetKind::None},
        {RsrcFbx::eID::mdl0101objalbum, GetGuid(RsrcFbx::eID::mdl0101objalbum), AssetKind::AnimationClip},
        {RsrcFbx::eID::MAX, nowhere, AssetKind::None},
        {kSprite, none, AssetKind::None},
        {RsrcAnimclip::eID::MAX, none, AssetKind::None},
        {DevPng::eID::ScrnEffScreen, nowhere, AssetKind::None},
        {DevHieTemplate::scn_DevScene000::eID::prfCapsule, nowhere, AssetKind::None},
        {LoadRequest(DevScene::eID::scnSystemBase), GetGuid(DevScene::eID::scnSystemBase), AssetKind::None},
        {engine::EnumKey(16), nowhere, AssetKind::None},
    };
    for (const auto& [handle, address, kind] : cases) {
        EXPECT_EQ(handle.address, address) << handle.id.ToString();
        EXPECT_EQ(handle.type_engine, kind) << handle.id.ToString();
    }
}

TEST(AssetAccessTest, TheOrderOfLocationsTellsHowToLoad) {
    using enum AssetKind;
    using Type = eSupportedResourceType;
    constexpr int kNowhere = -1;
    // Which kind comes first and what stands beside it decide together. A clip next to an object
    // makes a motion, loaded from the first clip, at 2 in the first case; an object with a mesh is
    // a model and one with just a material a template; a material before the object is a material.
    // A sprite beside a texture wins in either order.
    const struct {
        std::vector<AssetKind> kinds;
        Type type;
        int location;
        // A wish for a certain kind can find a location where the rules alone don't: a lone mesh
        // is a model with nothing to load, but asked for as Mesh it is taken from 0.
        AssetKind asked_for = None;
    } cases[] = {
        {{SceneObject, Mesh, AnimationClip, AnimationClip}, Type::Motion, 2},
        {{AnimationClip}, Type::Animation, 0},
        {{SceneObject, Mesh, Material}, Type::Model, 0},
        {{Mesh, SceneObject}, Type::Model, 1},
        {{SceneObject, Material}, Type::Template, 0},
        {{Material, SceneObject}, Type::Material, 0},
        {{Texture, Sprite}, Type::Sprite, 1},
        {{Sprite, Texture}, Type::Sprite, 0},
        {{Texture}, Type::Texture, 0},
        {{SceneObject, Texture}, Type::Texture, 1},
        {{OtherData}, Type::Asset, 0},
        {{Mesh}, Type::Model, kNowhere},
        {{None}, Type::Unknown, kNowhere},
        {{}, Type::Unknown, kNowhere},
        {{Mesh}, Type::Model, 0, Mesh},
        {{AnimationClip, AnimationClip}, Type::Motion, 0, AnimationClip},
    };
    for (const auto& [kinds, type, location, asked_for] : cases) {
        std::vector<engine::AssetLocation> locations;
        for (const AssetKind kind : kinds) {
            // The key is the position in the list, so the chosen location can be read back as a
            // number below.
            locations.push_back({kind, kind == OtherData ? DataAsset : None, std::to_string(locations.size())});
        }
        const AssetInfoACS info = AnalyzeResourceLocation(locations, asked_for);
        EXPECT_EQ(info.type, type);
        EXPECT_EQ(info.location ? std::stoi(info.location->key) : kNowhere, location);
    }
}

TEST_F(ResourceManagerTest, AListOfAddressesHasGapsForWhatIsntThere) {
    const std::vector addresses = {std::string(GetGuid(kSound)), std::string(GetGuid(kMissing)),
                                   std::string(GetGuid(kTexture))};
    const std::size_t loaded_before = engine::assets::LoadedCount();
    const engine::Task<std::optional<AssetHandles>> unequal =
        LoadAsset_Catalog(addresses, {AssetKind::None, AssetKind::None});
    ASSERT_TRUE(unequal.IsDone());
    EXPECT_FALSE(unequal.Result());

    const engine::Task<AssetHandles> load = LoadAsset_Catalog(addresses);
    Step();
    AssetHandles handles = load.Result();
    ASSERT_THAT(handles, SizeIs(3));
    EXPECT_EQ(handles[0]->type, eSupportedResourceType::Audio);
    // The gap keeps its place, so handles[i] still belongs to addresses[i].
    EXPECT_FALSE(handles[1]);
    EXPECT_EQ(handles[2]->type, eSupportedResourceType::Sprite);
    // std::size counts the closing null, hence the - 1. The 36 characters after the prefix differ
    // between the two handles.
    EXPECT_EQ(handles[0]->myName.size(), std::size("名無し:") - 1 + 36);
    EXPECT_NE(handles[0]->myName, handles[2]->myName);
    // These handles were loaded without ResourceManager, so the test releases them itself;
    // afterwards the count is back where it was, and the failed address has left nothing.
    handles[0]->handleNative.Release();
    handles[2]->handleNative.Release();
    EXPECT_EQ(engine::assets::LoadedCount(), loaded_before);

    LocationAnalysis steps(addresses[2]);
    EXPECT_TRUE(steps.MoveNext());
    EXPECT_EQ(steps.Current()->type, eSupportedResourceType::Sprite);
    EXPECT_FALSE(steps.MoveNext());
    LocationAnalysis nowhere(addresses[1]);
    EXPECT_TRUE(nowhere.MoveNext());
    EXPECT_FALSE(nowhere.Current());
}

TEST_F(ResourceManagerTest, EachLoadWantsOneUnload) {
    EXPECT_EQ(ResourceManager::GetLoadedResource(kSprite), nullptr);
    Load(kTexture);
    // The second load of the same id counts too, so the sprite outlasts the first unload.
    Load(kTexture);
    const engine::SpritePtr sprite = ResourceManager::GetLoadedResource(kSprite);
    ASSERT_NE(sprite, nullptr);
    EXPECT_EQ(sprite->name(), "spr_01_01_fed_com_base");

    ResourceManager::UnloadResource(kTexture);
    EXPECT_EQ(ResourceManager::GetLoadedResource(kSprite), sprite);
    ResourceManager::UnloadResource(kTexture);
    EXPECT_EQ(ResourceManager::GetLoadedResource(kSprite), nullptr);
    // One unload too many does nothing. If it took the count below zero, the single load after it
    // wouldn't bring the sprite back.
    ResourceManager::UnloadResource(kTexture);

    Load(kTexture);
    EXPECT_NE(ResourceManager::GetLoadedResource(kSprite), nullptr);
}

TEST_F(ResourceManagerTest, FilesMayShareAClipName) {
    constexpr auto kFirst = RsrcFbx::eID::mot1011catcomidlegy;
    constexpr auto kSecond = RsrcFbx::eID::mot1011catcomidlegylp;
    constexpr auto kClipOfFirst = RsrcAnimclip::eID::mot1011catcomidlegy_catcomidlegylp;
    constexpr auto kClipOfSecond = RsrcAnimclip::eID::mot1011catcomidlegylp_catcomidlegylp;
    // Both files hold a clip of the same name. The clip ids name their file as well, so a lookup
    // by clip name alone would mix them up, and unloading the first would touch the second.
    AddMotion(kFirst, "cat_com_idl_egy_lp");
    AddMotion(kSecond, "cat_com_idl_egy_lp");
    Load(kFirst);
    Load(kSecond);
    EXPECT_NE(ResourceManager::GetLoadedResource(kClipOfFirst), ResourceManager::GetLoadedResource(kClipOfSecond));

    ResourceManager::UnloadResource(kFirst);
    EXPECT_EQ(ResourceManager::GetLoadedResource(kClipOfFirst), nullptr);
    EXPECT_NE(ResourceManager::GetLoadedResource(kClipOfSecond), nullptr);
}

TEST_F(ResourceManagerTest, AResourceIsNothingElseThanItIs) {
    constexpr auto kAsset = RsrcAsset::eID{0};
    // The data asset is a Material inside: asking for that type works, while asking for another
    // throws instead of giving null.
    assets_->Add(GetGuid(kAsset), AssetKind::OtherData, [] { return std::make_shared<engine::Material>("data"); });
    Load(kAsset);
    EXPECT_EQ(ResourceManager::GetLoadedResource<engine::Material>(kAsset)->name, "data");
    EXPECT_THROW(ResourceManager::GetLoadedResource<engine::Texture>(kAsset), std::logic_error);
}

TEST_F(ResourceManagerTest, AnEndIsReportedWhateverBecameOfTheLoad) {
    std::vector<LoadResponseParam> ended;
    const auto note = [&ended](const LoadResponseParam& response) { ended.push_back(response); };
    ResourceManager::CompFlag flag;
    ResourceManager::ReqLoadResource(kSound, note);
    ResourceManager::ReqLoadResource(kSound, &flag);
    // Neither sound request is answered before a step has run, while the two requests that find
    // nothing call back at once and so come first in the list.
    EXPECT_THAT(ended, IsEmpty());
    ResourceManager::ReqLoadResource(RsrcWav::eID::NONE, note);  // finds nothing, so it ends at once
    EXPECT_THAT(ended, SizeIs(1));
    ResourceManager::ReqLoadResource(kMissing, note);
    EXPECT_THAT(ended, SizeIs(2));
    // NONE ends quietly; just the id with an address but no asset reports an error.
    EXPECT_THAT(engine::TakeReportedErrors(),
                ElementsAre("There is no asset for kvatRsrc.RsrcMat.eID.mtl0101hombgvideff"));

    Step();
    ASSERT_THAT(ended, SizeIs(3));
    EXPECT_TRUE(flag.flag);
    EXPECT_EQ(ended[2].id, engine::EnumKey(kSound));
    EXPECT_EQ(ended[2].address, GetGuid(kSound));
    EXPECT_NE(ResourceManager::GetLoadedResource(kSound), nullptr);
}

TEST_F(ResourceManagerTest, ListsLoadTogetherOrOneByOne) {
    const std::vector<LoadRequest> list{LoadRequest(kTemplate), LoadRequest(kMissing), LoadRequest(kMaterial)};
    // The -1 is there to be cleared: it proves that an empty list calls its completion too.
    std::vector<std::int32_t> responses{-1};
    const auto note = [&responses](const LoadResponses& all) {
        responses.clear();
        for (const LoadResponseParam& response : all) {
            responses.push_back(response.id.value());
        }
    };
    const auto number = [](auto id) { return static_cast<std::int32_t>(id); };

    ResourceManager::ReqLoadResource(std::vector<LoadRequest>(), note);
    EXPECT_THAT(responses, IsEmpty());
    ResourceManager::ReqLoadResource(list, note);
    Step();
    EXPECT_THAT(responses, ElementsAre(number(kTemplate), number(kMaterial)));

    // One by one, and the second asks to stop.
    int heard = 0;
    // Returning true stops the list, here at heard == 2 and so after the missing entry; the
    // completion still gets what has been tried so far.
    const auto stop_at_second = [&heard](const LoadResponseParam&) { return ++heard == 2; };
    ResourceManager::ReqLoadResource(list, stop_at_second, note);
    Step(3);
    // One by one the missing entry is part of the answer, while the list loaded together left it
    // out. kMaterial isn't reached.
    EXPECT_THAT(responses, ElementsAre(number(kTemplate), number(kMissing)));

    // Without a completion everything is registered all the same.
    ResourceManager::ReqLoadResource(std::vector{kSound}, engine::Callback<void(const LoadResponses&)>());
    Step();
    EXPECT_NE(ResourceManager::GetLoadedResource(kSound), nullptr);
    EXPECT_THAT(engine::TakeReportedErrors(), SizeIs(2));
}

TEST_F(ResourceManagerTest, APackReportsItsProgress) {
    const auto pack = std::make_shared<PackLoadRequest>();
    pack->AddRequestList({LoadRequest(kTemplate), LoadRequest(kSound)});
    pack->AddRequestList({LoadRequest(kMaterial)});
    pack->AddRequestList({LoadRequest(kTexture)});

    std::vector<float> progress;
    PackLoadResponseParam last;
    const auto end = [&last](const PackLoadResponseParam& state) { last = state; };
    ResourceManager::ReqLoadResource(
        pack,
        [&progress](const LoadResponses&, const PackLoadResponseParam& state) {
            progress.push_back(state.progress);
            return false;
        },
        end);
    Step(4);
    // Progress goes by lists, not by resources: the first list holds two of the four, yet it
    // counts as 1/3 and not 2/4.
    EXPECT_THAT(progress, ElementsAre(1.0f / 3.0f, 2.0f / 3.0f, 1.0f));
    EXPECT_EQ(last.status, PackLoadResponseParam::eStatus::Completed);
    EXPECT_TRUE(pack->isCompleted);

    // The same pack can be sent again after it has completed. This time the answer is true, so it
    // stops after the first list and stays at 1/3, and the final callback hears of that too.
    ResourceManager::ReqLoadResource(
        pack, [](const LoadResponses&, const PackLoadResponseParam&) { return true; }, end);
    Step(4);
    EXPECT_EQ(last.status, PackLoadResponseParam::eStatus::Canceled);
    EXPECT_EQ(last.progress, 1.0f / 3.0f);
}

TEST_F(ResourceManagerTest, ObjectsAreFoundInTheirOwnScene) {
    constexpr auto kMap = RsrcHieTemplate::eID::scn_03_02_red_map_prf_03_02_red_map;
    constexpr auto kIcon = RsrcHieTemplate::eID::scn_03_02_red_map_prf_03_00_icn_map_che;
    constexpr auto kCapsule = DevHieTemplate::scn_DevScene000::eID::prfCapsule;
    constexpr auto kTimeline = DevHieTimeline::eID::scn_DevScene000_tl_test;
    AddScene(GetGuid(DevScene::eID::scnDevScene000), {"prfCapsule", "tl_test"});

    // A scene that isn't loaded gives a scene named "empty scene" and not null, so its name can be
    // asked for without a check.
    EXPECT_EQ(ResourceManager::GetLoadedResource(kScene)->name(), "empty scene");
    const auto load = ResourceManager::ReqLoadResourceAsync(kScene);
    const auto dev_load = ResourceManager::ReqLoadResourceAsync(DevScene::eID::scnDevScene000);
    Step();
    ASSERT_TRUE(load.IsDone());
    SceneObject* map = ResourceManager::GetLoadedResource(kScene)->FindRoot("prf_03_02_red_map");
    ASSERT_NE(map, nullptr);
    // These ids name a scene and an object in it. The icon lies two levels below the root, so the
    // search goes down and not just over the roots.
    EXPECT_EQ(ResourceManager::GetLoadedResource(kMap), map);
    EXPECT_EQ(ResourceManager::GetLoadedResource(kIcon)->name(), "prf_03_00_icn_map_che");
    EXPECT_EQ(ResourceManager::GetLoadedResource(kCapsule)->name(), "prfCapsule");
    EXPECT_EQ(ResourceManager::GetLoadedResource(kTimeline)->name(), "tl_test");
    EXPECT_EQ(ResourceManager::GetLoadedResource(RsrcHieTemplate::eID::NONE), nullptr);

    ResourceManager::UnloadResource(kScene);
    EXPECT_EQ(ResourceManager::GetLoadedResource(kMap), nullptr);
    EXPECT_NE(ResourceManager::GetLoadedResource(kCapsule), nullptr);
}

TEST_F(ResourceManagerTest, OfTwoRootsWithANameTheOneThatHoldsTheRestCounts) {
    // Both roots have the same name, but just the second leads on to the wanted object. A search
    // that stopped at the first, which holds nothing but other, would find nothing.
    AddScene(GetGuid(RsrcScene::eID::scn0302redapl),
             {"root_03_02_bg_apl/other", "root_03_02_bg_apl/mdl_03_02_bg_apl/prf_03_02_act_ltu_post"});
    const auto load = ResourceManager::ReqLoadResourceAsync(RsrcScene::eID::scn0302redapl);
    Step();
    EXPECT_NE(ResourceManager::GetLoadedResource(RsrcHieTemplate::eID::scn_03_02_red_apl_prf_03_02_act_ltu_post),
              nullptr);
}

TEST_F(ResourceManagerTest, AWaitingSceneIsFoundOnceItIsActive) {
    constexpr auto kMap = RsrcHieTemplate::eID::scn_03_02_red_map_prf_03_02_red_map;
    bool activated = false;
    const auto note = [&activated] { activated = true; };
    ResourceManager::ReqSceneActivate(kScene, note);  // isn't loaded: ignored
    // With false the scene is loaded but waits: its name is known already, its objects can't be
    // found yet. The activation asked for too early isn't kept for this moment, so activated stays
    // false.
    const auto load = ResourceManager::ReqLoadSceneAsync(kScene, false);
    Step();
    EXPECT_EQ(ResourceManager::GetLoadedResource(kScene)->name(), "scn");
    EXPECT_EQ(ResourceManager::GetLoadedResource(kMap), nullptr);
    EXPECT_FALSE(activated);

    ResourceManager::ReqSceneActivate(kScene, note);
    Step();
    EXPECT_TRUE(activated);
    EXPECT_NE(ResourceManager::GetLoadedResource(kMap), nullptr);
}

enum class Page { Home, Stage };

TEST_F(ResourceManagerTest, ATagLoadsInGroupsAndUnloadsAsAWhole) {
    // The order of registration doesn't matter: the template comes first, then the sound, and the
    // scene last, with one step for each group.
    ResourceManager::RegistCollectResource(kScene, Page::Home);
    ResourceManager::RegistCollectResource(kSound, Page::Home);
    ResourceManager::RegistCollectResource(kTemplate, Page::Home);
    ResourceManager::RegistCollectResource(kSound, Page::Home);  // counts once
    const engine::Task<> load = ResourceManager::CollectResourceLoadStartAsync(Page::Home);
    const auto loaded = [] {
        return std::vector{ResourceManager::GetLoadedResource(kTemplate) != nullptr,
                           ResourceManager::GetLoadedResource(kSound) != nullptr,
                           ResourceManager::GetLoadedResource(kScene)->name() != "empty scene"};
    };
    Step();
    EXPECT_THAT(loaded(), ElementsAre(true, false, false));
    Step();
    EXPECT_THAT(loaded(), ElementsAre(true, true, false));

    // What comes after the start waits for the next one, and is loaded once more.
    ResourceManager::RegistCollectResource(kSound, Page::Home);
    // Waiting covers the start that is running, so all ends together with load, and the new sound
    // is still to come.
    const engine::Task<> all = ResourceManager::CollectResourceLoadWaitComplete(Page::Home);
    EXPECT_FALSE(all.IsDone());
    Step();
    EXPECT_THAT(loaded(), ElementsAre(true, true, true));
    EXPECT_TRUE(load.IsDone());
    EXPECT_TRUE(all.IsDone());
    engine::EnumKey ended;
    ResourceManager::CollectResourceLoadStart(Page::Home, [&ended](engine::EnumKey tag) { ended = tag; });
    Step();
    EXPECT_EQ(ended, engine::EnumKey(Page::Home));
    // The tag has loaded the sound twice, once in each start, so a single unload leaves it there.
    ResourceManager::UnloadResource(kSound);
    EXPECT_THAT(loaded(), ElementsAre(true, true, true));

    ResourceManager::CollectResourceUnload(Page::Home);
    EXPECT_THAT(loaded(), ElementsAre(false, false, false));
    // The unload has also emptied the tag, so a new start has nothing to do and is done at once.
    EXPECT_TRUE(ResourceManager::CollectResourceLoadStartAsync(Page::Home).IsDone());
}

TEST_F(ResourceManagerTest, TagsGiveBackJustWhatTheyHaveLoaded) {
    Load(kMaterial);  // by somebody else
    ResourceManager::RegistCollectResource(std::vector{kMaterial, kMissing}, Page::Stage);
    ResourceManager::RegistCollectResource(kSound, eCollectTag::System);
    ResourceManager::RegistCollectResource(kTexture);
    // Started without a tag, the load takes in the tags registered above: the error comes from
    // Page::Stage, and the sound of System is there further down.
    ResourceManager::CollectResourceLoadStart(nullptr);
    Step(3);
    EXPECT_THAT(engine::TakeReportedErrors(), SizeIs(1));

    // Unloaded in the middle of its load, a tag leaves nothing behind.
    ResourceManager::RegistCollectResource(std::vector{kTemplate}, Page::Home);
    const engine::Task<> late = ResourceManager::CollectResourceLoadStartAsync(Page::Home);
    // No step lies between start and unload, so the template is still on its way. Without a tag
    // the unload takes in Page::Stage, Page::Home and the untagged texture, but spares
    // eCollectTag::System, which is why the sound stays.
    ResourceManager::CollectResourceUnload();
    Step(3);
    EXPECT_NE(ResourceManager::GetLoadedResource(kMaterial), nullptr);
    EXPECT_NE(ResourceManager::GetLoadedResource(kSound), nullptr);
    EXPECT_EQ(ResourceManager::GetLoadedResource(kSprite), nullptr);
    EXPECT_EQ(ResourceManager::GetLoadedResource(kTemplate), nullptr);

    // The tag has given back its own load and left the other, so one unload is enough to take the
    // material away.
    ResourceManager::UnloadResource(kMaterial);
    EXPECT_EQ(ResourceManager::GetLoadedResource(kMaterial), nullptr);
}

TEST_F(ResourceManagerTest, AReleaseEndsEverything) {
    Load(kScene);
    // This load is under way when the manager is released. It still ends without an error, but its
    // result doesn't turn up in the manager that is initialized afterwards.
    const engine::Task<> late = ResourceManager::ReqLoadResource(kSound);
    ResourceManager::Release();
    EXPECT_FALSE(ResourceManager::IsInitialized());
    EXPECT_THAT(engine::world::Scenes(), IsEmpty());
    EXPECT_THROW(ResourceManager::GetLoadedResource(kSound), std::logic_error);

    ResourceManager::Initialize();
    EXPECT_TRUE(ResourceManager::IsInitialized());
    Step();
    EXPECT_TRUE(late.IsDoneWithoutError());
    EXPECT_EQ(ResourceManager::GetLoadedResource(kSound), nullptr);
    Load(kSound);
    EXPECT_NE(ResourceManager::GetLoadedResource(kSound), nullptr);
}

}  // namespace
}  // namespace kvatMiddle
