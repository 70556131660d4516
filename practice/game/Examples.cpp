#include "practice/game/Catalogue.h"

namespace zorna::practice {

const std::vector<Example>& Catalogue() {
    static const std::vector<Example> examples = ReadExamples(R"~(
# System
GET token
GET version?locale={en-GB}
POST feedback {"text": "Well done", "type": "praise", "platform": "android", "phone": "Phone 1", "appVersion": "1.2.3", "installationId": "12ab"}
GET player/me/store/products?appId={zorna.test}&platform=android
GET static/items?locale={en_GB}

# Player
GET player/me
PATCH player/me {"currentSpaceObjectId?": "2", "name?": "Vega"}
GET player/me/characterClasses
PATCH player/me/characterClass {"id": "2"}
PATCH player/me/characterClass {"id": null}
GET highscore/player/{militaryBuilt}?limit={100}&page={2}
GET highscore/player/{militaryBuilt}?limit={100}&searchPlayerId={42}
GET highscore/alliance/{militaryBuilt}?limit={100}&page={2}
GET highscore/alliance/{militaryBuilt}?limit={100}&searchAllianceId={42}
GET player/me/notes
GET player/me/notes/{7}
POST player/me/notes {"subject": "Colonies", "text": "Look at 1:2:9", "priority": "important"}
PATCH player/me/notes/{7} {"subject": "Colonies", "text": "Look at 1:2:9", "priority": "important"}
DELETE player/me/notes/{7}

# Planets and moons
GET player/me/spaceObject/current
PATCH player/me/spaceObject/current {"name": "Nova"}
PATCH player/me/spaceObject/{7} {"skin": "ice"}
DELETE player/me/spaceObject/{7}
GET player/me/spaceObject/{7}/resources
PATCH player/me/spaceObject/current/technology/{1}/workload {"techId": 1, "workload": 80}
GET player/me/spaceObject/{7}/technologies/minimal?type={ship}&subType={civil}
GET player/me/spaceObject/{7}/technologies/minimal?type={ship}
GET player/me/spaceObject/{7}/technologies/minimal
GET player/me/spaceObject/{7}/technology/{202}
GET player/me/spaceObject/current/technology/{14}/purchase
GET player/me/spaceObject/current/technology/{14}/levels?limit={10}&offset={3}
GET player/me/spaceObject/current/technology/{202}/bonuses
GET player/me/spaceObject/current/technologies/combatDetails

# Build lists
GET player/me/spaceObject/current/buildLists
POST player/me/spaceObject/current/buildLists {"type": "ship", "amount": 5, "technologyId": 202, "buyMissingResourcesWithDM?": 750}
POST player/me/spaceObject/current/buildLists?minimalStructure=true {"type": "lfbuilding", "action?": "upgrade", "technologyId": 11101, "buyMissingResourcesWithDM?": 750}
POST player/me/spaceObject/current/buildList/{lifeformResearch}/current/accelerate?minimalStructure=true
DELETE player/me/spaceObject/current/buildList/{research}/{7}?minimalStructure=true
POST player/me/spaceObject/current/technology/44/missiles/demolish?minimalStructure=true {"technologies": [{"technologyId": 502, "amount": 0}, {"technologyId": 503, "amount": 5}]}

# Lifeforms
PATCH player/me/spaceObject/current/lifeform {"id": "3"}
GET player/me/spaceObject/current/lifeform/research/tiers
GET player/me/spaceObject/current/lifeform/research/tier/{1}/slot/{2}/selectOptions
POST player/me/spaceObject/current/lifeform/research/tier/{1}/slot/{2} {"option": "artifacts", "lifeformId?": "3"}
DELETE player/me/spaceObject/current/lifeform/research/tier/{1}?purchase={true}
POST player/me/spaceObject/current/lifeform/research/tier/{1}/restore

# Fleets
GET player/me/fleetOperations
POST galaxy/{1}/system/{2}/position/{3}/spaceObject/{moon}/checkTarget {"ships": [{"technologyId": 202, "amount": 10}], "options": {"speedPercentage": 100, "unionId": 7}}
POST player/me/fleets {"mode": "normal", "target": {"coordinates": {"galaxy": 1, "system": 2, "position": 3}, "spaceObjectType": "planet"}, "missionId?": 3, "ships?": [{"technologyId": 202, "amount": 10}], "options?": {}, "cargo?": [{"resource": "metal", "amount": 500}], "lootPriority?": [{"resource": "metal", "priority": 1}], "missileAmount?": 1, "primaryMissileTargetId?": 401}
POST player/me/fleet/{7}/recall
GET player/me/fleetTemplates/{standard}
POST player/me/fleetTemplates/{expedition} {"id": 0, "name": "Traders", "ships": [{"technologyId": 202, "amount": 10}], "expeditionTime": 1, "fleetSpeed": 100}
DELETE player/me/fleetTemplates/{expedition}/{7}
GET player/me/fleets/tacticalRetreat
PATCH player/me/fleets/tacticalRetreat {"state": 3}
GET player/me/unionFleets
GET player/me/unionFleet/{7}
POST player/me/fleet/{7}/union {"name": "Strike", "members": [{"playerId": 5}, {"playerId": 6}]}
PATCH player/me/unionFleet/{7} {"name": "Strike", "members": [{"playerId": 5}, {"playerId": 6}]}
GET player/me/spaceObject/current/technology/{43}/jumpGate/targets
POST player/me/spaceObject/current/technology/{43}/jumpGate {"targetSpaceObjectId": 7, "technologies": [{"technologyId": 202, "amount": 10}]}
POST player/me/spaceObject/current/wreckfield/repair
DELETE player/me/spaceObject/current/wreckfield
POST player/me/spaceObject/current/technology/{36}/repairedTechnologies/claim?minimalStructure=true

# Galaxy and search
POST galaxy/{1}/system/{2}
POST galaxy/{1}/system/{2}/phalanx
POST galaxy/{1}/system/{2}/position/{3}/spaceObject/{planet}/phalanx
GET galaxy/{1}/system/{2}/position/{3}/spaceObject/{planet}/missileAttack
POST player/me/spaceObject/current/relocation {"targetCoordinates": {"galaxy": 1, "system": 2, "position": 3}}
DELETE player/me/spaceObject/{7}/relocation
GET player?search={Lyra%20%26%20Co%3F}&page={1}&limit={20}
GET alliances?search={Lyra%20%26%20Co%3F}&page={1}&limit={20}
GET spaceObject?search={Lyra%20%26%20Co%3F}&page={1}&limit={20}

# Messages
GET player/me/messageCategories
GET player/me/messageCategories/{6}/messages?limit={20}&page={2}
GET player/me/messageCategories/{21}/messages/trashed?limit={20}&page={2}
PATCH player/me/messages/trashed {"flagDeletion": true, "messageIds": [5, 6]}
POST player/me/messages/{7}/readTime
POST player/me/messages/read {"messageIds": [5, 6]}
PATCH player/me/messages/{7}/favourite {"favourite": true}
POST player/me/messages/{7}/share {"comment": "Look!", "to": [{}]}
DELETE player/me/messages/delete {"messageType": 21, "messageIds": [5, 6]}

# Conversations, buddies and ignored players
GET player/me/conversations
GET player/me/conversations/stats
GET player/me/conversations/{direct}/{7}
GET player/me/conversations/{direct}/{7}/messages?messageId={55}&offset={0}&limit={20}
POST player/me/conversations/{direct}/{7}/messages {"text": "Hello"}
POST player/me/conversations/{direct}/{7}/messages/{55}/report
PUT player/me/conversations/{alliance}/{7}/readUntil {"lastReadMessageId": 55}
GET player/me/buddies
DELETE player/me/buddy/{7}
GET player/me/buddyRequests?type={received}
POST player/me/buddyRequests {"receiverId": 7, "text": "Hello"}
DELETE player/me/buddyRequest/{7}
POST player/me/buddyRequest/{7}/accept
POST player/me/buddyRequest/{7}/reject
POST player/me/buddyRequest/{7}/report
GET player/me/ignored/players
POST player/me/ignored/players {"playerId": 7}
DELETE player/me/ignored/players/{7}

# Alliance
GET player/me/alliance
GET alliance/{7}
PATCH player/me/alliance {}
DELETE player/me/alliance
POST alliances {"name": "Vanguard", "tag": "VAN"}
POST alliance/{7}/applications {"text": "Hello"}
DELETE player/me/allianceApplication
GET player/me/alliance/applications
POST player/me/alliance/application/{7}/{reject} {"message": "Sorry"}
GET player/me/alliance/members
POST player/me/alliance/member/{7}/kick {"message": "Farewell"}
PATCH player/me/alliance/member/{7}/rank {"id": 2}
GET player/me/allianceRank
GET player/me/alliance/ranks
POST player/me/alliance/ranks {"name": "Scout"}
PATCH player/me/alliance/rank/{2} {"name?": "Scout", "permissions?": ["seeMemberList"]}
DELETE player/me/alliance/rank/{2}
GET player/me/alliance/classes
PATCH player/me/alliance/class {"id": "0"}
POST player/me/alliance/messages {"text": "Hello", "to": [{}]}
POST player/me/alliance/leave
POST player/me/alliance/founderTransfer {"playerId": 7}
GET player/me/alliance/founderTransfer/eligibleMembers
POST player/me/alliance/founderClaim

# Shop and inventory
GET player/me/shop/items?includeAnimated=true
POST player/me/shop/item/{12ab}/buy {"amount": 2}
GET player/me/inventory/items
POST player/me/inventory/item/{12ab}/activate {"buyIfNotInInventory": true}
GET player/me/shop/officers
POST player/me/shop/officer/{3}/buy {"duration": 604800}
GET player/me/shop/resource/packages
POST player/me/shop/resource/package/{allLocalResources}/buy {"resources": [{"resource": "metal", "amount": 500}], "displayedCosts": 750}

# Merchants
GET player/me/importExport
POST player/me/importExport/item/bargain
POST player/me/importExport/item/claim
POST player/me/importExport/item/buy {"resources": [{"type": "spaceObjectResource", "resource": "metal", "amount": 500, "spaceObjectId?": 1}]}
POST player/me/spaceObject/current/scrapMerchant {"bargain": true, "lastTechId": 202, "technologies": [{"technologyId": 202, "amount": 10}]}
POST player/me/spaceObject/current/scrapMerchant/use {"lastTechId": 202, "technologies": [{"technologyId": 202, "amount": 10}]}
GET player/me/spaceObject/current/resources/exchange?resource={metal}
GET player/me/spaceObject/current/resources/exchange
POST player/me/spaceObject/current/resources/exchange/reroll
POST player/me/spaceObject/current/resources/exchange/trade {"resources": [{"resource": "metal", "amount": 1500, "recycled": 0}]}
POST player/me/spaceObject/current/resources/exchange/call {"resource": "crystal"}

# Events, rewards and the player introduction
GET events
GET events/recurringRewards
GET player/me/rewards/recurring
POST player/me/rewards/recurring/tier/{1}/reward/{2}/claim
POST player/me/rewards/recurring/mock/auctioneer/bid
GET player/me/rewards/onboarding
POST player/me/rewards/onboarding/{4}/claim
GET player/me/immersivePlayerIntroduction/chapters
GET player/me/immersivePlayerIntroduction/chapters/{1}/tasks
PATCH player/me/immersivePlayerIntroduction/chapters/{1}/tasks/{2}/actions/{3}/track {"track": true}
PATCH player/me/immersivePlayerIntroduction/chapters/{1}/tasks/{2}/actions/{3}/done
POST player/me/immersivePlayerIntroduction/chapters/{1}/rewards/claim
POST player/me/immersivePlayerIntroduction/chapters/{1}/tasks/{2}/rewards/claim

# Profile, achievements and settings
GET player/me/userprofile?profileId={12ab}&type={global}
POST player/me/userprofile {}
POST player/me/userprofile/title {"playerTitle": "12"}
POST player/me/userprofile/title
GET player/me/progress
GET player/me/achievements?type={avatar}
GET player/me/achievements
GET player/me/settings
PATCH player/me/settings {}
PATCH player/me/settings/vacation {"enabled": true}
POST player/me/settings/deletion
DELETE player/me/settings/deletion
)~");
    return examples;
}

}  // namespace zorna::practice
