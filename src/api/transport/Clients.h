#pragma once

#include "api/interceptors/ResponseHandlers.h"
#include "api/transport/RestClient.h"

namespace zorna {

class CommandInterceptor;
class GameSession;
class ICommandedPlanet;
class IConfigurationProvider;
class IGameInstallationProvider;
class RequestCollection;
class ServerDateTime;

/// The client of one game server, which lives as long as the game scene. Reads pass at once, writes go one at a time,
/// each with the security token of the answer before it; once the session has ended nothing is sent any more.
class GameClient final : public RestClient {
public:
    GameClient(ITransport& transport, IConfigurationProvider& configurationProvider,
        IGameInstallationProvider& installationProvider, GameSession& session, ServerDateTime& serverDateTime);

    IResponseHandlerReceiver& ResponseHandlers() { return *m_responseHandlers; }
    /// From now on commands go only to the planet that the player sees.
    void Follow(const std::shared_ptr<ICommandedPlanet>& planet);
    /// The server has not answered all that the player has ordered.
    bool HasOrders() const;
    /// From now on each write makes what the collection has in flight stale.
    void InvalidateOnWrites(RequestCollection& collection);
    /// The player leaves the game: nothing more goes out in his name.
    using RestClient::End;

private:
    std::shared_ptr<CommandInterceptor> m_commands;
    std::shared_ptr<IResponseHandlerReceiver> m_responseHandlers;
};

/// The client of the lobby, which lives as long as the app. All its requests go one at a time.
class LobbyClient final : public RestClient {
public:
    /// `session` adds the lobby's own session header.
    LobbyClient(ITransport& transport, IConfigurationProvider& configurationProvider,
        IGameInstallationProvider& installationProvider, std::shared_ptr<IInterceptor> session);

    IResponseHandlerReceiver& ResponseHandlers() { return *m_responseHandlers; }

private:
    std::shared_ptr<IResponseHandlerReceiver> m_responseHandlers;
};

/// Fetches pictures by their absolute addresses.
class DownloadClient final : public RestClient {
public:
    explicit DownloadClient(ITransport& transport);
};

}  // namespace zorna
