#pragma once

#include "api/records/TechnologyAmounts.h"
#include "api/requests/Controller.h"
#include "core/time/Clock.h"
#include "core/values/Coordinate.h"
#include "fleet/controllers/FleetResponses.h"

namespace zorna {

class FleetEndpoints;
class ISendFleetViewModel;
class StaticSettingsModel;
class TechnologyModel;

/// Asks the server what a fleet could do at its target. The fleet holds it, for one question at a time is on its way,
/// and what comes back counts only for the fleet as it is. What was no answer is asked again while somebody follows.
class TargetCheck final : public Controller {
public:
    TargetCheck(ICancellationTokenFactory& tokens, FleetEndpoints& api, const TechnologyModel& technologies,
        const StaticSettingsModel& settings, ISendFleetViewModel& fleet)
        : Controller(tokens)
        , m_api(api)
        , m_technologies(technologies)
        , m_settings(settings)
        , m_fleet(fleet) {}
    ~TargetCheck();

    /// Whatever the server says, until that is an answer. The fleet itself learns it first. Whoever calls it with each
    /// change of a fleet asks once a frame.
    Observable<CheckTargetResponse> Ask();

private:
    struct Question {
        std::optional<Coordinate> Target;
        SpaceObjectType Type{};
        std::vector<Ship> Ships;
        std::optional<std::int64_t> UnionId;
        bool operator==(const Question&) const = default;
    };
    Question Current() const;
    /// Why the server need not be asked.
    std::optional<CheckTargetResponse> Refuse(const Question& question) const;
    /// Whether there is something to ask.
    void Look();
    void Send(Question question);
    void LookAgainAfter(Milliseconds wait);
    void LookAgain();
    void OnEnded(const std::optional<CheckTargetResponse>& response);
    void Tell(const std::optional<CheckTargetResponse>& response, bool isAnswer);

    FleetEndpoints& m_api;
    const TechnologyModel& m_technologies;
    const StaticSettingsModel& m_settings;
    ISendFleetViewModel& m_fleet;
    /// The last one, answered or not.
    Question m_question;
    /// Somebody has asked since it was sent: the answer may be of what is no more.
    bool m_isOutdated = false;
    Subject<CheckTargetResponse> m_answers;
    /// Cancels the request.
    std::stop_source m_end;
    Subscription m_asking;
    Subscription m_next;
    /// Until it is time to look whether another question has to be sent.
    Subscription m_wait;
};

}  // namespace zorna
