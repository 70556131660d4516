#include "account/models/ChangedSettings.h"

#include "account/records/GameSettings.h"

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

}  // namespace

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
