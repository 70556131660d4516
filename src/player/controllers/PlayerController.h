#pragma once

#include "api/requests/AnswersInOrder.h"
#include "api/requests/Controller.h"
#include "shop/records/ShopItem.h"

namespace zorna {

class AchievementsModel;
class AllianceModel;
class ILocalizationProvider;
class INavigation;
class INetworkProvider;
class IQuestions;
class ItemModel;
class PlanetEndpoints;
class PlayerEndpoints;
class PlayerModel;
class RequestCollection;
class ResourcesModel;
class SettingsController;
class ShopEndpoints;
class UserModel;
struct Player;

/// Keeps the player's own record fresh. Nearly every success of the game ends with `UpdatePlayer`.
class PlayerController final : public Controller {
public:
    PlayerController(ICancellationTokenFactory& tokens, PlayerEndpoints& api, PlanetEndpoints& planetApi,
        ShopEndpoints& shopApi, RequestCollection& requests, INetworkProvider& network,
        const ILocalizationProvider& localization, const UserModel& users, PlayerModel& model, AllianceModel& alliance,
        ResourcesModel& resources, AchievementsModel& achievements, ItemModel& items, SettingsController& settings,
        IQuestions& questions, INavigation& navigation);

    /// Reads the player's record. The result only says whether that worked; what went wrong is in the model, where
    /// screens read it.
    Observable<SuccessOrError<>> UpdatePlayer();
    /// Ends when the fetch is over, also one that was under way already.
    Task<> UpdatePlayerAsync();
    /// The model that is kept fresh.
    const PlayerModel& Model() const { return m_model; }

    /// Sets how much of its capacity a technology of the current planet uses, in percent.
    Observable<SuccessOrError<>> UpdateResourceSettings(std::int64_t technologyId, std::int64_t workload);
    /// Reads the inventory, without the items that have expired.
    Observable<SuccessOrLocalizableError<ShopItems>> UpdateInventoryItems();

    /// Asks a player in vacation mode whether to go where it can be ended.
    void HandlePlayerOnVacation(std::function<void()> onDeclined = {});

private:
    /// When another fetch is under way, the subject gets its result.
    void Fetch(const Subject<SuccessOrError<>>& subject);
    void Refuse(const Subject<SuccessOrError<>>& subject, const char* error);
    void Keep(const Player& player);
    void SyncLanguage(const Player& player);

    ICancellationTokenFactory& m_tokens;
    PlayerEndpoints& m_api;
    PlanetEndpoints& m_planetApi;
    ShopEndpoints& m_shopApi;
    RequestCollection& m_requests;
    INetworkProvider& m_network;
    const ILocalizationProvider& m_localization;
    const UserModel& m_users;
    PlayerModel& m_model;
    AllianceModel& m_alliance;
    ResourcesModel& m_resources;
    AchievementsModel& m_achievements;
    ItemModel& m_items;
    SettingsController& m_settings;
    IQuestions& m_questions;
    INavigation& m_navigation;
    AnswersInOrder m_answers;
    /// The language that the server was told in this run, by its code there.
    std::string m_toldLanguage;
};

}  // namespace zorna
