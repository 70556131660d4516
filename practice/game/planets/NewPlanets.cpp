#include "core/enums/Technologies.h"
#include "practice/game/Planets.h"
#include "practice/game/fleets/Wrecks.h"

namespace zorna::practice {
namespace {

using namespace std::chrono_literals;

Json RecordOf(const char* name, Place place, const char* look, int size, int coldest, int warmest) {
    return {{"name", name}, {"type", "planet"}, {"coordinates", place}, {"imageInformation", look},
        {"isSkinAnimated", false}, {"size", size}, {"temperature", {{"min", coldest}, {"max", warmest}}}};
}

}  // namespace

Json TemperatureAt(const Place& place) {
    const std::int64_t warmest = 190 - 24 * place.Position;
    return {{"min", warmest - 40}, {"max", warmest}};
}

Json MoonOf(const Json& planet, const char* name, const char* look, std::int64_t size) {
    Json moon = planet;
    moon.update({{"type", "moon"}, {"name", name}, {"imageInformation", look}, {"size", size}});
    return moon;
}

std::vector<Planet> NewPlanets() {
    const Json aurelia = RecordOf("Aurelia", {4, 221, 7}, "terra-4711", 12800, -12, 28);
    const Json kestrel = RecordOf("Kestrel", {4, 221, 4}, "desert-2", 11300, 52, 96);
    const Json newHarbour = RecordOf("New Harbour", {2, 108, 6}, "jungle-3", 12100, 18, 58);
    return {
        {.Id = 1,
            .Record = aurelia,
            .Fields = 188,
            .Lifeform = 3,
            .Has = {{1, 24}, {2, 21}, {3, 18}, {4, 25}, {12, 12}, {14, 10}, {21, 12}, {22, 11}, {23, 10}, {24, 7},
                {31, 12}, {34, 2}, {36, 5}, {44, 8}, {202, 180}, {203, 96}, {204, 1402}, {205, 402}, {206, 318},
                {207, 40}, {209, 60}, {210, 120}, {211, 8}, {212, 60}, {213, 22}, {215, 35}, {217, 210}, {401, 850},
                {402, 400}, {403, 120}, {404, 60}, {405, 45}, {406, 12}, {407, 1}, {408, 1}, {502, 30}, {503, 12},
                {13101, 43}, {13102, 41}, {13103, 12}, {13104, 6}, {13105, 4}, {13106, 22}, {13107, 9}, {13108, 7},
                {13109, 5}, {13110, 3}, {13201, 7}, {13202, 6}, {13203, 5}, {13204, 4}, {13205, 3}, {13206, 4},
                {13207, 5}, {13208, 2}},
            .Stock = {{"metal", 1241500}, {"crystal", 842300}, {"deuterium", 300000}, {"population", 4820000},
                {"food", 96400}}},
        {.Id = 2,
            .Record = MoonOf(aurelia, "Lantern", "moon-12", 8420),
            .Fields = 1,
            .Has = {{14, 4}, {21, 2}, {22, 1}, {41, 5}, {42, 3}, {43, 1}, {202, 40}, {204, 250}, {206, 60}, {210, 15}},
            .Stock = {{"metal", 9200}, {"crystal", 6100}, {"deuterium", 24800}}},
        // Nearly all fields of this planet are built on.
        {.Id = 3,
            .Record = kestrel,
            .Fields = 141,
            .Lifeform = 2,
            .Has = {{1, 23}, {2, 19}, {3, 12}, {4, 22}, {12, 6}, {14, 10}, {21, 8}, {22, 9}, {23, 8}, {24, 6}, {31, 9},
                {34, 1}, {44, 6}, {202, 25}, {204, 60}, {212, 120}, {401, 300}, {402, 80}, {502, 10}, {12101, 30},
                {12102, 31}, {12103, 5}, {12104, 2}, {12201, 3}, {12202, 2}, {12203, 1}, {12204, 1}},
            .Stock = {{"metal", 512000}, {"crystal", 245000}, {"deuterium", 61000}, {"population", 480000},
                {"food", 9000}}},
        {.Id = 4,
            .Record = MoonOf(kestrel, "Ash", "moon-7", 6210),
            .Fields = 1,
            .Has = {{14, 2}, {41, 3}, {43, 1}},
            .Stock = {{"metal", 3100}, {"crystal", 2900}}},
        // The items that help this planet's mines end soon.
        {.Id = 5,
            .Record = RecordOf("Thule", {4, 223, 9}, "ice-9", 13900, -94, -51),
            .Fields = 210,
            .Lifeform = 1,
            .Has = {{1, 18}, {2, 16}, {3, 17}, {4, 20}, {14, 7}, {21, 5}, {22, 7}, {23, 6}, {24, 7}, {31, 5}, {202, 12},
                {212, 85}, {210, 5}, {401, 120}, {402, 40}, {11101, 22}, {11102, 23}, {11103, 3}, {11201, 1}},
            .Stock = {{"metal", 121000}, {"crystal", 88000}, {"deuterium", 143000}, {"population", 98000},
                {"food", 2100}},
            .Buffs = {{"metal-10", DeviceTime() + 9min}, {"deuterium-30", DeviceTime() + 50h}}},
        {.Id = 6,
            .Record = newHarbour,
            .Fields = 176,
            .Lifeform = 2,
            .Has = {{1, 15}, {2, 13}, {3, 10}, {4, 19}, {14, 5}, {21, 6}, {22, 5}, {23, 4}, {24, 3}, {31, 3}, {36, 2},
                {202, 8}, {204, 31}, {401, 60}, {12101, 18}, {12102, 18}},
            .Stock = {{"metal", 61000}, {"crystal", 32000}, {"deuterium", 12000}, {"population", 40000}, {"food", 900}},
            .WreckField = WreckFieldOf(WrecksOf(LastLosses(), RepairableAt(2)), DeviceTime() - kSinceLastLosses)},
        // This planet was settled yesterday; nobody lives there yet.
        {.Id = 7,
            .Record = RecordOf("Cold Comfort", {1, 44, 12}, "gas-5", 14600, -138, -98),
            .Fields = 224,
            .Has = {{1, 3}, {2, 1}, {4, 3}},
            .Stock = {{"metal", 1800}, {"crystal", 950}}},
        // This planet has too little energy, too little food, and full storages.
        {.Id = 8,
            .Record = RecordOf("Tidewater", {1, 44, 8}, "ocean-6", 12400, 4, 41),
            .Fields = 168,
            .Lifeform = 1,
            .Has = {{1, 16}, {2, 14}, {3, 9}, {4, 13}, {14, 4}, {21, 2}, {22, 3}, {23, 3}, {24, 2}, {31, 1}, {202, 4},
                {11101, 24}, {11102, 18}},
            .Stock = {{"metal", 45000}, {"crystal", 45000}, {"deuterium", 11000}, {"population", 130000}}},
        {.Id = 9,
            .Record = MoonOf(newHarbour, "Gull", "moon-3", 4900),
            .Fields = 1,
            .Has = {},
            .Stock = {{"metal", 400}}},
    };
}

PlanetState::PlanetState()
    : Researches{{106, 10}, {108, 11}, {109, 12}, {110, 12}, {111, 13}, {113, 12}, {114, 8}, {115, 14}, {117, 11},
          {118, 8}, {120, 12}, {121, 7}, {122, 9}, {123, 2}, {124, 11}} {}

}  // namespace zorna::practice
