#include "ui/paging/PageLoader.h"

#include <QQmlComponent>
#include <QQmlContext>

#include "core/logging/Log.h"

namespace zorna {

QQuickItem* PageLoader::AddPage(const std::function<void(QQuickItem&)>& prepare) {
    QObject* made = m_pageTemplate->beginCreate(m_pageTemplate->creationContext());
    auto* page = qobject_cast<QQuickItem*>(made);
    if (page == nullptr) {
        LogError("Cannot make a page: " + m_pageTemplate->errorString().toStdString());
        delete made;
        return nullptr;
    }
    page->setParent(this);
    page->setSize({m_pageWidth, height()});
    prepare(*page);
    page->setParentItem(this);
    m_pageTemplate->completeCreate();
    m_pages.push_back(page);
    return page;
}

void PageLoader::DeletePages() {
    for (QQuickItem* page : std::exchange(m_pages, {})) {
        page->setParentItem(nullptr);
        page->deleteLater();
    }
    Lay();
}

void PageLoader::SetPageWidth(double width) {
    m_pageWidth = width;
    Lay();
}

void PageLoader::Lay() {
    double left = 0;
    for (QQuickItem* page : m_pages) {
        page->setPosition({left, 0});
        page->setSize({m_pageWidth, height()});
        left += m_pageWidth;
    }
    setWidth(left);
    emit PagesChanged();
}

void PageLoader::geometryChange(const QRectF& newGeometry, const QRectF& oldGeometry) {
    Component::geometryChange(newGeometry, oldGeometry);
    if (newGeometry.height() != oldGeometry.height()) {
        Lay();
    }
}

}  // namespace zorna

#include "moc_PageLoader.cpp"
