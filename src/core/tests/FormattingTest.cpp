#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <array>
#include <cstdlib>
#include <limits>

#include "core/formatting/Coordinates.h"
#include "core/formatting/Culture.h"
#include "core/formatting/Dates.h"
#include "core/formatting/Numbers.h"
#include "core/localization/WordTables.h"
#include "core/tests/TestTexts.h"

namespace zorna {
namespace {

using namespace std::chrono;
using namespace std::chrono_literals;
using testing::ElementsAre;
using testing::MatchesRegex;

/// For these tests the device is in Berlin.
struct FormattingTest : testing::Test {
    FormattingTest() { SetTimeZone("CET-1CEST,M3.5.0,M10.5.0/3"); }
    ~FormattingTest() override {
        SetTimeZone("UTC0");
        Use("en-GB");
    }
    static void Use(const char* language) {
        WordTables::SelectLanguage(language);
        Culture::SetCurrent(language);
    }
    static void SetTimeZone(const char* zone) {
        setenv("TZ", zone, 1);
        tzset();
    }
    RealTexts words;
};

constexpr TimePoint kAfternoon = sys_days(2025y / 2 / 3) + 13h + 5min + 9s;

TEST_F(FormattingTest, WritesAsReadersOfFiveLanguagesExpect) {
    struct Row {
        std::string (*write)();
        std::array<const char*, 5> expected;
    };
    const char* const cultures[] = {"en-GB", "de-DE", "fr-FR", "es-ES", "pl-PL"};
    const Row rows[] = {
        {[] { return ToStringWithCulture(1234); }, {"1,234", "1.234", "1\u202F234", "1.234", "1\u00A0234"}},
        {[] { return ToStringWithCulture(12345); }, {"12,345", "12.345", "12\u202F345", "12.345", "12\u00A0345"}},
        {[] { return ToStringWithCulture(-1234567); },
            {"-1,234,567", "-1.234.567", "-1\u202F234\u202F567", "-1.234.567", "-1\u00A0234\u00A0567"}},
        {[] { return ToStringWithCulture(12345.678, 2); },
            {"12,345.68", "12.345,68", "12\u202F345,68", "12.345,68", "12\u00A0345,68"}},
        {[] { return FormatNumberAbbreviated(150'000); }, {"150.0K", "150,0K", "150,0k", "150,0K", "150,0K"}},
        {[] { return FormatNumberAbbreviated(1'234'567); }, {"1.23M", "1,23M", "1,23M", "1,23M", "1,23M"}},
        {[] { return FormatNumberAbbreviated(-2.5e9); },
            {"-2.500B", "-2,500 Mrd", "-2,500 Md", "-2,500 mil M", "-2,500 mld"}},
        {[] { return ToPercentWithCulture(2.5); }, {"2.5%", "2,5 %", "2,5\u00A0%", "2,5 %", "2,5%"}},
        {[] { return ToShortDateStringWithCulture(kAfternoon); },
            {"03/02/2025", "03.02.2025", "03/02/2025", "3/2/2025", "3.02.2025"}},
        {[] { return ToLongDateStringWithCulture(kAfternoon); },
            {"Monday, 3 February 2025", "Montag, 3. Februar 2025", "lundi 3 février 2025",
                "lunes, 3 de febrero de 2025", "poniedziałek, 3 lutego 2025"}},
        {[] { return ToDateInText(kAfternoon); },
            {"3 February 2025, 14:05", "3. Februar 2025, 14:05", "3 février 2025, 14:05", "3 de febrero de 2025, 14:05",
                "3 lutego 2025, 14:05"}},
        {[] { return ToShortTimeStringWithCulture(kAfternoon); }, {"14:05", "14:05", "14:05", "14:05", "14:05"}},
        {[] { return ToLongDateTimeStringWithCulture(kAfternoon); },
            {"03/02/2025 14:05:09", "03.02.2025 14:05:09", "03/02/2025 14:05:09", "3/2/2025 14:05:09",
                "3.02.2025 14:05:09"}},
        {[] { return ToShortMonthDayStringWithCulture(kAfternoon); },
            {"3 Feb", "3. Feb.", "3 févr.", "3 de feb", "3 lut"}},
        {[] { return ToShortYearMonthStringWithCulture(kAfternoon); },
            {"Feb 2025", "Feb. 2025", "févr. 2025", "feb de 2025", "lut 2025"}},
        {[] { return ToNaturalTimeString(kAfternoon, kAfternoon + 25h); },
            {"Yesterday", "Gestern", "Hier", "Ayer", "Wczoraj"}},
        {[] { return FormatTimeSpan(days(17) + 4h); },
            {"2w 3d 4h", "2W 3T 4h", "2sem 3j 4h", "2sem 3d 4h", "2t 3d 4h"}},
        {[] { return FormatTimeSpan(5h + 30min); }, {"5h 30m", "5h 30m", "5h 30m", "5h 30m", "5h 30m"}},
    };
    for (std::size_t i = 0; i < std::size(cultures); ++i) {
        Use(cultures[i]);
        for (const Row& row : rows) {
            EXPECT_EQ(row.write(), row.expected[i]) << cultures[i];
        }
    }
}

TEST_F(FormattingTest, KnowsTheHabitsOfOtherLanguages) {
    struct Case {
        const char* culture;
        const char* number;
        const char* time;
        const char* yearMonth;
    };
    // The patterns leave room for Qt's releases, which differ in the blanks before the half of the day and in short
    // months.
    const Case cases[] = {
        {"en-US", "-1,234", "2:05:09.+PM", "Feb 2025"},
        {"el-GR", "-1.234", "2:05:09.+μ.μ.", "Φεβ 2025"},
        {"fi-FI", "\u22121\u00A0234", "14.05.09", "helmi.* 2025"},
        {"ja-JP", "-1,234", "14:05:09", "2025年2月"},
        {"pt-PT", "-1\u00A0234", "14:05:09", "fev. de 2025"},
        {"zh-TW", "-1,234", "下午2:05:09", "2025年2月"},
        {"xx", "-1,234", "14:05:09", "Feb 2025"},
    };
    for (const auto& [culture, number, time, yearMonth] : cases) {
        Culture::SetCurrent(culture);
        EXPECT_EQ(ToStringWithCulture(-1234), number);
        EXPECT_THAT(ToLongTimeStringWithCulture(kAfternoon), MatchesRegex(time));
        EXPECT_THAT(ToShortYearMonthStringWithCulture(kAfternoon), MatchesRegex(yearMonth));
    }
}

TEST_F(FormattingTest, RoundsAndAbbreviatesNumbers) {
    EXPECT_EQ(ToStringWithCulture(2.5), "3");
    EXPECT_EQ(ToStringWithCulture(-0.4), "0");
    EXPECT_EQ(ToStringWithCulture(1e18), "1,000,000,000,000,000,000");
    EXPECT_EQ(ToStringWithCulture(std::numeric_limits<std::int64_t>::min()), "-9,223,372,036,854,775,808");
    EXPECT_EQ(ToPlainStringWithCulture(1234.5), "1234.5");
    EXPECT_EQ(ToPlainStringWithCulture(41.6F), "41.6");

    struct Case {
        double number;
        bool showDecimal;
        int digitCount;
        const char* expected;
    };
    const Case cases[] = {
        {99'999, true, 0, "99,999"},
        {99'999, false, 0, "99999"},
        {100'000.9, true, 0, "100,000"},
        {100'000.9, true, 1, "100.0K"},
        {100'001, false, 0, "100K"},
        {1'000'000, true, 0, "1,000.0K"},
        {1'234'567, false, 0, "1M"},
        {-2'500'000, true, 0, "-2.50M"},
        {12'345'678'901, true, 0, "12.346B"},
        {1999.99, true, 1, "1,999.9"},
        {0.29, true, 2, "0.29"},
        {-1.5, true, 0, "-2"},
    };
    for (const auto& [number, showDecimal, digitCount, expected] : cases) {
        EXPECT_EQ(FormatNumberAbbreviated(number, showDecimal, digitCount), expected);
    }
}

TEST_F(FormattingTest, ReadsTypedNumbers) {
    struct Case {
        const char* culture;
        const char* text;
        std::optional<std::int64_t> expected;
    };
    const Case cases[] = {
        {"en-GB", "   ", 0},
        {"en-GB", "-1,234", -1234},
        {"en-GB", "+12,34", 1234},
        {"en-GB", ",234", 234},
        {"en-GB", " 5", {}},
        {"en-GB", "5 ", {}},
        {"en-GB", "1 234", {}},
        {"en-GB", "1.5", {}},
        {"en-GB", "-", {}},
        {"en-GB", "--5", {}},
        {"en-GB", "9223372036854775808", {}},
        {"de-DE", "1.234", 1234},
        {"fr-FR", "1\u202F234", 1234},
        {"fr-FR", "1 234", 1234},
        {"fr-FR", " 5", {}},
        {"sv-SE", "\u22125", -5},
        {"sv-SE", "-5", -5},
    };
    for (const auto& [culture, text, expected] : cases) {
        Culture::SetCurrent(culture);
        EXPECT_EQ(TryParseLongWithCulture(text), expected) << culture << " '" << text << "'";
    }
}

TEST_F(FormattingTest, ShortensDurations) {
    const std::pair<Milliseconds, const char*> cases[] = {
        {0s, ""},
        {999ms, ""},
        {-5h, ""},
        {59s, "59s"},
        {61s, "1m 1s"},
        {12min + 5s, "12m"},
        {10h + 30min, "10h"},
        {days(7) - 1ms, "6d 23h"},
        {days(7), "1w"},
        {days(13) + 59min, "1w 6d"},
    };
    for (const auto& [span, expected] : cases) {
        EXPECT_EQ(FormatTimeSpan(span), expected);
    }
    // Room is counted in letters, so hours and minutes have one in every language.
    Use("ru-RU");
    EXPECT_EQ(FormatTimeSpan(5h + 30min), "5ч 30м");
    Use("tr-TR");
    EXPECT_EQ(FormatTimeSpan(1h + 30min), "1s 30d");
    Use("fi-FI");
    EXPECT_EQ(FormatTimeSpan(5min + 9s), "5m 9s");
}

TEST_F(FormattingTest, TellsDatesNaturally) {
    const TimePoint reference = sys_days(2025y / 3 / 1);
    const std::pair<Milliseconds, const char*> cases[] = {{-1h, "02:00"}, {23h, "02:00"}, {24h, "Yesterday"},
        {49h, "27 Feb"}, {days(59) + 1h, "1 Jan"}, {days(59) + 2h, "Dec 2024"}};
    for (const auto& [age, expected] : cases) {
        EXPECT_EQ(ToNaturalTimeString(reference - age, reference), expected);
    }
    EXPECT_EQ(TotalSeconds(TimePoint(-1500ms)), -1);
    EXPECT_EQ(GetDateTime(1'738'587'909), kAfternoon);
    EXPECT_GT(GetDateTime(std::numeric_limits<std::int64_t>::max()), kAfternoon);
}

TEST_F(FormattingTest, WritesAndReadsPlaces) {
    EXPECT_EQ(Format(Coordinate{1, 1234, 3}), "1:1234:3");
    EXPECT_EQ(FormatWithBrackets(Coordinate{1, 2, 3}), "[1:2:3]");
    EXPECT_EQ(FormatWithBrackets({}), "");
    EXPECT_EQ(TryParseCoordinate("1: -2 :+3"), (Coordinate{1, -2, 3}));
    for (const char* text : {"", "1:2", "1:2:3:4", "1::3", "1:2:x", "1:2:+-3", "1:2:3 4"}) {
        EXPECT_EQ(TryParseCoordinate(text), std::nullopt) << text;
    }
}

TEST(NumbersTest, RomanOnesEndBefore4000) {
    EXPECT_EQ(IntToRoman(1994), "MCMXCIV");
    EXPECT_EQ(IntToRoman(3888), "MMMDCCCLXXXVIII");
    EXPECT_THROW(IntToRoman(0), std::invalid_argument);
    EXPECT_THROW(IntToRoman(4000), std::invalid_argument);
}

TEST(NumbersTest, LongCountsAreCutOff) {
    EXPECT_EQ(GetMessageUnreadCountAbbreviated(99), "99");
    EXPECT_EQ(GetMessageUnreadCountAbbreviated(100), "99+");
    EXPECT_EQ(GetMessageUnreadCountAbbreviated(10, 9), "9+");
}

TEST(CultureTest, SplitsLocaleCodes) {
    EXPECT_EQ(GetLanguageFromLocale("de-DE"), "de");
    EXPECT_EQ(GetLanguageFromLocale("de"), "de");
    EXPECT_EQ(GetRegionFromLocale("de-DE"), "DE");
    EXPECT_EQ(GetRegionFromLocale("de"), "");
    EXPECT_EQ(GetRegionFromLocale("zh-Hant-TW"), "");
}

}  // namespace
}  // namespace zorna
