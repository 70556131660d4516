#pragma once

#include <QVariant>

#include "ui/navigation/modals/BaseModalWindow.h"
#include "ui/navigation/modals/IModal.h"

namespace zorna {

class ButtonSimple;
class PlanetModel;
class ResourcesModel;
struct DemolishOption;

/// Asks whether a building is to be torn down by a level, tells what that takes, or that it is not possible.
class DemolishBuildingModal : public BaseModalWindow<DemolishBuildingModal>, public IModal {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::LocalizedTextField* contentText MEMBER m_contentText)
    Q_PROPERTY(zorna::ButtonSimple* yesButton MEMBER m_yesButton)
    Q_PROPERTY(zorna::ButtonSimple* noButton MEMBER m_noButton)
    Q_PROPERTY(zorna::ButtonSimple* closeFormButton MEMBER m_closeFormButton)
    Q_PROPERTY(bool isPossible MEMBER m_isPossible NOTIFY CostsChanged)
    /// `CostPanel` each.
    Q_PROPERTY(QVariantList costs MEMBER m_costs NOTIFY CostsChanged)

public:
    using BaseModalWindow::BaseModalWindow;
    void InjectDependencies(const PlanetModel& planet, const ResourcesModel& resources) {
        m_planetModel = &planet;
        m_resourcesModel = &resources;
    }

    DemolishBuildingModal& SetCosts(const DemolishOption& option, const std::string& technologyName);

    /// The text comes from the costs.
    DemolishBuildingModal& SetContentLocaKey(const std::string&, const TextParameters& = {}) override { return *this; }
    DemolishBuildingModal& SetCloseButtonLoca(const std::string&, const TextParameters& = {}) override { return *this; }
    using BaseModalWindow::Show;
    void Show(Clicked onYesClicked) override;
    void SetBusy() override;

signals:
    void CostsChanged();

protected:
    void OnCreated() override;

private:
    bool CanBePaid(const DemolishOption& option) const;

    LocalizedTextField* m_contentText = nullptr;
    ButtonSimple* m_yesButton = nullptr;
    ButtonSimple* m_noButton = nullptr;
    ButtonSimple* m_closeFormButton = nullptr;
    const PlanetModel* m_planetModel = nullptr;
    const ResourcesModel* m_resourcesModel = nullptr;
    Clicked m_onYesClicked;
    QVariantList m_costs;
    bool m_isPossible = false;
};

}  // namespace zorna
