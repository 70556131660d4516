#pragma once

#include "core/enums/PanelEnum.h"

namespace zorna {

// The lobby, and the way in and out of an account.
inline constexpr PanelEnum WendmarkSignIn_SignIn{21};
inline constexpr PanelEnum WendmarkSignIn_DisableTwoFactorAuth{22};
inline constexpr PanelEnum WendmarkSignIn_PasswordRecoveryCode{23};
inline constexpr PanelEnum WendmarkSignIn_PasswordRecoveryEmail{24};
inline constexpr PanelEnum WendmarkSignIn_PasswordRecoveryNewPassword{25};
inline constexpr PanelEnum WendmarkSignIn_PasswordRecoverySuccess{26};
inline constexpr PanelEnum WendmarkSignIn_TwoFactorAuth{27};
inline constexpr PanelEnum WendmarkSignIn_DeviceSignIn{28};
inline constexpr PanelEnum Lobby_AccountOverview{41};
inline constexpr PanelEnum Lobby_UniverseOverview{42};
inline constexpr PanelEnum Lobby_AccountSettings{43};
inline constexpr PanelEnum Lobby_ChangePassword{44};
inline constexpr PanelEnum Lobby_ChangePasswordCode{45};
inline constexpr PanelEnum Lobby_ChangePasswordNewPassword{46};
inline constexpr PanelEnum Lobby_ChangePasswordSuccess{47};
inline constexpr PanelEnum Lobby_UpgradeAccountEmail{48};
inline constexpr PanelEnum Lobby_UpgradeAccountPassword{49};
inline constexpr PanelEnum Lobby_UpgradeAccountTwoFactor{50};
inline constexpr PanelEnum Lobby_UpgradeAccountMerge{51};
inline constexpr PanelEnum Lobby_UpgradeAccountSuccess{52};
inline constexpr PanelEnum Game_Credits{122};
inline constexpr PanelEnum Game_Licences{123};
inline constexpr PanelEnum Game_Gdpr{124};
inline constexpr PanelEnum Lobby_Settings_AccountDeletion{130};
inline constexpr PanelEnum Lobby_Settings_General{133};
inline constexpr PanelEnum Lobby_Settings_Overview{140};
inline constexpr PanelEnum Game_Rules{144};

}  // namespace zorna
