#include "galaxy/screens/slot/SlotPages.h"

#include <algorithm>

#include "api/staticdata/StaticSettingsModel.h"
#include "api/staticdata/records/Catalogue.h"
#include "core/configuration/IConfigurationProvider.h"
#include "core/enums/EnumAttributeReaders.h"
#include "core/enums/EnumTexts.h"
#include "core/enums/Galaxy.h"
#include "core/enums/Missions.h"
#include "core/enums/Officers.h"
#include "core/enums/ResourceKinds.h"
#include "core/enums/SpaceObjects.h"
#include "core/enums/Units.h"
#include "core/formatting/Coordinates.h"
#include "core/formatting/Numbers.h"
#include "core/localization/ILocalizationProvider.h"
#include "core/streams/Just.h"
#include "fleet/models/FleetPresetsModel.h"
#include "galaxy/controllers/GalaxyController.h"
#include "galaxy/records/GalaxyView.h"
#include "galaxy/screens/actions/GalaxyMissions.h"
#include "galaxy/screens/actions/IExpeditions.h"
#include "galaxy/screens/actions/RelocationHelper.h"
#include "introduction/models/HighlighterModel.h"
#include "player/models/PlayerModel.h"
#include "ui/cells/people/IPeopleWindow.h"
#include "ui/cells/people/PlayerStatus.h"
#include "ui/kit/links/OpenLink.h"
#include "ui/people/PeopleActions.h"
#include "ui/people/Strangers.h"
#include "ui/widgets/OfficerPrerequisite.h"

namespace zorna {
namespace {

// Letters of the icon font
constexpr const char* kAddPerson = "\uf234";
constexpr const char* kIgnore = "\uf070";
constexpr const char* kHear = "\uf06e";

std::string Text(std::string_view key, const TextParameters& parameters = {}) {
    return ILocalizationProvider::Current().LocalizeKey(key, parameters);
}

SlotCommand Command(std::string sign, std::string text, std::function<Observable<Unit>()> run) {
    return {std::move(sign), std::move(text), std::move(run)};
}

SlotCommand Begin(std::vector<MissionTypes> missions, SlotCommand command) {
    command.Missions = std::move(missions);
    return command;
}

/// Whether somebody lives there. Who has lived on a destroyed planet is still named as its occupier.
bool IsInhabited(const SystemObject& position) {
    const SpaceObject* planet = position.Find(SpaceObjectType::Planet);
    return position.Occupier && (planet == nullptr || !planet->IsDestroyed());
}

/// The stream of a command that is done at once.
template <class F>
std::function<Observable<Unit>()> AtOnce(F run) {
    return [run = std::move(run)] {
        run();
        return Just(Unit());
    };
}

/// The mission of the flight that the introduction asks for; nothing when it asks for none.
std::optional<MissionTypes> AskedMission() {
    using enum ImmersivePlayerIntroduction::ActionType;
    const auto* model = HighlighterModel::FindCurrent();
    const auto action = model != nullptr ? model->TrackedAction.Value() : nullptr;
    if (action == nullptr || (action->Type != SendFleet && action->Type != MissionResult)) {
        return std::nullopt;
    }
    // Where any mission will do, it is a transport: any ship can fly one to wherever somebody lives.
    const MissionTypes mission = action->MissionType();
    return mission == MissionTypes::None ? MissionTypes::Transport : mission;
}

}  // namespace

bool SlotCommand::IsAsked() const {
    const auto mission = AskedMission();
    return mission && !IsOff && std::ranges::count(Missions, *mission) > 0;
}

bool SlotPage::IsAsked() const {
    return (Next && Next->IsAsked()) || std::ranges::any_of(Commands, &SlotCommand::IsAsked);
}

SlotPages::SlotPages(const GalaxyController& galaxy, GalaxyMissions& missions, RelocationHelper& relocations,
    PeopleActions& people, const Strangers& strangers, IExpeditions& expeditions, const PlayerModel& player,
    const FleetPresetsModel& presets, const StaticSettingsModel& settings, const IConfigurationProvider& app)
    : m_galaxy(galaxy)
    , m_missions(missions)
    , m_relocations(relocations)
    , m_people(people)
    , m_strangers(strangers)
    , m_expeditions(expeditions)
    , m_player(player)
    , m_presets(presets)
    , m_settings(settings)
    , m_app(app) {}

bool SlotPages::HasDebris(const SystemObject& position) const {
    const SpaceObject* debris = position.Debris();
    const auto& settings = m_settings.Settings.Value();
    const std::int64_t least = settings ? settings->Debris.InvisibleDebrisFieldThreshold : 0;
    return debris != nullptr && GetTotalDebrisAmount(*debris) >= std::max<std::int64_t>(least, 1);
}

std::vector<SlotPart> SlotPages::PartsOf(const SystemObject& position) const {
    if (position.Occupier && position.Occupier->Is(OccupierStatusType::Admin)) {
        return HasDebris(position) ? std::vector{SlotPart::Player, SlotPart::Debris} : std::vector{SlotPart::Player};
    }
    std::vector<SlotPart> parts;
    if (position.Slot() == SlotType::InfiniteSpace) {
        parts.push_back(SlotPart::Space);
    } else if (!position.Occupier) {
        parts.push_back(SlotPart::Free);
    } else if (position.Find(SpaceObjectType::Planet) != nullptr) {
        parts.push_back(SlotPart::Planet);
    }
    if (position.Occupier && position.HasMoon()) {
        parts.push_back(SlotPart::Moon);
    }
    if (HasDebris(position)) {
        parts.push_back(SlotPart::Debris);
    }
    // Occupiers that are no players have no page of their own when something else can be shown.
    if (parts.empty() || (IsInhabited(position) && position.Occupier->OccupierType == OccupierType::Player)) {
        parts.push_back(SlotPart::Player);
    }
    return parts;
}

SlotPage SlotPages::Of(const SystemObject& position, SlotPart part) const {
    switch (part) {
        case SlotPart::Planet:
            return World(position, SpaceObjectType::Planet);
        case SlotPart::Moon:
            return World(position, SpaceObjectType::Moon);
        case SlotPart::Debris:
            return Debris(position);
        case SlotPart::Player:
            return Player(position);
        case SlotPart::Free:
            return Free(position);
        default:
            return Space(position);
    }
}

bool SlotPages::IsAskedFor(const SystemObject& position) const {
    return AskedMission() && std::ranges::any_of(PartsOf(position), [&](SlotPart part) {
        return part != SlotPart::Player && Of(position, part).IsAsked();
    });
}

SlotCommand SlotPages::Plan(const SpaceObject& target, MissionTypes mission) const {
    const auto plan = [this, at = target.Coordinates, type = target.Type, mission] {
        return m_missions.Plan(at, type, mission);
    };
    return Begin({mission}, Command(GetSpriteName(mission), Localize(mission), plan));
}

void SlotPages::OfferToSpy(SlotPage& page, const SpaceObject& target) const {
    page.Next = Begin({MissionTypes::Espionage},
        Command("", Text("Galaxy.Spy"),
            [this, at = target.Coordinates, type = target.Type] { return m_missions.Spy(at, type); }));
    if (!m_missions.CanSpy()) {
        page.Next->IsOff = true;
        page.Notice = Text("GalaxyOverview.Error.EspionageProbeMissing");
        page.NoticeTone = "label";
    }
}

SlotCommand SlotPages::Offer(const SystemAction& action, SlotCommand command) const {
    if (!action.IsPossible()) {
        command.IsOff = true;
        command.Run = [this, reason = action.NotPossibleReasonType()] { return m_missions.Explain(reason); };
    }
    return command;
}

SlotPage SlotPages::World(const SystemObject& position, SpaceObjectType type) const {
    SlotPage page;
    const SpaceObject* target = position.Find(type);
    if (target == nullptr) {
        return page;
    }
    page.World = WorldFace(*target);
    const std::string owner = IsInhabited(position) ? position.Occupier->OccupierName + "  " : "";
    page.Detail = owner + FormatWithBrackets(position.Coordinate);
    if (target->IsDestroyed()) {
        page.Title = Text(type == SpaceObjectType::Moon ? "GalaxyView.DestroyedMoon" : "GalaxyView.DestroyedPlanet");
        page.Commands = {Plan(*target, MissionTypes::Attacking), Plan(*target, MissionTypes::Transport)};
        OfferToSpy(page, *target);
        return page;
    }
    page.Title = target->Name;
    const bool isOwn = m_galaxy.IsOccupiedByCurrentPlayer(position);
    if (position.Occupier->Is(OccupierStatusType::Vacation)) {
        page.Notice = Text("SendFleet.GamePlayError.TargetPlayerVacationMode");
        page.NoticeTone = "chosen";
    } else if (isOwn) {
        AddOwn(page, *target);
    } else {
        AddForeign(page, position, *target);
    }
    if (type == SpaceObjectType::Planet && !isOwn && m_galaxy.CanUseSensorPhalanx()) {
        page.Commands.push_back(Command("building.sensorPhalanx", Text("Galaxy.Phalanx.Short"),
            [this, at = target->Coordinates] { return m_missions.ScanPlanet(at); }));
    }
    if (const auto discovery = Discovery(position); discovery && type == SpaceObjectType::Planet) {
        page.Commands.push_back(*discovery);
    }
    return page;
}

void SlotPages::AddOwn(SlotPage& page, const SpaceObject& target) const {
    page.Commands = {Plan(target, MissionTypes::Transport), Plan(target, MissionTypes::Deployment)};
    if (target.Id != m_player.CurrentSpaceObjectId().Value()) {
        const bool isMoon = target.Type == SpaceObjectType::Moon;
        page.Next = Command("", Text(isMoon ? "Galaxy.ToMoon" : "Galaxy.ToPlanet"),
            [this, id = target.Id] { return m_missions.GoTo(id); });
    }
}

bool SlotPages::IsFriend(const Occupier& occupier) const {
    return m_strangers.IsBuddy(occupier.OccupierId) ||
           (occupier.OccupierAlliance && m_player.IsBelongingToAlliance(occupier.OccupierAlliance->Id));
}

/// The commands for a planet or moon of another player. Beginners cannot be attacked, unless they have broken that
/// peace themselves.
void SlotPages::AddForeign(SlotPage& page, const SystemObject& position, const SpaceObject& target) const {
    const bool isMoon = target.Type == SpaceObjectType::Moon;
    const bool isNewbie = position.Occupier->Is(OccupierStatusType::Noob);
    const bool isOutlaw = position.Occupier->Is(OccupierStatusType::Outlaw);
    if (!isNewbie || isOutlaw) {
        page.Commands.push_back(Plan(target, MissionTypes::Attacking));
        if (!isMoon || !isNewbie) {
            const auto fire = [this, at = target.Coordinates, type = target.Type, name = target.Name] {
                return m_missions.FireMissiles(at, type, name);
            };
            page.Commands.push_back(Begin({MissionTypes::MissileAttack},
                Command(GetSpriteName(MissionTypes::MissileAttack), Text("Galaxy.Missiles"), fire)));
            page.Commands.back().IsOff = m_missions.IsAttackBlocked();
        }
        OfferToSpy(page, target);
    }
    page.Commands.push_back(Plan(target, MissionTypes::Transport));
    if (IsFriend(*position.Occupier)) {
        // A fleet that flies to a friend can also defend him: the player chooses its mission after its ships.
        page.Commands.back().Missions.push_back(MissionTypes::AcsDefend);
    }
    if (isMoon && !isNewbie && !isOutlaw) {
        page.Commands.push_back(Plan(target, MissionTypes::MoonDestruction));
    }
}

std::optional<SlotCommand> SlotPages::Discovery(const SystemObject& position) const {
    const SystemAction* action = position.DiscoverAction();
    if (action == nullptr || !m_missions.IsLifeformEnabled()) {
        return std::nullopt;
    }
    SlotCommand command = Begin({MissionTypes::LifeformDiscovery},
        Command(GetSpriteName(action->Type), Text("Galaxy.System.Lifeforms"),
            [this, position] { return m_missions.Discover(position); }));
    command.IsOff = m_missions.ObstacleTo(*action, !position.Occupier).has_value();
    return command;
}

SlotPage SlotPages::Debris(const SystemObject& position) const {
    SlotPage page;
    page.Sign = "debris";
    page.Title = Text("Galaxy.DebrisField");
    page.Detail = FormatWithBrackets(position.Coordinate);
    const SpaceObject* debris = position.Debris();
    if (debris == nullptr) {
        return page;
    }
    for (const ResourceType resource : ResourceKinds::kInDebris) {
        if (const std::int64_t amount = GetResource(*debris, resource); amount > 0) {
            page.Amounts.push_back({GetSpriteName(resource), ToStringWithCulture(amount), Localize(resource)});
        }
    }
    const bool isInSpace = position.Type == PositionType::InfiniteSpace;
    const std::int64_t needed = debris->RequiredShips.empty() ? 0 : debris->RequiredShips.front().Amount;
    const ShipTypes ship = isInSpace ? ShipTypes::Pathfinder : ShipTypes::Recycler;
    page.Amounts.push_back({GetSpriteName(ship), Text("Galaxy.ShipsNeeded", {ToStringWithCulture(needed)}),
        Localize(ship), [this, ship] { m_missions.Name(ship); }});
    page.Next = Begin({MissionTypes::Recycle, MissionTypes::Harvest},
        Command("", Text("Galaxy.Harvest"),
            [this, at = position.Coordinate, ship, needed] { return m_missions.Harvest(at, ship, needed); }));
    return page;
}

SlotPage SlotPages::Player(const SystemObject& position) const {
    SlotPage page;
    const Occupier& occupier = *position.Occupier;
    const bool isPlayer = occupier.OccupierType == OccupierType::Player;
    const bool isRanked = isPlayer && occupier.OccupierRank != HPRankType::Unknown;
    page.Sign = isRanked ? GetSpriteName(occupier.OccupierRank) : "ICON_Person";
    page.Title = occupier.OccupierName;
    page.Detail = (isRanked ? Localize(occupier.OccupierRank) + "  " : "") +
                  (occupier.OccupierHighscorePosition > 0
                          ? Text("GameAccountPanel.Rank", {ToStringWithCulture(occupier.OccupierHighscorePosition)})
                          : "");
    const auto status = ShownOf(occupier.OccupierStatus);
    for (const PlayerStatus* each : status) {
        page.Notice += (page.Notice.empty() ? "" : ", ") + Text(each->WordKey);
    }
    if (!status.empty()) {
        page.NoticeTone = status.front()->Tone;
    }
    if (occupier.Is(OccupierStatusType::Admin)) {
        page.Next = Command("", Text("Support.Contact"), AtOnce([this] { OpenLink(m_app.Config()->SupportLink()); }));
        return page;
    }
    const std::int64_t id = occupier.OccupierId;
    if (id == 0 || !isPlayer) {
        return page;
    }
    const bool isOther = id != m_player.PlayerId().Value();
    if (isOther && m_strangers.Contains(id)) {
        page.Commands.push_back(Command(kAddPerson, Text("Galaxy.AddBuddy"),
            AtOnce([this, id, name = occupier.OccupierName] { m_people.AskToBeBuddies(id, name); })));
        page.Commands.push_back(
            m_player.IsIgnored(id)
                ? Command(kHear, Text("GalaxyOverview.UnIgnore"), [this, id] { return m_people.StopIgnoring(id); })
                : Command(kIgnore, Text("GalaxyOverview.Ignore"), [this, id] { return m_people.Ignore(id); }));
    }
    if (occupier.OccupierAlliance) {
        page.Commands.push_back(Command("alliance", Text("BottomPanel.Alliance"),
            AtOnce([alliance = *occupier.OccupierAlliance] { IAllianceWindow::Current().ShowAlliance(alliance); })));
    }
    if (const auto& rules = m_settings.Settings.Value(); rules && rules->Features.AvatarsSupported()) {
        const ProfileViewArguments profile{id, occupier.OccupierPlatformUserId, occupier.OccupierName};
        page.Commands.push_back(Command("ICON_Person", Text("Galaxy.Profile"),
            AtOnce([profile] { IPeopleWindow::Current().ShowPlayer(profile); })));
        page.Commands.back().IsLook = true;
    }
    if (isOther) {
        page.Next = Command("", Text("Galaxy.WriteMessage"),
            [this, id, name = occupier.OccupierName] { return m_people.Write(id, name); });
    }
    return page;
}

SlotPage SlotPages::Free(const SystemObject& position) const {
    SlotPage page;
    page.Sign = "colonisation_flat";
    page.Title = Text("Galaxy.FreePosition");
    page.Detail = FormatWithBrackets(position.Coordinate);
    if (const auto discovery = Discovery(position)) {
        page.Commands.push_back(*discovery);
    }
    const Relocation* awaited = m_relocations.Awaited(position);
    SlotCommand move = Command("relocate", Text(awaited != nullptr ? "Galaxy.CancelMove" : "Galaxy.MoveHere"),
        [this, position] { return m_relocations.Move(position); });
    const SystemAction* relocation = position.Find(PositionActionType::RelocatePlanet);
    move.IsOff = awaited == nullptr && (relocation == nullptr || !relocation->IsPossible());
    page.Commands.push_back(std::move(move));
    if (const SystemAction* colonise = position.Find(PositionActionType::Colonize)) {
        page.Next = Begin({MissionTypes::Colonization},
            Command("", Text("Galaxy.Colonise"), [this, position] { return m_missions.Colonise(position); }));
        // The ship may have been built since the player has looked at the system.
        const NotPossibleReasonType obstacle = colonise->NotPossibleReasonType();
        if (obstacle != NotPossibleReasonType::NoColonyShip || !m_missions.HasShip(ShipTypes::ColonyShip)) {
            page.Next = Offer(*colonise, *page.Next);
        }
        if (page.Next->IsOff) {
            page.Notice = Localize(obstacle);
            page.NoticeTone = "label";
        }
    }
    // This notice replaces any other: whatever else is missing, nobody can settle where another planet is to move.
    if (awaited == nullptr && position.HasNotPossibleSlotAction(
                                  PositionActionType::RelocatePlanet, NotPossibleReasonType::PositionAlreadyReserved)) {
        page.Notice = Text("Relocation.NotPossible.PositionAlreadyReserved");
        page.NoticeTone = "hostileText";
    }
    if (awaited != nullptr && !awaited->ExecBlockingReasons.empty()) {
        const RelocateBlockingReasonType reason = awaited->ExecBlockingReasons.front().Reason;
        page.Notice = Text("Relocation.ArrivalBlocked." + GetLocaKey(reason));
        page.NoticeTone = "hostileText";
    }
    return page;
}

SlotPage SlotPages::Space(const SystemObject& position) const {
    SlotPage page;
    page.Sign = "galaxy";
    page.Title = Text("General.UnknownPlanetName");
    page.Detail = FormatWithBrackets(position.Coordinate);
    const Coordinate target = position.Coordinate;
    for (const SystemAction& action : position.SlotActions) {
        // The expedition is the next step already, so it needs no sign.
        if (action.Type != PositionActionType::Expedition) {
            const MissionTypes mission = MapToMissionTypes(action.Type);
            const auto plan = [this, target, mission] {
                return m_missions.Plan(target, SpaceObjectType::Planet, mission);
            };
            page.Commands.push_back(
                Offer(action, Begin({mission}, Command(GetSpriteName(action.Type), Localize(action.Type), plan))));
        }
    }
    for (const SpaceObject& spaceObject : position.SpaceObjects) {
        if (spaceObject.Type == SpaceObjectType::Debris) {
            continue;
        }
        page.World = WorldFace(spaceObject);
        page.Title = spaceObject.Name;
        for (const AvailableMission& mission : spaceObject.AvailableMissions) {
            if (mission.MissionDetail) {
                page.Commands.push_back(Plan(spaceObject, mission.MissionDetail->Type()));
            }
        }
    }
    page.HasPresets = true;
    const auto& chosen = m_presets.SelectedFleetPreset.Value();
    const bool isReady =
        chosen && chosen->Id > 0 && OfficerPrerequisite::IsFulfilled(m_player, StaticOfficerType::Admiral);
    const auto go = [this, target, isReady] {
        const auto& preset = m_presets.SelectedFleetPreset.Value();
        return isReady && preset ? m_expeditions.Send(*preset, target) : m_missions.Explore(target);
    };
    page.Next = Begin(
        {MissionTypes::Expedition}, Command("", Text(isReady ? "Galaxy.SendExpedition" : "Galaxy.ChooseShips"), go));
    return page;
}

}  // namespace zorna
