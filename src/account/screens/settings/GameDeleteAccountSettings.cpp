#include "account/screens/settings/GameDeleteAccountSettings.h"

#include "account/controllers/SettingsController.h"
#include "account/models/SettingsModel.h"
#include "account/screens/settings/JoinedUniverse.h"
#include "core/formatting/Dates.h"
#include "ui/navigation/modals/GenericYesNoModal.h"

namespace zorna {

void GameDeleteAccountSettings::UpdateHeader(BaseHeader& header) {
    ShowBasicHeader(header, {"Settings.Category.DeleteGameAccount"});
}

void GameDeleteAccountSettings::OnEnabled() {
    AccountStatePanel::OnEnabled();
    Model()
        .Deletion()
        .NotNull()
        .Subscribe([this](const std::optional<DeletionSettings>& deletion) {
            const auto& time = deletion->Time;
            ShowState(deletion->Enabled, time ? ToShortDateStringWithCulture(*time) : "");
        })
        .WhileEnabled(this);
}

QString GameDeleteAccountSettings::Universe() const {
    return m_users != nullptr ? QString::fromStdString(NameOfJoinedUniverse(*m_users)) : QString();
}

void GameDeleteAccountSettings::OnDeleteButtonClick() {
    auto* question = AskFor(
        "Settings.AccountDeletion.ActivateText", [this] { return Controller().EnableAccountDeletion(); },
        "Settings.AccountDeletion.SuccessfulActivated");
    if (question != nullptr) {
        question->SetDestructive();
    }
}

void GameDeleteAccountSettings::OnCancelButtonClick() {
    AskFor(
        "Settings.AccountDeletion.DeactivateText", [this] { return Controller().DisableAccountDeletion(); },
        "Settings.AccountDeletion.SuccessfulDeactivated");
}

}  // namespace zorna

#include "moc_GameDeleteAccountSettings.cpp"
