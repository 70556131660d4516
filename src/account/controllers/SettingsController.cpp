#include "account/controllers/SettingsController.h"

#include "account/models/SettingsModel.h"
#include "api/endpoints/ProfileEndpoints.h"
#include "api/records/Language.h"
#include "api/requests/RequestCollection.h"
#include "introduction/models/TutorialModel.h"

namespace zorna {
namespace {

constexpr const char* kNoSettings = "E_NO_SETTINGS";

bool IsEnding(const GameSettings& settings) { return settings.Deletion.value_or(DeletionSettings()).Enabled; }

}  // namespace

SettingsController::SettingsController(ICancellationTokenFactory& tokens, ProfileEndpoints& api,
    RequestCollection& requests, SettingsModel& model, TutorialModel& tutorial)
    : Controller(tokens)
    , m_api(api)
    , m_requests(requests)
    , m_model(model)
    , m_tutorial(tutorial) {}

Observable<SuccessOrError<>> SettingsController::UpdateGameSettings() {
    return ReadGameSettings().Map([](const SuccessOrError<GameSettings>& read) -> SuccessOrError<> {
        return read.IsSuccess() || read.Error() != General::Error(kNoSettings);
    });
}

Observable<SuccessOrError<GameSettings>> SettingsController::ReadGameSettings() {
    const Subject<SuccessOrError<GameSettings>> subject;
    if (m_requests.IsActive(subject, "GetGameSettings")) {
        return subject;
    }
    return Request<SuccessOrError<GameSettings>>([this](const std::stop_token&) { return m_api.GetGameSettings({}); })
        .WithConversionError(kNoSettings)
        .StoreNewest(m_answers, [this](const SuccessOrError<GameSettings>& read) { Keep(read); })
        .Execute(subject);
}

void SettingsController::Keep(const SuccessOrError<GameSettings>& read) {
    m_model.Settings = read;
    if (!read.IsSuccess()) {
        return;
    }
    const TutorialModeSettings tutorial = read.Success().TutorialMode.value_or(TutorialModeSettings());
    m_tutorial.ExperienceLevel = tutorial.ExperienceLevel;
    m_tutorial.IsHighlightActive = tutorial.ShowHighlights();
}

RequestBuilder<SettingsUpdateResponse> SettingsController::Change(std::function<ApiTask(std::stop_token)> request) {
    return Request<SettingsUpdateResponse>(std::move(request))
        .WithResponse<Success>(kAnySuccess, Then([this] { return UpdateGameSettings(); }))
        .WithResponse<SettingsGameplayError>(409);
}

Observable<SettingsUpdateResponse> SettingsController::ChangeAndDropEdits(
    std::function<ApiTask(std::stop_token)> request, std::function<bool(const GameSettings&)> judge) {
    return Change(std::move(request))
        .RecognisedBy([this] { return ReadGameSettings(); }, std::move(judge))
        .OnDone([this](const SettingsUpdateResponse& result) {
            if (result.IsSuccess()) {
                m_model.DropPendingSettings();
            }
        })
        .Execute();
}

Observable<SettingsUpdateResponse> SettingsController::SetVacationMode(bool activated) {
    return ChangeAndDropEdits([=, this](std::stop_token ct) { return m_api.PatchVacationMode(activated, ct); },
        [activated](const GameSettings& now) {
            return now.Vacation.value_or(VacationSettings()).Enabled == activated;
        });
}

Observable<SettingsUpdateResponse> SettingsController::EnableAccountDeletion() {
    return ChangeAndDropEdits([this](std::stop_token ct) { return m_api.PostAccountDeletion(ct); }, IsEnding);
}

Observable<SettingsUpdateResponse> SettingsController::DisableAccountDeletion() {
    return ChangeAndDropEdits(
        [this](std::stop_token ct) { return m_api.DeleteAccountDeletion(ct); }, std::not_fn(IsEnding));
}

Observable<SettingsUpdateResponse> SettingsController::SavePlayerLanguage(const Language& language) {
    return Change([this, code = language.GetWmLanguage()](std::stop_token ct) {
        return m_api.PatchGameSettings(JsonObject{{"language", code}}, ct, Purpose::Note);
    }).Execute();
}

Observable<SettingsUpdateResponse> SettingsController::SavePendingSettings() {
    const std::set<SettingTypes>& types = m_model.ChangedSettingTypes.Value();
    if (types.empty()) {
        return {};
    }
    const JsonObject changes = m_model.ChangedPendingSettings.GetChangedSettings(types);
    return ChangeAndDropEdits([=, this](std::stop_token ct) { return m_api.PatchGameSettings(changes, ct); },
        [=](const GameSettings& now) { return now.Editable.GetChangedSettings(types).ToJson() == changes.ToJson(); });
}

void SettingsController::UpdateChangedSettingTypes(bool isAsStored, SettingTypes type) {
    m_model.ChangedSettingTypes.Change(
        [&](std::set<SettingTypes>& types) { return isAsStored ? types.erase(type) > 0 : types.insert(type).second; });
}

}  // namespace zorna
