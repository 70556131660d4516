#pragma once

#include "core/enums/BuildLists.h"
#include "ui/kit/buttons/WaitableButton.h"
#include "ui/navigation/panels/IBackTargetOverrideable.h"

namespace zorna {

class PlanetModel;
class TechnologyModel;

/// Says what can be done with the technology that is chosen, or why nothing can. While that is speeding it up, a second
/// button may offer one more order, or the commander who would make room for it.
class BuildButton : public WaitableButton, public IBackTargetOverrideable {
    Q_OBJECT
    QML_NAMED_ELEMENT(BuildButtonBase)
    /// The name of the face that the state has, such as "CTA-green".
    Q_PROPERTY(QString stateFace READ StateFace NOTIFY StateChanged)
    Q_PROPERTY(bool costsDarkMatter READ CostsDarkMatter NOTIFY StateChanged)
    Q_PROPERTY(bool halvesTime READ HalvesTime NOTIFY StateChanged)
    Q_PROPERTY(bool finishes READ Finishes NOTIFY StateChanged)
    /// There is a second button, and it is unfolded.
    Q_PROPERTY(bool hasMore READ HasMore NOTIFY StateChanged)
    Q_PROPERTY(bool isOpen READ IsOpen NOTIFY StateChanged)
    Q_PROPERTY(bool needsCommander READ NeedsCommander NOTIFY StateChanged)

public:
    using WaitableButton::WaitableButton;

    void InjectDependencies(const PlanetModel& planet, const TechnologyModel& technologies) {
        m_planetModel = &planet;
        m_technologyModel = &technologies;
    }

    void SetState(BuildButtonState state, BuildButtonState subState);
    BuildButtonState GetState() const { return m_state; }
    BuildButtonState GetSubState() const { return m_substate; }

    Q_INVOKABLE void OnDropdownTriggerClicked();
    void CloseSubmenu();
    void SetBusy() override;

    bool CanNavigateBack() const override { return !m_isOpen; }
    void OnNavigateBack() override { CloseSubmenu(); }

signals:
    void StateChanged();

private:
    QString StateFace() const;
    bool CostsDarkMatter() const;
    bool HalvesTime() const { return m_state == BuildButtonState::AccelerateHalveTime; }
    bool Finishes() const { return m_state == BuildButtonState::AccelerateFinish; }
    bool HasMore() const;
    bool IsOpen() const { return m_isOpen; }
    bool NeedsCommander() const { return m_substate == BuildButtonState::HireCommander; }
    Localizable Caption() const;

    const PlanetModel* m_planetModel = nullptr;
    const TechnologyModel* m_technologyModel = nullptr;
    BuildButtonState m_state = BuildButtonState::Hide;
    BuildButtonState m_substate = BuildButtonState::Hide;
    bool m_isOpen = false;
};

}  // namespace zorna
