#pragma once

#include <functional>
#include <vector>

#include "ui/kit/components/Component.h"

class QQmlComponent;

namespace zorna {

/// Makes a page for each item of a list and lays the pages side by side, each as wide as `pageWidth`. It is the content
/// of a `PageSwiper`.
class PageLoader : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QQmlComponent* pageTemplate MEMBER m_pageTemplate)
    Q_PROPERTY(double pageWidth READ PageWidth WRITE SetPageWidth)
    Q_PROPERTY(int pageCount READ PageCount NOTIFY PagesChanged)

public:
    /// Makes a page for each item, in place of the pages that are there. A page class takes its item with `SetData`,
    /// before its hooks run.
    template <std::derived_from<QQuickItem> Page, class Items>
    std::vector<Page*> LoadPages(const Items& items) {
        DeletePages();
        std::vector<Page*> pages;
        for (const auto& item : items) {
            if (QQuickItem* page = AddPage([&](QQuickItem& made) { static_cast<Page&>(made).SetData(item); })) {
                pages.push_back(static_cast<Page*>(page));
            }
        }
        Lay();
        return pages;
    }
    /// Gives the items to the pages that are there, in their order, so that a player who looks at one stays there. Only
    /// another number of items makes all pages anew.
    template <std::derived_from<QQuickItem> Page, class Items>
    std::vector<Page*> UpdatePages(const Items& items) {
        if (std::size(items) != m_pages.size()) {
            return LoadPages<Page>(items);
        }
        std::vector<Page*> pages;
        for (const auto& item : items) {
            pages.push_back(static_cast<Page*>(m_pages[pages.size()]));
            pages.back()->SetData(item);
        }
        return pages;
    }
    void DeletePages();
    int PageCount() const { return static_cast<int>(m_pages.size()); }

signals:
    void PagesChanged();

protected:
    void geometryChange(const QRectF& newGeometry, const QRectF& oldGeometry) override;

private:
    double PageWidth() const { return m_pageWidth; }
    void SetPageWidth(double width);
    QQuickItem* AddPage(const std::function<void(QQuickItem&)>& prepare);
    void Lay();

    QQmlComponent* m_pageTemplate = nullptr;
    std::vector<QQuickItem*> m_pages;
    double m_pageWidth = 0;
};

}  // namespace zorna
