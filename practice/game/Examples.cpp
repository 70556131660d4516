#include "practice/game/Catalogue.h"

namespace zorna::practice {

const std::vector<Example>& Catalogue() {
    static const std::vector<Example> examples = ReadExamples(R"~(
# System
200 GET token
200 GET version?locale={en-GB}
204 POST feedback {"text": "Well done", "type": "praise", "platform": "android", "phone": "Phone 1", "appVersion": "1.2.3", "installationId": "12ab"}
200 GET player/me/store/products?appId={zorna.test}&platform=android
    [{"id": "zorna.pack.1", "resources": [{"resource": "darkMatter", "amount": 8000}]}]
200 GET static/items?locale={en_GB}

# Player
200 GET player/me
204 PATCH player/me {"currentSpaceObjectId?": "2", "name?": "Vega"}
200 GET player/me/characterClasses
    [{"id": 1, "actions": [{"type": "Activate", "costs": [{"resource": "darkMatter", "amount": 5000}]}]}]
204 PATCH player/me/characterClass {"id": "2"}
204 PATCH player/me/characterClass {"id": null}
200 GET highscore/player/{militaryBuilt}?limit={100}&page={2}
    {"pages": {"current": 1, "total": 1}, "results": [{"position": 1, "points": 1200, "previousPosition": 2, "player": {"id": 1, "name": "Commander Vega"}}]}
200 GET highscore/player/{militaryBuilt}?limit={100}&searchPlayerId={42}
    {"pages": {"current": 1, "total": 1}, "results": [{"position": 1, "points": 1200, "previousPosition": 2, "player": {"id": 1, "name": "Commander Vega"}}]}
200 GET highscore/alliance/{militaryBuilt}?limit={100}&page={2}
    {"pages": {"current": 1, "total": 1}, "results": [{"position": 1, "points": 1200, "previousPosition": 2, "alliance": {"id": 1, "name": "Vanguard"}}]}
200 GET highscore/alliance/{militaryBuilt}?limit={100}&searchAllianceId={42}
    {"pages": {"current": 1, "total": 1}, "results": [{"position": 1, "points": 1200, "previousPosition": 2, "alliance": {"id": 1, "name": "Vanguard"}}]}
200 GET player/me/notes
    [{"id": 7, "priority": "normal", "subject": "Colonies", "text": "Look at 1:2:9", "actions": []}]
200 GET player/me/notes/{7}
    {"id": 7, "priority": "normal", "subject": "Colonies", "text": "Look at 1:2:9", "actions": []}
201 POST player/me/notes {"subject": "Colonies", "text": "Look at 1:2:9", "priority": "important"}
204 PATCH player/me/notes/{7} {"subject": "Colonies", "text": "Look at 1:2:9", "priority": "important"}
204 DELETE player/me/notes/{7}

# Planets and moons
200 GET player/me/spaceObject/current
204 PATCH player/me/spaceObject/current {"name": "Nova"}
204 PATCH player/me/spaceObject/{7} {"skin": "ice"}
204 DELETE player/me/spaceObject/{7}
200 GET player/me/spaceObject/{7}/resources
200 PATCH player/me/spaceObject/current/technology/{1}/workload {"techId": 1, "workload": 80}
200 GET player/me/spaceObject/{7}/technologies/minimal?type={ship}&subType={civil}
200 GET player/me/spaceObject/{7}/technologies/minimal?type={ship}
200 GET player/me/spaceObject/{7}/technologies/minimal
200 GET player/me/spaceObject/{7}/technology/{202}
200 GET player/me/spaceObject/current/technology/{14}/purchase
200 GET player/me/spaceObject/current/technology/{14}/levels?limit={10}&offset={3}
200 GET player/me/spaceObject/current/technology/{202}/bonuses
200 GET player/me/spaceObject/current/technologies/combatDetails

# Build lists
200 GET player/me/spaceObject/current/buildLists
201 POST player/me/spaceObject/current/buildLists {"type": "ship", "amount": 5, "technologyId": 202, "buyMissingResourcesWithDM?": 750}
201 POST player/me/spaceObject/current/buildLists?minimalStructure=true {"type": "lfbuilding", "action?": "upgrade", "technologyId": 11101, "buyMissingResourcesWithDM?": 750}
200 POST player/me/spaceObject/current/buildList/{lifeformResearch}/current/accelerate?minimalStructure=true
200 DELETE player/me/spaceObject/current/buildList/{research}/{7}?minimalStructure=true
200 POST player/me/spaceObject/current/technology/44/missiles/demolish?minimalStructure=true {"technologies": [{"technologyId": 502, "amount": 0}, {"technologyId": 503, "amount": 5}]}

# Lifeforms
204 PATCH player/me/spaceObject/current/lifeform {"id": "3"}
200 GET player/me/spaceObject/current/lifeform/research/tiers
    [{"tier": 1, "actions": [], "slots": []}]
200 GET player/me/spaceObject/current/lifeform/research/tier/{1}/slot/{2}/selectOptions
    [{"option": "random", "technologies": []}]
204 POST player/me/spaceObject/current/lifeform/research/tier/{1}/slot/{2} {"option": "artifacts", "lifeformId?": "3"}
204 DELETE player/me/spaceObject/current/lifeform/research/tier/{1}?purchase={true}
204 POST player/me/spaceObject/current/lifeform/research/tier/{1}/restore

# Fleets
200 GET player/me/fleetOperations
200 POST galaxy/{1}/system/{2}/position/{3}/spaceObject/{moon}/checkTarget {"ships": [{"technologyId": 202, "amount": 10}], "options": {"speedPercentage": 100, "unionId": 7}}
201 POST player/me/fleets {"mode": "normal", "target": {"coordinates": {"galaxy": 1, "system": 2, "position": 3}, "spaceObjectType": "planet"}, "missionId?": 3, "ships?": [{"technologyId": 202, "amount": 10}], "options?": {}, "cargo?": [{"resource": "metal", "amount": 500}], "lootPriority?": [{"resource": "metal", "priority": 1}], "missileAmount?": 1, "primaryMissileTargetId?": 401}
200 POST player/me/fleet/{7}/recall
200 GET player/me/fleetTemplates/{standard}
201 POST player/me/fleetTemplates/{expedition} {"id": 0, "name": "Traders", "ships": [{"technologyId": 202, "amount": 10}], "expeditionTime": 1, "fleetSpeed": 100}
204 DELETE player/me/fleetTemplates/{expedition}/{7}
200 GET player/me/fleets/tacticalRetreat
204 PATCH player/me/fleets/tacticalRetreat {"state": 3}
200 GET player/me/unionFleets
200 GET player/me/unionFleet/{7}
201 POST player/me/fleet/{7}/union {"name": "Strike", "members": [{"playerId": 5}, {"playerId": 6}]}
204 PATCH player/me/unionFleet/{7} {"name": "Strike", "members": [{"playerId": 5}, {"playerId": 6}]}
200 GET player/me/spaceObject/current/technology/{43}/jumpGate/targets
204 POST player/me/spaceObject/current/technology/{43}/jumpGate {"targetSpaceObjectId": 7, "technologies": [{"technologyId": 202, "amount": 10}]}
201 POST player/me/spaceObject/current/wreckfield/repair
204 DELETE player/me/spaceObject/current/wreckfield
200 POST player/me/spaceObject/current/technology/{36}/repairedTechnologies/claim?minimalStructure=true

# Galaxy and search
200 POST galaxy/{1}/system/{2}
200 POST galaxy/{1}/system/{2}/phalanx
200 POST galaxy/{1}/system/{2}/position/{3}/spaceObject/{planet}/phalanx
200 GET galaxy/{1}/system/{2}/position/{3}/spaceObject/{planet}/missileAttack
201 POST player/me/spaceObject/current/relocation {"targetCoordinates": {"galaxy": 1, "system": 2, "position": 3}}
204 DELETE player/me/spaceObject/{7}/relocation
200 GET player?search={Lyra%20%26%20Co%3F}&page={1}&limit={20}
200 GET alliances?search={Lyra%20%26%20Co%3F}&page={1}&limit={20}
200 GET spaceObject?search={Lyra%20%26%20Co%3F}&page={1}&limit={20}

# Messages
200 GET player/me/messageCategories
200 GET player/me/messageCategories/{6}/messages?limit={20}&page={2}
200 GET player/me/messageCategories/{21}/messages/trashed?limit={20}&page={2}
204 PATCH player/me/messages/trashed {"flagDeletion": true, "messageIds": [5, 6]}
204 POST player/me/messages/{7}/readTime
201 POST player/me/messages/read {"messageIds": [5, 6]}
204 PATCH player/me/messages/{7}/favourite {"favourite": true}
204 POST player/me/messages/{7}/share {"comment": "Look!", "to": [{}]}
204 DELETE player/me/messages/delete {"messageType": 21, "messageIds": [5, 6]}

# Conversations, buddies and ignored players
200 GET player/me/conversations
200 GET player/me/conversations/stats
200 GET player/me/conversations/{direct}/{7}
200 GET player/me/conversations/{direct}/{7}/messages?messageId={55}&offset={0}&limit={20}
201 POST player/me/conversations/{direct}/{7}/messages {"text": "Hello"}
204 POST player/me/conversations/{direct}/{7}/messages/{55}/report
204 PUT player/me/conversations/{alliance}/{7}/readUntil {"lastReadMessageId": 55}
200 GET player/me/buddies
204 DELETE player/me/buddy/{7}
200 GET player/me/buddyRequests?type={received}
204 POST player/me/buddyRequests {"receiverId": 7, "text": "Hello"}
201 DELETE player/me/buddyRequest/{7}
204 POST player/me/buddyRequest/{7}/accept
204 POST player/me/buddyRequest/{7}/reject
204 POST player/me/buddyRequest/{7}/report
200 GET player/me/ignored/players
201 POST player/me/ignored/players {"playerId": 7}
204 DELETE player/me/ignored/players/{7}

# Alliance
200 GET player/me/alliance
    {"id": 7, "name": "Vanguard", "tag": "VAN", "classId": 0, "memberCount": 1, "ownRankId": 1, "creationTime": 1700000000}
200 GET alliance/{7}
    {"id": 7, "name": "Vanguard", "tag": "VAN", "classId": 0, "memberCount": 1}
204 PATCH player/me/alliance {}
204 DELETE player/me/alliance
201 POST alliances {"name": "Vanguard", "tag": "VAN"}
201 POST alliance/{7}/applications {"text": "Hello"}
204 DELETE player/me/allianceApplication
200 GET player/me/alliance/applications
    []
204 POST player/me/alliance/application/{7}/{reject} {"message": "Sorry"}
200 GET player/me/alliance/members
    []
204 POST player/me/alliance/member/{7}/kick {"message": "Farewell"}
204 PATCH player/me/alliance/member/{7}/rank {"id": 2}
200 GET player/me/allianceRank
    {"id": 1, "name": "Founder", "flags": ["Founder"], "permissions": ["seeMemberList", "manageAlliance"]}
200 GET player/me/alliance/ranks
    [{"id": 1, "name": "Founder", "flags": ["Founder"], "permissions": ["seeMemberList", "manageAlliance"]}]
201 POST player/me/alliance/ranks {"name": "Scout"}
204 PATCH player/me/alliance/rank/{2} {"name?": "Scout", "permissions?": ["seeMemberList"]}
204 DELETE player/me/alliance/rank/{2}
200 GET player/me/alliance/classes
    [{"id": 1, "actions": []}]
204 PATCH player/me/alliance/class {"id": "0"}
204 POST player/me/alliance/messages {"text": "Hello", "to": [{}]}
204 POST player/me/alliance/leave
204 POST player/me/alliance/founderTransfer {"playerId": 7}
200 GET player/me/alliance/founderTransfer/eligibleMembers
    []
204 POST player/me/alliance/founderClaim

# Shop and inventory
200 GET player/me/shop/items?includeAnimated=true
    [{"id": "12ab", "inventoryAmount": 1, "price": {"currency": "darkMatter", "amount": 5000, "originalAmount": 5000}, "actions": ["Buy"]}]
200 POST player/me/shop/item/{12ab}/buy {"amount": 2}
200 GET player/me/inventory/items
    [{"id": "12ab", "inventoryAmount": 1, "price": {"currency": "darkMatter", "amount": 5000, "originalAmount": 5000}, "actions": ["Buy"]}]
200 POST player/me/inventory/item/{12ab}/activate {"buyIfNotInInventory": true}
200 GET player/me/shop/officers
    [{"officerId": 3, "durations": [{"duration": 604800, "price": {"currency": "darkMatter", "amount": 5000, "originalAmount": 5000}}]}]
200 POST player/me/shop/officer/{3}/buy {"duration": 604800}
200 GET player/me/shop/resource/packages
    [{"id": "metal", "resources": [{"resource": "metal", "amount": 5000, "actualPurchasableAmount": 5000, "price": {"currency": "darkMatter", "amount": 5000, "originalAmount": 5000}}], "minPrice": {"currency": "darkMatter", "amount": 5000, "originalAmount": 5000}}]
200 POST player/me/shop/resource/package/{allLocalResources}/buy {"resources": [{"resource": "metal", "amount": 500}], "displayedCosts": 750}

# Merchants
200 GET player/me/importExport
    {"price": 40000, "itemId": "12ab", "hasBought": false, "gotItem": false, "resourceMultiplier": [], "maxBargainCount": 2, "remainingBargainCount": 2}
201 POST player/me/importExport/item/bargain
    {"itemId": "12ab", "newOffer": false, "actions": []}
201 POST player/me/importExport/item/claim
    {"itemId": "12ab", "newOffer": false, "actions": []}
201 POST player/me/importExport/item/buy {"resources": [{"type": "spaceObjectResource", "resource": "metal", "amount": 500, "spaceObjectId?": 1}]}
    {"itemId": "12ab", "newOffer": false, "actions": []}
200 POST player/me/spaceObject/current/scrapMerchant {"bargain": true, "lastTechId": 202, "technologies": [{"technologyId": 202, "amount": 10}]}
    {"percentage": 35, "resources": [{"resource": "metal", "amount": 700}], "technologies": [], "bargainPrice": [], "techAmountChanged": false}
201 POST player/me/spaceObject/current/scrapMerchant/use {"lastTechId": 202, "technologies": [{"technologyId": 202, "amount": 10}]}
    {"percentage": 35, "resources": [{"resource": "metal", "amount": 700}], "technologies": [], "bargainPrice": [], "techAmountChanged": false}
200 GET player/me/spaceObject/current/resources/exchange?resource={metal}
    {"actions": [{"type": "Call", "technologies": []}], "callCost": {"resource": "darkMatter", "amount": 3500}}
200 GET player/me/spaceObject/current/resources/exchange
    {"actions": [{"type": "Call", "technologies": []}], "callCost": {"resource": "darkMatter", "amount": 3500}}
201 POST player/me/spaceObject/current/resources/exchange/reroll
    {"actions": [{"type": "Call", "technologies": []}], "callCost": {"resource": "darkMatter", "amount": 3500}}
201 POST player/me/spaceObject/current/resources/exchange/trade {"resources": [{"resource": "metal", "amount": 1500, "recycled": 0}]}
    [{"resource": "metal", "amount": 1500, "recycled": 0}]
201 POST player/me/spaceObject/current/resources/exchange/call {"resource": "crystal"}
    {"actions": [{"type": "Call", "technologies": []}], "callCost": {"resource": "darkMatter", "amount": 3500}}

# Events, rewards and the player introduction
200 GET events
    []
200 GET events/recurringRewards
    {"startTime": 1700000000, "endTime": 1700600000, "currentDay": 1, "totalDays": 7, "tasks": [], "rewards": [], "tiers": []}
200 GET player/me/rewards/recurring
    {}
204 POST player/me/rewards/recurring/tier/{1}/reward/{2}/claim
204 POST player/me/rewards/recurring/mock/auctioneer/bid
200 GET player/me/rewards/onboarding
    [{"id": 1, "state": "claimable"}]
201 POST player/me/rewards/onboarding/{4}/claim
    [{"id": 1, "state": "claimable"}]
200 GET player/me/immersivePlayerIntroduction/chapters
    [{"id": 1, "state": "inProgress", "tasksClaimable": 0, "actionTracked": false}]
200 GET player/me/immersivePlayerIntroduction/chapters/{1}/tasks
    []
204 PATCH player/me/immersivePlayerIntroduction/chapters/{1}/tasks/{2}/actions/{3}/track {"track": true}
204 PATCH player/me/immersivePlayerIntroduction/chapters/{1}/tasks/{2}/actions/{3}/done
204 POST player/me/immersivePlayerIntroduction/chapters/{1}/rewards/claim
204 POST player/me/immersivePlayerIntroduction/chapters/{1}/tasks/{2}/rewards/claim

# Profile, achievements and settings
200 GET player/me/userprofile?profileId={12ab}&type={global}
    {"id": "12ab", "playerName": "Commander Vega", "playerLang": "en", "playerClassId": 0, "playerRank": 1, "profileSections": [], "isProfileGlobal": false}
204 POST player/me/userprofile {}
204 POST player/me/userprofile/title {"playerTitle": "12"}
204 POST player/me/userprofile/title
200 GET player/me/progress
    []
200 GET player/me/achievements?type={avatar}
    {}
200 GET player/me/achievements
    {}
200 GET player/me/settings
204 PATCH player/me/settings {}
204 PATCH player/me/settings/vacation {"enabled": true}
204 POST player/me/settings/deletion
204 DELETE player/me/settings/deletion
)~");
    return examples;
}

}  // namespace zorna::practice
