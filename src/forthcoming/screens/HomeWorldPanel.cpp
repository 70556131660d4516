#include "forthcoming/screens/HomeWorldPanel.h"

#include <fmt/format.h>

#include "core/enums/EnumAttributeReaders.h"
#include "core/formatting/Coordinates.h"
#include "core/formatting/Markup.h"
#include "core/formatting/Numbers.h"
#include "planet/models/PlanetModel.h"
#include "planet/models/ResourcesModel.h"
#include "ui/images/planets/PlanetLook.h"
#include "ui/kit/components/Injects.h"

namespace zorna {
namespace {

const Injects<HomeWorldPanel> kInjects;

QString ToText(const std::string& text) { return QString::fromStdString(text); }

QVariant Cell(const Resource& resource) {
    const double share = resource.StorageCapacity > 0 ? resource.Amount / resource.StorageCapacity : 0;
    return QVariantMap{{"sprite", ToText(GetSpriteName(resource.Type))},
        {"amount", ToText(FormatNumberAbbreviated(resource.Amount, resource.Amount >= 1e6, 3))},
        {"share", std::min(1.0, share)}};
}

}  // namespace

void HomeWorldPanel::UpdateHeader(BaseHeader& header) {
    EnableGameHeader(ButtonType::None);
    if (const auto& planet = m_planet->CurrentSpaceObject().Value()) {
        header.TitleTextField()->SetText(EscapeMarkup(planet->Name));
        header.DetailTextField()->SetText(FormatWithBrackets(planet->Coordinates));
    }
}

void HomeWorldPanel::OnEnabled() {
    BaseSubPanel::OnEnabled();
    m_planet->CurrentSpaceObject()
        .NotNull()
        .Subscribe([this](const std::optional<SpaceObject>& planet) { ShowPlanet(*planet); })
        .WhileEnabled(this);
    m_owned->LastResourcesUpdate().Subscribe([this](TimePoint) { ShowResources(); }).WhileEnabled(this);
}

void HomeWorldPanel::ShowPlanet(const SpaceObject& planet) {
    const bool isMoon = planet.Type == SpaceObjectType::Moon;
    const std::int64_t heat = planet.Temperature ? planet.Temperature->Max : 0;
    m_look = ToText(isMoon ? NameOfMoon(planet.Id) : NameOfPlanet(planet.Id, heat));
    m_moonLook.clear();
    for (const SiblingSpaceObject& sibling : planet.SiblingSpaceObjects) {
        if (sibling.Type == SpaceObjectType::Moon) {
            m_moonLook = ToText(NameOfMoon(sibling.Id));
        }
    }
    m_fields = planet.Fields ? ToText(fmt::format("{}/{}", planet.Fields->Used, planet.Fields->Total)) : QString();
    m_temperature = planet.Temperature
                        ? ToText(fmt::format("{} – {} °C", planet.Temperature->Min, planet.Temperature->Max))
                        : QString();
    emit PlanetChanged();
    RefreshHeader();
}

void HomeWorldPanel::ShowResources() {
    m_resources.clear();
    for (const auto* resource : {&m_owned->Metal(), &m_owned->Crystal(), &m_owned->Deuterium()}) {
        if (resource->Value()) {
            m_resources.append(Cell(*resource->Value()));
        }
    }
    emit ResourcesChanged();
}

}  // namespace zorna

#include "moc_HomeWorldPanel.cpp"
