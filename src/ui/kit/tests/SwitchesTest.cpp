#include <QTest>

#include "ui/kit/buttons/CheckBox.h"
#include "ui/kit/buttons/TapRule.h"
#include "ui/kit/buttons/ToggleButton.h"
#include "ui/kit/buttons/UnreadBadge.h"
#include "ui/kit/tests/KitTest.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;
using testing::ElementsAre;
using testing::IsEmpty;
using enum ToggleButtonState;

struct SwitchTest : KitTest {
    SwitchTest() {
        Switch.OnStateChange().Subscribe([this](ToggleButtonState state) { Told.push_back(state); }).AddTo(Ends);
    }
    qreal Knob() const { return Switch.property("knobPosition").toReal(); }

    ToggleButton& Switch = static_cast<ToggleButton&>(Show("ToggleButton {}"));
    std::vector<ToggleButtonState> Told;
};

TEST_F(SwitchTest, APressMovesTheKnobThenTells) {
    Press(Switch);
    Animations.Run(100ms);
    EXPECT_EQ(Switch.CurrentState(), Updating);
    Press(Switch);
    EXPECT_THAT(Told, IsEmpty());
    Animations.Run(100ms);
    EXPECT_EQ(Switch.CurrentState(), Active);
    EXPECT_TRUE(Switch.IsActive.Value());
    EXPECT_THAT(Told, ElementsAre(Active));
    EXPECT_EQ(Knob(), 1);
}

TEST_F(SwitchTest, WhatCodeSetsHoldsAtOnceAndTheKnobFollowsTheLatest) {
    Switch.IsActive = true;
    EXPECT_EQ(Switch.CurrentState(), Active);
    Animations.Run(100ms);
    Switch.UpdateState(false);
    EXPECT_EQ(Switch.CurrentState(), Inactive);
    Animations.Run(200ms);
    EXPECT_EQ(Switch.CurrentState(), Inactive);
    EXPECT_EQ(Knob(), 0);
    EXPECT_THAT(Told, IsEmpty());
}

TEST_F(SwitchTest, AFingerSlidesTheKnobWhereItGoes) {
    TapRule rule(Window);
    rule.SetTimeToSee(0ms);
    const QPoint middle = Switch.mapToScene(Switch.boundingRect().center()).toPoint();
    for (const auto& [way, state] : {std::pair(QPoint(-30, 0), Inactive), {QPoint(30, 0), Active},
             {QPoint(30, 2), Active}, {QPoint(-3, 30), Active}, {QPoint(-30, 5), Inactive}}) {
        QTest::mousePress(&Window, Qt::LeftButton, {}, middle);
        QTest::mouseMove(&Window, middle + way);
        QTest::mouseMove(&Window, middle + 2 * way);
        QTest::mouseRelease(&Window, Qt::LeftButton, {}, middle + 2 * way);
        Animations.Run(200ms);
        EXPECT_EQ(Switch.CurrentState(), state) << way.x() << ", " << way.y();
    }
}

TEST_F(KitTest, OneOfAGroupIsOn) {
    Show(R"(Column {
        ToggleGroup { id: missions }
        CheckBox { objectName: "attack"; textKey: "Mission.Attacking"; group: missions; isOn: true }
        CheckBox { objectName: "transport"; textKey: "Mission.Transport"; group: missions }
    })");
    const auto& attack = Find<CheckBox>("attack");
    auto& transport = Find<CheckBox>("transport");
    Press(transport);
    EXPECT_TRUE(transport.IsOn());
    EXPECT_FALSE(attack.IsOn());
    Press(transport);
    EXPECT_TRUE(transport.IsOn());
}

TEST_F(KitTest, ABadgeCountsToNinetyNine) {
    auto& badge = static_cast<UnreadBadge&>(Show("UnreadBadge { count: 5 }"));
    const auto* text = badge.findChild<LocalizedTextField*>();
    EXPECT_EQ(text->Text(), "5");
    const std::pair<std::int64_t, std::string> cases[] = {{99, "99"}, {100, "99+"}};
    for (const auto& [count, shown] : cases) {
        badge.SetBadgeDisplayForValue(count);
        EXPECT_EQ(text->Text(), shown);
        EXPECT_TRUE(badge.isVisible());
    }
    badge.SetBadgeDisplayForValue(-1);
    EXPECT_FALSE(badge.isVisible());
    EXPECT_EQ(badge.UnreadCount.Value(), -1);
}

}  // namespace
}  // namespace zorna
