#include <QTest>

#include "api/records/spaceobjects/Resource.h"
#include "api/staticdata/records/Technology.h"
#include "core/enums/BuildLists.h"
#include "core/enums/Players.h"
#include "core/enums/Resources.h"
#include "core/enums/SpaceObjects.h"
#include "core/enums/Technologies.h"
#include "core/localization/FontController.h"
#include "core/storage/MemoryPreferences.h"
#include "core/tasks/TaskExtensions.h"
#include "core/time/ManualClock.h"
#include "core/values/RemoteImageData.h"
#include "planet/records/BuildListEntry.h"
#include "planet/records/PlanetTechnology.h"
#include "player/records/StatusPlayer.h"
#include "shell/localization/LocalizationProvider.h"
#include "ui/cells/numbers/BuildFace.h"
#include "ui/cells/numbers/PlanetTechnologyItemType.h"
#include "ui/cells/numbers/ResourceFace.h"
#include "ui/cells/numbers/TechnologyFace.h"
#include "ui/cells/people/AllianceFace.h"
#include "ui/cells/people/PersonFace.h"
#include "ui/cells/places/GalaxyViewLinkerHelper.h"
#include "ui/cells/places/IGalaxyWindow.h"
#include "ui/cells/places/WorldFace.h"
#include "ui/inputs/amounts/AmountInput.h"
#include "ui/kit/tests/KitTest.h"

namespace zorna {
namespace {

using testing::ElementsAre;
using enum OccupierStatusType;

struct CellsTest : KitTest {
    CellsTest() { FireAndForget(Texts.InitializeAsync()); }

    PlanetTechnologyItemType& ShowAmount(const QByteArray& look) {
        return static_cast<PlanetTechnologyItemType&>(
            Show("import Zorna.Cells\nAmountRow { width: 390; " + look + " }"));
    }
    /// Types a text in place of what stands there.
    void Type(const QQuickItem& row, const char* text) {
        Press(row, {row.width() / 2 - 20, 0});
        QTest::keyClick(&Window, Qt::Key_A, Qt::ControlModifier);
        for (; *text != 0; ++text) {
            QTest::keyClick(&Window, *text);
        }
    }
    /// Takes the keyboard away from the number, as a press elsewhere does.
    void Leave() { Window.contentItem()->forceActiveFocus(); }

    ManualClock Time;
    MemoryPreferences Preferences;
    FontController Fonts;
    LocalizationProvider Texts{Preferences, Fonts};
};

TEST_F(CellsTest, TheAmountStaysWithinWhatThereIs) {
    auto& ships = ShowAmount("amount: 1500; unit { name: 'Cruiser'; amount: 1600 }");
    std::vector<std::int64_t> told;
    ships.OnAmountOnMissionChanged().Subscribe([&](std::int64_t amount) { told.push_back(amount); }).AddTo(Ends);
    const auto* input = ships.findChild<AmountInput*>();
    const std::pair<const char*, std::int64_t> cases[] = {
        {"1,600", 1600}, {"-5", 0}, {"9999999999999999999999", 1600}, {"", 1600}, {"0", 0}};
    for (const auto& [typed, amount] : cases) {
        Type(ships, typed);
        Leave();
        EXPECT_EQ(ships.AmountOnMission(), amount) << typed;
        EXPECT_EQ(input->Value(), amount) << typed;
    }
    EXPECT_EQ(told.back(), 0);

    told.clear();
    ships.SetAmountOnMission(700);
    EXPECT_TRUE(told.empty()) << "only the player's choices are told";
    ships.SetTime(std::chrono::hours(2));
    Type(ships, "2000");
    EXPECT_EQ(ships.AmountOnMission(), 1600) << "a duration in its place does not unlimit it";
    ships.SetAmountPossessed(120);
    EXPECT_EQ(ships.AmountOnMission(), 120);
}

TEST_F(CellsTest, ATapTakesAllOrNothing) {
    auto& ships = ShowAmount("unit { name: 'Cruiser'; amount: 615 }");
    std::vector<std::int64_t> told;
    ships.OnAmountOnMissionChanged().Subscribe([&](std::int64_t amount) { told.push_back(amount); }).AddTo(Ends);
    for (int tap = 0; tap < 3; ++tap) {
        Press(ships, {-100, 0});
    }
    // The shipyard has built one more.
    ships.SetAmountPossessed(616);
    Press(ships, {-100, 0});
    ships.SetAmountPossessed(UnitFace::kUnlimited);
    Press(ships, {-100, 0});
    ships.SetAmountPossessed(5);
    ships.SetInteractable(false);
    Press(ships, {-100, 0});
    EXPECT_THAT(told, ElementsAre(615, 0, 615, 0));
}

TEST_F(CellsTest, ATapPutsBackAllThatHasFoundRoom) {
    auto& fuel = ShowAmount("unit { name: 'Deuterium'; amount: 900 }");
    const auto load = [&](std::int64_t amount) { fuel.SetAmountOnMission(std::min<std::int64_t>(amount, 500)); };
    fuel.OnAmountOnMissionChanged().Subscribe(load).AddTo(Ends);
    std::vector<std::int64_t> loaded;
    for (int tap = 0; tap < 2; ++tap) {
        Press(fuel, {-100, 0});
        loaded.push_back(fuel.AmountOnMission());
    }
    // Another button has loaded all there is.
    load(900);
    Press(fuel, {-100, 0});
    loaded.push_back(fuel.AmountOnMission());
    Type(fuel, "120");
    Press(fuel, {-100, 0});
    loaded.push_back(fuel.AmountOnMission());
    EXPECT_THAT(loaded, ElementsAre(500, 0, 0, 500));
}

TEST_F(CellsTest, CoordinatesLeadIntoTheGalaxy) {
    struct Galaxy final : IGalaxyWindow {
        void Show(const Coordinate& place) override { Shown.push_back(place); }
        std::vector<Coordinate> Shown;
    } galaxy;
    auto& link =
        static_cast<GalaxyViewLinkerHelper&>(Show("import Zorna.Cells\nCoordinatesLink { place: '[4:221:7]' }"));
    Press(link);
    link.SetGalaxyCoordinates({}).JumpToGalaxyView();
    EXPECT_THAT(galaxy.Shown, ElementsAre(Coordinate{4, 221, 7}));
}

TEST_F(CellsTest, AStorageTellsHowFullItIs) {
    const std::tuple<ResourceType, double, double, const char*> cases[] = {
        {ResourceType::Metal, 8'000, 10'000, "chosen"},
        {ResourceType::Metal, 9'000, 10'000, "warning"},
        {ResourceType::Metal, 10'000, 10'000, "hostile"},
        {ResourceType::Energy, 50, 0, "chosen"},
        {ResourceType::Energy, -20, 0, "hostile"},
    };
    for (const auto& [type, amount, capacity, tone] : cases) {
        const ResourceFace face(Resource{.Type = type, .Amount = amount, .StorageCapacity = capacity});
        EXPECT_EQ(face.Tone, tone) << amount;
        EXPECT_EQ(face.Share < 0, type == ResourceType::Energy);
    }
}

TEST_F(CellsTest, WhatIsBuiltTellsHowFarItIs) {
    BuildListEntry entry;
    entry.BuildType.BuildTypes = BuildTypes::Research;
    entry.State = BuildListState::InProgress;
    entry.StartTime = Time.UtcNow() - std::chrono::minutes(30);
    entry.EndTime = Time.UtcNow() + std::chrono::minutes(90);
    entry.Level = 12;
    const BuildFace running(entry);
    EXPECT_DOUBLE_EQ(running.Progress, 0.25);
    EXPECT_EQ(running.Time, "1h 30m");
    EXPECT_EQ(running.Target, "12");
    EXPECT_EQ(running.Tone, "premium");
    Time.Advance(std::chrono::hours(2));
    EXPECT_EQ(BuildFace(entry).Time, "Finished");
    EXPECT_EQ(BuildFace(entry).Progress, 1);
}

TEST_F(CellsTest, AStatusIsTheColourOfANameAndAWord) {
    const std::tuple<std::vector<OccupierStatusType>, const char*, const char*, const char*> cases[] = {
        {{}, "heading", "", ""},
        {{Inactive, Strong}, "hostileText", "Strong, Inactive", "<color=hostileText>s</color> <color=label>i</color>"},
        {{Inactive, LongInactive}, "label", "Long inactive", "<color=label>I</color>"},
        {{Banned, Admin}, "warning", "Administrator", "<s>x</s> <color=warning>A</color>"},
        {{Banned}, "heading", "Account banned", ""},
        {{Deleted, Bandit}, "heading", "", ""},
    };
    for (const auto& [status, tone, words, marks] : cases) {
        StatusPlayer player;
        player.Name = PlayerName("<b>Ravenna</b>");
        player.Status = status;
        player.RankId = "rank_bandit1";
        const PersonFace face(player);
        EXPECT_EQ(face.Name, "<b>Ravenna</b>");
        EXPECT_EQ(face.Tone, tone);
        EXPECT_EQ(face.Status, words);
        EXPECT_EQ(face.Marks, marks);
        EXPECT_EQ(face.RankName, "Bandit Lord");
    }
}

TEST_F(CellsTest, ALogoComesFromASafeAddress) {
    for (const char* address : {"http://light.example.org/logo.png?a=1", "https://light.example.org/logo.png?a=1"}) {
        EXPECT_EQ(LogoAt(address).value<RemoteImageData>().Base, "https://light.example.org/logo.png?a=1");
    }
    EXPECT_FALSE(LogoAt("ftp://light.example.org/logo.png").isValid());
}

TEST_F(CellsTest, AWorldLooksTheSameWhateverIsKnownOfIt) {
    Player::SpaceObject own;
    own.Id = 4711;
    own.Coordinates = {4, 221, 7};
    own.Temperature = Temperature{-100, -80};
    own.Status = {{.Type = PlanetStatusType::IncomingHostileFleet}};
    const WorldFace face(own);
    EXPECT_EQ(face.Look, WorldFace(static_cast<const BasicSpaceObject&>(own)).Look);
    EXPECT_TRUE(face.IsAttacked);
    EXPECT_FALSE(face.IsBuilding);
    EXPECT_EQ(face.Place, "[4:221:7]");
}

}  // namespace
}  // namespace zorna
