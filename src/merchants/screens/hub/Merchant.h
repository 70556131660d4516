#pragma once

#include "ui/navigation/panels/BaseSubPanel.h"

namespace zorna {

class IPanelControl;

/// The way to each merchant.
class Merchant : public BaseSubPanel {
    Q_OBJECT
    QML_ELEMENT

public:
    using BaseSubPanel::BaseSubPanel;
    void InjectDependencies(IPanelControl& panels) { m_panels = &panels; }
    void UpdateHeader(BaseHeader& header) override { ShowBasicHeader(header, {"BottomPanel.Merchant"}); }

    Q_INVOKABLE void OnClickResourceMerchant();
    Q_INVOKABLE void OnClickScrapMerchant();
    Q_INVOKABLE void OnClickImportExportMerchant();
    Q_INVOKABLE void OnClickAuctioneerMerchant();

private:
    IPanelControl* m_panels = nullptr;
};

}  // namespace zorna
