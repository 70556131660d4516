/*
 * Answers the sets that describe who plays and who helps: lifeforms, classes of players and
 * alliances, and officers. Each public function keeps its texts in both languages in a static
 * table, made on the first call, and builds a new JSON array in the table's order with the
 * language of the locale. The two kinds of classes share one converter. Bonuses and benefits are
 * sentences for display, so their numbers exist here only inside the text.
 */
#include <vector>

#include "practice/game/staticdata/Sets.h"
#include "practice/game/staticdata/Text.h"

namespace zorna::practice {
namespace {

struct Class {
    int Id;
    Text Name;
    std::vector<Text> Bonuses;
    // Ids of technologies tied to the class. The default lets the table in AllianceClassesIn leave
    // them out.
    std::vector<int> Technologies = {};
};

Json ClassesIn(const std::vector<Class>& all, const std::string& locale) {
    Json listed = Json::array();
    for (const auto& [id, name, bonuses, technologies] : all) {
        // The bonuses start as an empty array, so the key is there even for a class that has none.
        Json each{{"id", id}, {"name", name.In(locale)}, {"bonuses", Json::array()}};
        for (const Text& bonus : bonuses) {
            // The outer braces make an object and the inner ones its single pair. With one pair of
            // braces less, each item would be an array of two strings.
            each["bonuses"].push_back({{"description", bonus.In(locale)}});
        }
        for (const int technology : technologies) {
            // The key comes into being with the first push, so a class without technologies lacks
            // it altogether: the Collector gets [{"technologyId": 217}], the alliance classes get
            // no such key.
            each["technologies"].push_back({{"technologyId", technology}});
        }
        listed.push_back(std::move(each));
    }
    return listed;
}

}  // namespace

Json LifeformsIn(const std::string& locale) {
    struct Lifeform {
        int Id;
        Text Name, Is, Story;
    };
    // The ids are the numbers that Add in Lifeforms.cpp derives from the order of its tables, so
    // both must change together: id 3 here is the third list there, with buildings from 13101 on.
    static const std::vector<Lifeform> all{
        {1, {"Humans", "Menschen"}, {"Curious builders.", "Neugierige Baumeister."},
            {"They settle anywhere and learn fast. Wherever three of them meet, a school opens.",
                "Sie siedeln überall und lernen schnell. Wo drei sich treffen, entsteht eine Schule."}},
        {2, {"Lithari", "Lithari"}, {"Slow singers of stone.", "Langsame Sänger aus Stein."},
            {"They hear ore under the ground and call it up. No mine yields more than theirs.",
                "Sie hören das Erz in der Tiefe und rufen es herauf. Keine Grube bringt mehr als ihre."}},
        {3, {"Mechas", "Mechas"}, {"Machines that build machines.", "Maschinen, die Maschinen bauen."},
            {"They know no night. Their yards work on when all others sleep.",
                "Sie kennen keine Nacht. Ihre Werften arbeiten, wenn alle anderen schlafen."}},
        {4, {"Ostavi", "Ostavi"}, {"Gentle travellers.", "Sanfte Reisende."},
            {"They feel what waits between the stars. Expeditions come home with them.",
                "Sie spüren, was zwischen den Sternen wartet. Mit ihnen kehren Expeditionen heim."}},
    };
    Json listed = Json::array();
    for (const auto& [id, name, is, story] : all) {
        // The long text is the short one and the story, joined by a space, so a story need not
        // introduce its lifeform again. The highest level is 100 for all of them.
        listed.push_back({{"id", id}, {"name", name.In(locale)}, {"shortDesc", is.In(locale)},
            {"longDesc", is.In(locale) + " " + story.In(locale)}, {"maxLevel", 100}});
    }
    return listed;
}

Json CharacterClassesIn(const std::string& locale) {
    // 217, 218 and 219 go out as they are, without a look into the catalogue. Lifeform researches
    // refer to 218 and 219 as well, so a new number has to reach both places.
    static const std::vector<Class> all{
        {1, {"Collector", "Kollektor"},
            {{"Mines yield a fifth more.", "Gruben bringen ein Fünftel mehr."},
                {"Civil ships fly twice as fast.", "Zivile Schiffe fliegen doppelt so schnell."}},
            {217}},
        {2, {"General", "General"},
            {{"Warships burn half the deuterium.", "Kriegsschiffe verbrennen halb so viel Deuterium."},
                {"Two more fleets can be under way.", "Zwei Flotten mehr können unterwegs sein."}},
            {218}},
        {3, {"Discoverer", "Entdecker"},
            {{"Research takes a quarter less time.", "Forschung dauert ein Viertel kürzer."},
                {"Expeditions find half as much again.", "Expeditionen finden anderthalbmal so viel."}},
            {219}},
    };
    return ClassesIn(all, locale);
}

Json AllianceClassesIn(const std::string& locale) {
    static const std::vector<Class> all{
        {1, {"Warriors", "Krieger"},
            {{"One phalanx hears a whole system.", "Eine Phalanx hört ein ganzes System."},
                {"One tap spies on a whole system.", "Ein Tipp späht ein ganzes System aus."}}},
        {2, {"Traders", "Händler"}, {{"Every ship holds a tenth more.", "Jedes Schiff fasst ein Zehntel mehr."}}},
        {3, {"Researchers", "Forscher"},
            {{"New planets are a tenth larger.", "Neue Planeten sind ein Zehntel größer."}}},
    };
    return ClassesIn(all, locale);
}

Json OfficersIn(const std::string& locale) {
    struct Benefit {
        Text Name, Description;
    };
    struct Officer {
        int Id;
        Text Name, Description;
        std::vector<Benefit> Benefits;
    };
    // The ids are written out because they have gaps: after 6 comes 12, the staff made up of the
    // other five. It is an entry like the rest, and nothing here adds its benefits to theirs.
    static const std::vector<Officer> all{
        {2, {"Commander", "Commander"},
            {"Keeps every order in mind, also the next ones.", "Behält jeden Auftrag im Kopf, auch die nächsten."},
            {{{"Queues", "Bauschlangen"}, {"Five orders in place of two.", "Fünf Aufträge statt zwei."}}}},
        {3, {"Admiral", "Admiralin"}, {"Leads more fleets than anybody else.", "Führt mehr Flotten als jeder andere."},
            {{{"Fleets", "Flotten"}, {"Two more can be under way.", "Zwei mehr können unterwegs sein."}},
                {{"Expeditions", "Expeditionen"}, {"One more at a time.", "Eine mehr zur gleichen Zeit."}}}},
        {4, {"Engineer", "Ingenieur"}, {"Finds power where none was left.", "Findet Strom, wo keiner mehr war."},
            {{{"Energy", "Energie"}, {"A tenth more.", "Ein Zehntel mehr."}}}},
        {5, {"Geologist", "Geologin"}, {"Knows where to dig.", "Weiß, wo zu graben ist."},
            {{{"Mines", "Gruben"}, {"A tenth more.", "Ein Zehntel mehr."}}}},
        {6, {"Technocrat", "Technokratin"},
            {"Reads every paper before it is written.", "Liest jede Arbeit, ehe sie geschrieben ist."},
            {{{"Research", "Forschung"}, {"A quarter less time.", "Ein Viertel kürzer."}}}},
        {12, {"Commanding staff", "Führungsstab"},
            {"All five, who work better together.", "Alle fünf, die gemeinsam besser arbeiten."},
            {{{"Together", "Gemeinsam"}, {"One more fleet, and 2 % more from mines and power plants.",
                                             "Eine Flotte mehr, und 2 % mehr aus Gruben und Kraftwerken."}}}},
    };
    Json listed = Json::array();
    for (const auto& [id, name, description, benefits] : all) {
        // Made an array at once, so that an officer without benefits would be sent with [] and not
        // with null.
        Json gives = Json::array();
        for (const Benefit& benefit : benefits) {
            gives.push_back({{"name", benefit.Name.In(locale)}, {"description", benefit.Description.In(locale)}});
        }
        // The id travels as officerId, unlike in the lists of lifeforms and classes, where the key
        // is id.
        listed.push_back({{"officerId", id}, {"name", name.In(locale)}, {"description", description.In(locale)},
            {"benefits", gives}});
    }
    return listed;
}

}  // namespace zorna::practice
