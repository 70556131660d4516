#pragma once

#include "account/screens/signin/form/LobbyForm.h"
#include "account/screens/signin/form/Unanswered.h"

namespace zorna {

class AuthenticationController;
class SupportController;
struct Credentials;

/// Removes the second factor of a player who has lost it, with a recovery code.
class DisableTwoFactorAuth : public LobbyForm {
    Q_OBJECT
    QML_NAMED_ELEMENT(DisableTwoFactorAuthForm)
    Q_PROPERTY(zorna::Pressable* backToSignInButton MEMBER m_backToSignInButton)
    Q_PROPERTY(zorna::Pressable* supportButton MEMBER m_supportButton)

protected:
    const char* TitleKey() const override { return "DisableTwoFactorAuthComponents.TwoFactorHeaderText"; }
    void OnEnabled() override;
    void Submit() override;

private:
    /// The lobby takes a code once: when its answer was lost, only a sign-in tells whether the factor is gone.
    void LookWhetherGone(const Credentials& credentials, const std::string& code, const std::string& refusal);

    Service<AuthenticationController> m_authentication{this};
    Service<SupportController> m_support{this};
    Unanswered m_unanswered;
    Pressable* m_backToSignInButton = nullptr;
    Pressable* m_supportButton = nullptr;
};

}  // namespace zorna
