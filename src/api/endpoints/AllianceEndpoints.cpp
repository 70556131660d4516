#include "api/endpoints/AllianceEndpoints.h"

#include "api/endpoints/NumberAsText.h"
#include "api/endpoints/Path.h"
#include "api/requests/JsonBodies.h"
#include "core/enums/Classes.h"

namespace zorna {

ApiTask AllianceEndpoints::GetAllianceInformation(std::stop_token ct) {
    return Get("player/me/alliance", std::move(ct));
}

ApiTask AllianceEndpoints::GetExternalAllianceInformation(std::int64_t allianceId, std::stop_token ct) {
    return Get(Path("alliance/{}", allianceId), std::move(ct));
}

ApiTask AllianceEndpoints::PatchAlliance(RequestBody payload, std::stop_token ct) {
    return Patch("player/me/alliance", std::move(payload), std::move(ct));
}

ApiTask AllianceEndpoints::DeleteAlliance(std::stop_token ct) { return Delete("player/me/alliance", std::move(ct)); }

ApiTask AllianceEndpoints::CreateAlliance(const std::string& name, const std::string& tag, std::stop_token ct) {
    return Post("alliances", JsonObject{{"name", name}, {"tag", tag}}, std::move(ct));
}

ApiTask AllianceEndpoints::PostAllianceApplication(
    std::int64_t allianceId, const std::string& text, std::stop_token ct) {
    return Post(Path("alliance/{}/applications", allianceId), JsonObject{{"text", text}}, std::move(ct));
}

ApiTask AllianceEndpoints::DeleteAllianceApplication(std::stop_token ct) {
    return Delete("player/me/allianceApplication", std::move(ct));
}

ApiTask AllianceEndpoints::GetAllianceApplications(std::stop_token ct) {
    return Get("player/me/alliance/applications", std::move(ct));
}

ApiTask AllianceEndpoints::ProcessAllianceApplication(std::int64_t applicationId, std::string_view action,
    const std::optional<std::string>& message, std::stop_token ct) {
    return Post(Path("player/me/alliance/application/{}/{}", applicationId, action), JsonObject{{"message", message}},
        std::move(ct));
}

ApiTask AllianceEndpoints::GetAllianceMembers(std::stop_token ct) {
    return Get("player/me/alliance/members", std::move(ct));
}

ApiTask AllianceEndpoints::PostAllianceKickMember(
    std::int64_t memberId, const std::string& message, std::stop_token ct) {
    return Post(Path("player/me/alliance/member/{}/kick", memberId), JsonObject{{"message", message}}, std::move(ct));
}

ApiTask AllianceEndpoints::PatchMemberRank(std::int64_t playerId, std::int64_t rankId, std::stop_token ct) {
    return Patch(Path("player/me/alliance/member/{}/rank", playerId), JsonObject{{"id", rankId}}, std::move(ct));
}

ApiTask AllianceEndpoints::GetAllianceRank(std::stop_token ct) { return Get("player/me/allianceRank", std::move(ct)); }

ApiTask AllianceEndpoints::GetAllianceRanks(std::stop_token ct) {
    return Get("player/me/alliance/ranks", std::move(ct));
}

ApiTask AllianceEndpoints::PostAllianceRanks(const std::string& newAllianceRank, std::stop_token ct) {
    return Post("player/me/alliance/ranks", JsonObject{{"name", newAllianceRank}}, std::move(ct));
}

ApiTask AllianceEndpoints::PatchAllianceRank(std::int64_t allianceRankId, RequestBody payload, std::stop_token ct) {
    return Patch(Path("player/me/alliance/rank/{}", allianceRankId), std::move(payload), std::move(ct));
}

ApiTask AllianceEndpoints::DeleteAllianceRank(std::int64_t allianceRankId, std::stop_token ct) {
    return Delete(Path("player/me/alliance/rank/{}", allianceRankId), std::move(ct));
}

ApiTask AllianceEndpoints::GetAllianceClasses(std::stop_token ct) {
    return Get("player/me/alliance/classes", std::move(ct));
}

ApiTask AllianceEndpoints::PatchAllianceClass(AllianceClass classId, std::stop_token ct) {
    return Patch("player/me/alliance/class", JsonObject{{"id", NumberAsText(classId)}}, std::move(ct), Purpose::Deal);
}

ApiTask AllianceEndpoints::PostAllianceBroadCast(RequestBody payload, std::stop_token ct) {
    return Post("player/me/alliance/messages", std::move(payload), std::move(ct));
}

ApiTask AllianceEndpoints::PostAllianceLeave(std::stop_token ct) {
    return Post("player/me/alliance/leave", {}, std::move(ct));
}

ApiTask AllianceEndpoints::PostAllianceFounderTransfer(std::int64_t playerId, std::stop_token ct) {
    return Post("player/me/alliance/founderTransfer", JsonObject{{"playerId", playerId}}, std::move(ct));
}

ApiTask AllianceEndpoints::GetAllianceFounderTransferEligibleMembers(std::stop_token ct) {
    return Get("player/me/alliance/founderTransfer/eligibleMembers", std::move(ct));
}

ApiTask AllianceEndpoints::PostAllianceFounderClaim(std::stop_token ct) {
    return Post("player/me/alliance/founderClaim", {}, std::move(ct));
}

}  // namespace zorna
