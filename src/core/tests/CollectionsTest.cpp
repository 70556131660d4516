#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <chrono>
#include <map>
#include <memory>
#include <optional>

#include "core/collections/Dictionaries.h"
#include "core/collections/Hash.h"
#include "core/collections/Sequences.h"
#include "core/collections/Texts.h"
#include "core/collections/ValueList.h"

namespace zorna {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;
using testing::Pair;

const std::vector<int> kNumbers{4, 8, 15, 16};

bool IsOdd(int number) { return number % 2 != 0; }

struct Moon {
    int id;
    std::string name;
    friend std::uint32_t HashOf(const Moon& moon) { return zorna::HashOf(std::tie(moon.id, moon.name)); }
};

TEST(HashTest, FoldsElementsInTheirOrder) {
    EXPECT_EQ(GetSequenceEqualHashCode(std::vector<int>()), 0U);
    EXPECT_EQ(GetSequenceEqualHashCode(std::vector{1}), 397U);
    EXPECT_EQ(GetSequenceEqualHashCode(std::vector{1, 2}), 158403U);
    EXPECT_NE(GetSequenceEqualHashCode(std::vector{2, 1}), 158403U);
    EXPECT_EQ(GetSequenceEqualHashCode(std::vector<std::optional<int>>{1, {}}), 397U * 397U);
}

TEST(HashTest, EqualValuesHashEqual) {
    enum class Size : std::uint8_t { Large = 200 };
    EXPECT_EQ(HashOf(-1), 0xFFFFFFFFU);
    EXPECT_EQ(HashOf(Size::Large), 200U);
    EXPECT_EQ(HashOf(std::int64_t{5} << 32 | 3), 6U);
    EXPECT_EQ(HashOf(0.0), HashOf(-0.0));
    EXPECT_EQ(HashOf(std::string("Luna")), HashOf(std::string_view("Luna")));
    EXPECT_EQ(HashOf(std::chrono::sys_seconds(std::chrono::seconds(7))), 7U);
    EXPECT_EQ(HashOf(std::make_shared<int>(7)), 7U);
    EXPECT_EQ(HashOf(std::vector{Moon{1, "Luna"}}), HashOf(std::vector{std::pair(1, std::string("Luna"))}));
}

TEST(SequencesTest, FindsElements) {
    EXPECT_TRUE(ContainsAny(kNumbers, 1, 15));
    EXPECT_FALSE(ContainsAny(kNumbers, 1, 2));
    EXPECT_FALSE(ContainsAny(kNumbers));

    EXPECT_EQ(IndexOf(kNumbers, 15), 2);
    EXPECT_EQ(IndexOf(kNumbers, 5), -1);
    EXPECT_EQ(IndexOf(kNumbers, 5, std::greater()), 1);

    EXPECT_EQ(FirstOrDefault(kNumbers, IsOdd, 7), 15);
    EXPECT_EQ(FirstOrDefault(std::vector<int>(), IsOdd, 7), 7);
    const std::vector<std::optional<int>> places{{}, 3};
    const auto takesAll = [](const std::optional<int>&) { return true; };
    EXPECT_EQ(FirstOrDefault(places, takesAll, 7), 7);

    EXPECT_EQ(GetOrDefault(kNumbers, 3), 16);
    EXPECT_EQ(GetOrDefault(kNumbers, 4), 0);
    EXPECT_EQ(GetOrDefault(kNumbers, -1), 0);
}

TEST(SequencesTest, WhereAnyTakesTheFirstPredicateThatSelects) {
    const auto isAbove = [](int least) { return [least](int number) { return number > least; }; };
    EXPECT_THAT(WhereAny(kNumbers, isAbove(20), isAbove(10), isAbove(0)), ElementsAre(15, 16));
    EXPECT_THAT(WhereAny(kNumbers, isAbove(20)), IsEmpty());
    EXPECT_THAT(WhereAny(kNumbers), IsEmpty());
}

TEST(SequencesTest, ZipWithPaddingKeepsEveryElement) {
    const std::vector<std::string> names{"a", "b"};
    EXPECT_THAT(ZipWithPadding(names, std::vector{1}), ElementsAre(Pair("a", 1), Pair("b", 0)));
    EXPECT_THAT(ZipWithPadding(std::vector<int>(), names), ElementsAre(Pair(0, "a"), Pair(0, "b")));
}

TEST(TextsTest, JoinsAndTellsBlank) {
    EXPECT_EQ(StringJoin(std::vector<std::string>{"a", "", "c"}, ", "), "a, , c");
    EXPECT_EQ(StringJoin(std::vector<std::string>(), ", "), "");
    EXPECT_TRUE(IsBlank(" \t\n"));
    EXPECT_FALSE(IsBlank(" a "));
}

TEST(TextsTest, FindsWhatStandsBetween) {
    EXPECT_EQ(Between("a[b]c", "[", "]"), "b");
    EXPECT_EQ(Between("a[b", "[", "]"), "");
    EXPECT_EQ(Between("]b", "[", "]"), "");
}

TEST(DictionariesTest, AddOrCreateTellsWhetherTheKeyWasThere) {
    std::map<std::string, std::vector<int>> waiting;
    EXPECT_FALSE(AddOrCreate(waiting, "moon", 1));
    EXPECT_TRUE(AddOrCreate(waiting, "moon", 2));
    EXPECT_THAT(waiting, ElementsAre(Pair("moon", ElementsAre(1, 2))));
}

TEST(ValueListTest, IsMadeFromAnySequence) {
    EXPECT_THAT(ToValueList(kNumbers | std::views::filter(IsOdd)), ElementsAre(15));
}

}  // namespace
}  // namespace zorna
