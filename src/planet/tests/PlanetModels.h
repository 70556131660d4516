#pragma once

#include "api/endpoints/INetworkModel.h"
#include "api/staticdata/StaticData.h"
#include "api/staticdata/StaticSettingsModel.h"
#include "core/json/Json.h"
#include "core/signals/SignalBus.h"
#include "core/signals/Signals.h"
#include "planet/models/PlanetModel.h"
#include "planet/models/ResourceManager.h"
#include "planet/models/ResourcesModel.h"
#include "planet/models/TechnologyModel.h"
#include "planet/records/BuildListAnswers.h"
#include "player/models/PlayerModel.h"
#include "player/tests/TestFeatures.h"
#include "shell/analytics/IEventTrackingProvider.h"

namespace zorna {

/// Keeps what the attribution service is told.
struct TestEvents final : IEventTrackingProvider {
    Task<> Initialize() override { co_return; }
    void FireEvent(TrackableEventType event, const std::optional<PaymentEvent>&) override { Fired.push_back(event); }
    std::vector<TrackableEventType> Fired;
};

/// The models of a planet, with what the server would tell them. They need a clock.
struct PlanetModels {
    template <class T>
    static T Read(const std::string& json) {
        return FromJson<T>(json).value();
    }

    /// Adds technologies to the catalogue.
    void Know(std::initializer_list<std::int64_t> ids) {
        auto known = Catalogue.StaticTechnologies.Value();
        for (const std::int64_t id : ids) {
            known.push_back(std::make_shared<Static::Technology>(Static::Technology{.Id = id}));
        }
        Catalogue.StaticTechnologies = known;
    }
    void LookAt(const std::string& spaceObject) {
        const auto current = Read<SpaceObject>(spaceObject);
        Player.PlayerResponse = zorna::Player{.Id = 1, .CurrentPlanetId = current.Id};
        Planet.CurrentPlanetResponse = current;
    }
    void Has(std::int64_t technology, std::int64_t level, std::int64_t planet = 7, const std::string& more = "") {
        Technologies.Replace(Read<std::vector<PlanetTechnology>>(
            "[{\"id\": " + std::to_string(technology) + ", \"level\": " + std::to_string(level) +
            ", \"planetId\": " + std::to_string(planet) + (more.empty() ? "" : ", " + more) + "}]"));
    }

    struct NoNetwork final : INetworkModel {
        const ReactiveProperty<std::string>& BaseUrl() const override { return Address; }
        ReactiveProperty<std::string> Address;
    };

    SignalBus Signals;
    NoNetwork Pictures;
    StaticData Catalogue{Pictures};
    StaticSettingsModel Rules;
    TestFeatures Features;
    PlayerModel Player{Features.Alliance, Rules};
    TechnologyModel Technologies{Signals, Player, Catalogue};
    PlanetModel Planet{Technologies};
    ResourcesModel Resources{Planet, Catalogue};
};

}  // namespace zorna
