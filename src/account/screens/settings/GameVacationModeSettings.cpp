#include "account/screens/settings/GameVacationModeSettings.h"

#include <QDateTime>
#include <QTimeZone>

#include "account/controllers/SettingsController.h"
#include "account/models/SettingsModel.h"
#include "core/formatting/CultureFormats.h"
#include "core/formatting/Dates.h"
#include "core/streams/Combine.h"
#include "core/time/EverySecond.h"
#include "core/time/ServerDateTime.h"
#include "ui/kit/buttons/ButtonSimple.h"

namespace zorna {
namespace {

/// A time as the server's clock shows it, wherever the player travels.
std::string ToUniversalTime(TimePoint time) {
    const QDateTime universal = QDateTime::fromSecsSinceEpoch(TotalSeconds(time), QTimeZone::utc());
    const auto& formats = CurrentFormats();
    return (formats.locale.toString(universal, formats.shortDate) + " " +
            formats.locale.toString(universal, formats.longTime))
        .toStdString();
}

}  // namespace

void GameVacationModeSettings::UpdateHeader(BaseHeader& header) { ShowBasicHeader(header, {"Friend.Status.Vacation"}); }

void GameVacationModeSettings::OnEnabled() {
    AccountStatePanel::OnEnabled();
    Model()
        .Vacation()
        .NotNull()
        .Subscribe([this](const std::optional<VacationSettings>& vacation) {
            ShowState(vacation->Enabled, ToUniversalTime(vacation->MinRuntimeUntil));
        })
        .WhileEnabled(this);
    // The shortest time of the vacation may end while the player looks at it.
    WhenAny(Model().Vacation(), EverySecond())
        .Subscribe([this](Unit) {
            const auto& vacation = Model().Vacation().Value();
            m_deactivateButton->SetInteractable(vacation && ServerDateTime::UtcNow() >= vacation->MinRuntimeUntil);
        })
        .WhileEnabled(this);
}

void GameVacationModeSettings::OnActivateButtonClick() {
    AskFor(
        "LOCA_SETTINGS_VACATION_DIALOG_START_TEXT_6_8_8", [this] { return Controller().SetVacationMode(true); },
        "Settings.VacationMode.Activated");
}

void GameVacationModeSettings::OnDeactivateButtonClick() {
    AskFor(
        "LOCA_SETTINGS_VACATION_DIALOG_STOP_TEXT_6_8_8", [this] { return Controller().SetVacationMode(false); },
        "Settings.VacationMode.Deactivated");
}

}  // namespace zorna

#include "moc_GameVacationModeSettings.cpp"
