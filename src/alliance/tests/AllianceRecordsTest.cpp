#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "alliance/records/AllianceErrors.h"
#include "core/formatting/Dates.h"
#include "core/json/Json.h"
#include "core/time/ManualClock.h"
#include "core/time/ServerDateTime.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;

template <class T>
T Read(const std::string& json) {
    return FromJson<T>(json).value();
}

std::string PermissionsOf(const std::string& permissions) {
    const auto rank = Read<RankResult>(R"({"id": 3, "permissions": )" + permissions + "}");
    return ToJson(Each(rank.ActiveOptions)).value();
}

TEST(AllianceRecordsTest, PermissionsTravelByTheirExactTexts) {
    EXPECT_EQ(PermissionsOf(R"(["kickMember", "seeMemberList", "flyToTheMoon"])"), R"(["seeMemberList","kickMember"])");
    EXPECT_EQ(PermissionsOf(R"("seeApplications")"), R"(["seeApplications"])");
    EXPECT_EQ(PermissionsOf(R"(["SeeMemberList"])"), "[]");
    const auto founder = Read<RankResult>(R"({"flags": ["founder"], "permissions": ["seeMemberList", "kickMember"]})");
    EXPECT_FALSE(founder.CanPermissionsBeChanged());
    using enum RankResult::Options;
    EXPECT_TRUE(founder.HasPermission(KickMember));
    EXPECT_FALSE(founder.HasPermission(
        static_cast<RankResult::Options>(static_cast<int>(KickMember) | static_cast<int>(RightHand))));
}

template <class E>
std::string KeyOf(const std::string& names) {
    return Localizable(Read<E>(R"({"message": "", "errorTypes": [)" + names + "]}").LocalizedError()).Key;
}

TEST(AllianceRecordsTest, TheFirstNameThatSaysSomethingDecides) {
    using namespace Alliances;
    EXPECT_EQ(KeyOf<Rank::GamePlayError>(R"("SERVICE_ERROR", "FOUNDER_RANK_NOT_DELETABLE")"),
        "Error.Alliance.Rank.FounderRankNotDeletable");
    EXPECT_EQ(KeyOf<Members::GamePlayError>(R"("INVALID_API_SECURITY_TOKEN", "SELF_KICK_NOT_POSSIBLE")"),
        "Error.Alliance.Member.AllianceSelfKickNotPossible");
    EXPECT_EQ(KeyOf<Members::GamePlayError>(R"("INVALID_API_SECURITY_TOKEN")"), "LOCA_UNKNOWN_ERROR");
    EXPECT_EQ(KeyOf<SearchCreate::GamePlayError>(""), "LOCA_UNKNOWN_ERROR");
    EXPECT_EQ(KeyOf<General::ForbiddenError>(R"("ALLIANCE_PERMISSIONS_INSUFFICIENT")"),
        "ForbiddenError.AlliancePermissionsInsufficient");
    // When an application is refused, the very first name decides, even if the second one says more.
    EXPECT_EQ(KeyOf<Apply::GamePlayError>(R"("SERVICE_ERROR", "PLAYER_IN_ALLIANCE")"), "Error.ServiceError");
    const auto forbidden = Read<Members::ForbiddenError>(
        R"({"errorTypes": ["ALLIANCE_PERMISSIONS_INSUFFICIENT"], "requiredPermissions": [{"permission": ["seeMemberList"]}]})");
    EXPECT_EQ(
        forbidden.RequiredPermissions, std::vector<Members::RequiredPermission>{{RankResult::Options::SeeMemberList}});
}

TEST(AllianceRecordsTest, WhoWasTurnedDownReadsTheTimeOrTheDay) {
    const ManualClock clock(TimePoint(1766570400s));
    const ServerDateTime server;
    const auto endIn = [&](std::chrono::hours time) {
        const std::int64_t end = TotalSeconds(clock.UtcNow() + time);
        const auto error = Read<Alliances::Apply::GamePlayError>(
            R"({"errorTypes": ["ACTIVE_ALLIANCE_COOLDOWN"], "cooldown": )" + std::to_string(end) + "}");
        return std::get<std::string>(error.LocalizedError().Parameters.at(0));
    };
    EXPECT_EQ(endIn(3h), ToShortTimeStringWithCulture(clock.UtcNow() + 3h));
    EXPECT_EQ(endIn(30h), ToShortDateStringWithCulture(clock.UtcNow() + 30h));
    EXPECT_EQ(
        KeyOf<Alliances::Apply::GamePlayError>(R"("ACTIVE_ALLIANCE_COOLDOWN")"), "Alliance.Error.AllianceOnCooldown");
}

}  // namespace
}  // namespace zorna
