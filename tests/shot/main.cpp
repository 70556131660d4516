// Draws a screen of the running client into a picture, with the data of a practice server; tools/shot calls it.
#include <QCommandLineParser>
#include <QGuiApplication>
#include <QPainter>
#include <QQmlEngine>
#include <QQuickItem>
#include <QTemporaryDir>
#include <QTest>
#include <algorithm>
#include <cstdio>

#include "core/enums/PanelEnum.h"
#include "core/localization/ILocalizationProvider.h"
#include "tests/PracticeClient.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/tests/Screen.h"

namespace {

constexpr int kGap = 24;

QSize SizeOf(const QString& text) {
    const QStringList sides = text.split('x');
    return {sides.value(0).toInt(), sides.value(1).toInt()};
}

/// A text in sight, or a place such as 195,300.
void Tap(QQuickWindow& window, const QString& what) {
    const QStringList place = what.split(',');
    bool isPlace = place.size() == 2;
    const int x = isPlace ? place[0].toInt(&isPlace) : 0;
    if (isPlace) {
        QTest::mouseClick(&window, Qt::LeftButton, {}, {x, place[1].toInt()});
    } else {
        zorna::Screen::Click(window, what);
    }
}

QImage Beside(const std::vector<QImage>& pictures) {
    QSize size(-kGap, 0);
    for (const QImage& picture : pictures) {
        size = {size.width() + kGap + picture.width(), std::max(size.height(), picture.height())};
    }
    QImage sheet(size, QImage::Format_RGB32);
    sheet.fill(Qt::black);
    QPainter painter(&sheet);
    int x = 0;
    for (const QImage& picture : pictures) {
        painter.drawImage(x, 0, picture);
        x += picture.width() + kGap;
    }
    return sheet;
}

}  // namespace

int main(int argc, char** argv) {
    QGuiApplication::setApplicationName("zorna");
    QGuiApplication::setApplicationVersion("1.2.3");
    const QGuiApplication qt(argc, argv);
    QCommandLineParser arguments;
    arguments.addPositionalArgument("panel", "a screen's id, such as Game_Alliance");
    arguments.addPositionalArgument("png", "the picture to write");
    arguments.addOption({"size", "in points; several, with commas between, stand side by side", "size", "390x844"});
    arguments.addOption({"language", "of the texts", "language", "en-GB"});
    arguments.addOption({"text-scale", "how much larger texts are", "scale", "1"});
    arguments.addOption({"tap", "on this text or at x,y before the picture is taken; can be repeated", "text"});
    arguments.addOption({"wait", "milliseconds until a screen has settled", "wait", "700"});
    arguments.addHelpOption();
    arguments.process(qt);
    const QStringList names = arguments.positionalArguments();
    const auto panel = zorna::ToEnum(names.value(0).toStdString(), zorna::PanelEnum::Unknown);
    if (names.size() != 2 || panel == zorna::PanelEnum::Unknown) {
        arguments.showHelp(2);
    }
    const QStringList sizes = arguments.value("size").split(',');
    const int wait = arguments.value("wait").toInt();

    const QTemporaryDir device;
    zorna::PracticeClient client(device.path().toStdString());
    client.Open();
    QQuickWindow& window = client.Client->Window();
    window.resize(SizeOf(sizes.first()));
    client.Client->Services().Get<zorna::ILocalizationProvider>().UpdateDisplayLanguage(
        arguments.value("language").toStdString());
    client.AwaitScene(zorna::Scene::MainScene);
    if (!names.first().startsWith("Welcome") && !names.first().startsWith("Wendmark")) {
        client.SignIn();
    }
    if (names.first().startsWith("Game_")) {
        client.Play();
        client.AwaitGame();
    }
    zorna::Screen::StandStill(
        *qmlEngine(window.contentItem()->childItems().constLast()), arguments.value("text-scale").toDouble());
    client.Get<zorna::IPanelControl>().GoTo(panel);
    QTest::qWait(wait);
    for (const QString& text : arguments.values("tap")) {
        Tap(window, text);
        QTest::qWait(wait);
    }
    std::vector<QImage> pictures;
    for (const QString& size : sizes) {
        if (window.size() != SizeOf(size)) {
            window.resize(SizeOf(size));
            QTest::qWait(wait);
        }
        pictures.push_back(window.grabWindow());
    }
    const bool isSaved = Beside(pictures).save(names[1]);
    return isSaved ? 0 : 1;
}
