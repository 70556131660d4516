#include "merchants/screens/exchange/ResourceMerchant.h"

#include "ui/choices/tabs/TabView.h"
#include "ui/navigation/panels/MakeView.h"

namespace zorna {
namespace {
constexpr std::string_view kMarket = "ResourceMarketView";
}

void ResourceMerchant::OnCreated() {
    BaseSubPanel::OnCreated();
    m_hasMarket = HasView(kMarket) && MakeView(kMarket, *m_market) != nullptr;
    if (!m_hasMarket) {
        m_tab = ResourceMerchantTab::ResourceExchange;
    }
    for (TabBase* tab : m_tabs->Tabs()) {
        tab->OnTabClicked()
            .Subscribe([this](std::int64_t id) { ActivateTab(static_cast<ResourceMerchantTab>(id)); })
            .AddTo(m_lifetime);
    }
}

void ResourceMerchant::OnEnabled() {
    BaseSubPanel::OnEnabled();
    ActivateTab(m_tab);
}

void ResourceMerchant::ActivateTab(ResourceMerchantTab tab) {
    m_tab = tab;
    m_tabs->Select(Tab());
    emit TabChanged();
}

}  // namespace zorna

#include "moc_ResourceMerchant.cpp"
