#pragma once

#include "ui/images/DrawnImage.h"

namespace zorna {

/// The space behind every screen: `SpaceBackground { anchors.fill: parent }`. It stands still and costs nothing then.
class SpaceBackground : public DrawnImage {
    Q_OBJECT
    QML_ELEMENT

protected:
    QUrl Source() const override { return QUrl("image://space/all"); }
    QSize PixelsFor(qreal ratio) const override;
};

}  // namespace zorna
