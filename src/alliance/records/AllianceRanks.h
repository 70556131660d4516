#pragma once

#include <string>
#include <vector>

#include "core/enums/Enumeration.h"
#include "core/json/JsonForm.h"

namespace zorna {

/// A rank in the player's alliance: what it is called, and what it allows.
struct RankResult {
    /// What a rank allows, a bit for each right. The server checks all of them; the client asks for those that open a
    /// page.
    enum class Options : std::int32_t {
        None = 0,
        SeeApplications = 1,
        ManageApplications = 2,
        SeeMemberList = 4,
        KickMember = 8,
        SeeMemberOnlineStatus = 16,
        WriteBroadcastMessage = 32,
        DissolveAlliance = 64,
        ManageAlliance = 128,
        RightHand = 256,
        ClassSelection = 512,
    };
    /// Marks the ranks that every alliance has from the beginning.
    enum class Flag { Founder, Newcomer, Unknown };

    std::int64_t Id = 0;
    std::string Name;
    std::vector<Flag> Flags;
    Options ActiveOptions{};

    /// Whether the rank allows all of these.
    bool HasPermission(Options options) const;
    bool HasAnyPermission() const;
    void SetPermission(Options options, bool isGiven);
    bool HasFlag(Flag flag) const;
    bool CanPermissionsBeChanged() const { return !HasFlag(Flag::Founder) && !HasFlag(Flag::Newcomer); }
    bool operator==(const RankResult&) const = default;
};
using RankResults = std::vector<RankResult>;

template <>
const EnumTable& TableOf<RankResult::Options>();
template <>
const EnumTable& TableOf<RankResult::Flag>();
template <>
const RecordTable& Wire<RankResult>();

/// The rank with this id; none when there is no such rank.
const RankResult* FindRank(const RankResults& ranks, std::int64_t rankId);
/// The name of that rank; empty when there is no such rank.
std::string GetName(const RankResults& ranks, std::int64_t rankId);

/// The single options in a set of them.
std::vector<RankResult::Options> Each(RankResult::Options options);

/// Options travel as a list of their texts. A single text stands for a list of one.
struct RankOptionsForm {
    static bool Read(JsonNode node, RankResult::Options& options);
    static void Write(JsonWriter& writer, RankResult::Options options);
};

}  // namespace zorna
