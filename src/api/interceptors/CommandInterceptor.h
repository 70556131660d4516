#pragma once

#include <vector>

#include "api/interceptors/QueueingInterceptor.h"

namespace zorna {

class ICommandedPlanet;

/// Lets writes go one at a time, in the order of their arrival. An order is carried out once: who gives it again while
/// it is under way gets the same answer, and while somebody still finds out what has become of it, it does not go out.
/// An order to the current planet goes only to the one that the player sees.
class CommandInterceptor final : public IInterceptor {
public:
    /// Names the planet that the player sees. Before that, every order goes as it is.
    void Follow(const std::shared_ptr<ICommandedPlanet>& planet) { m_state->planet = planet; }
    Task<Answer> Intercept(std::shared_ptr<RequestMessage> request, Next next) override;

private:
    using Order = std::shared_ptr<const RequestMessage>;
    struct State {
        std::weak_ptr<ICommandedPlanet> planet;
        std::vector<std::pair<Order, Task<Answer>>> underWay;
        /// Those whose answers leave their fate open, as long as somebody holds such an answer.
        std::vector<std::weak_ptr<const RequestMessage>> leftOpen;

        /// Those that may go out again, to the planet that they were given for.
        std::vector<std::pair<std::weak_ptr<const RequestMessage>, std::int64_t>> refused;

        bool IsLeftOpen(const RequestMessage& order);
        std::int64_t PlanetFor(const RequestMessage& order);
        void Doubt() const;
    };
    static Task<Answer> Send(
        std::shared_ptr<State> state, std::int64_t shownPlanet, std::shared_ptr<RequestMessage> request, Next next);

    QueueingInterceptor m_queue;
    std::shared_ptr<State> m_state = std::make_shared<State>();
};

}  // namespace zorna
