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

/// Keeps the build button at what the chosen technology allows, and does what it says.
class BuildButtonStateManager : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::BuildButton* buildButton MEMBER m_buildButton)
    /// The second buttons, for one more order and for the commander.
    Q_PROPERTY(zorna::Pressable* addToBuildListButton MEMBER m_addToBuildListButton)
    Q_PROPERTY(zorna::Pressable* commanderButton MEMBER m_commanderButton)

public:
    using Component::Component;

    void InjectDependencies(const PlanetModel& planet, PlanetController& planets, TechnologyModel& technologies,
        const ResourcesModel& resources, const SettingsModel& settings, const BuildDecisions& decisions,
        const ConstructionManager& construction, BuildListController& buildLists, IQuestions& questions,
        INavigation& navigation, ToolTipController& toasts);

    /// Of the next order of units.
    std::int64_t AmountToBuild = 1;
    ReactiveProperty<BuildButtonState> ButtonState{BuildButtonState::Hide};
    ReactiveProperty<BuildButtonState> ButtonSubState{BuildButtonState::Hide};

    /// Decides anew, for this technology from now on.
    void UpdateButtonState(PlanetTechnologyPtr technology);
    void UpdateButtonState() { UpdateButtonState(m_planetTechnology); }
    void SetButtonInteractable(bool isInteractable);
    void ResetButton();
    bool IsBuildButtonShown() const;
    BuildButtonState GetButtonState() const;

    void OnBuildClicked();
    void OnSubBuildClicked();
    void OnHireCommanderClicked();

protected:
    void OnCreated() override;
    void OnEnabled() override;

private:
    void CarryOut(BuildButtonState state);
    void Order(BuildButtonState state);
    void Send(const Observable<BuildListsResponse>& order);
    void OfferPurchase();
    bool HasUpgradeWarning() const;
    bool HasBonusCapWarning() const;

    BuildButton* m_buildButton = nullptr;
    Pressable* m_addToBuildListButton = nullptr;
    Pressable* m_commanderButton = nullptr;
    const PlanetModel* m_planetModel = nullptr;
    PlanetController* m_planetController = nullptr;
    TechnologyModel* m_technologyModel = nullptr;
    const ResourcesModel* m_resourceModel = nullptr;
    const SettingsModel* m_settingsModel = nullptr;
    const BuildDecisions* m_decisions = nullptr;
    const ConstructionManager* m_constructionManager = nullptr;
    BuildListController* m_buildListController = nullptr;
    IQuestions* m_questions = nullptr;
    INavigation* m_navigation = nullptr;
    ToolTipController* m_toolTipController = nullptr;
    PlanetTechnologyPtr m_planetTechnology;
    Lifetime m_lifetime;
};

}  // namespace zorna
