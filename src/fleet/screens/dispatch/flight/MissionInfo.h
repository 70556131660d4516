#pragma once

#include "ui/cells/places/WorldFace.h"
#include "ui/kit/components/Component.h"

namespace zorna {

class GalaxyModel;
class PlayerModel;
class ResourcesModel;
class SendFleetViewModel;

/// What the flight will be like: when the fleet is where, and how much fuel it burns. The times go on with the clock.
class MissionInfo : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(MissionInfoBase)
    Q_PROPERTY(QString arrivalTime MEMBER m_arrivalTime NOTIFY Changed)
    Q_PROPERTY(QString arrivalDate MEMBER m_arrivalDate NOTIFY Changed)
    /// In one line: the time, with the day unless that is today.
    Q_PROPERTY(QString arrival MEMBER m_arrival NOTIFY Changed)
    /// Whether the fleet comes back after its mission, or stays at the target.
    Q_PROPERTY(bool isComingBack MEMBER m_isComingBack NOTIFY Changed)
    Q_PROPERTY(QString returnTime MEMBER m_returnTime NOTIFY Changed)
    Q_PROPERTY(QString returnDate MEMBER m_returnDate NOTIFY Changed)
    Q_PROPERTY(QString homecoming MEMBER m_homecoming NOTIFY Changed)
    /// The speed as a share of full speed, such as "70%".
    Q_PROPERTY(QString speed MEMBER m_speed NOTIFY Changed)
    /// The time of the flight, one way.
    Q_PROPERTY(QString duration MEMBER m_duration NOTIFY Changed)
    Q_PROPERTY(QString fuel MEMBER m_fuel NOTIFY Changed)
    /// How much of the tanks the fuel fills.
    Q_PROPERTY(QString fuelShare MEMBER m_fuelShare NOTIFY Changed)
    Q_PROPERTY(bool isFuelMissing MEMBER m_isFuelMissing NOTIFY Changed)
    Q_PROPERTY(zorna::WorldFace from MEMBER m_from NOTIFY Changed)
    Q_PROPERTY(zorna::WorldFace to MEMBER m_to NOTIFY Changed)
    Q_PROPERTY(QString ships MEMBER m_ships NOTIFY Changed)

protected:
    void OnEnabled() override;

private:
    void UpdateTimes();
    void UpdateConsumption();
    void UpdateEnds();

    Service<const ResourcesModel> m_resourcesModel{this};
    Service<const PlayerModel> m_player{this};
    Service<const GalaxyModel> m_galaxy{this};
    Service<const SendFleetViewModel> m_fleet{this};
    QString m_arrivalTime;
    QString m_arrivalDate;
    QString m_arrival;
    QString m_returnTime;
    QString m_returnDate;
    QString m_homecoming;
    QString m_speed;
    QString m_duration;
    QString m_fuel;
    QString m_fuelShare;
    QString m_ships;
    WorldFace m_from;
    WorldFace m_to;
    bool m_isFuelMissing = false;
    bool m_isComingBack = true;
};

}  // namespace zorna
