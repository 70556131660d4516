#pragma once

#include "account/screens/signin/form/LobbyForm.h"
#include "account/screens/signin/form/Unanswered.h"

namespace zorna {

class IConfigurationProvider;
class LocalizedTextField;
class SignalBus;
class UserController;
class UserModel;
struct UserData;

/// Who is signed in, what he can change about that, a code to redeem, and the way out.
class AccountSettings : public LobbyForm {
    Q_OBJECT
    QML_NAMED_ELEMENT(AccountSettingsForm)
    Q_PROPERTY(zorna::LocalizedTextField* version MEMBER m_versionLabel)
    Q_PROPERTY(zorna::ButtonSimple* signOutButton MEMBER m_signOutButton)
    /// The e-mail address, or what the lobby calls a guest.
    Q_PROPERTY(QString accountName MEMBER m_accountName NOTIFY Changed)
    Q_PROPERTY(bool guest MEMBER m_isGuest NOTIFY Changed)

public:
    Q_INVOKABLE void OnSignOutClicked();
    Q_INVOKABLE void OnChangeEmailClicked();
    Q_INVOKABLE void OnChangePasswordClicked();
    Q_INVOKABLE void OnUpgradeAccountClicked();
    Q_INVOKABLE void OnChangeLanguageClicked();

protected:
    const char* TitleKey() const override { return "AccountSettings.Header"; }
    void OnCreated() override;
    void OnEnabled() override;
    /// Redeems the code in the input.
    void Submit() override;

private:
    void ShowAccount(const UserData& user);
    void EnterWithGift();

    Service<const SignalBus> m_signalBus{this};
    Service<UserController> m_users{this};
    Service<const UserModel> m_user{this};
    Service<const IConfigurationProvider> m_configuration{this};
    LocalizedTextField* m_versionLabel = nullptr;
    ButtonSimple* m_signOutButton = nullptr;
    QString m_accountName;
    /// The codes that may have been redeemed.
    Unanswered m_unanswered;
    bool m_isGuest = true;
    Lifetime m_lifetime;
};

}  // namespace zorna
