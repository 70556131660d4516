#include <algorithm>

#include "alliance/controllers/AllianceController.h"
#include "alliance/models/AllianceModel.h"
#include "alliance/records/AllianceBroadcastMessage.h"
#include "api/endpoints/AllianceEndpoints.h"
#include "api/endpoints/PlayerEndpoints.h"
#include "api/requests/JsonBodies.h"
#include "player/controllers/PlayerController.h"
#include "player/records/ClassLock.h"
#include "player/records/Player.h"

namespace zorna {

bool AllianceController::IsInAlliance() const { return m_model.HasAlliance.Value(); }

/// Reads the player's record to see what became of an order. This waits for the network, where `UpdatePlayer` says at
/// once that there is none.
Observable<SuccessOrError<Player>> AllianceController::LookAtPlayer() {
    return Request<SuccessOrError<Player>>([this](std::stop_token ct) {
        return m_playerApi.GetUserAsync(ct);
    }).Execute();
}

Observable<AllianceCreateResponse> AllianceController::CreateAlliance(const std::string& name, const std::string& tag) {
    return Request<AllianceCreateResponse>(
        [=, this](std::stop_token ct) { return m_api.CreateAlliance(name, tag, ct); })
        .WithResponse<Success>(kAnySuccess, Then([this] { return m_players.UpdatePlayer(); }))
        // An alliance has accepted the player meanwhile, or he has applied elsewhere.
        .WithResponse<Alliances::SearchCreate::GamePlayError>(409, Then([this] { return m_players.UpdatePlayer(); }))
        .RecognisedBy([this] { return LookAtPlayer(); }, [](const Player& now) { return now.Alliance.has_value(); })
        .Execute();
}

Observable<AllianceApplyResponse> AllianceController::ApplyToAlliance(
    std::int64_t allianceId, const std::string& text) {
    return Request<AllianceApplyResponse>(
        [=, this](std::stop_token ct) { return m_api.PostAllianceApplication(allianceId, text, ct); })
        .WithResponse<Success>(kAnySuccess, Then([this] { return m_players.UpdatePlayer(); }))
        .WithResponse<Alliances::Apply::GamePlayError>(409, Then([this] { return m_players.UpdatePlayer(); }))
        .RecognisedBy([this] { return LookAtPlayer(); },
            [allianceId](const Player& now) {
                return (now.Application && now.Application->Alliance.Id == allianceId) ||
                       (now.Alliance && now.Alliance->Id == allianceId);
            })
        .Execute();
}

Observable<CancelApplicationResponse> AllianceController::CancelApplication() {
    return Request<CancelApplicationResponse>(
        [this](std::stop_token ct) { return m_api.DeleteAllianceApplication(ct); })
        .WithResponse<Success>(kAnySuccess, Then([this] { return m_players.UpdatePlayer(); }))
        // The alliance has decided on the application already.
        .WithResponse<Alliances::Application::ResourceNotFoundError>(
            404, Then([this] { return m_players.UpdatePlayer(); }))
        .RecognisedBy(
            [this] { return LookAtPlayer(); }, [](const Player& now) { return !now.Application && !now.Alliance; })
        .Execute();
}

Observable<SuccessOrError<>> AllianceController::LeaveAlliance() {
    return Request<SuccessOrError<>>([this](std::stop_token ct) { return m_api.PostAllianceLeave(ct); })
        .WithResponse<Success>(kAnySuccess, Then([this] { return m_players.UpdatePlayer(); }))
        .RecognisedBy([this] { return LookAtPlayer(); }, [](const Player& now) { return !now.Alliance; })
        .OnDone([this](const SuccessOrError<>& result) {
            // The player may have left or been expelled already.
            if (!result.IsSuccess()) {
                m_players.UpdatePlayer();
            }
        })
        .Execute();
}

Observable<AllianceDeletionResponse> AllianceController::DeleteAlliance() {
    return Command<AllianceDeletionResponse>([this](std::stop_token ct) { return m_api.DeleteAlliance(ct); })
        .WithResponse<Success>(kAnySuccess, Then([this] { return m_players.UpdatePlayer(); }))
        .RecognisedBy([this] { return LookAtPlayer(); }, [](const Player& now) { return !now.Alliance; })
        .Execute();
}

Observable<AllianceHandoverResponse> AllianceController::HandoverAlliance(std::int64_t playerId) {
    return Command<AllianceHandoverResponse>(
        [=, this](std::stop_token ct) { return m_api.PostAllianceFounderTransfer(playerId, ct); })
        .WithResponse<Success>(kAnySuccess, Then([this] {
            return std::tuple(UpdateInformation(), UpdateMembers(), UpdateRanks(), UpdatePlayerRank());
        }))
        .RecognisedBy([this] { return UpdatePlayerRank(); },
            [wasFounder = m_model.HasFlag(RankResult::Flag::Founder)](const RankResult& own) {
                return wasFounder && !own.HasFlag(RankResult::Flag::Founder);
            })
        .Execute();
}

Observable<AllianceApplicationsProcessResponse> AllianceController::ProcessApplication(
    std::int64_t applicationId, ApplicationAction action, const std::optional<std::string>& message) {
    const auto refresh =
        Then([this] { return std::tuple(UpdateMembers(), UpdateApplications(), UpdateInformation()); });
    return Command<AllianceApplicationsProcessResponse>([=, this](std::stop_token ct) {
        return m_api.ProcessAllianceApplication(applicationId, ToEnumMemberString(action), message, ct);
    })
        .WithResponse<Success>(204, refresh)
        // Another member has decided on the application already.
        .WithResponse<Alliances::Members::ResourceNotFoundError>(404, refresh)
        .WithResponse<Alliances::Members::GamePlayError>(409, refresh)
        .RecognisedBy([this] { return UpdateApplications(); },
            [=](const ApplicationsResult& open) {
                return std::ranges::none_of(open, [&](const ApplicationResult& application) {
                    return application.Id == applicationId && application.Can(action);
                });
            })
        .Execute();
}

Observable<ChangeAllianceClassResponse> AllianceController::ActivateClass(const AllianceClassOffer& shown) {
    return m_orders.Give<ChangeAllianceClassResponse>(
        "class", [this] { return UpdateAllianceClasses(); }, CostsAsShown(shown, &AllianceClassOffer::Type),
        [this, type = IsPutDown(shown.Actions) ? AllianceClass::Unknown : shown.Type](const auto& result) {
            Activate(type, result);
        });
}

void AllianceController::Activate(AllianceClass classId, const Subject<ChangeAllianceClassResponse>& result) {
    Command<ChangeAllianceClassResponse>(
        [=, this](std::stop_token ct) { return m_api.PatchAllianceClass(classId, ct); })
        // The class decides what the player can do, and he may have paid for it.
        .WithResponse<Success>(kAnySuccess,
            Then([this] { return std::tuple(UpdateInformation(), UpdateAllianceClasses(), m_players.UpdatePlayer()); }))
        // The offer that the player has seen is no longer true.
        .WithResponse<Alliances::Members::GamePlayError>(
            409, Then([this] { return std::tuple(UpdateAllianceClasses(), m_players.UpdatePlayer()); }))
        .OnDone([this](ChangeAllianceClassResponse& response) {
            NameClassLock<Alliances::Members::GamePlayError>(response, m_model.Classes.Value());
        })
        .RecognisedBy([this] { return UpdateInformation(); },
            [classId](const AllianceInformation& now) {
                return now.ClassId == (classId == AllianceClass::Unknown ? AllianceClass::Neutral : classId);
            })
        .Execute(result);
}

Observable<AllianceBroadcastResponse> AllianceController::SendAllianceBroadcast(
    const AllianceBroadcastMessage& broadcast) {
    return Command<AllianceBroadcastResponse>([=, this](std::stop_token ct) {
        return m_api.PostAllianceBroadCast(JsonObject{{"text", broadcast.Text}, {"to", broadcast.Recipients}}, ct);
    }).Execute();
}

}  // namespace zorna
