#include <gmock/gmock.h>
#include <gtest/gtest.h>
#include <signal.h>
#include <sys/wait.h>
#include <unistd.h>

#include <atomic>
#include <filesystem>
#include <fstream>

#include "core/storage/CryptHelper.h"
#include "core/storage/CustomPlanetSortOrder.h"
#include "core/storage/DiskCache.h"
#include "core/storage/FilePreferences.h"
#include "core/storage/GameInstallationProvider.h"
#include "core/storage/JsonPlayerPrefsSerializer.h"
#include "core/storage/MemoryPreferences.h"
#include "core/storage/StoredValue.h"
#include "core/tests/RecordingReports.h"
#include "core/time/FrameLoop.h"

namespace zorna {
namespace {

struct StorageTest : testing::Test {
    StorageTest() { std::filesystem::remove_all(folder); }
    ~StorageTest() override { std::filesystem::remove_all(folder); }

    void WriteFile(const std::string& text) const {
        std::filesystem::create_directories(folder);
        std::ofstream(path, std::ios::binary) << text;
    }
    static std::string ReadFile(const std::string& file) {
        std::ifstream stream(file, std::ios::binary);
        return {std::istreambuf_iterator<char>(stream), {}};
    }

    const std::filesystem::path folder =
        std::filesystem::temp_directory_path() / ("zorna-storage-" + std::to_string(getpid()));
    const std::string path = folder / "preferences";
    FrameLoop frames;
};

TEST_F(StorageTest, KeepsEveryKindOfValue) {
    const std::string odd = "tab\t line\n back\\slash \\n \xC3\xA9";
    {
        FilePreferences preferences(path);
        preferences.Set("old", 1);
        preferences.Flush();
        preferences.Set(odd, odd);
        preferences.Set("id", std::numeric_limits<std::int64_t>::min());
        preferences.Set("scale", 0.1);
        preferences.Remove("old");
    }
    const FilePreferences preferences(path);
    EXPECT_EQ(preferences.Get<std::string>(odd), odd);
    EXPECT_EQ(preferences.Get<std::int64_t>("id"), std::numeric_limits<std::int64_t>::min());
    EXPECT_EQ(preferences.Get<double>("scale"), 0.1);
    EXPECT_FALSE(preferences.Has("old"));
    EXPECT_EQ(preferences.Get<std::string>("id", "a number is no text"), "a number is no text");
}

TEST_F(StorageTest, AKillKeepsTheChangesOfAFrameTogether) {
    constexpr std::int64_t kFlushed = 10;
    int frame[2];
    ASSERT_EQ(pipe(frame), 0);
    const pid_t app = fork();
    if (app == 0) {
        FilePreferences preferences(path);
        preferences.Set("bulk", std::string(100'000, 'x'));
        for (std::int64_t i = 1;; ++i) {
            preferences.Set("first", i);
            preferences.Set("last", i);
            frames.RunFrame();
            if (i == kFlushed) {
                preferences.Flush();
            }
            if (write(frame[1], "f", 1) != 1) {
                _exit(1);
            }
        }
    }
    for (std::int64_t i = 0; i < 2 * kFlushed; ++i) {
        char end = 0;
        ASSERT_EQ(read(frame[0], &end, 1), 1);
    }
    kill(app, SIGKILL);
    waitpid(app, nullptr, 0);
    close(frame[0]);
    close(frame[1]);

    const FilePreferences preferences(path);
    EXPECT_GE(preferences.Get<std::int64_t>("first"), kFlushed);
    EXPECT_EQ(preferences.Get<std::int64_t>("first"), preferences.Get<std::int64_t>("last"));
}

TEST_F(StorageTest, OfADamagedFileStaysWhatCanBeRead) {
    const std::pair<std::string, bool> damaged[] = {{"", false}, {std::string(64, '\0'), false},
        {"{\"a\": 1}\n", false}, {"i a\t1x\nend 1\n", false}, {"t a\t\\x\nend 1\n", false}, {"t a\tcut sho", false},
        {"i a\t1\n", true}, {"i a\t1\ni c\t", true}, {"i c\t?\ni a\t1\nend 2\n", true}};
    for (const auto& [text, isReadable] : damaged) {
        WriteFile(text);
        for (int start = 0; start < 3; ++start) {
            EXPECT_EQ(FilePreferences(path).Has("a"), isReadable) << text;
        }
        EXPECT_EQ(ReadFile(path + ".damaged"), text);
    }
}

TEST_F(StorageTest, AFileThatCannotBeReadForAMomentLosesNothing) {
    std::filesystem::create_directories(path);
    FilePreferences preferences(path);
    preferences.Set("session", "a new guest");
    preferences.Set("sound", 1);
    preferences.Flush();
    std::filesystem::remove(path);
    WriteFile("t session\tnova\nend 1\n");
    preferences.Flush();
    for (const auto& read :
        {FilePreferences(path).Get<std::string>("session"), preferences.Get<std::string>("session")}) {
        EXPECT_EQ(read, "nova");
    }
    EXPECT_TRUE(FilePreferences(path).Has("sound"));
}

TEST_F(StorageTest, WhatTheDiskRefusedIsWrittenLater) {
    WriteFile("");
    const std::string below = path + "/preferences";
    FilePreferences preferences(below);
    preferences.Set("a", 1);
    preferences.Flush();
    EXPECT_FALSE(FilePreferences(below).Has("a"));
    std::filesystem::remove(path);
    preferences.Flush();
    EXPECT_TRUE(FilePreferences(below).Has("a"));
}

TEST_F(StorageTest, TheCacheKeepsFilesAcrossStarts) {
    const std::string bytes("\0\xff\n", 3);
    const std::string file = path + "/Settings/UI/Menu";
    {
        DiskCache cache(path);
        EXPECT_FALSE(cache.LoadFromCache("Settings/UI", "Menu"));
        cache.WriteToCache("Settings/UI", "Menu", "old");
        cache.WriteToCache("Settings/UI", "Menu", bytes);
        cache.WriteToCache("Settings", "Sound.txt", "on");
        EXPECT_EQ(cache.LoadFromCache("Settings/UI", "Menu"), bytes);
    }
    DiskCache cache(path);
    EXPECT_EQ(cache.LoadFromCache("Settings/UI", "Menu"), bytes);
    EXPECT_EQ(ReadFile(file), bytes);

    cache.WriteToCache("Settings", "Volume", "3");
    EXPECT_THAT(cache.GetCacheDomainFiles("Settings/"),
        testing::ElementsAre(path + "/Settings/Sound.txt", file, path + "/Settings/Volume"));
    EXPECT_THAT(cache.GetCacheDomainFiles("Planets"), testing::IsEmpty());

    EXPECT_TRUE(cache.DeleteFromCache(file));
    EXPECT_FALSE(cache.LoadFromCache("Settings/UI", "Menu"));
    EXPECT_FALSE(cache.DeleteFromCache(file));
    cache.Flush();
    EXPECT_FALSE(std::filesystem::exists(file));
}

TEST_F(StorageTest, AFileThatIsBeingWrittenIsOneFile) {
    DiskCache cache(path);
    for (int i = 0; i < 100; ++i) {
        cache.WriteToCache("a", "b", std::to_string(i));
        EXPECT_THAT(cache.GetCacheDomainFiles("a"), testing::ElementsAre(path + "/a/b"));
    }
}

TEST_F(StorageTest, NoNameLeadsOutOfTheCache) {
    WriteFile("secret");
    DiskCache cache(folder / "cache");
    cache.WriteToCache("a", "b", "");
    cache.Flush();
    const std::pair<std::string, std::string> names[] = {{"..", "preferences"}, {"a/../..", "preferences"},
        {"a", "../../preferences"}, {folder, "preferences"}, {"a", path}, {"a", ".."}, {"a", ""}, {"a", "b\n"}};
    for (const auto& [domain, name] : names) {
        EXPECT_FALSE(cache.LoadFromCache(domain, name)) << domain << " " << name;
        cache.WriteToCache(domain, name, "overwritten");
        cache.WriteToCache("a", "b", "");
    }
    for (const char* domain : {"..", "a/../..", "a\n"}) {
        EXPECT_THAT(cache.GetCacheDomainFiles(domain), testing::IsEmpty()) << domain;
    }
    EXPECT_FALSE(cache.DeleteFromCache(path));
    EXPECT_FALSE(cache.DeleteFromCache(folder / "cache" / "a" / ".." / ".." / "preferences"));
    cache.Flush();
    EXPECT_EQ(ReadFile(path), "secret");
    EXPECT_EQ(cache.GetCacheDomainFiles("a"), std::vector(1, (folder / "cache/a/b").string()));
}

TEST_F(StorageTest, WhatAFullDiskRefusesIsWrittenOnceThereIsRoom) {
    std::atomic<int> refusals = 0;
    DiskCache cache(path, [&refusals] { ++refusals; });
    cache.WriteToCache("a", "b", "old");
    cache.Flush();
    const std::filesystem::path inTheWay = path + "/a/b.new";
    std::filesystem::create_directory(inTheWay);
    cache.WriteToCache("a", "b", "new");
    std::filesystem::create_directories(path + "/a/picture.new");
    cache.WriteToCache("a", "picture", "large", Refused::Drop);
    cache.Flush();
    EXPECT_FALSE(cache.LoadFromCache("a", "picture")) << "what can be fetched again takes no memory";
    EXPECT_GT(refusals, 0);
    EXPECT_EQ(ReadFile(path + "/a/b"), "old");
    EXPECT_EQ(cache.LoadFromCache("a", "b"), "new");

    std::filesystem::remove(inTheWay);
    std::filesystem::create_symlink("/dev/full", inTheWay);
    cache.Flush();
    EXPECT_FALSE(std::filesystem::exists(inTheWay)) << "half a file would take the last room";
    cache.Flush();
    EXPECT_EQ(ReadFile(path + "/a/b"), "new");
}

TEST_F(StorageTest, UnreadableJsonIsReportedAndCountsAsMissing) {
    RecordingReports reports;
    DiskCache cache(path);
    cache.WriteToCache("a", "b", "[1,2");
    EXPECT_FALSE(cache.LoadFromCache<std::vector<std::int64_t>>("a", "b"));
    EXPECT_EQ(reports.reports.size(), 1);
    cache.WriteToCache("a", "b", "[1,2]");
    EXPECT_EQ(cache.LoadFromCache<std::vector<std::int64_t>>("a", "b"), (std::vector<std::int64_t>{1, 2}));

    MemoryPreferences preferences;
    const JsonPlayerPrefsSerializer ledger(preferences, "Ledger");
    using Purchases = std::vector<std::string>;
    EXPECT_EQ(ledger.Deserializer<Purchases>(), Purchases());
    for (const std::string damaged : {"[\"first", "[\"second"}) {
        preferences.Set("Ledger", damaged);
        EXPECT_EQ(ledger.Deserializer<Purchases>(), Purchases());
        ledger.Serialize(Purchases{"third"});
    }
    EXPECT_EQ(ledger.Deserializer<Purchases>(), Purchases{"third"});
    EXPECT_EQ(preferences.Get<std::string>("Ledger.damaged"), "[\"first");
    EXPECT_EQ(preferences.Get<std::string>("Ledger.damaged+"), "[\"second");
    EXPECT_EQ(reports.reports.size(), 3);
}

TEST(StoredValueTest, TheDefaultHoldsUntilThePlayerChooses) {
    enum class Order { ByName, ByAge };
    MemoryPreferences preferences;
    for (const Order chosen : {Order::ByAge, Order::ByName, Order::ByName}) {
        StoredValue<Order> order(preferences, "Order", Order::ByAge);
        EXPECT_EQ(order.Value(), chosen);
        EXPECT_EQ(preferences.Has("Order"), chosen == Order::ByName);
        order = Order::ByName;
    }
}

TEST_F(StorageTest, PlanetsStandInTheOrderThatTheirPlayerGaveThem) {
    struct Planet {
        std::int64_t Id;
    };
    using Planets = std::vector<std::shared_ptr<const Planet>>;
    const auto sorted = [](const std::string& account) {
        Planets planets{nullptr};
        for (const std::int64_t id : {1, 2, 3}) {
            planets.push_back(std::make_shared<Planet>(id));
        }
        std::ranges::sort(planets, CustomPlanetSortOrder::GetInstance(account));
        std::string ids;
        for (const auto& planet : planets) {
            ids += planet ? std::to_string(planet->Id) : "-";
        }
        return ids;
    };
    const DiskCache cache(path);
    CustomPlanetSortOrder::GetInstance("first").Save({3, 1});
    EXPECT_EQ(sorted("first"), "312-");
    EXPECT_EQ(sorted("second"), "123-");
    EXPECT_EQ(sorted("first"), "312-");
}

TEST(CryptHelperTest, GivesTheDigestInHexadecimal) {
    EXPECT_EQ(CryptHelper::Md5("message digest"), "F96B697D7CB7938D525A2F31AAF161D0");
}

TEST(GameInstallationProviderTest, MakesTheIdOnce) {
    MemoryPreferences preferences;
    preferences.Set("wm-installation-id", "");
    const std::string id = GameInstallationProvider(preferences).InstallationId();
    EXPECT_THAT(id, testing::MatchesRegex("[0-9a-f]{8}-[0-9a-f]{4}-4[0-9a-f]{3}-[89ab][0-9a-f]{3}-[0-9a-f]{12}"));
    EXPECT_EQ(GameInstallationProvider(preferences).InstallationId(), id);
    MemoryPreferences others;
    EXPECT_NE(GameInstallationProvider(others).InstallationId(), id);
}

}  // namespace
}  // namespace zorna
