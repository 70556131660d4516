#include <sys/wait.h>
#include <unistd.h>

#include <csignal>

#include "api/records/GameVersion.h"
#include "api/records/spaceobjects/SpaceObject.h"
#include "api/staticdata/IJoinedServer.h"
#include "api/staticdata/IdConverters.h"
#include "api/staticdata/StaticEndpointController.h"
#include "api/staticdata/StaticSettingsModel.h"
#include "api/tests/GameServerTest.h"
#include "core/collections/Texts.h"
#include "core/enums/App.h"
#include "core/enums/BuildLists.h"
#include "core/enums/BuildingTypes.h"
#include "core/enums/EnumTable.h"
#include "core/enums/Messages.h"
#include "core/enums/Missions.h"
#include "core/enums/Officers.h"
#include "core/enums/ResearchTypes.h"
#include "core/enums/Resources.h"
#include "core/enums/Units.h"
#include "core/json/Record.h"
#include "core/localization/WordTables.h"
#include "core/storage/ReadFile.h"
#include "core/tests/RecordingReports.h"
#include "core/tests/TestTexts.h"
#include "practice/World.h"

namespace zorna {

struct Reward {
    std::shared_ptr<const Static::Technology> Technology;
    std::shared_ptr<const Static::Technology> PerhapsTechnology;
    std::shared_ptr<const Static::Item> Item;
    std::shared_ptr<const StaticOfficer> Officer;
    std::shared_ptr<const Static::Mission> Mission;
    std::shared_ptr<const Static::MessageCategory> Category;
    std::shared_ptr<const Static::ResourceDetail> Resource;
    std::int64_t Last = 0;
};

template <>
const RecordTable& Wire<Reward>() {
    static const RecordTable table = TableFor<Reward>({
        {"technology", &Reward::Technology, TechnologyConverter()},
        {"perhaps", &Reward::PerhapsTechnology, TechnologyConverter::IgnoreDefaultId()},
        {"item", &Reward::Item, ItemConverter()},
        {"officer", &Reward::Officer, OfficerConverter()},
        {"mission", &Reward::Mission, MissionConverter()},
        {"category", &Reward::Category, MessageCategoryConverter()},
        {"resource", &Reward::Resource, ResourceTypeToResourceConverter()},
        {"last", &Reward::Last},
    });
    return table;
}

namespace {

using testing::Contains;
using testing::Each;
using testing::ElementsAre;
using testing::EndsWith;
using testing::IsEmpty;
using testing::Not;
using testing::SizeIs;

struct JoinedServer final : IJoinedServer {
    std::string AccountGroup() const override { return "practice"; }
    const std::optional<GameVersion>& Version() const override { return Told; }
    std::optional<GameVersion> Told;
};

/// The parts of a game scene that hold the static data.
struct Scene {
    Scene(ZornaApiService& api, const INetworkModel& network, DiskCache& cache, const TestTexts& languages,
        JoinedServer& server)
        : Data(network)
        , CacheManager(languages, server, cache)
        , Controller(api, cache, CacheManager, languages, server, Settings, Data) {}

    StaticSettingsModel Settings;
    StaticData Data;
    GameCacheManager CacheManager;
    StaticEndpointController Controller;
};

class StaticDataTest : public GameServerTest {
protected:
    /// Starts the game anew, as the game scene does. Gives the static sets that the server was asked for.
    std::vector<std::string> Start() {
        Joined.Told = Await(Api.GetVersionAsync("en-GB", {}))->GetOrThrow<GameVersion>();
        Server.ForgetRequests();
        Game.reset();
        Game = std::make_unique<Scene>(Api, Network, Cache, Language, Joined);
        auto& load = Game->Controller;
        EXPECT_TRUE(Await(load.GetStaticSettingsAsync({})).IsSuccess());
        Game->CacheManager.ValidateStaticDataCache();
        EXPECT_TRUE(Await(load.LoadSets({})).IsSuccess());
        Cache.Flush();
        return AskedFor();
    }
    std::vector<std::string> AskedFor() const {
        std::vector<std::string> sets;
        for (const auto& request : Server.Requests()) {
            sets.push_back(request.Path + "?" + request.Query);
        }
        std::ranges::sort(sets);
        return sets;
    }
    std::vector<std::string> Files() const { return Cache.GetCacheDomainFiles("staticData/practice"); }
    std::string FileOf(std::string_view key) const {
        return Folder.Path / "cache/staticData/practice" / Game->CacheManager.GetCacheFileName(key);
    }
    std::string NameOfFirstTechnology() const { return Game->Data.StaticTechnologies->front()->Name; }

    RecordingReports Reports;
    DiskCache Cache{Folder.Path / "cache"};
    TestTexts Language;
    JoinedServer Joined;
    std::unique_ptr<Scene> Game;
};

TEST_F(StaticDataTest, AStartFetchesOnlyWhatTheDeviceDoesNotHave) {
    EXPECT_THAT(Start(), AllOf(SizeIs(13), Each(EndsWith("?locale=en_GB"))));
    EXPECT_EQ(NameOfFirstTechnology(), "Metal mine");
    EXPECT_THAT(Start(), IsEmpty());
    EXPECT_EQ(NameOfFirstTechnology(), "Metal mine");
    EXPECT_EQ(Game->Settings.Settings.Value()->Features.Version, SemanticVersion::Parse("12.4.0"));

    Language.Language = "de-DE";
    EXPECT_THAT(Start(), AllOf(SizeIs(13), Each(EndsWith("?locale=de_DE"))));
    EXPECT_EQ(NameOfFirstTechnology(), "Metallgrube");
    EXPECT_THAT(Files(), SizeIs(26));

    Server.Visit([](practice::World& world) { world.System.StaticDataHash = "practice-2"; });
    EXPECT_THAT(Start(), SizeIs(13));
    EXPECT_THAT(Files(), AllOf(SizeIs(13), Each(EndsWith("_practice-2"))));
}

TEST_F(StaticDataTest, DamageToTheCacheCostsOnlyANewFetch) {
    Start();
    std::filesystem::resize_file(FileOf("technologies"), 5000);
    // An app that was killed while writing leaves such a file behind.
    std::filesystem::rename(FileOf("items_v2"), FileOf("items_v2") + ".new");
    std::filesystem::resize_file(FileOf("items_v2") + ".new", 100);
    EXPECT_THAT(Start(), ElementsAre("static/items?locale=en_GB", "static/technologies?locale=en_GB"));
    EXPECT_THAT(Reports.reports, SizeIs(1));
    EXPECT_THAT(Files(), SizeIs(13));

    // A full disk.
    std::filesystem::remove(FileOf("officer"));
    std::filesystem::create_symlink("/dev/full", FileOf("officer") + ".new");
    EXPECT_THAT(Start(), ElementsAre("static/officers?locale=en_GB"));
    EXPECT_THAT(*Game->Data.StaticOfficers.operator->(), SizeIs(6));
    // The set is written once there is room.
    EXPECT_THAT(Start(), IsEmpty());
    EXPECT_THAT(Files(), SizeIs(13));
}

TEST_F(StaticDataTest, AnEmptySetIsKeptLikeAnyOther) {
    Server.Disturb({.Path = "static/technologies", .Body = "[]"});
    Start();
    EXPECT_THAT(Start(), IsEmpty());
}

TEST_F(StaticDataTest, AKillWhileWritingLeavesWholeFiles) {
    Start();
    const std::string key = Game->CacheManager.GetCacheFileName("technologies");
    const std::string text = *ReadFile(FileOf("technologies")) + std::string(3'000'000, ' ');
    int written[2];
    ASSERT_EQ(pipe(written), 0);
    const pid_t app = fork();
    if (app == 0) {
        DiskCache cache(Folder.Path / "cache");
        for (;;) {
            cache.WriteToCache("staticData/practice", key, text);
            cache.Flush();
            if (write(written[1], "w", 1) != 1) {
                _exit(1);
            }
        }
    }
    char once = 0;
    ASSERT_EQ(read(written[0], &once, 1), 1);
    kill(app, SIGKILL);
    waitpid(app, nullptr, 0);
    close(written[0]);
    close(written[1]);
    EXPECT_THAT(Start(), IsEmpty());
    EXPECT_THAT(Files(), SizeIs(13));
    EXPECT_THAT(Reports.reports, IsEmpty());
}

TEST_F(StaticDataTest, AnswersThatMakeNoSenseChangeNothing) {
    Start();
    const auto technologies = Game->Data.StaticTechnologies.Value();
    Joined.Told->StaticDataHash = "practice-2";
    auto& load = Game->Controller;

    Server.Disturb({.Path = "static/technologies", .Body = "null"});
    EXPECT_EQ(Await(load.GetStaticTechnologiesAsync({})).LocalizedError().Key, "E_CONVERTING_STATIC_TECHNOLOGY");
    EXPECT_EQ(Game->Data.StaticTechnologies.Value(), technologies);
    Server.Disturb({.Path = "static/missions", .Status = 404, .ErrorTypes = {"RESOURCE_NOT_FOUND"}});
    EXPECT_EQ(Await(load.GetStaticMissionsAsync({})).LocalizedError().Key, "RESOURCE_NOT_FOUND");
    EXPECT_THAT(Files(), Not(Contains(EndsWith("practice-2"))));

    // Without a hash nobody can say what is old.
    Joined.Told->StaticDataHash = "";
    const auto files = Files();
    Game->CacheManager.ValidateStaticDataCache();
    EXPECT_EQ(Files(), files);
}

TEST_F(StaticDataTest, AFreshCatalogueKeepsTheRecordsThatAreStillTheSame) {
    Start();
    const auto before = Game->Data.StaticTechnologies.Value();
    auto changed = practice::StaticSetIn("technologies", "en");
    changed[0]["name"] = "Deep mine";
    changed[1]["scrappable"] = true;
    changed.erase(2);
    changed.push_back(nullptr);
    Joined.Told->StaticDataHash = "practice-2";
    Server.Disturb({.Path = "static/technologies", .Body = changed.dump()});
    EXPECT_TRUE(Await(Game->Controller.GetStaticTechnologiesAsync({})).IsSuccess());
    const auto& after = Game->Data.StaticTechnologies.Value();
    ASSERT_EQ(after.size(), before.size() - 1);
    EXPECT_EQ(after[0]->Name, "Deep mine");
    EXPECT_TRUE(after[1]->Scrappable);
    EXPECT_EQ(after[2], before[3]);
}

TEST_F(StaticDataTest, NobodyAsksForWhatTheServerDoesNotHave) {
    Server.Visit([](practice::World& world) { world.StaticData.Settings.erase("features"); });
    EXPECT_THAT(Start(), AllOf(SizeIs(11), Not(Contains(testing::HasSubstr("lifeforms")))));
    EXPECT_FALSE(Game->Settings.IsAllianceClassEnabled().Value());
}

template <Enumeration E>
void ExpectAll(const SharedRecords<Static::Technology>& catalogue) {
    for (const EnumMember& member : TableOf<E>().Members()) {
        const auto technology = std::ranges::find(catalogue, member.value, &Static::Technology::Id);
        if (member.name == "Unknown") {
            continue;
        }
        ASSERT_NE(technology, catalogue.end()) << member.name;
        EXPECT_EQ((*technology)->QualifiedName, member.WireText());
        EXPECT_EQ((*technology)->GetSprite(), TableOf<E>().Sprite(member));
        EXPECT_EQ((*technology)->GetSprite()->Name, (*technology)->GetSpriteName());
    }
}

TEST_F(StaticDataTest, TheClientKnowsEveryTechnologyOfTheServer) {
    Start();
    const auto& catalogue = Game->Data.StaticTechnologies.Value();
    ExpectAll<BuildingTypes>(catalogue);
    ExpectAll<ResearchTypes>(catalogue);
    ExpectAll<ShipTypes>(catalogue);
    ExpectAll<DefenseTypes>(catalogue);
    ExpectAll<MissileTypes>(catalogue);
    for (const auto& technology : catalogue) {
        EXPECT_TRUE(technology->GetSprite()) << technology->ToString();
        EXPECT_NE(technology->BuildPages.at(0), BuildPage::Unknown) << technology->ToString();
        for (const auto& prerequisite : technology->Prerequisites) {
            for (const auto& [level, id] : prerequisite.Requirements) {
                EXPECT_NE(std::ranges::find(catalogue, id, &Static::Technology::Id), catalogue.end()) << id;
            }
        }
    }
}

TEST_F(StaticDataTest, IdsBecomeTheRecordsThatEverybodyHolds) {
    const std::string json = R"({"technology":206,"perhaps":0,"item":"friends","officer":12,"mission":8,"category":21,)"
                             R"("resource":"darkMatter","last":7})";
    const auto before = FromJson<Reward>(json);
    EXPECT_EQ(before->Technology, nullptr);
    EXPECT_EQ(before->Last, 7);
    EXPECT_THAT(Reports.reports, IsEmpty());

    Start();
    const auto reward = FromJson<Reward>(json);
    EXPECT_EQ(reward->Technology->ShipType(), ShipTypes::Cruiser);
    EXPECT_EQ(reward->PerhapsTechnology, nullptr);
    EXPECT_EQ(reward->Item->Name, "Two cups");
    EXPECT_EQ(reward->Officer->Type(), StaticOfficerType::CommandingStaff);
    EXPECT_EQ(reward->Mission->Type(), MissionTypes::Recycle);
    EXPECT_EQ(reward->Category->Type, MessageCategoryType::OwnCombatReports);
    EXPECT_EQ(reward->Resource->DisplayName, "Dide Zizara");
    EXPECT_EQ(ToJson(*reward), R"({"technology":206,"perhaps":null,"item":"friends","officer":12,"mission":null,)"
                               R"("category":"OwnCombatReports","resource":null,"last":7})");
    const auto planet = FromJson<SpaceObject>(
        R"({"buffs":[{"itemId":"friends"}],"requiredShips":[{"technologyId":209}],"availableMissions":[{"missionId":8}]})");
    EXPECT_EQ(planet->Buffs.at(0).Item, reward->Item);
    EXPECT_EQ(planet->RequiredShips.at(0).Technology->ShipType(), ShipTypes::Recycler);
    EXPECT_EQ(planet->AvailableMissions.at(0).MissionDetail, reward->Mission);
    EXPECT_THAT(Reports.reports, IsEmpty());

    const auto unknown = FromJson<Reward>(
        R"({"technology":0,"perhaps":null,"item":"","officer":"x","mission":null,"resource":"gold","last":7})");
    EXPECT_EQ(unknown->Technology, nullptr);
    EXPECT_EQ(unknown->Last, 7);
    std::vector<ReportExtras> extras;
    for (const auto& report : Reports.reports) {
        extras.push_back(report.Extras);
    }
    const auto value = [](TextParameter id) { return ReportExtras{{"value", std::move(id)}}; };
    EXPECT_THAT(
        extras, ElementsAre(value(std::int64_t{0}), value(""), value(std::int64_t{-1}), value(std::int64_t{9})));
}

TEST_F(StaticDataTest, AnItemFindsItsPictureAndItsCategories) {
    Start();
    const auto& items = Game->Data.Items.Value();
    Static::Item item = *items.front();
    item.CategoryIds = {"fleet", "gone", "special"};
    EXPECT_THAT(item.Categories(),
        ElementsAre(Static::ShopCategory{"fleet", "Fleet"}, Static::ShopCategory{"special", "Special"}));
    EXPECT_EQ(items.back()->ImageData().FileName, "PlayerProfile/Animated/northern-lights.webm");
    EXPECT_TRUE(items.back()->ImageData().IsAssetBundle());

    const RemoteImageData picture = item.ImageData();
    EXPECT_EQ(picture.FileName, "metal-10.ppm");
    DownloadClient download(Transport);
    EXPECT_THAT(Await(download.GetAsync(picture.Base + picture.FileName, {}, {}))->Payload(),
        testing::StartsWith("P6 96 96 255\n"));
}

TEST(StaticSettingsTest, WhatTheServerDoesNotTellKeepsItsDefault) {
    const auto settings = FromJson<StaticSettings>(
        R"({"player":{},"debris":null,"general":{"speedfactor":1.5,"speedfactorResearch":2}})");
    EXPECT_EQ(settings->Player.NoobProtectionOutlawTimeInDays, 7);
    EXPECT_EQ(settings->General.SpeedFactorResearch, 2) << "one odd number costs nothing else";
    EXPECT_EQ(
        FromJson<StaticSettings>(R"({"player":{"newbieOutlawTimeInDays":0}})")->Player.NoobProtectionOutlawTimeInDays,
        0);
    for (const auto& [version, canJoin, hasAvatars] : {std::tuple("11.0.0", false, false),
             {"11.0.0-rc.1", false, false}, {"11.0.1", true, false}, {"12.0.0", true, false}, {"12.0.1", true, true}}) {
        const Static::Features features{.Version = SemanticVersion::Parse(version)};
        EXPECT_EQ(features.CanJoinUnionFromFleetDetails(), canJoin) << version;
        EXPECT_EQ(features.AvatarsSupported(), hasAvatars) << version;
    }
}

TEST(GamesOwnWordsTest, TheClientCallsThingsAsTheGameDoes) {
    // The records that the game has, and a text that speaks of them.
    const struct {
        const char* Set;
        int Id;
        const char* Key;
    } spoken[] = {
        {"characterClasses", 1, "General.PlayerClass.Collector"},
        {"characterClasses", 2, "General.PlayerClass.General"},
        {"characterClasses", 3, "General.PlayerClass.Discoverer"},
        {"officers", 2, "COMMANDER_REQUIRED"},
        {"technologies", 42, "Galaxy.Phalanx"},
        {"technologies", 43, "HomeWorld.JumpGate"},
        {"technologies", 124, "AstrophysicsRequired"},
        {"technologies", 208, "Relocation.NotPossible.NoColonyShip"},
        {"technologies", 209, "Simulator.Recyclers"},
        {"technologies", 210, "Galaxy.Spy"},
        {"technologies", 503, "LOCA_TASK_SEND_MISSILE"},
        {"missions", 2, "Mission.AcsAttack"},
        {"missions", 4, "Mission.Deployment"},
        {"missions", 5, "Mission.AcsDefend"},
        {"missions", 6, "Mission.Espionage"},
        {"missions", 7, "Mission.Colonization"},
        {"missions", 8, "Mission.Harvesting"},
        {"missions", 9, "Mission.Destroy"},
    };
    for (const char* language : {"de-DE", "en-GB"}) {
        WordTables::SelectLanguage(language);
        for (const auto& [set, id, key] : spoken) {
            for (const practice::Json& thing : practice::StaticSetIn(set, language)) {
                if (thing.value("id", thing.value("Id", thing.value("officerId", 0))) == id) {
                    EXPECT_THAT(ToLower(WordTables::Text(key)),
                        testing::HasSubstr(ToLower(thing.at("name").get<std::string>())))
                        << key;
                }
            }
        }
    }
}

}  // namespace
}  // namespace zorna
