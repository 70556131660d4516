#include <gtest/gtest.h>

#include <QEventLoop>
#include <QQmlComponent>
#include <QQmlEngine>
#include <QQuickWindow>
#include <QTimer>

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
    void WaitUntilReady() {
        QEventLoop loop;
        QObject::connect(image.get(), &DrawnImage::ReadyChanged, &loop, &QEventLoop::quit);
        QTimer::singleShot(std::chrono::seconds(20), &loop, &QEventLoop::quit);
        if (!image->IsReady()) {
            loop.exec();
        }
        EXPECT_TRUE(image->IsReady());
    }

    QQmlEngine engine;
    QQuickWindow window;
    std::unique_ptr<DrawnImage> image;
};

TEST_F(ImagesTest, LooksNameWhatTheyShow) {
    for (const char* look : {R"(Sprite { name: "Moon destruction"; color: "#5CC8FF" })", R"(Planet { look: "ice-1" })",
             "SpaceBackground { width: 64; height: 128 }"}) {
        Show(look).SetSize(20);
        WaitUntilReady();
        EXPECT_EQ(image->implicitHeight(), 20);
    }
}

TEST_F(ImagesTest, WithoutANameThereIsNoPicture) {
    Show(R"(Sprite { name: "metal" })");
    WaitUntilReady();
    image->setProperty("name", "");
    EXPECT_FALSE(image->IsReady());
}

}  // namespace
}  // namespace zorna
