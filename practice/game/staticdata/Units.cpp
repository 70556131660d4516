#include "practice/game/staticdata/Technologies.h"

namespace zorna::practice {
namespace {

/// The values of a defence. The larger it is, the more it bears; guns and hold are shares of its size.
Json Defence(int size, int guns, int shields) {
    return {{"baseStructuralIntegrity", 700 * size * size}, {"baseShieldStrength", 15 * size * shields},
        {"baseAttackStrength", 18 * size * guns}};
}

Json Ship(int size, int guns, int hold, int speed) {
    Json values = Defence(size, guns, size);
    values.update(
        {{"baseCargoCapacity", 400 * size * hold}, {"baseSpeed", 1100 * speed}, {"baseFuelCapacity", 6 * size * size}});
    return values;
}

}  // namespace

Technologies Ships() {
    const std::vector<std::string> civil{"Civil"};
    const std::vector<std::string> combat{"Combat"};
    const std::vector<std::string> stationary{"Civil", "Stationary"};
    const std::vector<std::string> everywhere{"planet", "moon"};
    Technologies ships{
        {202, "transporterSmall", {"Small cargo ship", "Kleiner Frachter"},
            {"Quick to build and quick to arrive.", "Schnell gebaut und schnell am Ziel."}, {21, 115}, {}, civil,
            everywhere, Ship(2, 0, 6, 6)},
        {203, "transporterLarge", {"Large cargo ship", "Großer Frachter"},
            {"Carries a planet's harvest in one flight.", "Trägt die Ernte eines Planeten in einem Flug."}, {21, 115},
            {}, civil, everywhere, Ship(4, 0, 9, 5)},
        {204, "fighterLight", {"Light fighter", "Leichter Jäger"},
            {"Small, cheap and never alone.", "Klein, billig und nie allein."}, {21, 115}, {}, combat, everywhere,
            Ship(1, 3, 1, 9)},
        {205, "fighterHeavy", {"Heavy fighter", "Schwerer Jäger"},
            {"More armour for pilots who come home.", "Mehr Panzer für Piloten, die heimkehren."}, {21, 117}, {},
            combat, everywhere, Ship(2, 4, 1, 8)},
        {206, "cruiser", {"Cruiser", "Kreuzer"}, {"Hunts swarms of small ships.", "Jagt Schwärme kleiner Schiffe."},
            {21, 117}, {}, combat, everywhere, Ship(4, 5, 2, 10)},
        {207, "battleship", {"Battleship", "Schlachtschiff"},
            {"The backbone of every large fleet.", "Das Rückgrat jeder großen Flotte."}, {21, 118}, {}, combat,
            everywhere, Ship(6, 6, 2, 7)},
        {215, "interceptor", {"Battlecruiser", "Schlachtkreuzer"},
            {"Reaches its prey before help does.", "Ist bei der Beute, ehe Hilfe kommt."}, {21, 118, 120}, {}, combat,
            everywhere, Ship(7, 6, 1, 8)},
        {211, "bomber", {"Bomber", "Bomber"},
            {"Made to break what stands on the ground.", "Gebaut, um zu brechen, was am Boden steht."}, {21, 122}, {},
            combat, everywhere, Ship(7, 7, 1, 3)},
        {213, "destroyer", {"Destroyer", "Zerstörer"},
            {"Slow, proud and hard to stop.", "Langsam, stolz und kaum aufzuhalten."}, {21, 118, 114}, {}, combat,
            everywhere, Ship(9, 9, 2, 4)},
        {214, "deathstar", {"Moonbreaker", "Mondbrecher"},
            {"As large as a moon, and able to shatter one.", "Groß wie ein Mond und fähig, einen zu sprengen."},
            {21, 199}, {}, combat, everywhere, Ship(60, 30, 9, 1)},
        {217, "resbuggy", {"Crawler", "Raupe"},
            {"Rolls through the mines and makes them yield more.", "Rollt durch die Gruben und steigert den Ertrag."},
            {21, 111}, "Supplies", stationary, {"planet"}, Ship(2, 0, 0, 0)},
        {218, "reaper", {"Reaper", "Schnitter"},
            {"Fights first, and gathers the debris afterwards.", "Kämpft erst und sammelt danach die Trümmer."},
            {21, 118}, {}, combat, everywhere, Ship(10, 9, 6, 5)},
        {219, "explorer", {"Pathfinder", "Pfadfinder"},
            {"Sees first what an expedition will meet.", "Sieht zuerst, was einer Expedition begegnet."}, {21, 118}, {},
            combat, everywhere, Ship(4, 2, 8, 9)},
        {209, "recycler", {"Recycler", "Recycler"},
            {"Brings home what others have lost.", "Bringt heim, was andere verloren haben."}, {21, 110}, {}, civil,
            everywhere, Ship(4, 0, 8, 2)},
        {210, "espionageProbe", {"Espionage probe", "Spionagesonde"},
            {"Too small to be noticed, most of the time.", "Zu klein, um aufzufallen, meistens."}, {21, 106}, {}, civil,
            everywhere, Ship(1, 0, 0, 40)},
        {212, "solarSatellite", {"Solar satellite", "Sonnensatellit"},
            {"Beams power down from orbit.", "Strahlt Strom aus dem Orbit herab."}, {21}, "Supplies", stationary,
            everywhere, Ship(1, 0, 0, 0)},
        {208, "colonyShip", {"Colony ship", "Kolonieschiff"},
            {"Everything that a new world needs, packed once.", "Alles, was eine neue Welt braucht, einmal gepackt."},
            {21, 117}, {}, civil, everywhere, Ship(6, 0, 4, 2)},
        {216, "merchantShip", {"Merchant ship", "Händlerschiff"},
            {"Comes with wares and leaves with yours.", "Kommt mit Waren und geht mit deinen."}, {}, {}, {"Npc"},
            everywhere, Ship(5, 0, 20, 6)},
    };
    for (Technology& ship : ships) {
        ship.Type = "ship";
        if (ship.Page.empty()) {
            ship.Page = "Shipyard";
        }
    }
    return ships;
}

Technologies Defences() {
    Technologies defences{
        {401, "rocketLauncher", {"Rocket launcher", "Raketenwerfer"},
            {"Simple, cheap, and there are always more.", "Einfach, billig, und es gibt immer noch einen."}, {21}, {},
            {}, {}, Defence(1, 3, 1)},
        {402, "laserCannonLight", {"Light laser cannon", "Leichte Laserkanone"},
            {"Steady light against steady attacks.", "Stetes Licht gegen stete Angriffe."}, {21, 120}, {}, {}, {},
            Defence(1, 4, 1)},
        {403, "laserCannonHeavy", {"Heavy laser cannon", "Schwere Laserkanone"},
            {"Burns through the hull of a cruiser.", "Brennt sich durch den Rumpf eines Kreuzers."}, {21, 120}, {}, {},
            {}, Defence(3, 4, 2)},
        {404, "gaussCannon", {"Gauss cannon", "Gaußkanone"},
            {"Throws tons of metal faster than sound.", "Schleudert Tonnen von Metall schneller als der Schall."},
            {21, 109}, {}, {}, {}, Defence(6, 6, 2)},
        {405, "ionCannon", {"Ion cannon", "Ionenkanone"},
            {"Weakens shields for those who shoot next.", "Schwächt Schilde für die, die danach schießen."}, {21, 121},
            {}, {}, {}, Defence(3, 3, 5)},
        {406, "plasmaCannon", {"Plasma cannon", "Plasmakanone"},
            {"Few ships have seen one twice.", "Wenige Schiffe haben sie zweimal gesehen."}, {21, 122}, {}, {}, {},
            Defence(10, 9, 3)},
        {407, "shieldDomeLarge", {"Large shield dome", "Große Schildkuppel"},
            {"Covers the whole planet.", "Überspannt den ganzen Planeten."}, {21, 110}, {}, {}, {}, Defence(10, 0, 40)},
        {408, "shieldDomeSmall", {"Small shield dome", "Kleine Schildkuppel"},
            {"Covers what matters most.", "Schützt das Wichtigste."}, {21, 110}, {}, {}, {}, Defence(5, 0, 20)},
        {502, "missileInterceptor", {"Interceptor missile", "Abwehrrakete"},
            {"Meets enemy missiles before they land.", "Trifft feindliche Raketen vor dem Einschlag."}, {44}, {}, {},
            {}, Defence(2, 0, 0)},
        {503, "missileInterplanetary", {"Interplanetary missile", "Interplanetarrakete"},
            {"Breaks defences in a neighbouring system.", "Bricht Verteidigungen im Nachbarsystem."}, {44, 117}, {}, {},
            {}, Defence(4, 60, 0)},
    };
    for (Technology& defence : defences) {
        defence.Type = defence.Id > 500 ? "missile" : "defense";
        defence.Page = "Defenses";
        defence.Places = {"planet", "moon"};
    }
    return defences;
}

}  // namespace zorna::practice
