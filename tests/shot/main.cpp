// Draws a screen of the running client into a picture, with the data of a practice server; tools/shot calls it. It
// fails when there is no such screen or button, and when a look complains.
#include <gtest/gtest.h>

#include <QCommandLineParser>
#include <QGuiApplication>
#include <QPainter>
#include <QQmlEngine>
#include <QQuickItem>
#include <QRegularExpression>
#include <QTemporaryDir>
#include <QTest>
#include <algorithm>
#include <chrono>
#include <cstdio>

#include "core/enums/App.h"
#include "core/enums/PanelEnum.h"
#include "core/localization/WordTables.h"
#include "core/storage/IPreferences.h"
#include "tests/PracticeClient.h"
#include "tests/shot/Settle.h"
#include "ui/kit/tests/Complaints.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/control/PanelConfiguration.h"
#include "ui/navigation/tests/Screen.h"

namespace {

constexpr int kGap = 24;

QSize SizeOf(const QString& text) {
    const QStringList sides = text.split('x');
    return {sides.value(0).toInt(), sides.value(1).toInt()};
}

/// The place of a text in sight, or of two whole numbers and nothing else: "195,300".
QPoint PlaceOf(QQuickWindow& window, const QString& what) {
    static const QRegularExpression kPlace("^(\\d+),(\\d+)$");
    const auto numbers = kPlace.match(what);
    return numbers.hasMatch() ? QPoint(numbers.captured(1).toInt(), numbers.captured(2).toInt())
                              : zorna::Screen::Find(window, what);
}

/// Taps a text in sight; "=har" types that, "!Players" holds it.
void Tap(QQuickWindow& window, const QString& what) {
    constexpr int kLongPress = 1100;
    if (what.startsWith('=')) {
        zorna::Screen::Type(window, what.mid(1));
        return;
    }
    const bool isHeld = what.startsWith('!');
    const QPoint place = PlaceOf(window, isHeld ? what.mid(1) : what);
    QTest::mousePress(&window, Qt::LeftButton, {}, place);
    QTest::qWait(isHeld ? kLongPress : 0);
    QTest::mouseRelease(&window, Qt::LeftButton, {}, place);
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
    arguments.addOption({"tap",
        "on this text or at x,y before the picture is taken, =TEXT to type or !TEXT to hold; can be repeated", "text"});
    arguments.addOption({"account", "who plays, by his mail address", "email", "nova@example.org"});
    arguments.addOption({"wait", "milliseconds that motions take", "wait", "300"});
    arguments.addOption({"newcomer", "plays for the first time"});
    arguments.addOption({"news", "nothing that is new has been shown yet"});
    arguments.addOption({"empty", "the server has nothing in its lists"});
    arguments.addOption({"failed", "the server answers nothing that the screen asks for"});
    arguments.addHelpOption();
    arguments.process(qt);
    const QStringList names = arguments.positionalArguments();
    const auto panel = zorna::ToEnum(names.value(0).toStdString(), zorna::PanelEnum::Unknown);
    if (names.size() == 2 && panel == zorna::PanelEnum::Unknown) {
        std::fprintf(stderr, "No screen is called %s. core/enums/PanelEnum lists them.\n\n", qPrintable(names.first()));
    }
    if (names.size() != 2 || panel == zorna::PanelEnum::Unknown) {
        arguments.showHelp(2);
    }
    const QStringList sizes = arguments.value("size").split(',');
    const std::chrono::milliseconds wait(arguments.value("wait").toInt());
    // Complaints of looks are failures of a test here, and so are texts that are nowhere.
    zorna::FailWhenLooksComplain();
    const auto hasFailed = [] { return testing::UnitTest::GetInstance()->Failed(); };

    const QTemporaryDir device;
    zorna::PracticeClient client(device.path().toStdString());
    client.Open();
    // The language is chosen before anything is read, so that the server's names are in it, too.
    zorna::WordTables::SelectLanguage(arguments.value("language").toStdString());
    if (arguments.isSet("news")) {
        client.Client->Services().Get<zorna::IPreferences>().Remove("FeatureShowcase");
    }
    QQuickWindow& window = client.Client->Window();
    window.resize(SizeOf(sizes.first()));
    client.AwaitScene(zorna::Scene::MainScene);
    if (!arguments.isSet("newcomer") && !names.first().startsWith("Welcome") && !names.first().startsWith("Wendmark")) {
        client.SignIn(arguments.value("account").toStdString());
    }
    if (names.first().startsWith("Game_") || names.first().startsWith("Tutorial_")) {
        arguments.isSet("newcomer") ? client.PlayAnew() : client.Play();
        client.AwaitGame();
    }
    zorna::Screen::StandStill(
        *qmlEngine(window.contentItem()->childItems().constLast()), arguments.value("text-scale").toDouble());
    constexpr int kAll = 1'000'000;
    if (arguments.isSet("empty")) {
        client.Server.Disturb({.Times = kAll, .Empty = true});
    }
    if (arguments.isSet("failed")) {
        client.Server.Disturb({.Times = kAll, .Status = 500, .ErrorTypes = {"SERVICE_ERROR"}});
    }
    if (client.Get<zorna::PanelConfiguration>().GetRegisteredPanel(panel) == nullptr) {
        std::fprintf(stderr, "%s cannot be made.\n", qPrintable(names.first()));
        return 1;
    }
    client.Get<zorna::IPanelControl>().GoTo(panel);
    zorna::Settle(client, wait);
    for (const QString& text : arguments.values("tap")) {
        Tap(window, text);
        if (hasFailed()) {
            return 1;
        }
        zorna::Settle(client, wait);
    }
    std::vector<QImage> pictures;
    for (const QString& size : sizes) {
        if (window.size() != SizeOf(size)) {
            window.resize(SizeOf(size));
            zorna::Settle(client, wait);
        }
        pictures.push_back(window.grabWindow());
    }
    const bool isSaved = Beside(pictures).save(names[1]);
    return isSaved && !hasFailed() ? 0 : 1;
}
