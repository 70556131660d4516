// Starts the client and draws its first screens into pictures: screens FOLDER. ./run calls it where there is no
// display.
#include <QDir>
#include <QGuiApplication>
#include <QTimer>
#include <chrono>
#include <cstdio>

#include "app/App.h"
#include "shell/content-update/AddressableManager.h"
#include "shell/scenes/SceneManager.h"

namespace {

using namespace std::chrono_literals;

/// What comes into sight has moved to its place by then.
constexpr auto kSettled = 400ms;

}  // namespace

int main(int argc, char** argv) {
    QGuiApplication::setApplicationName("zorna");
    QGuiApplication::setApplicationVersion(ZORNA_VERSION);
    const QGuiApplication qt(argc, argv);
    const QDir folder(qt.arguments().value(1, "."));
    folder.mkpath(".");

    zorna::App app;
    const auto draw = [&](const char* name) {
        const QString path = folder.absoluteFilePath(name);
        const bool isSaved = app.Window().grabWindow().save(path);
        std::puts(isSaved ? qPrintable(path) : "cannot write the picture");
    };
    const auto splash =
        app.Services()
            .Get<zorna::AddressableManager>()
            .DownloadProgress()
            .Filter([](float progress) { return progress > 0.5F; })
            .SubscribeOnce([&](float) { QTimer::singleShot(0, [&] { draw("1-splash.png"); }); });
    const auto lobby =
        app.Services()
            .Get<zorna::SceneManager>()
            .CurrentScene()
            .Filter([](zorna::Scene scene) { return scene == zorna::Scene::MainScene; })
            .SubscribeOnce([&](zorna::Scene) {
                QTimer::singleShot(kSettled, [&] {
                    draw("2-first-panel.png");
                    QCoreApplication::quit();
                });
            });
    return QGuiApplication::exec();
}
