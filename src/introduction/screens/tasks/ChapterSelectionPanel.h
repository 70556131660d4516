#pragma once

#include "introduction/records/Chapters.h"
#include "ui/kit/components/FilledItems.h"
#include "ui/navigation/panels/BaseSubPanel.h"

namespace zorna {

class ChapterSelectionEntry;
class ModalFactory;
class TutorialController;
class TutorialModel;

/// The chapters of the introduction and the tasks of one of them. Here the player says what he wants to be led to, and
/// takes what he has earned.
class ChapterSelectionPanel : public BaseSubPanel {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QQmlComponent* entry MEMBER m_chapterEntryTemplate)
    Q_PROPERTY(QQuickItem* entries MEMBER m_entryListContent)
    Q_PROPERTY(zorna::Pressable* claimButton MEMBER m_claimChapterRewardsButton)
    /// `StepFace` each, and how many of them are done.
    Q_PROPERTY(QVariantList chapters MEMBER m_chapters NOTIFY Changed)
    Q_PROPERTY(int chaptersDone MEMBER m_chaptersDone NOTIFY Changed)
    // Of the chapter in sight
    Q_PROPERTY(QString current MEMBER m_current NOTIFY Changed)
    Q_PROPERTY(QString title MEMBER m_title NOTIFY Changed)
    Q_PROPERTY(QVariantList rewards MEMBER m_rewards NOTIFY Changed)
    Q_PROPERTY(int tasksDone MEMBER m_tasksDone NOTIFY Changed)
    Q_PROPERTY(int tasks MEMBER m_taskCount NOTIFY Changed)
    Q_PROPERTY(bool claimable MEMBER m_isClaimable NOTIFY Changed)
    Q_PROPERTY(bool done MEMBER m_isDone NOTIFY Changed)
    Q_PROPERTY(bool loading MEMBER m_isLoading NOTIFY Changed)
    /// The server has not told what there is to do.
    Q_PROPERTY(bool failed MEMBER m_hasFailed NOTIFY Changed)

public:
    Q_INVOKABLE void UpdateChapter(const QString& chapter);
    Q_INVOKABLE void Reload();

protected:
    void OnCreated() override;
    void OnEnabled() override;

private:
    void Refresh();
    void ShowChapters();
    void ShowTasks(const ChapterTasks& tasks);
    void OpenNextTask(const ChapterTasks& tasks);
    void Toggle(std::int64_t task);
    void Act(ChapterSelectionEntry& entry);
    void Track(ChapterSelectionEntry& entry, TaskCompletionStateType from, bool isTracked);
    Observable<ClaimRewardsResponse> ClaimChapter();
    template <class T>
    void Receive(const Observable<ClaimRewardsResponse>& claiming, const std::shared_ptr<const T>& known);

    Service<TutorialController> m_controller{this};
    Service<const TutorialModel> m_model{this};
    Service<ModalFactory> m_modalFactory{this};

    QQmlComponent* m_chapterEntryTemplate = nullptr;
    QQuickItem* m_entryListContent = nullptr;
    Pressable* m_claimChapterRewardsButton = nullptr;
    FilledItems<ChapterSelectionEntry> m_entries;
    QVariantList m_chapters;
    QString m_current;
    QString m_title;
    QVariantList m_rewards;
    int m_chaptersDone = 0;
    int m_tasksDone = 0;
    int m_taskCount = 0;
    bool m_isClaimable = false;
    bool m_isDone = false;
    bool m_isLoading = false;
    bool m_hasFailed = false;

    /// The chapter that the player looks at, whichever one is active.
    std::optional<std::int64_t> m_chosen;
    std::optional<ChapterTasks> m_shown;
    std::optional<std::int64_t> m_openTask;
    Subscription m_fetch;
    Lifetime m_lifetime;
    bool m_isMarked = false;
};

}  // namespace zorna
