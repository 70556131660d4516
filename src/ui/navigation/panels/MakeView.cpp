#include "ui/navigation/panels/MakeView.h"

#include <QHash>
#include <QQmlComponent>
#include <QQmlEngine>
#include <QQmlProperty>
#include <QQuickItem>
#include <QResource>

#include "core/logging/Log.h"
#include "ui/kit/texts/ToText.h"

namespace zorna {
namespace {

const QString kModules = QStringLiteral(":/qt/qml/Zorna");

/// A folder in the program's resources, and the files in it.
struct Folder : QResource {
    using QResource::children;
    using QResource::QResource;
};

/// The paths of all looks by their file names. They are listed once, as searching all modules for each new screen took
/// as long as making it.
QHash<QString, QString> ListLooks() {
    QHash<QString, QString> paths;
    for (const QString& module : Folder(kModules).children()) {
        const QString folder = kModules + '/' + module;
        for (const QString& file : Folder(folder).children()) {
            paths.insert(file, folder + '/' + file);
        }
    }
    return paths;
}

QUrl FindLook(const QString& file) {
    static const QHash<QString, QString> looks = ListLooks();
    const QString path = looks.value(file);
    return path.isEmpty() ? QUrl() : QUrl("qrc" + path);
}

QString FileOf(std::string_view name) { return ToText(name) + QStringLiteral(".qml"); }

/// The look in this file, which the engine reads once and keeps.
QQmlComponent& LookOf(QQmlEngine& engine, const QString& file) {
    if (auto* look = engine.findChild<QQmlComponent*>(file, Qt::FindDirectChildrenOnly)) {
        return *look;
    }
    auto* look = new QQmlComponent(&engine, FindLook(file), &engine);
    look->setObjectName(file);
    return *look;
}

}  // namespace

QQuickItem* MakeView(std::string_view name, QQuickItem& parent, const std::function<void(QQuickItem&)>& prepare) {
    QQmlComponent& look = LookOf(*qmlEngine(&parent), FileOf(name));
    QObject* made = look.beginCreate(qmlContext(&parent));
    auto* item = qobject_cast<QQuickItem*>(made);
    if (item == nullptr) {
        const QString file = FileOf(name);
        const QString reason =
            FindLook(file).isEmpty() ? "no module has " + file + " among its QML" : look.errorString();
        LogError("Cannot make " + std::string(name) + ": " + reason.toStdString());
        delete made;
        return nullptr;
    }
    item->setParent(&parent);
    if (prepare) {
        prepare(*item);
    }
    LayInto(*item, parent);
    look.completeCreate();
    return item;
}

void LayInto(QQuickItem& item, QQuickItem& parent) {
    item.setParentItem(&parent);
    QQmlProperty::write(&item, "anchors.fill", QVariant::fromValue(&parent));
    BringToFront(item);
}

void BringToFront(QQuickItem& item) {
    QQuickItem* front = item.parentItem()->childItems().constLast();
    if (front != &item) {
        item.stackAfter(front);
    }
}

}  // namespace zorna
