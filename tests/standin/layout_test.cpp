#include <array>

#include "engine/scene/component_registry.h"
#include "engine/ui/text.h"
#include "standin/layout/layout_builder.h"
#include "tests/support/run_test.h"

namespace standin {
namespace {

using engine::SceneObject;

struct Gate : engine::Component {
    std::array<engine::Vector3, 2> posts;
    std::vector<int> codes;
    engine::Ref<SceneObject> bolt;
    engine::ui::TextStyle sign;

    void Fields(engine::FieldVisitor& visit) override {
        visit("posts", posts);
        visit("codes", codes);
        visit("bolt", bolt);
        visit("sign", sign);
    }
};
constexpr engine::ComponentClass kClasses[] = {engine::ComponentNamed<Gate>("Gate")};

class LayoutTest : public engine::RunTest {
protected:
    LayoutTest() { engine::RegisterComponents(kClasses); }

    SceneObject& Build(std::string_view text) {
        root_ = SceneObject::CreateTemplate("root");
        BuildLayout(*root_, {"test.layout", std::move(ParseLayout(text).front())});
        return *root_;
    }

    engine::Owned<SceneObject> root_;
};

TEST_F(LayoutTest, BuildsATreeWithValuesOfEveryKind) {
    const SceneObject& root = Build(R"(
root                    at = 1 2 3, hidden = yes
    + Gate              codes = [3, 1, 4], bolt = bar/bolt, sign.size = 30,
                        sign.align = Right, posts.1 = 0 1.5 0
    # a comment
    bar                 scale = 2 1 1
        "long bolt"
        bolt
            + Text      text = "one, \"two\"\nthree", color = #FF0000
)");
    EXPECT_EQ(root.transform().LocalPosition(), engine::Vector3(1, 2, 3));
    EXPECT_FALSE(root.IsActiveSelf());
    const Gate& gate = *root.Get<Gate>();
    EXPECT_THAT(gate.codes, testing::ElementsAre(3, 1, 4));
    EXPECT_EQ(gate.posts[1].y, 1.5f);
    EXPECT_EQ(gate.sign.size, 30.0f);
    EXPECT_EQ(gate.sign.align, engine::ui::Align::Right);
    ASSERT_TRUE(gate.bolt);
    EXPECT_EQ(gate.bolt->Parent()->ChildCount(), 2);
    EXPECT_EQ(gate.bolt->Get<engine::ui::Text>()->text, "one, \"two\"\nthree");
    EXPECT_EQ(gate.bolt->Get<engine::ui::Text>()->color.g, 0.0f);
}

TEST_F(LayoutTest, ALayoutChangesWhatIsThereAlready) {
    root_ = SceneObject::CreateTemplate("root");
    SceneObject* door = SceneObject::Create("door", root_.get());
    door->Add<Gate>();
    BuildLayout(*root_, {"test.layout", ParseLayout("root\n  door\n    + Gate codes = [7]\n  door").front()});
    EXPECT_EQ(root_->ChildCount(), 2);
    ASSERT_EQ(door->Components().size(), 1U);
    EXPECT_THAT(door->Get<Gate>()->codes, testing::ElementsAre(7));
}

TEST_F(LayoutTest, MistakesNameTheirLine) {
    struct Case {
        const char* text;
        const char* error;
    };
    for (const Case& c : {Case{"root\n  + Gate size = 3", "test.layout:2: 'Gate' has no 'size'"},
                          Case{"root\n  + Gate codes = 3", "test.layout:2: '3' is no list in brackets"},
                          Case{"root\n\n  + Gate bolt = nowhere", "test.layout:3: there is no object 'nowhere'"},
                          Case{"root\n  door at 3", "test.layout:2: 'at 3' isn't followed by '='"},
                          Case{"root at = 1 x", "test.layout:1: 'x' is no number"},
                          Case{"root\n  + SpriteRenderer sprite = spr_none",
                               "test.layout:2: there is no sprite or drawing 'spr_none'"}}) {
        Build(c.text);
        EXPECT_THAT(engine::TakeReportedErrors(), testing::ElementsAre(c.error));
    }
    for (const Case& c : {Case{"root a = \"x", "1: a quotation mark is missing"},
                          Case{"root\n  + Gate\n    door", "3: nothing can lie below a component"}}) {
        EXPECT_THAT([&] { ParseLayout(c.text); }, testing::ThrowsMessage<std::runtime_error>(c.error));
    }
}

}  // namespace
}  // namespace standin
