#pragma once

#include "planet/records/BuildListEntry.h"
#include "ui/cells/numbers/BuildFace.h"
#include "ui/kit/components/Component.h"
#include "ui/kit/components/FilledItems.h"

namespace zorna {

class CountdownTimer;
class INavigation;
class QueueItem;
class TechnologyModel;

/// One queue of the planet: what is under way in it, and unfolded what comes afterwards.
class ProgressBubble : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(ProgressBubbleBase)
    Q_PROPERTY(zorna::BuildFace build READ Build NOTIFY Ticked)
    /// The level that will be reached, or how many units are built already: "29/120".
    Q_PROPERTY(QString level MEMBER m_level NOTIFY Ticked)
    /// How many orders wait behind the first one.
    Q_PROPERTY(int queueSize MEMBER m_queueSize NOTIFY QueueChanged)
    Q_PROPERTY(bool isOpen MEMBER m_isOpen NOTIFY QueueChanged)
    Q_PROPERTY(zorna::CountdownTimer* timerTotal MEMBER m_timerTotal)
    Q_PROPERTY(QQmlComponent* queueItem MEMBER m_queueItem)
    Q_PROPERTY(QQuickItem* queue MEMBER m_queue)

public:
    void SetEntries(const BuildListEntries& entries);
    /// Opens the page on which the first order is built.
    Q_INVOKABLE void OnQueuePressed();
    Q_INVOKABLE void ToggleQueue(bool isOn);

signals:
    void Ticked();
    void QueueChanged();

protected:
    void OnEnabled() override;
    void OnDisabled() override { ToggleQueue(false); }

private:
    BuildFace Build() const { return m_build; }
    void UpdateProgress();

    Service<INavigation> m_navigation{this};
    Service<TechnologyModel> m_technologyModel{this};
    CountdownTimer* m_timerTotal = nullptr;
    QQmlComponent* m_queueItem = nullptr;
    QQuickItem* m_queue = nullptr;
    FilledItems<QueueItem> m_rows;
    BuildListEntries m_entries;
    BuildFace m_build;
    QString m_level;
    int m_queueSize = 0;
    bool m_isOpen = false;
};

}  // namespace zorna
