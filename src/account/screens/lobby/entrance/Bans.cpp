#include "account/screens/lobby/entrance/Bans.h"

#include "account/records/GameAccount.h"
#include "core/formatting/Dates.h"
#include "core/formatting/Markup.h"
#include "ui/navigation/modals/GenericBackModal.h"
#include "ui/navigation/modals/ModalFactory.h"

namespace zorna {

void ShowBan(ModalFactory& modals, const GameAccount& account) {
    if (auto* modal = modals.Create<GenericBackModal>()) {
        modal->SetTitle("BannedButton.AccountBanned");
        modal->SetContentLocaKey("BannedModal.AccountBanned",
            {ToLongDateTimeStringWithCulture(account.BannedUntil), EscapeMarkup(account.BannedReason)});
        modal->Show();
    }
}

}  // namespace zorna
