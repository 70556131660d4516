#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <chrono>
#include <memory>
#include <optional>

#include "core/collections/Hash.h"
#include "core/collections/Merge.h"
#include "core/collections/Sequences.h"
#include "core/collections/Texts.h"
#include "core/enums/SpaceObjects.h"

namespace zorna {
namespace {

using testing::ElementsAre;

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
}

TEST(MergeTest, OverwritesInPlaceAndAddsAtTheEnd) {
    struct Ship {
        int id;
        std::string name;
        bool operator==(const Ship&) const = default;
    };
    std::vector<Ship> ships{{1, "a"}, {2, "b"}, {3, "c"}};
    EXPECT_FALSE(AddOrReplace(ships, {{3, "c"}, {1, "a"}}, &Ship::id));
    EXPECT_TRUE(AddOrReplace(ships, {{4, "d"}, {2, "B"}, {3, "c"}}, &Ship::id));
    EXPECT_EQ(ships, (std::vector<Ship>{{1, "a"}, {2, "B"}, {3, "c"}, {4, "d"}}));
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

}  // namespace
}  // namespace zorna
