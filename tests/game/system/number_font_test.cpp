/*
 * Loads a made-up sheet of digit sprites and checks which of them the number objects put on their
 * places, on sprite renderers and on canvas images. The fixture's constructor loads the sheet
 * before a test body runs; Places makes a row and Shown reads it back as text. A row runs from the
 * ones upwards, so places[0] is the last character of that text.
 */
#include "game/system/number_font.h"

#include "catalogue/rsrc_png.h"
#include "engine/assets/assets.h"
#include "engine/scene/scene_object.h"
#include "middle/resource/resource_manager.h"
#include "tests/support/memory_assets.h"
#include "tests/support/run_test.h"

namespace NumberFont {
namespace {

using engine::SceneObject;
using engine::SpriteRenderer;
using kvatRsrc::RsrcPng::eID::spr1000fnt00;

class NumberFontTest : public engine::RunTest {
protected:
    NumberFontTest() {
        const auto source = std::make_shared<engine::MemoryAssets>();
        source->Add(GetGuid(spr1000fnt00), engine::AssetKind::Sprite, [] {
            auto list = std::make_shared<engine::SpriteList>();
            // Twenty sprites in two runs of ten, the plain digits first and then the "L_" ones.
            // Both kinds of name end in the digit, which is what Shown reads.
            for (const std::string font : {"", "L_"}) {
                for (char digit = '0'; digit <= '9'; ++digit) {
                    list->sprites.push_back(std::make_shared<engine::Sprite>("spr_10_00_fnt_" + font + digit, nullptr,
                                                                             engine::Rect{0, 0, 8, 8}));
                }
            }
            return list;
        });
        engine::assets::SetSource(source);
        kvatMiddle::ResourceManager::Initialize();
        Start(kvatMiddle::ResourceManager::ReqLoadResource(spr1000fnt00));
        Step(2);
    }

    // From the highest place to the ones; '-' where there is nothing.
    template <class Place>
    static std::string Shown(const std::vector<Place*>& places) {
        std::string text;
        for (const Place* place : places) {
            text.insert(0, 1, place->sprite != nullptr ? place->sprite->name().back() : '-');
        }
        return text;
    }
    template <class Place>
    static std::vector<Place*> Places(int count) {
        std::vector<Place*> places;
        for (int i = 0; i < count; ++i) {
            places.push_back(SceneObject::Create("digit")->Add<Place>());
        }
        return places;
    }
};

TEST_F(NumberFontTest, EveryPlaceShowsItsDigitOrNothing) {
    const auto places = Places<SpriteRenderer>(3);
    CmnNumberObject plain;
    LergeNumberObject filled(true);
    plain.SetNumber(7);
    plain.SetRenderers(places);
    // Both objects drive the same three renderers, so each expectation has to follow its own
    // SetNumber before the other object overwrites the row.
    filled.SetRenderers(places);
    struct Case {
        int number;
        const char* plain;
        const char* filled;
    };
    // 1234 does not fit in three places and shows as 999. The '-' in "-45" is an empty place and
    // not a minus sign: a negative number shows its digits without one.
    for (const Case& c : {Case{7, "--7", "007"}, Case{0, "--0", "000"}, Case{105, "105", "105"},
                          Case{1234, "999", "999"}, Case{-45, "-45", "045"}}) {
        plain.SetNumber(c.number);
        EXPECT_EQ(Shown(places), c.plain);
        filled.SetNumber(c.number);
        EXPECT_EQ(Shown(places), c.filled);
    }

    const auto four = Places<SpriteRenderer>(4);
    plain.SetRenderers(four);
    plain.SetNumber(12345);
    EXPECT_EQ(Shown(four), "9999");
    // The first row still shows what filled wrote last, so plain let go of it when it was given
    // the new one.
    EXPECT_EQ(Shown(places), "045");
}

TEST_F(NumberFontTest, AnEmptyPlaceOfACanvasIsSwitchedOff) {
    const auto places = Places<engine::ui::Image>(2);
    CmnNumberObject number;
    number.SetRenderers(places);
    // Going from 17 back to 8 shows that the tens place is switched off again after it was in use.
    for (const int shown : {7, 17, 8}) {
        number.SetNumber(shown);
        EXPECT_EQ(places[1]->IsEnabled(), shown > 9);
        EXPECT_TRUE(places[0]->IsEnabled());
    }
}

}  // namespace
}  // namespace NumberFont
