#pragma once

#include "api/staticdata/StaticData.h"
#include "core/streams/Subscription.h"

namespace zorna {

class ConversationController;
class EventsController;
class FleetController;
class FleetModel;
class GameController;
class IImageController;
class INetworkProvider;
class MessageController;
class OfficersModel;
class PlanetController;
class PlayerController;
class ResourceManager;
class SettingsModel;
class SignalBus;
class StaticSettingsModel;
class StoreController;
class TutorialController;

/// Keeps the game fresh by itself, from the moment when all its data are there until it is left or the app is paused.
class GameSceneBackgroundTaskScheduler {
public:
    struct Services {
        SignalBus& Signals;
        INetworkProvider& Network;
        IImageController& Images;
        StaticSettingsModel& Settings;
        const SettingsModel& Choices;
        const OfficersModel& Officers;
        const FleetModel& Flights;
        const zorna::StaticData& StaticData;
        PlayerController& Players;
        PlanetController& Planets;
        ResourceManager& Resources;
        FleetController& Fleets;
        MessageController& Messages;
        ConversationController& Conversations;
        TutorialController& Tutorial;
        StoreController& Store;
        EventsController& Events;
        GameController& Game;
    };

    explicit GameSceneBackgroundTaskScheduler(Services& services);

private:
    void Start();
    void Stop();
    void FollowConnection();
    /// Fetches the pictures of all items ahead, so that the shop and the inventory need only read them.
    void FetchItemPictures(const SharedRecords<Static::Item>& items);

    Services& m_with;
    bool m_hasBegun = false;
    bool m_isRunning = false;
    /// Refreshes came due while there was no connection, and are made up for when there is one.
    bool m_isAnyWaiting = false;
    Lifetime m_lifetime;
    Lifetime m_connection;
    Lifetime m_tasks;
    Subscription m_lookAfterLanding;
};

}  // namespace zorna
