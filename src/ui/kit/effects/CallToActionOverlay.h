#pragma once

#include "ui/kit/components/Component.h"

namespace zorna {

/// Sparks over a control that the player is asked to press. They let every press through.
class CallToActionOverlay : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(CallToActionOverlayBase)
    /// Sparks a second, as many as the control's size asks for.
    Q_PROPERTY(qreal emissionRate READ EmissionRate NOTIFY Resized)

public:
    static constexpr qreal MinEmissionRate = 10;
    static constexpr qreal EmissionRateAreaScale = 0.0005;

    using Component::Component;

    qreal EmissionRate() const { return std::max(MinEmissionRate, width() * height() * EmissionRateAreaScale); }

signals:
    void Resized();

protected:
    void geometryChange(const QRectF& newGeometry, const QRectF& oldGeometry) override;
};

}  // namespace zorna
