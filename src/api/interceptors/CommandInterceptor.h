#pragma once

#include <vector>

#include "api/interceptors/QueueingInterceptor.h"

namespace zorna {

class ApiResponse;
class ICommandedPlanet;

/// Lets writes go one at a time, in the order of their arrival. An order is carried out once: who gives it again while
/// it is under way gets the same answer, and while somebody still finds out what has become of it, it does not go out.
/// One that was not carried out may go out again, to the planet that it was given for.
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
        struct Earlier {
            std::weak_ptr<const ApiResponse> answer;
            std::int64_t planetId;
            /// The player has set something else since: this one does not go out again.
            bool isOvertaken = false;
        };
        /// Orders that were not carried out, or of which nobody knows, as long as somebody holds the answer.
        std::vector<Earlier> unsettled;
        /// What the last write has handed on to the next.
        std::string nextToken;
        /// Another device has written since the planet was told, and may have gone to another one.
        bool hasCompany = false;

        /// Nothing when there is none like it.
        const Earlier* Find(const RequestMessage& order);
        void Overtake(const RequestMessage& later);
        void Doubt() const;
        void LookForCompany(const Answer& answer);
    };
    static Task<Answer> Send(
        std::shared_ptr<State> state, std::int64_t shownPlanet, std::shared_ptr<RequestMessage> request, Next next);

    QueueingInterceptor m_queue;
    std::shared_ptr<State> m_state = std::make_shared<State>();
};

}  // namespace zorna
