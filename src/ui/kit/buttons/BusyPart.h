#pragma once

#include <utility>

#include "ui/kit/components/Component.h"

namespace zorna {

/// A part of a screen that does one thing at a time, for `BusyUntil`. Its look turns its buttons off meanwhile.
class BusyPart : public Component {
    Q_OBJECT
    QML_ANONYMOUS
    Q_PROPERTY(bool busy READ IsBusy NOTIFY BusyChanged)

public:
    void SetBusy() { ShowBusy(true); }
    void ResetButton() { ShowBusy(false); }
    bool IsBusy() const { return m_isBusy; }

signals:
    void BusyChanged();

private:
    void ShowBusy(bool isBusy) {
        if (std::exchange(m_isBusy, isBusy) != isBusy) {
            emit BusyChanged();
        }
    }

    bool m_isBusy = false;
};

}  // namespace zorna
