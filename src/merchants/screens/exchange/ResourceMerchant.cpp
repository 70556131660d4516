#include "merchants/screens/exchange/ResourceMerchant.h"

#include "ui/choices/tabs/TabView.h"
#include "ui/navigation/panels/MakeView.h"

namespace zorna {

void ResourceMerchant::OnCreated() {
    MakeView("ResourceMarketView", *m_market);
    for (TabBase* tab : m_tabs->Tabs()) {
        tab->OnTabClicked()
            .Subscribe([this](std::int64_t id) { ActivateTab(static_cast<ResourceMerchantTab>(id)); })
            .AddTo(m_lifetime);
    }
}

void ResourceMerchant::OnEnabled() { ActivateTab(m_tab); }

void ResourceMerchant::ActivateTab(ResourceMerchantTab tab) {
    m_tab = tab;
    m_tabs->Select(Tab());
    emit TabChanged();
}

}  // namespace zorna

#include "moc_ResourceMerchant.cpp"
