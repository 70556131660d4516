#pragma once

#include <QVariantAnimation>

#include "ui/kit/components/Component.h"

namespace zorna {

/// Shakes an item, such as a field whose text was refused. The look moves by `offset`, which is 0 at rest:
/// `transform: Translate { x: shake.offset.x; y: shake.offset.y }`
class CameraShake : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QPointF offset READ Offset NOTIFY OffsetChanged)

public:
    explicit CameraShake(QQuickItem* parent = nullptr);

    Q_INVOKABLE void ShakeDefault() { Shake(0.3, 8); }
    /// `duration` is in seconds; `amount` is how far the item gets from its place, in points.
    void Shake(double duration, double amount);
    QPointF Offset() const { return m_offset; }

signals:
    void OffsetChanged();

protected:
    void OnDisabled() override { Rest(); }

private:
    void Move();
    void Rest();
    void SetOffset(QPointF offset);

    QVariantAnimation m_time;
    QPointF m_offset;
    double m_amount = 0;
};

}  // namespace zorna
