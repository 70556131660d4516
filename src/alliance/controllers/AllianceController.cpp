#include "alliance/controllers/AllianceController.h"

#include <algorithm>

#include "alliance/models/AllianceModel.h"
#include "alliance/records/AllianceBroadcastMessage.h"
#include "alliance/records/AllianceChange.h"
#include "api/endpoints/AllianceEndpoints.h"
#include "api/requests/PublishOrder.h"
#include "core/streams/FirstOrNone.h"
#include "player/controllers/PlayerController.h"
#include "player/models/PlayerModel.h"
#include "player/records/ClassLock.h"

namespace zorna {

AllianceController::AllianceController(ICancellationTokenFactory& tokens, AllianceEndpoints& api,
    PlayerEndpoints& playerApi, SignalBus& signalBus, AllianceModel& model, PlayerController& players)
    : Controller(tokens)
    , m_api(api)
    , m_playerApi(playerApi)
    , m_model(model)
    , m_players(players)
    , m_classLock(signalBus, [this] { UpdateAllianceClasses(); })
    , m_orders(tokens, [this] { m_players.UpdatePlayer(); }) {
    players.Model()
        .Alliance()
        .Subscribe([this](const std::optional<Alliance>& alliance) { ForgetOthers(alliance ? alliance->Id : 0); })
        .AddTo(m_lifetime);
    model.PlayerRank
        .Subscribe([this](const std::optional<PlayerRankResponse>&) {
            if (m_model.HasPermission(RankResult::Options::SeeMemberList)) {
                UpdateMembers();
            }
            if (m_model.HasPermission(RankResult::Options::SeeApplications)) {
                UpdateApplications();
            }
        })
        .AddTo(m_lifetime);
}

/// Forgets the last alliance once the player has left it, so that nobody takes its members for those of the next.
void AllianceController::ForgetOthers(std::int64_t allianceId) {
    const std::int64_t before = std::exchange(m_model.AllianceId, allianceId);
    if (before == 0 || before == allianceId) {
        return;
    }
    for (AnswersInOrder* answers : {&m_rankAnswers, &m_informationAnswers, &m_ranksAnswers, &m_memberAnswers,
             &m_applicationAnswers, &m_classAnswers}) {
        answers->Outdate();
    }
    m_classLock.WaitFor({});
    m_model.Forget();
    if (allianceId != 0) {
        UpdatePlayerRank();
        UpdateInformation();
        UpdateRanks();
    }
}

/// A refresh that fails takes away nothing that is known.
template <class R>
std::function<void(const R&)> AllianceController::KeepSuccess(Place<R>& place, AnswersInOrder& answers) {
    const auto keep = answers.Newest([&place](const R& response) { place.SetValueAndNotify(response); });
    return [keep](const R& response) {
        if (response.IsSuccess()) {
            keep(response);
        }
    };
}

/// Like `KeepSuccess`, for what only some ranks may see: when the server refuses it, what was known is taken away.
template <class R>
std::function<void(const R&)> AllianceController::KeepAllowed(Place<R>& place, AnswersInOrder& answers) {
    return [keep = KeepSuccess(place, answers)](const R& response) {
        using enum Alliances::Members::ForbiddenErrorType;
        const auto* forbidden = response.template Get<Alliances::Members::ForbiddenError>();
        const bool isRefused = forbidden != nullptr && forbidden->Error() == AlliancePermissionsInsufficient;
        keep(isRefused ? R(typename R::SuccessType()) : response);
    };
}

Observable<PlayerRankResponse> AllianceController::UpdatePlayerRank() {
    return Request<PlayerRankResponse>([this](std::stop_token ct) { return m_api.GetAllianceRank(ct); })
        // A player who was expelled has no rank any more.
        .WithResponse<Alliances::Rank::GamePlayError>(409, Then([this] { return m_players.UpdatePlayer(); }))
        .StoreAt(KeepSuccess(m_model.PlayerRank, m_rankAnswers))
        .Execute();
}

Observable<AllianceInformationResponse> AllianceController::UpdateInformation() {
    return Request<AllianceInformationResponse>([this](std::stop_token ct) { return m_api.GetAllianceInformation(ct); })
        .StoreAt(KeepSuccess(m_model.Information, m_informationAnswers))
        .Execute();
}

Observable<AllianceRanksResponse> AllianceController::UpdateRanks() {
    // A failure is told, too, so that a player who has just made a rank learns why it got no rights.
    const auto keep = m_ranksAnswers.Newest(
        [this](const AllianceRanksResponse& response) { m_model.RanksResponse.SetValueAndNotify(response); });
    if (!IsInAlliance()) {
        keep(RankResults());
        return AtEndOfFrame(AllianceRanksResponse(RankResults()));
    }
    return Request<AllianceRanksResponse>([this](std::stop_token ct) { return m_api.GetAllianceRanks(ct); })
        .StoreAt(keep)
        .Execute();
}

Observable<AllianceMembersResponse> AllianceController::UpdateMembers() {
    return Request<AllianceMembersResponse>([this](std::stop_token ct) { return m_api.GetAllianceMembers(ct); })
        .StoreAt(KeepAllowed(m_model.Members, m_memberAnswers))
        .Execute();
}

Observable<AllianceApplicationsResponse> AllianceController::UpdateApplications() {
    return Request<AllianceApplicationsResponse>(
        [this](std::stop_token ct) { return m_api.GetAllianceApplications(ct); })
        .StoreAt(KeepAllowed(m_model.Applications, m_applicationAnswers))
        .Execute();
}

Observable<AllianceClassesResponse> AllianceController::UpdateAllianceClasses() {
    return Request<AllianceClassesResponse>([this](std::stop_token ct) { return m_api.GetAllianceClasses(ct); })
        .StoreAt(KeepSuccess(m_model.Classes, m_classAnswers))
        .OnDone([this](const AllianceClassesResponse& response) { WaitForClasses(response); })
        .Execute();
}

void AllianceController::WaitForClasses(const AllianceClassesResponse& response) {
    if (response.IsSuccess()) {
        m_classLock.WaitFor(EndOfClassLock(response.Success()));
    }
}

Observable<ExternalAllianceInformationResponse> AllianceController::GetExternalAllianceInformation(
    std::int64_t allianceId) {
    return Request<ExternalAllianceInformationResponse>([=, this](std::stop_token ct) {
        return m_api.GetExternalAllianceInformation(allianceId, ct);
    }).Execute();
}

Observable<AlliancePatchInformationResponse> AllianceController::UpdateAllianceInformation(
    const AllianceChange& change, const Subject<AlliancePatchInformationResponse>& result) {
    // The name of the alliance stands in the player's record, too.
    const auto refresh = Then([this] { return std::tuple(UpdateInformation(), m_players.UpdatePlayer()); });
    return Command<AlliancePatchInformationResponse>(
        [this, body = change.Body](std::stop_token ct) { return m_api.PatchAlliance(body, ct); })
        .WithResponse<Success>(kAnySuccess, refresh)
        .RecognisedBy([this] { return UpdateInformation(); }, change.IsDone)
        .Execute(result);
}

Observable<AlliancePatchRankResponse> AllianceController::UpdateAllianceRank(const RankResult& rank) {
    JsonObject body{{"name", rank.Name}};
    if (rank.CanPermissionsBeChanged()) {
        body.Set("permissions", Each(rank.ActiveOptions));
    }
    return Command<AlliancePatchRankResponse>(
        [this, id = rank.Id, body](std::stop_token ct) { return m_api.PatchAllianceRank(id, body, ct); })
        // The rank may be the player's own.
        .WithResponse<Success>(kAnySuccess, Then([this] { return std::tuple(UpdateRanks(), UpdatePlayerRank()); }))
        .RecognisedBy([this] { return UpdateRanks(); },
            [rank](const RankResults& ranks) {
                const RankResult* now = FindRank(ranks, rank.Id);
                return now != nullptr && now->Name == rank.Name &&
                       (!rank.CanPermissionsBeChanged() || now->ActiveOptions == rank.ActiveOptions);
            })
        .Execute();
}

namespace {

/// Ranks can share a name: the new one is that which was not there before.
const RankResult* FindNew(const RankResults& ranks, const std::string& name, const RankResults& before) {
    const auto found = std::ranges::find_if(
        ranks, [&](const RankResult& rank) { return rank.Name == name && FindRank(before, rank.Id) == nullptr; });
    return found != ranks.end() ? &*found : nullptr;
}

/// The rank that has surely been made. When the server has changed its name, it is the only new one.
const RankResult* FindMade(const RankResults& ranks, const std::string& name, const RankResults& before) {
    const auto isNew = [&](const RankResult& rank) { return FindRank(before, rank.Id) == nullptr; };
    const RankResult* named = FindNew(ranks, name, before);
    return named == nullptr && std::ranges::count_if(ranks, isNew) == 1 ? &*std::ranges::find_if(ranks, isNew) : named;
}

}  // namespace

Observable<AlliancePatchRankResponse> AllianceController::CreateRank(
    const std::string& name, const RankResults& before) {
    return Command<AlliancePatchRankResponse>(
        [this, name](std::stop_token ct) { return m_api.PostAllianceRanks(name, ct); })
        .WithResponse<Success>(kAnySuccess, Then([this] { return UpdateRanks(); }))
        .RecognisedBy([this] { return UpdateRanks(); },
            [=](const RankResults& ranks) { return FindNew(ranks, name, before) != nullptr; })
        .Execute();
}

Observable<AlliancePatchRankResponse> AllianceController::GivePermissions(RankResult rank, const RankResults& before) {
    const auto& answer = m_model.RanksResponse.Value();
    const RankResult* made = IsSuccess(answer) ? FindMade(answer->Success(), rank.Name, before) : nullptr;
    if (made == nullptr) {
        const bool hasFailed = answer && !answer->IsSuccess();
        return AtEndOfFrame(
            AlliancePatchRankResponse(hasFailed ? General::Error(answer->LocalizedError().Key) : General::Error()));
    }
    rank.Id = made->Id;
    return UpdateAllianceRank(rank);
}

Observable<AllianceAddRankResponse> AllianceController::AddAllianceRank(const RankResult& rank) {
    const RankResults before = m_model.Ranks().Value();
    const Subject<AllianceAddRankResponse> told;
    const auto tell = [told](const std::optional<AllianceAddRankResponse>& result) {
        if (result) {
            PublishOrder(told, *result);
        } else {
            told.OnCompleted();
        }
    };
    FirstOrNone(CreateRank(rank.Name, before))
        .Subscribe([=, this, look = HoldPauses()](const std::optional<AlliancePatchRankResponse>& created) {
            if (!IsSuccess(created) || !rank.HasAnyPermission()) {
                tell(created);
            } else {
                FirstOrNone(GivePermissions(rank, before))
                    .Subscribe([tell](const std::optional<AlliancePatchRankResponse>& given) {
                        // The rank is there without its rights, too, and nobody may make it once more.
                        tell(given.value_or(General::Error("CLIENT_ANSWER_LOST")));
                    })
                    .AddTo(m_lifetime);
            }
        })
        .AddTo(m_lifetime);
    return told;
}

Observable<AllianceRankDeletionResponse> AllianceController::DeleteAllianceRank(std::int64_t rankId) {
    return Command<AllianceRankDeletionResponse>(
        [=, this](std::stop_token ct) { return m_api.DeleteAllianceRank(rankId, ct); })
        // The members of this rank have another one now, and the player may be among them.
        .WithResponse<Success>(
            kAnySuccess, Then([this] { return std::tuple(UpdateRanks(), UpdateMembers(), UpdatePlayerRank()); }))
        .RecognisedBy([this] { return UpdateRanks(); },
            [rankId](const RankResults& ranks) { return FindRank(ranks, rankId) == nullptr; })
        .Execute();
}

Observable<ChangeMemberRankResponse> AllianceController::ChangeMemberRank(std::int64_t playerId, std::int64_t rankId) {
    // The member may have left the alliance.
    const auto refresh = Then([this] { return UpdateMembers(); });
    return Command<ChangeMemberRankResponse>(
        [=, this](std::stop_token ct) { return m_api.PatchMemberRank(playerId, rankId, ct); })
        .WithResponse<Success>(kAnySuccess, refresh)
        .WithResponse<Alliances::Members::ResourceNotFoundError>(404, refresh)
        .RecognisedBy([this] { return UpdateMembers(); },
            [=](const AllianceMembers& members) { return HasRank(members, playerId, rankId); })
        .Execute();
}

Observable<AllianceMemberKickResponse> AllianceController::KickMember(
    std::int64_t playerId, const std::string& message) {
    const auto refresh = Then([this] { return std::tuple(UpdateMembers(), UpdateInformation()); });
    return Command<AllianceMemberKickResponse>(
        [=, this](std::stop_token ct) { return m_api.PostAllianceKickMember(playerId, message, ct); })
        .WithResponse<Success>(204, refresh)
        .WithResponse<Alliances::Members::ResourceNotFoundError>(404, refresh)
        .RecognisedBy([this] { return UpdateMembers(); },
            [playerId](const AllianceMembers& members) {
                const auto isHe = [&](const AllianceMember& member) { return member.Player.Id == playerId; };
                return std::ranges::none_of(members, isHe);
            })
        .Execute();
}

}  // namespace zorna
