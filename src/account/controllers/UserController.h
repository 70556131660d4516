#pragma once

#include "account/models/UserModel.h"
#include "api/requests/AskUntil.h"
#include "api/requests/Controller.h"

namespace zorna {

class GameSession;
class IQuestions;
class ISessionTokenProvider;
class SignalBus;
class VadApiServiceProvider;

/// Fetches the lobby user with accounts and servers, signs out, and brings the player onto a game server. The lobby and
/// the game scene have one each.
class UserController final : public Controller {
public:
    UserController(ICancellationTokenFactory& tokens, VadApiServiceProvider& api, ISessionTokenProvider& lobbySession,
        GameSession& gameSession, SignalBus& signalBus, UserModel& model, IQuestions& questions);

    /// Whether the device remembers a player, also while the lobby has not said who it is.
    bool HasLobbySession() const;
    /// The user, and once there is one the accounts and the servers too.
    Observable<SuccessOrError<UserData>> UpdateUser();
    Observable<SuccessOrError<GameAccounts>> UpdateLobbyAccount();
    Observable<SuccessOrError<AccountGroups>> UpdateLobbyServer();
    /// Forgets accounts and servers, then fetches everything anew.
    Observable<SuccessOrError<UserData>> Reload();
    /// Reads user, accounts and servers again while the player looks at them. A failure changes nothing, and nobody
    /// hears of it.
    Observable<SuccessOrError<UserData>> Refresh();
    bool IsRefreshing() const { return m_refreshes > 0; }
    void Clear();
    /// The lobby no longer takes the session: the player has to sign in again.
    void EndSession();
    /// Ends the lobby session. The device forgets the player whatever the lobby answers.
    Observable<SuccessOrError<>> SignOut();

    // The way onto a server; in JoinServer.cpp
    /// Whether a server has let the player in.
    bool HasGameSession() const;
    Observable<SuccessOrError<>> CreateGameSession(const GameAccount& account);
    Observable<SuccessOrError<GameAccount>> CreateAccount(const AccountGroup* server);
    Observable<SuccessOrError<>> JoinLastPlayedServer();
    /// Joins this server or, without one, the best for the player's language.
    Observable<SuccessOrError<>> JoinPreferredServer(const AccountGroup* server = nullptr);
    Observable<SuccessOrError<>> JoinServer(const AccountGroup* server);
    void SelectGameAccount(const std::string& accountId);
    /// Joins a server with a new account if the player's old one there is banned.
    Observable<SuccessOrError<>> JoinServerAnew(const AccountGroup& server);
    /// The player no longer waits for the join under way: it selects no account and opens no session.
    void AbandonJoin();
    /// While an account is being created, no other way leads onto a server: the player would get a second one there.
    const ReactiveProperty<bool>& IsCreatingAccount() const { return m_isCreatingAccount; }
    /// Asks before a universe is joined in which the player has no account yet. False when nothing can be asked now.
    bool HandleJoinNewUniverseModal(std::function<void()> yes, std::function<void()> no);
    void SetSecurityToken(std::string_view token);

private:
    void Forget(const UserModel::Response<UserData>& reason);
    Task<> RunSignOut(Subject<SuccessOrError<>> subject);
    /// Begins a join in place of the one before. The result expires when another join begins or the player leaves.
    std::weak_ptr<const void> BeginJoin();
    void OpenSession(const GameAccount& account, const Subject<SuccessOrError<>>& subject);
    Observable<SuccessOrError<>> CreateAccountAndSession(const AccountGroup* server);

    template <class R, class F>
    RequestBuilder<R> Read(F ask) {
        return Request<R>([this, ask = std::move(ask)](std::stop_token ct) {
            return AskUntil(std::move(ct), m_reading.get_token(), ask);
        });
    }

    ICancellationTokenFactory& m_tokens;
    VadApiServiceProvider& m_api;
    ISessionTokenProvider& m_lobbySession;
    GameSession& m_gameSession;
    SignalBus& m_signalBus;
    UserModel& m_model;
    IQuestions& m_questions;
    AnswersInOrder m_userAnswers;
    AnswersInOrder m_accountAnswers;
    AnswersInOrder m_serverAnswers;
    std::shared_ptr<const void> m_join;
    int m_refreshes = 0;
    std::stop_source m_reading;
    ReactiveProperty<bool> m_isCreatingAccount;
};

}  // namespace zorna
