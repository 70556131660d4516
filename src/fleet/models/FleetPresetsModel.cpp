#include "fleet/models/FleetPresetsModel.h"

#include <algorithm>
#include <iterator>

#include "core/enums/Missions.h"

namespace zorna {
namespace {

/// Compares the type, too, as the server numbers the presets of each type by themselves.
auto Find(FleetTemplates& all, const FleetTemplate& preset) {
    return std::ranges::find_if(
        all, [&preset](const FleetTemplate& each) { return each.Id == preset.Id && each.Type == preset.Type; });
}

}  // namespace

FleetTemplates FleetPresetsModel::TemplatesOf(zorna::FleetPresetType type) const {
    zorna::FleetTemplates found;
    std::ranges::copy_if(m_templates.Value(), std::back_inserter(found),
        [type](const FleetTemplate& each) { return each.Type == type; });
    return found;
}

void FleetPresetsModel::Set(std::optional<zorna::FleetTemplates> templates, zorna::FleetPresetType type) {
    m_templates.Change([&](zorna::FleetTemplates& all) {
        const bool hasRemoved = std::erase_if(all, [type](const FleetTemplate& each) { return each.Type == type; }) > 0;
        for (FleetTemplate& added : templates.value_or(zorna::FleetTemplates())) {
            added.Type = type;
            all.push_back(std::move(added));
        }
        return hasRemoved || templates.has_value();
    });
    if (!templates) {
        SelectedFleetPreset = std::nullopt;
    }
}

void FleetPresetsModel::Add(FleetTemplate added) {
    m_templates.Change([&](zorna::FleetTemplates& all) {
        const auto known = Find(all, added);
        if (known != all.end()) {
            *known = std::move(added);
        } else {
            all.push_back(std::move(added));
        }
        return true;
    });
}

void FleetPresetsModel::Replace(const FleetTemplate& changed) {
    m_templates.Change([&](zorna::FleetTemplates& all) {
        const auto old = Find(all, changed);
        const bool isFound = old != all.end();
        if (isFound) {
            *old = changed;
        }
        return isFound;
    });
}

void FleetPresetsModel::Remove(const FleetTemplate& removed) {
    m_templates.Change([&](zorna::FleetTemplates& all) {
        const auto found = Find(all, removed);
        const bool isFound = found != all.end();
        if (isFound) {
            all.erase(found);
        }
        return isFound;
    });
}

}  // namespace zorna
