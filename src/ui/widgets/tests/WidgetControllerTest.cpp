#include "ui/widgets/WidgetController.h"

#include <gmock/gmock.h>

#include "account/models/UserModel.h"
#include "core/configuration/IConfigurationProvider.h"
#include "core/enums/EnumAttributeReaders.h"
#include "core/storage/MemoryPreferences.h"
#include "core/tests/TestTexts.h"

namespace zorna {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;
using enum WidgetId;

struct Environment final : IConfigurationProvider {
    const Configuration* Config() const override { return &Current; }
    Configuration Current;
};

struct WidgetControllerTest : testing::Test {
    std::string Stored() const { return Preferences.Get<std::string>("widgets_7"); }
    std::vector<WidgetId> Shown() const { return Widgets.LoadWidgetsForPlanet(7); }

    MemoryPreferences Preferences;
    WidgetList Kinds{{{Diameter}, {Position}, {Temperature}, {TotalShips}, {TotalPlanets}, {ActiveItems}, {FleetSave},
        {ActiveFleets}}};
    Environment Settings;
    TestTexts Words;
    UserModel Users{Settings, Words};
    WidgetController Widgets{Preferences, Users, Kinds};
};

TEST_F(WidgetControllerTest, ReadsWhatEverWasStored) {
    const std::pair<const char*, std::vector<WidgetId>> lists[] = {
        {"", {Diameter, Temperature, Position, TotalShips}},
        {"{", {Diameter, Temperature, Position, TotalShips}},
        {"[]", {}},
        {R"(["7", "Diameter", 3, "Bogus", 0, "diameter"])", {FleetSave, Diameter, Temperature}},
    };
    for (const auto& [stored, expected] : lists) {
        Preferences.Set("widgets_7", std::string(stored));
        EXPECT_EQ(Shown(), expected) << stored;
    }
}

TEST_F(WidgetControllerTest, AddsRemovesAndForgets) {
    int announcements = 0;
    Lifetime ends;
    Widgets.SpaceObjectWidgetUpdate()
        .Subscribe([&](const WidgetCacheKey&) {
            ++announcements;
            // The change is stored before it is announced.
            EXPECT_EQ(Widgets.AreWidgetsDefault(7), Stored().empty());
        })
        .AddTo(ends);
    EXPECT_TRUE(Widgets.AddWidgetForSpaceObject({ActiveItems, 7}));
    EXPECT_FALSE(Widgets.AddWidgetForSpaceObject({ActiveItems, 7}));
    EXPECT_THAT(Shown(), ElementsAre(Diameter, Temperature, Position, TotalShips, ActiveItems));
    EXPECT_TRUE(Widgets.IsWidgetLimitReached(7, WidgetSize::Full));
    EXPECT_FALSE(Widgets.IsWidgetLimitReached(7, WidgetSize::Compact));

    Widgets.SaveWidgetListForSpaceObject(7, {Position, Diameter});
    EXPECT_FALSE(Widgets.AddWidgetForSpaceObject({Position, 7}));
    EXPECT_TRUE(Widgets.RemoveWidgetForSpaceObject({Position, 7}));
    EXPECT_TRUE(Widgets.RemoveWidgetForSpaceObject({Diameter, 7}));
    EXPECT_EQ(Stored(), "[]");
    Widgets.ResetDefaults(7);
    EXPECT_TRUE(Widgets.AreWidgetsDefault(7));
    EXPECT_EQ(announcements, 4);
}

}  // namespace
}  // namespace zorna
