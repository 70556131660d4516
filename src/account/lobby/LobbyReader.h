#pragma once

#include <functional>

#include "api/transport/IAsyncClient.h"

namespace zorna {

class ApplicationEvent;
class ICancellationTokenFactory;
class Lifetime;

/// Reads what the lobby's screens cannot do without. What a pause has cancelled is asked again when the player is back,
/// so that whoever waits for it hears of no pause.
class LobbyReader {
public:
    using Ask = std::function<ApiTask(std::stop_token)>;

    LobbyReader(ICancellationTokenFactory& tokens, const ApplicationEvent& applicationEvent);

    ApiTask Read(Ask ask) const;
    /// Asks once. The request ends when the token or the source stops, and then both have stopped.
    static ApiTask AskUntil(Ask ask, std::stop_source end, std::stop_token token);

private:
    ICancellationTokenFactory& m_tokens;
    const ApplicationEvent& m_applicationEvent;
    /// The requests that wait until the player is back in the app.
    std::shared_ptr<Lifetime> m_waiting;
};

}  // namespace zorna
