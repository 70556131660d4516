#pragma once

#include "account/screens/signin/form/LobbyForm.h"
#include "account/screens/signin/form/Unanswered.h"

namespace zorna {

class AuthenticationController;

/// Sets a new password with the code from a mail. The lobby takes the code once: when its answer is lost, only a
/// sign-in tells whether the password is the new one.
class NewPasswordForm : public LobbyForm {
    Q_OBJECT

protected:
    /// Sends what stands in the input.
    void SetPassword(const std::string& email, const std::string& code, std::function<void()> onDone);

private:
    Service<AuthenticationController> m_authentication{this};
    /// The passwords that may have been set.
    Unanswered m_unanswered;
};

}  // namespace zorna
