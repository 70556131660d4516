#include "ui/choices/tabs/TabView.h"

#include <QQmlEngine>

#include "core/time/FrameLoop.h"
#include "ui/scrolling/ScrollRectExtensions.h"

namespace zorna {
namespace {

constexpr double kGlideSeconds = 0.2;

}  // namespace

void TabView::OnCreated() {
    for (QQuickItem* item : m_tabContent->childItems()) {
        if (auto* tab = qobject_cast<TabBase*>(item)) {
            Add(*tab);
            if (tab->IsCurrent()) {
                m_currentTab = tab;
            }
        }
    }
}

TabDynamic& TabView::Create(const TabData& newTabData) {
    QObject* made = m_tabItemTemplate->beginCreate(m_tabItemTemplate->creationContext());
    auto* tab = qobject_cast<TabDynamic*>(made);
    if (tab == nullptr) {
        throw std::logic_error(
            "The template of a tab view makes no tabs: " + m_tabItemTemplate->errorString().toStdString());
    }
    tab->setParent(m_tabContent);
    tab->setParentItem(m_tabContent);
    tab->SetData(newTabData);
    m_tabItemTemplate->completeCreate();
    Add(*tab);
    return *tab;
}

/// A tab becomes the current one by `Select`, or because its look says so.
void TabView::Add(TabBase& tab) {
    m_tabs.push_back(&tab);
    connect(&tab, &TabBase::CurrentChanged, this, [this, &tab] {
        if (tab.IsCurrent()) {
            m_currentTab = &tab;
            FocusOnCurrentTab();
        }
    });
}

void TabView::Clear() {
    m_currentTab = nullptr;
    m_tabs.clear();
    for (QQuickItem* item : m_tabContent->childItems()) {
        // The tab is deleted later, as it may be the one that was just pressed.
        item->setParentItem(nullptr);
        item->deleteLater();
    }
}

void TabView::DeselectAllTabs() {
    m_currentTab = nullptr;
    for (TabBase* tab : m_tabs) {
        tab->DeSelect();
    }
}

void TabView::Select(std::int64_t tabId) {
    DeselectAllTabs();
    if (const auto found = std::ranges::find(m_tabs, tabId, &TabBase::TabId); found != m_tabs.end()) {
        (*found)->Select();
    }
}

/// After a turn of the screen there may be room for fewer tabs.
void TabView::geometryChange(const QRectF& newGeometry, const QRectF& oldGeometry) {
    Component::geometryChange(newGeometry, oldGeometry);
    if (m_currentTab != nullptr && newGeometry.width() != oldGeometry.width()) {
        FocusOnCurrentTab();
    }
}

void TabView::FocusOnCurrentTab() {
    // At the end of the frame a new tab has its place.
    m_focusing = EndOfFrame().Subscribe([this](std::int64_t) { Glide(); });
}

void TabView::Glide() {
    if (m_currentTab != nullptr) {
        BoundedScrollRect& view = *m_tabViewScrollRect;
        view.GlideTo(ScrollRectExtensions::CalculateFocusedScrollPosition(view, *m_currentTab), kGlideSeconds,
            Easing::OutQuadratic);
    }
}

void TabView::SetTabsInteractable(bool isInteractable) {
    for (TabBase* tab : m_tabs) {
        tab->SetInteractable(isInteractable);
    }
}

}  // namespace zorna

#include "moc_TabView.cpp"
