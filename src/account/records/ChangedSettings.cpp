#include "account/records/ChangedSettings.h"

#include <algorithm>
#include <stdexcept>

#include "account/records/GameSettings.h"
#include "account/records/SettingTypes.h"
#include "core/enums/Players.h"
#include "core/enums/SpaceObjects.h"

namespace zorna {
namespace {

// What a value is on the wire

template <class T>
struct Plain {
    static std::int64_t Read(T told) { return told; }
    static T Write(std::int64_t value) { return static_cast<T>(value); }
};
using Number = Plain<std::int64_t>;
using Flag = Plain<bool>;

struct OppositeFlag {
    static std::int64_t Read(bool told) { return !told; }
    static bool Write(std::int64_t value) { return value == 0; }
};

struct IsVeteran {
    static std::int64_t Read(ExperienceLevel told) { return told == ExperienceLevel::Veteran; }
    static ExperienceLevel Write(std::int64_t value) {
        return value != 0 ? ExperienceLevel::Veteran : ExperienceLevel::Beginner;
    }
};

/// A choice of one thing, another, or both. On the wire it is a list of them, in which none means both.
template <auto First, auto Second, auto Both>
struct OneOrBoth {
    using E = decltype(Both);
    static std::int64_t Read(const std::vector<E>& told) {
        const bool hasFirst = ContainsAny(told, First);
        const bool hasSecond = ContainsAny(told, Second);
        return static_cast<std::int64_t>(hasFirst == hasSecond ? Both : hasFirst ? First : Second);
    }
    static std::vector<E> Write(std::int64_t value) {
        const E chosen = static_cast<E>(value);
        return chosen == Both ? std::vector{First, Second} : std::vector{chosen};
    }
};
using Places = OneOrBoth<SpaceObjectType::Planet, SpaceObjectType::Moon, SpaceObjectType::PlanetAndMoon>;
using Players = OneOrBoth<ActivityState::Active, ActivityState::Inactive, ActivityState::Both>;

struct Setting {
    template <class Form>
    Setting(SettingTypes type, std::string_view name, Form)
        : Type(type)
        , Name(name)
        , Block(name.substr(0, name.find('.')))
        , Key(name.substr(Block.size() + 1))
        , Read([](JsonNode node, std::int64_t& value) {
            decltype(Form::Write(0)) told{};
            const bool isRead = JsonForm<decltype(told)>::Read(node, told);
            value = Form::Read(told);
            return isRead;
        })
        , Write([](std::int64_t value) { return JsonAny(Form::Write(value)); }) {}

    SettingTypes Type;
    std::string_view Name;
    std::string Block;
    std::string Key;
    bool (*Read)(JsonNode node, std::int64_t& value);
    JsonAny (*Write)(std::int64_t value);
};

/// All settings that the player can edit, in the order in which they are sent. In each row, the name is that of the
/// block and the key on the wire, and the last word says what the value is there. What is read, compared and sent
/// follows from it, and the control of that name in the look of `GameGameSettings` edits it.
const std::vector<Setting>& Settings() {
    using enum SettingTypes;
    static const std::vector<Setting> settings{
        {EspionageProbeAmount, "espionageProbe.amount", Number()},
        {WarningOutlawWarning, "warning.outlawWarning", Flag()},
        {WarningBonusCapWarning, "warning.bonusCapWarning", Flag()},
        {WarningDiscoveryWarning, "warning.discoveryWarning", Flag()},
        {EspionageProbeSystemAmount, "espionageProbeSystem.amount", Number()},
        {EspionageProbeSystemPlayerStatus, "espionageProbeSystem.targetPlayerStatus", Players()},
        {EspionageProbeSystemTargetType, "espionageProbeSystem.targetSpaceObjectType", Places()},
        {EspionageProbeSystemIgnoreSpionage, "espionageProbeSystem.ignoreSpiedInLastMinutes", Number()},
        {TutorialMode, "immersivePlayerIntroduction.experienceLevel", IsVeteran()},
        {HighlightMode, "immersivePlayerIntroduction.hideHighlights", OppositeFlag()},
        {ShowPlainMoonSkinInGalaxy, "galaxy.showOldMoonIconInGalaxy", Flag()},
    };
    return settings;
}

}  // namespace

JsonObject ChangedSettings::GetChangedSettings(const std::set<SettingTypes>& types) const {
    JsonObject body;
    std::map<std::string, JsonObject> blocks;
    for (const Setting& setting : Settings()) {
        if (types.contains(setting.Type)) {
            const auto value = Values.find(setting.Type);
            JsonObject& block = blocks[setting.Block];
            block.Set(setting.Key, value != Values.end() ? setting.Write(value->second) : nullptr);
            body.Set(setting.Block, block);
        }
    }
    return body;
}

bool ChangedSettings::Read(JsonNode answer) {
    // A list that the server leaves out is an empty one.
    Values[SettingTypes::EspionageProbeSystemPlayerStatus] = Players::Read({});
    Values[SettingTypes::EspionageProbeSystemTargetType] = Places::Read({});
    std::string_view block;
    std::string_view key;
    JsonNode node;
    for (JsonNode::Members blocks(answer); blocks.Next(block, node);) {
        for (JsonNode::Members members(node); members.Next(key, node);) {
            const auto isMeant = [&](const Setting& setting) { return setting.Block == block && setting.Key == key; };
            const auto setting = std::ranges::find_if(Settings(), isMeant);
            if (setting != Settings().end() && !node.IsNull() && !setting->Read(node, Values[setting->Type])) {
                AddToJsonPath(key);
                return false;
            }
        }
    }
    return true;
}

SettingTypes SettingNamed(std::string_view name) {
    const auto setting = std::ranges::find(Settings(), name, &Setting::Name);
    if (setting == Settings().end()) {
        throw std::logic_error("there is no setting " + std::string(name));
    }
    return setting->Type;
}

}  // namespace zorna
