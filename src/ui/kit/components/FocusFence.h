#pragma once

#include "ui/kit/spoken/ReadOut.h"
#include "ui/kit/spoken/Silence.h"

namespace zorna {

/// Keeps the tabulator key and screen readers inside a menu or dialog while it is open; these begin with the first
/// thing in it. Afterwards the focus is where it was.
class FocusFence {
public:
    explicit FocusFence(QQuickItem& inside);
    ~FocusFence();
    FocusFence(const FocusFence&) = delete;
    FocusFence& operator=(const FocusFence&) = delete;

    /// Readers can begin further inside.
    void Open(QQuickItem* beginning = nullptr);
    void Close();

private:
    void KeepTabKey(bool isKept);

    QQuickItem& m_inside;
    Silence m_below;
    QPointer<QQuickItem> m_focusBefore;
    /// A list can have used its row for something else meanwhile.
    int m_usesBefore = 0;
    ReadOut m_readOut;
};

}  // namespace zorna
