#include "galaxy/records/NotPossibleReasons.h"

#include "core/collections/Texts.h"
#include "core/enums/Classes.h"
#include "core/enums/EnumTable.h"
#include "core/enums/EnumTexts.h"
#include "core/enums/RefusalReasons.h"
#include "core/enums/Resources.h"
#include "core/json/Record.h"

namespace zorna {

using Reasons = Galaxy::NotPossibleReasons;

template <>
const EnumTable& TableOf<Reasons::Reason::ReasonType>() {
    using enum Reasons::Reason::ReasonType;
    static const EnumTable table(Unknown,
        {
            {Unknown, "Unknown", {.locaKey = "Galaxy.Error.Unknown"}},
            {AllianceClassesDisabled, "AllianceClassesDisabled", {.locaKey = "Galaxy.Error.AllianceClassesDisabled"}},
            {NoSensorPhalanx, "NoSensorPhalanx", {.locaKey = "Galaxy.Error.NoSensorPhalanx"}},
            {AllianceClassRequired, "AllianceClassRequired", {.locaKey = "Galaxy.Error.AllianceClassRequired"}},
            {LifeformDisabled, "LifeformDisabled", {.locaKey = "Galaxy.Error.LifeformDisabled"}},
            {MissionDiscoverNotUnlocked, "MissionDiscoverNotUnlocked",
                {.locaKey = "LOCA_LIFEFORM_DISCOVERY_NOT_UNLOCKED"}},
            {FleetLimit, "FleetLimit", {.locaKey = "LOCA_FLEETSENDING_MAX_FLEET"}},
            {MissionDiscoverAlreadyUnderway, "MissionDiscoverAlreadyUnderway",
                {.locaKey = "LOCA_LIFEFORM_DISCOVERY_UNDERWAY"}},
            {MissionDiscoverCapReached, "MissionDiscoverCapReached",
                {.locaKey = "LOCA_LIFEFORM_DISCOVERY_CAP_REACHED"}},
            {TargetCoordinatesOutOfRange, "TargetCoordinatesOutOfRange",
                {.locaKey = "Galaxy.Error.TargetCoordinatesOutOfRange"}},
            {MissionDiscoverRecentlyScanned, "MissionDiscoverRecentlyScanned",
                {.locaKey = "Galaxy.Error.MissionDiscoverRecentlyScanned"}},
            {MissingResources, "MissingResources", {.locaKey = "General.MissingResources"}},
        });
    return table;
}

Localizable Galaxy::NotPossibleReasons::Reason::GetLocalizable() const {
    Localizable text(GetLocaKey(Type));
    if (Type == ReasonType::AllianceClassRequired) {
        text.Parameters = {GetAllianceClass()};
    } else if (Type == ReasonType::MissingResources) {
        text.Parameters = {GetMissingResources()};
    }
    return text;
}

std::string Galaxy::NotPossibleReasons::Reason::GetAllianceClass() const { return Localize(AllianceClass); }

std::string Galaxy::NotPossibleReasons::Reason::GetMissingResources() const {
    std::vector<std::string> names;
    for (const ResourceInfo& missing : Resources) {
        if (missing.Resource != ResourceType::Unknown) {
            names.push_back(Localize(missing.Resource));
        }
    }
    return StringJoin(names, ", ");
}

template <>
const RecordTable& Wire<Reasons::ResourceInfo>() {
    using T = Reasons::ResourceInfo;
    static const RecordTable table = TableFor<T>({{"resource", &T::Resource}});
    return table;
}

template <>
const RecordTable& Wire<Reasons::Reason>() {
    using T = Reasons::Reason;
    static const RecordTable table = TableFor<T>({
        {"reason", &T::Type},
        {"allianceClass", &T::AllianceClass, SkipNull()},
        {"cooldown", &T::CooldownEndTime, UnixTime()},
        {"resources", &T::Resources},
    });
    return table;
}

template <>
const RecordTable& Wire<Reasons>() {
    using T = Reasons;
    static const RecordTable table = TableFor<T>({
        {"phalanxSystem", &T::PhalanxSystem},
        {"spySystem", &T::SpySystem},
        {"discoverSystem", &T::DiscoverSystem},
    });
    return table;
}

}  // namespace zorna
