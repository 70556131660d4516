#include "practice/game/introduction/Chapters.h"

#include "practice/game/Merchants.h"
#include "practice/game/planets/Orders.h"

namespace zorna::practice {
namespace {

Json Resources(std::initializer_list<std::pair<const char*, int>> amounts) {
    Json resources = Json::array();
    for (const auto& [resource, amount] : amounts) {
        resources.push_back({{"resource", resource}, {"amount", amount}});
    }
    return {{"type", "resources"}, {"resources", resources}};
}

Json Technology(int id, const char* type, int value) {
    return {{"type", "technology"}, {"technologies", {{{"technologyId", id}, {"type", type}, {"value", value}}}}};
}
Json Ships(int technology, int amount) { return Technology(technology, "additionalAmount", amount); }
Json MoreLevels(int technology, int levels) { return Technology(technology, "additionalLevel", levels); }

/// Asks for a level of a building, or for a unit.
ChapterAction Build(int technology, int level = 0) {
    Text name = TechnologyOf(technology).Name;
    Json details{{"technologyId", technology}};
    if (level > 0) {
        name = {name.English + ", level " + std::to_string(level), name.German + ", Stufe " + std::to_string(level)};
        details["level"] = level;
    } else {
        details["amount"] = 1;
    }
    return {.Type = "build_technology", .Name = std::move(name), .Details = std::move(details)};
}

ChapterAction Send(int mission, int ship, Text name, bool isCargoRequired = false) {
    return {.Type = "send_fleet",
        .Name = std::move(name),
        .Details = {{"missionId", mission}, {"requiresCargo", isCargoRequired},
            {"requiredTechnologies", {{{"technologyId", ship}, {"amount", 1}}}}}};
}

/// Gives all tasks and actions their ids, which say where they stand: 231 is the first action of the third task of the
/// second chapter.
std::vector<Chapter> Numbered(std::vector<Chapter> chapters) {
    int number = 0;
    for (Chapter& chapter : chapters) {
        chapter.Id = ++number;
        int task = 10 * chapter.Id;
        for (ChapterTask& each : chapter.Tasks) {
            each.Id = ++task;
            int action = 10 * each.Id;
            for (ChapterAction& step : each.Actions) {
                step.Id = ++action;
            }
        }
    }
    return chapters;
}

Chapter FirstLight() {
    return {.Name = {"First light", "Erstes Licht"},
        .Rewards = {Resources({{"metal", 1500}, {"crystal", 800}, {"darkMatter", 500}}), Ships(204, 2)},
        .Tasks = {
            {.Title = {"Good to have you here", "Schön, dass du da bist"},
                .Description = {"Whatever comes next stands here, Commander. One look, and your first delivery is "
                                "yours.",
                    "Was als Nächstes kommt, steht hier, Commander. Ein Blick, und die erste Lieferung gehört dir."},
                .Rewards = {Resources({{"metal", 300}, {"crystal", 200}})},
                .Actions = {{.Type = "set_ipi_mode", .Name = {"Look at your tasks", "Sieh dir deine Aufgaben an"}}}},
            {.Title = {"Metal for a beginning", "Metall für den Anfang"},
                .Description = {"Everything we build begins with metal. And no mine works in the dark.",
                    "Alles, was wir bauen, beginnt mit Metall. Und im Dunkeln arbeitet keine Mine."},
                .Rewards = {Resources({{"metal", 400}, {"crystal", 250}})},
                .Actions = {Build(1, 1), Build(4, 1)}},
            {.Title = {"What they will call it", "Wie sie es nennen werden"},
                .Description =
                    {"A world needs a name that people like to say. And they want to know what you stand for.",
                        "Eine Welt braucht einen Namen, den man gern sagt. Und alle wollen wissen, wofür du stehst."},
                .Rewards = {Resources({{"deuterium", 200}}), MoreLevels(22, 1), MoreLevels(23, 1)},
                .Actions = {{.Type = "rename_space_object",
                                .Name = {"Give your planet a name", "Gib deinem Planeten einen Namen"},
                                .Details = {{"spaceObjectTarget", "homeplanet"}}},
                    {.Type = "select_character_class", .Name = {"Choose your class", "Wähle deine Klasse"}}}},
        }};
}

Chapter AYardAmongTheStars() {
    return {.Name = {"A yard among the stars", "Eine Werft zwischen den Sternen"},
        .Rewards = {Resources({{"metal", 4000}, {"crystal", 2500}, {"darkMatter", 500}}), Ships(204, 3)},
        .Tasks = {
            {.Title = {"Light for the mines", "Licht für die Minen"},
                .Description = {"Three pits, one sun. Let them work together.",
                    "Drei Gruben, eine Sonne. Lass sie zusammenarbeiten."},
                .Rewards = {Resources({{"metal", 1500}, {"crystal", 900}})},
                .Actions = {Build(2, 1), Build(3, 1), Build(4, 3)}},
            {.Title = {"Metal for the hulls", "Metall für die Rümpfe"},
                .Description = {"Ships are made of patience. And of a lot of metal.",
                    "Schiffe bestehen aus Geduld. Und aus viel Metall."},
                .Rewards = {Resources({{"crystal", 1200}, {"deuterium", 1200}})},
                .Actions = {{.Type = "reach_resource_amount",
                    .Name = {"Store 2,000 metal", "Lagere 2.000 Metall"},
                    .Details = {{"resources", {{{"resource", "metal"}, {"amount", 2000}}}}}}}},
            {.Title = {"A yard of your own", "Eine eigene Werft"},
                .Description = {"Robots lay the keel, Commander. You only have to tell them where.",
                    "Roboter legen den Kiel, Commander. Du musst ihnen nur sagen, wo."},
                .Rewards = {Resources({{"metal", 2000}, {"crystal", 1000}}), MoreLevels(24, 1)},
                .Actions = {{.Type = "visit_tech_tree",
                                .Name = {"See what a shipyard needs", "Sieh nach, was eine Werft braucht"},
                                .Details = {{"technologyId", 21}}},
                    Build(14, 1), Build(21, 1)}},
            {.Title = {"First the questions", "Erst die Fragen"},
                .Description = {"Nobody builds an eye before he knows how to look. Ask the laboratory.",
                    "Niemand baut ein Auge, ehe er weiß, wie man schaut. Frag die Forscher."},
                .Rewards = {Resources({{"deuterium", 1500}}), MoreLevels(22, 1), MoreLevels(23, 1)},
                .Actions = {Build(31, 1), Build(106, 3)}},
        }};
}

Chapter TheFirstFlight() {
    return {.Name = {"The first flight", "Der erste Flug"},
        .Rewards = {Resources({{"deuterium", 6000}}), Ships(202, 4)},
        .Tasks = {
            {.Title = {"Eyes in the dark", "Augen im Dunkeln"},
                .Description = {"A probe is small, quick and very curious. Send one next door.",
                    "Eine Sonde ist klein, schnell und sehr neugierig. Schick eine nach nebenan."},
                .Rewards = {Resources({{"crystal", 3000}, {"deuterium", 4000}})},
                .Actions = {Build(210), Send(6, 210, {"Spy on a neighbour", "Spähe einen Nachbarn aus"})}},
            {.Title = {"Room for two", "Platz für zwei"},
                .Description =
                    {"Let us practise. Set out for a neighbour with a full hold, and call the ship back before "
                     "it arrives. All of it comes home.",
                        "Lass uns üben. Flieg mit vollem Laderaum zu einem Nachbarn, und ruf das Schiff zurück, ehe es "
                        "ankommt. Alles kommt wieder heim."},
                .Rewards = {Resources({{"metal", 3000}, {"crystal", 2500}})},
                .Actions = {Build(115, 3), Build(202),
                    Send(3, 202, {"Send a loaded small cargo ship", "Schick einen beladenen kleinen Frachter los"},
                        true),
                    {.Type = "recall_fleet",
                        .Name = {"Call the freight back home", "Ruf die Fracht wieder heim"},
                        .Details = {{"missionId", 3}}}}},
        }};
}

Chapter Neighbours() {
    return {.Name = {"Neighbours", "Nachbarn"},
        .Rewards = {Resources({{"darkMatter", 1000}}), MoreLevels(1, 2), MoreLevels(4, 2)},
        .Tasks = {
            {.Title = {"Nobody flies alone", "Niemand fliegt allein"},
                .Description = {"Somebody out there plays at the same hours as you.",
                    "Irgendjemand da draußen spielt zur selben Zeit wie du."},
                .Rewards = {Resources({{"deuterium", 1000}})},
                .Actions = {{.Type = "send_buddy_request",
                                .Name = {"Ask somebody to be your buddy", "Frag jemanden, ob ihr Freunde werdet"}},
                    {.Type = "join_alliance",
                        .Name = {"Apply to an alliance, or found one",
                            "Bewirb dich bei einer Allianz, oder gründe eine"}}}},
            {.Title = {"A fair exchange", "Ein fairer Tausch"},
                .Description =
                    {"He takes what you have too much of, and gives what you lack. What he costs you get back "
                     "from me.",
                        "Er nimmt, wovon du zu viel hast, und gibt, was dir fehlt. Was er kostet, bekommst du von mir "
                        "zurück."},
                .Rewards = {Resources({{"metal", 4000}, {"darkMatter", kPriceOfMerchant}})},
                .Actions = {{.Type = "call_resource_trader",
                    .Name = {"Trade with the merchant", "Tausche beim Händler"}}}},
        }};
}

Chapter AnotherPeople() {
    return {.Name = {"Another people", "Ein anderes Volk"},
        .Rewards = {Resources({{"metal", 40000}, {"crystal", 30000}, {"darkMatter", 1000}})},
        .Tasks = {
            {.Title = {"Who lives here", "Wer hier lebt"},
                .Description = {"This world has room for more than us.", "Diese Welt hat Platz für mehr als uns."},
                .Rewards = {Resources({{"metal", 15000}})},
                .Actions = {{.Type = "select_lifeform",
                    .Name = {"Choose a lifeform", "Wähle eine Lebensform"},
                    .Details = {{"spaceObjectTarget", "homeplanet"}}}}},
            {.Title = {"What they can teach us", "Was sie uns lehren"},
                .Description = {"They think slower than we do, and further.",
                    "Sie denken langsamer als wir, und weiter."},
                .Rewards = {Resources({{"crystal", 15000}})},
                .Actions = {{.Type = "unlock_lifeform_research_slot",
                                .Name = {"Make room for research", "Schaff Platz für Forschung"},
                                .Details = {{"slot", 1}}},
                    {.Type = "fill_lifeform_tech_slot",
                        .Name = {"Choose what they study", "Wähle, was sie erforschen"},
                        .Details = {{"slot", 1}}},
                    {.Type = "artifact_purchase",
                        .Name = {"Choose a research with artefacts", "Wähle eine Forschung mit Artefakten"}}}},
            {.Title = {"Somebody answers", "Jemand antwortet"},
                .Description = {"Search long enough, and the dark looks back.",
                    "Such lange genug, und das Dunkel schaut zurück."},
                .Rewards = {Resources({{"deuterium", 12000}})},
                .Actions = {{.Type = "mission_result",
                    .Name = {"Find a lifeform", "Finde eine Lebensform"},
                    .Details = {{"missionId", 18}, {"resultType", "lifeform_found"}}}}},
        }};
}

Chapter FarWorlds() {
    return {.Name = {"Far worlds", "Ferne Welten"},
        .Rewards = {Resources({{"darkMatter", 2500}}), Ships(206, 5)},
        .Tasks = {
            {.Title = {"A second sky", "Ein zweiter Himmel"},
                .Description = {"One world is a home. Two are the beginning of something.",
                    "Eine Welt ist ein Zuhause. Zwei sind der Anfang von etwas."},
                .Rewards = {Resources({{"metal", 30000}, {"crystal", 20000}})},
                .Actions = {Build(117, 3), Build(208),
                    Send(7, 208, {"Send a colony ship", "Schick ein Kolonieschiff los"}),
                    {.Type = "modify_resource_settings",
                        .Name = {"Throttle the metal mine of a colony", "Drossle die Metallgrube einer Kolonie"},
                        .Details = {{"technologyId", 1}, {"spaceObjectTarget", "colony"}}}}},
            {.Title = {"Room for better things", "Platz für Besseres"},
                .Description = {"What stands in the way may go.", "Was im Weg steht, darf gehen."},
                .Rewards = {Resources({{"deuterium", 20000}})},
                .Actions = {{.Type = "demolish_technology",
                    .Name = {"Tear down a level of the solar plant", "Reiß eine Stufe des Sonnenfelds ab"},
                    .Details = {{"technologyId", 4}, {"spaceObjectTarget", "homeplanet"}}}}},
        }};
}

}  // namespace

const std::vector<Chapter>& Chapters() {
    static const std::vector<Chapter> chapters =
        Numbered({FirstLight(), AYardAmongTheStars(), TheFirstFlight(), Neighbours(), AnotherPeople(), FarWorlds()});
    return chapters;
}

}  // namespace zorna::practice
