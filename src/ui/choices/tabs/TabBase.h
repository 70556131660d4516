#pragma once

#include "ui/kit/buttons/Pressable.h"
#include "ui/kit/buttons/UnreadBadge.h"

namespace zorna {

/// One tab of a row, with the number of what is new behind it.
class TabBase : public Pressable {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::LocalizedTextField* tabText MEMBER m_tabText)
    Q_PROPERTY(zorna::UnreadBadge* unreadBadge MEMBER m_unreadBadge)
    Q_PROPERTY(double tabId READ GetTabId WRITE SetTabId)
    Q_PROPERTY(bool current READ IsCurrent WRITE SetCurrent NOTIFY CurrentChanged)

public:
    virtual void OnTabClick() { m_clicks.OnNext(TabId); }
    Observable<std::int64_t> OnTabClicked() const { return m_clicks; }

    void Select() { SetCurrent(true); }
    void DeSelect() { SetCurrent(false); }
    bool IsCurrent() const { return m_isCurrent; }

    void ToggleUnreadBadge(bool isBadgeShown) { m_unreadBadge->setVisible(isBadgeShown); }
    void SetUnreadBadgeValueAbbreviated(std::uint64_t newValue) {
        SetBadgeDisplayForValue(static_cast<std::int64_t>(newValue));
    }
    void SetBadgeDisplayForValue(std::int64_t newValue) { m_unreadBadge->SetBadgeDisplayForValue(newValue); }

    std::int64_t TabId = 0;

signals:
    void CurrentChanged();

protected:
    void OnButtonClicked() override { OnTabClick(); }
    LocalizedTextField& TabText() const { return *m_tabText; }

private:
    double GetTabId() const { return static_cast<double>(TabId); }
    void SetTabId(double id) { TabId = static_cast<std::int64_t>(id); }
    void SetCurrent(bool isCurrent);

    LocalizedTextField* m_tabText = nullptr;
    UnreadBadge* m_unreadBadge = nullptr;
    Subject<std::int64_t> m_clicks;
    bool m_isCurrent = false;
};

}  // namespace zorna
