#include "app/features/Features.h"

#include "account/controllers/SettingsController.h"
#include "account/models/SettingsModel.h"
#include "account/screens/settings/AccountDeletionCheck.h"
#include "app/installers/Installers.h"
#include "core/container/Container.h"
#include "core/enums/panels/AccountPanels.h"
#include "core/storage/IPreferences.h"
#include "core/time/ITimeProvider.h"
#include "shell/analytics/IEventTrackingProvider.h"
#include "shell/analytics/UiSettingTracker.h"

namespace zorna {
namespace {

void Bind(Container& services) {
    services.Bind<SettingsModel>().As<IUiSettings>();
    services.Bind<SettingsController>();
    services
        .Bind<UiSettingTracker>([](IEventTrackingProvider& events, IPreferences& preferences, const ITimeProvider& time,
                                    SettingsModel& settings) {
            return std::make_shared<UiSettingTracker>(events, preferences, time, settings.ShowLinearMenu());
        })
        .NonLazy();
    services.Bind<AccountDeletionCheck>().NonLazy(kWhenAllIsThere);
}

}  // namespace

Feature AccountFeature() {
    return {.Bind = Bind,
        .Panels = {
            {Game_Settings, "SettingsMenuView",
                {"settings", "PlanetOverview.SideBar.Settings", ButtonType::SIDE_SETTINGS}},
            {Game_Settings_Game, "GameGameSettingsView"},
            {Game_Settings_Display, "GameDisplaySettingsView"},
            {Game_Settings_VacationMode, "GameVacationModeSettingsView"},
            {Game_Settings_Delete_Account, "GameDeleteAccountSettingsView"},
            {Game_Settings_Server, "GameServerSettingsView"},
            {Game_Settings_Developer_Options, "GameDeveloperOptionsView"},
        }};
}

}  // namespace zorna
