/*
 * Chooses the next stranger who asks to join an alliance, and the words he uses. NextApplicant
 * gathers the players who could apply, drops those whose language has no unused text left, prefers
 * the languages heard least so far and picks one player by arithmetic instead of chance. It keeps
 * no memory of its own: the caller passes the set of those who had their turn and must add the
 * chosen player to it, or the next call gives the same answer.
 */
#include "practice/game/alliance/Applicants.h"

#include <algorithm>
#include <map>
#include <ranges>
#include <vector>

#include "practice/game/Galaxy.h"
#include "practice/game/Session.h"

namespace zorna::practice {
namespace {

// The texts of a language are used from first to last, and their number is also the limit of how
// many of its players can apply. Three Italian texts allow three Italian applicants, and one more
// text at the end allows one more.
const std::vector<std::string>& TextsIn(const std::string& language) {
    static const std::map<std::string, std::vector<std::string>> texts{
        {"en", {"I play every evening and have forty recyclers that could follow your fleets.",
                   "Looking for people to fly expeditions with. I am usually around after eight.",
                   "My neighbour attacks me every night. I would rather learn how to answer him than move away.",
                   "I build more than I fight. Do you need somebody who sends crystal?",
                   "Your fleets have never attacked me, which is more than I can say of the others.",
                   "Back after a long break. My mines have waited, my friends have not. May I start again with you?",
                   "I can keep watch in the early morning, when everybody else sleeps.",
                   "Do you take somebody who only has a phone? I look in five or six times a day.",
                   "Half of the debris I find would be yours. The other half, too, if you ask nicely.",
                   "Small mines, big plans. I learn quickly and answer messages.",
                   "I need no protection, only somebody to talk to while my ships are out there.",
                   "I am saving for my first battleships and would like to hear what they are good for.",
                   "Nobody in my system speaks to me any more. It was a small misunderstanding about a moon.",
                   "I sell deuterium at fair prices and never forget a favour.",
                   "My brother says that you are all right. He does not say that of many.",
                   "If you still look for someone who answers at three in the morning, that would be me."}},
        {"de", {"Moin! Nehmt ihr noch jemanden auf? Ich bin meistens abends da.",
                   "Ich baue lieber, als dass ich kämpfe. Kristall hätte ich genug für alle.",
                   "Suche Leute für gemeinsame Expeditionen. Allein ist es da draußen so still.",
                   "Mein Nachbar holt sich jede Nacht mein Deuterium. Mit euch im Rücken wäre das anders.",
                   "Ich spiele seit ein paar Monaten und würde gern noch etwas dazulernen.",
                   "Habt ihr einen Platz für jemanden, der nur mit dem Handy spielt?",
                   "Ich stehe um fünf auf und könnte dann nach euren Planeten sehen.",
                   "Eure Flotten fliegen ständig an mir vorbei. Da dachte ich, ich frage einmal.",
                   "Dreißig Recycler suchen Arbeit, und ich käme gern mit.",
                   "Verlässlich, höflich und nachts um drei noch wach. Reicht das?",
                   "Ich war lange weg. Die Minen stehen noch, nur die Freunde von damals spielen nicht mehr.",
                   "Ich schreibe nicht viel, aber ich komme, wenn jemand Hilfe braucht."}},
        {"it", {"Ciao! Gioco quasi ogni sera e cerco un'alleanza tranquilla.",
                   "Ho più metallo che amici. C'è posto per me?",
                   "Volo spesso in spedizione, e in compagnia è più divertente."}},
        {"fr", {"Bonjour ! Je joue surtout le soir et je cherche une alliance sympathique.",
                   "Je préfère le commerce à la guerre. Avez-vous une place pour moi ?",
                   "Mes recycleurs s'ennuient. Les vôtres ont sûrement du travail pour eux."}},
        {"es", {"¡Hola! Juego casi todas las noches y busco una alianza activa.",
                   "Tengo cristal de sobra y pocos amigos. ¿Hay sitio para mí?",
                   "Me gustan las expediciones, pero no volar solo."}},
        {"se", {"Hej! Jag spelar nästan varje kväll och söker en trevlig allians.",
                   "Jag bygger hellre än jag slåss. Har ni plats för en till?",
                   "Mina sonder ser mycket om nätterna. Jag delar gärna med mig."}},
    };
    static const std::vector<std::string> none;
    const auto found = texts.find(language);
    // A language without texts gets the empty list, which lets NextApplicant drop its speakers
    // without a special case. Both lists are static, so the reference outlives the call.
    return found == texts.end() ? none : found->second;
}

}  // namespace

std::optional<Applicant> NextApplicant(const GalaxyState& galaxy, const std::set<std::int64_t>& before) {
    // Counts for each language how many players had their turn, which is also the place of the
    // next unused text in TextsIn. Languages that are not in the map yet start at 0.
    std::map<std::string, std::size_t> said;
    std::vector<const Neighbour*> strangers;
    std::set<std::int64_t> settled;
    // Gathers everybody who owns at least one site, so that the loop below can look up owners
    // quickly instead of searching all sites for each player.
    for (const auto& [spot, site] : galaxy.Sites) {
        settled.insert(site.OwnerId);
    }
    for (const Neighbour& player : galaxy.Players) {
        // Those who had their turn are counted even if they have joined an alliance since or were
        // put into the set for leaving one. That can pass over a text, but it never repeats one.
        if (before.contains(player.Id)) {
            // The set holds only ids, so the language has to come from the player's entry. An id
            // that is no longer in the galaxy therefore counts for no language.
            ++said[player.Language];
        } else if (player.Type == "player" && player.AllianceId == 0 && player.Status.empty() &&
                   player.Id != kStranger && settled.contains(player.Id)) {
            // The list holds pointers into the galaxy's players, which is enough because it does
            // not outlive this call.
            strangers.push_back(&player);
        }
    }
    // After this step every stranger left has an unused text, so the lookup at the end stays
    // within the list. With twelve German texts, the German players drop out once twelve of them
    // had their turn.
    std::erase_if(
        strangers, [&](const Neighbour* each) { return said[each->Language] >= TextsIn(each->Language).size(); });
    if (strangers.empty()) {
        return {};
    }
    // Every language has its turn, and they come from all over the galaxy.
    const std::size_t fewest = std::ranges::min(
        strangers | std::views::transform([&](const Neighbour* each) { return said[each->Language]; }));
    // If two English, one German and one Italian player had their turn, only the German and
    // Italian strangers stay.
    std::erase_if(strangers, [&](const Neighbour* each) { return said[each->Language] != fewest; });
    // The same galaxy and the same set lead to the same player. With three earlier applicants and
    // ten strangers, 3 * 37 is 111, and the remainder 1 picks the second. The factor makes the
    // choice jump about the list instead of walking along it.
    const Neighbour& next = *strangers[before.size() * 37 % strangers.size()];
    // If one German player had his turn, the count is 1 and the second German text is used.
    return Applicant{next.Id, TextsIn(next.Language)[said[next.Language]]};
}

}  // namespace zorna::practice
