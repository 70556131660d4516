#pragma once

#include "core/streams/Subscription.h"
#include "ui/kit/components/Component.h"

namespace zorna {

/// Sparks over a control that the player is asked to press. They let every press through.
class CallToActionOverlay : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(CallToActionOverlayBase)
    /// Sparks a second, as many as the control's size asks for.
    Q_PROPERTY(qreal emissionRate READ EmissionRate NOTIFY Resized)
    /// What there is on every side before the window or a view around the control cuts it off.
    Q_PROPERTY(qreal room MEMBER m_room NOTIFY RoomChanged)

public:
    static constexpr qreal MinEmissionRate = 10;
    static constexpr qreal EmissionRateAreaScale = 0.0005;

    using Component::Component;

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
