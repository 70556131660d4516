#include <gmock/gmock.h>

#include "api/requests/JsonBodies.h"
#include "core/enums/Messages.h"
#include "core/enums/Missions.h"
#include "core/enums/SpaceObjects.h"
#include "core/json/Json.h"
#include "core/time/ManualClock.h"
#include "messages/controllers/MessageResponses.h"
#include "messages/records/CombatResult.h"
#include "messages/records/ExpeditionResult.h"
#include "messages/records/MessageBody.h"
#include "messages/records/Recipients.h"
#include "planet/tests/PlanetModels.h"

namespace zorna {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;
using testing::SizeIs;

struct MessageRecordsTest : testing::Test {
    template <class T>
    static T Read(const std::string& json) {
        return FromJson<T>(json).value();
    }
    static MessageBody Body(const std::string& members) { return Read<MessageBody>("{" + members + "}"); }

    ManualClock Time;
    PlanetModels Models;
};

TEST_F(MessageRecordsTest, OneBrokenMemberCostsNothingElse) {
    const auto page = Read<Messages>(R"({"total": 12, "results": [
        {"id": 5, "trashed": "?", "actions": ["newest", "delete"], "header": {"time": 60, "from": [], "sharedBy":
            {"id": 9007199254740993, "name": "Vega"}}, "body": {"type": "espionageReport", "lootPercentage": 3e99,
            "ships": [{"technologyId": 204, "amount": 3}, {"technologyId": {}}], "hashCode": "sr-1"}},
        {"id": 6, "readTime": null, "body": null}, {"id": 7, "readTime": 90, "body": {"type": "newest"}}]})");
    ASSERT_THAT(page.Results, SizeIs(3));
    const Message& report = page.Results[0];
    EXPECT_EQ(report.Header.SharedBy->Id, 9007199254740993);
    EXPECT_TRUE(report.HasAction(MessageActionTypes::Delete));
    EXPECT_FALSE(report.HasAction(MessageActionTypes::Restore));
    EXPECT_EQ(report.Type(), MessageType::EspionageReport);
    // When only a part of the ships is known, their number is not.
    EXPECT_EQ(report.Body->GetShipsAmount(), -1);
    EXPECT_EQ(report.Body->GetDefenseAmount(), -1);
    EXPECT_EQ(report.Body->HashCode, "sr-1");
    EXPECT_FALSE(page.Results[1].IsRead());
    EXPECT_TRUE(page.Results[2].IsRead());
    EXPECT_EQ(page.Results[2].Type(), MessageType::Unknown);
}

TEST_F(MessageRecordsTest, ACombatIsSummedUpOverItsRounds) {
    Models.Know({204, 209});
    const MessageBody body = Body(R"("combatRounds": [
        {"statistics": [{"side": "attacker", "strength": 100, "hits": 7}, {"side": "defender", "strength": 50}],
            "fleets": [{"side": "attacker", "fleetId": 4, "technologies": [{"technologyId": 204, "remaining": 90}]}]},
        {"statistics": [{"side": "Attacker", "strength": 80, "absorbedDamage": null}], "fleets": [
            {"side": "attacker", "fleetId": 4, "technologies": [{"technologyId": 204, "remaining": 60}]},
            {"side": "defender", "technologies": [{"technologyId": 204, "remaining": 1}]},
            {"side": "attacker", "fleetId": 4, "technologies": [{"technologyId": 209, "remaining": 2}]}]}],
        "result": {"winner": "nobody", "debris": {"resources": [{"resource": "metal", "total": 5}], "requiredShips":
            [{"technologyId": 209, "amount": 20}, {"technologyId": 204, "amount": 3}]},
            "totalValueOfUnitsLost": [{"side": "defender", "value": 70}], "honor": [{"side": "attacker", "points": 12}]})");
    EXPECT_EQ(body.CombatRounds.TotalStrength(CombatSide::Attacker), 180);
    EXPECT_EQ(body.CombatRounds.TotalStrength(CombatSide::Defender), 50);
    EXPECT_EQ(body.CombatRounds.TotalHits(CombatSide::Defender), 0);
    const auto units = body.CombatRounds.UnitsOf(4);
    ASSERT_THAT(units, SizeIs(2));
    EXPECT_EQ(units[0].Remaining + units[1].Remaining, 62);
    const auto result = body.CombatResult();
    EXPECT_EQ(result->Winner, CombatSide::Unknown);
    EXPECT_EQ(result->UnitsLost(CombatSide::Defender), 70);
    EXPECT_EQ(result->HonorPoints(CombatSide::Attacker), 12);
    EXPECT_FALSE(result->TacticalRetreat);
    EXPECT_TRUE(result->HasDebris());

    const MessageBody half = Body(R"("combatRounds": null, "result": "nothing")");
    EXPECT_THAT(half.CombatRounds.UnitsOf(4), IsEmpty());
    EXPECT_FALSE(half.CombatResult());
}

TEST_F(MessageRecordsTest, OneBrokenFigureOfACombatCostsNothingElse) {
    Models.Know({204});
    const MessageBody body = Body(R"("defense": 7, "spaceObject": {"name": "Iroko", "coordinates": "?", "owner":
        {"id": 5, "name": "Okonkwo", "classId": []}}, "fleets": [{"side": "attacker", "fleetId": 4, "player":
            {"name": "Vega", "classId": []}, "combatTechnologies": 1}, {"side": "defender"}],
        "combatRounds": [{"statistics": "?"}, {"statistics": [{"side": "attacker", "hits": {}, "strength": 80}], "fleets":
            [{"fleetId": 4, "technologies": [{"technologyId": 204, "remaining": 60}]}, {"technologies": "?"}]}],
        "result": {"winner": "attacker", "loot": {"percentage": "half", "resources": [{"resource": "metal", "amount": 5}]},
            "debris": [], "totalValueOfUnitsLost": [{"side": "defender", "value": 70}, {"side": "attacker", "value": {}}],
            "moonCreation": {"chance": "?"}, "tacticalRetreat": 3})");
    EXPECT_EQ(body.GetDefenseAmount(), -1);
    EXPECT_EQ(body.SpaceObject->OwnerName(), "Okonkwo");
    EXPECT_FALSE(body.SpaceObject->Coordinates);
    ASSERT_THAT(body.Fleets, SizeIs(2));
    EXPECT_EQ(body.Fleets[0].Player->Name, "Vega");
    EXPECT_EQ(body.CombatRounds.TotalStrength(CombatSide::Attacker), 80);
    EXPECT_EQ(body.CombatRounds.UnitsOf(4).at(0).Remaining, 60);
    const auto result = body.CombatResult();
    ASSERT_TRUE(result);
    EXPECT_EQ(result->Winner, CombatSide::Attacker);
    EXPECT_EQ(result->Loot.Resources.at(0).Amount, 5);
    EXPECT_EQ(result->UnitsLost(CombatSide::Defender), 70);
    EXPECT_FALSE(result->MoonCreation);
    EXPECT_FALSE(result->TacticalRetreat);
}

TEST_F(MessageRecordsTest, AnExpeditionTellsOnlyWhatHasWords) {
    const struct {
        const char* Told;
        const char* Key;
    } cases[] = {
        {R"("LOCA_EXP_PIRATES_T3_N5")", "LOCA_EXP_PIRATES_T3_N5"},
        {R"("loca_exp_aliens_fled")", "LOCA_EXP_ALIENS_FLED"},
        {"21", "LOCA_EXP_PIRATES_T3_N5"},
        {"114", "LOCA_MESSAGE_LIFEFORM_ARTIFACTS_FULL"},
        {"115", ""},
        {"-1", ""},
        {R"("None")", ""},
        {R"("LOCA_EXP_PIRATES_T3_N4")", ""},
        {"null", ""},
    };
    for (const auto& [told, key] : cases) {
        const auto result = Body(std::string(R"("result": {"type": "RESULT_TRADER", "text": )") + told + "}");
        EXPECT_EQ(result.ExpeditionResult().ExpeditionLocaKey, key) << told;
        EXPECT_EQ(result.ExpeditionResult().Type, ExpeditionResult::Types::Trader);
    }
    EXPECT_EQ(Body(R"("result": "success")").ExpeditionResult(), ExpeditionResult());
}

TEST_F(MessageRecordsTest, WhatAnEventPlanetGaveIsNamedOrNumbered) {
    using enum EventPlanetStatus;
    for (const auto& [told, status] :
        {std::pair(R"("alreadyTaken")", AlreadyTaken), {R"("ALREADYTAKEN")", AlreadyTaken}, {R"("0")", Success},
            {R"("taken")", Unknown}, {"5", Unknown}, {"null", Unknown}}) {
        EXPECT_EQ(Body(std::string(R"("result": )") + told).EventPlanetResult(), status) << told;
    }
}

TEST_F(MessageRecordsTest, RewardsShowNoFileOutsideTheirFolder) {
    const auto pictureOf = [](const char* id) { return Body(std::string(R"("rewardId": ")") + id + "\"").ImageData(); };
    EXPECT_EQ(pictureOf("captain").FileName, "PlayerProfile/Image/captain");
    for (const char* id : {"../../secret", "a/b", "a\\\\b", "..", ""}) {
        EXPECT_EQ(pictureOf(id), Body("").ImageData()) << id;
    }
    EXPECT_EQ(Body(R"("itemType": "spaceObjectSkin")").ImageData().Domain, RemoteImageDataDomain::Planets);
}

TEST_F(MessageRecordsTest, WhoFiredMissilesIsRecognisedWithoutTheFlag) {
    auto result = Body(R"("participants": [{"side": "defender", "player": {"id": 2, "name": "Nova"}},
        {"side": "attacker", "player": {"name": "Vega"}, "missiles": [{"amount": 4}, {"amount": 5}]}],
        "technologies": [{"amount": -1, "destroyed": -1}, {"amount": 0, "destroyed": -1}])")
                      .MissileResult();
    EXPECT_TRUE(result.IsAttacker(7, {"Vega", "it"}));
    EXPECT_FALSE(result.IsAttacker(7, {"vega"}));
    EXPECT_EQ(result.GetOpponent(7, {"Vega", "it"})->Player->Name, "Nova");
    EXPECT_EQ(result.GetOpponent(2, {"Nova"})->Player->Name, "Vega");
    EXPECT_EQ(result.MissileHitAmount(), 9);
    EXPECT_THAT(result.MissileAttackTechnologies(), SizeIs(1));
    EXPECT_EQ(MissileAttackResult().GetOpponent(7, {"Vega"}), nullptr);
    // With an id, the names do not count: they change, and others take them.
    result.Participants[1].Player->Id = 7;
    EXPECT_TRUE(result.IsAttacker(7, {"Rigel"}));
    EXPECT_FALSE(result.IsAttacker(2, {"Vega"}));
}

TEST_F(MessageRecordsTest, RefusalsSayWhatStandsInTheWay) {
    const auto refused = [](const char* names) {
        return Read<Messages::GameplayError>(std::string(R"({"errorTypes": )") + names + "}").LocalizedError().Key;
    };
    EXPECT_EQ(refused(R"(["SERVICE_ERROR", "MESSAGE_CAN_NOT_BE_DELETED"])"), "LOCA_MESSAGE_CAN_NOT_BE_DELETED");
    EXPECT_EQ(refused(R"(["SERVICE_ERROR", "message_can_not_be_deleted"])"), "LOCA_UNKNOWN_ERROR");
    const auto missing = Read<Share::ResourceNotFoundError>(R"({"resourceType": "player"})");
    EXPECT_EQ(missing.LocalizedError().Key, "Error.Message.Share.Player");
}

TEST_F(MessageRecordsTest, RecipientsTravelInTheirOrder) {
    using enum Recipient::Types;
    const JsonObject body{{"to", Recipients{{AllianceRank, 3}, {Player, 42}}}};
    EXPECT_EQ(body.ToJson(), R"({"to":[{"type":"allianceMembers","rankId":3},{"type":"player","id":42}]})");
}

}  // namespace
}  // namespace zorna
