#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <stdexcept>

#include "core/json/Json.h"
#include "core/values/Coordinate.h"
#include "core/values/Decimal.h"
#include "core/values/GameColor.h"
#include "core/values/GameplayHelpers.h"
#include "core/values/RemoteImageDataHelper.h"
#include "core/values/SemanticVersion.h"

namespace zorna {

namespace {

TEST(DecimalTest, CalculatesAsPeopleDo) {
    const auto number = [](const char* text) { return Decimal::TryParse(text).value(); };
    const Decimal bid = number("1.3");
    EXPECT_EQ((bid * 780).Truncated(), 1014) << "floating point makes 1013 of it";
    EXPECT_EQ((Decimal(1014) / bid).ToString(), "780");
    EXPECT_EQ(number("0.1") + number("0.2"), number("0.30"));
    EXPECT_EQ((Decimal(16'777'217) * 1).Truncated(), 16'777'217);
    EXPECT_EQ((Decimal(2) / 3).ToString(), "0.6666666666666666666666666667");
    EXPECT_EQ((Decimal(1) / 0).ToString(), "0");
    EXPECT_LT(number("-0.5"), number("5e-3"));

    constexpr std::int64_t kLargest = std::numeric_limits<std::int64_t>::max();
    EXPECT_EQ((Decimal(kLargest) * number("0.9999999999")).Truncated(), 9'223'372'035'932'438'603);
    EXPECT_EQ((Decimal(kLargest) * kLargest * kLargest).Truncated(), kLargest) << "too much stays the most there is";

    for (const auto& [text, down, nearest] :
        {std::tuple("2.5", 2, 3), std::tuple("-2.5", -2, -3), std::tuple("2.4999", 2, 2)}) {
        EXPECT_EQ(number(text).Truncated(), down) << text;
        EXPECT_EQ(number(text).Rounded(), nearest) << text;
    }
    for (const char* text : {"", "-", "1.2.3", "1e", "1,5", "nan"}) {
        EXPECT_FALSE(Decimal::TryParse(text)) << text;
    }
    EXPECT_EQ(
        FromJson<std::vector<Decimal>>(R"([1.3, "0.07", 4])").value(), std::vector({bid, number("0.07"), Decimal(4)}));
}

TEST(GameColorTest, WritesCodes) {
    EXPECT_EQ(GameColor::ToColorCode(GameColor::BLUE_LIGHT), "A6B8C9");
    EXPECT_EQ(GameColor::ToHexString({1, 1, 1, 0}), "#FFFFFF");
    EXPECT_EQ(GameColor::ToColorCode({-1, 2, 0.5}), "00FF80");
    EXPECT_EQ(GameColor::ToColorTagStringWithValue("FF0000", "1,234"), "<color=#FF0000>1,234</color>");
}

TEST(GameColorTest, ReadsCodes) {
    const std::pair<const char*, Color> cases[] = {
        {"FF0000", {1, 0, 0}},
        {"#ff0000", {1, 0, 0}},
        {"#0F0", {0, 1, 0}},
        {"00F0", {0, 0, 1, 0}},
        {"#FF000000", {1, 0, 0, 0}},
        {"", GameColor::WHITE},
        {"red", GameColor::WHITE},
        {"00000", GameColor::WHITE},
        {"0000000000", GameColor::WHITE},
        {"00000G", GameColor::WHITE},
        {"##000000", GameColor::WHITE},
    };
    for (const auto& [text, color] : cases) {
        EXPECT_EQ(GameColor::FromHexString(text), color) << text;
    }
}

TEST(SemanticVersionTest, ReadsWhatItWrites) {
    const auto version = SemanticVersion::Parse("1.2.3-beta.1+build-5.0");
    EXPECT_EQ(version, (SemanticVersion{1, 2, 3, "beta.1", "build-5.0"}));
    for (const char* text : {"0.0.0", "1.2.3-beta.1+build-5.0", "10.20.2147483647+a-b", "1.2.3--"}) {
        EXPECT_EQ(SemanticVersion::Parse(text).ToString(), text);
    }
}

TEST(SemanticVersionTest, RefusesOtherTexts) {
    const auto failure = [](const char* text) -> std::string {
        try {
            return SemanticVersion::Parse(text).ToString();
        } catch (const std::invalid_argument& error) {
            return error.what();
        }
    };
    for (const char* text : {"", "  "}) {
        EXPECT_EQ(failure(text), "Version parameter should be a non-empty string.");
    }
    for (const char* text : {"01.2.3", "1.2", "1.2.3.4", "v1.2.3", " 1.2.3", "1.2.3\n", "1..3", "1.2.-3", "1.2.+3",
             "1.2.3-", "1.2.3+", "1.2.3-a..b", "1.2.3-a.", "1.2.3-a_b", "1.2.3+a+b", "1.2.2147483648"}) {
        EXPECT_EQ(failure(text), "Input string i is not a SemanticVersion.") << text;
    }
}

TEST(SemanticVersionTest, Ranks) {
    const char* const rising[] = {"1.0.0-alpha.10", "1.0.0-alpha.9", "1.0.0-BETA", "1.0.0-gamma+1", "1.0.0-gamma",
        "1.0.0+1", "1.0.0", "1.2.3", "1.2.10", "1.3.0", "2.0.0"};
    for (std::size_t i = 1; i < std::size(rising); ++i) {
        EXPECT_LT(SemanticVersion::Parse(rising[i - 1]), SemanticVersion::Parse(rising[i])) << rising[i];
    }
}

TEST(SemanticVersionTest, VersionsOfEqualRankCanDiffer) {
    const std::pair<SemanticVersion, SemanticVersion> cases[] = {
        {SemanticVersion::Parse("1.0.0-ALPHA"), SemanticVersion::Parse("1.0.0-alpha")},
        {SemanticVersion::Parse("1.2.3"), SemanticVersion{1, 2, 3}},
    };
    for (const auto& [left, right] : cases) {
        EXPECT_NE(left, right);
        EXPECT_TRUE(left <= right && left >= right);
    }
}

TEST(RemoteImageDataTest, KnowsItsNameAndPlace) {
    const RemoteImageData skin("bundle://", "PlayerProfile/Image/ice.moon.png");
    EXPECT_TRUE(skin.IsAssetBundle());
    EXPECT_EQ(skin.BaseName(), "ice.moon.png");
    EXPECT_EQ(skin.BaseNameWithoutExtension(), "ice.moon");
    EXPECT_EQ(RemoteImageData("https://images.example/", "logo").BaseNameWithoutExtension(), "logo");
    EXPECT_FALSE(RemoteImageData("https://images.example/", "logo").IsAssetBundle());
}

TEST(RemoteImageDataTest, TheImageOfAnAchievementComesFirst) {
    using RemoteImageDataHelper::GetImageData;
    using enum RemoteImageDataDomain;
    EXPECT_EQ(GetImageData("moon", {}, true, Planets), RemoteImageData("bundle://", "Planets/moon.png", Planets));
    EXPECT_EQ(GetImageData(" ", {}, false, Planets).FileName, "Planets/SciFiCircle_Large_stars.png");
    EXPECT_EQ(GetImageData("moon", "ice.png", false, AvatarImages),
        RemoteImageData("bundle://", "PlayerProfile/Image/ice.png", AvatarImages));
    const auto video = GetImageData("moon", "ice.webm", true, Planets);
    EXPECT_EQ(video.FileName, "PlayerProfile/Animated/ice.webm");
    EXPECT_EQ(video.Format, RemoteImageData::FormatType::VideoClip);
}

TEST(CoordinateTest, TravelsAndTellsWhetherItCanExist) {
    EXPECT_EQ(ToJson(Coordinate{2, 105, 7}), R"({"galaxy":2,"system":105,"position":7})");
    EXPECT_TRUE((Coordinate{1, 1, 0}).IsValidSystem());
    EXPECT_FALSE((Coordinate{1, 1, 0}).IsValid());
    EXPECT_FALSE((Coordinate{0, 5, 5}).IsValidSystem());
}

TEST(GameplayHelpersTest, PlayersGetATitleAndANameThatFits) {
    for (int i = 0; i < 1000; ++i) {
        const std::string name = GameplayHelpers::GetRandomPlayerName();
        EXPECT_LE(name.size(), GameplayHelpers::kLongestPlayerName);
        EXPECT_THAT(name, testing::MatchesRegex("[A-Z][a-z]+ [A-Z][a-z]+"));
    }
}

}  // namespace
}  // namespace zorna
