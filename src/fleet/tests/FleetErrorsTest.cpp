#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "core/enums/Classes.h"
#include "core/enums/IGameFacts.h"
#include "core/enums/SpaceObjects.h"
#include "core/json/Json.h"
#include "core/tests/TestTexts.h"
#include "fleet/controllers/FleetResponses.h"
#include "fleet/records/TacticalRetreat.h"

namespace zorna {
namespace {

using testing::IsEmpty;

struct Facts final : IGameFacts {
    std::string TechnologyName(std::int64_t id) const override { return "#" + std::to_string(id); }
    std::string MissionName(std::int64_t) const override { return {}; }
    std::optional<PlayerClassTypes> PlayerClass() const override { return {}; }
};

struct FleetErrorsTest : testing::Test {
    template <class Error>
    static Localizable TextOf(const std::string& body) {
        return FromJson<Error>(body).value().LocalizedError();
    }
    struct Case {
        Localizable (*textOf)(const std::string& body);
        const char* body;
        Localizable text;
    };
    TestTexts Words;
    Facts Game;
};

TEST_F(FleetErrorsTest, TheFirstErrorThatSaysSomethingDecides) {
    using SendError = SendFleet::GamePlayError;
    using CheckError = CheckTarget::GamePlayError;
    using UnionError = RecallFleet::UnionError;
    const Case cases[] = {
        {TextOf<SendError>, R"({"errorTypes": ["SERVICE_ERROR", "NOT_ENOUGH_SHIPS"]})",
            {"SendFleet.GamePlayError.NotEnoughShips", {""}}},
        {TextOf<SendError>, R"({"errorTypes": ["SERVICE_ERROR"]})", {"SendFleet.GamePlayError.Unknown", {""}}},
        {TextOf<SendError>, "{}", {"SendFleet.GamePlayError.Unknown", {""}}},
        {TextOf<SendError>,
            R"({"errorTypes": ["SHIP_TYPES_REQUIRED", "SHIP_TYPES_RESTRICTED"],
                "requiredShipTypes": [{"technologyId": 208}],
                "allowedShipTypes": [{"technologyId": 209}, {"technologyId": 219}]})",
            {"SendFleet.GamePlayError.ShipTypesRequired", {"#209,#219"}}},
        {TextOf<SendError>,
            R"({"errorTypes": ["MISSION_RESTRICTED_TARGET_TYPES"], "allowedSpaceObjectTypes": ["moon"]})",
            {"SendFleet.GamePlayError.MissionRestrictedTargetTypes", {"General.SpaceObjectType.Moon"}}},
        {TextOf<SendFleet::ResourceNotFoundError>, R"({"resourceType": "FleetUnion"})",
            {"FleetBriefing.ResourceNotFoundError", {"SendFleet.ResourceNotFoundError.FleetUnion"}}},
        {TextOf<CheckError>, R"({"errorTypes": ["TARGET_COORDINATES_SAME_AS_SOURCE"]})",
            {"SendFleet.GamePlayError.SameSourceAndTarget", {""}}},
        {TextOf<CheckError>, R"({"errorTypes": ["INVALID_API_SECURITY_TOKEN"]})", {"LOCA_UNKNOWN_ERROR", {""}}},
        {TextOf<CheckError>,
            R"({"ErrorTypes": ["SHIP_TYPES_REQUIRED"], "requiredShipTypes": [{"technologyId": 208}, {"technologyId": 2}]})",
            {"FleetDestination.GamePlayError.ShipTypesRequired", {"#208\n#2"}}},
        {TextOf<CheckTarget::ResourceNotFoundError>, R"({"resourceType": "System"})",
            {"FleetDestination.ResourceNotFoundError.ResourceTypesSystem"}},
        {TextOf<UnionError>, R"({"errorTypes": ["SERVICE_ERROR", "FEATURE_DISABLED"], "feature": "fleetUnion"})",
            {"RecallFleet.UnionError.FeatureDisabled", {"RecallFleet.UnionError.FleetUnionFeature"}}},
        {TextOf<UnionError>, R"({"errorTypes": ["RESOURCE_NOT_OWNED"], "resourceType": "fleetUnion"})",
            {"RecallFleet.UnionError.ResourceNotOwned", {"RecallFleet.UnionError.FleetUnionResource"}}},
        {TextOf<UnionError>, R"({"errorTypes": ["SOMETHING_NEW", "FEATURE_DISABLED"]})",
            {"RecallFleet.UnionError.Unknown"}},
        {TextOf<RecallFleet::ResourceNotFoundError>, R"({"resourceType": "fleetUnion"})",
            {"RecallFleet.ResourceNotFoundError.Fleet"}},
    };
    for (const auto& [textOf, body, text] : cases) {
        EXPECT_EQ(textOf(body), text) << body;
    }
}

TEST_F(FleetErrorsTest, OnlyARefusalForResourcesCountsAsOne) {
    SendFleet::GamePlayError refused;
    refused.ErrorTypes = {"INSUFFICIENT_RESOURCES"};
    EXPECT_TRUE(SendFleetReport(refused).IsInsufficientResourcesError());
    refused.ErrorTypes = {"FLEET_LIMIT"};
    EXPECT_FALSE(SendFleetReport(refused).IsInsufficientResourcesError());
    EXPECT_FALSE(SendFleetReport(General::Error("INSUFFICIENT_RESOURCES")).IsInsufficientResourcesError());
}

TEST(TacticalRetreatTest, AServerWithoutItOffersNothing) {
    const auto none = FromJson<SendFleet::TacticalRetreat>("{}").value();
    EXPECT_FALSE(none.IsEnabled());
    EXPECT_THAT(none.States(), IsEmpty());
}

}  // namespace
}  // namespace zorna
