#include <fmt/format.h>
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "core/enums/EnumTable.h"
#include "core/enums/Technologies.h"
#include "core/json/BuildTypeForm.h"
#include "core/json/Json.h"
#include "core/json/Record.h"
#include "core/json/TextOrForm.h"
#include "core/tests/RecordingReports.h"

namespace zorna {

enum class Place { Planet = 1, DebrisField, Moon, Unknown = -1 };

struct Position {
    std::int64_t Galaxy = 1;
    std::int64_t System = 1;
    bool operator==(const Position&) const = default;
};

struct Colony {
    std::string Name;
    Place Kind = Place::Unknown;
    Position Coordinates;
    std::optional<std::int32_t> Union;
    std::vector<Position> Neighbours;
    double Temperature = 20;
    bool HasJumpGate = false;
    std::shared_ptr<const Position> Origin;
    bool operator==(const Colony&) const = default;
};

/// Members whose keys only differ in their middle.
struct Stores {
    std::int64_t Metal = 0;
    std::int64_t Coral = 0;
    bool operator==(const Stores&) const = default;
};

template <>
const EnumTable& TableOf<Place>() {
    using enum Place;
    static const EnumTable table(Unknown,
        {
            {Unknown, "Unknown"},
            {Planet, "Planet", {.wire = "planet"}},
            {DebrisField, "DebrisField", {.wire = "debris"}},
            {Moon, "Moon"},
        });
    return table;
}

template <>
const RecordTable& Wire<Position>() {
    static const RecordTable table = TableFor<Position>({{"galaxy", &Position::Galaxy}, {"system", &Position::System}});
    return table;
}

template <>
const RecordTable& Wire<Stores>() {
    static const RecordTable table =
        TableFor<Stores>({{"amountOfMetalOnMoons", &Stores::Metal}, {"amountOfCoralOnMoons", &Stores::Coral}});
    return table;
}

template <>
const RecordTable& Wire<Colony>() {
    static const RecordTable table = TableFor<Colony>({
        {"name", &Colony::Name},
        {"type", &Colony::Kind},
        {"coordinates", &Colony::Coordinates},
        {"unionId", &Colony::Union, FieldOption::LeaveOutWhenAbsent},
        {"neighbours", &Colony::Neighbours},
        {"temperature", &Colony::Temperature},
        {"hasJumpGate", &Colony::HasJumpGate},
        {"origin", &Colony::Origin},
    });
    return table;
}

namespace {

TEST(JsonTest, ARecordTravelsThereAndBack) {
    const Colony colony{"Au\"relia\n\x01 \xc3\xa9", Place::Moon, {4, 221}, 7, {{1, 2}, {3, 4}}, -12.5, true,
        std::make_shared<Position>()};
    const auto text = ToJson(colony);
    ASSERT_TRUE(text);
    const auto back = FromJson<Colony>(*text);
    ASSERT_TRUE(back);
    EXPECT_EQ(*back->Origin, *colony.Origin);
    EXPECT_EQ(ToJson(*back), text);
    EXPECT_EQ(ToJson(Colony{}), R"({"name":"","type":"Unknown","coordinates":{"galaxy":1,"system":1},"neighbours":[],)"
                                R"("temperature":20,"hasJumpGate":false,"origin":null})");
}

TEST(JsonTest, ABrokenCharacterCostsNothingElse) {
    const std::pair<const char*, const char*> cases[] = {
        {"a\xff\xc3 b", "a\uFFFD\uFFFD b"},
        {R"(\ud83d, \ude80\ud83d\ude80\ud83d\ud83d\ude80\n)", "\uFFFD, \uFFFD\U0001F680\uFFFD\U0001F680\n"},
        {R"(\\ud83d\ud83d)", R"(\ud83d)"
                             "\uFFFD"},
    };
    for (const auto& [json, name] : cases) {
        const auto colonies = FromJson<std::vector<Colony>>(fmt::format(R"([{{"name":"{}"}},{{"name":"ä"}}])", json));
        ASSERT_TRUE(colonies) << json;
        EXPECT_EQ((*colonies)[0].Name, name);
        EXPECT_EQ((*colonies)[1].Name, "ä");
    }
}

TEST(JsonTest, LongKeysAreComparedInFull) {
    EXPECT_EQ(FromJson<Stores>(R"({"amountOfTotalOnMoons":3,"amountOfCoralOnMoons":2,"amountOfMetalOnMoons":1})"),
        (Stores{1, 2}));
}

struct ReadCase {
    const char* json;
    Colony expected;
};

TEST(JsonTest, ReadsWhatServersSendWithItsLeniencies) {
    const ReadCase cases[] = {
        {R"({})", {}},
        {R"({"":1,"n":"short"})", {}},
        {R"({"unknown":{"deep":[1,{}]},"NAME":"x","type":"PLANET"})", {.Name = "x", .Kind = Place::Planet}},
        {R"({"type":"comet","name":null,"coordinates":null,"neighbours":null,"unionId":null,"origin":null})", {}},
        {R"({"type":2,"coordinates":{"system":"17","galaxy":3.0}})",
            {.Kind = Place::DebrisField, .Coordinates = {3, 17}}},
        {R"({"hasJumpGate":"true","temperature":7,"name":12})", {.Name = "12", .Temperature = 7, .HasJumpGate = true}},
    };
    for (const auto& [json, expected] : cases) {
        const auto colony = FromJson<Colony>(json);
        ASSERT_TRUE(colony) << json;
        EXPECT_EQ(*colony, expected) << json;
    }
}

TEST(JsonTest, HostileTextsAreRefusedWithAReason) {
    const std::pair<std::string, const char*> cases[] = {
        {"", "JSON"},
        {"null", "is not a value"},
        {R"({"name":"Aurelia","coordinates":{"gal)", "JSON"},
        {R"({"coordinates":{"galaxy":null}})", "coordinates galaxy is not a whole number"},
        {R"({"coordinates":{"galaxy":99999999999999999999999}})", "JSON"},
        {R"({"unionId":4294967296})", "unionId is not a number in range"},
        {R"({"neighbours":[{},{"system":1.5}]})", "neighbours 1 system is not a whole number"},
        {R"({"hasJumpGate":{}})", "hasJumpGate is not a flag"},
        {R"({"name":"\ud83)", "JSON"},
        {std::string(5000, '['), "JSON"},
        {"[" + std::string(99, '['), "JSON"},
        {std::string(100, '[') + std::string(100, ']'), "is not an object"},
    };
    for (const auto& [json, expected] : cases) {
        std::string problem;
        EXPECT_FALSE(FromJson<Colony>(json, &problem)) << json;
        EXPECT_THAT(problem, testing::HasSubstr(expected)) << json;
    }
}

TEST(JsonTest, ABuildTypeNamesItsShipyard) {
    using enum ShipyardType;
    const std::tuple<const char*, BuildTypes, ShipyardType> cases[] = {
        {R"("ship")", BuildTypes::Ship, PrimaryShipyard},
        {R"("ship_2nd")", BuildTypes::Ship, MechaShipyard},
        {R"("building_2nd")", BuildTypes::Building, None},
        {R"("Ship")", BuildTypes::Unknown, None},
        {"[7]", BuildTypes::Unknown, None},
    };
    RecordingReports reports;
    for (const auto& [json, type, shipyard] : cases) {
        EXPECT_EQ(FromJson<BuildType>(json), (BuildType{type, shipyard})) << json;
    }
    EXPECT_EQ(reports.reports.size(), 1);
    EXPECT_EQ(BuildType{BuildTypes::Ship}.GetBuildTypeStringForShipyard(MechaShipyard), "ship_2nd");
}

TEST(JsonTest, ATextMayStandWhereAnObjectDoes) {
    using Read = std::vector<TextOr<UnreadObject>>;
    EXPECT_EQ(
        FromJson<Read>(R"([{"a": [1]}, "success", [{}], 7])"), (Read{UnreadObject{R"({"a":[1]})"}, "success", "", ""}));
    const auto place = FromJson<TextOr<Position>>(R"({"system":7})");
    EXPECT_EQ(std::get<Position>(*place).System, 7);
    EXPECT_EQ(ToJson(*place), R"({"galaxy":1,"system":7})");
}

TEST(JsonTest, WhatJsonCannotHoldIsNotWritten) {
    EXPECT_EQ(ToJson(std::string("\xff")), std::nullopt);
    EXPECT_EQ(ToJson(1.0 / 0.0), std::nullopt);
}

}  // namespace
}  // namespace zorna
