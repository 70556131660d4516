#pragma once

#include "planet/records/BuildListEntry.h"
#include "ui/kit/components/Component.h"

namespace zorna {

class ConstructionManager;
class CountdownTimer;
class Pressable;

/// One order of a queue: what it is, when it will be done, and how to call it off.
class QueueItem : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(QueueItemBase)
    Q_PROPERTY(QString sprite MEMBER m_sprite NOTIFY EntryChanged)
    Q_PROPERTY(QString name MEMBER m_name NOTIFY EntryChanged)
    /// The level that will be reached: "Level 5", or how many units are built already: "29/120".
    Q_PROPERTY(QString level READ Level NOTIFY Ticked)
    Q_PROPERTY(bool isCancelable MEMBER m_isCancelable NOTIFY EntryChanged)
    Q_PROPERTY(bool isRunning MEMBER m_isRunning NOTIFY EntryChanged)
    Q_PROPERTY(zorna::Pressable* cancelButton MEMBER m_cancelButton)
    Q_PROPERTY(zorna::CountdownTimer* timer MEMBER m_timer)

public:
    static QString LevelOf(const BuildListEntry& entry);
    void SetEntry(const BuildListEntry& entry);
    void CancelEntry();

signals:
    void EntryChanged();
    void Ticked();

protected:
    void OnCreated() override;
    void OnEnabled() override;

private:
    QString Level() const { return m_entry ? LevelOf(*m_entry) : QString(); }

    Service<const ConstructionManager> m_construction{this};
    Pressable* m_cancelButton = nullptr;
    CountdownTimer* m_timer = nullptr;
    std::optional<BuildListEntry> m_entry;
    QString m_sprite;
    QString m_name;
    bool m_isCancelable = false;
    bool m_isRunning = false;
    Lifetime m_lifetime;
};

}  // namespace zorna
