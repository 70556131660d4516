#pragma once

#include <string>

namespace zorna {

/// What the player has typed on one of these screens and another goes on with. It lives as long as the lobby.
struct EnteredForms {
    std::string SignInEmail;
    std::string SignInPassword;
    std::string RecoveryEmail;
    /// The address to which the last code was sent.
    std::string CodeEmail;
    std::string RecoveryCode;
    /// The code from the mail that lets a signed-in user change his password.
    std::string ChangeCode;
    /// The code with which a new password was sent, as long as there is no clear answer: the lobby may not take it any
    /// more.
    std::string SentCode;
    std::string UpgradeEmail;
    /// The password of the account that a guest joins.
    std::string MergePassword;
};

}  // namespace zorna
