/*
 * Times how long thirteen cached sets of static data take to become records, against simdjson
 * parsing the same files alone. FilledCache writes the practice data to a temporary folder,
 * flushes them and removes the folder at the end of its scope. The first benchmark reads each set
 * back by its type through the cache, and the second loads the files by their paths.
 */
#include <benchmark/benchmark.h>
#include <simdjson.h>
#include <unistd.h>

#include <array>
#include <filesystem>

#include "api/staticdata/StaticData.h"
#include "api/staticdata/records/StaticSettings.h"
#include "core/logging/Log.h"
#include "core/storage/DiskCache.h"
#include "practice/game/staticdata/Sets.h"

namespace zorna::bench {
namespace {

// Drops what is logged, so that writing a log is no part of the measured time.
struct NoLog final : ILogHandler {
    void Write(LogType, std::string_view) override {}
    void LogException(const std::exception_ptr&) override {}
};

constexpr std::string_view kDomain = "staticData";

/// The cache as the first start of the game leaves it.
struct FilledCache {
    FilledCache() {
        SetLogHandler(std::make_shared<NoLog>());
        Cache.WriteToCache(kDomain, "settings", practice::DefaultSettings().dump());
        for (const char* set : {"technologies", "resources", "missions", "npcs", "items", "itemCategories", "officers",
                 "messageCategories", "lifeforms", "characterClasses", "allianceClasses", "onboardingRewards"}) {
            Cache.WriteToCache(kDomain, set, practice::StaticSetIn(set, "en_GB").dump());
        }
        // The files must be complete before they are read, as the second benchmark opens them
        // without going through the cache.
        Cache.Flush();
    }
    // A copy would remove the same folder, perhaps while the other one still reads from it.
    FilledCache(const FilledCache&) = delete;
    FilledCache& operator=(const FilledCache&) = delete;
    ~FilledCache() { std::filesystem::remove_all(Folder); }

    // Has to be declared before Cache, which is built from it, as members are initialised in the
    // order of their declaration. The process id keeps runs at the same time apart.
    const std::filesystem::path Folder =
        std::filesystem::temp_directory_path() / ("zorna-bench-" + std::to_string(getpid()));
    DiskCache Cache{Folder};
};

template <class... T>
bool ReadAll(const DiskCache& cache, const std::pair<const char*, std::optional<T>*>&... sets) {
    // The fold over && reads the sets in the order given and stops at the first that yields
    // nothing; the optionals after it stay empty.
    return ((*sets.second = cache.LoadFromCache<T>(kDomain, sets.first)).has_value() && ...);
}

// Deduces T from the variable, so the record type is named only where that is declared. The result
// points to records, which must outlive it.
template <class T>
std::pair<const char*, std::optional<T>*> Into(const char* set, std::optional<T>& records) {
    return {set, &records};
}

void ReadStaticDataFromTheCache(benchmark::State& state) {
    const FilledCache filled;
    for (auto _ : state) {
        std::optional<StaticSettings> settings;
        std::optional<SharedRecords<Static::Technology>> technologies;
        std::optional<SharedRecords<Static::ResourceDetail>> resources;
        std::optional<SharedRecords<Static::Mission>> missions;
        std::optional<std::vector<Static::NPC>> npcs;
        std::optional<SharedRecords<Static::Item>> items;
        std::optional<Static::ShopCategories> categories;
        std::optional<SharedRecords<StaticOfficer>> officers;
        std::optional<SharedRecords<Static::MessageCategory>> messages;
        std::optional<std::vector<Static::Lifeform>> lifeforms;
        std::optional<std::vector<Static::CharacterClass>> classes;
        std::optional<StaticAllianceClasses> allianceClasses;
        std::optional<std::vector<Static::OnboardingReward>> rewards;
        // ReadAll has to come first: technologies may be dereferenced only once it has a value.
        // The size then catches a set that was read but is too short.
        if (!ReadAll(filled.Cache, Into("settings", settings), Into("technologies", technologies),
                Into("resources", resources), Into("missions", missions), Into("npcs", npcs), Into("items", items),
                Into("itemCategories", categories), Into("officers", officers), Into("messageCategories", messages),
                Into("lifeforms", lifeforms), Into("characterClasses", classes),
                Into("allianceClasses", allianceClasses), Into("onboardingRewards", rewards)) ||
            technologies->size() < 180) {
            state.SkipWithError("the static data were not read");
        }
        // The game keeps what it has read.
        state.PauseTiming();
        // These two are released while the timing is paused. The other optionals are destroyed at
        // the end of the body, after it has resumed.
        technologies.reset();
        items.reset();
        // The allocator tidies up at the next large request.
        benchmark::DoNotOptimize(std::make_unique<std::array<char, 100'000>>());
        state.ResumeTiming();
    }
}
BENCHMARK(ReadStaticDataFromTheCache)->Unit(benchmark::kMicrosecond);

/// What the line above is measured by: it may take twice as long.
void ParseStaticDataWithSimdjsonAlone(benchmark::State& state) {
    const FilledCache filled;
    // Listed once outside the loop, so that only loading and parsing are timed.
    const auto files = filled.Cache.GetCacheDomainFiles(kDomain);
    simdjson::dom::parser parser;
    for (auto _ : state) {
        for (const std::string& file : files) {
            benchmark::DoNotOptimize(parser.load(file).error());
        }
    }
}
BENCHMARK(ParseStaticDataWithSimdjsonAlone)->Unit(benchmark::kMicrosecond);

}  // namespace
}  // namespace zorna::bench
