#pragma once

#include "api/endpoints/Endpoints.h"

namespace zorna {

enum class AllianceClass : std::uint8_t;

/// The player's alliance, its members, ranks and applications, and what others tell of theirs.
class AllianceEndpoints : Endpoints {
public:
    using Endpoints::Endpoints;

    ApiTask GetAllianceInformation(std::stop_token ct);
    ApiTask GetExternalAllianceInformation(std::int64_t allianceId, std::stop_token ct);
    ApiTask PatchAlliance(RequestBody payload, std::stop_token ct);
    ApiTask DeleteAlliance(std::stop_token ct);
    ApiTask CreateAlliance(const std::string& name, const std::string& tag, std::stop_token ct);
    ApiTask PostAllianceApplication(std::int64_t allianceId, const std::string& text, std::stop_token ct);
    ApiTask DeleteAllianceApplication(std::stop_token ct);
    ApiTask GetAllianceApplications(std::stop_token ct);
    ApiTask ProcessAllianceApplication(std::int64_t applicationId, std::string_view action,
        const std::optional<std::string>& message, std::stop_token ct);
    ApiTask GetAllianceMembers(std::stop_token ct);
    ApiTask PostAllianceKickMember(std::int64_t memberId, const std::string& message, std::stop_token ct);
    ApiTask PatchMemberRank(std::int64_t playerId, std::int64_t rankId, std::stop_token ct);
    ApiTask GetAllianceRank(std::stop_token ct);
    ApiTask GetAllianceRanks(std::stop_token ct);
    ApiTask PostAllianceRanks(const std::string& newAllianceRank, std::stop_token ct);
    ApiTask PatchAllianceRank(std::int64_t allianceRankId, RequestBody payload, std::stop_token ct);
    ApiTask DeleteAllianceRank(std::int64_t allianceRankId, std::stop_token ct);
    ApiTask GetAllianceClasses(std::stop_token ct);
    ApiTask PatchAllianceClass(AllianceClass classId, std::stop_token ct);
    ApiTask PostAllianceBroadCast(RequestBody payload, std::stop_token ct);
    ApiTask PostAllianceLeave(std::stop_token ct);
    ApiTask PostAllianceFounderTransfer(std::int64_t playerId, std::stop_token ct);
    ApiTask GetAllianceFounderTransferEligibleMembers(std::stop_token ct);
    /// Takes over an alliance whose founder has been away for long.
    ApiTask PostAllianceFounderClaim(std::stop_token ct);
};

}  // namespace zorna
