#include "ui/cells/lists/SlideRow.h"

#include "ui/motion/LessMotion.h"

namespace zorna {
namespace {

constexpr double kGlide = 0.3;
/// The speed, in points a second, from which on a short flick opens or closes the row.
constexpr double kFlick = 300;

/// The row that stands open.
QPointer<SlideRow>& OpenRow() {
    static QPointer<SlideRow> row;
    return row;
}

}  // namespace

SlideRow::SlideRow(QQuickItem* parent)
    : BoundedScrollRect(parent) {
    SetHorizontal(true);
    SetVertical(false);
    setProperty("followsFocus", false);
    connect(this, &SlideRow::Released, this, [this] {
        if (Slide() != (m_isOpen ? 1 : 0)) {
            Settle();
        }
    });
}

double SlideRow::Slide() const {
    const double way = GetBounds().width() - width();
    return way > 0 ? std::clamp(-Motion().Position()[0] / way, 0.0, 1.0) : 0;
}

void SlideRow::SetOpen(bool isOpen) {
    if (isOpen && OpenRow() != this) {
        if (OpenRow() != nullptr) {
            OpenRow()->SetOpen(false);
        }
        OpenRow() = this;
    }
    if (std::exchange(m_isOpen, isOpen) != isOpen) {
        emit OpenChanged();
    }
    Settle();
}

void SlideRow::CloseAtOnce() {
    SetOpen(false);
    SetNormalizedPosition(0, 0);
    emit ValueChanged();
}

void SlideRow::Settle() {
    StopMovement();
    GlideTo({m_isOpen ? 1.0 : 0.0, 0}, WantsLessMotion(*this) ? 0 : kGlide, Easing::OutCubic);
}

void SlideRow::OnEnabled() {
    BoundedScrollRect::OnEnabled();
    SetNormalizedPosition(m_isOpen ? 1 : 0, 0);
}

void SlideRow::OnDisabled() {
    BoundedScrollRect::OnDisabled();
    SetOpen(false);
}

void SlideRow::OnEndDrag() {
    BoundedScrollRect::OnEndDrag();
    const double speed = Velocity().x();
    SetOpen(std::abs(speed) > kFlick ? speed < 0 : Slide() > 0.5);
}

void SlideRow::keyPressEvent(QKeyEvent* event) {
    const bool isOurs = event->key() == Qt::Key_Left || event->key() == Qt::Key_Right;
    event->setAccepted(isOurs);
    if (isOurs) {
        SetOpen(event->key() == Qt::Key_Left);
    }
}

}  // namespace zorna

#include "moc_SlideRow.cpp"
