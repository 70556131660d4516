#include "account/records/GameSettings.h"

#include "core/enums/EnumTable.h"
#include "core/enums/Players.h"
#include "core/enums/SpaceObjects.h"
#include "core/json/Record.h"
#include "core/json/TimeForms.h"

namespace zorna {

template <>
const EnumTable& TableOf<ExperienceLevel>() {
    using enum ExperienceLevel;
    static const EnumTable table(Unknown,
        {
            {Beginner, "Beginner", {.wire = "beginner", .locaKey = "Ipi.ExperienceLevel.Beginner"}},
            {Veteran, "Veteran", {.wire = "veteran", .locaKey = "Ipi.ExperienceLevel.Veteran"}},
            {Unknown, "Unknown"},
        });
    return table;
}

template <>
const RecordTable& Wire<GalaxySettings>() {
    static const RecordTable table = TableFor<GalaxySettings>({
        {"detailedActivity", &GalaxySettings::DetailedActivity},
        {"showOldMoonIconInGalaxy", &GalaxySettings::ShowPlainMoonIconInGalaxy},
    });
    return table;
}

template <>
const RecordTable& Wire<EspionageProbeSettings>() {
    static const RecordTable table = TableFor<EspionageProbeSettings>({
        {"amount", &EspionageProbeSettings::Amount},
        {"targetSpaceObjectType", &EspionageProbeSettings::TargetSpaceObjectType},
        {"targetPlayerStatus", &EspionageProbeSettings::TargetPlayerStatus},
        {"ignoreSpiedInLastMinutes", &EspionageProbeSettings::IgnoreSpiedInLastMinutes},
    });
    return table;
}

template <>
const RecordTable& Wire<MessageSettings>() {
    static const RecordTable table = TableFor<MessageSettings>({
        {"economyMessagesEnabled", &MessageSettings::EconomyMessageEnabled},
        {"auctioneerMessagesEnabled", &MessageSettings::AuctioneerMessagesEnabled},
    });
    return table;
}

template <>
const RecordTable& Wire<WarningSettings>() {
    static const RecordTable table = TableFor<WarningSettings>({
        {"discoveryWarning", &WarningSettings::DiscoveryWarning},
        {"outlawWarning", &WarningSettings::OutlawWarning},
        {"bonusCapWarning", &WarningSettings::BonusCapWarning},
    });
    return table;
}

template <>
const RecordTable& Wire<VacationSettings>() {
    static const RecordTable table = TableFor<VacationSettings>({
        {"enabled", &VacationSettings::Enabled},
        {"minRuntimeUntil", &VacationSettings::MinRuntimeUntil, UnixTime()},
    });
    return table;
}

template <>
const RecordTable& Wire<DeletionSettings>() {
    static const RecordTable table = TableFor<DeletionSettings>({
        {"enabled", &DeletionSettings::Enabled},
        {"time", &DeletionSettings::Time, UnixTime()},
    });
    return table;
}

template <>
const RecordTable& Wire<TutorialModeSettings>() {
    static const RecordTable table = TableFor<TutorialModeSettings>({
        {"experienceLevel", &TutorialModeSettings::ExperienceLevel},
        {"hideHighlights", &TutorialModeSettings::HideHighlights},
    });
    return table;
}

template <>
const RecordTable& Wire<GameSettings>() {
    static const RecordTable table = TableFor<GameSettings>({
        {"player", &GameSettings::Player},
        {"galaxy", &GameSettings::Galaxy},
        {"espionageProbe", &GameSettings::EspionageProbe},
        {"espionageProbeSystem", &GameSettings::EspionageProbeSystem},
        {"messages", &GameSettings::Messages},
        {"warning", &GameSettings::Warning},
        {"vacation", &GameSettings::Vacation},
        {"deletion", &GameSettings::Deletion},
        {"immersivePlayerIntroduction", &GameSettings::TutorialMode},
    });
    return table;
}

}  // namespace zorna
