#pragma once

#include "account/controllers/SettingsController.h"
#include "account/models/SettingsModel.h"
#include "alliance/controllers/AllianceController.h"
#include "alliance/models/AllianceModel.h"
#include "core/container/Container.h"
#include "events/controllers/EventsController.h"
#include "fleet/controllers/FleetController.h"
#include "fleet/controllers/JumpGateController.h"
#include "fleet/controllers/UnionController.h"
#include "fleet/controllers/WreckFieldController.h"
#include "fleet/models/FleetModel.h"
#include "fleet/models/SendFleetViewModel.h"
#include "galaxy/controllers/GalaxyController.h"
#include "introduction/controllers/TutorialController.h"
#include "lifeforms/controllers/LifeformController.h"
#include "merchants/controllers/MerchantController.h"
#include "merchants/models/MerchantModel.h"
#include "messages/controllers/MessageController.h"
#include "messages/models/MessageModel.h"
#include "planet/controllers/BuildListController.h"
#include "planet/controllers/PlanetController.h"
#include "planet/controllers/Workloads.h"
#include "planet/models/PlanetModel.h"
#include "player/controllers/ClassController.h"
#include "player/controllers/NotesController.h"
#include "player/controllers/PlayerProfileController.h"
#include "player/models/CharacterClassModel.h"
#include "player/models/PlayerProfileModel.h"
#include "shop/controllers/ShopController.h"
#include "shop/models/ItemModel.h"
#include "shop/models/OfficersModel.h"
#include "social/controllers/BuddiesController.h"
#include "social/controllers/ConversationController.h"
#include "social/controllers/IgnoredPlayersController.h"
#include "social/models/BuddiesModel.h"

namespace zorna {

/// All that takes the player's orders, and what is known of the game: of the running client, whose scene has the
/// services, or of a `Game` without its screens.
struct Bridge {
    Container* Services = nullptr;
    AllianceModel& Alliance = Services->Get<AllianceModel>();
    AllianceController& Alliances = Services->Get<AllianceController>();
    BuddiesController& Buddies = Services->Get<BuddiesController>();
    BuddiesModel& BuddyLists = Services->Get<BuddiesModel>();
    BuildListController& BuildLists = Services->Get<BuildListController>();
    CharacterClassModel& ClassModel = Services->Get<CharacterClassModel>();
    ClassController& Classes = Services->Get<ClassController>();
    ConversationController& Conversations = Services->Get<ConversationController>();
    EventsController& Events = Services->Get<EventsController>();
    SendFleetViewModel& Fleet = Services->Get<SendFleetViewModel>();
    FleetController& FleetOrders = Services->Get<FleetController>();
    FleetModel& Fleets = Services->Get<FleetModel>();
    GalaxyController& Galaxy = Services->Get<GalaxyController>();
    JumpGateController& Gates = Services->Get<JumpGateController>();
    TutorialController& Guide = Services->Get<TutorialController>();
    IgnoredPlayersController& Ignored = Services->Get<IgnoredPlayersController>();
    ItemModel& Items = Services->Get<ItemModel>();
    LifeformController& Lifeforms = Services->Get<LifeformController>();
    MessageModel& Mail = Services->Get<MessageModel>();
    MerchantController& Merchants = Services->Get<MerchantController>();
    MessageController& Messages = Services->Get<MessageController>();
    NotesController& Notes = Services->Get<NotesController>();
    MerchantModel& Offers = Services->Get<MerchantModel>();
    OfficersModel& Officers = Services->Get<OfficersModel>();
    PlayerProfileModel& OwnProfile = Services->Get<PlayerProfileModel>();
    PlanetModel& Planet = Services->Get<PlanetModel>();
    PlanetController& Planets = Services->Get<PlanetController>();
    PlayerProfileController& Profiles = Services->Get<PlayerProfileController>();
    SettingsModel& Settings = Services->Get<SettingsModel>();
    SettingsController& SettingsOperations = Services->Get<SettingsController>();
    ShopController& Shop = Services->Get<ShopController>();
    UnionController& UnionOrders = Services->Get<UnionController>();
    Workloads& WorkOrders = Services->Get<Workloads>();
    WreckFieldController& Wrecks = Services->Get<WreckFieldController>();
};

}  // namespace zorna
