#pragma once

#include "account/models/UserModel.h"
#include "account/tests/GameAccountTest.h"
#include "account/tests/LobbyTest.h"
#include "api/transport/PatientTransport.h"
#include "api/transport/ServerContact.h"
#include "app/background/Witness.h"
#include "core/logging/Logger.h"
#include "core/platform/INetworkReachability.h"
#include "core/results/IErrorToast.h"
#include "core/storage/DiskCache.h"
#include "core/time/CancellationTokenFactory.h"
#include "events/models/ArtifactShopEventModel.h"
#include "events/models/EventsModel.h"
#include "fleet/controllers/ArrivalUpdater.h"
#include "fleet/models/FleetPresetsModel.h"
#include "fleet/models/JumpGateModel.h"
#include "fleet/models/UnionModel.h"
#include "galaxy/models/GalaxyModel.h"
#include "introduction/models/TutorialModel.h"
#include "lifeforms/models/LifeformsModel.h"
#include "messages/models/MessageViewArguments.h"
#include "planet/controllers/BuildListUpdater.h"
#include "planet/controllers/CatchUp.h"
#include "planet/tests/PlanetModels.h"
#include "player/controllers/CheckpointController.h"
#include "player/controllers/PlayerController.h"
#include "player/models/NoteDrafts.h"
#include "player/models/NotesModel.h"
#include "practice/tests/TestFolder.h"
#include "shop/controllers/Gains.h"
#include "shop/models/ResourceShopModel.h"
#include "social/models/ConversationModel.h"
#include "tests/orders/Bridge.h"

namespace zorna {

class Realm;
struct Order;

/// A device whose network comes and goes.
struct Phone final : INetworkReachability, INetworkProvider {
    NetworkReachability State() const override {
        return IsOnline ? NetworkReachability::ReachableThroughLocalAreaNetwork : NetworkReachability::NotReachable;
    }
    Observable<Unit> OnChanged() const override { return Changes; }
    bool IsConnected() override { return IsOnline; }
    void WaitForConnection(std::function<void()>) override {}
    void Switch(bool isOnline) {
        IsOnline = isOnline;
        Changes.OnNext({});
    }
    bool IsOnline = true;
    Subject<Unit> Changes;
};

/// Numbers the requests and knows which of them are under way.
class CountingTransport final : public ITransport {
public:
    /// The header that tells a server the number.
    static constexpr const char* kNumber = "x-request-number";

    explicit CountingTransport(ITransport& network)
        : m_network(network) {}
    Task<std::shared_ptr<TransportAnswer>> Send(
        std::shared_ptr<const RequestMessage> request, std::string address, std::stop_token token) override;
    const std::set<std::string>& Running() const { return *m_running; }
    /// What the last order was to do that has gone out.
    std::optional<Purpose> Ordered() const { return m_ordered; }

private:
    ITransport& m_network;
    std::shared_ptr<std::set<std::string>> m_running = std::make_shared<std::set<std::string>>();
    std::optional<Purpose> m_ordered;
};

struct ToldToasts final : IErrorToast {
    void ShowErrorToast(const Localizable& text) override { Errors.push_back(text.Key); }
    void ShowReason(const Localizable& text) override { Notices.push_back(text.Key); }
    std::vector<std::string> Errors;
    std::vector<std::string> Notices;
};

/// One run of the app, without its screens: all that the player can order, and what is known of the game.
class Game : public PlanetModels {
public:
    explicit Game(Realm& realm);
    /// After another device has used up the one that it had.
    void RenewToken(Realm& realm);
    /// What the game's first screen shows.
    void Load(Realm& realm);
    /// The same, and what the player has seen before he gives the order. Nothing is done yet.
    void LookAt(Realm& realm, const Order& order);
    /// What takes the player's orders.
    operator Bridge();
    /// Something else gets the player's attention, or he is back.
    void SetFocus(bool hasFocus);

    ApplicationEvent Device;
    CancellationTokenFactory Tokens{Signals, Device};
    ToldToasts Toasts;
    Phone Connection;
    ServerContact Contact{Signals};
    QtTransport Wire{"ZRK_1.2.3"};
    CountingTransport Network{Wire};
    PatientTransport Patient{Network, Connection, Contact};
    TestConfiguration Configuration;
    MemoryPreferences Preferences;
    GameInstallationProvider Installation{Preferences};
    GameSession Session;
    ServerDateTime ServerTime;
    TestNetworkModel Address;
    std::shared_ptr<RequestCollection> Requests = std::make_shared<RequestCollection>();
    GameClient Client{Patient, Configuration, Installation, Session, ServerTime};
    ZornaApiService Api{Address, Configuration, Client};

    TestTexts Texts;
    TestQuestions Questions;
    TestNavigation Navigation;
    TutorialModel Introduction{Rules};
    TestEvents Attribution;
    UserModel Users{Configuration, Texts};
    SettingsModel Settings{Preferences};
    SettingsController SettingsOperations{Tokens, Api, *Requests, Settings, Introduction};
    PlayerController Players{Tokens, Api, Api, Api, *Requests, Connection, Texts, Users, Player, Features.Alliance,
        Resources, Features.Achievements, Features.Items, SettingsOperations, Questions, Navigation};
    FleetModel Fleets{Signals};
    UnionModel Unions{Rules};
    PlanetController Planets{
        Tokens, Connection, Users, Api, Api, Api, Api, Players, Technologies, Planet, Resources, Fleets, *Requests};
    std::shared_ptr<CatchUp> Commanded =
        std::make_shared<CatchUp>(Signals, Connection, Players, Planets, Player, Planet);
    BuildListController BuildLists{
        Tokens, Api, Players, Planets, Technologies, Planet, Signals, Attribution, Preferences};
    Workloads WorkOrders{Players, Planets, Technologies};
    SendFleetViewModel Fleet{Resources, Player, Rules};
    GalaxyModel Seen{Preferences};
    GalaxyController Galaxy{Tokens, Api, Seen, Planets, Planet, SettingsOperations, Technologies, Players, Fleet};
    FleetPresetsModel Presets;
    FleetController FleetOrders{
        Tokens, Api, Fleet, Planets, Galaxy, Technologies, Player, Resources, Presets, Rules, Fleets};
    JumpGateModel Gate{Planet, Technologies};
    JumpGateController Gates{Tokens, Api, Signals, Planets, Technologies, Planet, Gate, Navigation};
    UnionController UnionOrders{Tokens, Api, Planets, Fleets, Unions};
    WreckFieldController Wrecks{Tokens, Api, Players, Planets, Planet};
    BuddiesModel BuddyLists;
    BuddiesController Buddies{Tokens, Api, BuddyLists};
    IgnoredPlayersController Ignored{Tokens, Api, Player};
    ConversationModel Talks;
    ConversationController Conversations{Tokens, Api, *Requests, Navigation, Signals, Talks};
    MessageViewArguments View;
    MessageModel Mail{View};
    MessageController Messages{Tokens, Api, View, Mail, Navigation};
    ArrivalUpdater Arrivals{Signals, Fleets, Planet, Planets, Players, Messages};
    PlayerProfileModel OwnProfile;
    PlayerProfileController Profiles{Tokens, Api, Api, Api, Planets, Players, Player, OwnProfile};
    NotesModel NoteList;
    NoteDrafts Drafts{Player};
    NotesController Notes{Tokens, Api, NoteList, Drafts};
    CharacterClassModel ClassModel;
    AllianceModel& Alliance = Features.Alliance;
    AllianceController Alliances{Tokens, Api, Api, Signals, Alliance, Players};
    ClassController Classes{Tokens, Api, ClassModel, Player, Players, Planets};
    ItemModel& Items = Features.Items;
    ResourceShopModel Packages;
    OfficersModel Officers{Player, Catalogue};
    ShopController Shop{Tokens, Api, Items, Packages, Player, Planet, Officers, Planets, Players, Profiles, Connection};
    LifeformsModel Life{Catalogue};
    LifeformController Lifeforms{Tokens, Api, Life, Planet, Planets, Players};
    Witness News{Signals, Player, Planet, Settings, SettingsOperations, Technologies, Planets, Gates};
    MerchantModel Offers;
    MerchantController Merchants{Tokens, Api, Offers, Planets, Players, Planet, Technologies, Connection};
    practice::TestFolder Disk;
    DiskCache Files{Disk.Path.string()};
    Logger Log;
    CheckpointController Visits{Player, Files, Log};
    Gains Gained{Planets, Players};
    TutorialController Guide{Tokens, Client, Api, *Requests, Introduction, Visits, Gained};
    EventsModel Running{Catalogue};
    ArtifactShopEventModel Artifacts;
    EventsController Events{Tokens, Api, *Requests, Signals, Running, Artifacts, Gained, Planets};
};

}  // namespace zorna
