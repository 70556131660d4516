#include "ui/marks/Highlighter.h"

#include "core/streams/ReactiveProperty.h"
#include "ui/kit/effects/CallToActionFactory.h"
#include "ui/marks/WayToMark.h"

namespace zorna {
namespace {

ReactiveProperty<int>& Count() {
    static ReactiveProperty<int> count;
    return count;
}

Subscription CountOne() {
    Count() = Count().Value() + 1;
    return Subscription(MakeLink([] { Count() = Count().Value() - 1; }));
}

}  // namespace

const ReactiveProperty<int>& Highlighter::InSight() { return Count(); }

void Highlighter::OnDisabled() {
    m_way.Dispose();
    m_inSight.Dispose();
}

void Highlighter::Mark(bool isMarked) {
    m_isMarked = isMarked;
    if (!isMarked) {
        CallToActionFactory::Current().Destroy(*parentItem());
        m_inSight.Dispose();
    } else {
        CallToActionFactory::Current().Create(*parentItem());
        if (m_inSight.IsDisposed()) {
            m_inSight = CountOne();
        }
    }
    if (!isMarked || m_way.IsDisposed()) {
        ShowWay();
    }
}

void Highlighter::ShowWay() {
    m_way.Dispose();
    if (!m_isMarked || !IsEnabledInHierarchy() || window() == nullptr) {
        return;
    }
    // A look may move what it stands in to another place.
    for (QQuickItem* above = parentItem(); above != nullptr; above = above->parentItem()) {
        connect(above, &QQuickItem::parentChanged, this, &Highlighter::ShowWay, Qt::UniqueConnection);
    }
    m_way = WayToMark::To(*parentItem());
}

}  // namespace zorna

#include "moc_Highlighter.cpp"
