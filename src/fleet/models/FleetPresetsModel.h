#pragma once

#include "core/enums/Missions.h"
#include "core/streams/ReactiveProperty.h"
#include "fleet/records/FleetTemplate.h"

namespace zorna {

using FleetTemplates = std::vector<FleetTemplate>;

/// The player's presets of both types, the one that was chosen last, and what the screens of presets are about.
class FleetPresetsModel final {
public:
    const ReactiveProperty<zorna::FleetTemplates>& FleetTemplates() const { return m_templates; }
    zorna::FleetTemplates TemplatesOf(zorna::FleetPresetType type) const;
    zorna::FleetTemplates ExpeditionFleetTemplates() const { return TemplatesOf(zorna::FleetPresetType::Expedition); }

    ReactiveProperty<std::optional<FleetTemplate>> SelectedFleetPreset;
    zorna::FleetPresetType FleetPresetType{};
    zorna::FleetPresetMode FleetPresetMode{};

    /// Replaces the presets of one type. Without a list, no preset is chosen any more, either.
    void Set(std::optional<zorna::FleetTemplates> templates, zorna::FleetPresetType type);
    /// Adds a preset, or replaces it if a refresh has brought it before.
    void Add(FleetTemplate added);
    /// Replaces a preset. One that is not known is not kept.
    void Replace(const FleetTemplate& changed);
    void Remove(const FleetTemplate& removed);

private:
    ReactiveProperty<zorna::FleetTemplates> m_templates;
};

}  // namespace zorna
