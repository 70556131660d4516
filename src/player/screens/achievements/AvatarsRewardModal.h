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
    using BaseModalWindow::Show;
    void Show(const std::string& taskId);

    Q_INVOKABLE void ToggleStar();
    Q_INVOKABLE void Wear();

private:
    const TaskFace& Task() const { return m_face; }
    void Refresh();

    Service<AchievementActions> m_actions{this};
    Service<const AchievementsModel> m_model{this};
    std::string m_taskId;
    TaskFace m_face;
};

}  // namespace zorna
