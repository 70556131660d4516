#pragma once

#include "ui/navigation/panels/BaseSubPanel.h"

namespace zorna {

class TabView;

/// Resources for Dide Zizara, or for each other.
class ResourceMerchant : public BaseSubPanel {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::TabView* tabs MEMBER m_tabs)
    /// Where the market stands, which is the shop's.
    Q_PROPERTY(QQuickItem* market MEMBER m_market)
    Q_PROPERTY(int tab READ Tab NOTIFY TabChanged)

public:
    enum class ResourceMerchantTab { ResourceMarket, ResourceExchange };

    using BaseSubPanel::BaseSubPanel;
    void UpdateHeader(BaseHeader& header) override { ShowBasicHeader(header, {"Merchant.Resources.Name"}); }

    void ActivateTab(ResourceMerchantTab tab);

signals:
    void TabChanged();

protected:
    void OnCreated() override;
    void OnEnabled() override;

private:
    int Tab() const { return static_cast<int>(m_tab); }

    TabView* m_tabs = nullptr;
    QQuickItem* m_market = nullptr;
    ResourceMerchantTab m_tab = ResourceMerchantTab::ResourceMarket;
    Lifetime m_lifetime;
};

}  // namespace zorna
