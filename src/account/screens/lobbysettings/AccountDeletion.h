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
    using BaseSubPanel::BaseSubPanel;
    void InjectDependencies(
        VadApiServiceProvider& api, const UserModel& user, ModalFactory& modals, ToolTipController& toasts) {
        m_api = &api;
        m_user = &user;
        m_modals = &modals;
        m_toasts = &toasts;
    }
    void UpdateHeader(BaseHeader& header) override { header.ShowTitle({"LOCA_ACCOUNT_DELETE"}); }
    Q_INVOKABLE void OnDeleteClicked();

protected:
    void OnCreated() override;
    void OnEnabled() override;

private:
    /// Ends with the request.
    Observable<Unit> RequestDeletion();

    VadApiServiceProvider* m_api = nullptr;
    const UserModel* m_user = nullptr;
    ModalFactory* m_modals = nullptr;
    ToolTipController* m_toasts = nullptr;
    PlainInput* m_email = nullptr;
    Pressable* m_deleteButton = nullptr;
    /// Who has left the screen hears of it as well.
    Lifetime m_lifetime;
};

}  // namespace zorna
