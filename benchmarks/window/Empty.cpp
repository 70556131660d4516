// The least that a Qt Quick program can show.
#include <QGuiApplication>
#include <QQmlComponent>
#include <QQmlEngine>
#include <QQuickWindow>
#include <memory>

#include "Watch.h"

int main(int argc, char** argv) {
    const QGuiApplication qt(argc, argv);
    QQmlEngine engine;
    QQmlComponent component(&engine);
    component.setData("import QtQuick\nWindow { width: 390; height: 844; visible: true }", {});
    const std::unique_ptr<QObject> window(component.create());
    zorna::Watch(*qobject_cast<QQuickWindow*>(window.get()));
    return QGuiApplication::exec();
}
