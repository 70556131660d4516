#include "fleet/screens/unions/UnionMembers.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

namespace zorna {
namespace {

using testing::ElementsAre;

TEST(UnionMembersTest, WhoIsPickedStaysPickedWhateverComesIn) {
    UnionMembers members(1);
    members.AddBuddies({{.Id = 5, .Name = "Lyra"}, {.Id = 6, .Name = "Orion"}});
    members.Toggle(1);
    members.Add({.Id = 9, .Name = "Vega"});
    members.Add({.Id = 5, .Name = "Lyra"});
    members.SetMembers({{1, "I"}, {9, "Vega"}});
    members.AddBuddies({{.Id = 9, .Name = "Vega"}, {.Id = 7, .Name = "Mira"}});
    EXPECT_THAT(members.SelectedIds(), ElementsAre(9, 1, 5, 6));
    EXPECT_EQ(members.Count(), 3U);
    EXPECT_EQ(members.Rows().size(), 5U);
    members.Toggle(0);
    EXPECT_EQ(members.Count(), 3U);
}

TEST(UnionMembersTest, FiveCanBePickedAndLetGoAgain) {
    UnionMembers members;
    for (std::int64_t id = 1; id <= 6; ++id) {
        members.AddBuddies({{.Id = id}});
        members.Toggle(static_cast<std::size_t>(id) - 1);
    }
    EXPECT_EQ(members.Count(), 5U);
    members.Add({.Id = 6});
    EXPECT_EQ(members.Count(), 6U);
    members.Toggle(0);
    members.Toggle(0);
    EXPECT_THAT(members.SelectedIds(), ElementsAre(2, 3, 4, 5, 6));
}

}  // namespace
}  // namespace zorna
