#include "account/models/ChangedSettings.h"

#include "account/records/GameSettings.h"
#include "core/enums/Players.h"
#include "core/enums/SpaceObjects.h"

namespace zorna {
namespace {

using Texts = std::vector<std::string>;

Texts TargetsOf(std::optional<SpaceObjectType> type) {
    switch (type.value_or(SpaceObjectType::Unknown)) {
        case SpaceObjectType::Planet:
            return {"planet"};
        case SpaceObjectType::Moon:
            return {"moon"};
        case SpaceObjectType::PlanetAndMoon:
            return {"planet", "moon"};
        default:
            return {};
    }
}

Texts TargetsOf(std::optional<ActivityState> status) {
    switch (status.value_or(ActivityState::Unknown)) {
        case ActivityState::Inactive:
            return {"inactive"};
        case ActivityState::Active:
            return {"active"};
        case ActivityState::Both:
            return {"active", "inactive"};
        default:
            return {};
    }
}

/// As if the player had just entered what the server has.
ChangedSettings EntriesFor(const GameSettings& settings) {
    ChangedSettings entries;
    if (const auto& probes = settings.EspionageProbe) {
        entries.NumberOfEspionageProbes = probes->Amount;
    }
    if (const auto& probes = settings.EspionageProbeSystem) {
        entries.NumberOfEspionageSystemProbes = probes->Amount;
        entries.IgnoreSpiedInLastMinutes = probes->IgnoreSpiedInLastMinutes;
        entries.EspionageProbeSystemTargetType = probes->TargetType();
        entries.EspionageProbeSystemPlayerStatus = probes->PlayerStatus();
    }
    if (const auto& warning = settings.Warning) {
        entries.IsOutlawWarningActive = warning->OutlawWarning;
        entries.IsBonusCapWarningActive = warning->BonusCapWarning;
        entries.IsWarningDiscoveryWarningActive = warning->DiscoveryWarning;
    }
    if (const auto& tutorial = settings.TutorialMode) {
        entries.IsVeteranToggleActive = tutorial->ExperienceLevel == ExperienceLevel::Veteran;
        entries.IsHighlightToggleActive = tutorial->ShowHighlights();
    }
    if (const auto& galaxy = settings.Galaxy) {
        entries.IsShowPlainMoonSkinInGalaxy = galaxy->ShowPlainMoonIconInGalaxy;
    }
    return entries;
}

}  // namespace

bool ChangedSettings::AreIn(const GameSettings& settings, const std::set<SettingTypes>& types) const {
    ChangedSettings entries = EntriesFor(settings);
    // These two travel together, but only if the player has entered them.
    if (!IsVeteranToggleActive) {
        entries.IsVeteranToggleActive.reset();
    }
    if (!IsHighlightToggleActive) {
        entries.IsHighlightToggleActive.reset();
    }
    return entries.GetChangedSettings(types).ToJson() == GetChangedSettings(types).ToJson();
}

JsonObject ChangedSettings::GetChangedSettings(const std::set<SettingTypes>& types) const {
    using enum SettingTypes;
    struct Setting {
        SettingTypes type;
        const char* name;
        JsonAny value;
    };
    JsonObject body;
    const auto add = [&](const char* name, std::initializer_list<Setting> settings) {
        JsonObject block;
        for (const Setting& setting : settings) {
            if (types.contains(setting.type)) {
                block.Set(setting.name, setting.value);
                body.Set(name, block);
            }
        }
    };
    add("espionageProbe", {{EspionageProbeAmount, "amount", NumberOfEspionageProbes}});
    add("warning", {{WarningOutlawWarning, "outlawWarning", IsOutlawWarningActive},
                       {WarningBonusCapWarning, "bonusCapWarning", IsBonusCapWarningActive},
                       {WarningDiscoveryWarning, "discoveryWarning", IsWarningDiscoveryWarningActive}});
    add("espionageProbeSystem",
        {{EspionageProbeSystemAmount, "amount", NumberOfEspionageSystemProbes},
            {SettingTypes::EspionageProbeSystemPlayerStatus, "targetPlayerStatus",
                TargetsOf(this->EspionageProbeSystemPlayerStatus)},
            {SettingTypes::EspionageProbeSystemTargetType, "targetSpaceObjectType",
                TargetsOf(this->EspionageProbeSystemTargetType)},
            {EspionageProbeSystemIgnoreSpionage, "ignoreSpiedInLastMinutes", IgnoreSpiedInLastMinutes}});
    if (types.contains(TutorialMode) || types.contains(HighlightMode)) {
        JsonObject introduction;
        if (IsVeteranToggleActive) {
            introduction.Set(
                "experienceLevel", *IsVeteranToggleActive ? ExperienceLevel::Veteran : ExperienceLevel::Beginner);
        }
        if (IsHighlightToggleActive) {
            introduction.Set("hideHighlights", !*IsHighlightToggleActive);
        }
        body.Set("immersivePlayerIntroduction", introduction);
    }
    add("galaxy", {{ShowPlainMoonSkinInGalaxy, "showOldMoonIconInGalaxy", IsShowPlainMoonSkinInGalaxy}});
    return body;
}

}  // namespace zorna
