// Draws a look of the kit or a screen into a picture; tools/shot calls it on a display that nobody sees.
#include <QCommandLineParser>
#include <QGuiApplication>
#include <QQmlComponent>
#include <QQmlEngine>
#include <QQuickItem>
#include <QQuickWindow>
#include <QTimer>
#include <cstdio>

#include "QmlModules.h"
#include "core/localization/WordTables.h"
#include "core/tests/TestTexts.h"
#include "shell/platform/QtClock.h"
#include "shell/platform/QtFrameLoop.h"
#include "ui/images/Images.h"
#include "ui/images/fonts/Fonts.h"

int main(int argc, char** argv) {
    const QGuiApplication app(argc, argv);
    QCommandLineParser arguments;
    arguments.addPositionalArgument("qml", "a QML file, or the text of one");
    arguments.addPositionalArgument("png", "the picture to write");
    arguments.addOption({"size", "in points", "size", "390x844"});
    arguments.addOption({"wait", "milliseconds until the picture is taken", "wait", "300"});
    arguments.addOption({"language", "of the texts", "language", "en-GB"});
    arguments.addOption({"text-scale", "how much larger texts are", "scale", "1"});
    arguments.addHelpOption();
    arguments.process(app);
    if (arguments.positionalArguments().size() != 2) {
        arguments.showHelp(2);
    }
    const QStringList size = arguments.value("size").split('x');
    const QString source = arguments.positionalArguments().at(0);

    zorna::WordTables::SelectLanguage(arguments.value("language").toStdString());
    const zorna::RealTexts texts;
    zorna::LoadFonts();
    const zorna::QtClock clock;
    const zorna::QtFrameLoop frames;
    QQmlEngine engine;
    zorna::AddImages(engine);
    engine.addImportPath(":/qt/qml");
    QQmlComponent player(&engine);
    player.setData("import QtQml\nimport Zorna.Kit\nQtObject { Component.onCompleted: Theme.textScale = " +
                       arguments.value("text-scale").toUtf8() + " }",
        QUrl("player.qml"));
    delete player.create();

    QQuickWindow window;
    window.resize(size.at(0).toInt(), size.at(1).toInt());
    window.setColor(QColor("#060A12"));

    QQmlComponent component(&engine);
    if (source.endsWith(".qml")) {
        component.loadUrl(QUrl::fromLocalFile(source));
    } else {
        component.setData(
            ("import QtQuick\nimport Zorna.Images\nimport Zorna.Kit\n" + source).toUtf8(), QUrl("shot.qml"));
    }
    const std::unique_ptr<QObject> made(component.create());
    auto* const item = qobject_cast<QQuickItem*>(made.get());
    if (item == nullptr) {
        std::fprintf(stderr, "%s\n", qPrintable(component.errorString()));
        return 1;
    }
    item->setParentItem(window.contentItem());
    item->setSize(window.size());
    window.show();
    window.requestActivate();
    QTimer::singleShot(arguments.value("wait").toInt(), [&] {
        // Nothing can be seen through a window, nor through the icons that Apple takes.
        const QImage picture = window.grabWindow().convertToFormat(QImage::Format_RGB32);
        const bool isSaved = picture.save(arguments.positionalArguments().at(1));
        QCoreApplication::exit(isSaved ? 0 : 1);
    });
    return QCoreApplication::exec();
}
