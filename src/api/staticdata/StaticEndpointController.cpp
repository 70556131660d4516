#include "api/staticdata/StaticEndpointController.h"

#include <algorithm>

#include "api/staticdata/IJoinedServer.h"
#include "api/staticdata/StaticData.h"
#include "api/staticdata/StaticSettingsModel.h"
#include "core/tasks/TaskRunner.h"

namespace zorna {
namespace {

constexpr StaticSet kSettings{"settings", "settings", "E_SETTINGS_CONVERSION_FAIL"};
constexpr StaticSet kMessageCategories{"messageCategories", "messageCategories", "E_STATIC_MESSAGES_CONVERSION_FAIL"};
constexpr StaticSet kTechnologies{"technologies", "technologies", "E_CONVERTING_STATIC_TECHNOLOGY"};
constexpr StaticSet kOfficers{"officer", "officers", "E_OFFICERS_CONVERSION_FAIL"};
constexpr StaticSet kResources{"resources", "resources", "E_RESOURCES_CONVERSION_FAIL"};
constexpr StaticSet kNpcs{"npcs", "npcs", "E_NPCS_CONVERSION_FAIL"};
constexpr StaticSet kMissions{"missions", "missions", "E_MISSIONS_CONVERSION_FAIL"};
constexpr StaticSet kOnboardingRewards{"onboardingRewards", "onboardingRewards", "E_ONBOARING_REWARDS_CONVERSION_FAIL"};
constexpr StaticSet kItems{"items_v2", "items", "E_NO_ITEMS"};
constexpr StaticSet kShopCategories{"shopCategories", "itemCategories", "E_NO_SHOP_CATEGORIES"};
constexpr StaticSet kLifeforms{"lifeforms", "lifeforms", "E_LIFEFORMS_CONVERSION_FAIL"};
constexpr StaticSet kCharacterClasses{"characterClasses", "characterClasses", {}};
constexpr StaticSet kAllianceClasses{"allianceClasses", "allianceClasses", "E_ALLIANCE_CLASS_CONVERSION_FAILED"};

template <class T>
std::function<void(T)> StoreAt(ReactiveProperty<T>& property) {
    return [&property](T value) { property.SetValue(std::move(value)); };
}
/// Leaves out null records, so that nobody who looks for one has to check.
template <class T>
std::function<void(SharedRecords<T>)> StoreAt(ReactiveProperty<SharedRecords<T>>& property) {
    return [&property](SharedRecords<T> records) {
        std::erase(records, nullptr);
        property.SetValue(std::move(records));
    };
}

using Technologies = SharedRecords<Static::Technology>;

/// Whether two records are the same in all that they say, also in what `==` leaves out.
bool SaysTheSame(const Static::Technology& held, const Static::Technology& loaded) {
    return held == loaded && held.Scrappable == loaded.Scrappable && held.SpecificData == loaded.SpecificData;
}

/// Takes over the loaded records in the server's order. Held records that are still the same stay, as others hold them,
/// too. True when anything has changed.
bool Renew(Technologies& held, Technologies loaded) {
    std::erase(loaded, nullptr);
    for (auto& technology : loaded) {
        const auto same =
            std::ranges::find_if(held, [&technology](const auto& known) { return SaysTheSame(*known, *technology); });
        technology = same != held.end() ? *same : technology;
    }
    return std::exchange(held, std::move(loaded)) != held;
}

constexpr StaticEndpointController::Loading (StaticEndpointController::* kSets[])(std::stop_token){
    &StaticEndpointController::GetStaticMissionsAsync,
    &StaticEndpointController::GetStaticOfficersAsync,
    &StaticEndpointController::GetStaticOnboardingRewardsAsync,
    &StaticEndpointController::GetStaticResourcesAsync,
    &StaticEndpointController::GetStaticTechnologiesAsync,
    &StaticEndpointController::GetStaticNPCsAsync,
    &StaticEndpointController::GetStaticMessageCategoriesAsync,
    &StaticEndpointController::GetStaticCategoriesAsync,
    &StaticEndpointController::GetStaticItemsAsync,
    &StaticEndpointController::GetStaticLifeformsAsync,
    &StaticEndpointController::GetStaticCharacterClasses,
};

}  // namespace

StaticEndpointController::StaticEndpointController(SystemEndpoints& api, DiskCache& cache,
    const GameCacheManager& cacheManager, const ILocalizationProvider& localizationProvider,
    const IJoinedServer& server, StaticSettingsModel& settings, StaticData& data)
    : m_api(api)
    , m_cache(cache)
    , m_cacheManager(cacheManager)
    , m_localizationProvider(localizationProvider)
    , m_server(server)
    , m_settings(settings)
    , m_data(data) {}

StaticEndpointController::Loading StaticEndpointController::GetStaticSettingsAsync(std::stop_token ct) {
    const auto store = [this](StaticSettings settings) {
        settings.Features.Version = m_server.Version() ? m_server.Version()->Version : SemanticVersion();
        m_settings.Settings.SetValue(std::move(settings));
    };
    return Load<StaticSettings>(kSettings, store, std::move(ct));
}

StaticEndpointController::Loading StaticEndpointController::LoadSets(const std::stop_token& ct) {
    std::vector<Step> steps;
    for (const auto load : kSets) {
        steps.emplace_back([this, load](std::stop_token token) { return (this->*load)(std::move(token)); });
    }
    if (m_settings.IsAllianceClassEnabled().Value()) {
        steps.emplace_back([this](std::stop_token token) { return GetStaticAllianceClasses(std::move(token)); });
    }
    return TaskRunner().RunParallel(std::move(steps), ct);
}

StaticEndpointController::Loading StaticEndpointController::GetStaticMessageCategoriesAsync(std::stop_token ct) {
    return Load(kMessageCategories, StoreAt(m_data.StaticMessageCategories), std::move(ct));
}

StaticEndpointController::Loading StaticEndpointController::GetStaticTechnologiesAsync(std::stop_token ct) {
    const auto store = [&held = m_data.StaticTechnologies](Technologies loaded) {
        held.Change([&](Technologies& technologies) { return Renew(technologies, std::move(loaded)); });
    };
    return Load<Technologies>(kTechnologies, store, std::move(ct));
}

StaticEndpointController::Loading StaticEndpointController::GetStaticOfficersAsync(std::stop_token ct) {
    return Load(kOfficers, StoreAt(m_data.StaticOfficers), std::move(ct));
}

StaticEndpointController::Loading StaticEndpointController::GetStaticResourcesAsync(std::stop_token ct) {
    return Load(kResources, StoreAt(m_data.StaticResources), std::move(ct));
}

StaticEndpointController::Loading StaticEndpointController::GetStaticNPCsAsync(std::stop_token ct) {
    return Load(kNpcs, StoreAt(m_data.StaticNPCs), std::move(ct));
}

StaticEndpointController::Loading StaticEndpointController::GetStaticMissionsAsync(std::stop_token ct) {
    return Load(kMissions, StoreAt(m_data.StaticMissions), std::move(ct));
}

StaticEndpointController::Loading StaticEndpointController::GetStaticOnboardingRewardsAsync(std::stop_token ct) {
    return Load(kOnboardingRewards, StoreAt(m_data.StaticOnboardingRewards), std::move(ct));
}

StaticEndpointController::Loading StaticEndpointController::GetStaticItemsAsync(std::stop_token ct) {
    return Load(kItems, StoreAt(m_data.Items), std::move(ct));
}

StaticEndpointController::Loading StaticEndpointController::GetStaticCategoriesAsync(std::stop_token ct) {
    return Load(kShopCategories, StoreAt(m_data.ShopCategories), std::move(ct));
}

StaticEndpointController::Loading StaticEndpointController::GetStaticLifeformsAsync(std::stop_token ct) {
    if (!m_settings.IsLifeformEnabled().Value()) {
        return FromSync(SuccessOrError<>(Success()));
    }
    return Load(kLifeforms, StoreAt(m_data.StaticLifeforms), std::move(ct));
}

StaticEndpointController::Loading StaticEndpointController::GetStaticCharacterClasses(std::stop_token ct) {
    return Load(kCharacterClasses, StoreAt(m_data.StaticCharacterClasses), std::move(ct));
}

StaticEndpointController::Loading StaticEndpointController::GetStaticAllianceClasses(std::stop_token ct) {
    const auto store = [&held = m_data.StaticClasses](StaticAllianceClasses classes) { held = std::move(classes); };
    return Load<StaticAllianceClasses>(kAllianceClasses, store, std::move(ct));
}

}  // namespace zorna
