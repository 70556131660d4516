#pragma once

#include "introduction/records/Chapters.h"
#include "ui/kit/buttons/Pressable.h"

namespace zorna {

class IPanelControl;
class NarrationController;
class PlayerModel;
class TutorialModel;
class UserModel;

/// The narrator's face on the home world. A tap on it opens the tasks, and beside it slides out what comes next.
class NextTaskDisplay : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::Pressable* taskButton MEMBER m_taskButton)
    /// There is a chapter to look at.
    Q_PROPERTY(bool hasTasks MEMBER m_hasTasks NOTIFY TasksChanged)
    /// How many rewards wait.
    Q_PROPERTY(int claims MEMBER m_claims NOTIFY Changed)
    /// The tracked action.
    Q_PROPERTY(QString nextTask MEMBER m_nextTask NOTIFY Changed)
    Q_PROPERTY(QString sprite MEMBER m_sprite NOTIFY Changed)
    Q_PROPERTY(bool open MEMBER m_isOpen NOTIFY Changed)

public:
    Q_INVOKABLE void ToggleTaskOverview();
    Q_INVOKABLE void ToggleDisplayState();

signals:
    /// A signal of its own, as it brings everything else here into sight.
    void TasksChanged();

protected:
    void OnCreated() override;
    void OnEnabled() override;

private:
    void UpdateTrackedAction(const std::optional<TaskTrackingAction>& action);
    void Welcome();

    Service<const UserModel> m_user{this};
    Service<const PlayerModel> m_player{this};
    Service<const TutorialModel> m_tutorial{this};
    Service<NarrationController> m_narration{this};
    Service<IPanelControl> m_panels{this};
    Pressable* m_taskButton = nullptr;
    std::optional<std::int64_t> m_lastAction;
    QString m_nextTask;
    QString m_sprite;
    Lifetime m_lifetime;
    int m_claims = 0;
    bool m_hasTasks = false;
    bool m_isOpen = false;
};

}  // namespace zorna
