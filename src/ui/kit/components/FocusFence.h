#pragma once

#include <QPointer>

class QQuickItem;

namespace zorna {

/// Keeps the tabulator key inside a menu or dialog while it is open. Afterwards the focus is where it was.
class FocusFence {
public:
    explicit FocusFence(QQuickItem& inside);

    void Open();
    void Close();

private:
    void Fence(bool isOpen);

    QQuickItem& m_inside;
    QPointer<QQuickItem> m_focusBefore;
};

}  // namespace zorna
