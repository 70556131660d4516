#include "tests/Dialogs.h"

#include <QTest>

#include "alliance/screens/external/ExternalAllianceModal.h"
#include "alliance/screens/management/CreateRankModal.h"
#include "api/requests/RequestCollection.h"
#include "api/staticdata/records/Technology.h"
#include "core/enums/ButtonStyle.h"
#include "core/enums/Missions.h"
#include "core/enums/Resources.h"
#include "core/enums/SpaceObjects.h"
#include "core/localization/WordTables.h"
#include "core/streams/Just.h"
#include "core/time/ServerDateTime.h"
#include "events/screens/daily/DailyRewardsModal.h"
#include "fleet/screens/dispatch/target/TargetSelectionModal.h"
#include "fleet/screens/unions/UnionModal.h"
#include "galaxy/controllers/GalaxyResponses.h"
#include "galaxy/screens/dialogs/CostsModal.h"
#include "galaxy/screens/dialogs/MissileModal.h"
#include "galaxy/screens/dialogs/PhalanxModal.h"
#include "introduction/screens/firstlogin/IntroSelectionModal.h"
#include "introduction/screens/narration/NarrationController.h"
#include "introduction/screens/narration/Narrator.h"
#include "introduction/screens/showcase/FeatureShowcase.h"
#include "introduction/screens/showcase/FeatureShowcaseModal.h"
#include "messages/screens/share/ShareReportModal.h"
#include "planet/models/TechnologyModel.h"
#include "planet/records/BuildOptions.h"
#include "planet/screens/construction/dialogs/DemolishBuildingModal.h"
#include "planet/screens/construction/dialogs/DestroyMissilesModal.h"
#include "player/controllers/AchievementController.h"
#include "player/models/AchievementsModel.h"
#include "player/screens/achievements/AvatarsRewardModal.h"
#include "shop/controllers/StoreController.h"
#include "shop/screens/store/ConfirmPurchaseModal.h"
#include "shop/screens/store/PurchaseModal.h"
#include "tests/PracticeClient.h"
#include "ui/cells/gifts/RewardModal.h"
#include "ui/cells/people/IPeopleWindow.h"
#include "ui/navigation/modals/GenericBackModal.h"
#include "ui/navigation/modals/GenericInfoTextModal.h"
#include "ui/navigation/modals/GenericInfoVerticalLayoutModal.h"
#include "ui/navigation/modals/GenericInputTextModal.h"
#include "ui/navigation/modals/ModalFactory.h"
#include "ui/navigation/modals/SelectionModal.h"
#include "ui/navigation/notices/connection/NoInternetModal.h"
#include "ui/navigation/notices/limits/OutdatedAppModal.h"
#include "ui/navigation/notices/limits/RateLimitedModal.h"
#include "ui/widgets/modals/WidgetConfigurationModal.h"
#include "ui/widgets/modals/WidgetSelectionModal.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;

constexpr std::int64_t kHome = 1;
constexpr Coordinate kTarget{4, 221, 12};

class Visit {
public:
    Visit(PracticeClient& game, const std::function<void(const ModalWindow&)>& look)
        : m_game(game)
        , m_look(look) {}

    void Questions() {
        Show<GenericYesNoModal>([](auto& modal) {
            modal.SetContentLocaKey("AccelerateBuildListEntryModal.MessageResearch", {50, "2h 30m", "2,500 DZ"})
                .SetPrice({ResourceType::DarkMatter, 2'500});
        });
        Show<GenericYesNoModal>([](auto& modal) {
            modal.SetContentLocaKey("Alliance.LeaveQuestion", {"The Andromeda Trading Company"})
                .YesButton()
                .SetButtonStyle(ButtonStyle::RED);
        });
        Show<GenericBackModal>([](auto& modal) {
            modal.SetContentLocaKey("InvalidSessionModal.Message").SetCloseButtonLoca("Generic.Ok");
        });
        Show<GenericInputTextModal>([](auto& modal) {
            modal.SetContentLocaKey("Feedback.Modal.InputDescription")
                .SetHeaderText("General.Feedback")
                .SetYesButtonText("General.Send")
                .SetNoButtonText("Generic.Cancel");
        });
        Show<SelectionModal>([](auto& modal) {
            std::vector<SelectionValue> options;
            for (int i = 0; i < 12; ++i) {
                options.emplace_back(i, "Commander Andromeda the " + std::to_string(i));
            }
            modal.SetHeader(WordTables::Text("Alliance.Management.Option.HandOver.Headline"))
                .SetConfirmButtonText(WordTables::Text("General.Save"))
                .SetSelectedValue(options[1])
                .SetOptions(options);
        });
        Show<GenericInfoTextModal>([](auto& modal) {
            modal.SetHeader("Settings.AccountDeletion.StillTime").SetContent("Rules.FairPlay.Pushing");
        });
    }
    void Notices() {
        Show<RateLimitedModal>([](auto& modal) { modal.SetRateLimitText("RateLimitedAppError.Error", {"7"}); });
        Show<OutdatedAppModal>();
        Show<NoInternetModal>([](auto& modal) { modal.SetContentLocaKey("NetworkError.Text_NetworkInfo"); });
    }
    void OfThePlanet() {
        DemolishOption option{.Possible = true, .Duration = 5400};
        for (const ResourceType resource : {ResourceType::Metal, ResourceType::Crystal, ResourceType::Deuterium}) {
            option.Costs.push_back({.Resource = resource, .Amount = 1'234'567});
        }
        Show<DemolishBuildingModal>([&](auto& modal) { modal.SetCosts(option, Technology(14)->Name); });
        Show<DestroyMissilesModal>([](auto& modal) { modal.Show({}, 20, 10, 4); });
        Show<GenericInfoVerticalLayoutModal>({}, "ShipOverviewModal");
        Show<GenericYesNoModal>({}, "WreckFieldModal");
        Show<GenericYesNoModal>({}, "WreckFieldRepairModal");
        Show<WidgetSelectionModal>([](auto& modal) { modal.InitializeModal(kHome, WidgetId::ActiveFleets); });
        for (const WidgetId widget : {WidgetId::SendExpedition, WidgetId::FleetSave, WidgetId::TotalPlanets}) {
            Show<WidgetConfigurationModal>([&](auto& modal) { modal.InitializeModal({widget, kHome}); });
        }
    }
    void OfFleets() {
        Show<UnionModal>([](auto& modal) { modal.SetFleet(1).SetUnion(std::nullopt); });
        Show<TargetSelectionModal>();
        Show<MissileModal>([](auto& modal) {
            modal.SetTarget(kTarget, SpaceObjectType::Planet, "The far end of the world", 1h + 2min);
        });
        Show<CostsModal>([](auto& modal) {
            modal
                .SetCosts(
                    {{ResourceType::Metal, 5'000}, {ResourceType::Crystal, 1'000}, {ResourceType::Deuterium, 500}})
                .SetContentLocaKey("Lifeforms.SendDiscoverConfirmation");
        });
        const BasicSpaceObject place{.Id = kHome, .Name = "The far end of the world", .Coordinates = kTarget};
        const Galaxy::Phalanx seen{.Timestamp = ServerDateTime::UtcNow() + 1h,
            .MissionType = MissionTypes::Transport,
            .TotalUnitCount = 12'345,
            .Fleets = {{.Source = place, .Speed = 12'500, .Ships = {{202, 12'000}, {204, 345}}}},
            .Target = place};
        Galaxy::Phalanx next = seen;
        next.MissionType = MissionTypes::Attacking;
        Show<PhalanxModal>([&](auto& modal) {
            modal.SetTitle("Galaxy.Phalanx").Scan([&] { return Just(CheckPhalanxResponse(Phalanxes{seen, next})); });
        });
    }
    void OfPeople() {
        IPeopleWindow::Current().ShowPlayer({.PlayerId = 103, .PlayerName = "Lindqvist"});
        Look();
        IAllianceWindow::Current().ShowAlliance(8);
        Look();
        Show<CreateRankModal>();
        Show<ShareReportModal>();
        const auto& titles = m_game.Get<AchievementsModel>().Titles.Value();
        m_game.Get<AchievementController>().UpdateAchievements(AchievementRewardType::Title);
        m_game.Await("the titles", [&] { return titles && !titles->empty(); });
        Show<AvatarsRewardModal>([&](auto& modal) { modal.Show(titles->front().Id); });
    }
    void OfGifts() {
        Show<RewardModal>([this](auto& modal) {
            modal.SetRewards(
                {{ResourceType::Metal, 2'000'000}, {ResourceType::DarkMatter, 500}, {Technology(202), 25}});
        });
        Show<DailyRewardsModal>();
        if (const auto products = m_game.Get<StoreController>().StoreProducts(); !products.empty()) {
            Show<ConfirmPurchaseModal>([&](auto& modal) { modal.SetItem(products.back()); });
            Show<PurchaseModal>([&](auto& modal) { modal.SetPurchase({.Item = products.back()}); });
        }
    }
    void OfTheIntroduction() {
        Show<Narrator>([](auto& modal) {
            modal.Speak({.Name = "",
                .Text = [] { return Localizable("Tutorial.Narration.Welcome", {"Andromeda"}); },
                .Response = "Tutorial.Narration.ShowTasks",
                .OnResponse = {},
                .Spotlight = {}});
        });
        Show<FeatureShowcaseModal>(
            [](auto& modal) { modal.SetFeatureShowcaseType(FeatureIntroductionType::DevelopmentMenuNavigation); });
        Show<FeatureShowcaseModal>(
            [](auto& modal) { modal.SetFeatureShowcaseType(FeatureIntroductionType::SecondShipyard); });
        Show<IntroSelectionModal>();
        Show<IntroSelectionModal>([](auto& modal) {
            modal.Show();
            modal.Continue();
        });
    }

private:
    StaticTechnologyPtr Technology(std::int64_t id) { return m_game.Get<TechnologyModel>().GetStaticTechnology(id); }

    template <class T>
    void Show(const std::function<void(T&)>& fill = {}, const char* look = "") {
        T* modal = m_game.Get<ModalFactory>().Create<T>(true, look);
        if (fill) {
            fill(*modal);
        }
        if (!modal->IsVisible()) {
            static_cast<ModalWindow*>(modal)->Show();
        }
        Look();
    }
    void Look() {
        QTest::qWait(1);
        m_game.Await("the answers", [this] { return m_game.Get<RequestCollection>().Count() == 0; });
        QTest::qWait(1);
        auto& modals = m_game.Get<ModalFactory>();
        if (const ModalWindow* modal = modals.CurrentModal()) {
            m_look(*modal);
        }
        modals.CloseAll();
    }

    PracticeClient& m_game;
    const std::function<void(const ModalWindow&)>& m_look;
};

}  // namespace

void VisitDialogs(PracticeClient& game, const std::function<void(const ModalWindow&)>& look) {
    Visit visit(game, look);
    visit.Questions();
    visit.Notices();
    visit.OfThePlanet();
    visit.OfFleets();
    visit.OfPeople();
    visit.OfGifts();
    visit.OfTheIntroduction();
}

}  // namespace zorna
