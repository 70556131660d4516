#include "account/controllers/UserController.h"

#include "account/lobby/VadApiServiceProvider.h"
#include "account/session/ISessionTokenProvider.h"
#include "api/interceptors/GameSession.h"
#include "core/collections/Texts.h"
#include "core/signals/SignalBus.h"
#include "core/signals/Signals.h"
#include "core/tasks/TaskExtensions.h"

namespace zorna {

UserController::UserController(ICancellationTokenFactory& tokens, VadApiServiceProvider& api,
    ISessionTokenProvider& lobbySession, GameSession& gameSession, SignalBus& signalBus, UserModel& model,
    IQuestions& questions)
    : Controller(tokens)
    , m_tokens(tokens)
    , m_api(api)
    , m_lobbySession(lobbySession)
    , m_gameSession(gameSession)
    , m_signalBus(signalBus)
    , m_model(model)
    , m_questions(questions) {
    signalBus.Subscribe<SigningOut>([this](const auto&) { Clear(); }).AddTo(m_lifetime);
}

bool UserController::HasLobbySession() const { return !IsBlank(m_lobbySession.Token()); }

Observable<SuccessOrError<UserData>> UserController::UpdateUser() {
    if (!HasLobbySession()) {
        const SuccessOrError<UserData> result = General::Error("E_TOKEN_EMPTY");
        m_model.UserDataResponse = result;
        return AtEndOfFrame(result);
    }
    return Read<SuccessOrError<UserData>>([this](std::stop_token ct) { return m_api.GetUserAsync({}, ct); })
        .WithResponse<UserData>(200, Then([this] { return std::tuple{UpdateLobbyAccount(), UpdateLobbyServer()}; }))
        .StoreNewest(m_userAnswers, m_model.UserDataResponse)
        .Execute();
}

Observable<SuccessOrError<GameAccounts>> UserController::UpdateLobbyAccount() {
    return Read<SuccessOrError<GameAccounts>>(
        [this](std::stop_token ct) { return m_api.GetLobbyAccountsAsync({}, ct); })
        .StoreNewest(m_accountAnswers, m_model.GameAccountsResponse)
        .Execute();
}

Observable<SuccessOrError<AccountGroups>> UserController::UpdateLobbyServer() {
    return Read<SuccessOrError<AccountGroups>>(
        [this](std::stop_token ct) { return m_api.GetLobbyServersAsync({}, ct); })
        .StoreNewest(m_serverAnswers, m_model.LobbyAccountGroupResponse)
        .Execute();
}

Observable<SuccessOrError<UserData>> UserController::Reload() {
    Clear();
    return UpdateUser();
}

Observable<SuccessOrError<UserData>> UserController::Refresh() {
    ++m_refreshes;
    const auto reading = UpdateUser();
    reading.OnEnd([this] { --m_refreshes; }).AddTo(m_lifetime);
    return reading;
}

void UserController::Clear() {
    m_join.reset();
    m_model.Clear();
    m_gameSession.Clear();
}

void UserController::Forget(const UserModel::Response<UserData>& reason) {
    m_lobbySession.Clear();
    Clear();
    m_model.UserDataResponse = reason;
    m_model.AutoLoginTargetAccount.reset();
}

void UserController::EndSession() { Forget(General::Error(UserModel::kEndedSession)); }

Observable<SuccessOrError<>> UserController::SignOut() {
    const Subject<SuccessOrError<>> subject;
    FireAndForget(RunSignOut(subject));
    return subject;
}

Task<> UserController::RunSignOut(Subject<SuccessOrError<>> subject) {
    const std::weak_ptr<const void> alive = Alive();
    if (HasLobbySession()) {
        // A pause of the app does not cancel this request, only the wait for its answer: the player is signed out here
        // all the same.
        const TaskSource<> isOver;
        const ApiTask ending = m_api.DeleteCurrentSessionAsync({}, {});
        ending.WhenFinished([isOver] { isOver.SetResult(); });
        const std::stop_callback onLeaving(m_tokens.Token(), [isOver] { isOver.SetResult(); });
        co_await isOver.GetTask();
    }
    if (!alive.expired()) {
        Forget(std::nullopt);
    }
    OnNextOnce(subject, SuccessOrError<>(Success()));
}

}  // namespace zorna
