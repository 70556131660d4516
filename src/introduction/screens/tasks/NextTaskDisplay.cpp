#include "introduction/screens/tasks/NextTaskDisplay.h"

#include "account/models/UserModel.h"
#include "core/enums/panels/IntroductionPanels.h"
#include "core/formatting/Markup.h"
#include "core/localization/ILocalizationProvider.h"
#include "introduction/models/TutorialModel.h"
#include "introduction/screens/narration/NarrationController.h"
#include "player/models/PlayerModel.h"
#include "ui/navigation/control/IPanelControl.h"

namespace zorna {

void NextTaskDisplay::OnCreated() {
    m_tutorial->ActiveChapterTasks()
        .Subscribe([this](const auto& tasks) {
            m_hasTasks = tasks && !tasks->Tasks.empty();
            emit TasksChanged();
        })
        .AddTo(m_lifetime);
    m_tutorial->ClaimableTasksCount()
        .Subscribe([this](std::int64_t count) {
            m_claims = static_cast<int>(count);
            emit Changed();
        })
        .AddTo(m_lifetime);
    const auto& account = m_user->SelectedAccount().Value();
    if (account && account->IsFirstTimeUser) {
        // The narrator speaks of the tasks, so they have to be there first.
        m_tutorial->ActiveChapterTasks().NotNull().SubscribeOnce([this](const auto&) { Welcome(); }).AddTo(m_lifetime);
    }
}

void NextTaskDisplay::OnEnabled() {
    m_tutorial->TrackedChapterAction()
        .Subscribe([this](const auto& action) { UpdateTrackedAction(action); })
        .WhileEnabled(this);
}

void NextTaskDisplay::UpdateTrackedAction(const std::optional<TaskTrackingAction>& action) {
    if (!action || action->StaticData == nullptr) {
        m_nextTask =
            QString::fromStdString(ILocalizationProvider::Current().LocalizeKey("Tasks.Overview.NoTrackedAction"));
        m_sprite.clear();
    } else {
        // The next task slides out by itself, but not the first one, which the player has only just chosen.
        m_isOpen = m_isOpen || (m_lastAction && m_lastAction != action->Id);
        m_lastAction = action->Id;
        m_nextTask = QString::fromStdString(action->StaticData->Name);
        m_sprite = QString::fromStdString(action->StaticData->GetSprite());
    }
    emit Changed();
}

void NextTaskDisplay::Welcome() {
    m_narration->Narrate({.Name = "Welcome",
        .Text = [this]() -> Localizable {
            return {"Tutorial.Narration.Welcome", {NameInText(m_player->Name()->NameWithoutFlag())}};
        },
        .Response = "Tutorial.Narration.ShowTasks",
        .OnResponse =
            [panel = QPointer(this)] {
                if (panel != nullptr) {
                    panel->ToggleTaskOverview();
                }
            },
        .Spotlight = m_taskButton});
}

void NextTaskDisplay::ToggleTaskOverview() { m_panels->GoTo(Tutorial_ChapterSelection); }

void NextTaskDisplay::ToggleDisplayState() {
    m_isOpen = !m_isOpen;
    emit Changed();
}

}  // namespace zorna

#include "moc_NextTaskDisplay.cpp"
