#pragma once

#include "ui/kit/effects/RingsItem.h"

namespace zorna {

/// A part of a circle, clockwise from the top: `Arc { value: 0.7; line: 3; color: Theme.chosen }`.
class Arc : public RingsItem {
    Q_OBJECT
    QML_ELEMENT
    /// The part of the circle that is filled, from 0 to 1.
    Q_PROPERTY(double value MEMBER m_value NOTIFY Changed)
    Q_PROPERTY(double line MEMBER m_line NOTIFY Changed)

protected:
    Rings Shape() const override;

private:
    double m_value = 0;
    double m_line = 3;
};

}  // namespace zorna
