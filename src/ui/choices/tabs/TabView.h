#pragma once

#include <QPointer>
#include <QQmlComponent>

#include "ui/choices/tabs/TabDynamic.h"
#include "ui/scrolling/BoundedScrollRect.h"

namespace zorna {

/// A row of tabs, placed in the look or made of data, of which one is the current one and in sight.
class TabView : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(TabViewBase)
    Q_PROPERTY(QQmlComponent* tabItemTemplate MEMBER m_tabItemTemplate)
    Q_PROPERTY(QQuickItem* tabContent MEMBER m_tabContent)
    Q_PROPERTY(zorna::BoundedScrollRect* scrollRect MEMBER m_tabViewScrollRect)

public:
    TabDynamic& Create(const TabData& newTabData);
    /// Removes all tabs, and whatever else stands in the row.
    void Clear();
    /// Chooses the first tab with this id; none when there is no such tab.
    void Select(std::int64_t tabId);
    void DeselectAllTabs();
    void SetTabsInteractable(bool isInteractable);

    BoundedScrollRect& TabScrollView() const { return *m_tabViewScrollRect; }
    const std::vector<TabBase*>& Tabs() const { return m_tabs; }
    TabBase* CurrentTab() const { return m_currentTab; }

protected:
    void OnCreated() override;
    void geometryChange(const QRectF& newGeometry, const QRectF& oldGeometry) override;

private:
    void Add(TabBase& tab);
    void FocusOnCurrentTab();
    void Glide();

    QQmlComponent* m_tabItemTemplate = nullptr;
    QQuickItem* m_tabContent = nullptr;
    BoundedScrollRect* m_tabViewScrollRect = nullptr;
    std::vector<TabBase*> m_tabs;
    QPointer<TabBase> m_currentTab;
    Subscription m_focusing;
};

}  // namespace zorna
