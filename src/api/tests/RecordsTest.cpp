#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <QLocale>

#include "api/records/Pages.h"
#include "api/records/PlayerActivity.h"
#include "api/records/PlayerName.h"
#include "api/records/ResourceAmount.h"
#include "api/records/spaceobjects/SpaceObject.h"
#include "api/staticdata/records/Catalogue.h"
#include "api/staticdata/records/Technology.h"
#include "core/enums/Galaxy.h"
#include "core/enums/Lifeforms.h"
#include "core/enums/Missions.h"
#include "core/enums/Resources.h"
#include "core/formatting/Markup.h"
#include "core/json/Json.h"
#include "core/time/ManualClock.h"
#include "core/values/GameColor.h"

namespace zorna {
namespace {

using std::chrono::sys_seconds;
using testing::SizeIs;

TEST(SpaceObjectTest, ReadsAPlanetWithAllThatBelongsToIt) {
    const std::string json = R"({
        "id": 7, "name": "Nova", "type": "planet", "coordinates": {"galaxy": 1, "system": 2, "position": 3},
        "achievementSkin": "ice", "isSkinAnimated": true, "fields": {"used": 163, "total": 163},
        "resources": [{"resource": "metal", "amount": 120, "storageCapacity": 100, "production": null},
            {"resource": "metal", "amount": 5}, {"resource": "crystal", "amount": 12.9}, {"resource": "tin", "amount": 1},
            {"resource": "population", "amount": 3, "growth": {"rate": 0.5, "consumes": [{"resource": "food"}]}}],
        "lifeform": {"id": 3, "tiers": [{"tier": 2, "populationPercentage": 40}]}, "fleetOperation": "sideways",
        "relocation": {"state": "pending", "executionTime": 90, "executionBlockingReasons": [{"reason": "ACTIVE_FLEETS"}]},
        "buffs": [{"itemId": "12ab", "effectEndTime": 90}], "hasJumpGate": true, "flags": ["Destroyed"],
        "wreckfield": {"actions": ["repair", "sell"], "repairTime": 90, "endTime": 90, "technologies": []},
        "repairOrder": {"actions": ["claim"], "timeToClaim": {"minimumClaimEndTime": 30}, "remainingRepairEndTime": 90}})";
    const auto planet = FromJson<SpaceObject>(json).value();
    EXPECT_EQ(planet.Name, "Nova");
    EXPECT_EQ(planet.Coordinates, (Coordinate{1, 2, 3}));
    EXPECT_EQ(planet.ImageData().FileName, "PlayerProfile/Animated/ice");
    EXPECT_FALSE(planet.Fields->HasSpaceLeftForBuildings());
    EXPECT_TRUE(planet.Resources[0].IsOverCapacity());
    EXPECT_EQ(planet.Resources[0].FreeStorage(), -20);
    EXPECT_EQ(planet.Resources[4].Growth->Consumables[0].Type, ResourceType::Food);
    EXPECT_EQ(planet.Lifeform->Type, LifeformTypes::Mechas);
    EXPECT_EQ(planet.FleetOperation, FleetOperationType::Unknown);
    EXPECT_EQ(planet.Relocation->ExecBlockingReasons[0].Reason, RelocateBlockingReasonType::ActiveFleets);
    EXPECT_FALSE(planet.IsDestroyed());
    EXPECT_EQ(planet.WreckField->RepairTime(), std::chrono::seconds(90));
    EXPECT_EQ(planet.WreckField->Actions, (std::vector{WreckField::Action::Repair, WreckField::Action::Unknown}));

    EXPECT_EQ(GetMetalAmount(planet), 120);
    EXPECT_EQ(GetDeuteriumAmount(planet), 0);
    EXPECT_EQ(GetTotalDebrisAmount(planet), 132);

    ManualClock clock;
    const Milliseconds left = TimePoint(sys_seconds(std::chrono::seconds(90))) - clock.UtcNow();
    EXPECT_EQ(planet.Buffs[0].Duration(), left);
    EXPECT_EQ(planet.RepairOrder->RemainingRepairTime(), left);
    EXPECT_EQ(planet.RepairOrder->ClaimTime.Minimum(), left - std::chrono::minutes(1));

    EXPECT_EQ(FromJson<SpaceObject>(ToJson(planet).value()), planet);
    auto other = planet;
    other.Resources[2].Amount = 13;
    EXPECT_NE(other, planet);
}

TEST(SpaceObjectTest, WhatIsMissingOrNullKeepsItsDefault) {
    const auto bare = FromJson<SpaceObject>(R"({"fields": null, "size": null, "fleetOperation": null, "buffs": null})");
    EXPECT_EQ(bare, SpaceObject());
    EXPECT_EQ(bare->FleetOperation, FleetOperationType::Hostile);
    EXPECT_EQ(FromJson<SpaceObject>(R"({"hasJumpGate": null})"), std::nullopt);
    EXPECT_EQ(FromJson<Pages>(R"({"current": null})"), std::nullopt);
    EXPECT_EQ(FromJson<ResourceAmount>(R"({"resource": "crystal", "recycled": null})"),
        (ResourceAmount{ResourceType::Crystal}));
    EXPECT_EQ(FromJson<Modifier>(R"({"type": "luck"})")->Type, ModifierType::Unknown);
}

struct LanguageCase {
    const char* isoCode;
    const char* wmCode;
    const char* flag;
};

TEST(NamesTest, OnlyWhatALineCanHoldIsRead) {
    const std::string json = R"({"name": ")" + std::string(1'000'000, 'W') + "\"}";
    const std::string names[] = {FromJson<BasicSpaceObject>(json).value().Name,
        FromJson<Static::Lifeform>(json).value().Name, FromJson<Static::Technology>(json).value().Name};
    for (const std::string& name : names) {
        EXPECT_LT(name.size(), 1000U);
        EXPECT_THAT(name, testing::AllOf(testing::StartsWith("WWW"), testing::EndsWith("W…")));
    }
}

TEST(LanguageTest, KnowsTheServersCodesAndTheFlags) {
    const LanguageCase cases[] = {
        {"en-GB", "en", "<sprite name=GB>"},
        {"en-US", "us", "<sprite name=US>"},
        {"pt-BR", "br", "<sprite name=BR>"},
        {"pt-PT", "pt", "<sprite name=PT>"},
        {"zh-CN", "tw", "<sprite name=TW>"},
        {"ar-EG", "ar", "<sprite name=AR>"},
        {"nb-NO", "", ""},
        {"e", "", ""},
        {"", "", ""},
    };
    for (const auto& [isoCode, wmCode, flag] : cases) {
        EXPECT_EQ(Language(isoCode).GetWmLanguage(), wmCode) << isoCode;
        EXPECT_EQ(Language(isoCode).GetFlag(), flag) << isoCode;
    }
    for (const auto& [wmCode, isoCode] : Language::SupportedLanguages) {
        EXPECT_EQ(Language::FromWmCode(wmCode).GetWmLanguage(), wmCode);
    }
    EXPECT_EQ(Language::FromWmCode("GR"), Language());
    EXPECT_EQ(Language("de-DE").GetCultureInfo().toString(1234.5), "1.234,5");
    EXPECT_EQ(Language().GetCultureInfo(), QLocale::c());
}

TEST(PlayerNameTest, ShowsTheFlagWhereTheServerAllowsIt) {
    const PlayerName name("<b>Vega", "GR");
    EXPECT_EQ(name.Language().GetIsoCode(), "el-GR");
    EXPECT_EQ(name.ToString(), NameInText("<b>Vega"));

    struct : IPlayerNameFlags {
        bool AllowLiveLanguageChange() const override { return true; }
    } flags;
    EXPECT_EQ(name.ToString(), NameInText("<b>Vega") + "\u00A0<sprite name=GR>");
    EXPECT_EQ(PlayerName("Vega").ToString(), NameInText("Vega"));
    EXPECT_NE(PlayerName("Vega", "de"), PlayerName("Vega"));
}

TEST(PlayerActivityTest, TellsWhoIsThereAndSinceWhenNot) {
    const auto away = FromJson<General::Activity>(R"({"duration": {"value": 3, "unit": "days"}, "status": "offline"})");
    EXPECT_EQ(away->Duration(), std::chrono::days(3));
    EXPECT_FALSE(General::IsOnline(away));
    EXPECT_NE(away, FromJson<General::Activity>(R"({"duration": {"value": 3, "unit": 1}, "status": 1})"));
    EXPECT_EQ(FromJson<General::Activity>(R"({"duration": {"unit": "aeons"}})")->Duration(), Milliseconds::min());
    EXPECT_EQ(General::GetOnlineStatusColor(General::Activity()), GameColor::GREEN_VIRIC);
    EXPECT_EQ(General::GetOnlineStatusColor(std::nullopt), GameColor::BLACK);
}

}  // namespace
}  // namespace zorna
