#pragma once

#include <memory>
#include <stop_token>

#include "api/requests/RequestBody.h"
#include "core/streams/Subject.h"
#include "core/values/Coordinate.h"
#include "fleet/controllers/FleetResponses.h"
#include "fleet/models/ChosenShips.h"

namespace zorna {

enum class SpaceObjectType : std::uint8_t;

class JsonObject;

/// A fleet that is about to be sent: what the player has chosen, and what the server has said of it. Once an answer of
/// the server is in `CheckTargetResponse`, all that follows from it is settled.
class ISendFleetViewModel : public IJsonConvertible {
public:
    using SpeedResponse = FleetCheckResult::SpeedResponse;
    using SpeedResponses = FleetCheckResult::SpeedResponses;
    using Briefing = std::optional<FleetCheckResult::BriefingResponse>;

    // What is chosen
    ReactiveProperty<std::optional<Coordinate>> ToLocation;
    ReactiveProperty<SpaceObjectType> ToLocationType;
    ReactiveProperty<MissionTypes> MissionType;
    ChosenShips ShipsOnMission;
    ReactiveProperty<std::optional<SpeedResponse>> Speed;
    ReactiveProperty<std::chrono::hours> HoldingTime;
    /// The fleets that this one joins.
    ReactiveProperty<std::optional<std::int64_t>> UnionId;
    /// The speed to choose wherever it is offered, in percent.
    std::int64_t PreferredFleetSpeed = 0;

    // What the server says
    ReactiveProperty<std::shared_ptr<const zorna::CheckTargetResponse>> CheckTargetResponse;
    /// Of the chosen mission.
    const ReactiveProperty<SpeedResponses>& AvailableSpeeds() const { return m_availableSpeeds; }
    const ReactiveProperty<Briefing>& BriefingResponse() const { return m_briefing; }
    /// Nothing unless the last check has succeeded.
    const FleetCheckResult* CheckResult() const;
    /// Whether the server has answered the last check; a lost connection is no answer.
    bool IsAnswered() const;

    /// Begins anew, with nothing chosen.
    virtual void Reset() = 0;

    /// A check of this fleet that begins now: alive until another one begins, the fleet is reset or gone. Answers of
    /// checks that are over change nothing.
    std::weak_ptr<const void> BeginCheck();
    /// One question of the fleet at a time is on its way to the server: who asks meanwhile shares the next one, which
    /// is about the fleet as it is by then. It does not wait long for the answer to the one before.
    struct Questions {
        /// Who waits for the one under way.
        std::vector<Subject<zorna::CheckTargetResponse>> Current;
        /// Cancels it.
        std::stop_source End;
        /// While it runs, there may be an answer before the next question.
        Subscription Pause;
        /// Until it is answered, a pause of the app forgets the answer before.
        Subscription Interruption;
        std::vector<Subject<zorna::CheckTargetResponse>> Next;
        ~Questions() { EndNext(); }
        void EndNext();
        /// Cancels the one under way when nobody waits for it any more.
        void EndUnheard();
    };
    const std::shared_ptr<Questions>& Asked() const { return m_questions; }

protected:
    ISendFleetViewModel() = default;

    void ForgetCheck();
    void UpdateSpeeds();
    void UpdateBriefing();
    /// What the command to send names for every fleet; nothing without a target or a speed.
    std::optional<JsonObject> Body(std::optional<bool> returnOnRetreat) const;

private:
    ReactiveProperty<SpeedResponses> m_availableSpeeds;
    ReactiveProperty<Briefing> m_briefing;
    std::shared_ptr<const void> m_check;
    std::shared_ptr<Questions> m_questions = std::make_shared<Questions>();
};

}  // namespace zorna
