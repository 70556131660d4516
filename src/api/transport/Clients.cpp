#include "api/transport/Clients.h"

#include "api/interceptors/ApiErrorInterceptor.h"
#include "api/interceptors/CommandInterceptor.h"
#include "api/interceptors/CorrectLocalTimeInterceptor.h"
#include "api/interceptors/CrashReporterInterceptor.h"
#include "api/interceptors/DefaultErrorsInterceptor.h"
#include "api/interceptors/DefaultHeadersInterceptor.h"
#include "api/interceptors/GameSession.h"
#include "api/interceptors/InvalidateRequestCacheInterceptor.h"
#include "api/interceptors/KillswitchInterceptor.h"
#include "api/interceptors/LoggingInterceptor.h"
#include "api/interceptors/NotSent.h"
#include "api/interceptors/QueueingInterceptor.h"
#include "api/interceptors/RenewTokenInterceptor.h"
#include "api/interceptors/SessionTokenInterceptor.h"
#include "api/records/TokenObject.h"
#include "api/requests/RequestCollection.h"
#include "api/responses/ApiResponseExtensions.h"
#include "core/time/Clock.h"

namespace zorna {
namespace {

constexpr int kParallelDownloads = 14;

/// The end of a chain that talks to the maker's servers: answers meet it first, in reverse order. The error body is
/// read, the failure is reported, then the response handlers are asked.
std::shared_ptr<IResponseHandlerReceiver> AddErrorInterceptors(RestClient& client) {
    const auto defaultErrors = std::make_shared<DefaultErrorsInterceptor>();
    client.AddInterceptor(defaultErrors);
    client.AddInterceptor(std::make_shared<CrashReporterInterceptor>());
    client.AddInterceptor(std::make_shared<ApiErrorInterceptor>());
    return defaultErrors;
}

ApiTask FetchSecurityToken(IAsyncClient& client, GameSession& session, std::stop_token cancellation) {
    const std::stop_source end;
    const auto stop = [end] { std::stop_source(end).request_stop(); };
    const std::stop_callback onCancel(cancellation, stop);
    const Subscription patience = Clock::Current().After(kBeforeSending, stop);
    try {
        auto response = co_await client.GetAsync("token", {}, end.get_token());
        if (response->Succeeded()) {
            session.SetSecurityToken(response->Get<TokenObject>().value_or(TokenObject()).Token);
        }
        co_return response;
    } catch (const OperationCancelled&) {
        ThrowIfCancelled(cancellation);
    }
    co_return std::make_shared<ApiResponse>();
}

}  // namespace

GameClient::GameClient(ITransport& transport, IConfigurationProvider& configurationProvider,
    IGameInstallationProvider& installationProvider, GameSession& session, ServerDateTime& serverDateTime)
    : RestClient(ApiType::Zorna, transport)
    , m_commands(std::make_shared<CommandInterceptor>()) {
    AddInterceptor(m_commands);
    AddInterceptor(std::make_shared<KillswitchInterceptor>(ApiResponseExtensions::IsInvalidSession));
    AddInterceptor(std::make_shared<RenewTokenInterceptor>([this, &session](std::stop_token cancellation) {
        return FetchSecurityToken(*this, session, std::move(cancellation));
    }));
    AddInterceptor(std::make_shared<DefaultHeadersInterceptor>(configurationProvider, installationProvider));
    AddInterceptor(std::make_shared<SessionTokenInterceptor>(session));
    AddInterceptor(std::make_shared<LoggingInterceptor>());
    AddInterceptor(std::make_shared<CorrectLocalTimeInterceptor>(serverDateTime));
    m_responseHandlers = AddErrorInterceptors(*this);
}

void GameClient::Follow(const std::shared_ptr<ICommandedPlanet>& planet) { m_commands->Follow(planet); }

bool GameClient::HasOrders() const { return m_commands->HasOrders(); }

void GameClient::InvalidateOnWrites(RequestCollection& collection) {
    AddInterceptor(std::make_shared<InvalidateRequestCacheInterceptor>(collection.weak_from_this()));
}

LobbyClient::LobbyClient(ITransport& transport, IConfigurationProvider& configurationProvider,
    IGameInstallationProvider& installationProvider, std::shared_ptr<IInterceptor> session)
    : RestClient(ApiType::Vad, transport) {
    AddInterceptor(std::make_shared<QueueingInterceptor>());
    AddInterceptor(std::make_shared<DefaultHeadersInterceptor>(configurationProvider, installationProvider));
    AddInterceptor(std::move(session));
    AddInterceptor(std::make_shared<LoggingInterceptor>());
    m_responseHandlers = AddErrorInterceptors(*this);
}

DownloadClient::DownloadClient(ITransport& transport)
    : RestClient(ApiType::None, transport) {
    AddInterceptor(std::make_shared<QueueingInterceptor>(kParallelDownloads));
}

}  // namespace zorna
