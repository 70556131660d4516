#pragma once

#include <QQuickItem>

#include "core/streams/ReactiveProperty.h"
#include "core/values/Coordinate.h"
#include "ui/inputs/amounts/AmountInput.h"

namespace zorna {

class StaticSettingsModel;

/// A place in the universe, typed as three numbers within the universe's size.
class Coordinates : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(CoordinatesBase)
    Q_PROPERTY(zorna::AmountInput* galaxy MEMBER m_galaxy)
    Q_PROPERTY(zorna::AmountInput* solarSystem MEMBER m_solarSystem)
    Q_PROPERTY(zorna::AmountInput* planet MEMBER m_planet)

public:
    std::int64_t Galaxy() const { return m_galaxy->Value(); }
    void SetGalaxy(std::int64_t galaxy) { Set(*m_galaxy, galaxy); }
    std::int64_t SolarSystem() const { return m_solarSystem->Value(); }
    void SetSolarSystem(std::int64_t solarSystem) { Set(*m_solarSystem, solarSystem); }
    std::int64_t Planet() const { return m_planet->Value(); }
    void SetPlanet(std::int64_t planet) { Set(*m_planet, planet); }
    zorna::Coordinate Coordinate() const { return {Galaxy(), SolarSystem(), Planet()}; }
    void SetCoordinate(const zorna::Coordinate& coordinate);

    /// The typed place; empty until something is typed or set.
    ReactiveProperty<zorna::Coordinate> CurrentCoordinate;

protected:
    void OnCreated() override;
    void OnEnabled() override;

private:
    void Set(AmountInput& input, std::int64_t value);
    /// Takes a typed number, but makes it at least 1 and at most what there is.
    void NotifyOnChange(AmountInput& input, const std::string& text);

    AmountInput* m_galaxy = nullptr;
    AmountInput* m_solarSystem = nullptr;
    AmountInput* m_planet = nullptr;
    Service<const StaticSettingsModel> m_staticSettingsModel{this};
    Lifetime m_lifetime;
};

}  // namespace zorna
