#pragma once

#include "api/records/ResourceAmount.h"
#include "api/records/TechnologyAmounts.h"
#include "api/transport/IAsyncClient.h"
#include "core/streams/ReactiveProperty.h"
#include "core/values/Coordinate.h"

namespace zorna {

enum class AllianceClass : std::uint8_t;
enum class BoughtResourceType;
enum class BuddyRequestType;
enum class BuildListAction;
enum class BuildListType : std::uint8_t;
enum class BuildTypes : std::uint8_t;
enum class ConversationType : std::uint8_t;
enum class FleetPresetType;
enum class HighscoreSubType;
enum class LifeformTechtreeSlotSelectionOptionTypes;
enum class LifeformTypes;
enum class MessageCategoryType;
enum class PlayerClassTypes : std::int32_t;
enum class PriorityType;
enum class ProfileVisibilityType;
enum class SpaceObjectType : std::uint8_t;
enum class UniverseSearchTypes;

class IConfigurationProvider;
enum class OnboardingRewardType;

/// The address of the selected game server.
class INetworkModel {
public:
    virtual ~INetworkModel() = default;
    /// Empty until a server is selected.
    virtual const ReactiveProperty<std::string>& BaseUrl() const = 0;
};

/// The products that the platform's store sells.
class IStoreService {
public:
    virtual ~IStoreService() = default;
    virtual ApiTask GetPurchasablesAsync(std::stop_token ct) = 0;
};

/// Every endpoint of the game server, one method each. It builds the request and returns the answer as it is; what an
/// answer means is the controllers' business. Bodies that a feature writes itself come as a `RequestBody`, which any
/// record turns into.
class ZornaApiService final : public IStoreService {
public:
    ZornaApiService(INetworkModel& networkModel, IConfigurationProvider& configurationProvider, IAsyncClient& client);

    /// A set of static data, in the language of the locale.
    ApiTask GetStaticDataAsync(std::string_view endpoint, std::string_view locale, std::stop_token ct);

    // System
    ApiTask GetApiSecurityTokenAsync(std::stop_token ct);
    ApiTask GetVersionAsync(std::string_view locale, std::stop_token ct);
    ApiTask SubmitFeedback(const std::string& text, const std::string& type, const std::string& phone,
        const std::string& installationId, std::stop_token ct);
    ApiTask GetPurchasablesAsync(std::stop_token ct) override;

    // Player
    ApiTask GetUserAsync(std::stop_token ct);
    ApiTask ChangeCurrentPlayerAsync(RequestBody payload, std::stop_token ct);
    ApiTask GetClassActivationMethods(std::stop_token ct);
    ApiTask ActivateCharacterClassAsync(PlayerClassTypes classId, std::stop_token ct);
    ApiTask GetHighscorePlayerAsync(std::int64_t limit, std::int64_t page, std::int64_t searchPlayerId,
        HighscoreSubType subType, std::stop_token ct);
    ApiTask GetHighscoreAllianceAsync(std::int64_t limit, std::int64_t page, std::int64_t searchAllianceId,
        HighscoreSubType subType, std::stop_token ct);
    ApiTask GetPlayerNotes(std::stop_token ct);
    ApiTask GetSinglePlayerNote(std::int64_t noteId, std::stop_token ct);
    ApiTask PostCreateNote(
        const std::string& subject, const std::string& text, PriorityType priority, std::stop_token ct);
    ApiTask PatchNote(std::int64_t noteId, const std::string& subject, const std::string& text, PriorityType priority,
        std::stop_token ct);
    ApiTask DeleteNote(std::int64_t noteId, std::stop_token ct);

    // Planets and moons
    ApiTask GetCurrentPlanetAsync(std::stop_token ct);
    ApiTask PatchPlayerMeSpaceObjectCurrent(RequestBody payload, std::stop_token ct);
    ApiTask PatchPlayerMeSpaceObject(std::int64_t spaceObjectId, RequestBody payload, std::stop_token ct);
    ApiTask DeletePlanetAsync(std::int64_t planetId, std::stop_token ct);
    ApiTask GetResources(std::int64_t spaceObjectId, std::stop_token ct);
    ApiTask PatchResourceSettingsAsync(std::int64_t technologyId, std::int64_t workload, std::stop_token ct);
    ApiTask GetSpaceObjectTechnologies(
        std::int64_t spaceObjectId, const std::string& type, const std::string& subType, std::stop_token ct);
    ApiTask GetSpaceObjectTechnology(std::int64_t spaceObjectId, std::int64_t technologyId, std::stop_token ct);
    ApiTask GetCostForTechnologyUpgradeAsync(std::int64_t technologyId, std::stop_token ct);
    ApiTask GetTechnologyLevelsAsync(
        std::int64_t technologyId, std::int32_t limit, std::int32_t offset, std::stop_token ct);
    ApiTask GetTechnologyBonuses(std::int64_t technologyId, std::stop_token ct);
    ApiTask GetCombatTechnologies(std::stop_token ct);

    // Build lists
    ApiTask GetBuildListsAsync(std::stop_token ct);
    ApiTask BuildProductionItem(std::int64_t technologyId, std::int64_t amount, std::int64_t darkMatterAmount,
        const std::string& type, std::stop_token ct);
    ApiTask BuildConstructionOrResearch(std::int64_t technologyId, BuildTypes type, std::int64_t darkMatterAmount,
        BuildListAction buildListAction, std::stop_token ct);
    ApiTask AccelerateBuildListEntry(BuildListType listType, std::stop_token ct);
    ApiTask DeleteBuildListEntry(BuildListType listType, std::int64_t listId, std::stop_token ct);
    ApiTask DestroyRockets(std::int64_t abmToDestroy, std::int64_t ipmToDestroy, std::stop_token ct);

    // Lifeforms
    ApiTask PatchCurrentLifeformAsync(LifeformTypes lifeformType, std::stop_token ct);
    ApiTask GetCurrentLifeformResearchTiersAsync(std::stop_token ct);
    ApiTask GetCurrentLifeformSlotAsync(std::int32_t tier, std::int32_t slot, std::stop_token ct);
    ApiTask PostCurrentLifeformSlotAsync(std::int32_t tier, std::int32_t slot,
        LifeformTechtreeSlotSelectionOptionTypes techTreeSelectionType, std::int64_t lifeformId, std::stop_token ct);
    ApiTask DeleteCurrentLifeformTierAsync(std::int32_t tier, bool purchaseWithDm, std::stop_token ct);
    ApiTask PostRestoreCurrentLifeformTierAsync(std::int32_t tier, std::stop_token ct);

    // Fleets
    ApiTask GetFleetOperationsAsync(std::stop_token ct);
    ApiTask PostFleetCheckTargetAsync(const Coordinate& coordinate, SpaceObjectType type, std::vector<Ship> ships,
        std::optional<std::int64_t> unionId, std::stop_token ct);
    ApiTask PostSendFleetAsync(RequestBody payload, std::stop_token ct);
    ApiTask PostRecallFleetAsync(std::int64_t fleetId, std::stop_token ct);
    ApiTask GetFleetTemplates(FleetPresetType fleetPresetType, std::stop_token ct);
    ApiTask PostFleetTemplate(FleetPresetType fleetPresetType, RequestBody fleetTemplate, std::stop_token ct);
    ApiTask DeleteFleetTemplate(FleetPresetType fleetPresetType, std::int64_t templateId, std::stop_token ct);
    ApiTask GetTacticalRetreatAsync(std::stop_token ct);
    ApiTask PatchTacticalRetreatAsync(std::int32_t state, std::stop_token ct);
    ApiTask GetUnionFleets(std::stop_token ct);
    ApiTask GetUnionFleet(std::int64_t unionId, std::stop_token ct);
    ApiTask PostCreateUnion(
        std::int64_t fleetId, const std::string& name, const std::vector<std::int64_t>& playerIds, std::stop_token ct);
    ApiTask PatchModifyUnion(
        std::int64_t unionId, const std::string& name, const std::vector<std::int64_t>& playerIds, std::stop_token ct);
    ApiTask GetJumpGateTargetsAsync(std::int32_t technology, std::stop_token ct);
    ApiTask PostJumpGateAsync(std::int32_t technology, RequestBody payload, std::stop_token ct);
    ApiTask RepairWreckField(std::stop_token ct);
    ApiTask DeleteWreckField(std::stop_token ct);
    ApiTask ClaimWreckFieldMinimal(std::int64_t technologyId, std::stop_token ct);

    // Galaxy and search
    ApiTask PostGalaxyViewAsync(std::int64_t galaxy, std::int64_t system, std::stop_token ct);
    ApiTask PostSystemPhalanxAsync(std::int64_t galaxy, std::int64_t system, std::stop_token ct);
    ApiTask PostPlanetPhalanxAsync(std::int64_t galaxy, std::int64_t system, std::int64_t position,
        SpaceObjectType spaceObjectType, std::stop_token ct);
    ApiTask GetMissileAttackCheckAsync(const Coordinate& coordinate, SpaceObjectType type, std::stop_token ct);
    ApiTask PostRelocatePlanetAsync(const Coordinate& toLocation, std::stop_token ct);
    ApiTask DeleteCancelRelocatePlanetAsync(std::int64_t spaceObjectId, std::stop_token ct);
    ApiTask SearchUniverse(UniverseSearchTypes searchType, const std::string& searchTerm, std::int32_t pages,
        std::int32_t limit, std::stop_token ct);
    ApiTask SearchPlayer(const std::string& searchTerm, std::int32_t pages, std::int32_t limit, std::stop_token ct);
    ApiTask SearchAlliance(const std::string& searchTerm, std::int32_t pages, std::int32_t limit, std::stop_token ct);
    ApiTask SearchSpaceObject(
        const std::string& searchTerm, std::int32_t pages, std::int32_t limit, std::stop_token ct);

    // Messages
    ApiTask GetMessageCategories(std::stop_token ct);
    ApiTask GetPlayerMessagesAsync(
        MessageCategoryType categoryId, std::int64_t limit, std::int64_t pageNumber, std::stop_token ct);
    ApiTask GetPlayerMessagesTrashedAsync(
        MessageCategoryType categoryId, std::int64_t limit, std::int64_t pageNumber, std::stop_token ct);
    ApiTask PatchMessagesTrashed(const std::vector<std::int64_t>& messageIds, bool isTrashed, std::stop_token ct);
    ApiTask PostMessageReadAsync(std::int64_t messageId, std::stop_token ct);
    ApiTask PostMessagesAsRead(const std::vector<std::int64_t>& messageIds, std::stop_token ct);
    ApiTask PatchMessageFavoriteAsync(std::int64_t messageId, bool isFavorite, std::stop_token ct);
    ApiTask PostShareMessageAsync(std::int64_t messageId, RequestBody payload, std::stop_token ct);
    ApiTask DeleteMessages(std::int32_t messageType, const std::vector<std::int64_t>& messageIds, std::stop_token ct);

    // Conversations, buddies and ignored players
    ApiTask GetPlayerConversations(std::stop_token ct);
    ApiTask GetPlayerConversationStats(std::stop_token ct);
    ApiTask GetPlayerConversationMessage(ConversationType type, std::int64_t conversationId, std::stop_token ct);
    ApiTask GetPlayerConversationMessages(ConversationType type, std::int64_t conversationId,
        std::int64_t referenceMessageId, std::int32_t offset, std::int32_t limit, std::stop_token ct);
    ApiTask PostPlayerConversationMessage(
        ConversationType type, std::int64_t conversationId, const std::string& message, std::stop_token ct);
    ApiTask PostPlayerConversationMessageReport(
        ConversationType type, std::int64_t conversationId, std::int64_t messageId, std::stop_token ct);
    ApiTask PutPlayerConversationMessageReadUntil(
        ConversationType type, std::int64_t conversationId, std::int64_t messageId, std::stop_token ct);
    ApiTask GetBuddies(std::stop_token ct);
    ApiTask GetBuddyRequests(BuddyRequestType type, std::stop_token ct);
    ApiTask PostBuddyRequest(std::int64_t receiverId, const std::string& message, std::stop_token ct);
    ApiTask DeleteBuddy(std::int64_t playerId, std::stop_token ct);
    ApiTask DeleteBuddyRequests(std::int64_t requestId, std::stop_token ct);
    ApiTask PostAcceptBuddyRequests(std::int64_t requestId, std::stop_token ct);
    ApiTask PostRejectBuddyRequests(std::int64_t requestId, std::stop_token ct);
    ApiTask PostReportBuddyRequests(std::int64_t requestId, std::stop_token ct);
    ApiTask GetIgnoredPlayers(std::stop_token ct);
    ApiTask PostIgnoredPlayers(std::int64_t playerId, std::stop_token ct);
    ApiTask DeleteIgnoredPlayer(std::int64_t playerId, std::stop_token ct);

    // Alliance
    ApiTask GetAllianceInformation(std::stop_token ct);
    ApiTask GetExternalAllianceInformation(std::int64_t allianceId, std::stop_token ct);
    ApiTask PatchAlliance(RequestBody payload, std::stop_token ct);
    ApiTask DeleteAlliance(std::stop_token ct);
    ApiTask CreateAlliance(const std::string& name, const std::string& tag, std::stop_token ct);
    ApiTask PostAllianceApplication(std::int64_t allianceId, const std::string& text, std::stop_token ct);
    ApiTask DeleteAllianceApplication(std::stop_token ct);
    ApiTask GetAllianceApplications(std::stop_token ct);
    ApiTask ProcessAllianceApplication(std::int64_t applicationId, std::string_view action,
        const std::optional<std::string>& message, std::stop_token ct);
    ApiTask GetAllianceMembers(std::stop_token ct);
    ApiTask PostAllianceKickMember(std::int64_t memberId, const std::string& message, std::stop_token ct);
    ApiTask PatchMemberRank(std::int64_t playerId, std::int64_t rankId, std::stop_token ct);
    ApiTask GetAllianceRank(std::stop_token ct);
    ApiTask GetAllianceRanks(std::stop_token ct);
    ApiTask PostAllianceRanks(const std::string& newAllianceRank, std::stop_token ct);
    ApiTask PatchAllianceRank(std::int64_t allianceRankId, RequestBody payload, std::stop_token ct);
    ApiTask DeleteAllianceRank(std::int64_t allianceRankId, std::stop_token ct);
    ApiTask GetAllianceClasses(std::stop_token ct);
    ApiTask PatchAllianceClass(AllianceClass classId, std::stop_token ct);
    ApiTask PostAllianceBroadCast(RequestBody payload, std::stop_token ct);
    ApiTask PostAllianceLeave(std::stop_token ct);
    ApiTask PostAllianceFounderTransfer(std::int64_t playerId, std::stop_token ct);

    // Shop and inventory
    ApiTask GetShopItemsAsync(std::stop_token ct);
    ApiTask BuyItemAsync(std::string_view itemId, std::int32_t amount, std::stop_token ct);
    ApiTask BuyAndUseItemAsync(std::string_view itemId, bool buyIfNotInInventory, std::stop_token ct);
    ApiTask GetInventoryItemsAsync(std::stop_token ct);
    ApiTask GetOfficerShopAsync(std::stop_token ct);
    ApiTask BuyOfficerAsync(std::int32_t officerId, std::int64_t duration, std::stop_token ct);
    ApiTask GetResourceShopAsync(std::stop_token ct);
    ApiTask BuyResourcesAsync(BoughtResourceType resourceType, RequestBody data, std::stop_token ct);

    // Merchants
    ApiTask GetImportExportMerchant(std::stop_token ct);
    ApiTask PostBargainImportExportMerchant(std::stop_token ct);
    ApiTask PostClaimImportExportMerchant(std::stop_token ct);
    ApiTask PostBuyImportExportMerchant(RequestBody payload, std::stop_token ct);
    ApiTask PostGetScrapMerchantOffer(const std::vector<TechnologyAmountMapper>& technologies, bool bargain,
        std::int64_t lastTechId, std::stop_token ct);
    ApiTask PostScrapTechnologies(
        const std::vector<TechnologyAmountMapper>& technologies, std::int64_t lastTechId, std::stop_token ct);
    ApiTask GetExchangeOffer(ResourceType resource, std::stop_token ct);
    ApiTask PostRerollExchangeRatios(std::stop_token ct);
    ApiTask PostExchangeResources(const std::vector<ResourceAmount>& resources, std::stop_token ct);
    ApiTask PostCallResourceTrader(ResourceType resourceType, std::stop_token ct);

    // Events, rewards and the player introduction
    ApiTask GetEvents(std::stop_token ct);
    ApiTask GetRecurringRewards(std::stop_token ct);
    ApiTask GetRecurringRewardProgress(std::stop_token ct);
    ApiTask PostClaimRecurringReward(std::int64_t tierId, std::int64_t rewardId, std::stop_token ct);
    ApiTask PostAuctioneerBid(std::stop_token ct);
    ApiTask GetOnboardingRewards(std::stop_token ct);
    ApiTask PostClaimOnboardingReward(OnboardingRewardType rewardType, std::stop_token ct);
    ApiTask GetPlayerIntroductionChapters(std::stop_token ct);
    ApiTask GetPlayerIntroductionChapterTasks(std::int64_t chapterId, std::stop_token ct);
    ApiTask PatchPlayerIntroductionAction(
        std::int64_t chapterId, std::int64_t taskId, std::int64_t actionId, bool isActionTracked, std::stop_token ct);
    ApiTask PatchPlayerIntroductionTaskActionDone(
        std::int64_t chapterId, std::int64_t taskId, std::int64_t actionId, std::stop_token ct);
    ApiTask PostPlayerIntroductionClaimChapterRewards(std::int64_t chapterId, std::stop_token ct);
    ApiTask PostPlayerIntroductionClaimTaskRewards(std::int64_t chapterId, std::int64_t taskId, std::stop_token ct);

    // Profile, achievements and settings
    ApiTask GetUserProfile(std::string_view profileId, ProfileVisibilityType type, std::stop_token ct);
    ApiTask SaveUserProfile(RequestBody playerProfile, std::stop_token ct);
    ApiTask SavePlayerTitle(RequestBody title, std::stop_token ct);
    ApiTask GetProgress(std::stop_token ct);
    ApiTask GetAchievements(std::string_view type, std::stop_token ct);
    ApiTask GetGameSettings(std::stop_token ct);
    ApiTask PatchGameSettings(RequestBody payload, std::stop_token ct, Purpose purpose = Purpose::Set);
    ApiTask PatchVacationMode(bool activated, std::stop_token ct);
    ApiTask PostAccountDeletion(std::stop_token ct);
    ApiTask DeleteAccountDeletion(std::stop_token ct);

private:
    ApiTask Get(std::string path, std::stop_token ct);
    // Each endpoint says what its request is for. What its path says to be done on the current planet is `DoHere` by
    // itself.
    ApiTask Post(std::string path, RequestBody body, std::stop_token ct, Purpose purpose = Purpose::Do);
    ApiTask Put(std::string path, RequestBody body, std::stop_token ct, Purpose purpose = Purpose::Do);
    ApiTask Patch(std::string path, RequestBody body, std::stop_token ct, Purpose purpose = Purpose::Do);
    ApiTask Delete(std::string path, std::stop_token ct);
    ApiTask Delete(std::string path, RequestBody body, std::stop_token ct);
    ApiTask Send(Verb verb, std::string path, RequestBody body, std::stop_token ct);

    IConfigurationProvider& m_configurationProvider;
    IAsyncClient& m_client;
    Lifetime m_lifetime;
};

}  // namespace zorna
