/*
 * Holds the asset catalogues to fixed numbers, so that an id keeps its name and number when rows
 * are added. The table kExpected drives the first two tests: one asks each catalogue for known,
 * stray and later ids, the other hashes the names and numbers of the binding rows into one digest.
 * The tests after them look up single parts, volumes and scene-local ids, and count the tables for
 * start poses, sounds and speech bubbles. Binding counts are exact, while MAX may be larger.
 */
#include "catalogue/catalogue.h"

#include <fmt/format.h>
#include <fmt/ranges.h>

#include <climits>
#include <set>

#include "catalogue/dev_anim.h"
#include "catalogue/dev_asset.h"
#include "catalogue/dev_hie_template/scn_DebugItemSelector.h"
#include "catalogue/dev_hie_template/scn_DevScene001.h"
#include "catalogue/dev_hie_timeline.h"
#include "catalogue/dev_mat.h"
#include "catalogue/dev_playable.h"
#include "catalogue/dev_png.h"
#include "catalogue/dev_scene.h"
#include "catalogue/dev_shader.h"
#include "catalogue/dev_shadergraph.h"
#include "catalogue/dev_template.h"
#include "catalogue/rsrc_anim.h"
#include "catalogue/rsrc_animclip.h"
#include "catalogue/rsrc_asset.h"
#include "catalogue/rsrc_controller.h"
#include "catalogue/rsrc_fbx.h"
#include "catalogue/rsrc_hie_template/scn_03_02_red_apl.h"
#include "catalogue/rsrc_hie_template/scn_03_28_yng_ned.h"
#include "catalogue/rsrc_hie_template/scn_03_90_ent_ent_yng.h"
#include "catalogue/rsrc_hie_timeline/scn_03_02_red_apl.h"
#include "catalogue/rsrc_hie_timeline/scn_03_02_red_bgr.h"
#include "catalogue/rsrc_json.h"
#include "catalogue/rsrc_layout.h"
#include "catalogue/rsrc_mask.h"
#include "catalogue/rsrc_mat.h"
#include "catalogue/rsrc_mp4.h"
#include "catalogue/rsrc_playable.h"
#include "catalogue/rsrc_png.h"
#include "catalogue/rsrc_rsp.h"
#include "catalogue/rsrc_scene.h"
#include "catalogue/rsrc_shader.h"
#include "catalogue/rsrc_shadergraph.h"
#include "catalogue/rsrc_shadersubgraph.h"
#include "catalogue/rsrc_sprite.h"
#include "catalogue/rsrc_spriteatlasv2.h"
#include "catalogue/rsrc_style.h"
#include "catalogue/rsrc_template.h"
#include "catalogue/rsrc_txt.h"
#include "catalogue/rsrc_vfx.h"
#include "catalogue/rsrc_wav.h"
#include "catalogue/rsrc_webm.h"
#include "catalogue/speech_bubbles.h"
#include "catalogue/timeline_data.h"
#include "catalogue/timeline_sounds.h"
#include "engine/base/digest.h"
#include "enums/ids.h"
#include "tests/support/run_test.h"

namespace kvatRsrc {
namespace {

using engine::AssetKind;
using engine::EnumKey;

// Numbers are binding for the rows that are here; what comes later stands behind them, and changes no test.

enum class Kind { Plain, Part, Hierarchy };

// One catalogue and what must hold for it. The names first and last belong to the ids 0 and count
// - 1, and are not looked at when count is 0. The kind decides which lookups must answer: Plain
// has an address of its own, Part has a sub-asset name and the address of its file, Hierarchy has
// a path and no address.
struct Expected {
    const Catalogue* catalogue;
    int count;  // of the ids that are binding
    std::string_view first = {};
    std::string_view last = {};
    Kind kind = Kind::Plain;
};

// The order of the rows matters twice. Files must stand before the parts cut from them, as RsrcPng
// before RsrcSprite and RsrcFbx before RsrcAnimclip, because a part's address has to be known
// already when its turn comes. The digest in EveryIdKeepsItsNumber also runs over the rows in this
// order. Raising a count makes more rows binding and calls for a new last name and a new digest.
const Expected kExpected[] = {
    {&RsrcAnim::kClass, 1222, "ani0101emomhrt", "ani30sysbusy"},
    {&RsrcAsset::kClass, 97, "NavMesh_prfFieldObjectNavMeshSurface0302apl",
     "NavMesh_prfFieldObjectNavMeshSurface0390entyng"},
    {&RsrcController::kClass, 245, "prf0101homobjfox", "ant30sysbusy"},
    {&RsrcFbx::kClass, 1427, "mdl0101objalbum", "mdl1013loadcan"},
    {&RsrcMask::kClass, 2, "msk1010chrhead", "msk1010chrhndR"},
    {&RsrcMat::kClass, 667, "mtl0101bg", "mtl1013loadwht"},
    {&RsrcPlayable::kClass, 634, "tl0302queapl0501moveapple", "tl101303tut02"},
    {&RsrcPng::kClass, 940, "spr0101fed00", "spr30sysKvatLogo"},
    {&RsrcRsp::kClass, 1, "csc", "csc"},
    {&RsrcScene::kClass, 106, "scn0302redapl", "scn0390ententyng"},
    {&RsrcShader::kClass, 3, "sdr0300portalstencil", "sdr0303matcapnom"},
    {&RsrcShadergraph::kClass, 15, "sdr0101skybox", "sdr0300matcapmix"},
    {&RsrcShadersubgraph::kClass, 1, "sdr0303seanoise", "sdr0303seanoise"},
    {&RsrcTemplate::kClass, 3931, "prf0101fedcombase", "prf30sysoffscreencvs"},
    {&RsrcVfx::kClass, 15, "vfx02effbgfog", "vfx0304effpanelkami"},
    {&RsrcWav::kClass, 843, "snd0101bgmhome00", "snd1013sestereo03stgin"},
    {&RsrcWebm::kClass, 87, "vid0305evenakanaori1", "vid1013OP"},
    {&DevAsset::kClass, 23, "OcclusionCullingData", "StringTablezh_Hant"},
    {&DevMat::kClass, 16, "matFdlScrnEffTut", "kvatMaskSprite"},
    {&DevPlayable::kClass, 2, "tltest000", "tltest001"},
    {&DevPng::kClass, 3, "ScrnEffScreen", "spr1000ImgCursor01"},
    {&DevScene::kClass, 18, "scnGameMaster", "scnSystemBoot"},
    {&DevShader::kClass, 3, "kvatMaskImage", "Sprites_HSV_Default"},
    {&DevShadergraph::kClass, 10, "UnlitShaderGraph", "kvatSpriteSoftLight"},
    {&DevTemplate::kClass, 36, "prfZaraEffect", "prfSystemBaseControl"},
    {&RsrcSprite::kClass, 4104, "spr0101fedcombase", "spr30sysKvatLogo", Kind::Part},
    {&RsrcAnimclip::kClass, 417, "mdl0101objalbum_objalbumactopen", "mot1011catwblactsgm_catwblactsgmlp", Kind::Part},
    {&RsrcHieTemplate::kClass, 5804, "scn_03_02_red_apl_mdl_03_02_bg_apl", "scn_03_90_ent_ent_yng_prf_10_10_chr_bht",
     Kind::Hierarchy},
    {&RsrcHieTimeline::kClass, 623, "scn_03_02_red_apl_tl_03_02_que_apl_05_01_moveapple",
     "scn_03_90_ent_ent_yng_tl_03_90_que_ent_04_01_old_lock", Kind::Hierarchy},
    {&DevHieTemplate::kClass, 6, "scn_DebugItemSelector_OverlayCamera_2D", "scn_DevScene001_prfCylinder",
     Kind::Hierarchy},
    {&DevHieTimeline::kClass, 2, "scn_DevScene000_tl_test", "scn_DevScene001_tl_test", Kind::Hierarchy},
    {&RsrcJson::kClass, 0},
    {&RsrcMp4::kClass, 0},
    {&RsrcSpriteatlasv2::kClass, 0},
    {&RsrcTxt::kClass, 0},
    {&RsrcStyle::kClass, 0},
    {&RsrcLayout::kClass, 0},
    {&DevAnim::kClass, 0},
};

// Goes through the catalogues in the order of kExpected and gathers the addresses of all of them
// in one set, so two files may not share an address even across catalogues.
TEST(CatalogueTest, EveryClassKeepsItsIdsAndAnswersStrayValuesWithNothing) {
    std::set<std::string_view> addresses;
    for (const auto& [catalogue, count, first, last, kind] : kExpected) {
        SCOPED_TRACE(catalogue->ids.full_name);
        EXPECT_EQ(CatalogueOf(catalogue->ids), catalogue);
        EXPECT_EQ(catalogue->ids.ValueOf("NONE"), -1);
        // A missing MAX becomes -1, which fails the next check even for a catalogue whose count is
        // 0.
        const int max = catalogue->ids.ValueOf("MAX").value_or(-1);
        EXPECT_GE(max, count);
        if (count > 0) {
            EXPECT_EQ(catalogue->ids.NameOf(0), first);
            EXPECT_EQ(catalogue->ids.NameOf(count - 1), last);
        }
        // MAX is itself a stray value, as it is the first number without a row. The two ends of
        // int are there for lookups that would add to the id or use it as an index before checking
        // its range.
        for (const int stray : {-1, max, max + 1, max + 3, -5, INT_MIN, INT_MAX}) {
            EXPECT_EQ(catalogue->GetGuid(stray), "");
            EXPECT_EQ(catalogue->GetSubAssetName(stray), "");
            EXPECT_EQ(catalogue->GetPath(stray), "");
            EXPECT_EQ(catalogue->GetSceneID(stray), -1);
            EXPECT_EQ(catalogue->GetType(stray), AssetKind::None);
        }
        // Runs to MAX and not to count, so rows added later must have well-formed answers too,
        // though their names are not bound.
        for (int id = 0; id < max; ++id) {
            const std::string_view address = catalogue->GetGuid(id);
            EXPECT_EQ(catalogue->GetPath(id).empty(), kind != Kind::Hierarchy);
            EXPECT_EQ(catalogue->GetSubAssetName(id).empty(), kind != Kind::Part);
            if (kind == Kind::Hierarchy) {
                EXPECT_EQ(address, "");
                // Rows of a hierarchy stand for objects inside a scene and have no address, so the
                // checks below do not apply to them.
                continue;
            }
            // From here on a failure ends the whole test, so a broken table reports its first bad
            // row and not thousands of them.
            ASSERT_EQ(address.size(), 32u);
            ASSERT_EQ(address.find_first_not_of("0123456789abcdef"), address.npos);
            // A part's address is that of the file that holds it.
            ASSERT_EQ(addresses.insert(address).second, kind == Kind::Plain) << id;
            // Only plain ids make the round trip. A sprite's address is that of its picture file,
            // so FindAsset leads from it to the RsrcPng id and not back to the sprite.
            if (kind == Kind::Plain) {
                ASSERT_EQ(FindAsset(address), EnumKey(catalogue->ids, id));
            }
        }
    }
    EXPECT_TRUE(FindAsset("").IsNone());
    // This one has the right form, 32 hexadecimal digits, but no row; the next has not even the
    // form. Both must give none.
    EXPECT_TRUE(FindAsset("ffffffffffffffffffffffffffffffff").IsNone());
    EXPECT_TRUE(FindAsset("no address").IsNone());
}

// So no row between the first and the last can change places either.
TEST(CatalogueTest, EveryIdKeepsItsNumber) {
    // Collects one line of type, name and number for each binding id; only the digest of the whole
    // text is compared.
    std::string ids;
    const auto add = [&ids](const engine::EnumType& type, int count) {
        for (const engine::EnumName& id : type.names) {
            // A row added behind the binding ones has a number of at least count and stays out of
            // the text, and so does MAX, which moves with each such row. A NONE of -1 is below any
            // count and goes in, even where count is 0.
            if (id.value < count) {
                ids += fmt::format("{}.{} = {}\n", type.full_name, id.name, id.value);
            }
        }
    };
    for (const Expected& expected : kExpected) {
        add(expected.catalogue->ids, expected.count);
    }
    // These enums have no row in kExpected, so their binding counts stand here.
    add(engine::TypeOf<Item::ItemCatalog::eItemID>(), 192);
    add(engine::TypeOf<FldStg::Hint::HintDataTbl::eHINT>(), 449);
    add(engine::TypeOf<Zoom::ZoomContentCatalog::eZoomContentID>(), 190);
    // The digest depends on the order of the calls above as well as on names and numbers, and it
    // tells only that something changed, not what.
    EXPECT_EQ(fmt::format("{:02x}", fmt::join(engine::Sha256(ids), "")),
              "15ef900668dceaf6f67c6abce97ad4af43daa3e1f6f7f5e3a07a1f28718c8f1a")
        << "An id that was there before is gone, has another name or another number: 'git diff data' tells "
           "which. New rows come last.";
}

TEST(CatalogueTest, PartsAreFoundInTheirFiles) {
    EXPECT_EQ(RsrcSprite::GetSubAssetName(RsrcSprite::eID::spr30sysKvatLogo), "spr_30_sys_KvatLogo");
    // A sprite shares the address of the picture it is cut from, though the two ids belong to
    // different catalogues.
    EXPECT_EQ(RsrcSprite::GetGuid(RsrcSprite::eID{31}), RsrcPng::GetGuid(RsrcPng::eID::spr0101fed200));
    EXPECT_EQ(RsrcAnimclip::GetSubAssetName(RsrcAnimclip::eID::mdl0300actdordoor_Take001), "Take 001");
    EXPECT_EQ(RsrcAnimclip::GetGuid(RsrcAnimclip::eID::mdl0300actdordoor_Take001),
              RsrcFbx::GetGuid(RsrcFbx::eID::mdl0300actdordoor));
    // The type belongs to the single row and not to the catalogue: one fbx file counts as an
    // animation clip, another as a mesh, and a png has none.
    EXPECT_EQ(RsrcFbx::GetType(RsrcFbx::eID::mdl0300actdordoor), AssetKind::AnimationClip);
    EXPECT_EQ(RsrcFbx::GetType(RsrcFbx::eID::mdl1013loadcan), AssetKind::Mesh);
    EXPECT_EQ(RsrcPng::GetType(RsrcPng::eID::spr0101fed00), AssetKind::None);
    EXPECT_EQ(RsrcTemplate::GetFileName(RsrcTemplate::eID::prf1010chrbht), "prf_10_10_chr_bht");

    EXPECT_FLOAT_EQ(RsrcWav::GetVol(RsrcWav::eID::snd0101bgmhome00), 0.65f);
    EXPECT_FLOAT_EQ(RsrcWav::GetVol(RsrcWav::eID::snd0330bgm03apart), 1.0f);
    // A stray id has full volume here, where the other lookups answer with nothing.
    EXPECT_FLOAT_EQ(RsrcWav::GetVol(RsrcWav::eID::MAX), 1.0f);
    // Turns the name of an asset into that of its id. Underscores and spaces fall away, while the
    // hyphen and the brackets become underscores, so "a-b (1)" keeps three marks and loses its
    // space.
    EXPECT_EQ(engine::ValueOf<RsrcWav::eID>(IdNameOf("snd_10_00_se_emo pop")), RsrcWav::eID::snd1000seemopop);
    EXPECT_EQ(IdNameOf("a-b (1)"), "a_b_1_");
}

// Each scene has an enum of its own that counts from 0. GetID adds the number of the scene's first
// row, and it finds the scene by the type of the enum, not by the value.
TEST(CatalogueTest, LocalIdsLeadToTheirSceneOnly) {
    namespace apl = RsrcHieTemplate::scn_03_02_red_apl;
    namespace ned = RsrcHieTemplate::scn_03_28_yng_ned;
    namespace last = RsrcHieTemplate::scn_03_90_ent_ent_yng;
    const auto number = [](auto id) { return static_cast<int>(id); };

    EXPECT_EQ(number(RsrcHieTemplate::GetID(apl::eID::prf_03_02_act_ltu_post)), 1);
    // Row 248 of this scene is 3999 in the whole catalogue, so the scene begins at 3751.
    EXPECT_EQ(number(RsrcHieTemplate::GetID(ned::eID{248})), 3999);
    // The last of the 5804 binding rows, which is why the number is 5803.
    EXPECT_EQ(number(RsrcHieTemplate::GetID(last::eID::prf_10_10_chr_bht)), 5803);
    EXPECT_EQ(number(DevHieTemplate::GetID(DevHieTemplate::scn_DevScene001::eID::prfCylinder)), 5);
    EXPECT_EQ(RsrcHieTemplate::GetPath(apl::eID{}), "root_03_02_bg_apl/mdl_03_02_bg_apl/mdl_03_02_bg_apl");
    EXPECT_EQ(number(RsrcHieTimeline::GetID(RsrcHieTimeline::scn_03_02_red_bgr::eID::tl_03_02_que_bgr_19_01_box_open)),
              10);

    // Values beyond the scene's own run on into the next scene; the scene stays.
    EXPECT_EQ(number(RsrcHieTemplate::GetID(apl::eID{31})), 31);
    EXPECT_EQ(RsrcHieTemplate::GetSceneID(apl::eID{31}), RsrcScene::eID::scn0302redapl);
    // This scene begins at 0, so the local value MAX is also MAX in the whole catalogue, where
    // there is no row and no path.
    EXPECT_EQ(RsrcHieTemplate::GetPath(apl::eID{number(RsrcHieTemplate::eID::MAX)}), "");

    // Every other type is none of this catalogue's.
    EXPECT_EQ(RsrcHieTemplate::GetID(RsrcHieTemplate::eID{31}), RsrcHieTemplate::eID::NONE);
    EXPECT_EQ(RsrcHieTemplate::GetID(31), RsrcHieTemplate::eID::NONE);
    EXPECT_EQ(RsrcHieTemplate::GetID(RsrcHieTimeline::scn_03_02_red_apl::eID{}), RsrcHieTemplate::eID::NONE);
    EXPECT_EQ(RsrcHieTimeline::GetID(apl::eID{}), RsrcHieTimeline::eID::NONE);
    EXPECT_EQ(RsrcHieTemplate::GetID(DevHieTemplate::scn_DebugItemSelector::eID{}), RsrcHieTemplate::eID::NONE);
    // A scene's enum has no catalogue of its own, yet its key still prints the full nested name.
    EXPECT_EQ(CatalogueOf(engine::TypeOf<apl::eID>()), nullptr);
    EXPECT_EQ(EnumKey(apl::eID{1}).ToString(), "kvatRsrc.RsrcHieTemplate.scn_03_02_red_apl.eID.prf_03_02_act_ltu_post");

    // One path may stand in several scenes, never twice in one.
    std::set<std::pair<int, std::string_view>> places;
    // Takes in the rows behind the binding ones as well. The pair of scene and path is what must
    // be unique, for the same path under another scene is a different object.
    for (int id = 0; id < number(RsrcHieTemplate::eID::MAX); ++id) {
        const int scene = RsrcHieTemplate::kClass.GetSceneID(id);
        ASSERT_TRUE(places.emplace(scene, RsrcHieTemplate::kClass.GetPath(id)).second) << id;
    }
    // The scenes that are binding have their rows together, in the scenes' order.
    const auto scenes = RsrcHieTemplate::kClass.scenes.first(5804);
    // In sorted order the rows of one scene lie side by side, which the sum of first row and local
    // number relies on. The 106 different scenes below match the binding count of RsrcScene in
    // kExpected.
    EXPECT_TRUE(std::ranges::is_sorted(scenes));
    EXPECT_EQ(std::set(scenes.begin(), scenes.end()).size(), 106u);
}

class StageTablesTest : public engine::RunTest {};

TEST_F(StageTablesTest, StartPosesAreFixedOrChosenByTheRule) {
    using RsrcTimelineData::eTYPE;
    using RsrcTimelineData::GetStartData;
    // The rule writes its own arguments into the pose, so a chosen position tells what was asked:
    // (3, 1) at the end of this test means timeline 3 and type 1. It is set before the first
    // lookup, since the lists counted below include chosen ones.
    RsrcTimelineData::SetStartPoseRule([](RsrcHieTimeline::eID timeline, eTYPE type) {
        return RsrcTimelineData::StartPose{{static_cast<float>(timeline), static_cast<float>(type)}, {}};
    });
    std::size_t lists = 0, rows = 0;
    // Begins below 0 so that NONE and a stray value are asked as well. A timeline without start
    // data gives a null pointer, which is why only 395 of the 623 have a list.
    for (int id = -2; id < 623; ++id) {  // those that are binding
        if (const auto* list = GetStartData(RsrcHieTimeline::eID{id})) {
            ++lists;
            rows += list->size();
        }
    }
    EXPECT_EQ(lists, 395u);
    EXPECT_EQ(rows, 669u);
    EXPECT_EQ(GetStartData(RsrcHieTimeline::eID::MAX), nullptr);

    const auto* fixed = GetStartData(RsrcHieTimeline::eID{1});
    ASSERT_EQ(fixed->size(), 3u);
    EXPECT_EQ((*fixed)[2].m_eType, eTYPE::CAT_RED);
    EXPECT_EQ((*fixed)[2].m_Position, engine::Vector3(20.66f, 1.247681f, 18.54f));
    // Asking again gives the very same list and not a new copy.
    EXPECT_EQ(fixed, GetStartData(RsrcHieTimeline::eID{1}));
    const auto* chosen = GetStartData(RsrcHieTimeline::eID::scn_03_02_red_bgr_tl_03_02_que_bgr_01_03_bell);
    ASSERT_EQ(chosen->size(), 2u);
    EXPECT_EQ((*chosen)[0].m_Position, engine::Vector3(3, 1));
}

TEST_F(StageTablesTest, SoundListsBelongToTheScenesWithTimelines) {
    std::size_t lists = 0, sounds = 0;
    // As with the timelines, -2 and -1 are asked too and must not add to the sums.
    for (int scene = -2; scene < 106; ++scene) {  // those that are binding
        if (const auto* list = RsrcHieTimelineSE::GetSEList(RsrcScene::eID{scene})) {
            ++lists;
            sounds += list->size();
            // No sound may stand twice in the list of one scene; the same sound in two scenes is
            // allowed and counts twice in the sum.
            EXPECT_EQ(std::set(list->begin(), list->end()).size(), list->size()) << scene;
        }
    }
    EXPECT_EQ(lists, 76u);
    EXPECT_EQ(sounds, 912u);
    EXPECT_EQ(RsrcHieTimelineSE::GetSEList(RsrcScene::eID::MAX), nullptr);
    // A scene without sounds has no list at all, so callers must check for null before they go
    // through it.
    EXPECT_EQ(RsrcHieTimelineSE::GetSEList(RsrcScene::eID::scn0302redmap), nullptr);
    EXPECT_EQ(RsrcHieTimelineSE::GetSEList(RsrcScene::eID::scn0302redapl)->front(), RsrcWav::eID::snd0302seaplcovmove);
}

TEST_F(StageTablesTest, SpeechBubblesMatchByTheNamesOfTemplates) {
    namespace table = SpeechBubble::SpeechBubbleData;
    std::size_t records = 0, bubbles = 0, contents = 0;
    // The tables are named one by one, so a new one is counted only once it is added here.
    for (const auto& list :
         {table::ST1_speechBubbleDataList, table::ST3_speechBubbleDataList, table::ST4_speechBubbleDataList,
          table::ST5_speechBubbleDataList, table::ST6_speechBubbleDataList, table::ST7_speechBubbleDataList,
          table::ST8_speechBubbleDataList, table::ST9_speechBubbleDataList, table::ST10_speechBubbleDataList,
          table::ST11_speechBubbleDataList}) {
        for (const SpeechBubble::Data& record : list) {
            ++records;
            // File names have underscores and id names such as prf1010chrbht have none, so this
            // fails if a target has no file name or gives its id name instead.
            EXPECT_NE(RsrcTemplate::GetFileName(record.targetObjectID).find('_'), std::string_view::npos);
            for (const auto& bubble : record.speechBubbleList) {
                ++bubbles;
                contents += bubble.contentIDList.size();
            }
        }
    }
    // Lower bounds, unlike the exact sums of the other tables, so added bubbles break nothing.
    EXPECT_GE(records, 39u);
    EXPECT_GE(bubbles, 49u);
    EXPECT_GE(contents, 52u);
    // A bubble may be listed without a template, so NONE is a regular value in these tables.
    EXPECT_EQ(table::ST4_speechBubbleDataList[2].speechBubbleList[0].speechBubbleID, RsrcTemplate::eID::NONE);
}

}  // namespace
}  // namespace kvatRsrc
