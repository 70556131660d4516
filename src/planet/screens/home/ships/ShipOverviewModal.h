#pragma once

#include <QVariant>

#include "planet/records/CombatDetails.h"
#include "ui/cells/numbers/UnitFace.h"
#include "ui/kit/components/Component.h"

namespace zorna {

class ModalWindow;
class PlanetController;
class TechnologyModel;
class ToolTipController;

/// Ships of one type on the planet, and what all of them can carry.
class ShipOverviewItem {
    Q_GADGET
    Q_PROPERTY(zorna::UnitFace ship MEMBER Ship CONSTANT)
    Q_PROPERTY(QString cargo MEMBER Cargo CONSTANT)

public:
    UnitFace Ship;
    QString Cargo;
};

/// Lists the ships that stand on the planet, in the modal around it.
class ShipOverviewModal : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::ModalWindow* modal MEMBER m_modal)
    /// `ShipOverviewItem` each.
    Q_PROPERTY(QVariantList ships MEMBER m_ships NOTIFY Changed)
    Q_PROPERTY(bool isLoading MEMBER m_isLoading NOTIFY Changed)

protected:
    void OnEnabled() override;

private:
    void ShowShips();

    ModalWindow* m_modal = nullptr;
    Service<PlanetController> m_planetController{this};
    Service<const TechnologyModel> m_technologyModel{this};
    Service<ToolTipController> m_toolTipController{this};
    std::vector<CombatDetail> m_details;
    QVariantList m_ships;
    bool m_isLoading = true;
};

}  // namespace zorna
