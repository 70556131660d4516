#pragma once

#include "core/enums/BuildLists.h"
#include "planet/models/TechnologyModel.h"
#include "ui/kit/components/Component.h"

namespace zorna {

class BuildDecisions;
class ConstructionManager;
class PlanetModel;
class Pressable;
class ToolTipController;

/// Offers to call off what is being done to the chosen technology, or to tear it down.
class TearDownButtonStateManager : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::Pressable* cancelButton MEMBER m_cancelButton)
    /// Screens that only show research have no such button.
    Q_CLASSINFO("Optional", "tearDownButton")
    Q_PROPERTY(zorna::Pressable* tearDownButton MEMBER m_tearDownButton)
    Q_PROPERTY(bool canCancel READ CanCancel NOTIFY StateChanged)
    /// Whether there is a button to tear the building down. It is there also when that is not possible, and a press
    /// tells why.
    Q_PROPERTY(bool offersTearDown READ OffersTearDown NOTIFY StateChanged)
    Q_PROPERTY(bool canTearDown READ CanTearDown NOTIFY StateChanged)

public:
    void UpdateButtonState(const PlanetTechnology& technology);
    void ToggleButton(bool isShown);
    void SetButtonInteractable(bool isInteractable);
    void OnTeardownClicked();

signals:
    void StateChanged();

protected:
    void OnCreated() override;
    void OnEnabled() override;

private:
    std::vector<Pressable*> Buttons() const;
    bool CanCancel() const { return m_isShown && m_state == BuildButtonState::Cancel; }
    bool CanTearDown() const { return m_isShown && m_state == BuildButtonState::TearDownEnabled; }
    bool OffersTearDown() const {
        return CanTearDown() || (m_isShown && m_state == BuildButtonState::TearDownDisabled);
    }

    Pressable* m_cancelButton = nullptr;
    Pressable* m_tearDownButton = nullptr;
    Service<const PlanetModel> m_planetModel{this};
    Service<const BuildDecisions> m_decisions{this};
    Service<const ConstructionManager> m_constructionManager{this};
    Service<const TechnologyModel> m_technologyModel{this};
    Service<ToolTipController> m_toolTipController{this};
    BuildButtonState m_state = BuildButtonState::Hide;
    bool m_isShown = true;
    Lifetime m_lifetime;
};

}  // namespace zorna
