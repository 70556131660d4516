#include "planet/screens/home/resources/ResourcePanel.h"

#include <algorithm>

#include "account/models/SettingsModel.h"
#include "api/staticdata/StaticData.h"
#include "core/enums/Lifeforms.h"
#include "core/enums/ResourceKinds.h"
#include "core/enums/SpaceObjects.h"
#include "core/enums/panels/MerchantsPanels.h"
#include "core/localization/ILocalizationProvider.h"
#include "core/signals/SignalBus.h"
#include "core/signals/Signals.h"
#include "planet/models/PlanetModel.h"
#include "planet/models/ResourcesModel.h"
#include "ui/cells/numbers/ResourceFace.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/panels/PanelConfig.h"

namespace zorna {
namespace {

constexpr PanelEnum kMerchant = Game_HomePlanet_Overview_Resource_Merchant;

}  // namespace

void ResourcePanel::OnEnabled() {
    m_planet->CurrentSpaceObject()
        .NotNull()
        .Subscribe([this](const std::optional<SpaceObject>& planet) { ChooseCells(*planet); })
        .WhileEnabled(this);
    // The cells are drawn once for all that an answer has brought or that has grown.
    m_resources->LastResourcesUpdate().Subscribe([this](TimePoint) { Refresh(); }).WhileEnabled(this);
    m_signalBus->Subscribe<OpeningPanel>([this](const OpeningPanel&) { CloseAllTooltips(); }).WhileEnabled(this);
}

bool ResourcePanel::IsInhabited() const {
    const auto& lifeform = m_planet->Lifeform().Value();
    return lifeform && lifeform->Type != LifeformTypes::Unknown;
}

void ResourcePanel::ChooseCells(const SpaceObject& planet) {
    m_chosen.clear();
    for (const ResourceType type : ResourceKinds::kOnPlanets) {
        // Nobody lives on a moon, whatever the server lists there.
        if (type == ResourceType::Population && planet.Type != SpaceObjectType::Planet) {
            continue;
        }
        const auto isThere = [&](const auto& resource) {
            return resource->Type == type && resource->Scope == "spaceObject" &&
                   std::ranges::count(resource->ScopeSpaceObjectTypes, planet.Type) > 0;
        };
        if (type == ResourceType::Energy || std::ranges::any_of(m_staticData->StaticResources.Value(), isThere)) {
            m_chosen.push_back(type);
        }
    }
}

void ResourcePanel::Refresh() {
    m_cells.clear();
    m_shown.clear();
    for (const ResourceType type : m_chosen) {
        const std::optional<Resource>& resource = m_resources->GetResource(type)->Value();
        if (!resource) {
            continue;
        }
        ResourceFace face(*resource);
        if (type == ResourceType::Population && !IsInhabited()) {
            face.Amount = "-";
            face.Share = -1;
            face.Tone = "chosen";
        }
        m_shown.push_back(type);
        m_cells.append(QVariant::fromValue(face));
    }
    if (m_opened && std::ranges::find(m_shown, *m_opened) == m_shown.end()) {
        Open(std::nullopt);
    }
    if (m_opened) {
        const auto& vacation = m_settings->Vacation().Value();
        m_details = ResourceDetails(*m_resources, *m_opened, IsInhabited(),
            vacation && vacation->Enabled ? m_texts->LocalizeKey("Friend.Status.Vacation") : "");
    }
    emit Changed();
}

int ResourcePanel::Opened() const {
    const auto place = std::ranges::find(m_shown, m_opened.value_or(ResourceType::Unknown));
    return place != m_shown.end() ? static_cast<int>(place - m_shown.begin()) : -1;
}

void ResourcePanel::Open(std::optional<ResourceType> type) {
    const bool wasOpen = std::exchange(m_opened, type).has_value();
    if (wasOpen != type.has_value()) {
        wasOpen ? m_focus.Close() : m_focus.Open();
    }
}

void ResourcePanel::Toggle(int place) {
    const ResourceType type = m_shown.at(static_cast<std::size_t>(place));
    Open(m_opened == type ? std::nullopt : std::optional(type));
    Refresh();
}

void ResourcePanel::CloseAllTooltips() {
    if (m_opened) {
        Open(std::nullopt);
        emit Changed();
    }
}

bool ResourcePanel::CanTrade() const {
    return m_opened && ResourceKinds::IsOneOf(ResourceKinds::kTraded, *m_opened) &&
           m_screens->Find(kMerchant) != nullptr;
}

void ResourcePanel::Trade() {
    CloseAllTooltips();
    m_panelControl->GoTo(kMerchant);
}

}  // namespace zorna

#include "moc_ResourcePanel.cpp"
