#include "ui/motion/LessMotion.h"

#include <QQmlComponent>
#include <QQmlEngine>
#include <memory>

namespace zorna {
namespace {

/// The theme of an engine. It is a singleton that is written in QML, which only QML can find, so the engine remembers
/// it.
QObject* ThemeOf(QQmlEngine& engine) {
    constexpr const char* kTheme = "theme";
    if (!engine.property(kTheme).isValid()) {
        QQmlComponent access(&engine);
        access.setData("import QtQml\nimport Zorna.Kit\nQtObject { property QtObject theme: Theme }", {});
        const std::unique_ptr<QObject> made(access.create());
        engine.setProperty(kTheme, QVariant::fromValue(made ? made->property("theme").value<QObject*>() : nullptr));
    }
    return engine.property(kTheme).value<QObject*>();
}

}  // namespace

bool WantsLessMotion(const QObject& object) {
    QQmlEngine* engine = qmlEngine(&object);
    const QObject* theme = engine != nullptr ? ThemeOf(*engine) : nullptr;
    return theme != nullptr && theme->property("lessMotion").toBool();
}

}  // namespace zorna
