#include "ui/marks/Highlighter.h"

#include "ui/kit/effects/CallToActionFactory.h"
#include "ui/marks/WayToMark.h"

namespace zorna {

void Highlighter::Mark(bool isMarked) {
    m_isMarked = isMarked;
    if (isMarked) {
        CallToActionFactory::Current().Create(*parentItem());
    } else {
        CallToActionFactory::Current().Destroy(*parentItem());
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
