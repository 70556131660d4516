#pragma once

#include "api/interceptors/QueueingInterceptor.h"

namespace zorna {

class ICommandedPlanet;

/// Lets writes go one at a time, in the order of their arrival. A command to the current planet goes only to the one
/// that the player sees, and a command whose answer was lost does not go out again before the player can see what has
/// become of it.
class CommandInterceptor final : public IInterceptor {
public:
    /// Until then every write goes as it is.
    void Follow(const std::shared_ptr<ICommandedPlanet>& planet) { m_state->planet = planet; }
    Task<Answer> Intercept(std::shared_ptr<RequestMessage> request, Next next) override;

private:
    struct State {
        std::weak_ptr<ICommandedPlanet> planet;
        /// The last command of which nobody knows whether it has worked.
        std::shared_ptr<const RequestMessage> lost;

        void Doubt() const;
        void Lose(std::shared_ptr<const RequestMessage> request);
    };
    /// What the player saw when he gave the command.
    struct View {
        std::int64_t planet = 0;
        bool isRepeatedBlindly = false;
    };
    static Task<Answer> Command(
        std::shared_ptr<State> state, View view, std::shared_ptr<RequestMessage> request, Next next);
    static Task<Answer> Send(std::shared_ptr<State> state, std::shared_ptr<RequestMessage> request, Next next);

    QueueingInterceptor m_queue;
    std::shared_ptr<State> m_state = std::make_shared<State>();
};

}  // namespace zorna
