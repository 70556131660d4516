#pragma once

#include "core/container/Container.h"
#include "ui/navigation/notices/handlers/FailureHandler.h"

namespace zorna {

/// The global response handlers of a scene, in the order in which they are asked; they leave with the scene. `Default`
/// is asked when no other handler has taken a failure; `void` stands for no such handler.
template <class Client, class Default, class... Handlers>
class GlobalHandlers {
public:
    GlobalHandlers(Container& services, Client& client) {
        IResponseHandlerReceiver& receiver = client.ResponseHandlers();
        (receiver.AddResponseHandler(services.Instantiate<Handlers>()).AddTo(m_lifetime), ...);
        if constexpr (!std::is_void_v<Default>) {
            receiver.AddDefaultResponseHandler(services.Instantiate<Default>()).AddTo(m_lifetime);
        }
    }

private:
    Lifetime m_lifetime;
};

}  // namespace zorna
