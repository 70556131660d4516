#pragma once

#include "player/screens/achievements/TaskFace.h"
#include "ui/navigation/modals/BaseModalWindow.h"

namespace zorna {

class AchievementActions;
class AchievementsModel;

/// What a task gives, large, and the way to wear it.
class AvatarsRewardModal : public BaseModalWindow<AvatarsRewardModal> {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::TaskFace task READ Task NOTIFY Changed)

public:
    using BaseModalWindow::BaseModalWindow;
    void InjectDependencies(AchievementActions& actions, const AchievementsModel& model) {
        m_actions = &actions;
        m_model = &model;
    }

    using BaseModalWindow::Show;
    void Show(const std::string& taskId);

    Q_INVOKABLE void ToggleStar();
    Q_INVOKABLE void Wear();

signals:
    void Changed();

private:
    const TaskFace& Task() const { return m_face; }
    void Refresh();

    AchievementActions* m_actions = nullptr;
    const AchievementsModel* m_model = nullptr;
    std::string m_taskId;
    TaskFace m_face;
};

}  // namespace zorna
