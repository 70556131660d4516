#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "core/enums/App.h"
#include "core/enums/BuildLists.h"
#include "core/enums/BuildingTypes.h"
#include "core/enums/Classes.h"
#include "core/enums/EnumAttributeReaders.h"
#include "core/enums/EnumFlags.h"
#include "core/enums/Galaxy.h"
#include "core/enums/Highscores.h"
#include "core/enums/IGameFacts.h"
#include "core/enums/Lifeforms.h"
#include "core/enums/Messages.h"
#include "core/enums/Missions.h"
#include "core/enums/NewsFeedType.h"
#include "core/enums/Officers.h"
#include "core/enums/PanelEnum.h"
#include "core/enums/Players.h"
#include "core/enums/RefusalReasons.h"
#include "core/enums/ResearchTypes.h"
#include "core/enums/Resources.h"
#include "core/enums/Shop.h"
#include "core/enums/SpaceObjects.h"
#include "core/enums/Technologies.h"
#include "core/enums/Units.h"
#include "core/json/Json.h"
#include "core/localization/ILocalizationProvider.h"
#include "core/tests/WireTexts.h"
#include "core/values/RemoteImageData.h"

namespace zorna {
namespace {

TEST(EnumsTest, EveryMemberComesBackFromTheWire) {
    ExpectEveryMemberToComeBackFromTheWire<ActionType, ActivityState, AllianceClass, BoughtResourceType,
        BuddyRequestType, BuildButtonState, BuildingTypes, BuildListAction, BuildListState, BuildListType, BuildMode,
        BuildPage, BuildTypes, ClassActivationType, CombatSide, ConversationType, DefenseTypes, DestroyedType,
        EventPlanetStatus, FleetOperationType, FleetPresetMode, FleetPresetType, HighscoreSubType, HPRankType,
        LifeformTechtreeSlotSelectionOptionTypes, LifeformTierTypes, LifeformTypes, MessageActionTypes,
        MessageCategoryType, MessageType, MissileTypes, MissionTypes, ModifierType, NewsFeedType, NotBuyableItemReason,
        NotPossibleReason, OccupierStatusFlags, OccupierStatusType, OccupierType, PanelEnum, PlanetStatusType,
        PlayerClassTypes, PositionActionType, PriorityType, ProfileVisibilityType, ReasonType,
        RelocateBlockingReasonType, RelocationStateType, RemoteImageData::FormatType, RemoteImageDataDomain,
        ResearchTypes, ResourceType, RewardType, Scene, SendFleetMode, ShipTypes, Size, SpaceObjectActivityType,
        SpaceObjectType, StaticOfficerType, TechnologySubType, TraitsType, UniverseSearchTypes, UpgradeWarningType>();
}

TEST(EnumsTest, LifeformTechnologiesTravelWithTheirId) {
    for (const EnumTable* table : {&TableOf<BuildingTypes>(), &TableOf<ResearchTypes>()}) {
        for (const EnumMember& member : table->Members()) {
            if (member.value > 10'000) {
                EXPECT_EQ(member.WireText(), "lifeformTech" + std::to_string(member.value));
            }
        }
    }
    EXPECT_EQ(GetTechnologyIdForSlot(LifeformTypes::Lithari, BuildTypes::Research, 5),
        static_cast<std::int64_t>(ResearchTypes::LithariProductionboostI));
}

template <Enumeration E>
void ExpectReads(const char* json, const std::vector<E>& expected) {
    EXPECT_EQ(FromJson<std::vector<E>>(json), expected) << json;
}

TEST(EnumsTest, JsonIsReadLenientlyAndUnknownTextsAsTheFallback) {
    using enum MissionTypes;
    ExpectReads<MissionTypes>(R"(["ACS Attack","moon destruction","Harvest",15,"15"])",
        {AcsAttack, MoonDestruction, Recycle, Expedition, Expedition});
    ExpectReads<MissionTypes>(R"(["Attacking","Attack!",null,{},256,-1,14])",
        {Unknown, Unknown, Unknown, Unknown, Unknown, Unknown, static_cast<MissionTypes>(14)});
    ExpectReads<OccupierStatusFlags>(R"(["Inactive, vacation","Inactive, Moon"])",
        {SetFlag(OccupierStatusFlags::Inactive, OccupierStatusFlags::Vacation, true), OccupierStatusFlags::Unknown});
    ExpectReads<BoughtResourceType>(R"(["tritium"])", {BoughtResourceType::None});
    ExpectReads<BuildingTypes>(R"(["energyTechnology",-1])", {BuildingTypes::Unknown, BuildingTypes::Unknown});
}

TEST(EnumsTest, WireTextsConvertExactly) {
    EXPECT_EQ(ToEnum("building", BuildTypes::Unknown), BuildTypes::Building);
    EXPECT_EQ(ToEnum("Building", BuildTypes::Unknown), BuildTypes::Unknown);
    EXPECT_EQ(ToEnum("GameScene", Scene::Unknown), Scene::GameScene);
    EXPECT_EQ(ToEnumMemberString(ShipTypes::Crawler), "resbuggy");
    EXPECT_EQ(ToEnumMemberString(static_cast<OccupierStatusFlags>(18)), "Inactive, Vacation");
    EXPECT_EQ(ToEnumMemberString(static_cast<ShipTypes>(1)), "1");
}

TEST(EnumsTest, FlagsAreSetAndCleared) {
    using enum OccupierStatusFlags;
    const auto flags = SetFlag(SetFlag(Inactive, Banned, true), Banned, true);
    EXPECT_EQ(static_cast<int>(flags), 10);
    EXPECT_EQ(SetFlag(flags, Inactive, false), Banned);
}

TEST(EnumsTest, MembersGiveWhatTheyCarry) {
    const auto noMember = static_cast<MessageType>(99);
    EXPECT_EQ(GetLocaKey(ResourceType::Metal), "ResourceType.Metal");
    EXPECT_EQ(GetLocaKey(NotBuyableItemReason::ResourceNotFound), "ResourceNotFound");
    EXPECT_EQ(GetLocaKey(MissionTypes::None), "");
    EXPECT_EQ(GetLocaKey(noMember), "99");
    EXPECT_EQ(GetLocalizable(OccupierStatusType::Banned), Localizable("GalaxyView.Banned.Shortcut", {"FFFFFF"}));

    EXPECT_EQ(
        GetSprite(ResourceType::Energy, "_off"), (SpriteAttribute{"electricity_off", SpriteCategory::Resources, true}));
    EXPECT_EQ(GetSprite(SpaceObjectType::Debris), (SpriteAttribute{"debris", SpriteCategory::Game}));
    EXPECT_EQ(GetSpriteName(BuildingTypes::StoneCaves), "lifeformbuilding.lifeformTech12101");
    EXPECT_EQ(GetSprite(ResourceType::HonorScore, "_off"), std::nullopt);

    EXPECT_FALSE(HasDetails(MessageType::FleetCrushedReport));
    EXPECT_TRUE(HasDetails(noMember));
    EXPECT_EQ(GetNewsFeed(MessageCategoryType::Fleet), NewsFeedType::Unknown);
    EXPECT_EQ(GetWidgetType(noMember), WidgetSize::Full);
}

struct Texts : ILocalizationProvider {
    std::string LocalizeKey(std::string_view key, const TextParameters& parameters) const override {
        return std::string(key) + "/" + std::to_string(parameters.size());
    }
    std::string GetDisplayLanguage() const override { return "en-GB"; }
};

struct Facts : IGameFacts {
    std::string TechnologyName(std::int64_t id) const override { return "technology " + std::to_string(id); }
    std::string MissionName(std::int64_t id) const override { return "mission " + std::to_string(id); }
    std::optional<PlayerClassTypes> PlayerClass() const override { return PlayerClassTypes::General; }
};

TEST(EnumsTest, TextsAndNamesComeFromTheRunningGame) {
    EXPECT_EQ(Localize(ResourceType::Metal), "");
    EXPECT_EQ(GetStaticTechnologyName(ShipTypes::Reaper), "");
    EXPECT_TRUE(CanBeBuilt(ShipTypes::Cruiser));
    EXPECT_FALSE(CanBeBuilt(ShipTypes::Reaper));

    const Texts texts;
    const Facts facts;
    EXPECT_EQ(Localize(ResourceType::Metal), "ResourceType.Metal/0");
    EXPECT_EQ(Localize(ResourceType::Metal, {"FF0000", 2.5}), "ResourceType.Metal/2");
    EXPECT_EQ(GetStaticTechnologyName(ShipTypes::Reaper), "technology 218");
    EXPECT_EQ(GetLocaKeyWithIcon(MissionTypes::Expedition), "mission 15");
    EXPECT_TRUE(CanBeBuilt(ShipTypes::Reaper));
    EXPECT_FALSE(CanBeBuilt(ShipTypes::Pathfinder));
}

}  // namespace
}  // namespace zorna
