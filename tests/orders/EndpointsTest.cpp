#include "api/requests/JsonBodies.h"
#include "api/tests/GameServerTest.h"
#include "core/enums/BuildLists.h"
#include "core/enums/Classes.h"
#include "core/enums/Highscores.h"
#include "core/enums/Lifeforms.h"
#include "core/enums/Messages.h"
#include "core/enums/Missions.h"
#include "core/enums/Players.h"
#include "core/enums/Resources.h"
#include "core/enums/Shop.h"
#include "core/enums/SpaceObjects.h"
#include "core/enums/Technologies.h"
#include "core/values/Coordinate.h"
#include "practice/game/Catalogue.h"
#include "practice/http/Path.h"
#include "tests/orders/Orders.h"

namespace zorna {
namespace {

using testing::IsEmpty;

/// Every endpoint, with the values of the catalogue's examples.
std::vector<ApiTask> CallAll(ZornaApiService& api) {
    const std::vector<std::int64_t> ids{5, 6};
    const std::vector<Ship> ships{{202, 10}};
    const std::vector<TechnologyAmountMapper> technologies{{202, 10}};
    const Coordinate place{1, 2, 3};
    const std::string term = "Lyra & Co?";
    const auto raw = [](const char* json) { return RequestBody(JsonRaw(json)); };
    return {
        api.GetApiSecurityTokenAsync({}),
        api.GetVersionAsync("en-GB", {}),
        api.SubmitFeedback("Well done", "praise", "Phone 1", "12ab", {}),
        api.GetPurchasablesAsync({}),
        api.GetStaticDataAsync("items", "en-GB", {}),

        api.GetUserAsync({}),
        api.ChangeCurrentPlayerAsync(JsonObject{{"currentSpaceObjectId", "2"}, {"name", "Vega"}}, {}),
        api.GetClassActivationMethods({}),
        api.ActivateCharacterClassAsync(PlayerClassTypes::General, {}),
        api.ActivateCharacterClassAsync(PlayerClassTypes::Unknown, {}),
        api.GetHighscorePlayerAsync(100, 2, 0, HighscoreSubType::MilitaryBuilt, {}),
        api.GetHighscorePlayerAsync(100, 2, 42, HighscoreSubType::MilitaryBuilt, {}),
        api.GetHighscoreAllianceAsync(100, 2, 0, HighscoreSubType::MilitaryBuilt, {}),
        api.GetHighscoreAllianceAsync(100, 2, 42, HighscoreSubType::MilitaryBuilt, {}),
        api.GetPlayerNotes({}),
        api.GetSinglePlayerNote(7, {}),
        api.PostCreateNote("Colonies", "Look at 1:2:9", PriorityType::Important, {}),
        api.PatchNote(7, "Colonies", "Look at 1:2:9", PriorityType::Important, {}),
        api.DeleteNote(7, {}),

        api.GetCurrentPlanetAsync({}),
        api.PatchPlayerMeSpaceObjectCurrent(JsonObject{{"name", "Nova"}}, {}),
        api.PatchPlayerMeSpaceObject(7, JsonObject{{"skin", "ice"}}, {}),
        api.DeletePlanetAsync(7, {}),
        api.GetResources(7, {}),
        api.PatchResourceSettingsAsync(1, 80, {}),
        api.GetSpaceObjectTechnologies(7, "ship", "civil", {}),
        api.GetSpaceObjectTechnologies(7, "ship", " ", {}),
        api.GetSpaceObjectTechnologies(7, "", "civil", {}),
        api.GetSpaceObjectTechnology(7, 202, {}),
        api.GetCostForTechnologyUpgradeAsync(14, {}),
        api.GetTechnologyLevelsAsync(14, 10, 3, {}),
        api.GetTechnologyBonuses(202, {}),
        api.GetCombatTechnologies({}),

        api.GetBuildListsAsync({}),
        api.BuildProductionItem(202, 5, 750, "ship", {}),
        api.BuildConstructionOrResearch(11101, BuildTypes::LifeformBuilding, 750, BuildListAction::Upgrade, {}),
        api.AccelerateBuildListEntry(BuildListType::LifeformResearch, {}),
        api.DeleteBuildListEntry(BuildListType::Research, 7, {}),
        api.DestroyRockets(0, 5, {}),

        api.PatchCurrentLifeformAsync(LifeformTypes::Mechas, {}),
        api.GetCurrentLifeformResearchTiersAsync({}),
        api.GetCurrentLifeformSlotAsync(1, 2, {}),
        api.PostCurrentLifeformSlotAsync(1, 2, LifeformTechtreeSlotSelectionOptionTypes::Artifacts, 3, {}),
        api.DeleteCurrentLifeformTierAsync(1, true, {}),
        api.PostRestoreCurrentLifeformTierAsync(1, {}),

        api.GetFleetOperationsAsync({}),
        api.PostFleetCheckTargetAsync(place, SpaceObjectType::Moon, ships, 7, {}),
        api.PostSendFleetAsync(
            raw(R"({"mode":"normal","target":{"coordinates":{"galaxy":1,"system":2,"position":3},)"
                R"("spaceObjectType":"planet"},"missionId":3,"ships":[{"technologyId":202,"amount":10}],"options":{},)"
                R"("cargo":[{"resource":"metal","amount":500}],"lootPriority":[{"resource":"metal","priority":1}],)"
                R"("missileAmount":1,"primaryMissileTargetId":401})"),
            {}),
        api.PostRecallFleetAsync(7, {}),
        api.GetFleetTemplates(FleetPresetType::Standard, {}),
        api.PostFleetTemplate(FleetPresetType::Expedition,
            JsonObject{{"id", 0}, {"name", "Traders"}, {"ships", ships}, {"expeditionTime", 1}, {"fleetSpeed", 100}},
            {}),
        api.DeleteFleetTemplate(FleetPresetType::Expedition, 7, {}),
        api.GetTacticalRetreatAsync({}),
        api.PatchTacticalRetreatAsync(3, {}),
        api.GetUnionFleets({}),
        api.GetUnionFleet(7, {}),
        api.PostCreateUnion(7, "Strike", ids, {}),
        api.PatchModifyUnion(7, "Strike", ids, {}),
        api.GetJumpGateTargetsAsync(43, {}),
        api.PostJumpGateAsync(43, JsonObject{{"targetSpaceObjectId", 7}, {"technologies", technologies}}, {}),
        api.RepairWreckField({}),
        api.DeleteWreckField({}),
        api.ClaimWreckFieldMinimal(36, {}),

        api.PostGalaxyViewAsync(1, 2, false, {}),
        api.PostSystemPhalanxAsync(1, 2, {}),
        api.PostPlanetPhalanxAsync(1, 2, 3, SpaceObjectType::Planet, {}),
        api.GetMissileAttackCheckAsync(place, SpaceObjectType::Planet, {}),
        api.PostRelocatePlanetAsync(place, {}),
        api.DeleteCancelRelocatePlanetAsync(7, {}),
        api.SearchPlayer(term, 1, 20, {}),
        api.SearchAlliance(term, 1, 20, {}),
        api.SearchSpaceObject(term, 1, 20, {}),

        api.GetMessageCategories({}),
        api.GetPlayerMessagesAsync(MessageCategoryType::Favourites, 20, 2, {}),
        api.GetPlayerMessagesTrashedAsync(MessageCategoryType::OwnCombatReports, 20, 2, {}),
        api.PatchMessagesTrashed(ids, true, {}),
        api.PostMessageReadAsync(7, {}),
        api.PostMessagesAsRead(ids, {}),
        api.PatchMessageFavoriteAsync(7, true, {}),
        api.PostShareMessageAsync(7, raw(R"({"comment":"Look!","to":[{}]})"), {}),
        api.DeleteMessages(21, ids, {}),

        api.GetPlayerConversations({}),
        api.GetPlayerConversationStats({}),
        api.GetPlayerConversationMessage(ConversationType::Direct, 7, {}),
        api.GetPlayerConversationMessages(ConversationType::Direct, 7, 55, 0, 20, {}),
        api.PostPlayerConversationMessage(ConversationType::Direct, 7, "Hello", {}),
        api.PostPlayerConversationMessageReport(ConversationType::Direct, 7, 55, {}),
        api.PutPlayerConversationMessageReadUntil(ConversationType::Alliance, 7, 55, {}),
        api.GetBuddies({}),
        api.GetBuddyRequests(BuddyRequestType::Received, {}),
        api.PostBuddyRequest(7, "Hello", {}),
        api.DeleteBuddy(7, {}),
        api.DeleteBuddyRequests(7, {}),
        api.PostAcceptBuddyRequests(7, {}),
        api.PostRejectBuddyRequests(7, {}),
        api.PostReportBuddyRequests(7, {}),
        api.GetIgnoredPlayers({}),
        api.PostIgnoredPlayers(7, {}),
        api.DeleteIgnoredPlayer(7, {}),

        api.GetAllianceInformation({}),
        api.GetExternalAllianceInformation(7, {}),
        api.PatchAlliance(JsonObject(), {}),
        api.DeleteAlliance({}),
        api.CreateAlliance("Vanguard", "VAN", {}),
        api.PostAllianceApplication(7, "Hello", {}),
        api.DeleteAllianceApplication({}),
        api.GetAllianceApplications({}),
        api.ProcessAllianceApplication(7, "reject", "Sorry", {}),
        api.GetAllianceMembers({}),
        api.PostAllianceKickMember(7, "Farewell", {}),
        api.PatchMemberRank(7, 2, {}),
        api.GetAllianceRank({}),
        api.GetAllianceRanks({}),
        api.PostAllianceRanks("Scout", {}),
        api.PatchAllianceRank(2, raw(R"({"name":"Scout","permissions":["seeMemberList"]})"), {}),
        api.DeleteAllianceRank(2, {}),
        api.GetAllianceClasses({}),
        api.PatchAllianceClass(AllianceClass::Neutral, {}),
        api.PostAllianceBroadCast(raw(R"({"text":"Hello","to":[{}]})"), {}),
        api.PostAllianceLeave({}),
        api.PostAllianceFounderTransfer(7, {}),
        api.GetAllianceFounderTransferEligibleMembers({}),
        api.PostAllianceFounderClaim({}),

        api.GetShopItemsAsync({}),
        api.BuyItemAsync("12ab", 2, {}),
        api.BuyAndUseItemAsync("12ab", true, {}),
        api.GetInventoryItemsAsync({}),
        api.GetOfficerShopAsync({}),
        api.BuyOfficerAsync(3, 604800, {}),
        api.GetResourceShopAsync({}),
        api.BuyResourcesAsync(BoughtResourceType::AllLocalResources,
            raw(R"({"resources":[{"resource":"metal","amount":500}],"displayedCosts":750})"), {}),

        api.GetImportExportMerchant({}),
        api.PostBargainImportExportMerchant({}),
        api.PostClaimImportExportMerchant({}),
        api.PostBuyImportExportMerchant(
            raw(R"({"resources":[{"type":"spaceObjectResource","resource":"metal","amount":500,"spaceObjectId":1}]})"),
            {}),
        api.PostGetScrapMerchantOffer(technologies, true, 202, {}),
        api.PostScrapTechnologies(technologies, 202, {}),
        api.GetExchangeOffer(ResourceType::Metal, {}),
        api.GetExchangeOffer(ResourceType::Unknown, {}),
        api.PostRerollExchangeRatios({}),
        api.PostExchangeResources({{ResourceType::Metal, 1500}}, {}),
        api.PostCallResourceTrader(ResourceType::Crystal, {}),

        api.GetEvents({}),
        api.GetRecurringRewards({}),
        api.GetRecurringRewardProgress({}),
        api.PostClaimRecurringReward(1, 2, {}),
        api.PostAuctioneerBid({}),
        api.GetOnboardingRewards({}),
        api.PostClaimOnboardingReward(static_cast<OnboardingRewardType>(4), {}),
        api.GetPlayerIntroductionChapters({}),
        api.GetPlayerIntroductionChapterTasks(1, {}),
        api.PatchPlayerIntroductionAction(1, 2, 3, true, {}),
        api.PatchPlayerIntroductionTaskActionDone(1, 2, 3, {}),
        api.PostPlayerIntroductionClaimChapterRewards(1, {}),
        api.PostPlayerIntroductionClaimTaskRewards(1, 2, {}),

        api.GetUserProfile("12ab", ProfileVisibilityType::Global, {}),
        api.SaveUserProfile(JsonObject(), {}),
        api.SavePlayerTitle(JsonObject{{"playerTitle", "12"}}, {}),
        api.SavePlayerTitle({}, {}),
        api.GetProgress({}),
        api.GetAchievements("avatar", {}),
        api.GetAchievements(" ", {}),
        api.GetGameSettings({}),
        api.PatchGameSettings(JsonObject(), {}),
        api.PatchVacationMode(true, {}),
        api.PostAccountDeletion({}),
        api.DeleteAccountDeletion({}),
    };
}

std::vector<std::string> Without(const std::vector<std::string>& lines, const std::vector<std::string>& others) {
    std::vector<std::string> left;
    std::ranges::set_difference(lines, others, std::back_inserter(left));
    return left;
}

/// Finds orders among all that is sent, except those that `Orders` has.
struct UntriedOrders final : IInterceptor {
    Task<Answer> Intercept(std::shared_ptr<RequestMessage> request, Next next) override {
        const std::string line = request->Method + " " + request->Address.substr(0, request->Address.find('?'));
        const auto isIt = [&](const Order& order) { return practice::MatchPath(order.Deed, line).has_value(); };
        if (request->IsOrder() && std::ranges::none_of(Orders(), isIt)) {
            Lines.insert(line);
        }
        return next(std::move(request));
    }
    std::set<std::string> Lines;
};

TEST_F(GameServerTest, EveryEndpointIsCalledAsTheCatalogueSays) {
    Session.SetSecurityToken("security-0");
    const auto untried = std::make_shared<UntriedOrders>();
    Client.AddInterceptor(untried);
    for (const ApiTask& call : CallAll(Api)) {
        // The game may refuse what is asked for, but it has to understand every request.
        EXPECT_THAT(
            Await(call)->Code(), testing::AnyOf(testing::AllOf(testing::Ge(200), testing::Lt(300)), 403, 404, 409));
    }
    std::vector<std::string> arrived;
    std::ranges::transform(Server.Requests(), std::back_inserter(arrived), practice::LineOf);
    std::vector<std::string> examples;
    std::ranges::transform(practice::Catalogue(), std::back_inserter(examples), &practice::Example::Line);
    std::ranges::sort(arrived);
    std::ranges::sort(examples);
    EXPECT_THAT(Without(examples, arrived), IsEmpty());
    EXPECT_THAT(Without(arrived, examples), IsEmpty());
    EXPECT_THAT(untried->Lines,
        testing::ElementsAre(
            // This goes to the makers of the game, and nobody waits for its answer.
            "POST feedback",
            // No screen offers this order.
            "POST player/me/alliance/founderClaim"))
        << "Every other order has its line in Orders.cpp.";
}

struct AbsentCase {
    std::function<ApiTask(ZornaApiService&)> call;
    const char* line;
};

TEST_F(GameServerTest, RequestsLeaveOutOrNullWhatIsAbsent) {
    Session.SetSecurityToken("security-0");
    const AbsentCase cases[] = {
        {[](auto& api) { return api.GetStaticDataAsync("items", " ", {}); }, "GET static/items"},
        {[](auto& api) { return api.BuildProductionItem(202, 5, 0, "ship", {}); },
            R"(POST player/me/spaceObject/current/buildLists {"type":"ship","amount":5,"technologyId":202})"},
        {[](auto& api) {
             return api.BuildConstructionOrResearch(113, BuildTypes::Research, -1, BuildListAction::Upgrade, {});
         },
            R"(POST player/me/spaceObject/current/buildLists?minimalStructure=true {"type":"research","technologyId":113})"},
        {[](auto& api) {
             return api.PostCurrentLifeformSlotAsync(1, 2, LifeformTechtreeSlotSelectionOptionTypes::Random, 3, {});
         },
            R"(POST player/me/spaceObject/current/lifeform/research/tier/1/slot/2 {"option":"random"})"},
        {[](auto& api) {
             return api.PostFleetCheckTargetAsync({1, 2, 3}, SpaceObjectType::Planet, {{202, {}}}, {}, {});
         },
            R"(POST galaxy/1/system/2/position/3/spaceObject/planet/checkTarget {"ships":[{"technologyId":202,"amount":null}],"options":{"speedPercentage":100,"unionId":null}})"},
        {[](auto& api) { return api.PostCreateUnion(7, "Strike", {}, {}); },
            R"(POST player/me/fleet/7/union {"name":"Strike","members":[]})"},
        {[](auto& api) { return api.PatchAllianceClass(AllianceClass::Unknown, {}); },
            R"(PATCH player/me/alliance/class {"id":null})"},
        {[](auto& api) { return api.ProcessAllianceApplication(7, "accept", {}, {}); },
            R"(POST player/me/alliance/application/7/accept {"message":null})"},
    };
    for (const auto& [call, line] : cases) {
        Await(call(Api));
        EXPECT_EQ(practice::LineOf(Server.Requests().back()), line);
    }
}

}  // namespace
}  // namespace zorna
