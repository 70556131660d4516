#include "Watch.h"

#include <QCoreApplication>
#include <QFile>
#include <QQuickWindow>
#include <QTimer>
#include <chrono>
#include <cstdio>
#include <ctime>

namespace zorna {
namespace {

using namespace std::chrono_literals;

/// After three seconds, the client says that it waits for the server.
constexpr auto kUntilItStandsStill = 7s;
constexpr auto kStandingStill = 1s;

double MillisecondsSinceStart() {
    const auto now = std::chrono::system_clock::now().time_since_epoch();
    const std::chrono::nanoseconds start(qEnvironmentVariable("BENCH_START").toLongLong());
    return std::chrono::duration<double, std::milli>(now - start).count();
}

double Megabytes() {
    QFile status("/proc/self/status");
    const QByteArray text = status.open(QFile::ReadOnly) ? status.readAll() : QByteArray();
    return text.mid(text.indexOf("VmRSS:") + 6).simplified().split(' ').first().toDouble() / 1024;
}

double ProcessorMilliseconds() { return 1000.0 * static_cast<double>(std::clock()) / CLOCKS_PER_SEC; }

}  // namespace

void Watch(QQuickWindow& window) {
    static int frames = 0;
    // At once, for the player sees it then, whatever the program does next.
    QObject::connect(
        &window, &QQuickWindow::frameSwapped, &window, [] { std::printf("%.1f ", MillisecondsSinceStart()); },
        static_cast<Qt::ConnectionType>(Qt::DirectConnection | Qt::SingleShotConnection));
    QObject::connect(&window, &QQuickWindow::frameSwapped, &window, [&window] {
        if (++frames > 1) {
            return;
        }
        QTimer::singleShot(kUntilItStandsStill, &window, [&window] {
            QTimer::singleShot(kStandingStill, &window, [before = frames, used = ProcessorMilliseconds()] {
                std::printf("%.1f %d %.1f\n", Megabytes(), frames - before, ProcessorMilliseconds() - used);
                QCoreApplication::quit();
            });
        });
    });
}

}  // namespace zorna
