/*
 * Ties each in-game event type to its name and, depending on the event, to a wire name or to the
 * key of its text. The table is built on the first call, and later calls share it through a const
 * reference. A value added to the enum in the header needs a row here as well.
 */
#include "events/records/InGameEvents.h"

#include "core/enums/EnumTable.h"

namespace zorna {

template <>
const EnumTable& TableOf<InGameEventType>() {
    using enum InGameEventType;
    // Wire names have to be copied letter by letter, as they do not all follow from the enum
    // names: CrossMarketingAnnouncement is written crossmarketingAnnouncement, with a small m.
    // ReplaceBackground, RecurringRewardSystem, ArtifactEvent and ClientOnboardingRewards set no
    // wire name; the last of them is an event that the client begins and ends.
    static const EnumTable table(Unknown,
        {
            {Unknown, "Unknown", {.locaKey = "GameAccountPanel.ServerType_0"}},
            {ResearchNetworkBonus, "ResearchNetworkBonus", {.wire = "researchNetworkBonus"}},
            {ResourceTrader, "ResourceTrader", {.wire = "resourceTrader"}},
            {PlanetMove, "PlanetMove", {.wire = "planetMove"}},
            {ExpeditionItems, "ExpeditionItems", {.wire = "expeditionItems"}},
            {ExpeditionDarkMatter, "ExpeditionDarkMatter", {.wire = "expeditionDarkMatter"}},
            {Announcement, "Announcement", {.wire = "announcement"}},
            {BirthdayAnnouncement, "BirthdayAnnouncement", {.wire = "birthdayAnnouncement"}},
            {CrossMarketingAnnouncement, "CrossMarketingAnnouncement", {.wire = "crossmarketingAnnouncement"}},
            {MoonChance, "MoonChance", {.wire = "moonChance"}},
            {PaymentHappyHour, "PaymentHappyHour", {.wire = "paymentHappyHour"}},
            {ReduceBuildTime, "ReduceBuildTime", {.wire = "reduceBuildTime"}},
            {BirthdayPlanets, "BirthdayPlanets", {.wire = "birthdayPlanets"}},
            {ImportReset, "ImportReset", {.wire = "importReset"}},
            {AllDayAuctioneer, "AllDayAuctioneer", {.wire = "allDayAuctioneer"}},
            {DmInDebrisFields, "DmInDebrisFields", {.wire = "dmInDebrisFields"}},
            {ItemEvent, "ItemEvent", {.wire = "itemEvent"}},
            {Halloween, "Halloween", {.wire = "halloween"}},
            {DiscountFastBuild, "DiscountFastBuild", {.wire = "discountFastBuild"}},
            {ReplaceBackground, "ReplaceBackground"},
            {RecurringRewardSystem, "RecurringRewardSystem", {.locaKey = "LOCA_UNIVERSE_REWARD_HEADING"}},
            {ArtifactEvent, "ArtifactEvent", {.locaKey = "Event.ArtifactShop.Header"}},
            {Exodus, "Exodus", {.wire = "exodus"}},
            {ClientOnboardingRewards, "ClientOnboardingRewards", {.locaKey = "Events.Daily"}},
        });
    return table;
}

}  // namespace zorna
