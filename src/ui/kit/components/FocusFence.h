#pragma once

#include "ui/kit/components/Silence.h"

namespace zorna {

/// Keeps the tabulator key and screen readers inside a menu or dialog while it is open. Afterwards the focus is where
/// it was.
class FocusFence {
public:
    explicit FocusFence(QQuickItem& inside);

    void Open();
    void Close();

private:
    void Fence(bool isOpen);

    QQuickItem& m_inside;
    Silence m_below;
    QPointer<QQuickItem> m_focusBefore;
};

}  // namespace zorna
