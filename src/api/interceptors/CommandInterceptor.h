#pragma once

#include <vector>

#include "api/interceptors/QueueingInterceptor.h"

namespace zorna {

class ApiResponse;
class ICommandedPlanet;

/// Lets writes go one at a time, in the order of their arrival, and no order twice (`requests/Fate.h`): who gives it
/// again while it is under way gets the same answer, and while somebody still finds out what has become of it, it stays
/// here. What is done on the current planet goes only to the one that the player sees.
class CommandInterceptor final : public IInterceptor {
public:
    /// Names the planet that the player sees. Before that, every order goes as it is.
    void Follow(const std::shared_ptr<ICommandedPlanet>& planet) { m_state->planet = planet; }
    Task<Answer> Intercept(std::shared_ptr<RequestMessage> request, Next next) override;

private:
    struct State {
        std::weak_ptr<ICommandedPlanet> planet;
        std::vector<std::pair<std::shared_ptr<const RequestMessage>, Task<Answer>>> underWay;
        /// Answers that leave open what has become of an order, as long as whoever gave it holds them and nothing else
        /// is set in its place.
        std::vector<std::weak_ptr<const ApiResponse>> leftOpen;

        /// Nothing when there is none like it.
        std::shared_ptr<const ApiResponse> FindLeftOpen(const RequestMessage& order) const;
    };
    /// What can do no harm twice goes out once more when it was lost.
    static Task<Answer> Send(std::shared_ptr<State> state, std::shared_ptr<RequestMessage> request, Next next);
    static Task<Answer> SendOnce(std::shared_ptr<State> state, std::shared_ptr<RequestMessage> request, Next next);

    QueueingInterceptor m_queue;
    std::shared_ptr<State> m_state = std::make_shared<State>();
};

}  // namespace zorna
