#include "ui/choices/tabs/TabDynamic.h"

namespace zorna {

void TabDynamic::SetData(const TabData& tabData) {
    m_tabData = tabData;
    TabId = tabData.TabId;
}

void TabDynamic::OnEnabled() {
    TabText().Localize(m_tabData.TabLocKey, m_tabData.TabLocParams);
    SetBadgeDisplayForValue(m_tabData.IsUnreadIndicatorShown ? m_tabData.UnreadBadgeValue : 0);
}

}  // namespace zorna

#include "moc_TabDynamic.cpp"
