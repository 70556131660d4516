#include <QCoreApplication>

#include "account/controllers/GameController.h"
#include "account/models/GameModel.h"
#include "account/records/SettingTypes.h"
#include "account/signin/AuthType.h"
#include "account/signin/AuthenticationProviderFactory.h"
#include "account/signin/SignInController.h"
#include "account/signin/providers/DeviceLoginProvider.h"
#include "account/tests/GameAccountTest.h"
#include "account/tests/LobbyTest.h"
#include "account/tests/StaticSets.h"
#include "api/records/Language.h"
#include "api/staticdata/StaticSettingsModel.h"
#include "core/logging/FormatLine.h"
#include "core/logging/ICrashReportService.h"
#include "core/time/ApplicationEvent.h"
#include "fleet/controllers/UnionController.h"
#include "fleet/models/FleetModel.h"
#include "fleet/models/UnionModel.h"
#include "planet/controllers/BuildListController.h"
#include "planet/controllers/BuildListUpdater.h"
#include "planet/controllers/BuildListsResponse.h"
#include "planet/controllers/PlanetController.h"
#include "planet/controllers/PlanetResponses.h"
#include "planet/controllers/ResourceController.h"
#include "planet/controllers/ResourcesResponse.h"
#include "planet/records/TechnologyBonus.h"
#include "planet/tests/PlanetModels.h"
#include "player/controllers/PlayerController.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;

constexpr const char* kEmail = "nova@example.org";
constexpr const char* kPassword = "Starlight42";

/// Everything that a player can do between the first start and the game's first screen.
class EveryOperationTest : public LobbyTest, protected PlanetModels {
protected:
    struct Operation {
        const char* name;
        std::function<Observable<Unit>()> run;
    };

    EveryOperationTest() {
        Client.InvalidateOnWrites(*Requests);
        // The servers have opened by the real time.
        Time.Advance(std::chrono::floor<Milliseconds>(std::chrono::system_clock::now()) - Time.UtcNow());
    }

    /// Begins each case with somebody who is signed in and has a game open, whatever happened before.
    void Prepare() {
        Tokens.Source = std::stop_source();
        // A request that was called off may still reach the server, and must not find the new world.
        while (Server.IsWorking() || Transport.IsBusy()) {
            QCoreApplication::processEvents(QEventLoop::AllEvents, 1);
        }
        ResponseMessage signedIn;
        signedIn.Headers.Add("wm-session", "lobby-session-0");
        Server.Visit([this](practice::World& world) {
            world.Lobby = practice::LobbyState();
            world.Lobby.GameServers = Server.At().GameServers;
            world.Lobby.Servers[1].Locale = "en-GB";
            practice::LobbyUser& user = *world.Lobby.FindByEmail(kEmail);
            user.Accounts.resize(1);
            world.Lobby.Sessions["lobby-session-0"] = user.Id;
            world.Settings = practice::SettingsState();
            world.Player = practice::PlayerState();
            world.Planets = practice::PlanetState();
            // Nothing is being built, as the client would ask again whenever an order ends.
            world.Planets.Find(1).Queues.clear();
            Session.SetSecurityToken(world.Session.SecurityToken());
        });
        Session.SetSessionToken(practice::kPracticeSession);
        App->LobbySession.UpdateFromResponse(signedIn);
        EXPECT_TRUE(Result(App->Users.UpdateUser()).IsSuccess());
        App->Model.SelectedGameAccountId = App->Model.GetGameAccount(0)->Id;
        Sent();
    }

    std::vector<Operation> Operations() {
        auto& users = App->Users;
        auto& authentication = App->Authentication;
        const auto open = [this] { return &App->Model.AvailableServers().Value()->at(0); };
        return {
            {"user", [&] { return Follow(users.UpdateUser()); }},
            {"reload", [&] { return Follow(users.Reload()); }},
            {"game session", [&] { return Follow(users.CreateGameSession(*App->Model.GetGameAccount(0))); }},
            {"game account", [&, open] { return Follow(users.CreateAccount(open())); }},
            {"last server", [&] { return Follow(users.JoinLastPlayedServer()); }},
            {"preferred server", [&] { return Follow(users.JoinPreferredServer()); }},
            {"any server", [&, open] { return Follow(users.JoinServer(open())); }},
            {"sign-out", [&] { return Follow(users.SignOut()); }},
            {"password",
                [&] { return Follow(authentication.SignIn({.Email = kEmail, .Password = kPassword}, "2468")); }},
            {"outside service",
                [&] {
                    return Follow(authentication.SignIn(AuthenticationToken(
                        AuthType::Google, {{"provider", "google"}, {"idToken", "google-token"}, {"locale", "en"}})));
                }},
            {"guest", [this] { return Follow(SignIns.SignIn(AuthType::Device, "en-GB")); }},
            {"the same guest", [this] { return Follow(SignIns.RefreshAuthentication(AuthType::Device, "en-GB")); }},
            {"another guest", [this] { return Follow(SignIns.ReAuthentication(AuthType::Device, "en-GB")); }},
            {"security token", [this] { return Follow(Game.GetApiSecurityTokenAsync(Tokens.Token())); }},
            {"version",
                [this] {
                    Versions.GameVersion = std::nullopt;
                    return Follow(Game.GetGameVersionAsync(Tokens.Token()));
                }},
            {"feedback", [this] { return Follow(Game.SubmitFeedback("More planets", "idea")); }},
            {"settings", [this] { return Follow(SettingsOperations.UpdateGameSettings()); }},
            {"vacation", [this] { return Follow(SettingsOperations.SetVacationMode(true)); }},
            {"deletion", [this] { return Follow(SettingsOperations.EnableAccountDeletion()); }},
            {"no deletion", [this] { return Follow(SettingsOperations.DisableAccountDeletion()); }},
            {"language", [this] { return Follow(SettingsOperations.SavePlayerLanguage(Language("de-DE"))); }},
            {"edits",
                [this] {
                    SettingsOperations.UpdateChangedSettingTypes(false, SettingTypes::EspionageProbeAmount);
                    return Follow(SettingsOperations.SavePendingSettings());
                }},
            {"player", [this] { return Follow(Players.UpdatePlayer()); }},
            {"player at the start", [this] { return Follow(Players.UpdatePlayerAsync()); }},
            {"workload", [this] { return Follow(Players.UpdateResourceSettings(1, 80)); }},
            {"inventory", [this] { return Follow(Players.UpdateInventoryItems()); }},
            {"planet and technologies", [this] { return Follow(Planets.RefreshPlanetAndTechnologyData()); }},
            {"planet and queues", [this] { return Follow(Planets.RefreshPlanetData()); }},
            {"another planet", [this] { return Follow(Planets.ChangeToPlanet(3)); }},
            {"fleets that fly together", [this] { return Follow(FleetUnions.UpdateUnions()); }},
            {"a technology", [this] { return Follow(Planets.GetSpaceObjectTechnology(1, 1)); }},
            {"bonuses", [this] { return Follow(Planets.UpdateTechnologyBonuses(202)); }},
            {"price", [this] { return Follow(Planets.GetTechnologyUpgradeCosts(1)); }},
            {"combat values", [this] { return Follow(Planets.UpdateCombatTechnologies()); }},
            {"planet given up", [this] { return Follow(Planets.DeletePlanet(7)); }},
            {"resources", [this] { return Follow(PlanetResources.UpdateResources(1)); }},
            {"ships", [this] { return Follow(BuildLists.BuildProductionItem({.Id = 202}, 5, 0, {})); }},
            {"upgrade",
                [this] {
                    return Follow(BuildLists.BuildConstructionOrResearch({.Id = 1}, 0, BuildListAction::Upgrade));
                }},
            {"missiles", [this] { return Follow(BuildLists.DestroyRockets(0, 5)); }},
            {"cancellation",
                [this] { return Follow(BuildLists.DeleteBuildListEntry(BuildListType::Research, {.ListId = 7})); }},
            {"acceleration",
                [this] { return Follow(BuildLists.AccelerateBuildListEntry(BuildListType::LifeformResearch)); }},
        };
    }
    /// Calls that only screens make.
    std::vector<Operation> OtherCalls() {
        auto& api = App->Api;
        return {
            {"sign-up",
                [&] {
                    return Follow(api.CreateWendmarkAccountAsync(
                        JsonObject{{"email", "new@example.org"}, {"password", kPassword}, {"locale", "en"}}, {}, {}));
                }},
            {"second factor",
                [&] { return Follow(api.DeleteTwoFactorDeviceAsync("13579", kEmail, kPassword, {}, {})); }},
            {"password forgotten", [&] { return Follow(api.RequestPasswordForgottenEmailAsync(kEmail, {}, {})); }},
            {"recovery code", [&] { return Follow(api.ValidatePasswordForgottenCodeAsync(kEmail, "112233", {}, {})); }},
            {"new password",
                [&] { return Follow(api.ChangePasswordAsync(kEmail, "112233", "Secret-Word-1", {}, {})); }},
            {"known address", [&] { return Follow(api.DoesWendmarkUserExistAsync(kEmail, {}, {})); }},
            {"upgrade", [&] { return Follow(api.UpgradeWendmarkUserAsync(kEmail, kPassword, {}, {})); }},
            {"coupon", [&] { return Follow(api.RedeemCouponAsync("STARDUST", {}, {})); }},
            {"payment",
                [&] {
                    return Follow(api.DeliverInAppPayment(App->Model.GetGameAccount(0)->Id,
                        JsonObject{{"platform", "android"}, {"purchaseToken", "purchase-1"}}, {}, {}));
                }},
            {"end of the account", [&] { return Follow(api.DeleteAccountRequestAsync(kEmail, {}, {})); }},
            {"promotions", [&] { return Follow(api.GetPromotionsAsync("en-GB", {}, {})); }},
        };
    }

    /// False when the operation takes longer than anybody would wait. Meanwhile the device's time runs a hundred times
    /// as fast.
    bool Ends(const Observable<Unit>& operation) {
        QTimer time;
        time.callOnTimeout([this] { Time.Advance(100ms); });
        time.start(1ms);
        QEventLoop loop;
        bool hasEnded = false;
        const auto following = operation.OnEnd([&] {
            hasEnded = true;
            loop.quit();
        });
        QTimer::singleShot(2min, &loop, &QEventLoop::quit);
        if (!hasEnded) {
            loop.exec();
        }
        return hasEnded;
    }

    /// What the player was told of failures.
    std::string ErrorTexts;

private:
    void Keep(Unit) {}
    void Keep(const SignInResponse& response) { ErrorTexts += response.Error + '\n'; }
    void Keep(const std::shared_ptr<ApiResponse>& response) {
        ErrorTexts += ErrorOf(*response).Message() + '\n' + response->ResolveError() + '\n';
    }
    template <class R>
    void Keep(const R& result) {
        ErrorTexts += result.IsSuccess() ? "" : result.LocalizedError().Key + '\n';
    }
    template <class R>
    void KeepEnd(const Task<R>& operation) {
        if constexpr (!std::is_void_v<R>) {
            if (!operation.Exception()) {
                Keep(operation.Result());
            }
        }
    }
    template <class R>
    Observable<Unit> Follow(const Observable<R>& operation) {
        return operation.Map([this](const R& result) {
            Keep(result);
            return Unit();
        });
    }
    template <class R>
    Observable<Unit> Follow(const Task<R>& operation) {
        const Subject<Unit> ended;
        operation.WhenFinished([this, operation, ended] {
            KeepEnd(operation);
            ended.OnCompleted();
        });
        return ended;
    }

protected:
    std::shared_ptr<RequestCollection> Requests = std::make_shared<RequestCollection>();
    AuthenticationProviderFactory Providers{
        {{AuthType::Device, [this] { return std::make_shared<DeviceLoginProvider>(App->DeviceId); }}}};
    SignInController SignIns{App->Users, App->Authentication, Providers, Navigation};
    ApplicationEvent Events;
    GameModel Versions;
    StaticSets Sets{Api, Texts, App->Model, Versions, Folder.Path / "sets", Rules, Catalogue};
    GameController Game{Tokens, Api, Texts, App->Users, Versions, Installation, Sets.Controller, Events};
    TutorialModel Tutorial{Rules};
    SettingsModel Settings{Preferences};
    SettingsController SettingsOperations{Tokens, Api, *Requests, Settings, Tutorial};
    TestNetwork Connection;
    PlayerController Players{Tokens, Api, Api, Api, *Requests, Connection, Texts, App->Model, Player, Features.Alliance,
        Resources, Features.Achievements, Features.Items, SettingsOperations, Questions, Navigation};
    FleetModel Fleets{Signals};
    UnionModel Unions{Rules};
    PlanetController Planets{Tokens, Connection, App->Model, Api, Api, Api, Api, Players, Technologies, Planet,
        Resources, Fleets, *Requests};
    UnionController FleetUnions{Tokens, Api, Planets, Fleets, Unions};
    ResourceController PlanetResources{Tokens, Api, Player, Resources};
    TestEvents Attribution;
    BuildListController BuildLists{
        Tokens, Api, Players, Planets, Technologies, Planet, Signals, Attribution, Preferences};
};

/// Tells the player of a maintenance, so that nobody else has to.
struct MaintenanceNotice final : IResponseHandler {
    bool Handle(ApiResponse& response) override { return response.Code() == 503; }
};

TEST_F(EveryOperationTest, EndsWhateverComesInItsWay) {
    const auto notice = std::make_shared<MaintenanceNotice>();
    const Subscription told[] = {
        App->Lobby.ResponseHandlers().AddResponseHandler(notice), Client.ResponseHandlers().AddResponseHandler(notice)};
    const std::pair<const char*, practice::Disturbance> troubles[] = {
        {"a pause", {.Hold = true}},
        {"a lost connection", {.Times = 100, .Cut = true}},
        {"a maintenance", {.Times = 100, .Status = 503}},
    };
    for (const auto& [name, run] : Operations()) {
        Prepare();
        EXPECT_TRUE(Ends(run())) << name;
        const int requests = static_cast<int>(Sent().size());
        EXPECT_GT(requests, 0) << name;
        for (int answered = 0; answered < requests; ++answered) {
            for (const auto& [trouble, disturbance] : troubles) {
                SCOPED_TRACE(std::string(name) + ": " + trouble + " after " + std::to_string(answered) + " answers");
                Prepare();
                const int well = Server.Disturb({.Times = answered});
                const int disturbed = Server.Disturb(disturbance);
                const auto operation = run();
                if (disturbance.Hold) {
                    // No request comes when the first run had a refresh of its own beside it.
                    practice::RunLoopDuring([&] { return Server.WaitForRequests(answered + 1, 5s); });
                    Tokens.Source.request_stop();
                    Server.Release(disturbed);
                }
                EXPECT_TRUE(Ends(operation));
                Server.Release(well);
                Server.Release(disturbed);
            }
        }
    }
}

/// Keeps every line that the app writes.
struct LinesKept final : ILogHandler {
    void Write(LogType, std::string_view line) override { Text.append(line) += '\n'; }
    void LogException(const std::exception_ptr& exception) override { Text += MessageOf(exception) + '\n'; }
    std::string Text;
};

/// Keeps every crash report.
struct ReportsKept final : ICrashReportService {
    void SetGlobalTag(std::string, std::string value) override { Text += value + '\n'; }
    void SetBeforeSend(BeforeSend) override {}
    void Capture(CrashReport report) override {
        Text += report.Message + '\n' + (report.Exception ? MessageOf(report.Exception) : "") + '\n';
        for (const TextParameter& parameter : report.Parameters) {
            Text += FormatLine("{0}\n", {parameter});
        }
        for (const auto& [name, value] : report.Extras) {
            Text += FormatLine("{0}\n", {value});
        }
        for (const auto& [name, value] : report.Tags) {
            Text += value + '\n';
        }
    }
    std::string Text;
};

TEST_F(EveryOperationTest, TellsNoSecretWhateverIsAnswered) {
    const auto before = CurrentLogHandler();
    const auto log = std::make_shared<LinesKept>();
    SetLogHandler(log);
    ReportsKept reports;
    const practice::Disturbance answers[] = {
        {.Times = 0},
        {.Times = 100, .Status = 500, .ErrorTypes = {"SERVICE_ERROR"}},
        {.Times = 100, .Status = 407},
        {.Times = 100,
            .Body = R"({"token": ["practice-session"], "email": "nova@example.org", "id": null, "warning": 5})"},
        {.Times = 100, .Cut = true},
    };
    std::vector<Operation> operations = Operations();
    for (Operation& other : OtherCalls()) {
        operations.push_back(std::move(other));
    }
    for (const practice::Disturbance& answer : answers) {
        for (const auto& [name, run] : operations) {
            Prepare();
            const int disturbed = Server.Disturb(answer);
            EXPECT_TRUE(Ends(run())) << name;
            Server.Release(disturbed);
        }
    }
    SetLogHandler(before);
    const std::vector<std::string> secrets{"example.org", kPassword, "Secret-Word", "112233", "13579", "2468",
        "STARDUST", "purchase-1", "google-token", "lobby-session", "game-session-", practice::kPracticeSession,
        "security-", App->DeviceId.GetDeviceId()};
    for (const std::string* text : {&log->Text, &reports.Text, &ErrorTexts}) {
        EXPECT_FALSE(text->empty());
        for (const std::string& secret : secrets) {
            const std::size_t found = text->find(secret);
            EXPECT_EQ(found, std::string::npos) << secret << " in " << text->substr(text->rfind('\n', found) + 1, 200);
        }
    }
}

}  // namespace
}  // namespace zorna
