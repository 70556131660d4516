#include "fleet/screens/dispatch/target/PlanetToggle.h"

#include "core/enums/SpaceObjects.h"
#include "ui/kit/buttons/Toggle.h"

namespace zorna {

void PlanetToggle::OnCreated() {
    m_planet->Group()
        ->OnToggleChanged()
        .Subscribe([this](Toggle*) {
            ActiveSpaceObject = m_moon->IsOn()     ? SpaceObjectType::Moon
                                : m_debris->IsOn() ? SpaceObjectType::Debris
                                                   : SpaceObjectType::Planet;
        })
        .AddTo(m_lifetime);
}

void PlanetToggle::SetActive(SpaceObjectType type) {
    Toggle* toggle = type == SpaceObjectType::Planet   ? m_planet
                     : type == SpaceObjectType::Moon   ? m_moon
                     : type == SpaceObjectType::Debris ? m_debris
                                                       : nullptr;
    if (toggle != nullptr) {
        toggle->SetIsOn(true);
    }
}

}  // namespace zorna

#include "moc_PlanetToggle.cpp"
