#pragma once

#include <QStringList>

#include "ui/kit/components/Component.h"
#include "ui/kit/components/FilledItems.h"
#include "ui/navigation/panels/IBackTargetOverrideable.h"

namespace zorna {

class BuildButtonStateManager;
class CountdownTimer;
class PlanetModel;
class QueueItem;
class TechnologyModel;

/// When everything in the queue of the page will be done, and that queue itself behind it.
class TotalBuildTimeDisplay : public Component, public IBackTargetOverrideable {
    Q_OBJECT
    QML_NAMED_ELEMENT(TotalBuildTimeDisplayBase)
    Q_PROPERTY(zorna::CountdownTimer* totalTime MEMBER m_totalTimeText)
    Q_PROPERTY(zorna::BuildButtonStateManager* buildButton MEMBER m_buildButtonStateManager)
    Q_PROPERTY(QQmlComponent* queueItem MEMBER m_queueItem)
    Q_PROPERTY(QQuickItem* queueEntryHolder MEMBER m_queueEntryHolder)
    Q_PROPERTY(bool hasQueue MEMBER m_hasQueue NOTIFY QueueChanged)
    /// Among the supplies the queue is that of the buildings, also while a satellite is chosen, which a shipyard
    /// builds.
    Q_PROPERTY(bool isOfShipyard MEMBER m_isOfShipyard NOTIFY QueueChanged)
    Q_PROPERTY(bool isOpen MEMBER m_isOpen NOTIFY QueueChanged)
    /// The signs of the orders that wait behind the first one.
    Q_PROPERTY(QStringList waiting MEMBER m_waiting NOTIFY QueueChanged)

public:
    void RefreshBuildQueueDisplay();
    Q_INVOKABLE void ToggleBuildQueuePopover();

    bool CanNavigateBack() const override { return !m_isOpen; }
    void OnNavigateBack() override { ToggleBuildQueuePopover(); }

signals:
    void QueueChanged();

protected:
    void OnDisabled() override;

private:
    void ShowRows();

    CountdownTimer* m_totalTimeText = nullptr;
    BuildButtonStateManager* m_buildButtonStateManager = nullptr;
    QQmlComponent* m_queueItem = nullptr;
    QQuickItem* m_queueEntryHolder = nullptr;
    FilledItems<QueueItem> m_rows;
    Service<const PlanetModel> m_planetModel{this};
    Service<const TechnologyModel> m_technologyModel{this};
    QStringList m_waiting;
    bool m_hasQueue = false;
    bool m_isOfShipyard = false;
    bool m_isOpen = false;
};

}  // namespace zorna
