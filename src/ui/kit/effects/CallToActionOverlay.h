#pragma once

#include "core/streams/Subscription.h"
#include "ui/kit/components/Component.h"

namespace zorna {

/// Sparks over a control that the player is asked to press. They let every press through.
class CallToActionOverlay : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(CallToActionOverlayBase)
    /// How many sparks there are in a second; a larger control needs more.
    Q_PROPERTY(qreal emissionRate READ EmissionRate NOTIFY Resized)
    /// The free distance on every side of the control, before the window or a view around it cuts the sparks off.
    Q_PROPERTY(qreal room MEMBER m_room NOTIFY RoomChanged)

public:
    static constexpr qreal MinEmissionRate = 10;
    static constexpr qreal EmissionRateAreaScale = 0.0005;

    qreal EmissionRate() const { return std::max(MinEmissionRate, width() * height() * EmissionRateAreaScale); }

signals:
    void Resized();
    void RoomChanged();

protected:
    void OnEnabled() override;
    void geometryChange(const QRectF& newGeometry, const QRectF& oldGeometry) override;

private:
    void LookAround();
    void MeasureRoom();

    qreal m_room = 0;
    Subscription m_look;
};

}  // namespace zorna
