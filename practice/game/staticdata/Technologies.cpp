/*
 * Joins the technologies of all kinds into one list and turns it into JSON for a locale.
 * AllTechnologies gathers the kinds once; TechnologiesIn walks that list and passes each to
 * ToJson, which adds the story of its kind, its prerequisites and the answers of CanFly and
 * HasWorkload. The strings in Type and SubTypes pick the story and decide what can fly or be
 * scrapped, so they must match exactly. Effect, Share and Saves of the lifeform technologies stay
 * out of this JSON.
 */
#include "practice/game/staticdata/Technologies.h"

#include <fmt/format.h>

#include <algorithm>
#include <map>
#include <set>

namespace zorna::practice {
namespace {

/// How the long description goes on for every technology of a kind.
const Text& Story(const std::string& type) {
    // The keys are values of Technology::Type, except "stationary", which ToJson passes in place
    // of the type when the subtypes contain "Stationary".
    static const std::map<std::string, Text> texts{
        {"building",
            {"Each level takes longer to build than the last and does more. It stays where it was built and takes one "
             "of the planet's fields; most buildings can be torn down again to make room.",
                "Jede Stufe braucht länger als die vorige und leistet mehr. Das Gebäude bleibt, wo es steht, und "
                "belegt "
                "ein Feld des Planeten; die meisten lassen sich wieder abreißen, um Platz zu schaffen."}},
        {"research",
            {"What one laboratory has learned, all your planets know from that moment on. Only one research can run at "
             "a time, and the laboratory cannot be rebuilt meanwhile, so choose well before a long journey.",
                "Was ein Forschungshaus lernt, wissen von da an all deine Planeten. Es läuft immer nur eine Forschung, "
                "und solange wird das Haus nicht umgebaut; wähle also gut, ehe du auf eine lange Reise gehst."}},
        {"ship",
            {"Ships wait where they were built until you send them out. Their engines, guns and shields get better "
             "with your research, also those of ships that have served you since the first day.",
                "Schiffe warten, wo sie gebaut wurden, bis du sie aussendest. Triebwerke, Geschütze und Schilde werden "
                "mit deiner Forschung besser, auch die der Schiffe, die dir seit dem ersten Tag dienen."}},
        {"stationary",
            {"It stays at the planet where it was built and works by itself, day and night. More of them do more, as "
             "long as the planet has a use for them.",
                "Sie bleibt bei dem Planeten, an dem sie gebaut wurde, und arbeitet von selbst, Tag und Nacht. Mehr "
                "davon leisten mehr, solange der Planet sie brauchen kann."}},
        {"defense",
            {"Defences never leave their place. They cost no fuel and need no orders, and most of those that fall are "
             "mended after the battle without any work of yours.",
                "Verteidigungen verlassen ihren Platz nie. Sie kosten keinen Treibstoff und brauchen keine Befehle, "
                "und "
                "die meisten, die fallen, sind nach der Schlacht von selbst geflickt."}},
        {"missile",
            {"A missile flies once. It takes room in the silo until then, and larger ones take twice as much.",
                "Eine Rakete fliegt einmal. Bis dahin braucht sie Platz im Schacht, eine große doppelt so viel."}},
        {"lfbuilding",
            {"Only this lifeform can build it, and only on planets where it lives. More of its people need more room "
             "and more food, so let homes and fields grow together.",
                "Nur diese Lebensform baut es, und nur auf Planeten, wo sie wohnt. Mehr Bewohner brauchen mehr Platz "
                "und "
                "mehr Nahrung; lass Häuser und Felder also gemeinsam wachsen."}},
        {"lfresearch",
            {"It takes a slot of the planet's knowledge. You choose what goes there when the slot opens, and what one "
             "planet has chosen, another may decide differently.",
                "Es belegt einen Platz im Wissen des Planeten. Du wählst, was dort steht, sobald er sich öffnet, und "
                "was "
                "ein Planet gewählt hat, darf ein anderer anders entscheiden."}},
    };
    // Throws std::out_of_range for a type without a text, so a new type needs an entry above
    // before TechnologiesIn can list it.
    return texts.at(type);
}

Json Prerequisites(const Technology& technology) {
    Json required = Json::array();
    for (const int id : technology.Needs) {
        // The size is read before the push, so it is the place of the id in Needs. For research
        // 120 with {31, 113}, 31 gets NeededLevel(0) and 113 gets NeededLevel(1).
        required.push_back({{"technologyId", id}, {"level", NeededLevel(required.size())}});
    }
    // All needs go into one group for target level 1. Without any, the result is an empty array
    // and not a group with nothing in it.
    return required.empty() ? required : Json::array({{{"targetLevel", 1}, {"requiredTechnologies", required}}});
}

Json ToJson(const Technology& technology, const std::string& locale) {
    const bool isStationary = std::ranges::count(technology.SubTypes, "Stationary") > 0;
    // Npc must be the only subtype to hide a technology from the tree, whereas CanFly turns down a
    // ship that has it among others.
    const bool isNpc = technology.SubTypes == std::vector<std::string>{"Npc"};
    const std::string& name = technology.Name.In(locale);
    const std::string& does = technology.Does.In(locale);
    // In the long description the texts are arguments and not the format string, so percent signs
    // and braces in them stay as they are.
    return {
        {"id", technology.Id},
        {"type", technology.Type},
        {"qualifiedName", technology.QualifiedName},
        {"name", name},
        {"shortName", name},
        {"shortDesc", does},
        {"longDesc", fmt::format("{} {}", does, Story(isStationary ? "stationary" : technology.Type).In(locale))},
        {"hiddenInTechnologyTree", isNpc},
        {"prerequisites", Prerequisites(technology)},
        {"subTypes", technology.SubTypes},
        {"buildPages", Json::array({technology.Page})},
        {"spaceObjectTypes", technology.Places},
        {"workload", HasWorkload(technology)},
        {"lifeformId", technology.Lifeform},
        {"scrappable", CanFly(technology) || technology.Type == "defense" || technology.Type == "missile"},
        {"specificData", technology.Values},
    };
}

}  // namespace

// Either subtype, anywhere in the list, keeps a ship on the ground. ToJson relies on this to leave
// such ships out of what can be scrapped.
bool CanFly(const Technology& technology) {
    return technology.Type == "ship" && !std::ranges::count(technology.SubTypes, "Stationary") &&
           !std::ranges::count(technology.SubTypes, "Npc");
}

bool HasWorkload(const Technology& technology) {
    // Membership goes by id alone, whatever the type, so a further technology with a workload has
    // to be entered here by hand.
    static const std::set<int> producers{1, 2, 3, 4, 12, 212, 217};
    return producers.contains(technology.Id);
}

const Technologies& AllTechnologies() {
    // Built on the first call and kept, so the returned reference stays valid.
    // LifeformTechnologies runs inside this initialiser, and nothing it calls may come back to
    // AllTechnologies.
    static const Technologies all = [] {
        Technologies each;
        // This order is also the order of the JSON, since TechnologiesIn does not sort.
        for (const auto& kind : {Buildings(), Researches(), Ships(), Defences(), LifeformTechnologies()}) {
            each.insert(each.end(), kind.begin(), kind.end());
        }
        return each;
    }();
    return all;
}

Json TechnologiesIn(const std::string& locale) {
    Json all = Json::array();
    for (const Technology& technology : AllTechnologies()) {
        all.push_back(ToJson(technology, locale));
    }
    return all;
}

}  // namespace zorna::practice
