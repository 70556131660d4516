#include <gtest/gtest-spi.h>

#include "ui/kit/buttons/Pressable.h"
#include "ui/kit/components/TransformExtensions.h"
#include "ui/kit/tests/KitTest.h"

namespace zorna {
namespace {

using namespace TransformExtensions;

TEST_F(KitTest, ComponentsAreFoundAndMovedThroughTheirItems) {
    const QQuickItem& page = Show(R"(Item {
        Pressable {
            objectName: "outer"; x: 10
            Item { Pressable { objectName: "inner" } }
            Pressable { objectName: "hidden"; visible: false }
        }
        Item { objectName: "others"; x: 4; Item { objectName: "first" } }
    })");
    auto& outer = Find<Pressable>("outer");
    auto& inner = Find<Pressable>("inner");
    auto& hidden = Find<Pressable>("hidden");
    using Buttons = std::vector<Pressable*>;
    EXPECT_EQ(GetComponentInRealParent<Pressable>(inner), &outer);
    EXPECT_EQ(GetComponentInRealParent<Pressable>(outer), nullptr);
    EXPECT_EQ(GetComponentsInRealChildren<Pressable>(page), (Buttons{&outer, &inner}));
    EXPECT_EQ(GetComponentsInRealChildren<Pressable>(outer, true), (Buttons{&inner, &hidden}));
    EXPECT_EQ(GetComponentsInDirectChildren<Pressable>(outer, true), Buttons{&hidden});
    EXPECT_EQ(ActiveChildCount(outer), 1);

    auto& others = Find<QQuickItem>("others");
    MoveChildren(outer, others, true);
    EXPECT_EQ(others.childItems()[1], &hidden);
    EXPECT_EQ(hidden.x(), 6);
    DestroyChildren(others);
    EXPECT_TRUE(others.childItems().isEmpty());
}

TEST_F(KitTest, ALookThatForgetsAPartIsToldWhichAndStandsStill) {
    constexpr const char* kLook =
        "Pressable { objectName: 'around'; Countdown { id: whole } CountdownTimer { end: whole.end } }";
    EXPECT_NONFATAL_FAILURE(Show(kLook), "CountdownTimer lacks its text");
    EXPECT_FALSE(Find<Pressable>("around").IsEnabledInHierarchy());
}

}  // namespace
}  // namespace zorna
