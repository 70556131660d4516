#include "account/controllers/SettingsController.h"

#include "account/models/SettingsModel.h"
#include "api/endpoints/ProfileEndpoints.h"
#include "api/records/Language.h"
#include "api/requests/RequestCollection.h"
#include "introduction/models/TutorialModel.h"

namespace zorna {
namespace {

constexpr const char* kNoSettings = "E_NO_SETTINGS";

}  // namespace

SettingsController::SettingsController(ICancellationTokenFactory& tokens, ProfileEndpoints& api,
    RequestCollection& requests, SettingsModel& model, TutorialModel& tutorial)
    : Controller(tokens)
    , m_api(api)
    , m_requests(requests)
    , m_model(model)
    , m_tutorial(tutorial) {}

Observable<SuccessOrError<>> SettingsController::UpdateGameSettings() {
    const Subject<SuccessOrError<>> subject;
    if (m_requests.IsActive(subject, "GetGameSettings")) {
        return subject;
    }
    const auto keep = m_answers.Newest([this](const SuccessOrError<GameSettings>& settings) {
        if (settings.IsSuccess()) {
            Keep(settings.Success());
        } else {
            m_model.Settings = settings;
        }
    });
    RequestOptions<GameSettings, Success> read;
    read.Map = [keep](const GameSettings& settings) {
        keep(settings);
        return Success();
    };
    return Request<SuccessOrError<>>([this](const std::stop_token&) { return m_api.GetGameSettings({}); })
        .WithResponse(200, std::move(read))
        .WithConversionError(kNoSettings)
        .OnDone([keep](SuccessOrError<>& result) {
            if (!result.IsSuccess()) {
                keep(result.Error());
            }
            // The reason `kNoSettings` is for those who follow the model. The caller only learns that the request has
            // failed.
            if (!result.IsSuccess() && result.Error() == General::Error(kNoSettings)) {
                result = false;
            }
        })
        .Execute(subject);
}

void SettingsController::Keep(const GameSettings& settings) {
    m_model.Settings.Change([&](auto& held) {
        // The new settings are kept even if they count as equal to the old ones, as they show whether an order was
        // done.
        std::optional<SuccessOrError<GameSettings>> before(settings);
        std::swap(held, before);
        return held != before;
    });
    const TutorialModeSettings tutorial = settings.TutorialMode.value_or(TutorialModeSettings());
    m_tutorial.SetExperienceLevel(tutorial.ExperienceLevel);
    m_tutorial.IsHighlightActive = tutorial.ShowHighlights();
}

bool SettingsController::IsEnding() const { return m_model.Deletion().Value().value_or(DeletionSettings()).Enabled; }

RequestBuilder<SettingsUpdateResponse> SettingsController::Change(std::function<ApiTask(std::stop_token)> request) {
    return Request<SettingsUpdateResponse>(std::move(request))
        .WithResponse<Success>(kAnySuccess, Then([this] { return UpdateGameSettings(); }))
        // Another device may have changed the settings.
        .WithResponse<SettingsGameplayError>(409, Then([this] { return UpdateGameSettings(); }));
}

Observable<SettingsUpdateResponse> SettingsController::ChangeAndDropEdits(
    std::function<ApiTask(std::stop_token)> request, std::function<Fate()> judge) {
    return Change(std::move(request))
        .RecognisedBy([this] { return UpdateGameSettings(); }, std::move(judge))
        .OnDone([this](const SettingsUpdateResponse& result) {
            if (result.IsSuccess()) {
                m_model.DropPendingSettings();
            }
        })
        .Execute();
}

Observable<SettingsUpdateResponse> SettingsController::SetVacationMode(bool activated) {
    return ChangeAndDropEdits([=, this](std::stop_token ct) { return m_api.PatchVacationMode(activated, ct); },
        [=, this] { return DoneIf(m_model.Vacation().Value().value_or(VacationSettings()).Enabled == activated); });
}

Observable<SettingsUpdateResponse> SettingsController::EnableAccountDeletion() {
    return ChangeAndDropEdits(
        [this](std::stop_token ct) { return m_api.PostAccountDeletion(ct); }, [this] { return DoneIf(IsEnding()); });
}

Observable<SettingsUpdateResponse> SettingsController::DisableAccountDeletion() {
    return ChangeAndDropEdits(
        [this](std::stop_token ct) { return m_api.DeleteAccountDeletion(ct); }, [this] { return DoneIf(!IsEnding()); });
}

Observable<SettingsUpdateResponse> SettingsController::SavePlayerLanguage(const Language& language) {
    return Change([this, code = language.GetWmLanguage()](std::stop_token ct) {
        return m_api.PatchGameSettings(JsonObject{{"language", code}}, ct, Purpose::Note);
    }).Execute();
}

Observable<SettingsUpdateResponse> SettingsController::SaveExperienceLevel(ExperienceLevel level) {
    return Change([this, level](std::stop_token ct) {
        const JsonObject chosen{{"experienceLevel", level}};
        return m_api.PatchGameSettings(JsonObject{{"immersivePlayerIntroduction", chosen}}, ct);
    })
        .RecognisedBy([this] { return UpdateGameSettings(); },
            [this, level] { return m_model.TutorialMode()->value_or(TutorialModeSettings()).ExperienceLevel == level; })
        .Execute();
}

Observable<SettingsUpdateResponse> SettingsController::SavePendingSettings() {
    const std::set<SettingTypes>& types = m_model.ChangedSettingTypes.Value();
    if (types.empty()) {
        return {};
    }
    const JsonObject changes = m_model.ChangedPendingSettings.GetChangedSettings(types);
    return ChangeAndDropEdits([=, this](std::stop_token ct) { return m_api.PatchGameSettings(changes, ct); },
        [=, this] {
            const auto& settings = m_model.Settings.Value();
            return DoneIf(IsSuccess(settings) &&
                          settings->Success().Editable.GetChangedSettings(types).ToJson() == changes.ToJson());
        });
}

void SettingsController::UpdateChangedSettingTypes(bool isAsStored, SettingTypes type) {
    m_model.ChangedSettingTypes.Change(
        [&](std::set<SettingTypes>& types) { return isAsStored ? types.erase(type) > 0 : types.insert(type).second; });
}

}  // namespace zorna
