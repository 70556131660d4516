#pragma once

#include <QVariant>

#include "ui/navigation/modals/GenericYesNoModal.h"

namespace zorna {

class ResourcesModel;
struct DemolishOption;

/// Asks whether a building is to be torn down by a level, tells what that takes, or that it is not possible.
class DemolishBuildingModal : public BaseModalWindow<DemolishBuildingModal, GenericYesNoModal> {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::ButtonSimple* closeFormButton MEMBER m_closeFormButton)
    Q_PROPERTY(bool isPossible MEMBER m_isPossible NOTIFY CostsChanged)
    /// The key of the reason why the building cannot be torn down.
    Q_PROPERTY(QString reasonKey MEMBER m_reasonKey NOTIFY CostsChanged)
    /// `CostPanel` each.
    Q_PROPERTY(QVariantList costs MEMBER m_costs NOTIFY CostsChanged)

public:
    DemolishBuildingModal& SetCosts(const DemolishOption& option, const std::string& technologyName);

signals:
    void CostsChanged();

protected:
    void OnCreated() override;

private:
    void ShowCosts(const DemolishOption& option, const std::string& technologyName);

    ButtonSimple* m_closeFormButton = nullptr;
    Service<const ResourcesModel> m_resourcesModel{this};
    Subscription m_following;
    QVariantList m_costs;
    QString m_reasonKey;
    bool m_isPossible = false;
};

}  // namespace zorna
