#pragma once

#include <QQuickItem>

namespace zorna {

/// The place where a scene shows one screen at a time. Its look lets each screen come in from the side where it lies.
class PanelSlot : public QQuickItem {
    Q_OBJECT
    QML_NAMED_ELEMENT(PanelSlotBase)
    Q_PROPERTY(Side side READ ComesFrom NOTIFY Arriving)
    /// How many screens have come in.
    Q_PROPERTY(int arrivals READ Arrivals NOTIFY Arriving)
    /// Whether a screen is still on its way in.
    Q_PROPERTY(bool moving MEMBER m_isMoving)

public:
    /// The side from which a screen comes in: the next screen lies to the right, the one before to the left.
    enum Side { Left = -1, Nowhere = 0, Right = 1 };
    Q_ENUM(Side)

    bool IsMoving() const { return m_isMoving; }
    void Arrive(Side from) {
        m_side = from;
        ++m_arrivals;
        emit Arriving();
    }

signals:
    void Arriving();

private:
    Side ComesFrom() const { return m_side; }
    int Arrivals() const { return m_arrivals; }

    Side m_side = Nowhere;
    int m_arrivals = 0;
    bool m_isMoving = false;
};

}  // namespace zorna
