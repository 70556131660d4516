#include "player/controllers/PlayerController.h"

#include "account/controllers/SettingsController.h"
#include "account/models/UserModel.h"
#include "alliance/models/AllianceModel.h"
#include "api/endpoints/PlanetEndpoints.h"
#include "api/endpoints/PlayerEndpoints.h"
#include "api/endpoints/ShopEndpoints.h"
#include "api/requests/KeepAnswer.h"
#include "api/requests/RequestCollection.h"
#include "api/responses/ErrorBodies.h"
#include "core/enums/panels/AccountPanels.h"
#include "core/localization/ILocalizationProvider.h"
#include "planet/models/ResourcesModel.h"
#include "planet/records/PlanetTechnology.h"
#include "player/models/AchievementsModel.h"
#include "player/models/PlayerModel.h"
#include "shell/connectivity/INetworkProvider.h"
#include "shell/dialogs/INavigation.h"
#include "shell/dialogs/IQuestions.h"
#include "shop/models/ItemModel.h"

namespace zorna {

PlayerController::PlayerController(ICancellationTokenFactory& tokens, PlayerEndpoints& api, PlanetEndpoints& planetApi,
    ShopEndpoints& shopApi, RequestCollection& requests, INetworkProvider& network,
    const ILocalizationProvider& localization, const UserModel& users, PlayerModel& model, AllianceModel& alliance,
    ResourcesModel& resources, AchievementsModel& achievements, ItemModel& items, SettingsController& settings,
    IQuestions& questions, INavigation& navigation)
    : Controller(tokens)
    , m_tokens(tokens)
    , m_api(api)
    , m_planetApi(planetApi)
    , m_shopApi(shopApi)
    , m_requests(requests)
    , m_network(network)
    , m_localization(localization)
    , m_users(users)
    , m_model(model)
    , m_alliance(alliance)
    , m_resources(resources)
    , m_achievements(achievements)
    , m_items(items)
    , m_settings(settings)
    , m_questions(questions)
    , m_navigation(navigation) {}

Observable<SuccessOrError<>> PlayerController::UpdatePlayer() {
    const Subject<SuccessOrError<>> subject;
    Fetch(subject);
    return subject;
}

Task<> PlayerController::UpdatePlayerAsync() {
    const std::stop_token token = m_tokens.Token();
    const Subject<SuccessOrError<>> subject;
    Fetch(subject);
    const TaskSource<> ended;
    subject.OnEnd([ended] { ended.SetResult(); }).UntilItEnds();
    co_await ended.GetTask();
    ThrowIfCancelled(token);
}

void PlayerController::Fetch(const Subject<SuccessOrError<>>& subject) {
    if (m_requests.IsActive(subject, "GetPlayerAsync")) {
        return;
    }
    if (!m_network.IsConnected()) {
        // Without a connection the record that is known stays, as it does after a refresh that has failed.
        if (m_model.Player().Value()) {
            OnNextOnce(subject, SuccessOrError<>(false));
        } else {
            Refuse(subject, "NetworkError.Text_NetworkInfo");
        }
        return;
    }
    if (!m_users.SelectedAccount().Value()) {
        Refuse(subject, "E_NO_GAMEACCOUNT");
        return;
    }
    const auto keep = [this](const SuccessOrError<Player>& player) {
        if (player.IsSuccess()) {
            Keep(player.Success());
        } else if (!m_model.Player().Value()) {
            m_model.PlayerResponse = player;
        }
    };
    KeepAnswer<Player>(Request<SuccessOrError<>>([this](std::stop_token ct) { return m_api.GetUserAsync(ct); }),
        "E_NO_PLAYER", m_answers, keep, subject);
}

void PlayerController::Refuse(const Subject<SuccessOrError<>>& subject, const char* error) {
    m_model.PlayerResponse = General::Error(error);
    OnNextOnce(subject, SuccessOrError<>(false));
}

void PlayerController::Keep(const Player& player) {
    m_model.PlayerResponse = player;
    SyncLanguage(player);
    m_alliance.PendingApplication = player.Application;
    m_resources.SetPlayerResources(player.Resources);
    std::vector<Achievements::Planet> planets;
    for (const auto& spaceObject : player.SpaceObjects) {
        if (spaceObject.HasAchievementSkin()) {
            planets.push_back({spaceObject.Id, spaceObject.Coordinates, spaceObject.ImageData()});
        }
    }
    m_achievements.PlanetsWithAchievementSkin = std::move(planets);
}

/// The server writes to the player in the language of the app, or of the device that he has taken up last when each has
/// its own. Several cultures can share one code of the server.
void PlayerController::SyncLanguage(const Player& player) {
    const Language language(m_localization.GetDisplayLanguage());
    const std::string code = language.GetWmLanguage();
    if (code.empty() || code == m_toldLanguage) {
        return;
    }
    if (code == player.Name.Language().GetWmLanguage()) {
        m_toldLanguage = code;
        return;
    }
    m_settings.SavePlayerLanguage(language)
        .SubscribeOnce([this, code](const SettingsUpdateResponse& saved) {
            const auto* error = saved.Get<General::Error>();
            if (error == nullptr || error->IsRefusal()) {
                // A server that refuses the language is not asked again after each refresh.
                m_toldLanguage = code;
            }
            if (const auto& held = m_model.Player().Value(); saved.IsSuccess() && held) {
                m_model.Rename(PlayerName(held->Name.NameWithoutFlag(), code));
            }
        })
        .AddTo(m_lifetime);
}

Observable<SuccessOrError<>> PlayerController::UpdateResourceSettings(
    std::int64_t technologyId, std::int64_t workload) {
    return Request<SuccessOrError<>>(
        [=, this](std::stop_token ct) { return m_planetApi.PatchResourceSettingsAsync(technologyId, workload, ct); })
        .RecognisedBy(
            [=, this, planetId = m_model.CurrentSpaceObjectId().Value()] {
                return Request<SuccessOrError<PlanetTechnology>>([=, this](std::stop_token ct) {
                    return m_planetApi.GetSpaceObjectTechnology(planetId, technologyId, ct);
                }).Execute();
            },
            [workload](const PlanetTechnology& now) { return now.Workload && now.Workload->Current == workload; })
        .OnDone([](SuccessOrError<>& result) {
            // The server's own words say less than what the client knows of an order that has no answer.
            if (!result.IsSuccess() && !result.Error().Message().starts_with("CLIENT_")) {
                result = General::Error("ERROR_400");
            }
        })
        .Execute();
}

Observable<SuccessOrLocalizableError<ShopItems>> PlayerController::UpdateInventoryItems() {
    const auto keep = m_items.Answers.Newest([this](const ShopItems& items) { m_items.SetInventoryItems(items); });
    RequestOptions<ShopItems> valid;
    valid.Map = [](ShopItems items) {
        std::erase_if(items, std::mem_fn(&ShopItem::IsExpired));
        return items;
    };
    return Request<SuccessOrLocalizableError<ShopItems>>(
        [this](std::stop_token ct) { return m_shopApi.GetInventoryItemsAsync(ct); })
        .WithResponse<ShopItems>(200, std::move(valid))
        .WithResponse<InvalidError>(401)
        .WithResponse<General::ForbiddenError>(403)
        .WithResponse<RequiredLockError>(423)
        .StoreAt([keep](const SuccessOrLocalizableError<ShopItems>& result) {
            if (result.IsSuccess()) {
                keep(result.Success());
            }
        })
        .Execute();
}

void PlayerController::HandlePlayerOnVacation(std::function<void()> onDeclined) {
    m_questions.AskYesNo(
        {"VACATION_MODE_DISABLE"}, [&navigation = m_navigation] { navigation.GoTo(Game_Settings_VacationMode); },
        onDeclined ? std::move(onDeclined) : [] {});
}

}  // namespace zorna
