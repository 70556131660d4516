#pragma once

#include <QVariant>

#include "ui/navigation/modals/GenericYesNoModal.h"

namespace zorna {

class ResourcesModel;
struct Cost;

/// Asks before something that costs resources, or says that there are not enough.
class CostsModal : public BaseModalWindow<CostsModal, GenericYesNoModal> {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(bool isCovered MEMBER m_isCovered NOTIFY CostsChanged)
    /// `PriceFace` each.
    Q_PROPERTY(QVariantList costs MEMBER m_costs NOTIFY CostsChanged)

public:
    CostsModal& SetCosts(std::vector<Cost> costs);

signals:
    void CostsChanged();

private:
    void ShowCosts(std::vector<Cost> costs);

    Service<const ResourcesModel> m_resources{this};
    Subscription m_following;
    QVariantList m_costs;
    bool m_isCovered = true;
};

}  // namespace zorna
