#include "practice/game/staticdata/Technologies.h"

#include <fmt/format.h>

#include <map>
#include <set>

namespace zorna::practice {
namespace {

/// What the long description says beyond the short one.
const Text& More(const std::string& type) {
    static const std::map<std::string, Text> texts{
        {"building",
            {"Each level takes longer to build than the last and does more. It stays where it was built.",
                "Jede Stufe braucht länger als die vorige und leistet mehr. Das Gebäude bleibt, wo es steht."}},
        {"research",
            {"What one laboratory has learned, all your planets know. Only one research can run at a time.",
                "Was ein Forschungshaus lernt, wissen all deine Planeten. Es läuft immer nur eine Forschung."}},
        {"ship",
            {"Ships wait where they were built until you send them out. Their engines get faster with your research.",
                "Schiffe warten, wo sie gebaut wurden, bis du sie aussendest. Deine Forschung macht sie schneller."}},
        {"defense", {"Defences never leave their place. Most of those that fall are mended after the battle.",
                        "Verteidigungen verlassen ihren Platz nie. Die meisten werden nach der Schlacht geflickt."}},
        {"missile", {"A missile flies once. It takes room in the silo until then.",
                        "Eine Rakete fliegt einmal. Bis dahin braucht sie Platz im Schacht."}},
        {"lfbuilding",
            {"Only this lifeform can build it, and only where it lives. More of its people need more of its food.",
                "Nur diese Lebensform baut es, und nur, wo sie wohnt. Mehr Bewohner brauchen mehr Nahrung."}},
        {"lfresearch",
            {"It takes a slot of the planet's knowledge. You choose what goes there when the slot opens.",
                "Es belegt einen Platz im Wissen des Planeten. Du wählst, was dort steht, sobald er sich öffnet."}},
    };
    return texts.at(type);
}

Json Prerequisites(const Technology& technology) {
    Json required = Json::array();
    for (const int id : technology.Needs) {
        required.push_back({{"technologyId", id}, {"level", 2 * required.size() + 1}});
    }
    return required.empty() ? required : Json::array({{{"targetLevel", 1}, {"requiredTechnologies", required}}});
}

Json ToJson(const Technology& technology, const std::string& locale) {
    static const std::set<int> producers{1, 2, 3, 4, 12, 212, 217};
    const bool isShip = technology.Type == "ship";
    const bool isNpc = technology.SubTypes == std::vector<std::string>{"Npc"};
    const std::string& name = technology.Name.In(locale);
    const std::string& does = technology.Does.In(locale);
    return {
        {"id", technology.Id},
        {"type", technology.Type},
        {"qualifiedName", technology.QualifiedName},
        {"name", name},
        {"shortName", name},
        {"shortDesc", does},
        {"longDesc", fmt::format("{} {}", does, More(technology.Type).In(locale))},
        {"hiddenInTechnologyTree", isNpc},
        {"prerequisites", Prerequisites(technology)},
        {"subTypes", technology.SubTypes},
        {"buildPages", Json::array({technology.Page})},
        {"spaceObjectTypes", technology.Places},
        {"workload", producers.contains(technology.Id)},
        {"lifeformId", technology.Lifeform},
        {"scrappable", (isShip && !isNpc) || technology.Type == "defense"},
        {"specificData", technology.Values},
    };
}

}  // namespace

Json TechnologiesIn(const std::string& locale) {
    Json all = Json::array();
    for (const auto& kind : {Buildings(), Researches(), Ships(), Defences(), LifeformTechnologies()}) {
        for (const Technology& technology : kind) {
            all.push_back(ToJson(technology, locale));
        }
    }
    return all;
}

}  // namespace zorna::practice
