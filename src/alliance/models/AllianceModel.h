#pragma once

#include "alliance/records/AllianceResponses.h"
#include "core/streams/ReactiveProperty.h"
#include "core/streams/Subject.h"
#include "social/records/Alliance.h"

namespace zorna {

/// The player's alliance, as far as the server has told of it. Nothing is there before it is asked for, nor of an
/// alliance that the player has left. A refresh that fails takes nothing away.
class AllianceModel final {
public:
    AllianceModel();

    ReactiveProperty<bool> HasAlliance;
    /// 0 while the player is in no alliance.
    std::int64_t AllianceId = 0;
    ReactiveProperty<std::optional<Application>> PendingApplication;
    /// The player's own rank, with what he may do.
    ReactiveProperty<std::optional<PlayerRankResponse>> PlayerRank;
    ReactiveProperty<std::optional<AllianceInformationResponse>> Information;
    /// The last answer, also a failure.
    ReactiveProperty<std::optional<AllianceRanksResponse>> RanksResponse;
    ReactiveProperty<std::optional<AllianceMembersResponse>> Members;
    ReactiveProperty<std::optional<AllianceApplicationsResponse>> Applications;
    ReactiveProperty<std::optional<AllianceClassesResponse>> Classes;

    /// The ranks of the last answer that was no failure; empty while there was none.
    const ReactiveProperty<RankResults>& Ranks() const { return m_ranks; }
    // A player whose rank is not known yet may do nothing
    bool HasPermission(RankResult::Options options) const;
    bool HasFlag(RankResult::Flag flag) const;

    /// The name under which a text that the player has not sent yet is kept. Each alliance has its own: what he has
    /// written for one is nothing for the next.
    std::string NameOfDraft(const char* text) const;

    /// Forgets everything about the alliance, for the player is in another one now, or in none.
    void Forget();
    /// Tells each time that an alliance was forgotten: what the player has written for it goes, too.
    Observable<Unit> OnForgotten() const { return m_forgotten; }

private:
    ReactiveProperty<RankResults> m_ranks;
    Subject<Unit> m_forgotten;
    Lifetime m_lifetime;
};

}  // namespace zorna
