#pragma once

#include "fleet/screens/wreckfield/WreckModal.h"

namespace zorna {

class PlanetController;

/// Ships in the repair dock: how many are ready, and the way back into service for them.
class WreckFieldRepairModal : public WreckModal {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::LocalizedTextField* header MEMBER m_header)

public:
    const QMetaObject& Class() const override { return staticMetaObject; }
    void Show() override;

protected:
    bool ShowPlanet(const SpaceObject& planet) override;
    Observable<WreckFieldResponse> Answer() override;

private:
    void ShowTimes();
    /// Why no ship can be fetched yet.
    Localizable ReasonToWait() const;
    /// Counts up the ships that are ready, while the dock repairs one after the other.
    void UpdateRepairedShips();

    Service<PlanetController> m_planets{this};
    LocalizedTextField* m_header = nullptr;
    std::optional<RepairOrder> m_order;
    std::int64_t m_totalShips = 0;
    std::int64_t m_repairedShips = 0;
};

}  // namespace zorna
