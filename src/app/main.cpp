#include <QGuiApplication>

#include "app/App.h"

int main(int argc, char** argv) {
    QGuiApplication::setApplicationName("zorna");
    QGuiApplication::setApplicationDisplayName("Zorna");
    QGuiApplication::setApplicationVersion(ZORNA_VERSION);
    const QGuiApplication qt(argc, argv);
    const zorna::App app;
    return QGuiApplication::exec();
}
