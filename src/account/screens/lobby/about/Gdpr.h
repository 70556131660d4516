#pragma once

#include "ui/navigation/panels/BaseSubPanel.h"

namespace zorna {

class SupportController;

/// What the game knows of the player, and whom to ask about it.
class Gdpr : public BaseSubPanel {
    Q_OBJECT
    QML_ELEMENT

public:
    void UpdateHeader(BaseHeader& header) override { header.ShowTitle({"Sidebar.Gdpr"}); }
    Q_INVOKABLE void OnSupportButtonClicked();

private:
    Service<SupportController> m_support{this};
};

}  // namespace zorna
