#pragma once

#include "account/screens/lobby/universes/ServerListPanel.h"

namespace zorna {

class UserModel;

/// The universes in which the player has an account.
class AccountOverview : public ServerListPanel {
    Q_OBJECT
    QML_ELEMENT

public:
    void UpdateHeader(BaseHeader& header) override { header.ShowTitle({"AccountOverview.Header"}); }
    Q_INVOKABLE void OnAddNewUniverseClicked();

protected:
    void OnEnabled() override;
    std::size_t CountRows() override;

private:
    Service<const UserModel> m_userModel{this};
};

}  // namespace zorna
