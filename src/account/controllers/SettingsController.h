#pragma once

#include "account/records/SettingsUpdateResponse.h"
#include "api/requests/AnswersInOrder.h"
#include "api/requests/Controller.h"

namespace zorna {

enum class SettingTypes;

class Language;
class ProfileEndpoints;
class RequestCollection;
class SettingsModel;
class TutorialModel;
struct GameSettings;

/// Fetches the settings of the game account and changes them. A change has ended once the model shows it.
class SettingsController final : public Controller {
public:
    SettingsController(ICancellationTokenFactory& tokens, ProfileEndpoints& api, RequestCollection& requests,
        SettingsModel& model, TutorialModel& tutorial);

    /// The game goes on when the server does not tell the settings: this fails only if its answer cannot be read.
    Observable<SuccessOrError<>> UpdateGameSettings();
    /// The same for whoever has to know them.
    Observable<SuccessOrError<GameSettings>> ReadGameSettings();

    Observable<SettingsUpdateResponse> SetVacationMode(bool activated);
    Observable<SettingsUpdateResponse> EnableAccountDeletion();
    Observable<SettingsUpdateResponse> DisableAccountDeletion();
    /// Saves the language. What the player is editing meanwhile stays.
    Observable<SettingsUpdateResponse> SavePlayerLanguage(const Language& language);
    /// Saves what the player has edited. Ends at once when that is nothing.
    Observable<SettingsUpdateResponse> SavePendingSettings();
    /// Notes that a setting is, or is no longer, shown as the server has it.
    void UpdateChangedSettingTypes(bool isAsStored, SettingTypes type);

private:
    void Keep(const SuccessOrError<GameSettings>& read);
    RequestBuilder<SettingsUpdateResponse> Change(std::function<ApiTask(std::stop_token)> request);
    /// `judge` says whether the settings that were read anew show the change.
    Observable<SettingsUpdateResponse> ChangeAndDropEdits(
        std::function<ApiTask(std::stop_token)> request, std::function<bool(const GameSettings&)> judge);

    ProfileEndpoints& m_api;
    RequestCollection& m_requests;
    SettingsModel& m_model;
    TutorialModel& m_tutorial;
    AnswersInOrder m_answers;
};

}  // namespace zorna
