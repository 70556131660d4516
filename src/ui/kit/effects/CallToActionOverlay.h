#pragma once

#include <QMarginsF>

#include "core/streams/Subscription.h"
#include "ui/kit/components/Component.h"

namespace zorna {

/// Sparks over a control that the player is asked to press. They let every press through.
class CallToActionOverlay : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(CallToActionOverlayBase)
    /// Sparks a second, as many as the control's size asks for.
    Q_PROPERTY(qreal emissionRate READ EmissionRate NOTIFY Resized)
    // What there is on each side before a view around the control cuts it off.
    Q_PROPERTY(qreal leftRoom READ LeftRoom NOTIFY RoomChanged)
    Q_PROPERTY(qreal topRoom READ TopRoom NOTIFY RoomChanged)
    Q_PROPERTY(qreal rightRoom READ RightRoom NOTIFY RoomChanged)
    Q_PROPERTY(qreal bottomRoom READ BottomRoom NOTIFY RoomChanged)

public:
    static constexpr qreal MinEmissionRate = 10;
    static constexpr qreal EmissionRateAreaScale = 0.0005;

    using Component::Component;

    qreal EmissionRate() const { return std::max(MinEmissionRate, width() * height() * EmissionRateAreaScale); }

signals:
    void Resized();
    void RoomChanged();

protected:
    void OnEnabled() override { LookAround(); }
    void geometryChange(const QRectF& newGeometry, const QRectF& oldGeometry) override;

private:
    qreal LeftRoom() const { return m_room.left(); }
    qreal TopRoom() const { return m_room.top(); }
    qreal RightRoom() const { return m_room.right(); }
    qreal BottomRoom() const { return m_room.bottom(); }
    void LookAround();
    void MeasureRoom();

    QMarginsF m_room;
    Subscription m_look;
};

}  // namespace zorna
