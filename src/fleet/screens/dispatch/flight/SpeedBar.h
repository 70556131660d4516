#pragma once

#include <QVariantList>

#include "fleet/models/ISendFleetViewModel.h"
#include "ui/kit/components/Component.h"

namespace zorna {

/// The speeds of a flight as steps of a bar that a finger, a mouse or the arrow keys move along. A stroke up or down
/// belongs to the list around it.
class SpeedBar : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(SpeedBarBase)
    /// In percent of full speed.
    Q_PROPERTY(QVariantList speeds MEMBER m_speeds NOTIFY Changed)
    /// The chosen step, from 1; 0 while there is none.
    Q_PROPERTY(int position MEMBER m_position NOTIFY Changed)

public:
    explicit SpeedBar(QQuickItem* parent = nullptr);

    /// Shows and changes the speed of this fleet, which has to live as long as the bar.
    void Follow(ISendFleetViewModel& fleet);

    /// The player has gone to a step.
    Q_INVOKABLE void MoveTo(int position);

protected:
    void OnEnabled() override { FollowFleet(); }
    void mousePressEvent(QMouseEvent* event) override;
    void mouseMoveEvent(QMouseEvent* event) override;
    void mouseReleaseEvent(QMouseEvent* event) override;
    void keyPressEvent(QKeyEvent* event) override;

private:
    void FollowFleet();
    void FollowFinger(const QPointF& place);
    void UpdateSpeeds(const ISendFleetViewModel::SpeedResponses& speeds);
    void SelectSpeed(const std::optional<ISendFleetViewModel::SpeedResponse>& speed);

    ISendFleetViewModel* m_fleet = nullptr;
    ISendFleetViewModel::SpeedResponses m_shown;
    QVariantList m_speeds;
    QPointF m_pressedAt;
    int m_position = 0;
};

}  // namespace zorna
