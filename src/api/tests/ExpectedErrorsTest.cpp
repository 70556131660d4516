#include "api/responses/ExpectedErrors.h"

#include <gtest/gtest.h>

#include "api/responses/ApiResponse.h"

namespace zorna {
namespace {

struct Case {
    std::string name;
    std::int64_t code;
    std::string method;
    std::string address;
    std::string body;
    bool isExpected;
    bool hasGameSession = false;
};

class ExpectedErrors : public testing::TestWithParam<Case> {};

TEST_P(ExpectedErrors, AreKeptOutOfTheReports) {
    const Case& given = GetParam();
    auto request = std::make_shared<RequestMessage>();
    request->Method = given.method;
    request->Address = given.address;
    if (given.hasGameSession) {
        request->Headers.Add("wm-game-session", "s");
    }
    ApiResponse response({.StatusCode = given.code}, request, given.body);
    response.ReadApiErrorFromPayload();
    EXPECT_EQ(IsExpectedError(response), given.isExpected);
}

constexpr auto kTarget = "galaxy/1/system/2/position/3/spaceObject/planet/checkTarget";
constexpr auto kNotFound = R"({"errorTypes": ["RESOURCE_NOT_FOUND"]})";
constexpr auto kInvalidSession = R"({"errorTypes": ["INVALID_SESSION"]})";

std::string Missing(std::string_view resource) {
    return R"({"errorTypes": ["MISSING_RESOURCES"], "missingResources": [{"name": "Metal"}, {"name": ")" +
           std::string(resource) + R"("}]})";
}

INSTANTIATE_TEST_SUITE_P(Answers, ExpectedErrors,
    testing::Values(Case{"AmongOthers", 409, "POST", "x", R"({"errorTypes": ["A", "ACTION_DONE"]})", true},
        Case{"OtherStatus", 400, "POST", "x", R"({"errorTypes": ["ACTION_DONE"]})", false},
        Case{"TargetCheck", 404, "POST", kTarget, kNotFound, true},
        Case{"NotFoundElsewhere", 404, "GET", "player/me", kNotFound, false},
        Case{"EndedGameSession", 401, "GET", "player/me", kInvalidSession, true, true},
        Case{"EndedLobbySession", 401, "GET", "user/me", kInvalidSession, false},
        Case{"KnownResources", 409, "POST", "player/me/fleets", Missing("deuterium"), true},
        Case{"UnknownResource", 409, "POST", "player/me/fleets", Missing("tritium"), false},
        Case{"PaidGalaxyView", 409, "POST", "galaxy/1/system/2", Missing("tritium"), true},
        Case{"NoBody", 429, "GET", "player/me", "", false},
        Case{"ServerError", 500, "GET", "player/me", R"({"errorTypes": ["ACTION_DONE"]})", false}),
    [](const testing::TestParamInfo<Case>& given) { return given.param.name; });

}  // namespace
}  // namespace zorna
