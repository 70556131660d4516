#include "core/time/FrameLoop.h"
#include "core/time/ManualClock.h"
#include "ui/kit/tests/KitTest.h"
#include "ui/motion/CameraShake.h"
#include "ui/motion/ColorTween.h"
#include "ui/motion/Looper.h"
#include "ui/motion/SlidingImage.h"
#include "ui/motion/TweenHelper.h"
#include "ui/motion/TypeWriter.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;
using testing::ElementsAre;

struct MotionTest : KitTest {
    QQuickItem& ShowMotion(const QByteArray& look) { return Show("import Zorna.Motion\n" + look); }

    ManualClock Time;
    FrameLoop Frames;
};

TEST_F(MotionTest, AShakeEndsWhereItBegan) {
    auto& shake = static_cast<CameraShake&>(ShowMotion("CameraShake {}"));
    shake.ShakeDefault();
    Animations.Run(100ms);
    EXPECT_NE(shake.Offset(), QPointF());
    EXPECT_LE(std::hypot(shake.Offset().x(), shake.Offset().y()), 8);
    shake.Shake(1, 20);
    Animations.Run(500ms);
    EXPECT_NE(shake.Offset(), QPointF());
    Animations.Run(500ms);
    EXPECT_EQ(shake.Offset(), QPointF());

    shake.ShakeDefault();
    Animations.Run(100ms);
    shake.Shake(0, 8);
    EXPECT_EQ(shake.Offset(), QPointF());
}

TEST_F(MotionTest, AColourGoesAndComesBackWhileItIsInSight) {
    const QQuickItem& light = ShowMotion(R"(Rectangle {
        width: 10; height: 10; color: "black"
        ImageColorTween { objectName: "tween"; color1: "black"; color2: "white" }
    })");
    const auto brightness = [&] { return light.property("color").value<QColor>().lightness(); };
    Animations.Run(250ms);
    EXPECT_NEAR(brightness(), 223, 2);
    Animations.Run(250ms);
    Animations.Run(250ms);
    EXPECT_NEAR(brightness(), 223, 2);
    Animations.Run(250ms);
    EXPECT_EQ(brightness(), 0);

    auto& tween = Find<ColorTween>("tween");
    tween.setVisible(false);
    EXPECT_FALSE(tween.IsRunning());
}

TEST_F(MotionTest, ItemsMoveTurnAndPulse) {
    using namespace TweenHelper;
    QQuickItem& item = ShowMotion("Item { width: 10; height: 10 }");
    bool hasArrived = false;
    MoveLocal(item, {100, 50}, 1s, [&] { hasArrived = true; }, 1s);
    Time.Advance(1s);
    EXPECT_EQ(item.position(), QPointF(0, 0));
    Animations.Run(500ms);
    EXPECT_EQ(item.position(), QPointF(50, 25));
    Animations.Run(500ms);
    EXPECT_EQ(item.position(), QPointF(100, 50));
    EXPECT_TRUE(hasArrived);

    Tween pulse = ScaleWithDelay(item, 1.1, 5s, 2s);
    for (int i = 0; i < 2; ++i) {
        EXPECT_EQ(item.scale(), 1);
        Time.Advance(5s);
        Animations.Run(2000ms);
        EXPECT_NEAR(item.scale(), 1.1, 1e-9);
        Animations.Run(2000ms);
    }
    Time.Advance(5s);
    Animations.Run(1000ms);
    EXPECT_NE(item.scale(), 1);
    pulse = Stop(pulse);
    Stop(pulse);
    EXPECT_EQ(item.scale(), 1);
    Time.Advance(5s);
    Animations.Run(2000ms);
    EXPECT_EQ(item.scale(), 1);

    RotateZ(item, 10, 1s);
    Animations.Run(1500ms);
    EXPECT_NEAR(item.rotation(), 5, 1e-9);
    item.setVisible(false);
    Animations.Run(250ms);
    EXPECT_NEAR(item.rotation(), 5, 1e-9);
    ScaleWithDelay(item, 1.1, 5s, 2s);
    delete &item;
    Time.Advance(5s);
}

TEST_F(MotionTest, AnImageSlidesAboutThePlaceWhereItComesIntoSight) {
    auto& slide = static_cast<SlidingImage&>(ShowMotion(R"(SlidingImage {
        visible: false
        image: drifting
        travelTime: 1
        Item { id: drifting; x: parent.width / 2 }
    })"));
    slide.setWidth(300);
    slide.Show();
    for (const double x : {50, 250, 50}) {
        Animations.Run(1000ms);
        EXPECT_EQ(slide.childItems().constFirst()->x(), x);
    }
}

TEST_F(MotionTest, ALooperWorksWhileItIsInSight) {
    auto& looper = static_cast<Looper&>(ShowMotion("Looper { delay: 2; period: 5 }"));
    int times = 0;
    QObject::connect(&looper, &Looper::Action, [&] { ++times; });
    Time.Advance(8s);
    EXPECT_EQ(times, 2);
    looper.setVisible(false);
    Time.Advance(20s);
    EXPECT_EQ(times, 2);
}

struct TypeWriterTest : MotionTest {
    TypeWriterTest() {
        Writer.OnTypeWriterStarted().Subscribe([this](Unit) { Seen.emplace_back("started"); }).AddTo(Ends);
        Writer.OnTypeWriterFinished().Subscribe([this](Unit) { Seen.emplace_back("finished"); }).AddTo(Ends);
    }
    /// What the player sees after each step.
    std::vector<std::string> Type(const std::string& text) {
        Seen.clear();
        Writer.FullTextToDisplay(text);
        Writer.StartNarration();
        for (int step = 0; step < 10 && (Seen.empty() || Seen.back() != "finished"); ++step) {
            Seen.push_back(Label.Text());
            Time.Advance(20ms);
            Frames.RunFrame();
        }
        return Seen;
    }

    QQuickItem& Page = ShowMotion(R"(Item {
        Label { id: words; objectName: "label"; width: 200; height: 40 }
        TypeWriter { objectName: "writer"; label: words }
    })");
    LocalizedTextField& Label = Find<LocalizedTextField>("label");
    TypeWriter& Writer = Find<TypeWriter>("writer");
    std::vector<std::string> Seen;
};

TEST_F(TypeWriterTest, TypesLetterByLetter) {
    EXPECT_THAT(Type("Hé🚀"), ElementsAre("started", "", "H", "Hé", "Hé🚀", "finished"));
    EXPECT_THAT(Type("a<b>b</b>"), ElementsAre("started", "", "a", "a<b>b</b>", "finished"));
    EXPECT_THAT(Type(""), ElementsAre("started", "", "finished"));
}

TEST_F(TypeWriterTest, WhatIsSaidAnewTakesThePlaceOfWhatWasSaid) {
    Writer.setProperty("fullText", "One");
    Time.Advance(1s);
    Writer.setProperty("fullText", "Two");
    Frames.RunFrame();
    Time.Advance(1s);
    EXPECT_EQ(Label.Text(), "Two");
}

TEST_F(TypeWriterTest, WhoWantsLessMotionReadsAllAtOnce) {
    QQmlComponent wish(qmlEngine(&Page));
    wish.setData("import QtQml\nimport Zorna.Kit\nQtObject { Component.onCompleted: Theme.lessMotion = true }", {});
    const std::unique_ptr<QObject> made(wish.create());
    EXPECT_THAT(Type("Hello"), ElementsAre("started", "Hello", "finished"));
}

TEST_F(TypeWriterTest, ALongTextKeepsTheSizeInWhichAllOfItFits) {
    const int usual = Label.font().pixelSize();
    Writer.FullTextToDisplay(std::string(120, 'm'));
    Writer.StartNarration();
    Frames.RunFrame();
    Frames.RunFrame();
    const int small = Label.font().pixelSize();
    EXPECT_LT(small, usual);
    Time.Advance(200ms);
    EXPECT_EQ(Label.font().pixelSize(), small);
    EXPECT_EQ(Label.Text(), "mmmmmmmmmm");
    Writer.setVisible(false);
    Time.Advance(200ms);
    EXPECT_EQ(Label.Text(), "mmmmmmmmmm");
}

}  // namespace
}  // namespace zorna
