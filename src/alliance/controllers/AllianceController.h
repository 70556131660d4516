#pragma once

#include "alliance/records/AllianceResponses.h"
#include "api/requests/AnswersInOrder.h"
#include "api/requests/Controller.h"
#include "api/requests/OrdersAsShown.h"
#include "core/streams/ReactiveProperty.h"
#include "core/time/NextEnd.h"

namespace zorna {

class AllianceEndpoints;
class AllianceModel;
class PlayerController;
class PlayerEndpoints;
struct AllianceBroadcastMessage;
struct AllianceChange;
struct Player;

/// Everything that is asked and ordered of alliances. When a command is told as done, what it has changed is fresh.
class AllianceController final : public Controller {
public:
    AllianceController(ICancellationTokenFactory& tokens, AllianceEndpoints& api, PlayerEndpoints& playerApi,
        SignalBus& signalBus, AllianceModel& model, PlayerController& players);

    using Controller::HoldPauses;

    // What the server tells; the answers are kept in the model

    Observable<PlayerRankResponse> UpdatePlayerRank();
    Observable<AllianceInformationResponse> UpdateInformation();
    /// Asks nothing while the player is in no alliance.
    Observable<AllianceRanksResponse> UpdateRanks();
    // Members and applications are read by themselves after the player's rank, if that lets him see them.
    Observable<AllianceMembersResponse> UpdateMembers();
    Observable<AllianceApplicationsResponse> UpdateApplications();
    /// Reads the classes, and reads them once more when the next one can be switched again.
    Observable<AllianceClassesResponse> UpdateAllianceClasses();
    Observable<ExternalAllianceInformationResponse> GetExternalAllianceInformation(std::int64_t allianceId);

    // Joining and leaving an alliance; as its class, its applications and broadcasts, in AllianceMembership.cpp

    Observable<AllianceCreateResponse> CreateAlliance(const std::string& name, const std::string& tag);
    Observable<AllianceApplyResponse> ApplyToAlliance(std::int64_t allianceId, const std::string& text);
    Observable<CancelApplicationResponse> CancelApplication();
    Observable<SuccessOrError<>> LeaveAlliance();
    Observable<AllianceHandoverResponse> HandoverAlliance(std::int64_t playerId);
    Observable<AllianceDeletionResponse> DeleteAlliance();

    // Leading the alliance

    Observable<AlliancePatchInformationResponse> UpdateAllianceInformation(
        const AllianceChange& change, const Subject<AlliancePatchInformationResponse>& result = {});
    /// Saves the rank's name and, where that can be changed, what it allows.
    Observable<AlliancePatchRankResponse> UpdateAllianceRank(const RankResult& rank);
    Observable<AllianceAddRankResponse> AddAllianceRank(const RankResult& rank);
    Observable<AllianceRankDeletionResponse> DeleteAllianceRank(std::int64_t rankId);
    Observable<ChangeMemberRankResponse> ChangeMemberRank(std::int64_t playerId, std::int64_t rankId);
    /// The members are fresh afterwards, also when the server has refused.
    Observable<AllianceMemberKickResponse> KickMember(std::int64_t playerId, const std::string& message);
    Observable<AllianceApplicationsProcessResponse> ProcessApplication(
        std::int64_t applicationId, ApplicationAction action, const std::optional<std::string>& message = {});
    /// Activates a class for no other price than the one that the player has seen, or puts down the one that he has
    /// seen as the alliance's.
    Observable<ChangeAllianceClassResponse> ActivateClass(const AllianceClassOffer& shown);
    Observable<AllianceBroadcastResponse> SendAllianceBroadcast(const AllianceBroadcastMessage& broadcast);

private:
    /// A command that only some ranks may give. When the server refuses it, the player may have another rank by now, or
    /// somebody may have changed the ranks: both are read again. A refused name or tag says nothing of ranks.
    template <class R, std::invocable<std::stop_token> F>
    RequestBuilder<R> Command(F call) {
        return Request<R>(std::move(call)).OnDone([this](const R& result) {
            const auto* refusal = result.template Get<Alliances::Management::GamePlayError>();
            const bool isAboutName =
                refusal != nullptr && refusal->Error() != Alliances::Management::ErrorType::Unknown;
            if (!result.IsSuccess() && !isAboutName) {
                UpdatePlayerRank();
                UpdateRanks();
            }
        });
    }
    template <class R>
    using Place = ReactiveProperty<std::optional<R>>;
    template <class R>
    std::function<void(const R&)> KeepSuccess(Place<R>& place, AnswersInOrder& answers);
    template <class R>
    std::function<void(const R&)> KeepAllowed(Place<R>& place, AnswersInOrder& answers);
    void ForgetOthers(std::int64_t allianceId);
    /// `Unknown` puts down the class that the alliance has.
    void Activate(AllianceClass classId, const Subject<ChangeAllianceClassResponse>& result);
    void WaitForClasses(const AllianceClassesResponse& response);
    Observable<AlliancePatchRankResponse> CreateRank(const std::string& name, const RankResults& before);
    /// Gives its rights to a rank that has just been made: the one of this name that was not there before.
    Observable<AlliancePatchRankResponse> GivePermissions(RankResult rank, const RankResults& before);
    bool IsInAlliance() const;
    Observable<SuccessOrError<Player>> LookAtPlayer();

    AllianceEndpoints& m_api;
    PlayerEndpoints& m_playerApi;
    AllianceModel& m_model;
    PlayerController& m_players;
    AnswersInOrder m_rankAnswers;
    AnswersInOrder m_informationAnswers;
    AnswersInOrder m_ranksAnswers;
    AnswersInOrder m_memberAnswers;
    AnswersInOrder m_applicationAnswers;
    AnswersInOrder m_classAnswers;
    NextEnd m_classLock;
    OrdersAsShown m_orders;
};

}  // namespace zorna
