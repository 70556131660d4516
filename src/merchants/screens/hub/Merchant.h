#pragma once

#include "ui/frame/panels/TitledPlanetPanel.h"

namespace zorna {

class IPanelControl;

/// The way to each merchant.
class Merchant : public TitledPlanetPanel {
    Q_OBJECT
    QML_ELEMENT

public:
    Q_INVOKABLE void OnClickResourceMerchant();
    Q_INVOKABLE void OnClickScrapMerchant();
    Q_INVOKABLE void OnClickImportExportMerchant();
    Q_INVOKABLE void OnClickAuctioneerMerchant();

protected:
    const char* TitleKey() const override { return "BottomPanel.Merchant"; }

private:
    Service<IPanelControl> m_panels{this};
};

}  // namespace zorna
