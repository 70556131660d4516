#include "ui/scrolling/ScrollMotion.h"

#include <gtest/gtest.h>

#include "ui/scrolling/SnapMotion.h"

namespace zorna {
namespace {

constexpr double kFrame = 1.0 / 60;

/// A list of 2000 points behind a view of 600.
struct List : ScrollMotion {
    explicit List(MovementType type = MovementType::Elastic, double size = 2000) {
        settings.movementType = type;
        SetBounds({300, 600}, {0, 0}, {300, size});
    }
    void DragBy(double distance) {
        BeginDrag({0, 0});
        Drag({0, distance});
    }
    double Y() const { return Position()[1]; }
    /// Lets the list move until it stands still, and returns the seconds that it took.
    double Rest() {
        double seconds = 0;
        while (Step(kFrame) && seconds < 60) {
            seconds += kFrame;
        }
        return seconds;
    }
};

TEST(ScrollMotionTest, APullPastTheEdgeGivesWayAndSpringsBack) {
    List list;
    list.DragBy(300);
    EXPECT_NEAR(list.Y(), 129.4, 0.1);
    list.EndDrag();
    EXPECT_LT(list.Rest(), 1);
    EXPECT_NEAR(list.Y(), 0, 0.01);
    list.BeginDrag({0, 0});
    for (int y = 1300; y < 1500; y += 10) {
        list.Drag({0, double(y)});
        list.LimitPull(250, 1);
        list.Step(kFrame);
    }
    EXPECT_EQ(list.Y(), 250);
    EXPECT_LT(list.Velocity()[1], 1000) << "it stands still under the finger";
    list.Drag({0, 0});
    EXPECT_NEAR(list.Y(), 0, 0.01) << "who turns back comes to where he began";
}

TEST(ScrollMotionTest, AListThatGrowsAgainWhileItSpringsBackStaysThereUnlessItWasEmptied) {
    for (const double size : {1900, 0}) {
        List list;
        list.Scroll({0, -1400}, false);
        list.SetBounds({300, 600}, {0, 0}, {300, size});
        list.Step(kFrame);
        list.SetBounds({300, 600}, {0, 0}, {300, 2000});
        const double place = list.Y();
        EXPECT_GT(place, -1400);
        list.Rest();
        EXPECT_NEAR(list.Y(), size > 0 ? place : 0, 0.01);
    }
}

TEST(ScrollMotionTest, AClampedListNeverShowsAnEdge) {
    List list(MovementType::Clamped);
    list.DragBy(300);
    EXPECT_EQ(list.Y(), 0);
    list.EndDrag();
    list.Scroll({0, -9000}, false);
    EXPECT_EQ(list.Y(), -1400);
}

TEST(ScrollMotionTest, AFlickCoastsAndATouchStopsIt) {
    List list(MovementType::Elastic, 1e6);
    list.BeginDrag({0, 0});
    for (int i = 1; i <= 30; ++i) {
        list.Drag({0, -20.0 * i});
        list.Step(kFrame);
    }
    list.EndDrag();
    const double speed = list.Velocity()[1];
    EXPECT_NEAR(speed, -1200, 20);
    for (int i = 0; i < 60; ++i) {
        list.Step(kFrame);
    }
    EXPECT_NEAR(list.Velocity()[1], speed * 0.135, 1);
    list.Press();
    const double place = list.Y();
    list.Step(kFrame);
    EXPECT_EQ(list.Y(), place);
}

TEST(ScrollMotionTest, PositionsAreNormalizedFromTheBottom) {
    List list;
    EXPECT_EQ(list.NormalizedPosition()[1], 1);
    list.SetNormalizedPosition(0.25, 1);
    EXPECT_EQ(list.Y(), -1050);
    EXPECT_EQ(list.NormalizedPosition()[1], 0.25);
    List shorter(MovementType::Elastic, 100);
    EXPECT_EQ(shorter.NormalizedPosition()[1], 0);
}

TEST(SnapMotionTest, ASlowDragComesToRestAtTheNearestPlace) {
    struct Case {
        double released;
        double rest;
    };
    for (const auto& [released, rest] : {Case{0.7, 0.5}, Case{0.25, 0}, Case{0.9, 1}}) {
        List list;
        SnapMotion snaps;
        snaps.NormalizedSnaps = {{0, 0}, {0, 0.5}, {0, 1}};
        snaps.BeginDrag();
        list.SetNormalizedPosition(released, 1);
        snaps.EndDrag();
        EXPECT_EQ(snaps.Decide(list), (AxisPair{0, rest}));
        EXPECT_FALSE(snaps.Decide(list));
    }
}

TEST(SnapMotionTest, TheListFollowsOnceThePointerHasGoneFarEnough) {
    SnapMotion snaps;
    snaps.DragOffset = {0, 40};
    snaps.BeginDrag();
    EXPECT_FALSE(snaps.Drag({0, 30}, {false, true}));
    EXPECT_TRUE(snaps.Drag({0, 11}, {false, true}));
}

}  // namespace
}  // namespace zorna
