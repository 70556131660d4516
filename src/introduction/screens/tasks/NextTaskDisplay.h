#pragma once

#include "introduction/records/Chapters.h"
#include "ui/kit/buttons/Pressable.h"

namespace zorna {

class IPanelControl;
class NarrationController;
class PlayerModel;
class TutorialModel;
class UserModel;

/// Her face on the home world. Behind it are the tasks, and beside it slides out what comes next.
class NextTaskDisplay : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::Pressable* taskButton MEMBER m_taskButton)
    /// There is a chapter to look at.
    Q_PROPERTY(bool hasTasks MEMBER m_hasTasks NOTIFY TasksChanged)
    /// Rewards that wait.
    Q_PROPERTY(int claims MEMBER m_claims NOTIFY Changed)
    /// What a tap on her face is for: the tracked action, or rewards that he is led to first.
    Q_PROPERTY(QString nextTask READ NextTask NOTIFY Changed)
    Q_PROPERTY(QString sprite MEMBER m_sprite NOTIFY Changed)
    Q_PROPERTY(bool open MEMBER m_isOpen NOTIFY Changed)

public:
    using Component::Component;
    void InjectDependencies(const UserModel& user, const PlayerModel& player, const TutorialModel& tutorial,
        NarrationController& narration, IPanelControl& panels);

    Q_INVOKABLE void ToggleTaskOverview();
    Q_INVOKABLE void ToggleDisplayState();

signals:
    /// On its own, for it brings all else into sight.
    void TasksChanged();
    void Changed();

protected:
    void OnCreated() override;
    void OnEnabled() override;

private:
    QString NextTask() const;
    void UpdateTrackedAction(const std::optional<TaskTrackingAction>& action);
    void Welcome();

    const UserModel* m_user = nullptr;
    const PlayerModel* m_player = nullptr;
    const TutorialModel* m_tutorial = nullptr;
    NarrationController* m_narration = nullptr;
    IPanelControl* m_panels = nullptr;
    Pressable* m_taskButton = nullptr;
    std::optional<std::int64_t> m_lastAction;
    QString m_nextTask;
    QString m_sprite;
    Lifetime m_lifetime;
    int m_claims = 0;
    bool m_hasTasks = false;
    bool m_leadsToRewards = false;
    bool m_isOpen = false;
};

}  // namespace zorna
