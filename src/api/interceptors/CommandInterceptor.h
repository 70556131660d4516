#pragma once

#include <vector>

#include "api/interceptors/QueueingInterceptor.h"

namespace zorna {

class ApiResponse;
class ICommandedPlanet;

/// Sends writes one at a time, in the order of their arrival, and no order twice (`requests/Fate.h`). An equal order
/// that is given while the first is under way shares its answer; while the client still finds out what has become of
/// the first, it is not sent. Orders about the current planet go only to the planet that the player sees.
class CommandInterceptor final : public IInterceptor {
public:
    /// Names the planet that the player sees. Before that, every order goes as it is.
    void Follow(const std::shared_ptr<ICommandedPlanet>& planet) { m_state->planet = planet; }
    Task<Answer> Intercept(std::shared_ptr<RequestMessage> request, Next next) override;
    /// Some have not been answered, or nobody knows yet what has become of them.
    bool HasOrders() const;

private:
    struct State {
        std::weak_ptr<ICommandedPlanet> planet;
        std::vector<std::pair<std::shared_ptr<const RequestMessage>, Task<Answer>>> underWay;
        /// Answers that leave the fate of an order open, as long as its sender holds them and nothing overwrites it.
        std::vector<std::weak_ptr<const ApiResponse>> leftOpen;
        TimePoint lastSent;

        /// The open answer to an equal order; null if there is none.
        std::shared_ptr<const ApiResponse> FindLeftOpen(const RequestMessage& order) const;
    };
    /// Sends a request, and once more if it was lost and does no harm twice.
    static Task<Answer> Send(std::shared_ptr<State> state, std::shared_ptr<RequestMessage> request, Next next);
    static Task<Answer> SendOnce(std::shared_ptr<State> state, std::shared_ptr<RequestMessage> request, Next next);

    QueueingInterceptor m_queue;
    std::shared_ptr<State> m_state = std::make_shared<State>();
};

}  // namespace zorna
