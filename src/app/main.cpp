#include <QGuiApplication>
#include <QIcon>

#include "app/App.h"

int main(int argc, char** argv) {
    QGuiApplication::setApplicationName("zorna");
    QGuiApplication::setApplicationDisplayName("Zorna");
    QGuiApplication::setApplicationVersion(ZORNA_VERSION);
    const QGuiApplication qt(argc, argv);
    QGuiApplication::setWindowIcon(QIcon(":/icon.png"));
    const zorna::App app;
    return QGuiApplication::exec();
}
