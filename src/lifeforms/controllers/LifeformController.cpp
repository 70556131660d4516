#include "lifeforms/controllers/LifeformController.h"

#include "api/endpoints/LifeformEndpoints.h"
#include "core/enums/Galaxy.h"
#include "core/streams/Combine.h"
#include "lifeforms/models/LifeformsModel.h"
#include "planet/controllers/PlanetController.h"
#include "planet/models/PlanetModel.h"
#include "player/controllers/PlayerController.h"
#include "shop/records/OfferedAction.h"

namespace zorna {
namespace {

/// What a paid reset costs, whether or not a free one is possible, too.
std::int64_t PriceOfReset(const LifeformResearchTiers& tiers, LifeformTierTypes type) {
    const LifeformResearchTier* tier = Find(tiers, type);
    const LifeformTechAction* paid = tier != nullptr ? tier->FindAction(PositionActionType::ResetWithDM) : nullptr;
    const auto price = paid != nullptr ? Offer({}, *paid).Price : std::nullopt;
    return price ? price->Amount : 0;
}

}  // namespace

LifeformController::LifeformController(ICancellationTokenFactory& tokens, LifeformEndpoints& api, LifeformsModel& model,
    const PlanetModel& planet, PlanetController& planets, PlayerController& players)
    : Controller(tokens)
    , m_api(api)
    , m_model(model)
    , m_planet(planet)
    , m_planets(planets)
    , m_players(players)
    , m_orders(tokens, [this] { m_players.UpdatePlayer(); }, [&planet] { return planet.CurrentSpaceObjectId(); }) {
    // Answers about the planet before are of no use any more.
    planet.IsSwitchingPlanets
        .Subscribe([this](bool) {
            m_answers.Outdate();
            m_model.LifeFormResearchTiers = std::nullopt;
        })
        .AddTo(m_lifetime);
}

Observable<LifeformResponse> LifeformController::ToggleLifeFormActivation(LifeformTypes lifeform) {
    return Request<LifeformResponse>(
        [=, this](std::stop_token ct) { return m_api.PatchCurrentLifeformAsync(lifeform, std::move(ct)); })
        .WithResponse<Success>(204, Then([this] {
            m_answers.Outdate();
            m_model.LifeFormResearchTiers = std::nullopt;
            return m_planets.RefreshPlanetData();
        }))
        .RecognisedBy([this] { return m_planets.UpdateCurrentPlanet(); },
            [this, lifeform, id = m_planet.CurrentSpaceObjectId()] {
                const auto& planet = m_planet.CurrentSpaceObject().Value();
                if (!planet || planet->Id != id) {
                    return Fate::Unknown;
                }
                return DoneIf((planet->Lifeform ? planet->Lifeform->Type : LifeformTypes::Unknown) == lifeform);
            })
        .Execute();
}

Observable<LifeformResearchTiersResponse> LifeformController::GetLifeFormResearchTiers() {
    return Request<LifeformResearchTiersResponse>(
        [this](std::stop_token ct) { return m_api.GetCurrentLifeformResearchTiersAsync(std::move(ct)); })
        .StoreNewest(m_answers,
            [this](const LifeformResearchTiersResponse& response) {
                // A refresh that fails leaves what is known.
                const bool isWorse =
                    response.Get<General::Error>() != nullptr && IsSuccess(m_model.LifeFormResearchTiers.Value());
                if (!isWorse) {
                    m_model.LifeFormResearchTiers = response;
                }
            })
        .Execute();
}

Observable<LifeformTechtreeSelectOptionResponse> LifeformController::GetTechTreeSlotOptions(
    LifeformTierTypes tier, std::int32_t slot) {
    return Request<LifeformTechtreeSelectOptionResponse>([=, this](std::stop_token ct) {
        return m_api.GetCurrentLifeformSlotAsync(static_cast<std::int32_t>(tier), slot, std::move(ct));
    }).Execute();
}

Observable<LifeformResponse> LifeformController::ChangeTier(LifeformTierTypes tier,
    std::function<ApiTask(std::stop_token)> call, std::function<bool(const LifeformResearchTier&)> isDone,
    const Subject<LifeformResponse>& result) {
    const auto looksDone = [this, tier, isDone = std::move(isDone)] {
        const auto& tiers = m_model.LifeFormResearchTiers.Value();
        const LifeformResearchTier* shown = IsSuccess(tiers) ? Find(tiers->Success(), tier) : nullptr;
        return shown != nullptr && isDone(*shown);
    };
    return Request<LifeformResponse>(std::move(call))
        .WithResponse<Success>(204, Then([this] {
            return std::tuple(m_players.UpdatePlayer(), m_planets.UpdateBuildList(), m_planets.UpdateTechnologies(),
                GetLifeFormResearchTiers());
        }))
        .WithResponse<LifeformError::GameplayError>(
            409, Then([this] { return std::tuple(m_players.UpdatePlayer(), GetLifeFormResearchTiers()); }))
        .RecognisedBy([this] { return WhenAll(m_planets.UpdateCurrentPlanet(), GetLifeFormResearchTiers()); },
            [this, looksDone, lookedDone = looksDone(), id = m_planet.CurrentSpaceObjectId()] {
                // When the tier looked as wanted before the order already, its look does not tell whether the order was
                // done.
                const bool isKnown = IsSuccess(m_model.LifeFormResearchTiers.Value()) && !lookedDone;
                return isKnown && m_planet.CurrentSpaceObjectId() == id ? DoneIf(looksDone()) : Fate::Unknown;
            })
        .Execute(result);
}

Observable<LifeformResponse> LifeformController::SetTechTreeSlot(LifeformTierTypes tier, std::int32_t slot,
    LifeformTechtreeSlotSelectionOptionTypes option, LifeformTypes lifeform) {
    return ChangeTier(
        tier,
        [=, this](std::stop_token ct) {
            return m_api.PostCurrentLifeformSlotAsync(
                static_cast<std::int32_t>(tier), slot, option, static_cast<std::int64_t>(lifeform), std::move(ct));
        },
        [slot](const LifeformResearchTier& changed) {
            const LifeformResearchTierSlot* filled = changed.FindSlot(slot);
            return filled != nullptr && filled->Technology != nullptr;
        });
}

Observable<LifeformResponse> LifeformController::ResetTechTree(LifeformTierTypes tier, std::int64_t price) {
    const auto reset = [=, this](const Subject<LifeformResponse>& result) {
        return ChangeTier(
            tier,
            [=, this](std::stop_token ct) {
                return m_api.DeleteCurrentLifeformTierAsync(static_cast<std::int32_t>(tier), price > 0, std::move(ct));
            },
            [](const LifeformResearchTier& changed) { return !changed.IsAnyChosen(); }, result);
    };
    if (price == 0) {
        return reset({});
    }
    const auto isSame = [=](const LifeformResearchTiers& now) { return PriceOfReset(now, tier) == price; };
    return m_orders.GiveHere<LifeformResponse>("reset", [this] { return GetLifeFormResearchTiers(); }, isSame, reset);
}

Observable<LifeformResponse> LifeformController::RestoreTechtree(LifeformTierTypes tier) {
    return ChangeTier(
        tier,
        [=, this](std::stop_token ct) {
            return m_api.PostRestoreCurrentLifeformTierAsync(static_cast<std::int32_t>(tier), std::move(ct));
        },
        &LifeformResearchTier::IsAnyChosen);
}

}  // namespace zorna
