/*
 * Lists the items, their categories and the rewards of the first days as Json, in the language
 * asked for. ItemsIn crosses every kind with every grade, adds a few single items, and sends each
 * through ItemOf, which gives all of them the same shape and adds the categories that depend on
 * the id. The category ids tie items to ItemCategoriesIn, so both have to use the same strings.
 * The tables are kept in both languages, and a text is chosen only when a list is made.
 */
#include <fmt/format.h>

#include <vector>

#include "practice/game/staticdata/Sets.h"
#include "practice/game/staticdata/Text.h"

namespace zorna::practice {
namespace {

// The client knows these two by their ids.
constexpr const char* kAllItems = "d8d49c315fa620d9c7f1f19963970dea59a0e3be";
// Given by ItemOf and named by ItemCategoriesIn; no kind lists it among its own categories.
constexpr const char* kTopOffers = "c18170d3125b9941ef3a86bd28dded7bf2066a6a";

// Id is only the first half of an item's id; the strength follows after a dash, as in "metal-10".
// Each language needs its own place for the strength in Does.
struct Kind {
    const char* Id;
    Text Name;
    Text Does;  ///< with the place of its strength
    std::vector<std::string> Categories;
};
struct Grade {
    const char* Rarity;
    Text Name;
    // One number for all kinds; the text of the kind gives it its unit. 30 means 30 % more metal,
    // but 30 minutes off a building and 30 more fields.
    int Strength;
};

/// All kinds of items. Every kind comes in every grade.
const std::vector<Kind>& Kinds() {
    static const std::vector<Kind> kinds{
        {"metal", {"Metal drill", "Metallbohrer"},
            {"The planet's metal mine yields {} % more for a week.",
                "Die Metallgrube des Planeten bringt eine Woche lang {} % mehr."},
            {"resources"}},
        {"crystal", {"Crystal saw", "Kristallsäge"},
            {"The planet's crystal mine yields {} % more for a week.",
                "Die Kristallgrube des Planeten bringt eine Woche lang {} % mehr."},
            {"resources"}},
        {"deuterium", {"Deuterium filter", "Deuteriumfilter"},
            {"The planet's synthesizer yields {} % more for a week.",
                "Das Deuteriumwerk des Planeten bringt eine Woche lang {} % mehr."},
            {"resources"}},
        {"energy", {"Mirror field", "Spiegelfeld"},
            {"The planet has {} % more energy for a week.", "Der Planet hat eine Woche lang {} % mehr Energie."},
            {"resources"}},
        {"building", {"Night builders", "Nachtbautrupp"},
            {"Takes {} minutes off the building that is under way.", "Nimmt dem laufenden Bau {} Minuten ab."},
            {"construction"}},
        {"research", {"Lost notebook", "Verlorenes Notizbuch"},
            {"Takes {} minutes off the research that is under way.", "Nimmt der laufenden Forschung {} Minuten ab."},
            {"construction"}},
        {"ships", {"Spare crew", "Ersatzmannschaft"},
            {"Takes {} minutes off the ships that are being built.", "Nimmt den Schiffen im Bau {} Minuten ab."},
            {"construction", "fleet"}},
        {"fields", {"New ground", "Neuer Grund"},
            {"The planet gets {} more fields for good.", "Der Planet bekommt für immer {} Felder mehr."},
            {"construction"}},
        {"wings", {"Fleet pennant", "Flottenwimpel"},
            {"Fleets that start at the planet fly {} % faster for a week.",
                "Flotten, die am Planeten starten, fliegen eine Woche lang {} % schneller."},
            {"fleet"}},
    };
    return kinds;
}

// The strengths must differ, as they alone tell the grades of a kind apart in the ids.
const std::vector<Grade>& Grades() {
    static const std::vector<Grade> grades{
        {"Common", {"plain", "einfach"}, 10},
        {"Uncommon", {"fine", "fein"}, 20},
        {"Rare", {"precious", "kostbar"}, 30},
        {"Epic", {"legendary", "sagenhaft"}, 50},
    };
    return grades;
}

Json ItemOf(const std::string& id, const std::string& name, const std::string& does,
    const std::vector<std::string>& categories, const char* rarity) {
    // A copy, so that the additions do not reach the shared table of kinds.
    std::vector<std::string> all = categories;
    // One item is new, and not counted to the category of all items yet.
    if (id != "metal-10") {
        all.insert(all.begin(), kAllItems);
    }
    // Goes by the id and not by the rarity: the rare grade of every kind ends in -30, while
    // "class-3" is rare, too, but no top offer. "ships-30" ends up with all items, construction,
    // fleet and top offers, in this order.
    if (id.ends_with("-30")) {
        all.emplace_back(kTopOffers);
    }
    // The names of the pictures follow from the id: "metal-10" gives "metal-10.ppm" and
    // "metal-10-small.ppm".
    return {{"id", id}, {"name", name}, {"staticDescription", does}, {"categories", all}, {"imageLarge", id + ".ppm"},
        {"imageSmall", id + "-small.ppm"}, {"rarity", rarity}};
}

}  // namespace

// Nine kinds in four grades make 36 items, kind by kind and from weak to strong; the three class
// items, the present and the skin bring the list to 41.
Json ItemsIn(const std::string& locale) {
    Json listed = Json::array();
    for (const Kind& kind : Kinds()) {
        for (const auto& [rarity, grade, strength] : Grades()) {
            // The text is known only at run time, so fmt::runtime is needed, and a broken place in
            // it shows up as an exception here and not when compiling.
            listed.push_back(ItemOf(fmt::format("{}-{}", kind.Id, strength),
                fmt::format("{} ({})", kind.Name.In(locale), grade.In(locale)),
                fmt::format(fmt::runtime(kind.Does.In(locale)), strength), kind.Categories, rarity));
        }
    }
    const std::pair<int, Text> classes[] = {{1, {"Old pickaxe", "Alte Spitzhacke"}},
        {2, {"Crested helmet", "Helm mit Kamm"}}, {3, {"Brass telescope", "Messingfernrohr"}}};
    const Text changes{"Makes you one of another class.", "Gibt dir eine andere Klasse."};
    // These have no strength, so their shared text goes out without formatting.
    for (const auto& [id, name] : classes) {
        listed.push_back(ItemOf(fmt::format("class-{}", id), name.In(locale), changes.In(locale), {"special"}, "Rare"));
    }
    const Text friendship{"Two cups", "Zwei Tassen"};
    const Text shared{"A present that only friends can give.", "Ein Geschenk, das nur Freunde machen können."};
    // "Buddy" is a rarity that none of the grades has.
    listed.push_back(ItemOf("friends", friendship.In(locale), shared.In(locale), {"special"}, "Buddy"));
    const Text skin{"Garden of lanterns", "Laternengarten"};
    const Text glows{"Turns the planet green, with lanterns in its trees.",
        "Lässt den Planeten ergrünen, mit Laternen in den Bäumen."};
    listed.push_back(ItemOf("northern-lights", skin.In(locale), glows.In(locale), {"special"}, "Epic"));
    // Only this item has the field, so it is added after ItemOf. It has to follow the push
    // directly, as back() means the item added last.
    listed.back()["animatedImage"] = "northern-lights";
    return listed;
}

Json ItemCategoriesIn(const std::string& locale) {
    // The order here is the order of the list. A new category in Kinds needs a row here, or its
    // items point to an id without a name.
    static const std::vector<std::pair<const char*, Text>> all{
        {kAllItems, {"All", "Alle"}},
        {kTopOffers, {"Top deals", "Angebote"}},
        {"resources", {"Resources", "Rohstoffe"}},
        {"construction", {"Construction", "Bau"}},
        {"fleet", {"Fleet", "Flotte"}},
        {"special", {"Special", "Besonderes"}},
    };
    Json listed = Json::array();
    for (const auto& [id, name] : all) {
        listed.push_back({{"id", id}, {"name", name.In(locale)}});
    }
    return listed;
}

Json OnboardingRewardsIn(const std::string& locale) {
    // The %s is no place for fmt and nothing is filled in here, so it stays in the text for the
    // caller.
    static const std::vector<std::pair<Text, Text>> days{
        {{"Ore for your next mine", "Erz für deine nächste Grube"},
            {"Metal and crystal, %s. Build something that lasts.", "Metall und Kristall, %s. Bau etwas, das bleibt."}},
        {{"Two small cargo ships", "Zwei kleine Frachter"},
            {"They carry what you have to where you need it.",
                "Sie bringen, was du hast, dorthin, wo du es brauchst."}},
        {{"Three espionage probes", "Drei Spionagesonden"},
            {"Good neighbours know each other.", "Gute Nachbarn kennen sich."}},
        {{"Five solar satellites", "Fünf Sonnensatelliten"},
            {"Light that no mine has to wait for.", "Licht, auf das keine Grube warten muss."}},
        {{"Three days with a commander", "Drei Tage mit einem Commander"},
            {"A helping hand on your bridge.", "Eine helfende Hand auf deiner Brücke."}},
        {{"A colony ship", "Ein Kolonieschiff"}, {"For a second world, %s.", "Für eine zweite Welt, %s."}},
        {{"A precious metal drill", "Ein kostbarer Metallbohrer"},
            {"It waits in your inventory.", "Er wartet im Inventar."}},
    };
    Json listed = Json::array();
    for (const auto& [title, description] : days) {
        // The type is one bit for each day, taken from the number of rewards already listed: the
        // first gets 1, the third 4, the seventh 64. A day put in between would shift the types of
        // all that follow.
        listed.push_back(
            {{"type", 1 << listed.size()}, {"title", title.In(locale)}, {"description", description.In(locale)}});
    }
    return listed;
}

}  // namespace zorna::practice
