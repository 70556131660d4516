#include "ui/inputs/amounts/Coordinates.h"

#include "api/staticdata/StaticSettingsModel.h"
#include "core/formatting/Numbers.h"

namespace zorna {

void Coordinates::OnCreated() {
    for (AmountInput* input : {m_galaxy, m_solarSystem, m_planet}) {
        input->OnTextChanged()
            .Subscribe([this, input](const std::string& text) { NotifyOnChange(*input, text); })
            .AddTo(m_lifetime);
    }
}

void Coordinates::OnEnabled() {
    if (m_staticSettingsModel != nullptr && m_staticSettingsModel->Settings.Value()) {
        const auto& universe = m_staticSettingsModel->Settings.Value()->Galaxy;
        m_galaxy->SetMax(std::max(universe.MaxGalaxy, 1));
        m_solarSystem->SetMax(std::max(universe.MaxSystem, 1));
    }
}

void Coordinates::SetCoordinate(const zorna::Coordinate& coordinate) {
    SetGalaxy(coordinate.Galaxy);
    SetSolarSystem(coordinate.System);
    SetPlanet(coordinate.Position);
}

void Coordinates::Set(AmountInput& input, std::int64_t value) {
    input.SetValue(value);
    CurrentCoordinate = Coordinate();
}

void Coordinates::NotifyOnChange(AmountInput& input, const std::string& text) {
    const auto value = TryParseLongWithCulture(text);
    if (value && !text.empty()) {
        input.SetValue(std::max<std::int64_t>(*value, 1));
    }
    CurrentCoordinate = Coordinate();
}

}  // namespace zorna

#include "moc_Coordinates.cpp"
