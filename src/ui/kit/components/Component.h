#pragma once

#include <QQuickItem>

#include "core/streams/EnableTrigger.h"

namespace zorna {

/// The base of whatever behaves on a screen. Its look is QML; what it does runs in three hooks: once when it has been
/// made, with its references filled in and its services at hand, and each time it comes into sight and leaves it. What
/// stands inside it has had its own hooks by then.
class Component : public QQuickItem, public EnableTrigger {
    Q_OBJECT
    // QML has a Component of its own.
    QML_ANONYMOUS

public:
    explicit Component(QQuickItem* parent = nullptr)
        : QQuickItem(parent) {}

    bool IsEnabledInHierarchy() const { return m_isShown; }

protected:
    virtual void OnCreated() {}
    virtual void OnEnabled() {}
    virtual void OnDisabled() {}

    void componentComplete() override;
    void itemChange(ItemChange change, const ItemChangeData& data) override;

private:
    void SetShown(bool isShown);

    bool m_isCreated = false;
    bool m_isShown = false;
};

}  // namespace zorna
