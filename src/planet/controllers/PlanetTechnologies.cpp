#include "account/models/UserModel.h"
#include "api/endpoints/PlanetEndpoints.h"
#include "api/requests/RequestCollection.h"
#include "api/staticdata/records/Technology.h"
#include "core/enums/BuildLists.h"
#include "core/enums/Technologies.h"
#include "core/streams/Combine.h"
#include "core/streams/FirstOrNone.h"
#include "planet/controllers/PlanetController.h"
#include "planet/controllers/PlanetResponses.h"
#include "planet/models/PlanetModel.h"
#include "planet/models/TechnologyModel.h"
#include "planet/records/OtherLifeform.h"
#include "planet/records/PlanetTechnology.h"
#include "planet/records/TechLevelItems.h"
#include "planet/records/TechnologyBonus.h"

namespace zorna {
Observable<SuccessOrError<>> PlanetController::UpdateTechnologies(BuildPage page, std::string subType) {
    if (page >= BuildPage::Unknown) {
        return {};
    }
    const bool isMixed = page == BuildPage::Supplies;
    return UpdateTechnologies(isMixed ? BuildTypes::Unknown : PlanetModel::TypeOn(page), std::move(subType));
}

Observable<SuccessOrError<>> PlanetController::UpdateTechnologies(BuildTypes types, std::string subType) {
    const Subject<SuccessOrError<>> subject;
    // Nobody joins a call from before a pause, as half of what it reads may be as old.
    if (m_requests.IsActive(subject, "UpdateTechnologies", types, subType, m_tokens.Token())) {
        return subject;
    }
    if (!m_users.SelectedAccount().Value()) {
        OnNextOnce(subject, SuccessOrError<>(General::Error("E_NO_GAMEACCOUNT")));
        return subject;
    }
    Count(subject, m_planet.ActiveTechnologyRequests);
    // Planet and technologies are asked for at once. The planet may turn out to be another one, or to have other
    // people, and then the technologies are of no use.
    const std::optional<SpaceObject> known = m_planet.CurrentSpaceObject().Value();
    const std::int64_t here = m_planet.TargetSpaceObjectId();
    Subject<SuccessOrError<>> technologies;
    if (here != PlanetSwitchState::InvalidPlanetId) {
        FetchTechnologies(here, types, subType, {}, technologies);
    } else {
        OnNextOnce(technologies, SuccessOrError<>(false));
    }
    FirstOrNone(WhenAll(UpdateCurrentPlanet(), technologies))
        .Subscribe([=, this, alive = Alive()](const auto& answers) {
            if (!answers || alive.expired()) {
                subject.OnCompleted();
                return;
            }
            const auto& [planet, told] = *answers;
            const auto& now = m_planet.CurrentSpaceObject().Value();
            const std::int64_t there = m_planet.TargetSpaceObjectId();
            const RequestContinuation rest = Then([this] { return ReadPlanetOfMoon(); });
            if (!planet.IsSuccess()) {
                OnNextOnce(subject, planet);
            } else if (there != here || (known && now && HasOtherLifeform(*known, *now))) {
                FetchTechnologies(there, types, subType, rest, subject);
            } else {
                rest.Invoke([subject, result = told] { OnNextOnce(subject, result); });
            }
        })
        .UntilItEnds();
    return subject;
}

Observable<SuccessOrError<>> PlanetController::ReadPlanetOfMoon() {
    const std::int64_t planet = m_planet.PlanetOfMoonId();
    const Subject<SuccessOrError<>> subject;
    if (planet == 0 || planet == m_planetOfMoon) {
        m_planetOfMoon = planet;
        return {};
    }
    if (!m_requests.IsActive(subject, "ReadPlanetOfMoon", planet)) {
        subject
            .Subscribe([this, planet](const SuccessOrError<>& result) {
                if (result.IsSuccess()) {
                    m_planetOfMoon = planet;
                }
            })
            .AddTo(m_lifetime);
        FetchTechnologies(planet, BuildTypes::Unknown, "", {}, subject);
    }
    return subject;
}

void PlanetController::FetchTechnologies(std::int64_t spaceObjectId, BuildTypes types, const std::string& subType,
    RequestContinuation next, const Subject<SuccessOrError<>>& subject) {
    const std::string type = types != BuildTypes::Unknown ? ToEnumMemberString(types) : "";
    RequestOptions<std::vector<PlanetTechnology>, Success> keep;
    keep.Map = [this, spaceObjectId, number = m_technologyRequests.Begin()](
                   std::vector<PlanetTechnology> technologies) {
        Keep(std::move(technologies), spaceObjectId, number);
        return Success();
    };
    keep.Continuation = std::move(next);
    Request<SuccessOrError<>>(
        [=, this](std::stop_token ct) { return m_api.GetSpaceObjectTechnologies(spaceObjectId, type, subType, ct); })
        .WithResponse(200, std::move(keep))
        .WithConversionError("E_PLANET_TECHNOLOGY_CONVERSION_ERROR")
        .Execute(subject);
}

void PlanetController::Keep(std::vector<PlanetTechnology> technologies, std::int64_t spaceObjectId) {
    Keep(std::move(technologies), spaceObjectId, m_technologyRequests.Begin());
}

void PlanetController::Keep(
    std::vector<PlanetTechnology> technologies, std::int64_t spaceObjectId, std::int64_t number) {
    for (PlanetTechnology& technology : technologies) {
        if (technology.PlanetId == 0) {
            technology.PlanetId = spaceObjectId;
        }
    }
    std::erase_if(technologies,
        [&](const PlanetTechnology& technology) { return !m_technologyAnswers[IdentityOf(technology)].Take(number); });
    m_technologies.Replace(std::move(technologies));
}

Observable<SuccessOrError<>> PlanetController::GetCurrentSpaceObjectTechnology(std::int64_t technologyId) {
    return GetSpaceObjectTechnology(m_planet.CurrentSpaceObjectId(), technologyId);
}

Observable<SuccessOrError<>> PlanetController::GetSpaceObjectTechnology(
    std::int64_t spaceObjectId, std::int64_t technologyId) {
    const Subject<SuccessOrError<>> subject;
    if (m_requests.IsActive(subject, "GetSpaceObjectTechnology", spaceObjectId, technologyId)) {
        return subject;
    }
    RequestOptions<PlanetTechnology, Success> keep;
    keep.Map = [this, spaceObjectId, number = m_technologyRequests.Begin()](PlanetTechnology technology) {
        Keep({std::move(technology)}, spaceObjectId, number);
        return Success();
    };
    return Request<SuccessOrError<>>(
        [=, this](std::stop_token ct) { return m_api.GetSpaceObjectTechnology(spaceObjectId, technologyId, ct); })
        .WithResponse(200, std::move(keep))
        .OnDone([](SuccessOrError<>& result) { result = result.IsSuccess(); })
        .Execute(subject);
}

Observable<SuccessOrError<TechLevelItems>> PlanetController::UpdateTechnologyLevels(
    const Static::Technology& technology) {
    if (!technology.IsSupportTechLevelAvailableForBuildType()) {
        return {};
    }
    constexpr std::int32_t kLevels = 10;
    constexpr std::int64_t kLevelsBelow = 3;
    const std::int64_t id = technology.Id;
    const std::int64_t planetId = m_technologies.CurrentPlanetId();
    const auto first = static_cast<std::int32_t>(
        std::max<std::int64_t>(m_technologies.CurrentTechLevelForPlanet(id) - kLevelsBelow, 0));
    RequestOptions<TechLevelItems> anchored;
    anchored.Map = [id, first](TechLevelItems levels) {
        levels.TechId = id;
        levels.CurrentLevel = first;
        return levels;
    };
    return Request<SuccessOrError<TechLevelItems>>(
        [=, this](std::stop_token ct) { return m_api.GetTechnologyLevelsAsync(id, kLevels, first, ct); })
        .WithResponse(200, std::move(anchored))
        .WithConversionError("E_CONVERSION")
        .StoreAt([=, this](const SuccessOrError<TechLevelItems>& levels) {
            if (planetId == m_technologies.CurrentPlanetId()) {
                m_technologies.SetTechLevels(id, levels);
            }
        })
        .Execute();
}

Observable<SuccessOrError<TechnologyBonus>> PlanetController::UpdateTechnologyBonuses(std::int64_t technologyId) {
    return Request<SuccessOrError<TechnologyBonus>>([=, this](std::stop_token ct) {
        return m_api.GetTechnologyBonuses(technologyId, ct);
    }).Execute();
}

Observable<BuildListCostResponse> PlanetController::GetTechnologyUpgradeCosts(std::int64_t technologyId) {
    return Request<BuildListCostResponse>([=, this](std::stop_token ct) {
        return m_api.GetCostForTechnologyUpgradeAsync(technologyId, ct);
    }).Execute();
}

Observable<CombatDetailsResponse> PlanetController::UpdateCombatTechnologies() {
    return Request<CombatDetailsResponse>([this](std::stop_token ct) {
        return m_api.GetCombatTechnologies(ct);
    }).Execute();
}

}  // namespace zorna
