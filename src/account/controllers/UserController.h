#pragma once

#include "account/models/UserModel.h"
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

    /// The user, and once there is one the accounts and the servers too.
    Observable<SuccessOrError<UserData>> UpdateUser();
    Observable<SuccessOrError<GameAccounts>> UpdateLobbyAccount();
    Observable<SuccessOrError<AccountGroups>> UpdateLobbyServer();
    /// Forgets accounts and servers, then fetches everything anew.
    Observable<SuccessOrError<UserData>> Reload();
    void Clear();
    /// Ends the lobby session. The device forgets the player whatever the lobby answers.
    Observable<SuccessOrError<>> SignOut();

    // Onto a server; in JoinServer.cpp
    Observable<SuccessOrError<>> CreateGameSession(const GameAccount& account);
    Observable<SuccessOrError<GameAccount>> CreateAccount(const AccountGroup* server);
    Observable<SuccessOrError<>> JoinLastPlayedServer();
    /// The server given or, without one, the best for the player's language.
    Observable<SuccessOrError<>> JoinPreferredServer(const AccountGroup* server = nullptr);
    Observable<SuccessOrError<>> JoinServer(const AccountGroup* server);
    void SelectGameAccount(const std::string& accountId);
    /// A new account there, whatever the player has, and a game session on it.
    Observable<SuccessOrError<>> CreateAccountAndSession(const AccountGroup* server);
    /// Asks before a universe is joined in which the player has no account yet. False when nothing can be asked now.
    bool HandleJoinNewUniverseModal(std::function<void()> yes, std::function<void()> no);
    void SetSecurityToken(std::string_view token);

private:
    Task<> RunSignOut(Subject<SuccessOrError<>> subject);
    void OpenSession(const GameAccount& account, const Subject<SuccessOrError<>>& subject);

    ICancellationTokenFactory& m_tokens;
    VadApiServiceProvider& m_api;
    ISessionTokenProvider& m_lobbySession;
    GameSession& m_gameSession;
    SignalBus& m_signalBus;
    UserModel& m_model;
    IQuestions& m_questions;
};

}  // namespace zorna
