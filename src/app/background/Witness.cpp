#include "app/background/Witness.h"

#include "account/controllers/SettingsController.h"
#include "account/models/SettingsModel.h"
#include "core/enums/Technologies.h"
#include "core/streams/FirstOrNone.h"
#include "fleet/controllers/JumpGateController.h"
#include "planet/controllers/PlanetController.h"
#include "planet/models/PlanetModel.h"
#include "planet/models/TechnologyModel.h"
#include "planet/records/OtherLifeform.h"
#include "planet/records/PlanetTechnology.h"
#include "player/models/PlayerModel.h"

namespace zorna {
namespace {

/// A time long ago: what ends then is asked for at once, and again until there is an answer.
constexpr TimePoint kAtOnce;

bool HasOtherSettings(const Player& before, const Player& now) {
    const auto told = [](const Player& player) {
        return std::tie(player.VacationModeUntil, player.FlaggedForDeletion, player.Settings, player.Status);
    };
    return told(before) != told(now);
}

/// Whether ships have come to the same planet or moon, or left it. A moon's gate that they have used has to cool down.
bool HaveOtherShips(const PlanetTechnologies& before, const PlanetTechnologies& now) {
    const auto shipsOf = [](const PlanetTechnologies& all) {
        std::vector<std::pair<std::int64_t, std::int64_t>> ships;
        for (const PlanetTechnologyPtr& each : all) {
            if (each->Types == BuildTypes::Ship) {
                ships.emplace_back(each->TechnologyId(), each->Amount);
            }
        }
        return ships;
    };
    return !before.empty() && !now.empty() && before.front()->PlanetId == now.front()->PlanetId &&
           shipsOf(before) != shipsOf(now);
}

template <class T>
Subscription When(const ReactiveProperty<std::optional<T>>& record, bool (*isNews)(const T& before, const T& now),
    std::function<void()> read) {
    return record.WithPrevious()
        .Filter([isNews](const auto& change) {
            return change.first && change.second && isNews(*change.first, *change.second);
        })
        .Subscribe([read = std::move(read)](const auto&) { read(); });
}

}  // namespace

Witness::Witness(SignalBus& signalBus, const PlayerModel& player, const PlanetModel& planet,
    const SettingsModel& settings, SettingsController& settingsOperations, TechnologyModel& technologies,
    PlanetController& planets, JumpGateController& gates)
    : m_oldSettings(signalBus, [this, &settingsOperations] { ReadSettings(settingsOperations); }) {
    const auto readSettings = [this] { m_oldSettings.WaitFor(kAtOnce); };
    const auto readTechnologies = [&technologies, &planets] {
        technologies.Clear({BuildTypes::LifeformBuilding, BuildTypes::LifeformResearch});
        planets.UpdateTechnologies();
    };
    When(player.Player(), HasOtherSettings, readSettings).AddTo(m_lifetime);
    When(planet.CurrentSpaceObject(), HasOtherLifeform, readTechnologies).AddTo(m_lifetime);
    technologies.Technologies()
        .WithPrevious()
        .Filter([](const auto& change) { return HaveOtherShips(change.first, change.second); })
        .Subscribe([&gates](const auto&) { gates.Doubt(); })
        .AddTo(m_lifetime);
    // The settings must be known: without them nobody can end a vacation.
    settings.Settings
        .Subscribe([readSettings](const auto& answer) {
            if (answer && !answer->IsSuccess()) {
                readSettings();
            }
        })
        .AddTo(m_lifetime);
}

void Witness::ReadSettings(SettingsController& operations) {
    m_reading = FirstOrNone(operations.ReadGameSettings()).Subscribe([this](const auto& result) {
        if (IsSuccess(result)) {
            m_oldSettings.WaitFor(std::nullopt);
        }
    });
}

}  // namespace zorna
