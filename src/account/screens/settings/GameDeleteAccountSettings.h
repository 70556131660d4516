#pragma once

#include "account/screens/settings/AccountStatePanel.h"

namespace zorna {

class UserModel;

/// The player gives up his account in this universe, and can change his mind for some days.
class GameDeleteAccountSettings : public AccountStatePanel {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QString universe READ Universe NOTIFY Changed)

public:
    void UpdateHeader(BaseHeader& header) override;

    Q_INVOKABLE void OnDeleteButtonClick();
    Q_INVOKABLE void OnCancelButtonClick();

protected:
    void OnEnabled() override;

private:
    QString Universe() const;

    Service<const UserModel> m_users{this};
};

}  // namespace zorna
