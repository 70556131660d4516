#include "fleet/screens/dispatch/flight/SpeedBar.h"

#include <QCursor>
#include <algorithm>
#include <cmath>

#include "ui/kit/buttons/TapRule.h"

namespace zorna {

SpeedBar::SpeedBar(QQuickItem* parent)
    : Component(parent) {
    setAcceptedMouseButtons(Qt::LeftButton);
    setActiveFocusOnTab(true);
    setCursor(Qt::PointingHandCursor);
}

void SpeedBar::Follow(ISendFleetViewModel& fleet) {
    m_fleet = &fleet;
    m_shown.clear();
    if (IsEnabledInHierarchy()) {
        FollowFleet();
    }
}

void SpeedBar::FollowFleet() {
    if (m_fleet != nullptr) {
        m_fleet->AvailableSpeeds().Subscribe([this](const auto& speeds) { UpdateSpeeds(speeds); }).WhileEnabled(this);
        m_fleet->Speed.Subscribe([this](const auto& speed) { SelectSpeed(speed); }).WhileEnabled(this);
    }
}

/// Shows the speeds on offer. The fleet begins with the last of them; when they change, it chooses by itself. Without
/// any, or with the same ones, the bar stays as it was.
void SpeedBar::UpdateSpeeds(const ISendFleetViewModel::SpeedResponses& speeds) {
    if (speeds.empty() || speeds == m_shown) {
        return;
    }
    const bool isFirst = std::exchange(m_shown, speeds).empty();
    m_speeds.clear();
    for (const auto& speed : speeds) {
        m_speeds.append(static_cast<int>(speed.Speed));
    }
    if (isFirst) {
        m_fleet->Speed = speeds.back();
    }
    SelectSpeed(m_fleet->Speed.Value());
}

void SpeedBar::SelectSpeed(const std::optional<ISendFleetViewModel::SpeedResponse>& speed) {
    if (speed) {
        m_position = static_cast<int>(m_speeds.indexOf(static_cast<int>(speed->Speed))) + 1;
        emit Changed();
    }
}

void SpeedBar::MoveTo(int position) {
    const auto& speeds = m_fleet->AvailableSpeeds().Value();
    // After a failed check the bar still has steps, but the fleet has no speeds.
    if (!speeds.empty()) {
        const int place = std::clamp(position, 1, static_cast<int>(speeds.size())) - 1;
        m_fleet->Speed = speeds[static_cast<std::size_t>(place)];
    }
}

void SpeedBar::mousePressEvent(QMouseEvent* event) {
    setKeepMouseGrab(false);
    m_pressedAt = event->position();
}

void SpeedBar::mouseMoveEvent(QMouseEvent* event) {
    const QPointF way = event->position() - m_pressedAt;
    if (std::abs(way.x()) > std::abs(way.y())) {
        // From now on the finger moves the bar, wherever it goes, and not the list around it.
        setKeepMouseGrab(true);
    }
    if (keepMouseGrab()) {
        FollowFinger(event->position());
    }
}

void SpeedBar::mouseReleaseEvent(QMouseEvent* event) {
    if (keepMouseGrab() || !TapRule::IsStroke(event->scenePosition())) {
        FollowFinger(event->position());
    }
}

void SpeedBar::FollowFinger(const QPointF& place) {
    if (width() > 0) {
        MoveTo(static_cast<int>(place.x() / width() * static_cast<double>(m_speeds.size())) + 1);
    }
}

void SpeedBar::keyPressEvent(QKeyEvent* event) {
    const int step = event->key() == Qt::Key_Left ? -1 : event->key() == Qt::Key_Right ? 1 : 0;
    event->setAccepted(step != 0);
    if (step != 0) {
        MoveTo(m_position + step);
    }
}

}  // namespace zorna

#include "moc_SpeedBar.cpp"
