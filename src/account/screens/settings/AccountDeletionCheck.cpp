#include "account/screens/settings/AccountDeletionCheck.h"

#include "account/models/SettingsModel.h"
#include "core/enums/panels/AccountPanels.h"
#include "core/formatting/Dates.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/modals/GenericYesNoModal.h"
#include "ui/navigation/modals/Greetings.h"
#include "ui/navigation/modals/ModalFactory.h"
#include "ui/navigation/scenes/MainCanvasController.h"

namespace zorna {

AccountDeletionCheck::AccountDeletionCheck(const SettingsModel& settingsModel,
    const MainCanvasController& mainCanvasController, Greetings& greetings, ModalFactory& modalFactory,
    IPanelControl& panelControl) {
    const auto remind = [&](const std::optional<DeletionSettings>& deletion) {
        if (deletion->Enabled) {
            greetings.Add(Greetings::Kind::Reminder, "deletion",
                [&, deletion = *deletion] { return ShowDeletionWarningModal(deletion, modalFactory, panelControl); });
        }
    };
    mainCanvasController.OnAllDataLoaded()
        .Take(1)
        .Subscribe([this, &settingsModel, remind](Unit) {
            // Only the first answer about the deletion counts: a player who asks for it while he plays needs no
            // reminder.
            settingsModel.Deletion().NotNull().Take(1).Subscribe(remind).AddTo(m_lifetime);
        })
        .AddTo(m_lifetime);
}

ModalWindow* AccountDeletionCheck::ShowDeletionWarningModal(
    const DeletionSettings& deletion, ModalFactory& modalFactory, IPanelControl& panelControl) {
    auto* modal = modalFactory.Create<GenericYesNoModal>(false);
    if (modal != nullptr) {
        const std::string date = deletion.Time ? ToShortDateStringWithCulture(*deletion.Time) : "";
        modal->SetContentLocaKey("Settings.AccountDeletion.DeletionReminder", {date}).StayUntilAnswered();
        modal->Ask([&panelControl] {
            panelControl.GoTo(Game_Settings_Delete_Account);
            return Observable<Unit>();
        });
    }
    return modal;
}

}  // namespace zorna
