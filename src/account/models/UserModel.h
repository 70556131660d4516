#pragma once

#include <set>

#include "account/records/AccountGroup.h"
#include "account/records/GameAccount.h"
#include "account/records/UserData.h"
#include "api/endpoints/INetworkModel.h"
#include "core/results/Report.h"
#include "core/streams/ReactiveProperty.h"
#include "shell/lifecycle/GameManager.h"

namespace zorna {

class IConfigurationProvider;
class ILocalizationProvider;

/// The signed-in lobby user with the game accounts and the servers, and what follows from them. The user controller
/// writes the three answers; everybody else reads.
class UserModel final : public INetworkModel, public ISignedInUser {
public:
    template <class T>
    using Response = std::optional<SuccessOrError<T>>;

    /// The lobby's answer to a session that it no longer takes.
    static constexpr const char* kEndedSession = "INVALID_SESSION";

    UserModel(IConfigurationProvider& configurationProvider, const ILocalizationProvider& localization);

    // What the lobby has answered last
    ReactiveProperty<Response<zorna::GameAccounts>> GameAccountsResponse;
    ReactiveProperty<Response<AccountGroups>> LobbyAccountGroupResponse;
    ReactiveProperty<Response<zorna::UserData>> UserDataResponse;

    /// Empty when no account is selected.
    ReactiveProperty<std::string> SelectedGameAccountId;
    /// The account that the lobby enters by itself when it next opens.
    std::optional<GameAccount> AutoLoginTargetAccount;

    // What follows from these answers
    /// The accounts by server, and on each server the last played first.
    const ReactiveProperty<std::optional<zorna::GameAccounts>>& GameAccounts() const { return m_gameAccounts; }
    /// The servers that are still open to the user.
    const ReactiveProperty<std::optional<AccountGroups>>& AvailableServers() const { return m_availableServers; }
    const ReactiveProperty<std::optional<zorna::UserData>>& UserData() const { return m_userData; }
    const ReactiveProperty<std::optional<GameAccount>>& SelectedAccount() const { return m_selectedAccount; }
    /// The address of the selected account's server. It stays when no account is selected any more.
    const ReactiveProperty<std::string>& BaseUrl() const override { return m_baseUrl; }

    /// The id of the signed-in user; empty while nobody is signed in. Whoever keeps something of one person lets go of
    /// it when this changes.
    const ReactiveProperty<std::string>& UserId() const { return m_userId; }

    bool IsSignedIn() const override { return m_userData.Value().has_value(); }
    /// Whether nobody is signed in, or a guest without an e-mail address.
    bool IsGhostUser() const { return !IsSignedIn() || m_userData->value().Email.empty(); }
    bool IsAutoLoginEnabled() const { return AutoLoginTargetAccount.has_value(); }
    std::size_t NumberOfGameAccounts() const;
    bool HasAtLeastOneAccount() const { return NumberOfGameAccounts() > 0; }
    bool HasAtLeastOneAccountGroup() const { return !Servers().empty(); }

    const GameAccount* GetGameAccount(std::size_t position) const;
    const GameAccount* GetGameAccount(const std::string& id) const;
    /// The server of an account, whatever the case of its key.
    const AccountGroup* GetAccountGroup(const GameAccount& account) const;
    /// The user's first account on a server.
    const GameAccount* GetAccount(const AccountGroup& server) const;
    bool HasAccount(const AccountGroup& server) const { return GetAccount(server) != nullptr; }
    /// The account played last.
    const GameAccount* GetLastSignInAccount() const;
    /// The server of the account played last or, without one, the server to suggest.
    const AccountGroup* GetLastSignedInServer() const;
    /// The server to offer to a player of this locale, among those that the lobby recommends.
    const AccountGroup* PreferredServer(const std::string& locale) const;

    /// The game has come up with the selected account, which is not new to the player any more.
    void EndFirstTime() { m_newAccounts.erase(SelectedGameAccountId.Value()); }
    /// Forgets accounts, servers and the selection. The user stays.
    void Clear();

private:
    const AccountGroups& Servers() const;
    const AccountGroup* SuggestedServer() const;
    const AccountGroup* MostPopulatedServer() const;
    void UpdateGameAccounts();
    void UpdateAvailableServers();
    std::optional<AccountGroups> FindAvailableServers() const;
    /// Tells all who show accounts and servers when one opens or ends at a known time.
    void WaitForChange();
    void OnTimeCome();
    void UpdateSelectedAccount();
    void UpdateBaseUrl(const std::optional<GameAccount>& account);

    IConfigurationProvider& m_configurationProvider;
    const ILocalizationProvider& m_localization;
    ReactiveProperty<std::optional<zorna::GameAccounts>> m_gameAccounts;
    ReactiveProperty<std::optional<AccountGroups>> m_availableServers;
    ReactiveProperty<std::optional<zorna::UserData>> m_userData;
    ReactiveProperty<std::string> m_userId;
    ReactiveProperty<std::optional<GameAccount>> m_selectedAccount;
    ReactiveProperty<std::string> m_baseUrl;
    /// The ids of accounts that were made on this device and not played yet. The lobby, which sends its list again and
    /// again, does not know this.
    std::set<std::string> m_newAccounts;
    Subscription m_nextChange;
    Lifetime m_lifetime;
};

}  // namespace zorna
