#include "account/controllers/GameController.h"

#include "account/controllers/UserController.h"
#include "account/models/GameModel.h"
#include "api/endpoints/SystemEndpoints.h"
#include "api/records/TokenObject.h"
#include "api/staticdata/StaticEndpointController.h"
#include "core/localization/ILocalizationProvider.h"
#include "core/storage/IGameInstallationProvider.h"
#include "core/tasks/TaskExtensions.h"
#include "core/tasks/TaskRunner.h"
#include "core/time/ApplicationEvent.h"
#include "shell/platform/DeviceModel.h"

namespace zorna {
namespace {

constexpr const char* kUnreadable = "E_CONVERSION";

}  // namespace

GameController::GameController(ICancellationTokenFactory& tokens, SystemEndpoints& api,
    const ILocalizationProvider& localization, UserController& userController, GameModel& gameModel,
    IGameInstallationProvider& installation, StaticEndpointController& staticData,
    const ApplicationEvent& applicationEvent)
    : Controller(tokens)
    , m_api(api)
    , m_localizationProvider(localization)
    , m_userController(userController)
    , m_gameModel(gameModel)
    , m_installationProvider(installation)
    , m_staticData(staticData) {
    applicationEvent.OnApplicationResumed()
        .Subscribe([this, &tokens](const Unit&) {
            FireAndForget(GetApiSecurityTokenAsync(tokens.Token()));
            FireAndForget(UpdateGameVersionAsync(tokens.Token()));
        })
        .AddTo(m_lifetime);
}

Task<SuccessOrError<>> GameController::GetApiSecurityTokenAsync(std::stop_token token) {
    const std::weak_ptr<const void> alive = Alive();
    const auto response = co_await m_api.GetApiSecurityTokenAsync(std::move(token));
    if (alive.expired()) {
        throw OperationCancelled();
    }
    if (response->Code() != 200) {
        co_return ErrorOf(*response);
    }
    const auto answer = response->Get<TokenObject>();
    if (!answer || answer->Token.empty()) {
        co_return General::Error(kUnreadable);
    }
    m_userController.SetSecurityToken(answer->Token);
    co_return Success();
}

Task<SuccessOrError<GameVersion>> GameController::GetGameVersionAsync(std::stop_token token) {
    if (const auto& known = m_gameModel.GameVersion.Value()) {
        co_return *known;
    }
    const auto version = co_await ReadGameVersionAsync(std::move(token));
    if (version.IsSuccess()) {
        m_gameModel.GameVersion = version.Success();
    }
    co_return version;
}

Task<> GameController::UpdateGameVersionAsync(std::stop_token token) {
    if (!m_gameModel.GameVersion.Value()) {
        co_return;
    }
    const auto version = co_await ReadGameVersionAsync(token);
    const auto& known = m_gameModel.GameVersion.Value();
    // An answer without a version lacks the rest as well, and would turn off what newer servers can do.
    if (!known || !version.IsSuccess() || version.Success().Version == SemanticVersion()) {
        co_return;
    }
    m_isStaticDataOld = m_isStaticDataOld || known->StaticDataHash != version.Success().StaticDataHash;
    m_gameModel.GameVersion = version.Success();
    if (!m_isStaticDataOld) {
        co_return;
    }
    // Static data whose load fails or is cut off by a pause are loaded the next time.
    const std::vector<Step> steps{
        [this](std::stop_token ct) { return m_staticData.GetStaticSettingsAsync(std::move(ct)); },
        [this](const std::stop_token& ct) { return m_staticData.LoadSets(ct); }};
    const SuccessOrError<> result = co_await TaskRunner().RunSequential(steps, std::move(token), true);
    m_isStaticDataOld = !result.IsSuccess();
}

Task<SuccessOrError<GameVersion>> GameController::ReadGameVersionAsync(std::stop_token token) {
    const std::weak_ptr<const void> alive = Alive();
    const auto response = co_await m_api.GetVersionAsync(m_localizationProvider.GetDisplayLanguage(), std::move(token));
    if (alive.expired()) {
        throw OperationCancelled();
    }
    if (response->Code() != 200) {
        co_return General::Error(response->GetApiError(), response->ResponseError(), "");
    }
    const auto version = response->Get<GameVersion>();
    if (!version) {
        co_return General::Error(kUnreadable);
    }
    co_return *version;
}

Observable<SuccessOrError<>> GameController::SubmitFeedback(const std::string& text, const std::string& type) {
    return Request<SuccessOrError<>>([=, this](std::stop_token ct) {
        return m_api.SubmitFeedback(text, type, DeviceModel(), m_installationProvider.InstallationId(), ct);
    }).Execute();
}

}  // namespace zorna
