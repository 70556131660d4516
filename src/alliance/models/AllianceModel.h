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
    /// 0 for who is in none.
    std::int64_t AllianceId = 0;
    ReactiveProperty<std::optional<Application>> PendingApplication;
    /// The player's own, with what he may do.
    ReactiveProperty<std::optional<PlayerRankResponse>> PlayerRank;
    ReactiveProperty<std::optional<AllianceInformationResponse>> Information;
    /// The last answer, whatever it was.
    ReactiveProperty<std::optional<AllianceRanksResponse>> RanksResponse;
    ReactiveProperty<std::optional<AllianceMembersResponse>> Members;
    ReactiveProperty<std::optional<AllianceApplicationsResponse>> Applications;
    ReactiveProperty<std::optional<AllianceClassesResponse>> Classes;

    /// Empty while they are not known. A failure leaves those that were.
    const ReactiveProperty<RankResults>& Ranks() const { return m_ranks; }
    // Nobody may do anything before his rank is known.
    bool HasPermission(RankResult::Options options) const;
    bool HasFlag(RankResult::Flag flag) const;

    /// Under which the player's unsent text is kept: what he has written for one alliance is nothing for the next.
    std::string NameOfDraft(const char* text) const;

    /// Forgets all of it, for the player is in another alliance now, or in none.
    void Forget();
    /// Once for each alliance that was forgotten: what the player has written for it goes, too.
    Observable<Unit> OnForgotten() const { return m_forgotten; }

private:
    ReactiveProperty<RankResults> m_ranks;
    Subject<Unit> m_forgotten;
    Lifetime m_lifetime;
};

}  // namespace zorna
