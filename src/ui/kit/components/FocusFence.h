#pragma once

#include <QPointer>
#include <vector>

class QQuickItem;

namespace zorna {

/// Keeps the tabulator key and screen readers inside a menu or dialog while it is open. Afterwards the focus is where
/// it was.
class FocusFence {
public:
    explicit FocusFence(QQuickItem& inside);
    ~FocusFence();

    void Open();
    void Close();

private:
    void Fence(bool isOpen);
    /// Hides what is painted below from screen readers.
    void Cover();
    void Cover(QQuickItem& item);
    void Uncover();

    QQuickItem& m_inside;
    std::vector<QPointer<QQuickItem>> m_covered;
    QPointer<QQuickItem> m_focusBefore;
    QMetaObject::Connection m_frames;
};

}  // namespace zorna
