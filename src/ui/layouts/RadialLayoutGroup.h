#pragma once

#include "ui/kit/components/Component.h"

namespace zorna {

/// Places its visible children on an arc around its middle.
class RadialLayoutGroup : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(double radius READ Radius WRITE SetRadius NOTIFY ArcChanged)
    /// Where the arc's middle lies, in degrees: 0 to the right, 90 upwards.
    Q_PROPERTY(double startAngle READ StartAngle WRITE SetStartAngle NOTIFY ArcChanged)
    /// How far the arc reaches to either side of its middle.
    Q_PROPERTY(double fanOutAngle READ FanOutAngle WRITE SetFanOutAngle NOTIFY ArcChanged)
    Q_PROPERTY(bool reverseArrangement READ IsReversed WRITE SetReversed NOTIFY ArcChanged)

public:
    double Radius() const { return m_radius; }
    void SetRadius(double radius) { Set(m_radius, radius); }
    double StartAngle() const { return m_startAngle; }
    void SetStartAngle(double angle) { Set(m_startAngle, angle); }
    double FanOutAngle() const { return m_fanOutAngle; }
    void SetFanOutAngle(double angle) { Set(m_fanOutAngle, angle); }
    bool IsReversed() const { return m_reverseArrangement; }
    void SetReversed(bool isReversed) { Set(m_reverseArrangement, isReversed); }

signals:
    void ArcChanged();

protected:
    void OnEnabled() override { Arrange(); }
    void updatePolish() override { Arrange(); }
    void itemChange(ItemChange change, const ItemChangeData& data) override;
    void geometryChange(const QRectF& newGeometry, const QRectF& oldGeometry) override;

private:
    template <class T>
    void Set(T& member, T value) {
        if (std::exchange(member, value) != value) {
            Arrange();
            emit ArcChanged();
        }
    }
    void Arrange();

    double m_radius = 100;
    double m_startAngle = 90;
    double m_fanOutAngle = 60;
    bool m_reverseArrangement = false;
};

}  // namespace zorna
