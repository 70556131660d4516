#include <gtest/gtest.h>

#include <QEventLoop>
#include <QQmlComponent>
#include <QQmlEngine>
#include <QQuickWindow>
#include <QTimer>

#include "core/tests/Patience.h"
#include "ui/images/DrawnImage.h"
#include "ui/images/Images.h"

namespace zorna {
namespace {

/// Shows one picture in a window, as a screen does.
struct ImagesTest : testing::Test {
    ImagesTest() {
        AddImages(engine);
        engine.addImportPath(":/qt/qml");
    }
    DrawnImage& Show(const char* look) {
        QQmlComponent component(&engine);
        component.setData(QByteArray("import Zorna.Images\n") + look, {});
        image.reset(qobject_cast<DrawnImage*>(component.create()));
        EXPECT_NE(image, nullptr) << component.errorString().toStdString();
        image->setParentItem(window.contentItem());
        return *image;
    }
    void WaitUntilDrawn() {
        QEventLoop loop;
        QTimer::singleShot(kPatience, &loop, &QEventLoop::quit);
        QObject::connect(image.get(), &DrawnImage::WaitingChanged, &loop, &QEventLoop::quit);
        if (image->IsWaiting()) {
            loop.exec();
        }
        EXPECT_TRUE(image->HasPicture());
    }

    QQmlEngine engine;
    QQuickWindow window;
    std::unique_ptr<DrawnImage> image;
};

TEST_F(ImagesTest, LooksNameWhatTheyShow) {
    for (const char* look : {R"(Sprite { name: "Moon destruction"; color: "#5CC8FF" })",
             R"(PlanetImage { look: "ice-1" })", "SpaceBackground { width: 64; height: 128 }"}) {
        Show(look).SetSize(20);
        WaitUntilDrawn();
        EXPECT_EQ(image->implicitHeight(), 20);
    }
}

TEST_F(ImagesTest, ALargePlanetIsRoughAtFirst) {
    Show(R"(PlanetImage { look: "ice-1" })").SetSize(800);
    WaitUntilDrawn();
    EXPECT_TRUE(image->IsDrawing());
    image->setProperty("look", "");
    EXPECT_FALSE(image->HasPicture());
}

TEST_F(ImagesTest, PlanetsThatNobodySeesAreNotDrawn) {
    Show(R"(PlanetImage { look: "ice-1"; visible: false })").SetSize(800);
    EXPECT_FALSE(image->IsDrawing());
    image->setVisible(true);
    WaitUntilDrawn();
    image->setVisible(false);
    EXPECT_TRUE(image->HasPicture()) << "it comes back as it was";
}

TEST_F(ImagesTest, WithoutANameThereIsNoPicture) {
    Show(R"(Sprite { name: "metal" })");
    WaitUntilDrawn();
    image->setProperty("name", "");
    EXPECT_FALSE(image->HasPicture());
}

}  // namespace
}  // namespace zorna
