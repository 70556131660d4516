#pragma once

#include <stop_token>

#include "core/streams/Subscription.h"
#include "core/tasks/Task.h"

namespace zorna {

class AddressableManager;
class ConversationController;
class FleetController;
class GameCacheManager;
class GameController;
class GameManager;
class GameScenePanelControl;
class ICancellationTokenFactory;
class ISpriteProvider;
class MainCanvasController;
class MessageController;
class ModalFactory;
class PlanetController;
class PlayerController;
class PlayerModel;
class SceneManager;
class SettingsController;
class ShopController;
class StaticEndpointController;
class StaticSettingsModel;
class TutorialModel;
class UserController;
class UserModel;

/// Loads what the game needs before the player can act, in a fixed order: the session, what the game server tells
/// everybody alike, the player's own state. A failure leads back to the lobby.
class GameSceneBootStrapper {
public:
    struct Services {
        ICancellationTokenFactory& Tokens;
        AddressableManager& Content;
        SceneManager& Scenes;
        GameManager& Game;
        ModalFactory& Modals;
        MainCanvasController& Canvas;
        GameScenePanelControl& Screens;
        ISpriteProvider& Sprites;
        UserModel& User;
        UserController& Users;
        GameController& GameRequests;
        SettingsController& Settings;
        StaticEndpointController& StaticData;
        StaticSettingsModel& StaticSettings;
        GameCacheManager& Cache;
        TutorialModel& Tutorial;
        PlayerModel& Player;
        PlayerController& Players;
        PlanetController& Planets;
        FleetController& Fleets;
        MessageController& Messages;
        ConversationController& Conversations;
        ShopController& Shop;
    };

    explicit GameSceneBootStrapper(Services& services);
    GameSceneBootStrapper(const GameSceneBootStrapper&) = delete;
    GameSceneBootStrapper& operator=(const GameSceneBootStrapper&) = delete;

private:
    Task<> FetchData();
    // Each of these steps gives whether the start goes on.
    Task<bool> JoinServer();
    Task<bool> FetchInitialData();
    Task<bool> FetchStaticData();
    Task<bool> FetchDynamicData();
    void ShowFailure(const char* code) const;

    Services& m_with;
    Lifetime m_lifetime;
};

}  // namespace zorna
