#include <private/qhighdpiscaling_p.h>

#include "ui/kit/tests/KitTest.h"
#include "ui/kit/tests/SoftKeyboard.h"

namespace zorna {
namespace {

TEST_F(KitTest, TheKeyboardIsMeasuredInPointsOnEveryDisplay) {
    const QQuickItem& page = Show("Item { property real covered: Theme.keyboardRoom }");
    for (const int pixelsPerPoint : {1, 2, 3}) {
        QHighDpiScaling::setScreenFactor(Window.screen(), pixelsPerPoint);
        Window.resize(390, 844);
        SoftKeyboard keyboard;
        keyboard.Show(true);
        keyboard.MoveTo({0, 544.0 * pixelsPerPoint, 390.0 * pixelsPerPoint, 300.0 * pixelsPerPoint});
        EXPECT_EQ(page.property("covered").toReal(), 300) << pixelsPerPoint;
    }
    QHighDpiScaling::setScreenFactor(Window.screen(), 1);
}

}  // namespace
}  // namespace zorna
