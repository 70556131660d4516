#include "ui/kit/spoken/Silence.h"

#include <QtQml/private/qqmlbinding_p.h>
#include <QtQml/private/qqmlproperty_p.h>
#include <QtQuick/private/qquickaccessibleattached_p.h>
#include <QtQuick/private/qquickitem_p.h>
#include <QAccessible>
#include <QQuickWindow>

namespace zorna {
namespace {

std::vector<QQuickItem*> ItemsBelow(const QQuickItem& item) {
    std::vector<QQuickItem*> below;
    for (const QQuickItem* above = &item; above->parentItem() != nullptr; above = above->parentItem()) {
        for (QQuickItem* sibling : QQuickItemPrivate::get(above->parentItem())->paintOrderChildItems()) {
            if (sibling == above) {
                break;
            }
            below.push_back(sibling);
        }
    }
    return below;
}

}  // namespace

/// Qt keeps in the same flag whether an item is ignored, which may have changed meanwhile.
void LetBeFound(QQuickItem& item) {
    QQuickItemPrivate::get(&item)->isAccessible = true;
    if (auto* accessible = QQuickAccessibleAttached::attachedProperties(&item)) {
        auto* binding = QQmlPropertyPrivate::binding(QQmlProperty(accessible, "ignored"));
        if (binding != nullptr && binding->kind() == QQmlAbstractBinding::QmlBinding) {
            static_cast<QQmlBinding*>(binding)->update();
        }
    }
}

void Silence::Inside(QQuickItem& item) {
    Begin(item, [&item] { return std::vector{&item}; });
}

void Silence::Below(QQuickItem& item) {
    Begin(item, [&item] { return ItemsBelow(item); });
}

void Silence::Begin(QQuickItem& place, std::function<std::vector<QQuickItem*>()> find) {
    End();
    m_find = std::move(find);
    Extend();
    if (place.window() != nullptr) {
        m_frames = QObject::connect(place.window(), &QQuickWindow::afterAnimating, &place, [this] { Extend(); });
    }
}

void Silence::End() {
    QObject::disconnect(m_frames);
    for (const auto& item : std::exchange(m_silenced, {})) {
        if (item != nullptr) {
            LetBeFound(*item);
        }
    }
}

void Silence::Extend() {
    if (QAccessible::isActive()) {
        m_isTold = false;
        for (QQuickItem* item : m_find()) {
            Add(*item);
        }
    }
}

void Silence::Add(QQuickItem& item) {
    if (auto* own = QQuickItemPrivate::get(&item); own->isAccessible) {
        if (!std::exchange(m_isTold, true)) {
            // Phones look again at what there is when something goes.
            QAccessibleEvent gone(&item, QAccessible::ObjectHide);
            QAccessible::updateAccessibility(&gone);
        }
        own->isAccessible = false;
        m_silenced.emplace_back(&item);
    }
    for (QQuickItem* child : item.childItems()) {
        Add(*child);
    }
}

}  // namespace zorna
