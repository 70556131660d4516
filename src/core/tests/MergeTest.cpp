#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "core/collections/Merge.h"

namespace zorna {
namespace {

struct Ship {
    int id = 0;
    std::string name;
    bool operator==(const Ship&) const = default;
    friend void PrintTo(const Ship& ship, std::ostream* out) { *out << ship.id << ship.name; }
};

using Ships = std::vector<Ship>;

struct MergeCase {
    const char* name;
    Ships held;
    Ships incoming;
    Ships replaced;
    Ships addedOrReplaced;
    ReplaceData<Ship> changes;
};

const MergeCase kMergeCases[] = {
    {"mixed", {{1, "a"}, {2, "b"}, {3, "c"}}, {{5, "e"}, {3, "c"}, {2, "B"}, {4, "d"}},
        {{2, "B"}, {3, "c"}, {5, "e"}, {4, "d"}}, {{1, "a"}, {2, "B"}, {3, "c"}, {5, "e"}, {4, "d"}},
        {.Updated = {{2, "B"}}, .Added = {{5, "e"}, {4, "d"}}, .Removed = {{1, "a"}}}},
    {"equal in another order", {{2, "b"}, {1, "a"}}, {{1, "a"}, {2, "b"}}, {{2, "b"}, {1, "a"}}, {{2, "b"}, {1, "a"}},
        {}},
    {"a key held twice is removed once", {{1, "a"}, {1, "b"}, {2, "c"}}, {{2, "c"}}, {{1, "b"}, {2, "c"}},
        {{1, "a"}, {1, "b"}, {2, "c"}}, {.Updated = {}, .Added = {}, .Removed = {{1, "a"}}}},
    {"a key held twice is updated once", {{1, "a"}, {1, "b"}}, {{1, "c"}}, {{1, "c"}, {1, "b"}}, {{1, "c"}, {1, "b"}},
        {.Updated = {{1, "c"}}, .Added = {}, .Removed = {}}},
    {"a key held twice, once with the new value", {{1, "a"}, {1, "b"}}, {{1, "b"}}, {{1, "a"}, {1, "b"}},
        {{1, "a"}, {1, "b"}}, {}},
    {"a key comes twice", {{1, "a"}}, {{1, "a"}, {2, "x"}, {1, "b"}, {2, "y"}}, {{1, "a"}, {2, "x"}},
        {{1, "a"}, {2, "x"}}, {.Updated = {}, .Added = {{2, "x"}}, .Removed = {}}},
};

TEST(MergeTest, ChangesTheListInPlaceAndTellsWhat) {
    for (const auto& [name, held, incoming, replaced, addedOrReplaced, changes] : kMergeCases) {
        SCOPED_TRACE(name);
        ReplaceData<Ship> told;
        const auto remember = [&](const ReplaceData<Ship>& data) { told = data; };

        Ships ships = held;
        EXPECT_EQ(Replace(ships, incoming, &Ship::id, remember), !changes.IsEmpty());
        EXPECT_EQ(ships, replaced);
        EXPECT_EQ(told, changes);

        ships = held;
        const ReplaceData<Ship> kept{changes.Updated, changes.Added, {}};
        EXPECT_EQ(AddOrReplace(ships, incoming, &Ship::id, remember), !kept.IsEmpty());
        EXPECT_EQ(ships, addedOrReplaced);
        EXPECT_EQ(told, kept);
    }
}

TEST(ReplaceTest, OverwritesTheFirstOfAKeyOrFails) {
    Ships ships{{1, "a"}, {2, "b"}, {2, "c"}};
    EXPECT_EQ(Replace(ships, Ship{2, ""}, Ship{3, "d"}, &Ship::id), 1);
    EXPECT_THROW(Replace(ships, Ship{7, ""}, Ship{1, "x"}, &Ship::id), std::invalid_argument);
    EXPECT_EQ(ships, (Ships{{1, "a"}, {3, "d"}, {2, "c"}}));

    EXPECT_THROW(ReplaceRange(ships, {{2, "C"}, {7, ""}, {1, "A"}}, &Ship::id), std::invalid_argument);
    EXPECT_EQ(ships, (Ships{{1, "a"}, {3, "d"}, {2, "C"}}));
}

TEST(ReplaceDataTest, VisitsUpdatedThenAddedThenRemoved) {
    std::vector<int> seen;
    ReplaceData<int>{.Updated = {3}, .Added = {1, 4}, .Removed = {2}}.ForEach(
        [&](int value) { seen.push_back(value); });
    EXPECT_EQ(seen, (std::vector{3, 1, 4, 2}));
}

}  // namespace
}  // namespace zorna
