#include "ui/marks/WayToMark.h"

#include <QAccessible>
#include <QPointer>
#include <QQmlComponent>
#include <algorithm>

#include "core/time/FrameLoop.h"
#include "ui/kit/spoken/FirstTold.h"
#include "ui/kit/spoken/Foothold.h"
#include "ui/scrolling/ExtendedScrollRect.h"
#include "ui/scrolling/ScrollRectExtensions.h"

namespace zorna {
namespace {

constexpr Milliseconds kGlide{240};

/// The page that scrolls up and down around an item. Menus and strips of tiles lead to what is marked by themselves,
/// and a sheet that opens is no page.
BoundedScrollRect* PageAround(const QQuickItem& item) {
    for (QQuickItem* above = item.parentItem(); above != nullptr; above = above->parentItem()) {
        auto* view = qobject_cast<BoundedScrollRect*>(above);
        if (view != nullptr && view->IsVertical() && qobject_cast<ExtendedScrollRect*>(view) == nullptr) {
            return view;
        }
    }
    return nullptr;
}

/// The reader goes there once the arrow is gone. The mark itself may stand inside what is told.
void LeadReaderTo(QQuickItem& marked) {
    QQuickItem* place = &marked;
    while (place->parentItem() != nullptr && !FirstTold(*place)) {
        place = place->parentItem();
    }
    Foothold::GoOnIn(*place);
}

}  // namespace

Subscription WayToMark::To(QQuickItem& marked) {
    BoundedScrollRect* view = PageAround(marked);
    if (view == nullptr) {
        return {};
    }
    WayToMark& way = In(*view);
    way.m_marked.push_back(&marked);
    way.LookSoon();
    return Subscription(MakeLink([way = QPointer(&way), &marked] {
        if (way != nullptr) {
            std::erase(way->m_marked, &marked);
            way->LookSoon();
        }
    }));
}

WayToMark& WayToMark::In(BoundedScrollRect& view) {
    auto* way = view.findChild<WayToMark*>({}, Qt::FindDirectChildrenOnly);
    if (way == nullptr) {
        QQmlComponent look(qmlEngine(&view), QUrl("qrc:/qt/qml/Zorna/Marks/WayToMark.qml"));
        way = qobject_cast<WayToMark*>(look.beginCreate(qmlContext(&view)));
        way->setParent(&view);
        way->setParentItem(&view);
        look.completeCreate();
    }
    return *way;
}

void WayToMark::OnCreated() {
    View().OnValueChanged().Subscribe([this](const QPointF&) { Look(); }).AddTo(m_lifetime);
}

BoundedScrollRect& WayToMark::View() const { return *static_cast<BoundedScrollRect*>(parentItem()); }

/// Looks for marks later, as what has just been made has no place yet.
void WayToMark::LookSoon() {
    // At the app's end there are no more frames.
    if (FrameLoop::FindCurrent() != nullptr) {
        m_look = EndOfFrame().Subscribe([this](std::int64_t) { Look(); });
    }
}

void WayToMark::Look() {
    const QQuickItem* hidden = Hidden();
    if (hidden != nullptr) {
        m_leadsUp = PlaceOf(*hidden) < 0;
        emit Turned();
    }
    setVisible(hidden != nullptr);
}

QQuickItem* WayToMark::Hidden() const {
    const auto isInSight = [this](const QQuickItem* marked) {
        const double place = PlaceOf(*marked);
        return place >= 0 && place <= View().height();
    };
    return m_marked.empty() || std::ranges::any_of(m_marked, isInSight) ? nullptr : m_marked.front();
}

double WayToMark::PlaceOf(const QQuickItem& marked) const {
    return View().mapFromItem(&marked, marked.boundingRect().center()).y();
}

void WayToMark::OnButtonClicked() {
    if (QQuickItem* hidden = Hidden()) {
        ScrollRectExtensions::FocusOnItem(View(), *hidden, kGlide);
        if (QAccessible::isActive()) {
            LeadReaderTo(*hidden);
        }
    }
}

}  // namespace zorna

#include "moc_WayToMark.cpp"
