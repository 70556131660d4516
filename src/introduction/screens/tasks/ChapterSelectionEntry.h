#pragma once

#include <QVariant>

#include "introduction/records/Chapters.h"
#include "ui/kit/buttons/BusyPart.h"

namespace zorna {

/// A task of the chapter: how far the player is, what it brings, and the one thing that he can do about it.
class ChapterSelectionEntry : public BusyPart {
    Q_OBJECT
    QML_NAMED_ELEMENT(ChapterSelectionEntryBase)
    Q_PROPERTY(QString title MEMBER m_title NOTIFY Changed)
    Q_PROPERTY(QString description MEMBER m_description NOTIFY Changed)
    Q_PROPERTY(zorna::ChapterSelectionEntry::State state MEMBER m_state NOTIFY Changed)
    /// The player is being led through the task, or can be.
    Q_PROPERTY(bool guided MEMBER m_isGuided NOTIFY Changed)
    Q_PROPERTY(bool guidable MEMBER m_isGuidable NOTIFY Changed)
    Q_PROPERTY(int done MEMBER m_done NOTIFY Changed)
    Q_PROPERTY(int total MEMBER m_total NOTIFY Changed)
    /// `ActionFace` each.
    Q_PROPERTY(QVariantList actions MEMBER m_actions NOTIFY Changed)
    Q_PROPERTY(QVariantList rewards MEMBER m_rewards NOTIFY Changed)
    Q_PROPERTY(bool open MEMBER m_isOpen NOTIFY Changed)

public:
    /// As `TaskCompletionStateType`
    enum State { NotDone, Claimable, Tracked, Done, Unknown };
    Q_ENUM(State)

    void UpdateTaskState(const ChapterTask& task);
    const ChapterTask& Task() const { return m_task; }
    void Open(bool isOpen);

    Q_INVOKABLE void ToggleContent() { emit Toggled(); }
    Q_INVOKABLE void Act() { emit Pressed(); }

signals:
    void Toggled();
    void Pressed();

private:
    ChapterTask m_task;
    QString m_title;
    QString m_description;
    QVariantList m_actions;
    QVariantList m_rewards;
    State m_state = NotDone;
    bool m_isGuided = false;
    bool m_isGuidable = false;
    int m_done = 0;
    int m_total = 0;
    bool m_isOpen = false;
};

}  // namespace zorna
