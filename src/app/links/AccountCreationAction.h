#pragma once

#include <string>

#include "app/links/IAction.h"
#include "core/streams/Subscription.h"

namespace zorna {

class GameEntrance;
class ILocalizationProvider;
class IPanelControl;
class UserController;
class UserModel;
struct AccountGroup;

/// Joins a server, with a new account where the player has none: the one that suits the player best, or one by its key.
/// A player who is not let in sees the servers that he can choose.
class AccountCreationAction final : public IAction {
public:
    AccountCreationAction(UserController& userController, const UserModel& userModel, const GameEntrance& entrance,
        const ILocalizationProvider& localization, IPanelControl& panels)
        : m_userController(userController)
        , m_userModel(userModel)
        , m_entrance(entrance)
        , m_localization(localization)
        , m_panels(panels) {}

    std::string_view CommandName() const override { return "createAccount"; }
    void Execute(const DeepLink& link) override;

private:
    const AccountGroup* ServerOf(const std::string& name) const;

    UserController& m_userController;
    const UserModel& m_userModel;
    const GameEntrance& m_entrance;
    const ILocalizationProvider& m_localization;
    IPanelControl& m_panels;
    Subscription m_joining;
};

}  // namespace zorna
