#pragma once

#include <vector>

#include "core/enums/Enumeration.h"

namespace zorna {

/// What a server can run for a while. Most of it only changes the rules there.
enum class InGameEventType {
    Unknown,
    ResearchNetworkBonus,
    ResourceTrader,
    PlanetMove,
    ExpeditionItems,
    ExpeditionDarkMatter,
    Announcement,
    BirthdayAnnouncement,
    CrossMarketingAnnouncement,
    MoonChance,
    PaymentHappyHour,
    ReduceBuildTime,
    BirthdayPlanets,
    ImportReset,
    AllDayAuctioneer,
    DmInDebrisFields,
    ItemEvent,
    Halloween,
    DiscountFastBuild,
    ReplaceBackground,
    RecurringRewardSystem,
    ArtifactEvent,
    Exodus,
    /// The client begins and ends this event by itself.
    ClientOnboardingRewards,
};
template <>
const EnumTable& TableOf<InGameEventType>();

using ActiveEvents = std::vector<InGameEventType>;

}  // namespace zorna
