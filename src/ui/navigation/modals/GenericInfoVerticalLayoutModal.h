#pragma once

#include "ui/navigation/modals/BaseModalWindow.h"

namespace zorna {

/// A modal with a title and rows that the caller makes.
class GenericInfoVerticalLayoutModal : public BaseModalWindow<GenericInfoVerticalLayoutModal> {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QQuickItem* contentLayout MEMBER m_contentLayout)

public:
    QQuickItem& ContentLayout() const { return *m_contentLayout; }

private:
    QQuickItem* m_contentLayout = nullptr;
};

}  // namespace zorna
