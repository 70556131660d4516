#include "api/transport/Redaction.h"

#include <gtest/gtest.h>

namespace zorna {
namespace {

TEST(RedactionTest, AddressesShowNoMailAddressAndNoCode) {
    const std::pair<const char*, const char*> cases[] = {
        {"user/ada%40example.org/password/123456", "user/***/password/***"},
        {"user/ada%40example.org/password?locale=de-DE", "user/***/password?locale=de-DE"},
        {"user/me/coupons/ABC", "user/me/coupons/***"},
        {"user/me", "user/me"},
        {"players?search=ada%40example.org&page=2", "players?search=***&page=2"},
    };
    for (const auto& [address, expected] : cases) {
        EXPECT_EQ(RedactAddress(ApiType::Vad, address), expected);
    }
    EXPECT_EQ(RedactAddress(ApiType::Zorna, "user/me/coupons/ABC"), "user/me/coupons/ABC");
}

TEST(RedactionTest, BodiesShowNoSecretOfAnyForm) {
    const std::pair<const char*, const char*> cases[] = {
        {R"({"name":"Vega","apiToken" : "x\"y","level":3})", R"({"name":"Vega","apiToken":"***","level":3})"},
        {R"({"tokens":["first",{"a":"second"}],"b":1})", R"({"tokens":"***","b":1})"},
        {R"([{"session":{"id":"hidden"}},{"password":12}])", R"([{"session":"***"},{"password":"***"}])"},
        {R"({"token":"cut of)", R"({"token":"***")"},
        {R"({"text":"my password: 1"})", R"({"text":"my password: 1"})"},
        {"<html>", "<html>"},
    };
    const RequestMessage request{.Api = ApiType::Zorna, .Address = "player/me"};
    for (const auto& [body, expected] : cases) {
        EXPECT_EQ(RedactBody(request, {}, body), expected);
    }
    EXPECT_EQ(RedactBody({.Api = ApiType::Zorna, .Address = "token"}, {}, R"({"token":"x"})"), "***");
    EXPECT_EQ(RedactBody({.Api = ApiType::Vad, .Address = "user/me"}, {}, R"({"email":"x"})"), "***");
}

TEST(RedactionTest, WhatPlayersWriteStaysBetweenThem) {
    for (const char* address : {"player/me/conversations", "player/me/conversations/direct/7/messages?messageId=1",
             "player/me/messageCategories/10/messages?limit=10&page=1", "player/me/alliance/messages",
             "player/me/notes/3", "player/me/userprofile?profileId=x", "player/me/buddyRequests?type=received",
             "alliance/5/applications"}) {
        EXPECT_EQ(RedactBody({.Api = ApiType::Zorna, .Address = address}, {}, R"([{"text":"come at dawn"}])"),
            "*** (25 bytes)")
            << address;
    }
}

TEST(RedactionTest, WhatAServerRepeatsIsBlankWhereverItStands) {
    RequestMessage request{.Api = ApiType::Zorna, .Address = "player/me", .Content = R"({"password":"Starlight42"})"};
    request.Headers.Add("wm-game-session", "session-7");
    request.Headers.Add("authorization", "Bearer bear-8");
    HttpHeaders answered;
    answered.AddUnchecked("api-security-token", "security-9");
    EXPECT_EQ(RedactBody(request, answered,
                  R"({"message":"session-7 of ada@example.org (security-9, bear-8) refuses Starlight42 @ 5"})"),
        R"({"message":"*** of *** (***, ***) refuses *** @ 5"})");

    request.Content = R"({"password":"St\"ar\/42"})";
    EXPECT_EQ(RedactBody(request, {}, R"({"message":"ada\u0040example.org sent St\"ar\/42",
        "log":"{\"email\":\"ada\",\"text\":\"{\\\"pin\\\":1,\\\"token\\\":\\\"t-7\\\"}\"}"})"),
        R"({"message":"*** sent ***",
        "log":"{"email":"***","text":"{"pin":1,"token":"***"}"}"})");

    const std::string beginning(4090, '.');
    EXPECT_EQ(RedactBody(request, {}, beginning + " session-7" + std::string(16 << 20, '.')), beginning + "  ...");
}

}  // namespace
}  // namespace zorna
