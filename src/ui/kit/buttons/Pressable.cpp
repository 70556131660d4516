#include "ui/kit/buttons/Pressable.h"

#include <QtQuick/private/qquickaccessibleattached_p.h>
#include <QQuickWindow>
#include <algorithm>

#include "core/localization/WordTables.h"
#include "core/logging/CrashHandler.h"
#include "core/results/IErrorToast.h"
#include "ui/kit/buttons/TapRule.h"

namespace zorna {
namespace {

/// What a finger needs, in points.
constexpr qreal kTouchSize = 44;

constexpr const char* kOneMoment = "Generic.OneMoment";

qreal MissingTo(qreal size) { return std::max(0.0, (kTouchSize - size) / 2); }

}  // namespace

Pressable::Pressable(QQuickItem* parent)
    : Component(parent)
    , m_reason(kOneMoment) {
    setAcceptedMouseButtons(Qt::LeftButton);
    setAcceptHoverEvents(true);
    setActiveFocusOnTab(true);
}

void Pressable::classBegin() {
    Component::classBegin();
    auto* accessible =
        qobject_cast<QQuickAccessibleAttached*>(qmlAttachedPropertiesObject<QQuickAccessibleAttached>(this));
    accessible->setRole(QAccessible::Button);
    connect(accessible, &QQuickAccessibleAttached::pressAction, this, &Pressable::Press);
    connect(accessible, &QQuickAccessibleAttached::toggleAction, this, &Pressable::Press);
    LetSee();
}

void Pressable::itemChange(ItemChange change, const ItemChangeData& data) {
    if ((change == ItemVisibleHasChanged || change == ItemEnabledHasChanged) && data.boolValue) {
        LetSee();
    }
    if (change == ItemSceneChange) {
        Follow(isVisible() ? data.window : nullptr);
    } else if (change == ItemVisibleHasChanged) {
        Follow(data.boolValue ? window() : nullptr);
    }
    Component::itemChange(change, data);
}

void Pressable::Follow(QQuickWindow* window) {
    disconnect(m_frames);
    m_places.clear();
    if (window != nullptr) {
        m_frames = connect(window, &QQuickWindow::afterAnimating, this, &Pressable::NotePlace);
    }
}

void Pressable::NotePlace() {
    const QPointF place = mapToScene({});
    if (m_places.empty() || m_places.back().first != place) {
        ForgetOldPlaces();
        m_places.emplace_back(place, TapRule::Now());
    }
}

void Pressable::ForgetOldPlaces() {
    const auto isLater = [seen = TapRule::Seen()](const auto& place) { return place.second > seen; };
    const auto later = std::find_if(m_places.begin(), m_places.end(), isLater);
    if (later != m_places.begin()) {
        m_places.erase(m_places.begin(), later - 1);
    }
}

bool Pressable::HasStoodThere() {
    // It may have moved since the last frame.
    NotePlace();
    ForgetOldPlaces();
    const auto tap = TapRule::Place();
    const QPointF way = m_places.back().first - m_places.front().first;
    return !tap || contains(mapFromScene(*tap + way));
}

bool Pressable::TakesTap() { return TapRule::IsMeantFor(*this, HasStoodThere() ? m_since : TapRule::Now()); }

void Pressable::LetSee() { m_since = TapRule::Now(); }

void Pressable::SetJob(const QString& job) {
    if (std::exchange(m_job, job) != job) {
        LetSee();
        emit JobChanged();
    }
}

void Pressable::SetReason(Localizable reason) {
    m_reason = std::move(reason);
    emit ReasonChanged();
}

void Pressable::OnRefused() {
    const Localizable reason = IsWaiting() ? Localizable(kOneMoment) : m_reason;
    if (IErrorToast* toast = IErrorToast::FindCurrent(); toast != nullptr && !reason.Key.empty()) {
        toast->ShowReason(reason);
    }
}

void Pressable::SetInteractable(bool isInteractable) {
    if (m_isInteractable == isInteractable) {
        return;
    }
    m_isInteractable = isInteractable;
    if (isInteractable) {
        // What has answered may do something else from now on.
        LetSee();
    }
    SetPressed(false);
    emit InteractableChanged();
}

void Pressable::Click() {
    if (!m_isInteractable || !isVisible()) {
        return;
    }
    OnButtonClicked();
    emit clicked();
    m_clicks.OnNext({});
}

bool Pressable::contains(const QPointF& point) const {
    const qreal beside = MissingTo(width());
    const qreal above = MissingTo(height());
    return boundingRect().adjusted(-beside, -above, beside, above).contains(point);
}

void Pressable::mousePressEvent(QMouseEvent*) {
    m_isMeant = TakesTap();
    SetPressed(m_isMeant);
}

void Pressable::mouseMoveEvent(QMouseEvent* event) {
    m_isMeant = m_isMeant && !TapRule::IsStroke(event->scenePosition());
    SetPressed(m_isMeant && contains(event->position()));
}

void Pressable::mouseReleaseEvent(QMouseEvent*) {
    const bool isClick = m_isPressed;
    SetPressed(false);
    if (isClick) {
        Press();
    }
}

void Pressable::keyPressEvent(QKeyEvent* event) {
    const bool isPress =
        event->key() == Qt::Key_Space || event->key() == Qt::Key_Return || event->key() == Qt::Key_Enter;
    event->setAccepted(isPress);
    if (isPress && !event->isAutoRepeat() && TapRule::IsMeantFor(*this, m_since)) {
        Press();
    }
}

void Pressable::SetNameKey(const QString& key) {
    m_nameKey = key;
    m_language = WordTables::SelectedLanguage().Subscribe([this](const std::string&) { emit NameChanged(); });
}

QString Pressable::Name() const {
    return m_nameKey.isEmpty() ? QString() : QString::fromStdString(WordTables::Text(m_nameKey.toStdString()));
}

void Pressable::Press() {
    // What fails at a press must not end the app.
    try {
        if (m_isInteractable) {
            Click();
        } else if (isVisible() && !(IsWaiting() && TapRule::IsRepeated())) {
            OnRefused();
        }
    } catch (...) {
        CrashHandler::CaptureException(std::current_exception());
    }
}

void Pressable::SetPressed(bool isPressed) {
    if (m_isPressed != isPressed) {
        m_isPressed = isPressed;
        emit PressedChanged();
    }
}

void Pressable::SetHovered(bool isHovered) {
    if (m_isHovered != isHovered) {
        m_isHovered = isHovered;
        emit HoveredChanged();
    }
}

}  // namespace zorna

#include "moc_Pressable.cpp"
