#pragma once

#include "core/enums/BuildLists.h"
#include "ui/kit/buttons/WaitableButton.h"
#include "ui/navigation/panels/IBackTargetOverrideable.h"
#include "ui/prices/PriceFace.h"

namespace zorna {

class PlanetModel;
class TechnologyModel;

/// Says what can be done with the chosen technology, or why nothing can. What costs more than the order itself is an
/// offer: it stands beside the order, never in its place.
class BuildButton : public WaitableButton, public IBackTargetOverrideable {
    Q_OBJECT
    QML_NAMED_ELEMENT(BuildButtonBase)
    /// The name of the face that the state has, such as "CTA-green".
    Q_PROPERTY(QString stateFace READ StateFace NOTIFY StateChanged)
    Q_PROPERTY(bool costsDarkMatter READ CostsDarkMatter NOTIFY StateChanged)
    Q_PROPERTY(bool halvesTime READ HalvesTime NOTIFY StateChanged)
    Q_PROPERTY(bool finishes READ Finishes NOTIFY StateChanged)
    Q_PROPERTY(bool isOffer READ IsOffer NOTIFY StateChanged)
    /// The price of speeding up what is under way or of buying what is missing; empty for everything else.
    Q_PROPERTY(zorna::PriceFace price READ Price NOTIFY StateChanged)
    Q_PROPERTY(QString orderKey READ OrderKey NOTIFY StateChanged)
    Q_PROPERTY(bool canOrder READ CanOrder NOTIFY StateChanged)
    /// A press on the button's arrow offers the commander, who would make room for one more order.
    Q_PROPERTY(bool hasMore READ HasMore NOTIFY StateChanged)
    Q_PROPERTY(bool isOpen READ IsOpen NOTIFY StateChanged)

public:
    void SetState(BuildButtonState state, BuildButtonState subState);
    BuildButtonState GetState() const { return m_state; }
    BuildButtonState GetSubState() const { return m_substate; }
    /// False when the button only says why nothing can be done.
    bool CanBePressed() const;
    Localizable Caption() const;
    /// The state of the order that stands beside an offer.
    BuildButtonState Order() const;
    Localizable OrderCaption() const;
    bool CanOrder() const;

    Q_INVOKABLE void OnDropdownTriggerClicked();
    void CloseSubmenu();

    bool CanNavigateBack() const override { return !m_isOpen; }
    void OnNavigateBack() override { CloseSubmenu(); }

signals:
    void StateChanged();

private:
    QString StateFace() const;
    bool CostsDarkMatter() const;
    bool HalvesTime() const { return m_state == BuildButtonState::AccelerateHalveTime; }
    bool Finishes() const { return m_state == BuildButtonState::AccelerateFinish; }
    bool IsOffer() const { return CostsDarkMatter() || HalvesTime() || Finishes(); }
    PriceFace Price() const;
    QString OrderKey() const { return QString::fromStdString(OrderCaption().Key); }
    bool HasMore() const;
    bool IsOpen() const { return m_isOpen; }

    Service<const PlanetModel> m_planetModel{this};
    Service<const TechnologyModel> m_technologyModel{this};
    BuildButtonState m_state = BuildButtonState::Hide;
    BuildButtonState m_substate = BuildButtonState::Hide;
    bool m_isOpen = false;
};

}  // namespace zorna
