#include "ui/motion/LessMotion.h"

#include <QQmlEngine>

namespace zorna {

bool WantsLessMotion(const QObject& object) {
    QQmlEngine* engine = qmlEngine(&object);
    const int theme = qmlTypeId("Zorna.Kit", 1, 0, "Theme");
    if (engine == nullptr || theme < 0) {
        return false;
    }
    const auto* look = engine->singletonInstance<QObject*>(theme);
    return look != nullptr && look->property("lessMotion").toBool();
}

}  // namespace zorna
