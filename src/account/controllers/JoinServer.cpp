#include <fmt/format.h>

#include <algorithm>

#include "account/controllers/UserController.h"
#include "account/lobby/VadApiServiceProvider.h"
#include "api/interceptors/GameSession.h"
#include "api/records/TokenObject.h"
#include "core/formatting/Culture.h"
#include "core/logging/Log.h"
#include "core/signals/SignalBus.h"
#include "core/signals/Signals.h"
#include "core/streams/FirstOrNone.h"
#include "core/tasks/AsyncUtils.h"
#include "shell/dialogs/IQuestions.h"

namespace zorna {

std::weak_ptr<const void> UserController::BeginJoin() {
    if (IsRefreshing()) {
        // The lobby answers one request after the other, and nobody waits for a refresh.
        Renew(m_reading);
    }
    m_join = std::make_shared<char>();
    return m_join;
}

void UserController::AbandonJoin() {
    m_join.reset();
    m_model.SelectedGameAccountId = "";
}

bool UserController::HasGameSession() const { return m_model.SelectedAccount().Value() && m_gameSession.HasSession(); }

Observable<SuccessOrError<>> UserController::CreateGameSession(const GameAccount& account) {
    SelectGameAccount(account.Id);
    m_gameSession.SetSessionToken("");
    RequestOptions<TokenObject, SuccessOrError<>> options;
    options.Map = [this, join = BeginJoin(), group = account.AccountGroup](
                      const TokenObject& session) -> SuccessOrError<> {
        if (join.expired()) {
            return false;
        }
        m_gameSession.SetSessionToken(session.Token);
        // Whatever universe was wanted, the player is in this one now.
        m_model.AutoLoginTargetAccount.reset();
        m_signalBus.Fire(SignedIn{group});
        return Success();
    };
    return Request<SuccessOrError<>>(
        [this, id = account.Id](const std::stop_token&) { return m_api.CreateGameSessionAsync(id, {}, {}); })
        .WithResponse<TokenObject>(kAnySuccess, std::move(options))
        .Execute();
}

Observable<SuccessOrError<GameAccount>> UserController::CreateAccount(const AccountGroup* server) {
    const auto keep = [this](const SuccessOrError<GameAccount>& result) {
        // A failure takes nothing away that the player has: accounts that are known stay.
        if (result.IsSuccess()) {
            GameAccounts accounts = m_model.GameAccounts().Value().value_or(GameAccounts());
            accounts.push_back(result.Success());
            m_model.GameAccountsResponse = accounts;
        } else if (!m_model.GameAccounts().Value() && result.Error().Message() != "CONVERSION_ERROR") {
            m_model.GameAccountsResponse = result.Error();
        }
    };
    if (server == nullptr) {
        const SuccessOrError<GameAccount> result = General::Error("ARGUMENT_NULL");
        keep(result);
        return AtEndOfFrame(result);
    }
    RequestOptions<GameAccount> options;
    options.Map = [](GameAccount account) {
        account.IsFirstTimeUser = true;
        return account;
    };
    m_isCreatingAccount = true;
    const auto creating =
        Request<SuccessOrError<GameAccount>>(
            [this, group = *server](const std::stop_token&) { return m_api.CreateLobbyAccountAsync(group, {}, {}); })
            .WithResponse<GameAccount>(kAnySuccess, std::move(options))
            .StoreAt(keep)
            .Execute();
    const auto end = [this](const auto&) { m_isCreatingAccount = false; };
    FirstOrNone(creating)
        .Subscribe([this, end](const std::optional<SuccessOrError<GameAccount>>& created) {
            if (IsSuccess(created) || (created && created->Error().IsRefusal())) {
                end(created);
            } else {
                // The answer was lost or cannot be read, so the list of accounts has to tell whether the new one is
                // there.
                FirstOrNone(UpdateLobbyAccount()).Subscribe(end).AddTo(m_lifetime);
            }
        })
        .AddTo(m_lifetime);
    return creating;
}

/// The caller learns whether the join has worked, not what went wrong. If the player has begun to join another server
/// meanwhile, this join ends without a result.
void UserController::OpenSession(const GameAccount& account, const Subject<SuccessOrError<>>& subject) {
    const auto opening = CreateGameSession(account);
    FirstOrNone(opening)
        .Subscribe([subject, join = std::weak_ptr(m_join)](const std::optional<SuccessOrError<>>& result) {
            if (result && !join.expired()) {
                OnNextOnce(subject, SuccessOrError<>(result->IsSuccess()));
            } else {
                subject.OnCompleted();
            }
        })
        .AddTo(m_lifetime);
}

Observable<SuccessOrError<>> UserController::CreateAccountAndSession(const AccountGroup* server) {
    // As long as the player's accounts are not known, no new one is made: he may have one there.
    if (server != nullptr && !m_model.GameAccounts().Value()) {
        return AtEndOfFrame<SuccessOrError<>>(false);
    }
    const Subject<SuccessOrError<>> subject;
    FirstOrNone(CreateAccount(server))
        .Subscribe([this, subject, join = BeginJoin()](const std::optional<SuccessOrError<GameAccount>>& created) {
            if (!created || join.expired()) {
                subject.OnCompleted();
            } else if (created->IsSuccess()) {
                OpenSession(created->Success(), subject);
            } else {
                OnNextOnce(subject, SuccessOrError<>(false));
            }
        })
        .AddTo(m_lifetime);
    return subject;
}

Observable<SuccessOrError<>> UserController::JoinLastPlayedServer() {
    const GameAccount* account = m_model.GetLastSignInAccount();
    if (account == nullptr) {
        return CreateAccountAndSession(m_model.GetLastSignedInServer());
    }
    if (account->IsBanned()) {
        return AtEndOfFrame<SuccessOrError<>>(General::Error("ACCOUNT_BANNED"));
    }
    const Subject<SuccessOrError<>> subject;
    OpenSession(*account, subject);
    return subject;
}

Observable<SuccessOrError<>> UserController::JoinPreferredServer(const AccountGroup* server) {
    return JoinServer(server != nullptr ? server : m_model.PreferredServer(Culture::Current()));
}

Observable<SuccessOrError<>> UserController::JoinServer(const AccountGroup* server) {
    if (server == nullptr) {
        return AtEndOfFrame<SuccessOrError<>>(false);
    }
    const GameAccount* account = m_model.GetAccount(*server);
    if (account == nullptr) {
        return CreateAccountAndSession(server);
    }
    const Subject<SuccessOrError<>> subject;
    OpenSession(*account, subject);
    return subject;
}

Observable<SuccessOrError<>> UserController::JoinServerAnew(const AccountGroup& server) {
    const GameAccounts accounts = m_model.GameAccounts().Value().value_or(GameAccounts());
    const auto open = std::ranges::find_if(accounts,
        [&](const GameAccount& account) { return account.AccountGroup == server.Group && !account.IsBanned(); });
    return open != accounts.end() ? CreateGameSession(*open) : CreateAccountAndSession(&server);
}

void UserController::SelectGameAccount(const std::string& accountId) {
    const auto& accounts = m_model.GameAccounts().Value();
    const std::string user = m_model.UserData().Value().value_or(UserData()).Id;
    if (!accounts || accounts->empty()) {
        LogWarning(fmt::format("Cannot select Game Account: User {0} has no accounts attached", user));
    } else if (std::ranges::find(*accounts, accountId, &GameAccount::Id) == accounts->end()) {
        LogWarning(
            fmt::format("Cannot select Game Account: Could not find Account with Id {0} in User {1}", accountId, user));
    } else {
        m_model.SelectedGameAccountId = accountId;
    }
}

bool UserController::HandleJoinNewUniverseModal(std::function<void()> yes, std::function<void()> no) {
    return m_questions.AskYesNo({"Login.ConfirmationPromptJoinNewUniverse"}, std::move(yes), std::move(no));
}

void UserController::SetSecurityToken(std::string_view token) { m_gameSession.SetSecurityToken(token); }

}  // namespace zorna
