#include <QColor>
#include <cmath>

#include "core/time/FrameLoop.h"
#include "core/time/ManualClock.h"
#include "ui/kit/buttons/Pressable.h"
#include "ui/kit/effects/CallToActionFactory.h"
#include "ui/kit/effects/CallToActionOverlay.h"
#include "ui/kit/effects/ColorGenerator.h"
#include "ui/kit/overlays/ViewBlocker.h"
#include "ui/kit/tests/KitTest.h"

namespace zorna {
namespace {

TEST_F(KitTest, AControlHasOneCallToActionAndTakesItAlong) {
    auto& button = static_cast<Pressable&>(Show("TextButton { width: 400; height: 200 }"));
    CallToActionFactory factory;
    const CallToActionOverlay* overlay = factory.Create(button);
    EXPECT_EQ(factory.Create(button, 0), overlay);
    EXPECT_EQ(overlay->EmissionRate(), 40);
    bool isPressed = false;
    QObject::connect(&button, &Pressable::clicked, [&] { isPressed = true; });
    Press(button);
    EXPECT_TRUE(isPressed);

    factory.Destroy(button);
    factory.Destroy(button);
    EXPECT_FALSE(factory.HasCallToAction(button));
    button.setSize({10, 10});
    EXPECT_EQ(factory.Create(button, 0)->EmissionRate(), CallToActionOverlay::MinEmissionRate);
    Remove(button);
    EXPECT_FALSE(factory.HasCallToAction(button));
}

TEST_F(KitTest, ACallToActionRestsOnceItHasBeenNoticed) {
    const ManualClock clock;
    const QQuickItem& overlay = Show("CallToActionOverlay {}");
    Animations.Run(std::chrono::seconds(1));
    EXPECT_TRUE(overlay.property("sparkles").toBool());
    for (int second = 0; second < 12; ++second) {
        Animations.Run(std::chrono::seconds(1));
    }
    EXPECT_FALSE(overlay.property("sparkles").toBool());
}

TEST_F(KitTest, TheRingsOfACallToActionAreNeverCutOff) {
    const ManualClock clock;
    FrameLoop frames;
    auto& list = Show(R"(Item {
        width: 300; height: 300; clip: true
        Item {
            objectName: "content"; width: 600; height: 100
            TextButton { x: 100; y: 50; width: 100; height: 100; CallToActionOverlay { objectName: "overlay" } }
        }
    })");
    auto& overlay = Find<QQuickItem>("overlay");
    for (const double scrolled : {0.0, -100.0, 95.0, -97.0}) {
        Find<QQuickItem>("content").setX(scrolled);
        frames.RunFrame();
        Animations.Run(std::chrono::milliseconds(500));
        for (const QQuickItem* ring : overlay.childItems()) {
            EXPECT_TRUE(list.contains(ring->mapToItem(&list, QPointF(0, 0)))) << scrolled;
            EXPECT_TRUE(list.contains(ring->mapToItem(&list, QPointF(ring->width(), ring->height())))) << scrolled;
        }
    }
}

TEST_F(KitTest, AViewBlockerKeepsPressesOffAndOffersWhatHelps) {
    const QQuickItem& view = Show(R"(Item {
        width: 390; height: 844
        TextButton { objectName: "below"; width: 390; height: 400 }
        ViewBlocker { objectName: "blocker"; anchors.fill: parent }
    })");
    int pressed = 0;
    QObject::connect(&Find<Pressable>("below"), &Pressable::clicked, [&] { pressed += 100; });
    auto& blocker = Find<ViewBlocker>("blocker");
    blocker.LocalizeText("General.MaintenanceNotice");
    blocker.ToggleImage(false);
    blocker.LocalizeActionButton("Generic.Retry");
    blocker.ShowActionButton([&] { ++pressed; });
    LayOut();
    Press(view, {0, -300});
    EXPECT_EQ(pressed, 0);
    Press(*blocker.property("actionButton").value<Pressable*>());
    EXPECT_EQ(pressed, 1);
    blocker.setVisible(false);
    Press(view, {0, -300});
    EXPECT_EQ(pressed, 101);
}

TEST(ColorGeneratorTest, GoesRoundTheColoursAndBeginsAnew) {
    ColorGenerator colors({0, 0.4651137F, 0.596F});
    const Color first = colors.GetNext();
    const Color second = colors.GetNext();
    const auto hue = [](const Color& color) { return QColor::fromRgbF(color.Red, color.Green, color.Blue).hsvHueF(); };
    EXPECT_NEAR(std::fmod(hue(second) - hue(first) + 1, 1), 0.784, 0.001);
    colors.Reset();
    EXPECT_EQ(colors.GetNext(), first);
}

}  // namespace
}  // namespace zorna
