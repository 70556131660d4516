#pragma once

#include "ui/navigation/panels/FullGameHeaderSubPanel.h"

namespace zorna {

class PlanetModel;

/// A screen of the planet or moon that the player looks at. The header names the place and leads to all the others.
class CurrentPlanetPanel : public FullGameHeaderSubPanel {
    Q_OBJECT
    QML_ANONYMOUS

public:
    void UpdateHeader(BaseHeader& header) override;

protected:
    void OnBaseEnabled() override;
    const PlanetModel& CurrentPlanet() const { return *m_planet; }

private:
    Service<const PlanetModel> m_planet{this};
};

}  // namespace zorna
