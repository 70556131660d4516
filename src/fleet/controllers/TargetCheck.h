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

/// Asks the server what a fleet could do at its target. Each fleet holds its own check, which asks one question at a
/// time and drops answers about what the fleet was before. A failed question is asked again while somebody follows.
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

    /// Tells what the server says, also failures, until that is an answer. The fleet has each of them first. Several
    /// calls in one frame ask once.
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
    /// The answer that the client can give without the server.
    std::optional<CheckTargetResponse> Refuse(const Question& question) const;
    /// Asks the server, if there is something to ask.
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
    /// The last question, answered or not.
    Question m_question;
    /// Somebody has asked again since the question was sent, so its answer may be out of date.
    bool m_isOutdated = false;
    Subject<CheckTargetResponse> m_answers;
    /// Cancels the request.
    std::stop_source m_end;
    Subscription m_asking;
    Subscription m_next;
    /// The wait before looking whether another question has to be sent.
    Subscription m_wait;
};

}  // namespace zorna
