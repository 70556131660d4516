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
    for (const auto& [body, expected] : cases) {
        EXPECT_EQ(RedactBody(ApiType::Zorna, "player/me", body), expected);
    }
    EXPECT_EQ(RedactBody(ApiType::Zorna, "token", R"({"token":"x"})"), "***");
    EXPECT_EQ(RedactBody(ApiType::Vad, "user/me", R"({"email":"x"})"), "***");
}

}  // namespace
}  // namespace zorna
