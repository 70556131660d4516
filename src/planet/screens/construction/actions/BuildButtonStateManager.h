#pragma once

#include "core/enums/BuildLists.h"
#include "core/streams/Observable.h"
#include "planet/models/TechnologyModel.h"
#include "ui/kit/components/Component.h"

namespace zorna {

class BuildButton;
class BuildDecisions;
class BuildListController;
class ConstructionManager;
class INavigation;
class IQuestions;
class Pressable;
class PlanetController;
class PlanetModel;
class ResourcesModel;
class SettingsModel;
class ToolTipController;
struct BuildListsResponse;
struct PlanetTechnology;

/// Keeps the build button at what the chosen technology allows, and does what it says.
class BuildButtonStateManager : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::BuildButton* buildButton MEMBER m_buildButton)
    /// The second buttons, for one more order and for the commander.
    Q_PROPERTY(zorna::Pressable* addToBuildListButton MEMBER m_addToBuildListButton)
    Q_PROPERTY(zorna::Pressable* commanderButton MEMBER m_commanderButton)
    /// The level that an order brings; 0 for units.
    Q_PROPERTY(double targetLevel READ TargetLevel NOTIFY TechnologyChanged)
    /// What the buttons are for, as screen readers tell it with each of them.
    Q_PROPERTY(QString technologyName READ TechnologyName NOTIFY TechnologyChanged)
    /// Grows whenever the next order comes to ask for something else by itself, which the player has to see before he
    /// can press.
    Q_PROPERTY(int changes MEMBER m_changes NOTIFY OrderChanged)

public:
    /// How many units the next order asks for.
    std::int64_t AmountToBuild = 1;
    ReactiveProperty<BuildButtonState> ButtonState{BuildButtonState::Hide};
    ReactiveProperty<BuildButtonState> ButtonSubState{BuildButtonState::Hide};

    /// Decides anew what the buttons offer, for this technology from now on.
    void UpdateButtonState(PlanetTechnologyPtr technology);
    void UpdateButtonState() { UpdateButtonState(m_planetTechnology); }
    /// Locks the button while the details of the technology are being loaded.
    void SetLoading(bool isLoading);
    void ResetButton();
    /// Nothing can be ordered now, so the server has to be asked again until something can.
    bool IsWaiting() const;
    BuildButtonState GetButtonState() const;
    /// Called when the next order asks for another amount, or another shipyard, than the player may have seen.
    void ChangeOrder();

    void OnBuildClicked();
    void OnSubBuildClicked();
    void OnHireCommanderClicked();

signals:
    void TechnologyChanged();
    void OrderChanged();

protected:
    void OnCreated() override;
    void OnEnabled() override;

private:
    double TargetLevel() const;
    QString TechnologyName() const;
    void UpdateInteractable();
    /// Whether the server's answer may be out of date: the planet can pay what it has called too dear, or cannot pay
    /// any more what it has offered.
    bool IsPriceDoubtful() const;
    void AskWhenPriceIsDoubtful();
    /// How many units an order asks for, and where.
    struct Units {
        std::int64_t Amount;
        ShipyardType Shipyard;
    };
    Units ChosenUnits() const { return {AmountToBuild, m_technologyModel->SelectedShipyard.Value()}; }
    // These are for what was shown when the player pressed, whatever changes while a question is open
    void CarryOut(BuildButtonState state, const PlanetTechnologyPtr& technology, const Units& units);
    void Order(BuildButtonState state, const PlanetTechnologyPtr& technology, const Units& units);
    void Upgrade(const PlanetTechnologyPtr& technology);
    void OfferPurchase(const PlanetTechnologyPtr& technology, ShipyardType shipyard);
    void Send(const Observable<BuildListsResponse>& order, BuildTypes type);
    bool IsHere(const PlanetTechnologyPtr& technology) const;
    /// Carries out what the button offers, after a question when that would stop the move of the planet.
    void UnlessItStopsAMove(BuildButtonState state, std::function<void()> carryOut);
    bool HasUpgradeWarning(BuildButtonState state) const;
    bool HasBonusCapWarning(const PlanetTechnology& technology) const;

    BuildButton* m_buildButton = nullptr;
    Pressable* m_addToBuildListButton = nullptr;
    Pressable* m_commanderButton = nullptr;
    Service<const PlanetModel> m_planetModel{this};
    Service<PlanetController> m_planetController{this};
    Service<TechnologyModel> m_technologyModel{this};
    Service<const ResourcesModel> m_resourceModel{this};
    Service<const SettingsModel> m_settingsModel{this};
    Service<const BuildDecisions> m_decisions{this};
    Service<const ConstructionManager> m_constructionManager{this};
    Service<BuildListController> m_buildListController{this};
    Service<IQuestions> m_questions{this};
    Service<INavigation> m_navigation{this};
    Service<ToolTipController> m_toolTipController{this};
    PlanetTechnologyPtr m_planetTechnology;
    /// The state of the button was decided for the technology that is shown.
    bool m_isDecided = false;
    bool m_isLoading = false;
    bool m_isDoubtful = false;
    int m_changes = 0;
    Lifetime m_lifetime;
};

}  // namespace zorna
