#include "core/values/GameplayHelpers.h"

#include <fmt/format.h>

#include <random>

namespace zorna::GameplayHelpers {
namespace {

constexpr std::string_view kPlayerTitles[] = {"Emperor", "Commander", "Admiral", "Engineer", "Geologist", "Technocrat",
    "Lord", "President", "Vice", "Commodore", "Chancellor", "Director", "Captain", "Governor", "Marshal", "Procurator",
    "Consul", "Proconsul", "Senator", "Constable", "Lieutenant", "Chief", "Bandit", "Viceregent", "Stadtholder",
    "Renegade", "Czar", "Mogul", "Sovereign"};

constexpr std::string_view kPlayerNames[] = {"Aerion", "Aerothian", "Aetheron", "Aethron", "Altairon", "Andromeda",
    "Androna", "Androxi", "Anduron", "Aquatix", "Aquori", "Arcadia", "Arctron", "Astra", "Astralix", "Astrid",
    "Astrius", "Astryn", "Aurius", "Avion", "Axiom", "Axiomar", "Axiomix", "Azurion", "Azuryx", "Caelum", "Caelumix",
    "Celestia", "Ceti", "Chronar", "Chronon", "Cosmara", "Cosmicon", "Cosmion", "Cosmosis", "Cosmozoa", "Cybersar",
    "Cybros", "Cygnar", "Cygnarion", "Cygnion", "Cygnus", "Cygnusar", "Cyndor", "Draconyx", "Drakonar", "Draxar",
    "Ecliptix", "Electra", "Electrion", "Elixar", "Elyndor", "Elysion", "Enki", "Eonix", "Eterna", "Exilon", "Galaxar",
    "Galaxarion", "Galaxian", "Galaxica", "Galaxion", "Helion", "Heliosar", "Hydron", "Hyperion", "Hyperionar",
    "Hyperionix", "Hypernova", "Icarion", "Icarionix", "Illumin", "Intellan", "Jynx", "Krydon", "Krynnix", "Kryptar",
    "Kryptonix", "Kryton", "Kyraz", "Kyrius", "Lumina", "Lystrion", "Lystron", "Lythor", "Lythronix", "Lytrix",
    "Magorra", "Myriad", "Nebulae", "Nebulion", "Nebulix", "Nebulon", "Nebulor", "Nefarius", "Nekron", "Nekros",
    "Neovan", "Neptuno", "Nethris", "Neuronix", "Nexor", "Nexusx", "Nexyra", "Novaan", "Novaar", "Novaris", "Omegar",
    "Omegion", "Omicron", "Orinix", "Orionar", "Orionis", "Orionix", "Orionx", "Oryon", "Oryxis", "Pyrothian",
    "Quorandor", "Quorix", "Sartronix", "Septor", "Serenix", "Sirenix", "Solanar", "Solara", "Solaris", "Solvyr",
    "Stardust", "Stargazer", "Stellara", "Synergyx", "Syntharion", "Synthonar", "Synthorium", "Synthron", "Telarion",
    "Telorix", "Terrax", "Terryn", "Tethys", "Thalax", "Thalor", "Thetorium", "Thetorix", "Thorne", "Thray", "Tyrian",
    "Tyronix", "Ulyssar", "Ulyxar", "Valcona", "Valtor", "Vaylax", "Vayron", "Vega", "Vegaar", "Veloxar", "Vortexar",
    "Vortexia", "Vortexion", "Vulpix", "Vylarion", "Vyron", "Xandarion", "Xenarion", "Xenonar", "Xenor", "Xilax",
    "Xycon", "Xyris", "Xyron", "Xyronix", "Yrthor", "Yzaron", "Zanith", "Zebulon", "Zenithar", "Zenithian", "Zenithrax",
    "Zenon", "Zephron", "Zephyrion", "Zephyron", "Zeridian", "Zoltron", "Zorax", "Zorion", "Zynthor", "Zypher"};

template <std::size_t N>
std::string_view OneOf(const std::string_view (&texts)[N]) {
    static std::minstd_rand random{std::random_device()()};
    return texts[std::uniform_int_distribution<std::size_t>(0, N - 1)(random)];
}

}  // namespace

std::string GetRandomPlayerName() {
    std::string name;
    do {
        name = fmt::format("{} {}", OneOf(kPlayerTitles), OneOf(kPlayerNames));
    } while (name.size() > kLongestPlayerName);
    return name;
}

}  // namespace zorna::GameplayHelpers
