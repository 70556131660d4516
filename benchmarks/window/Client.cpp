#include <QGuiApplication>

#include "Watch.h"
#include "app/App.h"

int main(int argc, char** argv) {
    QGuiApplication::setApplicationName("zorna");
    const QGuiApplication qt(argc, argv);
    zorna::App app;
    zorna::Watch(app.Window());
    return QGuiApplication::exec();
}
