/*
 * Compares reading about 2.8 MB of JSON into typed records with merely parsing it, once by
 * simdjson and once by QJsonDocument. The Wire specialisations tie the JSON keys to struct members
 * for FromJson. All three benchmarks read the same text, which Planets builds on its first call
 * and then keeps.
 */
#include <benchmark/benchmark.h>
#include <fmt/format.h>
#include <simdjson.h>

#include <QJsonDocument>

#include "core/json/Json.h"
#include "core/json/Record.h"

namespace zorna::bench {
namespace {

struct Coordinate {
    std::int64_t Galaxy = 0, System = 0, Position = 0;
};
struct Range {
    std::int64_t Min = 0, Max = 0;
};
struct Amount {
    std::string Name;
    std::int64_t Amount = 0;
};
struct Planet {
    std::int64_t Id = 0;
    std::string Name;
    std::string Type;
    Coordinate Coordinates;
    Range Fields;
    Range Temperature;
    std::int64_t Diameter = 0;
    std::vector<Amount> Resources;
    bool HasJumpGate = false;
};

}  // namespace
}  // namespace zorna::bench

namespace zorna {

// A specialisation has to stand in a namespace that encloses its template, so bench is closed and
// reopened around these.
template <>
const RecordTable& Wire<bench::Coordinate>() {
    using bench::Coordinate;
    static const RecordTable table = TableFor<Coordinate>(
        {{"galaxy", &Coordinate::Galaxy}, {"system", &Coordinate::System}, {"position", &Coordinate::Position}});
    return table;
}
template <>
const RecordTable& Wire<bench::Range>() {
    using bench::Range;
    static const RecordTable table = TableFor<Range>({{"min", &Range::Min}, {"max", &Range::Max}});
    return table;
}
template <>
const RecordTable& Wire<bench::Amount>() {
    using bench::Amount;
    static const RecordTable table = TableFor<Amount>({{"name", &Amount::Name}, {"amount", &Amount::Amount}});
    return table;
}
// Planet nests the records above, whose specialisations stand first: the language wants them
// declared before a use that would instantiate the template.
template <>
const RecordTable& Wire<bench::Planet>() {
    using bench::Planet;
    static const RecordTable table =
        TableFor<Planet>({{"id", &Planet::Id}, {"name", &Planet::Name}, {"type", &Planet::Type},
            {"coordinates", &Planet::Coordinates}, {"fields", &Planet::Fields}, {"temperature", &Planet::Temperature},
            {"diameter", &Planet::Diameter}, {"resources", &Planet::Resources}, {"hasJumpGate", &Planet::HasJumpGate}});
    return table;
}

namespace bench {
namespace {

/// 2.8 MB of planets, as a server would send them.
const std::string& Planets() {
    static const std::string text = [] {
        std::string json = "[";
        // The size is tested before each planet is added, so the text ends with a whole planet,
        // slightly above the limit.
        for (std::int64_t i = 0; json.size() < 2'800'000; ++i) {
            // Varies the numbers from planet to planet, yet gives the same text in each run. For i
            // = 2 it is 15838, which makes galaxy 7, system 369 and position 13.
            const std::int64_t mix = (i * 7919) % 100'000'007;
            // The first placeholder is the comma between planets, left empty for i = 0. Doubled
            // braces come out as single ones.
            json += fmt::format(
                R"({}{{"id":{},"name":"Colony {}","type":"planet","coordinates":{{"galaxy":{},"system":{},"position":{}}},)"
                R"("fields":{{"min":{},"max":{}}},"temperature":{{"min":-12,"max":28}},"diameter":12800,"resources":[)"
                R"({{"name":"metal","amount":{}}},{{"name":"crystal","amount":{}}},{{"name":"deuterium","amount":{}}}],)"
                R"("hasJumpGate":false}})",
                i == 0 ? "" : ",", 33'600'000 + i, i, mix % 9, mix % 499, mix % 15, mix % 200, mix % 300, mix, mix * 3,
                mix / 2);
        }
        return json + "]";
    }();
    return text;
}

void ReadPlanetsIntoRecords(benchmark::State& state) {
    for (auto _ : state) {
        auto planets = FromJson<std::vector<Planet>>(Planets());
        // Three resources in the last planet show that the reading got to the end of the array.
        if (!planets || planets->back().Resources.size() != 3) {
            state.SkipWithError("the planets were not read");
        }
        benchmark::DoNotOptimize(planets);
    }
}
BENCHMARK(ReadPlanetsIntoRecords)->Unit(benchmark::kMillisecond);

void ParsePlanetsWithSimdjsonAlone(benchmark::State& state) {
    // Kept across the iterations, so that simdjson can reuse its buffers instead of allocating
    // them for each parse.
    simdjson::dom::parser parser;
    for (auto _ : state) {
        benchmark::DoNotOptimize(parser.parse(Planets()).error());
    }
}
BENCHMARK(ParsePlanetsWithSimdjsonAlone)->Unit(benchmark::kMillisecond);

void ParsePlanetsWithQJsonDocumentAlone(benchmark::State& state) {
    // The conversion copies the text, so it stays outside the timed loop.
    const QByteArray text = QByteArray::fromStdString(Planets());
    for (auto _ : state) {
        benchmark::DoNotOptimize(QJsonDocument::fromJson(text));
    }
}
BENCHMARK(ParsePlanetsWithQJsonDocumentAlone)->Unit(benchmark::kMillisecond);

}  // namespace
}  // namespace bench
}  // namespace zorna
