#pragma once

#include "ui/frame/panels/TitledPlanetPanel.h"

namespace zorna {

class TabView;

/// Buys resources for Dide Zizara, and exchanges one resource for another.
class ResourceMerchant : public TitledPlanetPanel {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::TabView* tabs MEMBER m_tabs)
    /// The item that the shop's resource market is put into.
    Q_PROPERTY(QQuickItem* market MEMBER m_market)
    Q_PROPERTY(int tab READ Tab NOTIFY TabChanged)

public:
    enum class ResourceMerchantTab { ResourceMarket, ResourceExchange };

    void ActivateTab(ResourceMerchantTab tab);

signals:
    void TabChanged();

protected:
    const char* TitleKey() const override { return "Merchant.Resources.Name"; }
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
