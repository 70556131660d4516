#include "ui/kit/buttons/Pressable.h"

#include <QtQuick/private/qquickaccessibleattached_p.h>
#include <QtQuick/private/qquickpointerhandler_p.h>
#include <QCoreApplication>
#include <QPointer>
#include <QQuickWindow>
#include <algorithm>

#include "core/localization/WordTables.h"
#include "core/logging/CrashHandler.h"
#include "core/results/IErrorToast.h"
#include "ui/kit/buttons/TapRule.h"
#include "ui/kit/buttons/UnseenPress.h"

namespace zorna {
namespace {

/// The least size that a finger can hit, in points.
constexpr qreal kTouchSize = 44;

constexpr const char* kOneMoment = "Generic.OneMoment";

qreal MissingTo(qreal size) { return std::max(0.0, (kTouchSize - size) / 2); }

/// Takes no finger itself. Newer versions of Qt look for those beside an item only as far as a handler of it reaches.
class Margin : public QQuickPointerHandler {
public:
    explicit Margin(QQuickItem* item)
        : QQuickPointerHandler(item) {
        setMargin(kTouchSize / 2);
    }

protected:
    bool wantsPointerEvent(QPointerEvent*) override { return false; }
    bool wantsEventPoint(const QPointerEvent*, const QEventPoint&) override { return false; }
};

}  // namespace

Pressable::Pressable(QQuickItem* parent)
    : Component(parent)
    , m_reason(kOneMoment) {
    if constexpr (QT_VERSION >= QT_VERSION_CHECK(6, 10, 0)) {
        new Margin(this);
    }
    setAcceptedMouseButtons(Qt::LeftButton);
    setAcceptHoverEvents(true);
    setActiveFocusOnTab(true);
}

void Pressable::classBegin() {
    Component::classBegin();
    auto* accessible =
        qobject_cast<QQuickAccessibleAttached*>(qmlAttachedPropertiesObject<QQuickAccessibleAttached>(this));
    accessible->setRole(QAccessible::Button);
    connect(accessible, &QQuickAccessibleAttached::pressAction, this, &Pressable::PressUnseen);
    connect(accessible, &QQuickAccessibleAttached::toggleAction, this, &Pressable::PressUnseen);
    LetSee();
}

void Pressable::itemChange(ItemChange change, const ItemChangeData& data) {
    if ((change == ItemVisibleHasChanged || change == ItemEnabledHasChanged) && data.boolValue) {
        LetSee();
    }
    Component::itemChange(change, data);
}

void Pressable::LetSee() { m_since = TapRule::Now(); }

void Pressable::SetJob(const QString& job) {
    if (std::exchange(m_job, job) != job) {
        m_isJobHidden = m_isBusy;
        LetSee();
        emit JobChanged();
    }
}

void Pressable::SetReason(Localizable reason) {
    m_reason = std::move(reason);
    emit ReasonChanged();
}

void Pressable::OnRefused() {
    // A busy button tells no reason, as its look says that it is busy.
    if (!m_isBusy && !m_reason.Key.empty()) {
        IErrorToast::TellReason(m_reason);
    }
}

void Pressable::Change(bool isOn, bool isBusy) {
    const bool wasInteractable = IsInteractable();
    const bool wasBusy = std::exchange(m_isBusy, isBusy);
    const bool isJobNew = !isBusy && std::exchange(m_isJobHidden, false);
    if ((!std::exchange(m_isOn, isOn) && isOn && !TapRule::IsTyping()) || isJobNew) {
        // The button may do something else from now on, so the player has to see it first.
        LetSee();
    }
    if (wasBusy != isBusy) {
        emit BusyChanged();
    }
    if (wasInteractable != IsInteractable()) {
        if (wasInteractable) {
            TapRule::Begin(*this);
        }
        SetPressed(false);
        emit InteractableChanged();
    }
}

void Pressable::Click() {
    if (!IsInteractable() || !isVisible()) {
        return;
    }
    OnButtonClicked();
    emit clicked();
    m_clicks.OnNext({});
}

bool Pressable::contains(const QPointF& point) const {
    return boundingRect().contains(point) || (Reach().contains(point) && !IsOnNeighbour(point));
}

/// Where a finger hits the button when nothing else is near.
QRectF Pressable::Reach() const {
    const qreal beside = MissingTo(width());
    const qreal above = MissingTo(height());
    return boundingRect().adjusted(-beside, -above, beside, above);
}

/// Whether the finger is on another button that stands beside this one.
bool Pressable::IsOnNeighbour(const QPointF& point) const {
    const auto items = parentItem() != nullptr ? parentItem()->childItems() : QList<QQuickItem*>();
    return std::ranges::any_of(items, [&](const QQuickItem* item) {
        const QRectF place = item->isVisible() && qobject_cast<const Pressable*>(item) != nullptr
                                 ? mapRectFromItem(item, item->boundingRect())
                                 : QRectF();
        return place.contains(point) && !place.intersects(boundingRect());
    });
}

bool Pressable::event(QEvent* event) {
    // An item with a handler is offered each button of a mouse.
    const auto type = event->type();
    const bool isButton =
        type == QEvent::MouseButtonPress || type == QEvent::MouseButtonDblClick || type == QEvent::MouseButtonRelease;
    if (isButton && static_cast<const QMouseEvent*>(event)->button() != Qt::LeftButton) {
        event->ignore();
        return true;
    }
    return Component::event(event);
}

void Pressable::mousePressEvent(QMouseEvent*) {
    m_isMeant = TapRule::IsMeantFor(*this, m_since);
    SetPressed(m_isMeant);
}

void Pressable::mouseMoveEvent(QMouseEvent* event) {
    m_isMeant = m_isMeant && !TapRule::IsStroke(event->scenePosition());
    SetPressed(m_isMeant && Reach().contains(event->position()));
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
    // A failure at a press must not end the app.
    try {
        if (IsInteractable()) {
            Click();
        } else if (isVisible()) {
            OnRefused();
        }
    } catch (...) {
        CrashHandler::CaptureException(std::current_exception());
    }
}

void Pressable::PressUnseen() {
    const QPointer<QQuickWindow> at = window();
    const QPointF place = mapToScene(boundingRect().center());
    const auto tell = [&](QEvent::Type step) {
        if (UnseenPress press(step, place); at != nullptr) {
            QCoreApplication::sendEvent(at, &press);
        }
    };
    tell(UnseenPress::kBegin);
    Press();
    tell(UnseenPress::kEnd);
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
