#pragma once

#include <QPointer>

#include "core/streams/Observable.h"
#include "ui/navigation/panels/BaseSubPanel.h"

namespace zorna {

class ModalFactory;
class PlainInput;
class ToolTipController;
class UserModel;
class VadApiServiceProvider;

/// Asks the lobby to delete the player's account. Somebody there answers by mail.
class AccountDeletion : public BaseSubPanel {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::PlainInput* email MEMBER m_email)
    Q_PROPERTY(zorna::Pressable* deleteButton MEMBER m_deleteButton)

public:
    void UpdateHeader(BaseHeader& header) override { header.ShowTitle({"LOCA_ACCOUNT_DELETE"}); }
    Q_INVOKABLE void OnDeleteClicked();

protected:
    void OnCreated() override;

private:
    /// Sends the request. The stream ends when the lobby has answered.
    Observable<Unit> RequestDeletion();

    Service<VadApiServiceProvider> m_api{this};
    Service<const UserModel> m_user{this};
    Service<ModalFactory> m_modals{this};
    Service<ToolTipController> m_toasts{this};
    PlainInput* m_email = nullptr;
    Pressable* m_deleteButton = nullptr;
    /// Ends with the screen, not when the player leaves it: he hears of his request wherever he is.
    Lifetime m_lifetime;
};

}  // namespace zorna
