#pragma once

#include <QVariantList>

#include "fleet/screens/widgets/FleetConfig.h"

namespace zorna {

class Coordinates;
class PlanetToggle;
class TechnologyModel;

/// Where and on what mission all ships of a planet get out of reach.
class FleetSaveConfig : public FleetConfig {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::Coordinates* coordinates MEMBER m_coordinates)
    Q_PROPERTY(zorna::PlanetToggle* toggle MEMBER m_toggle)
    /// `{sprite, textKey}` each.
    Q_PROPERTY(QVariantList missions READ Missions CONSTANT)
    Q_PROPERTY(int chosen READ Chosen NOTIFY Changed)

public:
    Q_INVOKABLE void Choose(int mission);

protected:
    bool Restore() override;
    std::string Store() const override;

private:
    void FollowTarget();
    QVariantList Missions() const;
    int Chosen() const;

    Service<const TechnologyModel> m_technologies{this};
    Coordinates* m_coordinates = nullptr;
    PlanetToggle* m_toggle = nullptr;
};

}  // namespace zorna
