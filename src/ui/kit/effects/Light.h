#pragma once

#include "ui/kit/effects/RingsItem.h"

namespace zorna {

/// A soft light around itself: `Light { anchors.fill: parent; radius: 14; reach: 20; color: Theme.chosen }`. Without a
/// size of its own it shines from a point. In the colour of space it is a shadow.
class Light : public RingsItem {
    Q_OBJECT
    QML_ELEMENT
    /// How far outside its shape the light ends.
    Q_PROPERTY(double reach MEMBER m_reach NOTIFY Changed)
    /// The radius of the corners.
    Q_PROPERTY(double radius MEMBER m_radius NOTIFY Changed)

protected:
    Rings Shape() const override;

private:
    double m_reach = 0;
    double m_radius = 0;
};

}  // namespace zorna
